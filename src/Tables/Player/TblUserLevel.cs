[Table("userlevel")]
public class TblUserLevel
{
    const int FirstId = 3700000;

    public string serverId = null!;
    public int level;

    /// <summary>The price of reaching this level, by item.</summary>
    public OrderedDictionary<int, int> userExp = null!;
    public int unlockSkillSlot, unlockDroneSlot;
    public List<int> featureUnlock = null!;

    /// <summary>How machine opponents are dressed for a player of this level: weights by rarity, and chances in ten thousand by type.</summary>
    public OrderedDictionary<int, int> pvpAiClothSetWeights = null!, pvpAiGunSkinWeights = null!, pvpAiClothRareWeights = null!,
        pvpAiClothPartChance = null!;

    public int UserExp => userExp?.GetValueOrDefault(ItemIds.USEREXP) ?? 0;

    public static TblUserLevel? FromUserLevel(IConfigSource tables, int level) => tables.Get<TblUserLevel>(FirstId + level);
}

[Table("avatar")]
public class TblAvatar
{
    public string serverId = null!;

    /// <summary>The place in the list of portraits, from 1. Below 0 the portrait isn't offered.</summary>
    public int index;

    /// <summary>The condition that unlocks the portrait (<see cref="EnumDefine.HeadCondition"/>), and the lowest value that meets it.</summary>
    public string type = null!;
    public int value;
    public int brawlJoinWeight;
}
