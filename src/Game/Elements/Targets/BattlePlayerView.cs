using static PlayerAnimationData;

/// <summary>The view of the opponent: a dressed figure that walks, shoots, flinches, dodges, dies and celebrates.</summary>
public sealed partial class BattlePlayerView : BattleTargetView
{
    // States of the opponent's animators. Shots play on a track of their own, over the body's movement.
    const int Idling = 1, Walking = 2, Shooting = 3, Hit = 4, Dying = 5, Winning = 6;
    const int BodyTrack = 0, ShotTrack = 1;

    public AudioComponent? m_WalkStepAudio;
    public PlayerDressUpComp m_DressUpComp = null!;

    static readonly List<string> s_onHead = ["hat", "hair", "hair_side", "hair_back"];

    /// <summary>How high above the opponent's feet the template has the health bar. Tall hats and hair push the bar higher.</summary>
    float? m_BarHeight;

    /// <summary>Set while the end of the fight is shown. Nothing else moves the opponent then.</summary>
    bool m_SettleShow;
    bool m_IsHeardStep;

    /// <summary>The speed of the last walk. A walk that was interrupted by a hit goes on with it.</summary>
    float m_MoveSpeed;
    PlayerAnimationData m_AnimationData = null!;
    readonly PlayerDressUpData m_DressUpData = new();
    readonly SpineAnimator[] m_SpineAnimators = new SpineAnimator[2];

    /// <summary>The opponent's face and what he wears above it, as far up as his health bar.</summary>
    public StreetBox Face
    {
        get
        {
            const float halfWidth = 0.8f, chin = 0.45f, bar = 0.2f;
            float scale = Transform.LocalScale.X;
            var face = m_HeadPoint!.Position;
            return new(new(face.X - halfWidth * scale, face.Y - chin * scale), new(face.X + halfWidth * scale, HpBarPoint.Position.Y - bar * scale));
        }
    }

    /// <summary>Whether the other target is behind the opponent, where the player can't see it.</summary>
    public bool Hides(BattleTargetView other)
    {
        var ((low, high), place) = (Figure, other.PlayerData.transform3D);
        var middle = other.Transform.Position + new Vector3(0, place.height / 2, 0);
        return middle.Z > Transform.Position.Z && middle.X > low.X && middle.X < high.X && middle.Y > low.Y && middle.Y < high.Y;
    }

    public override void SetPlayerData(BattleElement elem)
    {
        base.SetPlayerData(elem);
        m_MoveDir = 0;
        m_SettleShow = HasLeftThings = false;
        m_AimMarks.SetActive(true);
        SortingGroup.SortingLayer = "Element";
        m_DieEffect?.Object.SetActive(false);
        m_DieEffect?.Object.GetComponentInChildren<FrameEffect>(includeInactive: true)?.MakeReady();
        SetUpAnimators();
        Dress(elem, PlayerDressUpData.GunSkinType.Front);
        SetAlpha(1);
        SetOverlay(0);
    }

    void SetUpAnimators()
    {
        var player = m_Skeleton!.Player;
        player.ClearTracks();
        m_AnimationData = new(m_Skeleton);
        player.EventRaised -= HandleSkeletonEvent; // a figure from the pool may still have the handler
        player.EventRaised += HandleSkeletonEvent;
        DropAnimators();

        SpineAnimator.Transition To(int state, bool loop, bool interrupt = true, float mix = 0.2f) => new()
        {
            DstState = state, Loop = loop, InterruptSrc = interrupt, MixDuration = mix,
        };
        var body = m_SpineAnimators[0] = App.ObjectPool.Create<SpineAnimator>();
        body.TrackIndex = BodyTrack;
        body.Transitions = [To(Walking, true, mix: 0), To(Dying, false), To(Winning, true), To(Idling, true, interrupt: false), To(Hit, false)];
        body.IgnoreTransitions = new() { [Dying] = [-1], [Hit] = [Walking, Idling] };
        body.OnComplete(m_Skeleton, OnPlayerComplete);
        var shots = m_SpineAnimators[1] = App.ObjectPool.Create<SpineAnimator>();
        shots.TrackIndex = ShotTrack;
        shots.Transitions = [To(Shooting, false)];
        shots.OnComplete(m_Skeleton, OnPlayerComplete);
    }

    void DropAnimators()
    {
        for (int i = 0; i < m_SpineAnimators.Length; i++)
        {
            if (m_SpineAnimators[i] != null) App.ObjectPool.Destroy(m_SpineAnimators[i]);
            m_SpineAnimators[i] = null!;
        }
    }

    void Dress(BattleElement elem, PlayerDressUpData.GunSkinType gun)
    {
        if (elem.clothParts != null)
        {
            m_DressUpData.Reset();
            m_DressUpData.PutOnClothParts(elem.clothParts);
        }
        if (elem.weapon != null)
        {
            m_DressUpData.SetWeaponSkinType(gun);
            m_AnimationData.SetAnimationByGun(elem.weapon.config.weaponType, gun);
        }
        m_DressUpComp.SetDress(m_DressUpData);
        RaiseHpBar();
    }

    /// <summary>Moves the health bar above tall hats and hair.</summary>
    void RaiseHpBar()
    {
        const float gap = 0.3f;
        m_BarHeight ??= HpBarPoint.LocalPosition.Y;
        float top = m_Skeleton!.Player.TopOf(s_onHead) * m_Skeleton.UnitSize * m_Skeleton.Transform.LocalScale.Y;
        HpBarPoint.LocalPosition = HpBarPoint.LocalPosition with { Y = MathF.Max(m_BarHeight.Value, top + gap) };
    }

    /// <summary>Moves the health bar sideways when a strong blow throws the head far to the side.</summary>
    void KeepBarOverHead()
    {
        const float sway = 0.15f;   // how far the head moves while the opponent walks
        float aside = (m_HeadPoint!.Position.X - Transform.Position.X) / Transform.LocalScale.X;
        HpBarPoint.LocalPosition = HpBarPoint.LocalPosition with { X = aside * Math.Clamp(MathF.Abs(aside) / sway - 1, 0, 1) };
    }

    bool Play(int track, int state, AnimationType type, float timeScale = 1) =>
        m_AnimationData.GetAnimation(type) is { } name && m_SpineAnimators[track].TransitionTo(m_Skeleton!, state, name, timeScale) != null;

    public override void Idle(float mix) => Play(BodyTrack, Idling, AnimationType.shoot_idle);

    public override void Move(float dir, float moveSpeed)
    {
        if (m_SettleShow || moveSpeed <= 0) return;
        int side = dir > 0 ? 1 : -1;
        if (m_MoveDir != side) Play(BodyTrack, Walking, side > 0 ? AnimationType.walk_r : AnimationType.walk_l, moveSpeed * 0.5f);
        // Stored even if a flinch refuses the walk. It then starts when the flinch is over.
        (m_MoveDir, m_MoveSpeed) = (side, moveSpeed);
    }

    public override void StopMove()
    {
        Idle(0);
        m_MoveDir = 0;
    }

    public override void Shoot()
    {
        if (!m_SettleShow) Play(ShotTrack, Shooting, AnimationType.shoot);
    }

    public override void UseProp(BattlePropId propId) { }

    public override void BeHit(BattlePlayerHitPart part, int xDir) => Flinch(part switch
    {
        BattlePlayerHitPart.Head => xDir == 1 ? AnimationType.hit_head_r : AnimationType.hit_head_l,
        BattlePlayerHitPart.Limbs => xDir == 1 ? AnimationType.hit_foot_r : AnimationType.hit_foot_l,
        _ => xDir == 1 ? AnimationType.hit_body_r : AnimationType.hit_body_l,
    });

    public override void BeHitBoom(float xDir) => Flinch(xDir == 1 ? AnimationType.hit_boom_r : AnimationType.hit_boom_l);

    void Flinch(AnimationType type)
    {
        if (m_SettleShow) return;
        Flash();
        Play(BodyTrack, Hit, type);
        m_MoveDir = 0;
    }

    void HandleSkeletonEvent(TrackEntry entry, string name)
    {
        // The opponent's steps follow each other fast, so only every second one is heard.
        if (name == "walk_step" && (m_IsHeardStep = !m_IsHeardStep)) m_WalkStepAudio?.SetPlay();
    }

    void OnPlayerComplete(TrackEntry entry)
    {
        if (entry.Animation.Contains("hit_die"))
        {
            Report(ref m_PlayerDeadCb, PlayerDieState.kComplete);
            return;
        }
        if (!entry.Animation.Contains("hit") || m_SettleShow) return;
        int side = m_MoveDir;
        m_MoveDir = 0;
        if (side != 0) Move(side, m_MoveSpeed);
        else Idle(0);
    }

    public override void Win()
    {
        ClearEffectObj(null, false);
        m_SpineAnimators[ShotTrack].ClearTrack(m_Skeleton!);
        Dress(m_PlayerData, PlayerDressUpData.GunSkinType.Side);
        Play(BodyTrack, Winning, AnimationType.enemy_win);
        m_SettleShow = true;
    }

    public override void SetAlpha(float alpha)
    {
        m_DressUpComp.SetAlpha(alpha);
        m_DieNoiseView.OrNull()?.SetAlpha(alpha);
    }

    public override void SetOverlay(float overlay) => m_DressUpComp.SetOverlay(overlay);

    /// <summary>Puts the shadow where the figure is drawn, which can differ a little from its element's place.</summary>
    public override void UpdateShadowPosition() =>
        m_Shadow!.SetPosition(Transform.Position.X + m_ShadowPoint!.LocalPosition.X, Transform.Position.Y + m_ShadowPoint.LocalPosition.Y);

    public override void Clear()
    {
        HideDodgeImmediately();
        base.Clear();
        // The slices of the dead opponent's picture may be back in their pool already: a fight that is left releases its pools first, and at the
        // shooting range the celebration of the last hat recycles them.
        m_DieNoiseView.OrNull()?.Object.Recycle();
        m_DieNoiseView = null;
        m_PlayerDeadCb = m_DeadEffectCb = null;
        if (m_DieEffect != null)
        {
            m_DieEffect.SetParent(Transform, keepWorld: false);
            m_DieEffect.LocalPosition = default;
            m_DieEffect.Object.SetActive(false);
        }
        DropAnimators();
        m_MoveDir = 0;
    }
}
