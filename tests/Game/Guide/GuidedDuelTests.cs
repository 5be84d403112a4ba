using Engine;
using Kx.Battle;
using Xunit;

/// <summary>A new player's first duel, with the guides that explain it.</summary>
public sealed class GuidedDuelTests : IDisposable
{
    readonly PlayedGame _game = new(veteran: false);

    public void Dispose() => _game.Dispose();

    /// <summary>A player who holds his finger down from the first moment on, and never lifts it, must fire as soon as the guide has ended.</summary>
    [Fact]
    public void AFingerThatOutlastsAGuideFires()
    {
        var gun = _game.StartDuel().BattleView.SelfWeaponData!;
        bool told = false;
        _game.Shoot(() =>
        {
            told |= App.GuideManager.HadGuideRunning;
            return told && !App.GuideManager.HadGuideRunning && gun.shot.bulletShooted > 1;
        });
    }

    /// <summary>The guide darkens the street, so a new player must have seen his first opponent appear by then.</summary>
    [Fact]
    public void TheFirstOpponentAppearsBeforeTheGuide()
    {
        _game.StartDuel();
        _game.Run.Wait(() => App.GuideManager.GuideUI != null, 10);
        Assert.Null(SceneObject.Find("EnemyLightSpawn", onCanvases: false));
    }

    /// <summary>A guide that still waits when the player leaves the duel must end, because it would keep the lobby's guides from beginning.</summary>
    [Fact]
    public void AGuideThatStillWaitsInADuelDoesNotFollowThePlayerHome()
    {
        _game.ComeBack("""{ "guides": { "5401001": 1 } }""");
        var fight = _game.StartDuel();
        _game.WaitFor("UpNode/ReloadBtn");
        _game.Play(1);   // time to read the guide
        _game.Click("UpNode/ReloadBtn");
        Assert.True(App.GuideManager.HadGuideRunning);
        fight.QuitFight();
        _game.Run.Wait(() => !App.GuideManager.HadGuideRunning, 5);
    }

    /// <summary>
    /// A guide must show a button in its final place, although the buttons still move in from the screen's edges when the duel begins.
    /// </summary>
    [Fact]
    public void TheButtonThatAGuideShowsIsInItsPlace()
    {
        _game.ComeBack("""{ "guides": { "5401001": 1 } }""");
        _game.StartDuel();
        _game.WaitFor("UpNode/ReloadBtn");
        var shown = FakePointer.Find("ReloadBtn");
        _game.Click("UpNode/ReloadBtn");
        _game.WaitFor("MainUI/ReloadBtn");
        Assert.Equal(FakePointer.Find("ReloadBtn"), shown);
    }

    /// <summary>
    /// A player who follows the guide about bombs must be safe. The bomb waits while he reads, however long that takes, and a dodge right afterwards
    /// isn't too early.
    /// </summary>
    [Fact]
    public void WhoFollowsTheGuideOfABombIsSafeWhenItLands()
    {
        _game.ComeBack("""{ "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401017": 1, "5401018": 1 } }""");
        var world = _game.StartDuel().BattleModel;
        _game.Play(3);   // by then the player can dodge
        TvOptions.Current.InBattlePropId = BattlePropId.HpBomb;
        TvOptions.Current.EnemyUseProp();
        int lands = world.FrameId + world.Ms2Frame(2500);
        _game.WaitFor("UpNode/BtnDodge");
        _game.Play(5);
        Assert.Single(SceneObject.FindComponents<BattlePropWarning>());
        _game.Click("UpNode/BtnDodge");
        _game.Run.Wait(() => world.FrameId >= lands, 5);
        Assert.True(world.GetPlayer(world.SelfUserId)!.elem.HasStateTag(ElemStateTag.ImmuneDamage));
        _game.Run.Wait(() => !SceneObject.FindComponents<BattlePropWarning>().Any(), 5);
    }
}

/// <summary>
/// A player leaves the window for an hour while a guide holds his duel. The duel must not count that hour, even if the server tells the time only after
/// the guide has ended.
/// </summary>
public sealed class SleptGuideTests
{
    [Fact]
    public void AnHourAwayFromAGuideIsNotFought()
    {
        using var line = new FaultyLine();
        using var game = new PlayedGame(veteran: false, line: line);
        var world = game.StartDuel().BattleModel;
        game.WaitFor("ScreenButton");
        line.Spoil("user_heart", Fault.None, late: 3);
        game.Run.Host.SetPaused(true);
        game.Run.Host.Sleep(3600);
        game.Run.Host.SetPaused(false);
        game.Play(1);
        game.Click("ScreenButton");
        game.Play(8);
        Assert.InRange(world.FrameId, 100, 300);
    }
}
