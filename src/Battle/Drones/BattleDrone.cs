namespace Kx.Battle;

/// <summary>
/// A drone that a player brings along. It joins the fight once, after a delay, as an element of its own. It stays until it's shot down. A drone for a
/// single strike also leaves after that.
/// </summary>
public class BattleDrone
{
    public int insId = -1;
    public TblPropertyData propConf = null!;
    public TblDroneProp droneConfig = null!;

    /// <summary>The drone's slot, from 0.</summary>
    public int carryIndex;
    public int elemInsId = -1;

    public ElemLifeStep LifeStep = ElemLifeStep.WaitSpawn;
    public int LifeStepStartFrame, LifeStepEndFrame, LifeStepCostFrame;

    public void RefreshLifeStepEndFrame() => LifeStepEndFrame = LifeStepStartFrame + LifeStepCostFrame;
}
