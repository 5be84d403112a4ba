using System.Numerics;
using Engine;
using Kx.Shop;
using Xunit;

/// <summary>The lobby's counters change only when the money lands in them.</summary>
public sealed class PurseTests : IDisposable
{
    readonly PlayedGame _game = new(veteran: true);

    public void Dispose() => _game.Dispose();

    /// <summary>The coin counter must not tell what is in a box that is still closed.</summary>
    [Fact]
    public void CoinsAreCountedWhenTheyAreTakenOut()
    {
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        int before = assets.OwnCoin;
        _game.Click("TabShop");
        _game.WaitFor("PullOutBottomBtn");
        var crate = App.ModelManager.GetModel<ShopModel>().AllGoods().Single(goods => goods.goodData!.serverId == "4510001");
        App.EventManager.Fire("ShopUI:Buy", crate, "4400004");
        _game.Click("Panel");
        _game.Play(1);
        Assert.Equal((before - crate.goodData!.priceValue).ToString(), Counted());
        Assert.True(assets.OwnCoin > before - crate.goodData!.priceValue);
        while (FakePointer.Find("BtnConfirm") == null)
        {
            _game.Click("Panel");
            _game.Play(1.5f);
        }
        _game.Click("BtnConfirm");
        _game.Run.Wait(() => Counted() == assets.OwnCoin.ToString());
    }

    /// <summary>The tasks' page darkens the lobby, but the coins stay bright until the player has had time to read the new sum.</summary>
    [Fact]
    public void ATasksPayIsCountedWhenItLands()
    {
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        int before = assets.OwnCoin;
        _game.Click("TaskBtn");
        _game.Click("TabNormal");
        _game.Click("Award");
        _game.Run.Wait(() => assets.OwnCoin > before);
        _game.Play(0.3f);
        Assert.Equal(before.ToString(), Counted());
        _game.Run.Wait(() => Counted() == assets.OwnCoin.ToString(), 2);
        Assert.Null(SceneObject.Find("Top/Coins"));
        _game.Run.Wait(() => SceneObject.Find("Top/Coins") != null, 2);
    }

    [Fact]
    public void TheNextTaskCanBePaidWhileTheLastPayFlies()
    {
        _game.Click("TaskBtn");
        _game.Click("TabNormal");
        _game.Click("Award");
        _game.Run.Wait(() => App.GameUIManager.HasGainsToShow);
        _game.WaitFor("Award");
        Assert.True(App.GameUIManager.HasGainsToShow);
        Assert.Null(FakePointer.Find("BtnQuit"));
    }

    /// <summary>When the last reward is taken, "Go" comes where the player has just clicked "Take it" again and again. It would lead him away.</summary>
    [Fact]
    public void WhoTakesOneRewardAfterAnotherStaysOnThePage()
    {
        _game.Click("TaskBtn");
        _game.Click("TabNormal");
        _game.WaitFor("Award");
        var place = FakePointer.Find("Award")!.Value;
        for (int i = 0; i < 400 && Input.Pick(place)?.GetComponentInParent<Button>()?.Object.Name != "Goto"; i++) Hit();
        for (int i = 0; i < 5; i++) Hit();
        Assert.NotNull(SceneObject.FindComponents<TaskUI>().SingleOrDefault());
        _game.Run.Wait(() =>
        {
            _game.Play(1);
            Hit();   // more than once, because the last reward or the page of its box may come only now
            return !SceneObject.FindComponents<TaskUI>().Any();
        });

        void Hit()
        {
            if (FakePointer.Find("BtnConfirm") != null) _game.Click("BtnConfirm");   // the rewards from a box
            FakePointer.Down(place);
            _game.Play(0.1f);
            FakePointer.Up();
            _game.Play(0.1f);
        }
    }

    /// <summary>A task must be paid even if the list of tasks is made anew before the answer, as when another paid task leaves it.</summary>
    [Fact]
    public void ATaskPaysAlsoIfTheListIsMadeAnewBeforeTheAnswer()
    {
        _game.Click("TaskBtn");
        _game.WaitFor("Award");
        foreach (var row in SceneObject.FindComponents<TaskListItem>())
            row.m_ReceiveBar.GetComponentInChildren<Button>(includeInactive: true)!.Click.Add(() => App.EventManager.Fire("Task:TaskAwarded"));
        _game.Click("Award");
        _game.Run.Wait(() => App.GameUIManager.HasGainsToShow);
    }

    /// <summary>When a paid task leaves the list, the others rise into rows that may have been lit for a task that could be paid.</summary>
    [Fact]
    public void OnlyATaskThatCanBePaidIsLit()
    {
        _game.Click("TaskBtn");
        _game.WaitFor("Award");
        var row = SceneObject.FindComponents<TaskListItem>().First(row => row.m_ReceiveBar.ActiveInHierarchy);
        Assert.True(IsLit());
        row.SetData(new() { config = App.GameConfigManager.Tables.All<TblTask>().First() }, "Rise");
        Assert.False(IsLit());

        bool IsLit() => row.m_Animator.Transform.Find("Lit")!.Object.ActiveSelf;
    }

    /// <summary>
    /// Clothing that the player has already must pay only once. The gains contain its coins and the clothing itself, which turns into coins while it
    /// flies.
    /// </summary>
    [Fact]
    public void APieceOfClothingThatThePlayerHasAlreadyPaysOnce()
    {
        _game.WaitFor("FightBtn");
        var landed = new List<object?>();
        App.EventManager.Add("Mainui:IconFlyed", args => landed.Add(args[0]));
        App.GameUIManager.HarvestItems([new("2001001", 200), new("2804002", 1)], App.GameUIManager.MessageLayer.Object.Rect, null);
        _game.Run.Wait(() => !App.GameUIManager.HasGainsToShow);
        Assert.Equal([ItemIds.COIN], landed);
    }

    /// <summary>New clothing that a fight has given must still fly to the wardrobe after the result page has shown it.</summary>
    [Fact]
    public void NewClothingOfAFightFliesToTheWardrobe()
    {
        List<Gain> gains = [new("2804002", 1)];
        App.ModelManager.GetModel<UserAssetModel>().FirstObtainItems.Add(2804002);
        App.GameUIManager.PushPage(BattleInterruptUI.Path, gains);
        _game.Run.Wait(() => SceneObject.FindComponents<GetItem>().Any(item => item.IsFirstObtain));
        App.GameUIManager.PopPage(BattleInterruptUI.Path);
        var landed = new List<object?>();
        App.EventManager.Add("Mainui:IconFlyed", args => landed.Add(args[0]));
        App.GameUIManager.HarvestItems(gains, App.GameUIManager.MessageLayer.Object.Rect, null);
        _game.Run.Wait(() => !App.GameUIManager.HasGainsToShow);
        Assert.Equal([2804002], landed);
    }

    /// <summary>
    /// If the player opens another page right after a task's reward, the coin counter must neither lie on that page nor come back to another place.
    /// </summary>
    [Fact]
    public void NoCounterLiesOnTheNextPageOrComesBackToAnotherPlace()
    {
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        int before = assets.OwnCoin;
        Vector3 Place() => SceneObject.Find("Coins")!.Transform.Position;
        var home = Place();
        _game.Click("TaskBtn");
        _game.Click("TabNormal");
        _game.Click("Award");
        _game.Run.Wait(() => assets.OwnCoin > before && !App.GameUIManager.HasGainsToShow && FakePointer.Find("BtnQuit") != null);
        _game.Click("BtnQuit");
        _game.Click("PropSetBtn");
        Assert.NotNull(SceneObject.Find("Top/Coins"));
        _game.Click("ConfirmBtn");
        _game.WaitFor("FightBtn");
        _game.Play(1);
        Assert.Equal(home, Place());
    }

    [Fact]
    public void AWindowOfAnotherSizeMovesNoCounterForGood()
    {
        var bar = SceneObject.Find("Coins")!.Rect;
        var (home, place) = (bar.Parent, bar.PlaceInParent);
        App.GameUIManager.HarvestItems([new("2001001", 50)], SceneObject.Find("FightBtn")!.Rect, null);
        _game.Run.Wait(() => bar.Parent != home);
        _game.Run.Host.Resize(1280, 720);
        _game.Run.Wait(() => bar.Parent == home, 5);
        Assert.Equal(place, bar.PlaceInParent);
    }

    /// <summary>
    /// In a higher window the coin counter stands lower. If the window gets higher while coins fly to the counter, the counter must come back to the
    /// lower place.
    /// </summary>
    [Fact]
    public void OnALongScreenTheCountersStandLower()
    {
        var bar = SceneObject.Find("Coins")!.Rect;
        var (home, place) = (bar.Parent, bar.PlaceInParent);
        App.GameUIManager.HarvestItems([new("2001001", 50)], SceneObject.Find("FightBtn")!.Rect, null);
        _game.Run.Wait(() => bar.Parent != home);
        _game.Run.Host.Resize(400, 1000);
        _game.Run.Wait(() => bar.Parent == home && bar.PlaceInParent.Y < place.Y, 5);
        _game.Run.Host.Resize(540, 960);
        _game.Run.Wait(() => bar.PlaceInParent == place);
    }

    /// <summary>A price is taken off the coin counter at once, also while money is on its way.</summary>
    [Fact]
    public void WhatIsPaidMeanwhileLeavesOnlyWhatIsStillToLand()
    {
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        int before = assets.OwnCoin;
        App.GameUIManager.HarvestItems([new("2001001", 50)], SceneObject.Find("FightBtn")!.Rect, null);
        App.EventManager.Fire("User:InfoChanged");
        _game.Play(0.5f);
        Assert.Equal((before - 50).ToString(), Counted());
        _game.Run.Wait(() => Counted() == before.ToString(), 5);
    }

    /// <summary>At the top level no experience may fly to its bar, because the player has no use for more.</summary>
    [Fact]
    public void NothingFliesToAFullBar()
    {
        bool isOver = false;
        App.GameUIManager.HarvestItems([new("2001003", 30)], SceneObject.Find("FightBtn")!.Rect, () => isOver = true);
        Assert.True(isOver);
        Assert.False(App.GameUIManager.HasGainsToShow);
    }

    static string Counted() => SceneObject.Find("CoinCount")!.GetComponent<Label>()!.Text;
}
