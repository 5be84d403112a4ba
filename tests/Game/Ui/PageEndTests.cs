using System.Collections;
using Engine;
using QoCore;
using Xunit;

/// <summary>The next page waits for the end of the page before, so every way to end must be reported.</summary>
public sealed class PageEndTests : IDisposable
{
    const string Page = Assets.Root + "Prefabs/Main/UI/SettingUI.prefab";

    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(false), InlineData(true)]
    public void AClosingPageThatIsHiddenHoldsNobodyUp(bool whileItStillOpens)
    {
        BaseUI page = App.GameUIManager.GetCachedUI(Page)!;
        bool closed = false;
        App.GameUIManager.PushPage(Page).Then(_ => page.Object.SetActive(!whileItStillOpens));
        _game.Play(0.1f);
        if (whileItStillOpens) page._Close([]).Then(() => closed = true);   // this ends the opening, and then the handler above hides the page
        else
        {
            _game.Play(1);
            App.GameUIManager.PopPage(Page).Then(_ => closed = true);
            _game.Play(0.05f);
            page.Object.SetActive(false);
        }
        _game.Play(0.05f);
        Assert.True(closed);
        page.Object.SetActive(true);
    }

    [Fact]
    public void APageThatIsStillReadWhenThePlayerLeavesDoesNotFollowHim()
    {
        var fight = _game.StartDuel();
        App.GameUIManager.PushPage(Page);
        fight.QuitFight();
        _game.Play(1);
        Assert.DoesNotContain(SceneObject.FindComponents<BaseUI>(), page => page.GetType().Name == "SettingUI");
    }

    /// <summary>
    /// A page that waits for another one to close must be refused when the game ends. Otherwise the end of the open page would load it.
    /// </summary>
    [Fact]
    public void PagesThatWaitWhenTheGameClosesAreNotRead()
    {
        Exception? error = null;
        App.GameUIManager.PushPage(Page);
        _game.Play(1);
        App.GameUIManager.PopPage(Page);
        App.GameUIManager.PushPage(Assets.Root + "Battle/EnteringUI_V2/EnteringUI.prefab").Catch(e => error = e);
        _game.Reopen(1);
        Assert.IsType<OperationCanceledException>(error);
    }

    /// <summary>
    /// When the game goes back to the launcher, a page that is still loading must not open, nor one that the lobby asks for in the last moment,
    /// because the tables are released already.
    /// </summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void APageThatIsStillReadWhenTheGameIsLaunchedAnewIsNotMade(bool inTheLastMoment)
    {
        if (!inTheLastMoment) Push();
        App.EventManager.Fire("GE:GameUpdate");
        if (inTheLastMoment) App.Instance.StartRoutine(NextFrame());
        _game.Play(1);

        static void Push() => App.GameUIManager.PushPage(Assets.Root + "Battle/EnteringUI_V2/EnteringUI.prefab");

        static IEnumerator NextFrame()
        {
            yield return null;
            Push();
        }
    }

    /// <summary>
    /// A page that the player was waiting for must not open in the launcher. It would lie below the launcher's question, in a game that has released
    /// its tables.
    /// </summary>
    [Fact]
    public void WhatThePlayerWasWaitingForDoesNotOpenItsPageInTheLauncher()
    {
        App.EventManager.Fire("GE:ChangeServer");
        _game.Run.Step();   // the launcher opens before the answer to the request below
        App.GameHttpManager.GetHeads().Then(_ => App.GameUIManager.PushPage(Page));
        _game.Play(2);
        Assert.DoesNotContain(SceneObject.FindComponents<BaseUI>(), page => page.GetType().Name == "SettingUI");
    }
}
