using System.Globalization;

/// <summary>Lists what the next level of a drone or a skill costs, and how much of it the player has.</summary>
public sealed class DroneUpgradeRequireView : Component
{
    public Label m_RequireTxt = null!;
    public SceneObject m_Layout = null!;
    public DroneUpgradeRequireCellView m_SlotClass = null!;
    RowPool<DroneUpgradeRequireCellView>? m_Slots;

    public bool Enough { get; private set; }

    /// <summary>How many of each thing the upgrade still lacks, by the id of the resource or of the drone's level.</summary>
    public Dictionary<int, int> Lacks { get; private set; } = [];

    public void SetData(GearInfo gear)
    {
        Enough = false;
        Lacks = [];
        bool isMax = !GearModel.CanGearUpgrade(gear.data);
        m_RequireTxt.SetKey(isMax ? "gear_max_level" : "drone_lel_up_require_hit");
        m_Layout.SetActive(!isMax);
        if (isMax || App.ModelManager.GetModel<GearModel>().GetGearLevelUpRequiresAttr(gear) is not { } price) return;
        m_Slots ??= new(m_SlotClass);
        m_Slots.Clear();
        foreach (var require in price.requires)
        {
            var cell = m_Slots.Next();
            cell.SetData(require);
            if (cell.Lack > 0) Lacks[require.level == -1 ? require.resId : LevelId(require)] = cell.Lack;
        }
        Enough = Lacks.Count == 0;
    }

    static int LevelId(GearLevelUpRequire copies) =>
        int.Parse(App.GameConfigManager.GetConfigValue<TblPropertyData>(copies.resId)!.lvStartId, CultureInfo.InvariantCulture)
        + copies.level - 1;
}

public sealed class DroneUpgradeRequireCellView : Component
{
    public SceneObject m_LevelNode = null!;

    /// <summary>The word "spare" above a number of drones, because those in a set don't count.</summary>
    public SceneObject m_Spare = null!;
    public Label m_LevelText = null!, m_ResRequireText = null!, m_ResHaveText = null!;
    public Image m_ResIcon = null!;

    /// <summary>The number that the player has beside the one that he needs ("1/3"). Shown only while something is missing.</summary>
    public SceneObject m_Counted = null!;
    public Label m_Price = null!;

    public int Lack { get; private set; }

    public void SetData(GearLevelUpRequire require)
    {
        bool isResource = require.level == -1;
        int held = require.resId is ItemIds.COIN or ItemIds.DIAMOND or >= ItemIds.GEARPART1 and <= ItemIds.GEARPART3
            ? App.ModelManager.GetModel<UserAssetModel>().GetOwnCount(require.resId) : require.resRetainCount;
        Lack = Math.Max(0, require.resCount - held);
        m_LevelNode.SetActive(!isResource);
        m_Spare.SetActive(!isResource);
        m_LevelText.Text = require.level.ToString(CultureInfo.InvariantCulture);
        m_ResRequireText.Text = FormattableString.Invariant($"/{require.resCount}");
        m_ResHaveText.Text = held.ToString(CultureInfo.InvariantCulture);
        m_Price.Text = require.resCount.ToString(CultureInfo.InvariantCulture);
        m_Price.Object.SetActive(Lack == 0);
        m_Counted.SetActive(Lack > 0);
        m_ResHaveText.Color = Lack == 0 ? Color.White : PriceColor.Short;
        m_ResIcon.SetPicture(isResource ? GameEnum.GetItemIconPathS(require.resId) : GearCommonItem.DroneIcon(require.resId));
    }
}
