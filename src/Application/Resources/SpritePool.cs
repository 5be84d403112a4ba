/// <summary>Shared sprites by key. The pool itself neither makes nor destroys sprites.</summary>
public sealed class SpritePool : HashObject
{
    readonly Dictionary<string, Sprite> m_Pools = [];
    readonly Dictionary<int, string> m_SpriteKey = [];

    /// <summary>If there is a sprite with this key already, that one stays.</summary>
    public void Register(string key, Sprite sprite)
    {
        if (!m_Pools.TryAdd(key, sprite))
        {
            LogUtil.Instance?.Warn("sprite had register", key);
            return;
        }
        m_SpriteKey[sprite.InstanceId] = key;
    }

    public Sprite? GetSprite(string key)
    {
        if (m_Pools.TryGetValue(key, out var sprite)) return sprite;
        LogUtil.Error("sprite did not in this pool", key);
        return null;
    }

    public void Destroy(Sprite sprite)
    {
        if (m_SpriteKey.Remove(sprite.InstanceId, out var key)) m_Pools.Remove(key);
        else LogUtil.Error("sprite did not in this pool", sprite.Name);
    }

    public void Release()
    {
        m_Pools.Clear();
        m_SpriteKey.Clear();
    }

    public override void Recycle() => Release();
}
