/// <summary>The ways to the servers.</summary>
public partial class App
{
    public static GameHttpManager GameHttpManager => GetManager<GameHttpManager>();
    public static GameSocketManager GameSocketManager => GetManager<GameSocketManager>();
    public static HttpRequest HttpRequest => GetManager<HttpRequest>();
}
