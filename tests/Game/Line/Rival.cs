using Kx.Battle;
using Server;
using Xunit;

/// <summary>A person on the player's servers, for whom the test speaks. The player meets him in duels or brawls, and wins.</summary>
sealed class Rival
{
    /// <summary>What the rival does again and again. To leave a duel means that he is gone before it begins.</summary>
    public enum Habit { LosesDuels, LeavesDuels, LosesBrawls }

    static Rival? s_last;

    readonly LocalServers _servers;
    readonly Habit _habit;
    volatile bool _isReady;

    Rival(LocalServers servers, Habit habit)
    {
        (_servers, _habit) = (servers, habit);
        Task.Run(Play);
    }

    /// <summary>Waits until a rival searches for an opponent, or has joined a brawl.</summary>
    public static void Come(PlayedGame game, Habit habit)
    {
        if (s_last?._servers != game.Servers) s_last = new(game.Servers, habit);
        Assert.True(SpinWait.SpinUntil(() => s_last._isReady, 30_000));   // the game stands still, because a brawl would begin soon
    }

    /// <summary>Ends with an exception, which nobody sees, when the test stops the servers.</summary>
    void Play()
    {
        using var client = new Client(_servers);
        client.LoginAsGuest("rival");
        while (true)
            if (_habit == Habit.LosesBrawls) Brawl(client);
            else Duel(client);
    }

    void Duel(Client client)
    {
        ServerFightMatchInfo match;
        do
        {
            Thread.Sleep(20);
            match = client.Call("fight_doMatch").Get<ServerFightMatchInfo>("fightMatchInfo");
            _isReady = match.matchStatus == ServerFightMatchInfo.Status.Matching;
        }
        while (match.matchStatus != ServerFightMatchInfo.Status.Success);
        if (_habit == Habit.LosesDuels)
        {
            using var line = Begin(client, match);
            Thread.Sleep(500);
        }
        client.Call("fight_startFightWithAI");
    }

    void Brawl(Client client)
    {
        client.Call("brawl_doJoin");
        _isReady = true;
        while (!client.MeetsAPersonInBrawl())
        {
            if (client.Call("brawl_getInfo").Get<ServerBrawlInfo>("brawlInfo").playerStatus == ServerBrawlPlayerStatus.Ended) return;
            Thread.Sleep(20);
        }
        _isReady = false;
        using var line = Begin(client, client.Call("brawl_doMatch").Get<ServerFightMatchInfo>("fightMatchInfo"));
        line.Ask(request => request.FightResultParams = new() { WinPlayerId = client.Get<ServerBrawlInfo>("brawlInfo").targetUid });
        while (line.Ask(request => request.ClientHeartbeatParams = new()) == 200
            && client.Call("brawl_getInfo").Get<ServerBrawlInfo>("brawlInfo").playerStatus != ServerBrawlPlayerStatus.Ended) Thread.Sleep(100);
    }

    /// <summary>Returns a connection to the fight server after the fight has begun.</summary>
    static FightPeer Begin(Client client, ServerFightMatchInfo match)
    {
        var line = new FightPeer(match.port, client.Uid);
        line.Login(MD5.GetMD5(client.Secret));
        line.Ask(request => request.PlayerReadyParams = new() { RoomId = match.matchId });
        while (line.Sync(match.matchId, 0) == (int)BattleNetSystemRetCode.FIGHT_NOT_STARTED_YET) Thread.Sleep(50);
        return line;
    }
}
