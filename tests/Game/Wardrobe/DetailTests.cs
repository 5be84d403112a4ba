using Engine;
using Xunit;

/// <summary>The wardrobe's panel about the chosen item.</summary>
public sealed class DetailTests
{
    /// <summary>A new player lacks nearly all of them.</summary>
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

    /// <summary>Its pages come back softly after the info; the next item doesn't wait for that.</summary>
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
