using QoCore.Dc;

namespace Kx.Guide;

/// <summary>
/// One step of a guide. At its turn it waits for the page or event that its kind needs, then runs until the player has followed it or an event ends
/// it. It's skipped if the page in its `skipScene` is open. At its end it stops listening and unlocks touches.
/// </summary>
public abstract class BTActGuideStepNode : BTNode
{
    const string Home = "MainUI_Home";

    /// <summary>
    /// For how many seconds touches are locked while a step waits for a page. A page that the player has asked for opens within this time.
    /// </summary>
    const float OnItsWay = 0.6f;

    readonly Hearing m_Hearing = new();
    readonly TouchLock m_Touch = new();
    NodeResultType m_ResultType = NodeResultType.kFail;
    bool m_WaitsForPage;
    float m_LockedAt;

    protected GuideData m_GuideData = null!;
    protected GuideStepData m_GuideStepData = null!;
    protected bool m_CurActRunning;

    /// <summary>Set when the page or event for which the step waits has come.</summary>
    protected bool m_EnterFinish;

    public override BTNodeType NodeType => BTNodeType.kAction;

    protected TblUserGuideStep Step => m_GuideStepData.userGuideStepConfig;

    protected bool IsRunning => m_ResultType == NodeResultType.kRunning;

    /// <summary>Whether it's this step's turn, but the page or event that it needs hasn't come yet.</summary>
    bool IsWaiting => m_CurActRunning && m_ResultType == NodeResultType.kFail;

    public bool IsEnded => m_ResultType == NodeResultType.kSuccess;

    protected virtual bool HasGate => m_WaitsForPage;

    public void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        (m_GuideData, m_GuideStepData) = (guideData, guideStepData);
        Subscribe();
    }

    /// <summary>Registers the events for which the step waits or with which it ends. Done for all steps when the guide begins.</summary>
    protected virtual void Subscribe() { }

    /// <summary>Listens to the event until the step ends.</summary>
    protected void Listen(string eventName, NoticeHandler handler) => m_Hearing.Hear(eventName, handler);

    /// <summary>Calls the handler with the event's first argument, but only while it's this step's turn.</summary>
    protected void ListenWhileCurrent(string eventName, Action<string> handler) => Listen(eventName, args =>
    {
        if (m_CurActRunning) handler(args.Length > 0 ? args[0] as string ?? "" : "");
    });

    /// <summary>
    /// Makes the step wait until the event names this page or object. If the player returns to the home page instead, the guide is given up.
    /// </summary>
    /// <param name="what">Written to the log before each name that the event brings.</param>
    protected void WaitFor(string eventName, string name, string what = "GuideManager pageName:")
    {
        m_WaitsForPage = true;
        ListenWhileCurrent(eventName, told =>
        {
            LogUtil.Instance?.Log(what, told);
            m_EnterFinish |= told == name;
        });
        if (name != Home) ListenWhileCurrent("Gb:GuideOpenPage", page =>
        {
            if (page == Home && IsWaiting) PutOff();
        });
    }

    /// <summary>Waits for the side page that the step's kind names: "ToEquipPage", whose first word is "To", stands for "MainUI_Equip".</summary>
    protected void WaitForSidePage(string first) => WaitFor("Gb:GuideOpenPage", "MainUI_" + Step.stepTriggerEnum[first.Length..^"Page".Length]);

    /// <param name="beforeItsTurn">
    /// Whether the event also counts before this step's turn. It then ends the earlier step that the guide's page shows. If that page isn't open, the
    /// guide skips this step.
    /// </param>
    protected void EndWith(string eventName, Func<string, bool> isEnd, bool beforeItsTurn = false) => Listen(eventName, args =>
    {
        if (!beforeItsTurn && !m_CurActRunning || args.Length == 0 || args[0] is not string page) return;
        LogUtil.Instance?.Log("GuideManager ClosePageEventNotices:", page);
        if (isEnd(page)) FinishAction();
    });

    protected void EndWithPage(string name, bool beforeItsTurn = false) => EndWith("Gb:GuideBClosePage", page => page == name, beforeItsTurn);

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ResultType == NodeResultType.kFail && CheckRun()) Run();
        return IsEnded ? NodeResultType.kSuccess : NodeResultType.kRunning;
    }

    protected virtual bool CheckRun()
    {
        if (!m_CurActRunning) Start();
        m_CurActRunning = true;
        if (!IsSkipped())
        {
            if (!HasGate || m_EnterFinish) return true;
            if (m_Touch.IsHeld && Time.Now - m_LockedAt > OnItsWay) Lock(false);
            return false;
        }
        m_ResultType = NodeResultType.kSuccess;
        SkipByScene();
        return false;
    }

    /// <summary>Called when the step is skipped: touches needn't be locked any more.</summary>
    protected virtual void SkipByScene() => Lock(false);

    protected virtual bool IsSkipped() =>
        !string.IsNullOrEmpty(Step.skipScene) && (App.GuideManager.PageName == Step.skipScene || App.GuideManager.SubViewName == Step.skipScene);

    protected virtual void Start()
    {
        LogUtil.Instance?.Log("GuideManager step guide Start:", Step.serverId);
        Lock(m_WaitsForPage);
    }

    protected virtual void Run()
    {
        LogUtil.Instance?.Log("GuideManager step guide run:", Step.serverId);
        m_ResultType = NodeResultType.kRunning;
        Lock(false);
        GuideDc(true);
        Listen("Gb:GuideFinishStep", FinishGuideStep);
    }

    protected void ShowOverlay() => App.GuideManager.OpenGuideUI(m_GuideData, m_GuideStepData);

    protected void PutOff() => App.GuideManager.PutOff(m_GuideStepData);

    /// <summary>Ends the step, if necessary by closing the guide's page. If the step is still waiting, the guide is given up.</summary>
    protected void FinishAction()
    {
        if (IsWaiting) PutOff();
        else if (Step.closeGuideUI && App.GuideManager.GuideUI != null) App.GuideManager.CloseGuideUI();
        else SetEnd();
    }

    void FinishGuideStep(object?[] args)
    {
        if (args.Length != 1) LogUtil.Error("guide step node params error: " + Step.serverId);
        if (args.Length > 0 && args[0] as string == Step.serverId) SetEnd();
    }

    public virtual void SetEnd()
    {
        LogUtil.Instance?.Log("GuideManager Step SetEnd : ", Step.serverId);
        m_ResultType = NodeResultType.kSuccess;
        GuideDc(false);
        LetGo();
        App.GuideManager.StepIsOver(m_GuideStepData);
    }

    void LetGo()
    {
        m_Hearing.End();
        m_EnterFinish = false;
        Lock(false);
    }

    /// <summary>Locks or unlocks touches. A second lock of the same step has no effect.</summary>
    protected void Lock(bool on)
    {
        if (on == m_Touch.IsHeld) return;
        m_LockedAt = Time.Now;
        if (on) m_Touch.Take();
        else m_Touch.Free();
    }

    /// <summary>Does the work some time later and then unlocks touches, unless the step is over by then.</summary>
    protected void RunLater(Action work, float seconds = 0.5f)
    {
        var step = m_GuideStepData;
        App.TimeManager.OnceTimer(seconds, () =>
        {
            if (m_GuideStepData != step || !IsRunning) return;
            work();
            Lock(false);
        });
    }

    void GuideDc(bool start)
    {
        var dc = App.DCModel.CreateDcData<UserGuideDCData>();
        dc.SetData(Step.serverId, start);
        dc.id = m_GuideData.userGuideConfig.serverId;
        App.DCModel.Send<UserGuideDCData>();
    }

    public void Reset()
    {
        m_CurActRunning = false;
        m_ResultType = NodeResultType.kFail;
    }

    public override void Recycle()
    {
        base.Recycle();
        LetGo();
        Reset();
    }
}
