using System.Globalization;

public sealed class DroneInfoView : Component
{
    public Label m_NameTxt = null!, m_TypeTxt = null!, m_LevelTxt = null!, m_DesTxt = null!;

    /// <summary>The small and the large picture. A template may have only one of them.</summary>
    public Image? m_DroneIcon, m_IconLarge;
    public Image m_Cell = null!;

    public void SetData(IServerGearInfo record)
    {
        if (GearCommonItem.Of(record) is not { } gear) return;
        var texts = App.LocalizeManager;
        m_NameTxt.Text = texts.GetText($"name_{gear.Id}");
        m_DesTxt.Text = texts.GetText($"instru_{gear.Id}");
        m_TypeTxt.Text = texts.GetText($"fight_prop_sub_type_{(int)App.GameConfigManager.GetConfigValue<TblPropertyData>(gear.Id)!.subType}");
        m_LevelTxt.Text = texts.GetText("user_level_txt", gear.Level);
        m_Cell.SetPicture(GearCommonItem.CellOf(gear.Level));
        m_DroneIcon?.SetPicture(GameEnum.GetItemIconPathS(gear.Id));
        m_IconLarge?.SetPicture(GameEnum.GetItemIconPathL(gear.Id));
    }
}

/// <summary>Lists the levels at which a drone or a skill gets something special.</summary>
public sealed class DroneLevelItemView : Component
{
    const int HighestLevel = 100;

    public DroneLevelItemCellView m_SlotClass = null!;
    RowPool<DroneLevelItemCellView>? m_Slots;

    public void SetData(IServerGearInfo record)
    {
        m_Slots ??= new(m_SlotClass);
        m_Slots.Clear();
        if (GearCommonItem.Of(record) is not { } gear) return;
        int first = int.Parse(App.GameConfigManager.GetConfigValue<TblPropertyData>(gear.Id)!.lvStartId, CultureInfo.InvariantCulture);
        for (int level = 1; level <= HighestLevel; level++)
        {
            var at = GearDetailBar.AtLevel(record, level - gear.Level);
            if (GearModel.GetGearAttrs(at) == null) break;
            if (GearModel.IsSpecialLevel(at))
                m_Slots.Next().SetData(level, gear.Level, App.LocalizeManager.GetText($"special_unlock_{first + level - 1}"));
        }
    }
}

public sealed class DroneLevelItemCellView : Component
{
    static readonly Color s_locked = new(0.54f, 0.51f, 0.78f);

    public Label m_Instruct = null!;
    public SceneObject m_CheckObj = null!;

    public void SetData(int level, int curLevel, string instruct)
    {
        LogUtil.Instance?.Log("DroneLevelItemCellView SetData:", level, curLevel);
        m_Instruct.Text = instruct;
        m_Instruct.Color = curLevel >= level ? Color.White : s_locked;
        m_CheckObj.SetActive(curLevel >= level);
    }
}
