namespace QoCore;

/// <summary>
/// A scroll view that tells whether it is being dragged, and can scroll to a place by itself. It swallows clicks, so that its parents don't get them.
/// </summary>
public sealed class ScrollRectDrag : ScrollView, IPointerClick
{
    /// <summary>True from the first movement of a drag until its end.</summary>
    public bool isDragging { get; private set; }

    Tween? m_Way;

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        isDragging = true;
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        isDragging = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        isDragging = false;
    }

    public void OnPointerClick(PointerEvent e) { }

    public void SetContentPosition(Vector2 v)
    {
        Velocity = Vector2.Zero;
        Content.AnchoredPosition = v;
    }

    public void TweenPosition(Vector2 v, SceneObject content, float during)
    {
        m_Way?.Kill();
        var from = content.Rect.AnchoredPosition;
        m_Way = Tween.Value(() => 0, part => SetContentPosition(Vector2.Lerp(from, v, part)), 1, during).SetLate();
    }

    protected override void OnDestroy() => m_Way?.Kill();
}
