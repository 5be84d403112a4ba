namespace Engine;

public sealed partial class Bundle
{
    /// <summary>
    /// Fires when content was packed again while the game runs. The argument has the paths of all assets that have changed. Sprites, templates,
    /// figures and effects are already up to date; other assets must be loaded again.
    /// </summary>
    public static event Action<IReadOnlySet<string>>? Refreshed;

    /// <summary>Replaces the files of open bundles by newer ones. The name of the newer file differs only in the digest at the beginning.</summary>
    public static void Refresh(string folder)
    {
        var newest = Directory.EnumerateFiles(folder, "*.u").ToDictionary(file => Stem(Path.GetFileName(file)));
        var changed = new HashSet<string>();
        foreach (var bundle in s_open)
            if (newest.TryGetValue(Stem(bundle.Name), out var file) && Path.GetFileName(file) != bundle.Name) bundle.GoOver(file, changed);
        if (changed.Count == 0) return;
        Assets.Changed();
        var pages = changed.Where(path => path.StartsWith(Pages.Folder, StringComparison.Ordinal))
            .Select(path => path[Pages.Folder.Length..]).ToHashSet();
        foreach (var bundle in s_open) bundle.RefreshLoaded(changed, pages);
        if (changed.Any(IsTemplatePart)) RefreshTemplates();
        if (changed.Any(path => path.EndsWith(".json", StringComparison.Ordinal))) RefreshMovements(changed);
        Refreshed?.Invoke(changed);
    }

    /// <summary>
    /// Whether templates must be read again when this file has changed. All of them are read, because they contain widgets, animators and each other.
    /// </summary>
    static bool IsTemplatePart(string path) => Path.GetExtension(path) is ".prefab" or ".controller" or ".asset" or ".xml";

    /// <summary>
    /// Reads all templates again. The Template objects stay and get the new content, because others refer to them. If one file can't be read, all
    /// templates stay as they were.
    /// </summary>
    static void RefreshTemplates()
    {
        TemplateFiles.Forget();
        var all = s_open.SelectMany(b =>
            b._loaded.Where(e => e.Value is Template or AnimatorController).Select(e => (Bundle: b, e.Key, Asset: e.Value!))).ToList();
        foreach (var (bundle, key, _) in all) bundle._loaded.Remove(key);
        var read = all.Where(e => e.Asset is Template)
            .Select(e => (e.Bundle, e.Key, Old: (Template)e.Asset, New: e.Bundle.Load<Template>(e.Key.Item1))).ToList();
        bool sound = read.TrueForAll(r => r.New != null);
        foreach (var (bundle, key, old, now) in read)
        {
            bundle._loaded[key] = old;
            if (!sound) continue;
            LiveTemplates.Exchange(old.Root, now!.Root);
            old.Root = now.Root;
        }
    }

    /// <summary>Reads the changed figures and effects again. The files that a figure includes are in its folder.</summary>
    static void RefreshMovements(HashSet<string> changed)
    {
        var folders = changed.Select(Path.GetDirectoryName).ToHashSet();
        foreach (var ((path, _), asset) in s_open.SelectMany(bundle => bundle._loaded).ToList())
            if (asset is SkeletonData figure && folders.Contains(Path.GetDirectoryName(path))
                && Guarded(path, () => AssetReaders.ReadSkeleton(path)) is SkeletonData newer) figure.Become(newer);
        FrameEffect.ReadAgain();
    }

    static string Stem(string name) => name[(name.IndexOf('.') + 1)..];

    void GoOver(string file, HashSet<string> changed)
    {
        var (before, now) = (_file, new BundleFile(file));
        Name = Path.GetFileName(file);
        foreach (var path in now.Paths)
            if (before.KindOf(path) != now.KindOf(path) || !before.Read(path).AsSpan().SequenceEqual(now.Read(path))) changed.Add(path);
        _file = now;
        before.Dispose();
    }

    void RefreshLoaded(HashSet<string> changed, HashSet<string> pages)
    {
        foreach (var ((path, type), asset) in _loaded.ToArray())
        {
            bool isNew = changed.Contains(path);
            if (asset is not Sprite sprite)
            {
                if (isNew && asset is not (Template or SkeletonData)) _loaded.Remove((path, type));
            }
            else if ((isNew || pages.Contains(sprite.Texture.Name)) && _file.KindOf(path) == AssetKind.Sprite)
                sprite.Become(Pages.ReadSprite(path, _file.Read(path)));
        }
    }
}
