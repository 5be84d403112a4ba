using System.Text.RegularExpressions;
using Engine;
using Xunit;

public sealed class PressedTests
{
    /// <summary>
    /// A button's own picture is often invisible and only catches the finger. Tinting it shows nothing, so such a button must shrink or change its
    /// picture while it's pressed. Buttons that cover the whole page are left out, because there the player taps the page.
    /// </summary>
    [Fact]
    public void EveryVisibleButtonAnswersTheFingerBeforeItIsReleased()
    {
        using var game = new PlayedGame();
        var canvas = SceneObject.Find("Canvas")!.Rect;
        string map = File.ReadAllText(Directory.GetFiles(Path.Combine(PlayedGame.Package, "Android"), "*.ResMap.xml")[0]);
        var mute = new List<string>();
        foreach (Match match in Regex.Matches(map, "Res=\"([^\"]+\\.prefab)\""))
        {
            string path = match.Groups[1].Value;
            if (path.Contains("/Scenes/") || Assets.Load<Template>(path) is not { Root.Transform: UiRect } template) continue;
            var page = template.Instantiate(canvas);
            mute.AddRange(page.GetComponentsInChildren<Selectable>(includeInactive: true)
                .Where(button => button is Button or Toggle && button.Rect.Height < canvas.Height && !Answers(button)
                    && button.GetComponentsInChildren<Graphic>(includeInactive: true).Exists(IsSeen))
                .Select(button => $"{path}: {button.Object.Name}"));
            SceneObject.Destroy(page);
        }
        game.Run.Errors.Clear();   // pages log errors when they are opened without their data
        Assert.True(mute.Count == 0, string.Join("\n", mute));
    }

    [Fact]
    public void AnotherMouseButtonTakesNoClickAway()
    {
        const int right = -2;
        using var run = new GameRun();
        var canvas = new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>();
        var place = new SceneObject("Ok", canvas.Transform, ui: true);
        place.AddComponent<Image>();
        int clicks = 0;
        place.AddComponent<QOButton>().Click.Add(() => clicks++);
        run.Host.PointerDown("Ok");
        run.Step();
        FakePointer.Down("Ok", right);
        FakePointer.Up(right);
        run.Step();
        run.Host.PointerUp();
        run.Step();
        Assert.Equal(1, clicks);
    }

    static bool Answers(Selectable button) =>
        button.PressedScale != 1 || button.PressedSprite != null || (button.Target ?? button.GetComponent<Graphic>()) is { } target && IsSeen(target);

    static bool IsSeen(Graphic graphic) => graphic.Color.A > 0;
}
