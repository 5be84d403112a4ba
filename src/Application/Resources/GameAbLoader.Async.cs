using System.Collections;

/// <summary>Opening bundles over several frames. A bundle that is being opened isn't opened a second time.</summary>
public sealed partial class GameAbLoader
{
    public IEnumerator GetAssetBundleAsync(string name, Action<Bundle?>? callback) => LoadAssetBundleAsync(name, callback);

    public IEnumerator LoadAssetBundleAsync(string name, Action<Bundle?>? callback)
    {
        var status = m_AssetBundleLoad.GetValueOrDefault(name);
        if (status == LoadStatus.kLoading)
        {
            while (m_AssetBundleLoad.GetValueOrDefault(name) == LoadStatus.kLoading) yield return null;
        }
        else if (status != LoadStatus.kLoaded && !AssetBundleDict.ContainsKey(name) && AssetBundleToMD5Map.TryGetValue(name, out var storedName))
        {
            m_AssetBundleLoad[name] = LoadStatus.kLoading;
            var opening = Bundle.OpenInBackground(AbPathFinder(storedName));
            while (!opening.IsDone) yield return null;
            if (!m_AssetBundleLoad.ContainsKey(name)) yield break; // all bundles were closed meanwhile
            AssetBundleDict[name] = opening.Bundle;
            m_AssetBundleLoad[name] = LoadStatus.kLoaded;
        }
        callback?.Invoke(GetAssetBundle(name));
    }

    public void LoadAssetBundleAsync(string name, Action? callback)
    {
        if (IsBundle(name)) App.Instance.StartRoutine(LoadAssetBundleAsync(name, _ => callback?.Invoke()));
        else callback?.Invoke();
    }

    public IEnumerator LoadAssetBundleManifestAsync(string platform)
    {
        if (m_AssetBundleManifest == null) yield return LoadAssetBundleAsync(platform, TakeManifest);
    }

    /// <summary>Opens a bundle and then, one after another, the bundles that it needs.</summary>
    public IEnumerator LoadAssetBundleDependenciesAsync(string name, Action? callback)
    {
        if (IsBundle(name) && !AssetBundleDict.ContainsKey(name))
        {
            yield return LoadAssetBundleAsync(name, (Action<Bundle?>?)null);
            foreach (var other in DependenciesOf(name)) yield return LoadAssetBundleDependenciesAsync(other, null);
        }
        callback?.Invoke();
    }

    /// <summary>Opens a bundle and the bundles that it needs, all at the same time.</summary>
    public void LoadAssetBundleDependenciesAsyncMultiThread(string name, Action? callback)
    {
        if (!IsBundle(name) || AssetBundleDict.ContainsKey(name))
        {
            callback?.Invoke();
            return;
        }
        var others = DependenciesOf(name);
        int left = others.Count + 1;
        void Count()
        {
            if (--left == 0) callback?.Invoke();
        }
        App.Instance.StartRoutine(LoadAssetBundleAsync(name, _ => Count()));
        foreach (var other in others) LoadAssetBundleDependenciesAsyncMultiThread(other, Count);
    }

    /// <summary>Opens bundles one after another, each with those that it needs.</summary>
    /// <param name="progress">Gets the number of finished bundles and the number of all.</param>
    public IEnumerator LoadGroupAbAsync(IReadOnlyList<string> names, Action<int, int>? progress, Action? callback)
    {
        yield return LoadAssetBundleManifestAsync(m_Platform);
        for (int i = 0; i < names.Count; i++)
        {
            if (!AssetBundleDict.ContainsKey(names[i])) yield return LoadAssetBundleDependenciesAsync(names[i], null);
            progress?.Invoke(i + 1, names.Count);
        }
        callback?.Invoke();
    }

    public IEnumerator LoadAllResAsync(Action<int, int>? progress, Action? callback) =>
        LoadGroupAbAsync(AssetBundleToMD5Map.Keys.ToList(), progress, callback);

    /// <summary>Opens bundles at the same time, but not those that they need: the list must contain these, too.</summary>
    public IEnumerator LoadGroupAbAsyncMultiThread(IReadOnlyList<string> names, Action<int, int>? progress, Action? callback)
    {
        yield return LoadAssetBundleManifestAsync(m_Platform);
        if (names.Count == 0) callback?.Invoke();
        int done = 0;
        foreach (var name in names)
            LoadAssetBundleAsync(name, () =>
            {
                done++;
                progress?.Invoke(done, names.Count);
                if (done == names.Count) callback?.Invoke();
            });
    }

    public void LoadAllResAsyncMultiThread(Action<int, int>? progress, Action? callback) =>
        App.Instance.StartRoutine(LoadGroupAbAsyncMultiThread(AssetBundleToMD5Map.Keys.ToList(), progress, callback));
}
