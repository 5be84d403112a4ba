using Kx.Battle;

/// <summary>Ends the fight. The result is always told from the local player's side.</summary>
public abstract class BTActSettlementNode : BTNode
{
    protected static NodeResultType Settle(BattleModel world, BattleResultType result, bool isOverTime, string log)
    {
        // Somebody has died in this very frame: that counts.
        if (world.Result.resultType != BattleResultType.None) return NodeResultType.kSuccess;
        world.Result.winnerSide = result switch { BattleResultType.Win => world.SelfSide, BattleResultType.Lose => world.EnemySide, _ => 0 };
        world.Result.resultType = result;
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

/// <summary>Whoever has more health left and more damage done wins.</summary>
public class BTActTieSettlementNode : BTActSettlementNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        var world = objects.World();
        int own = Merit(world.SelfPlayerElement()), other = Merit(Opponent(world));
        return Settle(world, own == other ? BattleResultType.Draw : own > other ? BattleResultType.Win : BattleResultType.Lose, true, "平局结算");
    }

    /// <summary>The opposing figure itself, not a drone that stands before it.</summary>
    static BattleElement? Opponent(BattleModel world) => world.GetElement(world.EnemyPlayerElemInsId) ?? world.GetEnemyElement(world.SelfSide);

    static int Merit(BattleElement? elem) => elem == null ? 0 : elem.health.cur + (elem.weapon?.shot.dealDamageSum ?? 0);
}
