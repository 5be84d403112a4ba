using Engine;
using Xunit;

/// <summary>Hints that don't stop the player come again only if they were missed.</summary>
public sealed class HintTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasReadAHintOrFollowedItIsntToldAgain(bool follows)
    {
        using var game = new PlayedGame(veteran: false);
        game.ComeBack("""
            { "user": { "userLevel": 4 }, "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401009": 1, "5401010": 1, "5401019": 1, "5401020": 1, "5401021": 1 } }
            """);
        bool IsShown() => SceneObject.FindComponents<TextDialog>().Any(bubble => bubble.m_Text.Text == App.LocalizeManager.GetText("hint_season"));
        game.Run.Wait(IsShown, 20);
        if (follows) game.Click("RankBtn");
        game.Run.Wait(() => !IsShown(), 20);
        game.Reopen(10);
        game.WaitFor("FightBtn");
        game.Play(6);
        Assert.False(IsShown());
    }

    [Theory]
    [InlineData(4, "TabEquip", "hint_equipment")]
    [InlineData(9, "TabGear", "hint_sets")]
    public void ASidePageHasItsHint(int level, string page, string hint)
    {
        using var game = new PlayedGame(veteran: false);
        game.ComeBack($$"""
            {
              "user": { "userLevel": {{level}} }, "resources": { "2001001": 600, "2007001": 30 },
              "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401009": 1, "5401015": 1, "5401017": 1, "5401018": 1, "5401019": 1, "5401020": 1, "5401021": 1 }
            }
            """);
        game.Click(page);
        game.Run.Wait(() => SceneObject.FindComponents<TextDialog>().Any(bubble => bubble.m_Text.Text == App.LocalizeManager.GetText(hint)));
    }

    /// <summary>At level 5 the drones are new, so the hint at them comes first. The guide to the shooting range waits until level 7.</summary>
    [Fact]
    public void ANewLevelSpeaksOfItsDronesFirst()
    {
        using var game = new PlayedGame(veteran: false);
        game.ComeBack("""
            {
              "user": { "userLevel": 5 }, "fights": { "pvpCnt": 8, "pvpWinCnt": 6 },
              "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401009": 1, "5401017": 1, "5401018": 1, "5401020": 1, "5401021": 1 }
            }
            """);
        game.Run.Wait(() => SceneObject.FindComponents<TextDialog>().Any(), 20);
        Assert.Equal(App.LocalizeManager.GetText("hint_drones"), SceneObject.FindComponents<TextDialog>().First().m_Text.Text);
    }
}
