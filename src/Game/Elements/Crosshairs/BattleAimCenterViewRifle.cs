/// <summary>When and how long one step of a movement runs, as parts (0 to 1) of the whole movement's duration.</summary>
[Serializable]
public sealed class BattleAimCenterTweenParam
{
    /// <summary>
    /// The tween waits for DelayDt and then runs for Duration. In a movement of 0.5 seconds, the
    /// defaults give a wait of 0.05 seconds and a run of 0.05 seconds.
    /// </summary>
    public float DelayDt = 0.1f, Duration = 0.1f;
    public Ease EaseType = Ease.Linear;
}

/// <summary>A crosshair with four single pieces and two rings, of which one fades out as the other fades in.</summary>
public sealed class BattleAimCenterViewRifle : BattleAimCenterView
{
    /// <summary>
    /// m_Circle1 needs a Graphic of its own, while m_Circle2 is faded through its children, so they
    /// need one instead. Both rings get their size from the scale of m_CircleWrap.
    /// </summary>
    public Transform m_CircleWrap = null!, m_Circle1 = null!, m_Circle2 = null!;

    /// <summary>At scale 1 the rings have the radius m_MirrorRadius.</summary>
    public float m_MirrorRadius = 165, m_PrepareCircleExpandRadius = 30, m_ShootFrame2Radius = 20;

    public BattleAimCenterTweenParam m_PrepareCircleExpand = new(), m_PrepareCircle1FadeOut = new(), m_PrepareCircle2FadeIn = new(),
        m_PrepareCircleShrink = new(), m_PrepareCircle2FadeOut = new(), m_PrepareCircle1FadeIn = new(), m_PrepareFrame2Shrink = new();
    public BattleAimCenterTweenParam m_CDCircleShrink = new(), m_CDCircle2FadeOut = new(), m_CDCircle1FadeIn = new(), m_CDFrame2Shrink = new();
    public BattleAimCenterTweenParam m_BackwardCircleShrink = new(), m_BackwardCircle2FadeOut = new(), m_BackwardCircle1FadeIn = new(),
        m_BackwardFrame2Shrink = new();

    BattleAimCenterViewRifleTween? m_TweenTool;

    /// <summary>
    /// Looked up on first use and then kept. While the lookup finds nothing, the next read searches
    /// again.
    /// </summary>
    public BattleAimCenterViewRifleTween? TweenTool => m_TweenTool ??= GetComponent<BattleAimCenterViewRifleTween>();

    /// <summary>
    /// The places come in the order 0, 90, 180 and 270 degrees. Place i goes to piece i of
    /// m_FrameList, so that list needs at least four pieces in the same order.
    /// </summary>
    static List<Vector2> Singles(float distance) => [.. Enumerable.Range(0, 4).Select(i => At(90 * i, distance))];

    protected override List<Vector2> GetInitPosition() => Singles(m_InitOffset + m_InitRadius);

    protected override List<Vector2> GetStartAimPosition() => Singles(m_ShootFrame2Radius + m_FrameOffset);

    /// <summary>
    /// ShootRecoil passes the ring's new radius, so the pieces stay m_FrameOffset outside the
    /// widened ring.
    /// </summary>
    protected override List<Vector2> GetRecoilPosition(float radius) => Singles(m_FrameOffset + radius);

    protected override List<Vector2> GetCDPosition(float radius) => GetStartAimPosition();

    /// <summary>
    /// Turns a radius into a scale for m_CircleWrap. With m_MirrorRadius at 165, a radius of 66
    /// gives 0.4. m_MirrorRadius must not be zero.
    /// </summary>
    float SizeOf(float radius) => radius / m_MirrorRadius;

    /// <summary>
    /// Puts the crosshair into a state at once. Running tweens are killed first, because they would
    /// go on to overwrite the values set here.
    /// </summary>
    void Set(float radius, bool firstRing, List<Vector2> pieces)
    {
        KillAllTween();
        SetAlpha(m_Circle1, firstRing ? 1 : 0);
        foreach (var part in m_Circle2.Children) SetAlpha(part, firstRing ? 0 : 1);
        m_CircleWrap.LocalScale = new(SizeOf(radius), SizeOf(radius), m_CircleWrap.LocalScale.Z);
        for (int i = 0; i < pieces.Count; i++) m_FrameList[i].LocalPosition = new(pieces[i], 0);
    }

    static void SetAlpha(Transform part, float alpha)
    {
        var graphic = part.Object.GetComponent<Graphic>()!;
        graphic.Color = graphic.Color with { A = alpha };
    }

    public override void InitRadius(float radius) => Set(m_InitRadius, firstRing: true, GetInitPosition());

    /// <summary>
    /// Jumps to the second ring at the recoil size. When ShootCd follows, its tweens begin from
    /// there.
    /// </summary>
    public override void ShootRecoil(float radius) =>
        Set(m_InitRadius + m_RecoilRadius, firstRing: false, GetRecoilPosition(m_InitRadius + m_RecoilRadius));

    public override void StartAim(float duration, float progress)
    {
        KillAllTween();
        // These steps must stay in this order, because a later step of a ring or a piece begins where the earlier one left it.
        var steps = new Steps(duration);
        steps.Size(m_PrepareCircleExpand, m_CircleWrap, SizeOf(m_PrepareCircleExpandRadius + m_InitRadius));
        steps.Move(m_PrepareCircleExpand, m_FrameList, Singles(m_PrepareCircleExpandRadius + m_InitRadius + m_FrameOffset));
        steps.FirstRing(m_PrepareCircle1FadeOut, m_Circle1, 0);
        steps.SecondRing(m_PrepareCircle2FadeIn, m_Circle2, 1);
        steps.Size(m_PrepareCircleShrink, m_CircleWrap, SizeOf(m_InitRadius));
        steps.FirstRing(m_PrepareCircle1FadeIn, m_Circle1, 1);
        steps.SecondRing(m_PrepareCircle2FadeOut, m_Circle2, 0);
        steps.Move(m_PrepareFrame2Shrink, m_FrameList, GetStartAimPosition(), toTheEnd: true);
        m_TweenList.AddRange(steps.All);
        // An aim that is already partly done starts partway. With a duration of 0.5 and a progress
        // of 0.4, GoTo gets 0.2 seconds.
        GoTo(duration * progress);
    }

    /// <summary>
    /// Lowering the gun takes as long as the aim had progressed. With a duration of 0.4 and a
    /// progress of 0.25, the steps are fitted into 0.1 seconds, delays included.
    /// </summary>
    public override void EndAim(float duration, float progress) =>
        Settle(duration * progress, m_BackwardCircleShrink, m_BackwardCircle1FadeIn, m_BackwardCircle2FadeOut, m_BackwardFrame2Shrink,
            GetInitPosition());

    public override void ShootCd(float duration, float radius) =>
        Settle(duration, m_CDCircleShrink, m_CDCircle1FadeIn, m_CDCircle2FadeOut, m_CDFrame2Shrink, GetStartAimPosition());

    /// <summary>
    /// Leads back to the first ring at m_InitRadius from whatever size and alpha the crosshair has
    /// now. EndAim and ShootCd differ in their timings and in where the pieces end.
    /// </summary>
    void Settle(float duration, BattleAimCenterTweenParam shrink, BattleAimCenterTweenParam fadeIn, BattleAimCenterTweenParam fadeOut,
        BattleAimCenterTweenParam pieces, List<Vector2> places)
    {
        KillAllTween();
        var steps = new Steps(duration);
        steps.Size(shrink, m_CircleWrap, SizeOf(m_InitRadius));
        steps.FirstRing(fadeIn, m_Circle1, 1);
        steps.SecondRing(fadeOut, m_Circle2, 0);
        steps.Move(pieces, m_FrameList, places, toTheEnd: true);
        m_TweenList.AddRange(steps.All);
    }

    sealed class Steps(float duration)
    {
        public List<Tween> All { get; } = [];

        /// <summary>
        /// The function act gets the tween's length in seconds. With toTheEnd, step.Duration is
        /// ignored and the tween fills the time after its delay. For a DelayDt of 0.1 in a movement
        /// of 0.5 seconds, it waits 0.05 and runs 0.45, so it ends together with the movement.
        /// </summary>
        void Add(BattleAimCenterTweenParam step, Func<float, Tween> act, bool toTheEnd = false) =>
            All.Add(act((toTheEnd ? 1 - step.DelayDt : step.Duration) * duration).SetDelay(step.DelayDt * duration).SetEase(step.EaseType));

        public void Size(BattleAimCenterTweenParam step, Transform circle, float size) =>
            Add(step, t => circle.ScaleTo(new Vector3(size, size, circle.LocalScale.Z), t));

        public void FirstRing(BattleAimCenterTweenParam step, Transform ring, float alpha) =>
            Add(step, t => ring.Object.GetComponent<Graphic>()!.FadeTo(alpha, t));

        public void SecondRing(BattleAimCenterTweenParam step, Transform ring, float alpha)
        {
            // The children share one step, so the parts of the ring fade together.
            foreach (var part in ring.Children) FirstRing(step, part, alpha);
        }

        public void Move(BattleAimCenterTweenParam step, List<UiRect> pieces, List<Vector2> places, bool toTheEnd = false)
        {
            for (int i = 0; i < places.Count; i++)
            {
                var (piece, place) = (pieces[i], new Vector3(places[i], 0));
                Add(step, t => piece.MoveLocalTo(place, t), toTheEnd);
            }
        }
    }
}
