/// <summary>
/// Lets the player choose what a new item replaces in a full set. Everything but the item and the slots that it can take is dark meanwhile.
/// </summary>
public sealed class GearUISetSwitch : Component
{
    public SceneObject m_Mask = null!;

    GearUIListItem? m_ListItem;
    Transform? m_ItemContainer;
    Vector3 m_ItemPlace;

    public IServerGearInfo ItemData => m_ListItem!.Data.data;

    protected override void Awake() => m_Mask.GetComponent<Button>()!.Click.Add(() => GetComponent<GearUI>()!.CancelSwitch(ItemData));

    protected override void OnDisable() => Hide();

    public void Show(GearUIListItem item)
    {
        Hide();   // ends an earlier choice, because two fingers can choose two items
        m_Mask.Transform.SetAsLastSibling();
        m_Mask.SetActive(true);
        m_ListItem = item;
        (m_ItemContainer, m_ItemPlace) = (item.Transform.Parent, item.Rect.PlaceInParent);
        item.State = GearItemState.Switch;
        HighLight(item, true);
        foreach (var slot in m_Mask.GetComponentsInChildren<GearUISetItem>())
            if (GearCommonItem.Of(slot.Data) == GearCommonItem.Of(ItemData)) slot.m_Offer?.SetActive(false);   // the slot holds the same item already
        item.Transform.SetParent(m_Mask.Transform);
    }

    public void Hide()
    {
        if (m_ListItem is not { } item) return;
        item.State = GearItemState.Normal;
        item.Transform.SetParent(m_ItemContainer);
        item.Rect.PlaceInParent = m_ItemPlace;
        HighLight(item, false);
        m_ListItem = null;
        m_Mask.SetActive(false);
    }

    void HighLight(GearUIListItem item, bool on)
    {
        var sets = GetComponent<GearUISets>()!;
        if (item.Data.gearType == GearType.DRONE) sets.HightLightDroneItems(on, m_Mask.Transform);
        else sets.HightLightSkillItems(on, m_Mask.Transform);
    }
}
