using Engine;
using Xunit;

public sealed class BadgeTests : IDisposable
{
    readonly PlayedGame _game = new(veteran: false);

    public void Dispose() => _game.Dispose();

    /// <summary>JSON entries that mark all guides as done.</summary>
    static string Guided => string.Join(", ", Enumerable.Range(5401001, 21).Select(static id => $"\"{id}\": 1"));

    /// <summary>When the player reaches a new badge in the lobby, the old one is shown there until the page of the new one comes.</summary>
    [Fact]
    public void ALevelThatATaskHasBroughtIsFollowedByItsBadge()
    {
        _game.ComeBack($$"""
            { "user": { "userLevel": 3 }, "resources": { "2001003": 40 }, "prestige": { "stars": 4, "levelSet": { "5500021": 0 } },
              "tasks": { "daily": [5800002], "today": { "2": 3 } }, "guides": { {{Guided}} } }
            """);
        _game.Run.Wait(() => App.GuideManager.PageName == "MainUI_Home", 20);
        App.GameHttpManager.RequstAward(5800002);
        _game.Run.Wait(() => SceneObject.FindComponents<ReputationLvUpUI>().Any(page => page.IsShow), 20);
        Assert.Equal(App.LocalizeManager.GetText("repu_lvname_1"), Shown);
        _game.Run.Wait(() => Shown == App.LocalizeManager.GetText("repu_lvname_2"), 5);
    }

    /// <summary>
    /// A new level can open the season for a player who has won enough stars for a badge already. The badge's page then covers the lobby, where new
    /// stars and the next level's experience must not be heard.
    /// </summary>
    [Fact]
    public void OnlyTheBadgeIsHeardWhenItsPageCoversTheLobby()
    {
        _game.ComeBack($$"""
            { "user": { "userLevel": 3 }, "resources": { "2001003": 80 }, "prestige": { "stars": 7, "levelSet": { "5500021": 0 } }, "guides": { {{Guided}} } }
            """);
        _game.WaitFor("ScreenBtn", 30);
        _game.Play(2);
        Assert.NotEqual(0, PlayedGame.LastHeard("game_rank_up.ogg"));
        Assert.Equal((0, 0), (PlayedGame.LastHeard("game_star_gain.ogg"), PlayedGame.LastHeard("game_levelup_bar.ogg")));
    }

    [Fact]
    public void ATapOnWhatABadgeBringsGoesOnToo()
    {
        _game.ComeBack("""{ "user": { "userLevel": 4 }, "prestige": { "stars": 4, "levelSet": { "5500021": 0 } } }""");
        _game.WaitFor("ScreenBtn");
        Assert.False(App.MainUIBreakdown);   // the badge's page has waited until the avatar had appeared
        _game.Play(2);
        _game.Tap(SceneObject.Find("Unlocks")!);
        _game.WaitFor("ScreenClick");
    }

    /// <summary>Each reward of a badge must fly to its place, although the badge's page has closed by the time the second one flies.</summary>
    [Fact]
    public void EachRewardOfABadgeFliesToItsPlace()
    {
        _game.ComeBack("""{ "user": { "userLevel": 4 }, "prestige": { "stars": 4, "levelSet": { "5500021": 0 } } }""");
        _game.WaitFor("ScreenBtn");
        SceneObject.FindComponents<ReputationLvUpUI>().Single().GetRewardItems();
        _game.Run.Wait(static () => App.GameUIManager.IsFlyItemId(ItemIds.COIN), 10);
        _game.Run.Wait(static () => App.GameUIManager.IsFlyItemId(ItemIds.GEARPART1), 2);
    }

    /// <summary>The hint at the season waits until the home page is seen, because behind another page it would count as read.</summary>
    [Fact]
    public void TheHintAtTheSeasonWaitsUntilTheHomePageIsSeen()
    {
        _game.ComeBack($$"""{ "user": { "userLevel": 4 }, "guides": { {{Guided}} } }""");
        _game.Click("TaskBtn");
        _game.Play(5);
        Assert.False(TextDialog.AnySpeaks);
        _game.Click("BtnQuit");
        _game.Run.Wait(static () => TextDialog.AnySpeaks, 5);
    }

    /// <summary>
    /// A badge that the player reached before the season was open to him must be shown later, although another season has begun since then.
    /// </summary>
    [Fact]
    public void ABadgeOfAnEarlierSeasonIsStillTheOneThatIsShown()
    {
        _game.ComeBack("""{ "user": { "userLevel": 4 }, "prestige": { "stars": 1, "levelSet": { "5500021": 0 } } }""");
        _game.WaitFor("ScreenBtn");
        Assert.Equal("Copper", SceneObject.Find("BadgeName")!.GetComponent<Label>()!.Text);
    }

    /// <summary>
    /// The lobby must not show the new season's badge before the player knows that the old season is over. Otherwise he would think that he had lost
    /// the higher one.
    /// </summary>
    [Fact]
    public void TheNewSeasonsBadgeComesWhenThePlayerKnowsThatTheOldSeasonIsOver()
    {
        _game.ComeBack("""{ "user": { "userLevel": 4 }, "prestige": { "stars": 9, "levelSet": { "5500021": 1, "5500031": 1 } } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<MainRankBtn>().Any() && Shown == "Bronze 1", 30);
        _game.ComeBack("""{ "prestige": { "stars": 0, "lastStars": 9, "lastSeasonLevelReward": { "5500031": 0 } } }""");
        _game.Run.Wait(() =>
        {
            if (SceneObject.FindComponents<ReputationSeasonSettlementUI>().Any(page => page.IsShow)) return true;
            if (SceneObject.FindComponents<MainRankBtn>().Any()) Assert.Equal("Bronze 1", Shown);
            return false;
        }, 20);
        _game.Run.Wait(() => Shown == "Tin", 5);
    }

    /// <summary>
    /// Each step of the season gives its rewards only once, even in later seasons. To a player who has them already, the season's page promises what
    /// the season's end brings.
    /// </summary>
    [Theory]
    [InlineData("", "ui_season_prizes", 2, 2)]
    [InlineData(""", "5500021": 1""", "ui_season_end", 1, 0)]
    public void TheSeasonsPagePromisesOnlyWhatTheNextStepStillBrings(string reached, string title, int rewards, int gears)
    {
        _game.ComeBack($$"""{ "user": { "userLevel": 4 }, "prestige": { "stars": 3, "levelSet": { "5500011": 1{{reached}} } } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<MainUI>().Any(), 20);
        App.GameUIManager.PushPage(Assets.Root + "Reputation/ReputationUI.prefab");
        _game.Run.Wait(() => SceneObject.FindComponents<ReputationUI>().Any(page => page.IsShow), 10);
        var next = SceneObject.FindComponents<ReputationNextStep>().Single();
        Assert.Equal(App.LocalizeManager.GetText(title), next.m_Title.Text);
        Assert.Equal(rewards, next.m_Rewards.Count(reward => reward.Object.ActiveSelf));
        Assert.Equal(gears, next.GetComponentsInChildren<ReputationRankRewardIcon>().Count());
    }

    /// <summary>On the season's last step the lobby shows the player's power in place of stars. A better gun must raise it at once.</summary>
    [Fact]
    public void TheLobbyTellsAtOnceHowMuchABetterGunIsWorth()
    {
        _game.ComeBack("""{ "user": { "userLevel": 4 }, "resources": { "2001001": 500, "2007001": 50 } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<MainRankBtn>().Any(), 20);
        int before = App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.power;
        App.ModelManager.GetModel<EquipModel>().SendLevelUpWeapon("1001001");
        _game.Run.Wait(() => int.TryParse(SceneObject.FindComponents<MainRankBtn>().Single().m_TxtPower.Text, out int shown) && shown > before, 10);
    }

    /// <summary>
    /// The lobby must show the same stars as the season's page. Both also have an empty place for the star that leads to the next step.
    /// </summary>
    [Theory]
    [InlineData(6, "Copper", 2, 4)]
    [InlineData(15, "Bronze 2", 3, 4)]
    [InlineData(80, "Amber 3", 1, 6)]
    public void TheLobbyShowsTheStarsOfTheSeasonsPage(int stars, string badge, int lit, int places)
    {
        string reached = string.Join(", ", App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>().Select(static step => $"\"{step.serverId}\": 1"));
        _game.ComeBack($$"""{ "user": { "userLevel": 4 }, "prestige": { "stars": {{stars}}, "levelSet": { {{reached}} } } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<MainRankBtn>().Any(), 20);
        App.EventManager.Fire("Mainui:IconFlyed", ItemIds.STAR, 1);
        _game.Run.Wait(() => Shown == badge && Lit(Lobby) == lit, 30);
        Assert.Equal(places, Places(Lobby));
        App.GameUIManager.PushPage(Assets.Root + "Reputation/ReputationUI.prefab");
        _game.Run.Wait(() => SceneObject.FindComponents<ReputationUI>().Any(page => page.IsShow), 10);
        var page = SceneObject.FindComponents<RankIconView>().Single().rankStarParent;
        Assert.Equal((lit, places), (Lit(page), Places(page)));
        SceneObject.FindComponents<ReputationUI>().Single().RefreshUI();   // as when a new season begins
        Assert.Equal((lit, places), (Lit(page), Places(page)));

        static int Places(SceneObject row) => row.GetComponentsInChildren<Image>().Count(image => image.Sprite?.Name.Contains("star_empty") is true);
    }

    /// <summary>The lobby must not mark the season's prizes before the season is open, because the player can't take them yet.</summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(4, 3)]
    public void TheSeasonsPrizesAreMarkedOnceItIsOpen(int level, int prizes)
    {
        _game.ComeBack($$"""{ "user": { "userLevel": {{level}} }, "prestige": { "taskDailyWin": 99, "taskPvpCnt": 0 } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<MainRankBtn>().Any(), 20);
        _game.Play(1);
        Assert.Equal(prizes, App.RedPointManager.GetRedPointData(RedPointConst.kHomeReputation)?.pointNum ?? 0);
    }

    /// <summary>
    /// When the season opens, the stars of earlier duels light up without having flown in. The light behind them must shine while they do so.
    /// </summary>
    [Fact]
    public void ThePlateIsLitWhileItsStarsCome()
    {
        _game.ComeBack($$"""
            { "user": { "userLevel": 3 }, "resources": { "2001003": 75 }, "prestige": { "stars": 3 }, "guides": { {{Guided}} } }
            """);
        _game.Run.Wait(() => SceneObject.FindComponents<RankStarProgress>().Any() && Lit(Lobby) == 2, 30);
        var light = SceneObject.Find("BarLight")!.GetComponent<CanvasGroup>()!;
        Assert.NotEqual(0, light.Alpha);
        _game.Play(4);
        Assert.Equal(0, light.Alpha);
    }

    static SceneObject Lobby => SceneObject.FindComponents<RankStarProgress>().Single().Object;

    static int Lit(SceneObject row) => row.GetComponentsInChildren<RankStar>().Count(star => star.m_StarImage.Color.A == 1);

    static string Shown => SceneObject.FindComponents<MainRankBtn>().Single().m_TxtLevel.Text;
}
