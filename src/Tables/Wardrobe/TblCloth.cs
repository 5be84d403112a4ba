public enum ClothPartType
{
    None, Skin, Tattoo, HairTemplate, Face, Eyes, Nose, Mouth, Moustache, Hat, Mask, Tops, Bottoms, Shoes, HeadDec, BackDec, WaistDec, FootDec, Buddy,
    Weapon, Eyelid, Hair, Set, Max,
}

/// <summary>The settings of all clothes of one sub-type.</summary>
[Table("clothbasic")]
public class TblClothBasic
{
    public string serverId = null!;

    /// <summary>The part that is worn when there is no other of this type.</summary>
    public string basicId = null!;
    public ClothPartType partType;

    /// <summary>The sub-types that these clothes hide. See <see cref="EmptiedSubTypes"/>.</summary>
    public List<string> emptyParts = null!;
    public int pvpAiChance, canTakeOff;
    public string changeAnim = null!;

    public IEnumerable<int> EmptiedSubTypes() => emptyParts.Where(id => id.Length > 0).Select(id => int.Parse(id, CultureInfo.InvariantCulture));
}

/// <summary>Clothes that bring items with them: `contentFirst` with the first copy, `content` in place of each further copy.</summary>
public abstract class ClothGain
{
    public string serverId = null!;
    public int rarity, pvpAiWeight, isValid;
    public OrderedDictionary<string, string> contentFirst = null!, content = null!;

    /// <summary>Returns how much experience for guns or equipment slots the clothes bring.</summary>
    public int GetExp(IConfigSource tables, bool isNew) => Find(isNew, item => tables.Get<TblEquipExp>(item) != null);

    public int GetCoin(bool isNew) => Find(isNew, item => int.Parse(item, CultureInfo.InvariantCulture) == ItemIds.COIN);

    int Find(bool isNew, Predicate<string> match)
    {
        foreach (var (item, amount) in (isNew ? contentFirst : content) ?? [])
            if (match(item)) return int.Parse(amount, CultureInfo.InvariantCulture);
        return 0;
    }
}

[Table("clothpartauto")]
public class TblClothPart : ClothGain
{
    public ClothPartType type;
    public int subTypeId;
    public List<string> slots = null!, emptySlots = null!, emptyParts = null!, skins = null!;
    public int health, moveSpeed, dodgeDt, headDefense, bodyDefense;
}

[Table("clothset")]
public class TblClothSet : ClothGain
{
    public List<string> partList = null!, pvpAiRandomParts = null!;
}

public class TblClothPartAuto
{
    public string serverId = null!;
    public ClothPartType type;
    public List<string> slots = null!;
}

[Table("haircolor")]
public class TblHairColor
{
    const int FromHair = 500000;

    public string serverId = null!, colorId = null!, hairId = null!;

    public static TblHairColor? FromHairId(IConfigSource tables, int hairId) => tables.Get<TblHairColor>(hairId + FromHair);
}

[Table("color")]
public class TblColor
{
    public string serverId = null!;

    /// <summary>"#RRGGBB"</summary>
    public string color = null!;
    public int type;
}
