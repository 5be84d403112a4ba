using Engine;
using Xunit;

public sealed class GearSwitchTests
{
    /// <summary>
    /// While the player chooses what an item replaces, the item is out of its cell. It must be back when the list uses the cell again.
    /// </summary>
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

    /// <summary>For a drone that is in the set already, the button offers to add another one, because the player has a second copy.</summary>
    [Fact]
    public void WhatIsInTheSetAlreadyOffersOneMore()
    {
        using var game = new PlayedGame();
        game.Click("TabGear");
        game.WaitFor("GearCell/Item");
        game.Click("TabDrones");
        game.Play(1);
        var page = SceneObject.FindComponents<GearUI>().Single();
        var set = page.GetComponent<GearUISets>()!.SetupInfo!;
        var items = page.GetComponentsInChildren<GearUIListItem>();
        string Offer(GearUIListItem item)
        {
            page.m_OperateTip.Object.SetActive(true);
            page.m_OperateTip.SetItem(item, set);
            return page.m_OperateTip.m_OnLabel.Text;
        }

        Assert.Equal(App.LocalizeManager.GetText("ui_gear_put_on_another"), Offer(items.First(item => item.Data.inSet == set.Index)));
        Assert.Equal(App.LocalizeManager.GetText("ui_gear_put_on"), Offer(items.First(item => !item.Data.inUse)));
    }

    /// <summary>The gear page opens with the drones, where the player left it, so a new skill stays marked as new.</summary>
    [Fact]
    public void WhoComesBackToHisDronesHasntSeenANewSkill()
    {
        using var game = new PlayedGame();
        foreach (string tab in new[] { "TabGear", "TabDrones", "TabHome" })
        {
            game.Click(tab);
            game.Play(1);
        }
        App.EventManager.Fire("RedPoint:RedPointOnceOpen", RedPointConst.kGearSkillCell);
        int news = Count();
        game.Click("TabGear");
        game.WaitFor("GearCell/Item");
        Assert.Equal((news, "SubViewGearDrone"), (Count(), App.GuideManager.SubViewName));

        static int Count() => App.RedPointManager.GetRedPointData(RedPointConst.kGearSkillCell, "")!.pointNum;
    }

    /// <summary>Beside the drones, a new slot for a skill looks open at once. The animation that opens it comes with the skills.</summary>
    [Fact]
    public void ANewSlotBesideTheDronesHasNoLock()
    {
        using var game = new PlayedGame();
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        user.userLevel = 6;
        App.ModelManager.GetModel<GearModel>().RecordUnlockSkill();
        user.userLevel = 7;
        GearUI.CurrentGearPage = GearPage.Drone;
        game.Click("TabGear");
        game.WaitFor("GearCell/Item");
        Assert.All(SceneObject.Find("SmallSkills")!.GetComponentsInChildren<GearUISetItem>(), slot => Assert.False(slot.m_Lock.ActiveSelf));
    }

    /// <summary>
    /// A duel that was cut off can be resumed while the gear page is open, and the server's answers still reach that page during the duel. Afterwards
    /// the lobby is made anew, and the items of its new gear page must open.
    /// </summary>
    [Fact]
    public void AfterADuelThatBeganOnThePageItsItemsStillOpen()
    {
        using var game = new PlayedGame();
        game.Click("TabGear");
        game.WaitFor("GearCell/Item");
        var list = SceneObject.FindComponents<GearUIList>().Single();
        App.GameUIManager.PushPage(Assets.Root + "Prefabs/Main/UI/MainMatchUI.prefab", BattleType.kNet);
        game.Run.Wait(() => PlayedGame.Fight is { FightStatus: FightStatus.kFighting }, 30);
        game.Run.Host.Resize(400, 1000);   // a higher window has room for more cells
        game.Play(0.1f);
        foreach (var kind in Enum.GetValues<GearPage>().Reverse()) list.UpdatePage(kind, BattlePropSubType.None, keepSubTab: true);
        PlayedGame.Fight!.QuitFight();
        game.Click("TabGear");
        game.Click("GearCell/Item");
        game.WaitFor("BtnDetail");
    }
}
