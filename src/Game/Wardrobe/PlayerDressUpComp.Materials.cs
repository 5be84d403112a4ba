/// <summary>Sets values such as colours for each material of the figure. The materials themselves stay unchanged.</summary>
public partial class PlayerDressUpComp
{
    /// <summary>How strongly light brightens the figure. A short flash may be strong, but a light that stays would bleach the colours.</summary>
    public float m_Shine = 1;

    readonly MaterialBlocks m_BlockDict = new();

    public void SetAlpha(float alpha) => m_BlockDict.SetOnAll(m_SkeletonAnimation, "_Alpha", alpha);

    public void SetOverlay(float overlay) => m_BlockDict.SetOnAll(m_SkeletonAnimation, "_OverlayColor", overlay * m_Shine);

    public PropertyBlock GetMaterialPropertyBlocks(string mName, int index) => m_BlockDict.Of(mName, index);

    public void ClearMaterialPropertyBlocks() => m_BlockDict.Clear();

    /// <summary>Tints skin and hair, if the figure has separate materials for them.</summary>
    public void OnMeshAndMaterialsUpdated(SkeletonRenderer renderer)
    {
        if (m_PlayerDressUpData == null) return;
        m_DressUpDataDirty = false;
        var skin = App.GameConfigManager.GetConfigValue<TblClothPart>(m_PlayerDressUpData.GetClothPart((int)ClothPartType.Skin))?.slots?.FirstOrDefault();
        int hairId = m_PlayerDressUpData.GetClothPart((int)ClothPartType.Hair);
        var hair = TblHairColor.FromHairId(App.GameConfigManager.Tables, hairId)?.colorId;
        for (int i = 0; i < renderer.Materials.Count; i++)
        {
            string name = renderer.Materials[i].Name;
            var colour = name.Contains("man", StringComparison.Ordinal) ? skin : name.Contains("2803", StringComparison.Ordinal) ? hair : null;
            if (colour == null || !Color.TryParse(App.GameConfigManager.GetConfigValue<TblColor>(colour)?.color, out var tint)) continue;
            GetMaterialPropertyBlocks(name, i).Set("_Color", tint);
            renderer.SetProperties(GetMaterialPropertyBlocks(name, i), i);
        }
    }
}
