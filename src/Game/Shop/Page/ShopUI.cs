using System.Globalization;
using QoCore.Dc;
using static MainUISubView;

namespace Kx.Shop;

/// <summary>The side page with the shop: shelves one below the other, and a bar that describes and sells the chosen goods.</summary>
public sealed class ShopUI : SidePageBase
{
    const string PageName = "MainUI_Shop";
    const float ScrollTime = 0.15f, FarScrollTime = 0.4f, FadingEdge = 36;

    public ScrollRectDrag m_ScrollRect = null!;

    /// <summary>The first shelf; the others are its copies.</summary>
    public ShopClassSlot m_SlotClass = null!;
    public GoodsDescriptBar m_DescriptBar = null!;
    public ShopInfoTip m_InfoBar = null!;
    public Label m_InfoLabel = null!;

    RowPool<ShopClassSlot>? m_Slots;
    GoodSlot? m_SelectedItem;
    bool m_WasDragging;

    static ShopModel Model => App.ModelManager.GetModel<ShopModel>();

    protected override void OnAwake()
    {
        this.HearAlsoHidden("ShopUI:GoodSelected", OnItemSelected);
        this.HearAlsoHidden("ShopUI:GoodCanceled", OnItemCanceled);
        this.HearAlsoHidden("ShopUI:ListDragging", OnListDragging);
        this.HearAlsoHidden("ShopUI:BuySuccess", OnBuySuccess);
        this.HearAlsoHidden("ShopUI:BuyFail", OnBuyFail);
        this.HearAlsoHidden("MainUI:ShopViewInfoChange", OnShopViewInfoChange);
        this.HearAlsoHidden("ShopUI:InfoClick", OnInfoClick);
        m_DescriptBar.GetComponent<QOButton>()!.Click.Add(OnCancel);
        m_Slots = new(m_SlotClass);
    }

    protected override void OnEnable()
    {
        m_DescriptBar.Object.SetActive(false);
        m_InfoBar.Object.SetActive(false);
    }

    protected override void Update()
    {
        if (m_ScrollRect.isDragging && !m_WasDragging) OnListDragging([]);
        m_WasDragging = m_ScrollRect.isDragging;
    }

    public override void Pull()
    {
        base.Pull();
        App.DCModel.CreateAndSend<ShopEntryClickDCData>();
        App.DCModel.CreateAndSend<ShopShowDCData>();
        RefreshView();
        foreach (var (i, slot) in m_Slots!.Shown.Index()) slot.PlayIn(i);
        ScrollToGoods();
    }

    public override void Push()
    {
        DCShopModel.ClearShoppingUniqueId();
        base.Push();
        foreach (var (i, slot) in m_Slots!.Shown.Index()) slot.PlayOut(i);
        Deselect();
    }

    public override void OnPulled()
    {
        App.EventManager.Fire("MainUI:SideViewPulled", MainUIType.Shop, this);
        App.EventManager.Fire("Gb:GuideOpenPage", PageName);
    }

    public void ShowFloat(string itemId, int amount) { }

    public override void OnPushed() => App.EventManager.Fire("MainUI:SideViewPushed", MainUIType.Shop, this);

    void RefreshView()
    {
        Model.ShopClassDatas.Sort((a, b) => a.order.CompareTo(b.order));
        m_Slots!.Clear();
        foreach (var shelf in Model.ShopClassDatas) m_Slots.Next().SetData(shelf);
    }

    /// <summary>Scrolls to the goods that a link has named, or to the top.</summary>
    void ScrollToGoods()
    {
        string? id = Model.ScrollToFocusGoodsSid;
        Model.ScrollToFocusGoodsSid = null;
        m_ScrollRect.VerticalPosition = 1;
        if (string.IsNullOrEmpty(id) || m_Slots!.Shown.FirstOrDefault(slot => slot.Find(id) != null) is not { } shelf) return;
        App.TimeManager.OnceFrame(2, () =>   // before that, the shelves have no places yet
        {
            if (!shelf.Alive()) return;
            var content = m_ScrollRect.Content;
            float hidden = content.Height - m_ScrollRect.Rect.Height,
                above = content.Area.Top - content.ToLocal(shelf.Rect.ToWorld(new(0, shelf.Rect.Area.Top, 0))).Y;
            m_ScrollRect.VerticalPosition = hidden <= 0 ? 1 : 1 - Math.Clamp(above / hidden, 0, 1);
            shelf.FocusItem(id);
        });
    }

    void OnItemSelected(object?[] args)
    {
        var slot = (GoodSlot)args[0]!;
        App.GameUIManager.HideToast();
        m_InfoBar.Object.SetActive(false);
        if (m_SelectedItem != slot) m_SelectedItem?.Cancel();
        m_SelectedItem = slot;
        m_DescriptBar.Object.SetActive(true);
        m_DescriptBar.SetData(slot);
        m_DescriptBar.GetComponent<Animator>()?.Play("Show");
        ShowWhole(slot.Rect);
        App.DCModel.CreateDcData<ShopGoodsClickDCData>().SetData(slot.GoodsInfo);
        App.DCModel.Send<ShopGoodsClickDCData>();
    }

    GoodSlot? Find(ShopGoodsInfo goods) => m_Slots!.Shown.Select(shelf => shelf.Find(goods.goodData!.serverId)).FirstOrDefault(slot => slot != null);

    float EdgeOf(UiRect rect, float y) => m_ScrollRect.Rect.ToLocal(rect.ToWorld(new(0, y, 0))).Y;

    /// <summary>Scrolls until neither the bar nor the fading upper edge covers the goods.</summary>
    void ShowWhole(UiRect goods, float time = ScrollTime) => ShowWhole(goods, EdgeOf(m_DescriptBar.Rect, m_DescriptBar.Rect.Area.Top), time);

    /// <param name="lowest">The part's lower edge must be at this height or above it.</param>
    void ShowWhole(UiRect part, float lowest, float time)
    {
        var view = m_ScrollRect.Rect;
        float covered = lowest - EdgeOf(part, part.Area.Y), above = EdgeOf(part, part.Area.Top) + FadingEdge - view.Area.Top;
        float hidden = m_ScrollRect.Content.Height - view.Height, up = covered > 0 ? covered : MathF.Min(0, -above);
        if (hidden <= 0 || up == 0) return;
        var way = Tween.Value(() => m_ScrollRect.VerticalPosition, at =>
            m_ScrollRect.VerticalPosition = at, Math.Clamp(m_ScrollRect.VerticalPosition - up / hidden, 0, 1), time);
        way.Target = this;
    }

    void OnItemCanceled(object?[] args)
    {
        if (m_DescriptBar.Object.ActiveInHierarchy && args.FirstOrDefault() == m_SelectedItem) m_DescriptBar.GetComponent<Animator>()?.Play("Hide");
    }

    void OnListDragging(object?[] args)
    {
        App.GameUIManager.HideToast();   // the toast may lie over the bar, which closes now
        PutAway();
    }

    void PutAway()
    {
        m_InfoBar.Object.SetActive(false);
        Deselect();
    }

    /// <summary>Closes the bar when the player taps anywhere on it except on its button.</summary>
    void OnCancel()
    {
        if (!Input.IsStray) OnListDragging([]);
    }

    void Deselect()
    {
        m_SelectedItem?.Cancel();
        m_SelectedItem = null;
    }

    void OnInfoClick(object?[] args)
    {
        var (button, shelf) = ((UiRect)args[0]!, (ShopClassInfo)args[1]!);
        m_InfoLabel.SetKey("shopclass_dscpt_" + shelf.serverId);
        m_InfoBar.Object.SetActive(true);
        m_InfoBar.SetInfoTarget(button);
        m_InfoBar.PlayState("Open");
        ShowWhole(button, m_ScrollRect.Rect.Area.Y + (m_InfoBar.Rect.Height - button.Height) / 2, ScrollTime);   // m_InfoBar must be visible, too
    }

    void OnBuySuccess(object?[] args)
    {
        if (!Object.ActiveInHierarchy) return;
        var info = (GoodsBuySuccessInfo)args[0]!;
        // Since the purchase the player may have chosen other goods, or the shelves may have got new ones, and then nothing is chosen.
        var bought = Find(info.buyingGoods);
        bought?.BuySuccess(info);
        if (info.gains.Count != 1) return;
        int item = int.Parse(info.gains.GetAt(0).Key, CultureInfo.InvariantCulture);
        // Boxes and clothes have pages of their own.
        if (GameEnum.GetItemType(item) is ItemClass.TREATURE or ItemClass.CLOTHPART or ItemClass.CLOTHSET) return;
        // The bar is closed if the goods can't be bought again, or if nothing is chosen.
        var from = m_SelectedItem == null || bought is { inCD: true } ? bought?.m_GoodImage : m_DescriptBar.m_Icon;
        if (from == null) return;
        App.GameUIManager.FlyItem(item, from.Rect, info.gains.GetAt(0).Value, _ =>
        {
            LogUtil.Instance?.Log("Shop Fly Over...");
            App.EventManager.Fire("ShopUI:BuyAnimationOver");
        }, GameUIFlyParams.Pay, from);
    }

    /// <summary>
    /// Says right above the pressed button that a purchase has failed. If the player only lacks money, and other goods bring it, the page scrolls to
    /// these goods and says it at the top of the screen.
    /// </summary>
    void OnBuyFail(object?[] args)
    {
        bool isShort = args[0] is string text && text.Contains("need_res", StringComparison.Ordinal),
            isLed = isShort && Object.ActiveInHierarchy && m_SelectedItem != null && LeadToMoney(m_SelectedItem.GoodsInfo.goodData!);
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText(isShort ? (string)args[0]! : "buy_failed"), atTop: true,
            over: !isLed && m_DescriptBar.Object.ActiveInHierarchy ? m_DescriptBar.m_Desc.Rect : null);
    }

    bool LeadToMoney(ShopGoodsConfig wish)
    {
        if (Model.FindMoneyFor(wish) is not { } money || Find(money) is not { } slot) return false;
        ShowWhole(slot.Rect, FarScrollTime);
        PutAway();
        slot.PlayFocus();
        return true;
    }

    void OnShopViewInfoChange(object?[] args)
    {
        if (!Object.ActiveInHierarchy) return;
        App.DCModel.CreateAndSend<ShopRefreshDCData>();
        PutAway();
        RefreshView();
    }
}

/// <summary>The tip that explains a shelf, at the height of the button that was tapped.</summary>
public sealed class ShopInfoTip : Component
{
    UiRect? m_InfoTarget;

    public void SetInfoTarget(UiRect target) => m_InfoTarget = target;

    protected override void LateUpdate()
    {
        if (m_InfoTarget is { } target) Transform.Position = Transform.Position with { Y = target.Position.Y };
    }
}
