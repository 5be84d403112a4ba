/// <summary>
/// Knows which pooled templates belong to this fight, and whether they are released when the player fights again or only when he leaves. Also lists
/// what has to be loaded beforehand.
/// </summary>
public sealed partial class BattleWorldResHelper : HashObject
{
    readonly Dictionary<string, bool> m_ResDict = [];

    public FightWorld? FightWorld { private get; set; }

    /// <param name="destroy">Whether the template is released when the player fights again.</param>
    public bool AddBattleRes(string resStr, bool destroy) => m_ResDict.TryAdd(resStr, destroy);

    public void AddBattleRes(string resStr, List<string> list, bool destroy)
    {
        if (!AddBattleRes(resStr, destroy)) return;
        list.Add(resStr);
        LogUtil.Instance?.Log("AddBattleRes:", resStr);
    }

    /// <summary>Puts one of a gun's templates into the pool when it is used for the first time.</summary>
    public void RegisterBattleRes(string resKey, Template prefab, bool destroy)
    {
        if (m_ResDict.ContainsKey(resKey)) return;
        if (!App.NodePool.HadRegister(resKey)) App.NodePool.Register(resKey, prefab.Root);
        m_ResDict.Add(resKey, destroy);
    }

    public void RemoveBattleRes(string resStr)
    {
        if (m_ResDict.Remove(resStr)) App.NodePool.Release(resStr, true);
    }

    public void FightAgainRelease()
    {
        foreach (var (key, destroy) in m_ResDict.ToArray())
        {
            if (!destroy) continue;
            App.NodePool.Release(key);
            m_ResDict.Remove(key);
        }
    }

    public override void Recycle()
    {
        if (m_ResDict.Count > 0)
        {
            foreach (string key in m_ResDict.Keys) App.NodePool.Release(key);
            m_ResDict.Clear();
            App.SpritePool.Release();
        }
        FightWorld = null;
    }
}
