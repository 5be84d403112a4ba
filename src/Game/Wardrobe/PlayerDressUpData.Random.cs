/// <summary>Random outfits for developers. They all use the same object: the first outfit that was made since the program's start.</summary>
public partial class PlayerDressUpData
{
    static PlayerDressUpData? m_LastPlayerDressUpData;
    static OrderedDictionary<ClothPartType, List<TblClothPart>>? m_ClothByTypes;

    public static PlayerDressUpData LastPlayerDressUpData => m_LastPlayerDressUpData ?? Random();

    /// <summary>Returns an outfit with one valid part of each type.</summary>
    public static PlayerDressUpData Random()
    {
        var data = m_LastPlayerDressUpData ?? new PlayerDressUpData();
        data.Reset();
        m_ClothByTypes ??= GroupByType();
        foreach (var parts in m_ClothByTypes.Values) data.PutOnClothPart(parts[Engine.Chance.Range(0, parts.Count)]);
        return data;
    }

    static OrderedDictionary<ClothPartType, List<TblClothPart>> GroupByType()
    {
        var types = new OrderedDictionary<ClothPartType, List<TblClothPart>>();
        foreach (var part in App.GameConfigManager.GetConfigObjList<TblClothPart>())
        {
            if (part.type == ClothPartType.Eyelid || part.isValid != 1) continue;
            if (!types.TryGetValue(part.type, out var list)) types.Add(part.type, list = []);
            list.Add(part);
        }
        return types;
    }
}
