/// <summary>Holds by chance; the chance grows with every miss until a hit.</summary>
[Serializable]
public class BTCondRandomNode : BTConditionNode
{
    const int Reset = -1;

    /// <summary>Percent.</summary>
    public int Chance = 10;

    /// <summary>Percent, added after each miss.</summary>
    public int OverlayChance;

    int m_Chance = Reset;

    public override NodeResultType Execute(object?[] objects)
    {
        m_Chance = m_Chance == Reset ? Chance : m_Chance + OverlayChance;
        if (UnseededRandom.Range(1, 101) > m_Chance) return IsBlock ? NodeResultType.kRunning : NodeResultType.kFail;
        m_Chance = Reset;
        return NodeResultType.kSuccess;
    }
}
