using Engine;

/// <summary>Fills the window with what the player asked for.</summary>
static class Start
{
    const string FirstScene = "Launcher";

    public static void Show(WindowHost host, CommandLine wishes, Servers? servers)
    {
        if (servers != null) App.GlobalData.UseServers(servers.GameUrl, servers.ContentUrl, servers.TakeNotice);
        if (wishes.Preview.Length > 0)
        {
            if (!Preview.Show(wishes.Preview, wishes.State)) throw new ProblemException($"there is nothing to show as {wishes.Preview}");
        }
        else if (servers == null)
        {
            App.SpineBinaryEncrypt();
            Sample.Street.Build();
        }
        else if (Assets.Has($"Scenes/{FirstScene}.prefab") && Assets.Has(Splash.Picture)) Splash.Show(FirstScene);
        else throw new FileNotFoundException("the bundles lack the launcher");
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
