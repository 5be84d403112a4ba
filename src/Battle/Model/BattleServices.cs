namespace Kx.Battle;

/// <summary>All that a fight needs from outside.</summary>
public sealed class BattleServices
{
    public required IConfigSource Config { get; init; }
    public required BehaviourTrees Trees { get; init; }

    /// <summary>Supplies buffs, behaviour trees and random generators, and takes them back.</summary>
    public ObjectPool Pool { get; init; } = new();

    /// <summary>How many duels the local player has fought. The first ones have no clock.</summary>
    public int LocalPvpCount { get; set; } = int.MaxValue;

    /// <summary>Called with the number of goods that were gathered, and the number that the stage asks for.</summary>
    public Action<int, int>? ProgressUpdate { get; init; }
}
