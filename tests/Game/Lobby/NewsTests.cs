using Engine;
using Xunit;

public sealed class NewsTests
{
    /// <summary>The board comes with a line that can be read. A long text isn't over when the next one is due.</summary>
    [Fact]
    public void NewsOfOtherDuelsFollowOneAnotherOnOneLine()
    {
        using var game = new PlayedGame();
        var line = SceneObject.FindComponents<ChatScreen>().Single();
        var board = line.m_Board.GetComponent<CanvasGroup>()!;
        game.Run.Wait(() => board.Alpha > 0);
        Assert.InRange(line.GetComponentsInChildren<ChatScreenCell>().Single().Transform.LocalPosition.X, -250, -200);
        int most = 0;
        for (int second = 0; second < 60; second++)
        {
            game.Play(1);
            var texts = line.GetComponentsInChildren<ChatScreenCell>().OrderBy(text => text.Transform.LocalPosition.X).ToArray();
            most = Math.Max(most, texts.Length);
            Assert.All(texts, text => Assert.Equal(0, text.Transform.LocalPosition.Y));
            Assert.All(texts.Zip(texts.Skip(1)), pair => Assert.True(pair.First.Transform.LocalPosition.X + pair.First.Rect.Width < pair.Second.Transform.LocalPosition.X));
        }
        Assert.InRange(most, 2, 9);
        // Beside a page a scrap of the board would be left.
        game.Run.Wait(() => board.Alpha == 1);
        game.Click("TaskBtn");
        game.Play(1);
        Assert.Equal(0, board.Alpha);
        game.Click("BtnQuit");
        game.Run.Wait(() => board.Alpha == 1);
    }
}
