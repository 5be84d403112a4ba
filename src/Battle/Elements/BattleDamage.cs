namespace Kx.Battle;

/// <summary>The damage that a gun does to each body part. It's the same for all parts until buffs change it.</summary>
public class BattleDamage(float baseDamage)
{
    readonly float[] m_HitPartDamage = [baseDamage, baseDamage, baseDamage];

    public float GetDamageByHitPart(BattlePlayerHitPart part) => IndexOf(part) is >= 0 and var index ? m_HitPartDamage[index] : 0;

    /// <summary>None stands for all parts.</summary>
    public void AddDamageByHitPart(float value, BattlePlayerHitPart part)
    {
        if (part == BattlePlayerHitPart.None)
            for (int i = 0; i < m_HitPartDamage.Length; i++) m_HitPartDamage[i] += value;
        else if (IndexOf(part) is >= 0 and var index) m_HitPartDamage[index] += value;
    }

    static int IndexOf(BattlePlayerHitPart part) =>
        part is >= BattlePlayerHitPart.Head and <= BattlePlayerHitPart.Limbs ? part - BattlePlayerHitPart.Head : -1;
}
