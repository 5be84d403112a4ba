using System.Text.Json;
using System.Text.Json.Nodes;
using System.Xml;

/// <summary>Packs templates, animators, shaders, sounds, behaviour trees, figures, effects and fonts, and the merged texts.</summary>
static class TextFiles
{
    public static void Pack(ContentFolder content, Package package)
    {
        foreach (var file in (string[])[.. content.Files(".shader"), .. content.Files(".ogg"), .. content.Files(".mp3")])
            package.Add(file, content.Read(file));
        foreach (var file in content.Files(".xml"))
            package.Add(Path.ChangeExtension(file, EndingOf(content, file)).Replace('\\', '/'), content.Read(file));
        var figures = Figures(content);
        foreach (var file in Data(content)) package.Add(file, figures.Contains(file) ? MyStream.Decryption(content.Read(file)) : content.Read(file));
        PackLanguages(content, package);
        PackFonts(content, package);
    }

    /// <summary>Returns all JSON files but tables, texts and settings, which are packed elsewhere.</summary>
    static IEnumerable<string> Data(ContentFolder content) => content.Files(".json").Where(file =>
        !file.StartsWith("Config/", StringComparison.Ordinal) && !file.StartsWith("Language/", StringComparison.Ordinal)
        && !file.StartsWith("Global/", StringComparison.Ordinal));

    /// <summary>
    /// Returns the files of figures, which are scrambled like tables: those with bones, and the files beside them that they include.
    /// </summary>
    static HashSet<string> Figures(ContentFolder content)
    {
        var figures = new HashSet<string>();
        foreach (var file in Data(content))
        {
            if (content.ReadJson(file) is not { ValueKind: JsonValueKind.Object } root || !root.TryGetProperty("bones", out _)) continue;
            figures.Add(file);
            if (!root.TryGetProperty("include", out var include)) continue;
            foreach (var more in include.EnumerateArray()) figures.Add(file[..(file.LastIndexOf('/') + 1)] + more);
        }
        return figures;
    }

    /// <summary>Texts ask for a font as Font/NAME.ttf. A font with the name of a language is used for all texts of that language.</summary>
    static void PackFonts(ContentFolder content, Package package)
    {
        foreach (var file in content.Files(".ttf"))
        {
            package.Add(file, content.Read(file));
            string name = Path.GetFileNameWithoutExtension(file);
            if (package.Has($"Language/{name}.json")) package.Add($"Font/{name} SDF.asset", content.Read(file));
        }
    }

    /// <summary>Returns the file extension that the game expects: .xml for widgets, for other files one that depends on the root element.</summary>
    static string EndingOf(ContentFolder content, string file)
    {
        if (file.StartsWith("Widgets/", StringComparison.Ordinal)) return ".xml";
        try
        {
            using var reader = XmlReader.Create(content.FullPath(file));
            reader.MoveToContent();
            return reader.Name switch { "Animator" => ".controller", "Asset" => ".asset", _ => ".prefab" };
        }
        catch (XmlException e) { throw new ContentException($"content/{file}({e.LineNumber}): {e.Message}"); }
    }

    /// <summary>Merges the files SUBJECT.LOCALE.json of each language into one file.</summary>
    static void PackLanguages(ContentFolder content, Package package)
    {
        foreach (var locale in content.Files(".json")
            .Where(file => file.StartsWith("Language/", StringComparison.Ordinal) && Path.GetFileName(file).Count(c => c == '.') == 2)
            .GroupBy(file => Path.GetFileName(file).Split('.')[1]))
        {
            var all = new JsonObject();
            foreach (var file in locale)
                foreach (var text in content.ReadJson(file).EnumerateObject())
                    if (!all.TryAdd(text.Name, JsonSerializer.SerializeToNode(text.Value)))
                        throw new ContentException($"content/{file}: the text \"{text.Name}\" is there twice");
            package.Add($"Language/{locale.Key}.json", Cache.Bytes(all.ToJsonString(new()
            {
                Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            })));
        }
    }
}
