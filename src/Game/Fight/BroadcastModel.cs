using System.Net;

/// <summary>A short report of a fight, as the lobby shows it.</summary>
public class FightBroadcastData
{
    public string type;
    public List<string> contents;

    /// <summary>Whether the player took part in the fight.</summary>
    public bool self;

    public FightBroadcastData(string ctype, string winnerName, string loserName, bool cself) =>
        (type, contents, self) = (ctype, [WebUtility.UrlDecode(winnerName), WebUtility.UrlDecode(loserName)], cself);

    public FightBroadcastData(JsonMap data)
    {
        type = data.GetValueOrDefault("contentName") as string ?? "";
        contents = [.. List(data, "paramList").OfType<string>().Select(text => WebUtility.UrlDecode(text))];
        self = List(data, "uids").Contains(App.ModelManager.GetModel<PlatUserModel>().Uid);
    }

    static List<object?> List(JsonMap data, string key) => data.GetValueOrDefault(key) as List<object?> ?? [];

    public override string ToString() => App.LocalizeManager.GetText(type, [.. contents]);
}

/// <summary>Reports of other players' fights that wait to be shown in the lobby, the oldest first.</summary>
public class BroadcastModel : BaseModel
{
    const int Enough = 10;

    readonly List<FightBroadcastData> m_Items = [];

    /// <summary>Set when enough reports wait. No more are fetched until all of them have been shown.</summary>
    bool m_FullWait;

    public override void InitData() => Follow<FightBroadcastInfo>();

    public override void InfoChange(object?[] obj)
    {
        if ((obj[0] as JsonMap)?.GetValueOrDefault("fightReportList") is not List<object?> reports) return;
        m_Items.AddRange(reports.OfType<JsonMap>().Select(r => new FightBroadcastData(r)).Where(r => !r.self));
    }

    public void Fill()
    {
        if (m_FullWait) return;
        m_FullWait = m_Items.Count >= Enough;
        App.GameHttpManager.GetFightBroadcast().Then(_ => AskForNewDay()).Catch(error => LogUtil.Instance?.Warn(this, "GetFightBroadcast error:", error.Message));
    }

    /// <summary>The server tells a new day or season with these reports, but only once, and that answer may have got lost.</summary>
    static void AskForNewDay()
    {
        var season = App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo;
        if (season == null || App.TimeManager.HttpSerMilliTimeStampWithZone < season.dailyTaskUpdateTime) return;
        App.GameHttpManager.GetPrestgeInfo(false).Catch(_ => { });
        App.GameHttpManager.GetTaskInfo(quietly: true).Catch(_ => { });
    }

    public void PushBroadCast(string type, string winnerName, string loserName, long userId) =>
        m_Items.Insert(0, new FightBroadcastData(type, winnerName, loserName, userId == App.ModelManager.GetModel<PlatUserModel>().Uid));

    public FightBroadcastData? PopABroadCast()
    {
        if (m_Items.Count == 0) return null;
        var oldest = m_Items[0];
        m_Items.RemoveAt(0);
        if (m_Items.Count == 0) m_FullWait = false;
        return oldest;
    }
}
