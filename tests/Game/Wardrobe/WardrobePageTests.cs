using Engine;
using Xunit;
using static DressModel;

public sealed class WardrobePageTests
{
    /// <summary>
    /// The pieces of an outfit that the player puts on must no longer count as new. They are in other tabs, which he may never open.
    /// </summary>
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
        foreach (var piece in Pieces()) piece.clothInfo!.state = ServerClothInfo.State.New;
        model.RefreshClothGroupData();

        int before = model.ClothNewCount;
        outfit.SetSelect(true);
        App.EventManager.Fire("DressUI:OnBtnClothCell", outfit);
        Assert.All(Pieces(), piece => Assert.Equal(ServerClothInfo.State.Read, piece.clothInfo!.state));
        Assert.True(model.ClothNewCount <= before - Pieces().Length);
        Assert.Equal(model.ClothNewCount, model.GroupDatas.SelectMany(group => group.ClothTabs).Sum(tab => tab.NewCount));
    }

    [Fact]
    public void WhatIsWornStaysMarkedWhileThePlayerLooksAtWhatHeLacks()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        App.EventManager.Fire("DressUI:OnBtnClothTab",
            SceneObject.FindComponents<DressUIClothTabCell>().Single(tab => tab.Data.PartType == (int)ClothPartType.Tops));
        DressUIClothPartCell[] items = [.. SceneObject.FindComponents<DressUIClothPartCell>()];
        DressUIClothPartCell Worn() => items.Single(item => item.m_Worn.ActiveSelf);
        DressUIClothPartCell Chosen() => items.Single(item => item.m_Chosen.ActiveSelf);
        void Tap(DressUIClothPartCell item)
        {
            item.SetSelect(!item.Data.isOn);
            App.EventManager.Fire("DressUI:OnBtnClothCell", item);
        }

        var (before, wish, other) = (Worn(), items.First(item => item.Data.clothInfo == null), items.First(item => item.Data.clothInfo != null && !item.Data.isOn));
        Assert.Same(before, Chosen());
        Tap(wish);
        Assert.Same(before, Worn());
        Assert.Same(wish, Chosen());
        Assert.True(App.GameUIManager.ShowsToast);
        int tops = (int)ClothPartType.Tops;
        Assert.Equal(before.Data.ServerId, App.ModelManager.GetModel<DressModel>().OriginDressData.GetClothPart(tops));
        Assert.Equal(wish.Data.ServerId, SceneObject.FindComponents<DressMirror>().Single().Reflected!.PlayerDressUpData.GetClothPart(tops));
        Tap(other);
        Assert.Same(other, Worn());
        Assert.Same(other, Chosen());
        Assert.False(App.GameUIManager.ShowsToast);   // the toast was about the other item
    }

    /// <summary>A click on what he wears takes it off again. Many people double-click, and mean one click.</summary>
    [Fact]
    public void ADoubleClickPutsAPieceOn()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        App.EventManager.Fire("DressUI:OnBtnClothTab",
            SceneObject.FindComponents<DressUIClothTabCell>().Single(tab => tab.Data.PartType == (int)ClothPartType.Hat));
        game.Play(1);
        var hat = SceneObject.FindComponents<DressUIClothPartCell>().First(item => item.Data is { clothInfo: not null, isOn: false });
        var place = FakePointer.PlaceOf(hat.Object)!.Value;
        for (int i = 0; i < 2; i++) game.Tap(place);
        Assert.Equal(hat.Data.ServerId, App.ModelManager.GetModel<DressModel>().OriginDressData.GetClothPart((int)ClothPartType.Hat));
    }

    [Fact]
    public void AnOutfitStaysOnWhileThePlayerLooksAtWhatHeLacksAndBack()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        var dress = App.ModelManager.GetModel<DressModel>().OriginDressData;
        void Open(ClothPartType kind) => App.EventManager.Fire("DressUI:OnBtnClothTab",
            SceneObject.FindComponents<DressUIClothTabCell>().Single(tab => tab.Data.PartType == (int)kind));
        void Tap(Func<ClothPartCellData, bool> which)
        {
            var item = SceneObject.FindComponents<DressUIClothPartCell>().First(item => which(item.Data));
            item.SetSelect(!item.Data.isOn);
            App.EventManager.Fire("DressUI:OnBtnClothCell", item);
        }

        Open(ClothPartType.Set);
        Tap(item => item.clothInfo != null);
        var (outfit, worn) = (dress.SetId, dress.PartSids.ToArray());
        Open(ClothPartType.Tops);
        Tap(item => item.clothInfo == null);
        Tap(item => worn.Contains(item.ServerId));
        Assert.Equal(outfit, dress.SetId);
        Assert.Equal(worn, dress.PartSids);
        Tap(item => item.clothInfo != null && !worn.Contains(item.ServerId));
        Assert.Equal(-1, dress.SetId);
    }

    [Fact]
    public void AChosenTabComesWhollyIntoView()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        var list = SceneObject.FindComponents<DressUI>().Single().m_ScrollGroup;
        bool IsWhole(DressUIClothTabCell tab)
        {
            float Height(float y) => list.Rect.ToLocal(tab.Rect.ToWorld(new(0, y, 0))).Y;
            return Height(tab.Rect.Area.Y) >= list.Rect.Area.Y && Height(tab.Rect.Area.Top) <= list.Rect.Area.Top;
        }
        DressUIClothTabCell[] tabs = [.. SceneObject.FindComponents<DressUIClothTabCell>()];
        Assert.Contains(tabs, tab => !IsWhole(tab));
        foreach (var tab in tabs.Concat(tabs.Reverse()))
        {
            App.EventManager.Fire("DressUI:OnBtnClothTab", tab);
            game.Play(0.5f);
            Assert.True(IsWhole(tab), tab.Data.PartType.ToString(System.Globalization.CultureInfo.InvariantCulture));
        }
    }

    [Fact]
    public void ThePageOpensOnceOnWhatHasJustBeenBoughtAndLetsHimTryIt()
    {
        using var game = new PlayedGame();
        var model = App.ModelManager.GetModel<DressModel>();
        var (own, bought) = (model.OriginDressData.GetClothPart((int)ClothPartType.Shoes), model.GroupDatas.SelectMany(group => group.ClothTabs)
            .Single(tab => tab.PartType == (int)ClothPartType.Shoes).PartCells.First(cell => cell is { clothInfo: not null, isOn: false }));
        void Open()
        {
            game.Click("TabDress");
            game.WaitFor("PullOutBottomBtn");
        }
        bool Beckons() => SceneObject.FindComponents<DressUIClothPartCell>().Any(item => item.m_TryMe.ActiveInHierarchy && item.Data == bought);
        int InMirror() => SceneObject.FindComponents<DressMirror>().Single().Reflected!.PlayerDressUpData.GetClothPart((int)ClothPartType.Shoes);

        model.ObtainNewCloth(bought.ServerId);
        Open();
        Assert.Equal((true, bought.ServerId), (Beckons(), InMirror()));
        Assert.DoesNotContain(SceneObject.FindComponents<DressUIClothPartCell>(), item => item.m_Chosen.ActiveSelf);
        Assert.Equal(own, model.OriginDressData.GetClothPart((int)ClothPartType.Shoes));
        game.Click("PullOutBottomBtn");
        game.WaitFor("FightBtn");
        Open();
        Assert.Equal((false, own), (Beckons(), InMirror()));
    }

    [Fact]
    public void TheSetsButtonShowsTheGunInItsNewLook()
    {
        using var game = new PlayedGame();
        var shown = SceneObject.FindComponents<MainGearSetBtn>().Single().m_Gun;
        int before = App.ModelManager.GetModel<DressModel>().OriginDressData.GetClothPart((int)ClothPartType.Weapon);
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        App.EventManager.Fire("DressUI:OnBtnClothTab",
            SceneObject.FindComponents<DressUIClothTabCell>().Single(tab => tab.Data.PartCells.Exists(cell => cell.ServerId == before)));
        var look = SceneObject.FindComponents<DressUIClothPartCell>().First(item => item.Data is { clothInfo: not null, isOn: false });
        look.SetSelect(true);
        App.EventManager.Fire("DressUI:OnBtnClothCell", look);
        game.Click("TabHome");
        game.WaitFor("FightBtn");
        Assert.Equal(App.GameResManager.GetRes<Sprite>(GameEnum.GetGunPath(look.Data.ServerId)), shown.Sprite);
    }

    [Fact]
    public void TheMirrorHasAStanceForEveryPiece()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        var mirror = SceneObject.FindComponents<DressMirror>().Single();
        foreach (var item in App.ModelManager.GetModel<DressModel>().GroupDatas.SelectMany(group => group.ClothTabs).SelectMany(tab => tab.PartCells))
        {
            mirror.Show(item);
            Assert.True(mirror.m_Figure.SkeletonAnimation.Player.Current(0) != null, item.ServerId.ToString(System.Globalization.CultureInfo.InvariantCulture));
        }
    }

    [Fact]
    public void APageThatOpensOnAGunsLooksHandsHimThatGun()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        int own = InHand();
        App.EventManager.Fire("DressUI:OnBtnClothTab", SceneObject.FindComponents<DressUIClothTabCell>()
            .First(tab => tab.Data.GroupType == GroupType.Gun && tab.Data.PartCells.TrueForAll(look => look.ServerId != own)));
        int shown = InHand();
        Assert.NotEqual(own, shown);
        game.Click("PullOutBottomBtn");
        game.WaitFor("FightBtn");
        Assert.Equal(own, InHand());
        game.Reopen(secondsLater: 10);
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        Assert.Equal(shown, InHand());

        static int InHand() => App.ModelManager.GetModel<DressModel>().OriginDressData.GetClothPart((int)ClothPartType.Weapon);
    }

    /// <summary>
    /// If the server is away when the wardrobe closes, it must still get the new look of a gun later, although the avatar holds the player's own gun
    /// again by then.
    /// </summary>
    [Fact]
    public void ANewLookOfAnotherGunWaitsForTheServer()
    {
        using var game = new PlayedGame();
        var model = App.ModelManager.GetModel<DressModel>();
        int held = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.weaponId;
        static int GunOf(ClothPartCellData look) => int.Parse(App.GameConfigExt.GetWeaponConfByClothSubType(look.PartType)!.serverId);
        var look = model.GroupDatas.Single(group => group.Type == GroupType.Gun).ClothTabs.SelectMany(tab => tab.PartCells)
            .First(look => look.clothInfo != null && !look.isOn && GunOf(look) != held);
        game.StopServers();
        model.PutOnClothPart(look.ServerId);
        model.AfterDressUp();
        model.TakeBackOwnGun();
        model.SendClothChoose();
        game.Run.Wait(() => model.LocalStorage.HasUnsavedParts);   // the request has failed
        game.Run.Errors.Clear();
        game.StartServers();
        game.Reopen(secondsLater: 10);
        game.WaitFor("FightBtn");
        Assert.Equal(look.ServerId, App.ModelManager.GetModel<DressModel>().GetWeaponClothPartId(GunOf(look)));
    }
}
