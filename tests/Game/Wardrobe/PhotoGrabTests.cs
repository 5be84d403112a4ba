using Engine;
using EngineTests;
using Xunit;

/// <summary>Only one picture of the figure is drawn at a time. With low graphics settings none is drawn, unless the caller forces it.</summary>
public sealed class PhotoGrabTests : IDisposable
{
    readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void LowGraphicsStartNoPictureAndEndNone()
    {
        App.GameConfigManager.Tables = ConfigTables.FromFolder(Path.Combine(Figures.Content, "Config"));
        ConfigConst.GetCommonConfig().graphicAvatarShadowLevel = (int)App.SettingManager.RealGraphic + 1;
        var grab = new SceneObject("figure").AddComponent<PhotoGrab>();
        Camera first = new SceneObject("first").AddComponent<Camera>(), second = new SceneObject("second").AddComponent<Camera>();
        int told = 0;
        grab.GrabDelegate += _ => told++;

        grab.Draw(first);
        Assert.Null(grab.RenderTexture);
        grab.Draw(first, force: true);
        grab.Draw(first, force: true);
        var running = grab.RenderTexture;
        Assert.Equal((true, 2), (running != null, told));
        grab.Draw(second);
        Assert.Same(running, grab.RenderTexture);
        grab.Object.SetActive(false);
        Assert.Null(grab.RenderTexture);
        Assert.Empty(_run.Errors);
    }
}
