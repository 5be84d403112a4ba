using System.Diagnostics;

namespace Server;

/// <summary>
/// Unix time in milliseconds that never goes back while the server runs. If the machine's clock is set back, players in a brawl would otherwise wait
/// for hours. It follows a clock that is set ahead, and goes on while the machine sleeps.
/// </summary>
public sealed class SteadyClock(Func<long> machine, Func<long> ticks)
{
    /// <summary>
    /// The clock of all servers in a process. It's exact to the millisecond, because the last digits of a duel's time choose its street.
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
