/// <summary>
/// Shows a hint on its object, a bubble or a hand, that doesn't block the player. It comes only a few times, and never during a guide.
/// </summary>
public sealed class WeakGuideFlag : Component
{
    enum WeakGuideState { kNone, kPreStart, kRunning }

    /// <summary>The first part of the key under which the device counts how often a hint was shown. The hint's id follows.</summary>
    const string m_WeakGuideStr = "WpjN#vR$d7sZYq4k";

    /// <summary>Seconds until the hint disappears. A player who hasn't read it by then won't read it.</summary>
    const float LongEnough = 6;

    public string m_GuideServerId = "";

    /// <summary>The button that hides the hint when pressed. By default the object's own one.</summary>
    public Button? m_Button;

    /// <summary>The parent of the hint. By default the object itself.</summary>
    public Transform? m_Parent;

    TblWeakGuideStep? m_GuideStep;
    SceneObject? m_GuideGameobject;
    WeakGuideState m_WeakGuideState;
    bool m_HadInit, m_Listens, m_SetKey;

    public void SetParent(Transform parent) => m_Parent = parent;

    public void SetKey(string id)
    {
        m_SetKey = true;
        m_GuideServerId = id;
        OnEnable();
    }

    protected override void OnEnable()
    {
        if (m_GuideServerId.Length == 0 || !IsActiveAndEnabled) return;
        if (!m_HadInit) m_GuideStep = App.GameConfigManager.GetConfigValue<TblWeakGuideStep>(m_GuideServerId);
        m_HadInit = true;
        if (!CheckCount()) return;
        Listen();
        LogUtil.Instance?.Log(Object.Name);
        ShowWeakGuide();
    }

    protected override void OnDisable()
    {
        SceneObject.Destroy(m_GuideGameobject);
        m_GuideGameobject = null;
        m_WeakGuideState = WeakGuideState.kNone;
        if (m_SetKey) m_GuideServerId = "";
        m_SetKey = false;
    }

    protected override void OnDestroy() => m_HadInit = false;

    void Listen()
    {
        if (m_Listens) return;
        m_Listens = true;
        m_Button ??= GetComponent<Button>();
        if (m_Button != null) this.Hear(m_Button.Click, OnClickButtonAction);
        this.Hear("Gb:GuideStart", GuideStart);
        this.Hear("Gb:GuideFinish", GuideFinish);
        this.Hear("Main:LevelUpdate", LevelUpdate);
        WhenDisabled(() => m_Listens = false);
    }

    void OnClickButtonAction()
    {
        if (CheckLevel()) NeverAgain();
        HideWeakGuide();
    }

    void GuideStart(object?[] args) => HideWeakGuide();

    void GuideFinish(object?[] args)
    {
        if (CheckCount()) ShowWeakGuide();
    }

    void LevelUpdate(object?[] args)
    {
        if (CheckLevel() && CheckCount()) ShowWeakGuide();
        else HideWeakGuide();
    }

    string CountKey => m_WeakGuideStr + m_GuideStep!.serverId;

    bool CheckCount() => m_GuideStep != null && (m_GuideStep.repeatCount == -1 || UserStorage.GetInt(CountKey) < m_GuideStep.repeatCount);

    bool CheckLevel() => m_GuideStep != null && GuideTriggerCondition.IsLevelWithin(m_GuideStep.userLevel1, m_GuideStep.userLevel2);

    /// <summary>Whether the condition in the table is met. "HadSkill" demands a fight in which the player has a skill.</summary>
    bool CheckCondition() => m_GuideStep!.stepTriggerEnum != "HadSkill"
        || WorldRoot.Instance.FightWorld?.BattleView.SelfElemData?.carryProps?.Exists(prop => prop != null) is true;

    void ShowWeakGuide()
    {
        if (App.GuideManager.HadGuideRunning || m_GuideStep == null || !CheckLevel() || !CheckCondition()) return;
        if (m_WeakGuideState != WeakGuideState.kNone) return;
        m_WeakGuideState = WeakGuideState.kPreStart;
        Action? show = m_GuideStep.stepType switch
        {
            GuideViewType.kText => ShowTextDialogView,
            GuideViewType.kClick => ShowGuideHandView,
            _ => null,
        };
        if (show != null)
            this.After(m_GuideStep.delayShowTime / 1000f, () => ShowWhenFree(show));
        AddRepeatCount();
    }

    /// <summary>Whether news, flying gains or another page may cover the hint in the lobby. News comes only on the home page.</summary>
    bool IsCovered => Object.GetComponentInParent<SidePageBase>() != null
        ? App.GameUIManager is { IsRootInFront: false } or { HasGainsToShow: true }
        : Object.GetComponentInParent<MainUIBackPopQueue>() is { IsBusy: true } or { IsHomeStill: false };

    /// <summary>Waits until the player can see the hint's place. A hint on a skill's button also waits until the skill is ready.</summary>
    void ShowWhenFree(Action show)
    {
        if (m_WeakGuideState != WeakGuideState.kPreStart) return;
        if (IsCovered || GetComponent<BattlePropBtn>() is { Prop.status: not BattlePropStatus.Idle })
            this.After(0.3f, () => ShowWhenFree(show));
        else show();
    }

    void AddRepeatCount()
    {
        if (m_GuideStep!.repeatCount != -1) UserStorage.SetInt(CountKey, UserStorage.GetInt(CountKey) + 1);
    }

    /// <summary>Stops the hint for good, because the player has followed it or had the time to read it.</summary>
    void NeverAgain()
    {
        if (m_GuideStep!.repeatCount != -1) UserStorage.SetInt(CountKey, m_GuideStep.repeatCount);
    }

    SceneObject NewHint(string path)
    {
        m_WeakGuideState = WeakGuideState.kRunning;
        m_GuideGameobject = App.GameResManager.GetInstGameObject(path)!;
        m_GuideGameobject.Transform.SetParent(m_Parent ?? Transform, keepWorld: false);
        var shown = m_GuideGameobject;
        this.After(LongEnough, () =>
        {
            if (m_GuideGameobject != shown) return;
            if (m_GuideStep!.stepType == GuideViewType.kText && !IsCovered) NeverAgain();
            HideWeakGuide();
        });
        return m_GuideGameobject;
    }

    void ShowTextDialogView()
    {
        var bubble = NewHint(TextDialog.Path).GetComponent<TextDialog>()!;
        var step = m_GuideStep!;
        GuidePlaces.PutBubble(bubble, Transform.Position, Rect.Pivot.Y, Rect.Height, step.textPos,
            (side, direction) => bubble.SetMessage(side, step.bubbleDir switch
            {
                0 => direction,
                -1 => PivotPointToType.kLeft,
                _ => PivotPointToType.kRight,
            }, step));
        LogUtil.Instance?.Log("ShowTextDialogView name:", Object.Name);
    }

    void ShowGuideHandView()
    {
        var hand = NewHint(GuideHandView.Path).GetComponent<GuideHandView>()!;
        hand.StandOff(MathF.Min(Rect.Width, Rect.Height) / 2);   // the hand stays for seconds and must not cover what the player should press
        GuidePlaces.ShowHand(hand, GuidePlaces.CenterOf(Rect), m_GuideStep!.handPos is [int x, int y] ? new Vector3(x / 100, y / 100, 0) : default);
        LogUtil.Instance?.Log("ShowGuideHandView name:", Object.Name);
    }

    public void HideWeakGuide()
    {
        if (m_GuideGameobject == null || m_WeakGuideState != WeakGuideState.kRunning)
        {
            m_WeakGuideState = WeakGuideState.kNone;
            return;
        }
        if (m_GuideGameobject.GetComponent<GuideHandView>() is { } hand) hand.Hide(Gone);
        else m_GuideGameobject.GetComponent<TextDialog>()?.Hide(Gone);
    }

    void Gone()
    {
        if (m_WeakGuideState != WeakGuideState.kRunning) return;
        SceneObject.Destroy(m_GuideGameobject);
        m_GuideGameobject = null;
        m_WeakGuideState = WeakGuideState.kNone;
    }
}
