using Xunit;

public class PromiseTests
{
    readonly List<string> m_Log = [];

    [Fact]
    public void HandlersRunInsideResolveInOrder()
    {
        Action resolve = null!;
        var promise = new Promise((done, _) => { m_Log.Add("start"); resolve = done; });
        promise.Then(() => m_Log.Add("1")).Then(() => m_Log.Add("1b"));
        promise.Then(() => m_Log.Add("2"));
        promise.Finally(() => m_Log.Add("3"));
        m_Log.Add("before");
        resolve();
        resolve();
        m_Log.Add("after");
        promise.Then(() => m_Log.Add("late"));
        Assert.Equal("start before 1 1b 2 3 after late", string.Join(' ', m_Log));
    }

    [Fact]
    public void RejectionsPassToTheNextCatch()
    {
        PromiseUtil.Rejected<int>("x").Then(_ => m_Log.Add("never")).Finally(() => m_Log.Add("finally")).Catch(e => m_Log.Add(e.Message))
            .Then(() => m_Log.Add("on"));
        new Promise((_, _) => throw new Exception("start failed")).Catch(e => m_Log.Add(e.Message));
        Assert.Equal("finally, x, on, start failed", string.Join(", ", m_Log));
    }

    [Fact]
    public void FollowsTheInnerPromise()
    {
        var inner = new Promise<int>();
        var outer = PromiseUtil.Resolved(1).Then(_ => inner).Then(v => m_Log.Add("got " + v));
        Assert.Equal(PromiseState.Pending, outer.State);
        inner.Resolve(5);
        Assert.Equal((PromiseState.Resolved, "got 5"), (outer.State, m_Log[0]));
    }

    [Fact]
    public void AThrowingHandlerRejectsOnlyItsOwnPromise()
    {
        var promise = new Promise();
        var first = promise.Then(() => throw new Exception("bad"));
        promise.Then(() => m_Log.Add("second"));
        promise.Resolve();
        Assert.Equal((PromiseState.Rejected, "second"), (first.State, m_Log[0]));
    }
}
