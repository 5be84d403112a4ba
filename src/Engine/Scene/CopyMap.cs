namespace Engine;

/// <summary>
/// Pairs of originals and copies while a tree is copied. Each original also holds its copy during that time, so that the copy is found without a
/// search.
/// </summary>
sealed class CopyMap
{
    static readonly CopyMap s_shared = new();

    readonly List<(EngineObject Original, EngineObject Copy)> _pairs = [];

    /// <summary>Returns the shared map, emptied. One map is enough, because copying runs no hooks.</summary>
    public static CopyMap Begin()
    {
        s_shared.Clear();
        return s_shared;
    }

    public void Add(EngineObject original, EngineObject copy)
    {
        original.CopyInProgress = copy;
        _pairs.Add((original, copy));
    }

    public void AddAll(SceneObject original, SceneObject copy)
    {
        Add(original, copy);
        for (int i = 0; i < original.OwnComponents.Count; i++) Add(original.OwnComponents[i], copy.OwnComponents[i]);
    }

    public void CopyFields()
    {
        foreach (var (original, copy) in _pairs)
            if (original is Component) FieldCopier.Of(original.GetType()).Copy(original, copy);
        Clear();
    }

    void Clear()
    {
        foreach (var (original, _) in _pairs) original.CopyInProgress = null;
        _pairs.Clear();
    }
}
