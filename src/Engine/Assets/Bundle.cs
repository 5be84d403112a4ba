namespace Engine;

/// <summary>
/// A file of packed assets. An asset is loaded by its full path with ending ("Assets/Resources/SeparateAssetBundle/..."). The ending decides its
/// type: .png is a Sprite (or a Texture of its own if a Texture is asked for), .prefab a Template, .json a TextAsset (or a SkeletonData), .bytes a
/// TextAsset, .ogg and .mp3 an AudioClip, .controller an AnimatorController, .shader a Shader. If another type is asked for, the result is null.
/// </summary>
public sealed partial class Bundle : EngineObject
{
    /// <summary>Each change makes a new list, because other threads may be reading the old one.</summary>
    static List<Bundle> s_open = [];

    BundleFile _file;
    readonly Dictionary<(string, Type), EngineObject?> _loaded = [];

    Bundle(string file)
    {
        Name = Path.GetFileName(file);
        _file = new(file);
    }

    internal static IReadOnlyList<Bundle> AllOpen => s_open;

    /// <summary>Returns null and logs an error if the file is missing or damaged.</summary>
    public static Bundle? Open(string file) => Keep(Read(() => file));

    /// <param name="find">Returns the file's path. Called on the background thread, because checking a file takes time.</param>
    public static BundleOperation OpenInBackground(Func<string> find)
    {
        var operation = new BundleOperation();
        Task.Run(() => Read(find)).ContinueWith(task => Host.Post(() =>
        {
            operation.Bundle = Keep(task.Result);
            operation.Progress = 1;
            operation.IsDone = true;
        }));
        return operation;
    }

    static Bundle? Read(Func<string> find)
    {
        string file = "";
        try { return new(file = find()); }
        catch (Exception e) when (e is IOException or InvalidDataException or FormatException or ArgumentException or UnauthorizedAccessException)
        {
            Log.Error($"bundle {Path.GetFileName(file)}: {e.Message}");
            return null;
        }
    }

    static Bundle? Keep(Bundle? bundle)
    {
        if (bundle == null) return null;
        s_open = [.. s_open, bundle];
        Assets.Changed();
        return bundle;
    }

    public IReadOnlyCollection<string> AssetPaths => _file.Paths;

    internal byte[] ReadBytes(string path) => _file.Read(path);

    internal PixelMemory ReadAside(string path) => _file.ReadAside(path);

    public T? Load<T>(string path) where T : EngineObject
    {
        if (_file.KindOf(path) is not { } kind) return null;
        var key = (path, AssetReaders.Form(typeof(T)));
        if (_loaded.TryGetValue(key, out var known) && known.Alive())
        {
            (known as Sprite)?.Texture.Want();
            return known as T;
        }
        var asset = Guarded(path, () => AssetReaders.Read(path, kind, _file.Read(path), typeof(T)));
        if (asset is not (null or T)) Log.Warning($"{path} is a {asset.GetType().Name}, not a {typeof(T).Name}");
        _loaded[key] = asset;
        return asset as T;
    }

    /// <summary>Logs an error and returns null if the asset is damaged.</summary>
    static EngineObject? Guarded(string path, Func<EngineObject?> read)
    {
        try { return read(); }
        catch (Exception e)
        {
            Log.Error($"{path}: {e.Message}");
            return null;
        }
    }

    public AssetOperation<T> LoadInBackground<T>(string path) where T : EngineObject
    {
        // The asset is loaded on the main thread, which is quick because pictures are unpacked on other threads. Host.Post delays the loading,
        // because callers don't expect the result inside this call.
        var operation = new AssetOperation<T>();
        Host.Post(() =>
        {
            operation.Asset = IsDestroyed ? null : Load<T>(path);
            operation.Progress = 1;
            operation.IsDone = true;
        });
        return operation;
    }

    public void Unload(bool withObjects)
    {
        if (IsDestroyed) return;
        LateTexture.Finish();
        s_open = [.. s_open.Where(open => open != this)];
        Assets.Changed();
        if (withObjects)
        {
            foreach (var asset in _loaded.Values) SceneObject.DestroyNow(asset);
            FrameEffect.Forget();
        }
        _file.Dispose();
        SceneObject.DestroyNow(this);
    }

    public static void UnloadAll(bool withObjects)
    {
        foreach (var bundle in s_open) bundle.Unload(withObjects);
    }
}

public sealed class BundleOperation : AsyncOperation
{
    public Bundle? Bundle { get; internal set; }
}

public sealed class AssetOperation<T> : AsyncOperation where T : EngineObject
{
    public T? Asset { get; internal set; }
}

/// <summary>The content of the bundle "Android": the names of all bundles, and which others each of them needs.</summary>
public sealed class BundleManifest : EngineObject
{
    readonly Dictionary<string, string[]> _needs;

    internal BundleManifest(IEnumerable<KeyValuePair<string, string>> rows) =>
        _needs = rows.ToDictionary(row => row.Key, row => row.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public IReadOnlyCollection<string> Bundles => _needs.Keys;

    /// <summary>All bundles that this one needs, directly or through others, in the order in which they must be opened.</summary>
    public IReadOnlyList<string> DependenciesOf(string bundle) => _needs.GetValueOrDefault(bundle, []);
}
