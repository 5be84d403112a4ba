using System.Globalization;
using Kx.Shop;

/// <summary>Shows picture, rarity, amount and price of goods, wherever they are sold.</summary>
static class GoodsLook
{
    const string ShopIcon = Assets.Root + "Textures/Shop/icon_{0}.png", Item = Assets.Root + "Textures/ItemIcon/S/icon_{0}.png";
    const string Common = Assets.Root + "Textures/Common/";
    const int Bundle = 1, OnlyItem = 2;

    static string IconOf(ShopGoodsConfig conf)
    {
        if (conf.goodsType == OnlyItem) return GameEnum.GetItemIconPathL(int.Parse(conf.icon, CultureInfo.InvariantCulture));
        if (conf.goodsType != Bundle) LogUtil.Error("使用未定义的商品类型:", conf.goodsType);   // "goods of a kind that isn't defined:"
        return string.Format(CultureInfo.InvariantCulture, ShopIcon, conf.icon);
    }

    /// <summary>Loads the picture of the goods before it's shown.</summary>
    public static void MakeReady(ShopGoodsConfig conf) => App.GameResManager.GetInstSprite(IconOf(conf));

    /// <summary>Shows the picture of the goods. Some goods have an animated object instead, which is returned.</summary>
    /// <param name="before">The animated object that was shown until now. It's destroyed.</param>
    public static SceneObject? ShowIcon(Image picture, SceneObject? before, ShopGoodsConfig conf)
    {
        if (before.Alive()) SceneObject.Destroy(before);
        var moving = string.IsNullOrEmpty(conf.anim) ? null : App.GameResManager.GetInstGameObject($"{Assets.Root}Prefabs/Shop/{conf.anim}.prefab");
        if (moving != null) LogUtil.Instance?.Log("show icon anim:", conf.anim);
        picture.Enabled = moving == null;
        if (moving == null) picture.SetPicture(IconOf(conf));
        else moving.Transform.SetParent(picture.Transform, keepWorld: false);
        return moving;
    }

    /// <summary>From 0 to 4.</summary>
    public static int Rarity(ShopGoodsConfig conf)
    {
        int item = int.Parse(conf.content.GetAt(0).Key, CultureInfo.InvariantCulture);
        return conf.goodsType != OnlyItem ? Math.Clamp(conf.quality, 0, 4)
            : GameEnum.GetItemType(item) is ItemClass.CLOTHPART or ItemClass.CLOTHSET ? GetItem.Cloth(item)?.rarity ?? 0 : 0;
    }

    /// <param name="bars">The lower part of the plate once more, in front of the picture of the goods, because the picture covers the plate.</param>
    public static void ShowRarity(Image plate, Image bars, ShopGoodsConfig conf) => ShowRarity(plate, bars, Rarity(conf));

    /// <param name="rarity">From 0 to 4.</param>
    public static void ShowRarity(Image plate, Image bars, int rarity)
    {
        int level = rarity + 1;
        plate.SetPicture(string.Create(CultureInfo.InvariantCulture, $"{Common}cell_{level}.png"));
        bars.SetPicture(string.Create(CultureInfo.InvariantCulture, $"{Common}cell_bars_{level}.png"));
    }

    public static void ShowAmount(Label text, ShopGoodsConfig conf)
    {
        int count = conf.priceType == (int)ShopGoodsPriceType.Cash
            ? App.GameConfigManager.GetConfigValue<IAPItemConfig>(conf.content.GetAt(0).Key)?.content.GetAt(0).Value ?? 1
            : conf.content.Count == 1 ? conf.content.GetAt(0).Value : 1;
        text.Object.SetActive(count > 1);
        text.Text = "x" + count.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Whether the goods are clothes that the player has already.</summary>
    public static bool IsOwned(ShopGoodsConfig conf) => conf.content.Count == 1
        && App.GameDataManager.GetInfo<ClothListInfo>().GetClothPart(int.Parse(conf.content.GetAt(0).Key, CultureInfo.InvariantCulture)) != null;

    public static void ColorPrice(Label text, ShopGoodsConfig conf) => text.Color = ShopModel.IsTooDear(conf) ? PriceColor.Short : Color.White;

    public static void SetPrice(SceneObject price, SceneObject film, Label text, Image icon, ShopGoodsInfo goods)
    {
        var conf = goods.goodData!;
        var type = (ShopGoodsPriceType)conf.priceType;
        film.SetActive(type == ShopGoodsPriceType.Ads);
        price.SetActive(type != ShopGoodsPriceType.Ads);
        icon.Object.SetActive(type is ShopGoodsPriceType.Gold or ShopGoodsPriceType.Diamond);
        if (icon.Object.ActiveSelf) icon.SetPicture(string.Format(CultureInfo.InvariantCulture, Item, conf.priceType));
        text.Text = type == ShopGoodsPriceType.Cash ? ShopModel.GetCashPriceByItemId(goods) : conf.priceValue.ToString(CultureInfo.InvariantCulture);
        ColorPrice(text, conf);
    }
}
