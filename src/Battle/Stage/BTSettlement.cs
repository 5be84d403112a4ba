using Kx.Battle;

/// <summary>How and when a stage ends. The time limit and the goals that the player sees are taken from the tree.</summary>
public class BTSettlement
{
    public AuthoredTree SettlementLogic = null!;

    /// <summary>In seconds, only for a stage editor.</summary>
    public float GameTime;

    public BattleStageConfig_Settlement GetSettlement(BTStageRoot? stage)
    {
        var logic = SettlementLogic.Build();
        return new BattleStageConfig_Settlement
        {
            behaviorData = logic,
            levelMode = stage?.levelMode ?? LevelMode.kTime,
            time = First<BTCondStageElapsedDt>(logic)?.seconds ?? -1,
            collection = First<BTCondCollection>(logic) is { } goods ? new BTCollection { collections = goods.collections } : null,
        };
    }

    static T? First<T>(BTNode node) where T : BTNode
    {
        if (node is T found) return found;
        foreach (var child in node.ChildNodes)
            if (First<T>(child) is { } below) return below;
        return null;
    }
}
