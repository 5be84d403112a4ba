using Engine;
using Xunit;

public sealed class GearSwitchTests
{
    /// <summary>The item that is to replace another one is lifted out of its cell, which is used again when the list is filled anew.</summary>
    [Fact]
    public void ALiftedItemIsBackInItsCellWhateverComesBetween()
    {
        using var game = new PlayedGame();
        game.Click("TabGear");
        game.WaitFor("GearCell/Item");
        var page = SceneObject.FindComponents<GearUI>().Single();
        var items = page.GetComponentsInChildren<GearUIListItem>().ToArray();
        page.ShowSwitchMask(items[0]);
        page.ShowSwitchMask(items[1]);
        page.GetComponent<GearUIList>()!.UpdatePage(GearPage.Drone, BattlePropSubType.None, keepSubTab: true);
        game.Play(1);
        Assert.All(items, item => Assert.Equal("GearCell", item.Transform.Parent!.Object.Name));
    }
}
