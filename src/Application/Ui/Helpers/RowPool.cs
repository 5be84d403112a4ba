/// <summary>
/// The rows of a list, copied from one row of the template, which is itself the first row. Rows that aren't needed are hidden and used again later.
/// </summary>
public sealed class RowPool<T>(T template) where T : Component
{
    readonly List<T> m_Rows = [template];
    int m_Shown;

    /// <summary>Hides all rows. The next call of <see cref="Next"/> shows the first one again.</summary>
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
