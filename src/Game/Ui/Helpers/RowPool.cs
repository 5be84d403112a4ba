/// <summary>As many copies of a template's row as are shown; the row itself is the first one. Surplus ones are hidden and used again.</summary>
public sealed class RowPool<T>(T template) where T : Component
{
    readonly List<T> _rows = [template];
    int _shown;

    /// <summary>Begins anew: nothing is shown.</summary>
    public void Clear()
    {
        _shown = 0;
        foreach (var row in _rows) row.Object.SetActive(false);
    }

    public T Next()
    {
        if (_shown == _rows.Count) _rows.Add(SceneObject.Instantiate(template, template.Transform.Parent));
        var row = _rows[_shown++];
        row.Object.SetActive(true);
        return row;
    }

    public IEnumerable<T> Shown => _rows.Take(_shown);
}
