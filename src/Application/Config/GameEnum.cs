using System.Globalization;

/// <summary>Finds the type, name and pictures of an item by its id. The type is the id divided by 100000.</summary>
public static class GameEnum
{
    public const int ITEM_ID_COIN = ItemIds.COIN;
    public const int ITEM_ID_DIAMOND = ItemIds.DIAMOND;
    public const int ITEM_ID_USEREXP = ItemIds.USEREXP;
    public const int ITEM_ID_ENERGY = ItemIds.ENERGY;
    public const int ITEM_ID_REPUATION_STAR = ItemIds.STAR;
    public const int ITEM_ID_GEARPART1 = ItemIds.GEARPART1, ITEM_ID_GEARPART2 = ItemIds.GEARPART2, ITEM_ID_GEARPART3 = ItemIds.GEARPART3;

    /// <summary>Items 2007000 to 2007999 give experience to guns and equipment slots.</summary>
    public const int ITEM_EQUIP_EXP_ID_GROUP = 2007;

    public const string SCENE_STORE = "store", SCENE_PVP = "pvp", SCENE_EQUIP = "equip", SCENE_DRESS = "dressup";
    public const string SUB_SCENE_STORE_GOODS = "store_goods", SUB_SCENE_FIGHT_SETTLE = "fight_settle";
    public const string SUB_SCENE_EQUIP_ATTRIBUTES = "equip_attributes", SUB_SCENE_DRESS_MAIN = "dressup_main";

    /// <summary>Pauses on the way from the home page into a fight, in seconds.</summary>
    public static float MainToBattleMatchWating = 1.5f, CloseMatchUIWaiting = 1, LoadFightWorldWaiting = 1;

    const int ClothSet = ItemClass.CLOTHSET, Cloth = ItemClass.CLOTHPART, Drone = ItemClass.DRONE;
    const string Textures = Assets.Root + "Textures/";

    public static int GetItemType(int id) => ItemClass.Of(id);

    public static int GetItemType(string id) => GetItemType(Number(id));

    /// <summary>For a drone, returns the id of its prop, because all levels of a drone share one name and picture.</summary>
    public static int GetIconId(int id) =>
        GetItemType(id) == Drone && App.GameConfigManager.GetConfigValue<TblDroneProp>(id) is { } drone ? drone.propId : id;

    public static string GetItemNameById(int id) => App.LocalizeManager.GetText("name_" + Text(GetIconId(id)));

    public static string GetItemNameById(string id) => GetItemNameById(Number(id));

    public static string GetItemDscptById(int id) => App.LocalizeManager.GetText("dscpt_" + Text(id));

    public static string GetItemDscptById(string id) => GetItemDscptById(Number(id));

    public static BattlePropSubType GetDroneType(int id) =>
        App.GameConfigManager.GetConfigValue<TblPropertyData>(id)?.subType ?? BattlePropSubType.None;

    /// <summary>The group for analytics: the type of clothes, the sub-type of a gun's skin, or the item type of anything else.</summary>
    public static string GetItemGroup(int id)
    {
        if (GetItemType(id) != Cloth || App.GameConfigManager.GetConfigValue<TblClothPart>(id) is not { } part) return Text(GetItemType(id));
        return Text(part.type == ClothPartType.Weapon ? part.subTypeId : (int)part.type);
    }

    public static string GetItemIconPathS(int id) => $"{Textures}ItemIcon/S/icon_{Text(id)}.png";

    /// <summary>The picture of a face in a skin's colour. For the first skin use <see cref="GetItemIconPathS"/>.</summary>
    public static string GetFaceIconPathS(int id, int skin) => $"{Textures}ItemIcon/S/icon_{Text(id)}_{Text(skin)}.png";

    public static string GetFaceIconPathL(int id, int skin) => $"{Textures}ItemIcon/L/icon_{Text(id)}_{Text(skin)}.png";

    public static string GetItemIconPathL(int id) => $"{Textures}ItemIcon/L/icon_{Text(id)}.png";

    /// <summary>The picture of a gun from the side.</summary>
    /// <param name="look">The cloth part that is the gun's skin.</param>
    public static string GetGunPath(int look) => $"{Textures}Weapon/Side/icon_{Text(look)}.png";

    /// <summary>Returns the largest picture, for pages that show one item big.</summary>
    public static string GetItemIconPathXL(int id) => $"{Textures}ItemIcon/XL/icon_{Text(id)}.png";

    public static string GetAvatarIconPath(int id) => $"{Textures}Avatar/{Text(id)}.png";

    /// <summary>Returns the large picture, for pages on which a head fills much of the screen.</summary>
    public static string GetAvatarIconPathXL(int id) => $"{Textures}AvatarXL/{Text(id)}.png";

    public static int GetItemQuality(int id) => 1 + (GetItemType(id) switch
    {
        ClothSet => App.GameConfigManager.GetConfigValue<TblClothSet>(id)?.rarity,
        Cloth => App.GameConfigManager.GetConfigValue<TblClothPart>(id)?.rarity,
        _ => 0,
    } ?? 0);

    public static bool IsEquipExpItem(int id) => id / 1000 == ITEM_EQUIP_EXP_ID_GROUP;

    static int Number(string id) => int.Parse(id, CultureInfo.InvariantCulture);

    static string Text(int id) => id.ToString(CultureInfo.InvariantCulture);
}
