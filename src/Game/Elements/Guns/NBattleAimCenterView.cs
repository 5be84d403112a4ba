/// <summary>
/// The crosshair of a fight. It closes in while the gun is raised, marks hits and misses, and changes the colour of its corners over a target. One
/// animator does all that. This class chooses its state, where the state begins, and its speed, so that each phase takes as long as the gun's table
/// says.
/// </summary>
public partial class NBattleAimCenterView : Component
{
    public const string PrepareSpeed = "prepare_Speed", DisprepareSpeed = "disprepare_Speed", HitSpeed = "hit_Speed",
        MissSpeed = "miss_Speed", CdSpeed = "cd_Speed";

    /// <summary>The four corners: left top, right top, right bottom, left bottom.</summary>
    public List<AlterableImage> m_FrameList = [];

    /// <summary>How far the corners stand inside the true radius, in canvas units.</summary>
    public float m_DefaultRadius = 5;
    public int m_DefaultLayer;

    protected readonly Dictionary<string, float> m_AniTimeDict = [];
    readonly StandardSpeeds m_Speeds = new();
    readonly Queue<StateInfo> m_CompleteStateInfos = new();
    protected QOAnimator? m_Animator;
    protected AimState m_AimState;
    protected ShotState m_ShotState;
    bool m_PlayStart, m_CanHitRecord, m_CanHitHint = true;
    Vector2 m_v2WorldPos;

    public Vector2 WorldPos => m_v2WorldPos;

    /// <summary>Whether the crosshair belongs to a gun with a telescopic sight.</summary>
    public virtual bool HasSight => false;

    /// <summary>
    /// Set when aiming has ended, until the crosshair is told so in the next frame. If the player aims again before that, the crosshair is told of
    /// neither event. Otherwise it would open while the gun stays raised, and wouldn't mark the next hits.
    /// </summary>
    public bool IsAboutToEnd { get; set; }

    public virtual void ShowWait(BattleWeapon weapon) { }

    protected Animator Machine => m_Animator!.Animator;

    protected StateInfo Current => Machine.Current(m_DefaultLayer);

    public static AimState GetAimStateFromStateInfo(StateInfo state) => StateNames.Find<AimState>(state);

    /// <summary>
    /// Sets <see cref="m_AimState"/> to the state that plays. Returns how far that state has come: at most 1, even when it loops or holds.
    /// </summary>
    protected float GetCurAniState()
    {
        var now = Current;
        m_AimState = GetAimStateFromStateInfo(now);
        return Share(now);
    }

    protected override void Start()
    {
        Object.SetActive(App.ShowAim);
        Init();
    }

    void Init()
    {
        if (m_Animator != null || GetComponent<QOAnimator>() is not { } animator) return;
        m_Animator = animator;
        foreach (var clip in Machine.Clips) m_AniTimeDict[clip.Name] = clip.Length;
        InitAniTime();
        animator.OnComplete += m_CompleteStateInfos.Enqueue;
        animator.OnEvent += OnFireEvent;
    }

    protected virtual void InitAniTime() { }
    protected virtual void OnFireEvent(string name) { }

    protected float GetAniClipTime(string aniName)
    {
        if (m_AniTimeDict.TryGetValue(aniName, out float time)) return time;
        LogUtil.Error(this, "请将state的名字和动画片名设置为一致:", aniName);   // "a state must have its clip's name:"
        return 0;
    }

    protected float GetAniClipTime(AimState state) => GetAniClipTime(state.Text());

    protected float TotalTime(params ReadOnlySpan<AimState> states)
    {
        float sum = 0;
        foreach (var state in states) sum += GetAniClipTime(state);
        return sum;
    }

    /// <summary>Sets how fast a state of the crosshair plays at attack speed 1. Only the first call for a parameter has an effect.</summary>
    protected void TryAddStandardSpeed(string parameter, float animTime, float configTime) =>
        m_Speeds.TryAddStandardSpeed(Machine, parameter, animTime, configTime);

    public void SetWorldPosition(Vector2 v2Pos, Camera screenCamera, Camera worldCamera)
    {
        m_v2WorldPos = v2Pos;
        var at = screenCamera.ScreenToWorld(worldCamera.WorldToScreen(new(v2Pos, 0)));
        Transform.Position = new(at.X, at.Y, Transform.Position.Z);
    }

    public void AddWorldPosition(Vector2 v2Pos, Camera screenCamera, Camera worldCamera) =>
        SetWorldPosition(m_v2WorldPos + v2Pos, screenCamera, worldCamera);

    /// <param name="radius">World units.</param>
    public void SetAimRadius(float radius)
    {
        if (m_FrameList.Count != 4) return;
        float r = radius * BattleWorldConfig.PixelsPerUnit - m_DefaultRadius;
        ReadOnlySpan<Vector3> corners = [new(-r, r, 0), new(r, r, 0), new(r, -r, 0), new(-r, -r, 0)];
        for (int i = 0; i < 4; i++) m_FrameList[i].Transform.LocalPosition = corners[i];
    }

    public virtual void SetAimCanHit(bool canHit)
    {
        canHit &= m_CanHitHint;
        if (canHit == m_CanHitRecord) return;
        m_CanHitRecord = canHit;
        foreach (var frame in m_FrameList) frame.Alter(canHit ? 1 : 0);
    }

    public void UpdateAnimSpeed(float speed)
    {
        if (m_Animator != null) m_Speeds.SetAttackSpeed(Machine, speed);
    }

    /// <summary>
    /// Called in each frame, before the player's input moves the crosshair. Notices which state has ended, and starts what follows it.
    /// </summary>
    public void DataUpdate()
    {
        Init();
        if (m_Animator == null) return;
        FollowPlayedState(m_Animator);
        DealAnimatorStateInfo();
    }

    void FollowPlayedState(QOAnimator animator)
    {
        if (animator.StateName.Length == 0) return;
        var now = Current;
        bool isIt = now.IsName(animator.StateName);
        if (isIt) m_PlayStart = true;
        else if (!m_PlayStart) return;
        if (isIt && now.NormalizedTime < 1) return;
        // After the mark of a hit or a miss the animator itself goes on to the pause.
        bool isMark = GetAimStateFromStateInfo(now with { Name = animator.StateName }) is AimState.kHit or AimState.kMiss;
        animator.StateName = isMark ? AimState.kCD.Text() : "";
        m_PlayStart = false;
    }

    /// <summary>When the mark of a hit or a miss has faded, goes on to the pause, or back to rest if aiming has ended.</summary>
    void DealAnimatorStateInfo()
    {
        while (m_CompleteStateInfos.TryDequeue(out var state))
        {
            if (GetAimStateFromStateInfo(state) is not (AimState.kHit or AimState.kMiss)) continue;
            m_CanHitHint = true;
            Machine.ResetTrigger("p_" + state.Name);
            Machine.ResetTrigger("c_" + state.Name);
            if (m_ShotState == ShotState.kToDisprepare) Lower();
            else if (m_ShotState == ShotState.kToCd) Machine.SetTrigger(ShotState.kToCd.Text());
            m_ShotState = ShotState.kNone;
        }
    }

    /// <summary>Takes the crosshair back to rest after the mark of a hit or a miss, if aiming ended while the mark was still showing.</summary>
    protected virtual void Lower() => Play(AimState.kDefault);

    protected void Play(AimState state, float at = 0) => m_Animator!.Play(state.Text(), m_DefaultLayer, at);

    protected static float Share(StateInfo state) => MathF.Min(state.NormalizedTime, 1);
}
