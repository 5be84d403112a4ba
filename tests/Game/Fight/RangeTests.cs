using Engine;
using Kx.Battle;
using Xunit;

public sealed class RangeTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Ducks, moth, stand: each comes, moves, is hit and goes without a line in the log.</summary>
    [Fact]
    public void EverybodyOfTheRangeIsSeen()
    {
        _game.Click("PvEBtn");
        _game.Click("BtnFire");
        _game.Run.Wait(() => PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 30);
        var fight = PlayedGame.Fight!;
        HashSet<string> seen = [];
        _game.Run.Wait(() =>
        {
            foreach (var element in fight.BattleModel.m_Elements)
                if (fight.BattleView.TargetLayer.FindTargetView(element.insId) is { } view) seen.Add(view.GetType().Name);
            return fight.FightStatus != FightStatus.kFighting;
        }, 90);
        Assert.Superset(new HashSet<string>
        {
            "BattlePlayerView", "BattleDogfaceView", "BattleOpterisView", "BattleEffectBallView", "BattleBarrierView",
            "BattleTherapyTowerView",
        }, seen);
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
    }

    /// <summary>A second clock for a prop, that only listens.</summary>
    [Fact]
    public void APropsClockFollowsItsPlace()
    {
        var fight = _game.StartDuel();
        TvOptions.Current.PropClocks();
        var clock = SceneObject.Find("PropBtn_1")!.Transform.Find("Clock")!.Object.GetComponent<BattlePropBtnStatus>()!;
        var prop = fight.BattleView.SelfElemData!.carryProps![0]!;
        _game.Run.Wait(() => prop.status == BattlePropStatus.Idle && clock.Status != BattlePropStatus.CountDown, 20);
        fight.BattleView.OnClickUseProp(0);
        _game.Run.Wait(() => clock.Status == BattlePropStatus.CountDown || fight.FightStatus != FightStatus.kFighting, 20);
        Assert.Equal((BattlePropStatus.CountDown, BattlePropStatus.CountDown), (clock.Status, prop.status));
        _game.Play(1.5f);
        Assert.InRange(clock.m_Clock.FillAmount, 0.01f, 0.99f);
    }
}
