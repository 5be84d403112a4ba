/// <summary>One kind of way to get an item, with its price. A tap leads to the shop, or tells why the way is closed.</summary>
public sealed class ObtainWayCell : ADataViewer<List<TblItemObtainWay>>
{
    /// <summary>How visible the price is while the shop doesn't have the item.</summary>
    const float ClosedAlpha = 0.45f;

    public Image m_Icon = null!, m_PriceIcon = null!;
    public Label m_TxtName = null!, m_TxtTimeLimit = null!, m_PriceText = null!;
    public CanvasGroup m_Tag = null!;
    public SceneObject m_Price = null!, m_Film = null!;

    TblItemObtainWay m_SpecificWay = null!;

    /// <summary>The item that the player can get this way.</summary>
    public int ItemSid { get; set; }

    protected override void Awake() => GetComponent<Button>()!.Click.Add(OnClick);

    /// <summary>Shows one way for all of the same kind: an open one if possible, and among these the one with the latest end.</summary>
    public override void RefreshView(List<TblItemObtainWay> ways)
    {
        string kind = ((int)ways[0].wayType).ToString(System.Globalization.CultureInfo.InvariantCulture);
        m_Icon.SetPicture($"{Assets.Root}DressUI/Textures/obtain_icon_{kind}.png");
        m_TxtName.SetKey("obtain_way_name_" + kind);
        m_SpecificWay = ways.MaxBy(way => (way.isAvailable, way.expireTp))!;
        m_Tag.Alpha = m_SpecificWay.isAvailable ? 1 : ClosedAlpha;
        if (App.GameConfigManager.GetConfigValue<ShopGoodsConfig>(m_SpecificWay.GoodsSid) is { } goods)
            GoodsLook.SetPrice(m_Price, m_Film, m_PriceText, m_PriceIcon, new() { goodData = goods });
        m_TxtTimeLimit.SetKey("obtain_way_closed");
        ShowTime();
    }

    protected override void Update() => ShowTime();

    void ShowTime()
    {
        long left = m_SpecificWay.expireTp - App.TimeManager.HttpLocalMilliTimeStamp;
        bool isOpen = m_SpecificWay.isAvailable, ends = isOpen && left is > 0 and < GoodSlot.Never;
        m_TxtTimeLimit.Object.SetActive(ends || !isOpen);
        if (ends) m_TxtTimeLimit.Text = App.LocalizeManager.GetText("obtain_way_left", TextUtil.Duration(left / 1000));
    }

    void OnClick()
    {
        var model = App.ModelManager.GetModel<ItemObtainWayModel>();
        (model.ObtainWayItemSid, model.ObtainWayOperationId, model.CurrentObtainWay) = (ItemSid, "", m_SpecificWay.wayType);
        if (!m_SpecificWay.isAvailable)
            App.GameUIManager.ShowToast(App.LocalizeManager.GetText(m_SpecificWay.isTimeLimit ? "obtain_way_2" : "obtain_way_1"), atTop: true);
        else
        {
            model.ObtainWayOperationId = DCShopModel.CreatePreDefinedUniqueId();
            var place = App.DCModel.CurrentScene;
            DCShopModel.SetRefer(place.Scene ?? "", place.SubScene ?? "");
            App.ModelManager.GetModel<Kx.Shop.ShopModel>().ScrollToFocusGoodsSid =
                m_SpecificWay.GoodsSid.ToString(System.Globalization.CultureInfo.InvariantCulture);
            App.EventManager.Fire("MainUI:TryPullSideView", MainUISubView.MainUIType.Shop);
        }
        App.DCModel.CreateAndSend<QoCore.Dc.ClickObtainDCData>();
    }
}
