namespace Kx.Battle;

[Flags]
public enum BuffStateTag
{
    None = 0,
    Dispersable = 1,
    InterruptByActiveProp = 2,
}

public enum BuffRemoveType
{
    None = 0,
    TimeOver = 1,
    Interrupt = 2,
    Disperse = 3,
    HolderDead = 4,
    BeMutexed = 5,
}

public enum BuffEventType
{
    None = 0,
    Added = 1,
    Removed = 2,
    Triggered = 3,
    Combined = 4,
}

public enum BuffCombineType
{
    kTime = 0,
    kEffect = 1,
}

/// <summary>The kinds of buffs; a record of the buff table names one as its logicId.</summary>
public enum BattleBuffId
{
    None = 0,
    Dodge = 5200001,
    Reload = 5200011,
    DroneAvenge = 5200021,
    Barrage = 5200031,
    HealOverTime = 5200101,
    AttackUp = 5200201,
    Dizzy = 5200301,
    Blind = 5200401,
    AttackAddDebuff = 5200501,
    AuraAttackSpeed = 5200601,
    Hiding = 5200701,
    AttackSpdUp = 5200801,
    AddGunAttack = 5290001,
    AddGunAttackByPart = 5290601,
    AddGunAttackBody = 5290701,
    AddGunDefense = 5290801,
    AddGunDefenseByPart = 5290901,
    AddGunDefenseBody = 5291001,
    AddMoveSpeed = 5291101,
    AddGunReloadSpeed = 5291301,
    BrawlAddHpMax = 5291401,
}
