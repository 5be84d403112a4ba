using Kx.Guide;

/// <summary>
/// Decides when a guide starts, runs one at a time, and remembers which are done: at once on this device, for good when the server has confirmed it.
/// </summary>
public sealed partial class GuideManager : HashObject, IUpdateObject
{
    /// <summary>Those that aren't done, in the table's order.</summary>
    readonly OrderedDictionary<string, GuideData> m_GuideDatas = [];
    readonly Hearing m_Hearing = new();
    readonly bool m_GuideFinished;
    UserGuideTreeNode? m_GuideTree;

    /// <summary>The step that waits in vain.</summary>
    GuideStepData? m_PutOff;

    /// <summary>The page whose opening has called for the guide.</summary>
    string? m_BPageName;

    /// <summary>The page and the part of it that opened last.</summary>
    public string PageName { get; private set; } = "";
    public string SubViewName { get; private set; } = "";

    /// <summary>Also while it waits for a page, and one that was skipped until the next page opens.</summary>
    public bool HadGuideRunning => m_GuideTree != null;

    /// <summary>Somebody is led, or will be when a page has come.</summary>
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

    /// <summary>Asking for it makes the manager.</summary>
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

    /// <summary>A guide that waits for a page that won't open after all mustn't keep the screen locked.</summary>
    void ClosePageNotice(object?[] args)
    {
        if (Name(args) == m_BPageName && m_GuideTree is { Running: false, IsEnd: false }) LetGo();
    }

    /// <summary>What the guide waits for doesn't come now: another time, then. Whoever has seen a part of it is done with it.</summary>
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

    /// <summary>News of a fight that a guide may explain: the guide begins first, and then it hears them too. Only a machine waits meanwhile.</summary>
    public static void TellInFight(string trigger, string eventName, params object?[] args)
    {
        if (WorldRoot.Instance.FightWorld is { BattleView.IsCatchingUp: true }) return;
        if (WorldRoot.Instance.FightWorld is { BattleType: BattleType.kFake }) App.EventManager.Fire("Gb:GuideTriggerEvents", trigger);
        App.TimeManager.OnceFrame(2, () => App.EventManager.Fire(eventName, args));
    }

    /// <summary>Whether a page that opens is another place for the player, and not just something that lies over the one where he is.</summary>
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

    /// <summary>Runs the guide; when it's over, the one that follows it begins at once.</summary>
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
        bool chains = !m_GuideTree.IsSkipped && !string.IsNullOrEmpty(config.nextId) && !string.IsNullOrEmpty(config.endScene);
        var next = chains ? GetGuideDataByScene(config.endScene, config.nextId) : null;
        m_GuideDatas.Remove(config.serverId);
        App.ObjectPool.Destroy(m_GuideTree);
        m_GuideTree = null;
        App.EventManager.Fire("Gb:GuideFinish");
        if (next == null) App.AudioPlayer.PlaySound("guide_done.ogg");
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
