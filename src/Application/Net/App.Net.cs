/// <summary>Access to the game server and the fight server.</summary>
public partial class App
{
    public static GameHttpManager GameHttpManager => GetManager<GameHttpManager>();
    public static GameSocketManager GameSocketManager => GetManager<GameSocketManager>();
    public static HttpRequest HttpRequest => GetManager<HttpRequest>();

    /// <summary>For other requests than those of <see cref="GameHttpManager"/>. Only the caller gets their answers.</summary>
    public static HttpManager HttpManager => GetManager<HttpManager>();
}
