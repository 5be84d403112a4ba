using Engine;
using Xunit;

public sealed class GlitchTests
{
    /// <summary>
    /// Parts of the lobby appear with a flicker. If a picture then stayed invisible, or a button dead, the whole lobby would be spoilt.
    /// </summary>
    [Fact]
    public void APartThatGlitchedInIsWholeAgain()
    {
        using var run = new GameRun();
        App.MainUIBreakdown = true;
        var page = new SceneObject("Page", null, ui: true);
        page.AddComponent<TextureCatcher>();
        var part = new SceneObject("Part", page.Transform, ui: true);
        var picture = part.AddComponent<Image>();
        var button = part.AddComponent<QOButton>();
        var hidden = new SceneObject("Badge", part.Transform, ui: true).AddComponent<Image>();
        hidden.Enabled = false;
        part.AddComponent<MainPageUIEffect>().delay = 0.1f;

        run.Host.Step();
        Assert.False(picture.Enabled || button.Interactable);
        for (int i = 0; i < 120; i++) run.Host.Step();
        Assert.True(picture.Enabled && button.Interactable && !hidden.Enabled);
        Assert.Equal(["Badge"], part.Transform.Children.Select(child => child.Object.Name));
        SceneObject.Destroy(page);
    }

    [Fact]
    public void TheBrawlButtonGreetsWhenThePlayerSeesIt()
    {
        using var game = new PlayedGame();
        game.Reopen(1);
        Image? icon = null;
        game.Run.Wait(() => (icon = SceneObject.Find("BrawlBtn/Icon")?.GetComponent<Image>()) is { Transform.LocalScale.X: > 1 }, 20);
        Assert.True(icon!.Enabled);
    }
}
