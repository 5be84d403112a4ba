using System.Text.Json;

/// <summary>The authors' files, and those that their programs have made (tools/Art), as if both lay in the same folder.</summary>
sealed class ContentFolder(string root, string? made = null)
{
    readonly string[] m_Folders = [.. ((string?[])[root, made]).OfType<string>().Select(Path.GetFullPath)];

    /// <summary>The folder with the authors' files.</summary>
    public string Root => m_Folders[0];

    /// <summary>Paths below the folder, with slashes, in a fixed order.</summary>
    public IEnumerable<string> Files(string ending) =>
        m_Folders.SelectMany(folder => Directory.EnumerateFiles(folder, "*" + ending, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')))
            .Where(file => file.EndsWith(ending, StringComparison.Ordinal))
            .Distinct().Order(StringComparer.Ordinal);

    public string FullPath(string file) =>
        m_Folders.Select(folder => Path.Combine(folder, file)).FirstOrDefault(File.Exists) ?? Path.Combine(Root, file);

    /// <summary>Whether a program makes this file.</summary>
    public bool IsMade(string file) => m_Folders.Skip(1).Any(made => File.Exists(Path.Combine(made, file)));

    public byte[] Read(string file) => File.ReadAllBytes(FullPath(file));

    public string ReadText(string file) => File.ReadAllText(FullPath(file));

    /// <summary>A property that is there twice is a fault, because only one of its values would count.</summary>
    public JsonElement ReadJson(string file)
    {
        try { return JsonDocument.Parse(Read(file), new() { AllowDuplicateProperties = false }).RootElement; }
        catch (JsonException e) { throw new ContentException($"content/{file}({(e.LineNumber ?? 0) + 1}): {e.Message}"); }
    }
}

/// <summary>A fault that an author has to mend. The message begins with the file, and with the line if it's known.</summary>
sealed class ContentException(string message) : Exception(message);
