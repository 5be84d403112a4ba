/// <summary>A drone or a skill of the player in the gear page's grid.</summary>
public sealed class GearUIListItem : Component
{
    public Image m_Icon = null!;
    public Label m_Level = null!, m_InUseLabel = null!;
    public SceneObject m_New = null!, m_LevelUp = null!, m_InUse = null!;

    const string ReadyDrone = "Main_Gears_Drone_CanLevelUp";

    static readonly Color s_elsewhere = Color.Parse("#8F86D6");

    readonly GearCommonItem m_IconLevelSetter = new();

    public int Index { get; private set; }
    public GearInfo Data { get; private set; } = null!;
    public GearItemState State { get; set; }
    public Transform IconTransform => m_Icon.Transform;

    protected override void Awake()
    {
        m_IconLevelSetter.RegisterIconAndLevel(m_Icon, m_Level, GetComponent<Image>());
        GetComponent<Button>()!.Click.Add(() => App.EventManager.Fire("GearUI:GearClicked", this));
    }

    protected override void OnEnable() => this.Hear("GearUI:SetTabChanged", _ => ShowSet());

    /// <summary>
    /// Shows a tag with the number of a set that holds the item. It's the set on the page if possible, otherwise the first one on a paler tag.
    /// </summary>
    void ShowSet()
    {
        if (Data is not { } gear) return;
        m_InUse.SetActive(gear.inUse);
        var shown = Object.GetComponentInParent<GearUISets>()?.SetupInfo;
        bool isHere = shown?.Holds(gear.data) ?? false;
        m_InUseLabel.Text = $"{App.LocalizeManager.GetText("gear_item_inuse")} {(isHere ? shown!.Index : gear.inSet) + 1}";
        m_InUse.GetComponent<Image>()!.Color = isHere ? Color.White : s_elsewhere;
    }

    /// <summary>The guide must no longer point to this object, because another object may show the drone next time.</summary>
    protected override void OnDisable() => App.GuideManager.RegisterReady(ReadyDrone, Object, false);

    public void SetData(GearInfo gear, int index)
    {
        (Data, Index) = (gear, index);
        var model = App.ModelManager.GetModel<GearModel>();
        bool canLevelUp = GearModel.CanGearUpgrade(gear.data) && model.GetGearLevelUpRequiresAttr(gear) is { } price && price.RequireEnough();
        m_LevelUp.SetActive(canLevelUp);
        ShowSet();
        m_New.SetActive(gear.isNew);
        m_IconLevelSetter.SetData(gear.data);
        Object.GetOrAddComponent<GuideFlag>().SetKey($"Main_Gears_{Kind}_Index_{index + 1}");
        bool isReadyDrone = canLevelUp && gear.gearType == GearType.DRONE;
        App.GuideManager.RegisterReady(ReadyDrone, Object, isReadyDrone);
        if (isReadyDrone) App.EventManager.Fire("Gb:GuideDroneCanLevelUp", index + 1);
    }

    public string Kind => Data.gearType == GearType.DRONE ? "Drone" : "Skill";
}
