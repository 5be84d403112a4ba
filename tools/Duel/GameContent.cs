using System.Text.Json;
using Kx.Battle;

/// <summary>Reads tables and behaviours directly from the content folder.</summary>
public static class GameContent
{
    static readonly Lazy<ConfigTables> s_tables = new(() => ConfigTables.FromFolder(Path.Combine(Folder, "Config")));

    static readonly Lazy<Dictionary<string, string>> s_texts = new(() =>
        JsonDocument.Parse(File.ReadAllText(Path.Combine(Folder, "Language", "battle.en_us.json"))).RootElement.EnumerateObject()
            .ToDictionary(text => text.Name, text => text.Value.GetProperty("content").GetString()!));

    /// <summary>The nearest content folder above the program's folder.</summary>
    public static string Folder
    {
        get
        {
            for (var dir = new DirectoryInfo(AppContext.BaseDirectory); dir != null; dir = dir.Parent)
                if (File.Exists(Path.Combine(dir.FullName, "content", "Config", "common.json"))) return Path.Combine(dir.FullName, "content");
            throw new DirectoryNotFoundException("there is no content folder above " + AppContext.BaseDirectory);
        }
    }

    public static ConfigTables Tables => s_tables.Value;

    /// <summary>Returns the item's name in the game, or its id if it has none.</summary>
    public static string NameOf(string id) => s_texts.Value.GetValueOrDefault("name_" + id) ?? id;

    /// <summary>The returned services have their own object pool, so that fights can run at the same time.</summary>
    public static BattleServices NewServices() => new() { Config = Tables, Trees = new BehaviourTrees(ReadTree) };

    static string? ReadTree(string name)
    {
        string file = Path.Combine(Folder, "Prefabs", "Battle", "AiBehaviour", name + ".json");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }
}
