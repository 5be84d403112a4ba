namespace Server;

/// <summary>The room that people join now, and the people who wait for their next fight. Not stored.</summary>
sealed class BrawlLobby(ServerOptions options)
{
    /// <summary>Milliseconds. The game of a waiting player asks every two seconds.</summary>
    const int GoneAfter = 10_000;

    readonly Dictionary<long, (FightPlayer Fighter, long Asked)> m_Waiting = [];

    public string FillingRoom { get; set; } = "";

    public void Wait(FightPlayer fighter) => m_Waiting[fighter.Uid] = (fighter, options.Milliseconds());

    /// <summary>Returns null if the player isn't waiting.</summary>
    public FightPlayer? Find(long uid) =>
        m_Waiting.TryGetValue(uid, out var waiting) && options.Milliseconds() - waiting.Asked <= GoneAfter ? waiting.Fighter : null;

    public void Leave(long uid) => m_Waiting.Remove(uid);
}
