/// <summary>Lets the layout of a row place its children for a moment, then switches the layout off and keeps the children where they are.</summary>
public sealed class TopAlign : Component
{
    enum AlignState { READY, RECORD, REPOS, DONE }

    AlignState m_AlignState;
    readonly List<Vector3> m_Childs = [];

    protected override void OnEnable()
    {
        m_AlignState = AlignState.READY;
        m_Childs.Clear();
        this.After(0.2f, Record);
    }

    void Record() => m_AlignState = AlignState.RECORD;

    protected override void LateUpdate()
    {
        if (m_AlignState == AlignState.RECORD)
        {
            foreach (var child in Transform.Children) m_Childs.Add(child.LocalPosition);
            m_AlignState = AlignState.REPOS;
            if (GetComponent<HorizontalLayout>() is { } layout) layout.Enabled = false;
        }
        else if (m_AlignState == AlignState.REPOS)
        {
            for (int i = 0; i < m_Childs.Count && i < Transform.ChildCount; i++) Transform.GetChild(i).LocalPosition = m_Childs[i];
            m_AlignState = AlignState.DONE;
        }
    }
}
