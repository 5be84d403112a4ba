/// <summary>This part keeps the objects at which guides can point, and opens and closes the page that shows the steps.</summary>
public sealed partial class GuideManager
{
    public const string GuidePage = Assets.Root + "Prefabs/Main/UI/GuideUI.prefab";

    readonly Dictionary<string, GuideFlagData> m_GuideFlagDatas = [];

    /// <summary>The step that the guide's page should show. Null when that page should be closed.</summary>
    GuideStepData? m_Wanted;

    /// <summary>Whether the step that the guide's page shows is over.</summary>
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

    /// <summary>
    /// For objects that share a key, such as all guns that can be upgraded: the first one that is ready keeps it until it's no longer ready.
    /// </summary>
    public void RegisterReady(string key, SceneObject target, bool isReady)
    {
        if (!isReady) UnRegisterFlag(key, target);
        else if (!m_GuideFlagDatas.TryGetValue(key, out var first) || !first.gameObject.Alive()) RegisterFlag(key, target);
    }

    public void UnRegisterFlag(string key)
    {
        if (m_GuideFlagDatas.Remove(key, out var flag)) App.ObjectPool.Destroy(flag);
    }

    /// <summary>Frees the key only if this object still has it, because another one may have taken it over.</summary>
    public void UnRegisterFlag(string key, SceneObject target)
    {
        if (m_GuideFlagDatas.TryGetValue(key, out var flag) && flag.gameObject == target) UnRegisterFlag(key);
    }

    /// <param name="ids">Keys, separated by commas. The first one with an active object is taken.</param>
    public GuideFlagData? GetGuideFlagDatas(string ids)
    {
        foreach (string id in ids.Split(','))
            if (m_GuideFlagDatas.TryGetValue(id, out var flag) && flag.gameObject.Alive() && flag.gameObject.ActiveSelf) return flag;
        LogUtil.Instance?.Warn($"can not find guide flag data, targetId:{ids}");
        return null;
    }

    /// <summary>
    /// Whether the player can see the step's target, if it needs one. The target may disappear while the guide's page waits for its turn to open.
    /// </summary>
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
            if (m_Wanted == null) (page as GuideUI)?.ClearGuide();   // the step ended while its page was opening
            else GuideUI = page as GuideUI;
            if (m_Wanted != null && m_Wanted != step) GuideUI?.SetData(guide.userGuideConfig, m_Wanted.userGuideStepConfig);
        }, error =>
        {
            LogUtil.Instance?.Warn(this, "guide page:", error.Message);
            if (GuideUI == null) PutOff(step);
        });
    }

    /// <summary>Lets the guide's page close with the next update, unless another step uses it by then.</summary>
    public void StepIsOver(GuideStepData step) => m_IsFree |= m_Wanted == step;

    public void CloseGuideUI()
    {
        (m_Wanted, m_IsFree) = (null, false);
        GuideUI?.ClearGuide();
        GuideUI = null;
        App.GameUIManager.PopPage(GuidePage);
    }
}
