using Component = Engine.Component;

/// <summary>Asks the game server something, and logs in.</summary>
public sealed class HttpTest : Component
{
    protected override void Start() => App.Init();

    public void HttpSend() => App.GameHttpManager.HttpTest().Then(
        static answer => LogUtil.Instance?.Log("HttpSend success:", QOJson.Encode(answer)),
        static error => LogUtil.Instance?.Log("HttpSend failed:", QOJson.Encode(error.Message)));

    public void LoginTest() => App.GameHttpManager.LoginGetUid().Then(
        static _ => App.GameHttpManager.Login().Then(
            static answer => LogUtil.Instance?.Log("login success:", QOJson.Encode(answer)),
            static error => LogUtil.Instance?.Log("login error:", error.Message)),
        static error => LogUtil.Instance?.Log("GetUid error:", error.Message));
}

/// <summary>A bare connection to a fight server on this machine.</summary>
public sealed class SocketTest : Component
{
    const string Address = "127.0.0.1";
    const int Port = 8080;

    public Label? m_Text;

    SocketChannel? m_Channel;

    public void SocketSend()
    {
        if (m_Text != null) m_Text.Text = "客户端"; // "client"
        m_Channel ??= new SocketChannel(Address, Port, new ClientSocketResponseHandler());
    }

    public void CloseClient()
    {
        LogUtil.Instance?.Log("CloseClient");
        m_Channel?.CloseChannel();
        m_Channel = null;
    }

    public void SendMsg()
    {
        if (m_Channel is { } channel && !channel.IsConnecting()) Log.Info("还未连接上服务器"); // "no server yet"
    }

    protected override void Update() => m_Channel?.Update(Time.Delta);
}

/// <summary>Updates the resources outside the launcher.</summary>
public sealed class ResourceDownloadTest : Component
{
    public Label m_Hint = null!, m_Total = null!, m_Done = null!;
    public Slider m_Progress = null!;

    public void CheckResUpdate()
    {
        var check = new UpdateCheck();
        if (check.NeedUpdateRes) StartUpdate(check);
    }

    void StartUpdate(UpdateCheck check)
    {
        var update = Object.AddComponent<ResUpdateManager>();
        (update.OldVersion, update.NewVersion, update.Platform) = (check.OldVersion, check.NewVersion, "IOS");
        m_Hint.Text = "检查资源更新"; // "looking for an update"
        update.CheckUpdateFunc = progress =>
        {
            m_Progress.Value = progress;
            if (progress >= 1) m_Hint.Text = "下载更新资源"; // "fetching it"
        };
        update.ProgressFunc = (done, total) =>
        {
            m_Progress.Value = (float)done / total;
            m_Total.Text = $"{total}";
            m_Done.Text = $"{done}";
        };
        update.ComplateFunc = () => Log.Info("下载所有资源完成"); // "all is here"
        update.UpdateGameRes();
    }
}
