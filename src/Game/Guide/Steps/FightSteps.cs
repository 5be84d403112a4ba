namespace Kx.Guide;

/// <summary>A step that waits for an event in a fight and pauses the fight while the guide's page explains something.</summary>
public abstract class BTActFightStep(string eventName, bool beforeItsTurn = false, bool hidesToasts = true) : BTActGuideStepNode
{
    protected FightWorld? m_FightWorld;

    protected override bool HasGate => true;

    protected virtual bool IsAwaited(FightWorld fight, string argument) => true;

    protected override void Subscribe()
    {
        Listen(eventName, args =>
        {
            if (!beforeItsTurn && !m_CurActRunning || WorldRoot.Instance.FightWorld is not { } fight) return;
            m_FightWorld = fight;
            m_EnterFinish |= IsAwaited(fight, args.Length > 0 ? args[0] as string ?? "" : "");
        });
        EndWithPage(nameof(BattleMainUI));
        // A fight that ended while the player was away closes no page, so the step also notices when the lobby opens.
        ListenWhileCurrent("Gb:GuideBOpenPage", page =>
        {
            if (page == nameof(MainUI) && !IsRunning) PutOff();
        });
    }

    protected override void Run()
    {
        base.Run();
        Hold();
    }

    protected virtual void Hold()
    {
        if (hidesToasts) Toast?.GuideDeactive();
        m_FightWorld?.FightPause();
        Explain();
    }

    protected virtual void Explain() => ShowOverlay();

    ToastView? Toast => m_FightWorld?.BattleView.MainUi.OrNull()?.toast.OrNull();

    /// <summary>Lets the fight go on when the step is over.</summary>
    protected virtual void Release()
    {
        if (hidesToasts) Toast?.GuideActive();
        m_FightWorld?.FightResume();
        m_FightWorld = null;
    }

    public override void SetEnd()
    {
        base.SetEnd();
        Release();
    }

    public override void Recycle()
    {
        if (IsRunning) Release();
        base.Recycle();
    }
}

/// <summary>Explains how to aim when the opponent has appeared in his light, because the guide's page darkens the street.</summary>
public class BTActFirstEnterPVPGuideOperate() : BTActFightStep("Battle:EnterBattle")
{
    const float Appearing = 1.2f;

    protected override bool IsAwaited(FightWorld fight, string argument) =>
        fight.BattleType == BattleType.kFake && (App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.pvpCnt ?? 0) == 0;

    protected override void Explain() => RunLater(base.Explain, Appearing);
}

/// <summary>Explains something at the start of a duel against a machine player. A duel between two people can't be paused for that.</summary>
public class BTActSecondEnterPVP() : BTActFightStep("Battle:EnterBattle", hidesToasts: false)
{
    protected override bool IsAwaited(FightWorld fight, string argument) => fight.BattleType == BattleType.kFake;
}

/// <summary>Explains the reload button half a second late, because the fight's page is still coming in with the button.</summary>
public class BTActPVPReload() : BTActFightStep("Battle:EnterBattle", beforeItsTurn: true)
{
    protected override bool IsAwaited(FightWorld fight, string argument) => fight.BattleType == BattleType.kFake;

    protected override void Explain() => RunLater(base.Explain);
}

public abstract class BTActPropReadyStep(string button) : BTActFightStep("Battle:BattlePropCanUse", beforeItsTurn: true)
{
    protected override bool IsAwaited(FightWorld fight, string argument) => fight.BattleType == BattleType.kFake && argument == button;
}

public class BTActPVPDodge() : BTActPropReadyStep("BtnDodge");

public class BTActFirstUseActiveSkill() : BTActPropReadyStep("PropBtn_1")
{
    protected override void Subscribe()
    {
        base.Subscribe();
        ListenWhileCurrent("Battle:FightEndWithAi", _ => FinishAction());
    }
}

/// <summary>Explains how to dodge a bomb. The aiming area takes no touches meanwhile, so that the aiming finger can't end the step.</summary>
public class BTActFirstBombWarn() : BTActFightStep("Battle:BombWaring", hidesToasts: false)
{
    protected override void Hold()
    {
        CatchAim(false);
        base.Hold();
    }

    protected override void Release()
    {
        CatchAim(true);
        base.Release();
    }

    void CatchAim(bool on)
    {
        if (m_FightWorld?.BattleView.AimInput.OrNull()?.GetComponent<Engine.Image>() is { } pad) pad.PointerTarget = on;
    }
}

public class BTActUseBarrageProp() : BTActFightStep("Battle:BarragePropShowed", hidesToasts: false)
{
    protected override bool IsAwaited(FightWorld fight, string argument) => argument == "BarrageProp";

    protected override void Hold() => RunLater(base.Hold);
}

/// <summary>
/// Shows nothing and waits until a duel against a machine player is over. If the lobby opens first, the guide is given up, because the player has
/// left the duel or fought a person.
/// </summary>
public class BTActPVPFightFinished : BTActGuideStepNode
{
    protected override void Start()
    {
        base.Start();
        ListenWhileCurrent("Battle:FightEndWithAi", _ => SetEnd());
        ListenWhileCurrent("Gb:GuideBOpenPage", page =>
        {
            if (page == nameof(MainUI)) PutOff();
        });
    }
}
