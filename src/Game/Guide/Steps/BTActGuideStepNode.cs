using QoCore.Dc;

namespace Kx.Guide;

/// <summary>
/// One step of a guide. It becomes current, is passed over when the page named by the step is showing, waits for what its kind waits for,
/// and runs until the overlay, or an event of its kind, ends it. Listeners and a lock on touches never outlive it.
/// </summary>
public abstract class BTActGuideStepNode : BTNode
{
    const string Home = "MainUI_Home";

    /// <summary>Seconds in which a page that was asked for comes. Touches are locked meanwhile, and never longer.</summary>
    const float OnItsWay = 0.6f;

    readonly Hearing m_Hearing = new();
    readonly TouchLock m_Touch = new();
    NodeResultType m_ResultType = NodeResultType.kFail;
    bool m_WaitsForPage;
    float m_LockedAt;

    protected GuideData m_GuideData = null!;
    protected GuideStepData m_GuideStepData = null!;
    protected bool m_CurActRunning;

    /// <summary>What a kind waits for has come. Kinds that wait for nothing leave it open.</summary>
    protected bool m_EnterFinish;

    public override BTNodeType NodeType => BTNodeType.kAction;

    protected TblUserGuideStep Step => m_GuideStepData.userGuideStepConfig;

    protected bool IsRunning => m_ResultType == NodeResultType.kRunning;

    /// <summary>It's this step's turn, and what it waits for hasn't come. One that was passed over waits for nothing.</summary>
    bool IsWaiting => m_CurActRunning && m_ResultType == NodeResultType.kFail;

    public bool IsEnded => m_ResultType == NodeResultType.kSuccess;

    protected virtual bool HasGate => m_WaitsForPage;

    public void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        (m_GuideData, m_GuideStepData) = (guideData, guideStepData);
        Subscribe();
    }

    /// <summary>What the step waits for, and what ends it besides the overlay. All steps of a guide listen from its beginning on.</summary>
    protected virtual void Subscribe() { }

    /// <summary>Until the step ends.</summary>
    protected void Listen(string eventName, NoticeHandler handler) => m_Hearing.Hear(eventName, handler);

    /// <summary>The handler gets the event's first argument, as long as this is the current step.</summary>
    protected void ListenWhileCurrent(string eventName, Action<string> handler) => Listen(eventName, args =>
    {
        if (m_CurActRunning) handler(args.Length > 0 ? args[0] as string ?? "" : "");
    });

    /// <summary>The step waits until the event names this. Whoever comes home instead isn't on his way there any more.</summary>
    /// <param name="what">Introduces each page of which the event tells, in the log.</param>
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

    /// <summary>"ToEquipPage" and "WaitEquipPage" wait for "MainUI_Equip".</summary>
    protected void WaitForSidePage(string first) => WaitFor("Gb:GuideOpenPage", "MainUI_" + Step.stepTriggerEnum[first.Length..^"Page".Length]);

    /// <param name="beforeItsTurn">Also while another step is current: that one ends, or this one is passed over.</param>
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

    /// <summary>Passed over: nobody waits any more.</summary>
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

    /// <summary>Closing the overlay ends the step that it shows. One that is still waiting has waited in vain.</summary>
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

    /// <summary>Touches are locked at most once by a step.</summary>
    protected void Lock(bool on)
    {
        if (on == m_Touch.IsHeld) return;
        m_LockedAt = Time.Now;
        if (on) m_Touch.Take();
        else m_Touch.Free();
    }

    /// <summary>Half a second later, unless the step is over by then.</summary>
    protected void RunLater(Action work)
    {
        var step = m_GuideStepData;
        App.TimeManager.OnceTimer(0.5f, () =>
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
