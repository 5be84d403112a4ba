using Engine;
using Xunit;

namespace DesktopTests;

/// <summary>Simulates a monitor that takes a picture with each refresh, and a game that needs 2 to 5 milliseconds to draw one.</summary>
public sealed class BeatTests
{
    [Theory]
    [InlineData(59.94, 59.94, true, 59.94)]
    [InlineData(60, 60, true, 60)]
    [InlineData(60, 59.94, true, 59.94)]   // systems report rounded rates
    [InlineData(75, 75, true, 75)]
    [InlineData(120, 120, true, 60)]
    [InlineData(144, 144, true, 72)]
    [InlineData(165, 165, true, 55)]
    [InlineData(240, 240, true, 60)]
    [InlineData(144, 60, true, 60)]        // the window was dragged to another monitor
    [InlineData(0, 60, false, 60)]
    [InlineData(60, 60, false, 60)]
    [InlineData(144, 144, false, 72)]
    public void PicturesComeEvenly(double told, double real, bool waits, double wanted)
    {
        var beat = new Beat(told);
        double now = 0.0123;
        var shown = new List<double>();
        for (int i = 0; i < 400; i++)
        {
            now = Math.Max(now + 0.002 + 0.003 * (i * 7 % 10) / 10, beat.SwapAt);
            if (waits) now = Math.Ceiling(now * real + 0.001) / real;
            shown.Add(now);
            now = Math.Max(now + 0.0001, beat.Next(now, 60));
        }
        Assert.Equal(waits, beat.Waits);
        var lengths = shown.Zip(shown.Skip(1), (a, b) => b - a).Skip(100).ToList();
        Assert.Equal(1 / wanted, lengths.Average(), 4);
        Assert.InRange(lengths.Max() - lengths.Min(), 0, waits ? 1e-9 : 0.0061);
    }

    [Fact]
    public void APictureThatTakesLongerThanARefreshIsShownWithTheNextOne()
    {
        var beat = new Beat(60);
        double now = 0;
        for (int i = 0; i < 100; i++)
        {
            now = Math.Ceiling(Math.Max(now + 0.020, beat.SwapAt) * 60 + 0.001) / 60;
            beat.Next(now, 60);
        }
        Assert.Equal(200 / 60.0, now, 6);
        Assert.True(beat.Waits);
    }
}
