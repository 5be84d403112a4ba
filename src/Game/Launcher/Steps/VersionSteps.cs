using System.Collections;
using System.Globalization;

/// <summary>Asks the server for the current versions of application and resources.</summary>
public sealed class BTActLaunGetVersion : BTActLaunNode
{
    const float m_progressValue = 0.3f;

    bool sendDcStep25;

    protected override void Begin()
    {
        if (!sendDcStep25)
        {
            sendDcStep25 = true;
            m_LauncerUI.progressSlider.SetSlowMove(m_progressValue);
            m_LauncerUI.SendLaunDcData(25);
        }
        App.GameHttpManager.GetGameResVersion(App.AppBuildInfo.Version).Then(_ =>
        {
            m_LauncerUI.progressSlider.SetValue(m_progressValue);
            Succeed();
        }).Catch(e =>
        {
            LogUtil.Instance?.Warn("DoDownload:", e.Message);
            TryAgain();
        });
    }
}

/// <summary>If the application is too old, the launch ends here, and the player is asked to get a newer one.</summary>
public sealed class BTActCheckGameUpdate : BTActLaunNode
{
    protected override void Begin()
    {
        if (!App.UpdateCheck.NeedUpdateGame)
        {
            Succeed();
            return;
        }
        m_LauncerUI.SendLaunDcData(27);
        m_LauncerUI.updateGameUI.Show();
        m_LauncerUI.progressSlider.SetValue(1);
    }
}

/// <summary>Downloads newer resources if the server has some, then starts the resource manager with the installed ones.</summary>
public sealed class BTActCheckResUpdate : BTActLaunNode
{
    long m_TotalFileSize, m_DownloadBytes;
    string m_TotalFileSizeStr = "";
    float m_Timer = 1;
    bool m_Downloading, m_LastSlider;

    public override NodeResultType Execute(object?[] objects)
    {
        base.Execute(objects);
        if (m_Downloading && (m_Timer -= Time.Delta) < 0)
        {
            m_Timer = 1;
            SetDownloadBytes(m_DownloadBytes);
        }
        return m_ResultType;
    }

    protected override void Begin()
    {
        m_LauncerUI.SendLaunDcData(29);
        var check = App.UpdateCheck;
        if (check.NeedUpdateRes)
        {
            m_LastSlider = true;
            m_LauncerUI.progressSlider.SetValue(0.9f);
            DoResUpdate(check.InstalledVersion, check.NewVersion.Length > 0 ? check.NewVersion : check.InstalledVersion);
            return;
        }
        m_LauncerUI.SendLaunDcData(31);
        if (!LoadVersionMD5File(check.InstalledVersion)) Repair();
    }

    /// <summary>
    /// Called when installed resources are missing or damaged. Returns to those of the package, and downloads newer ones again if there are any.
    /// </summary>
    void Repair()
    {
        LogUtil.Error("verInfos is null");
        new PersistentDeCheck().Reset();
        var check = App.UpdateCheck;
        string wanted = App.ModelManager.GetModel<ClientModel>().ResVersion;
        if (wanted.Length > 0 && check.CheckNeedUpdateRes(wanted)) DoResUpdate(check.OldVersion, check.NewVersion);
        else if (!LoadVersionMD5File(check.InstalledVersion)) throw new FormatException("the package has no version file");
    }

    /// <summary>
    /// Starts the resource manager with the files of this version. Returns false if their list can't be read or one of them is missing.
    /// </summary>
    bool LoadVersionMD5File(string version)
    {
        string file = VersionFile.PathOf(version);
        LogUtil.Instance?.Log("verFilePath:", file);
        if (VersionFile.ReadMD5File(file) is not { } files || !VersionFile.AreHere(files)) return false;
        App.GameResManager.ReleaseAllRes();
        App.GameResManager.Init(VersionFile.BundleMap(files), App.PlatformStr);
        Succeed();
        return true;
    }

    void DoResUpdate(string oldVersion, string newVersion)
    {
        m_LauncerUI.SendLaunDcData(35);
        var update = m_LauncerUI.Object.GetOrAddComponent<ResUpdateManager>();
        update.OldVersion = oldVersion;
        update.NewVersion = newVersion;
        update.Platform = App.PlatformStr;
        update.CheckUpdateFunc = CheckUpdateCallback;
        update.ProgressFunc = ProgressCallback;
        update.ComplateFunc = CompleteCallback;
        update.FailFunc = AskRetry;
        update.UpdateGameRes();
    }

    void CheckUpdateCallback(float downloadProgress)
    {
        LogUtil.Instance?.Log("CheckUpdateCallback downloadProgress:", downloadProgress);
        if (downloadProgress < 1) return;
        m_LauncerUI.progressSlider.SetValue(1);
        App.Instance.StartRoutine(CheckLastSliderValue());
        m_LauncerUI.SendLaunDcData(45);
    }

    /// <summary>The bar first fills for the version file, and then starts again for the files themselves.</summary>
    IEnumerator CheckLastSliderValue()
    {
        var bar = m_LauncerUI.progressSlider;
        while (m_LastSlider && !bar.FullValue()) yield return null;
        if (!m_LastSlider) yield break;   // the update is complete, and the next step uses the bar
        bar.ResetValue();
        bar.ShowPercent = false;
        m_LastSlider = false;
    }

    void ProgressCallback(long downloadedBytes, long totalFileSize)
    {
        LogUtil.Instance?.Log("downloadedBytes:", downloadedBytes, "totalFileSize:", totalFileSize);
        var ui = m_LauncerUI;
        if (totalFileSize != m_TotalFileSize)
        {
            m_TotalFileSize = totalFileSize;
            m_TotalFileSizeStr = GetFileSizeString(totalFileSize);
            ui.downloadSpeedHitBk.Object.SetActive(true);
            SetDownloadBytes(UnseededRandom.Range(5, 30));
            ui.loadingHitBk.Object.SetActive(true);
            ui.loadingHitBk.Text = App.LaunLocalizeManager.GetText("loadingui_loadingHit3");
            ui.loadingProgressHitBk.Object.SetActive(true);
            ui.progressSlider.ShowPercent = false;   // the bar's own percentage would cover the texts about the download
        }
        if (totalFileSize > 0) SetProgressValue((float)downloadedBytes / totalFileSize);
        ui.loadingProgressHitBk.Text = $"{100 * downloadedBytes / Math.Max(1, totalFileSize)}%";
        m_DownloadBytes = downloadedBytes;
        m_Downloading = true;
    }

    void SetProgressValue(float progress)
    {
        if (!m_LastSlider) m_LauncerUI.progressSlider.SetValue(progress);
    }

    void CompleteCallback()
    {
        LogUtil.Instance?.Log("下载所有资源完成"); // "all resources have been downloaded"
        m_LauncerUI.progressSlider.SetValue(1);
        m_LauncerUI.loadingProgressHitBk.Text = "100%";
        m_LauncerUI.SendLaunDcData(50);
        // If the server has named no version, the update has only repaired the installed one, and there is nothing to store.
        if (App.ModelManager.GetModel<ClientModel>().ResVersion is { Length: > 0 } version) App.UpdateCheck.SaveLocalVersion(version);
        m_LauncerUI.loadingHitBk.Object.SetActive(false);
        m_Downloading = m_LastSlider = false;
        Succeed();
    }

    void SetDownloadBytes(long bytes) => m_LauncerUI.downloadSpeedHitBk.Text = $"[{GetFileSizeString(bytes)}/{m_TotalFileSizeStr}]";

    /// <summary>Changes to the next unit at 100, so that the numbers stay short.</summary>
    public static string GetFileSizeString(float size)
    {
        LogUtil.Instance?.Log("size:", size);
        string[] units = ["kb", "M", "G", ""];
        int unit = 0;
        for (size /= 1024; size >= 100; size /= 1024) unit++;
        float steps = size > 1 ? 10 : 1000;
        float number = size >= 10 ? MathF.Ceiling(size) : MathF.Ceiling(size * steps) / steps;
        return number.ToString("G7", CultureInfo.InvariantCulture) + units[Math.Min(unit, 3)];
    }

    public override void Recycle()
    {
        base.Recycle();
        m_TotalFileSize = m_DownloadBytes = 0;
        m_TotalFileSizeStr = "";
        m_Downloading = m_LastSlider = false;
        m_Timer = 1;
    }
}
