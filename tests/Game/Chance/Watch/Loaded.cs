using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;

/// <summary>
/// The assets that players have met. Sounds, texts and the pictures of effects, figures and clothes are loaded only when they are needed, so they
/// count as met once they are loaded. A template counts as met when a copy of it exists.
/// </summary>
static partial class Loaded
{
    static readonly ConditionalWeakTable<EngineObject, string> s_paths = [];
    static int s_assets, s_texts;

    [UnsafeAccessor(UnsafeAccessorKind.StaticMethod, Name = "get_AllOpen")]
    static extern IReadOnlyList<Bundle> AllOpen(Bundle? _ = null);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_loaded")]
    static extern ref Dictionary<(string Path, Type Form), EngineObject?> AssetsOf(Bundle bundle);

    [GeneratedRegex("^(FX|PvE|Character|Textures/Cloth)/.*png$|(ogg|mp3)$")]
    private static partial Regex MetWhenLoaded();

    /// <summary>An item's icon lies at several paths, but counts as one picture.</summary>
    [GeneratedRegex(@"^Textures/.*/icon(?:large)?_(.+?)(?:_gray)?\.png$")]
    private static partial Regex Icon();

    public static string NameOf(string picture) => $"picture {Icon().Replace(picture, "icon $1")}";

    /// <summary>Returns null for an asset that was made while the game runs. For a template, pass its root object.</summary>
    public static string? PathOf(EngineObject? asset) => asset != null && s_paths.TryGetValue(asset, out string? path) ? path : null;

    public static IEnumerable<string> Met(IEnumerable<Component> components)
    {
        int assets = AllOpen().Sum(bundle => AssetsOf(bundle).Count);
        if (assets != s_assets)
            foreach (var ((path, _), asset) in AllOpen().SelectMany(bundle => AssetsOf(bundle)))
            {
                string name = path.Replace(Assets.Root, "");
                if (asset != null) s_paths.AddOrUpdate(asset is Template template ? template.Root : asset, name);
                if (MetWhenLoaded().IsMatch(name)) yield return asset is AudioClip ? $"sound {name}" : NameOf(name);
            }
        var texts = (Dictionary<string, LangConfigData>)Hidden.In(App.LocalizeManager, "m_LangConfig", "m_LangConfig")!;
        if (texts.Count != s_texts)
            foreach (string key in texts.Keys) yield return $"text {key}";
        (s_assets, s_texts) = (assets, texts.Count);
        foreach (var component in components)
            for (var origin = Reach.OriginOf(component.Object); origin != null; origin = Reach.OriginOf(origin))
                if (PathOf(RootOf(origin)) is { } path) yield return $"template {path}";
    }

    static SceneObject RootOf(SceneObject part)
    {
        var root = part.Transform;
        while (root.Parent is { } parent) root = parent;
        return root.Object;
    }
}
