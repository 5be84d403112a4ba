using System.Diagnostics;
using Engine;
using QoCore;
using Xunit;

/// <summary>A player who fights one duel after the other and opens pages in between.</summary>
public sealed class EveningTests(ITestOutputHelper output) : IDisposable
{
    static readonly string[] s_pages =
        ["TabShop", "TabEquip", "TabGear", "TabDress", "PropSetBtn", "TaskBtn", "SettingBtn", "RankBtn", "FeedbackBtn", "ClickPlayerButton"];

    readonly PlayedGame _game = new(seed: 1);
    readonly Random _random = new(1);

    public void Dispose() => _game.Dispose();

    /// <summary>If anything kept a closed page, all objects of that page would stay in memory.</summary>
    [Fact]
    public void WhatIsGoneIsForgotten()
    {
        foreach (string page in s_pages[..5])
        {
            _game.Click(page);
            _game.Play(2);
            ComeHome();
        }
        Fight("FightBtn");
        _game.Play(10);   // until everything that the fight has delayed is done
        var kept = new Census().Gone;
        Assert.True(kept.Count == 0, string.Join('\n', kept));
    }

    /// <summary>
    /// Plays as many duels as the variable EVENING says. After the first ten, the number of objects must not grow any more. With -showLiveOutput the
    /// test program prints this number after 10, 30, 100 and each further hundred duels.
    /// </summary>
    [Fact]
    public void ALongEveningLeavesNothingBehind()
    {
        Assert.SkipUnless(int.TryParse(Environment.GetEnvironmentVariable("EVENING"), out int duels), "EVENING doesn't say how many duels");
        SeeAll();
        Census? first = null, last = null;
        for (int i = 1; i <= duels; i++)
        {
            Fight("FightBtn");
            LookAround(s_pages[i % s_pages.Length]);
            if (i % 10 == 4) Fight("PvEBtn", "BtnFire");
            if (i % 10 == 7) Fight("BrawlBtn", "Offer1");
            _game.Run.Errors.RemoveAll(ChancePlayer.Expected.IsMatch);
            _game.Run.ExpectNoErrors();
            if (i is not (10 or 30) && i % 100 != 0) continue;
            last = Tell(i, last);
            Assert.Empty(last.MoreThan(first ??= last));
        }
    }

    /// <summary>
    /// Loads all assets before the first count, because they stay in memory. Otherwise each new opponent or page would raise the later counts.
    /// </summary>
    static void SeeAll()
    {
        string[] partsOfTheLobby = ["ShopUI.prefab", "EquipUI.prefab", "GearUI.prefab", "DressUI.prefab"];
        foreach (string path in App.GameResManager.GetPaths(""))
        {
            App.GameResManager.GetRes<EngineObject>(path);
            if (path.EndsWith("UI.prefab") && !partsOfTheLobby.Contains(Path.GetFileName(path))) App.GameUIManager.GetCachedUI(path);
        }
    }

    void Fight(params string[] buttons)
    {
        Begin(buttons);
        ComeHome();
    }

    void Begin(params string[] buttons)
    {
        foreach (string button in buttons) _game.Click(button);
        PlayUntil(static () => PlayedGame.Fight?.FightStatus == FightStatus.kFighting);
    }

    /// <summary>Lets some real time pass while the game waits for a server's answer.</summary>
    void PlayUntil(Func<bool> done)
    {
        for (int frames = 0; !done(); frames++)
        {
            Assert.True(frames < 30_000, "it never came");
            _game.Run.Host.Step();
            if (ChancePlayer.IsAsking) Thread.Sleep(1);
        }
    }

    /// <summary>On average the player wins two of three fights.</summary>
    void FightToTheEnd(FightWorld fight)
    {
        bool wins = _random.Next(3) > 0;
        float end = Time.Now + _random.Next(5, 20);
        var finger = new AimingFinger();
        PlayUntil(() =>
        {
            PlayedGame.Aim(finger);
            var model = fight.BattleModel;
            if (Time.Now > end && model.GetPlayer(wins ? model.EnemyUserId : model.SelfUserId)?.elem is { } loser) loser.health.cur = Math.Min(loser.health.cur, 20);
            return fight.FightStatus != FightStatus.kFighting;
        });
        finger.Up();
    }

    void LookAround(string page)
    {
        _game.Click(page);
        for (int i = 0; i < 4; i++)
        {
            _game.Play(1);
            var buttons = SceneObject.FindComponents<Button>().Where(static button => button.IsActiveAndEnabled && FakePointer.PlaceOf(button.Object) != null).ToList();
            if (buttons.Count > 0) Press(FakePointer.PlaceOf(buttons[_random.Next(buttons.Count)].Object)!.Value);
        }
        ComeHome();
    }

    void Press(System.Numerics.Vector2 place)
    {
        FakePointer.Down(place);
        _game.Play(0.05f);
        FakePointer.Up();
        _game.Play(0.05f);
    }

    void ComeHome()
    {
        for (int tries = 0; ; tries++)
        {
            Assert.True(tries < 400, "he doesn't come home");
            if (PlayedGame.Fight is { FightStatus: FightStatus.kFighting } fight) FightToTheEnd(fight);
            if (FakePointer.Find("FightBtn") != null)
            {
                _game.Play(1);
                if (FakePointer.Find("FightBtn") != null) return;   // no news has covered the lobby
            }
            if (tries % 5 == 4) Press(new(_random.Next(540), _random.Next(960)));
            else if (PlayedGame.WayHome is { } known) Press(FakePointer.Find(known)!.Value);
            _game.Play(0.3f);
            Thread.Sleep(1);
        }
    }

    Census Tell(int duels, Census? last)
    {
        double lobby = MillisecondsAFrame();
        Begin("FightBtn");
        double duel = MillisecondsAFrame();
        ComeHome();
        _game.Play(5);
        long memory = GC.GetTotalMemory(forceFullCollection: true);
        var census = new Census(_game);
        using var self = Process.GetCurrentProcess();
        output.WriteLine($"""
            {duels} duels, {Time.RealNow / 3600:0.0} hours: {memory >> 20} MB of objects, {self.WorkingSet64 >> 20} MB resident
              {census.Count<object>()} objects, of them {census.Count<SceneObject>()} scene objects, {census.Count<Component>()} components, {census.Count<Sprite>()} sprites, {census.Count<Texture>()} textures
              {census.Count<NoticeHandler>()} listeners, {census.Count<Delegate>()} delegates, {census.Count<Tween>()} tweens, {census.Count<Routine>()} routines, {census.Count<TimerHandler>()} timers
              {Directory.GetFiles("/proc/self/fd").Length} open files, {self.Threads.Count} threads, {SizeOf("data")} KB of data, {SizeOf("server")} KB on the servers
              a frame takes {lobby:0.000} ms in the lobby, {duel:0.000} ms in a duel
            gone and kept: {string.Join('\n', census.Gone)}
            more than before: {string.Join(", ", last == null ? [] : census.GrownSince(last).Take(40))}
            """);
        return census;
    }

    long SizeOf(string folder) => new DirectoryInfo(Path.Combine(_game.Run.Folder, folder)).EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length) >> 10;

    /// <summary>Plays ten seconds, and returns a frame's average time in the quickest of them.</summary>
    double MillisecondsAFrame() => Enumerable.Range(0, 10).Min(_ =>
    {
        long start = Stopwatch.GetTimestamp();
        _game.Play(1);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / 60;
    });
}
