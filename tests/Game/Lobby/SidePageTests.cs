using Engine;
using Xunit;

public sealed class SidePageTests
{
    /// <summary>Between two pages that have no room for the avatar he isn't seen for a single picture.</summary>
    [Fact]
    public void TheAvatarShowsOnlyWhereHeHasAPlace()
    {
        using var game = new PlayedGame();
        var figure = SceneObject.FindComponents<PlayerDressUpComp>().First();
        float Seen() => figure.GetMaterialPropertyBlocks(figure.GetComponent<SkeletonRenderer>()!.Materials[0].Name, 0).GetFloat("_Alpha");
        game.Run.Wait(() => Seen() >= 1);
        game.Click("TabGear");
        game.WaitFor("PullOutBottomBtn");
        Assert.Equal(0, Seen());
        foreach (string tab in new[] { "TabShop", "TabGear" })
        {
            FakePointer.Down(tab);
            game.Play(0.1f);
            FakePointer.Up();
            for (int i = 0; i < 60; i++)
            {
                game.Play(1 / 60f);
                Assert.Equal(0, Seen());
            }
            game.WaitFor("PullOutBottomBtn");
        }
        game.Click("TabDress");
        game.Run.Wait(() => Seen() >= 1);
    }

    /// <summary>In a low and wide window, and in a very high one.</summary>
    [Theory]
    [InlineData(720, 960)]
    [InlineData(540, 1260)]
    public void EverythingInTheLobbyIsInReachInEveryFormat(int width, int height)
    {
        using var game = new PlayedGame(width: width, height: height);
        game.Run.Wait(() => new[]
        {
            "FightBtn", "BrawlBtn", "PropSetBtn", "RankBtn", "Infos", "Coins", "Diamonds", "TaskBtn", "PvEBtn", "SettingBtn", "FeedbackBtn",
            "TabShop", "TabEquip", "TabHome", "TabDress", "TabGear",
        }.All(name => FakePointer.Find(name) != null));
    }
}
