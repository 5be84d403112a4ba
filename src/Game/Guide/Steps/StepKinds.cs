namespace Kx.Guide;

/// <summary>This part knows which class runs which kind of step.</summary>
public sealed partial class UserGuideTreeNode
{
    static readonly Dictionary<string, Func<BTActGuideStepNode>> s_kinds = new()
    {
        [GuideStepSceneDefine.Default] = Make<BTActDefaultGuideStep>,
        [GuideStepSceneDefine.Layout] = Make<BTACTLayoutGuideStep>,
        [GuideStepSceneDefine.FirstEnterPVP] = Make<BTActFirstEnterPVPGuideOperate>,
        [GuideStepSceneDefine.SecondEnterPVP] = Make<BTActSecondEnterPVP>,
        [GuideStepSceneDefine.SecondPVPReload] = Make<BTActPVPReload>,
        [GuideStepSceneDefine.SecondPVPDodge] = Make<BTActPVPDodge>,
        [GuideStepSceneDefine.ToEquipPage] = Make<BTActToEquipPage>,
        [GuideStepSceneDefine.ToGearPage] = Make<BTActToMainPage>,
        [GuideStepSceneDefine.ToHomePage] = Make<BTActToMainPage>,
        [GuideStepSceneDefine.WaitHomePage] = Make<BTActWaitMainPage>,
        [GuideStepSceneDefine.ShowDetailWeapon] = Make<BTActWaitTargetShowed>,
        [GuideStepSceneDefine.ShowSetUIWeapon] = Make<BTActWaitTargetShowed>,
        [GuideStepSceneDefine.MainSetUpUI] = Make<BTActWaitCloseUI>,
        [GuideStepSceneDefine.DroneDetailUI] = Make<BTActWaitOpenUI>,
        [GuideStepSceneDefine.DroneLevelUp] = Make<BTActDroneLevelUp>,
        [GuideStepSceneDefine.DroneLevelUpDetail] = Make<BTActDroneLevelUpDetail>,
        [GuideStepSceneDefine.GearSuitClick] = Make<BTActGearSuitClick>,
        [GuideStepSceneDefine.BrawlFirstChooseWeapon] = Make<BTActBrawlFirstChooseWeapon>,
        [GuideStepSceneDefine.BrawlFirstChooseBuff] = Make<BTActBrawlFirstChooseBuff>,
        [GuideStepSceneDefine.PVPFightFinished] = Make<BTActPVPFightFinished>,
        [GuideStepSceneDefine.FirstUseActiveSkill] = Make<BTActFirstUseActiveSkill>,
        [GuideStepSceneDefine.ThirdEnterGame] = Make<BTActThirdEnterGame>,
        [GuideStepSceneDefine.FirstBombWarn] = Make<BTActFirstBombWarn>,
        [GuideStepSceneDefine.ReputationRewardHit] = Make<BTActReputationRewardHit>,
        [GuideStepSceneDefine.UseBarrageProp] = Make<BTActUseBarrageProp>,
    };

    static BTActGuideStepNode Make<T>() where T : BTActGuideStepNode, new() => App.ObjectPool.Create<T>();

    public BTActGuideStepNode? GetGuideStepData(GuideStepData stepData)
    {
        string kind = stepData.userGuideStepConfig.stepTriggerEnum;
        if (s_kinds.TryGetValue(kind, out var make)) return make();
        LogUtil.Error(this, "这里一定不能有未定义的引导类型:", kind);   // "there mustn't be an unknown kind of step:"
        return null;
    }
}

/// <summary>The kinds of steps that can be named in the tables.</summary>
public static class GuideStepSceneDefine
{
    public const string Default = nameof(Default), Layout = nameof(Layout), FirstEnterPVP = nameof(FirstEnterPVP),
        SecondEnterPVP = nameof(SecondEnterPVP), SecondPVPReload = nameof(SecondPVPReload), SecondPVPDodge = nameof(SecondPVPDodge),
        ToEquipPage = nameof(ToEquipPage), ToHomePage = nameof(ToHomePage), ToGearPage = nameof(ToGearPage),
        ShowDetailWeapon = nameof(ShowDetailWeapon), MainSetUpUI = nameof(MainSetUpUI), ShowSetUIWeapon = nameof(ShowSetUIWeapon),
        BrawlFirstChooseWeapon = nameof(BrawlFirstChooseWeapon), BrawlFirstChooseBuff = nameof(BrawlFirstChooseBuff),
        DroneDetailUI = nameof(DroneDetailUI), DroneLevelUp = nameof(DroneLevelUp), DroneLevelUpDetail = nameof(DroneLevelUpDetail),
        PVPFightFinished = nameof(PVPFightFinished), FirstUseActiveSkill = nameof(FirstUseActiveSkill),
        GearSuitClick = nameof(GearSuitClick), ThirdEnterGame = nameof(ThirdEnterGame), FirstBombWarn = nameof(FirstBombWarn),
        ReputationRewardHit = nameof(ReputationRewardHit), UseBarrageProp = nameof(UseBarrageProp), WaitHomePage = nameof(WaitHomePage);
}
