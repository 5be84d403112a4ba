using System.Numerics;
using Engine;
using Kx.Battle;
using Xunit;

public sealed class LoadingTests : IDisposable
{
    readonly PlayedGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Starts an endless duel with this gun.</summary>
    FightWorld StartDuel(int gun)
    {
        App.ModelManager.GetModel<UserModel>().ChooseWeapon(gun);
        return _game.StartEndlessDuel();
    }

    /// <summary>
    /// A gun that fires must be shut, whether the player holds his finger down all the time or lifts it for a moment near the reload's end.
    /// </summary>
    [Theory, InlineData(1001001), InlineData(1002001), InlineData(1003001), InlineData(1004001), InlineData(1005001)]
    public void AGunThatFiresIsShut(int sid)
    {
        var fight = StartDuel(sid);
        var (gun, view, street) = (fight.BattleView.SelfWeaponData!, fight.BattleView.WeaponView!, new Vector2(270, 480));
        Assert.Equal(sid, int.Parse(gun.levelConfig.weaponId));
        FakePointer.Down(street);
        foreach (float? lift in (float?[])[null, 0, 0.05f, 0.1f, 0.2f])
        {
            // Tries again and again, because the reload key can't be used at once after a reload, and the gun may reload by itself before.
            _game.Run.Wait(() =>
            {
                if (gun.shot.bulletShooted > 1) fight.BattleView.OnClickUseProp(BattleMainUI.ReloadProp);
                return gun.reload!.step == BattleShotReload.EStep.ManualReloading;
            }, 20);
            _game.Run.Wait(() => gun.shot.bulletLeft == gun.shot.bulletMax, 5);
            if (lift is { } seconds)
            {
                _game.Play(seconds);
                FakePointer.Up();
                _game.Play(0.05f);
                FakePointer.Down(street);
            }
            _game.Run.Wait(() => !gun.IsReloading && gun.shot.bulletShooted > 0, 5);
            var seen = view.m_GunImg;
            Assert.Equal((lift, 0, 0, 0, Vector2.Zero, 0), (lift, seen.Open, seen.Magazine, seen.Held, seen.Hand, seen.Bolting));
        }
    }

    /// <summary>
    /// The rifle's bolt must move until the next shot, also when a buff makes the gun faster or when the player has to wait longer because he aims
    /// anew.
    /// </summary>
    [Theory, InlineData(0, false), InlineData(0.5f, false), InlineData(0, true)]
    public void ABoltIsWorkedUntilTheNextShot(float faster, bool aimsAnew)
    {
        var fight = StartDuel(1004001);
        var (shot, view, street) = (fight.BattleView.SelfWeaponData!.shot, fight.BattleView.WeaponView!, new Vector2(270, 480));
        shot.ModifySpeed(faster);
        FakePointer.Down(street);
        _game.Run.Wait(() => shot.bulletShooted == 1, 5);
        _game.Play(1);
        Assert.True(view.m_GunImg.Bolting > 0);
        if (aimsAnew)
        {
            FakePointer.Up();
            _game.Play(0.05f);
            FakePointer.Down(street);
        }
        float worked = 0;
        _game.Run.Wait(() =>
        {
            if (view.m_GunImg.Bolting > 0) worked = Time.Now;
            return shot.bulletShooted == 2;
        }, 5);
        Assert.InRange(Time.Now - worked, 0.01f, 0.3f);
    }

    /// <summary>Lowering the shotgun must not cut its pumping short, because a player who only taps would never see or hear it.</summary>
    [Fact]
    public void AShotgunIsPumpedThoughTheFingerIsLifted()
    {
        var fight = StartDuel(1003001);
        var (shot, seen) = (fight.BattleView.SelfWeaponData!.shot, fight.BattleView.WeaponView!.m_GunImg);
        FakePointer.Down(new Vector2(270, 480));
        _game.Run.Wait(() => shot.bulletShooted == 1, 5);
        FakePointer.Up();
        float pulled = 0;
        _game.Run.Wait(() => (pulled = MathF.Max(pulled, seen.Travel)) > 2.9f && seen.Travel == 0, 1.2);
    }

    /// <summary>A reload by hand counts the first bullets at once. The player must see the gun open completely all the same.</summary>
    [Theory, InlineData(1002001), InlineData(1005001)]
    public void AGunIsOpenBeforeAllRoundsGoIn(int sid)
    {
        var fight = StartDuel(sid);
        var (gun, hand) = (fight.BattleView.SelfWeaponData!, fight.BattleView.WeaponView!.GetComponent<Animator>()!);
        FakePointer.Down(new Vector2(270, 480));
        _game.Run.Wait(() => gun.shot.bulletShooted > 8, 10);
        FakePointer.Up();
        float opened = 0;
        _game.Run.Wait(() =>
        {
            if (!gun.IsReloading) fight.BattleView.OnClickUseProp(BattleMainUI.ReloadProp);
            if (hand.Current() is { Name: var name, NormalizedTime: var part } && name == $"Open{sid}") opened = part;
            return hand.Current().Name == $"Fill{sid}";
        }, 20);
        Assert.InRange(opened, 0.9f, 1.1f);
    }

    /// <summary>
    /// If the fight ends while the gun is half open, it must close without a jump, although hand and magazine aren't yet where the closing animation
    /// begins.
    /// </summary>
    [Theory, InlineData(1002001), InlineData(1003001), InlineData(1005001)]
    public void AGunThatIsBeingLoadedWhenTheFightEndsIsShutWithoutALeap(int sid)
    {
        var fight = StartDuel(sid);
        var (gun, view) = (fight.BattleView.SelfWeaponData!, fight.BattleView.WeaponView!);
        var (hand, seen) = (view.GetComponent<Animator>()!, view.m_GunImg);
        FakePointer.Down(new Vector2(270, 480));
        _game.Run.Wait(() => gun.shot.bulletShooted > 2, 10);
        FakePointer.Up();
        _game.Run.Wait(() =>
        {
            if (!gun.IsReloading) fight.BattleView.OnClickUseProp(BattleMainUI.ReloadProp);
            return hand.Current() is { Name: var name, NormalizedTime: > 0.3f } && name == $"Open{sid}";
        }, 20);
        view.Rest();
        float leap = 0, slip = 0;
        _game.Run.Wait(() =>
        {
            var (at, magazine) = (seen.Hand, seen.Magazine);
            _game.Run.Host.Step();
            (leap, slip) = (MathF.Max(leap, Vector2.Distance(at, seen.Hand)), MathF.Max(slip, MathF.Abs(magazine - seen.Magazine)));
            return hand.Current().Name == "Rest";
        }, 3);
        Assert.InRange(leap, 1, 80);
        Assert.InRange(slip, 0, 0.5f);
        Assert.Equal((Vector2.Zero, 0), (seen.Hand, seen.Magazine));
    }
}
