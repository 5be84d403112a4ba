using System.Numerics;
using Engine;
using Kx.Battle;
using Xunit;

/// <summary>Where a duel's effects appear, and when they are gone.</summary>
public sealed class EffectTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Shells are used again after two seconds. Those must fly from the gun, too.</summary>
    [Fact]
    public void EveryEmptyShellFliesFromTheGun()
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(1002001);
        var view = _game.StartEndlessDuel().BattleView;
        var (flying, shells) = (new HashSet<SceneObject>(), 0);
        _game.Shoot(() =>
        {
            var seen = view.EffectLayer1.Children.Where(effect => effect.Object is { Name: "Shell", ActiveSelf: true }).ToList();
            foreach (var shell in seen.Where(shell => !flying.Contains(shell.Object)))
            {
                float far = Vector3.Distance(shell.Position, view.WeaponView!.ShellPoint.Position);
                if (shells++ > 0) Assert.InRange(far, 0, 1);   // for the first shot the gun is still being raised
            }
            flying = [.. seen.Select(shell => shell.Object)];
            return shells > 20;
        });
    }

    /// <summary>Nothing would end an effect that begins after the deciding blow. It would lie over the result's page.</summary>
    [Fact]
    public void APotionThatComesTooLateIsNotShown()
    {
        var fight = _game.StartDuel();
        var potion = new BattleViewActionElemBuffEvent
        {
            elemInsId = fight.BattleModel.SelfPlayerElemInsId, buffLogicId = BattleBuffId.AttackUp, buffEvent = BuffEventType.Added, buffInsId = 1000,
        };
        int Effects() => App.GameUIManager.BgFXLayer.Children.Count(effect => effect.Object.Name == "AtkUp");
        fight.BattleView.HandleViewAction(potion);
        Assert.Equal(1, Effects());
        fight.BattleView.ClearSight();
        fight.BattleModel.Result.resultType = BattleResultType.Win;
        fight.BattleView.HandleViewAction(potion);
        Assert.Equal(0, Effects());
    }
}
