namespace Kx.Battle;

public partial class BattleShot
{
    /// <summary>The damage to each body part without buffs. Set it only once, because the new value is added to the damage so far.</summary>
    public float baseDamage
    {
        get => m_BaseDamage;
        set
        {
            m_BaseDamage = value;
            RefreshDamage(value, BattlePlayerHitPart.None);
        }
    }

    /// <summary>Adds the value to the gun's damage to this body part. None stands for all parts.</summary>
    public void RefreshDamage(float value, BattlePlayerHitPart part) => m_HitPartDamage.AddDamageByHitPart(value, part);

    public float GetDamage(BattlePlayerHitPart part) => m_HitPartDamage.GetDamageByHitPart(part);

    public void AddHitPartBullets(BattlePlayerHitPart part, int count) => hitPartSumBullets.Add(part, count);
    public void AddHitPartShots(BattlePlayerHitPart part, int count) => hitPartSumShots.Add(part, count);
    public int GetHitPartBullets(BattlePlayerHitPart part) => hitPartSumBullets.Count(part);
    public int GetHitPartShots(BattlePlayerHitPart part) => hitPartSumShots.Count(part);
}
