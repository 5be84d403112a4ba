using System.Numerics;

namespace Engine;

/// <summary>One finger. The left mouse button is -1, right -2, middle -3; touches and keys that stand for fingers count from 0.</summary>
public sealed class PointerEvent
{
    public int PointerId;

    /// <summary>Window pixels, lower left origin.</summary>
    public Vector2 Position, Delta, PressPosition;
    public float Scroll;

    /// <summary>Topmost object under the pointer now.</summary>
    public SceneObject? Over;

    /// <summary>What the press went to: it gets drags and the release wherever the pointer is.</summary>
    public SceneObject? Pressed;
    public bool Dragging;

    /// <summary>Right and middle buttons press, but don't click.</summary>
    public bool IsPrimary => PointerId != -2 && PointerId != -3;
}

/// <summary>Events go to the nearest ancestor of what was hit that wants them. On release: up first, then click, in the same frame.</summary>
public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>Also gets a finger that is held down already and lies over it, once whatever it had been put on is gone.</summary>
public interface IHeldPointer : IPointerDown
{
    /// <summary>False once he has let go by himself, as when he was hidden: he is pressed anew then.</summary>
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
