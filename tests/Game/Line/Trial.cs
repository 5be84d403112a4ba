using System.Diagnostics;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Engine;
using Xunit;

/// <summary>A player does one deed while its request has one trouble, and comes home.</summary>
sealed class Trial : IDisposable
{
    /// <summary>The player is at home only after so many steps without a break, because news may still come.</summary>
    const int StepsAtHome = 120;

    /// <summary>The most steps from pressing a button to the deed's request.</summary>
    const int LongestDelay = 600;

    /// <summary>Real seconds.</summary>
    const int LongestWayHome = 40;

    /// <summary>What the game logs when a request fails. Pages log the answer, too.</summary>
    static readonly Regex s_expected = new(@"OnResponseError|""retCode"":|""CostMs"":|FIGHT_ALREADY_ENDED");

    /// <summary>Entries of the player's progress that change with time or chance.</summary>
    static readonly string[] s_free =
        [.. new[] { TaskAction.Headshots, TaskAction.HeadshotWins, TaskAction.Damage, TaskAction.Skills, TaskAction.AllHeadshots }.Select(action => $"{action}"),
        "secret", "createdAt", "lastLoginTime", "changeNameCd", "lastBuyTime", "cdOver", "orders", "startedAt", "playId", "told", "shelves", "droneList",
        "propSidList", "guides", "opponent", "lastOpponents", "lastMatchTime", "brawlId", "createTime", "startTime", "statusStart", "statusEnd"];

    readonly FaultyLine _line = new();
    readonly PlayedGame _game;
    readonly Deed _deed;

    /// <summary>Gives each request the same luck, however many others came before it.</summary>
    sealed class SameChance : Random
    {
        public override int Next() => 0;
        public override int Next(int end) => 0;
        public override int Next(int first, int end) => first;
        public override float NextSingle() => 0.5f;
    }

    Trial(Deed deed)
    {
        _deed = deed;
        _game = new(chance: new SameChance(), line: _line);
    }

    /// <summary>Returns the player's progress at the end. Fails if the player gets stuck, or if game and server disagree.</summary>
    /// <param name="expected">What the player may have afterwards. It's what he has without trouble.</param>
    public static JsonObject Run(Deed deed, Trouble trouble, params IReadOnlyList<JsonObject> expected)
    {
        using var trial = new Trial(deed);
        trial.Do(trouble);
        trial.ComeHome();
        if (trial.Differs(expected) != null) trial.ReturnToLobby();
        // The player sees that it wasn't done.
        for (int again = 0; again < trouble.Times && !deed.ComesByItself && !deed.Once && trial.Differs(expected) != null; again++) trial.DoAgain();
        if (trial.Differs(expected) is { } difference) Assert.Fail(difference);
        return trial._game.Saved();
    }

    /// <summary>After a restart a brawl that is about to begin takes the player out of the lobby.</summary>
    static bool IsAtHome => FakePointer.Find("FightBtn") != null && !App.ModelManager.GetModel<BrawlModel>().IsInBrawlStatus();

    void Do(Trouble trouble)
    {
        void Spoil()
        {
            _line.Spoil(_deed.Method, trouble.Fault, trouble.Times, trouble.Late);
            if (trouble.Spreads) _line.Otherwise = _ => SpoilNext(trouble.Fault);
        }
        if (_deed.ComesByItself) Spoil();
        if (_deed.Progress != null) _game.ComeBack(_deed.Progress);
        _deed.Go(_game);
        if (!_deed.ComesByItself) Spoil();
        _deed.Press(_game);
        int steps = 0;
        _game.Run.Wait(() => _line.IsHealed || ++steps > LongestDelay && IsAtHome, 20);   // the next request may only come when he presses again
        if (trouble.Closes) Reopen();
    }

    /// <summary>Called for the requests before and after the deed's own.</summary>
    (Fault, float) SpoilNext(Fault fault)
    {
        if (!_line.IsHealed) return default;
        _line.Otherwise = null;
        return (fault, 0);
    }

    void DoAgain()
    {
        _deed.Go(_game);
        _deed.Press(_game);
        ComeHome();
    }

    /// <summary>
    /// The lobby tells its news again when the player comes back from another page. Clothes that the server has refused are sent again before a fight.
    /// </summary>
    void ReturnToLobby()
    {
        ComeHome();   // on a busy machine the game may ask only now whether to try again
        App.ModelManager.GetModel<DressModel>().SendClothChoose();
        _game.Click("PropSetBtn");
        _game.Click("ConfirmBtn");
        ComeHome();
    }

    void Reopen()
    {
        ForgetExpectedErrors();
        _game.Reopen(2, signsIn: false);   // whoever has an account sees no login buttons
    }

    void ForgetExpectedErrors() => _game.Run.Errors.RemoveAll(s_expected.IsMatch);

    void ComeHome()
    {
        var clock = Stopwatch.StartNew();
        List<string> pressed = [];
        for (int steps = 0; steps < StepsAtHome; steps++)
        {
            Assert.True(clock.Elapsed.TotalSeconds < LongestWayHome, "he doesn't come home by " + string.Join(' ', pressed.TakeLast(20)));
            _game.Play(1 / 60f);
            if (IsAtHome) continue;
            steps = 0;
            FightDeeds.GiveUp();
            // The first one tries again. During a search the player waits for his opponent.
            string? way = FakePointer.Find("BtnYes2") != null ? "BtnYes2" : PlayedGame.WayHome;
            if (way != null && !(way == "BtnBack" && SceneObject.FindComponents<MainMatchUI>().Any()))
            {
                pressed.Add(way);
                FakePointer.Down(way);
                _game.Play(0.1f);
                FakePointer.Up();
            }
            Play(0.3f);
        }
    }

    /// <summary>Waits for the servers' answers in real time. On a busy machine a brawl's round would otherwise be over before an answer comes.</summary>
    void Play(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++)
        {
            _game.Run.Step();
            if (i == 0 || ChancePlayer.IsAsking) Thread.Sleep(1);
        }
    }

    /// <summary>Gives the game some seconds, because it sends some changes to the server only a while later.</summary>
    string? Differs(IReadOnlyList<JsonObject> expected)
    {
        string? difference = null;
        for (int i = 0; i < 40 && (difference = Find()) != null; i++, Thread.Sleep(5)) Play(0.2f);
        return difference;

        string? Find()
        {
            var differences = expected.Select(good => HolderCheck.Difference("player", good, _game.Saved(), "a good line", "this one", s_free)).ToList();
            return HolderCheck.Difference(_game) ?? (differences.Contains(null) ? null : differences.FirstOrDefault());
        }
    }

    public void Dispose()
    {
        ForgetExpectedErrors();
        _game.Dispose();
        _line.Dispose();
    }
}
