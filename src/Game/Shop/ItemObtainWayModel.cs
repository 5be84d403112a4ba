using System.Globalization;
using Kx.Shop;

/// <summary>Knows where the player can get items that he lacks.</summary>
public class ItemObtainWayModel : BaseModel
{
    const string FilePath = Assets.Root + "Config/item_obtain_way.json";

    readonly Dictionary<int, List<TblItemObtainWay>> m_ObtainWays = [];

    // For analytics: the item for which the player last tapped on a way to get it, and that way.
    public int ObtainWayItemSid { get; set; }
    public string ObtainWayOperationId { get; set; } = "";
    public ItemObtainWayType CurrentObtainWay { get; set; }

    public override void InitData()
    {
        if (App.GameResManager.GetRes<TextAsset>(FilePath) is not { } file) return;
        foreach (var way in JsonMapper.ToObject<List<TblItemObtainWay>>(file.Text) ?? [])
            foreach (int item in way.itemIdList)
            {
                if (!m_ObtainWays.TryGetValue(item, out var ways)) m_ObtainWays.Add(item, ways = []);
                ways.Add(way);
            }
    }

    public override void InfoChange(object?[] obj) { }

    public List<TblItemObtainWay>? GetWaysByItemSid(string itemSid) => GetWaysByItemSid(int.Parse(itemSid, CultureInfo.InvariantCulture));

    /// <summary>Returns the ways to get the item, and marks those that are open now. Null when there are none.</summary>
    public List<TblItemObtainWay>? GetWaysByItemSid(int itemSid)
    {
        if (!m_ObtainWays.TryGetValue(itemSid, out var ways)) return null;
        var onSale = App.ModelManager.GetModel<ShopModel>().AllGoods();
        foreach (var way in ways)
        {
            way.isAvailable = true;
            if (way.GoodsSid == -1) continue;
            string id = way.GoodsSid.ToString(CultureInfo.InvariantCulture);
            var goods = onSale.Find(g => g.goodData!.serverId == id);
            way.isAvailable = goods != null;
            if (goods is not { startTime: > 0, endTime: > 0 }) continue;
            way.expireTp = goods.endTime;
            way.isAvailable = goods.endTime >= App.TimeManager.HttpLocalMilliTimeStamp;
        }
        return ways;
    }
}
