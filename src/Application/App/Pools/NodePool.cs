using System.Collections;

/// <summary>Pools of scene objects by key, mostly the asset path of what they copy.</summary>
public class NodePool : HashObject
{
    readonly Dictionary<string, NPool> m_Pools = [];

    /// <summary>Which pool an instance came from.</summary>
    readonly Dictionary<SceneObject, string> m_Keys = [];

    /// <summary>The first template of a key stays.</summary>
    public void Register(string keyName, SceneObject template)
    {
        if (!m_Pools.TryAdd(keyName, new NPool(template))) LogUtil.Instance?.Warn(this, "prefab had registerd. keyName:", keyName);
    }

    public bool HadRegister(string keyName) => m_Pools.ContainsKey(keyName);

    /// <summary>Null and an error for an unknown key.</summary>
    public SceneObject? Create(string keyName)
    {
        if (Find(keyName) is not { } pool) return null;
        var instance = pool.UseTransform();
        m_Keys[instance] = keyName;
        return instance;
    }

    public void BatchCreate(string keyName, int count) => Find(keyName)?.CreateTransforms(count, false, instance => m_Keys[instance] = keyName);

    /// <summary>A routine that makes one instance a frame and ends with the last.</summary>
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

    /// <summary>Gives a loaded object to a pool; for a new key it is the template too.</summary>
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

    /// <summary>Back into its pool. A fight that is left releases its pools with all that came from them, while the last of its timers still run.</summary>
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
