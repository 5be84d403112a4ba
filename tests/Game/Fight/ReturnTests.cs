using Engine;
using Kx.Battle;
using Xunit;

/// <summary>A player closes the window in the middle of a duel and comes back.</summary>
public sealed class ReturnTests
{
    /// <summary>
    /// The part of the duel that the player has missed is computed without being shown, and a replay must give the same result in each logic frame.
    /// The duel goes on only when he sees the street.
    /// </summary>
    [Fact]
    public void ADuelGoesOnAsIfHeHadStoodStill()
    {
        using var game = new PlayedGame();
        var fight = game.StartDuel();
        game.Shoot(() => fight.FrameId >= 60 && Gun(fight) is { IsReloading: false, shot.bulletShooted: > 0 });
        game.Reopen(secondsLater: 1);
        game.Run.Wait(() => PlayedGame.Fight is { FightStatus: FightStatus.kFighting, FrameId: > 0 }, 20);
        fight = PlayedGame.Fight!;
        int frame = fight.FrameId;
        Assert.InRange(frame, 61, 400);
        Assert.True(fight.BattleView.IsDark);
        var seen = new Dictionary<int, ulong>();
        game.Run.Wait(() =>
        {
            seen[fight.FrameId] = fight.BattleModel.StateHash(shared: true);
            if (fight.BattleView.IsDark) Assert.Equal(frame, fight.FrameId);
            return fight.FightStatus != FightStatus.kFighting || fight.FrameId > frame + 60;
        }, 30);
        Assert.NotEmpty(SceneObject.FindComponents<PlayerShadowView>());   // the opponent has a shadow, so he doesn't seem to float
        Assert.Equal(Gun(fight).Rounds, fight.BattleView.MainUi!.BulletBar.GetComponent<BattleSelfAmmoBar>()!.Bullet);
        int compared = 0;
        var save = ProtoConvertUtil.SaveFight(fight.BattleModel);
        FightWorld.PlayAgain(save, save.EndFrame, model =>
        {
            if (!seen.TryGetValue(model.FrameId, out ulong hash)) return;
            Assert.Equal((model.FrameId, hash), (model.FrameId, model.StateHash(shared: true)));
            compared++;
        });
        Assert.True(compared > 30, $"{compared} frames compared");
    }

    static BattleWeapon Gun(FightWorld fight) => fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.weapon!;

    [Fact]
    public void ADuelGoesOnThoughTheClockWasTurnedBack()
    {
        using var game = new PlayedGame();
        var fight = game.StartDuel();
        game.Run.Wait(() => fight.FrameId >= 60, 10);
        game.Reopen(secondsLater: -86_400);
        game.Run.Wait(() => PlayedGame.Fight is { FightStatus: FightStatus.kFighting, FrameId: >= 60 }, 20);
        int frame = PlayedGame.Fight!.FrameId;
        game.Run.Wait(() => PlayedGame.Fight!.FrameId >= frame + 40, 10);
    }

    /// <summary>
    /// A guide that pauses a duel must still pause it when the player comes back a day later. One guide comes when the duel begins, the other when
    /// the skill is ready.
    /// </summary>
    [Theory]
    [InlineData(2, "")]
    [InlineData(3, ", \"5401003\": 1")]
    public void AGuideThatHeldTheDuelStillHoldsItADayLater(int duels, string guide)
    {
        using var game = new PlayedGame(veteran: false);
        game.ComeBack($$"""
            { "user": { "userLevel": 2 }, "fights": { "pvpCnt": {{duels}}, "pvpWinCnt": {{duels}} }, "guides": { "5401001": 1, "5401002": 1, "5401021": 1{{guide}} } }
            """);
        game.StartDuel();
        game.WaitFor("BtnSkip");
        int frame = PlayedGame.Fight!.FrameId, health = Health;
        game.Play(5);
        game.Reopen(secondsLater: 86_400);
        game.Run.Wait(() =>
        {
            Assert.False(PlayedGame.Fight is { BattleView.IsDark: true } && FakePointer.Find("BtnSkip") != null);
            return PlayedGame.Fight is { FightStatus: FightStatus.kFighting } && FakePointer.Find("BtnSkip") != null;
        }, 30);
        Assert.Equal(health, Health);
        Assert.InRange(PlayedGame.Fight!.FrameId, frame, frame + 5);
    }

    /// <summary>For example because the account has signed in elsewhere, or because there are new resources.</summary>
    [Fact]
    public void ADuelGoesOnThoughTheGameWasLaunchedAnew()
    {
        using var game = new PlayedGame();
        var before = game.StartDuel();
        game.Play(2);
        int frame = before.FrameId;
        App.EventManager.Fire("GE:ResUpdate");
        game.Click("BtnYes");
        game.Run.Wait(() => PlayedGame.Fight is { FightStatus: FightStatus.kFighting } fight && fight != before && fight.FrameId > frame, 30);
    }

    static int Health => PlayedGame.Fight!.BattleModel.GetPlayer(PlayedGame.Fight.BattleModel.SelfUserId)!.elem.health.cur;

    [Theory]
    [InlineData(60), InlineData(86_400)]
    public void WhoComesTooLateIsToldHowItEnded(float secondsLater)
    {
        using var game = new PlayedGame();
        game.StartDuel();
        int before = Duels;
        game.Play(1);
        game.Reopen(secondsLater);
        game.WaitFor("BtnConfirm");
        Assert.Null(PlayedGame.Fight);
        Assert.Equal(BattleResultType.Lose, App.ModelManager.GetModel<BattleRewardModel>().InterruptResult);
        Assert.Equal(before + 1, Duels);
        game.Click("BtnConfirm");
        game.WaitFor("FightBtn");
    }

    /// <summary>If the server has gone when the game wants to report a duel's end, the player must be told how it ended at the next start.</summary>
    [Fact]
    public void ADuelWhoseEndTheServerDidNotHearIsToldTheNextTime()
    {
        using var game = new PlayedGame();
        game.StartDuel();
        int before = Duels;
        game.Reopen(secondsLater: 600);
        App.EventManager.Add("GE:AfterHttpReqResolved", _ =>
        {
            if (game.Run.Log.Contains("brawl_getInfo")) game.StopServers();   // this is the last answer before the game reports the duel's end
        });
        game.WaitFor("BtnNo", 30);
        game.Run.Errors.Clear();
        game.StartServers();
        game.Reopen(secondsLater: 10);
        game.WaitFor("BtnConfirm");
        Assert.Equal(before + 1, Duels);
        Assert.True(KnowsDeeds(game));
    }

    /// <summary>Whether the server has heard what the player did in the last duel, which counts for tasks.</summary>
    static bool KnowsDeeds(PlayedGame game) => (bool)game.Saved()["duel"]!["isReported"]!;

    /// <summary>The server refuses a duel's result twice, then the pay. The player must be paid, and be told that the duel counts.</summary>
    [Fact]
    public void ADuelCountsThoughTheServerHasRefusedItsResult()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        int before = Duels;
        line.Spoil("fight_endFightWithAI", Fault.DiskFull, 2);
        line.Spoil("fight_afterFight", Fault.ServerError, 3);
        var fight = game.StartDuel();
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        game.WaitFor("BtnYes", 60);
        Assert.Equal(App.LocalizeManager.GetText("pvp_result_error_line"), SceneObject.FindComponents<MessageBoxUI>().Single().m_TxtTitle.Text);
        game.Click("BtnYes");
        game.Run.Wait(() => App.GameUIManager.isUIShow(BattleInterruptUI.Path), 20);
        Assert.Equal(before + 1, Duels);
        game.Run.Errors.Clear();
    }

    /// <summary>
    /// The player closes the game just after the last shot. The server has heard how the duel ended, but the game hasn't read the answer yet.
    /// </summary>
    [Fact]
    public void ADuelWhoseEndOnlyTheServerHeardIsToldTheNextTime()
    {
        using var game = new PlayedGame();
        var fight = game.StartDuel();
        game.Shoot(() => fight.FightStatus != FightStatus.kFighting);
        Thread.Sleep(500);
        game.Reopen(secondsLater: 10);
        game.WaitFor("BtnConfirm");
        Assert.True(KnowsDeeds(game));
    }

    /// <summary>The pay of a lost duel comes some seconds before the page that tells it.</summary>
    [Fact]
    public void WhoClosesTheGameBeforeTheResultPageIsToldTheNextTime()
    {
        using var game = new PlayedGame();
        bool isPaid = false;
        App.EventManager.Add("Battle:GotRewardInfo", _ => isPaid = true);
        var fight = game.StartDuel();
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        game.Run.Wait(() => isPaid, 60);
        game.Reopen(secondsLater: 10);
        game.WaitFor("BtnConfirm");
        Assert.True(App.GameUIManager.isUIShow(BattleInterruptUI.Path));
    }

    /// <summary>If a brawl and a duel were cut off, the brawl is resumed first. The duel's result is told afterwards.</summary>
    [Fact]
    public void ADuelThatABrawlKeepsHimFromIsToldAfterIt()
    {
        using var game = new PlayedGame();
        int before = Duels;
        game.Click("BrawlBtn");
        game.Click("Offer1");
        game.Run.Wait(() => PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 30);
        PlayedGame.Fight!.QuitFight();
        game.StartDuel();
        game.Reopen(secondsLater: 1);
        game.Run.Wait(() => PlayedGame.Fight is { BattleType: BattleType.kBrawl, FightStatus: FightStatus.kFighting }, 30);
        PlayedGame.Fight!.BattleModel.GetPlayer(PlayedGame.Fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        game.WaitFor("BtnTap", 120);
        game.Click("BtnTap");
        game.Click("BtnConfirm");
        game.Run.Wait(() => PlayedGame.Fight == null);
        game.Run.Wait(() => App.GameUIManager.isUIShow(BattleInterruptUI.Path), 20);
        Assert.Equal(before + 1, Duels);
    }

    /// <summary>The save of another fight must not be taken for that of a duel that was cut off.</summary>
    [Theory]
    [InlineData("PvEBtn", "BtnFire"), InlineData("BrawlBtn", "Offer1")]
    public void ADuelThatWasKilledIsInNobodysWay(string other, string start)
    {
        using var game = new PlayedGame();
        int before = Duels;
        Kill(game.StartDuel());
        game.Reopen(secondsLater: 10);
        game.Click(other);
        game.Click(start);
        game.Run.Wait(() => PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 30);
        game.Reopen(secondsLater: 86_400);
        if (other == "BrawlBtn") game.Click("BtnConfirm");   // this page tells the player how the brawl has ended without him
        IsForgotten(game, before);
    }

    /// <summary>A saved duel must be forgotten if an update has removed its fighters, whether or not the server still knows the opponent.</summary>
    [Theory]
    [InlineData("{}"), InlineData("""{ "duel": { "opponent": 1 } }""")]
    public void ASavedDuelThatCantBePlayedAnyMoreIsForgotten(string update)
    {
        using var game = new PlayedGame();
        int before = Duels;
        var fight = game.StartDuel();
        fight.BuildFightSave();
        foreach (var fighter in fight.FightSave.MatchSuccess.PlayerStatusInfoList.Values) fighter.RoleId = 1;
        App.ModelManager.GetModel<FightModel>().WriteFightSave(fight.FightSave);
        Kill(fight);
        game.ComeBack(update);
        IsForgotten(game, before);
    }

    /// <summary>Nothing is saved any more, as if the game had been killed.</summary>
    static void Kill(FightWorld fight) => fight.StageConfig = null;

    static int Duels => App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpCnt;

    static void IsForgotten(PlayedGame game, int before)
    {
        game.WaitFor("FightBtn");
        game.Play(3);
        Assert.Null(PlayedGame.Fight);
        Assert.Equal(before, Duels);
        game.StartDuel();
    }
}
