using Engine;
using Xunit;

public sealed class TitleQuestionTests
{
    /// <summary>Otherwise the question before, which is still closing, hides the new one, and nobody can answer it.</summary>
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
