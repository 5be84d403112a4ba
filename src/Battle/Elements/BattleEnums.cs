namespace Kx.Battle;

public enum SideType { None = 0, S1 = 1, S2 = 2, S3 = 3, S4 = 4, S5 = 5, S6 = 6, S7 = 7, S8 = 8 }

public enum RoleType { Player = 0, AI = 1 }

public enum ElemLifeStep { None = 0, WaitSpawn = 1, PreSpawn = 2, Live = 3, Dying = 4, Dead = 5 }

public enum BattleElemType { None = 0, Player = 1, Barrage = 2, Drone = 3, Maker = 4, Max = 5 }

public enum BattleElemSubType
{
    None = 0, Player = 1, BarrageN = 2, BarrageS = 3, DroneAtk = 4, DroneDef = 5, DroneAvenge = 6, DroneAssist = 7, Maker = 8, Max = 9,
}

/// <summary>Elements count each tag, so that several causes can set it at the same time.</summary>
public enum ElemStateTag { DisableAttack = 0, DisableUseProp = 1, ImmuneDamage = 2, ImmuneDebuff = 3, Invisible = 4, Max = 5 }

/// <summary>The numbers of the body parts are also the ids of their table records.</summary>
public enum BattlePlayerHitPart { None = 0, Miss = 1, Head = 1200001, Body = 1200002, Limbs = 1200003 }

public enum BattleDamageSrcType { None = 0, Gun = 1, Prop = 2, Avenge = 3 }

[Flags]
public enum BattleOnHitReact { None = 0, Immune = 1, Avenge = 2 }

[Flags]
public enum BattleRuleTag { None = 0, PhaseCharge = 1 }

/// <summary>The names of the events on an element's event bus. Every event passes the model and a record of what happens.</summary>
public enum EventNoticeType
{
    ElemShootBefore = 0,
    ElemBeShootBefore = 1,
    ElemShootAfter = 2,
    ElemBeShootAfter = 3,
    ElemHitBefore = 4,
    ElemBeHitBefore = 5,
    ElemHitAfter = 6,
    ElemBeHitAfter = 7,
    ElemKill = 8,
    ElemDead = 9,
    ElemMoveStart = 10,

    /// <summary>Fired on the world's event bus, not on an element's.</summary>
    ElemUsePropBefore = 11,
    ElemBePropBefore = 12,
    ElemUsePropAfter = 13,
    ElemBePropAfter = 14,
    ElemBeHealBefore = 15,
    ElemBeHealAfter = 16,
    ElemEnterReload = 17,
    ElemExitReload = 18,
}

public enum BattlePropStatus { Idle = 0, Casting = 1, Entering = 2, CountDown = 3, Locked = 4 }

public enum BattlePropId
{
    None = 0,
    ThrowBomb = 1100001,
    Medicine = 1100002,
    FlashBomb = 1100003,
    Hiding = 1100004,
    GroupTreat = 1100005,
    AddAttack = 1100006,
    DamageReduced = 1100007,
    AddLevelTime = 1100008,
    AddAttackSpeed = 1100009,
    PepperPot = 1100010,
    ManualReload = 1100037,
    Dodge = 1100038,
    BarrageLineY = 1100039,
    BarrageCircle = 1100040,
    HpBomb = 1100041,
    DizzyBomb = 1100042,
    StrengthPotion = 1100043,
    HealthPotion = 1100044,
}
