namespace Kx.Battle;

/// <summary>How a magazine is filled: open the gun, load bullet after bullet, close it. A manual reload only loads, while its prop lasts.</summary>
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

    public int reloadForwardDt, finalReloadForwardDt, forwardCostFrame, finalForwardCostFrame;
    public int reloadBackwardDt, finalReloadBackwardDt, backwardCostFrame, finalBackwardCostFrame;
    public int singleCostDt, finalSingleCostDt, singleCostFrame, finalSingleCostFrame;
    public int lastStepFrame;
    public EStep step;

    /// <summary>When an empty magazine last came out. Bullets fired up to then aren't missing in the next one, though their hits come later.</summary>
    public int emptiedFrame = -1;

    /// <summary>Of a manual reload: frames in all and for a bullet, and bullets still to load.</summary>
    public int propReloadCostFrame, propReloadSingleCostFrame, propReloadCount;

    float m_AttackSpeed = 1;

    public bool IsReloading => step != EStep.None;

    /// <summary>Seconds that it takes to load so many, for those who show it.</summary>
    public float TimeFor(int bullets) => (finalReloadForwardDt + finalSingleCostDt * bullets + finalReloadBackwardDt) / 1000f;

    /// <summary>The same for a reload by hand.</summary>
    public float TimeByHand(int bullets) => propReloadSingleCostFrame * bullets * BattleModel.m_LogicFrameTime / 1000f;

    /// <summary>
    /// Seconds from when a round is counted to when it's shown: spread over the whole reload, the last one comes as the gun is ready. A full magazine
    /// that doesn't fire would look like a fault.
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

    /// <summary>Reloading by hand keeps its pace. Shares add up, so whatever slows needs a `mutexType` in its table.</summary>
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
