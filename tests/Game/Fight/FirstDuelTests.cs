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

    /// <summary>
    /// A player whose finger is down before the guide comes needn't lift it. He has time to read, and then fires where he has aimed before, although the
    /// finger has moved while the fight stood still.
    /// </summary>
    [Fact]
    public void WhoHoldsAlreadyFiresWhenHeHasRead()
    {
        using var game = new PlayedGame(veteran: false);
        var view = game.StartDuel().BattleView;
        FakePointer.Down(new Vector2(270, 300));
        game.WaitFor("ScreenButton");
        float aim = view.FirstPersonCamera.Transform.LocalPosition.X;
        game.Play(2);
        FakePointer.Move(new Vector2(400, 300));
        Assert.NotNull(App.GuideManager.GuideUI);
        game.Play(3);
        Assert.InRange(view.SelfWeaponData!.shot.bulletShooted, 1, 9);
        Assert.Equal(aim, view.FirstPersonCamera.Transform.LocalPosition.X, 0.3f);
        FakePointer.Up();
    }
}
