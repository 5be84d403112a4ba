using System.Diagnostics;
using Xunit;
using Xunit.Sdk;

/// <summary>Two <see cref="ChancePlayer"/>s meet over bad lines. They must see the same fights, be paid once for each, and come home.</summary>
public sealed class PairTests(ITestOutputHelper output)
{
    const int Outings = 12, BrawlEvery = 4;

    /// <summary>
    /// Plays for as many minutes as the variable PAIR says. PAIR_SEED lets one pair play again. With -showLiveOutput the test program prints a line
    /// each time both are home.
    /// </summary>
    [Fact]
    public void TwoWhoPlayForLongSeeTheSameFights()
    {
        Assert.SkipUnless(Number("PAIR") != null || Number("PAIR_SEED") != null, "PAIR says for how many minutes");
        int failures = 0;
        var clock = Stopwatch.StartNew();
        do
        {
            int seed = Number("PAIR_SEED") ?? Random.Shared.Next(1_000_000);
            try { Meet(seed); }
            catch (Exception e) when (e is XunitException or IOException)
            {
                failures++;
                output.WriteLine($"{seed}: {e.Message}");
            }
        }
        while (clock.Elapsed.TotalMinutes < Number("PAIR") && !TestContext.Current.CancellationToken.IsCancellationRequested);
        Assert.Equal(0, failures);
    }

    void Meet(int seed)
    {
        using var pair = new Pair(seed);
        for (int i = 1; i <= Outings; i++) output.WriteLine($"{seed}: {pair.GoOut(i % BrawlEvery == 1 ? "BrawlBtn" : "FightBtn")}");
    }

    static int? Number(string variable) => int.TryParse(Environment.GetEnvironmentVariable(variable), out int number) ? number : null;

    /// <summary>
    /// Plays one <see cref="PairedPlayer"/>. The other test starts this one in a process of its own, because only one game can run in a process.
    /// </summary>
    [Fact]
    public void OneOfThem()
    {
        string? meeting = Environment.GetEnvironmentVariable(PairedPlayer.Variable);
        Assert.SkipWhen(meeting == null, "the other test lets him play");
        PairedPlayer.Play(meeting);
    }
}
