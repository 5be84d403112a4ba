using Server;

// dotnet run --project src/Server -- [--port N] [--data FOLDER] [--content FOLDER] [--resources 1.0.1_99]
// The last one names the version of that content and the size of its version file: players with another version fetch it.
string Option(string name, string fallback) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : fallback;

using var servers = LocalServers.Start(new ServerOptions
{
    Port = int.Parse(Option("--port", "41700"), System.Globalization.CultureInfo.InvariantCulture),
    DataFolder = Option("--data", "server-data"),
    ContentFolder = Option("--content", "content"),
    ResourceVersion = Option("--resources", ""),
});
Console.WriteLine($"game server {servers.GameUrl}\ncontent server {servers.ContentUrl}\nCtrl+C ends them.");
var end = new ManualResetEventSlim();
Console.CancelKeyPress += (_, e) =>
{
    e.Cancel = true;
    end.Set();
};
end.Wait();
