using Engine;
using Xunit;

/// <summary>Nobody opens these scenes for months: their templates must still fit the code.</summary>
public sealed class DeveloperSceneTests : IDisposable
{
    readonly GameRun _run = new(PlayedGame.Package);

    public void Dispose()
    {
        _run.Dispose();
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData("CrosshairTest"), InlineData("EffectTest"), InlineData("ShootInputTest"), InlineData("SpineTest"), InlineData("WidgetTest"), InlineData("AdScene")]
    public void EveryButtonDoesItsWork(string scene)
    {
        Assets.OpenFolder(Path.Combine(PlayedGame.Package, "Android"));
        App.GameResManager.IsAlone = true;
        bool loaded = false;
        App.Instance!.StartRoutine(App.GameConfigManager.LoadConfigs(null, () =>
        {
            Scenes.Load(scene);
            loaded = true;
        }));
        _run.Wait(() => loaded);
        _run.Host.Step();
        _run.Host.Step();
        var buttons = SceneObject.FindComponents<Button>().Where(button => button.Object.ActiveInHierarchy).ToList();
        Assert.NotEmpty(buttons);
        foreach (var button in buttons)
        {
            button.Click.Raise();
            for (int i = 0; i < 40; i++) _run.Host.Step();
        }
    }
}
