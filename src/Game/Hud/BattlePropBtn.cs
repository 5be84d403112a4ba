using System.Globalization;

/// <summary>
/// A button that uses a prop. Layer 1 of its animator shows the slot (empty, locked, unlocked), layer 0 what the prop does (idle, casting,
/// count-down). Reload and dodge are such buttons, too. Times are counted in logic frames.
/// </summary>
public sealed class BattlePropBtn : Component
{
    public List<Image> m_Icons = [];
    public Label m_CDLabel = null!;
    public Image m_PgrsCd = null!, m_PgrsCast = null!;

    /// <summary>An effect that moves along with the end of the shrinking casting ring.</summary>
    public Transform? m_PgrsCastEff;

    /// <summary>The text that says when a locked slot opens. All buttons share it.</summary>
    public SceneObject? m_LockedTxt;

    const string Empty = "PropBtnEmpty", Locked = "PropBtnLocked", Unlocked = "PropBtnUnlocked";

    QOAnimator m_QoAnimator = null!;
    TransparentFader m_Fader = null!;
    BattleWorldView? m_WorldView;
    BattleProperty? m_Prop;
    Action? m_FnUpdateStatus;
    int m_SavedLeftCd = -1;

    /// <summary>The animator state for the slot: empty, locked or unlocked.</summary>
    string m_Slot = Empty;

    public BattleProperty? Prop => m_Prop;

    /// <summary>
    /// Whether the player has brought the prop along, unlike reload and dodge. Those two are ready so often that no sound tells it.
    /// </summary>
    bool IsCarried => m_Prop!.useIndex < BattleMainUI.ReloadProp;

    bool IsBomb => m_Prop is { propConf.subType: BattlePropSubType.BombProp };

    protected override void Awake()
    {
        m_QoAnimator = GetComponent<QOAnimator>()!;
        m_Fader = new(this);
    }

    protected override void OnEnable()
    {
        GetComponent<HoldButton>()?.HandlerRegister(OnHold, OnRelease, OnClick);
        if (m_WorldView == null || m_Slot == Unlocked) return;
        m_QoAnimator.ResetToDefault();
        ShowSlot(m_Slot);
    }

    public void Init(BattleWorldView worldView, BattleProperty? prop, bool isPropUnlocked)
    {
        m_WorldView = worldView;
        m_Prop = prop;
        m_FnUpdateStatus = null;
        m_QoAnimator.ResetToDefault();
        if (GetComponent<Button>() is { } button) button.Enabled = true;
        GetComponent<ButtonKey>()?.WaitForRelease(IsBomb);   // a bomb's range is seen while the key is held
        if (prop == null)
        {
            ShowSlot(Empty);
            return;
        }
        SetIcons(prop);
        ShowSlot(isPropUnlocked ? Unlocked : Locked);
        if (isPropUnlocked) FollowStatus(prop.status);
    }

    void ShowSlot(string kind)
    {
        m_Slot = kind;
        m_QoAnimator.Play(kind, 1);
        Object.GetOrAddComponent<CanvasGroup>().BlocksPointer = kind != Empty;   // an empty slot isn't seen, so a finger there is meant to aim
    }

    void SetIcons(BattleProperty prop)
    {
        if (m_Icons.Count == 0) return;
        var sprite = App.GameResManager.GetInstSprite($"{Assets.Root}Textures/PropIcon/icon_{prop.levelConf.resId}.png");
        foreach (var icon in m_Icons) icon.Sprite = sprite;
    }

    void FollowStatus(BattlePropStatus status)
    {
        switch (status)
        {
            case BattlePropStatus.Idle:
                m_FnUpdateStatus = UpdateIdle;
                PlayIdle();
                break;
            case BattlePropStatus.Entering:
                m_FnUpdateStatus = UpdateIdle;
                break;
            case BattlePropStatus.Casting:
                m_FnUpdateStatus = UpdateCasting;
                PlayCast();
                break;
            case BattlePropStatus.CountDown:
                m_FnUpdateStatus = UpdateCountDown;
                PlayCountdown();
                break;
        }
        // Refreshes the button at once. Otherwise it would show the end of its last count-down for one frame.
        if (status is BattlePropStatus.Casting or BattlePropStatus.CountDown) UpdateStatus();
    }

    /// <summary>Names the button after its slot. Guides find it by this name or by the keys of its flags.</summary>
    public void SetIndex(int index)
    {
        if (index == 0 && GetComponent<WeakGuideFlag>() is { } weak) weak.SetKey("5403003");
        if (GetComponent<GuideFlag>() is { } flag) flag.SetKey($"Battle_MainUI_PropBtn_Index_{index + 1}");
        Object.Name = $"PropBtn_{index + 1}";
        GetComponent<ButtonKey>()?.SetKey($"{index + 1}");
    }

    /// <summary>Called in each drawn frame of a running fight.</summary>
    public void UpdateStatus() => m_FnUpdateStatus?.Invoke();

    void UpdateIdle()
    {
        if (m_Prop!.status is BattlePropStatus.Casting or BattlePropStatus.CountDown) FollowStatus(m_Prop.status);
    }

    void UpdateCasting()
    {
        int end = m_Prop!.GetCastEndFrameId, left = end - m_WorldView!.World.FrameId;
        if (left < 0)
        {
            FollowStatus(BattlePropStatus.CountDown);
            return;
        }
        m_PgrsCast.FillAmount = (float)left / Math.Max(1, end - m_Prop.castFrameId);
        if (m_PgrsCastEff != null) m_PgrsCastEff.LocalEuler = new(0, 0, 90 + (m_PgrsCast.FillAmount - 1) * 360);
    }

    void UpdateCountDown()
    {
        int end = m_Prop!.GetCdEndFrameId, left = end - m_WorldView!.World.FrameId;
        if (left < 0)
        {
            m_SavedLeftCd = -1;
            FollowStatus(BattlePropStatus.Idle);
            if (IsCarried) App.AudioPlayer.PlaySound("duel_prop_ready.ogg");
            return;
        }
        float seconds = left * BattleModel.m_LogicFrameTime / 1000f;
        if (seconds < 1) m_CDLabel.Text = seconds.ToString("#0.0", CultureInfo.InvariantCulture);
        else if ((int)seconds != m_SavedLeftCd) m_CDLabel.Text = (m_SavedLeftCd = (int)seconds).ToString(CultureInfo.InvariantCulture);
        m_PgrsCd.FillAmount = 1 - (float)left / Math.Max(1, end - m_Prop.countDownFrameId);
    }

    public void PlayIdle()
    {
        m_QoAnimator.Play("PropBtnIdle");
        if (m_WorldView is not { IsDark: true }) App.EventManager.Fire("Battle:BattlePropCanUse", Object.Name);
    }

    /// <summary>
    /// Tells the guides that the prop is ready. Called when the player sees the fight again, because the prop may have become ready while the screen
    /// was dark.
    /// </summary>
    public void TellReady()
    {
        if (m_FnUpdateStatus != null && m_Prop!.status == BattlePropStatus.Idle) PlayIdle();
    }

    public void PlayCast() => m_QoAnimator.Play("PropBtnCast");

    public void PlayCountdown() => m_QoAnimator.Play("PropBtnCd");

    /// <summary>Opens a locked slot. Its button is fully visible then, even if the others are faint.</summary>
    public void PlayOpen()
    {
        if (m_Slot != Locked) return;
        ShowSlot(Unlocked);
        m_QoAnimator.Play("PropBtnOpen");
        TransparentFade(TransparentType.kNonTransparent, true);
    }

    public void TransparentFade(TransparentType transparentType, bool anim) => m_Fader.TransparentFade(transparentType, anim);

    void OnHold()
    {
        if (m_Prop is not { status: BattlePropStatus.Idle } prop || !IsBomb) return;
        string key = prop.levelConf.effectList[0].ToString(CultureInfo.InvariantCulture);
        if (App.GameConfigManager.GetConfigValue<TblBombProp>(key) is { } bomb) m_WorldView!.ShowBombRange(bomb.affectRange);
    }

    void OnRelease()
    {
        if (m_Prop is { status: BattlePropStatus.Idle }) m_WorldView!.HideBombRange();
    }

    void OnClick()
    {
        if (m_Prop is { status: BattlePropStatus.Idle }) m_WorldView!.OnClickUseProp(m_Prop.useIndex);
        else if (m_Prop is { status: BattlePropStatus.Locked } && m_LockedTxt != null)
        {
            m_LockedTxt.GetComponent<ToastView>()?.RefreshContent(App.LocalizeManager.GetText("battle_slot_locked", m_Prop.useIndex + 1));
            m_LockedTxt.PlayState("TxtTips_click");
        }
    }

    public void PlayClick() { }
    public void ChangeLeft(string serverId, Vector3 pos) { }
    public void ChangeRight(string serverId, Vector3 pos) { }
    public void PlayAnimation(string aniName, Action? cb) { }
    public void MoveProp(string serverId, Vector3 pos, Action? callback) { }
    public void ShowPropBg() { }
}
