/// <summary>A condition that is met by chance. Each miss makes the chance larger, until the condition is met.</summary>
[Serializable]
public class BTCondRandomNode : BTConditionNode
{
    const int Reset = -1;

    /// <summary>The chance of the first try, in percent.</summary>
    public int Chance = 10;

    /// <summary>Percent that each miss adds to the chance.</summary>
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
