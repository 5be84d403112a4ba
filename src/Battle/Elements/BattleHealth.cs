namespace Kx.Battle;

public class BattleHealth
{
    int m_HpMaxBase;

    public int cur;

    /// <summary>The highest possible health. Negative if the element can't be destroyed.</summary>
    public int max;

    /// <summary>How many bullets and how many props have hit the element.</summary>
    public int bHittedCount, pHittedCount;
    public BattleBarType barType = BattleBarType.Visible;

    /// <summary>The maximum without bonuses. Setting it removes them.</summary>
    public int hpMaxBase
    {
        get => m_HpMaxBase;
        set => max = m_HpMaxBase = value;
    }

    public float hpPcnt => (float)cur / max;

    public bool isAlive => cur >= 1 || max < 0;

    /// <summary>Returns how much health was really lost.</summary>
    public int Take(int damage)
    {
        if (max < 0) return 0;
        int before = cur;
        cur = Math.Max(0, cur - damage);
        return before - cur;
    }
}
