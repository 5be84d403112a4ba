using Engine;
using Xunit;

public class TreeRunnerTests : IDisposable
{
    readonly HeadlessHost m_Host = new();
    readonly List<string> m_Log = [];

    public void Dispose() => m_Host.Dispose();

    BTActCustomNode Say(string text) => new(() => m_Log.Add(text));

    static T With<T>(T node, params BTNode[] children) where T : BTNode
    {
        node.AddNodes(children);
        return node;
    }

    [Fact]
    public void TreesRunUntilTheyHaveAnAnswer()
    {
        _ = App.Instance;
        m_Host.Step();
        var promise = new Promise();
        App.BTManager.Add(With(new BTSequence(), Say("a1"), new BTActWaitEventNode("go"), Say("a2")), "a");
        App.BTManager.Add(new BTActCustomNode(() => throw new Exception("bad tree")), "bad");
        App.BTManager.Add(With(new BTSequence(), new BTActWaitSecNode(0.3f), new BTActCustomWaitNode(() => promise), Say("b")), "b");
        App.BTManager.Add(new BTActCustomNode(() => App.BTManager.Add(Say("added"), "later")), "c");
        m_Host.Step(0.1f);
        Assert.Equal("a1 added", string.Join(' ', m_Log));
        App.EventManager.Fire("go");
        for (int i = 0; i < 4; i++) m_Host.Step(0.1f);
        promise.Resolve();
        for (int i = 0; i < 3; i++) m_Host.Step(0.1f);
        Assert.Equal("a1 added a2 b", string.Join(' ', m_Log));
    }

    [Fact]
    public void APageThatCannotOpenHoldsNoTreeUp()
    {
        _ = App.Instance;
        var open = new BTActOpenUINode("Nowhere.prefab", null, isBlock: true);
        for (int i = 0; i < 10 && open.Execute([]) == NodeResultType.kRunning; i++) m_Host.Step();
        Assert.Equal(NodeResultType.kSuccess, open.Execute([]));
        Assert.Equal(NodeResultType.kSuccess, new BTActCloseWidgetNode("", isBlock: true).Execute([])); // no widget is open
    }

    [Fact]
    public void SceneTreesFollowTheHierarchy()
    {
        var root = new SceneObject("root");
        root.SetActive(false);
        var sequence = root.AddComponent<BTSequenceBehaviour>();
        new SceneObject("wait", root.Transform).AddComponent<BTActWaitSec>().node.m_Sec = 0;
        new SceneObject("fire", root.Transform).AddComponent<BTActFireEvent>().node.m_Event = "done";
        new SceneObject("off", root.Transform).AddComponent<BTActFireEvent>().Object.SetActive(false);
        root.AddComponent<BTRoot>().m_LogicNode = sequence;
        App.EventManager.Add("done", _ => m_Log.Add("done"));
        root.SetActive(true);
        m_Host.Step();
        m_Host.Step();
        Assert.Equal(2, sequence.node.ChildNodes.Count);
        Assert.Equal(["done"], m_Log);
    }

    [Fact]
    public void PoolsGiveBackTheSameObject()
    {
        var pool = App.NodePool;
        var template = new SceneObject("bullet");
        pool.StoreNode("bullet", template);
        var first = pool.Create("bullet")!;
        var second = pool.Create("bullet")!;
        Assert.Same(template, first);
        Assert.NotSame(template, second);
        second.Transform.SetParent(new SceneObject("gun").Transform);
        pool.Destroy(second);
        Assert.False(second.ActiveSelf);
        Assert.Null(second.Transform.Parent);
        Assert.Same(second, pool.Create("bullet"));
        Assert.Null(pool.Create("unknown"));

        App.Instance.StartRoutine(pool.CreateAsync("bullet", 3));
        for (int i = 0; i < 5; i++) m_Host.Step();
        pool.Release("bullet");
        m_Host.Step();
        Assert.True(first.IsDestroyed);
        Assert.False(pool.HadRegister("bullet"));
    }

    [Theory]
    [InlineData(90061, "1D1H"), InlineData(86460, "1D"), InlineData(3600, "1H"), InlineData(3660, "1H1M"), InlineData(3601, "1H"),
        InlineData(61, "1M1S"), InlineData(120, "2M"), InlineData(0, "0S"), InlineData(-5, "0S")]
    public void DurationsShowTwoUnits(long seconds, string text) => Assert.Equal(text, TextUtil.ConvertSeconds(seconds));

    [Fact]
    public void PlayersReadDurationsWithAGapBetweenTheUnits() => Assert.Equal("2d 8h", TextUtil.Duration(2 * 86400 + 8 * 3600 + 59));
}
