/// <summary>Levels of guns and equipment slots: what the next one costs, and whether the player can have it now.</summary>
public partial class EquipModel : BaseModel
{
    readonly Dictionary<string, Equip> m_Equips = [];
    WeaponListInfo m_WeaponInfo = null!;
    PropListInfo m_PropInfo = null!;
    EquipSlotListInfo m_EquipSlotInfo = null!;
    UserInfo m_UserInfo = null!;
    ResourceInfo m_ResInfo = null!;
    bool m_InfoDirty;

    public Dictionary<string, Equip> Equips => m_Equips;

    /// <summary>The item that is selected on the equipment page.</summary>
    public Equip? SelectEquip { get; set; }

    /// <summary>A copy of the item whose upgrade was requested last, as it was before the upgrade.</summary>
    public Equip? LevelUpingEquip { get; set; }

    public DC DcData { get; } = new();

    public override void InitData()
    {
        var order = ConfigConst.GetCommonConfig().equipSort;
        foreach (var gun in App.GameConfigManager.GetConfigObjList<TblWeaponData>()) Add(gun.serverId, gun, EquipType.Weapon, gun.equipIndex);
        foreach (var slot in App.GameConfigManager.GetConfigObjList<TblEquipSlot>()) Add(slot.serverId, slot, EquipType.Equip, slot.equipIndex);
        m_WeaponInfo = Listen<WeaponListInfo>();
        m_PropInfo = Listen<PropListInfo>();
        m_EquipSlotInfo = Listen<EquipSlotListInfo>();
        m_UserInfo = Listen<UserInfo>();
        m_ResInfo = Listen<ResourceInfo>();
        Listen<AssetInfo>();
        App.EventManager.Add("GE:AllDataHandler", OnAllInfoChanged);
        App.EventManager.Add("EquipUI:AttributeDetailOn", _ => SendAttributeDetailDCData());
        Refresh();

        void Add(string id, object conf, EquipType type, int index)
        {
            if (index >= 0) m_Equips.Add(id, new()
            {
                equipSid = id, equipConf = conf, type = type, equipIndex = order.IndexOf((int)type) * 65536 + index,
            });
        }
    }

    T Listen<T>() where T : IInfo
    {
        var info = App.GameDataManager.GetInfo<T>();
        App.EventManager.Add(info.ServerSettedKey, InfoChange);
        App.EventManager.Add(info.ServerChangedKey, InfoChange);
        return info;
    }

    public override void InfoChange(object?[] obj) => m_InfoDirty = true;

    /// <summary>Called after each answer of the server, when all its data is in the holders.</summary>
    void OnAllInfoChanged(object?[] args)
    {
        if (m_InfoDirty) Refresh();
        m_InfoDirty = false;
    }

    public Equip? GetOne(string equipSid) => m_Equips.GetValueOrDefault(equipSid);

    public void Refresh()
    {
        App.EventManager.Fire("RedPoint:RedPointReset", RedPointConst.kEquipLevelUp);
        foreach (var equip in m_Equips.Values) RefreshOneEquip(equip);
    }

    public void RefreshOneEquip(Equip equip)
    {
        var tables = App.GameConfigManager;
        equip.state.Reset(0);
        equip.isNewSkinLevel = false;
        if (equip.equipConf is TblWeaponData gun && m_WeaponInfo.GetOne(equip.equipSid) is { } own)
        {
            equip.ownCount = own.weaponCount;
            Refresh(equip, own.weaponLevel, level =>
                TblWeaponLevel.FromWeaponConf(tables, gun, level), l => (l.serverId, l.clothPartId, l.playerLevel, l.levelupCost));
        }
        else if (equip.equipConf is TblEquipSlot slot && m_EquipSlotInfo.GetOne(equip.equipSid) is { } worn)
        {
            equip.ownCount = 1;
            Refresh(equip, worn.equipSlotLevel, level =>
                TblEquipLevel.FromEquipConf(tables, slot, level), l => (l.serverId, l.resId, l.playerLevel, l.levelupCost));
        }
    }

    void Refresh<L>(Equip equip, int level, Func<int, L?> rowOf,
        Func<L, (string Id, string Look, int PlayerLevel, IDictionary<int, int> Cost)> read) where L : class
    {
        if (rowOf(level) is not { } current) return;
        equip.equipLvSid = read(current).Id;
        equip.equipLevelConf = current;
        equip.equipLevel = level;
        equip.isNewSkinLevel = rowOf(level - 1) is { } before && read(before).Look != read(current).Look;
        if (rowOf(level + 1) is not { } next)
        {
            equip.state.Add(EquipState.MaxLevel);
            return;
        }
        equip.needUserLevel = read(next).PlayerLevel;
        if (m_UserInfo.ServerInfo.userLevel < equip.needUserLevel) equip.state.Add(EquipState.NeedUserLv);
        RefreshOneEquip_LevelUpCost(equip, read(next).Cost);
        if (equip.state.Status != 0) return;
        equip.state.Add(EquipState.CanLevelUp);
        App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kEquipLevelUp, equip.equipSid);
    }

    void RefreshOneEquip_LevelUpCost(Equip equip, IDictionary<int, int> cost)
    {
        equip.resNeedList.Clear();
        equip.resNeedSid = -1;
        foreach (var (item, count) in cost)
        {
            var line = new ResCheck(item, m_ResInfo.GetOwnCount(item), count);
            equip.resNeedList.Add(line);
            bool isExperience = GameEnum.IsEquipExpItem(item);
            if (isExperience) equip.levelUpProgress = line;
            else equip.resNeedSid = item;
            if (!line.Check()) equip.state.Add(isExperience ? EquipState.NeedExp : EquipState.NeedRes);
        }
    }
}
