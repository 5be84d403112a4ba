namespace QoCore;

/// <summary>
/// The server-aligned clocks, in Unix milliseconds: what the last answer said, plus the game time since. They stand still and slow down
/// with the game.
/// </summary>
public partial class TimeManager
{
    AlignedClock m_HttpSer, m_HttpSerWithZone, m_HttpLocal;

    /// <summary>Set by every answer of the game server.</summary>
    public long HttpSerMilliTimeStamp { get => m_HttpSer.Now; set => m_HttpSer.Set(value); }

    /// <summary>With the zone of the player's server: days and seasons end by it.</summary>
    public long HttpSerMilliTimeStampWithZone { get => m_HttpSerWithZone.Now; set => m_HttpSerWithZone.Set(value); }

    /// <summary>Moves only at the hand-over to the lobby and after a pause: fights run on it.</summary>
    public long HttpLocalMilliTimeStamp => m_HttpLocal.Now;

    public void OnApplicationResume() => m_HttpLocal.Set(HttpSerMilliTimeStamp);

    /// <summary>Whether a moment falls on the day of the last answer, in the device's own zone.</summary>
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
