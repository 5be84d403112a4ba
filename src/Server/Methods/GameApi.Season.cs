namespace Server;

/// <summary>The season: 28 days in which stars are won, then a day without a season. It begins for everybody at the same moment.</summary>
sealed partial class GameApi
{
    const long Day = 86_400_000, SeasonLength = 28 * Day, SeasonPeriod = 29 * Day;

    TblPrestigeLevel Step(int stars) => Tables.All<TblPrestigeLevel>().First(s => s.starsMin <= stars && stars <= s.starsMax);

    bool SeasonSleeps => Now > p.prestige.seasonOverTime;

    void StartSeason(bool firstSeason)
    {
        var season = p.prestige;
        season.seasonId = Now / SeasonPeriod;
        season.seasonOverTime = season.seasonId * SeasonPeriod + SeasonLength;
        season.seasonSleepTime = (season.seasonId + 1) * SeasonPeriod;
        season.taskPvpCnt = 0;
        season.taskSeasonRewards = [];
        season.levelSet ??= [];
        season.lastSeasonRankReward ??= [];
        if (firstSeason) season.lastSeasonLevelReward = [];
        ReachSteps();
    }

    /// <summary>
    /// After a season the player gets a reward and begins the next one with fewer stars. If only the clock was set back, no season has ended. If it had
    /// begun the new season less than a day too early, that season goes on, because the old one would end a second time.
    /// </summary>
    void RollSeason()
    {
        var season = p.prestige;
        if (season.seasonId < Now / SeasonPeriod)
        {
            if (IsSeasonOwed) GiveSeasonReward([]);   // forgotten until now. The next page tells only of the season that has just ended
            var step = Step(season.stars);
            season.lastStars = season.stars;
            season.lastSeasonLevelReward = new() { [Id(step.serverId)] = 0 };
            season.lastSeasonRankReward = season.taskPvpCnt > 0 && RankReward(season.stars) is { } row ? new()
            {
                [Id(row.serverId) - TblPrestigeRankReward.FirstId] = 0,
            } : [];
            season.stars = step.seasonReset;
        }
        if (season.seasonId < Now / SeasonPeriod || season.seasonId * SeasonPeriod - Now > Day) StartSeason(firstSeason: false);
        if (Now < season.dailyTaskUpdateTime && season.dailyTaskUpdateTime - Now <= Day) return;
        season.dailyTaskUpdateTime = (Now / Day + 1) * Day;
        season.taskDailyWin = 0;
        p.starsAtDawn = season.stars;
        season.taskDailyRewards = [];
    }

    /// <summary>Returns how many stars the last duel has brought or cost.</summary>
    int ChangeStars(bool won, bool lost)
    {
        RollSeason();
        var season = p.prestige;
        season.taskPvpCnt++;
        if (won) season.taskDailyWin++;
        if (SeasonSleeps) return 0;
        var step = Step(season.stars);
        int stars = won ? season.stars + 1 : lost ? Math.Max(step.starsMin, season.stars - step.lostStar) : season.stars,
            change = stars - season.stars;
        season.stars = stars;
        ReachSteps();
        return change;
    }

    /// <summary>
    /// Steps that are reached for the first time unlock skills and drones for ever, and have a reward ready. A skill that an update has added to a
    /// step also comes to players who have reached that step before, even in an earlier season.
    /// </summary>
    void ReachSteps()
    {
        foreach (var step in Tables.All<TblPrestigeLevel>().Where(s => s.starsMin <= p.prestige.stars || p.prestige.levelSet!.ContainsKey(Id(s.serverId))))
        {
            foreach (int skill in step.unlocksSkills.Where(id => id > 0 && !p.props.ContainsKey(id))) AddProp(skill, 1);
            if (!p.prestige.levelSet!.TryAdd(Id(step.serverId), step.HasFirstLevelReward() ? 0 : 1)) continue;
            foreach (int drone in step.unlocksDrones.Where(id => id > 0)) AddDrones(Id(Conf<TblPropertyData>(drone).lvStartId), 1);
            CountBest(TaskAction.SeasonLevel, step.level);
        }
    }

    public void prestige_getInfo()
    {
        RollSeason();
        Tell("prestigeInfo", p.prestige);
        if (Int("ranks") == 1) Tell("prestigeRankInfo", Ranks());
    }

    ServerPrestigeRankInfo Ranks() => new()
    {
        rankList = Order(p.prestige.seasonId, p.prestige.stars, p.createdAt / Day == Now / Day ? null : p.starsAtDawn),
        lastRankList = Order(p.prestige.seasonId - 1, p.prestige.lastStars, p.prestige.lastStars),
    };

    /// <summary>The leaderboard of this server's players and the machine opponents, who have stars too. The `power` of a row is its stars.</summary>
    /// <param name="starsBefore">The stars at the beginning of the day. Null for a player who is new today.</param>
    List<PrestigeRank> Order(long season, int stars, int? starsBefore)
    {
        var others = Others(season);
        int place = Place(others, stars);
        int? before = starsBefore == null ? null : Place(others, starsBefore.Value);
        var rows = others.Select((other, i) =>
        {
            other.Row.power = other.Stars;
            other.Row.rankChange = (i >= place ? 1 : 0) - (i >= before ? 1 : 0);
            return other.Row;
        }).ToList();
        rows.Insert(place, new()
        {
            uid = p.uid, name = PlainName, power = stars, avatar = p.user.avatar,
            rankChange = place - (before ?? -1),
        });
        return rows;
    }

    List<(int Stars, PrestigeRank Row)> Others(long season) =>
    [
        .. Tables.All<TblAiPlayerData>().Select((machine, i) => (StarsOf(machine, season), new PrestigeRank
        {
            uid = -2 - i, name = machine.nickName, avatar = machine.avatar,
        }))
            .Concat(server.Store.Standings(season).Where(other => other.Row.uid != p.uid)).OrderByDescending(other => other.Item1),
    ];

    /// <summary>Machine players win stars, too: by the end of a season they have twice as many as at its beginning.</summary>
    int StarsOf(TblAiPlayerData machine, long season) =>
        (int)(machine.prestigeStar * (SeasonLength + Math.Clamp(Now - season * SeasonPeriod, 0, SeasonLength)) / SeasonLength);

    /// <summary>The place on the leaderboard, from 0. Others with as many stars are in front.</summary>
    static int Place(List<(int Stars, PrestigeRank Row)> others, int stars) => others.Count(other => other.Stars >= stars);

    public void prestige_rankList()
    {
        RollSeason();
        Tell("prestigeRankInfo", Ranks());
    }

    /// <summary>Returns null for a place without a reward.</summary>
    TblPrestigeRankReward? RankReward(int stars)
    {
        int place = 1 + Place(Others(p.prestige.seasonId), stars);
        return Tables.All<TblPrestigeRankReward>().OrderBy(row => row.rank).FirstOrDefault(row => place <= row.rank);
    }

    public void prestige_gainTaskReward()
    {
        RollSeason();
        int id = Int("taskId");
        var task = Conf<TblPrestigeTask>(id);
        bool daily = task.taskType == ReputationTaskType.kDaily;
        var claimed = daily ? p.prestige.taskDailyRewards! : p.prestige.taskSeasonRewards!;
        Check(!claimed.Contains(id));
        Check((daily ? p.prestige.taskDailyWin : p.prestige.taskPvpCnt) >= task.target, Codes.TaskNotFinished);
        claimed.Add(id);
        Give(task.rewardContent);
        Tell("prestigeInfo", p.prestige);
    }

    public void prestige_gainFirstLevelReward()
    {
        int id = Int("levelId");
        Check(p.prestige.levelSet!.TryGetValue(id, out int state) && state == 0);
        p.prestige.levelSet[id] = 1;
        Give(Conf<TblPrestigeLevel>(id).firstlevelReward);
        Tell("prestigeInfo", p.prestige);
    }

    /// <summary>
    /// Gives the rewards for the last season: for the step on which the player ended it, and for his place on the leaderboard. One page shows both.
    /// </summary>
    public void prestige_gainSeasonReward()
    {
        Check(IsSeasonOwed);
        GiveSeasonReward(Gains);
        Tell("prestigeInfo", p.prestige);
    }

    public void prestige_gainRankReward()
    {
        Check(IsRankOwed);
        GiveRankReward(Gains);
        Tell("prestigeInfo", p.prestige);
    }

    bool IsSeasonOwed => p.prestige.lastSeasonLevelReward is { Count: > 0 } owed && owed.GetAt(0).Value == 0;

    bool IsRankOwed => p.prestige.lastSeasonRankReward is { Count: > 0 } owed && owed.GetAt(0).Value == 0;

    void GiveSeasonReward(OrderedDictionary<int, int> gains)
    {
        int id = p.prestige.lastSeasonLevelReward!.GetAt(0).Key;
        p.prestige.lastSeasonLevelReward[id] = 1;
        Give(Conf<TblPrestigeLevel>(id).seasonReward, gains);
        if (IsRankOwed) GiveRankReward(gains);
    }

    void GiveRankReward(OrderedDictionary<int, int> gains)
    {
        int row = p.prestige.lastSeasonRankReward!.GetAt(0).Key;
        p.prestige.lastSeasonRankReward[row] = 1;
        Give(Conf<TblPrestigeRankReward>(TblPrestigeRankReward.FirstId + row).rewardContent, gains);
    }
}
