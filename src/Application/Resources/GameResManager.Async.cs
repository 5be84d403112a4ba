using System.Collections;
using System.Diagnostics;

/// <summary>
/// Loading over several frames. Start these routines with App.Instance.StartRoutine, or yield them in another routine. Methods whose names end in
/// "Frame" share a queue that starts at most one load in a frame.
/// </summary>
public sealed partial class GameResManager
{
    /// <summary>How long <see cref="LoadGroupResAsync"/> may load in one frame.</summary>
    static readonly TimeSpan s_groupShare = TimeSpan.FromMilliseconds(8);

    public IEnumerator GetResAsync<T>(string path, Action<T?>? callback) where T : EngineObject
    {
        T? asset = null;
        if (IsAlone) asset = Assets.Load<T>(path);
        else if (!m_ResMap.TryGetValue(path, out var name)) LogUtil.Error("can not get res, res name:", path);
        else
        {
            Bundle? bundle = null;
            yield return GetAssetBundleAsync(name, found => bundle = found);
            if (bundle != null)
            {
                var loading = bundle.LoadInBackground<T>(path);
                while (!loading.IsDone) yield return null;
                asset = loading.Asset;
            }
        }
        callback?.Invoke(asset);
    }

    /// <summary>Loads the asset for later use. Calls back even if that fails.</summary>
    public IEnumerator LoadResAsync(string path, Action? callback = null) => GetResAsync<EngineObject>(path, _ => callback?.Invoke());

    /// <summary>Loads assets one after another, several in a frame if they load quickly.</summary>
    /// <param name="progress">Gets the number of finished assets and the number of all.</param>
    public IEnumerator LoadGroupResAsync(IReadOnlyList<string> paths, Action<int, int>? progress, Action? callback)
    {
        long begun = Stopwatch.GetTimestamp();
        for (int i = 0; i < paths.Count; i++)
        {
            if (Stopwatch.GetElapsedTime(begun) > s_groupShare)
            {
                yield return null;
                begun = Stopwatch.GetTimestamp();
            }
            if (IsAtHand(paths[i])) GetRes<EngineObject>(paths[i]);
            else yield return LoadResAsync(paths[i]);
            progress?.Invoke(i + 1, paths.Count);
        }
        callback?.Invoke();
    }

    /// <summary>Opens only this bundle, not those that it needs.</summary>
    public IEnumerator GetAssetBundleAsync(string name, Action<Bundle?> callback)
    {
        if (!IsNoBundle(name)) return Loader.GetAssetBundleAsync(name, callback);
        LogUtil.Error("async get asset bundle error, name:", name);
        callback(null);
        return Array.Empty<object>().GetEnumerator();
    }

    public IEnumerator GetInstGameObjectAsync(string path, Action<SceneObject?>? callback)
    {
        Template? template = null;
        yield return GetResAsync<Template>(path, found => template = found);
        yield return null;
        if (template == null) LogUtil.Instance?.Warn("get gameobject async error! resName:", path);
        callback?.Invoke(template?.Instantiate());
    }

    public IEnumerator GetInstSpriteAsync(string path, Vector2 pivot, Action<Sprite?>? callback)
    {
        Texture? texture = null;
        yield return GetResAsync<Texture>(path, found => texture = found);
        callback?.Invoke(texture == null ? null : Sprite.Create(texture, pivot: pivot));
    }

    public IEnumerator LoadResAsyncFrame(string path)
    {
        bool done = false;
        Queue<LoadResAsyncAction>(action => (action.resName, action.callback) = (path, () => done = true));
        while (!done) yield return null;
    }

    /// <summary>The routine ends when the asset is loaded. The callback can come some frames later.</summary>
    public IEnumerator GetResAsyncFrame<T>(string path, Action<T?>? callback) where T : EngineObject
    {
        yield return LoadResAsyncFrame(path);
        App.Instance.StartRoutine(GetResAsync(path, callback));
    }

    public IEnumerator GetInstSpriteAsyncFrame(string path, Vector2 pivot, Action<Sprite?>? callback)
    {
        EngineObject? asset = null;
        bool done = false;
        Queue<GetResAsyncAction>(action => (action.resName, action.callback) = (path, found => (asset, done) = (found, true)));
        while (!done) yield return null;
        if (asset is Texture texture)
        {
            done = false;
            Queue<SpriteAsyncAction>(action =>
                (action.texture, action.pivot, action.callback) = (texture, pivot, made => (asset, done) = (made, true)));
            while (!done) yield return null;
        }
        callback?.Invoke(asset as Sprite);
    }

    public IEnumerator GetInstGameObjectAsyncFrame(string path, Action<SceneObject?>? callback)
    {
        Template? template = null;
        SceneObject? made = null;
        bool done = false;
        Queue<GetResAsyncAction>(action => (action.resName, action.callback) = (path, found => (template, done) = (found as Template, true)));
        while (!done) yield return null;
        if (template != null)
        {
            done = false;
            Queue<InstantiateAsyncAction>(action => (action.prefab, action.callback) = (template, copy => (made, done) = (copy, true)));
            while (!done) yield return null;
        }
        callback?.Invoke(made);
    }

    public IEnumerator LoadAbAsyncFrame(string bundleName)
    {
        bool done = false;
        Queue<LoadAssetbundleAction>(action => (action.resName, action.callback) = (bundleName, () => done = true));
        while (!done) yield return null;
    }

    void Queue<T>(Action<T> fill) where T : ResAsyncAction, new()
    {
        var action = App.ObjectPool.Create<T>();
        fill(action);
        m_GameResHelper?.Register(action);
    }

    public void LoadAllRes() => Loader.LoadAllRes();

    public IEnumerator LoadAllResAsync(Action<int, int>? progress, Action? callback) => Loader.LoadAllResAsync(progress, callback);

    public void LoadAllResAsyncMultiThread(Action<int, int>? progress, Action? callback) => Loader.LoadAllResAsyncMultiThread(progress, callback);

    public IEnumerator LoadGroupAbAsync(IReadOnlyList<string> names, Action<int, int>? progress, Action? callback) =>
        Loader.LoadGroupAbAsync(names, progress, callback);

    /// <summary>Opens these bundles and those that they need, all at the same time.</summary>
    public void LoadGroupAbAsyncMultiThread(IReadOnlyList<string> names, Action<int, int>? progress, Action? callback) =>
        App.Instance.StartRoutine(Loader.LoadGroupAbAsyncMultiThread(Loader.GetGroupDependenciesAbNames(names), progress, callback));

    public IEnumerator LoadAbAsync(string bundleName, Action? callback) => Loader.LoadAssetBundleDependenciesAsync(bundleName, callback);
}
