using System.Globalization;

/// <summary>
/// The outfit of one avatar: a part for each type, in the order in which they were put on, perhaps a whole set, and the gun's skin. <see
/// cref="PlayerDressUpComp"/> draws it.
/// </summary>
public partial class PlayerDressUpData : HashObject
{
    public enum GunSkinType { Front, Side }

    const int None = -1;

    /// <summary>The worn part for each <see cref="ClothPartType"/>.</summary>
    public OrderedDictionary<int, int> Parts = new(23);

    /// <summary>The parts of the worn set, by sub-type.</summary>
    public OrderedDictionary<int, int> SetParts = [];

    /// <summary>The worn parts in the order in which they were put on.</summary>
    public List<int> PartSids = [];

    public HashSet<int> EmptyParts = [], SubTypeParts = [];

    /// <summary>The name of the gun's skin in the figure's data: "gun/" and the gun's folder, with "_side" for the gun seen from the side.</summary>
    public string WeaponSideSkin = "";

    int m_WeaponSid = None, m_SetId = None;

    public PlayerDressUpData() => m_LastPlayerDressUpData ??= this;

    public int WeaponSid => m_WeaponSid;

    public int SetId => m_SetId;

    public void Reset()
    {
        Parts.Clear();
        PartSids.Clear();
        SetParts.Clear();
        EmptyParts.Clear();
        SubTypeParts.Clear();
        m_WeaponSid = m_SetId = None;
        WeaponSideSkin = "";
    }

    public override void Recycle()
    {
        base.Recycle();
        Reset();
    }

    public PlayerDressUpData Clone() => new()
    {
        Parts = new(Parts),
        PartSids = [.. PartSids],
        SetParts = new(SetParts),
        WeaponSideSkin = WeaponSideSkin,
        m_WeaponSid = m_WeaponSid,
        m_SetId = m_SetId,
    };

    public int GetClothPart(int partType) => Parts.TryGetValue(partType, out int id) ? id : None;

    public void PutOnClothParts(List<int> partIds)
    {
        foreach (int id in partIds) PutOnClothPart(id);
    }

    public void PutOnClothPart(int partId)
    {
        if (App.GameConfigManager.GetConfigValue<TblClothPart>(partId) is { } part) PutOnClothPart(part);
    }

    public void PutOnClothPart(TblClothPart part)
    {
        if (m_SetId != None && IsAgainstSet(part)) TakeOffClothSet();
        int type = (int)part.type, id = IdOf(part);
        if (Parts.TryGetValue(type, out int old)) PartSids.Remove(old);
        Parts[type] = id;
        PartSids.Add(id);
    }

    public void TakeOffClothPart(int partId)
    {
        if (App.GameConfigManager.GetConfigValue<TblClothPart>(partId) is { } part) TakeOffClothPart(part);
    }

    public void TakeOffClothPart(TblClothPart part)
    {
        if (m_SetId != None && SetParts.ContainsKey(part.subTypeId)) TakeOffClothSet();
        Forget(part);
    }

    public void PutOnClothSet(int clothSetId)
    {
        if (clothSetId == m_SetId) return;
        TakeOffClothSet();
        if (App.GameConfigManager.GetConfigValue<TblClothSet>(clothSetId) is not { } set) return;
        foreach (var part in PartsOf(set))
        {
            PutOnClothPart(part);
            SetParts[part.subTypeId] = IdOf(part);
        }
        m_SetId = clothSetId;
    }

    /// <summary>Takes off all parts of the set, because a set is worn as a whole or not at all.</summary>
    public void TakeOffClothSet()
    {
        if (m_SetId == None) return;
        var set = App.GameConfigManager.GetConfigValue<TblClothSet>(m_SetId);
        m_SetId = None;
        SetParts.Clear();
        if (set == null) return;
        foreach (var part in PartsOf(set)) Forget(part);
    }

    /// <summary>Puts on parts of a new player's outfit wherever the avatar wears nothing. A worn set stays as it is.</summary>
    public void CheckPutOnInitParts()
    {
        if (m_SetId != None) return;
        foreach (var part in App.GameConfigExt.GetInitClothParts())
            if (part != null && !Parts.ContainsKey((int)part.type)) PutOnClothPart(part);
    }

    /// <summary>Finds the gun to which the worn skin belongs, and sets the skin that shows this gun from the front or from the side.</summary>
    public void SetWeaponSkinType(GunSkinType kind)
    {
        m_WeaponSid = None;
        if (!Parts.TryGetValue((int)ClothPartType.Weapon, out int partId)) return;
        var part = App.GameConfigManager.GetConfigValue<TblClothPart>(partId);
        if (part == null || App.GameConfigExt.GetWeaponConfByClothSubType(part.subTypeId) is not { } weapon)
        {
            LogUtil.Error(this, "no gun for the skin", partId);
            return;
        }
        m_WeaponSid = int.Parse(weapon.serverId, CultureInfo.InvariantCulture);
        WeaponSideSkin = "gun/" + weapon.resFolder.ToLowerInvariant() + (kind == GunSkinType.Side ? "_side" : "");
    }

    /// <summary>Whether the part would replace or hide a part of the worn set.</summary>
    bool IsAgainstSet(TblClothPart part)
    {
        if (SetParts.ContainsValue(GetClothPart((int)part.type))) return true;
        return App.GameConfigManager.GetConfigValue<TblClothBasic>(part.subTypeId) is { } basic && basic.EmptiedSubTypes().Any(SetParts.ContainsKey);
    }

    void Forget(TblClothPart part)
    {
        Parts.Remove((int)part.type);
        PartSids.Remove(IdOf(part));
    }

    static IEnumerable<TblClothPart> PartsOf(TblClothSet set) =>
        set.partList.Select(id => App.GameConfigManager.GetConfigValue<TblClothPart>(id)).OfType<TblClothPart>();

    static int IdOf(TblClothPart part) => int.Parse(part.serverId, CultureInfo.InvariantCulture);
}
