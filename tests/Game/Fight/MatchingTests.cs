using Engine;
using Xunit;

public sealed class MatchingTests
{
    /// <summary>Beginners meet machines, after a while that looks like a search.</summary>
    [Fact]
    public void ABeginnerCanCallOffTheSearch()
    {
        using var game = new PlayedGame(veteran: false);
        game.Click("FightBtn");
        game.Click("BtnBack");
        game.WaitFor("FightBtn");
        Assert.Null(PlayedGame.Fight);
        game.Play(6);
        Assert.NotNull(FakePointer.Find("FightBtn"));
    }
}
