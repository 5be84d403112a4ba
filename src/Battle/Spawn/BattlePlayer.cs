namespace Kx.Battle;

/// <summary>One participant: his figure, what he carries, and how he has done so far.</summary>
public class BattlePlayer
{
    public BattleStageConfig_Player stagePlayerConfig = null!;
    public string nickName = "";
    public long userId = -1;
    public int side = -1;
    public int elemInsId = -1;
    public BattleElement elem = null!;

    /// <summary>They choose the next one's place.</summary>
    public int atkDroneSpawnCount, assistDroneSpawnCount;
    public List<BattleDrone>? drones;

    /// <summary>For how his shots scatter: his own, since only his machine knows when he fires.</summary>
    public QORandom LocalRandom = null!;
    public int unlockPropCnt, unlockPropSlotCnt;

    /// <summary>Damage taken and dealt by gun, prop or attacker; damage dodged, and how often by its kind.</summary>
    public CountMap<string> injuredSum = new(), dealDamageSum = new(), dodgeDamageSum = new(), dodgeTypeSum = new();

    /// <summary>Milliseconds under bad buffs.</summary>
    public int debuffLastMis;
    public int totalDamage;

    public int phaseChargeCur, phaseChargeIndex;

    /// <summary>All his damage is multiplied by it.</summary>
    public float phaseChargeRateCur = 1;
    public List<int> phaseChargeMax = [];
    public List<float> phaseChargeRate = [];

    /// <summary>Hits charge him up; what is left over at a new phase is lost.</summary>
    public void AddPhaseCharge(int amount)
    {
        phaseChargeCur += amount;
        if (phaseChargeIndex >= phaseChargeMax.Count - 1 || phaseChargeCur < phaseChargeMax[phaseChargeIndex + 1]) return;
        phaseChargeIndex++;
        phaseChargeCur = 0;
        phaseChargeRateCur = phaseChargeRate[phaseChargeIndex];
    }
}
