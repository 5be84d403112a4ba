using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;

/// <summary>Lists everything in the content that is made for players.</summary>
static partial class Content
{
    [GeneratedRegex("^(Scenes/(?!Launcher)|Prefabs/(DevTools|Sample)/)")]
    private static partial Regex ForDevelopers();

    public static IEnumerable<string> Things() =>
        Assets.Paths.Select(path => path.Replace(Assets.Root, "")).Where(path => !ForDevelopers().IsMatch(path)).SelectMany(Of);

    static IEnumerable<string> Of(string path) => Path.GetExtension(path) switch
    {
        ".prefab" => [$"template {path}", .. Of(Assets.Load<Template>(path)!.Root.GetComponentsInChildren<Component>(includeInactive: true))],
        ".controller" => Played.Made(Assets.Load<AnimatorController>(path)!),
        ".ogg" or ".mp3" => [$"sound {path}"],
        ".png" => [Loaded.NameOf(path)],
        ".json" when path.EndsWith("/effect.json", StringComparison.Ordinal) => Played.Made(path, Read(path)),
        ".json" when path == "Language/en_us.json" => Read(path).EnumerateObject().Select(text => $"text {text.Name}"),
        _ => [],
    };

    static IEnumerable<string> Of(List<Component> components) =>
        Reach.Made(components).Concat(components.OfType<ISkeletonView>().SelectMany(figure => Played.Made(figure.Player.Data)));

    static JsonElement Read(string path) => JsonDocument.Parse(Assets.Load<TextAsset>(path)!.Text).RootElement;
}
