using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;

/// <summary>
/// Which of the pages and buttons that the templates have players by chance have come to. Several runs add theirs up in the folder that
/// CHANCE_REACHED names, with an empty file for each.
/// </summary>
static class Reach
{
    static readonly Regex s_forDevelopers = new($"^{Assets.Root}(Scenes/(?!Launcher)|Prefabs/(DevTools|Sample)/)");
    static readonly string? s_folder = Environment.GetEnvironmentVariable("CHANCE_REACHED");
    static readonly HashSet<string> s_reached = [];

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "get_Origin")]
    static extern SceneObject? OriginOf(SceneObject copy);

    /// <summary>In the template for which it was written; code may have given the copy another.</summary>
    public static string NameOf(SceneObject copy) => OriginOf(copy) is { } origin ? NameOf(origin) : copy.Path;

    static bool IsPage(Component component) => component is BaseUI or SidePageBase;

    /// <summary>For a moment in which a finger is down.</summary>
    public static void Look()
    {
        foreach (var component in SceneObject.FindComponents<Component>())
            if ((IsPage(component) || component is Selectable { IsPressed: true }) && s_reached.Add(NameOf(component.Object)) && s_folder != null)
                File.Open(Path.Combine(s_folder, Uri.EscapeDataString(NameOf(component.Object))), FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite).Dispose();
    }

    public static string Summary()
    {
        using var run = new GameRun(PlayedGame.Package);
        Assets.OpenFolder(Path.Combine(PlayedGame.Package, "Android"));
        var all = Assets.Paths.Where(path => path.EndsWith(".prefab") && !s_forDevelopers.IsMatch(path))
            .SelectMany(path => Assets.Load<Template>(path)!.Root.GetComponentsInChildren<Component>(includeInactive: true))
            .Where(component => IsPage(component) || component is Selectable { Interactable: true })
            .Select(component => NameOf(component.Object)).ToHashSet();
        if (s_folder != null) s_reached.UnionWith(Directory.EnumerateFiles(s_folder).Select(file => Uri.UnescapeDataString(Path.GetFileName(file))));
        var missing = all.Except(s_reached).Order(StringComparer.Ordinal).ToList();
        return $"came to {all.Count - missing.Count} of {all.Count} pages and buttons, never to\n{string.Join('\n', missing)}";
    }
}
