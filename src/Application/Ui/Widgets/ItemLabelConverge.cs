/// <summary>A label that was moved to another parent: its old parent, its place there, and its distance from that parent.</summary>
public sealed record LabelInfo(UiRect transform, UiRect originParent, Vector3 localPosition, Vector3 offsetToParent);

/// <summary>
/// Moves the labels of a list's item into a container for the labels of all items, because each change between texts and pictures costs a draw call.
/// </summary>
public sealed class ItemLabelConverge : Component
{
    public ItemLabelConvergeContainer m_ConvergeContainer = null!;

    readonly List<LabelInfo> m_Labels = [];

    public void Enable()
    {
        Disable();
        foreach (var label in GetComponentsInChildren<Label>(includeInactive: true).Where(label => label.Transform != Transform))
        {
            var parent = (UiRect)label.Transform.Parent!;
            m_Labels.Add(new(label.Rect, parent, label.Transform.LocalPosition, label.Transform.Position - parent.Position));
            m_ConvergeContainer.Add(m_Labels[^1]);
        }
    }

    public void Disable()
    {
        foreach (var label in m_Labels) m_ConvergeContainer.Return(label);
        m_Labels.Clear();
    }

    /// <summary>Moves the labels back to their item, so that they are hidden together with it.</summary>
    protected override void OnDisable() => Disable();
}

/// <summary>Holds the labels of many items and keeps each label at its place on its item.</summary>
public sealed class ItemLabelConvergeContainer : Component
{
    readonly List<LabelInfo> m_Labels = [];

    public void Add(LabelInfo label)
    {
        label.transform.SetParent(Transform);
        Transform.SetAsLastSibling();
        m_Labels.Add(label);
    }

    public void Return(LabelInfo label)
    {
        if (!m_Labels.Remove(label) || !label.transform.Object.Alive() || !label.originParent.Object.Alive()) return;
        label.transform.SetParent(label.originParent);
        label.transform.LocalPosition = label.localPosition;
    }

    protected override void LateUpdate() => UpdateLabelPos();

    public void UpdateLabelPos()
    {
        foreach (var label in m_Labels) label.transform.Position = label.originParent.Position + label.offsetToParent;
    }
}
