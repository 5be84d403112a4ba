namespace QoCore;

/// <summary>
/// Clocks that follow the server, in Unix milliseconds: a time that the server has sent, plus the game time since. So they slow down and stand still
/// with the game.
/// </summary>
public partial class TimeManager
{
    /// <summary>Milliseconds. Clocks that differ less are equal, because the server tells whole seconds.</summary>
    const long Rounding = 2000;

    AlignedClock m_HttpSer, m_HttpSerWithZone, m_HttpLocal;

    /// <summary>The server's time now. Each answer of the game server sets this clock.</summary>
    public long HttpSerMilliTimeStamp
    {
        get => m_HttpSer.Now;
        set
        {
            long late = value - m_HttpSer.Now;
            m_HttpSer.Set(value);
            if (Math.Abs(late) >= Rounding) HttpSerMilliTimeStampWithZone += late;
        }
    }

    /// <summary>
    /// The time in the zone of the player's server. Days and seasons end by this clock. Few answers tell it, so it is corrected together with
    /// <see cref="HttpSerMilliTimeStamp"/>.
    /// </summary>
    public long HttpSerMilliTimeStampWithZone { get => m_HttpSerWithZone.Now; set => m_HttpSerWithZone.Set(value); }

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
