public enum FightStatus
{
    kNone, kMatching,

    /// <summary>A signal to the matching state; nothing runs under it.</summary>
    kMatchSuccess,
    kEntering, kStartFight, kFighting, kFightDeath, kFightResult,

    /// <summary>The fight server has ended it with an error. Nothing follows.</summary>
    kFightEnd,
}

public enum BattleType
{
    kLocal = 1,

    /// <summary>Two players over the fight server.</summary>
    kNet = 2,

    /// <summary>An authored stage.</summary>
    kPvE = 3,

    /// <summary>An opponent that the server has chosen and this device plays.</summary>
    kFake = 4,
    kBrawl = 5,
}

/// <summary>How the player came to the fight.</summary>
public enum BattleEnteranceType { MainUI, NetMatchFailed, Recover, Retry, Continue, FightAgain }

/// <summary>What a fight does while it has one status. It leaves by forwarding the fight to another.</summary>
public interface IMiddleSystem
{
    void Awake(FightWorld world);

    /// <summary>Every fixed step.</summary>
    void Update(FightWorld world);
}
