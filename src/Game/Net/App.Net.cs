/// <summary>The ways to the servers.</summary>
public partial class App
{
    public GameHttpManager GameHttpManager => GetManager<GameHttpManager>();
    public GameSocketManager GameSocketManager => GetManager<GameSocketManager>();
    public HttpRequest HttpRequest => GetManager<HttpRequest>();
}
