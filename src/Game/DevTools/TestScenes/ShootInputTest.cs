using System.Collections;
using Component = Engine.Component;

/// <summary>
/// Shows how the ways of aiming react to fingers and to a device that is turned: a mark moves with the aim, and a line counts shots and reloads. The
/// public methods turn the device.
/// </summary>
public sealed class ShootInputTest : Component
{
    const float TurnTime = 0.4f, UnitsPerDegree = 10;

    /// <summary>The ways of aiming, each on an object of its own. Only one of these objects is active.</summary>
    public List<IShootInput> m_Schemes = [];
    public ShootReloadInputGyro m_Reload = null!;
    public ReloadInput m_ReloadSteps = null!;
    public UiRect m_Mark = null!;
    public Label m_Says = null!;
    public Camera m_Camera = null!;

    int m_Index = -1, m_Shots, m_Opened, m_Closed;

    /// <summary>Belongs to a fight that never begins. Reloading only needs a gun and a player who holds it.</summary>
    BattleWorldView m_WorldView = null!;

    IShootInput Scheme => m_Schemes[m_Index];

    protected override void Start()
    {
        m_WorldView = new FightWorld(BattleType.kPvE, BattleEnteranceType.MainUI).BattleView;
        m_WorldView.SelfElemData = new();
        m_WorldView.SelfWeaponData = new() { levelConfig = new(), shot = new() };
        NextScheme();
    }

    public void NextScheme()
    {
        m_Index = (m_Index + 1) % m_Schemes.Count;
        foreach (var (i, scheme) in m_Schemes.Index()) scheme.Object.SetActive(i == m_Index);
        if (Scheme is ShootInputJoystick2 pad) pad.Cam = m_Camera;
        m_Mark.AnchoredPosition = default;
    }

    protected override void Update()
    {
        var area = ((UiRect)m_Mark.Parent!).Area;
        var at = m_Mark.AnchoredPosition + Scheme.AimDelta() * (Scheme is ShootInputGyro ? UnitsPerDegree : BattleWorldConfig.PixelsPerUnit);
        m_Mark.AnchoredPosition = new(Math.Clamp(at.X, area.X, area.Right), Math.Clamp(at.Y, area.Y, area.Top));
        if (Scheme.toShoot()) m_Shots++;
        Reload();
        m_Says.Text = FormattableString.Invariant($"{Scheme.GetType().Name}: {m_Shots} shots; opened {m_Opened}, closed {m_Closed}");
        if (Scheme is not ShootInputGyro) Scheme.Reset();   // a gyroscope needs its last angle to measure a turn
    }

    void Reload()
    {
        if (m_Reload.toStartReload())
        {
            m_Opened++;
            m_ReloadSteps.StartReload(m_WorldView);
        }
        if (m_Reload.toEndReload())
        {
            m_Closed++;
            if (m_ReloadSteps.IsReloading) m_ReloadSteps.EndReload();
        }
        m_Reload.ResetReload();
    }

    public IEnumerator TurnLeft() => Turn(new(0, 0.05f, 0));

    public IEnumerator TurnUp() => Turn(new(0.05f, 0, 0));

    public IEnumerator Tilt()
    {
        Sensors.Acceleration = new(0.03f, 0, 0);
        yield return new WaitSeconds(TurnTime);
        Sensors.Acceleration = default;
    }

    public IEnumerator FlickOpen() => Turn(new(-8, 0, 0));

    public IEnumerator FlickClosed() => Turn(new(8, 0, 0));

    static IEnumerator Turn(Vector3 rate)
    {
        Sensors.RotationRate = rate;
        for (float left = TurnTime; left > 0; left -= Time.Delta)
        {
            Sensors.Attitude *= Quaternion.CreateFromYawPitchRoll(rate.Y * Time.Delta, rate.X * Time.Delta, 0);
            yield return null;
        }
        Sensors.RotationRate = default;
    }
}
