using System.Globalization;

/// <summary>A gun or an equipment slot in the list of the equipment page.</summary>
public sealed class EquipUICell : Component
{
    /// <summary>The revolver's id, and the id of the hint that new players see on it.</summary>
    const string FirstGun = "1001001", FirstGunHint = "5403009";

    public Label m_TxtName = null!, m_TxtLevel = null!, m_TxtExp = null!, m_TxtHeldBack = null!;
    public Image m_Icon = null!, m_IconAdd = null!, m_IconBullet = null!, m_IconExp = null!, m_IconHeldBack = null!;
    public Slider m_ImgProgress = null!;
    public SceneObject m_ObjMaxLevel = null!, m_ObjNotMaxLevel = null!, m_ObjCanLevelUp = null!, m_ObjHeldBack = null!;
    public Sprite m_Lock = null!;

    /// <summary>The mark on the gun that the player fights with. The avatar can't show that, because he holds the selected gun.</summary>
    public SceneObject m_InSet = null!;

    /// <summary>The tint of the experience bar while the player's level or the price prevents the upgrade.</summary>
    public Color m_HeldBackColor;
    bool m_Selected;

    public EquipModel.Equip EquipData { get; set; } = null!;

    public bool Selected
    {
        get => m_Selected;
        set
        {
            m_Selected = value;
            GetComponent<Animator>()?.SetTrigger(value ? "SelectOn" : "SelectOff");
        }
    }

    /// <summary>Whether the cell may show its hint. Not after the player has selected an item, because the hint would cover its details.</summary>
    public bool MayHint { set => Object.GetOrAddComponent<WeakGuideFlag>().Enabled = value; }

    public void Refresh()
    {
        string name = "", key = "";
        m_IconBullet.Object.SetActive(false);
        if (EquipData is { equipConf: TblWeaponData gun, equipLevelConf: TblWeaponLevel gunLevel })
        {
            (name, key) = (gun.name, gun.serverId);
            m_IconBullet.SetPicture($"{Assets.Root}Textures/Weapon/BulletIcon/zidan{gun.bulletType}.png");
            m_IconBullet.Object.SetActive(true);
            if (gunLevel.weaponId == FirstGun && EquipData.state.Has(EquipModel.EquipState.CanLevelUp)) SetWeakGuideFlag(FirstGunHint);
        }
        else if (EquipData is { equipConf: TblEquipSlot slot, equipLevelConf: TblEquipLevel })
            (name, key) = (slot.name, slot.serverId);
        m_Icon.Object.SetActive(key.Length > 0);
        if (key.Length > 0) m_Icon.SetPicture(EquipData.Picture);
        m_IconAdd.Sprite = m_Icon.Sprite;
        m_InSet.SetActive(EquipData.equipSid == App.GameDataManager.GetInfo<UserInfo>().ServerInfo.weaponId.ToString(CultureInfo.InvariantCulture));
        m_TxtName.SetKey(name);
        m_TxtLevel.Text = EquipData.equipLevel.ToString(CultureInfo.InvariantCulture);
        RefreshGuideFlag("Main_Equip_Cell_" + key);
        App.GuideManager.RegisterReady("Main_Equip_Gun_CanLevelUp", Object,
            EquipData.equipConf is TblWeaponData && EquipData.state.Has(EquipModel.EquipState.CanLevelUp));
        RefreshMarks();
    }

    void RefreshMarks()
    {
        bool isMax = EquipData.state.Has(EquipModel.EquipState.MaxLevel), canLevelUp = EquipData.state.Has(EquipModel.EquipState.CanLevelUp);
        m_ObjMaxLevel.SetActive(isMax);
        m_ObjNotMaxLevel.SetActive(!isMax);
        m_ObjCanLevelUp.SetActive(canLevelUp);
        if (isMax) return;
        ShowHeldBack();
        m_IconExp.SetPicture(GameEnum.GetItemIconPathS(EquipData.levelUpProgress.serverId));
        m_ImgProgress.Value = EquipData.levelUpProgress.Percent();
        m_TxtExp.Text = canLevelUp ? App.LocalizeManager.GetText("equipui_cell_ready")
            : EquipData.levelUpProgress.ToString();
    }

    /// <summary>Shows what prevents an upgrade although the experience bar may be full: the player's level or the price.</summary>
    void ShowHeldBack()
    {
        var (state, price) = (EquipData.state, EquipData.Price);
        bool byLevel = state.Has(EquipModel.EquipState.NeedUserLv), byPrice = state.Has(EquipModel.EquipState.NeedRes) && !state.Has(EquipModel.EquipState.NeedExp);
        m_ObjHeldBack.SetActive(byLevel || byPrice);
        m_ImgProgress.Fill!.Object.GetComponent<Image>()!.Color = byLevel || byPrice ? m_HeldBackColor : Color.White;
        m_TxtHeldBack.Color = byLevel ? Color.White : PriceColor.Short;
        if (byLevel)
        {
            m_IconHeldBack.Sprite = m_Lock;
            m_TxtHeldBack.SetKey("equipui_need_level", EquipData.needUserLevel);
        }
        else if (byPrice)
        {
            m_IconHeldBack.SetPicture(GameEnum.GetItemIconPathS(price.serverId));
            m_TxtHeldBack.Text = price.needCount.ToString(CultureInfo.InvariantCulture);
        }
    }

    public void RefreshGuideFlag(string serverId) => Object.GetOrAddComponent<GuideFlag>().SetKey(serverId);

    /// <summary>Shows the hint as a child of the page, because the list would cut it off.</summary>
    public void SetWeakGuideFlag(string serverId)
    {
        var flag = Object.GetOrAddComponent<WeakGuideFlag>();
        if (Object.GetComponentInParent<EquipUI>() is { } page) flag.SetParent(page.Transform);
        flag.SetKey(serverId);
    }

    /// <summary>Called in the middle of the "LevelUpB" animation. Shows the new level and shakes the lobby's view.</summary>
    public void OnLevelUpScreenShake()
    {
        Refresh();
        foreach (var view in SceneObject.FindComponents<PspctUICamera>()) view.PlayState("CameraEquipLevelUp");
        App.GameUIManager.BackActiveLayer?.Object.GetComponent<Animator>()?.Play("UIEquipLevelUp");
    }
}
