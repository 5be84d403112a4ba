namespace Kx.Guide;

/// <summary>Shows the guide's page at once. If the step's target can't be seen, the guide is given up.</summary>
public class BTActDefaultGuideStep : BTActGuideStepNode
{
    protected override void Run()
    {
        base.Run();
        Show();
    }

    protected virtual void Show()
    {
        if (App.GuideManager.IsInSight(Step)) ShowOverlay();
        else PutOff();
    }
}

/// <summary>Shows the guide's page after half a second, because the step's target is still moving to its place.</summary>
public class BTACTLayoutGuideStep : BTActDefaultGuideStep
{
    protected override void Show()
    {
        Lock(true);
        RunLater(base.Show);
    }
}

/// <summary>Shows nothing and waits until a certain page of the lobby is open.</summary>
public class BTActWaitMainPage : BTActGuideStepNode
{
    protected override void Subscribe() => WaitForSidePage("Wait");

    protected override void Run()
    {
        base.Run();
        SetEnd();
    }
}

public class BTActToMainPage : BTActDefaultGuideStep
{
    protected override void Subscribe() => WaitForSidePage("To");
}

public class BTActToEquipPage : BTACTLayoutGuideStep
{
    protected override void Subscribe() => WaitForSidePage("To");
}

public class BTActWaitTargetShowed : BTACTLayoutGuideStep
{
    protected override void Subscribe() => WaitFor("Gb:GuideShowTarget", Step.stepTriggerEnum);
}

public class BTActWaitOpenUI : BTActDefaultGuideStep
{
    protected override void Subscribe()
    {
        WaitFor("Gb:GuideOpenPage", Step.stepTriggerEnum, "GuideManager BTActWaitOpenUI:");
        if (Step.notForce) EndWithPage(Step.stepTriggerEnum);
    }
}

public class BTActWaitCloseUI : BTActDefaultGuideStep
{
    protected override void Subscribe() => EndWithPage(Step.stepTriggerEnum);
}

public class BTActMainSetUpUI : BTActWaitCloseUI;

public class BTActReputationRewardHit : BTActDefaultGuideStep
{
    protected override void Subscribe() => EndWithPage("ReputationUI");
}

/// <summary>A step that can be skipped on several pages. Its `skipScene` names them, separated by commas.</summary>
public class BTActThirdEnterGame : BTActDefaultGuideStep
{
    protected override bool IsSkipped() => !string.IsNullOrEmpty(Step.skipScene) && Step.skipScene.Split(',').Contains(App.GuideManager.PageName);
}

/// <summary>Waits until some drone can be levelled up.</summary>
public class BTActDroneLevelUp : BTACTLayoutGuideStep
{
    protected override bool HasGate => true;

    protected override void Subscribe()
    {
        Listen("Gb:GuideDroneCanLevelUp", args =>
        {
            if (!m_CurActRunning || m_EnterFinish) return;
            LogUtil.Instance?.Log("GuideManager BTActDroneLevelUp:", args.FirstOrDefault());
            m_EnterFinish = true;
        });
        if (Step.notForce) EndWithPage("MainUI_Gear");
    }

    protected override void Start()
    {
        base.Start();
        m_EnterFinish = GuideTriggerCondition.GuideDroneLevelUp();
    }
}

public class BTActDroneLevelUpDetail : BTACTLayoutGuideStep
{
    protected override void Subscribe() => EndWithPage("MainUI_Gear", beforeItsTurn: true);
}

/// <summary>
/// A step about the sets of skills and drones. It ends when the player leaves the page with the sets or opens another page over it.
/// </summary>
public class BTActGearSuitClick : BTACTLayoutGuideStep
{
    protected override void Subscribe()
    {
        EndWithPage("MainUI_Gear", beforeItsTurn: true);
        EndWith("Gb:GuideBOpenPage", GuideManager.LeadsAway, beforeItsTurn: true);
    }
}

/// <summary>Explains a choice before a round of a brawl. It ends when the player has chosen or the round begins.</summary>
public class BTActBrawlFirstChooseBuff : BTACTLayoutGuideStep
{
    protected override void Subscribe()
    {
        EndWith("Gb:GuideOpenPage", page => page is "BattleVsUI" or "BrawlMatchingUI");
        EndWithPage("BrawlChooseWPUI");
    }
}

public class BTActBrawlFirstChooseWeapon : BTActBrawlFirstChooseBuff;
