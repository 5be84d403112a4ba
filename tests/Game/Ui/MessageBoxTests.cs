using Engine;
using Xunit;

public sealed class MessageBoxTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EachQuestionGetsItsAnswerInItsTurn()
    {
        var answers = new List<string>();
        void Ask(string name, Action? unanswered = null) =>
            MessageBoxUI.Show(new() { Message = name, BtnNoText = "No", Callback = yes => answers.Add($"{name} {yes}"), Unanswered = unanswered });
        Ask("first");
        Ask("second");
        Ask("third", () => Ask("third again"));
        Ask("fourth");
        _game.Click("BtnYes2");
        Answered("first True");
        _game.WaitFor("BtnYes2");
        _game.Play(0.5f);
        App.GameUIManager.HideWidget();   // as a fight's result does
        Answered("second False");
        _game.WaitFor("BtnYes2");
        _game.Play(0.5f);
        App.GameUIManager.Clear();        // as happens when the player leaves a fight
        App.GameUIManager.SetRoot($"{Assets.Root}Prefabs/Main/UI/MainPageUI.prefab");
        _game.Click("BtnNo");
        Answered("fourth False");
        _game.Click("BtnYes2");
        Answered("third again True");

        void Answered(string last) => _game.Run.Wait(() => answers.LastOrDefault() == last);
    }

    /// <summary>
    /// While a press waits for the server's answer, the lobby's buttons can't be pressed again, but the question about the missing server can be
    /// answered.
    /// </summary>
    [Fact]
    public void APressThatWaitsForOthersAnswersIsMadeOnce()
    {
        int answers = 0;
        _game.WaitFor("FightBtn");
        _game.StopServers();
        App.GameHttpManager.PostRequestAsync("user_heart", null, HttpPriority.Unmasked).Then(_ => answers++);
        _game.Play(0.1f);
        Assert.NotNull(FakePointer.Find("FightBtn"));
        App.GameHttpManager.CheckFight().Then(_ => answers++);
        Assert.Null(FakePointer.Find("FightBtn"));
        _game.WaitFor("BtnYes2");
        _game.StartServers();
        _game.Click("BtnYes2");
        _game.Run.Wait(() => answers == 2);
        _game.WaitFor("FightBtn");
        _game.Run.Errors.RemoveAll(error => error.Contains("fight_broadcast", StringComparison.Ordinal));   // the lobby asks for news meanwhile
    }

    [Fact]
    public void ARelaunchSaysWhyWhateverIsGoingOn()
    {
        MessageBoxUI.Show(new() { Message = "first", BtnNoText = "No" });
        _game.WaitFor("BtnNo");
        var home = SceneObject.FindComponents<MainUI>().Single();
        bool leaves = false;
        App.EventManager.Add("GE:LeaveMainScene", _ => leaves = true);
        App.EventManager.Fire("GE:RepeatLogin");
        _game.Run.Wait(() => leaves);
        App.GameUIManager.GetCanvasSize();   // parts of the lobby ask for it up to the last moment
        home.ShowReputationRank();           // the server's answer comes when the lobby has gone
        new TouchLock().Take();              // as a guide does when it begins
        _game.Run.Wait(() => Scenes.ActiveName == "launcher");
        Thread.Sleep(200);
        _game.Play(1);
        Assert.Empty(SceneObject.FindComponents<ReputationUI>());
        _game.Click("BtnYes");
        _game.WaitFor("BtnVisitor");
        Assert.DoesNotContain(new Census().Gone, way => way.Contains("FrameEffect"));
        _game.Run.Host.SetPaused(true);      // the player isn't logged in when he returns from this pause
        _game.Run.Host.SetPaused(false);
        Thread.Sleep(200);
        _game.Play(1);
    }
}
