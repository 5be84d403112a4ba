using static DressModel;

/// <summary>An item in the wardrobe's list.</summary>
public sealed class DressUIClothPartCell : ADataViewer<ClothPartCellData>
{
    /// <summary>Darkens an item that the player doesn't own. It's opaque, because the cell behind the item would show through otherwise.</summary>
    static readonly Color s_lockedColor = new(0.76f, 0.73f, 0.88f, 1);

    public Image m_Frame = null!, m_Icon = null!;
    public SceneObject m_IsNew = null!, m_Lock = null!, m_Chosen = null!;

    /// <summary>A pulsing frame that invites the player to try on a new item, until he taps any item.</summary>
    public SceneObject m_TryMe = null!;

    /// <summary>The mark of the item that the avatar wears, and the frame around this item while another one is selected.</summary>
    public SceneObject m_Worn = null!, m_WornRim = null!;
    public QOButton m_Btn = null!;

    public ClothPartCellData Data { get; private set; } = null!;

    protected override void OnEnable()
    {
        this.Hear(m_Btn, OnClick);
        this.Hear("DressUI:OnBtnClothCell", OnBtnClothCell);
        this.Hear("MainUI:BtnAlterCloth", _ => ShowMarks());
    }

    static DressModel Model => App.ModelManager.GetModel<DressModel>();

    public override void RefreshView(ClothPartCellData data)
    {
        Data = data;
        m_Frame.SetPicture($"{Assets.Root}Textures/Common/cell_{data.Conf.rarity + 1}.png");
        m_Icon.SetPicture(Model.IconOf(data.ServerId));
        m_Icon.Color = data.clothInfo == null ? s_lockedColor : Color.White;
        m_IsNew.SetActive(data.clothInfo?.state == ServerClothInfo.State.New);
        m_Lock.SetActive(data.clothInfo == null);
        m_TryMe.SetActive(false);
        SetSelect(data.isOn);
    }

    void ShowMarks()
    {
        bool isWorn = Model.IsWorn(Data);
        m_Chosen.SetActive(Data.isOn);
        m_Worn.SetActive(isWorn);
        m_WornRim.SetActive(isWorn && !Data.isOn);
    }

    public void SetSelect(bool on)
    {
        Data.isOn = on;
        ShowMarks();
    }

    void OnClick(QOButton button, QOButton.PointerState state)
    {
        if (state != QOButton.PointerState.PointerClick) return;
        if (Data is { isOn: true, clothInfo: not null, clothPartConf: { } part }
            && App.GameConfigExt.GetBasicConfByType((int)part.type) is { canTakeOff: 0 })
        {
            App.EventManager.Fire("DressUI:ClothSeen");
            Object.GetComponentInParent<DressUI>()!.Say("cloth_ui_part_cannot_take_off");
            return;
        }
        SetSelect(!Data.isOn);
        App.EventManager.Fire("DressUI:OnBtnClothCell", this);
    }

    /// <summary>Deselects this item when the player taps another one.</summary>
    void OnBtnClothCell(object?[] args)
    {
        if (args[0] is DressUIClothPartCell clicked && clicked != this && Data.isOn) SetSelect(false);
    }
}
