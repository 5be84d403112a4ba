using RoRid.Api;

/// <summary>White users are developers: they get logs and the developer panel.</summary>
public partial class App
{
    bool m_IsWhiteUser;
    float curTime;

    public static bool AllWhiteUser => false;

    public static bool WhiteList => AllWhiteUser || Root.m_IsWhiteUser;

    /// <summary>Null unless the player is a developer. Any thread may use it.</summary>
    public static LogUtil? LogUtil => global::LogUtil.Instance;

    /// <summary>Starts the time that <see cref="DebugTestTime"/> measures.</summary>
    public static void TestTime() => Root.curTime = Time.RealNow;

    /// <summary>Logs the milliseconds since <see cref="TestTime"/> for developers.</summary>
    public static void DebugTestTime(string flag) =>
        LogUtil?.Log(FormattableString.Invariant($"debug func time {flag}:{(Time.RealNow - Root.curTime) * 1000:F0}"));

    /// <summary>Switches the logs on if the player is a developer. Called when the launcher knows the player's server environment.</summary>
    public static void SetWhiteUser()
    {
        Root.m_IsWhiteUser = ModelManager.GetModel<EnvironmentModel>().IsWhite;
        LogUtil?.Log("当前服务器环境：", PropertyUtil.GetEnumStringValue(Environment));   // "current server environment"
        if (WhiteList) global::LogUtil.Instance ??= new LogUtil();
        Debuger.Enable = WhiteList;
    }
}
