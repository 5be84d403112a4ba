using System.Globalization;
using Engine;
using Xunit;

/// <summary>Days and seasons that end while the game is open.</summary>
public sealed class NewDayTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void WhoSeesTheNewSeasonIsToldAtHomeHowTheOldOneEnded()
    {
        _game.Run.Host.Sleep(30 * 86_400);
        _game.Click("RankBtn");
        _game.Click("BtnOk");
        _game.Run.Wait(() => SceneObject.FindComponents<ReputationSeasonSettlementUI>().Any(page => page.IsShow));
    }

    /// <summary>Otherwise the home page would show yesterday's red numbers and the old badge until the next duel.</summary>
    [Fact]
    public void WhoStaysAtHomeIsToldThatADayAndASeasonHaveEnded()
    {
        _game.Run.Host.Sleep(30 * 86_400);
        _game.Run.Wait(() => SceneObject.FindComponents<ReputationSeasonSettlementUI>().Any(page => page.IsShow));
        Assert.True(App.GameDataManager.GetInfo<TaskInfo>().ServerInfo.dailyUpdateTime > _game.Run.Host.UtcMilliseconds);
    }

    /// <summary>The news may come late, when the page that tells how the last season ended is already open.</summary>
    [Fact]
    public void WhoSleepsOverTwoSeasonsSeesAtHomeWhereHeBeginsTheThird()
    {
        _game.ComeBack("""{ "prestige": { "stars": 30, "taskPvpCnt": 0 } }""");
        _game.Run.Host.Sleep(30 * 86_400);
        _game.WaitFor("TakeBtn");
        _game.Run.Host.Sleep(30 * 86_400);
        App.GameHttpManager.GetPrestgeInfo(false);
        _game.Run.Wait(() => App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.lastStars < 30);
        _game.Click("TakeBtn");
        _game.WaitFor("FightBtn");
        _game.Run.Wait(() => HomeView.Difference() == null);
    }

    /// <summary>The server tells the new day only once. If that answer gets lost, the game must ask.</summary>
    [Fact]
    public void ANewDayWhoseNewsGotLostIsAskedFor()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        line.Spoil("fight_broadcast", Fault.AnswerLost, times: 3);
        game.Run.Host.Sleep(86_400);
        game.Run.Wait(() => line.IsHealed, 30);
        game.Run.Wait(() => App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.dailyTaskUpdateTime > game.Run.Host.UtcMilliseconds
            && App.GameDataManager.GetInfo<TaskInfo>().ServerInfo.dailyUpdateTime > game.Run.Host.UtcMilliseconds, 30);
        game.Run.Errors.Clear();
    }

    /// <summary>The pages of the season lie above each other. The one in front asks for the new season, and all must show it.</summary>
    [Theory]
    [InlineData("BtnReward"), InlineData("RankIconBtn")]
    public void ASeasonsPageThatStaysOpenShowsTheNextSeason(string inFront)
    {
        _game.Click("RankBtn");
        _game.Click(inFront);
        _game.Run.Wait(() => SceneObject.FindComponents<BaseUI>().Count(page => page.IsShow) > 2);
        string badge = Page.m_LevelName.Text;
        _game.Run.Host.SetPaused(true);
        _game.Run.Host.Sleep(30 * 86_400);
        _game.Run.Host.SetPaused(false);
        _game.Run.Wait(() => Page.m_LevelName.Text != badge);
        Assert.Equal(App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.stars.ToString(CultureInfo.InvariantCulture), Page.GetComponent<SelfReputationRankItem>()!.m_SelfRankItem.m_ScoreTxt.Text);
    }

    static ReputationUI Page => SceneObject.FindComponents<ReputationUI>().Single();

    /// <summary>The game's clock may be late. Then the button for yesterday's reward mustn't stay there without any effect.</summary>
    [Fact]
    public void WhoTakesARewardTooLateSeesTheNewTasks()
    {
        _game.ComeBack("""{ "tasks": { "daily": [5800002], "today": { "2": 3 } } }""");
        _game.Click("TaskBtn");
        _game.WaitFor("Award");
        _game.Run.Host.Sleep(86_400);
        _game.Click("Award");
        _game.Run.Wait(() => SceneObject.FindComponents<TaskListItem>().Count() > 1 && FakePointer.Find("Award") == null);
        _game.Run.Errors.Clear();   // the server has refused the reward
    }

    /// <summary>The shelves get new goods while the film covers them. The player must still see that he has to wait for the next film.</summary>
    [Fact]
    public void WhatAFilmHasPaidOverMidnightIsMarkedAsBought()
    {
        const string coins = "4500002";
        _game.Click("TabShop");
        _game.WaitFor("PullOutBottomBtn");
        _game.Click(coins);
        _game.Click("BtnBuy");
        _game.WaitFor("BtnTake");
        _game.Run.Host.SetPaused(true);
        _game.Run.Host.Sleep(13 * 3600);
        _game.Run.Host.SetPaused(false);
        _game.Run.Wait(() => SceneObject.Find("Describe") is not { ActiveInHierarchy: true });
        _game.Click("BtnTake");
        _game.Run.Wait(() => SceneObject.FindComponents<GoodSlot>().Single(slot => slot.Object.Name == coins).inCD);
    }

    /// <summary>The computer wakes up some seconds before its network. Otherwise the shop would count the hours of sleep as still to come.</summary>
    [Fact]
    public void TheClockIsRightAgainWhenTheNetworkComesBackAfterASleep()
    {
        _game.StopServers();
        _game.Run.Host.SetPaused(true);
        _game.Run.Host.Sleep(8 * 3600);
        _game.Run.Host.SetPaused(false);
        _game.Run.Wait(() => _game.Run.Errors.Count > 0);   // nobody has told the time
        _game.StartServers();
        _game.Run.Wait(() => _game.Run.Host.UtcMilliseconds - App.TimeManager.HttpLocalMilliTimeStamp < 10_000);
        _game.Run.Errors.Clear();
    }

    /// <summary>The server is asked for the time after each pause. If it doesn't answer, it is asked again, but not once for each pause.</summary>
    [Fact]
    public void ManyPausesWithoutAServerDontAddUp()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        const string heart = "user_heart";
        const int pauses = 8, tries = 3;
        line.Spoil(heart, Fault.NeverArrives, times: int.MaxValue);
        for (int i = 0; i < pauses; i++)
        {
            game.Run.Host.SetPaused(true);
            game.Run.Host.SetPaused(false);
        }
        game.Run.Wait(() => line.Count(heart) == pauses * tries);
        float begun = Time.Now;
        game.Run.Wait(() => Time.Now > begun + 11);
        Assert.InRange(line.Count(heart) - pauses * tries, 1, 3 * tries);
        game.Run.Errors.Clear();
    }
}
