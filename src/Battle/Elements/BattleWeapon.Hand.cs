namespace Kx.Battle;

// What the local player can do with the gun now. It depends on drawn frames (see BattleShot.Hand.cs), so no rule may read it.
public partial class BattleWeapon
{
    public bool IsFiring => shot.fireStep != BattleShot.EFireStep.None;

    public bool CanStartAim => shot.prepareStep == BattleShot.EPrepareStep.None || config.isForcePrepareEnd == 0;

    public bool CanFire => shot.prepareStep == BattleShot.EPrepareStep.Prepared && shot.fireStep == BattleShot.EFireStep.None;

    /// <summary>The rounds in the magazine. Fired ones no longer count, even if their hits aren't known yet.</summary>
    public int Rounds => IsReloading ? shot.bulletLeft : shot.bulletMax - shot.bulletShooted;
}
