public enum FightStatus
{
    kNone, kMatching,

    /// <summary>An opponent was found. A duel keeps its matching state in this status, a brawl has another state for it.</summary>
    kMatchSuccess,
    kEntering, kStartFight, kFighting, kFightDeath, kFightResult,

    /// <summary>The fight can't go on, for example because the fight server is silent. No other status follows.</summary>
    kFightEnd,
}

public enum BattleType
{
    kLocal = 1,

    /// <summary>A duel of two persons over the fight server.</summary>
    kNet = 2,

    /// <summary>The shooting range. Its stage comes from a file.</summary>
    kPvE = 3,

    /// <summary>A duel against a machine player that the server has chosen. Only this device simulates it.</summary>
    kFake = 4,
    kBrawl = 5,
}

/// <summary>How the player came to the fight.</summary>
public enum BattleEnteranceType { MainUI, NetMatchFailed, Recover, Retry, Continue, FightAgain }

/// <summary>
/// What a fight does while it has a certain status. Each state ends itself by calling <see cref="FightWorld.ForwardToNextStatus"/>.
/// </summary>
public interface IMiddleSystem
{
    void Awake(FightWorld world);

    /// <summary>Called in every fixed step, 20 times a second.</summary>
    void Update(FightWorld world);
}
