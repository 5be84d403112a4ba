using System.Globalization;

/// <summary>The equipment page's detail panel, and the upgrades that the player buys there.</summary>
public sealed partial class EquipUI
{
    const string DetailWeaponPrefabPath = Assets.Root + "Prefabs/Equip/DetailWeapon.prefab";
    const string DetailEquipPrefabPath = Assets.Root + "Prefabs/Equip/DetailEquip.prefab";

    public SceneObject m_EquipDetail = null!;

    /// <summary>The parent of the detail panels, which are made when they are first needed.</summary>
    public UiRect m_EquipDetailPosition = null!;

    /// <summary>A lamp that hangs in the detail panel's place until the first panel opens.</summary>
    public Animator m_Lamp = null!;

    /// <summary>Shows the new level after an upgrade, below the feet of the avatar.</summary>
    public MultipleTextLabel m_NewLevel = null!;

    EquipUIDetailWeapon? m_EquipDetail_Weapon;
    EquipUIDetailEquip? m_EquipDetail_Equip;
    bool m_DetailFirstOpen = true;

    IEnumerable<EquipUIDetail> ShownPanels => new EquipUIDetail?[] { m_EquipDetail_Weapon, m_EquipDetail_Equip }.OfType<EquipUIDetail>()
        .Where(panel => panel.Object.ActiveInHierarchy);

    public void RefreshEquipDetail()
    {
        m_EquipDetail.SetActive(m_SelectedEquipData != null);
        m_EquipDetail_Weapon?.Object.SetActive(m_SelectedEquipData?.type == EquipModel.EquipType.Weapon);
        m_EquipDetail_Equip?.Object.SetActive(m_SelectedEquipData?.type == EquipModel.EquipType.Equip);
        EquipUIDetail? panel = m_SelectedEquipData?.type switch
        {
            EquipModel.EquipType.Weapon => m_EquipDetail_Weapon ??= Make<EquipUIDetailWeapon>(DetailWeaponPrefabPath, OnClickUpgrade_Weapon),
            EquipModel.EquipType.Equip => m_EquipDetail_Equip ??= Make<EquipUIDetailEquip>(DetailEquipPrefabPath, OnClickUpgrade_Equip),
            _ => null,
        };
        if (panel == null) return;
        panel.EquipData = m_SelectedEquipData!;
        panel.Refresh();
    }

    T Make<T>(string path, OnClickUpgradeDelegate upgrade) where T : EquipUIDetail
    {
        var made = App.GameResManager.GetInstGameObject(path)!;
        made.Transform.SetParent(m_EquipDetailPosition, keepWorld: false);
        var panel = made.GetComponent<T>()!;
        panel.OnClickUpgrade += upgrade;
        return panel;
    }

    public void PlayDetailOpen()
    {
        if (m_DetailFirstOpen) m_Lamp.Play("Leave");
        foreach (var panel in ShownPanels)
            if (m_DetailFirstOpen) panel.PlayFirstOpen();
            else panel.PlaySwitchOpen();
        m_DetailFirstOpen = false;
    }

    public void PlayDetailClose()
    {
        foreach (var panel in ShownPanels) panel.PlayClose();
    }

    public void OnClickUpgrade_Weapon(EquipModel.Equip equip) => Upgrade(equip, m_EquipModel.SendLevelUpWeapon);

    public void OnClickUpgrade_Equip(EquipModel.Equip equip) => Upgrade(equip, m_EquipModel.SendLevelUpEquip);

    void Upgrade(EquipModel.Equip equip, Func<string, Promise<JsonMap>> send)
    {
        if (equip.state.Has(EquipModel.EquipState.CanLevelUp))
        {
            send(equip.equipSid).Then(_ => OnUpgradeSuccess(equip));
            return;
        }
        string? missing = equip.state.Has(EquipModel.EquipState.NeedUserLv) ? "need_user_level"
            : equip.state.Has(EquipModel.EquipState.NeedExp) ? "need_res_2007xxx"
            : equip.state.Has(EquipModel.EquipState.NeedRes) ? "need_res_" + equip.resNeedSid.ToString(CultureInfo.InvariantCulture)
            : null;
        if (missing != null) App.GameUIManager.ShowToast(App.LocalizeManager.GetText(missing), atTop: true);
    }

    void Celebrate(EquipModel.Equip equip)
    {
        App.EventManager.Fire("MainUI:PlayerWeaponLevelUp");
        m_NewLevel.SetText(App.LocalizeManager.GetText("equipui_new_level", equip.equipLevel));
        m_NewLevel.PlayState("Show");
    }

    /// <summary>Called when the server has done the upgrade and the item has its new level.</summary>
    public void OnUpgradeSuccess(EquipModel.Equip equip)
    {
        RefreshEquipDetail();
        App.AudioPlayer.PlaySound("game_upgrade.ogg");
        foreach (var other in Cells.Where(cell => cell.EquipData != equip)) other.Refresh();   // the other items may now lack what was just paid
        if (CellOf(equip) is { } cell)
        {
            if (equip.isNewSkinLevel)
            {
                if (equip.type == EquipModel.EquipType.Weapon) HideNewLook(equip);
                // The animation shows the new level halfway. A gun's new look comes after it, on the reward page.
                cell.GetComponent<Animator>()?.SetTrigger("LevelUpB");
                App.TimeManager.OnceTimer(1, ShowGains);
            }
            else
            {
                cell.Refresh();
                cell.GetComponent<Animator>()?.SetTrigger("LevelUp");
            }
            this.After(0.5f, () => Celebrate(equip));
        }
        ShownPanels.FirstOrDefault()?.PlayLevelUp();
        App.EventManager.Fire("User:InfoChanged");
    }
}
