namespace Engine;

/// <summary>
/// Packs assets into one file. It contains a mark, the number of assets, a list with the path, kind and length of each asset, and then the bytes of
/// all assets. So a reader knows all assets after the first few kilobytes.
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

    /// <summary>
    /// Adds a table with names and values: an atlas's sprites with their paths, or a manifest's bundles with the bundles that each of them needs.
    /// </summary>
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
