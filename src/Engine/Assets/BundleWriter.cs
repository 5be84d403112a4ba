namespace Engine;

/// <summary>
/// Packs assets into one file: a mark, the number of assets, for each its path, kind and length, then all their bytes one behind the other.
/// So a reader knows every asset after the first few kilobytes.
/// </summary>
public sealed class BundleWriter
{
    internal const string Mark = "GameBundle1";

    readonly SortedDictionary<string, (AssetKind Kind, byte[] Bytes)> _assets = new(StringComparer.Ordinal);

    public int Count => _assets.Count;

    public void Add(string path, AssetKind kind, byte[] bytes)
    {
        if (!_assets.TryAdd(path, (kind, bytes))) throw new InvalidDataException($"{path} is there twice");
    }

    public void Add(string path, in SpriteRecord sprite)
    {
        using var bytes = new MemoryStream();
        sprite.Write(new BinaryWriter(bytes));
        Add(path, AssetKind.Sprite, bytes.ToArray());
    }

    /// <summary>Names of the entries of a table: an atlas's sprites with their paths, or a manifest's bundles with what each needs.</summary>
    public void AddTable(string path, AssetKind kind, IReadOnlyCollection<KeyValuePair<string, string>> rows)
    {
        using var bytes = new MemoryStream();
        var writer = new BinaryWriter(bytes);
        writer.Write(rows.Count);
        foreach (var (name, value) in rows)
        {
            writer.Write(name);
            writer.Write(value);
        }
        Add(path, kind, bytes.ToArray());
    }

    public byte[] ToFile()
    {
        using var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        writer.Write(Mark);
        writer.Write(_assets.Count);
        foreach (var (path, (kind, bytes)) in _assets)
        {
            writer.Write(path);
            writer.Write((byte)kind);
            writer.Write(bytes.Length);
        }
        foreach (var (_, bytes) in _assets.Values) writer.Write(bytes);
        return file.ToArray();
    }
}
