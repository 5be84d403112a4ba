using System.Globalization;
using QoCore.Dc;

/// <summary>Describes a drone or a skill and lists its values. It's a part of several pages.</summary>
public sealed class PropDetailUI : Component
{
    public Label m_Title = null!, m_Instru = null!, m_Level = null!, m_TypeName = null!;
    public Image m_Icon = null!;

    /// <summary>The background of the picture, in the colour of the level. Null where the page has another background.</summary>
    public Image? m_Cell;

    /// <summary>Whether to show the largest picture. True where the page is about this item only.</summary>
    public bool m_LargeIcon;

    /// <param name="set">The set in which the player looks at the item; null outside of sets.</param>
    public void SetData(IServerGearInfo? record, GearSetUp? set)
    {
        if (GearCommonItem.Of(record) is not { } gear) return;
        if (set != null) Tell(record!, set);
        var texts = App.LocalizeManager;
        m_Title.Text = texts.GetText($"name_{gear.Id}");
        m_Instru.Text = texts.GetText($"instru_{gear.Id}");
        m_TypeName.Text = texts.GetText($"fight_prop_sub_type_{(int)App.GameConfigManager.GetConfigValue<TblPropertyData>(gear.Id)!.subType}");
        m_Level.Text = texts.GetText("user_level_txt", gear.Level);
        m_Cell?.SetPicture(GearCommonItem.CellOf(gear.Level));
        m_Icon.SetPicture(m_LargeIcon ? GameEnum.GetItemIconPathXL(gear.Id) : GameEnum.GetItemIconPathS(gear.Id));
        GetComponent<GearDetailBar>()!.SetData(record);
    }

    static void Tell(IServerGearInfo record, GearSetUp set)
    {
        if (record is ServerDroneInfo drone)
        {
            var data = App.DCModel.CreateDcData<GearSetupCheckDroneDCData>();
            (data.set_id, data.drone_id) = (set.Index, drone.droneLevelId);
            App.DCModel.Send<GearSetupCheckDroneDCData>();
        }
        else if (record is ServerPropInfo skill)
        {
            var data = App.DCModel.CreateDcData<GearSetupCheckSkillDCData>();
            (data.set_id, data.skill_id) = (set.Index, GearModel.GetPropLevelId(skill));
            App.DCModel.Send<GearSetupCheckSkillDCData>();
        }
    }

    /// <summary>Returns the drone or skill at level 1, or null if the id belongs to something else.</summary>
    public static IServerGearInfo? AtFirstLevel(int id) => App.GameConfigManager.GetConfigValue<TblPropertyData>(id) switch
    {
        { type: BattlePropType.ActiveProp } => new ServerPropInfo { propId = id, propCount = 1, propLevel = 1 },
        { type: BattlePropType.Drone } drone => new ServerDroneInfo
        {
            droneId = id, droneLevel = 1, droneLevelId = int.Parse(drone.lvStartId, CultureInfo.InvariantCulture),
        },
        _ => null,
    };
}

/// <summary>The page that describes a reward, if it's a drone or a skill.</summary>
public sealed class PropDetailPopUpUI : BaseUI
{
    const string Path = Assets.Root + "Prefabs/Main/UI/PropDetailPopUpUI.prefab";

    public PropDetailUI m_Content = null!;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        if (PropDetailUI.AtFirstLevel(Convert.ToInt32(param[0], CultureInfo.InvariantCulture)) is { } record) m_Content.SetData(record, null);
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void OnClick(Button button)
    {
        if (button.Object.Name is "Mask" or "CloseBtn") App.GameUIManager.PopPage(Path);
    }
}

/// <summary>
/// The page that presents a drone or a skill that the season has unlocked. A bubble explains the first skill and the first drone of each season
/// level.
/// </summary>
public sealed class GetNewPropDetailUI : BaseUI
{
    const string Path = Assets.Root + "Prefabs/Main/UI/GetNewPropDetailUI.prefab";

    /// <summary>Wide enough for the text to take only two lines, because there is little room below the bubble.</summary>
    const int BubbleWidth = 460;

    public PropDetailUI m_Content = null!;
    public SceneObject m_DialogExplainObj = null!;
    public TextDialog m_TextDialog = null!;

    bool m_DialogShowed;
    BattlePropType m_GearType;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        int id = Convert.ToInt32(param[0], CultureInfo.InvariantCulture);
        if (PropDetailUI.AtFirstLevel(id) is { } record) m_Content.SetData(record, null);
        m_GearType = App.GameConfigManager.GetConfigValue<TblPropertyData>(id)?.type ?? BattlePropType.None;
        m_DialogExplainObj.SetActive(IsFirst(param));   // the bubble is still invisible, but the layout keeps room for it
        m_DialogExplainObj.GetOrAddComponent<CanvasGroup>().Alpha = 0;
    }

    protected override Promise WillOpen(object?[] param)
    {
        m_DialogShowed = false;
        return AwaitPlayAnimation("Open");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        if (IsFirst(param)) Explain();
    }

    static bool IsFirst(object?[] param) => param is [_, true, ..];

    void Explain()
    {
        int level = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel, first = ConfigConst.GetCommonConfig().droneUnlockLevel;
        string? key = m_GearType switch
        {
            BattlePropType.Drone when level < first => "reputation_get_new_drone_early",
            BattlePropType.Drone => "reputation_get_new_drone",
            BattlePropType.ActiveProp => "reputation_get_new_skill",
            _ => null,
        };
        m_TextDialog.SetMessage(PivotPointToType.kUp, PivotPointToType.kNone, key == null ? "" : App.LocalizeManager.GetText(key, first), BubbleWidth);
        var group = m_DialogExplainObj.GetOrAddComponent<CanvasGroup>();
        m_DialogExplainObj.GetComponent<QOAnimator>()!.PlayAndOnComplete("DialogExplainIn", () =>
        {
            if (!IsShow) return;   // the page was closed before the bubble appeared
            m_DialogShowed = true;
            group.Alpha = 1;
            m_TextDialog.Show();
        });
    }

    protected override Promise WillClose(object?[] param)
    {
        if (m_DialogShowed)
        {
            m_DialogExplainObj.GetComponent<QOAnimator>()!.Play("DialogExplainOut");
            m_TextDialog.Hide(null);
        }
        return AwaitPlayAnimation("Close");
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "ScreenClick") App.GameUIManager.PopPage(Path);
    }
}
