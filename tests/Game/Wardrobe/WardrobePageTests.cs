using Engine;
using Xunit;
using static DressModel;

public sealed class WardrobePageTests
{
    /// <summary>Its pieces hang in tabs of their own, which the player may never have opened.</summary>
    [Fact]
    public void WhatCameOnWithAnOutfitIsNoLongerNew()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        var model = App.ModelManager.GetModel<DressModel>();
        App.EventManager.Fire("DressUI:OnBtnClothTab",
            SceneObject.FindComponents<DressUIClothTabCell>().Single(tab => tab.Data.PartType == (int)ClothPartType.Set));
        var outfit = SceneObject.FindComponents<DressUIClothPartCell>().First(item => item.Data.clothInfo != null);
        ClothPartCellData[] Pieces() => [.. model.GroupDatas.SelectMany(group => group.ClothTabs).SelectMany(tab => tab.PartCells)
            .Where(item => outfit.Data.clothSetConf!.partList.Contains(item.ServerId.ToString(System.Globalization.CultureInfo.InvariantCulture)))];
        Assert.Contains(Pieces(), piece => piece.clothInfo!.state == ServerClothInfo.State.New);

        int before = model.ClothNewCount;
        outfit.SetSelect(true);
        App.EventManager.Fire("DressUI:OnBtnClothCell", outfit);
        Assert.All(Pieces(), piece => Assert.Equal(ServerClothInfo.State.Read, piece.clothInfo!.state));
        Assert.True(model.ClothNewCount <= before - Pieces().Length);
        Assert.Equal(model.ClothNewCount, model.GroupDatas.SelectMany(group => group.ClothTabs).Sum(tab => tab.NewCount));
    }
}
