[Table("rewardbox")]
public class TblRewardBox
{
    public string serverId = null!, boxName = null!, boxDesc = null!, boxIcon = null!;
    public int showType;
    public OrderedDictionary<int, int> content = null!;
    public int boxType, boxCd;
    public List<int> coinRange = null!;
}

public class TblRewardItem
{
    public string serverId = null!;
    public int rewardId, rewardType;
    public OrderedDictionary<int, int> rewardContent = null!;
}

public enum ItemObtainWayType { None, Shop, ShopTreature, ShopClothBox }

/// <summary>A way to get items in the shop. It can be used while its goods are on sale.</summary>
public class TblItemObtainWay
{
    public ItemObtainWayType wayType;
    public int linkId1, linkId2;
    public bool isAvailable, isTimeLimit;
    public long expireTp;
    public List<int> itemIdList = null!;

    public int GoodsSid => wayType == ItemObtainWayType.None ? -1 : linkId1;

    public int TreatureSid => wayType is ItemObtainWayType.ShopTreature or ItemObtainWayType.ShopClothBox ? linkId2 : -1;
}
