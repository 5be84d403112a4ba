/// <summary>The running build, and the channel through which the player has logged in. Both are kept when the launcher starts over.</summary>
public partial class App
{
    AppBuildInfo? m_AppBuildInfo;
    LoginChannel m_LoginChannel = LoginChannel.kNone;

    /// <summary>The version of the running build. Until the launcher has read it, this is <see cref="AppBuildInfo.Unknown"/>.</summary>
    public static AppBuildInfo AppBuildInfo
    {
        get => Root.m_AppBuildInfo ?? AppBuildInfo.Unknown;
        set => Root.m_AppBuildInfo = value;
    }

    public static ref LoginChannel LoginChannel => ref Root.m_LoginChannel;
}
