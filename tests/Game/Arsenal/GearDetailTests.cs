using Engine;
using Xunit;

public sealed class GearDetailTests
{
    /// <summary>
    /// A price stands alone if the player can pay it, and beside what he has if he can't. A veteran has the coins for the upgrade, but no chips.
    /// </summary>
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

    /// <summary>Players wouldn't pay for an upgrade that makes a value worse.</summary>
    [Fact]
    public void NoLevelOfADroneOrSkillTakesAnythingAway()
    {
        using var player = new SignedIn(veteran: true);
        var gear = App.GameConfigManager.Tables.All<TblDroneProp>().Where(drone => drone.level == 1)
            .Select(drone => (IServerGearInfo)new ServerDroneInfo { droneId = drone.propId, droneLevelId = int.Parse(drone.serverId), droneLevel = 1 })
            .Concat(App.GameDataManager.GetInfo<PropListInfo>().ServerInfo.props.Values.Select(skill => new ServerPropInfo { propId = skill.propId, propLevel = 1 }));
        foreach (var first in gear)
            for (var item = first; GearModel.CanGearUpgrade(item); item = GearDetailBar.AtLevel(item, 1))
            {
                var next = GearModel.GetGearAttrs(GearDetailBar.AtLevel(item, 1))!;
                foreach (var (name, now) in GearModel.GetGearAttrs(item)!)
                    if (next[name].value != now.value) Assert.Equal(GearDetailAttr.IsWait(name), next[name].value < now.value);
            }
    }
}
