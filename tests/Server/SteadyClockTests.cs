using Server;
using Xunit;

public class SteadyClockTests
{
    [Fact]
    public void AMachinesClockMayBeSetBack()
    {
        long machine = 1_000_000, ticks = 500;
        var clock = new SteadyClock(() => machine, () => ticks);
        long Later(long passed, long set = 0)
        {
            ticks += passed;
            machine += passed + set;
            return clock.Now;
        }
        Assert.Equal(1_000_000, Later(0));
        Assert.Equal(1_001_000, Later(1000));
        Assert.Equal(1_002_000, Later(1000, set: -600_000));
        Assert.Equal(1_003_000, Later(1000));
        Assert.Equal(1_604_000, Later(1000, set: 1_200_000));   // the machine's clock was set ahead, and the server's clock follows
    }

    /// <summary>
    /// The server's clock must give every remainder after a division by four, because it decides in which of four places a duel is fought.
    /// </summary>
    [Fact]
    public void EachMillisecondHasItsTurn()
    {
        var remainders = new HashSet<long>();
        for (int i = 0; i < 400 && remainders.Count < 4; i++)
        {
            long now = SteadyClock.Milliseconds;
            // With ticks of 4 ms the clock would show several remainders at first, then only one. So the first readings don't count.
            if (i >= 100) remainders.Add(now % 4);
            Thread.Sleep(1);
        }
        Assert.Equal(4, remainders.Count);
    }
}
