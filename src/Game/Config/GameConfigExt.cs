/// <summary>What the tables don't tell directly: clothes by type, the first outfit, guns by their skin, the season's ladder in order.</summary>
public sealed partial class GameConfigExt : HashObject
{
    const int GunGroup = 3, ClothGroup = 2, BodyGroup = 1;

    readonly Dictionary<int, List<TblClothPart>> m_ClothPartsByType = new(23), m_ClothPartsBySubType = new(92);
    readonly List<TblClothPart> m_InitClothParts = new(23);
    readonly Dictionary<int, TblClothBasic> m_ClothBasicByType = new(24);
    readonly Dictionary<int, TblWeaponData> m_WeaponByClothSubType = [];
    readonly Dictionary<int, int> m_ClothPartType2Group = [];
    readonly List<TblPrestigeLevel> m_SortedPrestigeLevelByStar = [];
    readonly List<TblEnterTips> m_TblEnterTips = [];
    List<TblPrestigeLevel>? m_PrestigeRankConfigs;

    public GameConfigExt()
    {
        var common = ConfigConst.GetCommonConfig()!;
        foreach (var part in All<TblClothPart>())
        {
            ListOf(m_ClothPartsByType, (int)part.type).Add(part);
            ListOf(m_ClothPartsBySubType, part.subTypeId).Add(part);
        }
        foreach (var basic in All<TblClothBasic>()) m_ClothBasicByType[(int)basic.partType] = basic;
        foreach (int id in common.initDress)
            if (App.GameConfigManager.GetConfigValue<TblClothPart>(id) is { } part) m_InitClothParts.Add(part);
        m_ClothPartType2Group.Add((int)ClothPartType.Weapon, GunGroup);
        foreach (int type in common.dressBodyTypes) m_ClothPartType2Group.Add(type, BodyGroup);
        foreach (int type in common.dressClothTypes) m_ClothPartType2Group.Add(type, ClothGroup);
        foreach (var weapon in All<TblWeaponData>()) m_WeaponByClothSubType[weapon.clothSubType] = weapon;
        m_SortedPrestigeLevelByStar.AddRange(All<TblPrestigeLevel>().OrderBy(l => l.starsMin));
        m_TblEnterTips.AddRange(All<TblEnterTips>());
    }

    public List<TblClothPart> GetClothPartsList(int type) => m_ClothPartsByType[type];

    public List<TblClothPart> GetClothPartsListBySubType(int subType) => m_ClothPartsBySubType[subType];

    public List<TblClothPart> GetInitClothParts() => m_InitClothParts;

    public List<TblEnterTips> GetEnterTips() => m_TblEnterTips;

    public TblClothBasic? GetBasicConfByType(int type) => m_ClothBasicByType.GetValueOrDefault(type);

    public TblWeaponData? GetWeaponConfByClothSubType(int subType) => m_WeaponByClothSubType.GetValueOrDefault(subType);

    /// <summary>1 body, 2 clothes, 3 gun, 0 none.</summary>
    public int GetClothPartGroup(int type) => m_ClothPartType2Group.GetValueOrDefault(type);

    public override void Recycle()
    {
        base.Recycle();
        m_ClothPartsByType.Clear();
        m_ClothPartsBySubType.Clear();
        m_InitClothParts.Clear();
        m_ClothBasicByType.Clear();
    }

    static IEnumerable<T> All<T>() => App.GameConfigManager.GetConfigObjList(typeof(T).Name).Cast<T>();

    static List<TblClothPart> ListOf(Dictionary<int, List<TblClothPart>> lists, int key)
    {
        if (!lists.TryGetValue(key, out var list)) lists[key] = list = new(8);
        return list;
    }
}
