using System.Collections;
using System.Globalization;
using Kx.Shop;

/// <summary>The cell of goods on a shelf. They are for sale, sold out, or can be bought again later.</summary>
public sealed class GoodSlot : Component
{
    const int Minute = 60_000;
    const float BlockedAlpha = 0.4f, OwnedAlpha = 0.8f;

    /// <summary>Seconds until the goods are highlighted, because the page slides in first, and seconds that the highlight stays.</summary>
    const float FocusDelay = 0.5f, FocusTime = 2.5f;

    /// <summary>A year in milliseconds. A time that is further away, such as a shelf's renewal, counts as never.</summary>
    public const long Never = 365L * 24 * 60 * Minute;

    public SceneObject m_SelectedMark = null!, m_AdsBar = null!, m_PriceButton = null!, m_TooDear = null!, m_Price = null!, m_CDBar = null!, m_SaleIcon = null!, m_Focus = null!, m_Owned = null!;

    /// <summary>The picture, the amount and the discount. They are faded while the goods can't be bought.</summary>
    public CanvasGroup m_Goods = null!;
    public Image m_GoodImage = null!, m_Plate = null!, m_Bars = null!, m_PriceIcon = null!;
    public Label m_Amount = null!, m_PriceText = null!, m_CDBarTime = null!, m_SaleLabel = null!;

    SceneObject? m_IconAnim;
    long m_CdEndTime, m_ClassOverTime;
    Routine? m_Ticking;

    public ShopGoodsInfo GoodsInfo { get; private set; } = null!;
    public string ClassId { get; private set; } = "";
    public int ColumnIndex { get; private set; }

    /// <summary>Whether the goods can't be bought now, however much money the player has.</summary>
    public bool inCD { get; private set; }

    ShopGoodsConfig Conf => GoodsInfo.goodData!;

    static ShopModel Model => App.ModelManager.GetModel<ShopModel>();
    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;

    protected override void Awake() => GetComponent<Button>()!.Click.Add(OnClick);

    protected override void OnEnable()
    {
        this.Hear("Cost", OnMoneyChanged);
        this.Hear("User:InfoChanged", OnMoneyChanged);
        this.Hear("ClothListInfoChanged", _ => CheckOwned());
    }

    void OnMoneyChanged(object?[] args)
    {
        if (GoodsInfo != null) ShowIfTooDear();
    }

    /// <summary>Changes the colours of the price when the player can't pay it.</summary>
    void ShowIfTooDear()
    {
        GoodsLook.ColorPrice(m_PriceText, Conf);
        m_TooDear.SetActive(ShopModel.IsTooDear(Conf));
    }

    public void SetData(ShopGoodsInfo data, string classId, long classOverTime, int columnIndex)
    {
        (GoodsInfo, ClassId, m_ClassOverTime, ColumnIndex) = (data, classId, classOverTime, columnIndex);
        Object.Name = Conf.serverId;   // scripts and guides find the goods by this name
        m_Focus.SetActive(false);
        m_SelectedMark.SetActive(false);
        GoodsLook.ShowRarity(m_Plate, m_Bars, Conf);
        m_IconAnim = GoodsLook.ShowIcon(m_GoodImage, m_IconAnim, Conf);
        GoodsLook.SetPrice(m_Price, m_AdsBar, m_PriceText, m_PriceIcon, data);
        ShowIfTooDear();
        m_SaleIcon.SetActive(Conf.showSale);
        m_SaleLabel.Text = "-" + Conf.bonus.ToString(CultureInfo.InvariantCulture) + "%";
        GoodsLook.ShowAmount(m_Amount, Conf);
        if (GoodsLook.IsOwned(Conf) || Conf.amountLimit >= 1 && Model.GetGoodsBuyCountById(Conf.serverId) >= Conf.amountLimit) ShowLimited();
        else RefreshCD();
    }

    /// <summary>Marks clothes as owned when the player has got them in another way: with an outfit or out of a box.</summary>
    void CheckOwned()
    {
        if (GoodsInfo != null && !inCD && GoodsLook.IsOwned(Conf)) ShowLimited();
    }

    void RefreshCD()
    {
        Available();
        m_CdEndTime = Model.GetGoodsCDById(Conf.serverId);
        if (Now < GoodsInfo.startTime) m_CdEndTime = GoodsInfo.startTime;
        bool coolsDown = Conf.cd >= 0 && Now < m_CdEndTime,
            isInWindow = GoodsInfo.startTime > 0 && GoodsInfo.startTime < Now && Now < GoodsInfo.endTime;
        if (coolsDown && !isInWindow || Conf.cd < 0 && IsOver) ShowCD();
    }

    bool IsOver => GoodsInfo.endTime != 0 && GoodsInfo.endTime < Now;

    void Available()
    {
        SetBlocked(false);
        StopRoutine(m_Ticking);
        m_Ticking = null;
    }

    /// <summary>
    /// Shows the price button, or in its place a bar that tells why the goods can't be bought. Only one of them is visible, because their corners
    /// differ.
    /// </summary>
    void SetBlocked(bool blocked)
    {
        inCD = blocked;
        m_CDBar.SetActive(blocked);
        m_PriceButton.SetActive(!blocked);
        bool owned = blocked && GoodsLook.IsOwned(Conf);
        m_Owned.SetActive(owned);
        m_Goods.Alpha = owned ? OwnedAlpha : blocked ? BlockedAlpha : 1;
    }

    /// <summary>Shows that the goods can't be bought, either with the time until they can or with a word.</summary>
    void Block(bool withClock)
    {
        Cancel();
        SetBlocked(true);
        m_CDBarTime.Text = withClock ? TextUtil.Clock(m_CdEndTime - Now)
            : App.LocalizeManager.GetText(GoodsLook.IsOwned(Conf) ? "ui_shop_owned" : "ui_shop_sold");
    }

    void ShowLimited() => Block(withClock: false);

    void ShowCD()
    {
        LogUtil.Instance?.Log("GoodSlot ShowCD...");
        if (Conf.cd == 0 || IsOver) Block(withClock: false);
        else if (Conf.cd > 0)
        {
            if (m_ClassOverTime > 0) m_CdEndTime = Math.Min(m_CdEndTime, m_ClassOverTime);
            Block(withClock: true);
            StopRoutine(m_Ticking);
            m_Ticking = StartRoutine(CountDown());
        }
    }

    IEnumerator CountDown()
    {
        while (Now < m_CdEndTime && !IsOver)
        {
            m_CDBarTime.Text = TextUtil.Clock(m_CdEndTime - Now);
            yield return new WaitSeconds(0.5f);
        }
        if (IsOver) Block(withClock: false);
        else Available();
    }

    void OnClick()
    {
        if (inCD)
        {
            App.EventManager.Fire("ShopUI:GoodCanceled", this);
            App.EventManager.Fire("ShopUI:ListDragging");
            if (m_Owned.ActiveSelf) this.PlayState("Where");
            return;
        }
        m_SelectedMark.SetActive(true);
        App.EventManager.Fire("ShopUI:GoodSelected", this);
    }

    public void Cancel()
    {
        App.EventManager.Fire("ShopUI:GoodCanceled", this);
        m_SelectedMark.SetActive(false);
    }

    /// <summary>Shows at once whether and when the goods can be bought again.</summary>
    public void BuySuccess(GoodsBuySuccessInfo info)
    {
        LogUtil.Instance?.Log("GoodSlot BuySuccess...");
        this.PlayState("Bought");
        m_CdEndTime = info.time * 1000 + Conf.cd * Minute;
        int count = Model.AddGoodsBuyCount(Conf.serverId);
        if (Conf.amountLimit >= 1 && count >= Conf.amountLimit) ShowLimited();
        else if (Conf.cd <= 0 || Now < m_CdEndTime) ShowCD();
    }

    public void PlayFocus()
    {
        this.After(FocusDelay, () => m_Focus.SetActive(true));
        this.After(FocusDelay + FocusTime, () => m_Focus.SetActive(false));
    }
}
