using static LauncherStep;

/// <summary>This part says which steps each kind of launch has, and in which order.</summary>
public partial class LauncherUI
{
    static readonly (LauncherStep Step, Func<BTActLaunNode> Make)[] s_steps =
    [
        (kWait, () => new BTActLaWaitSecNode()),
        (kLoadLang, () => new BTActLoadLaunLang()),
        (kInitLauncher, () => new BTActLaunRegister()),
        (kLoadGlobal, () => new BTActLoadGlobal()),
        (kCheckNewInstall, () => new BTActCheckNewInstall()),
        (kGetEnvironment, () => new BTActGetEnvironment()),
        (kGetGameVersion, () => new BTActLaunGetVersion()),
        (kCheckGameUpdate, () => new BTActCheckGameUpdate()),
        (kCheckResUpdate, () => new BTActCheckResUpdate()),
        (kLoadGameAB, () => new BTActLoadGameAB()),
        (kWarmupShader, () => new BTActWarmupShader()),
        (kLoadMainRes, () => new BTActLoadMainRes()),
        (kRunlet, () => new BTActLaunRunlet()),
        (kLoadConfig, () => new BTActLoadConfigs()),
        (kLoadMainScene, () => new BTActLoadMainSceneAsync()),
        (kDynamicResolution, () => new BTActDynamicResolution()),
        (kCheckLogin, () => new BTActCheckLogin()),
        (kWaitLogin, () => new BTActWaitLogin()),
        (kCheckLocal, () => new BTActCheckLocal()),
        (kLoginIn, () => new BTActLoginIn()),
    ];

    /// <summary>The steps that each kind of launch leaves out of the full list.</summary>
    static readonly Dictionary<EnumLauncher, LauncherStep[]> s_without = new()
    {
        [EnumLauncher.kEngineStart] = [kWait],
        [EnumLauncher.kMultiLogin] = [kCheckNewInstall, kGetEnvironment, kCheckGameUpdate, kDynamicResolution],
        [EnumLauncher.kResUpdate] = [kCheckNewInstall, kGetEnvironment, kCheckGameUpdate, kDynamicResolution, kCheckLogin, kWaitLogin, kCheckLocal],
        [EnumLauncher.kChangeServer] = [kWait, kDynamicResolution],
    };

    void BuildSteps(EnumLauncher mode)
    {
        Func<LauncherStep, bool> belongs = mode == EnumLauncher.kGameUpdate
            ? step => step is kLoadLang or kLoadGlobal or kCheckGameUpdate
            : step => !s_without[mode].Contains(step);
        m_LauncherSteps = s_steps.Where(entry => belongs(entry.Step))
            .Select(entry => App.ObjectPool.Create<LauncherData>().InitData(this, entry.Step, entry.Make()))
            .ToList();
    }
}
