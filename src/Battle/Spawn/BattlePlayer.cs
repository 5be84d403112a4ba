namespace Kx.Battle;

/// <summary>A player in a fight: the avatar, what the player carries, and what the player has done so far.</summary>
public class BattlePlayer
{
    public BattleStageConfig_Player stagePlayerConfig = null!;
    public string nickName = "";
    public long userId = -1;
    public int side = -1;
    public int elemInsId = -1;
    public BattleElement elem = null!;

    /// <summary>How many drones have appeared. This chooses the place of the next one.</summary>
    public int atkDroneSpawnCount, assistDroneSpawnCount;
    public List<BattleDrone>? drones;

    /// <summary>
    /// Scatters the player's shots. The fight's own generator can't be used for that, because only the player's device knows when a shot is fired.
    /// </summary>
    public QORandom LocalRandom = null!;
    public int unlockPropCnt, unlockPropSlotCnt;

    /// <summary>
    /// Damage that the player's elements took, by element. Damage dealt and damage dodged, by gun or prop. How often each kind of damage was dodged.
    /// </summary>
    public CountMap<string> injuredSum = new(), dealDamageSum = new(), dodgeDamageSum = new(), dodgeTypeSum = new();

    /// <summary>The sum of the durations of all the player's negative buffs so far, in milliseconds.</summary>
    public int debuffLastMis;
    public int totalDamage;

    public int phaseChargeCur, phaseChargeIndex;

    /// <summary>All damage that the player does is multiplied by this.</summary>
    public float phaseChargeRateCur = 1;
    public List<int> phaseChargeMax = [];
    public List<float> phaseChargeRate = [];

    /// <summary>
    /// Adds the charge of one shot's hits. A full charge begins the next phase, in which the player does more damage. Charge above that is lost.
    /// </summary>
    public void AddPhaseCharge(int amount)
    {
        phaseChargeCur += amount;
        if (phaseChargeIndex >= phaseChargeMax.Count - 1 || phaseChargeCur < phaseChargeMax[phaseChargeIndex + 1]) return;
        phaseChargeIndex++;
        phaseChargeCur = 0;
        phaseChargeRateCur = phaseChargeRate[phaseChargeIndex];
    }
}
