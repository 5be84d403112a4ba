using System.Collections;

/// <summary>Base of steps that move the progress bar from where it is to a value of their own.</summary>
public abstract class BTActLoadingStep(float m_ProgressValue) : BTActLaunNode
{
    float m_StartProgress, m_ProgressCount;

    protected void StartProgress(float? from = null)
    {
        m_StartProgress = from ?? m_LauncerUI.progressSlider.Value();
        m_ProgressCount = m_ProgressValue - m_StartProgress;
    }

    protected void LoadResProgress(int progress, int count) =>
        m_LauncerUI.progressSlider.SetValue(progress == count ? m_ProgressValue : m_StartProgress + m_ProgressCount * progress / count);
}

public sealed class BTActLoadGameAB() : BTActLoadingStep(0.7f)
{
    protected override void Begin()
    {
        var (ui, bar) = (m_LauncerUI, m_LauncerUI.progressSlider);
        bar.ShowPercent = true;
        ui.SendLaunDcData(52);
        if (bar.FullValue()) // the bar is still full from a download
        {
            bar.ResetValue();
            StartProgress(0);
            bar.SetSlowMove(0.05f);
        }
        else StartProgress();
        ui.loadingProgressHitBk.Object.SetActive(false);
        ui.downloadSpeedHitBk.Object.SetActive(false);
        App.GameResManager.LoadAllResAsyncMultiThread(LoadResProgress, Succeed);
    }
}

/// <summary>Does nothing, because <see cref="BTActLoadGameAB"/> has already opened all bundles. No launch has this step.</summary>
public sealed class BTActSlientLoadAB : BTActLaunNode
{
    protected override void Begin() => Succeed();
}

/// <summary>Makes the shaders ready, so that their first use doesn't stall a frame.</summary>
public sealed class BTActWarmupShader : BTActLaunNode
{
    protected override void Begin()
    {
        var (assets, paths) = (App.GameResManager, App.GameResManager.GetPaths(".shader"));
        App.Instance.StartRoutine(assets.LoadGroupResAsync(paths, (done, _) => assets.GetRes<Shader>(paths[done - 1])?.WarmUp(), Succeed));
    }
}

public sealed class BTActLoadMainRes() : BTActLoadingStep(0.9f)
{
    protected override void Begin()
    {
        StartProgress();
        App.Instance.StartRoutine(App.GameResManager.LoadGroupResAsync(new GameMainResHelper().GetMainScenePreloadRes(), LoadResProgress, Succeed));
    }
}

/// <summary>Starts to load the script assembly. The launch doesn't wait for it.</summary>
public sealed class BTActLaunRunlet : BTActLaunNode
{
    protected override void Begin()
    {
        App.RunletManager.Run();
        Succeed();
    }
}

public sealed class BTActLoadConfigs() : BTActLoadingStep(0.95f)
{
    protected override void Begin()
    {
        StartProgress();
        App.Instance.StartRoutine(App.GameConfigManager.LoadConfigs(LoadResProgress, Succeed, GiveUp));
    }

    /// <summary>Ends the launch because tables are missing or damaged. Asking the servers again wouldn't help.</summary>
    void GiveUp()
    {
        if (m_ResultType != NodeResultType.kRunning) return;
        new PersistentDeCheck().SaveLocalVersion();   // saves an empty version, so that the next start deletes all downloads and fetches them again
        m_LauncerUI.TellBroken(new FormatException());
    }
}

/// <summary>Loads the lobby's scene while the launcher is shown. The scene opens at the end of the launch.</summary>
public sealed class BTActLoadMainSceneAsync : BTActLaunNode
{
    protected override void Begin() => App.Instance.StartRoutine(Load());

    IEnumerator Load()
    {
        var operation = App.Operation = Scenes.LoadInBackground("Main");
        m_LauncerUI.progressSlider.SetSlowMove(1);
        while (operation.Progress < 0.9f)
        {
            LogUtil.Instance?.Log("operation.progress:", operation.Progress);
            yield return null;
        }
        m_LauncerUI.progressSlider.SetValue(1);
        Succeed();
        App.GameUIManager.ResetNetworkMask();
    }
}

/// <summary>Measures some frames at the first start, to choose a resolution that this machine can draw.</summary>
public sealed class BTActDynamicResolution : BTActLaunNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ResultType == NodeResultType.kFail && App.DynamicResolutionUtil.DynamicResolution()) Succeed();
        return m_ResultType;
    }
}
