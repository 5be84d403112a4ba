namespace Kx.Guide;

/// <summary>Waits until some drone can be levelled up.</summary>
public class BTActDroneLevelUp : BTActLayoutStep
{
    protected override bool HasGate => true;

    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        Listen("Gb:GuideDroneCanLevelUp", args =>
        {
            if (!m_CurActRunning || m_EnterFinish) return;
            App.LogUtil?.Log("GuideManager BTActDroneLevelUp:", args.FirstOrDefault());
            m_EnterFinish = true;
        });
        if (Step.notForce)
            ListenWhileCurrent("Gb:GuideBClosePage", page =>
            {
                App.LogUtil?.Log("GuideManager ClosePageEventNotices:", page);
                if (page == "MainUI_Gear") FinishAction();
            });
    }

    protected override void Start()
    {
        base.Start();
        m_EnterFinish = GuideTriggerCondition.GuideDroneLevelUp();
    }

    protected override void Run()
    {
        base.Run();
        FreezeLayout();
        ShowOverlay();
    }
}

/// <summary>Ends with the gear page, even before its turn.</summary>
public class BTActDroneLevelUpDetail : BTActDefaultGuideStep
{
    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        Listen("Gb:GuideBClosePage", args =>
        {
            if (args.Length > 0 && args[0] as string == "MainUI_Gear") FinishAction();
        });
    }
}

/// <summary>Ends when the player goes anywhere else, even before its turn.</summary>
public class BTActGearSuitClick : BTActLayoutStep
{
    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        Listen("Gb:GuideBClosePage", args => Notice(args, page => page == "MainUI_Gear"));
        Listen("Gb:GuideBOpenPage", args => Notice(args, page => page is not ("GuideUI" or "NetWorkBusyUI")));
    }

    void Notice(object?[] args, Func<string, bool> isEnd)
    {
        if (args.Length == 0 || args[0] is not string page) return;
        App.LogUtil?.Log("GuideManager ClosePageEventNotices:", page);
        if (isEnd(page)) FinishAction();
    }

    protected override void Run()
    {
        base.Run();
        FreezeLayout();
        ShowOverlay();
    }
}

/// <summary>A choice before or between the rounds of a brawl: over when it's made, or the round begins.</summary>
public class BTActBrawlFirstChooseBuff : BTActGuideStepNode
{
    public override void InitData(GuideData guideData, GuideStepData guideStepData)
    {
        base.InitData(guideData, guideStepData);
        ListenWhileCurrent("Gb:GuideOpenPage", page =>
        {
            if (page is "BattleVsUI" or "BrawlMatchingUI") FinishAction();
        });
        ListenWhileCurrent("Gb:GuideBClosePage", page =>
        {
            App.LogUtil?.Log("GuideManager ClosePageEventNotices:", page);
            if (page == "BrawlChooseWPUI") FinishAction();
        });
    }

    /// <summary>The cards are dealt first.</summary>
    protected override void Run()
    {
        base.Run();
        RunLater(ShowOverlay);
    }
}

public class BTActBrawlFirstChooseWeapon : BTActBrawlFirstChooseBuff
{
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
