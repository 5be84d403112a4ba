/// <summary>Values for each material of the figure, laid over it: the materials themselves stay untouched.</summary>
public partial class PlayerDressUpComp
{
    /// <summary>How much of a light he takes on. A short flash may be strong; one that stays would bleach his colours.</summary>
    public float m_Shine = 1;

    readonly MaterialBlocks m_BlockDict = new();

    public void SetAlpha(float alpha) => m_BlockDict.SetOnAll(m_SkeletonAnimation, "_Alpha", alpha);

    public void SetOverlay(float overlay) => m_BlockDict.SetOnAll(m_SkeletonAnimation, "_OverlayColor", overlay * m_Shine);

    public PropertyBlock GetMaterialPropertyBlocks(string mName, int index) => m_BlockDict.Of(mName, index);

    public void ClearMaterialPropertyBlocks() => m_BlockDict.Clear();

    /// <summary>Tints skin and hair where the figure has materials of their own for them.</summary>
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
