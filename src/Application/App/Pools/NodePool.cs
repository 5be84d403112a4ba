using System.Collections;

/// <summary>Pools of scene objects. The key of a pool is mostly the asset path of its template.</summary>
public class NodePool : HashObject
{
    readonly Dictionary<string, NPool> m_Pools = [];

    /// <summary>For each instance, the key of its pool.</summary>
    readonly Dictionary<SceneObject, string> m_Keys = [];

    /// <summary>Gives a key its template. A key that has one already keeps it.</summary>
    public void Register(string keyName, SceneObject template)
    {
        if (!m_Pools.TryAdd(keyName, new NPool(template))) LogUtil.Instance?.Warn(this, "prefab had registerd. keyName:", keyName);
    }

    public bool HadRegister(string keyName) => m_Pools.ContainsKey(keyName);

    /// <summary>Logs an error and returns null when the key isn't known.</summary>
    public SceneObject? Create(string keyName)
    {
        if (Find(keyName) is not { } pool) return null;
        var instance = pool.UseTransform();
        m_Keys[instance] = keyName;
        return instance;
    }

    public void BatchCreate(string keyName, int count) => Find(keyName)?.CreateTransforms(count, false, instance => m_Keys[instance] = keyName);

    /// <summary>Makes at most one instance in each frame. The routine ends when all are made.</summary>
    public IEnumerator CreateAsync(string keyName, int count)
    {
        if (Find(keyName) is not { } pool || count == 0) yield break;
        int made = 0;
        pool.CreateTransforms(count, true, instance =>
        {
            m_Keys[instance] = keyName;
            made++;
        });
        while (made < count) yield return null;
    }

    /// <summary>Puts a loaded object into a pool. If the key is new, the object is also the pool's template.</summary>
    public void StoreNode(string keyName, SceneObject instance)
    {
        Register(keyName, instance);
        m_Pools[keyName].AddUnuseTransform(instance);
    }

    public void Release(string keyName, bool report = false)
    {
        if (m_Pools.Remove(keyName, out var pool)) pool.Release(instance => m_Keys.Remove(instance));
        else if (report) LogUtil.Error(this, "transform did not register, prefab name:", keyName);
    }

    /// <summary>
    /// Returns an instance to its pool. An unknown instance is no error: when the player leaves a fight, its pools are released while some of its
    /// timers still run.
    /// </summary>
    public void Destroy(SceneObject instance)
    {
        if (m_Keys.Remove(instance, out var key)) m_Pools[key].UnuseTransform(instance);
        else LogUtil.Instance?.Log(this, "can not find node pool, prefab name is" + instance.Name);
    }

    NPool? Find(string keyName)
    {
        if (m_Pools.TryGetValue(keyName, out var pool)) return pool;
        LogUtil.Error(this, "transform did not register, prefab name:", keyName);
        return null;
    }

    public override void Recycle()
    {
        base.Recycle();
        m_Pools.Clear();
        m_Keys.Clear();
    }
}
