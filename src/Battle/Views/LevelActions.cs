namespace Kx.Battle;

public class BattleViewActionLevelInit : BattleViewAction
{
    public override BattleViewActionType type => BattleViewActionType.LevelInit;
}

public class BattleViewActionCollect : BattleViewAction
{
    /// <summary>What is still wanted; the level's own map.</summary>
    public Dictionary<string, int> goalCollects = null!;
    public override BattleViewActionType type => BattleViewActionType.Collect;
}

/// <summary>Handed to the view when the fight is over; never filed.</summary>
public class BattleViewActionResult : BattleViewAction
{
    public int winnerSide;
    public BattleResultType resultType;
    public override BattleViewActionType type => BattleViewActionType.Result;
}
