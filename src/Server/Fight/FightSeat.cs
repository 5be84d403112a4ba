using Protobuf;

namespace Server;

/// <summary>One player's place in a fight: his connection, and what he has said.</summary>
sealed class FightSeat(FightPlayer player, int patience, SteadyClock clock)
{
    /// <summary>A line that only stalls goes on by itself, so it gets longer than one that was cut.</summary>
    const int StallFactor = 3;

    /// <summary>Hits and skills: far more than any gun brings, even when a stalled line brings those of ten seconds at once.</summary>
    const int InputsPerFrame = 3, MostInputs = 600;

    int m_InputsLeft = MostInputs;
    long m_HeardAt = clock.Now;

    public FightPlayer Player => player;
    public FightClient? Client { get; private set; }
    public bool IsReady { get; set; }

    /// <summary>Hears of each frame. A connection does so from its first request for a sync on, or it would get inputs twice.</summary>
    public bool IsLive { get; set; }

    /// <summary>Who has won, as his game has computed it.</summary>
    public long? Winner { get; set; }

    public bool IsGone => IsGoneFor(Client == null ? patience : patience * StallFactor);

    public bool IsGoneFor(int time) => clock.Now - m_HeardAt > time;

    public void Hear() => m_HeardAt = clock.Now;

    /// <summary>So many milliseconds of his silence don't count.</summary>
    public void Forgive(long silence) => m_HeardAt = Math.Min(clock.Now, m_HeardAt + silence);

    public void Enter(FightClient client)
    {
        if (Client != client) Client?.Close(); // the same player's earlier connection
        (Client, IsLive) = (client, false);
        Hear();
    }

    public void Leave(FightClient client)
    {
        if (Client != client) return;
        Client = null;
        Hear();
    }

    /// <summary>False when it is more than anybody plays.</summary>
    public bool MaySend(IReadOnlyCollection<FightMsg> messages)
    {
        int inputs = messages.Sum(message => Math.Max(1, message.Shoot?.BulletHitInfo.ShotPart.Count ?? 1));
        if (inputs > m_InputsLeft) return false;
        m_InputsLeft -= inputs;
        return true;
    }

    public void NextFrames(int count) => m_InputsLeft = Math.Min(MostInputs, m_InputsLeft + count * InputsPerFrame);
}
