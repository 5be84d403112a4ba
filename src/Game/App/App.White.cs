using RoRid.Api;

/// <summary>White users are developers: they get logs and the developer panel.</summary>
public partial class App
{
    bool m_IsWhiteUser;

    public static bool AllWhiteUser => false;

    public static bool WhiteList => AllWhiteUser || Root.m_IsWhiteUser;

    /// <summary>Exists only for white users; any thread may use it.</summary>
    public static LogUtil? LogUtil => global::LogUtil.Instance;

    /// <summary>Once the environment's answer is known.</summary>
    public static void SetWhiteUser()
    {
        Root.m_IsWhiteUser = ModelManager.GetModel<EnvironmentModel>().IsWhite;
        LogUtil?.Log("当前服务器环境：", PropertyUtil.GetEnumStringValue(Environment));   // "current server environment"
        if (WhiteList) global::LogUtil.Instance ??= new LogUtil();
        Debuger.Enable = WhiteList;
        if (WhiteList) TvOptions.LoadFromLocal();
        Instance.Object.GetOrAddComponent<DevPanelKey>().Enabled = WhiteList;
    }
}
