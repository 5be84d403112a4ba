/// <summary>A pool of copies of one scene object. Copies are active while they are in use, and inactive while they wait.</summary>
public class NPool(SceneObject template) : IUpdateObject
{
    /// <summary>A pool that makes one copy per frame makes none after a frame that took more seconds than this.</summary>
    const float SlowFrame = 0.05f;

    static readonly Vector3 s_farAway = new(10000, 10000, 0);

    readonly string m_PoolKey = template.Name;
    readonly HashSet<SceneObject> m_UsedObjects = [];
    readonly Stack<SceneObject> m_UnusedObjects = new();
    int m_BatchCount;
    Action<SceneObject>? m_CreateCb;

    public void CreateTransforms()
    {
        var copy = SceneObject.Instantiate(template);
        copy.SetActive(false);
        copy.Transform.Position = s_farAway;
        m_UnusedObjects.Push(copy);
        m_CreateCb?.Invoke(copy);
    }

    /// <param name="frame">Whether one copy is made in each frame, instead of all now.</param>
    public void CreateTransforms(int count, bool frame, Action<SceneObject>? callback)
    {
        m_CreateCb = callback;
        if (frame)
        {
            m_BatchCount = count;
            App.UpdateManager.RegisterUpdate(this);
            return;
        }
        for (int i = 0; i < count; i++) CreateTransforms();
        m_CreateCb = null;
    }

    public void CreateTransforms(int count, Action<SceneObject>? callback) => CreateTransforms(count, false, callback);

    public void Update()
    {
        if (Time.Delta > SlowFrame) return;
        if (m_BatchCount > 0)
        {
            m_BatchCount--;
            CreateTransforms();
        }
        if (m_BatchCount > 0) return;
        m_CreateCb = null;
        App.UpdateManager.UnRegisterUpdate(this);
    }

    public void Reset() => App.UpdateManager.UnRegisterUpdate(this);

    public SceneObject UseTransform()
    {
        SceneObject? instance = null;
        while (!instance.Alive() && m_UnusedObjects.TryPop(out instance)) { }   // some may have been destroyed with their scene
        if (!instance.Alive()) instance = SceneObject.Instantiate(template);
        instance.SetActive(true);
        m_UsedObjects.Add(instance);
        return instance;
    }

    /// <summary>Takes back a copy, and removes it from its parent.</summary>
    public void UnuseTransform(SceneObject instance)
    {
        if (!m_UsedObjects.Remove(instance))
        {
            LogUtil.Instance?.Warn(this, "destroy transform error! the transform didn't create from this node pool. name:" + instance.Name);
            return;
        }
        if (!instance.Alive()) return;   // destroyed with its scene
        AddUnuseTransform(instance);
        instance.Transform.SetParent(null, keepWorld: false);
    }

    public void AddUnuseTransform(SceneObject instance)
    {
        instance.SetActive(false);
        m_UnusedObjects.Push(instance);
    }

    public void ReleaseUsedNode()
    {
        foreach (var instance in m_UsedObjects.ToArray()) UnuseTransform(instance);
    }

    /// <summary>Destroys all copies, also those in use.</summary>
    public void Release(Action<SceneObject>? callback = null)
    {
        try
        {
            foreach (var instance in m_UsedObjects.Concat(m_UnusedObjects).ToArray())
            {
                callback?.Invoke(instance);
                SceneObject.Destroy(instance);
            }
        }
        catch (Exception e) { LogUtil.Error("Release object error, key:", m_PoolKey, "ex:", e.ToString()); }
        m_UsedObjects.Clear();
        m_UnusedObjects.Clear();
    }
}
