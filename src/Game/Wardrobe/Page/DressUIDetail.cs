using static DressModel;

/// <summary>
/// The chosen item: what one finds in its pockets, where it can be had, and its words on a page of their own. While the info button is
/// held, it tells what the find is.
/// </summary>
public sealed class DressUIDetail : ADataViewer<ClothPartCellData>
{
    public Label m_TxtName = null!, m_TxtDesc = null!, m_TxtExpReward = null!, m_TxtInfo = null!, m_TxtObtain = null!,
        m_TxtNoObtain = null!, m_TxtNotFirstRewardCount = null!;
    public SceneObject m_ObtainWays = null!, m_NotFirstReward = null!, m_ObjInfo = null!;
    public Image m_IconNotFirstRewardRes = null!;
    public PagedView m_PageView = null!;
    public List<UiRect> m_Pages = [];
    public QOButton m_BtnInfo = null!;
    public Animator m_Animator = null!;

    /// <summary>The first way; the others are its copies.</summary>
    public ObtainWayCell m_WayCell = null!;

    RowPool<ObtainWayCell>? m_Ways;

    protected override void OnEnable() => this.Hear(m_BtnInfo, OnBtnInfo);

    /// <summary>Null puts it away.</summary>
    public void Show(ClothPartCellData? data)
    {
        if (data == null)
        {
            if (Object.ActiveSelf) PlayClose();
            return;
        }
        bool wasOpen = Object.ActiveSelf && !m_Animator.Current().IsName("Close");
        Object.SetActive(true);
        if (wasOpen) PlaySwitchItem();
        else PlayOpen();
        RefreshView(data);
    }

    public void PlayOpen() => m_Animator.Play("Open");

    public void PlayClose() => m_Animator.Play("Close");

    public void PlaySwitchItem() => m_Animator.Play("SwitchItem");

    public void PlayChangeToInfo() => m_Animator.Play("ChangeToInfo");

    public void PlayChangeToPage() => m_Animator.Play("ChangeToPage");

    /// <summary>Called by the end of the "Close" clip.</summary>
    public void OnClosed() => Object.SetActive(false);

    public override void RefreshView(ClothPartCellData data)
    {
        var texts = App.LocalizeManager;
        m_TxtName.Text = texts.GetText($"name_{data.ServerId}");
        m_TxtDesc.Text = texts.GetText($"dscpt_{data.ServerId}");
        bool hasFind = ShowFind((data.Conf.contentFirst ?? []).Where(entry => GameEnum.IsEquipExpItem(Id(entry.Key))).ToList());
        bool hasPay = data.clothInfo != null ? ShowPay(data.Conf) : ShowWays(data.ServerId);
        SetPage0Enable(hasFind || hasPay);
        ShowInfo(false);
        m_PageView.ShowPage(0, atOnce: true);
    }

    /// <summary>The books that lie in the first one of it.</summary>
    bool ShowFind(List<KeyValuePair<string, string>> found)
    {
        var texts = App.LocalizeManager;
        string name = found.Count == 1 ? texts.GetText(App.GameConfigManager.GetConfigValue<TblEquipExp>(found[0].Key)!.name) : "";
        m_TxtExpReward.Object.SetActive(found.Count > 0);
        if (found.Count > 0)
            m_TxtExpReward.Text = found.Count == 1 ? texts.GetText("cloth_ui_exp1", name, found[0].Value)
                : texts.GetText("cloth_ui_exp2", found[0].Value);
        m_TxtInfo.Text = found.Count switch
        {
            0 => texts.GetText("cloth_ui_exp5"),
            1 => texts.GetText("cloth_ui_exp3", name),
            _ => texts.GetText("cloth_ui_exp4"),
        };
        return found.Count > 0;
    }

    /// <summary>What every further one is worth.</summary>
    bool ShowPay(ClothGain conf)
    {
        var again = (conf.content ?? []).FirstOrDefault(entry => !GameEnum.IsEquipExpItem(Id(entry.Key)) && Id(entry.Value) > 0);
        m_ObtainWays.SetActive(false);
        m_TxtNoObtain.Object.SetActive(false);
        m_NotFirstReward.SetActive(again.Key != null);
        m_TxtObtain.Object.SetActive(again.Key != null);
        if (again.Key == null) return false;
        m_TxtObtain.SetKey("cloth_ui_obtain2");
        m_IconNotFirstRewardRes.SetPicture($"{Assets.Root}Textures/Common/icon_{again.Key}.png");
        m_TxtNotFirstRewardCount.Text = "+" + again.Value;
        return true;
    }

    bool ShowWays(int itemSid)
    {
        var ways = App.ModelManager.GetModel<ItemObtainWayModel>().GetWaysByItemSid(itemSid);
        m_NotFirstReward.SetActive(false);
        m_ObtainWays.SetActive(ways != null);
        m_TxtNoObtain.Object.SetActive(ways == null);
        m_TxtObtain.Object.SetActive(true);
        m_TxtObtain.SetKey("cloth_ui_obtain1");
        (m_Ways ??= new(m_WayCell)).Clear();
        foreach (var kind in (ways ?? []).GroupBy(way => way.wayType))
        {
            var cell = m_Ways.Next();
            cell.ItemSid = itemSid;
            cell.RefreshView([.. kind]);
        }
        return true;
    }

    /// <summary>An item that brings nothing has only its words.</summary>
    public void SetPage0Enable(bool en)
    {
        int first = en ? 0 : 1;
        if (m_PageView.PageCount == m_Pages.Count - first) return;
        m_PageView.RemoveAllPages();
        foreach (var page in m_Pages.Skip(first)) m_PageView.AddPage(page);
        m_PageView.Bar!.Object.SetActive(en);
    }

    void OnBtnInfo(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerDown)
        {
            ShowInfo(true);
            PlayChangeToInfo();
        }
        else if (state is QOButton.PointerState.PointerUp or QOButton.PointerState.PointerClick)
        {
            ShowInfo(false);
            PlayChangeToPage();
        }
    }

    void ShowInfo(bool shows)
    {
        m_ObjInfo.SetActive(shows);
        m_PageView.Object.SetActive(!shows);
    }

    static int Id(string id) => int.Parse(id, System.Globalization.CultureInfo.InvariantCulture);
}
