using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.FileProviders;

namespace Server;

/// <summary>The servers that the game needs, on the loopback address. They run in the game's process or in their own.</summary>
public sealed class LocalServers : IDisposable
{
    const long LargestRequest = 1 << 20;

    readonly WebApplication m_Web;
    readonly GameServer m_Game;

    LocalServers(WebApplication web, GameServer game) => (m_Web, m_Game) = (web, game);

    /// <summary>"http://127.0.0.1:PORT"</summary>
    public string Address => m_Web.Urls.First();
    public string GameUrl => Address + "/game";

    /// <summary>The client adds "/Android/" and a file's name.</summary>
    public string ContentUrl => Address + "/content";

    /// <summary>A message for the player about damaged progress; empty when all is well.</summary>
    public string Notice => m_Game.Store.Notice;

    /// <summary>The servers listen when this returns. Throws an IOException if the port is taken.</summary>
    public static LocalServers Start(ServerOptions options)
    {
        var game = new GameServer(options);
        try { return new(Listen(options, game), game); }
        catch
        {
            game.Dispose();   // otherwise the next try to start the servers would find the folder in use
            throw;
        }
    }

    static WebApplication Listen(ServerOptions options, GameServer game)
    {
        // The other builders would read settings from the current folder, and watch all files below it.
        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddRoutingCore();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Limits.MaxRequestBodySize = LargestRequest)
            .UseUrls($"http://127.0.0.1:{options.Port}");
        var web = builder.Build();
        web.MapPost("/game", context => Answer(context, game));
        if (Directory.Exists(options.ContentFolder)) web.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = "/content",
            ServeUnknownFileTypes = true,
            FileProvider = new PhysicalFileProvider(Path.GetFullPath(options.ContentFolder)),
        });
        web.StartAsync().GetAwaiter().GetResult();
        return web;
    }

    static async Task Answer(HttpContext context, GameServer game)
    {
        using var reader = new StreamReader(context.Request.Body, Encoding.UTF8);
        string? answer = game.Answer(await reader.ReadToEndAsync());
        if (answer == null)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        context.Response.ContentType = "application/json;charset=UTF-8";
        await context.Response.WriteAsync(answer);
    }

    public void Dispose()
    {
        m_Web.DisposeAsync().AsTask().Wait();
        m_Game.Dispose();
    }
}
