namespace Server;

public sealed class ServerOptions
{
    /// <summary>The HTTP port on the loopback address; 0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>The folder of server.db, which has all players. Without a folder they are only kept in memory.</summary>
    public string DataFolder { get; init; } = "";

    /// <summary>Has a folder "Android" with the version file and the bundles, and a folder "Global" with the settings of the fight server.</summary>
    public string ContentFolder { get; init; } = "";

    /// <summary>The resources' version, as "1.0.0_1234". If empty, no version is named, so that nobody updates.</summary>
    public string ResourceVersion { get; init; } = "";

    /// <summary>The newest application, as "1.2.0", for players who have an older one. Empty when there is none.</summary>
    public string LatestApplication { get; init; } = "";

    /// <summary>Older applications are refused and must be updated.</summary>
    public string LeastApplication { get; init; } = "0.0.0";

    /// <summary>Players are developers: they get logs, the developer panel and any items that they want.</summary>
    public bool Developers { get; init; }

    /// <summary>New players begin with nearly everything and a random gun, for trying things out.</summary>
    public bool Veterans { get; init; }

    public Func<long> Milliseconds { get; init; } = () => SteadyClock.Milliseconds;

    /// <summary>Called from the server's threads.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    public Random Random { get; init; } = new();
    public IConfigSource Tables { get; init; } = ConfigTables.FromFolder(Path.Combine(AppContext.BaseDirectory, "ServerTables"));
}
