using Google.Protobuf;

/// <summary>
/// Knows the player's running fight as the server has told it, keeps the save of a fight that was cut off, and describes the player for a new fight.
/// </summary>
public sealed partial class FightModel : BaseModel
{
    const string FightSaveKey = "FightSave";

    public int FightStatus { get; set; }

    /// <summary>1 for a machine player, 0 for a person.</summary>
    public int EnemyType { get; private set; }

    /// <summary>Unix time in seconds.</summary>
    public long FightStartTime { get; private set; }
    public string ServerHost { get; private set; } = "";
    public int ServerPort { get; private set; }

    /// <summary>The save that was last read from the device. Null if there was none, or only that of another fight.</summary>
    public FightSave? FightSave { get; private set; }

    /// <summary>The result of a duel that was cut off and has ended without the player. None if there is no such duel.</summary>
    public BattleResultType MissedResult { get; set; } = BattleResultType.None;

    /// <summary>What the player did in that duel before it was cut off.</summary>
    public JsonMap MissedDeeds { get; set; } = [];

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

    /// <summary>Reads the save of a fight that was cut off. Returns false if there is none, or if it can't be read.</summary>
    /// <param name="fightId">Takes only the save of this fight. Saves of older versions have no id and are always taken.</param>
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
