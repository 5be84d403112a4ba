public enum BattleSettingAimInputType { Joystick, GyroAuto, TapAuto }

public enum BattleBarType { Visible = 1, Invisible = 2, Configable = 3 }

public enum WeaponType { pistol, rifle, shotgun }

/// <summary>The zoom of a gun's scope: none, 120, 200, 300 and 400 percent.</summary>
public enum SightRatio { Ratio0, Ratio1, Ratio2, Ratio3, Ratio4 }

public enum BattlePropType { None, Prop, PveProp, BrawlBuff, ActiveProp, Drone, PassiveProp, Buff }

public enum BattlePropSubType
{
    None = 0,
    Prop = 101,
    PveProp = 201,
    BrawlBuff = 301,
    NativeProp = 401,
    BarrageProp = 402,
    BombProp = 403,
    PotionProp = 404,
    AtkDrone = 501,
    DefDrone = 502,
    AvengeDrone = 503,
    SupportDrone = 504,
    PassiveProp = 601,
    PositiveBuff = 701,
    NegativeBuff = 702,
}

public enum BattleDamageType { None, Normal, True }

public enum BattleTargetType
{
    None = 0,
    SelfPlayer = 1,
    SelfDrone = 2,
    EnemyPlayer = 3,
    EnemyBarrage = 4,
    EnemyDrone = 5,
    SelfAll = 7,
    EnemyAll = 8,
    Caster = 9,
    SelfAllExceptCaster = 10,
    Host = 11,
    SelfBarrage = 12,
}

public enum MoveCoordinateType { None, Cartesian, Polar }
