using System.Numerics;

namespace Engine;

/// <summary>Something that can be pressed. The handlers may be extended.</summary>
public abstract partial class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public bool Interactable = true;

    /// <summary>Shows the pressed state; the first graphic on the object when the template names none.</summary>
    public Graphic? Target;
    public Color PressedColor = new(0.8f, 0.8f, 0.8f), DisabledColor = new(0.6f, 0.6f, 0.6f, 0.8f);

    /// <summary>How much smaller the object gets while it is pressed.</summary>
    public float PressedScale = 1;

    public virtual void OnPointerDown(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerUp(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerEnter(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerExit(PointerEvent e) => throw new NotImplementedException();
}

public partial class Button : Selectable, IPointerClick
{
    /// <summary>A copy of the button doesn't copy listeners added by code.</summary>
    public Signal Click { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsActiveAndEnabled && Interactable) Click.Raise();
    }
}

public partial class Toggle : Selectable, IPointerClick
{
    public Graphic? Checkmark;
    public ToggleGroup? Group;
    public Signal<bool> ValueChanged { get; } = new();

    public bool IsOn { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void SetWithoutSignal(bool on) => throw new NotImplementedException();

    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}

/// <summary>At most one toggle of a group is on.</summary>
public sealed class ToggleGroup : Component
{
    public bool AllowNone;
}

public partial class Slider : Selectable, IDrag
{
    public UiRect? Fill, Handle;
    public float Min, Max = 1;
    public bool WholeNumbers;
    public Signal<float> ValueChanged { get; } = new();

    public float Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
}

public partial class InputField : Selectable, IPointerClick
{
    public Label TextLabel = null!;
    public Label? Placeholder;
    public int MaxLength;
    public bool Password, MultiLine;

    /// <summary>Text so far, position, new character: returns it, another one, or '\0' to refuse it.</summary>
    public Func<string, int, char, char>? CheckCharacter;
    public Signal<string> ValueChanged { get; } = new();
    public Signal<string> EndEdit { get; } = new();

    public string Text { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public bool IsFocused => throw new NotImplementedException();

    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}

public sealed partial class Dropdown : Selectable, IPointerClick
{
    public List<string> Options = [];
    public Label Caption = null!;
    public Signal<int> ValueChanged { get; } = new();

    public int Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}

public partial class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    public UiRect Content = null!;
    public UiRect? Viewport;
    public bool Horizontal, Vertical = true;

    /// <summary>Pulls back beyond the ends instead of stopping there.</summary>
    public bool Elastic = true;
    public bool Inertia = true;
    public Signal<Vector2> ValueChanged { get; } = new();

    public bool IsDragging => throw new NotImplementedException();

    public Vector2 Velocity { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>0 is the bottom, 1 the top.</summary>
    public float VerticalPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public float HorizontalPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public virtual void OnBeginDrag(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnEndDrag(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnScroll(PointerEvent e) => throw new NotImplementedException();
}

/// <summary>A scroll view over many rows that keeps objects only for those that can be seen.</summary>
public sealed partial class RecyclingScrollView : ScrollView
{
    public SceneObject Cell = null!;
    public float Spacing;

    /// <summary>Cells side by side in a row.</summary>
    public int Columns = 1;
    public Func<int> Count = () => 0;
    public Action<int, SceneObject> Fill = (_, _) => { };

    /// <summary>Length of a row along the way of scrolling; null takes the cell's own.</summary>
    public Func<int, float>? SizeOf;
    public Action? BeginDrag;

    /// <summary>Asks for count, sizes and contents again, at once.</summary>
    public void Reload(bool toStart = false) => throw new NotImplementedException();

    public void ScrollTo(int index, float seconds = 0) => throw new NotImplementedException();

    /// <summary>The object that shows a row now, or null.</summary>
    public SceneObject? CellAt(int index) => throw new NotImplementedException();
}

/// <summary>Listeners in the order in which they were added. One may add or remove listeners while it is raised; those run next time.</summary>
public sealed class Signal
{
    Action[] _listeners = [];

    public void Add(Action listener) => _listeners = [.. _listeners, listener];
    public void Remove(Action listener) => _listeners = SignalList.Without(_listeners, listener);
    public void Clear() => _listeners = [];

    public void Raise()
    {
        foreach (var l in _listeners) Host.Guard(l);
    }
}

public sealed class Signal<T>
{
    Action<T>[] _listeners = [];

    public void Add(Action<T> listener) => _listeners = [.. _listeners, listener];
    public void Remove(Action<T> listener) => _listeners = SignalList.Without(_listeners, listener);
    public void Clear() => _listeners = [];

    public void Raise(T value)
    {
        foreach (var l in _listeners) Host.Guard(() => l(value));
    }
}

static class SignalList
{
    public static T[] Without<T>(T[] list, T item) where T : Delegate
    {
        int i = Array.IndexOf(list, item);
        return i < 0 ? list : [.. list[..i], .. list[(i + 1)..]];
    }
}
