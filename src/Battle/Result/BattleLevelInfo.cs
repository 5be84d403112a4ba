namespace Kx.Battle;

/// <summary>The time on the clock and the goals of a stage.</summary>
public class BattleLevelInfo(BattleServices services) : HashObject
{
    float m_GameTime = -1;
    int m_TotalCollection, m_CollectionCount;
    Dictionary<string, int>? m_OCollectionGoals, m_CollGoals;

    public LevelMode levelMode = LevelMode.kCollection;

    /// <summary>The seconds that the fight's clock counts down, or -1 for no clock. A player's first duels have none, whatever is set.</summary>
    public float gameTime
    {
        get => m_GameTime;
        set
        {
            if (services.LocalPvpCount >= services.Config.Single<TblCommon>().guideSettlementPVPCount) m_GameTime = value;
        }
    }

    /// <summary>How many goods of each kind the stage asks for.</summary>
    public Dictionary<string, int>? oCollGoals => m_OCollectionGoals;

    /// <summary>How many goods of each kind are still missing.</summary>
    public Dictionary<string, int>? collGoals => m_CollGoals;

    public void SetCollcetions(List<CollectionData> list)
    {
        m_TotalCollection = m_CollectionCount = 0;
        m_OCollectionGoals = [];
        m_CollGoals = [];
        foreach (var goal in list)
        {
            m_OCollectionGoals.Add(goal.ServerId, goal.Count);
            m_CollGoals.Add(goal.ServerId, goal.Count);
            m_TotalCollection += goal.Count;
        }
    }

    public void DoCollect(List<CollectionData> list)
    {
        if (m_CollGoals == null) return;
        foreach (var found in list)
        {
            if (!m_CollGoals.TryGetValue(found.ServerId, out int missing))
            {
                LogUtil.Error(this, "目标中不包含该收集物");   // "these goods aren't among the goals"
                return;
            }
            m_CollGoals[found.ServerId] = Math.Max(0, missing - found.Count);
            m_CollectionCount += Math.Min(missing, found.Count);
        }
        LogUtil.Instance?.Log("CollectionUpdate_" + m_CollectionCount + "_" + m_TotalCollection);
        services.ProgressUpdate?.Invoke(m_CollectionCount, m_TotalCollection);
    }
}
