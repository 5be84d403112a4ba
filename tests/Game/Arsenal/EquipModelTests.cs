using Xunit;
using static EquipModel;

public sealed class EquipModelTests
{
    static EquipModel Equipment => App.ModelManager.GetModel<EquipModel>();

    [Fact]
    public void ALevelUpShowsWhenItsPromiseResolves()
    {
        using var player = new SignedIn(veteran: true);
        var gun = Equipment.Equips.Values.First(e => e.type == EquipType.Weapon && e.state.Has(EquipState.CanLevelUp));
        int level = gun.equipLevel, total = Equipment.EquipLevelTotal(), shown = 0;
        player.Do(Equipment.SendLevelUpWeapon(gun.equipSid).Then(_ => { shown = gun.equipLevel; }));
        Assert.Equal((level + 1, level, total + 1), (shown, Equipment.LevelUpingEquip!.equipLevel, Equipment.EquipLevelTotal()));
    }

    /// <summary>An upgrade needs the player's level first, and then everything that it costs.</summary>
    [Fact]
    public void WhatIsMissingForTheNextLevel()
    {
        using var player = new SignedIn(veteran: false);
        Assert.All(Equipment.Equips.Values, e => Assert.False(e.state.Has(EquipState.CanLevelUp)));
        var gun = Equipment.Equips.Values.First(e => e.type == EquipType.Weapon && e.resNeedList.Count > 0);
        var resources = App.GameDataManager.GetInfo<ResourceInfo>().ServerInfo.resource!;
        foreach (var line in gun.resNeedList) resources[line.serverId] = line.needCount;
        App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel = 30;
        Equipment.RefreshOneEquip(gun);
        Assert.Equal((int)EquipState.CanLevelUp, gun.state.Status);
        resources[gun.levelUpProgress.serverId]--;
        Equipment.RefreshOneEquip(gun);
        Assert.Equal((int)EquipState.NeedExp, gun.state.Status);
    }
}
