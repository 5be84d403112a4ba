using Engine;
using Kx.IAP;
using Kx.Shop;
using RoRid.Api;
using Xunit;

public sealed class PurchaseTests
{
    const string Parts = "4400005", Screws = "4520001", Chips = "4520003";
    const int Coins = 2001001;

    static ShopModel Shop => App.ModelManager.GetModel<ShopModel>();
    static UserAssetModel Assets => App.ModelManager.GetModel<UserAssetModel>();

    static ShopGoodsInfo Goods(string id) => Shop.AllGoods().Single(goods => goods.goodData!.serverId == id);

    static SignedIn InTheShop(bool veteran)
    {
        var player = new SignedIn(veteran);
        _ = Shop;
        player.Fire("MainUI:ShopViewInfoGot", "MainUI:ShopViewInfo");
        return player;
    }

    [Fact]
    public void GoodsArePaidAndCounted()
    {
        using var player = InTheShop(veteran: true);
        int coins = Assets.OwnCoin, screws = Assets.GetOwnCount(2012001);
        var bought = (GoodsBuySuccessInfo)player.Fire("ShopUI:BuySuccess", "ShopUI:Buy", Goods(Screws), Parts)!;
        Assert.Equal((20, 200), (bought.gains["2012001"], bought.costs!["2001001"]));
        Assert.Equal((coins - 200, screws + 20), (Assets.OwnCoin, Assets.GetOwnCount(2012001)));
        Assert.Equal(1, Shop.AddGoodsBuyCount(Screws));   // counted by the page until the server's count comes with the next shelves
        player.Do(App.GameHttpManager.GetShopInfo());
        Assert.Equal(1, Shop.GetGoodsBuyCountById(Screws));
    }

    /// <summary>A drone counts as new only once, whatever its level. A veteran has had the test's drone already.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void ADroneIsNewOnceWhateverItsLevel(bool veteran, bool isNew)
    {
        const int first = 5005001, second = 5005002;
        using var player = new SignedIn(veteran);
        _ = Assets;
        App.GameDataManager.GetInfo<GainInfo>().ServerInfo = new() { resourceList = new() { [first] = 1, [second] = 1 } };
        App.EventManager.Fire("GE:AllDataHandler", new JsonMap { ["gainInfo"] = new JsonMap() }, null);
        Assert.Equal((isNew, false), (Assets.IsFirstObtain(first), Assets.IsFirstObtain(second)));
    }

    /// <summary>The gains of an outfit don't name its pieces. Still, a piece that lies in a later box isn't new.</summary>
    [Fact]
    public void APieceOfAnOwnedOutfitIsntNew()
    {
        const int hat = 2809004;
        using var player = InTheShop(veteran: true);
        _ = Assets;
        player.Do(App.GameHttpManager.StoreDeliver("a", 2500002));
        player.Fire("ShopUI:BuySuccess", "ShopUI:Buy", Goods("4535004"), "4400003");
        App.GameDataManager.GetInfo<GainInfo>().ServerInfo = new() { resourceList = new() { [hat] = 1 } };
        App.EventManager.Fire("GE:AllDataHandler", new JsonMap { ["gainInfo"] = new JsonMap() }, null);
        Assert.Equal((false, 1200), (Assets.IsFirstObtain(hat), Assets.CoinsInsteadOf(hat, 1)));
    }

    [Fact]
    public void TwoPurchasesAtOnceKeepTheirGoods()
    {
        using var player = InTheShop(veteran: true);
        var bought = new List<GoodsBuySuccessInfo>();
        App.EventManager.Add("ShopUI:BuySuccess", args => bought.Add((GoodsBuySuccessInfo)args[0]!));
        App.EventManager.Fire("ShopUI:Buy", Goods(Screws), Parts);
        App.EventManager.Fire("ShopUI:Buy", Goods(Chips), Parts);
        player.Game.Wait(() => bought.Count == 2);
        Assert.Equal([(Screws, "2012001"), (Chips, "2012003")], bought.Select(b => (b.buyingGoods.goodData!.serverId, b.gains.Keys.Single())));
    }

    [Fact]
    public void WithoutTheMoneyTheServerIsntAsked()
    {
        using var player = InTheShop(veteran: false);
        Assert.Equal("need_res_2001001", player.Fire("ShopUI:BuyFail", "ShopUI:Buy", Goods(Screws), Parts));
        Assert.Equal("need_res_2001002", player.Fire("ShopUI:BuyFail", "ShopUI:Buy", Goods(Chips), Parts));
        App.GameDataManager.GetInfo<ResourceInfo>().ServerInfo.resource![Coins] = 200;   // the game believes that this is enough
        Assert.Contains("681001", (string)player.Fire("ShopUI:BuyFail", "ShopUI:Buy", Goods(Screws), Parts)!);
    }

    /// <summary>
    /// Each case has the player's coins and diamonds, goods that he can't afford, and the goods that bring the missing money: the smallest that
    /// suffice, or else those that bring the most.
    /// </summary>
    [Theory]
    [InlineData(300, 6, "4510002", "4500002")]
    [InlineData(0, 300, "4535001", "4520006")]
    [InlineData(0, 60, "4535003", "4520005")]
    [InlineData(400, 57, "4510003", "4500005")]
    [InlineData(0, 57, "4510003", "4540001")]
    public void WhoLacksTheMoneyIsLedToIt(int coins, int diamonds, string wish, string way)
    {
        using var player = InTheShop(veteran: false);
        var owned = App.GameDataManager.GetInfo<ResourceInfo>().ServerInfo.resource!;
        (owned[Coins], owned[2001002]) = (coins, diamonds);
        Assert.Equal(way, Shop.FindMoneyFor(App.GameConfigManager.GetConfigValue<ShopGoodsConfig>(wish)!)?.goodData!.serverId);
    }

    /// <summary>If the player buys from a shelf that was renewed while he looked at it, he must get the new shelves.</summary>
    [Fact]
    public void GoodsThatAreGoneBringTheNewShelves()
    {
        using var player = InTheShop(veteran: true);
        Assert.Null(player.Fire("MainUI:ShopViewInfoChange", "ShopUI:Buy", Goods(Screws), "4400004"));
        Assert.Equal(0, Shop.GetGoodsBuyCountById(Screws));
    }

    /// <summary>
    /// If the shop can't open because its shelves are missing, it must not open by itself when they come: the player may be on another page.
    /// </summary>
    [Fact]
    public void ARefusedShopDoesntOpenByItselfLater()
    {
        using var player = new SignedIn(veteran: false);
        _ = Shop;
        var account = App.ModelManager.GetModel<PlatUserModel>();
        string key = account.SecretKey;
        account.InfoChange([new JsonMap { ["secretKey"] = "wrong" }]);
        player.Fire("MainUI:ShopViewInfoFail", "MainUI:ShopViewInfo");
        account.InfoChange([new JsonMap { ["secretKey"] = key }]);
        bool opened = false;
        App.EventManager.Add("MainUI:ShopViewInfoGot", _ => opened = true);
        Shop.RequestShopClass();
        player.Do(App.GameHttpManager.GetShopInfo());
        Assert.False(opened);
    }

    /// <summary>What was bought comes with the store's answer, not from the goods that were looked at last.</summary>
    [Fact]
    public void MoneyBuysWhatTheStoreSays()
    {
        using var player = new SignedIn(veteran: false);
        var payments = App.ModelManager.GetModel<IAPModel>();
        var goods = new ShopGoodsInfo { goodData = App.GameConfigManager.GetConfigValue<ShopGoodsConfig>("4540002") };
        Assert.Equal("USD 4.99", ShopModel.GetCashPriceByItemId(goods));
        payments.Pay(App.GameConfigManager.GetConfigValue<IAPItemConfig>("2500002")!, goods);
        string paid = """{"EventName":"OnPayResult", "States":1, "OrderId":"a", "Message":"", "PaymentExtend":"{\"developerPayload\":\"2500001\"}"}""";
        GoodsBuySuccessInfo? bought = null;
        string? refused = null;
        App.EventManager.Add("ShopUI:BuySuccess", args => bought = (GoodsBuySuccessInfo)args[0]!);
        App.EventManager.Add("ShopUI:BuyFail", args => refused = (string)args[0]!);
        QoGameSDK.Instance!.ForwardEvent("""{"EventName":"OnPayResult", "States":2, "OrderId":"", "Message":""}""");
        QoGameSDK.Instance.ForwardEvent(paid);
        Assert.Equal(("2", 80, null), (refused, bought!.gains["2001002"], bought.costs));
    }

    /// <summary>A box that the server doesn't open must not keep the next boxes waiting.</summary>
    [Fact]
    public void TheNextBoxOpensAfterARefusal()
    {
        using var player = InTheShop(veteran: false);
        _ = App.ModelManager.GetModel<BattleRewardModel>();
        GameUIHarvest.OpenTreasureIndex = 0;
        player.Fire("Mainui:TreasrueOpened", "Mainui:TreasrueDropped", "4300001");
        Assert.Equal((1, -1), (GameUIHarvest.OpenTreasureIndex, Assets.OpeingBoxSid));
    }

    /// <summary>
    /// The shop must not offer clothes that the player owns. He may have got them with an outfit or from a box after the shelf was filled.
    /// </summary>
    [Fact]
    public void ClothesThatThePlayerOwnsAreNotOfferedToHim()
    {
        using var game = new PlayedGame();
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        var slot = SceneObject.FindComponents<GoodSlot>().First(goods => GameEnum.GetItemType(goods.GoodsInfo.goodData!.content.GetAt(0).Key) == ItemClass.CLOTHPART);
        Assert.False(slot.inCD);
        int piece = int.Parse(slot.GoodsInfo.goodData!.content.GetAt(0).Key, System.Globalization.CultureInfo.InvariantCulture);
        App.GameDataManager.GetInfo<ClothListInfo>().ServerInfo.clothList![piece] = new();
        App.EventManager.Fire("ClothListInfoChanged");
        Assert.Equal((true, true, App.LocalizeManager.GetText("ui_shop_owned")), (slot.inCD, slot.m_Owned.ActiveSelf, slot.m_CDBarTime.Text));
        slot.SetData(slot.GoodsInfo, slot.ClassId, 0, slot.ColumnIndex);   // as when the page opens again with the same shelves
        Assert.True(slot.inCD);
    }

    /// <summary>
    /// A finger on the bar about the chosen goods moves the shelves. It must go on moving them when the bar has moved out of the way.
    /// </summary>
    [Fact]
    public void AFingerOnTheBarMovesTheShelves()
    {
        using var game = new PlayedGame();
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        game.Click("4510002");
        game.WaitFor("Describe");
        game.Play(1);
        var shelves = SceneObject.FindComponents<ScrollRectDrag>().Single();
        var finger = FakePointer.Find("Describe")!.Value;
        FakePointer.Down(finger);
        float before = shelves.VerticalPosition, halfWay = 0;
        for (int i = 1; i <= 60; i++)
        {
            FakePointer.Move(finger + new System.Numerics.Vector2(0, 5 * i));
            game.Play(1 / 60f);
            if (i == 30) halfWay = shelves.VerticalPosition;
        }
        Assert.True(before > halfWay && halfWay > shelves.VerticalPosition);
        Assert.Null(FakePointer.Find("Describe"));
        FakePointer.Up();
    }

    /// <summary>Opens the shop and scrolls goods to where "Buy" is while these goods are chosen. Returns that place.</summary>
    static System.Numerics.Vector2 PutGoodsWhereBuyWillBe(PlayedGame game, string goods)
    {
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        game.Click(goods);
        game.Play(1);
        var place = FakePointer.Find("BtnBuy")!.Value;
        game.Click("Describe");
        game.Play(1);
        var shelves = SceneObject.FindComponents<ScrollRectDrag>().Single();
        for (; Input.Pick(place)?.GetComponentInParent<GoodSlot>() == null; game.Play(1 / 60f)) shelves.VerticalPosition -= 0.01f;
        return place;
    }

    /// <summary>The bar about the chosen goods may open over them. Many people double-click, and must not buy what they only wanted to see.</summary>
    [Fact]
    public void ADoubleClickOnGoodsOnlyChoosesThem()
    {
        using var game = new PlayedGame();
        var place = PutGoodsWhereBuyWillBe(game, "4510002");
        int coins = Assets.OwnCoin;
        for (int i = 0; i < 2; i++)
        {
            FakePointer.Down(place);
            game.Play(0.1f);
            FakePointer.Up();
            game.Play(0.1f);
        }
        game.Play(1);
        Assert.NotNull(FakePointer.Find("BtnBuy"));
        Assert.Equal(coins, Assets.OwnCoin);
    }

    /// <summary>When goods are sold out, the bar with "Buy" closes. Whoever goes on clicking there hits the goods below it, and must not buy them.</summary>
    [Fact]
    public void WhoClicksBuyTooOftenBuysNothingElse()
    {
        using var game = new PlayedGame();
        var place = PutGoodsWhereBuyWillBe(game, "4500006");
        game.Click("4500006");
        game.Play(1);
        List<string> bought = [];
        App.EventManager.Add("ShopUI:Buy", args => bought.Add(((ShopGoodsInfo)args[0]!).goodData!.serverId));
        for (int i = 0; i < 12; i++, game.Play(0.2f))
        {
            FakePointer.Down(place);
            game.Play(0.1f);
            FakePointer.Up();
        }
        Assert.Equal(["4500006"], bought);
    }

    /// <summary>
    /// A double click buys once. After that, each click buys that finds the button free: the page is covered while a purchase is under way and while
    /// the goods fly.
    /// </summary>
    [Fact]
    public void WhoClicksBuyAgainAndAgainBuysAgainAndAgain()
    {
        using var game = new PlayedGame();
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        App.EventManager.Fire("ShopUI:GoodSelected", SceneObject.FindComponents<GoodSlot>().Single(slot => slot.GoodsInfo.goodData!.serverId == Screws));
        game.Play(1);
        var place = FakePointer.Find("BtnBuy")!.Value;
        int purchases = 0;
        App.EventManager.Add("ShopUI:Buy", _ => purchases++);
        void ClickAndPause(float pause)
        {
            FakePointer.Down(place);
            game.Play(0.1f);
            FakePointer.Up();
            game.Play(pause);
        }
        ClickAndPause(0.1f);
        ClickAndPause(0.6f);
        Assert.Equal(1, purchases);
        game.Run.Wait(() =>
        {
            ClickAndPause(0.25f);
            return purchases == 4;
        }, 3);
    }

    /// <summary>What is bought flies to its place, except clothes, because these are shown on a page of their own.</summary>
    [Theory]
    [InlineData("2012001", true)]
    [InlineData("2821005", false)]
    public void WhatIsBoughtFliesUnlessItsPageShowsIt(string item, bool flies)
    {
        using var game = new PlayedGame();
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        var slot = SceneObject.FindComponents<GoodSlot>().First();
        App.EventManager.Fire("ShopUI:GoodSelected", slot);
        App.EventManager.Fire("ShopUI:BuySuccess", new GoodsBuySuccessInfo { buyingGoods = slot.GoodsInfo, gains = new() { [item] = 1 } });
        Assert.Equal(flies, App.GameUIManager.IsFlyItemId(int.Parse(item)));
    }

    /// <summary>
    /// The button for a film is grey only until the next film has loaded, because a player who has closed one too early may want to see one after
    /// all.
    /// </summary>
    [Fact]
    public void TheButtonIsGreyOnlyUntilTheNextFilmHasLoaded()
    {
        using var game = new PlayedGame();
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        game.Click("4500002");
        game.Click("BtnBuy");
        game.Click("BtnClose");
        game.WaitFor("BtnBuy");
        var color = SceneObject.FindComponents<GoodsDescriptBar>().Single().m_BuyColor;
        Assert.Equal((0, false), (color.Saturation, App.AdManager.IsVideoReady()));
        game.Run.Wait(() => App.AdManager.IsVideoReady());
        game.Play(0.3f);
        Assert.Equal(1, color.Saturation);
        game.Run.Errors.Clear();   // the log has the closed film as an error
    }

    /// <summary>
    /// The shop must know how many drones the player has. For the first drone of a kind and level the server sends the whole list, for further ones
    /// only the change.
    /// </summary>
    [Fact]
    public void ADroneThatIsBoughtIsAmongThoseThatThePlayerHas()
    {
        using var game = new PlayedGame(seed: 1);   // this seed puts a drone on the shelf that the player lacks
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        var owned = App.GameDataManager.GetInfo<DroneListInfo>();
        App.EventManager.Fire("ShopUI:GoodSelected", SceneObject.FindComponents<GoodSlot>().First(goods =>
            goods.GoodsInfo.goodData!.content.GetAt(0).Key is var item && GameEnum.GetItemType(item) == ItemClass.DRONE && owned.GetOne(item) == null));
        game.Click("BtnBuy");
        var tells = SceneObject.FindComponents<GoodsDescriptBar>().Single().m_OwnDrones;
        game.Run.Wait(() => tells.Text.Contains("Lv1"));
    }
}
