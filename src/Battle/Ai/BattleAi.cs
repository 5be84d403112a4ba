namespace Kx.Battle;

/// <summary>How a machine shoots: how well, at which parts, at whom.</summary>
public class BattleAi
{
    /// <summary>What it turns to more when its own health has sunk.</summary>
    static readonly BattleElemSubType[] alterTauntFactorElemTypeList =
        [BattleElemSubType.BarrageN, BattleElemSubType.BarrageS, BattleElemSubType.DroneAtk, BattleElemSubType.DroneAvenge];

    /// <summary>Percent.</summary>
    public int shootAccuracy;
    public PseudoRandom shootAccuracyRandom = null!;

    /// <summary>Weights of head, body and limbs among the hits.</summary>
    public Dictionary<BattlePlayerHitPart, int> shootPartAccuracyDict = [];
    public bool attack;

    /// <summary>The first kind of which there is any.</summary>
    public List<BattleTargetType> targetPriorityList = [];
    public int nextAlterTargetFrame, alterTargetCdFrame;
    public float lastShootSelfHpPcnt = 1;

    /// <summary>Below which part of its own health its taste changes, and by how much.</summary>
    public float alterTauntFactorHpPcnt, alterTauntDeltaFactor;

    /// <summary>How much it cares for each kind of target.</summary>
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
