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

    /// <summary>Real seconds.</summary>
    const int LongestWayHome = 40;

    /// <summary>What the game logs when a request fails. Pages log the answer, too.</summary>
    static readonly Regex s_expected = new(@"OnResponseError|""retCode"":|""CostMs"":");

    /// <summary>Entries of the player's progress that change with time or chance.</summary>
    static readonly string[] s_free =
        ["secret", "createdAt", "lastLoginTime", "changeNameCd", "lastBuyTime", "cdOver", "orders", "startedAt", "playId", "told", "shelves", "droneList", "propSidList", "guides"];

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
    /// <param name="expected">The progress that the same deed gives without trouble.</param>
    public static JsonObject Run(Deed deed, Trouble trouble, JsonObject? expected = null)
    {
        using var trial = new Trial(deed);
        trial.Do(trouble);
        trial.ComeHome();
        if (trial.Differs(expected) != null) trial.ReturnToLobby();
        if (trial.Differs(expected) != null && !deed.ComesByItself) trial.DoAgain();   // the player sees that it wasn't done
        if (trial.Differs(expected) is { } difference) Assert.Fail(difference);
        return trial._game.Saved();
    }

    void Do(Trouble trouble)
    {
        void Spoil() => _line.Spoil(_deed.Method, trouble.Fault, trouble.Times, trouble.Late);
        if (_deed.ComesByItself) Spoil();
        if (_deed.Progress != null) _game.ComeBack(_deed.Progress);
        _deed.Go(_game);
        if (!_deed.ComesByItself) Spoil();
        _deed.Press(_game);
        _game.Run.Wait(() => _line.IsHealed, 20);
        if (trouble.Closes) Reopen();
    }

    void DoAgain()
    {
        _deed.Go(_game);
        _deed.Press(_game);
        ComeHome();
    }

    /// <summary>The lobby tells its news again when the player comes back from another page.</summary>
    void ReturnToLobby()
    {
        _game.Click("PropSetBtn");
        _game.Click("ConfirmBtn");
        ComeHome();
    }

    void Reopen()
    {
        ForgetExpectedErrors();
        _game.Reopen(10, signsIn: false);   // whoever has an account sees no login buttons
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
            if (FakePointer.Find("FightBtn") != null) continue;
            steps = 0;
            string? way = FakePointer.Find("BtnYes2") != null ? "BtnYes2" : PlayedGame.WayHome;   // the first one tries again
            if (way != null)
            {
                pressed.Add(way);
                FakePointer.Down(way);
                _game.Play(0.1f);
                FakePointer.Up();
            }
            _game.Play(0.3f);
            Thread.Sleep(1);
        }
    }

    /// <summary>Gives the game some seconds, because it sends some changes to the server only a while later.</summary>
    string? Differs(JsonObject? expected)
    {
        string? difference = null;
        for (int i = 0; i < 40 && (difference = Find()) != null; i++, Thread.Sleep(5)) _game.Play(0.2f);
        return difference;

        string? Find() => HolderCheck.Difference(_game)
            ?? (expected == null ? null : HolderCheck.Difference("player", expected, _game.Saved(), "a good line", "this one", s_free));
    }

    public void Dispose()
    {
        ForgetExpectedErrors();
        _game.Dispose();
        _line.Dispose();
    }
}
