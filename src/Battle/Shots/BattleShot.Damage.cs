namespace Kx.Battle;

public partial class BattleShot
{
    /// <summary>Set once a gun: it's the damage of each hit part until buffs change them.</summary>
    public float baseDamage
    {
        get => m_BaseDamage;
        set
        {
            m_BaseDamage = value;
            RefreshDamage(value, BattlePlayerHitPart.None);
        }
    }

    /// <summary>Adds to the damage of one part, or of all for None.</summary>
    public void RefreshDamage(float value, BattlePlayerHitPart part)
    {
        if (part == BattlePlayerHitPart.None)
            for (int i = 0; i < m_HitPartDamage.Length; i++) m_HitPartDamage[i] += value;
        else if (IndexOf(part) is >= 0 and var index) m_HitPartDamage[index] += value;
    }

    public float GetDamage(BattlePlayerHitPart part) => IndexOf(part) is >= 0 and var index ? m_HitPartDamage[index] : 0;

    public void AddHitPartBullets(BattlePlayerHitPart part, int count) => hitPartSumBullets.Add(part, count);
    public void AddHitPartShots(BattlePlayerHitPart part, int count) => hitPartSumShots.Add(part, count);
    public int GetHitPartBullets(BattlePlayerHitPart part) => hitPartSumBullets.Count(part);
    public int GetHitPartShots(BattlePlayerHitPart part) => hitPartSumShots.Count(part);

    static int IndexOf(BattlePlayerHitPart part) =>
        part is >= BattlePlayerHitPart.Head and <= BattlePlayerHitPart.Limbs ? part - BattlePlayerHitPart.Head : -1;
}
