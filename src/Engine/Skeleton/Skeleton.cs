using System.Numerics;

namespace Engine;

/// <summary>Bones, drawing order, skins and movements of a figure (content/Character/README.md has the format).</summary>
public sealed partial class SkeletonData : EngineObject
{
    /// <summary>In the order of the file.</summary>
    public IReadOnlyList<string> AnimationNames => throw new NotImplementedException();

    public IReadOnlyList<string> SkinNames => throw new NotImplementedException();

    public IReadOnlyList<string> SlotNames => throw new NotImplementedException();

    public bool HasAnimation(string name) => throw new NotImplementedException();

    public float AnimationLength(string name) => throw new NotImplementedException();

    public Skin? FindSkin(string name) => throw new NotImplementedException();

    /// <summary>-1 when there is none.</summary>
    public int FindSlot(string name) => throw new NotImplementedException();
}

/// <summary>A picture on a bone. Its own name may differ from the name of its entry.</summary>
public sealed class Attachment
{
    public required string Name { get; init; }
    public Sprite? Sprite { get; init; }

    /// <summary>Asset path of the picture.</summary>
    public string Path { get; init; } = "";
    public Vector2 Offset { get; init; }
    public float Turn { get; init; }
    public Material? Material { get; init; }

    /// <summary>Same place, another picture.</summary>
    public Attachment With(Sprite sprite, Material? material = null) =>
        new() { Name = Name, Sprite = sprite, Path = Path, Offset = Offset, Turn = Turn, Material = material ?? Material };
}

public readonly record struct SkinEntry(int Slot, string Name, Attachment Attachment);

/// <summary>Which pictures the slots have, in order. Several are merged into one; a later picture replaces an earlier one of the same slot and name.</summary>
public sealed partial class Skin(string name)
{
    public string Name { get; } = name;

    public IReadOnlyList<SkinEntry> Entries => throw new NotImplementedException();

    public void Merge(Skin other) => throw new NotImplementedException();

    public Attachment? Get(int slot, string name) => throw new NotImplementedException();

    public void Set(int slot, string name, Attachment attachment) => throw new NotImplementedException();

    public void Remove(int slot, string name) => throw new NotImplementedException();
}

/// <summary>One playing (or queued) movement.</summary>
public sealed class TrackEntry
{
    public required string Animation { get; init; }
    public required int Track { get; init; }
    public bool Loop { get; set; }
    public float MixSeconds { get; set; } = 0.1f;
    public float Speed { get; set; } = 1;
    public float Time { get; set; }
    public float Length { get; init; }
}

/// <summary>A figure's pose, skin and running movements; drawn in the world (SkeletonRenderer) or on a canvas (SkeletonGraphic).</summary>
public sealed partial class SkeletonPlayer
{
    public SkeletonPlayer(SkeletonData data) { }

    public SkeletonData Data { get; private set; } = null!;

    public Skin? Skin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public float TimeScale { get; set; } = 1;

    public float Alpha { get; set; } = 1;

    /// <summary>0..1 towards white.</summary>
    public float Flash { get; set; }

    /// <summary>The end of every loop.</summary>
    public event Action<TrackEntry>? Completed;

    public event Action<TrackEntry>? Ended;

    /// <summary>An event of the movement, such as "walk_step".</summary>
    public event Action<TrackEntry, string>? EventRaised;

    public event Action? MeshUpdated;

    public TrackEntry? Play(int track, string animation, bool loop) => throw new NotImplementedException();

    /// <summary>Behind what plays or is queued; behind a looping one at the end of its loop.</summary>
    public TrackEntry? Queue(int track, string animation, bool loop, float delay = 0) => throw new NotImplementedException();

    public TrackEntry? Current(int track) => throw new NotImplementedException();

    public void ClearTrack(int track) => throw new NotImplementedException();

    public void ClearTracks() => throw new NotImplementedException();

    /// <summary>Slots back to the pictures they show when no movement names one.</summary>
    public void ResetSlots() => throw new NotImplementedException();

    public void Advance(float seconds) => throw new NotImplementedException();

    /// <summary>From the figure's feet, in its own units (y up); false when the bone is unknown.</summary>
    public bool TryGetBone(string name, out Matrix3x2 world) => throw new NotImplementedException();

    /// <summary>The name of the topmost slot whose drawn picture covers the point (figure's units), or null: as drawn, not a box.</summary>
    public string? Hit(Vector2 point) => throw new NotImplementedException();
}

/// <summary>100 units of the figure are 1 world unit.</summary>
public sealed partial class SkeletonRenderer : Renderer
{
    public SkeletonData? Data;
    public string StartAnimation = "";
    public bool StartLoop = true;

    public SkeletonPlayer Player => throw new NotImplementedException();

    /// <summary>Draws the figure in one flat colour over its own (0 alpha none).</summary>
    public Color Overlay = Color.Clear;
}

public sealed partial class SkeletonGraphic : Graphic
{
    public SkeletonData? Data;
    public string StartAnimation = "";
    public bool StartLoop = true;

    public SkeletonPlayer Player => throw new NotImplementedException();
}

/// <summary>Keeps its object on a bone.</summary>
public sealed partial class BoneFollower : Component
{
    public string Bone = "";
    public bool FollowRotation = true;
}
