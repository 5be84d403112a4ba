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
        Assert.Equal(1_604_000, Later(1000, set: 1_200_000));   // ahead of what it was: that counts
    }
}
