namespace Engine;

/// <summary>For the text beside a switch: whoever presses this object presses the switch.</summary>
public sealed class LabelFor : Component
{
    public Selectable Control = null!;

    protected internal override void OnEnable()
    {
        if (GetComponent<Graphic>() is { } graphic) graphic.PointerTarget = true;
    }
}
