using System.Collections;
using System.Globalization;
using Kx.IAP;
using Kx.Shop;
using QoCore.Dc;

/// <summary>The bar in the shop that describes the chosen goods and sells them.</summary>
public sealed class GoodsDescriptBar : BaseUI
{
    const string Light = Assets.Root + "Prefabs/Shop/ShopLight";
    const float ButtonPause = 0.5f;

    public Label m_Title = null!, m_Desc = null!, m_Price = null!, m_Amount = null!, m_Drones = null!, m_OwnDrones = null!;
    public SceneObject m_AdsBar = null!, m_PriceLayout = null!, m_TooDear = null!;
    public Image m_PriceIcon = null!, m_Icon = null!, m_Plate = null!, m_Bars = null!;
    public QOButton m_BuyButton = null!;
    public UI_SaturationMaterial m_BuyColor = null!;

    /// <summary>The parent of the light behind the icon. The light has the colour of the goods' rarity.</summary>
    public UiRect m_iconBg = null!;

    GoodSlot? m_Item;
    SceneObject? m_IconAnim, m_BgAnim;
    Routine? m_FilmLoads;

    protected override void OnEnable()
    {
        this.Hear("Cost", OnMoneyChanged);
        this.Hear("User:InfoChanged", OnMoneyChanged);
        this.Hear("DroneListInfoChanged", _ => ShowDrone());
        this.Hear("DroneListInfoSetted", _ => ShowDrone());   // this event comes when the player gets his first drone of a level
    }

    void OnMoneyChanged(object?[] args)
    {
        if (m_Item == null) return;
        GoodsLook.ColorPrice(m_Price, m_Item.GoodsInfo.goodData!);
        ShowIfTooDear();
    }

    /// <summary>Shows the price on a grey plate when the player can't pay it, as on the shelf. The button keeps its colour.</summary>
    void ShowIfTooDear() => m_TooDear.SetActive(ShopModel.IsTooDear(m_Item!.GoodsInfo.goodData!));

    public void SetData(GoodSlot slot)
    {
        m_Item = slot;
        var conf = slot.GoodsInfo.goodData!;
        m_BuyButton.Interactable = true;
        m_Title.SetKey(conf.name);
        m_Desc.SetKey(conf.descript);
        m_IconAnim = GoodsLook.ShowIcon(m_Icon, m_IconAnim, conf);
        if (m_BgAnim.Alive()) SceneObject.Destroy(m_BgAnim);
        m_BgAnim = App.GameResManager.GetInstGameObject(string.Create(CultureInfo.InvariantCulture, $"{Light}{GoodsLook.Rarity(conf) + 1}.prefab"))!;
        m_BgAnim.Transform.SetParent(m_iconBg, keepWorld: false);
        GoodsLook.ShowRarity(m_Plate, m_Bars, conf);
        GoodsLook.SetPrice(m_PriceLayout, m_AdsBar, m_Price, m_PriceIcon, slot.GoodsInfo);
        ShowIfTooDear();
        GoodsLook.ShowAmount(m_Amount, conf);
        ShowDrone();
        StopRoutine(m_FilmLoads);
        m_BuyColor.Saturation = 1;
        if (conf.priceType != (int)ShopGoodsPriceType.Ads) return;
        AwaitFilm();
        App.DCModel.CreateDcData<AdsSlotDCData>().SetData(slot.GoodsInfo, "store_main", "store_goods");
        App.DCModel.Send<AdsSlotDCData>();
    }

    /// <summary>The button is grey while no film can be shown. After one was closed, the next takes a moment to load.</summary>
    void AwaitFilm()
    {
        const float pause = 0.2f;
        StopRoutine(m_FilmLoads);
        m_FilmLoads = StartRoutine(Await());

        IEnumerator Await()
        {
            while (!App.AdManager.IsVideoReady())
            {
                m_BuyColor.Saturation = 0;
                yield return new WaitSeconds(pause);
            }
            m_BuyColor.Saturation = 1;
        }
    }

    /// <summary>
    /// For a drone: shows its level, says that two equal drones make one of the next level, and lists the levels that the player has.
    /// </summary>
    void ShowDrone()
    {
        var drone = App.GameConfigManager.GetConfigValue<TblDroneProp>(m_Item!.GoodsInfo.goodData!.content.GetAt(0).Key);
        m_Drones.Object.SetActive(drone != null);
        m_OwnDrones.Object.SetActive(drone != null);
        if (drone == null) return;
        m_Amount.Object.SetActive(true);
        m_Amount.SetKey("user_level_txt", drone.level);
        m_Drones.SetKey("ui_shop_drones_make", drone.level + 1);
        string own = string.Join(", ", App.ModelManager.GetModel<GearModel>().OwnLevels(drone.propId)
            .Select(own => TextUtil.GetText("user_level_txt", own.droneLevel) + (own.droneCount > 1 ? FormattableString.Invariant($" x{own.droneCount}") : "")));
        m_OwnDrones.Text = own.Length > 0 ? TextUtil.GetText("ui_shop_drones_own", own) : "";
    }

    /// <summary>The bar may open over the goods that were clicked. The second half of a double click on them must not buy them.</summary>
    protected override void OnClick(Button button)
    {
        if (button == m_BuyButton && !Input.IsStray) OnBuyClick();
    }

    void OnBuyClick()
    {
        m_BuyButton.Interactable = false;
        m_BuyButton.After(ButtonPause, () => m_BuyButton.Interactable = true);
        DoBuy();
    }

    void DoBuy()
    {
        if (m_Item is not { inCD: false } slot) return;
        var (goods, conf) = (slot.GoodsInfo, slot.GoodsInfo.goodData!);
        App.ModelManager.GetModel<UserAssetModel>().CurrentGainInfo.Clear();   // only the gains of this purchase may decide which reward page follows
        App.DCModel.CreateDcData<ShopGoodsBuyDCData>().SetData(goods);
        App.DCModel.Send<ShopGoodsBuyDCData>();
        switch ((ShopGoodsPriceType)conf.priceType)
        {
            case ShopGoodsPriceType.Ads when !App.AdManager.IsVideoReady(): App.GameUIManager.ShowToast(App.LocalizeManager.GetText("no_video_ads")); break;
            case ShopGoodsPriceType.Ads:
                App.EventManager.Fire("ShopUI:AdBuy", goods, slot.ClassId);
                AwaitFilm();
                break;
            case ShopGoodsPriceType.Cash: App.ModelManager.GetModel<IAPModel>()
                .Pay(App.GameConfigManager.GetConfigValue<IAPItemConfig>(conf.content.GetAt(0).Key)!, goods); break;
            default: App.EventManager.Fire("ShopUI:Buy", goods, slot.ClassId); break;
        }
    }

    /// <summary>Called at the end of the "Hide" animation.</summary>
    public void onHided() => Object.SetActive(false);

    public void onShowed() { }
}
