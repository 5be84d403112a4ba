using NetTests;
using Xunit;
using static BrawlModel;

public sealed class BrawlModelTests : IDisposable
{
    readonly GameRun _game = new();
    readonly FakePeer _server;
    readonly List<State> _states = [];
    readonly List<string> _asked = [];

    /// <summary>Answers to this method wait until the test releases `_late`.</summary>
    string _lateMethod = "";
    readonly SemaphoreSlim _late = new(0);

    /// <summary>Return codes and brawls of the next answers. The last one is repeated.</summary>
    readonly Queue<(int Code, string Brawl)> _answers = new();

    public BrawlModelTests()
    {
        _server = FakePeer.Http((target, _) =>
        {
            string method = target.Split("medhod=")[1].Split('&')[0];
            lock (_answers) _asked.Add(method);
            if (method == Volatile.Read(ref _lateMethod)) _late.Wait();
            lock (_answers)
            {
                var (code, brawl) = _answers.Count > 1 ? _answers.Dequeue() : _answers.Peek();
                return FakePeer.Ok($$$"""[{"errCode":0,"ts":1800000000,"st":0},[{"retCode":{{{code}}},"info":{"brawlInfo":{ {{{brawl}}} } } }]]""");
            }
        });
        App.GlobalData.Init("test", new JsonMap { ["test"] = new JsonMap { ["HttpUrl"] = $"http://127.0.0.1:{_server.Port}/api" } });
        Model.StateUpdateCallback = (state, _) => _states.Add(state);
    }

    public void Dispose()
    {
        Model.Clear();
        _late.Release(9);
        _server.Dispose();
        _game.Dispose();
    }

    static BrawlModel Model => App.ModelManager.GetModel<BrawlModel>();

    void Answers(params (int, string)[] answers)
    {
        lock (_answers)
            foreach (var answer in answers) _answers.Enqueue(answer);
    }

    [Fact]
    public void WhoWasOutTogetherSharesAPlace()
    {
        Model.GetBrawlInfo.ServerInfo.memberMax = 8;
        Assert.Equal((8, 7, -1L, 0), (Model.GetSelfRank(), Model.GetSelfRankIndex(), Model.GetChampionUid(), Model.GetSelfKills()));
        long[] times = [500, 100, 300, 200, 300, 100, 400, 300];
        Model.GetRankInfo.ServerInfo = new()
        {
            brawlRankList = [.. times.Select((time, i) => new ServerBrawlRank { uid = i + 1, gameOverTime = time })],
        };
        Assert.Equal([1, 2, 5, 5, 5, 6, 8, 8], Model.GetRanks().Select(entry => entry.rank));
        Assert.Equal(1, Model.GetChampionUid());
    }

    [Fact]
    public void JoiningLastsUntilTheServerHasAPlace()
    {
        Answers((200, "\"playerStatus\":1,\"memberCnt\":7,\"memberMax\":8"),
            (200, "\"playerStatus\":10,\"memberMax\":8,\"statusEnd\":1900000000000"));
        Assert.True(Model.StartJoin());
        _game.Wait(() => _states.Contains(State.JoinSuccess));
        Assert.Equal([State.StartJoin, State.ContinueJoin, State.ContinueJoin, State.JoinSuccess], _states);
        Assert.False(Model.StartJoin());   // the player is already in a brawl
    }

    [Fact]
    public void ARefusedCancelMeansThatThePlayerIsOut()
    {
        Answers((200, "\"playerStatus\":1,\"memberCnt\":1,\"memberMax\":8,\"startTime\":1900000000000"), (681027, ""));
        Model.StartJoin();
        _game.Wait(() => _states.Contains(State.ContinueJoin));
        App.EventManager.Fire("Battle:CancelMatch");
        _game.Wait(() => _states.Contains(State.CancelJoinSuccess));
        Assert.Equal([State.StartCancelJoin, State.None, State.Error, State.CancelJoinSuccess], _states.Skip(2));
    }

    /// <summary>
    /// While its disk is full, the server refuses to move the brawl on. The player must be able to go on later, or back to the lobby.
    /// </summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void WhoIsRefusedForAWhileGoesOnOrBack(bool wantsBack)
    {
        Answers((200, "\"playerStatus\":1,\"memberCnt\":7,\"memberMax\":8"), (Codes.DiskFull, ""), (Codes.DiskFull, ""));
        if (!wantsBack) Answers((200, "\"playerStatus\":10,\"memberMax\":8,\"statusEnd\":1900000000000"));
        Model.StartJoin();
        _game.Wait(() => _states.Contains(State.Error));
        if (wantsBack) App.EventManager.Fire("Battle:CancelMatch");
        _game.Wait(() => wantsBack ? _states.Contains(State.CancelJoinSuccess) : Model.JionSuccessTime > 0);
    }

    /// <summary>If the server refuses the first request already, there is no room in which the player could wait. The page must close.</summary>
    [Fact]
    public void WhoGetsNoPlaceIsBackInTheLobby()
    {
        Answers((Codes.DiskFull, ""), (200, ""));
        Model.StartJoin();
        _game.Wait(() => _states.Contains(State.CancelJoinSuccess));
    }

    int Asked(string method)
    {
        lock (_answers) return _asked.Count(asked => asked == method);
    }

    /// <summary>Lets game time pass without waiting for answers.</summary>
    void Play(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++) _game.Host.Step();
    }

    /// <summary>
    /// After the player has pressed "Back", the game must not join the brawl again, even if answers are slow or the server refuses to cancel.
    /// </summary>
    [Theory]
    [InlineData(ERROR_NOT_IN_BRAWL_ROOM), InlineData(Codes.NotAllowed)]
    public void ALateAnswerDoesNotUndoTheWayBack(int refusal)
    {
        const string inRoom = "\"playerStatus\":1,\"memberCnt\":7,\"memberMax\":8";
        Answers((200, inRoom), (200, inRoom), (refusal, ""), (200, inRoom));
        Model.StartJoin();
        _game.Wait(() => _states.Contains(State.ContinueJoin));
        Volatile.Write(ref _lateMethod, "brawl_doJoin");
        _game.Wait(() => Asked("brawl_doJoin") == 2);
        App.EventManager.Fire("Battle:CancelMatch");
        Volatile.Write(ref _lateMethod, "brawl_doJoinCancel");
        _late.Release();
        _game.Wait(() => Asked("brawl_doJoinCancel") == 1);
        Play(30);
        _late.Release();
        _game.Wait(() => _states.Contains(State.CancelJoinSuccess));
        Play(5);
        Assert.Equal((2, false), (Asked("brawl_doJoin"), Model.IsInBrawlStatus()));
    }

    /// <summary>When a player has left a brawl, it goes on on the server. A late answer with its status must not bring him back.</summary>
    [Fact]
    public void WhoHasLeftIsNotBroughtBackByALateAnswer()
    {
        Answers((200, "\"playerStatus\":5,\"statusEnd\":1900000000000"));
        Model.GetBrawlInfo.ServerInfo.statusEnd = 1900000000000;
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.FightResult);
        Volatile.Write(ref _lateMethod, "brawl_getInfo");
        App.EventManager.Fire("Gb:ApplicationRunningAfterSync");
        _game.Wait(() => Asked("brawl_getInfo") == 1);
        Model.Quit();
        Play(30);
        _late.Release(9);
        _game.Wait(() => Model.GetBrawlInfo.ServerInfo.playerStatus == ServerBrawlPlayerStatus.SelectGun);
        App.EventManager.Fire("Gb:ApplicationRunningAfterSync");
        Play(5);
        Assert.False(Model.IsInBrawlStatus());
        Assert.DoesNotContain(State.SelectGun, _states);
    }

    /// <summary>
    /// Any answer may bring the brawl's next status, also the answer to another request. The game must enter that status, or the player would be
    /// stuck.
    /// </summary>
    [Fact]
    public void AStatusThatAnotherAnswerBroughtIsNotSkipped()
    {
        Answers((200, "\"playerStatus\":12,\"statusStart\":5,\"statusEnd\":1900000000000"));
        Model.GetBrawlInfo.ServerInfo.statusEnd = App.TimeManager.HttpSerMilliTimeStamp + 50;
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.FightResult);
        Model.GetBrawlInfo.ServerInfo = new() { playerStatus = ServerBrawlPlayerStatus.AddWinHp, statusStart = 5 };
        _game.Wait(() => _states.Contains(State.AddWinHp));
    }

    /// <summary>
    /// After a pause the fight catches up. If it ends before the server has answered how the brawl stands, its result must still be reported.
    /// </summary>
    [Fact]
    public void ARoundDecidedJustAfterAPauseIsReported()
    {
        Answers((200, "\"playerStatus\":3,\"targetUid\":-1,\"statusEnd\":1900000000000"));
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Fighting);
        _game.Wait(() => _states.Contains(State.StartFight) || _states.Contains(State.GetAiInfo));
        App.EventManager.Fire("Gb:ApplicationRunningAfterSync");
        Model.EndFightWithAI(BattleResultType.Lose);
        _game.Wait(() =>
        {
            lock (_answers) return _asked.Contains("brawl_endFightWithAI");
        });
    }

    /// <summary>
    /// When a round against a person has ended, another answer can bring the next status at any moment, above all if the window was minimised. By then
    /// the server must have been told what the player did.
    /// </summary>
    [Fact]
    public void WhatWasDoneAgainstAPersonIsToldAtOnce()
    {
        Answers((200, "\"playerStatus\":3,\"targetUid\":7,\"statusEnd\":1900000000000"));
        (App.TimeManager.HttpSerMilliTimeStamp, Model.GetBrawlInfo.ServerInfo.statusEnd) = (1800000000000, 1900000000000);
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Fighting);
        _game.Wait(() => _states.Contains(State.StartFight));
        int asked = Asked("brawl_getInfo");
        Model.EndPvpFight(BattleResultType.Lose);
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Ended);
        _game.Wait(() => Asked("brawl_getInfo") > asked);
    }

    /// <summary>The server refuses the search for the round's opponent, and then also tells nothing about the brawl.</summary>
    [Fact]
    public void TheSearchGoesOnAfterTwoRefusals()
    {
        Answers((Codes.DiskFull, ""), (Codes.DiskFull, ""), (200, "\"playerStatus\":2"));
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Matching);
        _game.Wait(() => Asked("brawl_doMatch") == 2);
    }

    /// <summary>If the result got lost, the player would have to fight the same round once more.</summary>
    [Fact]
    public void ARoundsResultIsToldAgainIfTheServerCannotTakeIt()
    {
        Answers((200, "\"playerStatus\":3,\"targetUid\":-1,\"statusEnd\":1900000000000"), (Codes.DiskFull, ""));
        Model.GetBrawlInfo.ServerInfo.statusEnd = 1900000000000;
        Model.GetFightAiInfo.ServerInfo = new();
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Fighting);
        _game.Wait(() => _states.Contains(State.StartFight));
        Model.EndFightWithAI(BattleResultType.Win);
        _game.Wait(() => Asked("brawl_endFightWithAI") == 2);
    }

    /// <summary>If the choice got lost, the player would see no offers any more and get the server's default.</summary>
    [Fact]
    public void AChosenGunIsToldAgainIfTheServerCannotTakeIt()
    {
        Answers((Codes.DiskFull, ""), (200, "\"playerStatus\":2"));
        Model.GetBrawlInfo.ServerInfo.statusEnd = 1900000000000;
        Model.ForwardToNextStatus(ServerBrawlPlayerStatus.SelectGun);
        Model.SelectGun(1);
        _game.Wait(() => Asked("brawl_selectGun") == 2 && _states.Contains(State.SelectGunDone));
    }
}
