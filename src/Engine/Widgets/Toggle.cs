namespace Engine;

public partial class Toggle : Selectable, IPointerClick
{
    [Saved] bool _isOn;

    public Graphic? Checkmark;
    public ToggleGroup? Group;
    public Signal<bool> ValueChanged { get; } = new();

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value || !value && IsLastOfGroup) return;
            SetWithoutSignal(value);
            ValueChanged.Raise(value);
        }
    }

    bool IsLastOfGroup => Group.Alive() && !Group.AllowNone && Group.Members.TrueForAll(t => t == this || !t._isOn);

    public void SetWithoutSignal(bool on)
    {
        _isOn = on;
        if (Checkmark.Alive()) Checkmark.Enabled = on;
        if (!on || !Group.Alive()) return;
        foreach (var other in Group.Members.ToArray())
            if (other != this && other._isOn)
            {
                other.SetWithoutSignal(false);
                other.ValueChanged.Raise(false);
            }
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (Group.Alive()) Group.Members.Add(this);
        SetWithoutSignal(_isOn);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Group?.Members.Remove(this);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanBeUsed) IsOn = !IsOn;
    }
}

/// <summary>At most one toggle of a group is on.</summary>
public sealed class ToggleGroup : Component
{
    public bool AllowNone;

    /// <summary>The toggles of the group that are active in the scene, whether on or off.</summary>
    internal List<Toggle> Members { get; } = [];
}
