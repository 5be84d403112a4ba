using System.Numerics;
using Engine;
using Xunit;

/// <summary>What the player sees through the telescope of his rifle, the Longneedle.</summary>
public sealed class SightTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    BattleWorldView ShootThroughSight()
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(1004001);
        var view = _game.StartDuel().BattleView;
        FakePointer.Down(new Vector2(270, 480));
        _game.Run.Wait(() => view.SelfWeaponData!.shot.bulletShooted == 2, 10);   // at the first shot the sight has only just appeared
        return view;
    }

    static void AimAt(BattleWorldView view, Vector2 place)
    {
        view.AimCenterView!.SetWorldPosition(place, view.UICamera, view.FirstPersonCamera);
        view.FirstPersonCamera.Transform.Position = new(place, view.FirstPersonCamera.Transform.Position.Z);
    }

    [Fact]
    public void WhoAimsAtTheBeltSeesHisFaceAndFeet()
    {
        var view = ShootThroughSight();
        var opponent = (BattlePlayerView)view.TargetLayer.FindTargetView(view.World.EnemyPlayerElemInsId)!;
        var (foot, brow) = (new Vector2(opponent.Transform.Position.X, opponent.Transform.Position.Y), opponent.Face.High);
        AimAt(view, (foot + brow) / 2);
        _game.Run.Host.Step();
        Assert.False(view.HudCanvas.m_Sight.Darkens(new(brow, brow)));
        Assert.False(view.HudCanvas.m_Sight.Darkens(new(foot, foot)));
    }

    /// <summary>
    /// A player who drags to the screen's edge has to set his finger down anew. The rifle's sight must stay meanwhile, or the screen would turn
    /// bright and dark again.
    /// </summary>
    [Theory]
    [InlineData(0), InlineData(0.6f), InlineData(1.5f)]
    public void AFingerThatIsSetDownAnewStaysAtTheGlass(float afterShot)
    {
        var view = ShootThroughSight();
        _game.Play(afterShot);
        FakePointer.Up();
        _game.Run.Host.Step();
        _game.Run.Host.Step();
        FakePointer.Down(new Vector2(270, 480));
        for (int i = 0; i < 60; i++)
        {
            _game.Run.Host.Step();
            Assert.True(view.HudCanvas.m_Sight.Object.ActiveInHierarchy, $"gone at {i}: {view.Zoom}");
        }
    }

    /// <summary>
    /// While the player clicks again and again, the rifle's sight must stay. Otherwise the screen would change between street and sight with each
    /// click.
    /// </summary>
    [Fact]
    public void WhoClicksAgainAndAgainLeavesTheGlassOnceWhenHeStops()
    {
        var view = ShootThroughSight();
        List<bool> seen = [];
        for (int click = 0; click < 4; click++)
        {
            FakePointer.Up();
            Watch(0.6f);
            FakePointer.Down(new Vector2(270, 480));
            Watch(0.1f);
        }
        Assert.DoesNotContain(false, seen);
        FakePointer.Up();
        Watch(1.5f);
        Assert.Equal(seen.OrderDescending(), seen);
        Assert.False(seen[^1]);

        void Watch(float seconds)
        {
            for (float end = Time.Now + seconds; Time.Now < end; _game.Run.Host.Step()) seen.Add(view.HudCanvas.m_Sight.Object.ActiveInHierarchy);
        }
    }

    /// <summary>
    /// Through the rifle's sight, the damage number must be seen beside the opponent's face. Above the face the clock could cover it, and below the
    /// face the rifle, which comes back when the finger is lifted.
    /// </summary>
    [Theory]
    [InlineData(-0.6f), InlineData(0), InlineData(0.6f)]
    public void OnesHitsAreReadBesideHisFace(float aside)
    {
        const float air = 0.2f;   // the number's box has some free space around the digits
        var view = ShootThroughSight();
        var opponent = (BattlePlayerView)view.TargetLayer.FindTargetView(view.World.EnemyPlayerElemInsId)!;
        Follow(0.05f);
        var number = Hit(view);
        AssertIsBesideFace();
        FakePointer.Up();
        Follow(0.6f);
        AssertIsBesideFace();

        // Measured from the face, not from the crosshair, because an opponent who stands nearer to the player has a larger face.
        void AssertIsBesideFace()
        {
            var (chin, brow) = opponent.Face;
            Assert.InRange(number.Box.Middle.Y, chin.Y, brow.Y + 0.5f);
            Assert.InRange(MathF.Max(number.Box.Low.X - brow.X, chin.X - number.Box.High.X), -air, 2 * air);
        }

        void Follow(float seconds)
        {
            for (float end = Time.Now + seconds; Time.Now < end; _game.Run.Host.Step())
                AimAt(view, new(opponent.Transform.Position.X + aside, opponent.m_HeadPoint!.Position.Y - 1.4f));
        }
    }

    /// <summary>The damage number stays on its side of the opponent, even if he runs to the edge of the screen there.</summary>
    [Fact]
    public void AHitStaysOnItsSideOfHim()
    {
        var view = ShootThroughSight();
        var opponent = (BattlePlayerView)view.TargetLayer.FindTargetView(view.World.EnemyPlayerElemInsId)!;
        Look(0);
        var number = Hit(view);
        int side = Side();
        for (int i = 0; i < 30; i++)
        {
            Look(-side * i * 0.05f);
            Assert.Equal(side, Side());
        }

        int Side() => MathF.Sign(number.Box.Low.X + number.Box.High.X - opponent.Face.Low.X - opponent.Face.High.X);
        void Look(float aside)
        {
            AimAt(view, new(opponent.Transform.Position.X + aside, opponent.m_HeadPoint!.Position.Y - 1.4f));
            _game.Run.Host.Step();
        }
    }

    static BattleDamageNumberScene Hit(BattleWorldView view)
    {
        view.DropSigns();
        var bar = view.HudCanvas.FindTargetHpBar(view.World.EnemyPlayerElemInsId)!;
        view.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", bar.Transform, 35, headShot: false, shooter: view.World.SelfPlayerElemInsId);
        return view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Single(static number => number.Transform.WorldScale.X > 0);
    }

    /// <summary>The flash of a shot must be seen low in the rifle's sight, because the barrel is below the screen.</summary>
    [Fact]
    public void TheShotFlashesLowInTheGlass()
    {
        var view = ShootThroughSight();
        var flash = view.FirstPersonLayer.GetComponentsInChildren<SpriteRenderer>().Single(static shown => shown.Object.Name.StartsWith("Flash", StringComparison.Ordinal));
        var at = view.FixedCamera.WorldToScreen(flash.Transform.Position);
        var glass = view.FirstPersonCamera.WorldToScreen(view.HudCanvas.m_Sight.Transform.Position);
        Assert.InRange(at.Y, 150, glass.Y - 150);
        Assert.InRange(at.X, glass.X, 500);
    }

    [Fact]
    public void NoDronesBarShinesInTheNightAroundTheGlass()
    {
        var view = ShootThroughSight();
        var drone = _game.SendRivalDrone(view);
        Assert.InRange(StrengthWhenAimedBelow(0), 0.3f, 1);
        Assert.InRange(StrengthWhenAimedBelow(4.5f), 0, 0.05f);
        Assert.InRange(StrengthWhenAimedBelow(3.7f), 0, 0.05f);   // the gun's sight still shows part of the drone, but not its bar

        float StrengthWhenAimedBelow(float way)
        {
            for (int i = 0; i < 30; i++)
            {
                AimAt(view, drone.Figure.Middle - new Vector2(0, way));
                view.LateUpdate();
            }
            return view.HudCanvas.FindTargetHpBar(drone.elemInsId)!.Strength;
        }
    }

    /// <summary>
    /// After the last shot the rifle's sight must disappear only once, without showing the bare street in between. The bullet must be seen soon,
    /// though the gun is below the screen.
    /// </summary>
    [Fact]
    public void WithTheLastShotThePlayerLeavesTheGlassOnceAndSeesHisBullet()
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(1004001);
        var fight = _game.StartDuel();
        var (view, model) = (fight.BattleView, fight.BattleModel);
        model.GetPlayer(model.SelfUserId)!.drones = null;
        var health = model.GetPlayer(model.EnemyUserId)!.elem.health;
        health.cur = health.max = 1;
        var (camera, glass) = (view.FirstPersonCamera, view.HudCanvas.m_Sight.Object);
        _game.Shoot(() =>
        {
            if (camera.GetComponent<QOAnimator>()!.StateName == "CameraSlowMotionRifle") return true;
            App.GameUIManager.ShowToast("It's full already.");
            return false;
        });
        Assert.False(App.GameUIManager.ShowsToast);
        Assert.True(glass.ActiveInHierarchy);
        List<bool> seen = [];
        BulletFlight? flight = null;
        for (int i = 0; i < 60; i++)
        {
            _game.Run.Host.Step();
            seen.Add(glass.ActiveInHierarchy);
            flight ??= camera.GetComponentsInChildren<BulletFlight>().FirstOrDefault();
            if (i < 20) continue;
            var at = camera.WorldToScreen(flight!.Bullet.Transform.Position);
            Assert.True(at.Y >= 0 && at.X >= 0, $"the bullet is at {at}");
        }
        Assert.Equal(seen.OrderDescending(), seen);
        Assert.False(seen[^1]);
    }
}
