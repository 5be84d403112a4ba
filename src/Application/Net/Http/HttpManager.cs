namespace QoCore;

/// <summary>Sends requests to the game server. Keeps the header that all of them share, and what the answers have said about the session.</summary>
public class HttpManager : HashObject
{
    protected readonly QOHeader m_Header = new();
    readonly HttpQueue m_HttpQueue;

    public string Uk { get; set; } = "";
    public int St { get; set; }
    public string Cv { get; set; } = "";

    public HttpManager()
    {
        SetDefaultHeaderInfo();
        m_HttpQueue = new HttpQueue(m_Header);
    }

    public void SetDefaultHeaderInfo()
    {
        m_Header.Language = "";
        m_Header.SessionKey = "";
        m_Header.AddOthersInfo("time_zone", "");
        m_Header.AddOthersInfo("platformUid", Host.Current.DeviceId);
    }

    public void RefreshHeaderInfo()
    {
        m_Header.Version = App.AppBuildInfo.Version; // the launcher may have read it after this manager was made
        m_Header.UniqueToken = Uk;
        if (m_Header.St < St) m_Header.St = St;
        m_Header.AddOthersInfo("time", DateUtil.TimeStamp);
        m_Header.Cv = Cv;
        var user = App.ModelManager.GetModel<PlatUserModel>();
        if (!string.IsNullOrEmpty(user.PlatUid)) m_Header.AddOthersInfo("platformUid", user.PlatUid);
        m_Header.AddOthersInfo("platform", App.PlatformStr);
        if (!string.IsNullOrEmpty(user.SecretKey)) m_Header.SecretKey = user.SecretKey;
        m_Header.PlatformFinder = PropertyUtil.GetEnumStringValue(App.ModelManager.GetModel<ClientModel>().ChannelName)!;
    }

    /// <summary>Puts a request into the queue.</summary>
    /// <param name="callback">
    /// Gets 0 and the method's result (which may be a refusal), or an error code of the server, or 500 and the reason why there is no answer.
    /// </param>
    public void PostData(string url, string method, JsonMap parameters, HttpResponseHandler handler, HttpPriority priority,
        Action<int, object?> callback)
    {
        RefreshHeaderInfo();
        m_HttpQueue.AddChannel(url, method, parameters, handler, priority, callback);
    }

    /// <summary>Drops all requests, because their answers would belong to a session that is over.</summary>
    public override void Recycle() => m_HttpQueue.Drop();
}
