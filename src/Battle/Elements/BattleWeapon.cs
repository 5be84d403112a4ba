namespace Kx.Battle;

/// <summary>An element's gun.</summary>
public partial class BattleWeapon
{
    public int insId;
    public WeaponType weaponType;

    /// <summary>Which files the views take.</summary>
    public int referenceFileId;
    public TblWeaponData config = null!;
    public TblWeaponLevel levelConfig = null!;
    public int clothPartId;
    public BattleShot shot = null!;
    public BattleShotAim? aim;
    public BattleShotReload? reload;

    /// <summary>Bullets pass elements whose armour is below it.</summary>
    public int penetrateLevel;
    public string useSumKey = "";

    public bool IsReloading => reload is { IsReloading: true };

    /// <summary>All that the gun does gets faster or slower.</summary>
    public void ModifySpeed(float delta)
    {
        aim?.ModifySpeed(delta);
        shot.ModifySpeed(delta);
        reload?.ModifySpeed(delta);
    }
}
