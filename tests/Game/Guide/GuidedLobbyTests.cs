using Engine;
using Xunit;

/// <summary>Tests the lobby's guides with players who follow them or do something else.</summary>
public sealed class GuidedLobbyTests : IDisposable
{
    const int ToTheDrones = 5401016, BetterDrone = 5401012, BetterGun = 5401009;

    readonly PlayedGame _game = new(veteran: false);

    public void Dispose() => _game.Dispose();

    /// <summary>Gives the player two drones of the same kind, and the coins to fuse them.</summary>
    void OwnDrones() => ComeBack("""
        { "user": { "userLevel": 5 }, "resources": { "2001001": 600 }, "prestige": { "stars": 5 },
          "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401009": 1, "5401020": 1, "5401011": 1, "5401012": 0, "5401016": 0 },
          "drones": { "5000001": { "droneId": 1100045, "droneLevelId": 5000001, "droneLevel": 1, "droneCount": 2 } } }
        """);

    /// <summary>
    /// Starts the game again with this progress. First waits until the server knows all finished guides. Otherwise the new game would report them
    /// again.
    /// </summary>
    void ComeBack(string progress)
    {
        _game.Run.Wait(() => !UserStorage.HadKey($"{ToTheDrones}") && !UserStorage.HadKey($"{BetterDrone}"));
        _game.ComeBack(progress);
    }

    void Follow(string names)
    {
        foreach (string name in names.Split(' ')) _game.Click(name);
    }

    static bool IsDone(int guide) => App.GameDataManager.GetInfo<GuideInfo>().FinishGuide(guide);

    [Fact]
    public void AGuideLeadsToADronesNextLevelAndHome()
    {
        OwnDrones();
        Follow("UpNode/TabGear UpNode/TabDrones UpNode/Item UpNode/BtnDetail");
        _game.WaitFor("UpNode/BtnFuse");
        Follow("UpNode/BtnFuse CloseBtn TabHome UpNode/PropSetBtn ConfirmBtn");
        _game.Run.Wait(() => IsDone(ToTheDrones) && IsDone(BetterDrone));
        Assert.Contains(5000002, App.GameDataManager.GetInfo<DroneListInfo>().ServerInfo.drones!.Keys);
    }

    [Fact]
    public void NobodyIsHeldUp()
    {
        foreach (string way in new[]
        {
            "UpNode/TabGear BtnSkip TabHome", "UpNode/TabGear UpNode/TabDrones BtnSkip TabShop TabHome",
            "UpNode/TabGear UpNode/TabDrones UpNode/Item UpNode/BtnDetail CloseBtn TabDress TabHome",
        })
        {
            OwnDrones();
            Follow(way);
            _game.WaitFor("FightBtn");
        }
        _game.StartDuel();
        Assert.Null(SceneObject.Find("UpNode/PropSetBtn"));
    }

    [Fact]
    public void WhoClosesTheGameInTheMiddleGoesOnWhereHeWas()
    {
        OwnDrones();
        Follow("UpNode/TabGear UpNode/TabDrones");
        _game.WaitFor("UpNode/Item");
        _game.Reopen(10);
        Follow("TabGear UpNode/Item UpNode/BtnDetail UpNode/BtnFuse");   // the gear page opens with the drones again
        Assert.Equal((true, false), (IsDone(ToTheDrones), IsDone(BetterDrone)));
    }

    /// <summary>
    /// The player closes the game when he has done what the guide leads to. At the next start only the guide's last words in the lobby must follow.
    /// </summary>
    [Fact]
    public void WhoClosesTheGameAfterHisFirstUpgradeIsntLedThereAgain()
    {
        ComeBack("""
            { "user": { "userLevel": 3 }, "resources": { "2001001": 240, "2007001": 10 },
              "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401017": 1, "5401018": 1 } }
            """);
        Follow("UpNode/TabEquip UpNode/Cell UpNode/BtnUpgrade");
        _game.Run.Wait(() => IsDone(BetterGun));
        _game.Reopen(10);
        _game.Run.Wait(() => SceneObject.FindComponents<TextDialog>().Any(), 20);
        Assert.Equal(App.LocalizeManager.GetText("guide_manuals"), SceneObject.FindComponents<TextDialog>().Single().m_Text.Text);
        _game.WaitFor("FightBtn");
        _game.Click("TaskBtn");
        _game.Play(0.1f);
        Assert.Empty(SceneObject.FindComponents<TextDialog>());   // the bubble would cover the page that opens
        Assert.Null(SceneObject.Find("UpNode/FightBtn"));
    }

    /// <summary>The guide must come before a player who always presses "Fight!" at once can begin the next duel. Otherwise he would never see it.</summary>
    [Fact]
    public void WhoIsInAHurryStillLearnsThatHisGunsCanGetBetter()
    {
        ComeBack("""
            { "user": { "userLevel": 3 }, "resources": { "2001001": 100, "2007001": 10 }, "fights": { "pvpCnt": 5, "pvpWinCnt": 5 },
              "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401017": 1, "5401018": 1, "5401021": 1 } }
            """);   // the coins for an upgrade come with the duel
        var fight = _game.StartDuel();
        _game.Shoot(() => fight.FightStatus != FightStatus.kFighting, 120);
        _game.Run.Wait(() =>
        {
            foreach (string button in (string[])["BtnClose", "Home/FightBtn"])
                if (FakePointer.Find(button) != null) _game.Press(button);
            return FakePointer.Find("UpNode/TabEquip") != null || SceneObject.FindComponents<MainMatchUI>().Any(page => page.IsShow);
        }, 60);
        Assert.NotNull(FakePointer.Find("UpNode/TabEquip"));
    }

    /// <summary>
    /// The player closes the set's page without a look at the guns, which the guide would show next. The guide must then free the screen soon.
    /// </summary>
    [Fact]
    public void AStepThatWaitsInVainLocksTheScreenOnlyForAMoment()
    {
        ComeBack("""{ "user": { "userLevel": 2 }, "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401021": 1 } }""");
        Follow("PropSetBtn ConfirmBtn BtnNo");
        _game.Run.Wait(() => !App.GuideManager.HadGuideRunning);
        Assert.True(IsDone(5401007));
        _game.WaitFor("FightBtn", 2);
    }

    /// <summary>A skipped guide still counts as running until the next page opens. The tip about a finished task doesn't wait for that.</summary>
    [Fact]
    public void WhoSkipsAGuideHearsWhatHeHasDone()
    {
        OwnDrones();
        _game.WaitFor("UpNode/TabGear");
        var tasks = App.ModelManager.GetModel<TaskModel>();
        tasks.NeedNoticeTasks.Add(tasks.NormalTasks[0]);
        App.EventManager.Fire("Task:NewCompleted");
        _game.Play(1);
        Assert.Empty(SceneObject.FindComponents<TaskTipView>());
        _game.Click("BtnSkip");
        _game.Run.Wait(() => SceneObject.FindComponents<TaskTipView>().Any());
    }

    /// <summary>While a guide shows the second set, its number is out of the row.</summary>
    [Fact]
    public void TheSetsKeepTheirNumbersWhenAGuideLeadsToOne()
    {
        ComeBack("""{ "user": { "userLevel": 8 }, "guides": { "5401016": 1 } }""");
        GearUI.CurrentGearPage = GearPage.Skill;
        _game.Click("TabGear");
        _game.Run.Wait(() => SceneObject.Find("UpNode")?.GetComponentInChildren<MainSetUpIndexItem>() != null);
        _game.Tap(SceneObject.Find("UpNode")!.GetComponentInChildren<MainSetUpIndexItem>()!.Object);
        _game.Run.Wait(() => SceneObject.Find("Sets")!.GetComponentsInChildren<MainSetUpIndexItem>().Count == 5);
        Assert.Equal(["1", "2", "3", "4", "5"], SceneObject.Find("Sets")!.GetComponentsInChildren<MainSetUpIndexItem>().Select(tab => tab.m_Label.Text));
    }

    /// <summary>Begins a guide that shows this button.</summary>
    static SceneObject PointAt(string name)
    {
        var button = SceneObject.Find(name)!;
        App.GuideManager.RegisterFlag("button", button);
        App.GuideManager.OpenGuideUI(new() { userGuideConfig = new() { serverId = "1" } },
            new() { userGuideStepConfig = new() { serverId = "2", stepType = GuideViewType.kClick, targetId = "button" } });
        return button;
    }

    /// <summary>
    /// A guide lifts the button that it shows out of the lobby. The button must come back, even if the window has become lower meanwhile. Otherwise
    /// the player couldn't fight any more.
    /// </summary>
    [Fact]
    public void AButtonThatAGuideShowsIsStillThereInALowerWindow()
    {
        _game.Run.Host.Resize(400, 1000);
        _game.WaitFor("FightBtn");
        PointAt("FightBtn");
        _game.WaitFor("UpNode/FightBtn");
        _game.Run.Host.Resize(1280, 720);
        _game.Play(0.5f);
        var light = FakePointer.PlaceOf(SceneObject.FindComponents<GuideMaskImage>().Single().Object)!.Value;
        Assert.InRange((light - FakePointer.Find("UpNode/FightBtn")!.Value).Length(), 0, 3);
        App.GuideManager.CloseGuideUI();
        _game.WaitFor("Home/FightBtn", 2);
    }

    /// <summary>A guide must end when a brawl's round begins, because the round locks the screen and hides the button that the guide shows.</summary>
    [Fact]
    public void AGuideDoesNotFollowThePlayerToAnotherPage()
    {
        App.GameUIManager.OpenUILock();
        PointAt("FightBtn").SetActive(false);
        App.GameUIManager.CloseUILock();
        _game.Play(1);
        Assert.Empty(SceneObject.FindComponents<GuideUI>());
        Assert.Equal("", App.GameUIManager.GetLastUITrack());
    }

    /// <summary>Each step of a guide replaces the one before on the open page.</summary>
    [Fact]
    public void StepsThatKeepThePageOpenFollowEachOther()
    {
        var guide = new GuideData { userGuideConfig = new TblUserGuide { serverId = "1" } };
        GuideStepData Say(string text, GuideViewType type) => new()
        {
            userGuideStepConfig = new() { serverId = text, stepType = type, textId = text, textSize = [400, 260], textPos = [0, 0], closeGuideUI = false },
        };
        string[] Said() => [.. SceneObject.FindComponents<TextDialog>().Select(bubble => bubble.m_Text.Text)];
        foreach (var (text, type) in new[]
        {
            ("guide_aim", GuideViewType.kExplain), ("guide_reload", GuideViewType.kScreenText), ("guide_dodge", GuideViewType.kScreenText),
            ("guide_heads", GuideViewType.kDialog),
        })
        {
            App.GuideManager.OpenGuideUI(guide, Say(text, type));
            _game.Run.Wait(() => Said() is [var said] && said == App.LocalizeManager.GetText(text));
        }
    }

    /// <summary>A guide's speech bubble closes between two sentences, and must open again for the second one.</summary>
    [Fact]
    public void WhatAGuideSaysNextIsSeenToo()
    {
        var bubble = App.GameResManager.GetInstGameObject(TextDialog.Path)!.GetComponent<TextDialog>()!;
        bubble.Transform.SetParent(App.GameUIManager.GuideLayer, keepWorld: false);
        bubble.Show();
        _game.Play(0.5f);
        bubble.Hide(bubble.Show);
        _game.Play(0.5f);
        Assert.Equal(1, bubble.GetComponent<CanvasGroup>()!.Alpha);
    }

    /// <summary>Small letters and the sign to go on belong to one sentence, not to the next one in the same speech bubble.</summary>
    [Fact]
    public void ASentenceLeavesNothingForTheNext()
    {
        var bubble = App.GameResManager.GetInstGameObject(TextDialog.Path)!.GetComponent<TextDialog>()!;
        bubble.Transform.SetParent(App.GameUIManager.GuideLayer, keepWorld: false);
        float full = bubble.m_Text.Size;
        foreach (bool isFirst in (bool[])[true, false])
        {
            bubble.SetMessage(new TblUserGuideStep
            {
                serverId = "1", textId = "guide_aim", textSize = [300, isFirst ? 60 : 300], tipInfo = [isFirst ? 2 : 1, 100],
            });
            bubble.Show();
            _game.Play(0.5f);
            Assert.Equal((isFirst, isFirst), (bubble.m_Text.Size < full, bubble.m_NextHit.Object.ActiveSelf));
        }
    }
}
