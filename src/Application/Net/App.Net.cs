/// <summary>The ways to the servers.</summary>
public partial class App
{
    public static GameHttpManager GameHttpManager => GetManager<GameHttpManager>();
    public static GameSocketManager GameSocketManager => GetManager<GameSocketManager>();
    public static HttpRequest HttpRequest => GetManager<HttpRequest>();

    /// <summary>For requests beside the game's own: answers reach nobody but who asks.</summary>
    public static HttpManager HttpManager => GetManager<HttpManager>();
}
