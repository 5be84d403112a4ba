using Component = Engine.Component;

/// <summary>A button that sends a test request to the game server, and one that logs in.</summary>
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

/// <summary>Buttons that open and close a connection to a fight server on this machine, without a fight.</summary>
public sealed class SocketTest : Component
{
    const string Address = "127.0.0.1";
    const int Port = 8080;

    public Label? m_Text;

    SocketChannel? m_Channel;

    public void SocketSend()
    {
        m_Text.Say("客户端", "Client");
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
        if (m_Channel is { } channel && !channel.IsConnecting()) Log.Info("还未连接上服务器"); // "not connected to the server yet"
    }

    protected override void Update() => m_Channel?.Update(Time.Delta);
}

/// <summary>Updates the resources without the launcher, to the version that the game server names.</summary>
public sealed class ResourceDownloadTest : Component
{
    public Label m_Hint = null!, m_Total = null!, m_Done = null!;
    public Slider m_Progress = null!;

    public void CheckResUpdate()
    {
        m_Hint.Say("检查资源更新", "Looking for an update");
        App.GameHttpManager.HttpTest().Then(_ =>
        {
            var check = new UpdateCheck();
            if (check.CheckNeedUpdateRes(App.ModelManager.GetModel<ClientModel>().ResVersion)) StartUpdate(check);
            else m_Hint.Text = "nothing new";
        });
    }

    void StartUpdate(UpdateCheck check)
    {
        var update = Object.GetOrAddComponent<ResUpdateManager>();
        (update.OldVersion, update.NewVersion, update.Platform) = (check.OldVersion, check.NewVersion, App.PlatformStr);
        update.CheckUpdateFunc = progress =>
        {
            m_Progress.Value = progress;
            if (progress >= 1) m_Hint.Say("下载更新资源", "Fetching it");
        };
        update.ProgressFunc = (done, total) =>
        {
            m_Progress.Value = (float)done / total;
            m_Total.Text = $"{total}";
            m_Done.Text = $"{done}";
        };
        update.ComplateFunc = () => Log.Info("下载所有资源完成"); // "all resources have been downloaded"
        update.UpdateGameRes();
    }
}
