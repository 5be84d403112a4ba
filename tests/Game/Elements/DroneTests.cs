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

    /// <summary>The drone appears, raises its mirrors and flinches. Even when it's destroyed during a flinch, the player must see it burst.</summary>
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
