using Engine;
using Xunit;

public sealed class SidePageTests
{
    /// <summary>When one page without room for the avatar follows another, the avatar must not be seen for a single frame.</summary>
    [Fact]
    public void TheAvatarShowsOnlyWhereHeHasAPlace()
    {
        using var game = new PlayedGame();
        var figure = SceneObject.FindComponents<PlayerDressUpComp>().First();
        float Value(string name) => figure.GetMaterialPropertyBlocks(figure.GetComponent<SkeletonRenderer>()!.Materials[0].Name, 0).GetFloat(name);
        float Seen() => Value("_Alpha");
        game.Run.Wait(() => Seen() >= 1);
        game.Click("TabGear");
        game.WaitFor("PullOutBottomBtn");
        Assert.Equal(0, Seen());
        foreach (string tab in new[] { "TabShop", "TabGear" })
        {
            FakePointer.Down(tab);
            game.Play(0.1f);
            FakePointer.Up();
            for (int i = 0; i < 60; i++)
            {
                game.Play(1 / 60f);
                Assert.Equal(0, Seen());
            }
            game.WaitFor("PullOutBottomBtn");
        }
        game.Click("TabDress");
        game.Run.Wait(() => Seen() >= 1);
        game.Play(0.1f);
        Assert.Equal(0, Value("_OverlayColor"));   // in the avatar's own colours
    }

    /// <summary>
    /// The home tab must not light up when the player changes between two other tabs, and the season's rows must have their texts as soon as they are
    /// seen.
    /// </summary>
    [Fact]
    public void NothingFlashesUpWhenPagesChange()
    {
        using var game = new PlayedGame();
        void EachPictureAfter(string button, Action look)
        {
            FakePointer.Down(button);
            game.Play(0.1f);
            FakePointer.Up();
            for (int i = 0; i < 40; i++)
            {
                game.Play(1 / 60f);
                look();
            }
        }
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        var light = SceneObject.Find("TabHome")!.Transform.Find("Lit")!.Object.GetComponent<CanvasGroup>()!;
        EachPictureAfter("TabGear", () => Assert.Equal(0, light.Alpha));
        game.WaitFor("PullOutBottomBtn");
        game.Click("TabHome");
        game.Click("RankBtn");
        game.WaitFor("RankIconBtn");
        int rows = 0;
        EachPictureAfter("RankIconBtn", () =>
        {
            foreach (var row in SceneObject.FindComponents<ReputationLevelListItem>())
            {
                Assert.NotEqual("", row.m_Name.Text);
                rows++;
            }
        });
        Assert.NotEqual(0, rows);
    }

    /// <summary>
    /// A toast such as "Opens at level 6" must go when another page comes, because it would cover the first task, or the mirror in the wardrobe.
    /// </summary>
    [Fact]
    public void AToastStaysOnThePageThatItIsAbout()
    {
        using var game = new PlayedGame();
        foreach (string way in new[] { "TaskBtn", "TabDress" })
        {
            game.WaitFor(way);
            App.GameUIManager.ShowToast("Opens at level 6.");
            game.Click(way);
            Assert.False(App.GameUIManager.ShowsToast);
            if (way == "TaskBtn") game.Click("BtnQuit");
        }
    }

    /// <summary>
    /// In the wardrobe the avatar must follow when the window changes its size. Otherwise he would hang in the air or stand behind the clothes.
    /// </summary>
    [Fact]
    public void InTheWardrobeTheAvatarFollowsTheWindow()
    {
        using var game = new PlayedGame();
        var figure = SceneObject.FindComponents<PlayerDressUpComp>().First().Transform;
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        game.Run.Host.Resize(400, 1000);
        game.Run.Wait(() => figure.Position == SceneObject.Find("DressPlace")!.Transform.Position);
    }

    /// <summary>
    /// While the player chooses his set, the avatar stands between the bars for health and ammunition, with his boots behind the page. Afterwards he
    /// is back in his place.
    /// </summary>
    [Fact]
    public void WhileHisSetIsChosenTheAvatarStandsBetweenItsNumbers()
    {
        using var game = new PlayedGame();
        var figure = SceneObject.FindComponents<PlayerDressUpComp>().First().Transform;
        var home = figure.Position;
        System.Numerics.Vector3 Place(string name) => SceneObject.Find(name)!.Transform.Position;
        game.Click("PropSetBtn");
        game.WaitFor("ConfirmBtn");
        game.Play(0.5f);
        Assert.InRange(figure.Position.X, Place("Health").X, Place("Ammo").X);
        Assert.True(figure.Position.Y < Place("Guns").Y);
        game.Click("ConfirmBtn");
        game.WaitFor("FightBtn");
        game.Run.Wait(() => figure.Position == home);
    }

    /// <summary>
    /// The guns of a list always have the same order, whichever is chosen. No other gun covers the chosen one while the list opens or closes.
    /// </summary>
    [Fact]
    public void GunsAreAlwaysListedInTheSameOrder()
    {
        using var game = new PlayedGame();
        game.Click("PropSetBtn");
        game.WaitFor("ConfirmBtn");
        game.Play(0.5f);
        var guns = SceneObject.FindComponents<BattlePrepareChooseGun>().Single();
        BattlePrepareWeaponCell[] Rows() => [.. SceneObject.FindComponents<BattlePrepareWeaponCell>().OrderBy(row => row.Rect.SiblingIndex)];
        void Tap(BattlePrepareWeaponCell row)
        {
            game.Tap(row.Object);
            for (int i = 0; i < 60; i++)
            {
                game.Play(1 / 60f);
                var chosen = Rows().Single(other => other.Sid == guns.ChoosingSid);
                Assert.All(Rows().Where(other => Math.Abs(other.Rect.AnchoredPosition.Y - chosen.Rect.AnchoredPosition.Y) < chosen.Rect.Height),
                    other => Assert.True(other.Rect.SiblingIndex <= chosen.Rect.SiblingIndex));
            }
        }
        List<string> Open()
        {
            Tap(Rows().Single());
            return [.. Rows().OrderByDescending(row => row.Rect.AnchoredPosition.Y).Select(row => row.Sid)];
        }
        var order = Open();
        Assert.True(order.Count > 1);
        Tap(Rows().First(row => row.Sid != guns.ChoosingSid));
        Assert.Equal(order, Open());
    }

    [Fact]
    public void TheSecondTapOnTheSameSpotFoldsTheGuns()
    {
        using var game = new PlayedGame();
        game.Click("PropSetBtn");
        game.WaitFor("ConfirmBtn");
        game.Play(0.5f);
        var guns = SceneObject.FindComponents<BattlePrepareChooseGun>().Single();
        string chosen = guns.ChoosingSid;
        var spot = FakePointer.PlaceOf(SceneObject.FindComponents<BattlePrepareWeaponCell>().Single().Object)!.Value;
        foreach (bool open in (bool[])[true, false])
        {
            game.Tap(spot);
            game.Play(1);
            Assert.Equal((open, chosen), (guns.IsChoosing, guns.ChoosingSid));
        }
    }

    /// <summary>
    /// When the empty places of a set are filled, the skills that the player has put into it stay. The page stays open to show the filled set.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1100006)]
    public void EmptyPlacesAreOfferedToBeFilledBeforeASetIsTaken(int packed)
    {
        using var game = new PlayedGame();
        game.ComeBack($$"""{ "droneSets": [[0, 0, 0, 0], [], [], [], []], "skillSets": [[0, {{packed}}, 0], [], [], [], []] }""");
        game.Click("PropSetBtn");
        game.Click("ConfirmBtn");
        game.Click("BtnYes2");
        game.Run.Wait(() => SceneObject.FindComponents<MainSetUpSlot>().All(place => place.Data != null));
        var skills = SceneObject.FindComponents<MainSetUpProp>().ConvertAll(place => ((ServerPropInfo)place.Data!).propId);
        Assert.Equal(3, skills.Distinct().Count());
        if (packed != 0) Assert.Equal(packed, skills[1]);
        game.Click("ConfirmBtn");
        game.WaitFor("FightBtn");
    }

    [Fact]
    public void SetsThatANewLevelOpensAreFilledAtOnce()
    {
        using var game = new PlayedGame();
        game.ComeBack("""{ "user": { "userLevel": 7 }, "resources": { "2001003": 5000 } }""");
        game.Run.Wait(() => App.GameDataManager.GetInfo<UserInfo>().ServerInfo?.userLevel >= 8);
        GearSetUp? set = null;
        App.ModelManager.GetModel<GearModel>().GetSetUpByIndex(found => set = found, 1);
        game.Run.Wait(() => set != null);
        Assert.False(set!.IsEmpty);
    }

    /// <summary>
    /// The screen in the lobby's room must be lit whenever the player is home. It's dark while another page covers the lobby, and it misses the event
    /// that lights it if that page hides the whole room.
    /// </summary>
    [Fact]
    public void TheScreenInTheRoomIsLitWheneverThePlayerIsHome()
    {
        using var game = new PlayedGame();
        var screen = SceneObject.FindComponents<MainScreen>().Single();
        foreach (string way in (string[])["PropSetBtn ConfirmBtn", "PvEBtn BtnBack", "TabGear TabHome", "TabShop TabHome"])
        {
            foreach (string name in way.Split(' '))
            {
                game.Click(name);
                game.Play(1);
            }
            game.WaitFor("FightBtn");
            game.Run.Wait(() => screen.m_Off.Color.A == 0, 3);
        }
    }

    /// <summary>All buttons of the lobby must be in reach, in a low and wide window as well as in a very high one.</summary>
    [Theory]
    [InlineData(720, 960)]
    [InlineData(540, 1260)]
    public void EverythingInTheLobbyIsInReachInEveryFormat(int width, int height)
    {
        using var game = new PlayedGame(width: width, height: height);
        game.Run.Wait(() => new[]
        {
            "FightBtn", "BrawlBtn", "PropSetBtn", "RankBtn", "Infos", "Coins", "Diamonds", "TaskBtn", "PvEBtn", "SettingBtn", "FeedbackBtn",
            "TabShop", "TabEquip", "TabHome", "TabDress", "TabGear",
        }.All(name => FakePointer.Find(name) != null));
    }

    /// <summary>
    /// The shop waits a moment for new shelves. If the player presses another tab meanwhile, the shop must not open over that page.
    /// </summary>
    [Fact]
    public void TheShopDoesntFollowWhoIsElsewhere()
    {
        using var game = new PlayedGame();
        game.Run.Host.SetPaused(true);
        game.Run.Host.Sleep(86_400);
        game.Run.Host.SetPaused(false);
        Thread.Sleep(200);
        game.Play(1);
        var lobby = SceneObject.FindComponents<MainUISubView>().Single();
        lobby.StartRoutine(lobby.Pull(MainUISubView.MainUIType.Shop));
        lobby.StartRoutine(lobby.Pull(MainUISubView.MainUIType.Equip));
        Thread.Sleep(200);
        game.Play(3);
        game.Click("TabHome");
        game.WaitFor("FightBtn", 5);
    }

    /// <summary>
    /// A page whose tab is pressed while it leaves must come back. If only the tab were chosen, there would be two wide tabs, and the last tab would
    /// lie beyond the screen's edge.
    /// </summary>
    [Fact]
    public void APageComesBackToWhoPressesItsTabWhileItLeaves()
    {
        using var game = new PlayedGame();
        game.Click("TabEquip");
        game.WaitFor("PullOutBottomBtn");
        game.Click("TabHome");
        game.Click("TabEquip");
        game.Play(1);
        game.WaitFor("PullOutBottomBtn");
        Assert.Equal("TabEquip", SceneObject.FindComponents<MainButtonAnim>().Single(tab => tab.Selected).Object.Name);
    }

    /// <summary>A gun that is pressed while the page leaves must not be chosen, because the avatar would come home with it.</summary>
    [Fact]
    public void AGunThatIsPressedInLeavingStaysWhereItIs()
    {
        using var game = new PlayedGame();
        game.Click("TabEquip");
        game.WaitFor("PullOutBottomBtn");
        var dress = App.ModelManager.GetModel<DressModel>();
        int own = dress.OriginDressData.GetClothPart((int)ClothPartType.Weapon);
        foreach (var pressed in new[] { SceneObject.Find("TabHome")!, SceneObject.FindComponents<EquipUICell>().First(gun => !gun.m_InSet.ActiveSelf).Object })
        {
            FakePointer.Down(FakePointer.PlaceOf(pressed)!.Value);
            game.Play(0.04f);
            FakePointer.Up();
            game.Play(0.06f);
        }
        game.WaitFor("FightBtn");
        Assert.Equal(own, dress.OriginDressData.GetClothPart((int)ClothPartType.Weapon));
    }

    [Fact]
    public void GoodsThatArePressedWhileTheShopLeavesAreNotChosen()
    {
        using var game = new PlayedGame();
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        var goods = SceneObject.FindComponents<GoodSlot>().First().Object;
        int chosen = 0;
        App.EventManager.Add("ShopUI:GoodSelected", _ => chosen++);
        FakePointer.Down("TabHome");
        game.Play(0.04f);
        FakePointer.Up();
        while (goods.ActiveInHierarchy)
        {
            FakePointer.Down(FakePointer.PlaceOf(goods)!.Value);
            game.Run.Step();
            FakePointer.Up();
            game.Run.Step();
        }
        game.WaitFor("FightBtn");
        Assert.Equal(0, chosen);
    }

    /// <summary>
    /// Of two buttons that are pressed at once only one may work. If the shooting range opened over a page that is just coming, the avatar would be
    /// missing in the lobby afterwards.
    /// </summary>
    /// <param name="frames">How long each press lasts. 0 if the machine is so slow that both fall into one frame.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void OfTwoButtonsPressedAtOnceOneIsHeard(int frames)
    {
        using var game = new PlayedGame();
        game.WaitFor("PvEBtn");
        foreach (var button in new[] { "TabShop", "PvEBtn" }.Select(name => FakePointer.Find(name)!.Value).ToArray())
        {
            FakePointer.Down(button);
            game.Play(frames / 60f);
            FakePointer.Up();
            if (frames > 0) game.Run.Step();
        }
        game.Play(1);
        Assert.Empty(SceneObject.FindComponents<MainPrepareUI>());
    }

    /// <summary>Each click on the home tab asks the page to leave. It must go on leaving, and not begin anew.</summary>
    [Fact]
    public void WhoClicksTheHomeTabAgainAndAgainComesHome()
    {
        using var game = new PlayedGame();
        game.Click("TabEquip");
        game.WaitFor("PullOutBottomBtn");
        for (int i = 0; i < 6; i++) game.Press("TabHome");
        Assert.Empty(SceneObject.FindComponents<SidePageBase>());
    }

    /// <summary>The shop gives way to the page with the guns, and has gone while that page is leaving, too.</summary>
    [Fact]
    public void WhoHurriesThroughTwoPagesComesHome()
    {
        using var game = new PlayedGame();
        game.Click("TabShop");
        game.WaitFor("PullOutBottomBtn");
        foreach (string tab in new[] { "TabEquip", "TabHome" })
        {
            FakePointer.Down(tab);
            FakePointer.Up();
            game.Play(0.08f);
        }
        game.Play(1);
        Assert.Empty(SceneObject.FindComponents<SidePageBase>());
    }

    /// <summary>
    /// A page that is open already must not be announced again, because a guide would lock the screen and wait for the page to open.
    /// </summary>
    [Fact]
    public void ThePageThatIsOpenIsNotAnnouncedAgain()
    {
        using var game = new PlayedGame();
        game.Click("TabDress");
        game.WaitFor("PullOutBottomBtn");
        List<object?> announced = [];
        App.EventManager.Add("Gb:GuideBOpenPage", args => announced.Add(args[0]));
        game.Click("TabDress");
        game.Play(1);
        Assert.DoesNotContain("MainUI_Dress", announced);
        game.Click("TabGear");
        game.Play(1);
        Assert.Contains("MainUI_Gear", announced);
    }
}
