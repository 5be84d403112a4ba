using System.Collections;
using Kx.Shop;

/// <summary>A shelf on the page of the shop, with its title and goods.</summary>
public sealed class ShopClassSlot : Component
{
    public Label m_Title = null!, m_Cd = null!;
    public QOButton m_InfoBtn = null!;

    /// <summary>The cell of the first goods; the others are its copies.</summary>
    public GoodSlot m_GoodsClass = null!;

    ShopClassInfo m_ClassInfo = null!;
    RowPool<GoodSlot>? m_GoodsItems;
    Routine? m_Ticking;

    protected override void Awake() => m_InfoBtn.Click.Add(OnInfoClick);

    void OnInfoClick() => App.EventManager.Fire("ShopUI:InfoClick", m_InfoBtn.Rect, m_ClassInfo);

    public void SetData(ShopClassInfo info)
    {
        m_ClassInfo = info;
        UpdateTitle();
        UpdateItems();
    }

    void UpdateItems()
    {
        var info = m_ClassInfo;
        (m_GoodsItems ??= Own()).Clear();
        foreach (var (i, goods) in info.goods.Where(goods => goods.goodData != null).Index())
            m_GoodsItems.Next().SetData(goods, info.serverId, info.updateTime, i);
    }

    /// <summary>
    /// Makes the pool for this shelf's goods. If the shelf is a copy of a filled one, the goods that were copied with it are removed first.
    /// </summary>
    RowPool<GoodSlot> Own()
    {
        foreach (var copied in m_GoodsClass.Transform.Parent!.Children.Where(child => child.Object != m_GoodsClass.Object).ToArray())
        {
            copied.SetParent(null);
            SceneObject.Destroy(copied.Object);
        }
        return new(m_GoodsClass);
    }

    public GoodSlot? Find(string goodsId) => m_GoodsItems?.Shown.FirstOrDefault(slot => slot.GoodsInfo.goodData!.serverId == goodsId);

    public void FocusItem(string goodsId) => Find(goodsId)?.PlayFocus();

    public void OnListDragging() { }

    public void PlayIn(int index)
    {
        var group = Object.GetOrAddComponent<CanvasGroup>();
        group.Alpha = 0;
        this.After(index * 0.05f, () =>
        {
            group.Alpha = 1;
            GetComponent<Animator>()?.Play("In");
        });
    }

    public void PlayOut(int index) => this.After(index * 0.04f, () => GetComponent<Animator>()?.Play("Out"));

    void UpdateTitle()
    {
        m_Title.SetKey(m_ClassInfo.title ?? "");
        bool renews = App.TimeManager.HttpLocalMilliTimeStamp < m_ClassInfo.updateTime
            && m_ClassInfo.updateTime - App.TimeManager.HttpLocalMilliTimeStamp < GoodSlot.Never;
        m_Cd.Object.SetActive(renews);
        StopRoutine(m_Ticking);
        m_Ticking = renews ? StartRoutine(CountDown()) : null;
    }

    IEnumerator CountDown()
    {
        for (long left; (left = m_ClassInfo.updateTime - App.TimeManager.HttpLocalMilliTimeStamp) > 0;)
        {
            m_Cd.Text = TextUtil.Clock(left);
            yield return new WaitSeconds(0.5f);
        }
        m_Cd.Object.SetActive(false);
        App.ModelManager.GetModel<ShopModel>().RequestShopClass();
    }
}
