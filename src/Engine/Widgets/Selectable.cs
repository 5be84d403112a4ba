using System.Numerics;

namespace Engine;

/// <summary>Something that can be pressed. The handlers may be extended.</summary>
public abstract partial class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    Vector3 _scale;
    bool _down, _over, _small;

    public bool Interactable = true;

    /// <summary>Shows the pressed state; the first graphic on the object when the template names none.</summary>
    public Graphic? Target;
    public Color PressedColor = new(0.8f, 0.8f, 0.8f), DisabledColor = new(0.6f, 0.6f, 0.6f, 0.8f);

    /// <summary>Pictures of their own for these states, instead of a colour.</summary>
    public Sprite? PressedSprite, DisabledSprite;

    /// <summary>How much smaller the object gets while it is pressed.</summary>
    public float PressedScale = 1;

    /// <summary>Somebody writes into a field: keys are letters then.</summary>
    internal static bool IsTyping => InputField.Focused != null;

    /// <summary>Also asks the groups above.</summary>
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

    /// <summary>A finger is down on it.</summary>
    public bool IsPressed => _down && _over;

    /// <summary>What the target's colour is multiplied with.</summary>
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
    /// <summary>A copy of the button doesn't copy listeners added by code.</summary>
    public Signal Click { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanBeUsed) Click.Raise();
    }
}
