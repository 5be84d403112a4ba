/// <summary>Gives access to the connections with the game server and the fight server.</summary>
public partial class App
{
    public static GameHttpManager GameHttpManager => GetManager<GameHttpManager>();
    public static GameSocketManager GameSocketManager => GetManager<GameSocketManager>();
    public static HttpRequest HttpRequest => GetManager<HttpRequest>();

    /// <summary>For requests that <see cref="GameHttpManager"/> has no method for. Their answers don't go through its events.</summary>
    public static HttpManager HttpManager => GetManager<HttpManager>();
}
