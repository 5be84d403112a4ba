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
}
