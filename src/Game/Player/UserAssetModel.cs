using System.Globalization;

/// <summary>How many of each item the player owns, and which ones he has just got for the first time.</summary>
public partial class UserAssetModel : BaseModel
{
    /// <summary>
    /// The ids of the player's items, to tell which gains are new. For a drone only its kind is kept, because another level of the same drone isn't
    /// new.
    /// </summary>
    readonly HashSet<int> m_OwnItems = [];

    readonly HashSet<int> m_FirstObtainItems = [];
    ResourceInfo m_ResInfo = null!;
    ClothListInfo m_ClothListInfo = null!;
    WeaponListInfo m_WeaponListInfo = null!;
    PropListInfo m_PropListInfo = null!;
    BoxListInfo m_BoxListInfo = null!;
    DroneListInfo m_DroneListInfo = null!;
    AssetInfo m_AssetInfo = null!;

    /// <summary>What the player got for the first time with the last answer that gave something.</summary>
    public HashSet<int> FirstObtainItems => m_FirstObtainItems;
    public GainInfo CurrentGainInfo { get; private set; } = null!;
    public CostInfo CurrentCostInfo { get; private set; } = null!;
    public BoxGainInfo CurrentBoxGainInfo { get; private set; } = null!;

    public int OwnCoin => GetOwnCount(ItemIds.COIN);
    public int OwnDiamond => GetOwnCount(ItemIds.DIAMOND);
    public int OwnUserExp => GetOwnCount(ItemIds.USEREXP);
    public int OwnEnergy => GetOwnCount(ItemIds.ENERGY);
    public int OwnMinScrew => GetOwnCount(2012001);
    public int OwnMidScrew => GetOwnCount(2012002);
    public int OwnBigScrew => GetOwnCount(2012003);

    public override void InitData()
    {
        var data = App.GameDataManager;
        m_AssetInfo = data.GetInfo<AssetInfo>();
        App.EventManager.Add(m_AssetInfo.ServerSettedKey, AssetChange);
        App.EventManager.Add(m_AssetInfo.ServerChangedKey, AssetChange);
        App.EventManager.Add("GE:AllDataHandler", OnAllData);
        App.EventManager.Add("GE:AfterDcSend", OnAfterDcSend);
        App.EventManager.Add("ShopUI:BuySuccess", OnBuySuccess);
        m_ResInfo = data.GetInfo<ResourceInfo>();
        m_ClothListInfo = data.GetInfo<ClothListInfo>();
        m_WeaponListInfo = data.GetInfo<WeaponListInfo>();
        m_PropListInfo = data.GetInfo<PropListInfo>();
        m_BoxListInfo = data.GetInfo<BoxListInfo>();
        m_DroneListInfo = data.GetInfo<DroneListInfo>();
        CurrentBoxGainInfo = data.GetInfo<BoxGainInfo>();
        CurrentGainInfo = data.GetInfo<GainInfo>();
        CurrentCostInfo = data.GetInfo<CostInfo>();
        NoteOwnItems();
        FindUnanswered();
    }

    void NoteOwnItems()
    {
        if (m_ResInfo.ServerInfo?.resource is { } owned) m_OwnItems.UnionWith(owned.Keys);
        m_OwnItems.UnionWith(m_ClothListInfo.ServerInfo?.clothList?.Keys.ToArray() ?? []);
        m_OwnItems.UnionWith(m_WeaponListInfo.ServerInfo?.weapons?.Keys.ToArray() ?? []);
        m_OwnItems.UnionWith(m_PropListInfo.ServerInfo?.props.Keys.ToArray() ?? []);
        m_OwnItems.UnionWith(m_BoxListInfo.ServerInfo?.boxList?.Keys.ToArray() ?? []);
        m_OwnItems.UnionWith((m_DroneListInfo.ServerInfo?.drones?.Keys.ToArray() ?? []).Select(GameEnum.GetIconId));
    }

    public override void InfoChange(object?[] obj) { }

    public int GetOwnCount(int itemId)
    {
        switch (GameEnum.GetItemType(itemId))
        {
            case ItemClass.WEAPON: return m_WeaponListInfo.GetOne(itemId)?.weaponCount ?? 0;
            case ItemClass.FIGHTPROP: return m_PropListInfo.GetOne(itemId)?.propCount ?? 0;
            case ItemClass.CLOTHSET or ItemClass.CLOTHPART: return m_ClothListInfo.GetClothPart(itemId)?.clothCount ?? 0;
            case ItemClass.RES: return m_ResInfo.GetOwnCount(itemId);
            case ItemClass.TREATURE: return m_BoxListInfo.GetOne(itemId)?.boxCount ?? 0;
            case ItemClass.DRONE: return m_DroneListInfo.GetOne(itemId)?.droneCount ?? 0;
            default:
                LogUtil.Error(this, "Undefined handle for ", itemId);
                return 0;
        }
    }

    public int GetOwnCount(string itemId) => GetOwnCount(Id(itemId));

    /// <summary>Changes the count on this device only. Guns and skills that the player doesn't have aren't added.</summary>
    public void AddOwnCount(int itemId, int amount)
    {
        int count = GetOwnCount(itemId) + amount;
        switch (GameEnum.GetItemType(itemId))
        {
            case ItemClass.WEAPON when m_WeaponListInfo.GetOne(itemId) is { } gun: gun.weaponCount = count; break;
            case ItemClass.FIGHTPROP when m_PropListInfo.GetOne(itemId) is { } prop: prop.propCount = count; break;
            case ItemClass.RES: m_ResInfo.AddOwnCount(itemId, amount); break;
            case ItemClass.TREATURE: m_BoxListInfo.SetOwnCount(itemId, count); break;
            case ItemClass.CLOTHSET: m_ClothListInfo.AddClothSet(itemId, count); break;
            case ItemClass.CLOTHPART: m_ClothListInfo.AddClothPart(itemId, count); break;
        }
    }

    public bool IsFirstObtain(int itemId) => m_FirstObtainItems.Contains(itemId);

    public bool IsFirstObtain(string itemId) => IsFirstObtain(Id(itemId));

    public void UnRegisterFirstObtain(int itemId) => m_FirstObtainItems.Remove(itemId);

    public void UnRegisterFirstObtain(string itemId) => UnRegisterFirstObtain(Id(itemId));

    /// <summary>The coins that the server has paid for clothes that the player had already. 0 for everything else.</summary>
    public int CoinsInsteadOf(int itemId, int count) => GameEnum.GetItemType(itemId) is ItemClass.CLOTHSET or ItemClass.CLOTHPART && !IsFirstObtain(itemId)
        ? count * (GetItem.Cloth(itemId)?.GetCoin(isNew: false) ?? 0) : 0;

    static int Id(string itemId) => int.Parse(itemId, CultureInfo.InvariantCulture);

    /// <summary>Takes over new counts of any items from the server.</summary>
    void AssetChange(object?[] args)
    {
        if (!m_AssetInfo.HasAny()) return;
        foreach (var (id, count) in m_AssetInfo.ServerInfo.asset!) SetOneAssetCount(id, count);
        App.EventManager.Fire("User:InfoChanged");
    }

    void SetOneAssetCount(int id, int count)
    {
        switch (GameEnum.GetItemType(id))
        {
            case ItemClass.FIGHTPROP: m_PropListInfo.SetOwnCount(id, count); break;
            case ItemClass.CLOTHSET: m_ClothListInfo.AddClothSet(id, count); break;
            case ItemClass.RES: m_ResInfo.SetOwnCount(id, count); break;
            case ItemClass.CLOTHPART: m_ClothListInfo.AddClothPart(id, count); break;
            case ItemClass.TREATURE: m_BoxListInfo.SetOwnCount(id, count); break;
            case ItemClass.DRONE:
                m_DroneListInfo.SetOwnCount(id, count);
                App.ModelManager.GetModel<GearModel>().AllDronesInfoDirty = true;
                break;
            default: LogUtil.Error(this, "Undefined handle for ", id); break;
        }
    }
}
