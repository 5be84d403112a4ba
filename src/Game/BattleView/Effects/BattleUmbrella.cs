/// <summary>
/// The player's own umbrella, drawn over his whole screen. It shakes when a bullet hits him, and tells how much damage it has blocked so far.
/// </summary>
public sealed class BattleUmbrella : Component
{
    float m_KeptOff;

    protected override void OnEnable() => m_KeptOff = 0;

    public void Catch(BattleElement holder, BattleViewActionElemOnHitBullet hit)
    {
        float before = m_KeptOff;
        foreach (var bullet in hit.projectiles)
            if (bullet.elemInsId == holder.insId) m_KeptOff += KeptOff(holder.defense, bullet);
        if (m_KeptOff == before) return;
        GetComponent<FrameEffect>()!.Word = App.LocalizeManager.GetText("ui_fight_blocked", Math.Max(1, (int)m_KeptOff));
        GetComponent<QOAnimator>()!.Play("Hit");
    }

    /// <summary>How much of a bullet's damage the umbrella has blocked, computed from what came through.</summary>
    static float KeptOff(BattleElemDefense defense, BattleProjectileHitInfo bullet)
    {
        const float least = 0.1f;
        float buffs = defense.GetDefFactor(bullet.hitPart);
        return bullet.damage * buffs / MathF.Max(least, 1 - defense.GetDefBaseFactor(bullet.hitPart) - buffs);
    }
}
