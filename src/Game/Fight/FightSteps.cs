/// <summary>
/// A flow of steps, one after another: pages, loading, waiting, calls. It runs on its own, whatever becomes of the state that began it.
/// When the player has left the fight meanwhile, only those steps still do something that close pages and give the touch back.
/// </summary>
public sealed class FightSteps(string name, FightWorld world)
{
    /// <summary>Seconds. What hasn't come by then comes late.</summary>
    const float LongestWait = 2;

    readonly BTSequence m_Steps = new();
    readonly TouchLock m_Touch = new();

    FightSteps Add(BTNode node)
    {
        m_Steps.AddNode(node);
        return this;
    }

    public FightSteps Do(Action action) => Add(new BTActCustomNode(() =>
    {
        if (!world.IsLeft) action();
    }));

    public FightSteps Wait(float seconds) => Add(new BTActWaitSecNode(seconds));

    /// <param name="time">Of the game; asked when the flow has come so far.</param>
    public FightSteps WaitUntil(Func<float> time) => Add(new Flow(() => !world.IsLeft && Time.Now < time() ? NodeResultType.kRunning : NodeResultType.kSuccess));

    public FightSteps Fire(string eventName, object? arg = null) => Add(new BTActFireEventNode(eventName, arg));

    public FightSteps Progress(float percent) => Fire("Battle:LoadingProgress", percent).Wait(0.1f);

    public FightSteps DisableTouch() => Add(new BTActCustomNode(() => m_Touch.Take()));

    public FightSteps EnableTouch() => Add(new BTActCustomNode(m_Touch.Free));

    /// <summary>Until the promise has resolved.</summary>
    public FightSteps Await(Func<Promise> step) => Add(new BTActCustomWaitNode(step));

    public FightSteps Open(string page, Func<Transform?>? parent = null) =>
        Await(() => world.IsLeft ? PromiseUtil.Resolved() : Settled(page, () => App.GameUIManager.PushPage(page, parent?.Invoke(), [])));

    public FightSteps Close(string page) => Await(() => Closed(page));

    /// <summary>Whoever was sent to the launcher has left the page behind with all others.</summary>
    Promise Closed(string page, params object?[] param) =>
        world.IsLeft && !App.GameUIManager.isUIShow(page) ? PromiseUtil.Resolved() : Settled(page, () => App.GameUIManager.PopPage(page, param));

    /// <summary>For the page that the following steps open: that one waits for this one's end, and no picture shows what lies below both.</summary>
    public FightSteps CloseFor(string page, string next) => Add(new BTActCustomNode(() => Closed(page, next)));

    /// <summary>Once something else covers it: the lobby below isn't to be seen again. A fight that goes on after a restart has none.</summary>
    public FightSteps CloseEntry() =>
        Await(() => App.GameUIManager.isUIShow(FightPages.Entry) ? Settled(FightPages.Entry, () => App.GameUIManager.PopPage(FightPages.Entry)) : PromiseUtil.Resolved());

    /// <summary>A page that can't be shown must not hold the fight up. That its turn never came, since the player was sent to the launcher, is no fault.</summary>
    static Promise Settled(string name, Func<Promise<BaseUI?>> page) => new((resolve, _) =>
    {
        if (!Assets.Has(name)) resolve();
        else page().Then(_ => resolve(), e =>
        {
            if (e is not OperationCanceledException) LogUtil.Error(name, e.Message);
            resolve();
        });
    });

    /// <summary>One instance of each template, into the node pool.</summary>
    public FightSteps LoadNodes(Func<List<string>> paths) => EachFrame(paths, static path =>
    {
        if (App.GameResManager.GetInstGameObject(path) is { } node) App.NodePool.StoreNode(path, node);
    });

    /// <summary>Into the cache.</summary>
    public FightSteps LoadAssets(Func<List<string>> paths) => EachFrame(paths, static path => App.GameResManager.GetRes<EngineObject>(path));

    /// <summary>As many as fit into a frame's time, so that the loading page keeps moving.</summary>
    FightSteps EachFrame(Func<List<string>> paths, Action<string> load)
    {
        Queue<string>? left = null;
        return Add(new Flow(() =>
        {
            if (world.IsLeft) return NodeResultType.kSuccess;
            left ??= new(paths());
            long until = Environment.TickCount64 + 12;
            while (left.TryDequeue(out var path))
            {
                load(path);
                if (Environment.TickCount64 >= until) break;
            }
            return left.Count == 0 ? NodeResultType.kSuccess : NodeResultType.kRunning;
        }));
    }

    /// <summary>So that nothing is missing, or holds the game up, when the loading page has gone.</summary>
    public FightSteps AwaitPictures()
    {
        float? begun = null;
        return Add(new Flow(() => !world.IsLeft && Assets.AreComing && Time.Now - (begun ??= Time.Now) < LongestWait ? NodeResultType.kRunning : NodeResultType.kSuccess));
    }

    public void Run() => App.BTManager.Add(new Flow(Tick), name);

    /// <summary>A step that fails must not leave the player before a page that nobody closes.</summary>
    NodeResultType Tick()
    {
        try { return m_Steps.Execute([]); }
        catch (Exception e)
        {
            m_Touch.Free();
            world.Break(e);
            return NodeResultType.kFail;
        }
    }

    sealed class Flow(Func<NodeResultType> tick) : BTActionNode
    {
        public override NodeResultType Execute(object?[] objects) => tick();
    }
}
