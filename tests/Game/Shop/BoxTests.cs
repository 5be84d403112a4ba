using System.Text.Json.Nodes;
using Engine;
using Kx;
using Kx.Shop;
using Xunit;

public sealed class BoxTests : IDisposable
{
    const string Jumper = "2811008", Bomber = "2811006", Drone = "5003001", Coins = "2001001";

    readonly FaultyLine _line = new();
    readonly PlayedGame _game;

    public BoxTests() => _game = new(veteran: true, line: _line);

    public void Dispose()
    {
        _game.Dispose();
        _line.Dispose();
    }

    /// <summary>The crate must land above the "Fight!" button, and stay in sight until its page is there.</summary>
    [Fact]
    public void ACrateIsSeenInTheLobbyUntilItsPageHasIt()
    {
        _game.ComeBack("""{ "boxes": { "4300001": { "boxId": 4300001, "boxCount": 1, "totalCount": 1 } } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<MainUI>().Any(), 20);
        DropTreasure? landed = null;
        float low = 0;
        App.EventManager.Add("Mainui:TreasrueDropped", _ =>
        {
            landed = SceneObject.FindComponents<DropTreasure>().Single();
            low = landed.Transform.Position.Y;
        });
        App.ModelManager.GetModel<BattleRewardModel>().ShowLater([new("4300001", 1)]);
        _game.Run.Wait(() => landed != null, 20);
        float button = SceneObject.Find("Rewards")!.Transform.Position.Y;   // a crate at this height just doesn't touch the "Fight!" button
        Assert.InRange(low, button, button + 0.5f);
        _game.Run.Wait(() =>
        {
            bool isOpen = SceneObject.FindComponents<GetTreatureUI>().Any(page => page.IsShow);
            Assert.True(isOpen || landed!.Object.ActiveInHierarchy);
            return isOpen;
        }, 10);
        _game.Run.Wait(() => !landed!.Object.ActiveInHierarchy, 1);
    }

    /// <summary>
    /// When a box is opened, new things are celebrated. A duplicate shows its own coins, all other coins lie together, and only several things of a
    /// kind have a count.
    /// </summary>
    [Fact]
    public void ThingsComeOneByOneAndThenLieTogether()
    {
        App.ModelManager.GetModel<UserAssetModel>().FirstObtainItems.Add(int.Parse(Jumper));
        var data = new GetItemsData { boxSid = 4300001, scene = "store" };
        data.gains.AddRange([new(Jumper, 1), new(Bomber, 1), new(Coins, 200), new(Coins, 40), new(Drone, 2), new(Coins, 60)]);
        App.GameUIManager.PushPage(UiNameDefine.Main.GetTreatureUI, data);
        var celebrated = new List<string>();
        while (FakePointer.Find("BtnConfirm") == null)
        {
            _game.Click("Panel");
            _game.Play(1.5f);
            celebrated.AddRange(Items().Where(item => item.m_Confetti!.IsPlaying).Select(item => item.ItemId));
        }
        Assert.Equal([Jumper], celebrated);
        Assert.Equal([(Coins, "+100"), (Jumper, ""), (Bomber, "+200"), (Drone, "x2")], Items().Select(item => (item.ItemId, Count(item))));

        // The lobby behind the page stays dark until the last thing from the box flies off.
        var dark = Items().First().Object.GetComponentInParent<GetTreatureUI>()!.Transform.Find("Mask")!.Object.GetOrAddComponent<CanvasGroup>();
        _game.Click("BtnConfirm");
        _game.Run.Wait(() => dark.Alpha < 1);
        Assert.DoesNotContain(Items(), item => item.m_Content!.Alpha == 1);
        _game.Run.Wait(() => !Items().Any());
        _game.Play(2);
        Assert.Empty(new Census().Gone);   // the page stays for the next box, but without the things of this one
    }

    /// <summary>
    /// New clothing flies to the wardrobe, and what came with it to its own place. If the player has the clothing already, only the coins fly.
    /// </summary>
    [Theory]
    [InlineData("2007012", true)]
    [InlineData(Coins, false)]
    public void ANewPieceFliesToTheWardrobeItself(string comesWithIt, bool isNew)
    {
        var data = new GetItemsData();
        data.gains.AddRange([new(Jumper, 1), new(comesWithIt, 25)]);
        App.GameUIManager.PushPage(UiNameDefine.Main.GetUI, data);
        _game.Click("BtnConfirm");
        bool Flies(string item) => App.GameUIManager.IsFlyItemId(int.Parse(item));
        Assert.Equal((isNew, true), (Flies(Jumper), Flies(comesWithIt)));
        _game.Run.Wait(() => !SceneObject.FindComponents<GetUI>().Any(page => page.IsShow));
    }

    /// <summary>
    /// The player gets the things in a box when it opens. If the game is closed before he has seen them, the next start must show them, or he would
    /// never learn what was in the box.
    /// </summary>
    [Fact]
    public void ABoxThatWasOpenWhenTheGameWasClosedShowsItsThingsAtTheNextStart()
    {
        _game.ComeBack("""{ "boxes": { "4300002": { "boxId": 4300002, "boxCount": 1, "totalCount": 1 } } }""");
        string inside = Inside();
        _game.Reopen(10);
        Assert.Equal(inside, Inside());
        while (FakePointer.Find("BtnConfirm") == null)
        {
            _game.Click("Panel");
            _game.Play(1.5f);
        }
        _game.Click("BtnConfirm");
        _game.WaitFor("FightBtn");
        _game.Reopen(10);
        _game.WaitFor("FightBtn");
        _game.Play(3);
        Assert.Empty(SceneObject.FindComponents<GetTreatureUI>());
    }

    /// <summary>The server has opened the box, but the game was closed before the answer came.</summary>
    [Fact]
    public void ABoxWhoseAnswerWasLostShowsItsThingsAtTheNextStart()
    {
        _line.Spoil("item_use", Fault.AnswerLost, times: 3);
        _game.ComeBack("""{ "boxes": { "4300002": { "boxId": 4300002, "boxCount": 1, "totalCount": 1 } } }""");
        _game.WaitFor("BtnYes2");   // asks whether to try again
        var before = _game.Saved()["resources"]!;
        _game.Reopen(10);
        Assert.Contains("(2001001, ", Inside());
        Assert.True(JsonNode.DeepEquals(before, _game.Saved()["resources"]));
    }

    [Fact]
    public void ABoxThatTheServerCannotOpenNowComesAgain()
    {
        _game.ComeBack("""{ "boxes": { "4300002": { "boxId": 4300002, "boxCount": 1, "totalCount": 1 } } }""");
        _game.Run.Wait(() => SceneObject.FindComponents<MainUI>().Any(), 20);
        App.GameDataManager.GetInfo<BoxListInfo>().Clear();   // as if the lobby had shown it
        _game.WaitFor("FightBtn");
        _line.Spoil("item_use", Fault.ServerError);
        bool isRefused = false;
        App.ModelManager.GetModel<UserAssetModel>().SendOpenBox(4300002, "", "").Catch(_ => isRefused = true);
        _game.Run.Wait(() => isRefused);
        _game.Run.Errors.Clear();
        SceneObject.FindComponents<MainUIBackPopQueue>().Single().DealPop();
        _game.WaitFor("Panel");
    }

    string Inside()
    {
        _game.WaitFor("Panel");
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        return string.Join(' ', assets.CurrentGetItemsData.gains.Select(gain => (gain.id, gain.count, assets.IsFirstObtain(gain.id))));
    }

    static IEnumerable<GetItem> Items() => SceneObject.FindComponents<GetItem>().Where(item => item.ItemId.Length > 0 && item.Object.GetComponentInParent<GetTreatureUI>() != null);

    static string Count(GetItem item) =>
        string.Concat(new[] { item.m_IncreaseLabel!, item.m_AmountLabel!, item.m_CoinLabel! }.Where(label => label.Object.ActiveInHierarchy).Select(label => label.Text));
}
