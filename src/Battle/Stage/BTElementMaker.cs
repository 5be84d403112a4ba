using Kx.Battle;

/// <summary>Something invisible at a place of the stage that runs a tree, usually to make elements there.</summary>
public class BTElementMaker
{
    /// <summary>Whose looks are needed.</summary>
    public BTElement element = null!;
    public AuthoredTree SettlementLogic = null!;
    public int posX, posY, posZ;

    public BattleStageConfig_Maker GetMaker(BattleModel world)
    {
        var logic = SettlementLogic.Build();
        BTElement.Number(world, element.Side, logic);
        return new() { behaviorData = logic, playerId = element.playerId, posX = posX, posY = posY, posZ = posZ };
    }
}
