using Xunit;

public sealed class GearModelTests : IDisposable
{
    readonly SignedIn _player = new(veteran: true);

    static GearModel Gear => App.ModelManager.GetModel<GearModel>();

    public void Dispose() => _player.Dispose();

    GearSetUp Set(int index)
    {
        GearSetUp? set = null;
        Gear.GetSetUpByIndex(found => set = found, index);
        _player.Game.Wait(() => set != null);
        return set!;
    }

    List<GearInfo> Drones()
    {
        List<GearInfo>? drones = null;
        Gear.GetAllDrones(list => drones = list);
        _player.Game.Wait(() => drones != null);
        return drones!;
    }

    [Fact]
    public void ASetIsFilledAndEmptiedSlotBySlot()
    {
        _player.Do(App.GameHttpManager.EquipChoose(2, [.. new int[4]], [.. new int[3]]));
        App.GameDataManager.GetInfo<UserInfo>().SetUpChanged = true;
        Assert.True(Set(2).IsEmpty);
        var gear = Drones().First(d => ((ServerDroneInfo)d.data).droneCount == 3);
        var drone = gear.data;
        int id = ((ServerDroneInfo)drone).droneLevelId, slot = -2;
        _player.Do(Gear.AddToSet(drone, 2).Then(taken => { slot = taken; }));
        for (int copy = 1; copy < 3; copy++) _player.Do(Gear.AddToSet(drone, 2));
        Assert.Equal((0, 3), (slot, Set(2).Drones.Count(d => d?.droneLevelId == id)));
        Assert.Equal(2, App.GameDataManager.GetInfo<UserInfo>().ServerInfo.equipSetId);   // the edited set is the current one
        Assert.False(Gear.CanGearTakeOn(gear, 2));   // all copies are in the set

        _player.Do(Gear.RemoveFromSet(drone, 0, 2));
        Assert.Equal([null, id], Set(2).Drones.Take(2).Select(d => d?.droneLevelId));
        var other = Drones().First(d => ((ServerDroneInfo)d.data).droneLevelId != id).data;
        _player.Do(Gear.SwitchSet(other, 1, 2));
        Assert.Equal(((ServerDroneInfo)other).droneLevelId, Set(2).Drones[1]!.droneLevelId);
        Assert.NotEqual("yes", _player.Ask(Gear.AutoSet(7)));
    }

    [Fact]
    public void TheBestSetHasNothingTwice()
    {
        _player.Do(Gear.AutoSet(1));
        var set = Set(1);
        Assert.Equal(4, set.Drones.Select(d => d!.droneLevelId).Distinct().Count());
        Assert.Equal(3, set.Props.Select(p => p!.propId).Except([1100037, 1100038]).Count());
        Assert.Equal(Drones().Max(d => ((ServerDroneInfo)d.data).droneLevel), set.Drones[0]!.droneLevel);
    }

    /// <summary>Filling a set with the best gear takes out only what is worse, and the player is asked before.</summary>
    [Fact]
    public void TheBestSetTakesOutOnlyWhatIsLower()
    {
        var own = Drones().Select(d => (ServerDroneInfo)d.data).DistinctBy(d => d.droneLevelId).OrderByDescending(d => d.droneLevel)
            .ThenByDescending(d => d.droneId).ToList();
        List<int> best = [.. own.Take(4).Select(d => d.droneLevelId)];
        List<int> skills = [.. App.GameDataManager.GetInfo<PropListInfo>().ServerInfo!.props.Keys.Except([1100037, 1100038]).TakeLast(3)];
        _player.Do(App.GameHttpManager.EquipChoose(3, best, skills));
        App.GameDataManager.GetInfo<UserInfo>().SetUpChanged = true;
        Assert.Equal((true, false), (Gear.IsBest(Set(3)), Gear.AutoSetUnpacks(Set(3))));
        Set(3).Drones.Reverse();
        Assert.True(Gear.IsBest(Set(3)));
        Set(3).Drones.Reverse();
        _player.Do(Gear.AutoSet(3));
        Assert.Equal([.. best, .. skills], Set(3).Drones.Select(d => d!.droneLevelId).Concat(Set(3).Props.Select(p => p!.propId)));

        _player.Do(Gear.SwitchSet(own[^1], 0, 3));
        Assert.Equal((false, true), (Gear.IsBest(Set(3)), Gear.AutoSetUnpacks(Set(3))));
        _player.Do(Gear.RemoveFromSet(own[^1], 0, 3));
        Assert.Equal((false, false), (Gear.IsBest(Set(3)), Gear.AutoSetUnpacks(Set(3))));   // for a free place nothing is taken out
    }

    /// <summary>All skills that fit into a set must be listed. Otherwise the player couldn't find one again after taking it out.</summary>
    [Fact]
    public void WhateverASetMayHoldIsListed()
    {
        List<GearInfo>? skills = null;
        Gear.GetAllProps(list => skills = list);
        _player.Game.Wait(() => skills != null);
        Assert.Equal(App.GameDataManager.GetInfo<PropListInfo>().ServerInfo!.props.Keys.Except([1100037, 1100038]).Order(),
            skills!.Select(skill => ((ServerPropInfo)skill.data).propId).Order());
    }

    /// <summary>For the price of an upgrade only spare copies count, not the upgraded one and not those in a set.</summary>
    [Fact]
    public void ADroneIsRaisedWithItsSpareCopiesAndSoldForCoins()
    {
        var raised = Drones().First(d => !d.inUse && GearModel.CanGearUpgrade(d.data));
        var before = (ServerDroneInfo)raised.data;
        int id = before.droneLevelId;
        var price = Gear.GetGearLevelUpRequiresAttr(raised)!;
        Assert.All(price.requires.Where(r => r.level != -1), r => Assert.Equal(before.droneCount - 1, r.resRetainCount));

        int coins = App.ModelManager.GetModel<UserAssetModel>().OwnCoin;
        _player.Do(Gear.SellDrone(id, 1));
        Assert.Equal(before.droneCount - 1, Drones().Count(d => ((ServerDroneInfo)d.data).droneLevelId == id));
        Assert.True(App.ModelManager.GetModel<UserAssetModel>().OwnCoin > coins);
        Assert.NotEqual("yes", _player.Ask(Gear.SellDrone(id, 100)));
    }

    /// <summary>Who has spent his coins on a gun can't pay for a drone's upgrade any more, so nothing may offer it.</summary>
    [Fact]
    public void NoUpgradeIsOfferedWhenTheCoinsAreGone()
    {
        Drones();
        _player.Do(App.GameHttpManager.UserHeart());   // the first answer refreshes the lists in any case
        Assert.True(IsOffered());
        App.GameDataManager.GetInfo<ResourceInfo>().SetOwnCount(ItemIds.COIN, 0);
        App.EventManager.Fire(App.GameDataManager.InfoChanged<ResourceInfo>());
        App.EventManager.Fire("GE:AllDataHandler", new JsonMap(), null);
        Assert.False(IsOffered());

        bool IsOffered() => Drones().Exists(d => GearModel.CanGearUpgrade(d.data) && Gear.GetGearLevelUpRequiresAttr(d)!.Enough);
    }

    /// <summary>The badge points only to drones that a set holds. It must go at once, although the page with the set may show only skills.</summary>
    [Fact]
    public void TheBestSetTakesTheBadgeOfADroneThatStaysAtHome()
    {
        _ = App.RedPointManager;   // counts only from now on
        for (int set = 4; set >= 0; set--) _player.Do(App.GameHttpManager.EquipChoose(set, [.. new int[4]], [.. new int[3]]));
        App.GameDataManager.GetInfo<UserInfo>().SetUpChanged = true;
        _player.Do(Gear.AddToSet(Drones().First(d => d.data is ServerDroneInfo { droneCount: 3 }).data, 0));
        Drones();
        App.EventManager.Fire("RedPoint:RedPointOnceClose", RedPointConst.kGearDroneCell);
        Assert.NotEqual(0, Badge());
        _player.Do(Gear.AutoSet(0));
        Assert.Equal(0, Badge());

        static int Badge() => App.RedPointManager.GetRedPointData(RedPointConst.kGearDroneCell)!.pointNum;
    }

    /// <summary>The answer to an upgrade has no gains, which must not count as a failure.</summary>
    [Fact]
    public void AFusedDroneIsOneLevelUp()
    {
        _player.Do(App.GameHttpManager.GetShopInfo());
        var shelves = App.ModelManager.GetModel<Kx.Shop.ShopModel>().ShopClassDatas;
        var goods = shelves.Single(shelf => shelf.serverId == "4400006").goods[0].goodData!;
        int id = int.Parse(goods.content.GetAt(0).Key), failed = 0;
        for (int i = 0; i < 2; i++) _player.Do(App.GameHttpManager.ShopBuy(goods.serverId, "4400006"));
        App.EventManager.Add("Gear:SellFail", _ => failed++);
        App.GameDataManager.GetInfo<GainInfo>().ServerInfo = null!;   // as if nothing had been gained since the start
        _player.Do(Gear.Upgrade(Drones().First(d => ((ServerDroneInfo)d.data).droneLevelId == id)));
        Assert.Equal(0, failed);
        Assert.Contains(Drones(), d => ((ServerDroneInfo)d.data).droneLevelId == id + 1);
    }

    [Fact]
    public void NewDronesAreMarkedUntilTheyWereSeen()
    {
        Assert.DoesNotContain(Drones(), d => d.isNew);
        _player.Do(App.GameHttpManager.GetShopInfo());
        var goods = App.ModelManager.GetModel<Kx.Shop.ShopModel>().ShopClassDatas.Single(shelf => shelf.serverId == "4400006").goods[0].goodData!;
        _player.Do(App.GameHttpManager.ShopBuy(goods.serverId, "4400006"));
        Assert.Single(Drones(), d => d.isNew);
        Gear.AllDronesInfoDirty = true;
        Assert.Single(Drones(), d => d.isNew);
        Gear.LeaveDroneView();
        Assert.DoesNotContain(Drones(), d => d.isNew);
    }

    /// <summary>A drone that the season gives must be marked as new, too, although no answer names it among the gains.</summary>
    [Fact]
    public void ADroneThatTheSeasonUnlocksIsMarkedToo()
    {
        int id = ((ServerDroneInfo)Drones()[^1].data).droneLevelId;   // a drone that is in no set
        App.GameDataManager.GetInfo<DroneListInfo>().ServerInfo = new() { drones = [] };
        UserStorage.SetString("NewGearKey", "");
        App.ModelManager.Recycle();
        Assert.Empty(Drones());
        App.GameDataManager.GetInfo<DroneListInfo>().SetOwnCount(id, 1);
        Gear.AllDronesInfoDirty = true;
        Assert.Single(Drones(), d => d.isNew);
        Gear.LeaveDroneView();
        Assert.Single(Drones(), d => !d.isNew);
    }

    /// <summary>
    /// The server lets an upgrade use up the copy in a set, though the game's page doesn't offer that. The set then gets the better drone.
    /// </summary>
    [Fact]
    public void ASetKeepsADroneThatIsFused()
    {
        var copies = Drones().FindAll(d => d.data is ServerDroneInfo { droneCount: 3 }).Take(3).ToList();
        int id = ((ServerDroneInfo)copies[0].data).droneLevelId;
        Assert.Equal((true, false), (copies[0].inUse, copies[2].inUse));
        _player.Do(Gear.Upgrade(copies[2]));
        Assert.True(copies[2].inUse);   // otherwise it would be offered for sale
        Assert.Equal(copies[0].inSet, Drones().Single(d => ((ServerDroneInfo)d.data).droneLevelId == id + 1).inSet);
    }

    /// <summary>
    /// The server fills a set that is used for the first time. If the game didn't know that, it would offer the set's drones for sale, and the server
    /// would refuse.
    /// </summary>
    [Fact]
    public void ASetThatIsUsedForTheFirstTimeHoldsTheBestOfToday()
    {
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        int left = Set(1).Drones.First(d => !Set(0).Holds(d!))!.droneLevelId;
        while (Drones().Exists(d => ((ServerDroneInfo)d.data).droneLevelId == left)) _player.Do(Gear.SellDrone(left, 1));
        Gear.SaveDefaultSetId(1);
        _player.Game.Wait(() => user.equipSetId == 1);
        Assert.Equal(user.droneList!.Select(d => d!.droneLevelId), Set(1).Drones.Select(d => d!.droneLevelId));
        Assert.All(user.droneList!, held => Assert.Contains(Drones(), d => d.inUse && ((ServerDroneInfo)d.data).droneLevelId == held!.droneLevelId));
    }

    /// <summary>The server fills the sets that the player has never used with the best that he has. The pages must show that at once.</summary>
    [Fact]
    public void AnUnusedSetHoldsWhatThePlayerHasJustGot()
    {
        int left = Set(1).Drones.First(d => !Set(0).Holds(d!))!.droneLevelId, better = left + 1;
        _player.Do(App.GameHttpManager.GmResource(new() { [better] = 1 }));
        Assert.Contains(Set(1).Drones, d => d!.droneLevelId == better);
        Assert.Contains(Drones(), d => d.inUse && ((ServerDroneInfo)d.data).droneLevelId == better);
    }

    [Theory]
    [InlineData("benefit", 0.155f, "15.5%", 0.02f, "+2%")]
    [InlineData("buff_rate", 0.0125f, "1.2%", 0.0135f, "+1.4%")]   // halves are rounded to the even digit
    [InlineData("duration", 1500, "1.5s", 500, "+0.5")]
    [InlineData("attack_frequency", 1.239f, "1.23", -0.5f, "-0.5")]
    [InlineData("damage", 12, "12", 3, "+3")]
    public void ValuesReadWell(string name, float value, string text, float gain, string more) =>
        Assert.Equal((text, more), (GearDetailAttr.ValueFormat(name, value), GearDetailAttr.AddtionFormat(name, gain)));
}
