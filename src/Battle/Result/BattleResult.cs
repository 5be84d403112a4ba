namespace Kx.Battle;

/// <summary>How the fight ended, as the local player sees it. Once it's decided, no hit does damage any more.</summary>
public class BattleResult
{
    public long winnerUserId = -1;

    /// <summary>0 for a draw, -1 until the fight is decided.</summary>
    public int winnerSide = -1;

    /// <summary>The player, drone or prop that dealt the last blow.</summary>
    public int finisherSumInsId = -1;
    public bool isHeadShot;
    public BattleResultType resultType = BattleResultType.None;
    public bool enemyEscape;

    /// <summary>Whether the fight ended because time was up.</summary>
    public bool isOverTime;
    public bool isServerConfirmed;
}
