using System.Diagnostics;

namespace Server;

/// <summary>
/// Unix time in milliseconds. Unlike the machine's it is never set back while the server runs: whoever waits for a moment, as all do in a
/// brawl, would wait for hours. Sleep and a clock that is set ahead count.
/// </summary>
public sealed class SteadyClock(Func<long> machine, Func<long> ticks)
{
    /// <summary>
    /// The one that all servers of a process go by. Counts every millisecond: with ticks of four, all duels would begin at the same remainder and
    /// so in the same place.
    /// </summary>
    public static SteadyClock Shared { get; } = new(() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), () => (long)Stopwatch.GetElapsedTime(0).TotalMilliseconds);

    readonly Lock m_Lock = new();
    long m_Last, m_LastTicks;

    public static long Milliseconds => Shared.Now;

    public long Now
    {
        get
        {
            lock (m_Lock)
            {
                long now = ticks();
                m_Last = Math.Max(machine(), m_Last + now - m_LastTicks);
                m_LastTicks = now;
                return m_Last;
            }
        }
    }
}
