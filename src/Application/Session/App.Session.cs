/// <summary>Which build runs, and whose account is logged in; these fields outlive a relaunch.</summary>
public partial class App
{
    AppBuildInfo? m_AppBuildInfo;
    LoginChannel m_LoginChannel = LoginChannel.kNone;

    /// <summary>Which build this is. The launcher reads it first of all; until then it is a default one.</summary>
    public static AppBuildInfo AppBuildInfo
    {
        get => Root.m_AppBuildInfo ?? AppBuildInfo.Unknown;
        set => Root.m_AppBuildInfo = value;
    }

    public static ref LoginChannel LoginChannel => ref Root.m_LoginChannel;
}
