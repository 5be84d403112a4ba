/// <summary>
/// Finds scene objects by path and remembers the result until the scene changes, also when there was no such object. Destroyed objects are searched
/// for again, because the old scene is still there for a moment after <see cref="ChangeScene"/>.
/// </summary>
public class GameobjectFind : HashObject
{
    readonly Dictionary<string, SceneObject?> m_FindObjs = [];
    string m_CurScene = "launcher";

    public void ChangeScene(string sceneName)
    {
        m_CurScene = sceneName;
        m_FindObjs.Clear();
    }

    /// <summary>Finds only active objects.</summary>
    /// <param name="isNew">Searches again even if a result is remembered.</param>
    public SceneObject? Find(string path, bool isNew = false) => Find(m_CurScene + path, isNew, () => SceneObject.Find(path));

    public Transform? Find(Transform trans, string path, bool isNew = false) =>
        Find(m_CurScene + trans.Object.Name + path, isNew, () => trans.Find(path)?.Object)?.Transform;

    SceneObject? Find(string key, bool isNew, Func<SceneObject?> search)
    {
        if (isNew || !m_FindObjs.TryGetValue(key, out var found) || found is { IsDestroyed: true }) m_FindObjs[key] = found = search();
        return found;
    }

    public void Remove(string path) => m_FindObjs.Remove(m_CurScene + path);

    public void Remove(string path, string transName) => m_FindObjs.Remove(m_CurScene + transName + path);

    public override void Recycle() => m_FindObjs.Clear();
}
