using static GunPosture;

/// <summary>
/// The gun in the player's own hands, with its movements, glow, hologram and sounds. It decides nothing: input and the fight's records tell it what
/// happens.
/// </summary>
public sealed partial class BattleWeaponView : Component
{
    public const string AimSpeed = "AimSpeed";

    const string Kick = "RecoilStart", LastKick = "LastRecoilStart";

    public GunPicture m_GunImg = null!;
    public Transform m_FirePoint = null!, m_ShellPoint = null!, m_TxtPoint = null!;

    /// <summary>Whether the gun becomes half transparent as soon as it has appeared.</summary>
    [NonSerialized] public bool ShowAndSubTransparent;
    [NonSerialized] public BattleWeapon weaponData = null!;

    readonly StandardSpeeds m_Speeds = new();
    Animator m_Animator = null!;
    QOAnimator? m_QoAnimator;

    public GunResReferenceSelf GunResReference { get; set; } = null!;
    public Transform FirePoint => m_FirePoint;
    public Transform ShellPoint => m_ShellPoint;
    public Transform TxtPoint => m_TxtPoint;

    protected override void Awake()
    {
        m_Animator = GetComponent<Animator>()!;
        m_QoAnimator = GetComponent<QOAnimator>();
    }

    public void InitWithWeaponData(BattleWeapon data, bool NeedAni)
    {
        weaponData = data;
        m_GunImg.Load(data.clothPartId);
        Place(m_FirePoint, m_GunImg.Muzzle);
        Place(m_ShellPoint, m_GunImg.Shell);
        Place(m_TxtPoint, m_GunImg.Text);
        ShowAndSubTransparent = false;
        if (NeedAni) PlayShowGun();
    }

    static void Place(Transform point, Vector2 at) => point.LocalPosition = new(at, 0);

    public void PlayShowGun()
    {
        TransparentFade(TransparentType.kNonTransparent, false, 1);
        if (!HasAnimator()) return;
        m_QoAnimator!.PlayAndOnComplete("GunChange2", () =>
        {
            if (ShowAndSubTransparent) TransparentFade(TransparentType.kSubTransparent, true, 1);
        });
        LogUtil.Instance?.Log("weaponData.levelConfig.weaponId:", weaponData.levelConfig.weaponId);
        App.AudioPlayer.PlaySound(weaponData.config.changeSound);
    }

    public void PlayHideGun(Action? cb)
    {
        TransparentFade(TransparentType.kNonTransparent, false, 1);
        if (HasAnimator()) m_QoAnimator!.PlayAndOnComplete("GunChange1", cb);
    }

    bool HasAnimator()
    {
        if (m_QoAnimator == null) LogUtil.Error(this, "要使用m_QoAnimator");   // "it needs m_QoAnimator"
        return m_QoAnimator != null;
    }

    /// <summary>Called before the view is used again, for example in the next round of a brawl.</summary>
    public void ResetView()
    {
        HideHologram();
        (m_At, m_Wanted, m_Case) = (Lowered, Lowered, null);
        LeaveBolt();
        m_Animator.Play("AimEnd", 0, 1);
        m_Animator.Advance(0);
    }

    /// <param name="duration">Milliseconds. 0 for a gun without a sight, whose animation keeps its own speed.</param>
    public void StartAim(float duration)
    {
        m_Speeds.TryAddStandardSpeed(m_Animator, AimSpeed, LengthOf("AimStart") * 1000, duration);
        if (m_At is not (Lowered or Aimed)) PlayEndReloadAudio();   // raising an open gun closes it
        Want(Aimed);
    }

    /// <summary>Lowers the gun. One that is being loaded stays as it is, because it is lowered when loading ends.</summary>
    public void StopAim(float duration)
    {
        m_Speeds.TryAddStandardSpeed(m_Animator, AimSpeed, LengthOf("AimEnd") * 1000, duration);
        if (m_Wanted == Aimed) Want(Lowered);
        PlayStopFireAudio();
    }

    public void ResetAim() => m_Animator.SetTrigger("AimReset");

    protected override void Update()
    {
        if (weaponData == null) return;   // a preview's gun has no data
        KeepUpWithRules();
        // No record tells the end of a manual or an interrupted reload, so it is noticed here.
        if (IsLoading && weaponData.reload is { IsReloading: false }) Want(Lowered, Quick);
        GoOn();
    }

    /// <summary>Plays the kick of a shot. From then on the gun is shown closed, even if it was open before.</summary>
    /// <param name="lastShoot">Whether this shot ends the fight.</param>
    public void StartRecoil(bool lastShoot)
    {
        if (lastShoot) LeaveBolt();
        Begin(lastShoot ? LastKick : ClipOf(Kick));
    }

    // Called by the animator at the end of the kick of the fight's last shot.
    void OnLastRecoilAnimEnd()
    {
        LogUtil.Instance?.Log("OnLastRecoilAnimEnd");
        TransparentFade(TransparentType.kTransparent, true, 0.1f);
    }

    public void UpdateAnimSpeed(float speed) => m_Speeds.SetAttackSpeed(m_Animator, speed);
}
