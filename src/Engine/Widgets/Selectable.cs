using System.Numerics;

namespace Engine;

/// <summary>Base of all controls that can be pressed. Derived classes may override the handlers.</summary>
public abstract partial class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    Vector3 _scale;
    bool _down, _over, _small;

    public bool Interactable = true;

    /// <summary>The graphic that shows the pressed state. If the template names none, it is the first one on the object.</summary>
    public Graphic? Target;
    public Color PressedColor = new(0.8f, 0.8f, 0.8f), DisabledColor = new(0.6f, 0.6f, 0.6f, 0.8f);

    /// <summary>Sprites for these states, instead of a colour.</summary>
    public Sprite? PressedSprite, DisabledSprite;

    /// <summary>The object's scale while it is pressed, as a part of its normal one.</summary>
    public float PressedScale = 1;

    /// <summary>Whether the player is writing into a field. Then keys write letters and don't press buttons.</summary>
    internal static bool IsTyping => InputField.Focused != null;

    /// <summary>False also when a group around this control isn't interactable.</summary>
    public bool CanBeUsed
    {
        get
        {
            if (!Interactable || !IsActiveAndEnabled) return false;
            for (var t = Transform; t != null; t = t.Parent)
                if (t.Object.GetComponent<CanvasGroup>() is { Enabled: true, Interactable: false }) return false;
            return true;
        }
    }

    /// <summary>Whether a finger has pressed this control and is still over it.</summary>
    public bool IsPressed => _down && _over;

    /// <summary>The colour of <see cref="Target"/> is multiplied with this one.</summary>
    internal Color Tint => StateSprite != null ? Color.White : !Interactable ? DisabledColor : IsPressed ? PressedColor : Color.White;

    internal Sprite? StateSprite => !Interactable ? DisabledSprite : IsPressed ? PressedSprite : null;

    protected internal override void OnEnable()
    {
        if (!Target.Alive()) Target = GetComponent<Graphic>();
        if (Target.Alive()) Target.State = this;
    }

    protected internal override void OnDisable() => Show(false, false);

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (CanBeUsed) Show(true, true);
    }

    public virtual void OnPointerUp(PointerEvent e) => Show(false, _over);

    public virtual void OnPointerEnter(PointerEvent e) => Show(_down, true);

    public virtual void OnPointerExit(PointerEvent e) => Show(_down, false);

    /// <summary>
    /// Returns the point that was at this one before a press made the control smaller. Who presses its edge would be beside it otherwise, and lose his click.
    /// </summary>
    internal Vector2 WherePressed(Vector2 screen) =>
        _small && Transform is UiRect rect && Picking.ToScreen(rect, Vector2.Zero) is var pivot ? pivot + (screen - pivot) * PressedScale : screen;

    void Show(bool down, bool over)
    {
        (_down, _over) = (down, over);
        bool small = down && over && PressedScale != 1;
        if (small == _small) return;
        _small = small;
        if (small) _scale = Transform.LocalScale;
        Transform.LocalScale = small ? _scale * PressedScale : _scale;
    }
}

public partial class Button : Selectable, IPointerClick
{
    /// <summary>Listeners that were added by code aren't copied with the button.</summary>
    public Signal Click { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanBeUsed) Click.Raise();
    }
}
