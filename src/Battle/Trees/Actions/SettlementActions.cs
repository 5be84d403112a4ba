using Kx.Battle;

/// <summary>Ends the fight. The result is set from the local player's point of view.</summary>
public abstract class BTActSettlementNode : BTNode
{
    protected static NodeResultType Settle(BattleModel world, BattleResultType result, bool isOverTime, string log)
    {
        // A player who died in the same frame has decided the fight already.
        if (world.Result.resultType != BattleResultType.None) return NodeResultType.kSuccess;
        world.Decide(result);
        if (isOverTime) world.Result.isOverTime = true;
        LogUtil.Instance?.Log(log);
        return NodeResultType.kSuccess;
    }
}

public class BTActSuccessSettlement : BTActSettlementNode
{
    public override NodeResultType Execute(object?[] objects) => Settle(objects.World(), BattleResultType.Win, false, "成功结算");
}

public class BTActFailSettlement : BTActSettlementNode
{
    public override NodeResultType Execute(object?[] objects) => Settle(objects.World(), BattleResultType.Lose, false, "失败结算");
}

public class BTActTimeOutSettlementNode : BTActSettlementNode
{
    public override NodeResultType Execute(object?[] objects) => Settle(objects.World(), BattleResultType.Draw, true, "平局结算");
}

/// <summary>The player with the higher sum of remaining health and damage done with the gun wins.</summary>
public class BTActTieSettlementNode : BTActSettlementNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        int own = Merit(world.SelfPlayerElement()), other = Merit(Opponent(world));
        return Settle(world, own == other ? BattleResultType.Draw : own > other ? BattleResultType.Win : BattleResultType.Lose, true, "平局结算");
    }

    /// <summary>Returns the opponent's avatar. Other enemies count only if there is none.</summary>
    static BattleElement? Opponent(BattleModel world) => world.GetElement(world.EnemyPlayerElemInsId) ?? world.GetEnemyElement(world.SelfSide);

    static int Merit(BattleElement? elem) => elem == null ? 0 : elem.health.cur + (elem.weapon?.shot.dealDamageSum ?? 0);
}
