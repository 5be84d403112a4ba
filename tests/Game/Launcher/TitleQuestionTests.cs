using Engine;
using Xunit;

public sealed class TitleQuestionTests
{
    /// <summary>
    /// The launcher's new question must stay, although the one before is still closing. If the old one hid it, nobody could answer.
    /// </summary>
    [Fact]
    public void AQuestionStaysWhenTheOneBeforeWasJustAnswered()
    {
        using var game = new PlayedGame();
        game.Reopen(10, signsIn: false);
        game.StopServers();
        game.WaitFor("BtnConfirm");
        game.Play(1);
        FakePointer.Down("BtnConfirm");
        game.Play(0.05f);
        FakePointer.Up();
        game.Play(0.05f);
        App.EventManager.Fire("GE:GameUpdate");
        game.Play(2);
        Assert.NotNull(FakePointer.Find("BtnConfirm"));
        game.Run.Errors.Clear();
    }
}
