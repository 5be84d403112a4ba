/// <summary>What the launcher leaves to the game; these fields outlive a relaunch.</summary>
public partial class App
{
    UpdateCheck m_UpdateCheck = new();
    AppBuildInfo? m_AppBuildInfo;
    LoginChannel m_LoginChannel = LoginChannel.kNone;

    /// <summary>Null until the launcher has read the build's description.</summary>
    public static ref AppBuildInfo? AppBuildInfo => ref Root.m_AppBuildInfo;

    public static ref LoginChannel LoginChannel => ref Root.m_LoginChannel;

    public static UpdateCheck UpdateCheck => Root.m_UpdateCheck;
}
