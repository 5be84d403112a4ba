/// <summary>
/// Finds table records by other values than their ids, such as clothes by type or guns by skin. The tables must be loaded before its first use.
/// </summary>
public sealed class GameConfigExt : HashObject
{
    readonly ILookup<int, TblClothPart> m_ClothPartsByType, m_ClothPartsBySubType;
    readonly List<TblClothPart?> m_InitClothParts;
    readonly Dictionary<int, TblClothBasic> m_ClothBasicByType = [];
    readonly Dictionary<int, TblWeaponData> m_WeaponByClothSubType = [];
    readonly Dictionary<int, int> m_ClothPartType2Group = new() { [(int)ClothPartType.Weapon] = 3 };
    readonly List<TblPrestigeLevel> m_SortedPrestigeLevelByStar;
    List<TblPrestigeLevel>? m_PrestigeRankConfigs;

    static IReadOnlyList<TblPrestigeLevel> Ladder => App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>();

    public GameConfigExt()
    {
        var tables = App.GameConfigManager;
        var common = ConfigConst.GetCommonConfig();
        m_ClothPartsByType = tables.GetConfigObjList<TblClothPart>().ToLookup(part => (int)part.type);
        m_ClothPartsBySubType = tables.GetConfigObjList<TblClothPart>().ToLookup(part => part.subTypeId);
        foreach (var basic in tables.GetConfigObjList<TblClothBasic>()) m_ClothBasicByType[(int)basic.partType] = basic;
        m_InitClothParts = common.initDress.ConvertAll(tables.GetConfigValue<TblClothPart>);
        foreach (int type in common.dressBodyTypes) m_ClothPartType2Group.Add(type, 1);
        foreach (int type in common.dressClothTypes) m_ClothPartType2Group.Add(type, 2);
        foreach (var gun in tables.GetConfigObjList<TblWeaponData>()) m_WeaponByClothSubType[gun.clothSubType] = gun;
        m_SortedPrestigeLevelByStar = [.. Ladder.OrderBy(step => step.starsMin)];
    }

    /// <summary>Throws if there are no clothes of this type.</summary>
    public List<TblClothPart> GetClothPartsList(int type) => Some(m_ClothPartsByType, type);

    public List<TblClothPart> GetClothPartsListBySubType(int subType) => Some(m_ClothPartsBySubType, subType);

    static List<TblClothPart> Some(ILookup<int, TblClothPart> parts, int kind) =>
        parts.Contains(kind) ? [.. parts[kind]] : throw new KeyNotFoundException($"there are no clothes of kind {kind}");

    public List<TblClothPart?> GetInitClothParts() => m_InitClothParts;

    public IReadOnlyList<TblEnterTips> GetEnterTips() => App.GameConfigManager.GetConfigObjList<TblEnterTips>();

    public TblClothBasic? GetBasicConfByType(int type) => m_ClothBasicByType.GetValueOrDefault(type);

    public TblWeaponData? GetWeaponConfByClothSubType(int subType) => m_WeaponByClothSubType.GetValueOrDefault(subType);

    /// <summary>1 for the body, 2 for clothes, 3 for guns, 0 for all other types.</summary>
    public int GetClothPartGroup(int type) => m_ClothPartType2Group.GetValueOrDefault(type);

    static bool Holds(TblPrestigeLevel step, int star) => step.starsMin <= star && star <= step.starsMax;

    /// <summary>Returns 1 if the season's ladder has no step for this number of stars.</summary>
    public int GetPrestigeLevelByStar(int star) => Ladder.FirstOrDefault(step => Holds(step, star))?.level ?? 1;

    /// <summary>Returns the last step if the season's ladder has none for this number of stars.</summary>
    public TblPrestigeLevel GetPrestigeLevelConfByStar(int star) =>
        m_SortedPrestigeLevelByStar.Find(step => Holds(step, star)) ?? m_SortedPrestigeLevelByStar[^1];

    public bool IsMaxPrestigeLevelByStar(int star) => Holds(m_SortedPrestigeLevelByStar[^1], star);

    public bool IsMaxPrestigeLevel(string serverId) => IsMaxPrestigeLevel(App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(serverId));

    public bool IsMaxPrestigeLevel(TblPrestigeLevel? step) => step == m_SortedPrestigeLevelByStar[^1];

    public TblPrestigeLevel? GetPrestigeLevelCfgByLevelId(int level) => Ladder.FirstOrDefault(step => step.level == level);

    /// <summary>Returns the first step of each level, in the order of the table. A level can have several steps.</summary>
    public List<TblPrestigeLevel> GetPrestigeRankConfigs()
    {
        if (m_PrestigeRankConfigs != null) return m_PrestigeRankConfigs;
        m_PrestigeRankConfigs = [];
        foreach (var step in Ladder)
            if (m_PrestigeRankConfigs.LastOrDefault()?.level != step.level) m_PrestigeRankConfigs.Add(step);
        return m_PrestigeRankConfigs;
    }
}
