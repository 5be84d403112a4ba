/// <summary>The opponent's death: his picture is cut into slices while he turns white and fades.</summary>
public sealed partial class BattlePlayerView
{
    const string SliceTemplate = Assets.Root + "Prefabs/Battle/Target/PlayerSection.prefab", LeftBehind = "left_behind";

    public Transform? m_DieEffect;
    public Transform m_DieBang = null!;

    /// <summary>
    /// The objects at which play scripts aim ("Opponent", "Head"). Inactive when only the dead opponent's shoes, hat and gun are left.
    /// </summary>
    public SceneObject m_AimMarks = null!;
    Action<PlayerDieState>? m_PlayerDeadCb, m_DeadEffectCb;
    PlayerDieNoiseView? m_DieNoiseView;

    /// <summary>Whether some of the opponent's things stay in the street after his death.</summary>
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
        slices.Transform.SetParent(fallen, keepWorld: false);   // the smoke gets the same parent later, so it covers the slices
        m_DieNoiseView = slices.GetComponent<PlayerDieNoiseView>();
        m_DieNoiseView!.SetSection(grab);
        slices.SetActive(false);
    }

    /// <summary>
    /// Keeps the slices over the camera's whole picture. They show the opponent where the camera sees him, so in any other place he would be seen
    /// twice.
    /// </summary>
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
    /// After a won round of a brawl, leaves the opponent's shoes in the street and lets his gun and his hat fall down beside them. Without them the
    /// street would look empty under the single word that is shown.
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

    /// <summary>
    /// Gives the figure a new shadow. The last shot removes all shadows, but a winner, or what a loser leaves behind, stays in the street.
    /// </summary>
    public void ThrowShadow(BattleWorldView worldView)
    {
        if (worldView.ShadowLayer.AddShadow(elemInsId) is { } shadow) SetShadowView(shadow);
    }

    protected override void LateUpdate()
    {
        FitSlices();
        if (m_DeadEffectCb == null && m_PlayerData is { health.isAlive: true }) KeepBarOverHead();
    }

    /// <summary>
    /// Also destroys the death effect, which isn't a child of the opponent and would stay when the player leaves the fight at once.
    /// </summary>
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

    /// <summary>Clears the callback before it is called, because it may remove the view.</summary>
    static void Report(ref Action<PlayerDieState>? callback, PlayerDieState state)
    {
        var call = callback;
        callback = null;
        call?.Invoke(state);
    }
}
