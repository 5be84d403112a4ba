namespace QoCore;

/// <summary>
/// Clocks that follow the server, in Unix milliseconds: a time that the server has sent, plus the game time since. So they slow down and stand still
/// with the game.
/// </summary>
public partial class TimeManager
{
    AlignedClock m_HttpSer, m_HttpLocal;
    long m_Zone;

    /// <summary>The server's time now. Each answer of the game server sets this clock.</summary>
    public long HttpSerMilliTimeStamp { get => m_HttpSer.Now; set => m_HttpSer.Set(value); }

    /// <summary>
    /// The time in the zone of the player's server. Days and seasons end by this clock. Only few answers tell it, so in between it follows
    /// <see cref="HttpSerMilliTimeStamp"/>.
    /// </summary>
    public long HttpSerMilliTimeStampWithZone { get => m_HttpSer.Now + m_Zone; set => m_Zone = value - m_HttpSer.Now; }

    /// <summary>
    /// The server's time for fights and some countdowns. It isn't corrected by each answer of the server, but only on the way to the lobby, after a
    /// pause and when a fight against machine players begins.
    /// </summary>
    public long HttpLocalMilliTimeStamp => m_HttpLocal.Now;

    public void OnApplicationResume() => m_HttpLocal.Set(HttpSerMilliTimeStamp);

    /// <summary>Whether a moment is on the day of the server's last answer, in the device's own time zone.</summary>
    public bool IsToday(long tpms) => LocalDay(m_HttpSer.Stamp) == LocalDay(tpms);

    static DateTime LocalDay(long milliseconds) => DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).LocalDateTime.Date;

    struct AlignedClock
    {
        float m_SetAt;

        public long Stamp { get; private set; }

        public readonly long Now => Stamp + (long)MathF.Floor((Time.Now - m_SetAt) * 1000);

        public void Set(long stamp)
        {
            Stamp = stamp;
            m_SetAt = Time.Now;
        }
    }
}
