using System.Globalization;
using static DressModel;

/// <summary>A group of the wardrobe, which folds its tabs away.</summary>
public sealed class DressUIClothGroupCell : Component
{
    public Label m_Name = null!, m_TxtNewCount = null!;
    public SceneObject m_ObjNew = null!, m_Lit = null!;
    public QOButton m_BtnExpand = null!;

    /// <summary>The first tab; the others are its copies.</summary>
    public DressUIClothTabCell m_TabCell = null!;

    RowPool<DressUIClothTabCell>? m_Tabs;

    public GroupCellData Data { get; private set; } = null!;

    protected override void Awake() => m_BtnExpand.Click.Add(() => App.EventManager.Fire("DressUI:OnBtnClothGroup", this));

    public void RefreshView(GroupCellData data)
    {
        Data = data;
        m_Name.Text = App.LocalizeManager.GetText($"ui_dress_group_{(int)data.Type}");
        m_ObjNew.SetActive(data.NewCount > 0 && !data.IsExpand);
        m_TxtNewCount.Text = data.NewCount.ToString(CultureInfo.InvariantCulture);
        m_Lit.SetActive(data.IsSelect);
        (m_Tabs ??= new(m_TabCell)).Clear();
        foreach (var tab in data.IsExpand ? data.ClothTabs : []) m_Tabs.Next().RefreshView(tab);
    }
}

/// <summary>One kind of clothes, or one gun. Its first item stands for it.</summary>
public sealed class DressUIClothTabCell : Component
{
    public Label m_TxtCount = null!, m_TxtNewCount = null!;
    public SceneObject m_ObjNew = null!, m_Lit = null!;
    public Image m_Icon = null!;

    public ClothTabCellData Data { get; private set; } = null!;

    protected override void Awake() => GetComponent<Button>()!.Click.Add(() => App.EventManager.Fire("DressUI:OnBtnClothTab", this));

    public void RefreshView(ClothTabCellData data)
    {
        Data = data;
        m_TxtCount.Text = $"{data.OwnCount}/{data.PartCells.Count}";
        m_TxtNewCount.Text = data.NewCount.ToString(CultureInfo.InvariantCulture);
        m_ObjNew.SetActive(data.NewCount > 0);
        m_Lit.SetActive(data.IsSelectOn);
        if (data.PartCells.Count > 0) m_Icon.SetPicture(GameEnum.GetItemIconPathS(data.PartCells.Min(cell => cell.ServerId)));
    }
}

/// <summary>An item of the wardrobe.</summary>
public sealed class DressUIClothPartCell : Component
{
    public Image m_Frame = null!, m_Icon = null!;
    public SceneObject m_IsNew = null!, m_Lock = null!, m_Chosen = null!;

    public ClothPartCellData Data { get; private set; } = null!;

    protected override void Awake() => GetComponent<Button>()!.Click.Add(OnClick);

    protected override void OnEnable() => App.EventManager.Add("DressUI:OnBtnClothCell", OnBtnClothCell);

    protected override void OnDisable() => App.EventManager.Remove("DressUI:OnBtnClothCell", OnBtnClothCell);

    public void RefreshView(ClothPartCellData data)
    {
        Data = data;
        m_Frame.SetPicture($"Assets/Resources/SeparateAssetBundle/Textures/Common/cell_{data.Conf.rarity + 1}.png");
        m_Icon.SetPicture(GameEnum.GetItemIconPathS(data.ServerId));
        m_Icon.Color = Color.White with { A = data.clothInfo == null ? 0.45f : 1 };
        m_IsNew.SetActive(data.clothInfo?.state == ServerClothInfo.State.New);
        m_Lock.SetActive(data.clothInfo == null);
        SetSelect(data.isOn);
    }

    public void SetSelect(bool on)
    {
        Data.isOn = on;
        m_Chosen.SetActive(on);
    }

    public void SlideIn(float delay)
    {
        var group = Object.GetOrAddComponent<CanvasGroup>();
        group.Alpha = 0;
        group.FadeTo(1, 0.12f).SetDelay(delay);
    }

    void OnClick()
    {
        if (Data is { isOn: true, clothInfo: not null, clothPartConf: { } part } && App.GameConfigExt.GetBasicConfByType((int)part.type) is { canTakeOff: 0 })
        {
            App.GameUIManager.ShowToast(App.LocalizeManager.GetText("cloth_ui_part_cannot_take_off"));
            return;
        }
        SetSelect(!Data.isOn);
        App.EventManager.Fire("DressUI:OnBtnClothCell", this);
    }

    /// <summary>One at a time.</summary>
    void OnBtnClothCell(object?[] args)
    {
        if (args[0] is DressUIClothPartCell clicked && clicked != this && Data.isOn) SetSelect(false);
    }
}
