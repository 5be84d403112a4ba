/// <summary>The opponent's end: his picture is cut into slices while he turns white and fades.</summary>
public sealed partial class BattlePlayerView
{
    const string SliceTemplate = Assets.Root + "Prefabs/Battle/Target/PlayerSection.prefab", LeftBehind = "left_behind";

    public Transform? m_DieEffect;
    public Transform m_DieBang = null!;

    /// <summary>Scripts aim at them, but not at what he leaves behind.</summary>
    public SceneObject m_AimMarks = null!;
    Action<PlayerDieState>? m_PlayerDeadCb, m_DeadEffectCb;
    PlayerDieNoiseView? m_DieNoiseView;

    /// <summary>Some of him stays in the street when he has gone.</summary>
    public bool HasLeftThings { get; private set; }

    public PhotoGrab? PhotoGrab => m_Skeleton?.GetComponent<PhotoGrab>();

    public override void PlayDead(Action<PlayerDieState>? action, BattleWorldView worldView, BattleViewActionElemDead? actDead)
    {
        if (m_PlayerDeadCb != null || m_DeadEffectCb != null)
        {
            action?.Invoke(PlayerDieState.kNone);
            return;
        }
        ClearEffectObj(null, false);
        m_SpineAnimators[ShotTrack].ClearTrack(m_Skeleton!);
        bool falls = Play(BodyTrack, Dying, PlayerAnimationData.AnimationType.hit_die);
        m_SettleShow = true;
        m_PlayerDeadCb = action;
        MakeSlices(worldView.HudCanvas.m_Fallen);
        if (m_DieEffect != null && m_DieNoiseView != null) PlayDieEffect(worldView);
        else if (!falls) Report(ref m_PlayerDeadCb, PlayerDieState.kComplete);
    }

    void MakeSlices(Transform fallen)
    {
        if (PhotoGrab is not { } grab || Camera.Main is not { } camera || App.NodePool.Create(SliceTemplate) is not { } slices) return;
        grab.Draw(camera);
        slices.Transform.SetParent(fallen, keepWorld: false);   // where the smoke covers it
        m_DieNoiseView = slices.GetComponent<PlayerDieNoiseView>();
        m_DieNoiseView!.SetSection(grab);
        slices.SetActive(false);
    }

    /// <summary>He is drawn into them as the camera sees him, so they fill its picture wherever it goes: else he would be there twice.</summary>
    void FitSlices()
    {
        if (m_DieNoiseView.OrNull() is not { } slices || PhotoGrab?.Camera is not { } camera) return;
        slices.Transform.Position = camera.Transform.Position with { Z = 0 };
        slices.Transform.LocalScale = new(2 * camera.OrthographicSize / App.GameUIManager.GetCanvasSize().Y * BattleWorldConfig.PixelsPerUnit);
    }

    void PlayDieEffect(BattleWorldView worldView)
    {
        m_DieEffect!.SetParent(worldView.HudCanvas.m_Fallen, keepWorld: false);
        m_DieEffect.Position = Transform.Position with { Z = 0 };
        m_DieEffect.LocalScale = Vector3.One;
        m_DieEffect.Object.SetActive(true);
        m_DieBang.LocalPosition = ((worldView.LastBlow.Target ?? cameraTarget.Position) - Transform.Position) with { Z = 0 } * BattleWorldConfig.PixelsPerUnit;
        (m_DeadEffectCb, m_PlayerDeadCb) = (m_PlayerDeadCb ?? (_ => { }), null);
        After(0.2f, () => m_DieNoiseView.OrNull()?.Object.SetActive(true));
        After(0.25f, () => Slice(PlayerDieState.kChangeParent));
        After(0.8f, () => Slice(PlayerDieState.kNoise2));
        After(2.5f, () =>
        {
            m_DieEffect.Object.SetActive(false);
            Report(ref m_DeadEffectCb, PlayerDieState.kComplete);
        });
        bool leavesThings = worldView.FightWorld.BattleType == BattleType.kBrawl;
        StartFade().Dead(leavesThings ? () => LeaveThings(worldView) : DropFade, 0.8f, 0.1f, 0.25f, null, null);
    }

    /// <summary>
    /// Only one word stands before the street when a brawl's round is won. So it isn't empty: his shoes have stayed, gun and hat come down.
    /// </summary>
    void LeaveThings(BattleWorldView worldView)
    {
        DropFade();
        HasLeftThings = true;
        m_AimMarks.SetActive(false);
        m_DressUpComp.SetAlpha(1);
        SetOverlay(0);
        m_Skeleton!.Player.Play(BodyTrack, LeftBehind, false);
        ThrowShadow(worldView);
    }

    /// <summary>Shadows go with the last shot. Whoever stays in the street gets his back.</summary>
    public void ThrowShadow(BattleWorldView worldView)
    {
        if (worldView.ShadowLayer.AddShadow(elemInsId) is { } shadow) SetShadowView(shadow);
    }

    protected override void LateUpdate()
    {
        FitSlices();
        if (m_DeadEffectCb == null && m_PlayerData is { health.isAlive: true }) KeepBarOverHead();
    }

    /// <summary>The effect isn't below him, and would outlive him when the player leaves at once.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        StopTimers();
        if (m_DieEffect is { } effect && effect.Object.Alive()) SceneObject.Destroy(effect.Object);
    }

    void Slice(PlayerDieState state)
    {
        m_DeadEffectCb?.Invoke(state);
        m_DieNoiseView.OrNull()?.PlaySection();
    }

    /// <summary>Put away first: the caller takes the view away while it is told.</summary>
    static void Report(ref Action<PlayerDieState>? callback, PlayerDieState state)
    {
        var call = callback;
        callback = null;
        call?.Invoke(state);
    }
}
