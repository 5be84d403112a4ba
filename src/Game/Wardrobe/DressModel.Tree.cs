/// <summary>The wardrobe's lists: groups with tabs, and in each tab all items of its kind, owned or not.</summary>
public partial class DressModel
{
    public enum GroupType { None = 0, Body = 1, Cloth = 2, Gun = 3, Max = 4 }

    public class GroupCellData
    {
        public GroupType Type;
        public List<ClothTabCellData> ClothTabs = [];
        public bool IsExpand, IsSelect;
        public int NewCount;

        public void Refresh() => NewCount = ClothTabs.Sum(tab => tab.NewCount);
    }

    public class ClothTabCellData
    {
        public GroupType GroupType;

        /// <summary>A <see cref="ClothPartType"/>. In the group of guns it's the sub-type of the gun's skins.</summary>
        public int PartType;

        /// <summary>The tab's items in the order in which they are shown.</summary>
        public List<ClothPartCellData> PartCells = [];
        public bool IsSelectOn;
        public int OwnCount, NewCount;

        public void Refresh()
        {
            foreach (var cell in PartCells) cell.stateSort = cell.clothInfo == null ? 2 : cell.clothInfo.state == ServerClothInfo.State.New ? 0 : 1;
            NewCount = PartCells.Count(cell => cell.stateSort == 0);
            OwnCount = PartCells.Count(cell => cell.stateSort < 2);
            PartCells.Sort(ClothPartCellDataComparer.Instance);
        }
    }

    public class ClothPartCellData
    {
        public int ServerId, PartType;

        /// <summary>Null if the player doesn't own the item.</summary>
        public ServerClothInfo? clothInfo;
        public TblClothPart? clothPartConf;
        public TblClothSet? clothSetConf;
        public bool isOn;
        public int stateSort;

        public ClothGain Conf => (ClothGain?)clothPartConf ?? clothSetConf!;
    }

    /// <summary>
    /// Sorts new items to the front and those that the player doesn't own to the end. In each of these groups, rare items come first.
    /// </summary>
    public sealed class ClothPartCellDataComparer : IComparer<ClothPartCellData>
    {
        public static readonly ClothPartCellDataComparer Instance = new();

        public int Compare(ClothPartCellData? x, ClothPartCellData? y) =>
            (x!.stateSort, -x.Conf.rarity, x.ServerId).CompareTo((y!.stateSort, -y.Conf.rarity, y.ServerId));
    }

    GroupType m_SelectGroupTabType = GroupType.Body;
    int m_SelectClothTabType = -1, m_SendReadNewClothPartTimer = NoTimer;

    /// <summary>The item that the player got last; -1 after the wardrobe has shown it.</summary>
    int m_Newest = -1;

    public List<GroupCellData> GroupDatas { get; } = [];

    /// <summary>The number on the wardrobe's badge.</summary>
    public int ClothNewCount { get; private set; }

    /// <summary>The item that the detail panel shows.</summary>
    public ClothPartCellData? SelectClothPartData { get; set; }

    public GroupType SelectGroupTabType
    {
        get => m_SelectGroupTabType;
        set => LocalStorage.SelectClothGroupType = (int)(m_SelectGroupTabType = value);
    }

    public int SelectClothTabType
    {
        get => m_SelectClothTabType;
        set => LocalStorage.SelectClothTabType = m_SelectClothTabType = value;
    }

    void BuildTree()
    {
        var common = ConfigConst.GetCommonConfig();
        m_SelectGroupTabType = (GroupType)LocalStorage.SelectClothGroupType;
        m_SelectClothTabType = LocalStorage.SelectClothTabType;
        AddClothGroup(GroupType.Body, common.dressBodyTypes, App.GameConfigExt.GetClothPartsList);
        AddClothGroup(GroupType.Cloth, common.dressClothTypes, App.GameConfigExt.GetClothPartsList);
        AddClothGroup(GroupType.Gun, common.dressGunTypes, App.GameConfigExt.GetClothPartsListBySubType);
        AddClothSetToGroup();
        if (m_SelectGroupTabType == GroupType.None) m_SelectGroupTabType = GroupDatas[0].Type;
        if (m_SelectClothTabType == -1) m_SelectClothTabType = GroupDatas[0].ClothTabs[0].PartType;
        RefreshClothGroupData();
    }

    public void AddClothGroup(GroupType type, List<int> partTypes, Func<int, List<TblClothPart>> lookup) => GroupDatas.Add(new()
    {
        Type = type,
        ClothTabs = partTypes.ConvertAll(partType => new ClothTabCellData
        {
            GroupType = type,
            PartType = partType,
            PartCells = [.. lookup(partType).Where(part => part.isValid != 0).Select(part => new ClothPartCellData
            {
                ServerId = Id(part.serverId), PartType = partType, clothPartConf = part,
            })],
        }),
    });

    public void AddClothSetToGroup() => GroupDatas.Find(group => group.Type == GroupType.Cloth)!.ClothTabs.Insert(0, new()
    {
        GroupType = GroupType.Cloth,
        PartType = (int)ClothPartType.Set,
        PartCells = [.. App.GameConfigManager.GetConfigObjList<TblClothSet>().Where(set => set.isValid != 0)
            .Select(set => new ClothPartCellData { ServerId = Id(set.serverId), PartType = (int)ClothPartType.Set, clothSetConf = set })],
    });

    /// <summary>Updates all items: whether the player owns, wears or has selected them, and whether they are new.</summary>
    public void RefreshClothGroupData()
    {
        foreach (var group in GroupDatas)
        {
            group.IsExpand = LocalStorage.GetGroupTabState((int)group.Type) == 1;
            group.IsSelect = group.Type == m_SelectGroupTabType;
            foreach (var tab in group.ClothTabs)
            {
                tab.IsSelectOn = tab.PartType == m_SelectClothTabType;
                foreach (var cell in tab.PartCells)
                {
                    cell.isOn = IsWorn(cell);
                    cell.clothInfo = m_ClothListInfo.GetClothPart(cell.ServerId);
                    if (tab.IsSelectOn && cell.isOn) SelectClothPartData = cell;
                }
                tab.Refresh();
            }
            group.Refresh();
        }
        ShowNewCount();
    }

    /// <summary>
    /// Whether the player wears the item. Each gun keeps its own skin, so a skin counts as worn even if the avatar holds another gun.
    /// </summary>
    public bool IsWorn(ClothPartCellData item) => item.ServerId == (item.clothPartConf switch
    {
        null => OriginDressData.SetId,
        { type: ClothPartType.Weapon } skin => App.GameConfigExt.GetWeaponConfByClothSubType(skin.subTypeId) is { } gun ? GetWeaponClothPartId(Id(gun.serverId)) : -1,
        { } part => OriginDressData.GetClothPart((int)part.type),
    });

    void ShowNewCount()
    {
        ClothNewCount = GroupDatas.Sum(group => group.NewCount);
        App.EventManager.Fire("RedPoint:RedPointReset", RedPointConst.kDressClothNew);
        App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kDressClothNew, ClothNewCount);
    }

    /// <summary>Marks items that the player has just seen as no longer new. The server is told some seconds later.</summary>
    public void ReadNewClothPart(List<int> ids)
    {
        foreach (int id in ids)
            if (m_ClothListInfo.GetClothPart(id) is { } cloth) cloth.state = ServerClothInfo.State.Read;
        LocalStorage.ReadNewClothPartSids.AddRange(ids);
        SaveLocalStorage();
        SendReadNewClothPart();
        ShowNewCount();
    }

    /// <summary>
    /// Tells the server which items the player has seen, and tries again until that succeeds. Items that he sees meanwhile are sent next.
    /// </summary>
    public void SendReadNewClothPart()
    {
        if (m_SendReadNewClothPartTimer != NoTimer || LocalStorage.ReadNewClothPartSids.Count == 0) return;
        m_SendReadNewClothPartTimer = App.TimeManager.OnceTimer(UploadDelay, () =>
        {
            var seen = LocalStorage.ReadNewClothPartSids.ToList();
            App.GameHttpManager.ClothRead(seen).Then(_ =>
            {
                m_SendReadNewClothPartTimer = NoTimer;
                LocalStorage.ReadNewClothPartSids.RemoveRange(0, seen.Count);
                SaveLocalStorage();
                SendReadNewClothPart();
            }, _ =>
            {
                m_SendReadNewClothPartTimer = NoTimer;
                SendReadNewClothPart();
            });
        });
    }

    public void ObtainNewCloth(int itemId)
    {
        m_Newest = itemId;
        App.EventManager.Fire("RedPoint:RedPointChange", RedPointConst.kDressClothNew, ++ClothNewCount);
    }

    /// <summary>Selects the tab with the item that the player got last, and returns this item. Null if he has got none since the last call.</summary>
    public ClothPartCellData? GoToNewest()
    {
        var tab = GroupDatas.SelectMany(group => group.ClothTabs).FirstOrDefault(tab => tab.PartCells.Exists(IsNewest));
        var newest = tab?.PartCells.Find(IsNewest);
        m_Newest = -1;
        if (newest == null) return null;
        (SelectGroupTabType, SelectClothTabType) = (tab!.GroupType, tab.PartType);
        LocalStorage.SetGroupTabState((int)tab.GroupType, 1);
        SaveLocalStorage();
        return newest;

        bool IsNewest(ClothPartCellData cell) => cell.ServerId == m_Newest;
    }
}
