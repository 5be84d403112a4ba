namespace Kx.Battle;

/// <summary>One drone that a player carries: first on its way, then an element of its own, once in a fight.</summary>
public class BattleDrone
{
    public int insId = -1;
    public TblPropertyData propConf = null!;
    public TblDroneProp droneConfig = null!;

    /// <summary>Its place among the player's drones.</summary>
    public int carryIndex;
    public int elemInsId = -1;

    public ElemLifeStep LifeStep = ElemLifeStep.WaitSpawn;
    public int LifeStepStartFrame, LifeStepEndFrame, LifeStepCostFrame;

    public void RefreshLifeStepEndFrame() => LifeStepEndFrame = LifeStepStartFrame + LifeStepCostFrame;
}
