/// <summary>The page that opens when a drone or a skill reaches a special level. It shows the old values beside the new ones.</summary>
public sealed class GearLevelUpUI : BaseUI
{
    public const string Path = Assets.Root + "Prefabs/Main/Gear/GearLevelUpUI.prefab";
    const float ArrowStep = 40.5f, ArrowAlone = -32;

    /// <summary>The height of the window without the rows of values.</summary>
    const float AroundRows = 610;

    /// <summary>The light behind the picture, as bright as for the rarest reward.</summary>
    public Animator m_Light = null!;
    public Image m_Icon = null!, m_IconAdd = null!;
    public UiRect m_Window = null!, m_Arrow = null!;
    public Label m_NameLabel = null!, m_NewLevel = null!, m_LastLevel = null!, m_SpecialInstruct = null!;

    /// <summary>The first row of the old values, and the first of the new ones.</summary>
    public GearDetailAttr m_LastAttriItem = null!, m_GearAttriItem = null!;
    public float m_ItemFadeInStartTime = 1, m_ItemFadeInGap = 0.1f;

    RowPool<GearDetailAttr>? m_LastRows, m_NewRows;

    protected override Promise WillOpen(object?[] param)
    {
        if (param.FirstOrDefault() is IServerGearInfo data && GearCommonItem.Of(data) is { } gear) Show(data, gear.Id, gear.Level);
        m_Light.Play("TreatureBoxBGLv5");
        return AwaitPlayAnimation("Open");
    }

    void Show(IServerGearInfo data, int id, int level)
    {
        var texts = App.LocalizeManager;
        m_NewLevel.Text = texts.GetText("gear_upgrade_level", level);
        m_LastLevel.Text = texts.GetText("gear_upgrade_level", level - 1);
        m_NameLabel.Text = texts.GetText($"name_{id}");
        int levelId = data is ServerDroneInfo drone ? drone.droneLevelId
            : int.Parse(App.GameConfigManager.GetConfigValue<TblPropertyData>(id)!.lvStartId,
                System.Globalization.CultureInfo.InvariantCulture) + level - 1;
        m_SpecialInstruct.Text = texts.GetText($"special_attri_{levelId}");
        m_Icon.SetPicture(GameEnum.GetItemIconPathXL(id));
        m_IconAdd.Sprite = m_Icon.Sprite;
        ShowAttrs(GearModel.GetGearAttrs(data) ?? [], GearModel.GetGearAttrs(GearDetailBar.AtLevel(data, -1)));
    }

    /// <summary>Shows only the values that have changed. A value that the old level didn't have counts as 0 there.</summary>
    void ShowAttrs(OrderedDictionary<string, GearAttr> now, OrderedDictionary<string, GearAttr>? before)
    {
        (m_LastRows ??= new(m_LastAttriItem)).Clear();
        (m_NewRows ??= new(m_GearAttriItem)).Clear();
        int shown = 0;
        foreach (var (name, attribute) in now)
        {
            var old = before?.GetValueOrDefault(name) ?? new GearAttr { name = name };
            if (old.value == attribute.value) continue;
            PlayAttriAni(m_LastRows.Next(), old, shown);
            PlayAttriAni(m_NewRows.Next(), attribute, shown++);
        }
        m_Window.SetHeight(AroundRows + 2 * ArrowStep * shown);
        m_Arrow.AnchoredPosition = m_Arrow.AnchoredPosition with { Y = -(shown == 0 ? ArrowAlone : ArrowStep * (shown - 1)) - m_Arrow.Height / 2 };
    }

    /// <summary>Shows a row with its animation. Each row starts a little later than the one before.</summary>
    void PlayAttriAni(GearDetailAttr row, GearAttr attribute, int index)
    {
        row.SetData(attribute, null);
        var group = row.Object.GetOrAddComponent<CanvasGroup>();
        group.Alpha = 0;
        row.After(m_ItemFadeInStartTime + m_ItemFadeInGap * index, () =>
        {
            group.Alpha = 1;
            row.GetComponent<Animator>()?.Play("Open");
        });
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "ConfirmBtn") App.GameUIManager.PopPage(Path);
    }
}
