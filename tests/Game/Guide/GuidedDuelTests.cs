using Engine;
using Kx.Battle;
using Xunit;

/// <summary>A new player's first duel, with all that is explained to him meanwhile.</summary>
public sealed class GuidedDuelTests : IDisposable
{
    readonly PlayedGame _game = new(veteran: false);

    public void Dispose() => _game.Dispose();

    /// <summary>He holds his finger down from the first moment on, and never lifts it.</summary>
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

    /// <summary>Whoever reads "that's a bomb on its way" can see its sign, however long he reads.</summary>
    [Fact]
    public void ABombsWarningWaitsForTheGuideThatSpeaksOfIt()
    {
        _game.ComeBack("""{ "guides": { "5401001": 1, "5401002": 1, "5401003": 1, "5401017": 1, "5401018": 1 } }""");
        _game.StartDuel().BattleView.MainUi!.ShowWarning(BattlePropId.HpBomb);
        _game.WaitFor("UpNode/BtnDodge");
        _game.Play(5);
        Assert.Single(SceneObject.FindComponents<BattlePropWarning>());
        _game.Click("UpNode/BtnDodge");
        _game.Run.Wait(() => !SceneObject.FindComponents<BattlePropWarning>().Any(), 5);
    }
}
