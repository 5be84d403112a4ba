namespace Kx.Battle;

/// <summary>The damage that each hit part takes: the same for all until something changes it.</summary>
public class BattleDamage(float baseDamage)
{
    readonly float[] m_HitPartDamage = [baseDamage, baseDamage, baseDamage];

    public float GetDamageByHitPart(BattlePlayerHitPart part) => IndexOf(part) is >= 0 and var index ? m_HitPartDamage[index] : 0;

    /// <summary>To one part, or to all for None.</summary>
    public void AddDamageByHitPart(float value, BattlePlayerHitPart part)
    {
        if (part == BattlePlayerHitPart.None)
            for (int i = 0; i < m_HitPartDamage.Length; i++) m_HitPartDamage[i] += value;
        else if (IndexOf(part) is >= 0 and var index) m_HitPartDamage[index] += value;
    }

    static int IndexOf(BattlePlayerHitPart part) =>
        part is >= BattlePlayerHitPart.Head and <= BattlePlayerHitPart.Limbs ? part - BattlePlayerHitPart.Head : -1;
}
