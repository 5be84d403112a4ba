namespace Kx.Guide;

/// <summary>What a step's configuration may be triggered by, and who runs it.</summary>
public sealed partial class UserGuideTreeNode
{
    static readonly Dictionary<string, Func<BTActGuideStepNode>> s_kinds = new()
    {
        ["Default"] = Make<BTActDefaultGuideStep>,
        ["Layout"] = Make<BTACTLayoutGuideStep>,
        ["FirstEnterPVP"] = Make<BTActFirstEnterPVPGuideOperate>,
        ["SecondEnterPVP"] = Make<BTActSecondEnterPVP>,
        ["SecondPVPReload"] = Make<BTActPVPReload>,
        ["SecondPVPDodge"] = Make<BTActPVPDodge>,
        ["ToEquipPage"] = Make<BTActToEquipPage>,
        ["ToGearPage"] = Make<BTActToMainPage>,
        ["ToHomePage"] = Make<BTActToMainPage>,
        ["WaitHomePage"] = Make<BTActWaitMainPage>,
        ["ShowDetailWeapon"] = Make<BTActWaitTargetShowed>,
        ["ShowSetUIWeapon"] = Make<BTActWaitTargetShowed>,
        ["MainSetUpUI"] = Make<BTActWaitCloseUI>,
        ["DroneDetailUI"] = Make<BTActWaitOpenUI>,
        ["DroneLevelUp"] = Make<BTActDroneLevelUp>,
        ["DroneLevelUpDetail"] = Make<BTActDroneLevelUpDetail>,
        ["GearSuitClick"] = Make<BTActGearSuitClick>,
        ["BrawlFirstChooseWeapon"] = Make<BTActBrawlFirstChooseWeapon>,
        ["BrawlFirstChooseBuff"] = Make<BTActBrawlFirstChooseBuff>,
        ["PVPFightFinished"] = Make<BTActPVPFightFinished>,
        ["FirstUseActiveSkill"] = Make<BTActFirstUseActiveSkill>,
        ["ThirdEnterGame"] = Make<BTActThirdEnterGame>,
        ["FirstBombWarn"] = Make<BTActFirstBombWarn>,
        ["ReputationRewardHit"] = Make<BTActReputationRewardHit>,
        ["UseBarrageProp"] = Make<BTActUseBarrageProp>,
    };

    static BTActGuideStepNode Make<T>() where T : BTActGuideStepNode, new() => App.ObjectPool.Create<T>();

    public BTActGuideStepNode? GetGuideStepData(GuideStepData stepData)
    {
        string kind = stepData.userGuideStepConfig.stepTriggerEnum;
        if (s_kinds.TryGetValue(kind, out var make)) return make();
        LogUtil.Error(this, "这里一定不能有未定义的引导类型:", kind);
        return null;
    }
}
