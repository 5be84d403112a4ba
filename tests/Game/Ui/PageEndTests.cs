using System.Collections;
using Engine;
using QoCore;
using Xunit;

/// <summary>The next page waits for the end of the one before, however that comes.</summary>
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
        if (whileItStillOpens) page._Close([]).Then(() => closed = true);   // which ends the opening, and that hides the page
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

    /// <summary>The one before ends with the game, and then it would be their turn.</summary>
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

    /// <summary>It would wake in a game that has given its tables back already. The lobby asks for some even when its pages have been cleared.</summary>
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

    /// <summary>It came up below the question there, and ran on in a game that had given its tables back.</summary>
    [Fact]
    public void WhatThePlayerWasWaitingForDoesNotOpenItsPageInTheLauncher()
    {
        App.EventManager.Fire("GE:ChangeServer");
        _game.Run.Step();   // the launcher comes with the next frame, the answer later
        App.GameHttpManager.GetHeads().Then(_ => App.GameUIManager.PushPage(Page));
        _game.Play(2);
        Assert.DoesNotContain(SceneObject.FindComponents<BaseUI>(), page => page.GetType().Name == "SettingUI");
    }
}
