using System.Numerics;

namespace Engine;

/// <summary>The bones, drawing order, skins and movements of a figure. content/Character/README.md explains the format.</summary>
public sealed partial class SkeletonData : EngineObject
{
    /// <param name="Swing">How loosely the bone swings: 0 if it is fixed, negative if it stands up instead of hanging down.</param>
    internal readonly record struct Bone(string Name, int Parent, Vector2 At, float Turn, float Swing);

    /// <summary>An arm or leg that reaches for a goal: the end bone is put on the goal, and the joint in the middle bends.</summary>
    internal readonly record struct Reach(int Up, int Low, int End, int To, float Bend);

    internal readonly record struct Slot(string Name, int Bone);

    readonly Dictionary<string, Movement> _movements = [];
    readonly Dictionary<string, Skin> _skins = [];

    internal Bone[] Bones { get; private init; } = [];
    internal Reach[] Reaches { get; private set; } = [];
    internal Slot[] Slots { get; private init; } = [];

    /// <summary>In the order in which the figure's files list them.</summary>
    public IReadOnlyList<string> AnimationNames { get; private set; } = [];

    public IReadOnlyList<string> SkinNames { get; private set; } = [];

    public IReadOnlyList<string> SlotNames { get; private init; } = [];

    public bool HasAnimation(string name) => _movements.ContainsKey(name);

    public Skin? FindSkin(string name) => _skins.GetValueOrDefault(name);

    /// <summary>Returns -1 if there is no such slot.</summary>
    public int FindSlot(string name) => Array.FindIndex(Slots, s => s.Name == name);

    internal int FindBone(string name) => Array.FindIndex(Bones, b => b.Name == name);

    internal Movement? Find(string animation) => _movements.GetValueOrDefault(animation);
}
