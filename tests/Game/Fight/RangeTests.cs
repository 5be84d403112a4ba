using System.Numerics;
using Engine;
using Kx.Battle;
using Xunit;

public sealed class RangeTests : IDisposable
{
    readonly FaultyLine _line = new();
    readonly PlayedGame _game;

    public RangeTests() => _game = new(line: _line);

    public void Dispose()
    {
        _game.Dispose();
        _line.Dispose();
    }

    static BattleElement Find(string name) => PlayedGame.Fight!.BattleModel.m_Elements.First(elem => elem.name == name);

    static void Fell(params string[] names)
    {
        foreach (var fallen in names.Select(Find))
        {
            fallen.health.cur = 0;
            PlayedGame.Fight!.BattleModel.OnElementDead(fallen, Find("Stand"), null);
        }
    }

    /// <summary>In a round at the shooting range each kind of target must appear, and no error may be in the log.</summary>
    [Fact]
    public void EverybodyOfTheRangeIsSeen()
    {
        var fight = _game.StartRound();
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

    /// <summary>The round begins before the server knows the chosen gun. Neither a late answer nor a missing one may get in the way.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void ABadLineDoesntCoverTheRange(bool isDead)
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(App.GameDataManager.GetInfo<WeaponListInfo>().ServerInfo.weapons!.Keys.First());
        _line.Spoil("weapon_choose", isDead ? Fault.NeverArrives : Fault.None, times: 3, late: isDead ? 0 : 4);
        _game.StartRound();
        if (isDead) _game.Run.Wait(() => _game.Run.Log.Contains("Send Fail weapon_choose"));
        _game.Play(0.5f);
        Assert.NotNull(FakePointer.Find("ReloadBtn"));
        _game.Run.Errors.Clear();
    }

    [Fact]
    public void TheDroidFallsAlone()
    {
        var fight = _game.StartRound();
        var world = fight.BattleModel;
        var (droid, duck) = (Find("Droid"), Find("Duck"));
        Fell("Droid", "RightDuck", "LowDuck");
        _game.Run.Wait(() => !fight.BattleView.TargetLayer.FindTargetView(droid.insId).Alive(), 10);
        _game.Play(1);
        Assert.True(fight.BattleView.TargetLayer.FindTargetView(duck.insId) is { Object.ActiveInHierarchy: true });
        Assert.Equal(2, world.m_Elements.Count(elem => elem.name == "Friend" && fight.BattleView.TargetLayer.FindTargetView(elem.insId).Alive()));
    }

    /// <summary>Ducks that nobody hits must make room for others, because a player who only watches must see something new, too.</summary>
    [Fact]
    public void DucksThatNobodyHitsMakeRoomForTheNext()
    {
        var world = _game.StartRound().BattleModel;
        int Count(string name) => world.m_Elements.Count(elem => elem.name == name);
        Assert.Equal((1, 0), (Count("LowDuck"), Count("RowDuck")));
        _game.Run.Wait(() => Count("RowDuck") == 3, 22);
        Assert.Equal(0, Count("Duck") + Count("RightDuck") + Count("LowDuck"));
    }

    /// <summary>The player sees the hat fly from the duck to the counter, where it disappears.</summary>
    [Fact]
    public void HatsFlyToTheCounter()
    {
        var fight = _game.StartRound();
        _game.Play(1);
        var counter = fight.BattleView.MainUi!.HatCounter;
        Fell("Duck");
        List<float> way = [];
        _game.Run.Wait(() =>
        {
            if (SceneObject.Find("HatBack") is { ActiveInHierarchy: true } hat) way.Add(Vector3.Distance(hat.Transform.Position, counter.Transform.Position));
            else if (way.Count > 0) return true;
            return false;
        }, 3);
        Assert.InRange(way[0], 2, 20);
        Assert.InRange(way[^1], 0, 1.2f);
    }

    /// <summary>
    /// The player gets the last hat while his gun is being loaded. Words announce it before the result page comes, and nothing covers them. The ducks
    /// leave, and the gun is closed again.
    /// </summary>
    [Fact]
    public void TheLastHatIsCelebrated()
    {
        var fight = _game.StartRound();
        var (view, gun) = (fight.BattleView, fight.BattleView.SelfWeaponData!);
        _game.Play(1);
        gun.shot.bulletLeft = 0;
        _game.Run.Wait(() => gun.reload!.step == BattleShotReload.EStep.Reloading, 5);
        Fell("Droid");   // the effects of the droid's death must not cover the words about the last hat
        fight.BattleModel.m_BattleLevelInfo.DoCollect([new() { ServerId = "hat", Count = 8 }]);
        _game.Run.Wait(() => fight.FightStatus != FightStatus.kFighting, 2);
        var inHand = view.WeaponView!.GetComponent<Animator>()!;
        Assert.NotEqual("Rest", inHand.Current().Name);
        var bite = App.NodePool.Create(Assets.Root + "Props/Bomb/HpBomb.prefab")!;
        bite.Transform.SetParent(App.GameUIManager.BgFXLayer, keepWorld: false);
        bite.SetActive(true);
        _game.Play(0.8f);
        Assert.False(bite.ActiveInHierarchy);
        Assert.Equal("8/8", SceneObject.Find("ProgressCount")!.GetComponent<Label>()!.Text);
        Assert.NotNull(FakePointer.PlaceOf(SceneObject.Find("AllHats")!));
        _game.Play(0.8f);
        var duck = view.TargetLayer.FindTargetView(Find("Duck").insId) as BattleDogfaceView;
        Assert.False(duck!.FlyAway(), "it is away already");
        Assert.Equal("Rest", inHand.Current().Name);
        _game.WaitFor("BtnClose");
        for (int i = 0; i < 20; i++) _game.Run.Host.Step(0.25f);   // in such long frames, several hats appear on the result page at once
        Assert.Equal("You got 8 of 8 hats.", SceneObject.Find("Hats")!.GetComponent<RangeHats>()!.m_Count.Text);
        _game.Click("BtnClose");
    }

    /// <summary>
    /// A bomb that brings the last hat must disappear, although the simulation ends with that hat, before it has taken the bomb away.
    /// </summary>
    [Fact]
    public void ABombThatBringsTheLastHatIsGone()
    {
        var fight = _game.StartRound();
        var world = fight.BattleModel;
        _game.Run.Wait(() => world.m_Elements.Exists(static elem => elem.name == "Bomb"), 40);
        var bomb = Find("Bomb");
        world.m_BattleLevelInfo.DoCollect([new() { ServerId = "hat", Count = 7 }]);
        bomb.health.bHittedCount++;
        _game.Run.Wait(() => fight.FightStatus != FightStatus.kFighting, 10);
        Assert.True(bomb.health.isAlive);
        Assert.Equal("destroy", fight.BattleView.TargetLayer.FindTargetView(bomb.insId)!.m_Skeleton!.Player.Current(0)?.Animation);
    }

    [Fact]
    public void WhatNothingBreaksShakesAllTheSame()
    {
        var view = _game.StartRound().BattleView;
        var roadblock = view.TargetLayer.FindTargetView(Find("Roadblock").insId)!;
        var finger = new AimingFinger();
        _game.Run.Wait(() =>
        {
            finger.Follow(FakePointer.PlaceOf(roadblock.cameraTarget.Object)!.Value, FakePointer.PlaceOf(view.AimCenterView!.Object));
            return roadblock.m_Skeleton!.Player.Current(0)?.Animation == "hit_body";
        }, 20);
        finger.Up();
    }

    /// <summary>
    /// A duck may leave while it hides, before or after the dustbin has come down on it. The next duck uses the same view, and must be seen.
    /// </summary>
    [Theory, InlineData(0.1f), InlineData(1)]
    public void AfterAHiddenDuckTheNextOneIsSeen(float seconds)
    {
        var view = _game.StartRound().BattleView;
        _game.Play(1);
        var duck = Find("Duck");
        var hidden = view.TargetLayer.FindTargetView(duck.insId)!;
        duck.ModifyStateTag(ElemStateTag.Invisible, 1);
        view.HandleViewAction(new BattleViewActionElemBuffEvent { elemInsId = duck.insId, buffLogicId = BattleBuffId.Hiding, buffEvent = BuffEventType.Added });
        _game.Play(seconds);
        view.RemoveElementView(hidden);
        _game.Play(0.3f);
        duck.ModifyStateTag(ElemStateTag.Invisible, -1);
        Assert.Same(hidden, view.TargetLayer.CreateTargetView(duck));
        Assert.True(hidden.m_Skeleton!.Enabled);
    }

    /// <summary>The droid's health bar must be faint over a duck in front of him, because the player aims at the ducks to get their hats.</summary>
    [Fact]
    public void TheDroidsBarIsFaintOverADuckBeforeHim()
    {
        var fight = _game.StartRound();
        var (view, world) = (fight.BattleView, fight.BattleModel);
        _game.Play(1);
        var (bar, duck) = (view.HudCanvas.FindTargetHpBar(Find("Droid").insId)!, view.TargetLayer.FindTargetView(Find("Duck").insId)!);
        float StrengthWithDuckAt(float below)
        {
            for (int i = 0; i < 40; i++)
            {
                duck.Transform.Position = duck.Transform.Position with { X = bar.Transform.Position.X, Y = bar.Transform.Position.Y - below };
                view.LateUpdate();
            }
            return bar.Strength;
        }
        Assert.InRange(StrengthWithDuckAt(0.5f), 0.3f, 0.5f);
        Assert.InRange(StrengthWithDuckAt(5), 0.9f, 1);
    }

    /// <summary>Time that the player wins must be seen on the clock even when little is left, because it matters most then.</summary>
    [Fact]
    public void TimeThatIsWonIsSeenOnTheClock()
    {
        var fight = _game.StartRound();
        var (view, world) = (fight.BattleView, fight.BattleModel);
        var clock = view.MainUi!.GoalTime.GetComponent<Animator>()!;
        _game.Play(1);
        world.m_BattleLevelInfo.gameTime = world.ElapsedMilli / 1000 + 12;
        _game.Run.Wait(() => clock.Current().Name == "TimeAniLast2In", 5);
        view.HandleViewAction(new BattleViewActionElemUseProp { elemInsId = Find("Duck").insId, propId = BattlePropId.AddLevelTime });
        world.m_BattleLevelInfo.gameTime += 10;
        _game.Play(0.3f);
        Assert.Equal("TimeAdded", clock.Current().Name);
        _game.Play(1);
        Assert.Equal("Normal", clock.Current().Name);
    }

    /// <summary>Healing must be seen even if it gives the player all that he lacks, and its word must tell how much that is.</summary>
    [Fact]
    public void HealingThatLeavesNothingMissingIsSeen()
    {
        var fight = _game.StartRound();
        _game.Run.Wait(() => fight.BattleModel.m_Elements.Exists(static elem => elem is { name: "First aid", lifeStep: ElemLifeStep.Live }), 40);
        var own = fight.BattleView.SelfElemData!.health;
        own.cur = own.max - 20;
        fight.BattleView.MainUi!.RefreshSelfHp(own.cur, own.max);
        Find("First aid").health.bHittedCount++;
        _game.Run.Wait(() => SceneObject.FindComponents<FrameEffect>().Any(static shown => shown.Object.ActiveInHierarchy && shown.Word == "+20"), 3);
        Assert.Equal(own.max, own.cur);
        Assert.True(SceneObject.Find("Medicine") is { ActiveInHierarchy: true });
    }

    /// <summary>When another target gives the player something, the word for it must come below the one before, which he is still reading.</summary>
    [Fact]
    public void ASecondWordComesBelowTheFirst()
    {
        var fight = _game.StartRound();
        _game.Play(1);
        var duck = Find("Duck");
        List<float> Words() => [.. SceneObject.FindComponents<FrameEffect>().Where(static shown => shown.Object.ActiveInHierarchy && shown.Word?.EndsWith('!') == true)
            .Select(static shown => shown.Transform.LocalPosition.Y).OrderDescending()];
        for (int i = 0; i < 3; i++)
            fight.BattleView.HandleViewAction(new BattleViewActionElemUseProp { elemInsId = duck.insId, elemSide = duck.side, propId = BattlePropId.PepperPot });
        _game.Play(0.1f);
        var words = Words();
        Assert.Equal(3, words.Count);
        Assert.All(words.Zip(words.Skip(1)), static pair => Assert.InRange(pair.First - pair.Second, 100, 130));
    }

    /// <summary>
    /// While the player looks aside, most targets are beyond one edge of the screen. Only few arrows may point at them, each in a place of its own.
    /// </summary>
    [Fact]
    public void FewArrowsPointAtTargetsOutOfView()
    {
        var view = _game.StartRound().BattleView;
        FakePointer.Down(new Vector2(270, 500));
        int most = 0;
        for (int i = 0; i < 1800; i++)
        {
            FakePointer.Move(new Vector2(Math.Min(270 + 4 * i, 530), Math.Min(500 + i, 700)));
            _game.Run.Host.Step();
            var shown = SceneObject.FindComponents<BattleRadarPot>().Where(mark => mark.Object.ActiveInHierarchy && mark.GetComponent<Image>()!.Enabled).ToList();
            most = Math.Max(most, shown.Count);
            foreach (var mark in shown)
            {
                Assert.DoesNotContain(shown, other => other != mark && other.Kind == mark.Kind
                    && Vector3.Distance(other.Transform.LocalPosition, mark.Transform.LocalPosition) < 250);
                if (view.TargetLayer.FindTargetView(mark.InsId) is { } target)
                {
                    var place = view.FirstPersonCamera.WorldToScreen(target.cameraTarget.Position);
                    Assert.False(place.X is > 20 and < 520 && place.Y is > 20 and < 940, $"{target.Object.Name} is in view at {place}");
                }
            }
        }
        FakePointer.Up();
        Assert.NotEqual(0, most);
    }

    [Fact]
    public void WhoFallsSeesWhoBeatHim()
    {
        var fight = _game.StartRound();
        var world = fight.BattleModel;
        var droid = Find("Droid");
        fight.BattleView.SelfElemData!.health.cur = 0;
        world.OnElementDead(fight.BattleView.SelfElemData, droid, null);
        _game.Play(4);
        Assert.True(fight.BattleView.TargetLayer.FindTargetView(droid.insId) is { Object.ActiveInHierarchy: true });
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
    }

    /// <summary>The additional clock that testers can show on a skill's button must follow the skill's state.</summary>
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
        clock.ForceIdle();
        _game.Play(0.1f);
        Assert.Equal(0, clock.m_CDLabelFade.GetComponent<CanvasGroup>()!.Alpha);   // the count-down's last number doesn't stay
    }
}
