/// <summary>
/// The grid of the player's drones or skills, with empty places to the end of the visible area. Each page and filter keeps its scroll position.
/// </summary>
public sealed class GearUIList : Component
{
    const float ScrollTime = 0.2f;

    public RecyclingScrollView scrollView = null!;

    /// <summary>The text that tells where drones come from, shown when the list has none.</summary>
    public Label m_Nothing = null!;

    readonly Dictionary<(GearPage, BattlePropSubType), float> m_LastPageScrollOffset = [];
    List<GearInfo>? m_ListData;
    (GearPage, BattlePropSubType)? m_Shown;
    GearPage m_LastPage;
    BattlePropSubType m_DroneSubType;

    public BattlePropSubType DroneSubType => m_DroneSubType;

    (GearPage, BattlePropSubType) Key => (m_LastPage, m_LastPage == GearPage.Drone ? m_DroneSubType : BattlePropSubType.None);

    protected override void Awake()
    {
        scrollView.Count = () => m_ListData is { Count: > 0 and var owned } ? Math.Max(owned, PlacesInSight) : 0;
        scrollView.Fill = FillPlace;
        scrollView.BeginDrag = () => App.EventManager.Fire("GearUI:ListDrage");
    }

    int PlacesInSight => scrollView.Columns * (int)(scrollView.Rect.Height / scrollView.Cell.Rect.Height);

    void FillPlace(int index, SceneObject place)
    {
        var item = place.GetComponentInChildren<GearUIListItem>(includeInactive: true)!;
        bool isTaken = index < m_ListData!.Count;
        item.Object.SetActive(isTaken);
        if (isTaken) item.SetData(m_ListData[index], index);
    }

    protected override void OnEnable() => this.Hear("GearUI:GearClicked", OnGearClick);

    /// <param name="keepSubTab">Whether to keep the filter that is shown, instead of using <paramref name="subType"/>.</param>
    public void UpdatePage(GearPage type, BattlePropSubType subType, bool keepSubTab)
    {
        m_LastPageScrollOffset[Key] = scrollView.Content.LocalPosition.Y;
        bool comesBack = subType == BattlePropSubType.None && m_LastPage == GearPage.Skill;
        m_LastPage = type;
        var model = App.ModelManager.GetModel<GearModel>();
        if (type == GearPage.Skill)
        {
            model.GetAllProps(OnGotGearList);
            return;
        }
        if (!keepSubTab && !comesBack) m_DroneSubType = subType;
        model.GetAllDrones(OnGotGearList, m_DroneSubType);
    }

    void OnGotGearList(List<GearInfo>? list)
    {
        if (!IsActiveAndEnabled) return;   // the page may have closed meanwhile; it asks for its list again when it opens
        m_ListData = list;
        m_Nothing.Object.SetActive(list is { Count: 0 } && m_LastPage == GearPage.Drone);
        m_Nothing.SetKey(m_DroneSubType == BattlePropSubType.None ? "gear_no_drones" : "gear_no_drones_of_kind");
        GetComponent<GearUISetSwitch>()?.Hide();   // puts back an item that was lifted out of its cell
        scrollView.Reload(toStart: true);
        if (m_Shown != null && m_Shown != Key) scrollView.PlayState("Switch");
        m_Shown = Key;
        if (m_LastPageScrollOffset.TryGetValue(Key, out float offset))
            scrollView.Content.LocalPosition = scrollView.Content.LocalPosition with { Y = offset };
    }

    /// <summary>Scrolls up an item that the lower edge cuts off, so that the player sees it beside the tip that opens.</summary>
    void OnGearClick(object?[] args)
    {
        if (args[0] is not GearUIListItem item || item.State == GearItemState.Switch) return;
        Span<Vector3> view = stackalloc Vector3[4], cell = stackalloc Vector3[4];
        scrollView.Rect.GetWorldCorners(view);
        item.Rect.GetWorldCorners(cell);
        if (cell[0].Y < view[0].Y) scrollView.ScrollTo(item.Index, ScrollTime);
    }
}
