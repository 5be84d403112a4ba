using Raylib_cs;

/// <summary>Plays each sound of content/Audio into its own file.</summary>
static class SoundBaker
{
    public static IReadOnlyList<(string Path, byte[] File)> Bake(Cache cache)
    {
        byte[] all = cache.GetOrMake("sounds", Sources(), Play);
        using var reader = new BinaryReader(new MemoryStream(all));
        var files = new List<(string, byte[])>();
        for (int n = reader.ReadInt32(); n > 0; n--) files.Add((reader.ReadString(), reader.ReadBytes(reader.ReadInt32())));
        return files;
    }

    /// <summary>
    /// Returns the source code of the sounds, as it was when this tool was compiled. The files in content/Audio may have been edited since then.
    /// </summary>
    static IEnumerable<byte[]> Sources()
    {
        var tool = typeof(SoundBaker).Assembly;
        foreach (string name in tool.GetManifestResourceNames().Where(name => name.StartsWith("Audio/", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var source = new MemoryStream();
            tool.GetManifestResourceStream(name)!.CopyTo(source);
            yield return source.ToArray();
        }
    }

    static byte[] Play()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var files = Audio.Sounds.All.AsParallel().AsOrdered().WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(recipe => (recipe.Path, File: recipe.Play().ToFile())).ToList();
        using var bytes = new MemoryStream();
        var writer = new BinaryWriter(bytes);
        writer.Write(files.Count);
        foreach (var (path, file) in files)
        {
            writer.Write(path);
            writer.Write(file.Length);
            writer.Write(file);
        }
        return bytes.ToArray();
    }
}
