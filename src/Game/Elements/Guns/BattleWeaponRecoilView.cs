/// <summary>
/// Moves crosshair and camera when the player's gun kicks: up at a random angle, back down, and then the camera alone settles. The simulation isn't
/// told of the kick, only where the next shot is aimed.
/// </summary>
public sealed class BattleWeaponRecoilView(TblWeaponLevel weaponData)
{
    const float Radians = 3.1415927f / 180;

    readonly TblWeaponLevel m_WeaponData = weaponData;
    readonly Path m_Aim = new(), m_Camera = new();
    float m_StartTime, m_EndTime, m_TotalTime;

    public bool IsRunning { get; private set; }

    public void Start()
    {
        m_Aim.Clear();
        m_Camera.Clear();
        m_TotalTime = 0;
        Vector2 p0 = Vector2.Zero;
        m_Aim.Add(m_WeaponData, 0, p0);
        m_Camera.Add(m_WeaponData, 0, p0);

        Vector2 p1 = Step(Chance.Range(m_WeaponData.recoilS1StartAngle, m_WeaponData.recoilS1EndAngle), m_WeaponData.recoilS1Distance);
        Vector2 camera = p1 * m_WeaponData.recoilCameraFollowRatio;
        m_TotalTime += m_WeaponData.recoilS1Dt / 1000f;
        m_Aim.Add(m_WeaponData, m_TotalTime, p1);
        m_Camera.Add(m_WeaponData, m_TotalTime, camera);

        // The kick's second stage goes down: straight down if recoilS2AngleRatio is 0, and back towards the start if it is 100.
        int q = Math.Abs((int)MathF.Floor(MathF.Atan2(p1.Y, p1.X) / Radians));
        int back = 270 - (int)MathF.Floor(m_WeaponData.recoilS2AngleRatio * (90 - q) / 100f);
        Vector2 p2 = p1 + Step(back, m_WeaponData.recoilS2Distance);
        camera += (p2 - p1) * m_WeaponData.recoilCameraFollowRatio;
        m_TotalTime += m_WeaponData.recoilS2Dt / 1000f;
        if (m_WeaponData.recoilS3Distance >= 1) m_Aim.Add(m_WeaponData, m_TotalTime, p2);
        m_Camera.Add(m_WeaponData, m_TotalTime, camera);

        int lean = (int)MathF.Floor((int)SignedAngle(p2 - p1, p2) * m_WeaponData.recoilS3AngleRatio / 100f);
        Vector2 settle = Step(back + lean - 180, m_WeaponData.recoilS3Distance);
        m_TotalTime += m_WeaponData.recoilS3Dt / 1000f;
        m_Camera.Add(m_WeaponData, m_TotalTime, camera + settle * m_WeaponData.recoilCameraFollowRatio);

        m_StartTime = Time.Now;
        m_EndTime = m_StartTime + m_TotalTime;
        IsRunning = true;
    }

    public void Update()
    {
        if (Time.Now > m_EndTime)
        {
            IsRunning = false;
            m_Aim.Rest();
            m_Camera.Rest();
            return;
        }
        m_Aim.Last = m_Aim.Current;
        m_Camera.Last = m_Camera.Current;
        Evaluate(Time.Now - m_StartTime);
    }

    public Vector3 Evaluate(float time)
    {
        Vector2 aim = m_Aim.At(time);
        if (time <= m_TotalTime) (m_Aim.Current, m_Camera.Current) = (aim, m_Camera.At(time));
        return new(aim, 0);
    }

    /// <summary>How far the kick has moved the crosshair since the last frame. <see cref="CameraDelta"/> is the same for the camera.</summary>
    public Vector3 Delta() => new(m_Aim.Current - m_Aim.Last, 0);
    public Vector3 CameraDelta() => new(m_Camera.Current - m_Camera.Last, 0);

    static Vector2 Step(int degrees, int distance) => new Vector2(MathF.Cos(degrees * Radians), MathF.Sin(degrees * Radians)) * (distance / 100f);

    static float SignedAngle(Vector2 from, Vector2 to)
    {
        float lengths = from.Length() * to.Length();
        if (lengths < 1e-7f) return 0;
        float angle = MathF.Acos(Math.Clamp(Vector2.Dot(from, to) / lengths, -1, 1)) / Radians;
        return from.X * to.Y - from.Y * to.X < 0 ? -angle : angle;
    }

    sealed class Path
    {
        readonly List<CurveKey> m_X = [], m_Y = [];
        Curve? m_CurveX, m_CurveY;

        public Vector2 Current, Last;

        public void Clear()
        {
            m_X.Clear();
            m_Y.Clear();
            (m_CurveX, m_CurveY) = (null, null);
            Rest();
        }

        public void Rest() => Current = Last = Vector2.Zero;

        public void Add(TblWeaponLevel gun, float time, Vector2 value)
        {
            m_X.Add(Key(gun.xCurve, m_X.Count, time, value.X));
            m_Y.Add(Key(gun.yCurve, m_Y.Count, time, value.Y));
        }

        public Vector2 At(float time) => new((m_CurveX ??= new([.. m_X])).Evaluate(time), (m_CurveY ??= new([.. m_Y])).Evaluate(time));

        /// <summary>The key's inWeight counts only if weightedMode contains the bit 1, its outWeight only if it contains the bit 2.</summary>
        static CurveKey Key(TblWeaponDataRecoilCurve[]? shapes, int index, float time, float value)
        {
            if (shapes == null || index >= shapes.Length) return new(time, value);
            var s = shapes[index];
            return new(time, value, s.inTangent, s.outTangent, (s.weightedMode & 1) != 0 ? s.inWeight : CurveKey.Even,
                (s.weightedMode & 2) != 0 ? s.outWeight : CurveKey.Even);
        }
    }
}
