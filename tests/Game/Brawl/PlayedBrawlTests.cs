using Engine;
using Xunit;

public sealed class PlayedBrawlTests
{
    static ServerBrawlInfo Info => App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo;

    static FightWorld NextRound(PlayedGame game)
    {
        game.Run.Wait(() => PlayedGame.Fight is { BattleType: BattleType.kBrawl, FightStatus: FightStatus.kFighting }, 60);
        return PlayedGame.Fight!;
    }

    static FightWorld FirstRound(PlayedGame game)
    {
        game.Click("BrawlBtn");
        game.Click("Offer1");
        return NextRound(game);
    }

    static int LockedSkills =>
        Enumerable.Range(1, 3).Count(i => SceneObject.Find($"PropBtn_{i}")?.Transform.Find("Lock") is { Object.ActiveInHierarchy: true });

    static bool HasLeftThings => SceneObject.FindComponents<BattlePlayerView>().Any(view => view is { HasLeftThings: true, Object.ActiveInHierarchy: true });

    /// <summary>
    /// Wins a round against an opponent with a health of 1. The finger is held down before the round begins, and must aim from the round's first
    /// moment on.
    /// </summary>
    static void Win(PlayedGame game, int lockedSkills)
    {
        bool hasBegun = false, isHeard = false, isLittered = false;
        int locked = 0;
        game.Shoot(() =>
        {
            if (PlayedGame.Fight is not { BattleType: BattleType.kBrawl, FightStatus: FightStatus.kFighting } fight) return hasBegun;
            hasBegun = true;
            isHeard |= fight.BattleView.AimInput.isPressed;
            locked = LockedSkills;
            isLittered |= HasLeftThings;
            if (fight.BattleModel.GetPlayer(fight.BattleModel.EnemyUserId)?.elem is { } rival) rival.health.cur = Math.Min(rival.health.cur, 1);
            if (fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)?.elem is { } own) own.health.cur = Math.Max(own.health.cur, 300);
            return false;
        });
        Assert.True(isHeard);
        Assert.False(isLittered);
        Assert.Equal(lockedSkills, locked);
    }

    /// <summary>The <see cref="TblTask.gameActionId"/> of tasks that count damage.</summary>
    const int DamageTask = 5;

    static bool HasCrowd => PlayedGame.Fight!.BattleView.BackgroundView.m_Final.ActiveInHierarchy;

    static bool IsGun(int buff) =>
        App.GameConfigManager.GetConfigValue<TblBrawlChooseItem>(buff)!.maintype == (int)BrawlBuffType.kChangeGun;

    static int BuffsShown => SceneObject.Find("BuffNodeList")!.GetComponentsInChildren<BrawlBuffNode>().Count(node => node.BuffIcon.Object.ActiveInHierarchy);

    [Fact]
    public void ThreeVictoriesFillTheRowOfBuffsAndMakeAChampion()
    {
        using var game = new PlayedGame();
        FirstRound(game);
        game.Click("PropBtn_2");
        Assert.Contains("2", SceneObject.Find("WhenOpen")!.GetComponentInChildren<Label>()!.Text);
        for (int round = 1; round < 3; round++)
        {
            Win(game, lockedSkills: 3 - round);
            Assert.False(HasCrowd);
            game.WaitFor("Offer1", 30);
            Assert.True(HasLeftThings);   // the loser's things lie in the street until the next opponent comes
            if (round == 1)
            {
                // A question, such as that after a lost connection, must not hide the list of players who are out.
                MessageBoxUI.Show(new() { Message = "?", BtnYesText = "!" });
                game.Click("BtnYes");
                Assert.True(SceneObject.Find("BrawlBroadcastBar")?.ActiveInHierarchy);
            }
            Assert.Equal(Info.buffList!.SkipLast(1).Count(id => !IsGun(id)), BuffsShown);
            game.Click("Offer1");
            // The next opponent is known, so the versus page comes at once. Behind it and the page of the new round, neither the street nor the
            // fight's buttons show.
            game.Run.Wait(() => SceneObject.Find("VsUI") is { ActiveInHierarchy: true }, 30);
            Assert.True(SceneObject.Find("BrawlRoundStartUI") is { ActiveInHierarchy: true });
            Assert.False(SceneObject.Find("BtnDodge") is { ActiveInHierarchy: true });
        }
        Win(game, lockedSkills: 0);
        Assert.True(HasCrowd);
        game.Run.Wait(() => !App.ModelManager.GetModel<BrawlModel>().IsInBrawlOnServer);
        Assert.True((int)game.Saved()["tasks"]!["today"]![$"{DamageTask}"]! >= 3);   // one hit in each round
        game.Run.Wait(() => SceneObject.Find("Trophy") is { ActiveInHierarchy: true });
        game.Click("BtnNext");
        game.Click("BtnTap");
        game.Click("BtnConfirm");
        game.Run.Wait(() => SceneObject.FindComponents<GetTreatureUI>().Any());   // the champion's box comes before anything else can be pressed
        Assert.Null(PlayedGame.Fight);
        Assert.False(WorldRoot.Instance.MainCamera!.GetComponent<Defocus>()!.Enabled);   // or the shooting range would be blurred, too
    }

    /// <summary>People click on while pages come and go by themselves. They would have a gun that they haven't even seen.</summary>
    [Fact]
    public void WhoClicksOnWhileHeWaitsForTheChoiceHasChosenNothing()
    {
        using var game = new PlayedGame();
        var middle = new System.Numerics.Vector2(270, 480);
        game.Click("BrawlBtn");
        int clicks = 0;
        game.Run.Wait(() =>
        {
            FakePointer.Down(middle);
            game.Play(0.1f);
            FakePointer.Up();
            game.Play(0.1f);
            return FakePointer.Find("Offer2") != null && ++clicks > 5;
        }, 30);
        game.Play(0.5f);
        Assert.Equal(ServerBrawlPlayerStatus.SelectGun, Info.playerStatus);
        game.Tap(middle);
        game.Run.Wait(() => Info.playerStatus != ServerBrawlPlayerStatus.SelectGun, 5);
    }

    /// <summary>
    /// During a round the game asks the server for news every few seconds. No press may be lost meanwhile, and if there is no answer, no question may
    /// cover the fight.
    /// </summary>
    [Fact]
    public void ButtonsCanBePressedWhileTheGameAsksForNews()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        FirstRound(game);
        foreach (string method in (string[])["brawl_getInfo", "brawl_broadcast"]) line.Spoil(method, Fault.NeverArrives, times: 3);
        game.Run.Wait(() =>
        {
            Assert.NotNull(FakePointer.Find("BtnDodge"));
            return game.Run.Errors.Count == 2;   // both requests were given up
        });
        game.Run.Errors.Clear();
    }

    /// <summary>Nobody has pressed anything, so the sign that the server is slow mustn't cover the players' faces before a round.</summary>
    [Fact]
    public void NoTurningWheelCoversTheFacesWhileAnOpponentIsLookedFor()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        line.Spoil("brawl_doMatch", Fault.None, late: 3);
        line.Spoil("brawl_startFightWithAI", Fault.None, late: 3);
        game.Click("BrawlBtn");
        game.Click("Offer1");
        game.Run.Wait(() => SceneObject.Find("BrawlRoundStartUI") is { ActiveInHierarchy: true }, 30);
        game.Run.Wait(() =>
        {
            Assert.DoesNotContain(SceneObject.FindComponents<NetWorkBusyUI>(), page => page.m_LoadingBar.ActiveInHierarchy);
            return PlayedGame.Fight!.FightStatus == FightStatus.kFighting;
        }, 30);
    }

    /// <summary>People who have never chosen a portrait all have the same one.</summary>
    [Fact]
    public void OthersWithTheSamePortraitCanBeWaitedFor()
    {
        using var game = new PlayedGame();
        int portrait = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar;
        Info.memberAvatars = [portrait, portrait, portrait];
        App.GameUIManager.PushPage(Assets.Root + "Prefabs/Battle/UI/Brawl/BrawlMatchingUI.prefab");
        game.Play(2);
    }

    /// <summary>If the game was closed in a duel, that duel's opponent is still stored on the device when a brawl goes on.</summary>
    [Fact]
    public void ARoundIsFoughtAgainstItsOwnOpponent()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        game.Click("BrawlBtn");
        game.WaitFor("Offer1", 30);
        App.GameDataManager.GetInfo<FightAIInfo>().ServerInfo = new() { nickName = "Somebody else" };
        game.Click("Offer1");
        NextRound(game);
        Assert.Equal(1, line.Count("brawl_startFightWithAI"));
    }

    /// <summary>The game returns to the title page because the account signs in elsewhere, and the brawl that the player has joined begins.</summary>
    [Fact]
    public void ABrawlThatBeginsOnTheTitlePageLocksNothing()
    {
        using var game = new PlayedGame();
        game.Click("BrawlBtn");
        game.Run.Wait(() => game.Run.Log.Contains("ContinueJoin"));
        App.EventManager.Fire("GE:RepeatLogin");
        game.WaitFor("BtnYes");
        App.ModelManager.GetModel<BrawlModel>().RecoverToStatus(ServerBrawlPlayerStatus.SelectGun);
        game.Play(2);
        game.WaitFor("BtnYes", 5);
    }

    /// <summary>The player has joined a brawl and closes the game. At the next start the server refuses the first request about his place.</summary>
    [Fact]
    public void WhoComesBackBeforeHisBrawlBeginsIsLedIntoIt()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        game.Click("BrawlBtn");
        game.Run.Wait(() => App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo?.roomStatus == ServerBrawlRoomStatus.Creating);
        line.Spoil("brawl_doJoin", Fault.ServerError);
        game.Reopen(0);
        game.WaitFor("Offer1", 30);
        game.Run.Errors.Clear();
    }

    /// <summary>The player could begin a duel while the game asked the server for his opponent in the brawl. Then the brawl's fight broke off.</summary>
    [Fact]
    public void NoDuelCanBeginWhileTheGameGoesOnWithABrawl()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        game.Click("BrawlBtn");
        game.Click("Offer1");
        game.Run.Wait(() => PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 60);
        line.Spoil("brawl_doMatch", Fault.None, late: 3);
        line.Spoil("brawl_startFightWithAI", Fault.None, late: 3);
        int asked = line.Count("brawl_doMatch");
        game.Reopen(2);
        game.Run.Wait(() =>
        {
            Assert.False(line.Count("brawl_doMatch") > asked && PlayedGame.Fight == null && FakePointer.Find("FightBtn") != null);
            return PlayedGame.Fight?.FightStatus == FightStatus.kFighting;
        }, 60);
    }

    /// <summary>While others still fight, the result page asks for the ranking every second. No press may be lost meanwhile.</summary>
    [Fact]
    public void TheResultCanBePressedWhileTheGameAsksForTheRanking()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        game.WaitFor("BtnTap", 90);
        for (int i = 0; i < 4 * 60; i++)
        {
            game.Run.Step();
            Assert.NotNull(FakePointer.Find("BtnTap"));
        }
    }

    /// <summary>At the last hit the camera is close to the opponent, so the damage number could overlap the clock.</summary>
    [Fact]
    public void TheLastBlowsNumberStandsClearOfTheClock()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        var view = fight.BattleView;
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 300;
        fight.BattleModel.GetPlayer(fight.BattleModel.EnemyUserId)!.elem.health.cur = 1;
        game.Shoot(() => IsClose(view) && Number != null, 30);
        for (; IsClose(view) && Number is { Transform: var place } number; game.Run.Host.Step(0.1f))
        {
            var top = place.Position with { Y = place.Position.Y + number.Size.Y * place.LocalScale.Y };
            Assert.InRange(view.FirstPersonCamera.WorldToViewport(top).Y, 0, view.UICamera.WorldToViewport(view.MainUi!.TopEdge).Y);
        }

        static bool IsClose(BattleWorldView view) => view.Zoom < 0.8f;
    }

    static BattleDamageNumberScene? Number => SceneObject.FindComponents<BattleDamageNumberScene>().FirstOrDefault(number => number.Object.ActiveInHierarchy);

    /// <summary>
    /// A line that says who is out of the brawl must end in the right place, even if the server's clock jumps ahead while lines move in.
    /// </summary>
    [Fact]
    public void WhoIsOutLastStandsInTheSamePlaceHoweverFastTheLinesCome()
    {
        using var game = new PlayedGame();
        Report(1);
        App.GameUIManager.ShowWidget(Assets.Root + "Prefabs/Battle/UI/Brawl/BrawlBroadcastBar.prefab", exclusive: true);
        game.Run.Wait(() => HeightOfLine(1) != null);
        game.Play(0.5f);
        float? height = HeightOfLine(1);
        Report(4);
        for (int i = 2; i <= 4; i++)
        {
            App.TimeManager.HttpSerMilliTimeStamp += 6000;
            game.Play(0.1f);
        }
        game.Play(0.5f);
        Assert.Equal(height!.Value, HeightOfLine(4)!.Value, 0.01f);
    }

    /// <summary>
    /// After a restart in the middle of a brawl, the lines of earlier rounds come at once. Otherwise the page would tell again line by line who is
    /// out, and count down from eight.
    /// </summary>
    [Fact]
    public void WhoComesBackAfterTwoRoundsIsOnlyToldOfTheLastOne()
    {
        using var game = new PlayedGame();
        (Info.memberMax, Info.memberCnt, Info.round) = (8, 8, 2);
        Report(6);
        App.GameUIManager.ShowWidget(Assets.Root + "Prefabs/Battle/UI/Brawl/BrawlBroadcastBar.prefab", exclusive: true);
        game.Run.Wait(() => HeightOfLine(1) != null);
        Assert.Equal((true, false), (HeightOfLine(5) != null, HeightOfLine(6) != null));
        game.Run.Wait(() => HeightOfLine(6) != null);
        game.Play(1);
        Assert.Equal("2", SceneObject.FindComponents<BrawlAliveBar>().Single().m_AliveLabel.GetComponent<Label>()!.Text);
    }

    static void Report(int count) => App.ModelManager.GetModel<BrawlModel>().GetBroadcastInfo.ServerInfo = new()
    {
        fightReportList = [.. Enumerable.Range(1, count).Select(i => new ServerBrawlReport { paramList = ["A", $"B{i}", "1001001"], uids = [1, 2] })],
    };

    static float? HeightOfLine(int i) =>
        SceneObject.FindComponents<BrawlBroadcastItem>().FirstOrDefault(line => line.Object.ActiveInHierarchy && line.m_Suffer.Text == $"B{i}")?.Transform.Position.Y;

    /// <summary>A player wins the round if the person whom he should fight doesn't come.</summary>
    [Fact]
    public void WhoseOpponentStaysAwayHasWonTheRound()
    {
        using var game = new PlayedGame();
        using var other = new Client(game.Servers);
        other.LoginAsGuest("other");
        game.Click("BrawlBtn");
        game.Run.Wait(() => Info is { playerStatus: ServerBrawlPlayerStatus.Joining, brawlId: not "" });
        Assert.Equal(Info.brawlId, other.Call("brawl_doJoin").Get<ServerBrawlInfo>("brawlInfo").brawlId);
        bool haveMet = false;
        for (int round = 1; !haveMet; round++)
        {
            game.Click("Offer1");
            game.Run.Wait(() => (haveMet = other.MeetsAPersonInBrawl()) || PlayedGame.Fight!.FightStatus == FightStatus.kFighting, 60);
            if (!haveMet) Win(game, lockedSkills: 3 - round);
        }
        int health = Info.hp;
        game.Run.Wait(() =>
        {
            Thread.Sleep(10);   // the fight server waits in real time, and the game must not run ahead to the end of the round
            return SceneObject.Find("WinUIBrawl") is { ActiveInHierarchy: true };
        }, 30);
        game.Run.Wait(() => Info.playerStatus is ServerBrawlPlayerStatus.SelectBuff or ServerBrawlPlayerStatus.Ended, 30);
        Assert.True(Info.hp >= health);
    }

    /// <summary>
    /// Three people are in a brawl. One is out after a draw, and one doesn't come to the semi-final. So the player has no opponent until the final.
    /// </summary>
    [Fact]
    public void WhoHasNoOpponentInTheSemiFinalReadsThatItsTheFinal()
    {
        using var game = new PlayedGame();
        using Client late = new(game.Servers), drawn = new(game.Servers);
        game.Click("BrawlBtn");
        game.Run.Wait(() => Info is { playerStatus: ServerBrawlPlayerStatus.Joining, brawlId: not "" });
        foreach (var (other, name) in new[] { (late, "late"), (drawn, "drawn") })
        {
            other.LoginAsGuest(name);
            Assert.Equal(Info.brawlId, other.Call("brawl_doJoin").Get<ServerBrawlInfo>("brawlInfo").brawlId);
        }
        game.Click("Offer1");
        game.Run.Wait(() =>
        {
            late.MeetsAPersonInBrawl();
            drawn.MeetsAPersonInBrawl(BattleResultType.Draw);
            return PlayedGame.Fight!.FightStatus == FightStatus.kFighting && RoundsOf(late) + RoundsOf(drawn) == 2;
        }, 60);
        Win(game, lockedSkills: 2);
        game.Click("Offer1");
        game.Run.Wait(() => Title() == App.LocalizeManager.GetText("brawl_round_title", 3), 60);
        NextRound(game);
        Assert.Null(Title());   // the page mustn't cover the fight

        static int RoundsOf(Client other) => other.Call("brawl_getInfo").Get<ServerBrawlInfo>("brawlInfo").round;
        static string? Title() => SceneObject.FindComponents<BrawlRoundStartUI>().SingleOrDefault()?.m_TxtRound.m_Labels[0].Text;
    }

    /// <summary>Gun, health and buttons stayed until the next choice. In a final they shone through the champion's page.</summary>
    [Fact]
    public void WhoseOpponentLeavesTheRoundSeesNothingOfTheFightAnyMore()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        game.Play(1);
        Assert.NotNull(FakePointer.Find("BtnDodge"));
        (fight.BattleModel.Result.resultType, fight.BattleModel.Result.enemyEscape) = (BattleResultType.Win, true);
        fight.FightStatus = FightStatus.kFightDeath;
        game.Run.Wait(() => SceneObject.Find("WinUIBrawl") is { ActiveInHierarchy: true });
        Assert.False(SceneObject.Find("BtnDodge") is { ActiveInHierarchy: true });
    }

    static int RowsThatSay(string text) =>
        SceneObject.Find("Board")!.GetComponentsInChildren<Label>().Count(label => label.Text == text && label.Object.ActiveInHierarchy);

    /// <summary>An unhurt player who gets no new skill chooses a boost at once, and must still be told who is out.</summary>
    [Fact]
    public void WhoIsOutIsAlsoToldAfterARoundWithoutAScratch()
    {
        using var game = new PlayedGame();
        game.ComeBack("""{ "skillSets": [[1100001, 0, 0], [1100001, 0, 0], [1100001, 0, 0], [1100001, 0, 0], [1100001, 0, 0]] }""");
        var fight = FirstRound(game);
        game.Shoot(() =>
        {
            if (fight.FightStatus != FightStatus.kFighting) return true;
            var (own, rival) = (fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem, fight.BattleModel.GetPlayer(fight.BattleModel.EnemyUserId)!.elem);
            (own.health.cur, rival.health.cur) = (own.health.max, Math.Min(rival.health.cur, 1));
            return false;
        });
        game.WaitFor("Offer1", 30);
        game.Play(0.5f);
        Assert.Equal(1, SceneObject.FindComponents<BrawlBroadcastBar>().Single().m_BroadBar.Object.GetComponent<CanvasGroup>()!.Alpha);
    }

    /// <summary>Ends the other fights all at once. The page then shows the players' ranks one after another.</summary>
    static void EndOtherFights()
    {
        var ranking = App.ModelManager.GetModel<BrawlModel>().GetRankInfo.ServerInfo!;
        long time = ranking.brawlRankList.Max(one => one.gameOverTime);
        foreach (var one in ranking.fightingList!)
        {
            (one.gameOverTime, one.weaponId) = (++time, 0);
            ranking.brawlRankList.Insert(0, one);
        }
        ranking.fightingList = [];
    }

    [Fact]
    public void WhoIsOutSeesARowForEverybodyAndTapsAnywhereForHisShare()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        game.Run.Wait(() => SceneObject.Find("RowName") is { ActiveInHierarchy: true }, 90);
        game.Play(0.5f);
        var rows = SceneObject.FindComponents<BrawlRankItem>().Where(row => row.Object.ActiveInHierarchy).ToList();
        Assert.Equal(8, rows.Count);
        var places = rows.ConvertAll(row => row.Transform.Position);
        Assert.Equal(4, RowsThatSay("Still in"));
        EndOtherFights();
        var heard = new HashSet<float> { PlayedGame.LastHeard("brawl_rank_list.ogg") };
        game.Run.Wait(() =>
        {
            heard.Add(PlayedGame.LastHeard("brawl_rank_list.ogg"));
            return RowsThatSay("Still in") == 0;
        }, 60);
        Assert.InRange(heard.Count - 1, 1, 4);   // at most one sound for each rank that is decided
        Assert.Equal(places, rows.ConvertAll(row => row.Transform.Position));
        game.Run.Wait(() => FakePointer.PlaceOf(rows[6].Object) != null);
        game.Tap(rows[6].Object);
        game.WaitFor("BtnConfirm");
        var view = SceneObject.Find("Ranks")!.Rect;
        // The list's view has become lower, and all rows must still fit into it.
        Assert.All(rows, row => Assert.InRange(view.ToLocal(row.Transform.Position).Y, view.Area.Y, view.Area.Top));
        game.Click("BtnConfirm");
        game.WaitFor("BrawlBtn");
    }

    /// <summary>A player whose brawl ended while the game was closed is told so once, together with what he has gained.</summary>
    [Fact]
    public void ABrawlThatEndedWhileTheGameWasClosedIsTold()
    {
        using var game = new PlayedGame();
        FirstRound(game);
        game.Reopen(secondsLater: 3600);
        game.WaitFor("BtnConfirm");
        var page = SceneObject.FindComponents<BattleInterruptUI>().Single();
        Assert.Equal(App.LocalizeManager.GetText("ui_interrupt_brawl"), page.m_Content.Text);
        Assert.Contains(page.Gains!, gain => gain.id == "2001001" && gain.count > 0);
        game.Click("BtnConfirm");
        App.ModelManager.GetModel<BattleRewardModel>().IsBrawlUnseen = true;   // as if joining the next brawl had failed
        game.Reopen(secondsLater: 10);
        game.WaitFor("FightBtn");
        game.Run.Wait(() => !App.ModelManager.GetModel<BattleRewardModel>().IsBrawlUnseen);
        game.Play(1);
        Assert.False(App.GameUIManager.isUIShow(BattleInterruptUI.Path));
    }

    /// <summary>The brawl's pay comes some seconds before the page that tells it.</summary>
    [Fact]
    public void WhoClosesTheGameBeforeTheRankingIsToldWhatHeHasGained()
    {
        using var game = new PlayedGame();
        bool isPaid = false;
        App.EventManager.Add("Brawl:BrawlRewardGain", _ => isPaid = true);
        var fight = FirstRound(game);
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        game.Run.Wait(() => isPaid, 90);
        game.Reopen(secondsLater: 10);
        game.WaitFor("BtnConfirm");
        Assert.NotEmpty(SceneObject.FindComponents<BattleInterruptUI>().Single().Gains!);
    }

    [Fact]
    public void ABrawlThatBreaksOffCanBeJoinedAgain()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        string room = Info.brawlId;
        fight.FightStatus = FightStatus.kFightEnd;
        game.Click("BtnYes");
        game.WaitFor("BrawlBtn");
        game.Play(10);
        Assert.False(App.ModelManager.GetModel<BrawlModel>().IsInBrawlStatus());
        game.Click("BrawlBtn");
        Assert.NotSame(fight, NextRound(game));
        Assert.Equal(room, Info.brawlId);
    }

    /// <summary>
    /// After a restart between two rounds, a boost must add to the health that is left, although no round has set the health bar. The player also
    /// learns at once who is out, and sees his skills.
    /// </summary>
    [Fact]
    public void AfterARestartBetweenTwoRoundsABoostAddsToTheHealthThatIsLeft()
    {
        using var game = new PlayedGame();
        FirstRound(game);
        Win(game, lockedSkills: 2);
        game.WaitFor("Offer1", 30);
        string reload = ReloadPicture;
        game.Reopen(secondsLater: 0.1f);
        game.WaitFor("Offer1", 30);
        Assert.Equal(reload, ReloadPicture);
        game.Play(0.5f);
        Assert.Contains(SceneObject.FindComponents<BrawlBroadcastItem>(), line => line.Object.ActiveInHierarchy);
        PlayedGame.Fight!.BattleView.HandleViewAction(new Kx.Battle.BattleViewActionBrawlChooseBuff { iconSid = "brawl09", effect = "+20%", isForBody = true, addHp = 50 });
        game.Play(2.5f);
        var bar = SceneObject.Find("HeathBar")!.GetComponent<BattleSelfHealthBar>()!;
        Assert.Equal(($"{Info.hp + 50}", $"{Info.hpMax + 50}"), (bar.TxtHpCount.Text, bar.TxtHpCountMax.Text));
        Assert.NotNull(SceneObject.Find("PropBtn_1"));
    }

    /// <summary>The health bar said 0 there, because no round has set it since the restart.</summary>
    [Fact]
    public void WhoComesBackWhileHisHealthGrowsSeesNoEmptyBar()
    {
        using var game = new PlayedGame();
        FirstRound(game);
        Win(game, lockedSkills: 2);
        game.Run.Wait(() => Info.playerStatus == ServerBrawlPlayerStatus.FightResult);
        game.Reopen(secondsLater: 10);
        game.Run.Wait(() => SceneObject.Find("HealText") is { ActiveInHierarchy: true }, 30);
        game.Play(0.1f);
        Assert.False(SceneObject.Find("HeathBar") is { ActiveInHierarchy: true });
    }

    static string ReloadPicture => SceneObject.Find("ReloadBtn")!.Transform.Find("Icon")!.Object.GetComponent<Image>()!.Sprite!.Name;

    /// <summary>A player who comes back after a round has ended is told of his defeat at once, without seeing the end of the round.</summary>
    [Fact]
    public void WhoComesBackAfterARoundIsToldThatItIsLost()
    {
        using var game = new PlayedGame();
        FirstRound(game);
        game.Play(1);
        game.Reopen(secondsLater: 60);
        NextRound(game);
        game.Run.Wait(() =>
        {
            bool isTold = SceneObject.Find("LoseUIBrawl") is { ActiveInHierarchy: true };
            Assert.True(isTold || PlayedGame.Fight!.BattleView.IsDark);
            return isTold;
        }, 20);
    }

    /// <summary>If the computer has slept until the brawl was over, no page "Back into the fight" may cover the ranking.</summary>
    [Fact]
    public void WhoSleepsThroughABrawlSeesHisPlaceAtOnce()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        game.Play(1);
        game.Run.Host.SetPaused(true);
        game.Run.Host.Sleep(8 * 3600);
        game.Run.Host.SetPaused(false);
        game.WaitFor("BtnTap", 30);
        game.Play(1);
        Assert.False(fight.BattleView.IsDark);
        game.Run.Errors.RemoveAll(error => error.Contains("brawl_endFightWithAI", StringComparison.Ordinal));   // may be sent before the game knows that the brawl is over
    }

    /// <summary>The server has ended the round meanwhile, so the game never tells it how the round has ended.</summary>
    [Fact]
    public void WhatWasDoneInARoundCountsForTasksIfThePlayerHasMissedItsEnd()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        var player = fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!;
        game.Shoot(() => player.totalDamage > 0);
        fight.FightPause();   // or it might end before the game hears that the brawl is over
        int damage = player.totalDamage;
        game.Run.Host.SetPaused(true);
        game.Run.Host.Sleep(3600);
        game.Run.Host.SetPaused(false);
        game.WaitFor("BtnTap", 30);
        Assert.Equal(damage, (int?)game.Saved()["tasks"]!["today"]![$"{DamageTask}"]);
    }

    /// <summary>The lobby then already tells how the brawl has ended, and its next fight mustn't begin.</summary>
    [Fact]
    public void WhoSleepsRightAfterARestartIsLedIntoNoBrawlThatIsOver()
    {
        using var game = new PlayedGame();
        FirstRound(game);
        game.Play(1);
        game.Reopen(1);
        game.Run.Wait(() => App.ModelManager.GetModel<BrawlModel>().IsInBrawlStatus());
        game.Run.Host.SetPaused(true);
        game.Run.Host.Sleep(8 * 3600);
        game.Run.Host.SetPaused(false);
        game.Click("BtnConfirm");
        game.Play(5);
        Assert.Null(PlayedGame.Fight);
        game.Run.Errors.RemoveAll(error => error.Contains("brawl_doMatch", StringComparison.Ordinal));   // may be sent before the game knows that the brawl is over
    }

    [Fact]
    public void WhoIsHardlyHurtIsToldHowLittleHealthComesBack()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        var health = fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health;
        health.cur = 300;
        Win(game, lockedSkills: 2);
        game.Run.Wait(() => SceneObject.Find("HealText") is { ActiveInHierarchy: true }, 30);
        Assert.Equal($"+{MathF.Round(100f * (health.max - 300) / health.max)}%", SceneObject.Find("HealText")!.GetComponent<Label>()!.Text);
    }

    /// <summary>The page with the round's gains blocks touches until it has closed. The launcher's message must still take them.</summary>
    [Fact]
    public void WhoIsSentToTheLauncherWhileANoticeIsReadCanAnswerThere()
    {
        using var game = new PlayedGame();
        FirstRound(game);
        Win(game, lockedSkills: 2);
        game.Run.Wait(() => SceneObject.Find("Gains") is { ActiveInHierarchy: true }, 30);
        game.Play(0.5f);
        App.GameUIManager.PopPage(Assets.Root + "Prefabs/Battle/UI/Brawl/BrawlChooseWP.prefab");
        game.Play(0.1f);
        App.EventManager.Fire("GE:ResUpdate");
        game.WaitFor("BtnYes", 10);
    }

    /// <summary>A brawl must end when the game goes back to the launcher, because it would open its next page there.</summary>
    [Fact]
    public void ABrawlThatWasJustLostEndsWhereTheGameIsLaunchedAnew()
    {
        using var game = new PlayedGame();
        var fight = FirstRound(game);
        fight.BattleModel.GetPlayer(fight.BattleModel.SelfUserId)!.elem.health.cur = 1;
        game.Run.Wait(() => App.GameUIManager.isUIShow(Assets.Root + "Prefabs/Battle/UI/Brawl/LoseUIBrawl.prefab"), 90);
        App.EventManager.Fire("GE:GameUpdate");
        game.Play(5);
    }

    /// <summary>
    /// If the player minimises the window before a round begins, the server ends the round meanwhile. He is then told that it's lost.
    /// </summary>
    [Theory]
    [InlineData("BrawlRoundStartUI"), InlineData("VsUI")]
    public void ARoundThatWasLeftWhileItWasPreparedDoesNotBegin(string page)
    {
        using var game = new PlayedGame();
        game.Click("BrawlBtn");
        game.Click("Offer1");
        game.Run.Wait(() => SceneObject.Find(page) is { ActiveInHierarchy: true }, 30);
        game.Run.Host.SetPaused(true);
        game.Run.Host.Sleep(3600);
        game.Run.Host.SetPaused(false);
        game.WaitFor("BtnTap", 30);
        game.Play(3);
        Assert.NotEqual(FightStatus.kFighting, PlayedGame.Fight!.FightStatus);
        Assert.False(SceneObject.Find(page) is { ActiveInHierarchy: true });
        game.Click("BtnTap");
        game.Click("BtnConfirm");
        game.WaitFor("BrawlBtn");
        game.Run.Errors.Clear();   // after the pause the game sent requests that came too late
    }

    /// <summary>After a restart the server may answer late that a brawl is still on. A duel that was begun meanwhile goes on.</summary>
    [Fact]
    public void ABrawlThatIsHeardOfLateDoesNotReplaceAFight()
    {
        using var game = new PlayedGame();
        var duel = game.StartDuel();
        App.ModelManager.GetModel<BrawlModel>().RecoverToStatus(ServerBrawlPlayerStatus.SelectGun);
        game.Play(5);
        Assert.Same(duel, PlayedGame.Fight);
        Assert.False(App.ModelManager.GetModel<BrawlModel>().IsInBrawlStatus());
    }

    /// <summary>If the player presses "Fight!" just before his brawl is resumed, the brawl goes on and the search for an opponent closes.</summary>
    [Fact]
    public void ABrawlThatGoesOnIsNotReplacedByAFight()
    {
        const string search = Assets.Root + "Prefabs/Main/UI/MainMatchUI.prefab";
        using var game = new PlayedGame();
        FirstRound(game);
        game.Reopen(secondsLater: 1);
        game.Run.Wait(() => PlayedGame.Fight != null);
        var brawl = PlayedGame.Fight;
        App.GameUIManager.PushPage(search, BattleType.kNet);
        Assert.Same(brawl, NextRound(game));
        Assert.False(App.GameUIManager.isUIShow(search));
    }

    /// <summary>
    /// After a restart the player can open a box before his brawl goes on. It must not cover the fight. It comes back with him, or nothing would fly to
    /// the lobby any more. His next box waits for it, or he would never see what was in the first.
    /// </summary>
    [Fact]
    public void ABoxThatABrawlHasCoveredIsOpenedAfterIt()
    {
        using var game = new PlayedGame();
        game.ComeBack("""
            { "boxes": { "4300001": { "boxId": 4300001, "boxCount": 1, "totalCount": 1 }, "4300002": { "boxId": 4300002, "boxCount": 1, "totalCount": 1 } } }
            """);
        string Inside()
        {
            game.WaitFor("Panel");
            return string.Join(' ', App.ModelManager.GetModel<UserAssetModel>().CurrentGetItemsData.gains.Select(gain => (gain.id, gain.count)));
        }
        string covered = Inside();
        var brawl = WorldRoot.Instance.FightWorld = new(BattleType.kBrawl, BattleEnteranceType.MainUI);
        brawl.Begin();
        game.Play(5);
        Assert.Empty(SceneObject.FindComponents<GetTreatureUI>());
        brawl.QuitFight();
        Assert.Equal(covered, Inside());
        for (int box = 0; box < 2; box++)
        {
            game.WaitFor("Panel");
            while (FakePointer.Find("BtnConfirm") == null)
            {
                game.Click("Panel");
                game.Play(1.5f);
            }
            game.Click("BtnConfirm");
        }
        game.WaitFor("FightBtn");
        game.Run.Wait(() => HomeView.Difference() == null);
    }

    /// <summary>The server has forgotten the brawl, so the player returns to the lobby.</summary>
    [Fact]
    public void WhoIsInNoBrawlIsInTheLobby()
    {
        using var game = new PlayedGame();
        game.Click("BrawlBtn");
        game.WaitFor("Offer1", 40);
        App.ModelManager.GetModel<BrawlModel>().ForwardToNextStatus(ServerBrawlPlayerStatus.None);
        game.Click("BtnYes");
        game.WaitFor("BrawlBtn");
        Assert.Null(PlayedGame.Fight);
    }
}
