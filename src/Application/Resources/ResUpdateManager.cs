/// <summary>
/// Updates the resources to another version. Downloads the version file, then all files that are new or have changed, and compares them with their
/// digests. Only when all of them are right does the game use the new version.
/// </summary>
public sealed class ResUpdateManager : Component
{
    const int TriesBeforeAsking = 3;

    [NonSerialized] public string OldVersion = "", NewVersion = "", Platform = "";

    /// <summary>Gets the progress of the version file, from 0 to 1.</summary>
    [NonSerialized] public Action<float> CheckUpdateFunc = _ => { };

    /// <summary>Gets the number of downloaded bytes and the number of all.</summary>
    [NonSerialized] public Action<long, long> ProgressFunc = (_, _) => { };
    [NonSerialized] public Action ComplateFunc = () => { };

    /// <summary>Called after every third failure of the update, with a function that tries again.</summary>
    [NonSerialized] public Action<Action> FailFunc = _ => { };

    Dictionary<string, long> m_updateFileUrls = [];   // the address and size of each file that must still be downloaded
    Dictionary<string, AssetBundleFileInfo> m_Files = [];
    long m_UpdateFileSize;
    int m_Failures;

    public string GetUrl(string fileName) => $"{App.GlobalData.CDNUrl}/{Platform}/{fileName}";

    public void UpdateGameRes() => StartRoutine(App.GameResLoader.DoDownloadFile(GetUrl(VersionFile.NameOf(NewVersion)),
        (progress, _) => CheckUpdateFunc(Math.Min(progress, 0.99f)), OnDownloadVersionComplete));

    void OnDownloadVersionComplete(bool success)
    {
        if (!success || !SetUpdateInfo())
        {
            TryAgain(UpdateGameRes);
            return;
        }
        CheckUpdateFunc(1);
        DoUpdateResources();
    }

    /// <summary>Finds the files that have changed. Returns false if the new version file can't be read.</summary>
    bool SetUpdateInfo()
    {
        string newFile = VersionFile.PathOf(NewVersion), oldFile = VersionFile.PathOf(OldVersion);
        LogUtil.Instance?.Log("newVerFilePath:", newFile);
        LogUtil.Instance?.Log("oldVerFilePath:", oldFile);
        if (VersionFile.ReadMD5File(newFile) is not { } files)
        {
            LogUtil.Error("newVerInfos is null");
            return false;
        }
        m_Files = files;
        var installed = VersionFile.ReadMD5File(oldFile);
        LogUtil.Instance?.Log("newVerInfos:", VersionFile.BundleMap(files));
        if (installed == null) LogUtil.Instance?.Log("oldVerInfos is null");
        else LogUtil.Instance?.Log("oldVerInfos:", VersionFile.BundleMap(installed));
        var changed = files.Where(file => !file.Value.Md5.Equals(installed?.GetValueOrDefault(file.Key)?.Md5, StringComparison.Ordinal)).ToList();
        m_updateFileUrls = changed.ToDictionary(file => GetUrl(VersionFile.StoredName(file.Key, file.Value)), file => file.Value.FileSize);
        m_UpdateFileSize = changed.Sum(file => file.Value.FileSize);
        return true;
    }

    void DoUpdateResources() =>
        StartRoutine(App.GameResLoader.DoDownloadFiles(m_updateFileUrls,
            bytes => ProgressFunc(bytes, m_UpdateFileSize), _ => OnDownloadNewRessComplete()));

    void OnDownloadNewRessComplete()
    {
        var failed = m_updateFileUrls.Where(file => App.GameResLoader.DownloadErrorUrls.Contains(file.Key) || !IsWhole(file.Key)).ToDictionary();
        if (failed.Count > 0)
        {
            m_updateFileUrls = failed;
            TryAgain(DoUpdateResources);
            return;
        }
        var resources = App.GameResManager;
        resources.ReleaseAllRes();
        resources.Init(VersionFile.BundleMap(m_Files), Platform);
        ComplateFunc();
    }

    static bool IsWhole(string url)
    {
        var file = Path.Combine(Host.Current.WritableFolder, url[(url.LastIndexOf('/') + 1)..]);
        if (GameAbLoader.IsIntact(file)) return true;
        LogUtil.Error("a downloaded file is damaged:", Path.GetFileName(file));
        File.Delete(file);
        return false;
    }

    void TryAgain(Action again)
    {
        if (++m_Failures % TriesBeforeAsking == 0) FailFunc(again);
        else App.TimeManager.OnceTimer(1, again);
    }
}
