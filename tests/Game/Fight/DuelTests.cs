using Engine;
using Xunit;

public sealed class DuelTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    static int Duels => App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.pvpCnt;

    void Fight()
    {
        var fight = _game.StartDuel();
        _game.Shoot(() => fight.FightStatus != FightStatus.kFighting);
    }

    [Fact]
    public void ADuelIsFoughtPaidAndLeft()
    {
        int before = Duels;
        Fight();
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
        Assert.Null(PlayedGame.Fight);
        Assert.Equal(before + 1, Duels);
        Assert.Empty(_game.Run.Errors);
        foreach (string action in (string[])["match_end", "fight_start", "settle_page", "click_choose"]) Assert.Contains($"\"action\":\"{action}\"", _game.Run.Log);
    }

    /// <summary>What the player saw is what a replay of his few inputs computes, frame by frame.</summary>
    [Fact]
    public void ARecordedDuelIsTheSameWithoutItsView()
    {
        var fight = _game.StartDuel();
        var seen = new Dictionary<int, ulong>();
        _game.Shoot(() =>
        {
            if (fight.FrameId % 60 == 30) FakePointer.Key("1", down: true);
            else FakePointer.Key("1", down: false);
            seen[fight.FrameId] = fight.BattleModel.StateHash(shared: true);
            return fight.FightStatus != FightStatus.kFighting;
        });
        int compared = 0;
        FightWorld.PlayAgain(Kx.Battle.ProtoConvertUtil.SaveFight(fight.BattleModel), model =>
        {
            if (model.FrameId == 0 || !seen.TryGetValue(model.FrameId, out ulong hash)) return;
            Assert.Equal((model.FrameId, hash), (model.FrameId, model.StateHash(shared: true)));
            compared++;
        });
        Assert.True(compared > 60, $"{compared} frames compared");
    }

    /// <summary>Closed in the middle of a duel, the game goes on with it at the next start.</summary>
    [Fact]
    public void ADuelThatWasCutOffGoesOn()
    {
        var fight = _game.StartDuel();
        _game.Shoot(() => fight.FrameId > 100 || fight.FightStatus != FightStatus.kFighting);
        Assert.Equal(FightStatus.kFighting, fight.FightStatus);
        var (frame, hash, before) = (fight.FrameId, fight.BattleModel.StateHash(shared: true), Duels);
        _game.Restart();
        _game.Run.Wait(() => PlayedGame.Fight is { FightStatus: FightStatus.kFighting } again && again.FrameId == frame, 60);
        Assert.Equal(hash, PlayedGame.Fight!.BattleModel.StateHash(shared: true));
        _game.Shoot(() => PlayedGame.Fight!.FightStatus != FightStatus.kFighting);
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
        Assert.Equal(before + 1, Duels);
    }

    /// <summary>The player presses as fast as he can, even while the question is still opening.</summary>
    [Fact]
    public void AServerThatIsGoneAtTheEndIsAskedUntilItPays()
    {
        int before = Duels, asked = 0;
        Fight();
        _game.StopServers();
        _game.Run.Wait(() =>
        {
            if (FakePointer.Find("BtnYes") == null) return false;
            _game.Click("BtnYes");
            return ++asked == 8;
        });
        _game.StartServers();
        _game.Run.Wait(() =>
        {
            if (FakePointer.Find("BtnYes") != null) _game.Click("BtnYes");
            return FakePointer.Find("BtnClose") != null;
        });
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
        Assert.Equal(before + 1, Duels);
    }

    [Theory]
    [InlineData("Prefabs/Battle/Base/World.prefab"), InlineData("Prefabs/Battle/UI/MainUI.prefab")]
    public void AFightThatLacksAPieceEndsInTheLobby(string piece)
    {
        PlayedGame.Lose(piece);
        _game.Click("FightBtn");
        _game.Click("BtnYes");
        _game.Click("FightBtn");
    }

    [Fact]
    public void WithoutEffectsAndSoundsTheFightGoesOn()
    {
        foreach (string effect in (string[])["Prefabs/Battle/Effect/Blood.prefab", "Weapons/Base/DeadShot.prefab", "Prefabs/Battle/Base/HpBar.prefab", "Audio/Sound/duel_step.ogg"]) PlayedGame.Lose(effect);
        Fight();
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
        Assert.DoesNotContain(_game.Run.Errors, error => error.Contains("Exception"));
    }
}
