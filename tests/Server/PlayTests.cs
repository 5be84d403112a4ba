using Server;
using Xunit;

public class PlayTests
{
    [Fact]
    public void OpponentsTakeTurns()
    {
        using var client = new Client();
        client.LoginAsGuest();
        var met = new List<int>();
        for (int i = 0; i < 30; i++)
        {
            client.Call("fight_startFightWithAI");   // also pays for the duel before
            int opponent = client.Get<ServerFightAiInfo>("fightAIInfo").aiPlayerModelId;
            client.Now += 30_000;
            client.Call("fight_endFightWithAI", ("result", i % 10 < 7 ? 1 : 2), ("fightSeq", ""));
            Assert.DoesNotContain(opponent, met.TakeLast(2));
            met.Add(opponent);
        }
        Assert.True(met.Distinct().Count() >= 8, "always the same faces");
    }

    [Fact]
    public void TheTopStaysOpenForWhoeverWinsAllTheTime()
    {
        using var client = new Client();
        client.LoginAsGuest();
        List<ServerFightAiInfo> met = [];
        for (int i = 0; i < 120; i++)
        {
            client.Call("fight_startFightWithAI");
            met.Add(client.Get<ServerFightAiInfo>("fightAIInfo"));
            client.Now += 30_000;
            client.Call("fight_endFightWithAI", ("result", 1), ("fightSeq", ""));
        }
        Assert.Equal(5, met.TakeLast(30).Select(opponent => opponent.aiPlayerModelId).Distinct().Count());
        var tables = new ServerOptions().Tables;
        foreach (var opponent in met.TakeLast(10))   // the player's score is above that of all opponents, which makes them stronger
            Assert.InRange(opponent.health, 1.5 * tables.Get<TblAiPlayerData>(opponent.aiPlayerModelId)!.health, 900);
    }

    /// <summary>An update may bring skills for a step that players have reached in an earlier season.</summary>
    [Fact]
    public void ANewSkillComesToWhoHasReachedItsStep()
    {
        Client? player = null;
        var options = new ServerOptions { Milliseconds = () => player?.Now ?? 0 };
        using var servers = LocalServers.Start(options);
        using var client = player = new(servers);
        client.LoginAsGuest();
        var step = options.Tables.All<TblPrestigeLevel>()[1];
        for (int i = 0; i < step.starsMin; i++) client.Duel(BattleResultType.Win);
        step.unlocksSkills.Add(1100042);
        client.Now += 30L * 86_400_000;
        client.Duel(BattleResultType.Lose).Call("fightprop_list");
        Assert.Contains(1100042, client.Get<ServerPropListInfo>("propListInfo").props.Keys);
    }

    [Fact]
    public void ADuelPaysOnce()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Call("fight_startFightWithAI");
        var opponent = client.Get<ServerFightAiInfo>("fightAIInfo");
        Assert.True(opponent.curHealth > 0 && opponent.aiPlayerModelId > 0);
        Assert.Equal(681099, client.Call("fight_endFightWithAI", ("result", 1), ("fightSeq", "")).Code);   // no duel is over so soon
        client.Now += 20_000;
        client.Call("fight_endFightWithAI", ("result", 1), ("fightSeq", ""));
        Assert.Equal(681099, client.Call("fight_endFightWithAI", ("result", 1), ("fightSeq", "")).Code);

        (string, object?)[] report = [("headshot", 2), ("headshotKill", 1), ("useProp", 1), ("damage", 300)];
        client.Call("fight_afterFight", report);
        var gains = client.Get<ServerGainInfo>("gainInfo").resourceList;
        Assert.Equal((30, 80), (gains[2001003], gains[2001001]));
        Assert.Equal((1, 1, 1),
            (client.Get<ServerFightOverInfo>("fightOverInfo").fightOverStatus,
            client.Get<ServerFightOverInfo>("fightOverInfo").lastChangeStars, client.Get<ServerPrestigeInfo>("prestigeInfo").stars));
        client.Send("fight_afterFight", report);   // the same request again, as if its answer had been lost
        client.Call("fight_afterFight", report);   // a new request for the same rewards
        Assert.Equal(gains, client.Get<ServerGainInfo>("gainInfo").resourceList);
        client.Call("user_getAsset");
        Assert.Equal(80, client.Get<ServerResourceInfo>("resourceInfo").resource![2001001]);
    }

    [Fact]
    public void LevelsCostExperienceAndOpenSlots()
    {
        using var client = new Client();
        client.LoginAsGuest();
        int[] drones = [0, 0, 0, 0];
        Assert.Equal(681001, client.Call("user_levelup").Code);
        client.Duel(BattleResultType.Win);
        Assert.Equal(681099, client.Call("equip_choose", ("setId", 1), ("droneList", drones), ("fightpropList", new[] { 1100044, 0, 0 })).Code);
        client.Call("user_levelup");
        Assert.Equal(2L, ((JsonMap)client.Change["userInfo"]!)["userLevel"]);
        Assert.Equal(681099, client.Call("equip_choose", ("setId", 1), ("droneList", drones), ("fightpropList", new[] { 1100044, 1100041, 0 })).Code);
        client.Call("equip_choose", ("setId", 1), ("droneList", drones), ("fightpropList", new[] { 1100044, 0, 0 }));
        Assert.Equal(1100044, client.Get<ServerEquipSetInfo>("equipSetInfo").propSets![1][0]!.propId);
        Assert.Equal(1L, ((JsonMap)client.Change["userInfo"]!)["equipSetId"]);
    }

    /// <summary>
    /// Once a further set is open, it holds the skills that the player owns, the best ones for this set first, until he changes it. A set that he has
    /// emptied stays empty.
    /// </summary>
    [Fact]
    public void TheFurtherSetsOpenWithTheBestThatThereIs()
    {
        const int heartbreaker = 1100041, syrup = 1100044;
        using var client = new Client();
        client.LoginAsGuest();
        int[] Skills(int set) => [.. client.Call("equip_getEquipSet").Get<ServerEquipSetInfo>("equipSetInfo").propSets![set].Select(skill => skill?.propId ?? 0)];
        client.Grant(2001003, 100_000);
        for (int level = 2; level <= 7; level++) client.Call("user_levelup");
        Assert.Equal([0, 0, 0], Skills(1));
        client.Call("user_levelup");
        Assert.Equal([heartbreaker, syrup, 0], Skills(1));
        Assert.Equal([syrup, heartbreaker, 0], Skills(2));
        client.Call("equip_choose", ("setId", 2), ("droneList", new int[4]), ("fightpropList", new int[3]));
        Assert.Equal([0, 0, 0], Skills(2));
    }

    [Fact]
    public void UpgradesTakeTheirPrice()
    {
        using var client = new Client();
        client.LoginAsGuest();
        foreach (int item in new[] { 2001001, 2001002, 2007001, 2007011, 2012001, 2012002, 2012003 }) client.Grant(item, 100_000);
        client.Grant(2001003, 1000);
        for (int i = 0; i < 5; i++) client.Call("user_levelup");
        for (int level = 2; level <= 4; level++) Assert.Equal(200, client.Call("weapon_levelup", ("weaponId", 1001001)).Code);
        var gun = JsonMapper.FromTree<ServerWeaponListInfo>(client.Change["weaponListInfo"]).weapons![1001001];
        Assert.Equal(4, gun.weaponLevel);
        Assert.Equal([(gun.skin, 1), (2007001, 25)], client.Get<ServerGainInfo>("gainInfo").resourceList.Select(gain => (gain.Key, gain.Value)));
        Assert.NotEmpty(client.Get<ServerCostInfo>("costInfo").resourceList);
        Assert.Equal(200, client.Call("equipSlot_levelup", ("equipSlotId", 2100001)).Code);
        Assert.Equal(200, client.Call("fightprop_levelup", ("propId", 1100044)).Code);

        client.Grant(5000001, 5);
        client.Call("equip_choose", ("setId", 0), ("droneList", new[] { 5000001, 0, 0, 0 }), ("fightpropList", new[] { 0, 0, 0 }));
        Assert.Equal(200, client.Code);
        Assert.Equal(200, client.Call("drone_levelup", ("droneLevelId", 5000001), ("inUse", 1)).Code);
        Assert.Equal(5000002, client.Get<ServerEquipSetInfo>("equipSetInfo").droneSets![0][0]!.droneLevelId);
    }

    [Fact]
    public void BoxesAndShopGiveWhatTheySay()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Grant(2001001, 10_000);
        client.Call("store_list");
        var shelves = (List<object?>)((JsonMap)client.Info["shopInfo"]!)["storeclass"]!;
        Assert.All(shelves, s => Assert.NotEmpty((List<object?>)((JsonMap)s!)["goodsList"]!));
        client.Call("store_buy", ("goodsId", 4510001), ("storeclassId", 4400004));
        Assert.Equal(1, client.Get<ServerGainInfo>("gainInfo").resourceList[4300001]);
        Assert.Equal(200, client.Get<ServerCostInfo>("costInfo").resourceList[2001001]);
        Assert.Equal(681018, client.Call("store_buy", ("goodsId", 4510001), ("storeclassId", 4400001)).Code);

        client.Call("item_use", ("itemId", 4300001), ("useCnt", 1));
        Assert.Equal(3, client.Get<ServerBoxGainInfo>("boxGainInfo").boxGainList.Count(g => !g.resourceList.ContainsKey(-1)));
        Assert.Empty(client.Get<ServerBoxListInfo>("boxListInfo").boxList!);
        Assert.Equal(681001, client.Call("item_use", ("itemId", 4300001), ("useCnt", 1)).Code);

        client.Call("store_buy", ("goodsId", 4510004), ("storeclassId", 4400004));
        client.Call("item_use", ("itemId", 4300005), ("useCnt", 1));
        var packed = client.Get<ServerBoxGainInfo>("boxGainInfo").boxGainList.SelectMany(g => g.resourceList);   // the starter box has no coins in it
        Assert.Equal([(2001002, 40), (2012001, 20), (2012002, 10), (2012003, 5)], packed.Select(g => (g.Key, g.Value)).Order());
        client.Call("store_list");
        Assert.Equal([4510001, 4510002, 4510003], OnShelf(client, 4400004));   // the starter box is sold once
    }

    /// <summary>Otherwise the shop would sell it to him again, at its full price.</summary>
    [Fact]
    public void WhoHasAllPiecesOfAnOutfitHasTheOutfit()
    {
        const string outfit = "1800001";
        using var client = new Client();
        client.LoginAsGuest();
        foreach (int piece in (int[])[2809001, 2811001, 2812001, 2813001])
        {
            client.Grant(piece, 1);
            Assert.DoesNotContain(outfit, Clothes());
        }
        client.Grant(2815001, 1);
        Assert.Contains(outfit, Clothes());

        IEnumerable<string> Clothes() => ((JsonMap)((JsonMap)client.Change["clothListInfo"]!)["clothList"]!).Keys;
    }

    /// <summary>The shop's shelf of clothes begins with two of the three pieces that a new player can afford.</summary>
    [Fact]
    public void TheWardrobeBeginsWithSomethingPlain()
    {
        for (int i = 0; i < 4; i++)
        {
            using var client = new Client();
            client.LoginAsGuest();
            client.Call("store_list");
            Assert.All(OnShelf(client, 4400002).Take(2), goods => Assert.Contains(goods, new[] { 4530905, 4531001, 4531107 }));
        }
    }

    /// <summary>A new player can buy all four outfits, two at a time. Who waits for the end of the countdown must find the other two.</summary>
    [Fact]
    public void ARenewedShelfHasOtherGoods()
    {
        using var client = new Client();
        client.LoginAsGuest();
        var seen = OnShelf(client.Call("store_list"), 4400003).ToList();
        for (int i = 0; i < 5; i++)
        {
            client.Now += 3 * 86_400_000;
            var now = OnShelf(client.Call("store_list"), 4400003).ToList();
            Assert.Empty(now.Intersect(seen));
            seen = now;
        }
    }

    /// <summary>The first drone is the moment when a player wishes for a second one. He needn't wait until tomorrow.</summary>
    [Fact]
    public void TheFirstDroneIsForSaleAtOnce()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Call("store_list");
        for (int i = 0; i < 4; i++) client.Duel(BattleResultType.Win);
        Assert.Equal([4525001], OnShelf(client.Call("store_list"), 4400006));
    }

    static IEnumerable<int> OnShelf(Client client, int shelf) => ((List<object?>)((JsonMap)client.Info["shopInfo"]!)["storeclass"]!).Cast<JsonMap>()
        .Single(s => Convert.ToInt32(s["classId"]) == shelf)["goodsList"] is List<object?> goods ? goods.Select(g => Convert.ToInt32(((JsonMap)g!)["goodsId"])) : [];

    /// <summary>The lobby asks for news every 40 seconds, or earlier after a short duel, or later if the player has looked at a page.</summary>
    [Fact]
    public void EachDuelIsReportedToOthersOnce()
    {
        using var ann = new Client();
        using var bob = new Client(ann);
        ann.LoginAsGuest();
        bob.LoginAsGuest("tablet");
        ann.Duel(BattleResultType.Win);
        ann.Now += 60_000;
        Assert.True(IsReported());
        ann.Now += 10_000;
        Assert.False(IsReported());
        ann.Call("fight_startFightWithAI");
        ann.Call("fight_endFightWithAI", ("result", (int)BattleResultType.Lose), ("fightSeq", ""));
        ann.Now += 3_600_000;
        ann.Call("fight_afterFight");   // she had closed the game meanwhile
        Assert.False(IsReported());

        bool IsReported() => ((List<object?>)((JsonMap)bob.Call("fight_broadcast").Info["fightBroadcastInfo"]!)["fightReportList"]!)
            .Exists(report => ((List<object?>)((JsonMap)report!)["uids"]!).Contains(ann.Uid));
    }

    /// <summary>All sets get the better drone, not only the one in use. Otherwise the upgrade would leave an empty place in the other sets.</summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(0, 2)]
    public void AnUpgradedDroneStaysInItsSets(int inUse, int copies)
    {
        const int drone = 5000001;
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        client.Call("drone_list");
        client.Grant(drone, copies - (client.Get<ServerDroneListInfo>("droneListInfo").drones!.GetValueOrDefault(drone)?.droneCount ?? 0));
        foreach (int set in new[] { 1, 3, 0 })
            client.Call("equip_choose", ("setId", set), ("droneList", new[] { set == 0 ? 0 : drone, 0, 0, 0 }), ("fightpropList", new int[3]));
        Assert.Equal(200, client.Call("drone_levelup", ("droneLevelId", drone), ("inUse", inUse)).Code);
        var sets = client.Get<ServerEquipSetInfo>("equipSetInfo").droneSets!;
        Assert.Equal([null, drone + 1, drone + 1], new[] { 0, 1, 3 }.Select(set => sets[set][0]?.droneLevelId));
    }

    /// <summary>The game shows drones in the order in which they come. A new one would be last if the server sent it alone.</summary>
    [Fact]
    public void TheBestDronesComeFirst()
    {
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        client.Grant(5003005, 1);
        var drones = client.Get<ServerDroneListInfo>("droneListInfo").drones!;
        Assert.Equal(5003005, drones.GetAt(0).Key);
        Assert.Equal(drones.OrderByDescending(drone => drone.Value.droneLevel).ThenBy(drone => drone.Key), drones);
    }

    [Fact]
    public void TheStoreDeliversEachOrderOnce()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Call("store_list");
        Assert.Equal(681099, client.Call("store_buy", ("goodsId", 4540001), ("storeclassId", 4400007)).Code);   // it costs real money
        foreach (string order in new[] { "a", "a", "b" }) Assert.Equal(200, client.Call("store_deliver", ("orderId", order), ("itemId", 2500001)).Code);
        client.Call("user_getAsset");
        Assert.Equal(160, client.Get<ServerResourceInfo>("resourceInfo").resource![2001002]);
    }

    [Fact]
    public void AFilmPaysForItsGoodsAndNothingElse()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Call("store_list");
        (string, object?)[] coins = [("goodsId", 4500002), ("storeclassId", 4400001)];
        Assert.Equal(681099, client.Call("store_buy", coins).Code);
        Assert.Equal(681099, client.Call("store_ad_buy", ("goodsId", 4510001), ("storeclassId", 4400004)).Code);
        Assert.Equal(200, client.Call("store_ad_buy", coins).Code);
        Assert.Equal(150, client.Get<ServerGainInfo>("gainInfo").resourceList[2001001]);
        Assert.Equal(681020, client.Call("store_ad_buy", coins).Code); // too soon after the last film
    }

    [Fact]
    public void ADuelWhosePayNobodyFetchedIsPaidLater()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Call("fight_startFightWithAI");
        client.Now += 30_000;
        client.Call("fight_endFightWithAI", ("result", (int)BattleResultType.Win), ("fightSeq", ""));
        for (int i = 0; i < 2; i++)
        {
            client.Call("login");
            Assert.Equal(1, client.Get<ServerFightOverInfo>("fightOverInfo").pvpWinCnt);
            Assert.Equal(80L, Convert.ToInt64(((JsonMap)((JsonMap)client.Info["resourceInfo"]!)["resource"]!)["2001001"]));
        }
    }

    [Fact]
    public void TasksAndSeasonPayOnce()
    {
        using var client = new Client();
        client.LoginAsGuest();
        for (int i = 0; i < 4; i++) client.Duel(BattleResultType.Win);
        Assert.Equal(4, client.Get<ServerPrestigeInfo>("prestigeInfo").stars);
        Assert.True(client.Get<ServerGainInfo>("gainInfo").resourceList.ContainsKey(4300001));
        client.Call("task_gainTaskReward", ("taskId", 5810001));
        Assert.True(client.Get<ServerTaskInfo>("taskInfo").normalTasks!.ContainsKey(5810002));
        Assert.Equal(681099, client.Call("task_gainTaskReward", ("taskId", 5810001)).Code);
        Assert.Equal(681050, client.Call("task_gainTaskReward", ("taskId", 5810002)).Code);

        Assert.Equal(200, client.Call("prestige_gainFirstLevelReward", ("levelId", 5500021)).Code);
        Assert.Equal(681099, client.Call("prestige_gainFirstLevelReward", ("levelId", 5500021)).Code);
        Assert.Equal(200, client.Call("prestige_gainTaskReward", ("taskId", 5700002)).Code);

        client.Now += 30 * 86_400_000L;
        client.Call("prestige_getInfo", ("ranks", 1));
        var season = client.Get<ServerPrestigeInfo>("prestigeInfo");
        Assert.Equal((0, 4, 0), (season.stars, season.lastStars, season.lastSeasonLevelReward!.GetAt(0).Value));
        Assert.Equal((5, 0), (season.lastSeasonRankReward!.GetAt(0).Key, season.lastSeasonRankReward.GetAt(0).Value));
        Assert.Equal((0, 0), (season.taskDailyWin, season.taskDailyRewards!.Count));   // the new season's first day begins with new tasks, too
        client.Call("prestige_gainSeasonReward");
        var gains = client.Get<ServerGainInfo>("gainInfo").resourceList;
        Assert.Equal((400, 60), (gains[2001001], gains[2001002]));
        Assert.Equal(681099, client.Call("prestige_gainRankReward").Code);
    }

    /// <summary>His game may have been closed while its page told him of the reward, or the line may have been dead.</summary>
    [Fact]
    public void WhoDoesNotTakeASeasonsRewardGetsItWhenTheNextSeasonEnds()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Duel(BattleResultType.Win);
        long before = Coins();
        client.Now += 30 * 86_400_000L;
        Assert.Equal(before, Coins());
        client.Now += 30 * 86_400_000L;
        Assert.Equal(before + 200, Coins());
        Assert.Equal(200, client.Call("prestige_gainSeasonReward").Get<ServerGainInfo>("gainInfo").resourceList[2001001]);
        Assert.Equal(before + 400, Coins());

        long Coins() => Convert.ToInt64(((JsonMap)((JsonMap)client.Call("login").Info["resourceInfo"]!)["resource"]!)["2001001"]);
    }

    /// <summary>Otherwise the game would go on counting yesterday's rewards, which nobody can take any more.</summary>
    [Fact]
    public void ADuelAfterMidnightBringsTheNewDaysTasks()
    {
        using var client = new Client();
        client.LoginAsGuest();
        client.Now += 86_400_000;
        Assert.InRange(client.Duel(BattleResultType.Win).Get<ServerTaskInfo>("taskInfo").dailyUpdateTime, client.Now, client.Now + 86_400_000);
    }

    [Fact]
    public void VictoriesInARowBeginAnewEachDay()
    {
        const int threeInARow = 5800012;
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        client.Duel(BattleResultType.Win);
        int victories;
        do
        {
            client.Now += 86_400_000;
            client.Duel(BattleResultType.Win);
        }
        while (!client.Call("task_getInfo").Get<ServerTaskInfo>("taskInfo").dailyTasks!.TryGetValue(threeInARow, out victories));
        Assert.Equal(1, victories);
    }

    [Fact]
    public void WhoHasTheTopLevelIsPaidNoExperienceForTasks()
    {
        int[] paidInExperience = [5800002, 5800006, 5800010];
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        for (int day = 0; day < 5; day++, client.Now += 86_400_000)
            Assert.Empty(client.Call("task_getInfo").Get<ServerTaskInfo>("taskInfo").dailyTasks!.Keys.Intersect(paidInExperience));
    }

    /// <summary>
    /// A task whose reward the player has taken stays on his list. If he hadn't taken it yet, he gets one that he has done, too, so that his effort is
    /// paid.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoReachesTheTopLevelGetsOtherTasksForThoseThatPayExperience(bool wasPaid)
    {
        const int winThree = 5800002, threeInARow = 5800012, top = 30;
        using var client = new Client();
        client.LoginAsGuest();   // a player at level 1 gets all five tasks that are open there
        for (int i = 0; i < 3; i++) client.Duel(BattleResultType.Win);
        if (wasPaid) client.Call("task_gainTaskReward", ("taskId", winThree));
        client.Grant(2001003, 100_000);
        for (int level = 1; level < top; level++) Assert.Equal(200, client.Call("user_levelup").Code);
        Assert.Equal(!wasPaid, client.Info.ContainsKey("taskInfo"));   // the game has to hear of the other tasks
        var tasks = client.Call("task_getInfo").Get<ServerTaskInfo>("taskInfo").dailyTasks!;
        Assert.Equal((wasPaid, wasPaid ? 0 : 3), (tasks.ContainsKey(winThree), tasks.GetValueOrDefault(threeInARow)));
    }

    [Fact]
    public void AnOpponentHasAsManyStarsInADuelAsOnTheLeaderboard()
    {
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        client.Now = client.Call("prestige_getInfo", ("ranks", 0)).Get<ServerPrestigeInfo>("prestigeInfo").seasonOverTime;
        int stars = client.Call("fight_startFightWithAI").Get<ServerFightAiInfo>("fightAIInfo").prestigeStar;
        var match = client.Get<ServerFightMatchInfo>("fightMatchInfo");
        var row = client.Call("prestige_rankList").Get<ServerPrestigeRankInfo>("prestigeRankInfo").rankList!.Find(row => row.name == match.enemyNickname)!;
        Assert.Equal((row.power, row.power), (stars, match.enemyStars));
    }

    [Fact]
    public void PlayersOfOneServerMeetOnItsLeaderboard()
    {
        using var client = new Client();
        client.LoginAsGuest("phone");
        long first = client.Uid;
        for (int i = 0; i < 2; i++) client.Duel(BattleResultType.Win);
        client.LoginAsGuest("tablet");
        List<PrestigeRank> Rows()
        {
            client.Call("prestige_getInfo", ("ranks", 1));
            return client.Get<ServerPrestigeRankInfo>("prestigeRankInfo").rankList!;
        }
        var rows = Rows();
        // The leaderboard marks a player as new if the change equals the place.
        Assert.Equal(rows.FindIndex(row => row.uid == client.Uid) + 1, rows.Find(row => row.uid == client.Uid)!.rankChange);
        client.Now += 86_400_000;
        for (int i = 0; i < 3; i++) client.Duel(BattleResultType.Win);
        rows = Rows();
        Assert.Equal(rows.OrderByDescending(row => row.power).Select(row => row.uid), rows.Select(row => row.uid));
        int own = rows.FindIndex(row => row.uid == client.Uid), other = rows.FindIndex(row => row.uid == first);
        Assert.Equal((3, 2), (rows[own].power, rows[other].power));
        Assert.Equal((true, true, 1), (own < other, rows[own].rankChange < 0, rows[other].rankChange)); // `own` has overtaken `other`
        client.Now += 30 * 86_400_000L;
        client.Call("prestige_getInfo", ("ranks", 1));
        Assert.Equal(3, client.Get<ServerPrestigeRankInfo>("prestigeRankInfo").lastRankList!.Find(row => row.uid == client.Uid)!.power);
    }

    /// <summary>Otherwise two players with as many stars would both read that they are behind the other, and both would be paid for the worse place.</summary>
    [Fact]
    public void EverybodySeesTheSameLeaderboard()
    {
        const long season = 29 * 86_400_000L;
        using var ann = new Client();
        using var bob = new Client(ann);
        ann.LoginAsGuest();
        bob.LoginAsGuest("tablet");
        ann.Duel(BattleResultType.Win);
        ann.Now += 86_400_000;
        foreach (var player in new[] { ann, bob, bob }) player.Duel(BattleResultType.Win);
        Assert.Equal(Rows(ann), Rows(bob));
        ann.Now += season;
        ann.Duel(BattleResultType.Win);
        ann.Now += season;
        bob.Duel(BattleResultType.Win);   // he was away for a season, so he has no place in it
        Assert.DoesNotContain(ann.Call("prestige_rankList").Get<ServerPrestigeRankInfo>("prestigeRankInfo").lastRankList!, row => row.uid == bob.Uid);

        static List<(string?, int, int)> Rows(Client player) => player.Call("prestige_rankList").Get<ServerPrestigeRankInfo>("prestigeRankInfo")
            .rankList!.ConvertAll(row => (row.name, row.power, row.rankChange));
    }

    [Fact]
    public void ASeasonThatAClockHasEndedTooEarlyEndsOnlyOnce()
    {
        using var client = new Client(veterans: true);
        client.LoginAsGuest();
        long end = Season().seasonSleepTime;
        int[] stars = [.. new[] { end + 60_000, end - 60_000, end }.Select(now =>
        {
            client.Now = now;
            return Season().stars;
        })];
        Assert.Single(stars.Distinct());

        ServerPrestigeInfo Season() => client.Call("prestige_getInfo", ("ranks", 0)).Get<ServerPrestigeInfo>("prestigeInfo");
    }

    [Fact]
    public void AClockThatWasAheadHoldsNothingUp()
    {
        const long day = 86_400_000, always = 4_102_444_800_000;
        using var client = new Client();
        client.LoginAsGuest();
        long right = client.Now;
        client.Now += 365 * day;
        client.Call("login");
        int stars = client.Duel(BattleResultType.Win).Get<ServerPrestigeInfo>("prestigeInfo").stars;
        client.Call("user_changeName", ("nickname", "Early"));
        client.Call("store_list");
        client.Now = right;
        Assert.InRange(client.Call("login").Get<ServerUserInfo>("userInfo").changeNameCd, right, right + day);
        var season = client.Get<ServerPrestigeInfo>("prestigeInfo");
        Assert.Equal(stars, season.stars);
        Assert.InRange(season.dailyTaskUpdateTime, right, right + day);
        var shelves = (List<object?>)((JsonMap)client.Call("store_list").Info["shopInfo"]!)["storeclass"]!;
        Assert.All(shelves.Cast<JsonMap>().Select(shelf => (long)shelf["nextUpdateTime"]!), next => Assert.True(next == always || next <= right + 7 * day));
    }
}
