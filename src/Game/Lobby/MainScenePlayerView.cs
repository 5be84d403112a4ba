using System.Globalization;
using static PlayerAnimationData;

/// <summary>Plays the animations of the lobby's avatar: idle ones, and reactions to taps, new clothes and better guns.</summary>
public sealed class MainScenePlayerView : HashObject
{
    public enum State { None = 0, Idle = 1, Click = 2, DressUp = 3, WeaponLevelUp = 4, Win = 5 }

    readonly PlayerDressUpComp m_PlayerDressUp;
    readonly SpineAnimator m_Animator = App.ObjectPool.Create<SpineAnimator>();

    public PlayerDressUpData PlayerDressUpData { get; }
    public PlayerAnimationData PlayerAnimationData { get; }

    SkeletonRenderer Figure => m_PlayerDressUp.SkeletonAnimation;

    public MainScenePlayerView(PlayerDressUpComp dressUp, PlayerDressUpData data)
    {
        (m_PlayerDressUp, PlayerDressUpData) = (dressUp, data);
        PlayerAnimationData = new(Figure);
        Wear();
        m_Animator.OnComplete(Figure, _ => GoOn());
        m_Animator.Transitions =
        [
            To(State.Click, 0, true), To(State.DressUp, 0.1f, true), To(State.Idle, 0.1f, false), To(State.WeaponLevelUp, 0.1f, false),
            To(State.Win, 0.1f, true),
        ];
    }

    static SpineAnimator.Transition To(State state, float mix, bool atOnce) => new()
    {
        DstState = (int)state, MixDuration = mix, InterruptSrc = atOnce,
    };

    public override void Recycle() => App.ObjectPool.Destroy(m_Animator);

    void Wear()
    {
        PlayerDressUpData.SetWeaponSkinType(PlayerDressUpData.GunSkinType.Side);
        m_PlayerDressUp.SetDress(PlayerDressUpData);
        if (App.GameConfigManager.GetConfigValue<TblWeaponData>(PlayerDressUpData.WeaponSid) is { } gun)
            PlayerAnimationData.SetAnimationByGun(gun.weaponType, PlayerDressUpData.GunSkinType.Side);
    }

    void Play(State state, string? animation)
    {
        if (animation != null) m_Animator.TransitionTo(Figure, (int)state, animation, 1);
    }

    /// <summary>The animation that plays while nothing happens.</summary>
    public string Rest { get; init; } = nameof(AnimationType.idle);

    public void Idle() => Play(State.Idle, PlayerAnimationData.GetAnimation(Rest));

    public void Click(BattlePlayerTouchPart part) => Play(State.Click, PlayerAnimationData.GetAnimation(part switch
    {
        BattlePlayerTouchPart.Head => AnimationType.click_head,
        BattlePlayerTouchPart.Body or BattlePlayerTouchPart.ArmL or BattlePlayerTouchPart.ArmR => AnimationType.click_body,
        BattlePlayerTouchPart.LegL or BattlePlayerTouchPart.FootL => AnimationType.click_leg_l,
        BattlePlayerTouchPart.LegR or BattlePlayerTouchPart.FootR => AnimationType.click_leg_r,
        _ => AnimationType.click,
    }));

    /// <summary>Puts on the new clothes and lets the avatar look at them.</summary>
    public void DressUp(DressAction action)
    {
        Wear();
        var part = App.GameConfigManager.GetConfigValue<TblClothPart>(action.PartId.ToString(CultureInfo.InvariantCulture));
        string? gesture = action.PartType == ClothPartType.Set ? nameof(AnimationType.cloth_up) : part == null ? null
            : App.GameConfigManager.GetConfigValue<TblClothBasic>(part.subTypeId)?.changeAnim;
        if (!string.IsNullOrEmpty(gesture)) Play(State.DressUp, PlayerAnimationData.GetAnimation(gesture));
    }

    public void WeaponLevelUp() => Play(State.Click, PlayerAnimationData.GetAnimation(AnimationType.levelup));

    /// <summary>Cheers on and on, without returning to the idle animation.</summary>
    public bool KeepsCheering { get; init; }

    /// <summary>Whether the player has just lost. A quiet animation then comes before the idle ones, because one of these is a dance.</summary>
    bool m_HasJustLost;

    void GoOn()
    {
        if (KeepsCheering) Win();
        else if (m_HasJustLost) Play(State.Idle, PlayerAnimationData.GetAnimation("show_gun"));
        else Idle();
        m_HasJustLost = false;
    }

    /// <summary>Plays the gesture that follows a lost duel.</summary>
    public void Rue()
    {
        m_HasJustLost = true;
        Play(State.Click, PlayerAnimationData.GetAnimation("rue"));
    }

    public void Win() => Play(State.Win, PlayerAnimationData.GetAnimation(AnimationType.win));
}
