using Xunit;

public class BrawlTests
{
    const int Won = (int)BattleResultType.Win, Lost = (int)BattleResultType.Lose;

    static ServerBrawlInfo Ask(Client client, string method = "brawl_getInfo", params (string, object?)[] parameters) =>
        client.Call(method, parameters).Get<ServerBrawlInfo>("brawlInfo");

    /// <summary>
    /// Checks that the player has this status. Then asks again after the status has ended, as the game does, and returns the next one.
    /// </summary>
    static ServerBrawlInfo AfterIts(Client client, ServerBrawlPlayerStatus status)
    {
        var info = Ask(client);
        Assert.Equal(status, info.playerStatus);
        client.Now = info.statusEnd + 500;
        return Ask(client);
    }

    static Client Joined()
    {
        var client = new Client(veterans: true);
        client.LoginAsGuest();
        client.Call("user_changeName", ("nickname", "Ann+Lee"));
        var info = Ask(client, "brawl_doJoin");
        Assert.Equal((ServerBrawlPlayerStatus.Joining, 8), (info.playerStatus, info.memberMax));
        client.Now = info.startTime;
        var full = Ask(client, "brawl_doJoin");
        Assert.Equal(ServerBrawlPlayerStatus.JoinSuccess, full.playerStatus);
        Assert.Equal(info.memberAvatars, full.memberAvatars);   // the players seen while waiting are the opponents
        Assert.Equal(7, full.memberAvatars!.Distinct().Count());
        return client;
    }

    static void JoinNext(Client client)
    {
        client.Now = Ask(client, "brawl_doJoin").startTime;
        Ask(client, "brawl_doJoin");
    }

    static ServerBrawlInfo Fight(Client client, int result, int hp)
    {
        client.Call("brawl_doMatch");
        // A round against a machine player begins at once.
        Assert.Equal(ServerFightMatchInfo.Status.Success, client.Get<ServerFightMatchInfo>("fightMatchInfo").matchStatus);
        string opponent = client.Get<ServerFightMatchInfo>("fightMatchInfo").targetUid;
        client.Call("brawl_doMatch");
        Assert.Equal(opponent, client.Get<ServerFightMatchInfo>("fightMatchInfo").targetUid);
        var rival = client.Call("brawl_startFightWithAI").Get<ServerFightAiInfo>("fightAIInfo");
        Assert.True(rival.curHealth > 0);
        Assert.True(rival.propSidLists!.Count <= Ask(client).unlockPropCnt);
        Assert.All(rival.buffs!, boost => Assert.NotInRange(boost, 3400017, 3400022));   // more health and other guns do nothing for a machine player
        client.Now += 30_000;
        return Ask(client, "brawl_endFightWithAI", ("result", result), ("hp", hp), ("propList", new List<int>()));
    }

    [Fact]
    public void ThreeVictoriesMakeAChampion()
    {
        using var client = Joined();
        client.Call("user_getAsset");
        int before = client.Get<ServerResourceInfo>("resourceInfo").resource![2001001];
        var info = AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
        Assert.Equal(ServerBrawlPlayerStatus.SelectGun, info.playerStatus);
        var guns = client.Get<ServerSelectGunInfo>("selectGunInfo").gunList!;
        Assert.Contains(info.gunId, guns);   // the player's current gun
        info = Ask(client, "brawl_selectGun", ("index", 2));
        Assert.Equal((ServerBrawlPlayerStatus.Matching, guns[2], 1), (info.playerStatus, info.gunId, info.unlockPropCnt));

        for (int round = 1; round <= 2; round++)
        {
            Assert.Equal(ServerBrawlPlayerStatus.FightResult, Fight(client, Won, 100).playerStatus);
            info = AfterIts(client, ServerBrawlPlayerStatus.FightResult);
            Assert.True(info.hp > 100);
            Assert.Equal(1 + round, info.unlockPropCnt);
            info = AfterIts(client, ServerBrawlPlayerStatus.AddWinHp);
            var offer = client.Get<ServerSelectBuffInfo>("selectBuffInfo").buffList!;
            Assert.Equal(3, offer.Count);
            Assert.Equal((round, offer[0]), (info.buffList!.Count, info.buffList[^1]));   // the first boost, until the player chooses
            info = round == 1 ? Ask(client, "brawl_selectBuff", ("index", 1))
                : AfterIts(client, ServerBrawlPlayerStatus.SelectBuff);   // a player who doesn't choose gets a boost, too
            Assert.Equal((ServerBrawlPlayerStatus.Matching, round), (info.playerStatus, info.buffList!.Count));
            Assert.Equal(offer[round == 1 ? 1 : 0], info.buffList[^1]);
            Assert.Equal(round == 1 ? (3, 4) : (1, 6), (info.memberAvatars!.Count, info.outAvatars!.Count));   // opponents still in, opponents out
        }
        Assert.Equal(ServerBrawlPlayerStatus.Ended, Fight(client, Won, 50).playerStatus);
        var ranks = client.Call("brawl_pvprank").Get<ServerFightRankInfo>("brawlRankInfo").brawlRankList;
        Assert.Equal((8, client.Uid, "Ann Lee", 3), (ranks.Count, ranks[0].uid, ranks[0].name, ranks[0].winCnt));
        Assert.Equal(7, client.Call("brawl_broadcast").Get<ServerBrawlBroadcastInfo>("brawlBroadcastInfo").fightReportList.Count);

        var gains = client.Call("brawl_afterFight").Get<ServerGainInfo>("gainInfo").resourceList;
        Assert.Equal(320, gains[2001001]);
        Assert.DoesNotContain(2001003, gains.Keys);   // experience is of no use at the top level
        Assert.Equal(gains, client.Call("brawl_afterFight").Get<ServerGainInfo>("gainInfo").resourceList);
        client.Call("user_getAsset");
        Assert.Equal(before + 320, client.Get<ServerResourceInfo>("resourceInfo").resource![2001001]);
    }

    /// <summary>As after a duel. He couldn't use any more manuals for that one.</summary>
    [Fact]
    public void WhoseGunHasItsLastLevelGetsManualsForAnother()
    {
        using var client = Joined();
        AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
        int gun = Ask(client).gunId, manual = 2007000 + gun / 1000 % 10;
        foreach (int item in new[] { 2001001, manual }) client.Grant(item, 100_000);
        while (client.Call("weapon_levelup", ("weaponId", gun)).Code == 200) { }
        AfterIts(client, ServerBrawlPlayerStatus.SelectGun);
        Fight(client, Lost, 0);
        var gains = client.Call("brawl_afterFight").Get<ServerGainInfo>("gainInfo").resourceList;
        Assert.InRange(Assert.Single(gains.Keys, item => item != 2001001), 2007001, 2007005);
        Assert.DoesNotContain(manual, gains.Keys);
    }

    /// <summary>On a slow line, a choice in the last second arrives when its time is over.</summary>
    [Fact]
    public void AChoiceInTheLastSecondCounts()
    {
        using var client = Joined();
        client.Now = AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess).statusEnd + 700;
        int gun = client.Get<ServerSelectGunInfo>("selectGunInfo").gunList![2];
        Assert.Equal(gun, Ask(client, "brawl_selectGun", ("index", 2)).gunId);
        Fight(client, Won, 100);
        AfterIts(client, ServerBrawlPlayerStatus.FightResult);
        client.Now = AfterIts(client, ServerBrawlPlayerStatus.AddWinHp).statusEnd + 700;
        int boost = client.Get<ServerSelectBuffInfo>("selectBuffInfo").buffList![1];
        Assert.Equal(boost, Ask(client, "brawl_selectBuff", ("index", 1)).buffList![^1]);
    }

    [Fact]
    public void EachRivalIsStrongerThanTheOneBefore()
    {
        using var client = Joined();
        for (int brawl = 0; brawl < 5; brawl++)
        {
            if (brawl > 0) JoinNext(client);
            AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
            AfterIts(client, ServerBrawlPlayerStatus.SelectGun);
            List<int> strengths = [];
            do strengths.Add(client.Call("brawl_doMatch").Get<ServerFightMatchInfo>("fightMatchInfo").enemyStrengthScore);
            while (GoesOn());
            Assert.Equal((3, true), (strengths.Count, strengths[0] < strengths[1] && strengths[1] < strengths[2]));
        }

        bool GoesOn()
        {
            if (Fight(client, Won, 100).playerStatus == ServerBrawlPlayerStatus.Ended) return false;
            AfterIts(client, ServerBrawlPlayerStatus.FightResult);
            AfterIts(client, ServerBrawlPlayerStatus.AddWinHp);
            AfterIts(client, ServerBrawlPlayerStatus.SelectBuff);
            return true;
        }
    }

    [Theory]
    [InlineData(Lost)]
    [InlineData((int)BattleResultType.Draw)]
    public void WhoDoesNotWinIsOutWhileTheOthersGoOn(int result)
    {
        using var client = Joined();
        AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
        AfterIts(client, ServerBrawlPlayerStatus.SelectGun);
        Assert.Equal(ServerBrawlPlayerStatus.Ended, Fight(client, result, 0).playerStatus);
        var first = client.Call("brawl_pvprank").Get<ServerFightRankInfo>("brawlRankInfo");
        Assert.Equal(result == Lost ? 4 : 5, first.brawlRankList.Count);
        Assert.Equal(8, first.brawlRankList.Concat(first.fightingList!).DistinctBy(entry => entry.uid).Count());
        client.Now += 60_000;
        var ranks = client.Call("brawl_pvprank").Get<ServerFightRankInfo>("brawlRankInfo").brawlRankList;
        Assert.Equal(8, ranks.DistinctBy(entry => entry.gameOverTime).Count());   // no two share a place
        Assert.Equal(ranks.Max(entry => entry.winCnt), ranks[0].winCnt);
        Assert.Equal(ranks[1].gameOverTime + 1, ranks[0].gameOverTime);   // the champion is known as soon as the final is over
        Assert.True(ranks.TrueForAll(entry => entry.skin / 1000 == 2819));
    }

    [Fact]
    public void WhoClosesTheGameIsPaidAtTheNextLogin()
    {
        using var client = Joined();
        int coins = client.Call("user_getAsset").Get<ServerResourceInfo>("resourceInfo").resource![2001001];
        AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
        AfterIts(client, ServerBrawlPlayerStatus.SelectGun);
        Fight(client, Lost, 0);
        client.Now += 7 * 24 * 3_600_000L;
        using var other = new Client(client);
        other.LoginAsGuest("other");
        other.Call("brawl_doJoin");   // opens a new brawl, but the old one must stay until everybody is paid
        client.Call("login");
        Assert.Equal(coins + 50, client.Get<ServerResourceInfo>("resourceInfo").resource![2001001]);
        client.Call("brawl_doJoin");
        Assert.Equal(coins + 50, client.Call("user_getAsset").Get<ServerResourceInfo>("resourceInfo").resource![2001001]);
    }

    [Fact]
    public void WhoSetsTheClockBackJoinsANewOne()
    {
        using var client = Joined();
        client.Now -= 3_600_000;
        Assert.Equal(ServerBrawlPlayerStatus.Joining, Ask(client, "brawl_doJoin").playerStatus);
    }

    /// <summary>If it stood still for an hour, the lobby's button for it would do nothing, and the lobby would tell no news.</summary>
    [Fact]
    public void ABrawlGoesOnThoughTheClockWasSetBackMeanwhile()
    {
        using var client = Joined();
        AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
        AfterIts(client, ServerBrawlPlayerStatus.SelectGun);
        Fight(client, Won, 100);
        client.Now -= 3_600_000;
        Assert.InRange(Ask(client).statusEnd - client.Now, 1, 10_000);
        for (int round = 2; round <= 3; round++)
        {
            AfterIts(client, ServerBrawlPlayerStatus.FightResult);
            AfterIts(client, ServerBrawlPlayerStatus.AddWinHp);
            AfterIts(client, ServerBrawlPlayerStatus.SelectBuff);
            Fight(client, Won, 100);
        }
        Assert.Equal(320, client.Call("brawl_afterFight").Get<ServerGainInfo>("gainInfo").resourceList[2001001]);   // the champion's pay
    }

    /// <summary>Two of a brawl's opponents are known from duels. The others are guests, whose portraits weren't in the last brawl.</summary>
    [Fact]
    public void EachBrawlHasOtherFaces()
    {
        const int firstGuest = 3800200;
        using var client = Joined();
        HashSet<int> last = [];
        for (int brawl = 0; brawl < 4; brawl++)
        {
            if (brawl > 0) client.Now = Ask(client, "brawl_doJoin").startTime;
            var faces = Ask(client, "brawl_doJoin").memberAvatars!;
            var guests = faces.Where(face => face > firstGuest).ToHashSet();
            Assert.Equal((7, 5), (faces.Distinct().Count(), guests.Count));
            Assert.Empty(guests.Intersect(last));
            last = guests;
            AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
            AfterIts(client, ServerBrawlPlayerStatus.SelectGun);
            client.Call("brawl_doMatch").Now += 4_000;
            var match = client.Call("brawl_doMatch").Get<ServerFightMatchInfo>("fightMatchInfo");
            var rival = client.Call("brawl_startFightWithAI").Get<ServerFightAiInfo>("fightAIInfo");
            Ask(client, "brawl_endFightWithAI", ("result", Lost), ("hp", 0), ("propList", new List<int>()));
            Assert.Contains(rival.avatar, faces);
            Assert.Equal((match.enemyAvatar, Uri.EscapeDataString(match.enemyNickname!)), (rival.avatar, rival.nickName));
        }
    }

    [Fact]
    public void HealthThatASkillGaveInARoundStays()
    {
        using var client = Joined();
        AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
        AfterIts(client, ServerBrawlPlayerStatus.SelectGun);
        Fight(client, Won, 20);
        AfterIts(client, ServerBrawlPlayerStatus.FightResult);
        AfterIts(client, ServerBrawlPlayerStatus.AddWinHp);
        int health = AfterIts(client, ServerBrawlPlayerStatus.SelectBuff).hp;
        Assert.Equal(health + 30, Fight(client, Won, health + 30).hp);
    }

    [Fact]
    public void WhoHasNothingToHealIsOnlyShownHisNewSkill()
    {
        using var client = Joined();
        AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
        Fight(client, Won, AfterIts(client, ServerBrawlPlayerStatus.SelectGun).hp);
        var info = AfterIts(client, ServerBrawlPlayerStatus.FightResult);
        Assert.Equal((ServerBrawlPlayerStatus.AddWinHp, 2, info.hpMax), (info.playerStatus, info.unlockPropCnt, info.hp));
        Assert.Equal(ServerBrawlPlayerStatus.SelectBuff, AfterIts(client, ServerBrawlPlayerStatus.AddWinHp).playerStatus);
    }

    /// <summary>
    /// No offer may contain the same boost in two strengths, because nobody would choose the weaker one. In 60 brawls such a pair would certainly
    /// appear.
    /// </summary>
    [Fact]
    public void NoOfferHasTheSameBoostInTwoStrengths()
    {
        (int Weak, int Strong)[] alike =
            [(3400006, 3400007), (3400010, 3400011), .. Enumerable.Range(3400001, 5).Select(oneGun => (3400006, oneGun))];
        using var client = Joined();
        for (int brawl = 0; brawl < 60; brawl++)
        {
            if (brawl > 0) JoinNext(client);
            AfterIts(client, ServerBrawlPlayerStatus.JoinSuccess);
            Fight(client, Won, AfterIts(client, ServerBrawlPlayerStatus.SelectGun).hp);
            AfterIts(client, ServerBrawlPlayerStatus.FightResult);
            AfterIts(client, ServerBrawlPlayerStatus.AddWinHp);
            var offer = client.Get<ServerSelectBuffInfo>("selectBuffInfo").buffList!;
            Assert.Equal(3, offer.Count);
            Assert.DoesNotContain(alike, pair => offer.Contains(pair.Weak) && offer.Contains(pair.Strong));
            AfterIts(client, ServerBrawlPlayerStatus.SelectBuff);
            Fight(client, Lost, 0);
        }
    }

    [Fact]
    public void OnlyWhoStillWaitsCanLeave()
    {
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        client.Call("brawl_doJoin");
        Assert.Equal(681027, client.Call("brawl_doJoinCancel").Code);
        Assert.Equal(ServerBrawlPlayerStatus.None, Ask(client).playerStatus);
        using var joined = Joined();
        Assert.Equal(ServerBrawlPlayerStatus.JoinSuccess, Ask(joined, "brawl_doJoinCancel").playerStatus);
        Assert.Equal(681029, joined.Call("brawl_selectGun", ("index", 0)).Code);
    }

    /// <summary>Otherwise the ranking would say for ever that he's still in, and the number of players left would be wrong.</summary>
    [Fact]
    public void WhoNeverComesBackIsOutForTheOthersToo()
    {
        using var ann = new Client(contentFolder: Path.Combine(AppContext.BaseDirectory, "Package"), veterans: true);
        using var bob = new Client(ann);
        ann.LoginAsGuest("ann");
        bob.LoginAsGuest("bob");
        Assert.Equal(Ask(ann, "brawl_doJoin").brawlId, Ask(bob, "brawl_doJoin").brawlId);
        for (; Ask(ann).playerStatus != ServerBrawlPlayerStatus.Fighting; ann.Now += 2000)
            foreach (var one in new[] { ann, bob })
                if (Ask(one).playerStatus == ServerBrawlPlayerStatus.Matching) one.Call("brawl_doMatch");
        Assert.Equal(ServerBrawlPlayerStatus.FightResult, Fight(bob, Won, 100).playerStatus);
        Assert.Equal(ServerBrawlPlayerStatus.Ended, Fight(ann, Lost, 0).playerStatus);
        ann.Now += 60_000;   // the computer has slept, so Bob couldn't come earlier
        var ranks = Ranks();
        Assert.DoesNotContain(ranks, row => row.uid == bob.Uid);
        for (int i = 0; i < 60; i++, ann.Now += 2000) ranks = Ranks();
        var reports = ann.Call("brawl_broadcast").Get<ServerBrawlBroadcastInfo>("brawlBroadcastInfo").fightReportList;
        Assert.Equal((8, 7, 1), (ranks.Count, reports.Count, reports.Count(report => report.uids[1] == bob.Uid)));
        Assert.Equal((ServerBrawlPlayerStatus.Ended, 2), (Ask(bob).playerStatus, Ask(bob).round));   // he has won the first round and missed the second

        List<ServerBrawlRank> Ranks() => ann.Call("brawl_pvprank").Get<ServerFightRankInfo>("brawlRankInfo").brawlRankList;
    }

    [Fact]
    public void PeopleWhoJoinTogetherFightEachOtherInTheEnd()
    {
        using var ann = new Client(contentFolder: Path.Combine(AppContext.BaseDirectory, "Package"), veterans: true);
        using var bob = new Client(ann);
        ann.LoginAsGuest("ann");
        bob.LoginAsGuest("bob");
        Ask(ann, "brawl_doJoin");
        Ask(bob, "brawl_doJoin");
        Ask(bob, "brawl_doJoinCancel");
        Assert.Equal(7, Ask(ann, "brawl_doJoin").memberAvatars!.Count);   // the place of a person who leaves doesn't stay empty
        Assert.Equal(Ask(ann).brawlId, Ask(bob, "brawl_doJoin").brawlId);

        for (int i = 0; !(ann.MeetsAPersonInBrawl() & bob.MeetsAPersonInBrawl()); i++)
        {
            Assert.True(i < 100, "they never met");
            ann.Now += 2000;
        }
        ServerFightMatchInfo Match(Client client) => client.Call("brawl_doMatch").Get<ServerFightMatchInfo>("fightMatchInfo");
        var match = Match(ann);
        Assert.Equal((Match(bob).playId, bob.Uid), (match.playId, Ask(ann).targetUid));
        Assert.Equal(681031, ann.Call("brawl_endFightWithAI", ("result", Won), ("hp", 100), ("propList", new List<int>())).Code);

        using FightPeer first = new(match.port, ann.Uid), second = new(match.port, bob.Uid);
        first.Login(MD5.GetMD5(ann.Secret));
        second.Login(MD5.GetMD5(bob.Secret));
        var found = first.Next(push => push.MatchSuccessPush);
        Assert.Equal(Ask(ann).buffList!.Count, found.PlayerStatusInfoList[ann.Uid].Buffs.Count);
        foreach (var peer in new[] { first, second }) peer.Ask(request => request.PlayerReadyParams = new() { RoomId = found.RoomId });
        foreach (var peer in new[] { first, second }) peer.Ask(request => request.FightResultParams = new() { WinPlayerId = bob.Uid });
        Assert.True(SpinWait.SpinUntil(() => Ask(ann).playerStatus == ServerBrawlPlayerStatus.Ended, 5000));
        var left = Ask(bob, "brawl_getInfo", ("hp", 7));
        Assert.NotEqual(ServerBrawlPlayerStatus.Fighting, left.playerStatus);
        Assert.Equal(7, left.hp);
        var last = ann.Call("brawl_broadcast").Get<ServerBrawlBroadcastInfo>("brawlBroadcastInfo").fightReportList[^1];
        Assert.Equal([bob.Uid, ann.Uid], last.uids);
    }
}
