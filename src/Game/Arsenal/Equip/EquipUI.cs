using System.Globalization;
using static MainUISubView;

/// <summary>The lobby's equipment page: a list of all guns and equipment slots, and beside it the details of the selected one.</summary>
public sealed partial class EquipUI : SidePageBase
{
    const string PageName = "MainUI_Equip";

    public ScrollView m_EquipScroll = null!;
    public SceneObject m_EquipCell = null!;

    /// <summary>The timing with which the cells slide in one after the other.</summary>
    public IntervalAnimationConfig m_EquipCellSeqConfig = new() { Interval = 0.05f };

    /// <summary>Seconds that the page waits before it leaves, so that the detail panel can leave first.</summary>
    public float m_CloseAniDelay = 0.2f;

    readonly Queue<SceneObject> m_EquipCells = [];
    EquipModel m_EquipModel = null!;
    List<EquipModel.Equip> m_EquipDataList = [];
    EquipModel.Equip? m_SelectedEquipData;
    Sequence? m_SlideInSeq;

    static DressModel Dress => App.ModelManager.GetModel<DressModel>();

    UiRect Content => m_EquipScroll.Content;

    IEnumerable<EquipUICell> Cells => Content.Children.Select(child => child.Object.GetComponent<EquipUICell>()!);

    protected override void OnAwake()
    {
        m_EquipModel = App.ModelManager.GetModel<EquipModel>();
        m_EquipDataList = [.. m_EquipModel.Equips.Values.OrderBy(e => e.equipIndex)];
    }

    public override void Pull()
    {
        Object.SetActive(true);
        base.Pull();
        m_DetailFirstOpen = true;
        m_Lamp.Play("Hang");
        RefreshEquipScroll();
        RefreshEquipDetail();
        PlayScrollSlideIn();
        m_EquipScroll.VerticalPosition = 1;
    }

    public override void Push()
    {
        CanBePressed = false;
        m_SelectedEquipData = m_EquipModel.SelectEquip = null;
        EndSurprise();
        Dress.TakeBackOwnGun();
        PlayDetailClose();
        if (AnotherFollows) base.Push();
        else this.After(m_CloseAniDelay, () =>
        {
            // The player may have opened this page or another one meanwhile.
            if (Object.GetComponentInParent<MainUISubView>()!.NextViewType == MainUIType.Home) base.Push();
        });
    }

    public override void OnPulled()
    {
        App.EventManager.Fire("MainUI:SideViewPulled", MainUIType.Equip, this);
        App.EventManager.Fire("Gb:GuideOpenPage", PageName);
    }

    public override void OnPushed()
    {
        Object.SetActive(false);
        App.EventManager.Fire("MainUI:SideViewPushed", MainUIType.Equip, this);
    }

    public void RefreshEquipScroll()
    {
        foreach (var cell in Content.Children.Reverse().ToArray())
        {
            cell.Object.SetActive(false);
            m_EquipCells.Enqueue(cell.Object);
            cell.SetParent(Transform, keepWorld: false);
        }
        foreach (var equip in m_EquipDataList)
        {
            var cell = m_EquipCells.TryDequeue(out var spare) ? spare : SceneObject.Instantiate(m_EquipCell);
            cell.Transform.SetParent(Content, keepWorld: false);
            cell.SetActive(true);
            var view = cell.GetComponent<EquipUICell>()!;
            view.EquipData = equip;
            view.Selected = equip == m_SelectedEquipData;
            view.MayHint = m_SelectedEquipData == null;
            view.Refresh();
            var button = cell.GetComponent<QOButton>()!;
            button.StateCallback -= OnSelectOneEquip; // a reused cell has the handler already
            button.StateCallback += OnSelectOneEquip;
        }
    }

    public void PlayScrollSlideIn()
    {
        m_SlideInSeq?.Kill();
        m_SlideInSeq = new Sequence();
        foreach (var cell in Cells.ToArray())
        {
            var look = cell.Transform.GetChild(0).Object;
            look.SetActive(false);
            m_SlideInSeq.AppendInterval(m_EquipCellSeqConfig.Interval).AppendCallback(() =>
            {
                look.SetActive(true);
                cell.GetComponent<Animator>()?.SetTrigger("SlideIn");
            });
        }
        m_EquipCellSeqConfig.ApplyToTween(m_SlideInSeq);
        m_SlideInSeq.Target = this;
    }

    public void OnSelectOneEquip(QOButton button, QOButton.PointerState pointerState)
    {
        var tapped = button.GetComponent<EquipUICell>()!;
        if (pointerState != QOButton.PointerState.PointerClick || tapped.EquipData == m_SelectedEquipData) return;
        if (CellOf(m_SelectedEquipData) is { } before) before.Selected = false;
        tapped.Selected = true;
        foreach (var cell in Cells) cell.MayHint = false;
        m_SelectedEquipData = m_EquipModel.SelectEquip = tapped.EquipData;
        RefreshEquipDetail();
        PlayDetailOpen();
        ShowInHand(tapped.EquipData);
    }

    /// <summary>Gives the avatar the selected gun. Nothing changes for an equipment slot.</summary>
    static void ShowInHand(EquipModel.Equip equip)
    {
        if (equip.type == EquipModel.EquipType.Weapon) Dress.TakeInHand(int.Parse(equip.equipSid, CultureInfo.InvariantCulture));
    }

    EquipUICell? CellOf(EquipModel.Equip? equip) => equip == null ? null : Cells.FirstOrDefault(cell => cell.EquipData == equip);
}
