using Kx.Guide;

/// <summary>
/// Decides when a guide of the tutorial starts, runs one at a time, and remembers which are done: on this device until the server has confirmed it.
/// </summary>
public sealed partial class GuideManager : HashObject, IUpdateObject
{
    /// <summary>The guides that aren't done yet, in the order of their table.</summary>
    readonly OrderedDictionary<string, GuideData> m_GuideDatas = [];
    readonly Hearing m_Hearing = new();
    readonly bool m_GuideFinished;
    UserGuideTreeNode? m_GuideTree;

    /// <summary>Settles with the latest report of a finished guide.</summary>
    Promise m_Reported = PromiseUtil.Resolved();

    /// <summary>A step that waits for something that won't come now. The next update therefore ends the guide.</summary>
    GuideStepData? m_PutOff;

    /// <summary>
    /// The last page that began to open while there was no guide. If it has triggered a guide and closes too early, the guide is given up.
    /// </summary>
    string? m_BPageName;

    /// <summary>The page and the part of a page that were opened last.</summary>
    public string PageName { get; private set; } = "";
    public string SubViewName { get; private set; } = "";

    /// <summary>Whether there is a current guide. It may still wait for its page. One that was skipped remains until the next page opens.</summary>
    public bool HadGuideRunning => m_GuideTree != null;

    /// <summary>Whether a guide is running or waits for its page, and wasn't skipped.</summary>
    public bool IsGuiding => m_GuideTree is { IsEnd: false };

    public GuideManager()
    {
        m_Hearing.Hear("Gb:GuideBOpenPage", BOpenPageNotice);
        m_Hearing.Hear("Gb:GuideOpenPage", OpenPageNotice);
        m_Hearing.Hear("Gb:GuideBClosePage", ClosePageNotice);
        m_Hearing.Hear("Gb:GuideOpenSubView", OpenSubViewNotice);
        m_Hearing.Hear("Gb:GuideTriggerEvents", GuideTriggerEventsNotice);
        AnalysisGuideConfig();
        m_GuideFinished = m_GuideDatas.Count == 0;
        if (!m_GuideFinished) App.UpdateManager.RegisterUpdate(this);
    }

    /// <summary>Does nothing itself: managers are created when they are first used.</summary>
    public void Init() { }

    void AnalysisGuideConfig()
    {
        foreach (var guide in App.GameConfigManager.GetConfigObjList<TblUserGuide>())
        {
            if (GuideRecord(guide)) continue;
            var data = App.ObjectPool.Create<GuideData>();
            (data.userGuideConfig, data.guideState) = (guide, GuideState.kUnplayed);
            InitGuideStep(data);
            m_GuideDatas.Add(guide.serverId, data);
        }
    }

    static void InitGuideStep(GuideData guide)
    {
        guide.steps.Clear();
        foreach (string id in guide.userGuideConfig.stepList)
        {
            var step = App.ObjectPool.Create<GuideStepData>();
            (step.userGuideStepConfig, step.guideStepState) = (App.GameConfigManager.GetConfigValue<TblUserGuideStep>(id)!, GuideState.kUnplayed);
            guide.steps.Add(step);
        }
    }

    static string? Name(object?[] args) => args.Length > 0 ? args[0] as string : null;

    void BOpenPageNotice(object?[] args)
    {
        if (args.Length == 0) return;
        string? page = Name(args);
        LogUtil.Instance?.Log("BOpenPageNotice GuideTrigger, m_BPageName:", page, "frameCount:", Time.Frame);
        if (m_GuideTree == null) m_BPageName = page;
        GuideTrigger(page, false);
    }

    void OpenPageNotice(object?[] args)
    {
        if (args.Length == 0) return;
        PageName = Name(args) ?? "";
        LogUtil.Instance?.Log("OpenPageNotice GuideTrigger, m_PageName:", PageName, "frameCount:", Time.Frame);
        if (m_GuideTree is not { Running: false } tree) return;
        tree.StartRunning();
        LogUtil.Instance?.Log("有新的引导要正式开始:", tree.GuideData.userGuideConfig.serverId);   // "this guide begins:"
    }

    /// <summary>Gives up a guide whose page closes before the guide has begun. Otherwise the screen would stay locked.</summary>
    void ClosePageNotice(object?[] args)
    {
        if (Name(args) == m_BPageName && m_GuideTree is { Running: false, IsEnd: false }) LetGo();
    }

    /// <summary>
    /// Called when a step waits for something that won't come now. The guide then starts again another time, or counts as done if some of it was
    /// shown.
    /// </summary>
    public void PutOff(GuideStepData waiting)
    {
        if (m_GuideTree?.GuideData.steps.Contains(waiting) is true) m_PutOff = waiting;
    }

    void LetGo()
    {
        m_GuideTree!.GuideData.guideState = GuideState.kUnplayed;
        App.ObjectPool.Destroy(m_GuideTree);
        m_GuideTree = null;
        m_PutOff = null;
    }

    /// <summary>
    /// Reports something in a fight that a guide may explain. The event follows two frames after the trigger, so that a guide which has just started
    /// hears it. Only duels against machine players have guides, because others can't be paused.
    /// </summary>
    public static void TellInFight(string trigger, string eventName, params object?[] args)
    {
        if (WorldRoot.Instance.FightWorld is { BattleView.IsCatchingUp: true }) return;
        if (WorldRoot.Instance.FightWorld is { BattleType: BattleType.kFake }) App.EventManager.Fire("Gb:GuideTriggerEvents", trigger);
        App.TimeManager.OnceFrame(2, () => App.EventManager.Fire(eventName, args));
    }

    /// <summary>Whether the page that opens takes the player elsewhere, instead of just lying over the current page.</summary>
    public static bool LeadsAway(string page) => page is not ("GuideUI" or "NetWorkBusyUI");

    void OpenSubViewNotice(object?[] args)
    {
        if (args.Length == 0) return;
        SubViewName = Name(args) ?? "";
        LogUtil.Instance?.Log("OpenSubViewNotice m_SubViewName:", SubViewName);
        GuideTrigger(SubViewName, true);
    }

    void GuideTriggerEventsNotice(object?[] args)
    {
        if (args.Length > 0) GuideTrigger(Name(args), true);
    }

    /// <summary>Runs the guide. When it has run to its end, the guide that follows it begins at once.</summary>
    public void Update()
    {
        if (m_GuideFinished || m_GuideTree == null) return;
        bool isDone = m_GuideTree.Execute([]) == NodeResultType.kSuccess, isPutOff = !isDone && m_PutOff != null;
        if (m_IsFree || isPutOff && m_Wanted != null) CloseGuideUI();
        if (!isDone && !isPutOff) return;
        var guide = m_GuideTree.GuideData;
        if (isPutOff && m_PutOff == guide.steps[0])
        {
            LetGo();
            App.EventManager.Fire("Gb:GuideFinish");
            return;
        }
        if (isPutOff) SkipGuide();
        m_PutOff = null;
        var config = guide.userGuideConfig;
        LogUtil.Instance?.Log("finish guide data, serverId:", config.serverId);
        bool isSkipped = m_GuideTree.IsSkipped, chains = !isSkipped && !string.IsNullOrEmpty(config.nextId) && !string.IsNullOrEmpty(config.endScene);
        var next = chains ? GetGuideDataByScene(config.endScene, config.nextId) : null;
        m_GuideDatas.Remove(config.serverId);
        App.ObjectPool.Destroy(m_GuideTree);
        m_GuideTree = null;
        App.EventManager.Fire("Gb:GuideFinish");
        // A skipped guide ends later, when the next page opens, and some guides show nothing. There the sound would come out of nowhere.
        if (next == null && !isSkipped && guide.steps.Exists(static step => step.userGuideStepConfig.stepType != GuideViewType.kNone))
            App.AudioPlayer.PlaySound("guide_done.ogg");
        TriggerGuide(next, true);
    }

    public void SkipGuide() => m_GuideTree?.SkipGuide();

    public override void Recycle()
    {
        base.Recycle();
        if (m_GuideTree != null) App.ObjectPool.Destroy(m_GuideTree);
        m_GuideTree = null;
        m_GuideFlagDatas.Clear();
        m_GuideDatas.Clear();
        m_Hearing.End();
        PageName = SubViewName = "";
    }

    public void Reset()
    {
        foreach (var flag in m_GuideFlagDatas.Values) App.ObjectPool.Destroy(flag);
        foreach (var guide in m_GuideDatas.Values) App.ObjectPool.Destroy(guide);
        m_GuideFlagDatas.Clear();
        m_GuideDatas.Clear();
        m_GuideTree = null;
    }
}
