using Engine;
using Xunit;

public sealed class NewsTests
{
    /// <summary>
    /// The lobby's report of other players' duels stays long enough to be read. It hides when a page, a speech bubble or a toast needs the place.
    /// </summary>
    [Fact]
    public void NewsOfOtherDuelsStandUntilTheyAreReadUnlessSomethingNeedsThePlace()
    {
        using var game = new PlayedGame(veteran: false);
        var board = SceneObject.Find("News/Board")!.GetComponent<CanvasGroup>()!;
        string Text() => board.GetComponentsInChildren<ChatScreenCell>().Single().m_TextOutline.Text;
        game.Run.Wait(() => board.Alpha == 1);
        string first = Text();
        game.Play(5);
        Assert.Equal((1, first), (board.Alpha, Text()));
        game.Run.Wait(() => board.Alpha == 0);
        game.Run.Wait(() => board.Alpha == 1);
        Assert.NotEqual(first, Text());

        foreach (string button in new[] { "RankBtn", "TabGear", "TaskBtn" })
        {
            game.Click(button);
            game.Play(0.5f);
            Assert.Equal(0, board.Alpha);
            if (button == "TaskBtn") game.Click("BtnQuit");
            game.Run.Wait(() => board.Alpha == 1);
        }
    }
}
