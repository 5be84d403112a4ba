using System.Numerics;

namespace Engine;

/// <summary>
/// One finger or mouse button. The left button has the id -1, the right one -2, the middle one -3. The first finger on a touch screen also has the
/// id -1, the others count from 1, and keys that act as fingers from 100.
/// </summary>
public sealed class PointerEvent
{
    public int PointerId;

    /// <summary>In pixels. The two positions count from the lower left corner of the game's picture.</summary>
    public Vector2 Position, Delta, PressPosition;
    public float Scroll;

    /// <summary>The topmost object under the pointer now.</summary>
    public SceneObject? Over;

    /// <summary>The object that took the press. It also gets the release, wherever the pointer is then.</summary>
    public SceneObject? Pressed;
    public bool Dragging;

    /// <summary>False for the right and the middle mouse button, which press but don't click.</summary>
    public bool IsPrimary => PointerId != -2 && PointerId != -3;
}

/// <summary>
/// A press goes to the object that was hit, or to its nearest ancestor that takes presses. The release goes to the same object, and a click may
/// follow in the same frame.
/// </summary>
public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>
/// The object can also take over a finger that is already down over it, when the object that took the press has gone. It then gets OnPointerDown.
/// </summary>
public interface IHeldPointer : IPointerDown
{
    /// <summary>
    /// False if the object has let go of the finger by itself, for example because it was hidden. Then the finger presses it again.
    /// </summary>
    bool IsHeld { get; }
}
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
public interface IScroll { void OnScroll(PointerEvent e); }

public enum TouchPhase { Began, Moved, Stationary, Ended }

public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase);
