using System.Text.Json;

/// <summary>The authors' files. What only authors need (scripts, notes, sources of pictures) is left out.</summary>
sealed class ContentFolder(string root)
{
    public string Root { get; } = Path.GetFullPath(root);

    /// <summary>Paths below the folder, with slashes, in a fixed order.</summary>
    public IEnumerable<string> Files(string ending) =>
        Directory.EnumerateFiles(Root, "*" + ending, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Root, file).Replace('\\', '/'))
            .Where(file => !file.Contains("/src/") && file.EndsWith(ending, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal);

    public string FullPath(string file) => Path.Combine(Root, file);

    public byte[] Read(string file) => File.ReadAllBytes(FullPath(file));

    public string ReadText(string file) => File.ReadAllText(FullPath(file));

    /// <summary>What stands twice is a fault, since only one of both would count.</summary>
    public JsonElement ReadJson(string file)
    {
        try { return JsonDocument.Parse(Read(file), new() { AllowDuplicateProperties = false }).RootElement; }
        catch (JsonException e) { throw new ContentException($"content/{file}({(e.LineNumber ?? 0) + 1}): {e.Message}"); }
    }
}

/// <summary>Something that an author has to mend. The message begins with file and line.</summary>
sealed class ContentException(string message) : Exception(message);
