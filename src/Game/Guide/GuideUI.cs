/// <summary>The page that shows the current step of a guide, on top of the game's other pages.</summary>
public sealed partial class GuideUI : BaseUI
{
    const int NoTimer = int.MinValue;
    const string Views = Assets.Root + "UserGuide/";

    /// <summary>Parents of what the page shows, from bottom to top: the dark layer and the highlight, the target, bubbles and hands.</summary>
    public Transform m_MaskNode = null!, m_UpNode = null!, m_GuideNode = null!;
    public UiRect m_Dark = null!;
    public SceneObject m_ScreenButton = null!, m_SkipNode = null!;
    public Label m_SkipBgTxt = null!, m_SkipFrTxt = null!;

    TblUserGuide m_GuideData = null!;
    TblUserGuideStep m_GuideStepData = null!;
    DialogExplainView? m_DialogExplainView;
    TextDialog? m_TextDialog;
    ToolingExplainView? m_ToolingExplainView;
    int m_JumpTimerHander = NoTimer;
    long m_GuideStartTime = -1;
    float m_HeldSeconds;

    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;

    /// <summary>A step that doesn't block the player ends when another page opens, because it would lie over that page.</summary>
    protected override void OnEnable() => this.Hear("Gb:GuideBOpenPage", args =>
    {
        if (m_GuideStepData is { notForce: true } && args is [string page, ..] && GuideManager.LeadsAway(page)) Finish();
    });

    protected override Promise WillOpen(object?[] param)
    {
        if (param is [TblUserGuide guide, TblUserGuideStep step])
        {
            if (!App.GuideManager.IsInSight(step)) return PromiseUtil.Rejected(new OperationCanceledException("what it points at has gone"));
            (m_GuideData, m_GuideStepData) = (guide, step);
            UpdateGuideView(true);
        }
        else LogUtil.Error("guide ui param error! ");
        return base.WillOpen(param);
    }

    /// <summary>Shows another step. If it has the same kind, target and picture as the one before, only the text changes.</summary>
    public void SetData(TblUserGuide guide, TblUserGuideStep step)
    {
        var last = m_GuideStepData;
        bool goesOn = m_Settling == 0 && step.stepType == last.stepType && step.picId == last.picId
            && (string.IsNullOrEmpty(step.targetId) || step.targetId == last.targetId);
        if (!goesOn) Clear();
        (m_GuideData, m_GuideStepData) = (guide, step);
        UpdateGuideView(!goesOn);
    }

    void UpdateGuideView(bool isNew)
    {
        if (isNew) SetGuideTarget();
        else if (m_Target != null) m_Target.OnClickAction = OnClickGuideButton;
        var kind = m_GuideStepData.stepType;
        // Text and click steps need a target. If it's missing, a tap anywhere on the screen ends the step.
        bool lost = kind is GuideViewType.kText or GuideViewType.kClick && m_GuideMaskImage == null;
        if (lost) LogUtil.Error("guide step without target:", m_GuideStepData.serverId);
        m_ScreenButton.SetActive(lost || kind is GuideViewType.kDialog or GuideViewType.kExplain or GuideViewType.kScreenText);
        switch (kind)
        {
            case GuideViewType.kDialog: ShowDialogExplainView(); break;
            case GuideViewType.kText when !lost: ShowTextDialogView(); break;
            case GuideViewType.kClick when !lost: ShowGuideHandView(); break;
            case GuideViewType.kExplain: ShowToolingExplainView(); break;
            case GuideViewType.kScreenText or GuideViewType.kText: ShowScreenText(); break;
        }
        SetSkipNode();
        SetAutoNextStep();
        SetForceGuide();
        m_GuideStartTime = Now;
    }

    void SetForceGuide()
    {
        m_MaskNode.Object.SetActive(!m_GuideStepData.notForce);
        m_Dark.OffsetMax = new(m_Dark.OffsetMax.X, BannerHeight > 0 ? -BannerHeight : -m_Dark.OffsetMin.Y);
    }

    /// <summary>The height of the fight's warning banner, or 0. The page leaves the banner free, because the step may be about it.</summary>
    static float BannerHeight => WorldRoot.Instance.FightWorld?.BattleView.MainUi.OrNull()?.WarningHeight ?? 0;

    /// <summary>
    /// Places the skip button in the upper corner that the target leaves free. Steps that don't block the player have none: it could be in the way.
    /// </summary>
    void SetSkipNode()
    {
        bool skips = m_GuideData.skip && !m_GuideStepData.notForce;
        m_SkipNode.SetActive(skips);
        if (!skips) return;
        foreach (var text in (Label[])[m_SkipBgTxt, m_SkipFrTxt]) text.SetKey("brawl_choose_skip");
        var skip = m_SkipNode.Rect;
        float fromSide = 4 + skip.Width / 2;
        bool isTaken = m_GuideMaskImage != null && WorldRoot.Instance.UICamera.WorldToViewport(m_GuideMaskImage.Rect.Position) is { X: > 0.5f, Y: > 0.8f };
        skip.AnchoredPosition = new(isTaken ? fromSide - Rect.Width : -fromSide, -(8 + skip.Height / 2) - BannerHeight);
    }

    void SetAutoNextStep()
    {
        Cancel(ref m_JumpTimerHander);
        if (m_GuideStepData.jumpTimer < 1) return;
        m_JumpTimerHander = App.TimeManager.OnceTimer(m_GuideStepData.jumpTimer / 1000f, () =>
        {
            if (m_JumpTimerHander == NoTimer) return;
            m_JumpTimerHander = NoTimer;
            OnClickGuideButton();
        });
    }

    static void Cancel(ref int timer)
    {
        if (timer != NoTimer) App.TimeManager.Remove(timer);
        timer = NoTimer;
    }

    T NewView<T>(string name, Transform parent) where T : Component
    {
        var view = App.GameResManager.GetInstGameObject($"{Views}{name}.prefab")!;
        view.Transform.SetParent(parent, keepWorld: false);
        return view.GetComponent<T>()!;
    }

    void ShowDialogExplainView()
    {
        if (m_DialogExplainView != null)
        {
            m_DialogExplainView.RefreshData(m_GuideStepData);
            return;
        }
        m_DialogExplainView = NewView<DialogExplainView>("DialogExplain", m_GuideNode);
        m_DialogExplainView.SetData(m_GuideStepData);
        m_DialogExplainView.Show();
    }

    void ShowToolingExplainView()
    {
        if (m_ToolingExplainView != null) m_ToolingExplainView.RefreshData(m_GuideStepData);
        else (m_ToolingExplainView = NewView<ToolingExplainView>("ToolingExplain", m_GuideNode)).SetData(m_GuideStepData);
    }

    /// <summary>Closes the bubble, and opens it again with the new step's text.</summary>
    void SayNext()
    {
        var (bubble, step) = (m_TextDialog!, m_GuideStepData);
        bubble.Hide(() =>
        {
            if (step.stepType == GuideViewType.kScreenText && step.textPos is [int x, int y]) bubble.Transform.LocalPosition = new(x, y, 0);
            bubble.SetMessage(step);
            bubble.Show();
        });
    }

    void ShowScreenText()
    {
        if (m_TextDialog != null)
        {
            SayNext();
            return;
        }
        m_TextDialog = NewView<TextDialog>("TextDialog", m_GuideNode);
        if (m_GuideStepData.textPos is [int x, int y]) m_TextDialog.Transform.LocalPosition = new(x, y, 0);
        m_TextDialog.SetAlpha(0);
        m_TextDialog.SetMessage(PivotPointToType.kNone, PivotPointToType.kNone, m_GuideStepData);
        GuidePlaces.ShowSoon(m_TextDialog);
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnSkip")
        {
            App.GuideManager.SkipGuide();
            App.GuideManager.CloseGuideUI();
        }
        else if (button.Object.Name == "ScreenButton" && Now - m_GuideStartTime > m_GuideStepData.delayFinishTime) ScreenClick();
    }

    protected override void Update()
    {
        if (m_Target is { IsHomeless: true })
        {
            Finish();
            return;
        }
        FollowWindow();
        const float isHeld = 0.25f;
        m_HeldSeconds = EndsWithHeldFinger ? m_HeldSeconds + Time.RealDelta : 0;
        if (m_HeldSeconds <= isHeld) return;
        m_HeldSeconds = float.NegativeInfinity;
        ScreenClick();
    }

    /// <summary>
    /// Steps that a tap anywhere ends also end when a finger is held down, because one of them says "Hold anywhere". The fight then goes on with that
    /// finger. If the finger has been down since before the step, the player first gets the time to read.
    /// </summary>
    bool EndsWithHeldFinger
    {
        get
        {
            const int timeToRead = 3000;
            long shown = Now - m_GuideStartTime;
            return m_ScreenButton.ActiveSelf && shown > m_GuideStepData.delayFinishTime && (m_ScreenButton.GetComponent<Button>() is { IsPressed: true }
                || shown > timeToRead && Input.Touches.Count > 0);
        }
    }

    void ScreenClick()
    {
        switch (m_GuideStepData.stepType)
        {
            case GuideViewType.kDialog: m_DialogExplainView?.ScreenClickAction(); break;
            case GuideViewType.kExplain: m_ToolingExplainView?.ScreenClickAction(); break;
            default:
                m_TextDialog?.Hide(null);
                Finish();
                break;
        }
    }

    /// <summary>Ends the step because its target was pressed or its time is over. Returns false if it's too early for that.</summary>
    public bool OnClickGuideButton()
    {
        LogUtil.Instance?.Log("OnClickGuideButton: frameCount:", Time.Frame);
        if (Now - m_GuideStartTime < m_GuideStepData.delayFinishTime) return false;
        Finish();
        return true;
    }

    void Finish()
    {
        if (m_GuideStepData.closeGuideUI) App.GuideManager.CloseGuideUI();
        else App.EventManager.Fire("Gb:GuideFinishStep", m_GuideStepData.serverId);
    }

    /// <summary>Called before the page closes. Removes what it shows and reports that the step is over.</summary>
    public void ClearGuide()
    {
        Clear();
        LogUtil.Instance?.Log("WillClose: frameCount:", Time.Frame);
        App.EventManager.Fire("Gb:GuideFinishStep", m_GuideStepData.serverId);
    }

    void Clear()
    {
        foreach (var view in new Component?[] { m_DialogExplainView, m_TextDialog, m_ToolingExplainView, m_GuideMaskImage, m_GuideHandView })
            if (view.Alive()) SceneObject.Destroy(view.Object);
        (m_DialogExplainView, m_TextDialog, m_ToolingExplainView, m_GuideMaskImage, m_GuideHandView) = (null, null, null, null, null);
        Cancel(ref m_HitTimerHander);
        Cancel(ref m_JumpTimerHander);
        m_Target?.ResetParent();
        m_Target = null;
    }
}
