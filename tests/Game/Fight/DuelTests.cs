using System.Numerics;
using Engine;
using Kx.Battle;
using Xunit;

public sealed class DuelTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    static int Duels => App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpCnt;

    void Fight()
    {
        var fight = _game.StartDuel();
        _game.Shoot(() => fight.FightStatus != FightStatus.kFighting);
    }

    /// <summary>After a hit the opponent's walk must get its speed back. Otherwise his feet would slide over the street.</summary>
    [Fact]
    public void HisLegsAreAsFastAfterAHitAsBefore()
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(1001001);   // not the fastest gun, which would hit again before the opponent walks on
        var fight = _game.StartEndlessDuel();
        var rival = fight.BattleModel.GetPlayer(fight.BattleModel.EnemyUserId)!.elem;
        var figure = fight.BattleView.TargetLayer.FindTargetView(rival.insId)!.m_Skeleton!.Player;
        string before = "";
        int goesOn = 0;
        _game.Shoot(() =>
        {
            var now = figure.Current(0)!;
            if (now.Animation.Contains("/walk_"))
            {
                Assert.Equal(rival.moveAssist.moveSpeed / 2, now.Speed, 0.01f);
                if (before.Contains("/hit_")) goesOn++;
            }
            before = now.Animation;
            return goesOn > 2;
        });
    }

    /// <summary>Starts a duel in which the next hit of the player's gun kills the opponent. The player has no drones and can't die.</summary>
    FightWorld StartLastShot()
    {
        var fight = _game.StartDuel();
        var (self, rival) = (fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!, fight.BattleModel.GetPlayer(fight.BattleModel.EnemyUserId)!);
        self.drones = null;
        self.elem.health.cur = self.elem.health.max = 50_000;
        rival.elem.health.cur = rival.elem.health.max = 1;
        return fight;
    }

    [Fact]
    public void ADuelIsFoughtPaidAndLeft()
    {
        int before = Duels;
        Fight();
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
        Assert.Null(PlayedGame.Fight);
        Assert.Equal(before + 1, Duels);
        Assert.Empty(_game.Run.Errors);
        foreach (string action in (string[])["match_end", "fight_start", "settle_page", "click_choose"])
            Assert.Contains($"\"action\":\"{action}\"", _game.Run.Log);
    }

    /// <summary>The player has seen the end, but the server hasn't heard yet what he did.</summary>
    [Fact]
    public void WhatWasDoneInADuelCountsAlthoughTheGameIsClosedAtItsEnd()
    {
        int Damage() => (int?)_game.Saved()["tasks"]!["ever"]![$"{TaskAction.Damage}"] ?? 0;
        int before = Damage();
        Fight();
        _game.Run.Wait(() => PlayedGame.Fight!.FightStatus == FightStatus.kFightResult);
        _game.Reopen(10);
        _game.WaitFor("BtnConfirm");   // the lobby tells the pay
        Assert.True(Damage() > before);
    }

    /// <summary>A replay of the few saved inputs must compute what the player saw, in each logic frame.</summary>
    [Fact]
    public void ARecordedDuelIsTheSameWithoutItsView()
    {
        var fight = _game.StartDuel();
        var seen = new Dictionary<int, ulong>();
        _game.Shoot(() =>
        {
            FakePointer.Key("1", down: fight.FrameId % 60 == 30);
            seen[fight.FrameId] = fight.BattleModel.StateHash(shared: true);
            return fight.FightStatus != FightStatus.kFighting;
        });
        int compared = 0;
        var save = Kx.Battle.ProtoConvertUtil.SaveFight(fight.BattleModel);
        FightWorld.PlayAgain(save, save.EndFrame, model =>
        {
            if (model.FrameId == 0 || !seen.TryGetValue(model.FrameId, out ulong hash)) return;
            Assert.Equal((model.FrameId, hash), (model.FrameId, model.StateHash(shared: true)));
            compared++;
        });
        Assert.True(compared > 60, $"{compared} frames compared");
    }

    /// <summary>
    /// If the server can't be reached at the duel's end, the player can try again until the duel is paid, even while the message box is still
    /// opening.
    /// </summary>
    [Fact]
    public void AServerThatIsGoneAtTheEndIsAskedUntilItPays()
    {
        int before = Duels, asked = 0;
        Fight();
        _game.StopServers();
        _game.Run.Wait(() =>
        {
            if (FakePointer.Find("BtnYes2") == null) return false;
            _game.Click("BtnYes2");
            return ++asked == 8;
        });
        _game.StartServers();
        _game.Run.Wait(() =>
        {
            if (FakePointer.Find("BtnYes2") != null) _game.Click("BtnYes2");
            return FakePointer.Find("BtnClose") != null;
        });
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
        Assert.Equal(before + 1, Duels);
    }

    /// <summary>
    /// When a player loses because his connection was gone for too long, nobody may stand behind the result page, even if a drone was shot down
    /// before.
    /// </summary>
    [Fact]
    public void WhoHasLostWithoutFallingSeesNobodyBehindThePage()
    {
        var fight = _game.StartDuel();
        fight.BattleView.HandleViewAction(new BattleViewActionElemDead { elemInsId = int.MaxValue });
        var result = fight.BattleModel.Result;
        (result.resultType, result.winnerSide) = (BattleResultType.Lose, fight.BattleModel.EnemySide);
        _game.WaitFor("BtnClose");
        _game.Play(1);
        int standing = 0;
        fight.BattleView.TargetLayer.ForeachTargetView(_ => standing++);
        Assert.Equal(0, standing);
    }

    /// <summary>
    /// If the game is closed during the slow motion of the last hit, nothing that the slow motion has delayed may be shown afterwards.
    /// </summary>
    [Fact]
    public void AGameThatIsClosedDuringTheKillingHitEndsQuietly()
    {
        var fight = StartLastShot();
        _game.Shoot(() => fight.BattleView.FirstPersonCamera.GetComponent<QOAnimator>()?.StateName.StartsWith("CameraSlowMotion") == true);
        _game.Play(0.3f);
        _game.Run.Close();
    }

    [Fact]
    public void WhatTheOpponentIsUpToIsToldOnlyWhileHeIsSeen()
    {
        var fight = StartLastShot();
        var (view, world) = (fight.BattleView, fight.BattleModel);
        var tips = view.MainUi!.m_EnemyBuffTip!.Object.GetOrAddComponent<CanvasGroup>();
        _game.Play(0.1f);
        Assert.Equal(1, tips.Alpha);
        view.HandleViewAction(new BattleViewActionPropArrive
        {
            elemInsId = world.EnemyPlayerElemInsId, propId = BattlePropId.HpBomb, centerInsId = world.SelfPlayerElemInsId,
        });
        _game.Play(0.1f);
        Assert.Equal(0, tips.Alpha);   // the tips are hidden while the bomb's teeth fill the screen
        _game.Run.Wait(() => tips.Alpha == 1, 3);
        _game.Shoot(() => view.FirstPersonCamera.GetComponent<QOAnimator>()?.StateName.StartsWith("CameraSlowMotion") == true);
        Assert.Equal(0, tips.Alpha);
        _game.Play(2);
        Assert.Equal(0, tips.Alpha);
    }

    /// <summary>The effect of a bomb that lands just before the last blow, or in the same frame, must not cover the blow.</summary>
    [Fact]
    public void NoBombBitesIntoTheLastBlow()
    {
        var fight = StartLastShot();
        var (view, world) = (fight.BattleView, fight.BattleModel);
        void Land() => view.HandleViewAction(new BattleViewActionPropArrive
        {
            elemInsId = world.EnemyPlayerElemInsId, propId = BattlePropId.HpBomb, centerInsId = world.SelfPlayerElemInsId,
        });
        static bool Bites() => SceneObject.Find("HpBomb") is { ActiveInHierarchy: true };
        Land();
        Assert.True(Bites());
        view.HandleViewAction(new BattleViewActionElemOnHitBullet { srcElemSide = world.SelfSide, lastShoot = true, aimCenter = view.TargetLayer.FindTargetView(world.EnemyPlayerElemInsId)!.Figure.Low });
        Assert.False(Bites());
        Land();
        Assert.False(Bites());
    }

    /// <summary>
    /// The muzzle flash and the last bullet must begin at the muzzle, even while recoil moves the gun or the slow-motion camera zooms.
    /// </summary>
    [Fact]
    public void FlashAndLastBulletLeaveTheMuzzle()
    {
        var fight = StartLastShot();
        var (view, gun) = (fight.BattleView, fight.BattleView.WeaponView!);
        gun.StartRecoil(false);
        for (int i = 0; i < 5; i++)
        {
            _game.Play(0.02f);
            Assert.Equal(gun.FirePoint.Position, view.GunFirePointFollwer.Transform.Position);
        }
        BulletFlight? flight = null;
        _game.Shoot(() => (flight = view.FirstPersonCamera.GetComponentsInChildren<BulletFlight>().FirstOrDefault()) != null);
        var (bullet, muzzle) = (flight!.Bullet.Transform.Position, view.WithinSight(view.MuzzleOf(gun)));
        Assert.InRange(Vector2.Distance(new(bullet.X, bullet.Y), new(muzzle.X, muzzle.Y)), 0, 0.5f);
    }

    /// <summary>
    /// A drone may have fired before the player's last shot and hit after it. Its damage number must not replace that of the last shot.
    /// </summary>
    [Fact]
    public void NothingTakesThePlaceOfTheLastShotsNumber()
    {
        var fight = StartLastShot();
        var (model, view) = (fight.BattleModel, fight.BattleView);
        int rival = model.EnemyPlayerElemInsId;
        _game.Shoot(() => Numbers().Any() && view.LastBlow is { IsPlaying: true, IsFlying: false });
        Assert.Equal("ui_last_blow_gun", Praised());
        var last = Numbers().Single();
        int damage = last.Damage;
        view.HandleViewAction(new BattleViewActionElemOnHitBullet
        {
            srcElemInsId = model.SelfPlayerElemInsId, srcElemSide = model.SelfSide, damage = 999,
            projectiles = { new() { elemInsId = rival, damage = 999, hitPart = BattlePlayerHitPart.Body } },
            elemOnHitInfos = { [rival] = new() { insId = rival, damage = 999, realDamage = 999, hpMax = 999 } },
        });
        _game.Play(0.3f);
        Assert.Same(last, Numbers().Single());
        Assert.Equal(damage, last.Damage);

        IEnumerable<BattleDamageNumberScene> Numbers() =>
            view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Where(static number => number.Transform.WorldScale.X > 0);
    }

    /// <summary>If a skill deals the last blow, its icon flies to the opponent. Older damage numbers are gone by then.</summary>
    [Fact]
    public void ALastBlowByASkillIsSeenToCome()
    {
        var fight = StartLastShot();
        var (model, view) = (fight.BattleModel, fight.BattleView);
        var (self, rival) = (model.GetPlayer(model.SelfUserId)!.elem, model.GetPlayer(model.EnemyUserId)!.elem);
        var skill = self.carryProps![0]!;
        view.ShowNumber(Assets.Root + "Prefabs/Battle/Effect/DamageNumberScene.prefab", view.HudCanvas.FindTargetHpBar(rival.insId)!.Transform, 7, headShot: false);
        var number = view.EffectLayer1.Object.GetComponentsInChildren<BattleDamageNumberScene>().Single();
        model.OnElementBeHitted(self, rival, new() { elemInsId = rival.insId, damage = 100, srcSumInsId = skill.insId, srcType = Kx.Battle.BattleDamageSrcType.Prop });
        BulletFlight? flight = null;
        _game.Run.Wait(() => (flight = view.FirstPersonCamera.GetComponentsInChildren<BulletFlight>().FirstOrDefault()) != null, 5);
        Assert.Same(App.GameResManager.GetRes<Sprite>($"{Assets.Root}Textures/PropIcon/icon_{skill.levelConf.resId}.png"), flight!.Bullet.Sprite);
        Assert.Equal(default, number.Transform.LocalScale);
        Assert.Equal("ui_last_blow_skill", Praised());
    }

    [Fact]
    public void ABulletThatADroneSendsBackIsTheDronesLastBlow()
    {
        var model = StartLastShot().BattleModel;
        var (self, rival) = (model.GetPlayer(model.SelfUserId)!.elem, model.GetPlayer(model.EnemyUserId)!.elem);
        model.OnElementBeHitted(self, rival, new() { elemInsId = rival.insId, damage = 100, srcType = Kx.Battle.BattleDamageSrcType.Avenge });
        Assert.Equal("ui_last_blow_drone", Praised());
    }

    /// <summary>A skill hits the opponent, and in the same logic frame the player's bullet kills him.</summary>
    [Fact]
    public void TheLastBlowIsTheOneThatKills()
    {
        var model = StartLastShot().BattleModel;
        var (self, rival) = (model.GetPlayer(model.SelfUserId)!.elem, model.GetPlayer(model.EnemyUserId)!.elem);
        rival.health.cur = rival.health.max = 10;
        model.OnElementBeHitted(self, rival, new() { elemInsId = rival.insId, damage = 1, srcType = Kx.Battle.BattleDamageSrcType.Prop });
        var shot = new BattleViewActionElemOnHitBullet { srcElemInsId = self.insId, srcElemSide = self.side, elemOnHitInfos = { [rival.insId] = new() { damage = 9 } } };
        model.AddViewAction(shot);
        rival.health.Take(9);
        model.OnElementDead(rival, self, shot);
        Assert.Equal("ui_last_blow_gun", Praised());
    }

    /// <summary>Returns the key of the text that says what dealt the last blow.</summary>
    string Praised()
    {
        SceneObject? words = null;
        _game.Run.Wait(() => (words = SceneObject.Find("DeadShot")) is { ActiveInHierarchy: true }, 5);
        return ((string[])["ui_last_blow_gun", "ui_last_blow_drone", "ui_last_blow_skill"]).Single(key => App.LocalizeManager.GetText(key) == words!.GetComponent<FrameEffect>()!.Word);
    }

    /// <summary>The last blow may hit the opponent's shoe, but the player must see all of him fall.</summary>
    [Fact]
    public void TheLastBlowShowsHimFromHatToShoes()
    {
        var fight = StartLastShot();
        var (model, view) = (fight.BattleModel, fight.BattleView);
        var rival = view.TargetLayer.FindTargetView(model.EnemyPlayerElemInsId)!;
        view.HandleViewAction(new BattleViewActionElemOnHitBullet { srcElemSide = view.World.SelfSide, lastShoot = true, aimCenter = rival.Figure.Low });
        Assert.Equal("ui_last_blow_drone", Praised());
        Assert.Equal("ExecutedTxtAni", SceneObject.Find("DeadShot")!.GetComponent<Animator>()!.Current().Name);
        var (low, high) = (view.FirstPersonCamera.WorldToViewport(new(rival.Figure.Low, 0)), view.FirstPersonCamera.WorldToViewport(new(rival.Figure.High, 0)));
        Assert.True(low is { X: > 0, Y: > 0 } && high is { X: < 1, Y: < 1 }, $"he reaches from {low} to {high}");
    }

    /// <summary>
    /// Smoke and white flag must stay with the fallen opponent, although the camera zooms in, and turns back to the middle of the street while he
    /// dissolves.
    /// </summary>
    [Fact]
    public void SmokeAndFlagStayWhereTheOpponentFalls()
    {
        var fight = StartLastShot();
        var rival = (BattlePlayerView)fight.BattleView.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        var effect = rival.m_DieEffect!.Object;
        _game.Shoot(() => effect.ActiveInHierarchy);
        for (; effect.ActiveInHierarchy; _game.Play(0.1f))
            Assert.InRange(Vector2.Distance(FakePointer.PlaceOf(rival.Object)!.Value, FakePointer.PlaceOf(effect)!.Value), 0, 1);
    }

    [Theory]
    [InlineData("Prefabs/Battle/Base/World.prefab"), InlineData("Prefabs/Battle/UI/MainUI.prefab")]
    public void AFightThatLacksAPieceEndsInTheLobby(string piece)
    {
        PlayedGame.Lose(piece);
        _game.Click("FightBtn");
        _game.Click("BtnYes");
        _game.Click("FightBtn");
        _game.Run.Errors.Clear();
    }

    [Fact]
    public void WithoutEffectsAndSoundsTheFightGoesOn()
    {
        foreach (string effect in (string[])["Prefabs/Battle/Effect/Blood.prefab", "Weapons/Base/DeadShot.prefab",
            "Prefabs/Battle/Base/HpBar.prefab", "Audio/Sound/duel_step.ogg"])
            PlayedGame.Lose(effect);
        Fight();
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
        Assert.DoesNotContain(_game.Run.Errors, error => error.Contains("Exception"));
        _game.Run.Errors.Clear();
    }

    /// <summary>The opponent goes on shooting while the window is minimised, so after a minute the player has lost.</summary>
    [Fact]
    public void AMinuteAwayIsMadeUpFor()
    {
        _game.StartDuel();
        _game.Play(1);
        _game.Run.Host.SetPaused(true);
        _game.Run.Host.Sleep(60);
        _game.Run.Host.SetPaused(false);
        _game.WaitFor("BtnConfirm");
        Assert.Null(PlayedGame.Fight);
        Assert.Equal(BattleResultType.Lose, App.ModelManager.GetModel<BattleRewardModel>().InterruptResult);
        Assert.True((bool)_game.Saved()["duel"]!["isReported"]!);   // what he did before counts for tasks
        _game.Click("BtnConfirm");
        _game.WaitFor("FightBtn");
    }

    /// <summary>
    /// A player who is away for a second misses no more than that, even if slow motion has delayed the game's clock by a minute before.
    /// </summary>
    [Fact]
    public void ASecondAwayCostsNoMore()
    {
        _game.Run.Host.Sleep(60);
        var fight = _game.StartDuel();
        _game.Play(1);
        bool isBack = false;
        App.EventManager.Add("Gb:ApplicationRunningAfterSync", _ => isBack = true);
        _game.Run.Host.SetPaused(true);
        _game.Run.Host.Sleep(1);
        _game.Run.Host.SetPaused(false);
        int frame = 0;
        _game.Run.Wait(() =>
        {
            if (!isBack) frame = fight.FrameId;
            return isBack;
        });
        _game.Play(0.5f);
        Assert.InRange(fight.FrameId, frame, frame + 200);
    }

    /// <summary>After the last bullet the player must see the gun being loaded, although he holds his finger down all the time.</summary>
    [Fact]
    public void AfterTheLastRoundTheGunIsSeenBeingLoaded()
    {
        var fight = _game.StartEndlessDuel();
        var gun = fight.BattleView.WeaponView!;
        var seen = new List<string> { "" };
        _game.Shoot(() =>
        {
            string state = gun.GetComponent<Animator>()!.Current().Name.TrimEnd([.. "0123456789"]).Replace("Fill", "Round");
            if (state is "Open" or "Round" or "Close" && state != seen[^1]) seen.Add(state);
            return state == "RecoilStart" && seen[^1] == "Close";
        });
        Assert.Equal(["", "Open", "Round", "Close"], seen);
    }

    /// <summary>When a round of a brawl ends because time is up, the gun must not vanish while it's still half visible.</summary>
    [Fact]
    public void AGunThatIsPutAwayFadesOutBeforeItIsHidden()
    {
        var gun = _game.StartEndlessDuel().BattleView.WeaponView!;
        gun.FadeAway();
        _game.Run.Wait(() => !gun.Object.ActiveSelf, 1);
        Assert.Equal(0, gun.m_GunImg.Alpha, 0.05f);
    }

    /// <summary>The hint how to fire appears when the player lifts his finger. While the gun reloads, another text must take its place.</summary>
    [Fact]
    public void WhileTheGunIsLoadedNobodyIsToldToFire()
    {
        var fight = _game.StartEndlessDuel();
        var gun = fight.BattleView.SelfWeaponData!;
        _game.Shoot(() => gun.aim!.isAiming);
        _game.Run.Wait(() => !gun.aim!.isAiming, 5);
        gun.shot.bulletLeft = 0;
        _game.Run.Wait(() => gun.IsReloading, 5);
        _game.Play(0.2f);
        Assert.Equal((true, "Reloading"), (gun.IsReloading, fight.BattleView.MainUi!.toast.m_TxtContent[0].Text));
    }

    /// <summary>Nothing moves in the street after the player's death, so an opponent who was walking must stop.</summary>
    [Fact]
    public void WhoBeatsThePlayerWhileHeWalksStandsStill()
    {
        var fight = _game.StartDuel();
        var (view, world) = (fight.BattleView, fight.BattleModel);
        var winner = view.TargetLayer.FindTargetView(world.EnemyPlayerElemInsId)!;
        _game.AwaitSteps(winner);
        view.SelfElemData!.health.cur = 0;
        world.OnElementDead(view.SelfElemData, world.GetElement(winner.elemInsId)!, null);
        _game.Play(1.5f);   // he ends his step first
        Assert.False(PlayedGame.Walks(winner));
    }

    [Fact]
    public void WhoWaitsForTheServerWhenTimeIsUpSeesTheOpponentStand()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        var fight = game.StartDuel();
        var opponent = fight.BattleView.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        game.AwaitSteps(opponent);
        line.Spoil("fight_endFightWithAI", Fault.None, late: 4);
        new BTActTieSettlementNode().Execute([fight.BattleModel]);
        game.Play(1.5f);   // he ends his step first
        Assert.Equal((FightStatus.kFightDeath, false), (fight.FightStatus, PlayedGame.Walks(opponent)));
    }

    /// <summary>If the winner's avatar is no longer in the street, nobody cheers, but the result page must come all the same.</summary>
    [Fact]
    public void TheWinnerMayHaveLeftTheStreet()
    {
        var fight = _game.StartDuel();
        var world = fight.BattleModel;
        (world.GetPlayer(world.SelfUserId)!.elem.health.cur, world.GetPlayer(world.EnemyUserId)!.elem.health.cur) = (1, 1_000_000);
        _game.Run.Wait(() => fight.FightStatus != FightStatus.kFighting, 60);
        _game.Play(1);
        fight.BattleView.TargetLayer.RemoveTargetView(world.EnemyPlayerElemInsId);
        _game.WaitFor("BtnOpenGraph");
    }

    [Theory]
    [InlineData(1, "Stronger than you")]
    [InlineData(2000, "Weaker than you")]
    public void TheOpponentsStrengthIsComparedWithThePlayers(int own, string says)
    {
        App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.power = own;
        _game.Click("FightBtn");
        _game.Run.Wait(() => SceneObject.Find("PowerWord") != null, 30);
        Assert.Equal(says, SceneObject.Find("PowerWord")!.GetComponent<Label>()!.Text);
    }

    /// <summary>The page with the tram shows the same hint as the search before it, because the player has no time to read a second one.</summary>
    [Fact]
    public void TheSearchsHintGoesOnInTheTram()
    {
        _game.Click("FightBtn");
        var read = new List<string>();
        _game.Run.Wait(() =>
        {
            read.AddRange(SceneObject.FindComponents<BattleTips>().Select(static tip => tip.m_Content.Text));
            return SceneObject.FindComponents<BattleVsUI>().Any(static page => page.IsShow);
        }, 30);
        Assert.True(read.Count > 1);
        Assert.Single(read.Distinct());
    }

    /// <summary>
    /// The result page and its statistics must name the same skill for the last blow, and each side's values must add up to its total.
    /// </summary>
    [Fact]
    public void ALostDuelTellsWhatDealtTheLastBlow()
    {
        var fight = _game.StartDuel();
        var world = fight.BattleModel;
        var (self, enemy) = (world.GetPlayer(world.SelfUserId)!, world.GetPlayer(world.EnemyUserId)!);
        (self.elem.health.cur, enemy.elem.health.cur) = (1, 1_000_000);
        _game.Run.Wait(() => fight.FightStatus != FightStatus.kFighting, 60);
        var skill = enemy.elem.carryProps!.OfType<Kx.Battle.BattleProperty>().First();
        world.Result.finisherSumInsId = skill.insId;
        int dealt = world.EntitySum.AddAmount(Kx.Battle.SumType.Deal, skill.insId, 7);
        _game.WaitFor("BtnOpenGraph");
        var words = Enumerable.Range(0, 20).Select(_ => App.ModelManager.GetModel<BattleRewardModel>().GetNoRewardTip()).ToList();
        Assert.All(words.Zip(words.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.All(words.SkipLast(3).Index(), said => Assert.Equal(3, words.Skip(said.Index).Take(4).Distinct().Count()));
        _game.Run.Wait(() => SceneObject.Find("Rewards")?.GetComponentsInChildren<GetItem>().Count > 0, 10);   // a defeat brings rewards, too
        Assert.EndsWith(" and the " + App.LocalizeManager.GetText(skill.propConf.name), SceneObject.Find("GunName")!.GetComponent<Label>()!.Text);
        _game.Click("BtnOpenGraph");
        _game.Play(1.5f);
        var cells = SceneObject.Find("Lines")!.GetComponentsInChildren<BattleResultGraphCell>();
        Assert.Equal(dealt, int.Parse(Assert.Single(cells, cell => cell.m_ObjFinisher.ActiveInHierarchy).m_TxtValue.Text));
        foreach (bool isOwn in (bool[])[true, false])
            Assert.Equal(cells.Where(cell => cell.m_IsLeft == isOwn && cell.m_TxtValue.Object.ActiveInHierarchy).Sum(cell => int.Parse(cell.m_TxtValue.Text)),
                int.Parse(SceneObject.Find(isOwn ? "OwnTotal" : "RivalTotal")!.GetComponent<Label>()!.Text));
        foreach (string statistic in (string[])["Type2", "Type3", "Type1"])
        {
            _game.Click(statistic);
            _game.Play(0.5f);
            var page = Area(SceneObject.Find("Lines")!);
            var places = cells.Where(cell => cell.Object.ActiveInHierarchy).Select(cell => Area(cell.Object)).ToList();
            Assert.All(places, place => Assert.True(System.Drawing.RectangleF.Union(page, place) == page, $"{place} isn't on {page}"));
            Assert.All(places, place => Assert.Single(places, place.IntersectsWith));
            Assert.InRange(places.Min(static place => place.Top) - page.Top, 0, page.Height / 20);   // there is no empty space below the cards
            foreach (var side in cells.Where(static cell => cell.Object.ActiveInHierarchy).GroupBy(static cell => cell.m_IsLeft))
            {
                var did = side.ToLookup(static cell => cell.m_TxtValue.Object.ActiveInHierarchy, static cell => Area(cell.Object));
                Assert.All(did[false], idle => Assert.All(did[true], card => Assert.True(idle.Bottom <= card.Top, $"{idle} did nothing and isn't below {card}")));
            }
            Assert.Single(cells.Where(static cell => cell.m_TxtLv.Object.ActiveInHierarchy && !cell.m_TxtValue.Object.ActiveInHierarchy).Select(cell => (int)MathF.Round(Area(cell.Object).Width)).Distinct());
            Assert.Equal(cells.Where(cell => statistic != "Type1" && cell.m_IconGun.Object.ActiveInHierarchy && cell.m_TxtValue.Object.ActiveInHierarchy),
                cells.Where(static cell => cell.m_ImgOwner.Object.ActiveInHierarchy));
            var cards = cells.Where(static cell => cell.m_TxtValue.Object.ActiveInHierarchy).ToList();
            Assert.Equal(cards.Count == 0 ? 0 : 2, cards.DistinctBy(static card => card.m_IsLeft).Count());
            Assert.All(cards.GroupBy(static card => card.m_IsLeft), side => Assert.True(side.Count() == 1 || side.All(card => card.m_TxtValue.Text != "0" || statistic == "Type1" && card.m_IconGun.Object.ActiveInHierarchy)));
            HashSet<(bool Leads, int Height)> heights = [];   // the top card of each side has one height, all others another
            foreach (var side in cards.GroupBy(static card => card.m_IsLeft))
                heights.UnionWith(side.OrderByDescending(static card => Area(card.Object).Bottom).Select(static (card, i) => (i == 0, (int)MathF.Round(100 * Area(card.Object).Height))));
            Assert.Equal(heights.Count, heights.DistinctBy(static height => height.Leads).Count());
            // Only the statistic of dealt damage marks the last blow.
            Assert.Equal(statistic == "Type1" ? 1 : 0, cells.Count(static cell => cell.m_ObjFinisher.ActiveInHierarchy));
        }
    }

    /// <summary>
    /// In the duel's statistics no card may lie on a heading, even if one player did much with many things and the other carried only a gun. The
    /// window keeps its height on all tabs.
    /// </summary>
    [Fact]
    public void NoCardOfTheDamagePageLiesOnAHeading()
    {
        var fight = _game.StartDuel();
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        _game.WaitFor("BtnOpenGraph");
        var data = ResultGraph.GraphData.CreateFromBattleModel(fight.BattleModel);
        var (own, rivals) = (data.SelfData!.cells, data.EnemyData!.cells);
        var gun = own[0];
        for (int i = 0; i < 5; i++)
            own[i] = new ResultGraph.CellData { type = gun.type, sid = gun.sid, iconId = gun.iconId, level = gun.level, values = [i < 4 ? 40 - i : 0, 10, 0] }.Sorted();
        own[^1] = new ResultGraph.CellData { type = ResultGraph.CellType.Drone, unlockLevel = 13 }.Sorted();
        rivals.RemoveRange(1, rivals.Count - 1);
        rivals[0].values = [100, 0, 0];
        data.Refresh();
        _game.Click("BtnOpenGraph");
        _game.Play(1.5f);
        SceneObject.FindComponents<BattleResultGraphs>().Single().OpenWithData(data);
        _game.Play(1.5f);
        var heading = SceneObject.FindComponents<BattleResultGraphs>().Single().m_Idle;
        Assert.True(heading.Object.ActiveInHierarchy);
        var cells = SceneObject.FindComponents<BattleResultGraphCell>().ToList();
        Assert.All(cells, cell => Assert.False(Area(cell.Object).IntersectsWith(Area(heading.Object)), $"a card lies on \"{heading.Text}\""));
        // The card of the empty slot is below those of all things that were carried.
        var place = Assert.Single(cells, static cell => cell.m_TxtSays.Object.ActiveInHierarchy);
        Assert.All(cells.Where(cell => cell != place && cell.Object.ActiveInHierarchy), cell => Assert.True(Area(place.Object).Bottom < Area(cell.Object).Top));
        // The highest cards of both sides have their upper edges at the same height.
        Assert.Single(cells.Where(static cell => cell.m_TxtValue.Object.ActiveInHierarchy).GroupBy(static cell => cell.m_IsLeft)
            .Select(static side => (int)MathF.Round(side.Max(static cell => Area(cell.Object).Bottom))).Distinct());

        var panel = SceneObject.FindComponents<BattleResultGraphs>().Single();
        panel.OpenWithData(data);
        Assert.Equal("0", panel.m_SelfTotal.GetComponent<Label>()!.Text);   // the total counts up from 0 each time the statistics open
        _game.Play(1.5f);

        var window = SceneObject.Find("Window")!;
        float height = Area(window).Height;
        _game.Click("Type3");   // this tab shows healing, and nobody healed
        _game.Play(1);
        Assert.Equal(height, Area(window).Height, 1f);
        Assert.True(SceneObject.FindComponents<BattleResultGraphs>().Single().m_Totals.ActiveInHierarchy);
    }

    /// <summary>A star that reaches the season's next level fills the old level's bar. A lost star is seen to leave its bar.</summary>
    [Fact]
    public void AStarThatWasWonIsInItsBar()
    {
        var fight = StartLastShot();
        _game.Shoot(() => fight.FightStatus != FightStatus.kFighting);
        _game.WaitFor("BtnClose");
        _game.Play(2);
        var bar = SceneObject.Find("Rewards")!.GetComponent<BattleResultRewardBar>()!;
        var level = App.GameConfigExt.GetPrestigeLevelCfgByLevelId(2)!;
        float steps = level.starsMax + 1 - level.starsMin;
        foreach (var (change, now, before, after) in ((int, int, float, float)[])
            [(1, level.starsMin + 1, 0, 1 / steps), (1, level.starsMax + 1, 1 - 1 / steps, 1), (-1, level.starsMax, 1, 1 - 1 / steps)])
        {
            App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.lastChangeStars = change;
            App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.stars = now;
            App.ModelManager.GetModel<BattleRewardModel>().UpdateRewardWithGainInfo();
            bar.UpdateUI();
            Assert.Equal(before, bar.m_StarFill!.Width / bar.m_StarWay!.Width, 0.01f);
            _game.Play(1.5f);
            Assert.Equal(after, bar.m_StarFill.Width / bar.m_StarWay.Width, 0.01f);
        }
    }

    /// <summary>Returns the object's area in world units.</summary>
    static System.Drawing.RectangleF Area(SceneObject o)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        ((UiRect)o.Transform).GetWorldCorners(corners);
        return new(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }

    [Fact]
    public void AFightThatWasClosedGoesOn()
    {
        var fight = _game.StartDuel();
        long end = _game.Run.Host.UtcMilliseconds + 5000;
        _game.Shoot(() => _game.Run.Host.UtcMilliseconds >= end);
        string opponent = fight.BattleModel.GetPlayer(fight.BattleModel.EnemyUserId)!.nickName;
        int frame = fight.FrameId;
        _game.Reopen(secondsLater: 1);
        _game.Run.Wait(() => PlayedGame.Fight is { FightStatus: FightStatus.kFighting, FrameId: > 0 }, 20);
        Assert.Equal(opponent, PlayedGame.Fight!.BattleModel.GetPlayer(PlayedGame.Fight.BattleModel.EnemyUserId)!.nickName);
        Assert.True(PlayedGame.Fight.FrameId > frame);
    }

    [Fact]
    public void WhenTimeIsUpTheStrongerOneHasWon()
    {
        var fight = _game.StartDuel();
        var health = fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health;
        health.cur = health.max = 50_000;
        _game.Play(ConfigConst.GetCommonConfig().pvpTime);
        _game.Run.Wait(() => SceneObject.Find("TimeUp") != null, 10);
        _game.Play(0.5f);
        var rival = fight.BattleView.TargetLayer.FindTargetView(fight.BattleModel.EnemyPlayerElemInsId)!;
        Assert.DoesNotContain("/walk", rival.m_Skeleton!.Player.Current(0)!.Animation);
        Assert.Equal((float)health.cur / health.max, SceneObject.Find("TimeUp")!.GetComponent<BattleTimeUpView>()!.m_Bars[0].Value, 0.001f);
        _game.WaitFor("BtnClose", 40);
        Assert.True(fight.BattleModel.Result is { resultType: BattleResultType.Win, isOverTime: true });
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
    }

    [Fact]
    public void TheNextOpponentCanComeWithoutTheLobby()
    {
        Fight();
        _game.WaitFor("BtnClose");
        var fight = PlayedGame.Fight!;
        fight.FightAgain($"{Assets.Root}Prefabs/Battle/UI/{fight.BattleModel.Result.resultType}UI.prefab");
        _game.Run.Wait(() => fight.FightStatus == FightStatus.kFighting, 30);
        _game.Shoot(() => fight.FightStatus != FightStatus.kFighting);
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
    }
}
