/// <summary>Another way to aim by touch: the aim follows every movement, and lifting the finger fires.</summary>
public sealed class ShootInputJoystick2 : IShootInput
{
    public Image m_ObjCancelInput = null!;

    Camera m_Cam = null!;
    Vector2 m_DragLastPos, m_DragDeltaPos, m_DragDeltaSum;
    bool m_IsDown, m_ToShoot, m_IsStartAim, m_IsStopAim;

    public Camera Cam { set => m_Cam = value; }

    protected override void Start() => m_ObjCancelInput.Object.SetActive(false);

    protected override void Update()
    {
        var world = m_Cam.ScreenToWorld(Input.PointerPosition);
        var at = new Vector2(world.X, world.Y);
        if (Input.WentDown())
        {
            (m_DragLastPos, m_DragDeltaSum) = (at, default);
            m_IsDown = m_IsStartAim = true;
        }
        if (Input.IsHeld())
        {
            LogUtil.Instance?.Log("m_DragPos=", at.ToString());
            m_DragDeltaPos = at - m_DragLastPos;
            m_DragLastPos = at;
            m_DragDeltaSum += m_DragDeltaPos;
        }
        else if (m_IsDown)
        {
            m_IsDown = false;
            m_IsStopAim = m_ToShoot = true;
            LogUtil.Instance?.Log("m_DragDeltaSum=", m_DragDeltaSum.ToString());
        }
    }

    public override Vector2 AimDelta() => m_DragDeltaPos;

    public override bool isStartAim() => m_IsStartAim;

    public override bool isStopAim() => m_IsStopAim;

    public override bool toShoot() => m_ToShoot;

    public override void Reset()
    {
        m_IsStartAim = m_IsStopAim = m_ToShoot = false;
        m_DragDeltaPos = default;
    }
}

/// <summary>Aims when the device is turned. Lifting the finger from the screen fires.</summary>
public class ShootInputGyroAuto : IShootInput, IPointerDown, IPointerUp
{
    Vector2 m_Delta;
    bool m_ToShoot;

    protected virtual bool Aims => true;

    protected override void Update()
    {
        if (Aims) m_Delta = new(-Sensors.RotationRate.Y, Sensors.RotationRate.X);
    }

    public virtual void OnPointerDown(PointerEvent e) { }

    public virtual void OnPointerUp(PointerEvent e) => m_ToShoot = true;

    public override Vector2 AimDelta() => m_Delta;

    public override bool isStartAim() => false;

    public override bool isStopAim() => false;

    public override bool toShoot() => m_ToShoot;

    public override void Reset()
    {
        m_Delta = default;
        m_ToShoot = false;
    }
}

/// <summary>Aims when the device is turned while a finger is on the screen. Lifting the finger fires.</summary>
public sealed class ShootInputGyroPress : ShootInputGyroAuto
{
    bool m_ToAim;

    protected override bool Aims => m_ToAim;

    public override void OnPointerDown(PointerEvent e) => m_ToAim = true;

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        m_ToAim = false;
    }
}

/// <summary>Aims when the device is tilted. Touching the screen fires.</summary>
public sealed class ShootInputAcceleration : IShootInput, IPointerDown
{
    Vector3 m_CurrentAcc;
    bool m_ToShoot;

    protected override void Start() => m_CurrentAcc = Sensors.Acceleration;

    public void OnPointerDown(PointerEvent e) => m_ToShoot = true;

    protected override void LateUpdate() => m_ToShoot = false;

    public override Vector2 AimDelta() => new(m_CurrentAcc.X, m_CurrentAcc.Y);

    public override bool isStartAim() => false;

    public override bool isStopAim() => false;

    public override bool toShoot() => m_ToShoot;

    public override void Reset()
    {
        m_CurrentAcc = Sensors.Acceleration;
        LogUtil.Instance?.Log("ShootGravitySensor.Reset");
    }
}
