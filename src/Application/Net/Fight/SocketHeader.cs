namespace QoCore;

/// <summary>The data about the sender that goes with every request to the fight server.</summary>
public sealed class SocketHeader
{
    string m_PlatformFinder = "qo";
    int m_St;

    public int ProtocolVersion { get; set; } = 3;
    public string ClientVersion { get; set; } = "1.0";

    public string PlatformFinder
    {
        get => m_PlatformFinder;
        set => m_PlatformFinder = value.ToLowerInvariant();
    }

    public string Language { get; set; } = "zh_cn";
    public string UniqueToken { get; set; } = FightFrame.Settings.UniqueToken;
    public bool Maintenance { get; set; }

    /// <summary>A request number, which the fight server doesn't get. It stays 0 while <see cref="UniqueToken"/> is empty.</summary>
    public int St
    {
        get => m_St;
        set => m_St = UniqueToken.Length == 0 ? 0 : value;
    }

    public Dictionary<string, object> OthersInfos { get; } = [];

    public void AddOthersInfo(string key, object value) => OthersInfos[key] = value;

    public void ClearOthersInfo() => OthersInfos.Clear();

    public long Uid => App.ModelManager.GetModel<PlatUserModel>().Uid;
}
