using System.Numerics;
using Engine;
using Xunit;

public sealed class FirstDuelTests
{
    /// <summary>The guide tells a new player to hold his finger down. That must be enough to fire.</summary>
    [Fact]
    public void WhoHoldsAsHeIsToldFires()
    {
        using var game = new PlayedGame(veteran: false);
        var fight = game.StartDuel();
        game.WaitFor("ScreenButton");
        game.Play(1);
        FakePointer.Down(new Vector2(270, 300));
        game.Run.Wait(() => fight.BattleView.SelfWeaponData!.shot.bulletShooted > 0, 4);
        FakePointer.Up();
    }
}
