using Engine;
using Xunit;

public sealed class WaitingTests
{
    /// <summary>While a request is running, buttons look as usual but can't be pressed. The game must say why, but not before anyone wonders.</summary>
    [Fact]
    public void WhoWaitsForAnAnswerSeesWhyNothingHappens()
    {
        using var line = new FaultyLine();
        line.Spoil("store_list", Fault.Refused);   // so that the shop asks for its shelves when it's opened
        using var game = new PlayedGame(line: line);
        game.Run.Wait(() => line.Count("store_list") == 1 && !ChancePlayer.IsAsking);
        game.Play(1);
        line.Spoil("store_list", Fault.None, late: 1.5f);
        game.Click("TabShop");
        game.Play(0.1f);
        Assert.False(ShowsWheel);
        game.Play(0.4f);
        Assert.True(ShowsWheel);
        game.WaitFor("PullOutBottomBtn");
        Assert.False(ShowsWheel);

        game.Play(1);
        line.Spoil("task_getInfo", Fault.None, late: 1.5f);
        App.GameHttpManager.GetTaskInfo();
        game.Play(1);
        Assert.False(ShowsWheel);
        FakePointer.Down(FakePointer.PlaceOf(SceneObject.Find("TabHome")!)!.Value);
        game.Play(0.1f);
        Assert.True(ShowsWheel);
        game.Run.Errors.Clear();
    }

    static bool ShowsWheel => SceneObject.FindComponents<NetWorkBusyUI>().Any(page => page.m_LoadingBar.ActiveInHierarchy);
}
