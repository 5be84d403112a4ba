using System.Globalization;

namespace Server;

/// <summary>
/// Runs one request. Each public method without parameters is a server method, and each file has one subject. A <see cref="Refusal"/> ends a method
/// without effect.
/// </summary>
sealed partial class GameApi(GameServer server, GameRequest request, Player? player)
{
    public static readonly HashSet<string> BeforeLogin =
        [nameof(client_checkEnv), nameof(client_getClientInfo), nameof(login_checkLocal), nameof(login_getUid)];

    /// <summary>Null only until login has found or made the player.</summary>
    Player p = player!;
    readonly bool m_LoggedIn = player != null;

    IConfigSource Tables => server.Options.Tables;
    Random Random => server.Options.Random;
    long Now => server.Options.Milliseconds();

    public Session? NewSession { get; private set; }

    int Int(string key) => request.Params.GetValueOrDefault(key) is long number and >= int.MinValue and <= int.MaxValue ? (int)number
        : throw new Refusal(Codes.NotAllowed);

    string Text(string key) => request.Params.GetValueOrDefault(key) as string ?? "";

    List<int> Ints(string key) => request.Params.GetValueOrDefault(key) is List<object?> list
        ? list.ConvertAll(n => n is long and >= int.MinValue and <= int.MaxValue ? (int)(long)n : throw new Refusal(Codes.NotAllowed))
            : throw new Refusal(Codes.NotAllowed);

    static void Check(bool allowed, int code = Codes.NotAllowed)
    {
        if (!allowed) throw new Refusal(code);
    }

    T Conf<T>(int id) where T : class => Tables.Get<T>(id) ?? throw new Refusal(Codes.NotAllowed);

    static int Id(string id) => int.Parse(id, CultureInfo.InvariantCulture);
}
