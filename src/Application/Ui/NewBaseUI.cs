namespace QoCore;

public delegate void ButtonClickDelegate();

/// <summary>A button that ignores clicks for some frames after each click that it has accepted.</summary>
public class UIButton : Button
{
    int m_ClickColdFrame = 100, m_Framer;

    public int ClickColdFrame { set => m_ClickColdFrame = value; }
    public bool CanClick { get; set; } = true;
    public bool EnableCold { get; set; } = true;

    /// <summary><c>EnterPointerClick</c> is called at every click, <c>EndPointerClick</c> only after an accepted one.</summary>
    public ButtonClickDelegate? EnterPointerClick, EndPointerClick;

    protected override void Update()
    {
        if (m_Framer > 0 && --m_Framer == 0) CanClick = true;
    }

    public override void OnPointerClick(PointerEvent e)
    {
        EnterPointerClick?.Invoke();
        if (!CanClick) return;
        base.OnPointerClick(e);
        m_Framer = m_ClickColdFrame;
        CanClick = !EnableCold;
        EndPointerClick?.Invoke();
    }
}

/// <summary>The base of pages whose code is in the script assembly.</summary>
public class NewBaseUI : Component
{
    protected object?[]? m_OpenParams, m_CloseParams;
    protected bool m_IsShow;

    public bool IsShow => m_IsShow;

    protected override void Awake() => RegisterButtonsOnClick(GetComponentsInChildren<Button>());

    protected void RegisterButtonsOnClick(IEnumerable<Button> buttons)
    {
        foreach (var button in buttons) button.Click.Add(() => OnClick(button));
    }

    public virtual void Open(object?[] param) { }

    public virtual void Close(object?[] param) { }

    public virtual void Dispose() { }

    protected virtual Promise BeforeActive(object?[] param) => PromiseUtil.Resolved();

    protected virtual Promise WillOpen(object?[] param) => PromiseUtil.Resolved();

    protected virtual Promise WillClose(object?[] param) => PromiseUtil.Resolved();

    protected virtual void DidOpen(object?[] param) { }

    protected virtual void DidClose(object?[] param) { }

    protected virtual void OnClick(Button button) { }

    public Promise _SetParent(Transform parent, object?[] param)
    {
        if (!m_IsShow)
            return BeforeActive(param).Then(() =>
            {
                Transform.SetParent(parent, keepWorld: true);
                Transform.Position = default;
            });
        Transform.SetParent(parent, keepWorld: true);
        return PromiseUtil.Resolved();
    }

    public Promise _Open(object?[] param)
    {
        if (m_IsShow) return PromiseUtil.Resolved();
        m_IsShow = true;
        m_OpenParams = param;
        return WillOpen(param).Then(() => DidOpen(param));
    }
}
