/// <summary>
/// A crosshair made of pairs, each with an outer and an inner piece, which tweens move. Fights don't use this class or its subclasses any more (they
/// show a <see cref="NBattleAimCenterView"/>), but the scene CrosshairTest uses them.
/// </summary>
public partial class BattleAimCenterView : Component
{
    static readonly Color s_canHit = new(1, 126 / 255f, 126 / 255f, 1);

    public SceneObject? m_Center;
    public List<UiRect> m_FrameList = [], m_Frame2List = [];

    /// <summary>Canvas units.</summary>
    public int m_InitRadius = 50, m_RecoilRadius = 80, m_WholeOffset;
    public float m_InitOffset = 30, m_FrameOffset = 10, m_RecoilOffset = 30;

    // Delays and lengths are parts (0 to 1) of the whole movement's duration.
    public float m_PrepareDelay = 0.2f, m_PrepareFrame2DtPcnt = 0.5f;
    public Ease m_PrepareFrameEase = Ease.Linear, m_PrepareFrame2Ease = Ease.Linear;
    public float m_CDFrameDelay, m_CDFrame2Delay, m_CDFrame2DtPcnt = 0.5f;
    public Ease m_CDFrameEase = Ease.Linear, m_CDFrame2Ease = Ease.Linear;
    public float m_EndAimFrameDtPcnt = 0.5f, m_EndAimFrame2Delay = 0.2f;
    public Ease m_EndAimFrameEase = Ease.Linear, m_EndAimFrame2Ease = Ease.Linear;

    protected readonly List<Tween> m_TweenList = [];
    Vector2 m_v2WorldPos;

    public Vector2 WorldPos => m_v2WorldPos;

    protected Animator? m_Animator => GetComponent<Animator>();

    /// <summary>Where the pairs of pieces stand around the crosshair's centre, in degrees.</summary>
    protected virtual IReadOnlyList<float> Angles => [];

    protected virtual List<Vector2> GetInitPosition() => Pairs(m_InitOffset + m_InitRadius);

    protected virtual List<Vector2> GetStartAimPosition() => Pairs(m_InitRadius);

    protected virtual List<Vector2> GetRecoilPosition(float radius) => Pairs(radius, m_RecoilOffset);

    protected virtual List<Vector2> GetEndAimPosition() => GetInitPosition();

    protected virtual List<Vector2> GetCDPosition(float radius) => Pairs(radius);

    /// <summary>Returns the places of all pieces: for each pair, first that of the outer piece, then that of the inner one.</summary>
    protected List<Vector2> Pairs(float inner, float outerMore = 0) =>
        [.. Angles.SelectMany(angle => new[] { At(angle, inner + outerMore + m_FrameOffset), At(angle, inner) })];

    protected static Vector2 At(float degrees, float distance)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(cos, sin) * distance;
    }

    public virtual void InitRadius(float radius) => PlacePieces(GetInitPosition());

    public virtual void ShootRecoil(float radius) => PlacePieces(GetRecoilPosition(radius));

    void PlacePieces(List<Vector2> places)
    {
        KillAllTween();
        for (int i = 0; i < places.Count; i++) Piece(i).LocalPosition = new(places[i], 0);
    }

    UiRect Piece(int i) => (i % 2 == 0 ? m_FrameList : m_Frame2List)[i / 2];

    public virtual void StartAim(float duration, float progress)
    {
        KillAllTween();
        MovePieces(GetStartAimPosition(), (m_PrepareDelay, 1 - m_PrepareDelay, m_PrepareFrameEase),
            (0, m_PrepareFrame2DtPcnt, m_PrepareFrame2Ease), duration);
        GoTo(duration * progress);
    }

    public virtual void EndAim(float duration, float progress)
    {
        KillAllTween();
        MovePieces(GetEndAimPosition(), (0, m_EndAimFrameDtPcnt, m_EndAimFrameEase),
            (m_EndAimFrame2Delay, 1 - m_EndAimFrame2Delay, m_EndAimFrame2Ease), duration * progress);
    }

    public virtual void ShootCd(float duration, float radius)
    {
        KillAllTween();
        MovePieces(GetCDPosition(radius), (m_CDFrameDelay, 1 - m_CDFrameDelay, m_CDFrameEase),
            (m_CDFrame2Delay, m_CDFrame2DtPcnt, m_CDFrame2Ease), duration);
    }

    void MovePieces(List<Vector2> places, (float Delay, float Length, Ease Ease) outer, (float Delay, float Length, Ease Ease) inner, float duration)
    {
        for (int i = 0; i < places.Count; i++)
        {
            var (delay, length, ease) = i % 2 == 0 ? outer : inner;
            m_TweenList.Add(Piece(i).MoveLocalTo(new(places[i], 0), length * duration).SetDelay(delay * duration).SetEase(ease));
        }
    }

    /// <summary>Moves all tweens to this time of the movement. They go on from there.</summary>
    protected void GoTo(float seconds)
    {
        foreach (var tween in m_TweenList) tween.GoTo(seconds);
    }

    public void KillAllTween()
    {
        foreach (var tween in m_TweenList) tween.Kill();
        m_TweenList.Clear();
    }

    protected static bool HitsAnything(BattleViewActionElemOnHitBullet onHit) =>
        onHit.projectiles.Exists(static p => p.hitPart != BattlePlayerHitPart.Miss);

    public virtual void PlayHit(BattleWorldView worldView, BattleViewActionElemOnHitBullet onHit) =>
        m_Animator?.Play(HitsAnything(onHit) ? "Hit" : "MissHit");

    public virtual void SetAimCanHit(bool canHit)
    {
        if (m_Center != null) Tint(m_Center.Rect);
        m_FrameList.ForEach(Tint);
        void Tint(UiRect piece) => piece.Object.GetComponent<Graphic>()!.Color = canHit ? s_canHit : Color.White;
    }

    public void SetWorldPosition(Vector2 pos, Camera screenCamera, Camera worldCamera)
    {
        m_v2WorldPos = pos;
        Transform.Position = screenCamera.ScreenToWorld(worldCamera.WorldToScreen(new(pos, 0))) with { Z = 0 };
    }

    public void AddWorldPosition(Vector2 delta, Camera screenCamera, Camera worldCamera) =>
        SetWorldPosition(m_v2WorldPos + delta, screenCamera, worldCamera);
}
