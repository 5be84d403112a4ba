using Xunit;

/// <summary>Tests a new player's guides with the game's own tables and a server that remembers them.</summary>
public sealed class GuideTests : IDisposable
{
    const string FirstPage = "BattleEnteringUI";

    readonly SignedIn _player = new(veteran: false);
    int _locks;

    public GuideTests()
    {
        App.EventManager.Add("Gb:UIClickDisable", _ => _locks++);
        App.EventManager.Add("Gb:UIClickEnable", _ => _locks--);
        App.GuideManager.Init();
    }

    public void Dispose() => _player.Dispose();

    void Fire(string what, string page)
    {
        App.EventManager.Fire(what, page);
        _player.Game.Host.Step();
    }

    static bool IsDone(int guide) => App.GameDataManager.GetInfo<GuideInfo>().FinishGuide(guide);

    [Fact]
    public void AGuideThatWasSkippedIsDoneAndTheNextOneFollows()
    {
        Fire("Gb:GuideBOpenPage", FirstPage);
        Assert.Equal((true, 1), (App.GuideManager.HadGuideRunning, _locks));
        Fire("Gb:GuideOpenPage", FirstPage);
        Assert.Equal(0, _locks);
        App.GuideManager.SkipGuide();
        Assert.True(IsDone(5401001));
        _player.Game.Wait(() => !UserStorage.HadKey("5401001"));   // until the server knows that the guide is done

        Fire("Gb:GuideOpenPage", "MainUI");
        Assert.False(App.GuideManager.HadGuideRunning);
        Fire("Gb:GuideBOpenPage", FirstPage);
        Assert.True(App.GuideManager.HadGuideRunning);
        Fire("Gb:GuideOpenPage", FirstPage);
        App.GuideManager.SkipGuide();
        Assert.True(IsDone(5401002));
    }

    /// <summary>
    /// A player who has outgrown all guides must be able to press buttons after a few answers. On a slow line the lobby was covered until the server
    /// knew of each guide.
    /// </summary>
    [Fact]
    public void OtherRequestsDontWaitUntilAllFinishedGuidesAreReported()
    {
        App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel = 30;
        _ = new GuideManager();
        _player.Do(App.GameHttpManager.GetShopInfo());
        Assert.InRange(_player.Game.Log.Split("Before Send  user_saveGuide").Length, 2, 3);
        _player.Game.Wait(() => !UserStorage.HadKey("5401019"));
    }

    /// <summary>
    /// After a skipped guide the next one must wait for its own page. If it began at once, it would lock the screen and find nothing to point at.
    /// </summary>
    [Fact]
    public void WhatFollowsASkippedGuideWaitsForItsOwnPage()
    {
        App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel = 2;
        Fire("Gb:GuideBOpenPage", "MainUI_Home");
        Fire("Gb:GuideOpenPage", "MainUI_Home");
        App.GuideManager.SkipGuide();
        Fire("Gb:GuideOpenPage", "MainUI_Home");
        Assert.False(App.GuideManager.HadGuideRunning);
        Fire("Gb:GuideOpenSubView", "SubViewGearSkill");
        Assert.True(App.GuideManager.HadGuideRunning);
    }

    [Fact]
    public void APageThatDoesntOpenLeavesNoLock()
    {
        Fire("Gb:GuideBOpenPage", FirstPage);
        Fire("Gb:GuideBClosePage", "MainMatchUI");
        Assert.Equal((true, 1), (App.GuideManager.HadGuideRunning, _locks));
        Fire("Gb:GuideBClosePage", FirstPage);
        Assert.Equal((false, 0), (App.GuideManager.HadGuideRunning, _locks));
        Fire("Gb:GuideBOpenPage", FirstPage);
        Assert.True(App.GuideManager.HadGuideRunning);
    }

    [Fact]
    public void AGuideWhoseMomentDoesntComeLetsGoAndTriesAgain()
    {
        App.EventManager.Fire("Gb:GuideTriggerEvents", "FirstBombWarn");
        _player.Game.Host.Step();
        _player.Game.Host.Step();
        Assert.Equal((true, 0), (App.GuideManager.HadGuideRunning, _locks));
        Fire("Gb:GuideBClosePage", "BattleMainUI");   // the fight ends without a bomb
        Assert.False(App.GuideManager.HadGuideRunning);
        App.EventManager.Fire("Gb:GuideTriggerEvents", "FirstBombWarn");
        Assert.True(App.GuideManager.HadGuideRunning);
    }

    /// <summary>If the game has put a skill into the player's set by itself, the guide that tells him to do so must count as done.</summary>
    [Fact]
    public void NobodyIsToldToTakeASkillAlongThatIsInHisSet()
    {
        const int takeAlong = 5401006;
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        (user.userLevel, user.propSidList) = (2, [new(), null, null]);
        Fire("Gb:GuideOpenSubView", "SubViewGearSkill");
        Assert.Equal((false, true), (App.GuideManager.HadGuideRunning, IsDone(takeAlong)));
    }

    /// <summary>
    /// The guide to the guns ends at the button that takes the coins. So it must wait until the player has them. If he was there before, it must not come,
    /// and not keep the next one from coming either.
    /// </summary>
    [Theory]
    [InlineData(119, 1, "5401021")]
    [InlineData(120, 1, "5401009")]
    [InlineData(900, 2, "5401020")]
    public void TheGuideToTheGunsComesWhenTheFirstUpgradeCanBePaid(int coins, int gunLevel, string guide)
    {
        const int magpie = 1001001, manuals = 2007001;
        var data = App.GameDataManager;
        data.GetInfo<UserInfo>().ServerInfo.userLevel = 3;
        data.GetInfo<WeaponListInfo>().ServerInfo.weapons![magpie].weaponLevel = gunLevel;
        data.GetInfo<ResourceInfo>().SetOwnCount(ItemIds.COIN, coins);
        data.GetInfo<ResourceInfo>().SetOwnCount(manuals, 40);
        App.ModelManager.GetModel<EquipModel>().Refresh();
        Assert.Equal(guide, App.GuideManager.GetGuideDataByScene("MainUI_Home", "")?.userGuideConfig.serverId);
    }

    [Fact]
    public void AStepThatWasPassedOverLetsTheGuideGoOn()
    {
        static GuideStepData Step(string kind, string skipScene = "") =>
            new() { userGuideStepConfig = new() { serverId = kind, stepTriggerEnum = kind, skipScene = skipScene } };
        Fire("Gb:GuideOpenPage", FirstPage);
        App.GuideManager.TriggerGuide(new()
        {
            userGuideConfig = App.GuideManager.GetUserGuide("5401001")!,
            steps = [Step("ToGearPage", FirstPage), Step("MainSetUpUI", FirstPage), Step("PVPFightFinished")],
        }, force: true);
        _player.Game.Host.Step();
        Fire("Gb:GuideOpenPage", "MainUI_Home");
        Assert.True(App.GuideManager.HadGuideRunning);
        Fire("Gb:GuideBClosePage", "MainSetUpUI");
        Assert.True(App.GuideManager.HadGuideRunning);
        Fire("Battle:FightEndWithAi", "");
        Assert.Equal((false, true), (App.GuideManager.HadGuideRunning, IsDone(5401001)));
    }

    /// <summary>
    /// After the fifth victory a guide waits for the end of the next duel. If the player leaves that duel, or fights it against a person, the guide
    /// waits for another one.
    /// </summary>
    [Fact]
    public void AGuideCanWaitForTheEndOfADuel()
    {
        const int duel = 5401018;
        App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpWinCnt = 4;
        Fire("Gb:GuideTriggerEvents", "PVP_Fight_Start");
        Assert.False(App.GuideManager.HadGuideRunning);
        foreach (string end in new[] { "Gb:GuideBOpenPage", "Battle:FightEndWithAi" })
        {
            App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpWinCnt++;
            Fire("Gb:GuideTriggerEvents", "PVP_Fight_Start");
            _player.Game.Host.Step();
            Assert.True(App.GuideManager.HadGuideRunning);
            Fire(end, "MainUI");
            Assert.Equal((false, end == "Battle:FightEndWithAi"), (App.GuideManager.HadGuideRunning, IsDone(duel)));
        }
    }
}
