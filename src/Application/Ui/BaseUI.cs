namespace QoCore;

/// <summary>
/// The base of every page and widget. The page manager puts it on a layer, opens it and closes it; pages override the hooks. A page is made once for
/// each template path and parked on a hidden layer between uses.
/// </summary>
public abstract partial class BaseUI : Component
{
    protected object?[]? m_OpenParams;
    protected object?[]? m_CloseParams;
    protected bool m_IsShow;
    protected QOAnimator? m_QoAnimator;

    public bool IsShow => m_IsShow;

    protected override void Awake()
    {
        RegisterButtonsOnClick(GetComponentsInChildren<Button>(includeInactive: true));
        m_QoAnimator = GetComponent<QOAnimator>();
    }

    /// <summary>Makes a click on any of the buttons call <see cref="OnClick"/>, where pages tell their buttons apart by the object's name.</summary>
    protected void RegisterButtonsOnClick(IEnumerable<Button> buttons)
    {
        foreach (var button in buttons) button.Click.Add(() => OnClick(button));
    }

    /// <summary>Called just before <see cref="BaseUIManager.Clear"/> destroys the page.</summary>
    public virtual void Dispose() { }

    protected virtual void BeforeActive(object?[] param) => FireGuide("Gb:GuideBOpenPage");

    protected virtual void BeforeClose(object?[] param) => FireGuide("Gb:GuideBClosePage");

    /// <summary>
    /// Pages play their opening animation here; the promise resolves at its end. Until this promise or that of <see cref="WillClose"/> is settled,
    /// nothing on the screen can be pressed. So neither may wait for a timer of <see cref="TimeManager"/>, because a relaunch stops those, but not
    /// tweens.
    /// </summary>
    protected virtual Promise WillOpen(object?[] param) => PromiseUtil.Resolved();

    protected virtual Promise WillClose(object?[] param) => PromiseUtil.Resolved();

    protected virtual void DidOpen(object?[] param) => FireGuide("Gb:GuideOpenPage");

    protected virtual void DidClose(object?[] param)
    {
        FireGuide("Gb:GuideClosePage");
        m_QoAnimator.OrNull()?.ResetToDefault();
    }

    protected virtual void OnClick(Button button) { }

    /// <summary>Puts the page on a layer. Fails when the layer's scene has gone meanwhile.</summary>
    public Promise _SetParent(Transform parent, object?[] param) => PromiseUtil.Resolved().Then(() =>
    {
        if (HasGone(parent)) return PromiseUtil.Rejected(new OperationCanceledException("its scene has gone"));
        if (!m_IsShow) BeforeActive(param);
        MoveTo(parent);
        return PromiseUtil.Resolved();
    });

    public Promise _Open(object?[] param)
    {
        if (m_IsShow) return PromiseUtil.Resolved();
        m_IsShow = true;
        m_OpenParams = param;
        return PromiseUtil.Resolved().Then(() => WillOpen(param)).Then(() => DidOpen(param));
    }

    /// <summary>Runs all closing hooks, even if the page isn't open.</summary>
    public Promise _Close(object?[] param)
    {
        m_IsShow = false;
        m_CloseParams = param;
        return PromiseUtil.Resolved().Then(() =>
            {
                BeforeClose(param);
                return WillClose(param);
            })
            .Then(() =>
            {
                DidClose(param);
                m_CloseParams = m_OpenParams = null;
            });
    }

    bool HasGone(Transform? layer) => IsDestroyed || layer is { Object.IsDestroyed: true };

    /// <summary>
    /// Puts the page on a layer, with the layout that the template gives. Does nothing when the layer has gone, because a scene may lose its layers
    /// before its pages.
    /// </summary>
    internal void MoveTo(Transform parent)
    {
        if (HasGone(parent)) return;
        Transform.SetParent(parent, keepWorld: false);
        Transform.LocalPosition = default;
    }

    /// <summary>Marks the page as closed after a failed opening, so that it can be opened again.</summary>
    internal void ForgetOpening()
    {
        m_IsShow = false;
        m_OpenParams = null;
        FireGuide("Gb:GuideBClosePage");
    }

    void FireGuide(string eventName) => App.EventManager.Fire(eventName, GetType().FullName!);
}
