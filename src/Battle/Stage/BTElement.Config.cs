using Kx.Battle;

public partial class BTElement
{
    /// <summary>Each call makes trees of its own, so that one description can stand for many elements.</summary>
    public BattleStageConfig_Player GetPlayerConfig(BattleModel world)
    {
        BTNode? logic = PlayerLogic?.Build(), death = DieLogic?.Build();
        Number(world, logic);
        Number(world, death);
        return new BattleStageConfig_Player
        {
            player = GetPlayData(world),
            weapon = GetWeaponData(world),
            carryProps = string.IsNullOrEmpty(propId) ? null : [GetPropData(world)],
            side = Side,
            logicBehaviorData = logic,
            dieBehaviorData = death,
            collection = carryCollection ? Collcetion : null,
            lifeStep = PreSpawn ? ElemLifeStep.PreSpawn : ElemLifeStep.WaitSpawn,
            IsHitback = IsHitBack,
            playerName = Name,
        };
    }
}
