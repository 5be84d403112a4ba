using Engine;
using Sample;

/// <summary>Tells the player why the game can't go on. Needs neither servers nor a data folder.</summary>
static class ProblemWindow
{
    /// <summary>The page on which the launcher asks questions.</summary>
    public const string Page = "Prefabs/Launcher/UpdatePage.prefab";
    const string Button = "BtnConfirm";

    /// <summary>Returns when the player has closed the window. Throws an exception if the window can't be shown.</summary>
    /// <param name="isPlain">
    /// Whether there is only a text and a button, because pictures may be missing or belong to an earlier window. Otherwise it looks like the launcher.
    /// </param>
    public static void Show(string problem, bool isPlain, HostOptions options)
    {
        using var host = new WindowHost(options);
        if (isPlain) ShowPlainly(problem, () => host.Quit());
        else ShowLikeLauncher(problem, () => host.Quit());
        foreach (string key in new[] { "Enter", "KpEnter" }) Input.BindKey(key, Button, atOnce: true);
        host.Run();
    }

    static void ShowLikeLauncher(string problem, Action quit)
    {
        if (!Assets.Has(Page)) Assets.OpenFolder(Path.Combine(Host.Current.PackageFolder, "Android"));
        App.LaunLocalizeManager.LoadLangConfig(App.Locate);
        var page = Assets.Load<Template>(Page)!.Instantiate(Splash.ShowPicture().Transform.Parent);
        page.GetComponent<UpdateGameUI>()!.AskPlainly(problem, "updateui_updateHit_Cancel", null, _ => quit());
    }

    static void ShowPlainly(string problem, Action quit)
    {
        new SceneObject("Camera").AddComponent<Camera>().ClearColor = Color.Ink;
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>().Transform;
        var text = Kit.Text(problem, 34, Kit.Place("Message", canvas, new(0, 100), new(620, 500)), italic: false);
        (text.Wrap, text.MinSize) = (true, 22);
        var button = Kit.Place(Button, canvas, new(0, -240), new(260, 86));
        button.Object.AddComponent<Image>().Color = Color.Parse("#F2A33A");
        button.Object.AddComponent<Button>().Click.Add(quit);
        Kit.Text("Quit", 34, Kit.Fill("Text", button));
    }
}
