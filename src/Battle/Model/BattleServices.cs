namespace Kx.Battle;

/// <summary>All that a fight needs of the world outside.</summary>
public sealed class BattleServices
{
    public required IConfigSource Config { get; init; }
    public required BehaviourTrees Trees { get; init; }

    /// <summary>Buffs, event buses and generators come from here and go back to it.</summary>
    public ObjectPool Pool { get; init; } = new();

    /// <summary>How many fights against players the local player has behind him; the first ones have no clock.</summary>
    public int LocalPvpCount { get; set; } = int.MaxValue;

    /// <summary>Told how many of a stage's goods have been gathered, and of how many.</summary>
    public Action<int, int>? ProgressUpdate { get; init; }
}
