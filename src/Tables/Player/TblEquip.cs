[Table("equipslot")]
public class TblEquipSlot
{
    public string serverId = null!;
    public int equipIndex;
    public string lvStartId = null!, expType = null!, name = null!, desc = null!;
    public List<int> showAttrValuesMin = null!, showAttrValuesMax = null!;
}

[Table("equiplevel")]
public class TblEquipLevel
{
    public string serverId = null!, equipSlotId = null!, resId = null!;
    public int level, starLevel;
    public OrderedDictionary<int, int> levelupCost = null!;
    public int playerLevel;
    public int health, moveSpeed, dodgeDt, headDefense, bodyDefense;
    public List<float> showAttrValues = null!;
    public int count = 1;

    /// <summary>Returns a copy that the caller may change.</summary>
    public static TblEquipLevel? FromEquipConf(IConfigSource tables, TblEquipSlot slot, int level) =>
        tables.GetClone<TblEquipLevel>(LevelId.Of(slot.lvStartId, level));

    public static TblEquipLevel? FromEquipSid(IConfigSource tables, string slotId, int level) =>
        tables.Get<TblEquipSlot>(slotId) is { } slot ? FromEquipConf(tables, slot, level) : null;
}

/// <summary>An item that is the experience of one gun or one equipment slot.</summary>
[Table("equipexp")]
public class TblEquipExp
{
    public string serverId = null!, equipId = null!, name = null!;
}
