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
            (p.lastSeason, season.lastStars) = (season.seasonId, season.stars);
            server.Store.KeepStars(season.seasonId, p);
            season.lastSeasonLevelReward = new() { [Id(step.serverId)] = 0 };
            season.lastSeasonRankReward = season.taskPvpCnt > 0 && RankReward() is { } row ? new()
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
        // The season may have begun with an answer that got lost, and so may the skills and drones that came with it.
        Tell("propListInfo", new ServerPropListInfo { props = p.props });
        Tell("droneListInfo", DroneList());
        if (Int("ranks") == 1) Tell("prestigeRankInfo", Ranks());
    }

    ServerPrestigeRankInfo Ranks() => new()
    {
        rankList = Leaderboard(p.prestige.seasonId),
        lastRankList = Leaderboard(p.lastSeason ?? p.prestige.seasonId - 1),
    };

    /// <summary>
    /// The leaderboard of this server's players and the machine opponents, who have stars too. The `power` of a row is its stars, and `rankChange` the
    /// change of its place since the beginning of the day. With as many stars, machine players come before people, and older accounts before younger
    /// ones, so that everybody sees the same order.
    /// </summary>
    List<PrestigeRank> Leaderboard(long season)
    {
        int own = season == p.prestige.seasonId ? p.prestige.stars : p.prestige.lastStars;
        var people = server.Store.BestOf(season).Where(other => other.Player.uid != p.uid).Append((Player: p, Stars: own)).OrderBy(one => one.Player.uid);
        var all = Tables.All<TblAiPlayerData>().Select((machine, i) => new Standing(-2 - i, machine.nickName, machine.avatar,
            StarsOf(machine, season), StarsOf(machine, season, Now / Day * Day))).Concat(people.Select(one => StandingOf(one.Player, one.Stars, season))).ToList();
        var atDawn = all.Where(one => one.StarsAtDawn != null).OrderByDescending(one => one.StarsAtDawn).ToList();
        return [.. all.OrderByDescending(one => one.Stars).Select((one, place) => new PrestigeRank
        {
            uid = one.Uid, name = one.Name, avatar = one.Avatar, power = one.Stars,
            rankChange = place - atDawn.IndexOf(one),   // equals the place, counted from 1, for those who are new today. This marks them as new
        })];
    }

    /// <param name="StarsAtDawn">The stars at the beginning of the day. Null for a player who is new today.</param>
    sealed record Standing(long Uid, string Name, int Avatar, int Stars, int? StarsAtDawn);

    Standing StandingOf(Player one, int stars, long season)
    {
        bool isOver = one.prestige.seasonId != season, wasHereToday = one.prestige.dailyTaskUpdateTime > Now, isNew = one.createdAt / Day == Now / Day;
        return new(one.uid, PlainNameOf(one), one.user.avatar, stars, isOver || !wasHereToday ? stars : isNew ? null : one.starsAtDawn);
    }

    /// <summary>Machine players win stars, too: by the end of a season they have twice as many as at its beginning.</summary>
    /// <param name="time">Now, if it's null.</param>
    int StarsOf(TblAiPlayerData machine, long season, long? time = null) =>
        (int)(machine.prestigeStar * (SeasonLength + Math.Clamp((time ?? Now) - season * SeasonPeriod, 0, SeasonLength)) / SeasonLength);

    public void prestige_rankList()
    {
        RollSeason();
        Tell("prestigeRankInfo", Ranks());
    }

    /// <summary>Returns the reward for the player's place in his season, or null for a place without a reward.</summary>
    TblPrestigeRankReward? RankReward()
    {
        int place = 1 + Leaderboard(p.prestige.seasonId).FindIndex(row => row.uid == p.uid);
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
