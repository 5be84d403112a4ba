using System.Diagnostics;
using Xunit;
using Xunit.Sdk;

public sealed class ChanceTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void WhoPlaysByChanceAlwaysComesHome(int seed) => LetPlay(seed, outings: 2);

    /// <summary>
    /// Plays with new seeds for as many minutes as the variable CHANCE says. CHANCE_SEED plays one game again. With -showLiveOutput the test program
    /// prints a line after each game, and in the end the content that no player has met, if <see cref="Watch"/> is on.
    /// </summary>
    [Fact]
    public void SoDoesWhoPlaysForLong()
    {
        int? minutes = Number("CHANCE"), known = Number("CHANCE_SEED");
        Assert.SkipWhen((minutes ?? known) == null, "CHANCE doesn't say for how long");
        if (known is { } again) LetPlay(again, outings: 30);
        int failures = 0;
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalMinutes < minutes;)
            try { LetPlay(Random.Shared.Next(1_000_000), outings: 30); }
            catch (XunitException e)
            {
                failures++;
                output.WriteLine(e.Message);
            }
        if (minutes != null) output.WriteLine(Watch.Summary());
        Assert.Equal(0, failures);
    }

    static int? Number(string variable) => int.TryParse(Environment.GetEnvironmentVariable(variable), out int number) ? number : null;

    void LetPlay(int seed, int outings)
    {
        using var player = new ChancePlayer(seed);
        try
        {
            for (int i = 0; i < outings; i++)
            {
                player.GoOut(deeds: 40);
                player.ComeHome();
            }
        }
        catch (Exception e) { throw new XunitException($"{(e is XunitException ? e.Message : e)}\n{player.Story}", e); }
        output.WriteLine($"{seed}: {player.Deeds} deeds, {player.Fights} fights, {player.Seconds:0} s, {player.BrawlRounds} rounds of brawls");
    }
}
