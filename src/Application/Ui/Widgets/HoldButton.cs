namespace QoCore;

/// <summary>A button with separate callbacks for pressing it down, letting it go and clicking it.</summary>
public class HoldButton : Button
{
    Action? m_OnHold, m_OnRelease, m_OnClick;

    public void HandlerRegister(Action? onHold, Action? onRelease, Action? onClick) =>
        (m_OnHold, m_OnRelease, m_OnClick) = (onHold, onRelease, onClick);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.IsPrimary) m_OnHold?.Invoke();
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        m_OnRelease?.Invoke();
    }

    public override void OnPointerClick(PointerEvent e)
    {
        base.OnPointerClick(e);
        m_OnClick?.Invoke();
    }
}

/// <summary>Makes a row of a scroll list clickable. A press that became a drag doesn't count as a click.</summary>
public class ButtonInScrollRect : Component, IPointerDown, IPointerUp
{
    const float CLICK_RANGE = 5;
    Vector2 m_PointerDownPos;

    public Signal onClick { get; set; } = new();

    public void OnPointerDown(PointerEvent e) => m_PointerDownPos = e.Position;

    public void OnPointerUp(PointerEvent e)
    {
        if (Vector2.Distance(e.Position, m_PointerDownPos) <= CLICK_RANGE) onClick.Raise();
    }
}
