namespace Kx.Battle
{
    public enum GunId { None = 0, Revolver = 1001001, Pistol = 1002001, Shotgun = 1003001, Rifle = 1004001, Submachine = 1005001 }

    public enum ActivePropId
    {
        None = 0, BarrageLineY = 1100039, BarrageCircle = 1100040, HpBomb = 1100041, DizzyBomb = 1100042, StrengthPotion = 1100043,
        HealthPotion = 1100044,
    }

    public enum DronePropId
    {
        None = 0, Drone45 = 5000001, Drone46 = 5001001, Shield47 = 5002001, Shield48 = 5003001, Avenger49 = 5004001, Support50 = 5005001,
    }
}

/// <summary>The testers' options that are kept on the device.</summary>
[Serializable]
public sealed class TvOptionsLocalInfo
{
    public const string SaveKey = "TvOptionsLocalInfo";

    public bool OverrideBattleSelfCarry;
    public GunId SelfCarryGunId;
    public List<ActivePropId>? SelfCarryPropIds;
    public List<DronePropId>? SelfCarryDrones;
    public GunId EnemyCarryGunId;
    public List<ActivePropId>? EnemyCarryPropIds;
    public List<DronePropId>? EnemyCarryDrones;
    public bool SelfCarryDirty, OverrideSelfCarry, OverrideAiEnemyDrone, OverrideAiEnemyProp, OverrideAiEnemyGun;

    /// <summary>
    /// Has no effect: the option is only kept and shown. The same is true of `EnableReverseWorld`, `EnableNirel` and all fields about the player's
    /// own gear.
    /// </summary>
    public bool EnableAiEnemyAttack = true;
    public bool EnableReverseWorld, EnableQaLog, EnableNirel;

    /// <summary>If false, testers see no guides.</summary>
    public bool EnableGuide = true;
    public BattlePropId InBattlePropId = BattlePropId.ThrowBomb;

    /// <summary>Makes room for three skills and four drones of the player, and as many of the opponent.</summary>
    public void InitInfo()
    {
        SelfCarryPropIds = Filled(SelfCarryPropIds, 3);
        SelfCarryDrones = Filled(SelfCarryDrones, 4);
        EnemyCarryPropIds = Filled(EnemyCarryPropIds, 3);
        EnemyCarryDrones = Filled(EnemyCarryDrones, 4);
    }

    static List<T> Filled<T>(List<T>? list, int count) where T : struct => list?.Count == count ? list : [.. new T[count]];
}
