using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>Reads the list of a bundle's assets at once, and each asset when it is needed. Any thread may read.</summary>
sealed class BundleFile : IDisposable
{
    readonly record struct Place(AssetKind Kind, long Offset, int Length);

    /// <summary>Without these flags an open bundle could be neither replaced nor deleted on Windows.</summary>
    const FileShare Others = FileShare.ReadWrite | FileShare.Delete;

    readonly Dictionary<string, Place> _places = new(StringComparer.Ordinal);
    readonly SafeFileHandle _file;

    /// <summary>Throws an exception if the file is missing, incomplete or not a bundle.</summary>
    public BundleFile(string path)
    {
        _file = File.OpenHandle(path, share: Others);
        try { ReadPlaces(path); }
        catch
        {
            _file.Dispose();
            throw;
        }
    }

    void ReadPlaces(string path)
    {
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, Others, 1 << 16);
        using var reader = new BinaryReader(stream);
        if (reader.ReadString() != BundleWriter.Mark) throw new InvalidDataException("no bundle");
        int count = reader.ReadInt32();
        if (count < 0 || count > stream.Length) throw new InvalidDataException("a broken list");
        var list = new (string Path, AssetKind Kind, int Length)[count];
        for (int i = 0; i < count; i++) list[i] = (reader.ReadString(), (AssetKind)reader.ReadByte(), reader.ReadInt32());
        long offset = stream.Position;
        foreach (var (asset, kind, length) in list)
        {
            _places.Add(asset, new(kind, offset, length));
            offset += length;
        }
        if (offset != stream.Length) throw new InvalidDataException($"{stream.Length} instead of {offset} bytes");
    }

    public IReadOnlyCollection<string> Paths => _places.Keys;

    public AssetKind? KindOf(string path) => _places.TryGetValue(path, out var place) ? place.Kind : null;

    public byte[] Read(string path)
    {
        var place = _places[path];
        var bytes = new byte[place.Length];
        Fill(bytes, place, path);
        return bytes;
    }

    /// <summary>Reads a large asset into native memory, which the caller frees right after use.</summary>
    public PixelMemory ReadAside(string path)
    {
        var place = _places[path];
        var memory = new PixelMemory(place.Length);
        Fill(memory.Span, place, path);
        return memory;
    }

    void Fill(Span<byte> bytes, in Place place, string path)
    {
        for (int read = 0, got; read < bytes.Length; read += got)
        {
            got = RandomAccess.Read(_file, bytes[read..], place.Offset + read);
            if (got == 0) throw new EndOfStreamException(path);
        }
    }

    public void Dispose() => _file.Dispose();
}
