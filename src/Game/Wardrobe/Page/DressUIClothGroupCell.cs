using System.Globalization;
using static DressModel;

/// <summary>The list of the wardrobe's groups.</summary>
public sealed class DressUIClothGroupTree : TreeViewRoot<GroupCellData>
{
    public IEnumerable<DressUIClothGroupCell> Groups => CellList.Select(cell => cell.Object.GetComponent<DressUIClothGroupCell>()!);
}

/// <summary>A group of the wardrobe. The player can fold and unfold its tabs.</summary>
public sealed class DressUIClothGroupCell : TreeView<GroupCellData, ClothTabCellData>
{
    const float FoldTime = 0.16f;

    public Label m_Name = null!, m_TxtNewCount = null!;
    public SceneObject m_ObjNew = null!, m_Lit = null!;
    public QOButton m_BtnExpand = null!;

    /// <summary>An arrow that points down, or up while the group is unfolded.</summary>
    public UiRect m_Fold = null!;
    public IntervalAnimationConfig m_ExpandSeqConfig = new(), m_CollapseSeqConfig = new();

    public GroupCellData Data { get; private set; } = null!;

    public QOButton BtnExpand => m_BtnExpand;

    public IEnumerable<DressUIClothTabCell> Tabs => CellList.Take(m_CellDatas.Count).Select(cell => cell.Object.GetComponent<DressUIClothTabCell>()!);

    protected override void OnEnable() => this.Hear(m_BtnExpand, OnBtnExpand);

    void OnBtnExpand(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerClick) App.EventManager.Fire("DressUI:OnBtnClothGroup", this);
    }

    public override void RefreshView(GroupCellData data)
    {
        Data = data;
        m_Name.SetKey($"ui_dress_group_{(int)data.Type}");
        RefreshNewCount();
        RefreshBtnState();
        RefreshChildren(data.ClothTabs);
    }

    /// <summary>Shows the number of new items only while the group is folded. Otherwise its tabs show theirs.</summary>
    public void RefreshNewCount()
    {
        m_ObjNew.SetActive(Data.NewCount > 0 && !Data.IsExpand);
        m_TxtNewCount.Text = Data.NewCount.ToString(CultureInfo.InvariantCulture);
        m_Fold.Object.SetActive(!m_ObjNew.ActiveSelf);
    }

    public void RefreshBtnState()
    {
        m_Lit.SetActive(Data.IsSelect);
        m_Fold.ScaleTo(new Vector3(1, Data.IsExpand ? -1 : 1, 1), FoldTime);
    }

    /// <summary>Unfolds or folds the group without an animation, as the player has left it. Later changes are animated.</summary>
    public void DefaultExpand()
    {
        m_ExpandPlayer = m_CollapsePlayer = null;
        foreach (var tab in Tabs) tab.Unfold();
        if (Data.IsExpand) Expand();
        else Collapse();
        m_ExpandPlayer = new ExpandPlayer(m_ExpandSeqConfig);
        m_CollapsePlayer = new CollapsePlayer(m_CollapseSeqConfig);
    }

    /// <summary>Unfolds the tabs one after the other.</summary>
    public class ExpandPlayer(IntervalAnimationConfig m_SeqConfig) : IPlayer
    {
        /// <summary>Seconds to wait until the last tab has unfolded.</summary>
        const float Rest = 1;

        Sequence? m_Seq;

        protected virtual IEnumerable<DressUIClothTabCell> InOrder(DressUIClothGroupCell group) => group.Tabs;

        protected virtual void Prepare(DressUIClothTabCell tab) => tab.Rect.SetHeight(0);

        protected virtual void Move(DressUIClothTabCell tab)
        {
            tab.Object.SetActive(true);
            LogUtil.Instance?.Log("SlideDown:", tab.Object.InstanceId);
            tab.PlaySlideDown();
        }

        public void Play(TreeView<GroupCellData, ClothTabCellData> view, Action<bool> onComplete)
        {
            Stop(view);
            m_Seq = new Sequence();
            foreach (var tab in InOrder((DressUIClothGroupCell)view))
            {
                Prepare(tab);
                m_Seq.AppendInterval(m_SeqConfig.Interval).AppendCallback(() => Move(tab));
            }
            m_Seq.AppendInterval(Rest).AppendCallback(() => onComplete(true));
            m_SeqConfig.ApplyToTween(m_Seq);
        }

        public void Stop(TreeView<GroupCellData, ClothTabCellData> view)
        {
            m_Seq?.Kill();
            m_Seq = null;
            foreach (var tab in ((DressUIClothGroupCell)view).Tabs) tab.StopSlide();
        }
    }

    /// <summary>Folds the tabs one after the other, beginning with the last one.</summary>
    public sealed class CollapsePlayer(IntervalAnimationConfig config) : ExpandPlayer(config)
    {
        protected override IEnumerable<DressUIClothTabCell> InOrder(DressUIClothGroupCell group) => group.Tabs.Reverse();

        protected override void Prepare(DressUIClothTabCell tab) { }

        protected override void Move(DressUIClothTabCell tab) => tab.PlaySlideUp();
    }
}
