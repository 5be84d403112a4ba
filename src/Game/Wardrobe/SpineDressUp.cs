namespace Kx;

/// <summary>
/// Builds the skin of one avatar. Call <see cref="BeforeDressUp"/>, then add skins and pictures and remove slots in any order, then call <see
/// cref="AfterDressUp"/>. The bare body has its own pictures. Clothes need those of their atlas, and aren't visible without them.
/// </summary>
public class SpineDressUp : HashObject
{
    const int LargestAtlas = 2048;

    SkeletonRenderer? m_SkeletonRender;
    SkeletonPlayer m_Skeleton = null!;
    Material? m_SkeletonMaterial;
    Dictionary<string, Skin> m_AllSkins = [];
    readonly HashSet<SkinEntry> m_BaseEntrys = [];
    readonly HashSet<string> m_AddedSkin = [];
    readonly Dictionary<string, Sprite> m_AttachmentRegions = [];
    readonly HashSet<SkinEntry> m_ToRemoveEntrys = [];
    readonly HashSet<string> m_ToRemoveSlots = [];
    readonly bool m_EnableRepack = true;
    Texture? m_RepackedAtlas;
    Material? m_RepackedMaterial;
    Skin m_CombinedSkin = new("combined");

    public override void Recycle()
    {
        base.Recycle();
        ClearRepacked();
        m_SkeletonRender = null;
        m_Skeleton = null!;
        m_SkeletonMaterial = null;
        m_AllSkins = [];
        m_BaseEntrys.Clear();
        m_CombinedSkin = new("combined");
    }

    public bool EnableRepack => m_EnableRepack;

    public void BeforeDressUp(SkeletonRenderer skeletonRenderer)
    {
        m_CombinedSkin = new("combined");
        m_AddedSkin.Clear();
        m_AttachmentRegions.Clear();
        m_ToRemoveEntrys.Clear();
        m_ToRemoveSlots.Clear();
        if (skeletonRenderer == m_SkeletonRender) return;
        m_SkeletonRender = skeletonRenderer;
        m_Skeleton = skeletonRenderer.Player;
        m_SkeletonMaterial = skeletonRenderer.Material;
        m_AllSkins = m_Skeleton.Data.SkinNames.ToDictionary(name => name, name => m_Skeleton.Data.FindSkin(name)!);
        foreach (var (name, skin) in m_AllSkins)
            if (IsBaseSkin(name)) m_BaseEntrys.UnionWith(skin.Entries);
    }

    public Skin? FindSkin(string skinName) => m_AllSkins.GetValueOrDefault(skinName);

    public Skin? AddSkin(string skinName) => AddSkin(FindSkin(skinName));

    /// <summary>Adds a skin, unless it was added already. Its attachments replace those of the same name from earlier skins.</summary>
    public Skin? AddSkin(Skin? skin)
    {
        if (skin == null) LogUtil.Error(this, "skin is null!");
        else if (m_AddedSkin.Add(skin.Name)) m_CombinedSkin.Merge(skin);
        return skin;
    }

    /// <summary>Sets the picture of an attachment. Later calls for the same attachment change nothing.</summary>
    public void SetAttachmentRegion(string attachmentName, Sprite? region)
    {
        if (region != null) m_AttachmentRegions.TryAdd(attachmentName, region);
    }

    public void RemoveAttachment(string attachmentName) => m_AttachmentRegions.Remove(attachmentName);

    public void RemoveSlot(string slotName) => m_ToRemoveSlots.Add(slotName);

    public void AfterDressUp()
    {
        ChoosePictures();
        foreach (var entry in m_ToRemoveEntrys) m_CombinedSkin.Remove(entry.Slot, entry.Name);
        ClearRepacked();
        (m_Skeleton.Skin, m_RepackedAtlas) = SkinPacker.Pack(m_CombinedSkin, "repacked skin", CopyMaterial, LargestAtlas);
        m_Skeleton.ResetSlots();
    }

    /// <summary>Destroys the texture and the material that the last <see cref="AfterDressUp"/> made.</summary>
    public void ClearRepacked()
    {
        SceneObject.DestroyNow(m_RepackedAtlas);
        SceneObject.DestroyNow(m_RepackedMaterial);
        m_RepackedAtlas = null;
        m_RepackedMaterial = null;
    }

    void ChoosePictures()
    {
        var emptied = m_ToRemoveSlots.Select(m_Skeleton.Data.FindSlot).ToHashSet();
        foreach (var entry in m_CombinedSkin.Entries.ToArray())
        {
            if (m_ToRemoveSlots.Contains(entry.Name) || emptied.Contains(entry.Slot)) m_ToRemoveEntrys.Add(entry);
            else if (m_AttachmentRegions.TryGetValue(entry.Attachment.Name, out var region))
                m_CombinedSkin.Set(entry.Slot, entry.Name, entry.Attachment.With(region));
            else if (!m_BaseEntrys.Contains(entry)) m_ToRemoveEntrys.Add(entry);
        }
    }

    Material CopyMaterial(Texture texture)
    {
        m_RepackedMaterial = m_SkeletonMaterial == null ? new(Shader.Plain) : new(m_SkeletonMaterial);
        m_RepackedMaterial.Name = texture.Name;
        return m_RepackedMaterial;
    }

    static bool IsBaseSkin(string name) =>
        name.Contains("nacked", StringComparison.Ordinal) || name.StartsWith("default", StringComparison.Ordinal)
            || name.StartsWith("breast", StringComparison.Ordinal);
}
