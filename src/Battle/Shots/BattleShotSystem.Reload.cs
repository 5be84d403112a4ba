using EStep = Kx.Battle.BattleShotReload.EStep;

namespace Kx.Battle;

public partial class BattleShotSystem
{
    void UpdateGunReload(BattleModel world, BattleElement elem, BattleShot shot, BattleShotReload reload)
    {
        int waited = world.FrameId - reload.lastStepFrame;
        switch (reload.step)
        {
            case EStep.None when shot.bulletLeft < 1 || shot.bulletShooted >= shot.bulletMax:
                shot.bulletLeft = shot.bulletShooted = 0;
                reload.emptiedFrame = world.FrameId;
                EnterReload(world, elem, shot, reload);
                break;
            case EStep.Forward when waited >= reload.StepFrames:
            case EStep.Reloading when waited >= reload.StepFrames && shot.bulletLeft < shot.bulletMax:
                do
                {
                    shot.bulletLeft++;
                    Step(world, elem, shot, reload, EStep.Reloading);
                }
                while (reload.StepFrames == 0 && shot.bulletLeft < shot.bulletMax);
                break;
            case EStep.Reloading when waited >= reload.StepFrames:
                Step(world, elem, shot, reload, EStep.Backward);
                break;
            case EStep.Backward when waited >= reload.StepFrames:
                ExitReload(world, elem, shot, reload);
                break;
            case EStep.ManualReloadStart:
                EnterManualReload(world, elem, shot, reload);
                break;
            case EStep.ManualReloading:
                ManualReload(world, elem, shot, reload);
                break;
        }
    }

    static void EnterReload(BattleModel world, BattleElement elem, BattleShot shot, BattleShotReload reload)
    {
        var record = Step(world, elem, shot, reload, EStep.Forward);
        elem.ModifyStateTag(ElemStateTag.DisableAttack, 1);
        elem.Fire(EventNoticeType.ElemEnterReload, world, record);
    }

    static void ExitReload(BattleModel world, BattleElement elem, BattleShot shot, BattleShotReload reload)
    {
        shot.bulletShooted = 0;
        shot.ResetComboShootCount();
        var record = Step(world, elem, shot, reload, EStep.None);
        elem.ModifyStateTag(ElemStateTag.DisableAttack, -1);
        elem.Fire(EventNoticeType.ElemExitReload, world, record);
    }

    /// <summary>An automatic reload may have locked the trigger, so it's unlocked here.</summary>
    static void EnterManualReload(BattleModel world, BattleElement elem, BattleShot shot, BattleShotReload reload)
    {
        shot.bulletLeft = Math.Min(shot.bulletLeft, shot.bulletMax - shot.bulletShooted);   // the hits of the last rounds may still come
        reload.propReloadCount = Math.Min(shot.bulletMax - shot.bulletLeft, reload.propReloadCount);
        BattleViewActionElemReload record;
        if (reload.propReloadCount < 1)
        {
            EndManualReload(world, shot, reload);
            record = NewRecord(elem, shot, EStep.None, false);
        }
        else
        {
            reload.emptiedFrame = world.FrameId;
            reload.propReloadSingleCostFrame = Math.Max(1, reload.propReloadCostFrame / reload.propReloadCount);
            record = Step(world, elem, shot, reload, EStep.ManualReloading, EStep.ManualReloadStart);
        }
        elem.ModifyStateTag(ElemStateTag.DisableAttack, -1);
        elem.Fire(EventNoticeType.ElemExitReload, world, record);
    }

    static void ManualReload(BattleModel world, BattleElement elem, BattleShot shot, BattleShotReload reload)
    {
        if (shot.bulletLeft >= shot.bulletMax || reload.propReloadCount <= 0)
        {
            EndManualReload(world, shot, reload);
            return;
        }
        if (world.FrameId < reload.lastStepFrame + reload.propReloadSingleCostFrame) return;
        reload.propReloadCount--;
        shot.bulletLeft++;
        Step(world, elem, shot, reload, EStep.ManualReloading);
    }

    static void EndManualReload(BattleModel world, BattleShot shot, BattleShotReload reload)
    {
        reload.step = EStep.None;
        reload.lastStepFrame = world.FrameId;
        shot.bulletShooted = 0;
        shot.ResetComboShootCount();
    }

    /// <summary>Begins a step and tells the view.</summary>
    static BattleViewActionElemReload Step(BattleModel world, BattleElement elem, BattleShot shot, BattleShotReload reload, EStep step,
        EStep? shown = null)
    {
        reload.Begin(step, world.FrameId);
        var record = NewRecord(elem, shot, shown ?? step, step < EStep.ManualReloadStart);
        world.AddViewAction(record);
        return record;
    }

    static BattleViewActionElemReload NewRecord(BattleElement elem, BattleShot shot, EStep step, bool isAutoReload) =>
        new() { elemInsId = elem.insId, bulletLeft = shot.bulletLeft, bulletMax = shot.bulletMax, step = step, isAutoReload = isAutoReload };
}
