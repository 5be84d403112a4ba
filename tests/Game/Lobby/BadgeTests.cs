using Engine;
using Xunit;

public sealed class BadgeTests : IDisposable
{
    readonly PlayedGame _game = new(veteran: false);

    public void Dispose() => _game.Dispose();

    /// <summary>He is at home already, and nothing but a badge's page changes the one that the lobby shows.</summary>
    [Fact]
    public void ALevelThatATaskHasBroughtIsFollowedByItsBadge()
    {
        string guided = string.Join(", ", Enumerable.Range(5401001, 20).Select(static id => $"\"{id}\": 1"));
        _game.ComeBack($$"""
            { "user": { "userLevel": 3 }, "resources": { "2001003": 40 }, "prestige": { "stars": 4, "levelSet": { "5500021": 0 } },
              "tasks": { "daily": [5800002], "today": { "2": 3 } }, "guides": { {{guided}} } }
            """);
        _game.Run.Wait(() => App.GuideManager.PageName == "MainUI_Home", 20);
        App.GameHttpManager.RequstAward(5800002);
        _game.Run.Wait(() => SceneObject.FindComponents<ReputationLvUpUI>().Any(page => page.IsShow), 20);
        Assert.Equal(App.LocalizeManager.GetText("repu_lvname_1"), Shown);
        _game.Run.Wait(() => Shown == App.LocalizeManager.GetText("repu_lvname_2"), 5);
    }

    [Fact]
    public void ATapOnWhatABadgeBringsGoesOnToo()
    {
        _game.ComeBack("""{ "user": { "userLevel": 4 }, "prestige": { "stars": 4, "levelSet": { "5500021": 0 } } }""");
        _game.WaitFor("ScreenBtn");
        _game.Play(2);
        FakePointer.Down(FakePointer.PlaceOf(SceneObject.Find("Unlocks")!)!.Value);
        _game.Play(0.1f);
        FakePointer.Up();
        _game.WaitFor("ScreenClick");
    }

    /// <summary>Each step pays once in a player's life; after that only the season's end is worth climbing for.</summary>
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

    static string Shown => SceneObject.FindComponents<MainRankBtn>().Single().m_TxtLevel.Text;
}
