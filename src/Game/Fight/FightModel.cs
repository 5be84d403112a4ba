using Google.Protobuf;

/// <summary>The player's fight as the server knows it, what is saved of a running one, and the player himself as a fighter.</summary>
public sealed partial class FightModel : BaseModel
{
    const string FightSaveKey = "FightSave";

    public int FightStatus { get; set; }

    /// <summary>1: a machine.</summary>
    public int EnemyType { get; private set; }

    /// <summary>Seconds.</summary>
    public long FightStartTime { get; private set; }
    public string ServerHost { get; private set; } = "";
    public int ServerPort { get; private set; }

    /// <summary>What was last read from the device.</summary>
    public FightSave? FightSave { get; private set; }

    /// <summary>Of a duel that was cut off, and has ended without him.</summary>
    public BattleResultType MissedResult { get; set; } = BattleResultType.None;

    public override void InitData()
    {
        Follow<FightInfo>();
        Follow<FightServerInfo>();
    }

    public override void InfoChange(object?[] obj)
    {
        if (obj.ElementAtOrDefault(0) is not JsonMap map) return;
        if (map.TryGetValue("fightStatus", out var status)) FightStatus = Convert.ToInt32(status);
        if (map.TryGetValue("enemyType", out var type)) EnemyType = Convert.ToInt32(type);
        if (map.TryGetValue("fightStartTime", out var time)) FightStartTime = Convert.ToInt64(time);
        if (map.TryGetValue("serverHost", out var host)) ServerHost = host as string ?? "";
        if (map.TryGetValue("serverPort", out var port)) ServerPort = Convert.ToInt32(port);
    }

    public void ClearData()
    {
        FightSave = null;
        FightStatus = 0;
        MissedResult = BattleResultType.None;
        UserStorage.DeleteKey(FightSaveKey);
    }

    /// <summary>Whether there is one. A save that can't be read is none.</summary>
    /// <param name="fightId">Only of this fight; older saves don't say whose they are.</param>
    public bool LoadFromLocal(string? fightId = null)
    {
        FightSave = null;
        string text = UserStorage.GetString(FightSaveKey) ?? "";
        if (text.Length == 0) return false;
        try { FightSave = FightSave.Parser.ParseFrom(FightFrame.Decrypt(Convert.FromBase64String(text))); }
        catch (Exception e) when (e is FormatException or InvalidProtocolBufferException or System.Security.Cryptography.CryptographicException)
        {
            LogUtil.Error(this, "the saved fight can't be read:", e.Message);
            UserStorage.DeleteKey(FightSaveKey);
        }
        if (fightId != null && FightSave is { FightId: not "" } && FightSave.FightId != fightId) FightSave = null;
        return FightSave != null;
    }

    public void WriteFightSave(FightSave fightSave)
    {
        if (TvOptions.LocalInfo.EnableQaLog)
        {
            LogUtil.Instance?.Log("FightSave Size:", fightSave.CalculateSize());
            LogUtil.Instance?.Log("FightSave:", fightSave.ToString());
        }
        UserStorage.SetString(FightSaveKey, Convert.ToBase64String(FightFrame.Encrypt(fightSave.ToByteArray())));
    }
}
