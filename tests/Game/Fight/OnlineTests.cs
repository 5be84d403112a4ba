using Engine;
using Server;
using Xunit;

/// <summary>The game against a second player, for whom the test speaks to the servers.</summary>
public sealed class OnlineTests : IDisposable
{
    readonly PlayedGame _game = new(line: new());
    readonly Client _other;
    readonly List<FightPeer> _lines = [];
    int _port;

    public OnlineTests()
    {
        _other = new Client(_game.Servers);
        _other.LoginAsGuest("other");
    }

    public void Dispose()
    {
        _lines.ForEach(line => line.Dispose());
        _other.Dispose();
        _game.Run.Errors.RemoveAll(error => error.Contains("FIGHT_ALREADY_ENDED"));   // the game's last input may come after the other player has left
        _game.Dispose();
        _game.Line!.Dispose();
    }

    static ServerFightMatchInfo Match => App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo;

    FightPeer Connect(long uid, string secret)
    {
        var line = new FightPeer(_port, uid);
        _lines.Add(line);
        Assert.Equal(200, line.Login(MD5.GetMD5(secret)));
        return line;
    }

    /// <summary>Starts a duel between both players, and waits until the game has reached the status. Returns the other player's connection.</summary>
    FightPeer Meet(FightStatus until = FightStatus.kEntering)
    {
        _game.Click("FightBtn");
        _game.Run.Wait(() => _other.Call("fight_doMatch").Get<ServerFightMatchInfo>("fightMatchInfo").matchStatus == ServerFightMatchInfo.Status.Success);
        _game.Run.Wait(() => PlayedGame.Fight?.FightStatus == until);
        _port = Match.port;
        return Connect(_other.Uid, _other.Secret);
    }

    FightPeer Begin()
    {
        var other = Meet();
        int room = other.Next(push => push.MatchSuccessPush).RoomId;
        Assert.Equal(200, other.Ask(request => request.PlayerReadyParams = new() { RoomId = room }));
        _game.Run.Wait(() => PlayedGame.Fight!.FightStatus == FightStatus.kFighting, 30);
        return other;
    }

    /// <summary>Ends the game's connection to the fight server. Its next connections go to this port.</summary>
    void Redirect(int port)
    {
        Match.port = port;
        App.GameSocketManager.CloseConncet();
    }

    void WaitForLog(string line) => _game.Run.Wait(() => _game.Run.Log.Contains(line), 30);

    void SeeVictory()
    {
        _game.Run.Wait(() => PlayedGame.Fight?.FightStatus == FightStatus.kFightResult, 40);
        Assert.Equal(BattleResultType.Win, PlayedGame.Fight!.BattleModel.Result.resultType);
    }

    /// <summary>Lets the other player leave the duel by starting one against a machine player.</summary>
    void OtherLeaves() => Assert.Equal(200, _other.Call("fight_startFightWithAI").Code);

    /// <summary>If the server refuses the pay at first, the lobby asks for it again.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoIsStoodUpHearsItAndIsPaid(bool isRefused)
    {
        if (isRefused) _game.Line!.Spoil("fight_afterFight", Fault.Refused);
        Meet();
        _game.Run.Wait(() => SceneObject.Find("Toast/Body/Text")?.GetComponent<Label>()?.Text == "Waiting for the other one", 30);
        OtherLeaves();
        _game.Click("BtnConfirm");
        if (isRefused)
        {
            _game.Run.Wait(() => App.GameUIManager.isUIShow(BattleInterruptUI.Path), 20);
            _game.Click("BtnConfirm");
        }
        _game.Run.Wait(() => App.GameUIManager.IsFlyItemId(2001001), 20);
        _game.WaitFor("FightBtn");
        Assert.Null(PlayedGame.Fight);
        _game.Run.Errors.RemoveAll(_game.Line!.Explains);
    }

    /// <summary>A player whose game stood still while the street loaded must not read that the opponent has left.</summary>
    [Fact]
    public void WhoSleepsThroughTheStartOfADuelReadsThatHeCameTooLate()
    {
        Meet();
        using var server = new FightServer(System.Net.IPAddress.Loopback);
        var player = App.ModelManager.GetModel<PlatUserModel>();
        var room = new FightRoom(new(player.Uid, MD5.GetMD5(player.SecretKey), new(), new()), new(_other.Uid, MD5.GetMD5(_other.Secret), new(), new()), 1,
            entryTime: 500, patience: 60_000);
        server.Open(room);
        Redirect(server.Port);
        _port = server.Port;
        var other = Connect(_other.Uid, _other.Secret);
        Assert.Equal(200, other.Ask(request => request.PlayerReadyParams = new() { RoomId = room.Id }));
        other.Next(push => push.FightEndPush);
        string told = App.LocalizeManager.GetText("pvp_result_too_late");
        _game.Run.Wait(() => SceneObject.FindComponents<MessageBoxUI>().Any(page => page.m_TxtTitle.Text == told), 20);
        _game.Click("BtnYes");
        _game.WaitFor("FightBtn");
    }

    [Fact]
    public void WhoseOpponentLeavesTheDuelHearsItAndHasWon()
    {
        Begin();
        OtherLeaves();
        _game.Run.Wait(() => SceneObject.FindComponents<Label>().Any(label => label.Text == "Your opponent has left"), 20);
        Assert.Equal(BattleResultType.Win, PlayedGame.Fight!.BattleModel.Result.resultType);
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
    }

    /// <summary>
    /// If the line stood still when the duel ended, the game doesn't know why the player has won. It mustn't say that the opponent has left. What the
    /// player did in the duel counts for tasks.
    /// </summary>
    [Fact]
    public void WhoseLineStoodStillAtTheEndIsToldAtHomeThatHeHasWon()
    {
        const int damageTask = 5;
        Begin();
        var (fight, model) = (PlayedGame.Fight!, PlayedGame.Fight!.BattleModel);
        var result = model.Result;
        model.GetPlayer(model.SelfUserId)!.totalDamage = 1234;
        fight.FightStartTime -= 10_000;   // as if the last ten seconds had never come
        OtherLeaves();
        _game.Click("BtnConfirm");
        Assert.False(result.enemyEscape);
        Assert.Equal(BattleResultType.Win, App.ModelManager.GetModel<BattleRewardModel>().InterruptResult);
        Assert.InRange((int)_game.Saved()["tasks"]!["today"]![$"{damageTask}"]!, 1234, 2000);
    }

    /// <summary>The fight server waits for some seconds until both games have named the winner.</summary>
    [Fact]
    public void WhoWaitsForTheWinnersNameSeesTheOpponentStand()
    {
        Begin();
        var (fight, view) = (PlayedGame.Fight!, PlayedGame.Fight!.BattleView);
        var opponent = view.TargetLayer.FindTargetView(view.World.EnemyPlayerElemInsId)!;
        _game.AwaitSteps(opponent);
        new BTActTieSettlementNode().Execute([view.World]);
        _game.Play(1.5f);   // he ends his step first
        Assert.Equal((FightStatus.kFightDeath, false), (fight.FightStatus, PlayedGame.Walks(opponent)));
    }

    /// <summary>If the opponent leaves at once, the player must be back in the lobby, which is still below the page of the search.</summary>
    [Fact]
    public void AMatchThatBreaksAtOnceEndsInTheLobby()
    {
        Meet(FightStatus.kMatchSuccess);
        OtherLeaves();
        _game.Click("BtnConfirm");
        _game.Click("FightBtn");
        _game.Run.Wait(() => PlayedGame.Fight?.FightStatus >= FightStatus.kMatching);
    }

    [Fact]
    public void ADuelOutlivesItsLines()
    {
        var other = Meet();
        int room = other.Next(push => push.MatchSuccessPush).RoomId;
        Assert.Equal(200, other.Ask(request => request.PlayerReadyParams = new() { RoomId = room }));
        using var nobody = new FakePeer(_ => { });
        Redirect(nobody.Port);
        WaitForLog("Send  kPlayReady");   // the message is lost, because no real server gets it
        Match.port = _port;
        _game.Run.Wait(() => PlayedGame.Fight!.FightStatus == FightStatus.kFighting, 30);

        using var silence = new FakePeer(stream => stream.CopyTo(Stream.Null));
        Redirect(silence.Port);
        OtherLeaves();
        SeeVictory();   // the game server tells the result
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
    }

    static bool IsWaiting => SceneObject.FindComponents<NetWorkBusyUI>().Any(page => page.m_LoadingBar.ActiveInHierarchy);

    [Fact]
    public void ALineThatStallsIsSeen()
    {
        Begin();
        using var silence = new FakePeer(stream => stream.CopyTo(Stream.Null));
        int lines = Lines;
        Redirect(silence.Port);
        _game.Run.Wait(() => IsWaiting);
        _game.Run.Wait(() => Lines > lines + 1);   // the game has connected again, and still gets no answer
        Assert.True(IsWaiting);
        Match.port = _port;
        _game.Run.Wait(() => !IsWaiting, 20);
        int frame = PlayedGame.Fight!.FrameId;
        _game.Run.Wait(() => PlayedGame.Fight.FrameId > frame + 20);
    }

    /// <summary>A player who only watches must send signs of life to the fight server, because he would lose by his silence.</summary>
    [Fact]
    public void WhoOnlyWatchesSaysThatHeIsThereHoweverSlowHisMachineIs()
    {
        Begin();
        int frame = PlayedGame.Fight!.FrameId, beats = Beats();
        _game.Run.Wait(() => PlayedGame.Fight.FrameId > frame + 5);
        for (int i = 0; i < 60; i++, Thread.Sleep(20)) _game.Run.Host.Step(0.2f);   // the fight server needs some real time to send the next frames
        Assert.True(Beats() > beats);

        int Beats() => _game.Run.Log.Split("kHeartbeat").Length;
    }

    /// <summary>If the other player closes the game in which the servers run, this player must soon hear it, and be able to leave.</summary>
    [Fact]
    public void WhoseServersHaveGoneHearsItSoonAndCanLeave()
    {
        Begin();
        _game.StopServers();
        long gone = _game.Run.Host.UtcMilliseconds;
        _game.Click("BtnNo");
        Assert.InRange(_game.Run.Host.UtcMilliseconds - gone, 0, 25_000);
        Assert.Equal(0, _game.Run.Host.ExitCode);
        _game.Run.Errors.Clear();
    }

    int Lines => _game.Run.Log.Split("StartConnect host=").Length;

    /// <summary>Before the duel begins, the fight server only answers, so the game must ask often enough to know that the connection works.</summary>
    [Fact]
    public void ASlowMachineKeepsItsConnectionWhileItWaitsForTheDuel()
    {
        Meet();
        WaitForLog("Send  kPlayReady");
        int lines = Lines;
        for (int i = 0; i < 60; i++, Thread.Sleep(20)) _game.Run.Host.Step(0.2f);
        Assert.Equal(lines, Lines);
    }

    /// <summary>A message that the game sends on a new connection before the login must wait for the login.</summary>
    [Fact]
    public void WhatIsSaidBeforeTheLoginWaitsForIt()
    {
        var other = Meet();
        int room = other.Next(push => push.MatchSuccessPush).RoomId, lines = Lines;
        Assert.Equal(200, other.Ask(request => request.PlayerReadyParams = new() { RoomId = room }));
        Redirect(_port);
        _game.Run.Wait(() => Lines > lines);
        Thread.Sleep(200);   // until the connection is open, still without a login
        PlayedGame.Fight!.NetSystem!.SendReady();
        _game.Run.Wait(() => PlayedGame.Fight?.FightStatus == FightStatus.kFighting, 30);
    }

    [Fact]
    public void WhoIsRefusedByTheFightServerCanSignInAgain()
    {
        Meet();
        WaitForLog("Send  kPlayReady");   // the street is loaded, and the lobby has gone
        using var strange = new FightServer(System.Net.IPAddress.Loopback);
        long uid = App.ModelManager.GetModel<PlatUserModel>().Uid;
        strange.Open(new FightRoom(new(uid, MD5.GetMD5("another"), new(), new()), new(1, MD5.GetMD5("x"), new(), new()), 1));
        Redirect(strange.Port);
        _game.Run.Wait(() => Scenes.ActiveName == "launcher", 30);
        _game.Click("BtnYes");
        _game.WaitFor("BtnVisitor");
        _game.Run.Errors.Clear();
    }

    /// <summary>
    /// A player who comes back to a duel that ends meanwhile must hear it, whether the news comes while the street loads or a moment later.
    /// </summary>
    [Fact]
    public void WhoComesBackToADuelThatEndsMeanwhileIsNotLeftInTheStreet()
    {
        Begin();
        _game.Reopen(1);
        _game.Run.Wait(() => PlayedGame.Fight?.FightStatus >= FightStatus.kEntering, 30);
        OtherLeaves();
        SeeVictory();
        _game.Click("BtnClose");
        _game.WaitFor("FightBtn");
    }

    [Fact]
    public void WhoComesBackBeforeTheDuelHasBegunTakesPartInIt()
    {
        var other = Meet();
        int room = other.Next(push => push.MatchSuccessPush).RoomId;
        Assert.Equal(200, other.Ask(request => request.PlayerReadyParams = new() { RoomId = room }));
        _game.Reopen(1);
        _game.Run.Wait(() => PlayedGame.Fight is { FightStatus: FightStatus.kFighting, FrameId: > 20 }, 20);
    }

    /// <summary>
    /// A player who closes the game before the duel begins is told how it ended. The other player was ready a moment later, and fought alone.
    /// </summary>
    [Fact]
    public void WhoClosesTheGameBeforeTheDuelBeginsIsToldHowItEnded()
    {
        var other = Meet();
        int room = other.Next(push => push.MatchSuccessPush).RoomId;
        WaitForLog("Send  kPlayReady");
        _game.Run.Wait(() => _game.Run.Log.Split("Send  kPlayReady")[^1].Contains("OnReceiveMessage"), 30);   // the fight server has received it
        _game.Reopen(1, signsIn: false);
        Assert.Equal(200, other.Ask(request => request.PlayerReadyParams = new() { RoomId = room }));
        Assert.Equal(200, other.Ask(request => request.FightResultParams = new() { WinPlayerId = _other.Uid }));
        other.Next(push => push.FightEndPush);
        _game.Click("BtnVisitor");
        _game.WaitFor("BtnConfirm");
        Assert.Equal(BattleResultType.Lose, App.ModelManager.GetModel<BattleRewardModel>().InterruptResult);
    }

    /// <summary>
    /// A player who comes back to a duel that he has won must see his victory, although the fight server sends everything before the street is
    /// loaded.
    /// </summary>
    [Fact]
    public void WhoComesBackToAWonDuelHasWon()
    {
        Begin();
        _game.Reopen(1);
        _game.Run.Wait(() => App.ModelManager.GetModel<FightModel>().FightStatus != 0, 30);
        OtherLeaves();
        SeeVictory();
    }
}
