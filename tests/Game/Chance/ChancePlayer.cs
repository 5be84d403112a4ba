using System.Diagnostics;
using System.Numerics;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Engine;
using Kx.Battle;
using Xunit;

/// <summary>
/// A player who does everything by chance: he presses buttons, fights, closes the game, loses the servers and is sent back to the launcher. The same
/// seed repeats his game, as far as the servers take the same time to answer.
/// </summary>
sealed class ChancePlayer(int seed, PlayedGame? game = null) : IDisposable
{
    /// <summary>The lobby has fewer components than this, even after all pages were opened.</summary>
    const int MostComponents = 8000;
    const int LastDeeds = 40;

    /// <summary>
    /// The player must be at home after so many tries or so many real seconds, whichever takes longer. Some requests are tried again only a while later,
    /// a download that hangs needs some seconds to fail, and on a busy machine the servers do, too.
    /// </summary>
    const int LeastTries = 400, LongestWait = 60;

    /// <summary>Seconds in the game.</summary>
    const int LongestBrawl = 900;

    static readonly string[] s_keys = ["1", "2", "3", "R", "Space", "Escape", "Enter", "Backspace", "Tab"];
    static readonly (int, int)[] s_windows = [(540, 960), (1080, 1920), (1280, 720), (400, 1000), (700, 700)];

    static readonly string[] s_leaves = ["BtnBack", "BtnQuit", "BtnClose", "CloseBtn", "BtnCancel", "BtnSkip"];

    /// <summary>
    /// Errors that the player causes: no server answers, he is too late, asks twice, opens a box again after a restart, wants a forbidden name, closes
    /// a film, or shoots or connects again after the fight's end. A line with "CostMs" repeats a refusal that was logged before.
    /// </summary>
    internal static readonly Regex Expected = new(
        @"OnResponseError: 404|""CostMs"":|RetCode= 11(00|12) |video interrupt|""retCode"":6810(1[578]|2[0279]|3\d)\b"
        + @"|""(task_gainTaskReward|prestige_gainSeasonReward|fight_afterFight)"", ""retCode"":681099|""item_use"", ""retCode"":681001");

    readonly Random _random = new(seed);
    readonly PlayedGame _game = game ?? Start(seed);
    readonly List<string> _deeds = [];
    readonly HashSet<string> _tried = [];

    /// <summary>While this is set, <see cref="s_leaves"/> aren't pressed, so that searches and brawls go on.</summary>
    bool _stays;

    public int Deeds { get; private set; }
    public int Fights { get; private set; }
    public int BrawlRounds { get; private set; }
    public double Seconds { get; private set; }

    /// <summary>Every second veteran and every second new player has a bad line, which gets bad as soon as he is in the lobby.</summary>
    public static PlayedGame Start(int seed, ServersElsewhere? elsewhere = null)
    {
        var game = new PlayedGame(veteran: seed % 2 == 0, seed: seed, elsewhere: elsewhere, line: seed / 2 % 2 == 1 ? new() : null);
        game.Line?.Otherwise = new ChanceTrouble(seed).Next;
        return game;
    }

    bool Once(int times) => _random.Next(times) == 0;

    T OneOf<T>(IReadOnlyList<T> all) => all[_random.Next(all.Count)];

    Vector2 Anywhere => new(_random.Next(_game.Run.Host.ScreenWidth), _random.Next(_game.Run.Host.ScreenHeight));

    void Note(string deed)
    {
        Deeds++;
        if (deed != _deeds.LastOrDefault()) _deeds.Add(deed);
    }

    /// <summary>Lets some real time pass while the game waits for a server's answer or for its files.</summary>
    void Play(float seconds)
    {
        Seconds += seconds;
        for (int i = 0; i < seconds * 60; i++)
        {
            _game.Run.Step();
            Watch.Look();
            if (IsAsking || Scenes.ActiveName != "Main") Thread.Sleep(1);
        }
    }

    /// <summary>Whether the game waits for a server's answer.</summary>
    internal static bool IsAsking => App.GameUIManager.NetWorkLayer is { } layer && layer.Object.Alive() && layer.Children.Any();

    static FightWorld? Fight => PlayedGame.Fight is { FightStatus: FightStatus.kFighting } fight ? fight : null;

    static IEnumerable<Selectable> Buttons => SceneObject.FindComponents<Selectable>().Where(button => button.CanBeUsed);

    /// <param name="first">The first button's name. If it's null, chance decides.</param>
    public void GoOut(int deeds, string? first = null)
    {
        _stays = _game.HasCompany ? !Once(5) : Once(2);
        first ??= OneOf(["FightBtn", "BrawlBtn", "PvEBtn", "TaskBtn", "TabShop", "TabEquip", "TabGear"]);
        if (FakePointer.Find(first) is { } beginning) Touch("begin", beginning);
        for (int i = 0; i < deeds; i++)
        {
            if (Fight is { } fight && !Once(8)) PlayToTheEnd(fight);
            else if (_stays && PlayedGame.Fight != null && !Once(8)) Play(1);
            else DoSomething();
            Play(OneOf<float>(_game.HasCompany ? [0.3f, 2, 4] : [0.02f, 0.1f, 0.3f, 1.2f]));
            Check();
        }
    }

    /// <summary>Fights a whole brawl and does nothing else by chance, so that he meets the other people who are in it.</summary>
    public void FightBrawl()
    {
        string[] steps = ["Offer1", "BtnYes2", "BtnYes", "BtnVisitor", "BtnConfirm", "BtnSkip", "BrawlBtn"];
        _stays = true;
        for (double end = Seconds + 30; !IsInBrawl && Seconds < end; Play(0.5f)) Go();
        for (double end = Seconds + LongestBrawl; IsInBrawl; Play(0.5f))
        {
            Assert.True(Seconds < end, "the brawl doesn't end");
            if (Fight is { } fight) PlayToTheEnd(fight);
            else Go();
            Check();
        }

        void Go()
        {
            if (Array.Find(steps, step => FakePointer.Find(step) != null) is { } next) Touch(next, FakePointer.Find(next)!.Value);
        }
    }

    /// <summary>Also true in the lobby while the brawl goes on, because the lobby's button leads back to it.</summary>
    public static bool IsInBrawl =>
        App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo is not { playerStatus: ServerBrawlPlayerStatus.None or ServerBrawlPlayerStatus.Ended };

    void DoSomething()
    {
        int what = _random.Next(200);
        if (what < 125) Press();
        else if (what < 135) Hurry();
        else if (what < 145) Drag();
        else if (what < 155) Touch("anywhere", Anywhere);
        else if (what < 163) Scroll();
        else if (what < 175) Key(OneOf(s_keys));
        else if (what < 179) Type();
        else if (what < 185) Resize();
        else if (what < 191) Wait();
        else if (what < 194) CloseAndReopen();
        else if (what < 197) LoseServers();
        else if (what < 199) Relaunch(OneOf(["GE:ResUpdate", "GE:GameUpdate", "GE:ChangeServer", "GE:RepeatLogin"]));
        else Advance();
    }

    /// <summary>Clicks several buttons faster than pages open, while the machine is slow.</summary>
    void Hurry()
    {
        for (int i = _random.Next(2, 6); i > 0; i--)
        {
            if (Buttons.Where(button => Reachable(button) != null).ToList() is not { Count: > 0 } buttons) return;
            var button = OneOf(buttons);
            Note("quickly " + button.Object.Name);
            FakePointer.Down(Reachable(button)!.Value);
            FakePointer.Up();
            for (int frames = _random.Next(6); frames >= 0; frames--) _game.Run.Step(OneOf([1 / 60f, 1 / 20f, 1 / 5f]));
        }
    }

    /// <summary>Presses a button, often one that wasn't pressed before.</summary>
    void Press()
    {
        if (Buttons.Where(button => !_stays || !s_leaves.Contains(button.Object.Name)).ToList() is not { Count: > 0 } buttons) return;
        if (Once(2) && buttons.Where(IsNew).ToList() is { Count: > 0 } news) buttons = news;
        var button = OneOf(buttons).Object;
        _tried.Add(Reach.NameOf(button));
        if (FakePointer.PlaceOf(button) is { } place) Touch(button.Name, place);
        if (button.GetComponent<InputField>() is { IsFocused: true }) Type();
    }

    bool IsNew(Selectable button) => !_tried.Contains(Reach.NameOf(button.Object)) && Reachable(button) != null;

    /// <summary>Returns where the button can be pressed. Null if something covers it.</summary>
    static Vector2? Reachable(Selectable button) =>
        FakePointer.PlaceOf(button.Object) is { } place && Input.Pick(place)?.Transform.IsChildOf(button.Transform) == true ? place : null;

    void Touch(string what, Vector2 place)
    {
        int times = Once(10) ? 2 : 1;
        float hold = Once(8) ? 0.8f : 0.05f;
        Note(what + (times == 2 ? " twice" : "") + (hold > 0.5f ? " long" : ""));
        for (; times > 0; times--)
        {
            FakePointer.Down(place);
            Play(0.01f);
            Watch.Look(now: true);
            Play(hold);
            FakePointer.Up();
            Play(0.03f);
        }
    }

    void Drag()
    {
        Vector2 from = Anywhere, to = Anywhere;
        Note($"drag {from} {to}");
        FakePointer.Down(from);
        for (int i = 1; i <= 10; i++)
        {
            FakePointer.Move(Vector2.Lerp(from, to, i / 10f));
            Play(0.02f);
        }
        FakePointer.Up();
    }

    void Scroll()
    {
        float amount = _random.Next(-5, 6);
        Note($"scroll {amount}");
        FakePointer.Scroll(Anywhere, amount);
    }

    void Key(string key)
    {
        Note("key " + key);
        FakePointer.Key(key, down: true);
        Play(0.05f);
        FakePointer.Key(key, down: false);
    }

    void Type()
    {
        string text = OneOf(["Al", "Somebody Long", "ÄÖ 7", "'\"<b>"]);
        Note("type " + text);
        FakePointer.Type(text);
    }

    void Resize()
    {
        var (width, height) = OneOf(s_windows);
        Note($"window {width}x{height}");
        _game.Run.Host.Resize(width, height);
    }

    /// <summary>Minimises the window for some time. The longer times contain midnights and ends of seasons.</summary>
    void Wait()
    {
        int hours = _game.HasCompany ? 0 : OneOf([0, 0, 1, 12, 24, 24 * 40]);
        Note($"{hours} hours");
        _game.Run.Host.SetPaused(true);
        _game.Run.Host.Sleep(hours * 3600 + 5);
        _game.Run.Host.SetPaused(false);
    }

    void CloseAndReopen()
    {
        Check();
        Note("close");
        _game.Reopen(OneOf<float>(_game.HasCompany ? [1, 5, 20] : [1, 5, 100, 90_000]), signsIn: false);
    }

    void LoseServers()
    {
        if (_game.HasCompany) return;
        Note("no servers");
        _game.StopServers();
        if (Once(2)) Press();
        Play(OneOf([1, 12]));
        _game.StartServers();
    }

    void Relaunch(string why)
    {
        Note(why);
        App.EventManager.Fire(why);
    }

    /// <summary>Changes the progress on the server, as if the player had played elsewhere.</summary>
    void Advance()
    {
        Check();   // forgets expected errors, because the game mustn't have any when it's closed
        if (_game.HasCompany || !App.ModelManager.GetModel<PlatUserModel>().HadLocalUser) return;
        var saved = _game.Saved();
        int level = Math.Min(30, (int)saved["user"]!["userLevel"]! + _random.Next(1, 8)), coins = _random.Next(30_000), stars = _random.Next(110), score = _random.Next(1500);
        Note($"level {level}, {coins} coins, {stars} stars, score {score}");
        _game.ComeBack($$"""
            {
              "user": { "userLevel": {{level}} }, "prestige": { "stars": {{stars}} }, "fights": { "score": {{score}} }, "resources": { "2001001": {{coins}}, "2001002": {{coins / 10}} },
              "weapons": {{Each("weapons", "weaponLevel")}}, "slots": {{Each("slots", "equipSlotLevel")}}, "drones": {{Each("drones", "droneCount")}}
            }
            """, signsIn: false);

        string Each(string things, string number) => new JsonObject(saved[things]!.AsObject().Select(thing =>
            KeyValuePair.Create(thing.Key, (JsonNode?)new JsonObject { [number] = _random.Next(1, 11) }))).ToJsonString();
    }

    /// <summary>
    /// Against a machine player, chance soon decides who wins or that the time is up. Against a person the player does what he can.
    /// </summary>
    void PlayToTheEnd(FightWorld fight)
    {
        bool wins = _game.HasCompany || Once(2);
        Note($"{fight.BattleType} {(wins ? "won" : "lost")}");
        Fights++;
        if (fight.BattleType == BattleType.kBrawl) BrawlRounds++;
        var model = fight.BattleModel;
        bool isAlone = fight.NetSystem == null;
        if (isAlone && fight.BattleType != BattleType.kPvE && Once(10)) new BTActTimeOutSettlementNode().Execute([model]);
        if (isAlone && model.GetPlayer(wins ? model.EnemyUserId : model.SelfUserId)?.elem is { } loser) loser.health.cur = Math.Min(loser.health.cur, 20);
        var finger = new AimingFinger();
        BattleTargetView? target = null;
        for (double end = Seconds + 300; Fight == fight && Seconds < end;)
        {
            if (Once(200)) target = Once(2) ? null : SomeTarget(fight);
            if (wins) Aim(finger, target, fight);
            Play(1 / 60f);
            if (isAlone && Once(300)) UseSomeProp();
            if (!Once(400)) continue;
            finger.Up();
            DoSomething();
            finger = new();
        }
        finger.Up();
        Assert.False(Fight == fight, "the fight doesn't end");
    }

    /// <summary>Returns any target in the street, which may also be the opponent. Null if there is none.</summary>
    BattleTargetView? SomeTarget(FightWorld fight)
    {
        List<BattleTargetView> all = [];
        fight.BattleView.TargetLayer.ForeachTargetView(all.Add);
        return all.Count == 0 ? null : OneOf(all);
    }

    /// <param name="target">Null stands for the opponent, who is also aimed at when the target has gone.</param>
    static void Aim(AimingFinger finger, BattleTargetView? target, FightWorld fight)
    {
        if (target.OrNull()?.cameraTarget is { Object.ActiveInHierarchy: true } place && FakePointer.PlaceOf(place.Object) is { } at
            && fight.BattleView.AimCenterView.OrNull() is { } crosshair) finger.Follow(at, FakePointer.PlaceOf(crosshair.Object));
        else PlayedGame.Aim(finger);
    }

    /// <summary>Uses any skill, as testers can do, because rare ones would hardly ever be seen otherwise.</summary>
    void UseSomeProp()
    {
        TvOptions.LocalInfo.InBattlePropId = OneOf(Enum.GetValues<BattlePropId>());
        Note("use " + TvOptions.LocalInfo.InBattlePropId);
        if (Once(2)) TvOptions.Current.EnemyUseProp();
        else TvOptions.Current.SelfUseProp();
    }

    /// <summary>Finds the way back to the lobby from anywhere. There the page, the game's holders and the server must soon agree.</summary>
    public void ComeHome()
    {
        var clock = Stopwatch.StartNew();
        for (int tries = 0; ; tries++)
        {
            GoHome();
            if ((HolderCheck.Difference(_game) ?? HomeView.Difference()) is not { } difference) break;
            Assert.True(IsInTime(tries, clock), difference);
            // The game does this before each fight, too, in case the server was away.
            App.ModelManager.GetModel<DressModel>().SendClothChoose();
            App.ModelManager.GetModel<UserModel>().SendWeaponChoose();
            Play(0.3f);
            Thread.Sleep(20);
        }
        Assert.Equal(1, Time.Scale);
        Assert.InRange(SceneObject.FindComponents<Component>(includeInactive: true).Count, 1, MostComponents);
    }

    static bool IsInTime(int tries, Stopwatch clock) => tries < LeastTries || clock.Elapsed.TotalSeconds < LongestWait;

    void GoHome()
    {
        var clock = Stopwatch.StartNew();
        for (int tries = 0; FakePointer.Find("FightBtn") == null; tries++)
        {
            Assert.True(IsInTime(tries, clock), "he doesn't come home");
            if (Fight is { } fight)
            {
                PlayToTheEnd(fight);
                tries = 0;   // a brawl may still have other rounds
                clock.Restart();
            }
            else if (!Once(5) && PlayedGame.WayHome is { } known) Touch(known, FakePointer.Find(known)!.Value);
            else Touch("anywhere", Anywhere);
            Play(0.4f);
            Thread.Sleep(1);
            Check();
        }
        Check();
    }

    void Check()
    {
        _game.Run.Errors.RemoveAll(error => Expected.IsMatch(error) || _game.Line?.Explains(error) == true);
        _game.Run.ExpectNoErrors();
        if (_game.Run.Host.ExitCode == null) return;
        Note("quit");
        _game.Reopen(2, signsIn: false);
    }

    /// <summary>What has happened to the player. A test that fails prints it.</summary>
    public string Story => $"""
        {(seed % 2 == 0 ? "veteran" : "new player")} {seed}, after {Deeds} deeds; the last: {string.Join(", ", _deeds.Where(deed => !deed.StartsWith("anywhere")).TakeLast(LastDeeds))}
        scene {Scenes.ActiveName}, fight {PlayedGame.Fight?.FightStatus}; in reach: {string.Join(", ", Buttons.Select(button => button.Object.Name).Distinct().Where(name => FakePointer.Find(name) != null))}
        texts: {string.Join(" | ", SceneObject.FindComponents<Label>().Where(label => label.Enabled && label.Text.Length > 0).Select(label => label.Text).Take(60))}
        log: {SaveLog()}
        """;

    string SaveLog()
    {
        string path = Path.Combine(Path.GetTempPath(), $"chance-{seed}.log");
        File.WriteAllText(path, _game.Run.Log);
        return path;
    }

    public void Dispose()
    {
        _game.Run.Errors.Clear();
        _game.Dispose();
        _game.Line?.Dispose();
    }
}
