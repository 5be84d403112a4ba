using Engine;
using Xunit;

public sealed class ProfileTests
{
    /// <summary>
    /// However quickly the player presses, one panel of his profile must stay open. Buttons can be hit while their panel still opens or closes.
    /// </summary>
    [Fact]
    public void HoweverQuickTheFingersAPanelStaysAndLeadsBack()
    {
        using var game = new PlayedGame();
        game.Click("Infos");
        game.WaitFor("BtnQuit");
        foreach (string name in new[] { "BtnName", "BtnNameBack", "BtnName", "BtnNameBack" })
        {
            game.WaitFor(name);
            FakePointer.Down(name);
            game.Play(1 / 60f);
            FakePointer.Up();
            game.Play(1 / 60f);
        }
        game.Play(2);
        Assert.Single(new[] { "Main", "Faces", "Naming" }, name => SceneObject.Find($"InfosUI/Window/{name}") != null);
    }

    [Fact]
    public void APressThatTheServerFailsAtIsExplained()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        Press("RankBtn", "prestige_getInfo");
        game.Click("Infos");
        Press("BtnHead", "user_avatarList");
        game.Run.Errors.Clear();

        void Press(string button, string method)
        {
            game.Run.Wait(() => !App.GameUIManager.ShowsToast);
            line.Spoil(method, Fault.ServerError);
            game.Click(button);
            game.Run.Wait(() => App.GameUIManager.ShowsToast);
        }
    }

    static void OpenAccounts(PlayedGame game)
    {
        game.Click("SettingBtn");
        game.Click("BtnAccount");
        game.WaitFor("BtnNo");
        game.Play(1);
    }

    [Fact]
    public void AnAccountThatCantBeConnectedIsExplained()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        OpenAccounts(game);
        line.Spoil("login_bind", Fault.ServerError);
        game.Click("BtnAccount");
        game.Run.Wait(() => App.GameUIManager.ShowsToast);
        game.Run.Errors.Clear();
    }

    /// <summary>Who is connected but no longer known would begin anew at the next start.</summary>
    [Fact]
    public void ADoubleClickConnectsAnAccountOnce()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(line: line);
        OpenAccounts(game);
        var place = FakePointer.Find("BtnAccount")!.Value;
        for (int i = 0; i < 2; i++, game.Play(1 / 60f))   // on a slow machine both halves come before the first request covers the page
        {
            FakePointer.Down(place);
            FakePointer.Up();
        }
        game.Run.Wait(() => App.SettingManager.LocalUid.Length == 0);
        game.Play(2);
        Assert.Equal(1, line.Count("login_bind"));
    }
}
