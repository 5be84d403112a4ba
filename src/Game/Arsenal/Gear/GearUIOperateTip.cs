/// <summary>The tip beside a tapped item or slot, with buttons to see its details, put it into the set or take it out.</summary>
public sealed class GearUIOperateTip : Component
{
    const string DetailPage = Assets.Root + "Prefabs/Main/UI/DroneDetailUI.prefab";
    const int SMALL_HEIGHT = 218, LARGE_HEIGHT = 257;
    const float LowerBar = 166, Above = 85, Beside = 90, Overlap = 14, Edge = 12;

    public Image m_Icon = null!;
    public Label m_Name = null!, m_Does = null!, m_Level = null!;
    public UiRect m_Tail = null!;
    public QOButton m_DetailBtn = null!, m_RemoveBtn = null!, m_OnBtn = null!;
    public Label m_OnLabel = null!;

    readonly GearCommonItem m_IconLevelSetter = new();
    Component? m_item;
    GearSetUp m_SetupInfo = null!;
    GearInfo m_Data = null!;
    int m_SetIndex;

    public IServerGearInfo ServerData => m_Data.data;

    protected override void Awake()
    {
        m_IconLevelSetter.RegisterIconAndLevel(m_Icon, m_Level);
        GetComponent<Button>()?.Click.Add(() => App.EventManager.Fire("GearUI:TipClicked", this));
        m_DetailBtn.Click.Add(() => App.GameUIManager.PushPage(DetailPage, m_Data, m_SetupInfo.Index));
        m_RemoveBtn.Click.Add(() => App.EventManager.Fire("GearUI:RemoveClick", ServerData, m_SetIndex));
        m_OnBtn.Click.Add(() => App.EventManager.Fire("GearUI:AddClick", m_item));
    }

    /// <param name="item">A <see cref="GearUIListItem"/> or a filled <see cref="GearUISetItem"/>.</param>
    public void SetItem(Component item, GearSetUp set)
    {
        (m_item, m_SetupInfo) = (item, set);
        if (item is GearUIListItem listed) DealListItem(listed);
        else if (item is GearUISetItem { Data: { } data } slot) DealSetItem(slot, data);
        m_DetailBtn.Object.SetActive(true);
        Rect.SetHeight(m_OnBtn.Object.ActiveSelf || m_RemoveBtn.Object.ActiveSelf ? LARGE_HEIGHT : SMALL_HEIGHT);
        m_IconLevelSetter.SetData(ServerData);
        int id = GearCommonItem.Of(ServerData)!.Value.Id;
        m_Name.SetKey($"name_{id}");
        m_Does.SetKey($"does_{id}");
        App.GameResManager.GetInstSprite(GameEnum.GetItemIconPathL(id));   // loaded now, so that the detail page shows it at once
        Move();
        this.PlayState("Open");
    }

    void DealListItem(GearUIListItem item)
    {
        m_Data = item.Data;
        m_RemoveBtn.Object.SetActive(false);
        m_OnBtn.Object.SetActive(!m_Data.inUse || App.ModelManager.GetModel<GearModel>().CanGearTakeOn(m_Data, m_SetupInfo.Index));
        // If the set holds such a drone already, the button offers to add one more of them.
        m_OnLabel.SetKey(m_Data.inUse && m_SetupInfo.Drones.Exists(drone => GearCommonItem.Of(drone) == GearCommonItem.Of(ServerData))
            ? "ui_gear_put_on_another" : "ui_gear_put_on");
        string key = $"Main_Gears_{item.Kind}_Index_{item.Index + 1}_";
        m_OnBtn.Object.GetOrAddComponent<GuideFlag>().SetKey(key + "TakeOn_Button");
        m_DetailBtn.Object.GetOrAddComponent<GuideFlag>().SetKey(key + "Detail_Button");
    }

    void DealSetItem(GearUISetItem slot, IServerGearInfo data)
    {
        m_SetIndex = slot.Index;
        m_Data = new() { inUse = true, gearType = data is ServerDroneInfo ? GearType.DRONE : GearType.SKILL, data = data };
        m_RemoveBtn.Object.SetActive(true);
        m_OnBtn.Object.SetActive(false);
    }

    protected override void LateUpdate() => Move();

    void Move()
    {
        if (!m_item.Alive() || Transform.Parent is not UiRect page) return;
        if (m_item is GearUIListItem listed) MoveBeside(page, page.ToLocal(listed.IconTransform.Position));
        else MoveBelow(page, m_item!.Rect, (UiRect)m_item.Transform.Parent!);
    }

    /// <summary>Places the tip on the left or right of the item, where there is more room, and never over the lobby's tabs.</summary>
    void MoveBeside(UiRect page, Vector3 item)
    {
        float side = item.X > 0 ? -1 : 1, top = Math.Max(item.Y + Above, page.Area.Y + LowerBar + Rect.Height);
        Point(new(-side * ((Rect.Width + m_Tail.Width) / 2 - Overlap), item.Y - top + Rect.Height / 2), side, turn: 0);
        Place(item.X + side * (Rect.Width / 2 + Beside), top);
    }

    /// <summary>Places the tip below the set, so that the whole set stays visible.</summary>
    void MoveBelow(UiRect page, UiRect slot, UiRect set)
    {
        float at = page.ToLocal(slot.Position).X, foot = page.ToLocal(set.ToWorld(new(0, set.Area.Y, 0))).Y;
        float most = (page.Width - Rect.Width) / 2 - Edge, x = Math.Clamp(at, -most, most);
        Point(new(at - x, (Rect.Height + m_Tail.Width) / 2 - Overlap), side: 1, turn: -90);
        Place(x, foot - m_Tail.Width + Overlap);
    }

    /// <summary>Places the tip's tail. The pivot lies there, too, because the tip grows out of its tail.</summary>
    void Point(Vector2 tail, float side, float turn)
    {
        m_Tail.AnchoredPosition = tail;
        m_Tail.LocalScale = new(side, 1, 1);
        m_Tail.LocalEuler = new(0, 0, turn);
        Rect.Pivot = Vector2.Clamp(tail / new Vector2(Rect.Width, Rect.Height) + new Vector2(0.5f), Vector2.Zero, Vector2.One);
    }

    void Place(float middle, float top) => Transform.LocalPosition = Transform.LocalPosition with
    {
        X = middle + (Rect.Pivot.X - 0.5f) * Rect.Width, Y = top - (1 - Rect.Pivot.Y) * Rect.Height,
    };
}
