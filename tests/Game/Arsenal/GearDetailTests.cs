using Engine;
using Xunit;

public sealed class GearDetailTests
{
    /// <summary>A veteran has coins, but no chips.</summary>
    [Fact]
    public void WhatIsThereShowsItsPriceAloneAndWhatIsMissingIsCounted()
    {
        using var game = new PlayedGame();
        game.Click("TabGear");
        game.WaitFor("GearCell/Item");
        game.Click("GearCell/Item");
        game.Click("BtnDetail");
        game.Play(1);
        var needs = SceneObject.FindComponents<DroneUpgradeRequireCellView>().ToArray();
        Assert.Equal([(true, false), (false, true)], needs.Select(need => (need.m_Price.Object.ActiveSelf, need.m_Counted.ActiveSelf)));
        Assert.All(needs, need => Assert.Equal("/" + need.m_Price.Text, need.m_ResRequireText.Text));
        Assert.Equal("0", needs[1].m_ResHaveText.Text);
    }
}
