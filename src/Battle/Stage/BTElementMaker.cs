using Kx.Battle;

/// <summary>An invisible thing in a stage. It runs a tree, usually to make elements at its place.</summary>
public class BTElementMaker
{
    /// <summary>Only its side and its model are used.</summary>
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
