using Xunit;
using static DressModel;

/// <summary>Tests how the outfit gets from the device to the server, and the lists of the wardrobe.</summary>
public sealed class OutfitTests : IDisposable
{
    const int Top = 2811001;

    readonly SignedIn _player = new(veteran: true);

    public void Dispose() => _player.Dispose();

    /// <summary>Makes a new model, as each start of the game does.</summary>
    static DressModel NewModel()
    {
        var model = new DressModel();
        model.InitData();
        return model;
    }

    void Seconds(float seconds) => _player.Game.Host.StepUntil(() => false, seconds);

    [Fact]
    public void AnOutfitReachesTheServerEvenIfTheGameEndedBeforeItWasSent()
    {
        var first = NewModel();
        first.PutOnClothPart(Top);
        first.AfterDressUp();

        var afterRestart = NewModel();
        Assert.Equal((Top, true), (afterRestart.OriginDressData.GetClothPart((int)ClothPartType.Tops), afterRestart.LocalStorage.HasUnsavedParts));
        Seconds(4);
        Assert.True(afterRestart.LocalStorage.HasUnsavedParts);
        Seconds(2);
        Assert.False(afterRestart.LocalStorage.HasUnsavedParts);
        _player.Do(App.GameHttpManager.Login());
        Assert.Contains(Top, App.GameDataManager.GetInfo<UserInfo>().ServerInfo.clothpart!);
    }

    /// <summary>The outfit on the device is older than the look that an upgrade has brought, and must not replace it.</summary>
    [Fact]
    public void AGunKeepsItsNewLookAfterARestart()
    {
        const int gun = 1001001;
        static int Look() => App.GameDataManager.GetInfo<WeaponListInfo>().GetOne(gun)!.skin;
        App.GameDataManager.GetInfo<UserInfo>().ServerInfo.weaponId = gun;
        _player.Do(App.GameHttpManager.WeaponChoose(gun));
        NewModel().AfterDressUp();
        Seconds(6);
        int before = Look();
        for (int level = 7; level <= 8; level++) _player.Do(App.GameHttpManager.WeaponLevelUp(gun));
        int upgraded = Look();
        Assert.NotEqual(before, upgraded);

        NewModel();
        Seconds(6);
        _player.Do(App.GameHttpManager.Login());
        Assert.Equal(upgraded, Look());
    }

    [Fact]
    public void WhatWasSeenIsNoLongerNew()
    {
        var model = NewModel();
        int before = model.ClothNewCount, item = model.GroupDatas.SelectMany(group => group.ClothTabs).SelectMany(tab => tab.PartCells)
            .First(cell => cell.clothInfo?.state == ServerClothInfo.State.New).ServerId;
        model.ReadNewClothPart([item]);
        model.RefreshClothGroupData();
        Assert.Equal(before - 1, model.ClothNewCount);
        Seconds(6);
        _player.Game.Wait(() => model.LocalStorage.ReadNewClothPartSids.Count == 0);
        _player.Do(App.GameHttpManager.Login());
        Assert.Equal(ServerClothInfo.State.Read, App.GameDataManager.GetInfo<ClothListInfo>().GetClothPart(item)!.state);
    }

    [Fact]
    public void NewOnesStandFirstAndLockedOnesLast()
    {
        ClothPartCellData Cell(int id, int rarity, ServerClothInfo.State? state) =>
            new() { ServerId = id, clothPartConf = new() { rarity = rarity }, clothInfo = state is { } known ? new() { state = known } : null };
        var tab = new ClothTabCellData
        {
            PartCells = [Cell(5, 2, ServerClothInfo.State.New), Cell(7, 3, ServerClothInfo.State.Read), Cell(1, 4, null),
                Cell(3, 2, ServerClothInfo.State.New)],
        };
        tab.Refresh();
        Assert.Equal([3, 5, 7, 1], tab.PartCells.Select(cell => cell.ServerId));
        Assert.Equal((3, 2), (tab.OwnCount, tab.NewCount));
        var stored = new LocalStorageData { ClothGroupTabStates = [0] };
        stored.SetGroupTabState(3, 0);
        Assert.Equal([0, 1, 0], stored.ClothGroupTabStates);
    }
}
