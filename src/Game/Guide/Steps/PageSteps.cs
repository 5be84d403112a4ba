namespace Kx.Guide;

/// <summary>Shows the overlay at once, and never without the thing that it would point at.</summary>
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

/// <summary>What it points at slides in, or is dealt, first.</summary>
public class BTACTLayoutGuideStep : BTActDefaultGuideStep
{
    protected override void Show()
    {
        Lock(true);
        RunLater(base.Show);
    }
}

/// <summary>Only waits.</summary>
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

/// <summary>Passed over on any of several pages.</summary>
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

/// <summary>Ends when the player goes anywhere else.</summary>
public class BTActGearSuitClick : BTACTLayoutGuideStep
{
    protected override void Subscribe()
    {
        EndWithPage("MainUI_Gear", beforeItsTurn: true);
        EndWith("Gb:GuideBOpenPage", GuideManager.LeadsAway, beforeItsTurn: true);
    }
}

/// <summary>A choice before or between the rounds of a brawl: over when it's made, or the round begins.</summary>
public class BTActBrawlFirstChooseBuff : BTACTLayoutGuideStep
{
    protected override void Subscribe()
    {
        EndWith("Gb:GuideOpenPage", page => page is "BattleVsUI" or "BrawlMatchingUI");
        EndWithPage("BrawlChooseWPUI");
    }
}

public class BTActBrawlFirstChooseWeapon : BTActBrawlFirstChooseBuff;
