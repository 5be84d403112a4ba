using System.Globalization;
using System.Runtime.InteropServices;
using Server;

// dotnet run --project src/Server -- [--port N] [--data FOLDER] [--content FOLDER] [--resources 1.0.1_99] [--latest 1.2.0] [--least 1.1.0]
// --resources names the version of the content and the size of its version file. Players with another version download it.
// --latest names the newest application. Applications older than --least are refused.
string Option(string name, string fallback) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : fallback;

var options = new ServerOptions
{
    Port = int.Parse(Option("--port", "41700"), CultureInfo.InvariantCulture),
    DataFolder = Option("--data", "server-data"),
    ContentFolder = Option("--content", "content"),
    ResourceVersion = Option("--resources", ""),
    LatestApplication = Option("--latest", ""),
    LeastApplication = Option("--least", "0.0.0"),
};
try
{
    using var servers = LocalServers.Start(options);
    Console.WriteLine($"Play here with --server {servers.Address}\nCtrl+C ends it.");
    using var end = new ManualResetEventSlim();
    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        end.Set();
    }
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    end.Wait();
    return 0;
}
catch (IOException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
