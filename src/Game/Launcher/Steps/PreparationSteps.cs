using System.Text.RegularExpressions;

/// <summary>A short pause when the game comes back to the launcher.</summary>
public sealed class BTActLaWaitSecNode : BTActLaunNode
{
    const float m_Sec = 0.3f;

    float m_StartTime = -1;

    public override NodeResultType Execute(object?[] objects)
    {
        if (m_StartTime < 0)
        {
            m_StartTime = Time.Now;
            m_LauncerUI.progressSlider.SetSlowMove(0.1f);
        }
        if (Time.Now - m_StartTime < m_Sec) return NodeResultType.kRunning;
        m_StartTime = -1;
        return NodeResultType.kSuccess;
    }
}

public sealed class BTActLoadLaunLang : BTActLaunNode
{
    protected override void Begin()
    {
        App.LaunLocalizeManager.LoadLangConfig(App.Locate);
        Succeed();
    }
}

/// <summary>
/// Reads files that came with the application: the description of the build, the servers' addresses and the settings of the fight connection.
/// </summary>
public sealed partial class BTActLoadGlobal : BTActLaunNode
{
    const float m_progressValue = 0.2f;

    protected override void Begin()
    {
        var bar = m_LauncerUI.progressSlider;
        bar.ShowPercent = true;
        bar.ResetValue();
        bar.SetSlowMove(m_progressValue);
        string build = Read("AppBuild.xml"), config = Read("GlobalConfig.json");
        LogUtil.Instance?.Log("AppBuild:", build);
        App.AppBuildInfo = AppBuild.Load(build) ?? throw new FormatException($"AppBuild.xml has no row for {App.PlatformStr}");
        LogUtil.Instance?.Log("GlobalConfig:", WithoutKeys().Replace(config, "***"));
        var settings = QOJson.Decode(config) as JsonMap ?? throw new FormatException("GlobalConfig.json holds no settings");
        App.GlobalData.Init(PropertyUtil.GetEnumStringValue(App.Environment)!, settings);
        FightFrame.Load(PathOf("FightServer.json"));
        m_LauncerUI.gameVersion.Text = App.AppBuildInfo.Version;
        bar.SetValue(m_progressValue);
        Succeed();
    }

    /// <summary>Finds the values of "secretKey", "LogCenterKey" and similar settings, which mustn't appear in the log.</summary>
    [GeneratedRegex("""(?<=Key"\s*:\s*")(\\.|[^"\\])+""", RegexOptions.IgnoreCase)]
    private static partial Regex WithoutKeys();

    static string PathOf(string name) => Path.Combine(Host.Current.PackageFolder, "Global", name);

    static string Read(string name) => File.ReadAllText(PathOf(name));
}

/// <summary>After an installation, replaces downloaded resources by those of the package.</summary>
public sealed class BTActCheckNewInstall : BTActLaunNode
{
    protected override void Begin()
    {
        var check = new PersistentDeCheck();
        if (check.IsNewUpdate()) check.Reset();
        Succeed();
    }
}

/// <summary>Asks which servers the player uses, and whether the player may see the developers' tools.</summary>
public sealed class BTActGetEnvironment : BTActLaunNode
{
    const float m_progressValue = 0.25f;

    protected override void Begin()
    {
        if (App.Environment is ServerEnvironment.kNativeProd or ServerEnvironment.kEditorOutProd)
            App.GameHttpManager.GetGameEnvironment(App.AppBuildInfo.Version).Then(_ =>
            {
                App.SetWhiteUser();
                DevPanelKey.Follow();
                ChangeEnv();
                m_LauncerUI.progressSlider.SetValue(m_progressValue);
                m_LauncerUI.TellNotice(Succeed);
            }).Catch(e =>
            {
                LogUtil.Instance?.Warn("GameGetEnvironment:", e.Message);
                TryAgain();
            });
        else
        {
            if (App.Environment != ServerEnvironment.kNativeStage)
            {
                App.ModelManager.GetModel<EnvironmentModel>().IsWhite = true;
                App.SetWhiteUser();
                DevPanelKey.Follow();
            }
            Succeed();
        }
        if (m_Hearing.IsOn) return;
        m_Hearing.Hear("GE:GameUpdate", UpdateGame);
        m_Hearing.Hear("GE:ResUpdate", ResOnlineUpdate);
    }

    static void ChangeEnv()
    {
        var env = App.ModelManager.GetModel<EnvironmentModel>().env;
        if (!string.IsNullOrEmpty(env) && env != PropertyUtil.GetEnumStringValue(App.Environment)) App.GlobalData.ChangeEnv(env);
    }

    void UpdateGame(object?[] objs)
    {
        App.UpdateCheck.NeedUpdateGame = true;
        m_LauncerUI.SetLauncherStep(LauncherStep.kCheckGameUpdate);
    }

    void ResOnlineUpdate(object?[] obj) => App.UpdateCheck.NeedUpdateRes = true;
}
