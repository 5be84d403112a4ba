using Engine;
using Xunit;

/// <summary>The wardrobe's panel about the chosen item.</summary>
public sealed class DetailTests
{
    /// <summary>Clothes that no shop sells must say how they are earned. A new player lacks nearly all of them.</summary>
    [Fact]
    public void WhatNoShopSellsSaysHowItIsEarned()
    {
        using var game = new PlayedGame();
        var panel = Open(game);
        var shrug = App.LocalizeManager.GetText("cloth_ui_no_way");
        int told = 0;
        foreach (var item in App.ModelManager.GetModel<DressModel>().GroupDatas.SelectMany(group => group.ClothTabs).SelectMany(tab => tab.PartCells))
        {
            if (item.clothInfo != null) continue;
            panel.Show(item);
            if (!panel.m_TxtNoObtain.Object.ActiveSelf) continue;
            Assert.NotEqual(shrug, panel.m_TxtNoObtain.Text);
            told++;
        }
        Assert.NotEqual(0, told);
    }

    /// <summary>
    /// The coins for a second copy are promised only if a box can have one. And who has bought an outfit didn't get the gifts of its pieces.
    /// </summary>
    [Fact]
    public void AnOwnerReadsOnlyOfGiftsThatHeGetsOrGot()
    {
        using var game = new PlayedGame();
        var panel = Open(game);
        Assert.Equal((false, false), Gifts(2819011));   // a gun's look
        Assert.Equal((true, true), Gifts(2809004));
        App.GameDataManager.GetInfo<ClothListInfo>().AddClothSet(1800004, 1);
        Assert.Equal((true, false), Gifts(2809004));

        (bool Again, bool First) Gifts(int item)
        {
            var cell = App.ModelManager.GetModel<DressModel>().GroupDatas.SelectMany(group => group.ClothTabs).SelectMany(tab => tab.PartCells)
                .Single(cell => cell.ServerId == item);
            cell.clothInfo ??= new();
            panel.Show(cell);
            Assert.NotEqual(panel.m_NotFirstReward.ActiveSelf, panel.m_TxtNoObtain.Object.ActiveSelf);
            return (panel.m_NotFirstReward.ActiveSelf, panel.m_TxtExpReward.Object.ActiveSelf);
        }
    }

    /// <summary>
    /// Every way to get an item must show its price. Some items are both sold and found in a box, and those that the shop doesn't have today keep
    /// their price.
    /// </summary>
    [Fact]
    public void EveryWayToGetAnItemHasItsPriceAndRoomAboveTheItems()
    {
        using var game = new PlayedGame();
        var panel = Open(game);
        var items = SceneObject.FindComponents<DressUI>().Single().m_Panel;
        int most = 0;
        foreach (var item in App.ModelManager.GetModel<DressModel>().GroupDatas.SelectMany(group => group.ClothTabs).SelectMany(tab => tab.PartCells))
        {
            if (item.clothInfo != null) continue;
            panel.Show(item);
            game.Play(0.3f);
            var ways = SceneObject.FindComponents<ObtainWayCell>();
            most = Math.Max(most, ways.Count);
            Assert.All(ways, way => Assert.Matches("[0-9]", way.m_PriceText.Text));
            Assert.True(panel.Rect.ToWorld(new(0, panel.Rect.Area.Y, 0)).Y > items.ToWorld(new(0, items.Area.Top, 0)).Y, $"{item.ServerId} covers the items");
        }
        Assert.Equal(2, most);
    }

    /// <summary>At midnight the goods that the game knows are no longer sold. Then it must ask for the new ones, or nothing could be bought.</summary>
    [Fact]
    public void WhatIsSoldTodayIsKnownAfterMidnight()
    {
        using var game = new PlayedGame();
        var panel = Open(game);
        game.Run.Host.SetPaused(true);
        game.Run.Host.Sleep(86_400);
        game.Run.Host.SetPaused(false);
        game.Run.Wait(() => App.TimeManager.HttpLocalMilliTimeStamp > game.Run.Host.UtcMilliseconds - 60_000);
        panel.Show(App.ModelManager.GetModel<DressModel>().GroupDatas.SelectMany(group => group.ClothTabs).SelectMany(tab => tab.PartCells)
            .First(item => item.clothInfo == null && App.ModelManager.GetModel<ItemObtainWayModel>().GetWaysByItemSid(item.ServerId) != null));
        game.Run.Wait(() => App.ModelManager.GetModel<Kx.Shop.ShopModel>().AllGoods().TrueForAll(goods => goods.endTime > game.Run.Host.UtcMilliseconds));
    }

    /// <summary>
    /// When the info about an item closes, the pages of the wardrobe's panel fade in again. An item that is chosen meanwhile must not stay pale.
    /// </summary>
    [Fact]
    public void AnItemChosenRightAfterTheInfoIsFullyVisible()
    {
        using var game = new PlayedGame();
        var panel = Open(game);
        var items = App.ModelManager.GetModel<DressModel>().GroupDatas[0].ClothTabs[0].PartCells;
        panel.Show(items[0]);
        game.Play(0.5f);
        panel.PlayChangeToPage();
        game.Play(0.05f);
        panel.Show(items[1]);
        game.Play(0.5f);
        Assert.Equal(1, panel.m_PageView.Object.GetComponent<CanvasGroup>()!.Alpha);
    }

    static DressUIDetail Open(PlayedGame game)
    {
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        return SceneObject.FindComponents<DressUI>().Single().m_ClothPartDetail;
    }
}
