using Xunit;

/// <summary>A new player's guides, with the game's own tables and a server that remembers them.</summary>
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
        _player.Game.Wait(() => !UserStorage.HadKey("5401001"));   // the server knows it now

        Fire("Gb:GuideOpenPage", "MainUI");
        Assert.False(App.GuideManager.HadGuideRunning);
        Fire("Gb:GuideBOpenPage", FirstPage);
        Assert.True(App.GuideManager.HadGuideRunning);
        Fire("Gb:GuideOpenPage", FirstPage);
        App.GuideManager.SkipGuide();
        Assert.True(IsDone(5401002));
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
        Fire("Gb:GuideBClosePage", "BattleMainUI");   // no bomb in this fight
        Assert.False(App.GuideManager.HadGuideRunning);
        App.EventManager.Fire("Gb:GuideTriggerEvents", "FirstBombWarn");
        Assert.True(App.GuideManager.HadGuideRunning);
    }

    [Fact]
    public void AStepThatLocksTheScreenAndWaitsInVainUnlocksIt()
    {
        App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel = 3;
        Fire("Gb:GuideBOpenPage", "MainUI_Equip");
        Fire("Gb:GuideOpenPage", "MainUI_Equip");
        _player.Game.Wait(() => _locks == 0);
        Fire("Gb:GuideFinishStep", "5402011");   // a tap on the gun, but no panel appears
        Assert.Equal(1, _locks);
        _player.Game.Wait(() => _locks == 0);
        Assert.True(IsDone(5401009));   // its first half was seen
    }
}
