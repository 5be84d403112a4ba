namespace Engine;

public sealed partial class Bundle
{
    /// <summary>Assets that were packed anew while the game runs, by path. Living sprites have changed already; other assets must be loaded again.</summary>
    public static event Action<IReadOnlySet<string>>? Refreshed;

    /// <summary>Open bundles go over to newer files of their name, which are told apart by the digest before it.</summary>
    public static void Refresh(string folder)
    {
        var newest = Directory.EnumerateFiles(folder, "*.u").ToDictionary(file => Stem(Path.GetFileName(file)));
        var changed = new HashSet<string>();
        foreach (var bundle in s_open)
            if (newest.TryGetValue(Stem(bundle.Name), out var file) && Path.GetFileName(file) != bundle.Name) bundle.GoOver(file, changed);
        if (changed.Count == 0) return;
        Assets.Changed();
        var pages = changed.Where(path => path.StartsWith(Pages.Folder, StringComparison.Ordinal)).Select(path => path[Pages.Folder.Length..]).ToHashSet();
        foreach (var page in pages) Pages.Forget(page);
        foreach (var bundle in s_open) bundle.RefreshLoaded(changed, pages);
        Refreshed?.Invoke(changed);
    }

    static string Stem(string name) => name[(name.IndexOf('.') + 1)..];

    void GoOver(string file, HashSet<string> changed)
    {
        var (before, now) = (m_File, new BundleFile(file));
        Name = Path.GetFileName(file);
        foreach (var path in now.Paths)
            if (before.KindOf(path) != now.KindOf(path) || !before.Read(path).AsSpan().SequenceEqual(now.Read(path))) changed.Add(path);
        m_File = now;
        before.Dispose();
    }

    void RefreshLoaded(HashSet<string> changed, HashSet<string> pages)
    {
        foreach (var ((path, type), asset) in m_Loaded.ToArray())
        {
            bool isNew = changed.Contains(path);
            if (asset is not Sprite sprite)
            {
                if (isNew) m_Loaded.Remove((path, type));
            }
            else if ((isNew || pages.Contains(sprite.Texture.Name)) && m_File.KindOf(path) == AssetKind.Sprite) sprite.Become(Pages.ReadSprite(path, m_File.Read(path)));
        }
    }
}
