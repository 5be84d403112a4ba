/// <summary>Puts an outfit on an avatar's figure, and can fade the whole figure.</summary>
public partial class PlayerDressUpComp : Component, IFader
{
    const string AtlasPath = Assets.Root + "SpriteAtlas/Cloth/";

    public SkeletonRenderer m_SkeletonAnimation = null!;

    /// <summary>How far hair and tails swing.</summary>
    public float m_SpringScale = 1;

    Kx.SpineDressUp? m_DressUp;
    PlayerDressUpData? m_PlayerDressUpData;
    bool m_DressUpDataDirty;

    public SkeletonRenderer SkeletonAnimation => m_SkeletonAnimation;

    public bool DressUpDataDirty { get => m_DressUpDataDirty; set => m_DressUpDataDirty = value; }

    protected override void Awake()
    {
        m_DressUp = App.ObjectPool.Create<Kx.SpineDressUp>();
        Bundle.Refreshed += ShowChanges;
    }

    protected override void OnDestroy()
    {
        Bundle.Refreshed -= ShowChanges;
        if (m_DressUp != null) App.ObjectPool.Destroy(m_DressUp);
        m_DressUp = null;
    }

    /// <summary>Puts the outfit on again when content was changed while the game runs, because the avatar wears copies of its pictures.</summary>
    void ShowChanges(IReadOnlySet<string> changed)
    {
        if (m_PlayerDressUpData != null) SetDress(m_PlayerDressUpData);
    }

    /// <summary>Puts on a copy of the outfit, so that later changes of <paramref name="data"/> don't reach the avatar.</summary>
    public void SetDress(PlayerDressUpData data)
    {
        if (m_DressUp == null) return;
        m_PlayerDressUpData = data.Clone();
        m_DressUp.BeforeDressUp(m_SkeletonAnimation);
        m_DressUp.AddSkin("default");
        m_DressUp.AddSkin("body/1nacked");
        DressParts(m_PlayerDressUpData.PartSids);
        m_DressUp.AfterDressUp();
        m_SkeletonAnimation.Player.Advance(0);
        m_SkeletonAnimation.Player.MeasureSprings(m_SpringScale);
        m_DressUpDataDirty = true;
    }

    /// <summary>
    /// Puts on all parts whose sub-type no other part hides. For a hidden sub-type it puts on the basic part, unless something else covers the same
    /// type.
    /// </summary>
    void DressParts(List<int> partIds)
    {
        var parts = partIds.Select(id => App.GameConfigManager.GetConfigValue<TblClothPart>(id)).OfType<TblClothPart>().ToList();
        var emptied = EmptiedSubTypes(parts);
        var covered = new HashSet<ClothPartType>();
        foreach (var part in parts)
        {
            if (emptied.Contains(part.subTypeId)) TakeOffClothPart(part);
            else
            {
                PutOnClothPart(part);
                covered.Add(part.type);
            }
        }
        foreach (int subType in emptied)
            if (App.GameConfigManager.GetConfigValue<TblClothBasic>(subType) is { } basic) PutOnBasicPart(basic, covered);
    }

    /// <summary>Returns the sub-types that are hidden by other parts. A part that a later one hides can't hide others itself.</summary>
    static List<int> EmptiedSubTypes(List<TblClothPart> parts)
    {
        var worn = new OrderedDictionary<int, TblClothBasic>();
        foreach (var part in parts)
        {
            if (App.GameConfigManager.GetConfigValue<TblClothBasic>(part.subTypeId) is not { } basic) continue;
            foreach (int hidden in basic.EmptiedSubTypes()) worn.Remove(hidden);
            worn[part.subTypeId] = basic;
        }
        return [.. worn.Values.SelectMany(b => b.EmptiedSubTypes()).Distinct()];
    }

    void PutOnBasicPart(TblClothBasic basic, HashSet<ClothPartType> covered)
    {
        if (string.IsNullOrEmpty(basic.basicId) || !covered.Add(basic.partType)) return;
        if (App.GameConfigManager.GetConfigValue<TblClothPart>(basic.basicId) is { } part) PutOnClothPart(part);
    }

    /// <summary>Adds the part to the outfit that <see cref="SetDress"/> is putting on.</summary>
    public void PutOnClothPart(TblClothPart part)
    {
        LogUtil.Instance?.Log("PutOnClothPart - " + part.serverId);
        if (part.type is ClothPartType.HairTemplate or ClothPartType.Eyelid) return;
        foreach (var skin in part.skins ?? []) m_DressUp!.AddSkin(skin);
        foreach (var slot in part.emptySlots ?? []) m_DressUp!.RemoveSlot(slot);
        if (part.type == ClothPartType.Face) return;
        if (part.type == ClothPartType.Weapon)
        {
            PutOnWeapon(part);
            return;
        }
        if (part.type == ClothPartType.Skin || LoadAtlas(part) is not { } atlas) return;
        foreach (var slot in part.slots ?? [])
            if (slot.Length > 0) m_DressUp!.SetAttachmentRegion(slot, atlas.Find(slot));
    }

    public void TakeOffClothPart(TblClothPart part)
    {
        foreach (var slot in part.slots ?? [])
        {
            m_DressUp!.RemoveSlot(slot);
            m_DressUp.RemoveAttachment(slot);
        }
    }

    public void PutOnWeapon(TblClothPart part)
    {
        var skin = m_DressUp!.AddSkin(m_PlayerDressUpData!.WeaponSideSkin);
        if (skin == null || LoadAtlas(part) is not { } atlas) return;
        foreach (var entry in skin.Entries) m_DressUp.SetAttachmentRegion(entry.Attachment.Name, atlas.Find(entry.Attachment.Name));
    }

    /// <summary>Puts on the basic parts for the sub-types that the outfit lists as empty.</summary>
    public void PutOnDefaultClothParts()
    {
        var covered = new HashSet<ClothPartType>();
        foreach (int subType in m_PlayerDressUpData!.EmptyParts)
            if (m_PlayerDressUpData.SubTypeParts.Contains(subType)
                && App.GameConfigManager.GetConfigValue<TblClothBasic>(subType) is { } basic)
                PutOnBasicPart(basic, covered);
    }

    public bool CheckIsEmptyParts(TblClothPart part)
    {
        if (!m_PlayerDressUpData!.EmptyParts.Contains(part.subTypeId)) return false;
        LogUtil.Instance?.Log("CheckEmptyParts - " + part.serverId);
        return true;
    }

    /// <summary>Returns the pictures of a part.</summary>
    protected virtual SpriteAtlas? LoadAtlas(TblClothPart part) => App.GameResManager.GetRes<SpriteAtlas>(AtlasPath + part.serverId + "_Atlas.asset");
}
