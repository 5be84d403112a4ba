namespace Kx.Battle;

// What the player's own hand may do, by his drawn frames: see BattleShot.Hand.cs. No rule may read it.
public partial class BattleWeapon
{
    public bool IsFiring => shot.fireStep != BattleShot.EFireStep.None;

    public bool CanStartAim => shot.prepareStep == BattleShot.EPrepareStep.None || config.isForcePrepareEnd == 0;

    public bool CanFire => shot.prepareStep == BattleShot.EPrepareStep.Prepared && shot.fireStep == BattleShot.EFireStep.None;

    /// <summary>The rounds in the magazine, without those that were fired and haven't arrived yet.</summary>
    public int Rounds => IsReloading ? shot.bulletLeft : shot.bulletMax - shot.bulletShooted;
}
