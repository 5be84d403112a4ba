namespace Kx.Battle;

/// <summary>
/// How a gun fires. Times are in milliseconds (Dt) for the view, and in frames for the rules. Those called "final" include the attack speed.
/// </summary>
public partial class BattleShot
{
    public int bulletMax, bulletLeft;

    /// <summary>Rounds fired since the last reload. Unlike <see cref="bulletLeft"/>, it doesn't wait until their hits are known.</summary>
    public int bulletShooted;

    /// <summary>Fractions of this gun's damage that were rounded off. They are added to its later hits as whole points.</summary>
    public float modDamage;

    public int shootCooldownFrame, shootCooldownDt;
    public int shootPrepareStartDt, finalShootPrepareStartDt, prepareStartCostFrame, finalPrepareStartCostFrame;
    public int shootPrepareEndDt, finalShootPrepareEndDt, prepareEndCostFrame, finalPrepareEndCostFrame;

    public int lastShotFrame;
    public float bulletAimRadius;

    /// <summary>Shots in a burst, and how many are left of the current one.</summary>
    public int comboShootCount, comboShootCountLeft;
    public int comboShootCdDt, finalComboShootCdDt, comboShootCdFrame, finalComboShootCdFrame;

    public int shotgunProjectileCount = 1;
    public float shotgunDistributionRadius;
    public float[] shotgunDistributionCircleRadiusList = [];
    public float shotgunDistributionCircleRadiusWeight;
    public int[] shotgunDistributionCircleCountList = [];
    public int shotgunDistributionCircleCountWeight;
    public int shotgunDistributionZoneCount;

    /// <summary>All shots so far. The ids of the bullets are made from this number.</summary>
    public int shotTimesTotal;

    /// <summary>
    /// For each body part of opponents: how many projectiles hit it, and how many shots had such a projectile. Misses are counted under None.
    /// </summary>
    public CountMap<BattlePlayerHitPart> hitPartSumBullets = new(), hitPartSumShots = new();
    public int dealDamageSum;
    public int phaseCharge;

    float m_BaseDamage, m_AttackSpeed = 1;
    int m_FinalShootCooldownDt;
    StepTimer m_Pauses;

    readonly BattleDamage m_HitPartDamage = new(0);

    public float AttackSpeed => Math.Min(BattleWorldConfig.SpeedFactorMax, m_AttackSpeed);

    /// <summary>Within a burst the pause is shorter.</summary>
    public int finalShootCooldownFrame => m_Pauses.Frames(finalShootCooldownDt);
    public int finalShootCooldownDt => comboShootCountLeft >= 1 ? finalComboShootCdDt : m_FinalShootCooldownDt;
    public int PauseAfterBurst => m_FinalShootCooldownDt;

    public void ModifySpeed(float delta)
    {
        m_AttackSpeed += delta;
        finalShootPrepareStartDt = Faster(shootPrepareStartDt, AttackSpeed);
        finalShootPrepareEndDt = Faster(shootPrepareEndDt, AttackSpeed);
        finalPrepareStartCostFrame = Faster(prepareStartCostFrame, AttackSpeed);
        finalPrepareEndCostFrame = Faster(prepareEndCostFrame, AttackSpeed);
        m_FinalShootCooldownDt = Faster(shootCooldownDt, AttackSpeed);
        finalComboShootCdDt = Faster(comboShootCdDt, AttackSpeed);
        finalComboShootCdFrame = Faster(comboShootCdFrame, AttackSpeed);
    }

    /// <summary>Called with each shot.</summary>
    public void EndPause() => m_Pauses.End(finalShootCooldownDt, finalShootCooldownFrame);

    internal static int Faster(int time, float speed) => (int)MathF.Round(time / speed);

    public void ResetComboShootCount() => comboShootCountLeft = comboShootCount;
}
