namespace Engine;

/// <summary>Originals and their copies while a tree is copied. Each original knows its copy for that time, so looking it up costs nothing.</summary>
sealed class CopyMap
{
    static readonly CopyMap s_shared = new();

    readonly List<(EngineObject Original, EngineObject Copy)> _pairs = [];

    /// <summary>Copying runs no hooks, so one map serves all.</summary>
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
