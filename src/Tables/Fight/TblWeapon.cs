/// <summary>The fields that guns and their levels share. The rules of a fight use the values of the level.</summary>
public abstract class WeaponValues
{
    public string serverId = null!;
    public bool enableSight = true;
    public SightRatio sightRatio = SightRatio.Ratio1;
    public int sightOnDt = 500, sightOffDt = 500;
    public int sightOffSensitivity = 100, sight1Sensitivity = 83, sight2Sensitivity = 50, sight3Sensitivity = 33, sight4Sensitivity = 25;
    public int followSensitivity = 100;
    public int bulletCapacity = 6;
    public int reloadForwardDt = 500, reloadSingleDt = 200, reloadBackwardDt = 500;
    public float baseDamage = 10;
    public int shootForwardDt = 100, bulletHitDt = 100, shootCooldownDt = 500;
    public int shootPrepareStartDt = 500, shootPrepareEndDt = 500;
    public int shotgunProjectileCount = 6, shotgunDistributionRadius = 20;
    public float[] shotgunDistributionCircleRadiusList = [1, 2, 3];
    public int[] shotgunDistributionCircleCountList = [1, 1, 1];
    public int shotgunDistributionZoneCount = 4;

    /// <summary>The kind of the device's vibration. 6 is a heavy impact.</summary>
    public int shootHapticType = 6;

    /// <summary>
    /// The share of the recoil that the camera follows, and the share of the way back to the middle that the crosshair covers in each frame.
    /// </summary>
    public float recoilCameraFollowRatio = 0.5f, recoilAimFollowRatio = 0.2f;
    public int recoilS1StartAngle = 60, recoilS1EndAngle = 120, recoilS1Distance = 20, recoilS1Dt = 100;
    public int recoilS2AngleRatio, recoilS2Distance = 20, recoilS2Dt = 100;
    public int recoilS3AngleRatio = 100, recoilS3Distance = 10, recoilS3Dt = 50;
    public TblWeaponDataRecoilCurve[] xCurve = null!, yCurve = null!;
}

[Table("weapon")]
public class TblWeaponData : WeaponValues
{
    public string name = "", expType = "";
    public int index = -1, equipIndex = -1;
    public string lvStartId = "";
    public string resFolder = "Revolver", changeSound = "";

    /// <summary>The sub-type of the clothes that are skins of this gun.</summary>
    public int clothSubType = -1;
    public int isForcePrepareEnd, phaseCharge;
    public bool enableBreathSightOff = true;
    public int breathTriggerDt, breathRadius = 15, breathRadiusRandomRatio, breathAcc = 5, breathSpeedMax = 10, breathIntervalDt = 50;
    public WeaponType weaponType = WeaponType.pistol;
    public int bulletType, penetrateLevel = 1;
    public bool onlyVerticalRecoil, writeCurveByAnimation;
    public List<float> showAttrValuesMin = null!, showAttrValuesMax = null!;

    public TblWeaponData() => serverId = "";
}

[Table("weaponlevel")]
public class TblWeaponLevel : WeaponValues
{
    public string weaponId = null!;
    public int level = 1, starLevel = 1;
    public string clothPartId = null!;
    public int playerLevel = 1;
    public OrderedDictionary<int, int> levelupCost = null!;
    public float bulletAimRadius = 10;
    public int comboShootCount, comboShootCD = 100;
    public List<float> showAttrValues = null!;
    public int aiAccuracy;
    public List<int> aiBodyPartAccuracy = null!;
    public int count = 1;
    public List<int> phaseChargeMax = null!;
    public List<float> phaseChargeRate = null!;

    /// <summary>Returns a copy that the caller may change.</summary>
    public static TblWeaponLevel? FromWeaponConf(IConfigSource tables, TblWeaponData weapon, int level) =>
        tables.GetClone<TblWeaponLevel>(LevelId.Of(weapon.lvStartId, level));

    public static TblWeaponLevel? FromWeaponSid(IConfigSource tables, string weaponId, int level) =>
        tables.Get<TblWeaponData>(weaponId) is { } weapon ? FromWeaponConf(tables, weapon, level) : null;

    public static TblWeaponLevel? FromWeaponSid(IConfigSource tables, int weaponId, int level) =>
        tables.Get<TblWeaponData>(weaponId) is { } weapon ? FromWeaponConf(tables, weapon, level) : null;
}

/// <summary>The tangents and weights of one key of a recoil curve.</summary>
public class TblWeaponDataRecoilCurve
{
    public int weightedMode;
    public float inTangent, outTangent;
    public float inWeight = 0.33333334f, outWeight = 0.33333334f;
}

/// <summary>The levels of a thing have consecutive ids.</summary>
public static class LevelId
{
    public static string Of(string firstId, int level) =>
        int.TryParse(firstId, CultureInfo.InvariantCulture, out int first) ? (first + level - 1).ToString(CultureInfo.InvariantCulture) : "";
}
