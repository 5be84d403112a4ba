namespace Kx.Battle;

/// <summary>An element's gun.</summary>
public partial class BattleWeapon
{
    public int insId;
    public WeaponType weaponType;

    /// <summary>The id by which the views find the gun's files.</summary>
    public int referenceFileId;
    public TblWeaponData config = null!;
    public TblWeaponLevel levelConfig = null!;
    public int clothPartId;
    public BattleShot shot = null!;
    public BattleShotAim? aim;
    public BattleShotReload? reload;

    /// <summary>Bullets pass through elements whose armour level is lower.</summary>
    public int penetrateLevel;
    public string useSumKey = "";

    public bool IsReloading => reload is { IsReloading: true };

    /// <summary>Makes aiming, firing and reloading faster or slower. 0 only computes their times.</summary>
    public void ModifySpeed(float delta)
    {
        aim?.ModifySpeed(delta);
        shot.ModifySpeed(delta);
        reload?.ModifySpeed(delta);
    }
}
