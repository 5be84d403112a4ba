namespace Kx.Battle;

/// <summary>How the fight ended, told from the local player's side. Nothing hurts any more once it's decided.</summary>
public class BattleResult
{
    public long winnerUserId = -1;

    /// <summary>0 for a draw.</summary>
    public int winnerSide = -1;

    /// <summary>What dealt the last blow: a player, a drone or a prop.</summary>
    public int finisherSumInsId = -1;
    public bool isHeadShot;
    public BattleResultType resultType = BattleResultType.None;
    public bool enemyEscape;

    /// <summary>The time was up.</summary>
    public bool isOverTime;
    public bool isServerConfirmed;
}
