namespace Kx.Battle;

/// <summary>
/// How a magazine is filled. The gun is opened, loaded round by round, and closed. A reload by hand only loads, and takes as long as its prop lasts,
/// or less if the gun's own reload is nearly over.
/// </summary>
public class BattleShotReload
{
    public enum EStep
    {
        None = 0,
        Forward = 1,
        Reloading = 2,
        Backward = 3,
        ManualReloadStart = 4,
        ManualReloading = 5,
    }

    // The frames are those of a single step. The steps of a reload go by milliseconds instead, see StepFrames.
    public int reloadForwardDt, finalReloadForwardDt, forwardCostFrame, finalForwardCostFrame;
    public int reloadBackwardDt, finalReloadBackwardDt, backwardCostFrame, finalBackwardCostFrame;
    public int singleCostDt, finalSingleCostDt, singleCostFrame, finalSingleCostFrame;
    public int lastStepFrame;
    public EStep step;

    /// <summary>
    /// The frame in which a magazine was last taken out. Rounds fired up to then don't count for the next one, even if their hits come later.
    /// </summary>
    public int emptiedFrame = -1;

    /// <summary>For a reload by hand: frames in all, frames for each round, and rounds still to load.</summary>
    public int propReloadCostFrame, propReloadSingleCostFrame, propReloadCount;

    float m_AttackSpeed = 1;
    StepTimer m_Steps;

    public bool IsReloading => step != EStep.None;

    /// <summary>Seconds that it takes to load this many rounds.</summary>
    public float TimeFor(int bullets) => (finalReloadForwardDt + finalSingleCostDt * bullets + finalReloadBackwardDt) / 1000f;

    /// <summary>Milliseconds of the current step; 0 if the gun doesn't reload by itself.</summary>
    int StepDt => step switch
    {
        EStep.Forward => finalReloadForwardDt,
        EStep.Reloading => finalSingleCostDt,
        EStep.Backward => finalReloadBackwardDt,
        _ => 0,
    };

    /// <summary>Frames of the current step. A fast gun loads some rounds in the same frame as the one before.</summary>
    public int StepFrames => m_Steps.Frames(StepDt);

    public void Begin(EStep next, int frame)
    {
        if (StepDt == 0) m_Steps = default;
        else m_Steps.End(StepDt, frame - lastStepFrame);
        (step, lastStepFrame) = (next, frame);
    }

    /// <summary>Frames until the gun has reloaded by itself, if it does so now.</summary>
    public int FramesLeft(int frame, int missing) => step switch
    {
        EStep.Forward => lastStepFrame + m_Steps.Frames(finalReloadForwardDt + finalSingleCostDt * missing + finalReloadBackwardDt) - frame,
        EStep.Reloading => lastStepFrame + m_Steps.Frames(finalSingleCostDt * (missing + 1) + finalReloadBackwardDt) - frame,
        _ => int.MaxValue,
    };

    /// <summary>Seconds that it takes to load this many rounds by hand.</summary>
    public float TimeByHand(int bullets) => propReloadSingleCostFrame * bullets * BattleModel.m_LogicFrameTime / 1000f;

    /// <summary>
    /// Returns by how many seconds a loaded round is shown later than the rules count it. So the last round appears when the gun is ready. A full
    /// magazine that doesn't fire would look like a fault.
    /// </summary>
    public float ShownAfter(int round, int bullets)
    {
        float last = CountedAt(bullets);
        return last > 0 ? (TimeFor(bullets) / last - 1) * CountedAt(round) : 0;
    }

    float CountedAt(int round) => (finalReloadForwardDt + finalSingleCostDt * (round - 1)) / 1000f;

    public void StartManualReload(int costFrame, int bulletCount)
    {
        propReloadCount = bulletCount;
        step = EStep.ManualReloadStart;
        propReloadCostFrame = costFrame;
    }

    /// <summary>
    /// Doesn't change reloads by hand. The shares of buffs are added. Buffs that slow need a `mutexType` in their table. Otherwise several of them
    /// together could stop the reload.
    /// </summary>
    public void ModifySpeed(float delta)
    {
        m_AttackSpeed += delta;
        float speed = Math.Min(BattleWorldConfig.SpeedFactorMax, m_AttackSpeed);
        finalReloadForwardDt = BattleShot.Faster(reloadForwardDt, speed);
        finalForwardCostFrame = BattleShot.Faster(forwardCostFrame, speed);
        finalReloadBackwardDt = BattleShot.Faster(reloadBackwardDt, speed);
        finalBackwardCostFrame = BattleShot.Faster(backwardCostFrame, speed);
        finalSingleCostDt = BattleShot.Faster(singleCostDt, speed);
        finalSingleCostFrame = BattleShot.Faster(singleCostFrame, speed);
    }
}
