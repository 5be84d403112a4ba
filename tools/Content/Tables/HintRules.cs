/// <summary>Checks guides, because a wrong step can lock the game: each step must be of a known kind, and must end.</summary>
static class HintRules
{
    static readonly HashSet<string> s_steps =
    [
        "Default", "Layout", "FirstEnterPVP", "SecondEnterPVP", "SecondPVPReload", "SecondPVPDodge", "ToEquipPage", "ToGearPage",
        "ToHomePage", "WaitHomePage", "ShowDetailWeapon",
        "ShowSetUIWeapon", "MainSetUpUI", "DroneDetailUI", "DroneLevelUp", "DroneLevelUpDetail", "GearSuitClick", "BrawlFirstChooseWeapon", "BrawlFirstChooseBuff",
        "PVPFightFinished", "FirstUseActiveSkill", "ThirdEnterGame", "FirstBombWarn", "ReputationRewardHit", "UseBarrageProp",
    ];

    public static void Check(TableSet set)
    {
        foreach (var guide in set.Records.All<TblUserGuide>())
        {
            set.Must(guide.unusualFinish is null or "" or "PVPCount2" or "PVPCount3" or "SkillInSet" or "BetterGun", "userguide", $"{guide.serverId}.unusualFinish", "is unknown");
            set.Must(guide.triggerEnum2 is null or "" or "GuideDroneLevelUp" or "GuideGunLevelUp" or "GuidePVPWinCountIndex1", "userguide",
                $"{guide.serverId}.triggerEnum2", "is unknown");
        }
        foreach (var step in set.Records.All<TblUserGuideStep>()) CheckStep(set, step);
        foreach (var step in set.Records.All<TblWeakGuideStep>())
        {
            set.Must(step.stepType is GuideViewType.kText or GuideViewType.kClick && step.handPos?.Count == 2, "weakguidestep",
                step.serverId, "must be of type 2 or 3 with x and y in handPos");
            set.Must(step.stepTriggerEnum is null or "" or "HadSkill", "weakguidestep", $"{step.serverId}.stepTriggerEnum", "is unknown");
        }
    }

    static void CheckStep(TableSet set, TblUserGuideStep step)
    {
        void Must(bool holds, string field, string fault) => set.Must(holds, "userguidestep", $"{step.serverId}.{field}", fault);
        bool hasTarget = !string.IsNullOrEmpty(step.targetId);
        Must(step.stepTriggerEnum != null && s_steps.Contains(step.stepTriggerEnum), "stepTriggerEnum", "is unknown: the hints would stop there");
        Must(hasTarget || step.stepType is not (GuideViewType.kText or GuideViewType.kClick), "targetId", "is missing");
        Must(step.stepType != GuideViewType.kScreenText || step.textPos?.Count == 2, "textPos", "must be x and y");
        Must(step.jumpTimer == 0 || step.jumpTimer > step.delayFinishTime, "jumpTimer", "must be above delayFinishTime");
        Must(step.jumpTimer != 0 || hasTarget || step.stepTriggerEnum is "WaitHomePage" or "PVPFightFinished", "jumpTimer", "is missing: a step without a target must end by itself");
    }
}
