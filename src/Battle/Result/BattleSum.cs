namespace Kx.Battle;

public enum SumType
{
    None = 0,
    Deal = 1,
    Taken = 2,
    Heal = 3,
    Max = 4,
}

/// <summary>Counts the damage and healing of each player, drone and prop, for the graph on the result page.</summary>
public class BattleSum : HashObject
{
    readonly Dictionary<int, SumOne> m_Sums = new(16);

    public int AddAmount(SumType sumType, int insId, int amount) => Find(insId).amounts[(int)sumType - 1] += amount;

    public int GetAmount(SumType sumType, int insId) => Find(insId).amounts[(int)sumType - 1];

    public override void Recycle()
    {
        base.Recycle();
        m_Sums.Clear();
    }

    SumOne Find(int insId)
    {
        if (!m_Sums.TryGetValue(insId, out var sum)) m_Sums.Add(insId, sum = new SumOne { insId = insId });
        return sum;
    }
}

public class SumOne : HashObject
{
    public int insId = -1;

    /// <summary>One number for each <see cref="SumType"/>, beginning with Deal.</summary>
    public readonly int[] amounts = new int[(int)SumType.Max - 1];

    public override void Recycle()
    {
        base.Recycle();
        insId = -1;
        Array.Clear(amounts);
    }
}
