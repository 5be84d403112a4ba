/// <summary>The tabs that filter the list of drones by kind.</summary>
public sealed class GearUIDroneNavi : Component
{
    static readonly BattlePropSubType[] s_kinds =
        [BattlePropSubType.None, BattlePropSubType.AtkDrone, BattlePropSubType.DefDrone, BattlePropSubType.AvengeDrone,
        BattlePropSubType.SupportDrone];

    /// <summary>The first tab; the others are copies of it.</summary>
    public GearUIDroneTab m_TabClass = null!;
    public GearUIList m_ListView = null!;

    readonly List<GearUIDroneTab> m_Tabs = [];
    BattlePropSubType m_Selected;

    protected override void OnEnable()
    {
        while (m_Tabs.Count < s_kinds.Length)
        {
            var tab = m_Tabs.Count == 0 ? m_TabClass : SceneObject.Instantiate(m_TabClass, Transform);
            tab.SubType = s_kinds[m_Tabs.Count];
            tab.GetComponent<Button>()!.Click.Add(() => OnTabClick(tab));
            m_Tabs.Add(tab);
        }
        OnTabSelected(m_Selected);
    }

    public void OnTabClick(GearUIDroneTab tab)
    {
        OnTabSelected(tab.SubType);
        m_ListView.UpdatePage(GearPage.Drone, m_Selected, false);
        App.EventManager.Fire("GearUI:DroneTabSelected");
    }

    public void OnTabSelected(BattlePropSubType subType)
    {
        m_Selected = subType;
        foreach (var tab in m_Tabs) tab.Selected = tab.SubType == subType;
    }
}

public sealed class GearUIDroneTab : Component
{
    static readonly Color s_lit = new(0.902f, 0.961f, 0.996f), s_dark = new(0.514f, 0.58f, 0.69f);

    public SceneObject m_Bg = null!;
    public Label m_Label = null!;
    BattlePropSubType m_SubType;
    bool m_Selected;

    public BattlePropSubType SubType
    {
        get => m_SubType;
        set
        {
            m_SubType = value;
            m_Label.Text = App.LocalizeManager.GetText("gear_drone_tabnavi_" + value switch
            {
                BattlePropSubType.AtkDrone => "atk",
                BattlePropSubType.DefDrone => "def",
                BattlePropSubType.AvengeDrone => "avg",
                BattlePropSubType.SupportDrone => "sup",
                _ => "all",
            });
        }
    }

    public bool Selected
    {
        get => m_Selected;
        set
        {
            m_Selected = value;
            m_Bg.SetActive(value);
            m_Label.Color = value ? s_lit : s_dark;
        }
    }
}
