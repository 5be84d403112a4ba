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

    /// <summary>Where that is, is found out from the place's picture.</summary>
    [Fact]
    public void ABulletThatMissesRaisesDustFromTheGroundButNotFromTheSky()
    {
        var place = _game.StartDuel().BattleView.BackgroundView;
        Assert.True(place.CheckHitSmokeHoleBox(new(0, 3)));
        Assert.False(place.CheckHitSmokeHoleBox(new(0, 12)));
        Assert.False(place.CheckHitSmokeHoleBox(new(0, 40)));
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

    /// <summary>
    /// Of a player who was away for two seconds, all wounds would bleed at once. He sees only the last ones, but his health counts all of them.
    /// </summary>
    [Fact]
    public void OldWoundsDoNotBleedWhenThePlayerComesBack()
    {
        var fight = _game.StartDuel();
        var (world, view) = (fight.BattleModel, fight.BattleView);
        var health = view.SelfElemData!.health;
        bool Bleeds(int framesAgo)
        {
            view.ClearSight();
            health.cur -= 10;
            world.LatestFrameId = world.FrameId + framesAgo;
            world.AddViewAction(new BattleViewActionElemOnBombHit
            {
                elemInsId = world.SelfPlayerElemInsId, elemSide = world.SelfSide, damage = 10, hpCur = health.cur, hpMax = health.max,
            });
            view.HandleViewActions();
            view.EndFrames();
            Assert.Equal($"{health.cur}", view.MainUi!.GetComponentInChildren<BattleSelfHealthBar>()!.TxtHpCount.Text);
            return App.GameUIManager.BgFXLayer.Children.Any(effect => effect.Object.Name == "Blood");
        }
        Assert.Equal((true, false), (Bleeds(0), Bleeds(30)));
    }

    /// <summary>The opponent's drones are seen beside him, so that they don't hide his face. In the rules they are elsewhere.</summary>
    [Fact]
    public void TheBulletOfTheOwnDroneIsSeenToHitItsTarget()
    {
        var fight = _game.StartEndlessDuel();
        var (world, view) = (fight.BattleModel, fight.BattleView);
        var own = world.GetPlayer(world.SelfUserId)!.drones!;
        _game.Run.Wait(() => own.Exists(drone => view.World.GetElement(drone.elemInsId) != null), 30);
        var target = _game.SendRivalDrone(view);
        target.PlayerData.health.cur = target.PlayerData.health.max = 50_000;
        int shooter = own.Find(drone => world.GetElement(drone.elemInsId) != null)!.elemInsId;
        for (int i = 0; i < 8; i++)
        {
            var place = target.PlayerData.transform3D;
            var middle = place.posView + new Vector2(0, place.height / 2);
            view.HandleViewAction(new BattleViewActionElemOnHitBullet
            {
                srcElemInsId = shooter, srcElemSide = world.SelfSide, aimCenter = middle, worldPos = middle,
                elemOnHitInfos = { [target.elemInsId] = new() { damage = 1, hpCur = 10, hpMax = 20 } },
            });
            _game.Play(0.32f);
            var (low, high) = target.Figure;
            Assert.Contains(view.EffectLayer0.Children.Where(effect => effect.Object.Name == "DroneTrail").Select(trail => new Vector2(trail.Position.X, trail.Position.Y)),
                at => Vector2.Distance(Vector2.Clamp(at, low, high), at) < 0.3f);
            _game.Play(0.4f);
        }
    }
}
