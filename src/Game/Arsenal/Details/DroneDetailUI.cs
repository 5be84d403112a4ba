using QoCore.Dc;

/// <summary>The page about one drone or skill of the player: its values, its special levels, and what the next level costs.</summary>
public sealed class DroneDetailUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Main/UI/DroneDetailUI.prefab";

    /// <summary>Up to this level of the player the page closes by itself after an upgrade.</summary>
    const int NewPlayerLevel = 2;

    public DroneInfoView m_TopObj = null!;
    public GearDetailBar m_AttributeBar = null!;
    public DroneLevelItemView m_MiddleObj = null!;
    public DroneUpgradeRequireView m_BottomObj = null!;

    /// <summary>The buttons for upgrading and for selling.</summary>
    public SceneObject m_Button1 = null!, m_Button2 = null!;
    public Label m_LevelBtnLabel = null!;
    public MultipleTextLabel m_NewLevel = null!;
    public UI_SaturationMaterial m_UpgradeBtnColor = null!, m_SellBtnColor = null!, m_RiseColor = null!, m_CoinColor = null!;

    GearInfo? m_GearInfo;
    int m_SetIndex;

    static GearModel Model => App.ModelManager.GetModel<GearModel>();

    protected override Promise WillOpen(object?[] param)
    {
        if (param.Length > 0)
        {
            m_GearInfo = param[0] as GearInfo;
            if (param.Length > 1) m_SetIndex = (int)param[1]!;
            UpdateInfos();
            SendOpened();
        }
        else LogUtil.Error(this, "open DroneDetailUI error, param error!");
        return AwaitPlayAnimation("Open");
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    void UpdateInfos()
    {
        if (m_GearInfo is not { data: { } data } gear) return;
        bool isDrone = data is ServerDroneInfo;
        m_Button1.SetActive(GearModel.CanGearUpgrade(data));
        m_Button2.SetActive(isDrone);
        m_Button1.Transform.Parent!.Object.SetActive(m_Button1.ActiveSelf || m_Button2.ActiveSelf);
        m_LevelBtnLabel.SetKey(isDrone ? "gear_btn_fuse" : "equipui_btn_upgrade");
        m_TopObj.SetData(data);
        m_AttributeBar.SetData(data);
        m_MiddleObj.SetData(data);
        m_BottomObj.SetData(gear);
        m_UpgradeBtnColor.Saturation = m_RiseColor.Saturation = m_BottomObj.Enough ? 1 : 0;
        m_SellBtnColor.Saturation = m_CoinColor.Saturation = gear.inUse ? 0 : 1;
    }

    void SendOpened()
    {
        if (m_GearInfo?.data is ServerDroneInfo drone)
        {
            var dc = App.DCModel.CreateDcData<GearUIDroneDetailDCData>();
            (dc.droneId, dc.setId, dc.can_level_up) = (drone.droneLevelId, m_SetIndex, m_BottomObj.Enough);
            App.DCModel.Send<GearUIDroneDetailDCData>();
        }
        else if (m_GearInfo?.data is ServerPropInfo skill)
        {
            var dc = App.DCModel.CreateDcData<GearUISkillDetailDCData>();
            (dc.skillId, dc.setId, dc.can_level_up) = (GearModel.GetPropLevelId(skill), m_SetIndex, m_BottomObj.Enough);
            App.DCModel.Send<GearUISkillDetailDCData>();
        }
    }

    protected override void OnClick(Button button)
    {
        switch (button.Object.Name)
        {
            case "CloseBtn" or "Mask": App.GameUIManager.PopPage(Path); break;
            case "BtnFuse" or "BtnFuseSingle" when m_GearInfo != null: FuseDrone(m_GearInfo); break;
            case "BtnSell" when m_GearInfo is { inUse: true }: Toast("gear_sell_in_use"); break;
            case "BtnSell": App.GameUIManager.PushPage(SellDroneUI.Path, m_GearInfo?.data); break;
        }
    }

    /// <summary>Shows a toast at the top of the screen, so that it doesn't cover the values that have become better.</summary>
    static void Toast(string key, params object[] args) => App.GameUIManager.ShowToast(App.LocalizeManager.GetText(key, args), atTop: true);

    static string Amount(int item, int count)
    {
        string name = GameEnum.GetItemNameById(item);
        if (App.GameConfigManager.GetConfigValue<TblDroneProp>(item) is { } drone) name += " " + App.LocalizeManager.GetText("user_level_txt", drone.level);
        return FormattableString.Invariant($"{name} x{count}");
    }

    void FuseDrone(GearInfo gear)
    {
        if (m_BottomObj.Enough)
        {
            Model.Upgrade(gear).Then(_ => ShowUpgradeSuccess(gear.data), _ => { });
            return;
        }
        GearModel.DCUpgradeResult(gear.data, m_BottomObj.Lacks, false);
        Toast("gear_upgrade_lack_res", string.Join(", ", m_BottomObj.Lacks.Select(lack => Amount(lack.Key, lack.Value))));
    }

    void ShowUpgradeSuccess(IServerGearInfo data)
    {
        if (data is ServerPropInfo skill) skill.propLevel++;
        else if (data is ServerDroneInfo drone)
        {
            drone.droneLevel++;
            drone.droneLevelId++;
        }
        var better = m_AttributeBar.Gaining;
        UpdateInfos();
        App.AudioPlayer.PlaySound("game_upgrade.ogg");
        if (GearModel.IsSpecialLevel(data))
        {
            App.GameUIManager.PushPage(GearLevelUpUI.Path, data);
            return;
        }
        m_TopObj.PlayState("Better");
        if (GearCommonItem.Of(data) is { } gear) m_NewLevel.SetText(App.LocalizeManager.GetText("equipui_new_level", gear.Level));
        m_NewLevel.PlayState("Show");
        foreach (var value in better) value.PlayState("Better");
        Toast("gear_upgrade_success");
        if (App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel <= NewPlayerLevel) App.GameUIManager.PopPage(Path);
    }
}

/// <summary>The page on which the player sells one copy of a drone.</summary>
public sealed class SellDroneUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Main/UI/SellDroneUI.prefab";

    public Image m_DroneIcon = null!, m_Cell = null!;
    public Label m_DroneLevelTxt = null!, m_TitleBgTxt = null!, m_Instruct = null!;

    ServerDroneInfo? m_ServerDroneInfo;

    protected override Promise WillOpen(object?[] param)
    {
        if (param is [ServerDroneInfo drone])
        {
            m_ServerDroneInfo = drone;
            var texts = App.LocalizeManager;
            m_DroneLevelTxt.Text = texts.GetText("user_level_txt", drone.droneLevel);
            m_DroneIcon.SetPicture(GearCommonItem.DroneIcon(drone.droneId));
            m_Cell.SetPicture(GearCommonItem.CellOf(drone.droneLevel));
            m_TitleBgTxt.Text = texts.GetText("sell_drone_title");
            m_Instruct.Text = texts.GetText("gear_sell_confirm",
                App.GameConfigManager.GetConfigValue<TblDroneProp>(drone.droneLevelId)!.sellGain.GetValueOrDefault(ItemIds.COIN));
        }
        else LogUtil.Error(this, "open sell drone ui error, param error!");
        return AwaitPlayAnimation("Open");
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnCancel") App.GameUIManager.PopPage(Path);
        if (button.Object.Name != "BtnConfirm" || m_ServerDroneInfo is not { } drone) return;
        m_ServerDroneInfo = null;   // so that a second press while the page closes sells nothing
        App.ModelManager.GetModel<GearModel>().SellDrone(drone.droneLevelId, 1).Then(gains =>
        {
            foreach (int item in gains.Keys.Where(id => id is ItemIds.COIN or ItemIds.DIAMOND))
                App.GameUIManager.FlyItem(item, m_DroneIcon.Rect, gains[item], null, GameUIFlyParams.Pay);
            Close();
        }, _ => Close());
    }

    static void Close()
    {
        App.GameUIManager.PopPage(Path);
        App.GameUIManager.PopPage(DroneDetailUI.Path);
    }
}
