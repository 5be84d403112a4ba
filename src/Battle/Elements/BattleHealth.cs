namespace Kx.Battle;

public class BattleHealth
{
    int m_HpMaxBase;

    public int cur;

    /// <summary>Negative: can't be destroyed.</summary>
    public int max;

    /// <summary>Hits taken by bullets and by props.</summary>
    public int bHittedCount, pHittedCount;
    public BattleBarType barType = BattleBarType.Visible;

    /// <summary>The maximum before bonuses.</summary>
    public int hpMaxBase
    {
        get => m_HpMaxBase;
        set => max = m_HpMaxBase = value;
    }

    public float hpPcnt => (float)cur / max;

    public bool isAlive => cur >= 1 || max < 0;

    /// <summary>Takes as much as there is; answers how much that was.</summary>
    public int Take(int damage)
    {
        if (max < 0) return 0;
        int before = cur;
        cur = Math.Max(0, cur - damage);
        return before - cur;
    }
}
