using Protobuf;

namespace Server;

/// <summary>One player's place in a fight: the connection, and what the player has reported.</summary>
sealed class FightSeat(FightPlayer player, int patience, SteadyClock clock)
{
    /// <summary>A silent connection is tolerated this many times as long as a closed one, because it often recovers by itself.</summary>
    const int StallFactor = 3;

    /// <summary>
    /// Limits for the hits and skills that a player's game can send. No gun reaches them, even when a slow connection delivers the inputs of ten
    /// seconds at once.
    /// </summary>
    const int InputsPerFrame = 3, MostInputs = 600;

    int m_InputsLeft = MostInputs;
    long m_HeardAt = clock.Now;

    public FightPlayer Player => player;
    public FightClient? Client { get; private set; }
    public bool IsReady { get; set; }

    /// <summary>
    /// Whether the player gets each new logic frame. A new connection gets them from its first sync request on; earlier, inputs would arrive twice.
    /// </summary>
    public bool IsLive { get; set; }

    /// <summary>The winner's uid, as this player's game has computed it.</summary>
    public long? Winner { get; set; }

    /// <summary>Set when the player has joined another fight.</summary>
    public bool HasLeft { get; set; }

    public bool IsGone => HasLeft || IsGoneFor(Client == null ? patience : patience * StallFactor);

    public bool IsGoneFor(int time) => clock.Now - m_HeardAt > time;

    public void Hear() => m_HeardAt = clock.Now;

    /// <summary>Subtracts this time, in milliseconds, from the player's silence.</summary>
    public void Forgive(long silence) => m_HeardAt = Math.Min(clock.Now, m_HeardAt + silence);

    /// <summary>
    /// The newest connection gets the seat. The login of a connection that the game has given up can still arrive half a minute later, even in the
    /// player's next fight.
    /// </summary>
    public void Enter(FightClient client)
    {
        if (client.Since < Client?.Since)
        {
            client.Close();
            return;
        }
        if (Client != client) Client?.Replace();
        (Client, IsLive) = (client, false);
        Hear();
    }

    public void Leave(FightClient client)
    {
        if (Client != client) return;
        Client = null;
        Hear();
    }

    /// <summary>Returns false when there are more inputs than anybody can play.</summary>
    public bool MaySend(IReadOnlyCollection<FightMsg> messages)
    {
        int inputs = messages.Sum(message => Math.Max(1, message.Shoot?.BulletHitInfo.ShotPart.Count ?? 1));
        if (inputs > m_InputsLeft) return false;
        m_InputsLeft -= inputs;
        return true;
    }

    public void NextFrames(int count) => m_InputsLeft = Math.Min(MostInputs, m_InputsLeft + count * InputsPerFrame);
}
