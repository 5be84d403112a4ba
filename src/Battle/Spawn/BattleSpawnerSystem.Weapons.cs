/*
 * Builds guns: full ones for elements from the stage, and simple ones for drones.
 * CreateWeaponFromConfig puts together the parts from NewShot, NewReload and NewAim, while
 * CreateSimpleWeapon fills in only a shot. Durations go through Time, which gives the frame count
 * that the logic uses and the matching milliseconds, so that the two never disagree. Both ways end
 * with ModifySpeed(0), after the parts are in place.
 */
namespace Kx.Battle;

/// <summary>A drone's gun. It has no scope and is never reloaded.</summary>
public readonly record struct SimpleWeapon(int Damage, int AttackCd, int PenetrateLevel, int ReferenceFileId, string UseSumKey);

public partial class BattleSpawnerSystem
{
    /// <summary>
    /// An element without a weapon in its config gets null and takes no id. The level's weaponId
    /// must be a number in text form, because it is also parsed into referenceFileId.
    /// </summary>
    public BattleWeapon? CreateWeaponFromConfig(BattleModel world, BattleStageConfig_Player config)
    {
        if (config.weapon is not { } level) return null;
        var data = world.Config.Need<TblWeaponData>(level.weaponId);
        var weapon = new BattleWeapon
        {
            insId = world.AllocInsId((int)config.side),
            config = data,
            weaponType = data.weaponType,
            levelConfig = level,
            referenceFileId = int.Parse(level.weaponId),
            clothPartId = GunSkin(world, config.playerClothParts),
            shot = NewShot(world, data, level),
            reload = NewReload(world, level),
            aim = NewAim(world, level),
            penetrateLevel = data.penetrateLevel,
            useSumKey = level.serverId,
        };
        // The call stays last, since shot, reload and aim must exist and hold their base times
        // before the speed is applied.
        weapon.ModifySpeed(0);
        return weapon;
    }

    /// <summary>
    /// The magazine is int.MaxValue, so reload and aim are left unset, as are config and
    /// levelConfig. Code that handles weapons in general must allow for that.
    /// </summary>
    public BattleWeapon CreateSimpleWeapon(BattleModel world, BattleElement elem, SimpleWeapon simple)
    {
        var weapon = new BattleWeapon
        {
            insId = world.AllocInsId(elem.side),
            weaponType = WeaponType.pistol,
            referenceFileId = simple.ReferenceFileId,
            clothPartId = -1,
            penetrateLevel = simple.PenetrateLevel,
            useSumKey = simple.UseSumKey,
            shot = new()
            {
                bulletMax = int.MaxValue,
                bulletLeft = int.MaxValue,
                baseDamage = simple.Damage,
                fireStep = BattleShot.EFireStep.Backward,
                lastShotFrame = world.FrameId,
            },
        };
        // The cooldown is stored twice, as frames in one field and as the length of those frames
        // in the other.
        weapon.shot.shootCooldownFrame = Time(world, simple.AttackCd, out weapon.shot.shootCooldownDt);
        weapon.ModifySpeed(0);
        return weapon;
    }

    /// <summary>Returns the last gun skin among the cloth parts, or 0.</summary>
    static int GunSkin(BattleModel world, List<int>? clothParts)
    {
        // Going backwards makes the last skin win when there are several. A null list skips the
        // loop, and an id with no record is passed over.
        for (int i = (clothParts?.Count ?? 0) - 1; i >= 0; i--)
            if (world.Config.Get<TblClothPart>(clothParts![i])?.type == ClothPartType.Weapon) return clothParts[i];
        return 0;
    }

    /// <summary>
    /// The magazine starts full and the first combo complete. Guns other than shotguns fire one
    /// projectile, whatever their level says, and phaseCharge is 0 unless the stage has the
    /// PhaseCharge rule, so that hits then add no charge.
    /// </summary>
    static BattleShot NewShot(BattleModel world, TblWeaponData data, TblWeaponLevel level)
    {
        // The aim radius is rounded up to two decimals before conversion: 0.123 becomes 12.3, then
        // 13, and is converted and divided by 100 again.
        var shot = new BattleShot
        {
            bulletMax = level.bulletCapacity,
            bulletLeft = level.bulletCapacity,
            baseDamage = level.baseDamage,
            comboShootCount = level.comboShootCount,
            comboShootCountLeft = level.comboShootCount,
            bulletAimRadius = world.Cm2UnitL(MathF.Ceiling(level.bulletAimRadius * 100)) / 100,
            shotgunProjectileCount = data.weaponType == WeaponType.shotgun ? level.shotgunProjectileCount : 1,
            shotgunDistributionRadius = world.Cm2UnitL(level.shotgunDistributionRadius),
            shotgunDistributionCircleRadiusList = level.shotgunDistributionCircleRadiusList,
            shotgunDistributionCircleCountList = level.shotgunDistributionCircleCountList,
            shotgunDistributionZoneCount = level.shotgunDistributionZoneCount,
            phaseCharge = world.HasStageRuleTag(BattleRuleTag.PhaseCharge) ? data.phaseCharge : 0,
        };
        // The weights are plain sums over the circles: radii of 1, 2 and 3 give 6. Both lists must
        // be non-null even for a gun that isn't a shotgun.
        foreach (float radius in level.shotgunDistributionCircleRadiusList) shot.shotgunDistributionCircleRadiusWeight += radius;
        foreach (int count in level.shotgunDistributionCircleCountList) shot.shotgunDistributionCircleCountWeight += count;
        shot.shootCooldownFrame = Time(world, level.shootCooldownDt, out shot.shootCooldownDt);
        shot.prepareStartCostFrame = Time(world, level.shootPrepareStartDt, out shot.shootPrepareStartDt);
        shot.prepareEndCostFrame = Time(world, level.shootPrepareEndDt, out shot.shootPrepareEndDt);
        shot.comboShootCdFrame = Time(world, level.comboShootCD, out shot.comboShootCdDt);
        return shot;
    }

    /// <summary>
    /// Three separate times are kept: forward, backward and single.
    /// </summary>
    static BattleShotReload NewReload(BattleModel world, TblWeaponLevel level)
    {
        var reload = new BattleShotReload();
        reload.forwardCostFrame = Time(world, level.reloadForwardDt, out reload.reloadForwardDt);
        reload.backwardCostFrame = Time(world, level.reloadBackwardDt, out reload.reloadBackwardDt);
        reload.singleCostFrame = Time(world, level.reloadSingleDt, out reload.singleCostDt);
        return reload;
    }

    /// <summary>
    /// The sight ratio serves as an index into BattleWorldConfig.SightRatio, so a new ratio needs
    /// an entry there. It needs a case in the switch as well, or its sensitivity is 100.
    /// </summary>
    static BattleShotAim NewAim(BattleModel world, TblWeaponLevel level)
    {
        var aim = new BattleShotAim
        {
            enableSight = level.enableSight,
            sightRatioType = level.sightRatio,
            sightRatio = BattleWorldConfig.SightRatio[(int)level.sightRatio],
            sightOffSensitivity = level.sightOffSensitivity,
            sightOnSensitivity = level.sightRatio switch
            {
                SightRatio.Ratio1 => level.sight1Sensitivity,
                SightRatio.Ratio2 => level.sight2Sensitivity,
                SightRatio.Ratio3 => level.sight3Sensitivity,
                SightRatio.Ratio4 => level.sight4Sensitivity,
                _ => 100,
            },
        };
        aim.sightOnCostFrame = Time(world, level.sightOnDt, out aim.sightOnDt);
        aim.sightOffCostFrame = Time(world, level.sightOffDt, out aim.sightOffDt);
        return aim;
    }

    /// <summary>Returns the time in whole logic frames. <paramref name="inFrames"/> is their length in milliseconds.</summary>
    static int Time(BattleModel world, int milliseconds, out int inFrames)
    {
        // Converting back drops whatever doesn't fit whole frames. If 110 ms came to 3 frames of
        // 33 ms each, the caller would get 3 and store 99.
        int frames = world.Ms2Frame(milliseconds);
        inFrames = world.Frame2Ms(frames);
        return frames;
    }
}
