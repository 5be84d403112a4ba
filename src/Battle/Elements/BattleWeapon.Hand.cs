namespace Kx.Battle;

// What the player's own hand may do, by his drawn frames: see BattleShot.Hand.cs. No rule may read it.
public partial class BattleWeapon
{
    public bool IsFiring => shot.fireStep != BattleShot.EFireStep.None;

    public bool CanStartAim => shot.prepareStep == BattleShot.EPrepareStep.None || config.isForcePrepareEnd == 0;

    public bool CanFire => shot.prepareStep == BattleShot.EPrepareStep.Prepared && shot.fireStep == BattleShot.EFireStep.None;

    /// <summary>How near its next shot is, raised and after the last one's pause: 0 to 1.</summary>
    public float Readiness =>
        Math.Clamp(Math.Min(shot.prepareProgress, IsFiring ? shot.shootCooldownDtProgress : BattleWorldConfig.ShootPrepareMax) / BattleWorldConfig.ShootPrepareMax, 0, 1);
}
