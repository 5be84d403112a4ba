using System.Globalization;
using Engine;
using Xunit;

public sealed class HomecomingTests : IDisposable
{
    readonly PlayedGame _game = new(veteran: false);

    public void Dispose() => _game.Dispose();

    /// <summary>Every fourth victory brings a crate. Its page must open before even a quick player can begin the next fight.</summary>
    [Fact]
    public void ACrateIsOpenedBeforeTheNextFight()
    {
        for (int won = 0; won < 4;)
            if (WinsADuel()) won++;
        _game.Run.Wait(() => Press("FightBtn") | SceneObject.FindComponents<GetTreatureUI>().Any(), 30);
        Assert.Null(PlayedGame.Fight);
        Assert.Empty(SceneObject.FindComponents<MainMatchUI>());
    }

    [Fact]
    public void WhoClosesTheGameBeforeHisPayFindsItAtHome()
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        _game.Run.Wait(() => Press("BtnSkip") | Press("FightBtn") && PlayedGame.Fight != null, 60);
        _game.Run.Wait(() => Press("BtnSkip") | PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 30);
        while (!rewards.IsPayUnseen) _game.Shoot(() => Press("BtnSkip") | rewards.IsPayUnseen, 120);
        _game.Reopen(10);
        _game.WaitFor("BtnConfirm");
        var page = SceneObject.FindComponents<BattleInterruptUI>().Single();
        Assert.Contains(page.Gains!, gain => gain is { id: "2001001", count: > 0 });
        _game.Click("BtnConfirm");
        _game.Run.Wait(() => !page.IsShow, 5);
        Assert.False(App.ModelManager.GetModel<BattleRewardModel>().IsPayUnseen);
    }

    [Fact]
    public void TheAvatarRegretsALostDuelOnlyOnce()
    {
        bool Regrets(FightWorld fight)
        {
            fight.QuitFight();
            _game.Run.Wait(() => Press("BtnSkip") | FakePointer.Find("FightBtn") != null, 20);
            return SceneObject.Find("Figure", onCanvases: false)!.GetComponent<SkeletonRenderer>()!.Player.Current(0)!.Animation.Contains("/rue/", StringComparison.Ordinal);
        }
        var duel = _game.StartDuel();
        duel.BattleModel.Result.resultType = BattleResultType.Lose;
        App.ModelManager.GetModel<BattleRewardModel>().AfterFight0(duel);
        Assert.True(Regrets(duel));
        Assert.False(Regrets(_game.StartRound()));
    }

    [Fact]
    public void WhatIsLockedIsSoInTheLobbysFirstPicture()
    {
        _game.Reopen(1);
        _game.Run.Wait(() => SceneObject.Find("TabGear") != null, 20);
        Assert.NotNull(SceneObject.Find("TabGear/Lock"));
        Assert.Null(SceneObject.Find("TabDress/Lock"));
    }

    /// <summary>
    /// The lobby shows a new level when all gains have landed, and before even a quick player can begin the next fight. Then come the guide to what is
    /// new, and the gun's experience.
    /// </summary>
    [Fact]
    public void ANewLevelHasTheLobbyToItself()
    {
        bool isThere = false, wasStill = false;
        App.EventManager.Add("MainUI:NewLevel", _ => (isThere, wasStill) = (true, !App.GameUIManager.HasGainsToShow && SceneObject.Find("ExpGot/Strip") == null));
        while (!WinsADuel()) { }
        _game.Run.Wait(() => isThere || Press("FightBtn"), 20);
        Assert.True(wasStill);
        _game.Play(1);
        Assert.Null(FakePointer.Find("FightBtn"));
        _game.Run.Wait(() => Press("BtnSkip") | SceneObject.Find("ExpGot/Strip") != null, 6);
        _game.Run.Wait(() => Press("BtnSkip") | FakePointer.Find("FightBtn") != null, 3);
    }

    /// <summary>At levels 7 and 10 only further slots for skills and drones open. The page of the new level must name them, too.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(10)]
    public void ANewLevelSaysThatItOpensSlots(int level)
    {
        _game.ComeBack($$"""{ "user": { "userLevel": {{level - 1}} }, "resources": { "2001003": 5000 } }""");
        _game.Run.Wait(() => SceneObject.Find("Celebration") != null, 20);
        Assert.Equal(App.LocalizeManager.GetText("opened_slots"), SceneObject.Find("OpenedWords")!.GetComponent<Label>()!.Text);
    }

    /// <summary>
    /// While the player presses "Fight!", a new level that is due must wait. It would cover the button before the finger leaves it.
    /// </summary>
    [Fact]
    public void AFightThatIsBeingPressedBegins()
    {
        FakePointer.Down("FightBtn");
        _game.Play(0.1f);
        App.GameDataManager.GetInfo<ResourceInfo>().SetOwnCount(ItemIds.USEREXP, 100);
        App.EventManager.Fire("User:InfoChanged");
        _game.Play(3);
        FakePointer.Up();
        _game.Run.Wait(() => SceneObject.FindComponents<MainMatchUI>().Any(page => page.IsShow), 5);
    }

    /// <summary>After a start, news waits until the avatar has appeared. Nobody may begin a fight meanwhile.</summary>
    [Theory]
    [InlineData("""{ "resources": { "2001003": 80 } }""")]
    [InlineData("""{ "boxes": { "4300001": { "boxId": 4300001, "boxCount": 1, "totalCount": 1 } } }""")]
    public void NoFightBeginsBeforeTheNewsOfAStart(string news)
    {
        _game.ComeBack(news);
        _game.Run.Wait(() =>
        {
            Assert.Null(FakePointer.Find("FightBtn"));
            return SceneObject.Find("Celebration") != null || SceneObject.FindComponents<GetTreatureUI>().Any();
        }, 20);
    }

    [Fact]
    public void WhoComesHomeWithoutNewsCanGoOnAtOnce()
    {
        _game.Click("PvEBtn");
        _game.Click("BtnBack");
        _game.Play(0.5f);
        Assert.NotNull(FakePointer.Find("FightBtn"));
    }

    [Fact]
    public void WhoPressesTooEarlyDoesntWaitLonger()
    {
        _game.Click("PvEBtn");
        _game.Click("BtnBack");
        FakePointer.Down(new System.Numerics.Vector2(270, 100));
        _game.Play(0.5f);
        Assert.NotNull(FakePointer.Find("FightBtn"));
    }

    /// <summary>The rewards of the last fight set off when the avatar stands in the light.</summary>
    [Fact]
    public void WhoComesHomeWithRewardsCanFightBeforeTheySetOff()
    {
        App.ModelManager.GetModel<BattleRewardModel>().ShowLater([new("2001001", 5)]);
        _game.Click("PvEBtn");
        _game.Click("BtnBack");
        _game.Play(0.5f);
        Assert.False(App.GameUIManager.HasGainsToShow);
        Assert.Null(FakePointer.Find("TaskBtn"));
        _game.Click("FightBtn");
        _game.WaitFor("BtnBack", 2);
    }

    /// <summary>After a start the game asks for the shop's shelves. The player doesn't wait for them.</summary>
    [Fact]
    public void WhoStartsTheGameNeedntWaitForTheShelves()
    {
        using var line = new FaultyLine();
        line.Spoil("store_list", Fault.None, late: 60);
        using var game = new PlayedGame(line: line);   // waits for "Fight!", but not for so long
        game.Run.Wait(() => line.Count("store_list") == 1);
        game.Run.Errors.Clear();
    }

    /// <summary>The rewards of the last duel may only just be on their way when the player begins to search for the next opponent.</summary>
    [Fact]
    public void GainsDontKeepThePlayerFromCancellingASearch()
    {
        var from = SceneObject.Find("FightBtn")!.Rect;
        _game.Click("FightBtn");
        App.GameUIManager.HarvestItems([new("2001001", 5), new("2001002", 5)], from, null);
        _game.WaitFor("BtnBack");
        Assert.True(App.GameUIManager.HasGainsToShow);
    }

    /// <summary>The lobby must tell all news in the same order, even on a slow machine or if the new level was due first.</summary>
    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.25f)]
    [InlineData(0.5f)]
    public void WhatComesHomeComesInOrderAndLeavesTheNewLevelAlone(float frame)
    {
        _game.ComeBack("""
            { "user": { "userLevel": 3 }, "resources": { "2001003": 75 }, "prestige": { "stars": 4, "levelSet": { "5500021": 0 } },
              "boxes": { "4300001": { "boxId": 4300001, "boxCount": 1, "totalCount": 1 } } }
            """);
        _game.Run.Wait(() => SceneObject.FindComponents<MainUI>().Any(), 20);
        App.ModelManager.GetModel<BattleRewardModel>().ShowLater([new("2001001", 5), new("2001003", 5), new("2007001", 2)]);
        List<string> order = [];
        void Note(string what)
        {
            if (order.LastOrDefault() != what) order.Add(what);
        }
        App.EventManager.Add("Mainui:TreasrueDropped", _ => Note("crate"));
        for (int i = 0; i < 1500 && !order.Contains("crate"); i++, Thread.Sleep(1))
        {
            // The badge's page may cover the celebration of the new level.
            if (SceneObject.FindComponents<ReputationLvUpUI>().Any(page => page.IsShow)) Note("badge");
            else if (SceneObject.Find("Celebration") != null) Note("level");
            if (SceneObject.Find("FlyIcon") != null) Note("rewards");
            if (SceneObject.FindComponents<MainExpBar>().FirstOrDefault()?.m_ExpLabel.Text.Split('/') is [var has, var needs])
                Assert.InRange(int.Parse(has, CultureInfo.InvariantCulture), 0, SceneObject.Find("Celebration") != null ? 0 : int.Parse(needs, CultureInfo.InvariantCulture));
            string? button = new[] { "ScreenBtn", "ScreenClick", "TakeBtn" }.FirstOrDefault(name => FakePointer.Find(name) != null);
            if (button != null) FakePointer.Down(button);
            _game.Run.Host.Step(frame);
            if (button != null) FakePointer.Up();
        }
        Assert.Equal(["rewards", "level", "badge", "rewards", "crate"], order);
    }

    /// <summary>
    /// The pages of a new badge, its gear and its rewards come one after the other, each only once. The crate waits until all rewards have flown to
    /// their places.
    /// </summary>
    [Fact]
    public void ABadgeItsGearAndItsRewardsComeBeforeACrate()
    {
        _game.ComeBack("""
            { "user": { "userLevel": 4 }, "prestige": { "stars": 4, "levelSet": { "5500021": 0 } },
              "boxes": { "4300001": { "boxId": 4300001, "boxCount": 1, "totalCount": 1 } } }
            """);
        bool? flies = null;
        App.EventManager.Add("Mainui:TreasrueDropped", _ => flies = SceneObject.Find("FlyIcon") != null);
        foreach (string name in new[] { "ScreenBtn", "ScreenClick", "ScreenClick" }) _game.Click(name);
        _game.WaitFor("TakeBtn");
        Assert.Null(SceneObject.Find("BadgeName"));
        _game.Click("TakeBtn");
        _game.Run.Wait(() => flies != null);
        Assert.False(flies);
        Assert.Equal(200, App.ModelManager.GetModel<UserAssetModel>().OwnCoin);
    }

    /// <summary>
    /// If the server refuses a badge's rewards, nothing may fly. The last gains that it told are those of the duel, and they were shown before.
    /// </summary>
    [Fact]
    public void RefusedRewardsDoNotFly()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(veteran: false, line: line);
        game.ComeBack("""{ "user": { "userLevel": 12 }, "prestige": { "stars": 32, "levelSet": { "5500052": 0 } } }""");
        game.WaitFor("TakeBtn");
        App.GameDataManager.GetInfo<GainInfo>().ServerInfo = new() { resourceList = new() { [2001001] = 80 } };
        line.Spoil("prestige_gainFirstLevelReward", Fault.ServerError);
        game.Click("TakeBtn");
        game.Run.Wait(() => game.Run.Errors.Count > 0);   // the refusal is logged
        bool flies = App.GameUIManager.HasGainsToShow;
        game.Run.Errors.Clear();
        Assert.False(flies);
        game.WaitFor("FightBtn");
    }

    [Theory]
    [InlineData(28, "5500051", "NewBadge", 1)]
    [InlineData(32, "5500052", "NewStep", 2)]
    public void ANewBadgeIsToldApartFromAStepWithinOne(int stars, string level, string heading, int steps)
    {
        _game.ComeBack($$"""{ "user": { "userLevel": 12 }, "prestige": { "stars": {{stars}}, "levelSet": { "{{level}}": 0 } } }""");
        _game.Run.Wait(() => SceneObject.Find($"Step{steps}/Lit") != null, 20);
        Assert.Equal([heading], new[] { "NewBadge", "NewStep" }.Where(word => SceneObject.Find("Heading/" + word) != null));
        Assert.Null(SceneObject.Find($"Step{steps + 1}/Lit"));
    }

    /// <summary>
    /// The season must give no rewards before it is open, although a player can win five duels before reaching the level that opens it.
    /// </summary>
    [Fact]
    public void TheSeasonPaysNothingBeforeItIsOpen()
    {
        static bool Pays() => SceneObject.FindComponents<ReputationLvUpUI>().Any(page => page.IsShow);
        _game.ComeBack("""{ "user": { "userLevel": 3 }, "prestige": { "stars": 5, "levelSet": { "5500021": 0 } } }""");
        _game.Run.Wait(() => Pays() || App.GuideManager.PageName == "MainUI_Home", 20);
        Assert.False(Pays());
        _game.ComeBack("""{ "resources": { "2001003": 70 } }""");
        _game.Run.Wait(Pays, 20);
        Assert.Equal(4, App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel);
        _game.Play(3);
        Assert.Equal(1, SceneObject.Find("RankName")!.Transform.LocalScale.X);   // also if the last star has cut the animation of the new badge short
    }

    /// <summary>A brawl brings no stars, although the server still sends those of the last duel after it.</summary>
    [Fact]
    public void ABrawlWinsNoStars()
    {
        App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.lastChangeStars = 1;
        App.EventManager.Fire("Brawl:BrawlRewardGain", "1");
        Assert.Equal(0, App.ModelManager.GetModel<BattleRewardModel>().LastGainPrestigeStar);
    }

    [Fact]
    public void TheNextDuelNeedntWaitForTheRewardsOfTheLast()
    {
        bool isFree = false;
        for (int duel = 0; duel < 6 && !isFree; duel++)
        {
            WinsADuel();
            _game.Run.Wait(() => Press("BtnSkip") | FakePointer.Find("FightBtn") != null, 60);
            isFree = SceneObject.FindComponents<MainUIBackPopQueue>().Single().IsBusy;
        }
        Assert.True(isFree);
        _game.StartDuel();
        Assert.False(App.GameUIManager.HasGainsToShow);
    }

    /// <summary>Flying rewards don't cover the search for an opponent, and the player can go back at once.</summary>
    [Fact]
    public void WhoGoesOnWhileRewardsFlyHasLeftThemBehind()
    {
        BringHome(new("2001001", 50), new("2001002", 20), new("2001003", 10));
        _game.Run.Wait(() => SceneObject.Find("Top/Coins") == null && FakePointer.Find("FightBtn") != null);
        FakePointer.Down("FightBtn");
        _game.Play(0.1f);
        FakePointer.Up();
        _game.Run.Wait(() => FakePointer.Find("BtnBack") != null, 5);
        Assert.True(App.GameUIManager.HasGainsToShow);
        Assert.NotNull(SceneObject.Find("Top/Coins"));
        _game.Click("BtnBack");
        _game.WaitFor("FightBtn");
    }

    /// <summary>The lobby's buttons must be blocked while something flies, also after a lost duel that has brought no rewards.</summary>
    [Fact]
    public void AfterADuelWithoutRewardsNothingIsPressedThroughWhatFlies()
    {
        BringHome();
        _game.Play(1);
        App.GameUIManager.HarvestItems([new("2001001", 5)], SceneObject.Find("FightBtn")!.Rect, null);
        _game.Play(0.5f);
        Assert.True(App.GameUIManager.HasGainsToShow);
        Assert.Null(FakePointer.Find("FightBtn"));
    }

    static void BringHome(params Gain[] gains)
    {
        App.ModelManager.GetModel<BattleRewardModel>().ShowLater(gains);
        SceneObject.FindComponents<MainUIBackPopQueue>().Single().DealPop();
    }

    /// <summary>
    /// While gains fly to the lobby's bars, several bars can lie above all pages at once. Each must return to its own parent, because side pages hide
    /// only the home page's bars.
    /// </summary>
    [Fact]
    public void BarsReturnToTheirPlaces()
    {
        string[] bars = ["Top/Coins", "Top/Diamonds", "Top/Infos/Experience"];
        bool isOver = false;
        App.GameUIManager.HarvestItems([new("2001003", 5), new("2001001", 5), new("2001002", 5)], SceneObject.Find("FightBtn")!.Rect, () => isOver = true);
        _game.Run.Wait(() => bars.All(bar => SceneObject.Find(bar) == null));
        _game.Run.Wait(() => isOver);
        Assert.All(bars, bar => Assert.NotNull(SceneObject.Find(bar)));
    }

    /// <summary>All rewards must fly out of a page that closes at once, although the second one leaves a moment after the first.</summary>
    [Fact]
    public void AllRewardsFlyOutOfAPageThatCloses()
    {
        var page = new SceneObject("Page", App.GameUIManager.MessageLayer, ui: true);
        App.GameUIManager.HarvestItems([new("2001001", 200), new("2012001", 10)], page.Rect, null);
        _game.Play(0.2f);
        page.SetActive(false);
        _game.Run.Wait(() => App.GameUIManager.IsFlyItemId(2012001), 3);
    }

    /// <summary>
    /// If a task is paid while a box that can't be opened still lies in the lobby, nothing may stay in the way of the lobby's buttons.
    /// </summary>
    [Fact]
    public void NothingLiesOverTheLobbyWhenABoxStaysClosed()
    {
        int told = 0;
        bool hasDropped = false;
        App.EventManager.Add("Mainui:TreasrueDropped", _ => hasDropped = true);
        var from = SceneObject.Find("FightBtn")!.Rect;
        App.GameUIManager.HarvestItems([new("4300001", 1)], from, () => told++);
        _game.Run.Wait(() => hasDropped);
        App.GameUIManager.HarvestItems([], from, () => told++);
        GameUIHarvest.OpenNext();
        _game.Play(5);
        _game.WaitFor("FightBtn", 5);
        Assert.Equal(2, told);
        _game.Run.Errors.Clear();   // the player has no such box
    }

    /// <summary>
    /// The server refuses to open the first boxes before the last ones have fallen. If these stayed closed, the lobby would tell no more news.
    /// </summary>
    [Fact]
    public void BoxesThatFallAfterTheirTurnAreOpened()
    {
        List<object?> opened = [];
        App.EventManager.Add("Mainui:TreasrueDropped", box => opened.Add(box[0]));
        App.GameUIManager.HarvestItems([new("4300001", 5)], SceneObject.Find("FightBtn")!.Rect, null);
        _game.Run.Wait(() =>
        {
            Thread.Sleep(10);   // in simulated time alone, the refusals would come later
            return !App.GameUIManager.HasGainsToShow;
        });
        Assert.Equal(5, opened.Count);
        _game.Run.Errors.Clear();   // the player has no such boxes
    }

    /// <summary>Plays a duel from the lobby and back to it. Returns whether it was won.</summary>
    bool WinsADuel()
    {
        _game.Run.Wait(() => Press("BtnSkip") | Press("FightBtn") && PlayedGame.Fight != null, 60);
        _game.Run.Wait(() => Press("BtnSkip") | PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 30);
        var fight = PlayedGame.Fight!;
        _game.Shoot(() => Press("BtnSkip") | fight.FightStatus != FightStatus.kFighting, 120);
        bool won = fight.BattleModel.Result.resultType == BattleResultType.Win;
        _game.Run.Wait(() => Press("BtnClose") | PlayedGame.Fight == null, 60);
        return won;
    }

    /// <summary>Presses the button, or returns false if it can't be pressed now.</summary>
    bool Press(string name)
    {
        if (FakePointer.Find(name) == null) return false;
        _game.Click(name);
        return true;
    }
}
