using System.Collections;

/// <summary>
/// A behaviour-tree action that makes an object of each template and puts it into the node pool under the template's path, all in one run.
/// </summary>
public sealed class BTActLoadGameobject(Func<List<string>?> m_GetResFunc) : BTActionNode
{
    public BTActLoadGameobject(List<string> list) : this(() => list) { }

    public override NodeResultType Execute(object?[] objects)
    {
        foreach (var path in m_GetResFunc() ?? [])
            if (App.GameResManager.GetInstGameObject(path) is { } made) App.NodePool.StoreNode(path, made);
        m_GetResFunc = () => null;
        return NodeResultType.kSuccess;
    }
}

/// <summary>A behaviour-tree action that loads assets for later use, all in one run.</summary>
public sealed class BTActLoadRes(Func<List<string>?> m_GetResFunc) : BTActionNode
{
    public BTActLoadRes(List<string> list) : this(() => list) { }

    public override NodeResultType Execute(object?[] objects)
    {
        foreach (var path in m_GetResFunc() ?? []) App.GameResManager.GetRes<EngineObject>(path);
        m_GetResFunc = () => null;
        return NodeResultType.kSuccess;
    }
}

/// <summary>
/// Base of the behaviour-tree actions that load over several frames. The load starts on the first run and goes on even if the tree doesn't run the
/// action again. Once it has ended, each run succeeds.
/// </summary>
/// <param name="m_GetResFunc">Must call back with the list before it returns.</param>
public abstract class BTActLoadAsync<T>(Action<Action<List<T>>> m_GetResFunc) : BTActionNode
{
    NodeResultType m_ResultType = NodeResultType.kRunning;
    bool m_ResLoading;

    public override NodeResultType Execute(object?[] objects)
    {
        if (!m_ResLoading && m_ResultType == NodeResultType.kRunning)
        {
            m_ResLoading = true;
            List<T> list = [];
            m_GetResFunc(found => list = found);
            if (list.Count == 0) m_ResultType = NodeResultType.kSuccess;
            else App.Instance.StartRoutine(Run(list));
        }
        return m_ResultType;
    }

    IEnumerator Run(List<T> list)
    {
        yield return Load(list);
        m_ResultType = NodeResultType.kSuccess;
    }

    protected abstract IEnumerator Load(List<T> list);
}

/// <summary>
/// Makes an object of each template and puts it into the node pool, under the template's path. The templates are loaded side by side.
/// </summary>
public class BTActLoadGameobjectAsync(Action<Action<List<string>>> provider) : BTActLoadAsync<string>(provider)
{
    public BTActLoadGameobjectAsync(List<string> list) : this(take => take(list)) { }

    protected override IEnumerator Load(List<string> list) => LoadAll(list);

    internal static IEnumerator LoadAll(List<string> list)
    {
        int left = list.Count;
        foreach (var path in list)
            App.Instance.StartRoutine(App.GameResManager.GetInstGameObjectAsync(path, made =>
            {
                if (made != null) App.NodePool.StoreNode(path, made);
                left--;
            }));
        while (left > 0) yield return null;
    }
}

public sealed class BTActLoadGameobjectAsyncFrame : BTActLoadGameobjectAsync
{
    public BTActLoadGameobjectAsyncFrame(Action<Action<List<string>>> provider) : base(provider) { }

    public BTActLoadGameobjectAsyncFrame(List<string> list) : base(list) { }
}

/// <summary>Starts to load objects and succeeds at once. <see cref="BTActLoadGameobjectAsyncFrameEnd"/> waits for them later.</summary>
public sealed class BTActLoadGameobjectAsyncFrameStart(List<string> m_ResList) : BTActionNode
{
    Routine? m_Loading;

    public bool LoadFinish => m_Loading is { IsDone: true };

    public override NodeResultType Execute(object?[] objects)
    {
        m_Loading ??= App.Instance.StartRoutine(BTActLoadGameobjectAsync.LoadAll(m_ResList));
        return NodeResultType.kSuccess;
    }
}

public sealed class BTActLoadGameobjectAsyncFrameEnd(BTActLoadGameobjectAsyncFrameStart m_StartAction) : BTActionNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        if (!m_StartAction.LoadFinish) return NodeResultType.kRunning;
        LogUtil.Instance?.Log("BTActLoadGameobjectAsyncFrameEnd finish");
        return NodeResultType.kSuccess;
    }
}

/// <summary>Loads assets one after another, at most one in a frame.</summary>
public sealed class BTActLoadResAsyncFrame(Action<Action<List<string>>> provider) : BTActLoadAsync<string>(provider)
{
    public BTActLoadResAsyncFrame(List<string> list) : this(take => take(list)) { }

    protected override IEnumerator Load(List<string> list)
    {
        foreach (var path in list) yield return App.GameResManager.LoadResAsyncFrame(path);
    }
}

public sealed class BTActLoadResAsync(List<string> list) : BTActLoadAsync<string>(take => take(list))
{
    protected override IEnumerator Load(List<string> list) => App.GameResManager.LoadGroupResAsync(list, null, null);
}

/// <summary>
/// Loads sprites and puts them into the sprite pool, under their paths. The requests must come from the object pool and are given back to it.
/// </summary>
public sealed class BTActLoadSpriteAsyncFrame(Action<Action<List<SpriteAsyncRes>>> provider) : BTActLoadAsync<SpriteAsyncRes>(provider)
{
    public BTActLoadSpriteAsyncFrame(List<SpriteAsyncRes> list) : this(take => take(list)) { }

    protected override IEnumerator Load(List<SpriteAsyncRes> list)
    {
        foreach (var request in list)
        {
            yield return App.GameResManager.GetInstSpriteAsyncFrame(request.resName, request.pivot, sprite =>
            {
                if (sprite != null) App.SpritePool.Register(request.resName, sprite);
            });
            App.ObjectPool.Destroy(request);
        }
    }
}

public sealed class BTActLoadGroupAbAsyncFrame(List<string> bundles) : BTActLoadAsync<string>(take => take(bundles))
{
    protected override IEnumerator Load(List<string> list) => App.GameResManager.LoadGroupAbAsync(list, null, null);
}
