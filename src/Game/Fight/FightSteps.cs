/// <summary>
/// Steps that run one after another: they open and close pages, load, wait or call something. They go on even if the state that began them has ended.
/// Once the player has left the fight, they open, load and call nothing more, but still fire events, close pages and allow touches again.
/// </summary>
public sealed class FightSteps(string name, FightWorld world)
{
    /// <summary>Seconds to wait for pictures that are still loading. What takes longer appears late.</summary>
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

    /// <param name="time">Game time in seconds. It's read when this step runs, because earlier steps may set it.</param>
    public FightSteps WaitUntil(Func<float> time) => Add(new Flow(() => !world.IsLeft && Time.Now < time() ? NodeResultType.kRunning : NodeResultType.kSuccess));

    public FightSteps Fire(string eventName, object? arg = null) => Add(new BTActFireEventNode(eventName, arg));

    public FightSteps Progress(float percent) => Fire("Battle:LoadingProgress", percent).Wait(0.1f);

    public FightSteps DisableTouch() => Add(new BTActCustomNode(() => m_Touch.Take()));

    public FightSteps EnableTouch() => Add(new BTActCustomNode(m_Touch.Free));

    /// <summary>Waits until the promise has resolved.</summary>
    public FightSteps Await(Func<Promise> step) => Add(new BTActCustomWaitNode(step));

    public FightSteps Open(string page, Func<Transform?>? parent = null) =>
        Await(() => world.IsLeft ? PromiseUtil.Resolved() : Settled(page, () => App.GameUIManager.PushPage(page, parent?.Invoke(), [])));

    public FightSteps Close(string page) => Await(() => Closed(page));

    /// <summary>
    /// Closes a page. The player may have been sent to the launcher meanwhile, which has removed all pages: then there is nothing to close.
    /// </summary>
    Promise Closed(string page, params object?[] param) =>
        world.IsLeft && !App.GameUIManager.isUIShow(page) ? PromiseUtil.Resolved() : Settled(page, () => App.GameUIManager.PopPage(page, param));

    /// <summary>
    /// Begins to close a page without waiting for its end. The page of the next step opens as soon as this one is closed, so that no frame shows what
    /// lies below them.
    /// </summary>
    public FightSteps CloseFor(string page, string next) => Add(new BTActCustomNode(() => Closed(page, next)));

    /// <summary>
    /// Closes the page between lobby and fight. Another page has to cover it by then, or the lobby would be seen again. A brawl that goes on after a
    /// restart has no such page.
    /// </summary>
    public FightSteps CloseEntry() =>
        Await(() => App.GameUIManager.isUIShow(FightPages.Entry) ? Settled(FightPages.Entry, () => App.GameUIManager.PopPage(FightPages.Entry)) : PromiseUtil.Resolved());

    /// <summary>
    /// Hides the pages that the player has opened in the lobby, or they would cover the fight. This page covers them until then. Only a brawl that goes
    /// on after a restart can begin while other pages are open.
    /// </summary>
    public FightSteps HideOthers(string page) => Add(new Flow(() =>
    {
        if (world.IsLeft) return NodeResultType.kSuccess;
        if (App.GameUIManager.IsChanging) return NodeResultType.kRunning;   // a hidden page's animation would never end
        App.GameUIManager.HideOthers(page);
        return NodeResultType.kSuccess;
    }));

    /// <summary>
    /// Resolves also when the page can't be shown, because the fight must go on. It's no error if the player was sent to the launcher meanwhile.
    /// </summary>
    static Promise Settled(string name, Func<Promise<BaseUI?>> page) => new((resolve, _) =>
    {
        if (!Assets.Has(name)) resolve();
        else page().Then(_ => resolve(), e =>
        {
            if (e is not OperationCanceledException) LogUtil.Error(name, e.Message);
            resolve();
        });
    });

    /// <summary>Puts one instance of each template into the node pool.</summary>
    public FightSteps LoadNodes(Func<List<string>> paths) => EachFrame(paths, static path =>
    {
        if (App.GameResManager.GetInstGameObject(path) is { } node) App.NodePool.StoreNode(path, node);
    });

    /// <summary>Loads the assets into the cache.</summary>
    public FightSteps LoadAssets(Func<List<string>> paths) => EachFrame(paths, static path => App.GameResManager.GetRes<EngineObject>(path));

    /// <summary>Loads for some milliseconds in each frame, so that the loading page keeps moving.</summary>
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

    /// <summary>
    /// Waits for pictures that are still loading. Otherwise they would be missing when the loading page has gone, or the game would stutter.
    /// </summary>
    public FightSteps AwaitPictures()
    {
        float? begun = null;
        return Add(new Flow(() => !world.IsLeft && Assets.AreComing && Time.Now - (begun ??= Time.Now) < LongestWait ? NodeResultType.kRunning : NodeResultType.kSuccess));
    }

    public void Run() => App.BTManager.Add(new Flow(Tick), name);

    /// <summary>Ends the fight when a step fails. Otherwise the player would be left on a page that nothing closes.</summary>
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
