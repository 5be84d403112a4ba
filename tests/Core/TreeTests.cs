using Kx.StageEditor;
using Xunit;
using static NodeResultType;

public class TreeTests : IDisposable
{
    long m_Now;
    readonly Func<long> m_Clock = TreeClock.Milliseconds;

    public TreeTests() => TreeClock.Milliseconds = () => m_Now;

    public void Dispose() => TreeClock.Milliseconds = m_Clock;

    /// <summary>Gives its answers one after the other, the last one for ever.</summary>
    class Leaf(params NodeResultType[] answers) : BTActionNode
    {
        public int Runs;
        public override NodeResultType Execute(object?[] objects) => answers[Math.Min(Runs++, answers.Length - 1)];
    }

    static T With<T>(T node, params BTNode[] children) where T : BTNode
    {
        node.AddNodes(children);
        return node;
    }

    static string Ticks(BTNode node, int count) => string.Join(' ', Enumerable.Range(0, count).Select(_ => node.Execute([]).ToString()[1..]));

    [Fact]
    public void CompositesResumeWhereTheyStopped()
    {
        Leaf a = new(kSuccess), b = new(kRunning, kSuccess), c = new(kSuccess);
        Assert.Equal("Running Success", Ticks(With(new BTSequence(), a, b, c), 2));
        Assert.Equal((1, 2, 1), (a.Runs, b.Runs, c.Runs));

        Leaf first = new(kSuccess), failing = new(kFail, kSuccess);
        Assert.Equal("Fail Success", Ticks(With(new BTSequence(), first, failing), 2));
        Assert.Equal(1, first.Runs);

        Assert.Equal("Success", Ticks(With(new BTSelector(), new Leaf(kFail), new Leaf(kSuccess)), 1));
        Leaf skipped = new(kFail);
        Assert.Equal("Running Fail Fail", Ticks(With(new BTSelector(), skipped, new Leaf(kRunning, kFail)), 3));
        Assert.Equal(1, skipped.Runs);
    }

    [Fact]
    public void ParallelsSkipWhatHasFinished()
    {
        Leaf done = new(kSuccess), slow = new(kRunning, kRunning, kFail, kSuccess);
        Assert.Equal("Running Running Fail Success", Ticks(With(new BTParallel(), done, slow), 4));
        Assert.Equal((2, 4), (done.Runs, slow.Runs));
        Assert.Equal("Running Success", Ticks(With(new BTParallelOr(), new Leaf(kFail), new Leaf(kRunning, kSuccess)), 2));
        Assert.Equal("Fail", Ticks(With(new BTParallelOr(), new Leaf(kFail)), 1));
        Assert.Equal("Success Success Fail", $"{Ticks(new BTParallel(), 1)} {Ticks(new BTParallelOr(), 1)} {Ticks(new BTRandom(), 1)}");
    }

    [Fact]
    public void RepeatersPauseOnTheClock()
    {
        var child = new Leaf(kSuccess);
        var three = With(new BTDecRepeat { repeatType = RepeatType.Custom, times = 3, interval = 1 }, child);
        var runs = new List<int>();
        for (; ; m_Now += 250)
        {
            var answer = three.Execute([]);
            runs.Add(child.Runs);
            if (answer == kSuccess) break;
        }
        Assert.Equal([1, 1, 1, 1, 2, 2, 2, 2, 3], runs);
        Assert.Equal("Success", Ticks(With(new BTDecRepeat { repeatType = RepeatType.Once }, new Leaf(kFail)), 1));

        Leaf waiting = new(kRunning);
        Ticks(With(new BTDecRepeatUntilSuccess(), waiting), 5);
        Assert.Equal(1, waiting.Runs);
        Assert.Equal("Running Running Success", Ticks(With(new BTDecRepeatUntilFail { interval = 0 }, new Leaf(kSuccess, kSuccess, kFail)), 3));
        Assert.Equal("Running Fail Success", Ticks(With(new BTDecInvert(), new Leaf(kRunning, kSuccess, kFail)), 3));
    }

    [Fact]
    public void ClearingTakesTheTreeApartFromItsLeaves()
    {
        Leaf leaf = new(kFail) { Name = "leaf" };
        var inner = With(new BTSequence { Name = "inner" }, leaf);
        var root = With(new BTSelector(), inner);
        var order = new List<string>();
        root.ClearNode(node => order.Add(node.Name));
        Assert.Equal(["leaf", "inner"], order);
        Assert.Empty(inner.ChildNodes);
        Assert.Empty(With(new BTCondRandomNode(), leaf).ChildNodes);
    }

    [Fact]
    public void TheRandomConditionPassesAtAHundredPercent()
    {
        var condition = new BTCondRandomNode { Chance = 0, OverlayChance = 50, IsBlock = false };
        Assert.Equal(kFail, condition.Execute([]));
        condition.Execute([]);
        Assert.Contains(kSuccess, new[] { condition.Execute([]), condition.Execute([]), condition.Execute([]) });
    }
}
