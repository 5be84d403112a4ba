namespace Server;

/// <summary>What brawls need to know of people right now: the room that fills up, and who waits for his next fight. Not stored.</summary>
sealed class BrawlLobby(ServerOptions options)
{
    /// <summary>Milliseconds. The game asks every two seconds.</summary>
    const int GoneAfter = 10_000;

    readonly Dictionary<long, (FightPlayer Fighter, long Asked)> m_Waiting = [];

    public string FillingRoom { get; set; } = "";

    public void Wait(FightPlayer fighter) => m_Waiting[fighter.Uid] = (fighter, options.Milliseconds());

    /// <summary>Null when he isn't waiting.</summary>
    public FightPlayer? Find(long uid) =>
        m_Waiting.TryGetValue(uid, out var waiting) && options.Milliseconds() - waiting.Asked <= GoneAfter ? waiting.Fighter : null;

    public void Leave(long uid) => m_Waiting.Remove(uid);
}
