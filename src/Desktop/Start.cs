using Engine;

/// <summary>Fills the window with what the player asked for.</summary>
static class Start
{
    const string FirstScene = "Launcher";

    /// <summary>The launcher can say which other assets are missing, but not without these.</summary>
    static readonly string[] s_needed = [$"Scenes/{FirstScene}.prefab", Splash.Picture, ProblemWindow.Page, "Prefabs/Main/UI/FloatBar.prefab"];

    public static void Show(WindowHost host, CommandLine wishes, Servers? servers)
    {
        if (servers != null) App.GlobalData.UseServers(servers.GameUrl, servers.ContentUrl, servers.TakeNotice);
        if (wishes.Preview is { Length: > 0 } asset)
        {
            string file = Path.HasExtension(asset) ? asset : $"{asset}.prefab";
            if (!Preview.Show(asset, wishes.State)) throw new ProblemException($"there is nothing to show as {asset}{Assets.Guess(file)}");
        }
        else if (servers == null)
        {
            App.SpineBinaryEncrypt();
            Sample.Street.Build();
        }
        else if (Array.Find(s_needed, asset => !Assets.Has(asset)) is { } missing) throw new FileNotFoundException($"there is no {missing}");
        else Splash.Show(FirstScene);
        var robot = new SceneObject("Robot");
        SceneObject.KeepOverScenes(robot);
        if (wishes.Shot.Length > 0) robot.AddComponent<Photographer>().Begin(host, wishes.Shot, wishes.At);
        if (wishes.Script.Length > 0) robot.AddComponent<ScriptPlayer>().Begin(host, wishes.Script);
    }
}

/// <summary>Saves one picture and quits.</summary>
sealed class Photographer : Component
{
    public void Begin(WindowHost host, string file, float at) => StartRoutine(Take(host, file, at));

    static System.Collections.IEnumerator Take(WindowHost host, string file, float at)
    {
        yield return new WaitSeconds(at);
        host.SavePicture(file);
        yield return null;
        host.Quit();
    }
}
