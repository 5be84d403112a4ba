namespace QoCore;

/// <summary>
/// A chance that grows after every miss and falls back after a hit. Long streaks are therefore rarer than with independent draws, while the rate in
/// the long run is the same.
/// </summary>
public class PseudoRandom : HashObject
{
    /// <summary>The amount that each miss adds to the chance, for nominal chances in steps of 5 percent.</summary>
    static readonly float[] PRDMap =
    [
        0, 0.0038f, 0.0147f, 0.0322f, 0.0557f, 0.0847f, 0.1189f, 0.1579f, 0.2015f, 0.2493f, 0.3021f,
        0.3603f, 0.4226f, 0.4811f, 0.5714f, 0.6666f, 0.75f, 0.8235f, 0.8888f, 0.9473f, 1,
    ];

    readonly int m_NominalChance;
    readonly float m_PseudoConst;
    int m_CheckTimes;

    /// <param name="nominalChance">In percent; rounded up to the next multiple of 5.</param>
    public PseudoRandom(int nominalChance)
    {
        int steps = (Math.Clamp(nominalChance, 0, 100) + 4) / 5;
        m_NominalChance = steps * 5;
        m_PseudoConst = PRDMap[steps];
        if (m_NominalChance != Math.Clamp(nominalChance, 0, 100))
            LogUtil.Instance?.Warn("invalid nominalChance", nominalChance, "use", m_NominalChance, "instead");
    }

    /// <param name="randomVal">A random number in [0, 1) that the caller has drawn.</param>
    public bool CheckHit(float randomVal)
    {
        bool hit = randomVal < (float)(m_PseudoConst * (m_CheckTimes + 1));
        m_CheckTimes = hit ? 0 : m_CheckTimes + 1;
        return hit;
    }
}
