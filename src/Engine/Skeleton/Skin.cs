using System.Numerics;

namespace Engine;

/// <summary>A picture on a bone.</summary>
public sealed class Attachment
{
    public required string Name { get; init; }
    public Sprite? Sprite { get; init; }

    /// <summary>
    /// The picture's path without extension. It begins at the folder of the figure's file, or at content/ if it starts with a slash.
    /// </summary>
    public string Path { get; init; } = "";

    /// <summary>The centre of the picture, relative to the bone.</summary>
    public Vector2 Offset { get; set; }
    public float Turn { get; set; }
    public Material? Material { get; init; }

    /// <summary>Returns a copy with another sprite at the same place.</summary>
    public Attachment With(Sprite sprite, Material? material = null) =>
        new() { Name = Name, Sprite = sprite, Path = Path, Offset = Offset, Turn = Turn, Material = material ?? Material };
}

public readonly record struct SkinEntry(int Slot, string Name, Attachment Attachment);

/// <summary>
/// The pictures for each slot, in the order in which they were added. Several skins can be merged into one: a later picture replaces an earlier one
/// of the same slot and name.
/// </summary>
public sealed partial class Skin(string name)
{
    readonly OrderedDictionary<(int Slot, string Name), SkinEntry> _entries = [];

    public string Name { get; } = name;

    public IReadOnlyList<SkinEntry> Entries => _entries.Values;

    /// <summary>Changes whenever the skin gets, replaces or loses a picture.</summary>
    internal int Version { get; private set; }

    /// <summary>Takes over new pictures and new places. Other skins into which this one was merged share the places.</summary>
    internal void Become(Skin newer)
    {
        foreach (var (slot, name, now) in newer.Entries)
            if (Get(slot, name) is { } old && old.Path == now.Path) (old.Offset, old.Turn) = (now.Offset, now.Turn);
            else Set(slot, name, now);
    }

    public void Merge(Skin other)
    {
        foreach (var entry in other._entries.Values) Set(entry.Slot, entry.Name, entry.Attachment);
    }

    public Attachment? Get(int slot, string name) => _entries.TryGetValue((slot, name), out var entry) ? entry.Attachment : null;

    public void Set(int slot, string name, Attachment attachment)
    {
        _entries[(slot, name)] = new(slot, name, attachment);
        Version++;
    }

    public void Remove(int slot, string name)
    {
        if (_entries.Remove((slot, name))) Version++;
    }
}
