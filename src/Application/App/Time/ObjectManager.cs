/// <summary>
/// Updates the registered objects once a frame, from the last registered to the first. Registering or removing an object during this pass takes
/// effect after the pass.
/// </summary>
public class ObjectManager : HashObject
{
    readonly List<IUpdateObject> m_UpdateObjects = [];
    readonly List<IUpdateObject> m_AddUpdateObjects = [];
    readonly List<IUpdateObject> m_SubUpdateObjects = [];
    bool M_Stop;

    public void RegisterUpdate(IUpdateObject updateObject)
    {
        if (m_SubUpdateObjects.Remove(updateObject)) return;
        if (!m_UpdateObjects.Contains(updateObject) && !m_AddUpdateObjects.Contains(updateObject)) m_AddUpdateObjects.Add(updateObject);
    }

    public void UnRegisterUpdate(IUpdateObject updateObject)
    {
        if (m_AddUpdateObjects.Remove(updateObject)) return;
        if (m_UpdateObjects.Contains(updateObject)) m_SubUpdateObjects.Add(updateObject);
    }

    /// <summary>If a registered object throws an exception, those after it aren't updated in this frame.</summary>
    public void LateUpdate()
    {
        if (M_Stop) return;
        for (int i = m_UpdateObjects.Count - 1; i >= 0; i--) m_UpdateObjects[i].Update();
        ApplyChanges();
    }

    public void Update() { }

    public void Stop() => M_Stop = true;

    public void Play() => M_Stop = false;

    public void Reset()
    {
        m_AddUpdateObjects.Clear();
        m_SubUpdateObjects.Clear();
        for (int i = m_UpdateObjects.Count - 1; i >= 0; i--) m_UpdateObjects[i].Reset();
        ApplyChanges();
    }

    public void Clear()
    {
        m_UpdateObjects.Clear();
        m_AddUpdateObjects.Clear();
        m_SubUpdateObjects.Clear();
    }

    public override void Recycle()
    {
        base.Recycle();
        Clear();
    }

    void ApplyChanges()
    {
        foreach (var gone in m_SubUpdateObjects) m_UpdateObjects.Remove(gone);
        m_SubUpdateObjects.Clear();
        m_UpdateObjects.AddRange(m_AddUpdateObjects);
        m_AddUpdateObjects.Clear();
    }
}
