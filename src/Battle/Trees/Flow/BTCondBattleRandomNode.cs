/// <summary>Holds at random. After each miss the chance grows by <see cref="OverlayChance"/>, until the next success.</summary>
public class BTCondBattleRandomNode : BTConditionNode
{
    const int NotStarted = -1;

    /// <summary>Percent.</summary>
    public int Chance = 10;

    /// <summary>Percent, added after each miss.</summary>
    public int OverlayChance;

    int m_Chance = NotStarted;

    public override NodeResultType Execute(object?[] objects)
    {
        m_Chance = m_Chance == NotStarted ? Chance : m_Chance + OverlayChance;
        if (objects.World().Random.NextInt(1, 101) > m_Chance) return this.Answer(false);
        m_Chance = NotStarted;
        return NodeResultType.kSuccess;
    }
}
