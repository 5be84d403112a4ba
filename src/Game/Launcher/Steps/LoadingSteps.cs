using System.Collections;

/// <summary>Base of the steps that move the bar on from where it is to a mark of their own.</summary>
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
        if (bar.FullValue()) // a download has filled it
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

/// <summary>Holds nobody up: what is still closed opens behind the game (<see cref="GameMainResHelper.SlientLoadAssetBundles"/>).</summary>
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

/// <summary>Starts the script assembly; the launch doesn't wait for it.</summary>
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

    /// <summary>No server can help here.</summary>
    void GiveUp()
    {
        if (m_ResultType != NodeResultType.kRunning) return;
        new PersistentDeCheck().SaveLocalVersion();   // as before the first start: the next one fetches anew what was damaged after a download
        m_LauncerUI.TellBroken(new FormatException());
    }
}

/// <summary>Loads the lobby's scene behind the launcher. The hand-over lets it in.</summary>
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

/// <summary>Looks at a few frames and settles how finely this machine draws.</summary>
public sealed class BTActDynamicResolution : BTActLaunNode
{
    public override NodeResultType Execute(object?[] objects)
    {
        if (m_ResultType == NodeResultType.kFail && App.DynamicResolutionUtil.DynamicResolution()) Succeed();
        return m_ResultType;
    }
}
