/// <summary>What the launcher leaves to the game; these fields outlive a relaunch.</summary>
public partial class App
{
    UpdateCheck m_UpdateCheck = new();

    /// <summary>Null until the launcher has read the build's description.</summary>
    public AppBuildInfo? AppBuildInfo;

    public LoginChannel LoginChannel = LoginChannel.kNone;

    public UpdateCheck UpdateCheck => m_UpdateCheck;
}
