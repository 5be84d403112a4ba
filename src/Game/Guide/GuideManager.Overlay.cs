/// <summary>What guides point at, and the page that shows their steps.</summary>
public sealed partial class GuideManager
{
    public const string GuidePage = Assets.Root + "Prefabs/Main/UI/GuideUI.prefab";

    readonly Dictionary<string, GuideFlagData> m_GuideFlagDatas = [];

    /// <summary>The step that the page is to show; null when it is to be closed.</summary>
    GuideStepData? m_Wanted;

    /// <summary>What it shows is over.</summary>
    bool m_IsFree;

    public GuideUI? GuideUI { get; private set; }

    public void RegisterFlag(string key, SceneObject target)
    {
        if (m_GuideFinished) return;
        UnRegisterFlag(key);
        var flag = App.ObjectPool.Create<GuideFlagData>();
        flag.SetData(target);
        m_GuideFlagDatas.Add(key, flag);
    }

    /// <summary>One key for whatever is ready: the first thing that is has it until it isn't any more.</summary>
    public void RegisterReady(string key, SceneObject target, bool isReady)
    {
        if (!isReady) UnRegisterFlag(key, target);
        else if (!m_GuideFlagDatas.TryGetValue(key, out var first) || !first.gameObject.Alive()) RegisterFlag(key, target);
    }

    public void UnRegisterFlag(string key)
    {
        if (m_GuideFlagDatas.Remove(key, out var flag)) App.ObjectPool.Destroy(flag);
    }

    /// <summary>Another object may have taken the key over.</summary>
    public void UnRegisterFlag(string key, SceneObject target)
    {
        if (m_GuideFlagDatas.TryGetValue(key, out var flag) && flag.gameObject == target) UnRegisterFlag(key);
    }

    /// <param name="ids">Separated by commas: the first one that is there counts.</param>
    public GuideFlagData? GetGuideFlagDatas(string ids)
    {
        foreach (string id in ids.Split(','))
            if (m_GuideFlagDatas.TryGetValue(id, out var flag) && flag.gameObject.Alive() && flag.gameObject.ActiveSelf) return flag;
        LogUtil.Instance?.Warn($"can not find guide flag data, targetId:{ids}");
        return null;
    }

    /// <summary>Nothing is shown without the thing that it would point at. Its page may also go while the guide's waits for its turn.</summary>
    public bool IsInSight(TblUserGuideStep step) => step.stepType is not (GuideViewType.kText or GuideViewType.kClick)
        || GetGuideFlagDatas(step.targetId) is { gameObject.ActiveInHierarchy: true };

    public void OpenGuideUI(GuideData guide, GuideStepData step)
    {
        (m_Wanted, m_IsFree) = (step, false);
        if (GuideUI != null)
        {
            GuideUI.SetData(guide.userGuideConfig, step.userGuideStepConfig);
            return;
        }
        App.GameUIManager.PushPage(GuidePage, App.GameUIManager.GuideLayer, [guide.userGuideConfig, step.userGuideStepConfig]).Then(page =>
        {
            if (m_Wanted == null) (page as GuideUI)?.ClearGuide();   // closed meanwhile
            else GuideUI = page as GuideUI;
            if (m_Wanted != null && m_Wanted != step) GuideUI?.SetData(guide.userGuideConfig, m_Wanted.userGuideStepConfig);
        }, error =>
        {
            LogUtil.Instance?.Warn(this, "guide page:", error.Message);
            if (GuideUI == null) PutOff(step);
        });
    }

    /// <summary>Unless the next step takes the page over at once, it closes.</summary>
    public void StepIsOver(GuideStepData step) => m_IsFree |= m_Wanted == step;

    public void CloseGuideUI()
    {
        (m_Wanted, m_IsFree) = (null, false);
        GuideUI?.ClearGuide();
        GuideUI = null;
        App.GameUIManager.PopPage(GuidePage);
    }
}
