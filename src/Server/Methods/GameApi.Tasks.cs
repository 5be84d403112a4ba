namespace Server;

/// <summary>Daily tasks begin at 0 each day. Growth tasks count everything that the player has ever done, and show one step of each chain.</summary>
sealed partial class GameApi
{
    const int DailyTasks = 6, OpenFromLevel = 1, MostOfADuel = 100_000;

    /// <summary>Whether this request may have changed the progress of tasks.</summary>
    bool m_TasksMoved;

    /// <summary>Whether this request has drawn daily tasks.</summary>
    bool m_TasksDrawn;

    void RollDay()
    {
        long today = Now / Day;
        if (p.tasks.day == today) return;
        p.tasks.day = today;
        p.tasks.today = [];
        p.tasks.gainedDaily = [];
        p.tasks.gunsToday = [];
        DrawTasks([]);
    }

    /// <summary>
    /// Prefers tasks that the player has already done today, because he may lose one that he has done. When a day begins, all are open.
    /// </summary>
    /// <param name="kept">Today's tasks that the player keeps. Only the missing ones are drawn.</param>
    void DrawTasks(List<int> kept)
    {
        m_TasksMoved = m_TasksDrawn = true;
        var others = Tables.All<TblTask>().Where(t => t.taskType == TaskType.Daily && IsOpen(t) && IsOfUse(t) && !kept.Contains(Id(t.serverId)));
        p.tasks.daily = [.. kept.Concat(others.OrderByDescending(IsDone).ThenBy(_ => Random.Next()).Take(DailyTasks - kept.Count).Select(t => Id(t.serverId)))
            .Order()];
    }

    /// <summary>Called with each new level. On the top level, other tasks take the place of those that would still pay experience today.</summary>
    void ReplaceUselessTasks()
    {
        RollDay();
        var kept = p.tasks.daily.FindAll(id => p.tasks.gainedDaily.Contains(id) || Tables.Get<TblTask>(id) is { } task && IsOfUse(task));
        if (kept.Count < p.tasks.daily.Count) DrawTasks(kept);
    }

    /// <summary>Players on the top level need no experience.</summary>
    bool IsOfUse(TblTask task) => !task.rewardContent.ContainsKey(Experience) || !IsAtTopLevel;

    bool IsOpen(TblTask task) => (task.taskOpenCondition?.GetValueOrDefault(OpenFromLevel) ?? 0) <= p.user.userLevel;

    void Count(int action, int amount)
    {
        RollDay();
        m_TasksMoved = true;
        Add(p.tasks.today, action, amount);
        Add(p.tasks.ever, action, amount);
    }

    void CountBest(int action, int value)
    {
        m_TasksMoved = true;
        p.tasks.today[action] = Math.Max(p.tasks.today.GetValueOrDefault(action), value);
        p.tasks.ever[action] = Math.Max(p.tasks.ever.GetValueOrDefault(action), value);
    }

    /// <summary>Some tasks ask for a state, such as a gun's level. They begin with what a new player has.</summary>
    void CountWhatIsThere()
    {
        CountBest(TaskAction.PlayerLevel, p.user.userLevel);
        CountBest(TaskAction.GunLevel, p.weapons.Values.Max(gun => gun.weaponLevel));
        CountBest(TaskAction.SlotLevels, p.slots.Values.Sum(slot => slot.equipSlotLevel));
        CountBest(TaskAction.Clothes, PiecesOfClothing);
    }

    /// <summary>Counts neither outfits nor the looks of guns.</summary>
    int PiecesOfClothing => p.clothes.Values.Count(cloth => (ClothPartType)cloth.clothType is not (ClothPartType.Set or ClothPartType.Weapon));

    void CountDuel(Duel duel)
    {
        Count(TaskAction.Duels, 1);
        if (duel.result != BattleResultType.Win)
        {
            if (!duel.neverBegan) p.tasks.winsInRow = 0;
            return;
        }
        Count(TaskAction.Wins, 1);
        Count(TaskAction.AllWins, 1);
        CountBest(TaskAction.WinsInRow, Math.Min(++p.tasks.winsInRow, p.tasks.today[TaskAction.Wins]));   // without yesterday's victories
        if (!p.tasks.gunsToday.Contains(p.user.weaponId)) p.tasks.gunsToday.Add(p.user.weaponId);
        CountBest(TaskAction.GunsWonWith, p.tasks.gunsToday.Count);
    }

    /// <summary>Counts what the player did in the duel, as his game reports it.</summary>
    void CountDeeds(BattleResultType result)
    {
        int headshots = Math.Clamp(Int("headshot"), 0, MostOfADuel);
        Count(TaskAction.Headshots, headshots);
        Count(TaskAction.AllHeadshots, headshots);
        Count(TaskAction.Damage, Math.Clamp(Int("damage"), 0, MostOfADuel));
        Count(TaskAction.Skills, Math.Clamp(Int("useProp"), 0, MostOfADuel));
        if (result == BattleResultType.Win && Int("headshotKill") > 0) Count(TaskAction.HeadshotWins, 1);
    }

    int Progress(TblTask task) =>
        Math.Min(task.finishNum, (task.taskType == TaskType.Daily ? p.tasks.today : p.tasks.ever).GetValueOrDefault(task.gameActionId));

    bool IsDone(TblTask task) => Progress(task) >= task.finishNum;

    /// <summary>The first task of each chain whose reward wasn't taken yet, if the player's level is high enough for it.</summary>
    IEnumerable<TblTask> GrowthTasks() =>
        Tables.All<TblTask>().Where(t => t.taskType == TaskType.Normral && !p.tasks.gainedGrowth.Contains(Id(t.serverId)))
        .GroupBy(t => t.taskSubType).Select(chain => chain.MinBy(t => t.taskArrange)!).Where(IsOpen);

    OrderedDictionary<int, int> ProgressOf(IEnumerable<TblTask> tasks) => new(tasks.Select(t => KeyValuePair.Create(Id(t.serverId), Progress(t))));

    /// <summary>Leaves out tasks that are no longer in the tables.</summary>
    IEnumerable<TblTask> Known(List<int> tasks) => tasks.Select(Tables.Get<TblTask>).OfType<TblTask>();

    ServerTaskInfo TaskInfo() => new()
    {
        dailyTasks = ProgressOf(Known(p.tasks.daily)), normalTasks = ProgressOf(GrowthTasks().Concat(Known(p.tasks.gainedGrowth))),
        gainedDailyTasks = p.tasks.gainedDaily, gainedNormalTasks = p.tasks.gainedGrowth, dailyUpdateTime = (p.tasks.day + 1) * Day,
    };

    void TellTasks()
    {
        var info = TaskInfo();
        foreach (var (id, progress) in info.dailyTasks!.Concat(info.normalTasks!)) p.tasks.told[id] = progress;
        Tell("taskInfo", info);
    }

    /// <summary>
    /// Sends the tasks whose progress this request has changed. If daily tasks were drawn, all tasks go first, because changes never remove old ones.
    /// </summary>
    void FinishTasks()
    {
        if (!m_TasksMoved || m_Info.ContainsKey("taskInfo")) return;
        var now = TaskInfo();
        if (m_TasksDrawn) Tell("taskInfo", now);
        var change = new JsonMap();
        Compare("dailyTasks", now.dailyTasks!, p.tasks.told);
        Compare("normalTasks", now.normalTasks!, p.tasks.told);
        if (change.Count > 0) m_Change["taskInfo"] = change;

        void Compare(string map, OrderedDictionary<int, int> tasks, Dictionary<int, int> told)
        {
            var changed = new OrderedDictionary<int, int>(tasks.Where(t => told.GetValueOrDefault(t.Key, -1) != t.Value));
            foreach (var (id, progress) in changed) told[id] = progress;
            if (changed.Count > 0) change[map] = changed;
        }
    }

    public void task_getInfo()
    {
        RollDay();
        TellTasks();
    }

    public void task_gainTaskReward()
    {
        RollDay();
        int id = Int("taskId");
        var task = Conf<TblTask>(id);
        bool daily = task.taskType == TaskType.Daily;
        Check(daily ? p.tasks.daily.Contains(id) && !p.tasks.gainedDaily.Contains(id) : GrowthTasks().Contains(task));
        Check(IsDone(task), Codes.TaskNotFinished);
        (daily ? p.tasks.gainedDaily : p.tasks.gainedGrowth).Add(id);
        Give(task.rewardContent);
        TellTasks();
    }
}
