using System.Globalization;

/// <summary>Calls the server's methods for what the player owns, wears, buys and earns.</summary>
public sealed partial class GameHttpManager
{
    public Promise<JsonMap> WeaponChoose(int weaponId, HttpPriority priority = HttpPriority.Unmasked) =>
        Post(priority, "weapon_choose", [("weaponId", weaponId)]);

    public Promise<JsonMap> WeaponChoose(int weaponId, List<int> fightpropList, List<int> droneList) =>
        Post("weapon_choose", ("weaponId", weaponId), ("fightpropList", fightpropList), ("droneList", droneList));

    public Promise<JsonMap> WeaponLevelUp(int weaponId) => PostAndExplain("weapon_levelup", ("weaponId", weaponId));

    public Promise<JsonMap> PropLevelUp(int propId) => PostAndExplain("fightprop_levelup", ("propId", propId));

    public Promise<JsonMap> FightPropList() => Post("fightprop_list");

    public Promise<JsonMap> EquipSlotLevelUp(int slotId) => PostAndExplain("equipSlot_levelup", ("equipSlotId", slotId));

    public Promise<JsonMap> EquipChoose(int setId, List<int> drones, List<int> props) =>
        PostAndExplain("equip_choose", ("setId", setId), ("droneList", drones), ("fightpropList", props));

    public Promise<JsonMap> SetDefaultSetUpId(int setId) => PostAndExplain("equip_setDefaultId", ("setId", setId));

    public Promise<JsonMap> GetSetUp() => Post("equip_getEquipSet");

    public Promise<JsonMap> DroneList() => Post("drone_list");

    public Promise<JsonMap> DroneLevelUp(int droneLevelId, bool inUse) =>
        PostAndExplain("drone_levelup", ("droneLevelId", droneLevelId), ("inUse", inUse ? 1 : 0));

    public Promise<JsonMap> DroneSell(int droneLevelId, int count) => PostAndExplain("drone_sell", ("droneLevelId", droneLevelId), ("count", count));

    public Promise<JsonMap> ClothChoose(int clothset, List<int> clothparts, List<int> weaponClothParts) =>
        PostQuietly("cloth_choose", ("clothset", clothset), ("clothpart", clothparts), ("weaponClothpart", weaponClothParts));

    public Promise<JsonMap> ClothRead(List<int> clothpart) => PostQuietly("cloth_read", ("clothpart", clothpart));

    /// <param name="quietly">True if no player waits for the answer. Then buttons can be pressed meanwhile.</param>
    public Promise<JsonMap> GetShopInfo(bool quietly = false) => quietly ? PostQuietly("store_list") : Post("store_list");

    /// <summary>Throws without sending anything if an id isn't a number.</summary>
    public Promise<JsonMap> ShopBuy(string goodsId, string classId) => Post("store_buy", ("goodsId", Id(goodsId)), ("storeclassId", Id(classId)));

    public Promise<JsonMap> ShopAdBuy(string goodsId, string classId) =>
        Post("store_ad_buy", ("goodsId", Id(goodsId)), ("storeclassId", Id(classId)));

    /// <summary>
    /// Tells the game server that an order is paid. Usually a store's server does that, but here the store runs on the player's device.
    /// </summary>
    public Promise<JsonMap> StoreDeliver(string orderId, int itemId) => Post("store_deliver", ("orderId", orderId), ("itemId", itemId));

    static int Id(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    public Promise<JsonMap> ItemUse(int itemSid, int useCount) => Post("item_use", ("itemId", itemSid), ("useCnt", useCount));

    public Promise<JsonMap> GetPrestgeInfo(bool needRank) => Post("prestige_getInfo", ("ranks", needRank ? 1 : 0));

    public Promise<JsonMap> PrestigeRankList() => Post("prestige_rankList");

    public Promise<JsonMap> PrestigeGainTaskReward(int taskId) => PostAndExplain("prestige_gainTaskReward", ("taskId", taskId));

    public Promise<JsonMap> PrestigeGainFirstLevelReward(int levelId) => PostAndExplain("prestige_gainFirstLevelReward", ("levelId", levelId));

    public Promise<JsonMap> PrestigeGainSeasonReward() => PostAndExplain("prestige_gainSeasonReward");

    public Promise<JsonMap> PrestigeGainRankReward() => Post("prestige_gainRankReward");

    /// <param name="quietly">As for <see cref="GetShopInfo"/>.</param>
    public Promise<JsonMap> GetTaskInfo(bool quietly = false) => quietly ? PostQuietly("task_getInfo") : Post("task_getInfo");

    public Promise<JsonMap> RequstAward(int taskId) => PostAndExplain("task_gainTaskReward", ("taskId", taskId));

    /// <summary>Gives the player these items. The server allows it only for developers.</summary>
    public Promise<JsonMap> GmResource(Dictionary<int, int> resource) => Post("gm_resource", ("resource", resource));
}
