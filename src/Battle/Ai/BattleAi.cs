namespace Kx.Battle;

/// <summary>How well an element shoots by itself, at which targets, and at which body parts.</summary>
public class BattleAi
{
    /// <summary>A machine player whose own health is low prefers these targets.</summary>
    static readonly BattleElemSubType[] alterTauntFactorElemTypeList =
        [BattleElemSubType.BarrageN, BattleElemSubType.BarrageS, BattleElemSubType.DroneAtk, BattleElemSubType.DroneAvenge];

    /// <summary>Percent.</summary>
    public int shootAccuracy;
    public PseudoRandom shootAccuracyRandom = null!;

    /// <summary>How likely the element is to aim at head, body or limbs, as weights.</summary>
    public Dictionary<BattlePlayerHitPart, int> shootPartAccuracyDict = [];
    public bool attack;

    /// <summary>Targets are chosen from the first kind that exists in the fight.</summary>
    public List<BattleTargetType> targetPriorityList = [];
    public int nextAlterTargetFrame, alterTargetCdFrame;
    public float lastShootSelfHpPcnt = 1;

    /// <summary>
    /// While a machine player's health is below the first value (a share from 0 to 1), the second one is added to its preference for barrages, attack
    /// drones and avenge drones.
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
