using System.Collections;

namespace QoCore;

/// <summary>The cache of pages: one instance for each page name.</summary>
public abstract partial class BaseUIManager
{
    protected readonly Dictionary<string, BaseUI> m_CachedUIDict = [];

    /// <summary>Replaced by a new object in each <see cref="Clear"/>. Requests and touch locks that remember an older one no longer count.</summary>
    internal object Era { get; private set; } = new();

    public BaseUI? GetCachedUI(string uiName) =>
        Cached(uiName) ?? Keep(uiName, App.GameResManager.GetInstGameObject(uiName));

    /// <summary>Null when there is no such page, or when it was destroyed with its scene.</summary>
    protected BaseUI? Cached(string uiName) => m_CachedUIDict.GetValueOrDefault(uiName).OrNull();

    public Promise<BaseUI> GetCachedUIAsync(string uiName)
    {
        if (Cached(uiName) is { } page) return PromiseUtil.Resolved(page);
        if (!App.Instance.Alive()) return PromiseUtil.Rejected<BaseUI>(Dropped(uiName));   // the game is closing and can't load pages any more
        return new Promise<BaseUI>((resolve, reject) => App.Instance.StartRoutine(Read(uiName, resolve, reject)));
    }

    IEnumerator Read(string uiName, Action<BaseUI> resolve, Action<Exception> reject)
    {
        object era = Era;
        Template? template = null;
        yield return App.GameResManager.GetResAsync<Template>(uiName, found => template = found);
        yield return null;
        // The pages were cleared while this one was loading. It isn't made, because a new page wakes at once and may need things that have gone.
        if (era != Era) reject(Dropped(uiName));
        // A synchronous request may have made the page meanwhile.
        else if ((Cached(uiName) ?? Keep(uiName, template?.Instantiate())) is { } page) resolve(page);
        else reject(new InvalidOperationException("can not get ui prefab, uiName:" + uiName));
    }

    public BaseUI? GetCachedUIPool(string uiName) =>
        Cached(uiName) ?? Keep(uiName, App.NodePool.Create(uiName));

    BaseUI? Keep(string uiName, SceneObject? instance)
    {
        if (instance?.GetComponent<BaseUI>() is { } page) return m_CachedUIDict[uiName] = page;
        LogUtil.Error(this, "can not get ui prefab, uiName:", uiName);
        return null;
    }

    public virtual void Clear()
    {
        foreach (var (name, page) in m_CachedUIDict.ToArray())
        {
            if (!page.Alive())
            {
                LogUtil.Instance?.Log(this, "m_CachedUIDict null, key:", name);
                continue;
            }
            page.Dispose();
            SceneObject.Destroy(page.Object);
        }
        m_CachedUIDict.Clear();
        m_UITrackList.Clear();
        m_CurrectUITrack = m_CurrectWidget = "";
        Era = new();
        DropUITasks();
    }
}
