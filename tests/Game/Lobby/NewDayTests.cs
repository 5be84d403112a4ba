using Engine;
using Xunit;

/// <summary>Days and seasons that end while the game is open.</summary>
public sealed class NewDayTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void WhoSeesTheNewSeasonIsToldAtHomeHowTheOldOneEnded()
    {
        _game.Run.Host.Sleep(30 * 86_400);
        _game.Click("RankBtn");
        _game.Click("BtnOk");
        _game.Run.Wait(() => SceneObject.FindComponents<ReputationSeasonSettlementUI>().Any(page => page.IsShow));
    }
}
