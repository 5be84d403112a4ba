using Engine;
using Xunit;

public sealed class NewsTests
{
    /// <summary>
    /// News of other duels can be read to its end. When a page, a bubble or a toast comes, the news hides, because only a part would be seen.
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
