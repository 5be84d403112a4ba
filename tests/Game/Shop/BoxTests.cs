using Engine;
using Kx;
using Kx.Shop;
using Xunit;

public sealed class BoxTests : IDisposable
{
    const string Jumper = "2811008", Bomber = "2811006", Drone = "5003001", Coins = "2001001";

    readonly PlayedGame _game = new(veteran: true);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Something new is celebrated; a duplicate shows its coins itself; all other coins lie together; and only of several is there a count.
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

        _game.Click("BtnConfirm");
        _game.Run.Wait(() => !Items().Any());
    }

    /// <summary>The counter doesn't tell what is in a box that is still closed.</summary>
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

    static string Counted() => SceneObject.Find("CoinCount")!.GetComponent<Label>()!.Text;

    static IEnumerable<GetItem> Items() => SceneObject.FindComponents<GetItem>().Where(item => item.ItemId.Length > 0 && item.Object.GetComponentInParent<GetTreatureUI>() != null);

    static string Count(GetItem item) =>
        string.Concat(new[] { item.m_IncreaseLabel!, item.m_AmountLabel!, item.m_CoinLabel! }.Where(label => label.Object.ActiveInHierarchy).Select(label => label.Text));
}
