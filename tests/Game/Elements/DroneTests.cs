using Engine;
using Kx.Battle;
using Xunit;

public sealed class DroneTests : IDisposable
{
    readonly GameRun _game = new(PlayedGame.Package);
    readonly BattleElemViewPrefab _drone;

    public DroneTests()
    {
        Assets.OpenFolder(Path.Combine(PlayedGame.Package, "Android"));
        App.GameResManager.IsAlone = true;
        _drone = App.GameResManager.GetInstGameObject(Assets.Root + "Prefabs/Stage/enemy_1100049.prefab")!.GetComponent<BattleElemViewPrefab>()!;
        _drone.SetPlayerData(new() { prefabId = 1100049 });
        _drone.Spawn();
    }

    public void Dispose() => _game.Dispose();

    string Movement => _drone.m_Animator.Animator.Current().Name;

    /// <summary>It arrives, raises its mirrors, flinches, and is seen to burst, though the last hit came in the middle of a flinch.</summary>
    [Fact]
    public void AMovementIsShownToItsEndOrUntilAStrongerOne()
    {
        Assert.Equal("appear", Movement);
        _drone.Cast(null!);
        _game.Wait(() => Movement == "cast");
        _drone.BeHit(BattlePlayerHitPart.Body, 1);
        _game.Step();
        bool gone = false;
        _drone.PlayDead(_ => gone = true, null!, null);
        Assert.Equal(("destroy", false), (Movement, gone));
        _game.Wait(() => gone);
    }
}
