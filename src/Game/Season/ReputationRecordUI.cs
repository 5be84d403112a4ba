using QoCore.Dc;

public enum ReputationRecordViewType { kNone = 0, kLastSeason = 1, kMyLastSeason = 2 }

/// <summary>The page about the last season: its final leaderboard, and what it has brought the player.</summary>
public sealed class ReputationRecordUI : BaseUI
{
    public SceneObject m_TabbarObj = null!;

    protected override Promise WillOpen(object?[] param)
    {
        UpdateUI();
        return AwaitPlayAnimation("Open");
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    public void UpdateUI() => m_TabbarObj.GetComponent<ReputationRecordMenuBar>()!.SetView(ReputationRecordViewType.kLastSeason);

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnQuit") SeasonPage.Close("ReputationRecordUI");
    }
}

/// <summary>A tab of the page together with the view that it shows.</summary>
[Serializable]
public sealed class BarConnectTabview
{
    public ReputationRecordViewType tabbarType;
    public ReputationRecordTabView tabView = null!;
    public ReputationRecordMenuBarItem menuBarItem = null!;

    public void Select(bool on)
    {
        if (on)
        {
            menuBarItem.OnSelect();
            tabView.OnSelect();
        }
        else
        {
            menuBarItem.DisSelect();
            tabView.DisSelect();
        }
    }
}

public sealed class ReputationRecordMenuBar : Component
{
    public List<BarConnectTabview> m_BarCTabview = [];

    ReputationRecordViewType m_CurrentViewType;

    protected override void OnEnable()
    {
        foreach (var (index, tab) in m_BarCTabview.Index())
        {
            LogUtil.Instance?.Log("ReputationRecordMenuBar :", index);
            this.Hear(tab.menuBarItem.GetComponent<QOButton>()!.Click, () =>
            {
                LogUtil.Instance?.Log("ReputationRecordMenuBar AddListener:");
                OnClickTabbar(tab.tabbarType);
            });
        }
    }

    public void SetView(ReputationRecordViewType type)
    {
        foreach (var tab in m_BarCTabview) tab.Select(tab.tabbarType == type);
        m_CurrentViewType = type;
        SeasonPage.Tell(type == ReputationRecordViewType.kLastSeason ? ReputationUIDCType.kRecordRankUI : ReputationUIDCType.kRecordSelfUI);
    }

    public void OnClickTabbar(ReputationRecordViewType type)
    {
        if (type == m_CurrentViewType) return;
        foreach (var tab in m_BarCTabview.Where(tab => tab.tabbarType == type || tab.tabbarType == m_CurrentViewType))
            tab.Select(tab.tabbarType == type);
        m_CurrentViewType = type;
    }
}

public sealed class ReputationRecordMenuBarItem : Component
{
    public Image m_SelectBg = null!;
    public Label m_SelectTxt = null!, m_DisSelectTxt = null!;

    public void OnSelect() => Show(true);

    public void DisSelect() => Show(false);

    void Show(bool selected)
    {
        m_SelectBg.Object.SetActive(selected);
        m_SelectTxt.Object.SetActive(selected);
        m_DisSelectTxt.Object.SetActive(!selected);
    }
}
