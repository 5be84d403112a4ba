using System.Numerics;
using Engine;
using Xunit;

/// <summary>A player who lifts his finger after each shot and aims anew, or only taps.</summary>
public sealed class AimAnewTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A player who aims anew waits for his next shot only while the gun is busy or has to be raised. The ring at the rifle's crosshair fills
    /// meanwhile.
    /// </summary>
    [Theory]
    [InlineData(1001001, 0.1f), InlineData(1003001, 0.4f), InlineData(1004001, 0.1f), InlineData(1004001, 0.7f), InlineData(1004001, 2.5f)]
    public void HisNextShotComesAsSoonAsTheGunIsReady(int gun, float pause)
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(gun);
        var view = _game.StartDuel().BattleView;
        var shot = view.SelfWeaponData!.shot;
        FakePointer.Down(new Vector2(270, 480));
        _game.Run.Wait(() => shot.shotTimesTotal == 1, 5);
        float busyUntil = Time.Now + shot.finalShootCooldownDt / 1000f;
        _game.Play(0.2f);
        FakePointer.Up();
        _game.Play(pause);

        FakePointer.Down(new Vector2(270, 480));
        float raisedBy = Time.Now + shot.finalShootPrepareStartDt / 1000f;
        List<float> ring = [];
        _game.Run.Wait(() =>
        {
            if (shot.shotTimesTotal > 1) return true;
            if (view.AimCenterView is NBattleAimCenterViewRifle rifle) ring.Add(rifle.m_Loaded.FillAmount);
            return false;
        }, 5);
        Assert.InRange(Time.Now, busyUntil - 0.1f, MathF.Max(busyUntil, raisedBy) + 0.1f);
        Assert.Equal(ring.Order(), ring);
        if (Time.Now < busyUntil + 0.1f && ring.Count > 0) Assert.InRange(ring[^1], 0.95f, 1);
    }

    /// <summary>A short press must fire. Otherwise a player who clicks instead of holding would think that the game hadn't noticed.</summary>
    [Theory]
    [InlineData(1001001), InlineData(1002001), InlineData(1003001), InlineData(1004001), InlineData(1005001)]
    public void AShortPressFires(int gun)
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(gun);
        var shot = _game.StartDuel().BattleView.SelfWeaponData!.shot;
        FakePointer.Down(new Vector2(270, 480));
        _game.Play(0.03f);
        FakePointer.Up();
        Assert.NotEqual(0, shot.shotTimesTotal);
    }

    /// <summary>On a slow machine, and on some touchpads, a click is over before the next picture.</summary>
    [Fact]
    public void AClickWithinOnePictureFires()
    {
        var shot = _game.StartDuel().BattleView.SelfWeaponData!.shot;
        FakePointer.Down(new Vector2(270, 480));
        FakePointer.Up();
        _game.Run.Step();
        Assert.Equal(1, shot.shotTimesTotal);
    }

    /// <summary>The lower graphic levels draw 30 pictures a second. They must not cost the player shots.</summary>
    [Theory, InlineData(60), InlineData(30), InlineData(10)]
    public void AGunFiresAsFastWithFewerPictures(int pictures)
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(1005001);
        var shot = _game.StartDuel().BattleView.SelfWeaponData!.shot;
        FakePointer.Down(new Vector2(270, 480));
        float first = 0;
        while (shot.shotTimesTotal < 21)
        {
            _game.Run.Host.Step(1f / pictures);
            if (shot.shotTimesTotal == 1 && first == 0) first = Time.Now;
        }
        Assert.InRange(Time.Now - first, 2.85f, 3.1f);
    }

    /// <summary>Clicks must not fire more bursts than a finger that stays down. Otherwise the Cricket would do twice its damage.</summary>
    [Theory, InlineData(0.05f), InlineData(0.4f)]
    public void ClicksDontShortenThePauseAfterABurst(float press)
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(1002001);
        var shot = _game.StartDuel().BattleView.SelfWeaponData!.shot;
        List<float> shots = [];
        while (shots.Count < 10)
        {
            FakePointer.Down(new Vector2(270, 480));
            Watch(press);
            FakePointer.Up();
            Watch(0.05f);
        }
        Assert.InRange(shots[9] - shots[0], 3 * shot.PauseAfterBurst / 1000f, 5);

        void Watch(float seconds)
        {
            for (float end = Time.Now + seconds; Time.Now < end; _game.Run.Host.Step())
                if (shot.shotTimesTotal > shots.Count) shots.Add(Time.Now);
        }
    }

    /// <summary>
    /// If the finger is lifted for one frame only, the crosshair must stay closed. If it opened as for a lowered gun, it wouldn't mark the next hits.
    /// </summary>
    [Theory, InlineData(1004001), InlineData(1005001)]
    public void AFingerThatComesBackInTheNextPictureKeepsTheCrosshairClosed(int gun)
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(gun);
        var crosshair = _game.StartDuel().BattleView.AimCenterView!.GetComponent<Animator>()!;
        FakePointer.Down(new Vector2(270, 480));
        _game.Run.Wait(() => crosshair.Current().Name == "CD", 10);
        FakePointer.Up();
        _game.Run.Host.Step();
        FakePointer.Down(new Vector2(270, 480));
        for (int i = 0; i < 10; i++)
        {
            _game.Run.Host.Step();
            Assert.Contains(crosshair.Current().Name, (string[])["CD", "Hit", "Miss"]);
        }
    }
}
