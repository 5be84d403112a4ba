namespace Server;

public sealed class ServerOptions
{
    /// <summary>Of HTTP, on the loopback address; 0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Players are kept in server.db here; empty keeps them in memory.</summary>
    public string DataFolder { get; init; } = "";

    /// <summary>Holds "Android/" with the version file and the bundles.</summary>
    public string ContentFolder { get; init; } = "";

    /// <summary>Of resources, as "1.0.0_1234"; empty says nothing about it, so that nobody updates.</summary>
    public string ResourceVersion { get; init; } = "";

    /// <summary>The newest application, as "1.2.0", for those who have an older one; empty when there is none.</summary>
    public string LatestApplication { get; init; } = "";

    /// <summary>Older ones are refused: they must be updated.</summary>
    public string LeastApplication { get; init; } = "0.0.0";

    /// <summary>Players here are developers: they get logs, the developer panel and grants.</summary>
    public bool Developers { get; init; }

    /// <summary>New players begin with everything there is and a gun by chance: for trying things out.</summary>
    public bool Veterans { get; init; }

    public Func<long> Milliseconds { get; init; } = () => SteadyClock.Milliseconds;

    /// <summary>Called from the server's threads.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>For drawings and opponents.</summary>
    public Random Random { get; init; } = new();
    public IConfigSource Tables { get; init; } = ConfigTables.FromFolder(Path.Combine(AppContext.BaseDirectory, "ServerTables"));
}
