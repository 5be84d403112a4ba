using static DressModel;

/// <summary>The chosen item: its words, what one found in its pockets, and where it can be had.</summary>
public sealed class DressUIDetail : Component
{
    public Label m_TxtName = null!, m_TxtDesc = null!, m_TxtExpReward = null!, m_TxtObtain = null!, m_TxtNoObtain = null!, m_TxtNotFirstRewardCount = null!;
    public SceneObject m_ObtainWays = null!, m_NotFirstReward = null!;
    public Image m_IconNotFirstRewardRes = null!;

    /// <summary>The first way; the others are its copies.</summary>
    public ObtainWayCell m_WayCell = null!;

    RowPool<ObtainWayCell>? m_Ways;

    public void RefreshView(ClothPartCellData data)
    {
        var texts = App.LocalizeManager;
        m_TxtName.Text = texts.GetText($"name_{data.ServerId}");
        m_TxtDesc.Text = texts.GetText($"dscpt_{data.ServerId}");
        ShowExperience((data.Conf.contentFirst ?? []).Where(entry => GameEnum.IsEquipExpItem(Id(entry.Key))).ToList());
        var again = (data.Conf.content ?? []).FirstOrDefault(entry => !GameEnum.IsEquipExpItem(Id(entry.Key)) && Id(entry.Value) > 0);
        bool owned = data.clothInfo != null;
        var ways = owned ? null : App.ModelManager.GetModel<ItemObtainWayModel>().GetWaysByItemSid(data.ServerId);
        m_NotFirstReward.SetActive(owned && again.Key != null);
        m_ObtainWays.SetActive(ways != null);
        m_TxtNoObtain.Object.SetActive(!owned && ways == null);
        m_TxtObtain.Object.SetActive(!owned || again.Key != null);
        m_TxtObtain.Text = texts.GetText(owned ? "cloth_ui_obtain2" : "cloth_ui_obtain1");
        if (m_NotFirstReward.ActiveSelf)
        {
            m_IconNotFirstRewardRes.SetPicture($"Assets/Resources/SeparateAssetBundle/Textures/Common/icon_{again.Key}.png");
            m_TxtNotFirstRewardCount.Text = "+" + again.Value;
        }
        (m_Ways ??= new(m_WayCell)).Clear();
        foreach (var kind in (ways ?? []).GroupBy(way => way.wayType)) m_Ways.Next().RefreshView(data.ServerId, [.. kind]);
    }

    void ShowExperience(List<KeyValuePair<string, string>> found)
    {
        var texts = App.LocalizeManager;
        m_TxtExpReward.Text = found.Count switch
        {
            0 => texts.GetText("cloth_ui_exp5"),
            1 => texts.GetText("cloth_ui_exp1", texts.GetText(App.GameConfigManager.GetConfigValue<TblEquipExp>(found[0].Key)!.name), found[0].Value),
            _ => texts.GetText("cloth_ui_exp2", found[0].Value),
        };
    }

    static int Id(string id) => int.Parse(id, System.Globalization.CultureInfo.InvariantCulture);
}

/// <summary>One kind of way to get an item. A tap leads there, or says why it's closed.</summary>
public sealed class ObtainWayCell : Component
{
    public Label m_TxtTimeLimit = null!;

    int m_ItemSid;
    TblItemObtainWay m_SpecificWay = null!;

    protected override void Awake() => GetComponent<Button>()!.Click.Add(OnClick);

    /// <summary>The way that is open longest stands for its kind.</summary>
    public void RefreshView(int itemSid, List<TblItemObtainWay> ways)
    {
        m_ItemSid = itemSid;
        m_SpecificWay = ways.MaxBy(way => (way.isAvailable, way.expireTp))!;
        ShowTime();
    }

    protected override void Update() => ShowTime();

    void ShowTime()
    {
        long left = m_SpecificWay.expireTp - App.TimeManager.HttpLocalMilliTimeStamp;
        bool shows = m_SpecificWay.isAvailable && left is > 0 and < GoodSlot.Never;
        m_TxtTimeLimit.Object.SetActive(shows);
        if (shows) m_TxtTimeLimit.Text = GoodSlot.Clock(left);
    }

    void OnClick()
    {
        var model = App.ModelManager.GetModel<ItemObtainWayModel>();
        (model.ObtainWayItemSid, model.ObtainWayOperationId, model.CurrentObtainWay) = (m_ItemSid, "", m_SpecificWay.wayType);
        if (!m_SpecificWay.isAvailable) App.GameUIManager.ShowToast(App.LocalizeManager.GetText(m_SpecificWay.isTimeLimit ? "obtain_way_2" : "obtain_way_1"));
        else
        {
            model.ObtainWayOperationId = DCShopModel.CreatePreDefinedUniqueId();
            var place = App.DCModel.CurrentScene;
            DCShopModel.SetRefer(place.Scene ?? "", place.SubScene ?? "");
            App.ModelManager.GetModel<Kx.Shop.ShopModel>().ScrollToFocusGoodsSid = m_SpecificWay.GoodsSid.ToString(System.Globalization.CultureInfo.InvariantCulture);
            App.EventManager.Fire("MainUI:TryPullSideView", MainUISubView.MainUIType.Shop);
        }
        App.DCModel.CreateAndSend<QoCore.Dc.ClickObtainDCData>();
    }
}
