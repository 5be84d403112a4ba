namespace Kx.Battle;

public class BattleViewActionLevelInit : BattleViewAction
{
    public override BattleViewActionType type => BattleViewActionType.LevelInit;
}

public class BattleViewActionCollect : BattleViewAction
{
    /// <summary>How many goods of each kind are still missing. This is the stage's own dictionary, not a copy.</summary>
    public Dictionary<string, int> goalCollects = null!;
    public override BattleViewActionType type => BattleViewActionType.Collect;
}

/// <summary>The rules don't make this record. The game hands it to the view when the fight is over.</summary>
public class BattleViewActionResult : BattleViewAction
{
    public int winnerSide;
    public BattleResultType resultType;
    public override BattleViewActionType type => BattleViewActionType.Result;
}
