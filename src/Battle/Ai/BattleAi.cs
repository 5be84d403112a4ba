namespace Kx.Battle;

/// <summary>How well an element shoots by itself, at which targets, and at which body parts.</summary>
public class BattleAi
{
    /// <summary>Low health makes a machine player prefer these targets.</summary>
    static readonly BattleElemSubType[] alterTauntFactorElemTypeList =
        [BattleElemSubType.BarrageN, BattleElemSubType.BarrageS, BattleElemSubType.DroneAtk, BattleElemSubType.DroneAvenge];

    /// <summary>Percent.</summary>
    public int shootAccuracy;
    public PseudoRandom shootAccuracyRandom = null!;

    /// <summary>How likely a hit is at head, body or limbs, as weights.</summary>
    public Dictionary<BattlePlayerHitPart, int> shootPartAccuracyDict = [];
    public bool attack;

    /// <summary>Only the first of these kinds that exists in the fight gets shot at.</summary>
    public List<BattleTargetType> targetPriorityList = [];
    public int nextAlterTargetFrame, alterTargetCdFrame;
    public float lastShootSelfHpPcnt = 1;

    /// <summary>
    /// The share of the machine player's health (0 to 1) below which it prefers drones and barrages, and how much more it prefers them then.
    /// </summary>
    public float alterTauntFactorHpPcnt, alterTauntDeltaFactor;

    /// <summary>How much each kind of target is preferred, as a factor.</summary>
    public readonly Dictionary<BattleElemSubType, float> targetTauntFactorDict =
        Enum.GetValues<BattleElemSubType>().ToDictionary(type => type, _ => 1f);

    public float GetTargetTauntFactor(BattleElemSubType subType) => targetTauntFactorDict[subType];

    public void RefreshTaste(float hpPcnt)
    {
        if (hpPcnt < alterTauntFactorHpPcnt && alterTauntFactorHpPcnt < lastShootSelfHpPcnt) AlterTaste(alterTauntDeltaFactor);
        else if (lastShootSelfHpPcnt < alterTauntFactorHpPcnt && alterTauntFactorHpPcnt < hpPcnt) AlterTaste(-alterTauntDeltaFactor);
        lastShootSelfHpPcnt = hpPcnt;
    }

    void AlterTaste(float delta)
    {
        foreach (var type in alterTauntFactorElemTypeList) targetTauntFactorDict[type] += delta;
    }
}
