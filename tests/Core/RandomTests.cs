using Xunit;

public class RandomTests
{
    [Theory]
    [InlineData(1, "0 0 0 1 17 73")]
    [InlineData(0, "0 0 0")]
    [InlineData(123456, "20 2 25 59 92 20 5 57 75 55")]
    [InlineData(987654, "62 20 7 74 41 18 87 72 21 13")]
    [InlineData(1700000000, "69 93 37 79 90 5 58 80 0 4")]
    public void SeededDrawsAreFixed(int seed, string draws)
    {
        var random = Seeded(seed);
        Assert.Equal(draws, string.Join(' ', draws.Split(' ').Select(_ => random.NextInt(0, 100))));
    }

    [Fact]
    public void DrawsStayInRange()
    {
        foreach (int seed in new[] { -1, int.MinValue, 5, int.MaxValue })
        {
            var random = Seeded(seed);
            for (int i = 0; i < 1000; i++) Assert.InRange(random.NextInt(-3, 4), -3, 3);
        }
        Assert.Equal(5, Seeded(1).NextInt(5, 5));
    }

    [Fact]
    public void PicksByWeight()
    {
        var random = Seeded(123456);
        var picked = new CountMap<int>();
        IEnumerator<int> weights = new List<int> { 0, 3, 1 }.GetEnumerator();
        for (int i = 0; i < 4000; i++)
        {
            Assert.True(random.NextDistribute(ref weights, w => w));
            picked.Add(weights.Current, 1);
        }
        Assert.Equal(0, picked.Count(0));
        Assert.InRange(picked.Count(3), 2800, 3200);

        IEnumerator<int> nothing = new List<int> { 0, 0 }.GetEnumerator();
        var untouched = Seeded(123456);
        Assert.False(untouched.NextDistribute(ref nothing, w => w));
        Assert.Equal(20, untouched.NextInt(0, 100));
    }

    [Fact]
    public void ChanceGrowsWithMisses()
    {
        var tenPercent = new PseudoRandom(7);
        Assert.Equal([false, true, false], new[] { 0.02f, 0.02f, 0.02f }.Select(tenPercent.CheckHit));
        Assert.True(new PseudoRandom(120).CheckHit(0.9999f));
        Assert.False(new PseudoRandom(-3).CheckHit(0));
    }

    static QORandom Seeded(int seed)
    {
        var random = new QORandom();
        random.Init(seed);
        return random;
    }
}
