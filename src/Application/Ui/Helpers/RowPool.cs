/// <summary>As many copies of a template's row as are shown; the row itself is the first one. Surplus ones are hidden and used again.</summary>
public sealed class RowPool<T>(T template) where T : Component
{
    readonly List<T> m_Rows = [template];
    int m_Shown;

    /// <summary>Begins anew: nothing is shown.</summary>
    public void Clear()
    {
        m_Shown = 0;
        foreach (var row in m_Rows) row.Object.SetActive(false);
    }

    public T Next()
    {
        if (m_Shown == m_Rows.Count) m_Rows.Add(SceneObject.Instantiate(template, template.Transform.Parent));
        var row = m_Rows[m_Shown++];
        row.Object.SetActive(true);
        return row;
    }

    public IEnumerable<T> Shown => m_Rows.Take(m_Shown);
}
