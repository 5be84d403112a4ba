namespace Engine;

/// <summary>
/// A packed file of assets. Assets are asked for by their full path ("Assets/Resources/SeparateAssetBundle/..."), ending included.
/// The asset's own kind decides what comes: .png a Sprite (or a Texture of its own when one is asked for), .prefab a Template, .json and .bytes
/// a TextAsset, .ogg and .mp3 an AudioClip, .controller an AnimatorController, .shader a Shader. Another kind than asked for is null.
/// </summary>
public sealed partial class Bundle : EngineObject
{
    /// <summary>A new list with every change: other threads look through it while bundles come and go.</summary>
    static List<Bundle> s_open = [];

    BundleFile _file;
    readonly Dictionary<(string, Type), EngineObject?> _loaded = [];

    Bundle(string file)
    {
        Name = Path.GetFileName(file);
        _file = new(file);
    }

    internal static IReadOnlyList<Bundle> AllOpen => s_open;

    /// <summary>Null, and one line in the log, when the file is missing or damaged.</summary>
    public static Bundle? Open(string file) => Keep(Read(() => file));

    /// <param name="find">Says which file, on the other thread too: whoever looks through it first holds nobody up.</param>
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

    internal bool Has(string path) => _file.KindOf(path) != null;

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

    /// <summary>A damaged asset is missing, and says so once.</summary>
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
        // Pictures unpack on other threads anyway; what is left is quick, but must not come inside this call.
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

/// <summary>Content of the bundle "Android": which bundles there are and what each needs.</summary>
public sealed class BundleManifest : EngineObject
{
    readonly Dictionary<string, string[]> _needs;

    internal BundleManifest(IEnumerable<KeyValuePair<string, string>> rows) =>
        _needs = rows.ToDictionary(row => row.Key, row => row.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public IReadOnlyCollection<string> Bundles => _needs.Keys;

    /// <summary>All of them, also those of others, in the order in which to open them.</summary>
    public IReadOnlyList<string> DependenciesOf(string bundle) => _needs.GetValueOrDefault(bundle, []);
}
