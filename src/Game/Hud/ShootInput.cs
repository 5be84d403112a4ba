/// <summary>Tells the input controller once a frame how far the aim moved, and whether aiming or firing is wanted.</summary>
public abstract class IShootInput : Component
{
    public abstract bool isStartAim();
    public abstract bool isStopAim();

    /// <summary>How far the aim has moved: for a finger in world units of the page's camera, for a sensor in that sensor's unit.</summary>
    public abstract Vector2 AimDelta();
    public abstract bool toShoot();

    /// <summary>Called at the end of each frame, when the values have been read.</summary>
    public abstract void Reset();
}

/// <summary>
/// Turns the whole pad into a surface for one finger. Pressing aims, dragging moves the aim, and holding fires (with <see cref="AutoShoot"/>). A
/// finger that is down before the fight begins fires from the fight's first moment on.
/// </summary>
public class ShootInputJoystick : IShootInput, IHeldPointer, IDrag, IPointerUp
{
    protected const int NoPointer = int.MaxValue;

    /// <summary>The area in which lifting the finger doesn't fire. Used only without <see cref="AutoShoot"/>.</summary>
    public Image m_ObjCancelInput = null!;

    Camera m_Cam = null!;
    int m_DragPointerId = NoPointer, m_PressFrame = -1;
    Vector2 m_DragPos, m_DragLastPos;
    bool m_ToShoot;

    public Camera Cam { set => m_Cam = value; }

    public bool AutoShoot { get; set; }

    /// <summary>How much of the way to the finger the aim makes in one frame, from 0 to 1.</summary>
    public float FollowSensitivity { get; set; }

    public bool isPressed { get; private set; }
    bool IHeldPointer.IsHeld => isPressed;

    /// <summary>Whether a finger aims, or has aimed in this frame. A click can be shorter than a frame, and must fire, too.</summary>
    bool HasFinger => isPressed || m_PressFrame == Time.Frame;

    protected override void Awake()
    {
        m_ObjCancelInput.Object.SetActive(false);
        isPressed = false;
    }

    // Releases the finger, which is still down after the last shot of a fight. Otherwise the next fight would wait until it is lifted.
    protected override void OnDisable() => Release();

    public override bool isStartAim() => HasFinger;

    public override bool isStopAim() => !HasFinger;

    public override bool toShoot() => AutoShoot ? HasFinger : m_ToShoot;

    public override void Reset() => m_ToShoot = false;

    public override Vector2 AimDelta()
    {
        var last = m_DragLastPos;
        m_DragLastPos = Vector2.Lerp(last, m_DragPos, Math.Clamp(FollowSensitivity, 0, 1));
        return m_DragLastPos - last;
    }

    /// <summary>Called when the fight goes on after a pause, because the aim would jump as far as the finger has moved meanwhile.</summary>
    public void ForgetMoves() => m_DragLastPos = m_DragPos;

    public void OnPointerDown(PointerEvent e)
    {
        if (m_DragPointerId != NoPointer) return;
        m_DragPointerId = e.PointerId;
        m_DragPos = m_DragLastPos = ToWorld(e.Position);
        isPressed = true;
        m_PressFrame = Time.Frame;
        if (AutoShoot) return;
        m_ObjCancelInput.Object.SetActive(true);
        ShowCancelArea(e.Position);
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.PointerId != m_DragPointerId) return;
        m_DragPos = ToWorld(e.Position);
        if (!AutoShoot) ShowCancelArea(e.Position);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.PointerId != m_DragPointerId) return;
        m_ToShoot = AutoShoot || !IsPointerInCancelArea(e.Position);
        Release();
    }

    void Release()
    {
        m_ObjCancelInput.Object.SetActive(false);
        m_DragPos = m_DragLastPos = default;
        m_DragPointerId = NoPointer;
        isPressed = false;
    }

    public bool IsPointerInCancelArea(Vector2 eventPos)
    {
        var local = m_ObjCancelInput.Transform.ToLocal(new(ToWorld(eventPos), m_ObjCancelInput.Transform.Position.Z));
        return m_ObjCancelInput.Rect.Area.Contains(new(local.X, local.Y));
    }

    void ShowCancelArea(Vector2 pointer) => SetCancelInputAlpha(IsPointerInCancelArea(pointer) ? 1 : 0.5f);

    public void SetCancelInputAlpha(float a) => m_ObjCancelInput.Color = m_ObjCancelInput.Color with { A = a };

    Vector2 ToWorld(Vector2 screen)
    {
        var world = m_Cam.ScreenToWorld(screen);
        return new(world.X, world.Y);
    }
}
