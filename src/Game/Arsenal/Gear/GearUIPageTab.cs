/// <summary>The tab that opens the drones or the skills on the gear page.</summary>
public sealed class GearUIPageTab : Component
{
    public GearPage PageType;
    public SceneObject m_LabelLight = null!, m_LabelDark = null!;
    public Image m_Bg = null!;

    Action<GearPage>? m_ClickCall;

    protected override void Awake() => GetComponent<Button>()!.Click.Add(Clicked);

    public void RegisterClickCall(Action<GearPage> call) => m_ClickCall = call;

    public void SetSelected(bool selected)
    {
        m_LabelLight.SetActive(selected);
        m_LabelDark.SetActive(!selected);
        m_Bg.Color = Color.White with { A = selected ? 1 : 0 };
    }

    void Clicked()
    {
        if (GetComponent<LevelUnlockTarget>() is { Unlock: false } locked)
        {
            locked.ShowLockToast(atTop: true);
            return;
        }
        m_ClickCall?.Invoke(PageType);
        Seen();
    }

    /// <summary>Called when the tab's page is open: guides may begin there, and the badge for new things disappears.</summary>
    public void Seen()
    {
        bool skills = PageType == GearPage.Skill;
        var model = App.ModelManager.GetModel<GearModel>();
        App.EventManager.Fire("Gb:GuideOpenSubView", skills ? "SubViewGearSkill" : "SubViewGearDrone");
        App.EventManager.Fire("Gb:GuideCloseSubView", skills ? "SubViewGearDrone" : "SubViewGearSkill");
        if (skills) model.EnterSkillView();
        else model.EnterDroneView();
        App.EventManager.Fire("RedPoint:RedPointOnceClose", skills ? RedPointConst.kGearSkillCell : RedPointConst.kGearDroneCell);
    }
}
