using System.Globalization;
using System.Numerics;
using Engine;
using Kx.Battle;
using Xunit;

/// <summary>What the page over a duel shows, measured against the screen and the street.</summary>
public sealed class HudTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    static (Vector3 Low, Vector3 High) Corners(UiRect rect)
    {
        var corners = new Vector3[4];
        rect.GetWorldCorners(corners);
        return (corners[0], corners[2]);
    }

    static bool LieOnEachOther(StreetBox one, StreetBox other)
    {
        const float air = 0.13f;   // boxes may overlap by this much, because letters don't fill the height of their line
        return one.Low.X < other.High.X - air && one.High.X > other.Low.X + air && one.Low.Y < other.High.Y - air && one.High.Y > other.Low.Y + air;
    }

    static float WidthOf(UiRect rect) => Corners(rect).High.X - Corners(rect).Low.X;

    [Fact]
    public void ABombsRingIsAsWideAsItsReach()
    {
        const float range = 150;
        var view = _game.StartDuel().BattleView;
        var page = view.MainUi!;
        view.ShowBombRange(range);
        Assert.Equal(2 * range / page.Rect.Width, WidthOf(page.RangeShow) / WidthOf(page.Rect), 0.01f);
        view.HideBombRange();
        Assert.Equal(2 * range / BattleWorldConfig.PixelsPerUnit, WidthOf(page.RangeShow), 0.01f);
        Assert.NotNull(page.RangeShow.Object.GetComponentInParent<Canvas>());   // the ring is drawn only on a canvas
        _game.Play(1);
        Assert.Same(page.Transform, page.RangeShow.Parent);
    }

    /// <summary>However near a gun's sight brings the opponent, his health bar stays below the clock, and his tips stay on the screen.</summary>
    [Fact]
    public void TheOpponentsBarStaysBelowTheClockAndHisTipsOnTheScreen()
    {
        var fight = _game.StartDuel();
        var (view, world) = (fight.BattleView, fight.BattleModel);
        var page = view.MainUi!;
        view.SelfWeaponData!.aim ??= new();
        view.SelfWeaponData.aim.sightRatioCur = 400;
        _game.Play(0.1f);
        var bar = view.HudCanvas.FindTargetHpBar(world.EnemyPlayerElemInsId)!;
        Vector2 OnScreen(Vector3 at) => view.FirstPersonCamera.WorldToScreen(at);
        Assert.True(OnScreen(Corners(bar.Rect).High).Y <= view.UICamera.WorldToScreen(page.TopEdge).Y);
        view.FirstPersonCamera.Transform.LocalPosition += new Vector3(2.5f, 0, 0);
        _game.Play(0.02f);
        Assert.True(OnScreen(Corners(bar.Rect).Low).X >= 0, "looking aside takes the bar off the screen");
        var (low, high) = Corners(page.m_EnemyBuffTip!.Rect);
        Assert.InRange(low.X, Corners(page.Rect).Low.X - 0.01f, Corners(page.Rect).High.X);
        Assert.InRange(high.X, Corners(page.Rect).Low.X, Corners(page.Rect).High.X + 0.01f);
    }

    [Fact]
    public void TheMagazineIsFullWhenTheGunIsReady()
    {
        var fight = _game.StartDuel();
        var gun = fight.BattleView.SelfWeaponData!;
        var magazine = fight.BattleView.MainUi!.BulletBar.GetComponent<BattleSelfAmmoBar>()!;
        _game.Play(4);
        gun.shot.bulletLeft = 0;
        fight.BattleView.MainUi.RefreshBullets(0, gun.shot.bulletMax, false, false);
        _game.Run.Wait(() => gun.IsReloading, 5);
        List<int> shown = [];
        _game.Run.Wait(() =>
        {
            if (gun.IsReloading) shown.Add(magazine.Bullet);
            return !gun.IsReloading;
        }, 5);
        _game.Play(0.1f);
        Assert.Equal(Enumerable.Range(0, gun.shot.bulletMax + 1), shown.Append(magazine.Bullet).Distinct());
        Assert.True(shown.Count(count => count == gun.shot.bulletMax) < 5, "a full magazine doesn't fire");
    }

    /// <summary>
    /// A guide stops the fight while the player reads, and a short absence lets it catch up. The page must still tell when the gun is loaded and when
    /// the drones come.
    /// </summary>
    [Fact]
    public void WaitingTimesGoWithTheFight()
    {
        var fight = _game.StartDuel();
        var (model, page) = (fight.BattleModel, fight.BattleView.MainUi!);
        fight.BattleView.SelfWeaponData!.shot.bulletLeft = 0;
        _game.Run.Wait(() => page.ShowsReload, 5);
        string reload = page.m_ReloadClip.m_TxtCountdown.Text;
        fight.FightPause();
        _game.Play(3);
        Assert.Equal(reload, page.m_ReloadClip.m_TxtCountdown.Text);
        fight.FightResume();
        ExpectDrones();
        int frame = model.FrameId;
        App.TimeManager.HttpSerMilliTimeStamp += 2000;
        App.TimeManager.OnApplicationResume();
        ExpectDrones();
        Assert.True(model.FrameId > frame + 30);

        void ExpectDrones()
        {
            _game.Play(0.1f);
            var waiting = model.GetPlayer(model.SelfUserId)!.drones!.FindAll(drone => drone.LifeStep == ElemLifeStep.WaitSpawn);
            Assert.NotEmpty(waiting);
            foreach (var drone in waiting)
                Assert.Equal($"{(drone.LifeStepEndFrame - model.FrameId) * BattleModel.m_LogicFrameTime / 1000}", page.Drones[drone.carryIndex].m_TxtTime.Text);
        }
    }

    /// <summary>
    /// The magazine is hidden between the rounds of a brawl. When it comes back, it first shows the bullets that were left, and then fills up.
    /// </summary>
    [Fact]
    public void AMagazineThatWasHiddenHoldsWhatWasLeft()
    {
        var page = _game.StartDuel().BattleView.MainUi!;
        var magazine = page.BulletBar.GetComponent<BattleSelfAmmoBar>()!;
        _game.Play(4);
        int full = magazine.BulletMax;
        int Lit() => magazine.itemLayer.Transform.Object.GetComponentsInChildren<AlterableImage>().Count(round => round.GetComponent<Image>()!.Color.A > 0);
        page.RefreshBullets(full - 1, full, false, false);
        page.RefreshBullets(full - 2, full, false, false);
        _game.Play(0.5f);
        page.BulletBarActive(false);
        _game.Play(0.1f);
        page.BulletBarActive(true);
        _game.Play(0.1f);
        Assert.Equal((full - 2, (full - 2).ToString(CultureInfo.InvariantCulture)), (Lit(), magazine.TxtBulletCount.Text));
        magazine.Refill();
        _game.Play(0.5f);
        Assert.Equal((full, full.ToString(CultureInfo.InvariantCulture)), (Lit(), magazine.TxtBulletCount.Text));

        page.RefreshBullets(full, full, false, true);
        page.RefreshBullets(full - 1, full, false, false);   // a finger that is down from the start fires before the magazine has filled up
        _game.Play(0.5f);
        Assert.Equal(full - 1, Lit());
    }

    /// <summary>A reload by hand must show "Reloading", also if the player presses the key while the gun reloads by itself.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void ReloadingByHandShowsThatTheGunIsLoaded(bool takesOver)
    {
        var fight = _game.StartEndlessDuel();
        var (gun, page) = (fight.BattleView.SelfWeaponData!, fight.BattleView.MainUi!);
        _game.Play(4);
        if (takesOver) gun.shot.bulletLeft = 0;
        else gun.shot.bulletShooted = 2;   // against a person, the hits of the last shots aren't known yet
        if (takesOver) _game.Run.Wait(() => page.ShowsReload, 5);
        float before = page.m_ReloadClip.m_BarCountdown.Value;
        fight.BattleView.OnClickUseProp(BattleMainUI.ReloadProp);
        _game.Run.Wait(() => gun.reload!.step == BattleShotReload.EStep.ManualReloading, 5);
        _game.Play(0.2f);
        Assert.Equal((true, "Reloading"), (page.ShowsReload, page.toast.m_TxtContent[0].Text));
        if (takesOver) Assert.InRange(page.m_ReloadClip.m_BarCountdown.Value, 0.1f, before);
        _game.Run.Wait(() => !gun.IsReloading, 5);
        _game.Play(0.1f);
        Assert.Equal((false, "Hold to aim and fire"), (page.ShowsReload, page.toast.m_TxtContent[0].Text));
    }

    /// <summary>A slot without a skill isn't seen, so a finger there is meant to aim.</summary>
    [Fact]
    public void WhereASkillCouldBeOneAims()
    {
        _game.ComeBack("""{ "user": { "propSidList": [null, null, null] }, "skillSets": [[0, 0, 0], [], [], [], []] }""");
        var fight = _game.StartDuel();
        Assert.Equal(3, fight.BattleView.MainUi!.PropBtns.Count);
        foreach (var button in fight.BattleView.MainUi.PropBtns)
        {
            FakePointer.Down(FakePointer.PlaceOf(button.Object)!.Value);
            _game.Play(0.1f);
            Assert.True(SceneObject.FindComponents<ShootInputJoystick>().Single().isPressed);
            FakePointer.Up();
            _game.Play(0.1f);
        }
    }

    /// <summary>A button's count-down must not begin with the "0.0" at which its last one ended.</summary>
    [Fact]
    public void AButtonsCountDownBeginsWithItsOwnSeconds()
    {
        var fight = _game.StartEndlessDuel();
        var button = fight.BattleView.MainUi!.DodgePropBtn;
        var waiting = button.Transform.Find("Waiting")!.Object;
        _game.Run.Wait(() => button.Prop!.status == BattlePropStatus.Idle, 10);
        _game.Run.Wait(() => !waiting.ActiveInHierarchy, 1);
        fight.BattleView.OnClickUseProp(BattleMainUI.DodgeProp);
        _game.Run.Wait(() => waiting.ActiveInHierarchy, 10);
        Assert.DoesNotContain('.', button.m_CDLabel.Text);
        Assert.InRange(button.m_PgrsCd.FillAmount, 0, 0.1f);
    }

    /// <summary>Who holds the space bar down when a bomb comes must not dodge only when he lets go.</summary>
    [Fact]
    public void TheDodgeKeyActsAsSoonAsItGoesDown()
    {
        var fight = _game.StartEndlessDuel();
        var dodge = fight.BattleView.MainUi!.DodgePropBtn.Prop!;
        _game.Run.Wait(() => dodge.status == BattlePropStatus.Idle, 10);
        FakePointer.Key("Space", down: true);
        _game.Run.Wait(() => dodge.status != BattlePropStatus.Idle, 1);
    }

    /// <summary>A drone that destroys itself still has health, but its bar must be empty.</summary>
    [Fact]
    public void ADroneThatEndsByItselfHasNoHealthLeft()
    {
        var fight = _game.StartEndlessDuel();
        var world = fight.BattleModel;
        var player = world.GetPlayer(world.SelfUserId)!;
        var drone = player.drones![0];
        _game.Run.Wait(() => drone.LifeStep == ElemLifeStep.Live, 10);
        _game.Play(0.1f);
        var bar = fight.BattleView.MainUi!.Drones[drone.carryIndex].m_HpBar.Rect;
        Assert.True(bar.Width > 0);
        var own = world.GetElement(drone.elemInsId)!;
        world.OnElementDead(own, own, null);
        _game.Play(0.1f);
        Assert.Equal(0, bar.Width);
    }

    /// <summary>
    /// If the player presses the reload key when all bullets are in but the gun still closes, the game must not say that the gun is full.
    /// </summary>
    [Fact]
    public void TheReloadKeySaysNothingLateInAReload()
    {
        var fight = _game.StartEndlessDuel();
        _game.Play(4);
        var gun = fight.BattleView.SelfWeaponData!;
        gun.shot.bulletLeft = 0;
        _game.Run.Wait(() => gun.reload!.step == BattleShotReload.EStep.Backward, 8);
        fight.BattleView.OnClickUseProp(BattleMainUI.ReloadProp);
        Assert.False(SaysItIsFull());
        _game.Run.Wait(() => !gun.IsReloading, 5);
        fight.BattleView.OnClickUseProp(BattleMainUI.ReloadProp);
        _game.Run.Wait(SaysItIsFull, 1);
        _game.Play(0.5f);
        // The message covers the hint that says how to fire, because players read only one text at a time.
        var (said, hint) = (Corners(SceneObject.FindComponents<FloatBar>().Single().m_Bar!), Corners(fight.BattleView.MainUi!.toast.Rect));
        Assert.True(said.Low.X <= hint.Low.X && said.Low.Y <= hint.Low.Y && said.High.X >= hint.High.X && said.High.Y >= hint.High.Y, $"{said}, {hint}");

        static bool SaysItIsFull() => SceneObject.FindComponents<Label>().Any(label => label.Text == "It's full already.");
    }

    [Fact]
    public void NothingThatIsWornOnTheHeadReachesTheOpponentsBar()
    {
        var fight = _game.StartDuel();
        var bar = fight.BattleView.HudCanvas.FindTargetHpBar(fight.BattleModel.EnemyPlayerElemInsId)!;
        var opponent = (BattlePlayerView)fight.BattleView.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        var figure = opponent.m_Skeleton!;
        var worn = App.GameConfigManager.GetConfigObjList<TblClothPart>().Where(static part => part.type is ClothPartType.Hat or ClothPartType.Hair or ClothPartType.HeadDec);
        Assert.All(worn.ToList(), part =>
        {
            opponent.PlayerData.clothParts = [int.Parse(part.serverId, System.Globalization.CultureInfo.InvariantCulture)];
            opponent.SetPlayerData(opponent.PlayerData);
            fight.BattleView.HudCanvas.HpBarFollowTarget(bar, opponent);
            var (low, high) = bar.Box;
            for (float x = low.X; x < high.X; x += 0.05f)
            {
                var point = figure.Transform.ToLocal(new(x, low.Y, figure.Transform.Position.Z)) / figure.UnitSize;
                Assert.Null(figure.Player.Hit(new(point.X, point.Y)));
            }
        });
    }

    /// <summary>
    /// However near a sight brings the opponent, his bar keeps its width. It stays below the clock if his head is too high, and disappears when he
    /// leaves the screen.
    /// </summary>
    [Fact]
    public void ThroughASightTheOpponentsBarStaysOnHisHead()
    {
        var fight = _game.StartDuel();
        var (view, world) = (fight.BattleView, fight.BattleModel);
        var bar = view.HudCanvas.FindTargetHpBar(world.EnemyPlayerElemInsId)!;
        var opponent = (BattlePlayerView)view.TargetLayer.FindTargetView(world.EnemyPlayerElemInsId)!;
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        float scale = opponent.Transform.LocalScale.X, width = WidthOnScreen() / scale;
        view.SelfWeaponData!.aim ??= new();
        view.SelfWeaponData.aim.sightRatioCur = 300;

        LookAt(opponent.m_HeadPoint!.Position);
        Assert.Equal(width, WidthOnScreen() / opponent.Transform.LocalScale.X, 1f);
        Assert.Equal(opponent.HpBarPoint.Position.X, bar.Transform.Position.X, 0.3f);
        Assert.True(bar.Box.High.Y > opponent.Face.High.Y && bar.Box.Low.Y < opponent.Face.High.Y + 0.5f);

        LookAt(opponent.Transform.Position);
        var clock = view.UICamera.WorldToScreen(view.MainUi!.TopEdge);
        const float shake = 40;   // a tolerance in pixels, because the opponent's hits shake the street
        Assert.InRange(clock.Y - view.FirstPersonCamera.WorldToScreen(new(bar.Box.High, 0)).Y, -shake, 30 + shake);
        // The damage number has no room above the health bar, so it stands beside the bar, also when the aim moves.
        Hit(bar.Transform, 35);
        view.FirstPersonCamera.Transform.LocalPosition -= new Vector3(0.3f, 0, 0);
        _game.Play(0.1f);
        var number = Assert.Single(Numbers());
        Assert.False(LieOnEachOther(number.Box, bar.Box));

        // The damage number of a hit on a drone in front of the opponent stays clear of his face.
        Hit(opponent.m_HeadPoint, 7);
        Assert.False(LieOnEachOther(Numbers().Single(static number => number.m_TextDamage.Text == "-7").Box, opponent.Face));

        Assert.Equal(1, bar.Strength, 0.01f);
        view.SelfWeaponData.aim.sightRatioCur = 900;
        LookAt(new(opponent.Transform.Position.X > 0 ? -9 : 9, 0, 0), 0.5f);
        Assert.Equal(0, bar.Strength, 0.1f);

        float WidthOnScreen() => view.FirstPersonCamera.WorldToScreen(new(bar.Box.High, 0)).X - view.FirstPersonCamera.WorldToScreen(new(bar.Box.Low, 0)).X;
        List<BattleDamageNumberScene> Numbers() => view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>();
        void Hit(Transform at, int damage) => view.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", at, damage, headShot: false);
        void LookAt(Vector3 place, float seconds = 0.1f)
        {
            var camera = view.FirstPersonCamera.Transform;
            camera.Position = place with { Z = camera.Position.Z };
            _game.Play(seconds);
        }
    }

    [Fact]
    public void ScriptsAimAtTheOpponentsHeadWhereItIsSeen()
    {
        var fight = _game.StartDuel();
        _game.Play(0.5f);
        var opponent = (BattlePlayerView)fight.BattleView.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        var (place, (low, high)) = (SceneObject.Find("Head", onCanvases: false)!.Transform.Position, opponent.Face);
        Assert.True(place.X > low.X && place.X < high.X && place.Y > low.Y && place.Y < high.Y, $"{place} isn't in his face");
    }

    [Fact]
    public void TheGunGivesWayBeforeTheOpponentsFace()
    {
        var fight = _game.StartDuel();
        var view = fight.BattleView;
        _game.Play(0.5f);
        var opponent = (BattlePlayerView)view.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        float held = Hold(0);
        Assert.True(view.MuzzleOf(view.WeaponView!).X < opponent.Face.High.X);
        Assert.True(Hold(2.5f) < held - 1);
        Assert.True(view.MuzzleOf(view.WeaponView!).Y < opponent.Face.Low.Y);
        Assert.Equal(held, Hold(0), 0.3f);

        // Returns the gun's height while the player looks so far above the opponent's face.
        float Hold(float above)
        {
            var camera = view.FirstPersonCamera.Transform;
            camera.Position = new(opponent.Transform.Position.X - 1, opponent.m_HeadPoint!.Position.Y + above, camera.Position.Z);
            for (int i = 0; i < 100; i++) view.PlaceGun();
            return view.WeaponWrap.Position.Y;
        }
    }

    [Fact]
    public void TheSightsRingHasGoneBeforeTheRifleIsBack()
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(1004001);
        var view = _game.StartDuel().BattleView;
        var ring = WorldRoot.Instance.World!.Object.GetComponent<BattleView>()!.HudCanvas.m_Sight.Object;
        FakePointer.Down(new Vector2(270, 480));
        _game.Run.Wait(() => ring.ActiveInHierarchy, 10);
        FakePointer.Up();
        _game.Run.Wait(() =>
        {
            bool seen = view.FixedCamera.WorldToScreen(view.WeaponView!.FirePoint.Position).Y > 0;
            Assert.False(seen && ring.ActiveInHierarchy, $"both are seen at zoom {view.Zoom}");
            return seen;
        }, 5);
    }

    [Fact]
    public void OnesDronesAreFaintBeforeTheOpponent()
    {
        var fight = _game.StartDuel();
        var view = fight.BattleView;
        _game.Play(0.5f);
        var opponent = view.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        opponent.Transform.Position = opponent.Transform.Position with { X = -1 };   // with the opponent further right, the camera couldn't turn far enough
        Assert.InRange(With(-2.7f), 0.3f, 0.5f);
        Assert.InRange(With(0), 0.9f, 1);

        // Returns the opacity of the player's own drones when the opponent is so far from the middle of the screen.
        float With(float place)
        {
            for (int i = 0; i < 40; i++)
            {
                var camera = view.FirstPersonCamera.Transform;
                camera.Position = camera.Position with { X = opponent.Transform.Position.X - place * view.Zoom };
                _game.Run.Host.Step();
            }
            return view.MainUi!.m_DroneStrip.Alpha;
        }
    }

    /// <summary>The newest damage number replaces the one before. Only a great number stays when a small one follows.</summary>
    [Fact]
    public void ANewNumberTakesThePlaceOfTheOldOne()
    {
        var view = _game.StartDuel().BattleView;
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        var bar = view.HudCanvas.FindTargetHpBar(view.World.EnemyPlayerElemInsId)!;
        foreach (int damage in (int[])[31, 27, 3, 4])
            view.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", bar.Transform, damage, headShot: true);
        var numbers = view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Where(static number => number.Transform.WorldScale.X > 0);
        Assert.Equal(["-27", "-4"], numbers.Select(static number => number.m_TextDamage.Text).Order());
    }

    /// <summary>
    /// A bomb's damage number must be seen, although its object comes from a pool, where the last duel may have left it half hidden. The next shot
    /// must not replace the number at once.
    /// </summary>
    [Fact]
    public void ABombsNumberIsSeen()
    {
        var view = _game.StartDuel().BattleView;
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        var bar = view.HudCanvas.FindTargetHpBar(view.World.EnemyPlayerElemInsId)!;
        Hit(3, smaller: true);
        App.NodePool.Destroy(Numbers().Single().Object);
        Hit(48);
        Assert.True(Numbers().Single().m_Node.Object.ActiveInHierarchy);
        _game.Play(0.1f);
        Hit(20);
        Assert.Equal([20, 48], Numbers().Select(static number => number.Damage).Order());

        void Hit(int damage, bool smaller = false) =>
            view.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", bar.Transform, damage, headShot: true, smaller: smaller);
        IEnumerable<BattleDamageNumberScene> Numbers() =>
            view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Where(static number => number.Transform.WorldScale.X > 0);
    }

    /// <summary>
    /// Wherever the player looks, and however near a sight brings the opponent, health bar, tips and damage numbers above him must not cover each
    /// other.
    /// </summary>
    [Theory]
    [InlineData(100), InlineData(250)]
    public void AboveTheOpponentEverythingHasAPlaceOfItsOwn(int sight)
    {
        var view = _game.StartDuel().BattleView;
        SceneObject.Destroy(view.Rig.GetComponent<Animator>()!);   // stops the shaking by hits, which moves the street, but not the page
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        var bar = view.HudCanvas.FindTargetHpBar(view.World.EnemyPlayerElemInsId)!;
        var opponent = (BattlePlayerView)view.TargetLayer.FindTargetView(view.World.EnemyPlayerElemInsId)!;
        view.SelfWeaponData!.aim ??= new();
        view.SelfWeaponData.aim.sightRatioCur = sight;
        var camera = view.FirstPersonCamera;
        for (float x = -3; x <= 3; x++)
            for (float y = -3; y <= 1; y += 2)
            {
                camera.Transform.Position = new(opponent.Transform.Position.X + x * view.Zoom, opponent.m_HeadPoint!.Position.Y + y * view.Zoom, camera.Transform.Position.Z);
                _game.Play(0.05f);
                view.MainUi!.EnemyStatusFloatTip(BattleBuffId.Reload);
                view.DropSigns();
                _game.Play(0.25f);   // the tip is there before the hits
                Hit(18);
                var word = new SceneObject("Word");
                word.Transform.LocalScale = new(0.7f);
                view.PlaceHeadshotWord(word, bar.Transform);
                Hit(3);

                // Measured at once, before the opponent or his tips move, because the word and the numbers make way for them only after a moment.
                var middle = new Vector2(word.Transform.Position.X, word.Transform.Position.Y);
                var half = new Vector2(1.7f, 0.43f) * word.Transform.LocalScale.X;
                var (tipLow, tipHigh) = view.MainUi.EnemyTips;
                List<(string Name, Vector2 Low, Vector2 High)> all =
                [
                    ("bar", bar.Box.Low, bar.Box.High), ("tip", InStreet(tipLow), InStreet(tipHigh)),
                    .. view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Where(static number => number.Transform.WorldScale.X > 0)
                        .Select(static number => (number.m_TextDamage.Text, number.Box.Low, number.Box.High)),
                ];
                Assert.Contains(all, static sign => sign.Name == "-18");
                if (view.ShowsHeadshot)   // the word is shown only where there is room for it and its number
                {
                    all.Add(("word", middle - half, middle + half));
                    var number = all.Find(static sign => sign.Name == "-18");
                    Assert.Equal((number.Low.X + number.High.X) / 2, middle.X, 0.05f);
                }
                foreach (var (i, sign) in all.Index())
                {
                    var (low, high) = (camera.WorldToScreen(new(sign.Low, 0)), camera.WorldToScreen(new(sign.High, 0)));
                    Assert.True(low.X >= -1 && high.X <= Host.Current.ScreenWidth + 1, $"{x}, {y}: {sign} is cut off");
                    foreach (var other in all.Skip(i + 1))
                        Assert.False(LieOnEachOther(new(sign.Low, sign.High), new(other.Low, other.High)), $"{x}, {y}: {sign} on {other}");
                }
            }

        void Hit(int damage) => view.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", bar.Transform, damage, headShot: true);
        Vector2 InStreet(Vector3 place)
        {
            var at = camera.ScreenToWorld(view.UICamera.WorldToScreen(place));
            return new(at.X, at.Y);
        }
    }

    /// <summary>
    /// A burst has one damage number, which counts up until the gun pauses. Then "HEADSHOT!" disappears with it. Damage by drones has a number of its
    /// own.
    /// </summary>
    [Fact]
    public void ABurstIsOneNumberThatCountsUp()
    {
        const int gun = 7, drone = 8;
        var fight = _game.StartDuel();
        var view = fight.BattleView;
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        var bar = view.HudCanvas.FindTargetHpBar(fight.BattleModel.EnemyPlayerElemInsId)!.Transform;
        for (int shot = 0; shot < 10; shot++)
        {
            Hit(2, gun, headShot: shot is > 2 and < 8);
            view.ShowHeadshotWord(bar);
            Assert.Equal(shot > 4, view.ShowsHeadshot);   // as soon as the head has taken half of the damage
            _game.Play(0.15f);
        }
        Hit(3, drone);
        _game.Play(0.15f);
        Assert.Equal(["-20", "-3"], Shown());
        _game.Play(0.4f);
        Hit(2, gun);
        Assert.Equal(["-2"], Shown());
        Assert.False(view.ShowsHeadshot);

        // The pellets of a shot share one damage number. It begins with most of their damage, and counts up to all of it.
        Hit(24, gun + 2, pellets: 8);
        Assert.Equal(["-14"], Shown());
        _game.Play(0.25f);
        Assert.Equal(["-24"], Shown());

        void Hit(int damage, int shooter, bool headShot = false, int pellets = 1) =>
            view.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", bar, damage, headShot, pellets, shooter);
        IEnumerable<string> Shown() => view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>()
            .Where(static number => number.Transform.WorldScale.X > 0).Select(static number => number.m_TextDamage.Text).Order();
    }

    /// <summary>The planes of a swarm share one damage number. A headshot meanwhile has its own, and the word belongs to that.</summary>
    [Fact]
    public void ASwarmIsOneNumberThatCountsUp()
    {
        var fight = _game.StartDuel();
        var (view, model) = (fight.BattleView, fight.BattleModel);
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        var (self, rival) = (model.GetElement(model.SelfPlayerElemInsId)!, model.GetElement(model.EnemyPlayerElemInsId)!);
        for (int plane = 0; plane < 4; plane++)
        {
            model.OnElementBeHitted(self, rival, new() { elemInsId = rival.insId, damage = 6, srcSumInsId = 77, srcType = Kx.Battle.BattleDamageSrcType.Prop });
            _game.Play(0.1f);
        }
        new BattleViewHandlerEnemyBeHitBullet().EnemyBeHitted(view, new()
        {
            srcElemInsId = self.insId, projectiles = { new() { elemInsId = rival.insId, damage = 9, hitPart = BattlePlayerHitPart.Head } },
            elemOnHitInfos = { [rival.insId] = new() { damage = 9, hpCur = rival.health.cur, hpMax = rival.health.max } },
        });
        var numbers = view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Where(static number => number.Transform.WorldScale.X > 0);
        Assert.Equal([(9, true), (24, false)], numbers.Select(static number => (number.Damage, number.IsNamed)).Order());
    }

    /// <summary>The word "MISS" appears beside the opponent. A player who looks elsewhere must not see it.</summary>
    [Fact]
    public void AMissIsToldAtTheTargetWhileItIsSeen()
    {
        var fight = _game.StartDuel();
        var view = fight.BattleView;
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        var rival = view.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        view.SelfWeaponData!.aim ??= new();
        LookAt(rival.Transform.Position.X);
        view.ShowMiss(rival, new(rival.Transform.Position.X + 9, 3));
        var word = Assert.Single(Words());
        Assert.InRange(MathF.Abs(word.Transform.Position.X - rival.Transform.Position.X), 0, 3);

        view.SelfWeaponData.aim.sightRatioCur = 900;
        LookAt(rival.Transform.Position.X > 0 ? -9 : 9);
        Assert.Empty(Words());
        _game.Play(1);
        LookAt(rival.Transform.Position.X > 0 ? -9 : 9);
        view.ShowMiss(rival, new(view.FirstPersonCamera.Transform.Position.X, 3));
        Assert.Empty(Words());

        void LookAt(float x)
        {
            var camera = view.FirstPersonCamera.Transform;
            camera.Position = camera.Position with { X = x };
            _game.Play(0.02f);
        }
        IEnumerable<FrameEffect> Words() => view.EffectLayer0.Object.GetComponentsInChildren<FrameEffect>()
            .Where(static effect => effect.Word == "MISS" && effect.Transform.WorldScale.X > 0);
    }

    /// <summary>
    /// The opponent's drone must not hide behind the player's own drones. The numbers for damage to it are small, so that they don't look like damage
    /// to the opponent.
    /// </summary>
    [Fact]
    public void TheOpponentsDroneIsSeenAndTellsWhatItLost()
    {
        var fight = _game.StartDuel();
        var (view, model) = (fight.BattleView, fight.BattleModel);
        var drone = _game.SendRivalDrone(view);
        var (camera, page) = (view.FirstPersonCamera, view.MainUi!);
        page.m_Drones[0].Object.SetActive(true);
        float half = camera.OrthographicSize * camera.Aspect;
        for (int i = 0; i < 60; i++)
        {
            camera.Transform.Position = camera.Transform.Position with { X = drone.PlayerData.transform3D.posView.X + half };
            _game.Run.Host.Step();
        }
        Assert.True(camera.WorldToScreen(new(drone.Figure.Low, 0)).X > view.UICamera.WorldToScreen(page.DroneStrip.High).X);

        drone.PlayerData.health.cur = 3;
        model.OnElementBeHitted(model.GetElement(model.SelfPlayerElemInsId)!, drone.PlayerData, new() { elemInsId = drone.elemInsId, damage = 40 });
        _game.Play(0.1f);
        var number = view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Single(static number => number.Transform.WorldScale.X > 0);
        Assert.Equal((3, true, false), (number.Damage, number.IsSmall, number.IsHeadShot));
    }

    /// <summary>The health bar of a drone that destroys itself must disappear with the drone, although no hit has emptied the bar.</summary>
    [Fact]
    public void ADroneThatGivesItsLifeTakesItsBarAlong()
    {
        var view = _game.StartDuel().BattleView;
        var drone = _game.SendRivalDrone(view);
        view.World.OnElementDead(drone.PlayerData, drone.PlayerData, null);
        _game.Play(0.2f);
        Assert.Null(view.HudCanvas.FindTargetHpBar(drone.elemInsId));

        // The player's own drone is a picture at the screen's edge, and its bar stays there.
        var own = view.World.GetPlayer(view.World.SelfUserId)!.drones![0];
        _game.Run.Wait(() => view.World.GetElement(own.elemInsId) is { health.isAlive: true }, 15);
        var elem = view.World.GetElement(own.elemInsId)!;
        view.World.OnElementDead(elem, elem, null);
        _game.Play(0.2f);
        Assert.Equal(0, view.MainUi!.Drones[own.carryIndex].m_HpBar.Rect.Width);
    }

    /// <summary>
    /// The opponent's drone neither crosses his face nor hides behind his health bar, and its own bar flies with it. The next drone takes the other
    /// side.
    /// </summary>
    [Fact]
    public void TheOpponentsDroneKeepsItsSideOfHimWhicheverWayHeRuns()
    {
        var view = _game.StartDuel().BattleView;
        var (drone, second) = (_game.SendRivalDrone(view), _game.SendRivalDrone(view));
        var opponent = (BattlePlayerView)view.TargetLayer.FindTargetView(view.World.EnemyPlayerElemInsId)!;
        var (bar, own) = (view.HudCanvas.FindTargetHpBar(opponent.elemInsId)!, view.HudCanvas.FindTargetHpBar(drone.elemInsId)!);
        var camera = view.FirstPersonCamera;
        foreach (int x in (int[])[-70, 70, -70, 70])
        {
            opponent.PlayerData.transform3D.pos3d.X = x;
            opponent.Transform.Position = opponent.Transform.Position with { X = opponent.PlayerData.transform3D.posView.X };
            _game.Run.Wait(() =>
            {
                camera.Transform.Position = camera.Transform.Position with { X = opponent.Transform.Position.X };
                Assert.Equal(drone.HpBarPoint.Position.X, own.Transform.Position.X, 0.01f);
                return drone.Transform.Position.X > opponent.Face.High.X && second.Transform.Position.X < opponent.Transform.Position.X
                    && !LieOnEachOther(bar.Box, drone.Figure) && !LieOnEachOther(bar.Box, second.Figure);
            }, 1.5);
        }
    }

    /// <summary>
    /// A hit that is shown late must not raise the health bar. Bullets fly for different times, and each tells the health that was left when it was
    /// fired.
    /// </summary>
    [Fact]
    public void AHitThatIsShownLateGivesNoHealthBack()
    {
        var fight = _game.StartDuel();
        var health = fight.BattleModel.GetElement(fight.BattleModel.EnemyPlayerElemInsId)!.health;
        var bar = fight.BattleView.HudCanvas.FindTargetHpBar(fight.BattleModel.EnemyPlayerElemInsId)!;
        health.cur = health.max / 2;
        bar.TakeHit(health.cur, health.max);
        bar.TakeHit(health.max - 3, health.max);
        // This bullet was fired when the fight was already decided, so its record has no health.
        var late = new BattleViewActionElemOnHitBullet { elemOnHitInfos = { [fight.BattleModel.EnemyPlayerElemInsId] = new() } };
        new BattleViewHandlerEnemyBeHitBullet().EnemyBeHitted(fight.BattleView, late);
        bar.RefreshHp(health.cur + 5, health.max);   // as after a potion
        Assert.Equal("+5", bar.increaceLabel.Text);
    }

    /// <summary>The player's bullet has taken health already, but its hit is shown only when it arrives.</summary>
    [Fact]
    public void TheOpponentsHealingIsToldInFullWhileABulletFlies()
    {
        var fight = _game.StartDuel();
        var rival = fight.BattleModel.GetElement(fight.BattleModel.EnemyPlayerElemInsId)!;
        rival.health.Take(12);
        fight.BattleModel.OnElementBeHeal(null, rival, new() { amount = 9 });
        _game.Play(0.1f);
        Assert.Equal("+9", fight.BattleView.HudCanvas.FindTargetHpBar(rival.insId)!.increaceLabel.Text);
    }

    /// <summary>A drone can make the opponent's gun faster, too. That isn't a skill that he has used.</summary>
    [Fact]
    public void OnlySkillsAreToldAsSkills()
    {
        var view = _game.StartDuel().BattleView;
        var drone = _game.SendRivalDrone(view).PlayerData;
        _game.Run.Wait(() => view.MainUi!.EnemyTipCount == 0);
        drone.buffList.AddOne(view.World, drone, BattleBuff.CreateBuff(view.World, 5200601));
        _game.Play(0.1f);
        Assert.Equal(0, view.MainUi!.EnemyTipCount);
        var rival = view.World.GetElement(view.World.EnemyPlayerElemInsId)!;
        rival.buffList.AddOne(view.World, rival, BattleBuff.CreateBuff(view.World, 5200801));
        _game.Play(0.1f);
        Assert.Equal(1, view.MainUi.EnemyTipCount);
    }

    /// <summary>A hit counts as a headshot only if it's the player's own, and most of it has hit the head.</summary>
    [Theory]
    [InlineData(true, 1, 0, true), InlineData(true, 5, 3, true), InlineData(true, 1, 7, false), InlineData(false, 1, 0, false)]
    public void AHeadshotIsThePlayersOwn(bool isOwn, int onHead, int onBody, bool isNamed)
    {
        var fight = _game.StartDuel();
        _game.Play(1.5f);   // until the clock at the screen's top is in its place
        var model = fight.BattleModel;
        int rival = model.EnemyPlayerElemInsId, max = model.GetElement(rival)!.health.max;
        var shot = new BattleViewActionElemOnHitBullet
        {
            srcElemInsId = isOwn ? model.SelfPlayerElemInsId : 99,
            elemOnHitInfos = { [rival] = new() { damage = onHead + onBody, hpCur = max - onHead - onBody, hpMax = max } },
        };
        for (int i = 0; i < onHead + onBody; i++)
            shot.projectiles.Add(new() { elemInsId = rival, damage = 1, hitPart = i < onHead ? BattlePlayerHitPart.Head : BattlePlayerHitPart.Body });
        new BattleViewHandlerEnemyBeHitBullet().EnemyBeHitted(fight.BattleView, shot);
        Assert.Equal(isNamed, fight.BattleView.ShowsHeadshot);
        Assert.Equal(isNamed, fight.BattleView.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Single().IsHeadShot);
    }

    [Fact]
    public void TheMarkOfALossSitsAtTheEndOfTheFill()
    {
        var fight = _game.StartDuel();
        var health = fight.BattleModel.GetElement(fight.BattleModel.EnemyPlayerElemInsId)!.health;
        var bar = fight.BattleView.HudCanvas.FindTargetHpBar(fight.BattleModel.EnemyPlayerElemInsId)!;
        bar.RefreshHp(health.max / 2, health.max);
        _game.Play(0.7f);
        Assert.Equal(Corners(bar.elementClass).High.X, (Corners(bar.reduceBar).Low.X + Corners(bar.reduceBar).High.X) / 2, 0.05f);
    }

    [Fact]
    public void HitsFillTheChargeOnItsWayToTheNextPhase()
    {
        var fight = _game.StartDuel();
        var player = fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!;
        var gauge = fight.BattleView.MainUi!.PhaseCharge;
        player.phaseChargeCur = player.phaseChargeMax[1] / 4;
        gauge.Refresh(fight.BattleView);
        Assert.Equal(0.25f, gauge.m_Progress.FillAmount);
    }

    /// <summary>At the shooting range the bar of the collected hats fills from empty to full, and begins empty again in the next round.</summary>
    [Fact]
    public void TheRangesHatRidesOnTheEndOfTheFill()
    {
        for (int round = 0; round < 2; round++)
        {
            var page = _game.StartRound().BattleView.MainUi!;
            var progress = page.m_ProgressBar.GetComponent<BattleProgressBar>()!;
            _game.Play(0.5f);
            var (low, high) = Corners(progress.Rect);
            for (int hats = 0; hats <= 8; hats++)
            {
                if (hats > 0) App.EventManager.Fire("Battle:ProgressUpdate", hats, 8);
                _game.Play(1);
                float end = Corners(progress.m_Bar.Rect).High.X;
                Assert.Equal(hats / 8f, (end - low.X) / (high.X - low.X), 0.03f);
                Assert.Equal(end, progress.m_Icon.Transform.Position.X, 0.02f);
            }
            PlayedGame.Fight!.QuitFight();
            _game.WaitFor("PvEBtn");
        }
    }

    /// <summary>Both players fired at the same moment. The opponent's shot came second, when he had lost already, so it doesn't count.</summary>
    [Fact]
    public void AHitAfterTheDecidingShotTakesNoHealth()
    {
        var fight = _game.StartDuel();
        _game.Play(1);
        var (view, world) = (fight.BattleView, fight.BattleModel);
        var number = view.MainUi!.HeathBar.GetComponent<BattleSelfHealthBar>()!.TxtHpCount;
        string before = number.Text;
        int self = world.SelfPlayerElemInsId;
        view.HandleViewAction(new BattleViewActionElemOnHitBullet
        {
            srcElemInsId = world.EnemyPlayerElemInsId, srcElemSide = world.GetElement(world.EnemyPlayerElemInsId)!.side,
            elemOnHitInfos = { [self] = new() { insId = self, damage = 9 } },
        });
        _game.Play(0.1f);
        Assert.Equal(before, number.Text);
    }

    /// <summary>The umbrella shows how much damage it has kept off so far. A brawl's boost protects, too, but shows no umbrella.</summary>
    [Fact]
    public void TheUmbrellaCountsWhatItKeepsOff()
    {
        var fight = _game.StartDuel();
        _game.Play(1);
        var (view, world) = (fight.BattleView, fight.BattleModel);
        var own = view.SelfElemData!;
        Begin(5290802);
        Assert.Null(Umbrella());
        Begin(5200503);
        own.defense.ModifyDefFactor(0.5f - own.defense.GetDefBaseFactor(BattlePlayerHitPart.Body), BattlePlayerHitPart.Body);
        float share = own.defense.GetDefFactor(BattlePlayerHitPart.Body) / 0.5f;
        for (int hit = 1; hit <= 2; hit++)
        {
            view.HandleViewAction(new BattleViewActionElemOnHitBullet
            {
                srcElemInsId = world.EnemyPlayerElemInsId, srcElemSide = world.GetElement(world.EnemyPlayerElemInsId)!.side,
                projectiles = { new() { elemInsId = own.insId, damage = 10, hitPart = BattlePlayerHitPart.Body } },
                elemOnHitInfos = { [own.insId] = new() { insId = own.insId, damage = 10, hpCur = 100, hpMax = 200 } },
            });
            Assert.Equal(App.LocalizeManager.GetText("ui_fight_blocked", (int)(hit * 10 * share)), Umbrella()!.GetComponent<FrameEffect>()!.Word);
        }

        BattleUmbrella? Umbrella() => App.GameUIManager.BgFXLayer.Object.GetComponentInChildren<BattleUmbrella>();
        void Begin(int buff) => view.HandleViewAction(new BattleViewActionElemBuffEvent
        {
            elemInsId = own.insId, buffId = buff, buffInsId = buff, buffLogicId = BattleBuffId.AddGunDefense, buffEvent = BuffEventType.Added,
        });
    }

    /// <summary>The health bar is hidden between the rounds of a brawl. When it comes back, nothing of the last healing may be left in it.</summary>
    [Fact]
    public void NothingOfAHealingIsLeftInTheHealthBarWhenItComesBack()
    {
        var page = _game.StartDuel().BattleView.MainUi!;
        // A copy of the health bar, because the opponent's hits change only the page's own one.
        var bar = SceneObject.Instantiate(page.HeathBar, page.Transform).GetComponent<BattleSelfHealthBar>()!;
        bar.RefreshHealth(300, 400, refresh: true, startFill: true);
        bar.RecoverHealth(50);
        _game.Play(2);
        bar.Object.SetActive(false);
        _game.Play(0.1f);
        bar.Object.SetActive(true);
        _game.Play(0.1f);
        var trail = bar.reduceBar.Object;
        Assert.Equal(0, trail.GetComponent<CanvasGroup>()!.Alpha * trail.GetComponent<Image>()!.Color.A);
    }

    /// <summary>The icon of a boost for the body appears beside the health bar before it joins the other icons.</summary>
    [Fact]
    public void ABoostForTheBodyLandsBesideTheHealthWhichGrows()
    {
        var page = _game.StartDuel().BattleView.MainUi!;
        page.HideAllUI();
        var health = page.HeathBar.GetComponent<BattleSelfHealthBar>()!;
        int before = int.Parse(health.TxtHpCountMax.Text, CultureInfo.InvariantCulture);
        var brawl = App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo;
        (brawl.hp, brawl.hpMax, brawl.buffList) = (before, before, [3400017]);
        page.ShowBuffList();
        page.SelectBuff(new() { iconSid = "brawl09", effect = "+20%", isForBody = true, addHp = 40 }, () => Assert.Fail("the gun gains nothing"));
        _game.Play(1);
        var icon = page.BuffNodeList.GetComponentInChildren<BrawlBuffNode>()!.BuffIcon.Transform;
        Assert.True(page.HeathBar.ActiveInHierarchy);
        Assert.Equal(before + 40, int.Parse(health.TxtHpCountMax.Text, CultureInfo.InvariantCulture));
        Assert.Equal(page.bodyBoostPos.Transform.Position.X, icon.Position.X, 0.01f);
        _game.Play(2);
        Assert.True(icon.Position.X > page.gunPos.Transform.Parent!.Position.X, "it's with the others, over the gun");
    }

    /// <summary>
    /// The killing bullet must fly on, although the server's answer to the end of the fight sets the clock anew in the middle of the slow motion.
    /// </summary>
    [Fact]
    public void TheKillingBulletFliesWhateverTheServersClockSays()
    {
        var fight = _game.StartDuel();
        var health = fight.BattleModel.GetElement(fight.BattleModel.EnemyPlayerElemInsId)!.health;
        health.Take(health.cur - 1);
        _game.Shoot(() => fight.BattleModel.Result.resultType != BattleResultType.None);
        App.TimeManager.HttpSerMilliTimeStamp += 60_000;
        _game.Play(0.5f);
        Assert.True(fight.BattleView.FirstPersonLayer.ActiveSelf);
        _game.Play(2);
        Assert.False(fight.BattleView.FirstPersonLayer.ActiveSelf);
    }

    [Fact]
    public void TheOpponentIsSeenToBeReady()
    {
        _game.Click("FightBtn");
        _game.Run.Wait(() => SceneObject.Find("VsUI") is { ActiveInHierarchy: true });
        _game.Run.Wait(() => SceneObject.Find("VsUI") is not { ActiveInHierarchy: true });
        Assert.Equal(1, SceneObject.FindComponents<PrepareFloatBox>().Single().GetComponent<CanvasGroup>()!.Alpha);
        Assert.True(SceneObject.Find("EnemyLightSpawn") is { ActiveInHierarchy: true }, "the light in which he comes went out behind the page");
    }
}
