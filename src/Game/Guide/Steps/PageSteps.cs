namespace Kx.Guide;

/// <summary>Shows the overlay at once.</summary>
public class BTActDefaultGuideStep : BTActGuideStepNode
{
    protected override void Run()
    {
        base.Run();
        ShowOverlay();
    }
}

/// <summary>Its target is lifted out of a row, whose other members must stay where they are.</summary>
public abstract class BTActLayoutStep : BTActGuideStepNode
{
    LayoutGroup? m_LayoutGroup;

    protected void FreezeLayout()
    {
        if (string.IsNullOrEmpty(Step.targetId) || App.GuideManager.GetGuideFlagDatas(Step.targetId) is not { } target) return;
        m_LayoutGroup = target.gameObject.Transform.Parent?.Object.GetComponent<LayoutGroup>();
        if (m_LayoutGroup != null) m_LayoutGroup.Enabled = false;
    }

    public override void SetEnd()
    {
        base.SetEnd();
        if (m_LayoutGroup.Alive()) m_LayoutGroup.Enabled = true;
        m_LayoutGroup = null;
    }
}

public class BTACTLayoutGuideStep : BTActLayoutStep
{
    protected override void Run()
    {
        base.Run();
        Lock(true);
        RunLater(() =>
        {
            FreezeLayout();
            ShowOverlay();
        });
    }
}

/// <summary>Waits for one of the lobby's side pages, with the screen locked.</summary>
public abstract class BTActSidePageStep(string first) : BTActLayoutStep
{
    protected override bool HasGate => true;

    /// <summary>"ToEquipPage" waits for "MainUI_Equip".</summary>
    string PageName => "MainUI_" + Step.stepTriggerEnum[first.Length..^"Page".Length];

    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        ListenWhileCurrent("Gb:GuideOpenPage", page =>
        {
            App.LogUtil?.Log("GuideManager pageName:", page);
            m_EnterFinish |= page == PageName;
        });
    }

    protected override void Start()
    {
        base.Start();
        Lock(true);
    }
}

public class BTActWaitMainPage() : BTActSidePageStep("Wait")
{
    protected override void Run()
    {
        base.Run();
        SetEnd();
    }
}

public class BTActToEquipPage() : BTActSidePageStep("To")
{
    protected override void Run()
    {
        base.Run();
        RunLater(() =>
        {
            FreezeLayout();
            ShowOverlay();
        });
    }
}

public class BTActToMainPage() : BTActSidePageStep("To")
{
    protected override void Run()
    {
        base.Run();
        Lock(false);
        ShowOverlay();
    }
}

/// <summary>Waits, with the screen locked, for an event that names the step's kind.</summary>
public abstract class BTActWaitEventStep(string eventName) : BTActDefaultGuideStep
{
    protected override bool HasGate => true;

    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        ListenWhileCurrent(eventName, name => m_EnterFinish |= name == Step.stepTriggerEnum);
    }

    protected override void Start()
    {
        base.Start();
        Lock(true);
    }

    protected override void Run()
    {
        Lock(false);
        base.Run();
    }
}

public class BTActWaitTargetShowed() : BTActWaitEventStep("Gb:GuideShowTarget");

public class BTActWaitOpenUI() : BTActWaitEventStep("Gb:GuideOpenPage")
{
    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        if (Step.notForce)
            ListenWhileCurrent("Gb:GuideBClosePage", page =>
            {
                if (page == Step.stepTriggerEnum) FinishAction();
            });
    }
}

/// <summary>Over when a page begins to close.</summary>
public abstract class BTActUntilCloseStep(string? pageName = null) : BTActDefaultGuideStep
{
    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        ListenWhileCurrent("Gb:GuideBClosePage", page =>
        {
            App.LogUtil?.Log("GuideManager ClosePageEventNotices:", page);
            if (page == (pageName ?? Step.stepTriggerEnum)) FinishAction();
        });
    }
}

public class BTActWaitCloseUI() : BTActUntilCloseStep;

public class BTActMainSetUpUI() : BTActUntilCloseStep;

public class BTActReputationRewardHit() : BTActUntilCloseStep("ReputationUI");

/// <summary>Passed over on any of several pages.</summary>
public class BTActThirdEnterGame : BTActDefaultGuideStep
{
    protected override bool IsSkipped() => !string.IsNullOrEmpty(Step.skipScene) && Step.skipScene.Split(',').Contains(App.GuideManager.PageName);
}
