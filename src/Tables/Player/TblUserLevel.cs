[Table("userlevel")]
public class TblUserLevel
{
    const int FirstId = 3700000;

    public string serverId = null!;
    public int level;

    /// <summary>By item; of experience as much as the next level needs.</summary>
    public OrderedDictionary<int, int> userExp = null!;
    public int unlockSkillSlot, unlockDroneSlot;
    public List<int> featureUnlock = null!;

    /// <summary>How machine opponents of this level are dressed.</summary>
    public OrderedDictionary<int, int> pvpAiClothSetWeights = null!, pvpAiGunSkinWeights = null!, pvpAiClothRareWeights = null!,
        pvpAiClothPartChance = null!;

    public int UserExp => userExp?.GetValueOrDefault(ItemIds.USEREXP) ?? 0;

    public static TblUserLevel? FromUserLevel(IConfigSource tables, int level) => tables.Get<TblUserLevel>(FirstId + level);
}

[Table("avatar")]
public class TblAvatar
{
    public string serverId = null!;

    /// <summary>Negative: not on offer.</summary>
    public int index;

    /// <summary>What opens it (see <see cref="EnumDefine.HeadCondition"/>), and from which value on.</summary>
    public string type = null!;
    public int value;
    public int brawlJoinWeight;
}
