using System.Numerics;

namespace Engine;

public partial class Slider : Selectable, IDrag
{
    [Saved] float _value;

    /// <summary>
    /// The filled part of the track, and the handle. The parent of each is as long as the track, and the anchors of each follow the value.
    /// </summary>
    public UiRect? Fill, Handle;
    public float Min, Max = 1;
    public bool WholeNumbers;
    public Signal<float> ValueChanged { get; } = new();

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, MathF.Min(Min, Max), MathF.Max(Min, Max));
            bool changed = value != _value;
            _value = value;
            ShowValue();
            if (changed) ValueChanged.Raise(value);
        }
    }

    void ShowValue()
    {
        float part = Max == Min ? 0 : (_value - Min) / (Max - Min);
        if (Fill != null) Fill.AnchorMax = Fill.AnchorMax with { X = part };
        if (Handle != null) (Handle.AnchorMin, Handle.AnchorMax) = (Handle.AnchorMin with { X = part }, Handle.AnchorMax with { X = part });
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowValue();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        MoveTo(e.Position);
    }

    public virtual void OnDrag(PointerEvent e) => MoveTo(e.Position);

    void MoveTo(Vector2 screen)
    {
        if (!CanBeUsed || Picking.OnRect(Rect, screen) is not { } at) return;
        var way = (Handle?.Parent ?? Fill?.Parent) as UiRect ?? Rect;
        float low = Rect.ToLocal(way.ToWorld(new(way.Area.X, 0, 0))).X, high = Rect.ToLocal(way.ToWorld(new(way.Area.Right, 0, 0))).X;
        if (high > low) Value = Min + (Max - Min) * Math.Clamp((at.X - low) / (high - low), 0, 1);
    }
}
