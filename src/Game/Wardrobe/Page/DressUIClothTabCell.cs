using System.Globalization;
using static DressModel;

/// <summary>The tab for one kind of clothes or for one gun. It has the picture of its item with the lowest id.</summary>
public sealed class DressUIClothTabCell : ADataViewer<ClothTabCellData>
{
    const float SlideTime = 0.16f;

    public Label m_TxtCount = null!, m_TxtNewCount = null!;
    public SceneObject m_ObjNew = null!, m_Lit = null!;
    public Image m_Icon = null!;
    public QOButton m_Btn = null!;
    public CanvasGroup m_Face = null!;

    /// <summary>The height of the unfolded tab.</summary>
    public float m_Height = 96;

    Tween? m_Slide;

    public ClothTabCellData Data { get; private set; } = null!;

    protected override void OnEnable()
    {
        this.Hear(m_Btn, OnClick);
        this.Hear("MainUI:BtnAlterCloth", ShowIcon);
    }

    void OnClick(QOButton button, QOButton.PointerState state)
    {
        if (state == QOButton.PointerState.PointerClick) App.EventManager.Fire("DressUI:OnBtnClothTab", this);
    }

    public override void RefreshView(ClothTabCellData data)
    {
        Data = data;
        m_TxtCount.Text = $"{data.OwnCount}/{data.PartCells.Count}";
        m_TxtNewCount.Text = data.NewCount.ToString(CultureInfo.InvariantCulture);
        m_ObjNew.SetActive(data.NewCount > 0);
        ShowIcon([]);
        SetSelect(data.IsSelectOn);
    }

    /// <summary>Shows the tab's picture. Called again when the outfit changes, because faces have the colour of the avatar's skin.</summary>
    void ShowIcon(object?[] args)
    {
        if (Data is { PartCells.Count: > 0 }) m_Icon.SetPicture(App.ModelManager.GetModel<DressModel>().IconOf(Data.PartCells.Min(cell => cell.ServerId)));
    }

    /// <summary>Selects the tab as if the player had tapped it.</summary>
    public void DefaultSelect()
    {
        SetSelect(true);
        App.EventManager.Fire("DressUI:OnBtnClothTab", this);
    }

    public void SetSelect(bool on)
    {
        Data.IsSelectOn = on;
        m_Lit.SetActive(on);
    }

    public void Unfold()
    {
        StopSlide();
        Stretch(1);
    }

    public void PlaySlideDown() => Slide(1);

    public void PlaySlideUp() => Slide(0).OnComplete(OnSlideUpDone);

    void OnSlideUpDone()
    {
        LogUtil.Instance?.Log("OnSlideUpDone:", Object.InstanceId);
        Object.SetActive(false);
    }

    public void StopSlide() => m_Slide?.Kill();

    Tween Slide(float to)
    {
        StopSlide();
        return m_Slide = Tween.Value(() => Rect.Height / m_Height, Stretch, to, SlideTime).SetEase(Ease.OutSine);
    }

    void Stretch(float part)
    {
        Rect.SetHeight(part * m_Height);
        m_Face.Alpha = part;
        m_Face.Transform.LocalScale = new(1, part, 1);
    }
}
