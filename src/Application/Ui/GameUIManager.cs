/// <summary>The game's one page manager: knows the layers of the scene's canvas and puts pages, widgets and overlays on them.</summary>
public sealed partial class GameUIManager : BaseUIManager
{
    string m_CurrentRootName = "";

    public GameUIManager()
    {
        App.EventManager.Add("Gb:UIClickEnable", _ => OnEnableClick());
        App.EventManager.Add("Gb:UIClickDisable", _ => OnDisableClick());
    }

    public string GetCurrentRootName() => m_CurrentRootName;

    public override Promise<BaseUI> OpenPage(string uiName, Transform? parent, object?[] param) =>
        GetCachedUIAsync(uiName).Failed(ex => WarnOf("OpenPage:", uiName, ex)).Then(page => Show(page, parent ?? FrontActiveLayer, param));

    public override Promise ClosePage(string uiName, object?[] param) => Close(uiName, param);

    public override Promise OpenWidget(string uiName, object?[] param) =>
        Get(uiName, page => Show(page, MessageLayer, param, "OpenWidget ").Then(_ => { }));

    public override Promise CloseWidget(string uiName) => Close(uiName, []);

    /// <summary>Finds the layers of the scene's canvas, then opens the scene's root page below all other pages.</summary>
    public Promise<BaseUI> SetRoot(string uiName, params object?[] param)
    {
        SetRoot();
        return SetRootUI(uiName, param);
    }

    public void SetRoot()
    {
        var canvas = App.GameobjectFind.Find("Canvas");
        m_NetWorkBusyCount = 0;
        if (canvas.Alive()) SetRootLayers(canvas.Transform);
        else LogUtil.Error(this, "the scene has no Canvas");
    }

    public Promise<BaseUI> SetRootAsync(string uiName, params object?[] param)
    {
        SetRoot();
        return uiName == m_CurrentRootName && m_CachedUIDict.TryGetValue(uiName, out var page)
            ? PromiseUtil.Resolved(page)
            : SetRootUIAsync(uiName, param);
    }

    public Promise<BaseUI> SetRootUI(string uiName, params object?[] param) => OpenRoot(uiName, GetCachedUI(uiName), param);

    public Promise<BaseUI> SetRootUIAsync(string uiName, params object?[] param) => OpenRoot(uiName, GetCachedUIPool(uiName), param);

    Promise<BaseUI> OpenRoot(string uiName, BaseUI? page, object?[] param)
    {
        if (page == null) return PromiseUtil.Rejected<BaseUI>("can not get ui prefab, uiName:" + uiName);
        m_CurrentRootName = uiName;
        return page.Transform.Parent == BackActiveLayer ? PromiseUtil.Resolved(page) : Show(page, BackActiveLayer, param, "SetRootUI ");
    }

    /// <summary>Closes and parks the root page. <see cref="GetCurrentRootName"/> still returns its name.</summary>
    public void RemoveRoot(string uiName, params object?[] param) => Close(uiName, param);

    public void ClearRoot(string uiName)
    {
        if (m_CachedUIDict.Remove(uiName, out var page) && page.Alive()) SceneObject.Destroy(page.Object);
        m_CurrentRootName = "";
    }

    public override void Clear()
    {
        base.Clear();
        ResetNetworkMask();
        MainSceneActiveLayers.Clear();
        MainSceneHideLayers.Clear();
        m_NetWorkBusyCount = 0;
        m_CurrentRootName = "";
        // The page lock outlives the pages, so touches stay blocked while it is held.
        m_DisableCount = m_UILockCount > 0 ? 1 : 0;
        ApplyTouchBlocker();
        DestroyChildren(FrontFxLayer);
        DestroyChildren(BgFXLayer);
    }

    static void DestroyChildren(Transform? layer)
    {
        if (layer == null || !layer.Object.Alive()) return;
        foreach (var child in layer.Children.ToArray()) SceneObject.Destroy(child.Object);
    }

    /// <summary>
    /// Hides all open pages except this one, until <see cref="Clear"/> destroys them. They aren't closed, because the end of a page can open another one.
    /// </summary>
    public void HideOthers(string uiName)
    {
        foreach (string name in m_UITrackList.Append(m_CurrectUITrack).Where(name => name != uiName)) Cached(name)?.MoveTo(InActiveLayer);
        m_CurrectUITrack = isUIShow(uiName) ? uiName : "";
        m_UITrackList.Clear();
    }

    /// <summary>Puts a page on a layer and opens it. If that fails, the page is closed and parked, so that it can be opened again.</summary>
    /// <param name="place">The kind of opening, for the warning in the log when it fails.</param>
    Promise<BaseUI> Show(BaseUI page, Transform parent, object?[] param, string place = "") => new((resolve, reject) =>
        page._SetParent(parent, param).Failed(ex => WarnOf(place + "_SetParent:", page.Object.Name, ex))
            .Then(() => page._Open(param).Failed(ex => WarnOf(place + "_Open:", page.Object.Name, ex)))
            .Then(() => resolve(page))
            .Catch(ex =>
            {
                page.ForgetOpening();
                page.MoveTo(InActiveLayer);
                reject(ex);
            }));

    void WarnOf(string step, string uiName, Exception ex) => LogUtil.Instance?.Warn(this, step, uiName, " \nexMessage:" + ex);

    Promise Close(string uiName, object?[] param) =>
        Get(uiName, page => page._Close(param).Finally(() => page.OrNull()?.MoveTo(InActiveLayer)));

    Promise Get(string uiName, Func<BaseUI, Promise> use) =>
        GetCachedUI(uiName) is { } page ? use(page) : PromiseUtil.Rejected("can not get ui prefab, uiName:" + uiName);
}
