/// <summary>
/// The gun in the player's own hands, at the fight page's gun anchor: aiming, recoil, changing guns, buff colours, hologram, sounds. It
/// decides nothing; input and the fight's records tell it what happens.
/// </summary>
public sealed partial class BattleWeaponView : Component
{
    public const string AimSpeed = "AimSpeed";

    /// <summary>Guns may have one of their own, with their number behind it.</summary>
    const string Kick = "RecoilStart";

    static readonly Dictionary<string, string> s_changeSounds = new()
    {
        ["1001001"] = "duel_clip_insertion_revolver1_a.ogg",
        ["1002001"] = "duel_clip_insertion_pistol1_a.ogg",
        ["1003001"] = "duel_clip_insertion_shotgun1_a.ogg",
        ["1004001"] = "duel_clip_insertion_rifle1_a.ogg",
        ["1005001"] = "duel_clip_insertion_smg1_a.ogg",
    };

    public GunPicture m_GunImg = null!;
    public Transform m_FirePoint = null!, m_ShellPoint = null!, m_TxtPoint = null!;

    /// <summary>The gun fades to half as soon as it has appeared.</summary>
    [NonSerialized] public bool ShowAndSubTransparent;
    [NonSerialized] public BattleWeapon weaponData = null!;

    readonly StandardSpeeds m_Speeds = new();
    Animator m_Animator = null!;
    QOAnimator? m_QoAnimator;
    float m_StartAimBaseDt, m_EndAimBaseDt;
    bool m_HasRecoilClip, m_IsRecoiling, m_IsStopAim;

    public GunResReferenceSelf GunResReference { get; set; } = null!;
    public Transform FirePoint => m_FirePoint;
    public Transform ShellPoint => m_ShellPoint;
    public Transform TxtPoint => m_TxtPoint;

    protected override void Awake()
    {
        m_Animator = GetComponent<Animator>()!;
        m_QoAnimator = GetComponent<QOAnimator>();
        foreach (var clip in m_Animator.Clips)
        {
            if (clip.Name == "AimStart") m_StartAimBaseDt = clip.Length * 1000;
            if (clip.Name == "AimEnd") m_EndAimBaseDt = clip.Length * 1000;
            if (clip.Name == Kick) m_HasRecoilClip = true;
        }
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
        App.AudioPlayer.PlaySound(s_changeSounds.GetValueOrDefault(weaponData.levelConfig.weaponId, ""));
    }

    public void PlayHideGun(Action? cb)
    {
        TransparentFade(TransparentType.kNonTransparent, false, 1);
        if (HasAnimator()) m_QoAnimator!.PlayAndOnComplete("GunChange1", cb);
    }

    bool HasAnimator()
    {
        if (m_QoAnimator == null) LogUtil.Error(this, "要使用m_QoAnimator");
        return m_QoAnimator != null;
    }

    /// <summary>For a view that serves again.</summary>
    public void ResetView()
    {
        HideHologram();
        (m_IsRecoiling, m_IsOpen, m_Next, m_Case) = (false, false, null, null);
        LeaveBolt();
        m_Animator.Play("AimEnd", 0, 1);
        m_Animator.Advance(0);
    }

    /// <param name="duration">Milliseconds; 0 without a sight.</param>
    public void StartAim(float duration)
    {
        m_Speeds.TryAddStandardSpeed(m_Animator, AimSpeed, m_StartAimBaseDt, duration);
        if (m_IsClicking && IsShowing(Closing)) PlayEndReloadAudio();
        Take("AimStart");
        m_IsStopAim = false;
    }

    /// <summary>The gun is lowered once a last shot's recoil has ended.</summary>
    public void StopAim(float duration)
    {
        m_IsStopAim = true;
        m_Speeds.TryAddStandardSpeed(m_Animator, AimSpeed, m_EndAimBaseDt, duration);
        PlayStopFireAudio();
    }

    public void ResetAim() => m_Animator.SetTrigger("AimReset");

    protected override void Update()
    {
        KeepUpWithRules();
        CloseWhenLoaded();
        FillWhenOpen();
        ShowNext();
        if (!m_IsStopAim || m_IsRecoiling) return;
        // A gun that is being loaded is lowered by that.
        if (!m_IsOpen && !IsShowing(Closing)) Take("AimEnd");
        m_IsStopAim = false;
    }

    /// <summary>A gun that fires is shut, whatever was seen of it before.</summary>
    /// <param name="lastShoot">The shot that ends the fight.</param>
    public void StartRecoil(bool lastShoot)
    {
        if (lastShoot)
        {
            LeaveBolt();
            m_Animator.Play("LastRecoilStart");
            m_IsRecoiling = true;
        }
        else if (m_HasRecoilClip) m_Animator.Play(HasClip(Kick) ? ClipOf(Kick) : Kick);
    }

    // The recoil states call these at their end.
    void OnRecoilAnimEnd() => m_IsRecoiling = false;

    void OnLastRecoilAnimEnd()
    {
        LogUtil.Instance?.Log("OnLastRecoilAnimEnd");
        m_IsRecoiling = false;
        TransparentFade(TransparentType.kTransparent, true, 0.1f);
    }

    public void UpdateAnimSpeed(float speed) => m_Speeds.SetAttackSpeed(m_Animator, speed);
}
