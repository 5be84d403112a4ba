/*
 * Checks the season's ladder of levels, what its levels unlock, the season tasks and rank rewards,
 * and the ordinary tasks, and reports faults through set.Must. Check starts every part;
 * CheckUnlocks runs once for skills and once for drones, with a reader for the field and a test
 * for the kind. Many rules depend on the order of the records in their table, because rows are
 * compared with those before them, partly through Rises. No part changes a record, so the parts
 * could run in another order.
 */
using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Checks the levels of the season, and the tasks.</summary>
static class SeasonRules
{
    /// <summary>The pages and buttons to which a task can lead.</summary>
    static readonly string[] s_links =
        ["Null", "BrawlBtn", "FightBtn", "SetUpUI", "GearUI", "SettingUI", "ReputationUI", "EquipUI", "ShopUI", "DressUI", "InfosUI"];

    /// <summary>The numbers of what the server counts.</summary>
    static readonly int[] s_actions = [.. typeof(TaskAction).GetFields().Select(action => (int)action.GetRawConstantValue()!)];

    public static void Check(TableSet set)
    {
        CheckLadder(set);
        // Native props fail this test, so naming one in unlocksSkills is reported as another kind.
        CheckUnlocks(set, "unlocksSkills", row => row.unlocksSkills, prop =>
            prop.type == BattlePropType.ActiveProp && prop.subType != BattlePropSubType.NativeProp);   // everyone has native props from the start
        CheckUnlocks(set, "unlocksDrones", row => row.unlocksDrones, prop => prop.type == BattlePropType.Drone);
        // GroupBy keeps the order of the table, so the three targets must rise as they stand
        // there: 10, 20, 30 passes, but 10, 20, 20 doesn't.
        foreach (var kind in set.Records.All<TblPrestigeTask>().GroupBy(task => task.taskType))
            set.Must(kind.Count() == 3 && Rises(kind.Select(task => task.target)), "prestigetask", kind.Last().serverId,
                $"makes type {(int)kind.Key} other than three targets, rising");
        var ranks = set.Records.All<TblPrestigeRankReward>();
        set.Must(Rises(ranks.Select(row => row.rank)), "prestigerankreward", ranks[0].serverId, "ranks must rise");
        CheckTasks(set);
    }

    static void CheckLadder(TableSet set)
    {
        var rows = set.Records.All<TblPrestigeLevel>();
        // The first number of stars that no row has covered yet. It carries the end of one range
        // to the start of the next.
        int stars = 0;
        foreach (var row in rows)
        {
            void Must(bool holds, string field, string fault) => set.Must(holds, "prestigelevel", $"{row.serverId}.{field}", fault);
            // A level consists of all rows with its number, and step is the row's place among
            // them, from 0. The third row of a level has step 2 and needs medal 3.
            var steps = rows.Where(other => other.level == row.level).ToList();
            int step = steps.IndexOf(row);
            Must(row.starsMin == stars, "starsMin", $"must be {stars}: the ranges follow each other without a gap");
            // After a range of 0 to 3 the next must begin at 4. This takes the row's own starsMax
            // even if the row is faulty, so one mistake isn't reported again for all later rows.
            stars = row.starsMax + 1;
            Must(row.starsMax - row.starsMin >= 3, "starsMax", "must be 3 above starsMin: the page draws three stars");
            Must(row.medal == step + 1, "medal", "counts the steps of a level from 1");
            // Ids of 0 or less unlock nothing, so later steps may hold them.
            Must(step == 0 || !row.unlocksSkills.Concat(row.unlocksDrones).Any(id => id > 0), "unlocksSkills",
                "only the first step of a level may unlock anything");
            // A missing reward equals an empty one. The entries are compared in order, so the same
            // things listed differently are a fault.
            Must((row.seasonReward ?? []).SequenceEqual(steps[0].seasonReward ?? []), "seasonReward", "must be that of the level's first step");
            Must((row.seasonReward ?? []).Keys.All(item => item.StartsWith("20", StringComparison.Ordinal)), "seasonReward",
                "may hold resources only: the page shows no others");
            Must(row.seasonReset <= row.starsMin, "seasonReset", "would let a new season begin higher");
            set.NeedText("prestigelevel", row.serverId, "repu_lvname_" + row.level.ToString(CultureInfo.InvariantCulture));
        }
        // Compares the levels with their sorted copy instead of using Rises, because the steps of
        // one level repeat its number: 1, 1, 2 is in order.
        set.Must(rows.Select(row => row.level).SequenceEqual(rows.Select(row => row.level).Order()), "prestigelevel", rows[0].serverId,
            "levels must be in order");
        set.Must(rows[0].unlocksSkills.Any(id => id > 0), "prestigelevel", $"{rows[0].serverId}.unlocksSkills",
            "must name one, or the page of skills is empty");
        // After the loop stars is one above the last starsMax, so that must be at least 9999.
        set.Must(stars > 9999, "prestigelevel", $"{rows[^1].serverId}.starsMax", "must have room for all stars");
    }

    /// <summary>Each skill or drone must be unlocked exactly once.</summary>
    static void CheckUnlocks(TableSet set, string field, Func<TblPrestigeLevel, List<int>> read, Predicate<TblPropertyData> which)
    {
        // Keeps one entry for each mention, so the count of a group tells how often an id is
        // unlocked. An id that is nowhere gives an empty group and a count of 0.
        var unlocked = set.Records.All<TblPrestigeLevel>().SelectMany(row => read(row).Where(id => id > 0))
            .Select(id => id.ToString(CultureInfo.InvariantCulture)).ToLookup(id => id);
        foreach (var prop in set.Records.All<TblPropertyData>().Where(prop => which(prop)))
            set.Must(unlocked[prop.serverId].Count() == 1, "fightprop", prop.serverId,
                $"stands {unlocked[prop.serverId].Count()} times in the {field} of prestigelevel");
        // The opposite direction: ids that are no prop at all or fail the test. The lookup no
        // longer knows their rows, so the fault goes to the first record.
        foreach (string id in unlocked.Select(group => group.Key).Where(id => set.Records.Get<TblPropertyData>(id) is not { } prop || !which(prop)))
            set.Must(false, "prestigelevel", set.Records.All<TblPrestigeLevel>()[0].serverId, $"{field} names {id}, which is of another kind");
    }

    static void CheckTasks(TableSet set)
    {
        var tasks = set.Records.All<TblTask>();
        foreach (var task in tasks)
        {
            set.Must(task.rewardContent.Count == 1, "task", $"{task.serverId}.rewardContent", "must be one thing: the page shows no more");
            // Only the first part of the link is compared. A missing or empty link gives null,
            // which isn't the word "Null" in the list, and fails.
            set.Must(s_links.Contains(task.link?.FirstOrDefault()), "task", $"{task.serverId}.link",
                $"must begin with one of {string.Join(' ', s_links)}");
            // s_actions is read from the constants of TaskAction by reflection, so a constant
            // added there is accepted here without a change.
            set.Must(s_actions.Contains(task.gameActionId), "task", $"{task.serverId}.gameActionId",
                $"is {task.gameActionId}, which nobody counts: see {nameof(TaskAction)} in src/Tables");
            string text = set.Language.GetValueOrDefault(task.taskDesc, ""), number = task.finishNum.ToString(CultureInfo.InvariantCulture);
            // The number must stand alone: for 5, "Win 5 duels" passes and "Win 50 duels" doesn't.
            // A text that is missing was replaced by "" and fails too, unless the task is exempt.
            set.Must(task.finishNum == 1 || task.gameActionId == 24 || Regex.IsMatch(text, $@"\b{number}\b"), "task",
                $"{task.serverId}.taskDesc", $"\"{text}\" doesn't say {number}");
        }
        foreach (var same in tasks.Where(task => task.taskType == TaskType.Daily).GroupBy(task => task.gameActionId).Where(same => same.Count() > 1))
            set.Must(false, "task", $"{same.Last().serverId}.gameActionId", "is counted by another daily task too");
        // Steps of a chain share their taskSubType. In the order of the table, both taskArrange
        // and finishNum must rise, as in 5, 20, 50, and all steps must have the same gameActionId.
        foreach (var chain in tasks.Where(task => task.taskType != TaskType.Daily).GroupBy(task => task.taskSubType))
            set.Must(Rises(chain.Select(task => task.taskArrange)) && Rises(chain.Select(task => task.finishNum))
                && chain.Select(task => task.gameActionId).Distinct().Count() == 1,
                "task", chain.First().serverId, $"begins the chain {chain.Key}, whose steps must count one thing, ever more");
    }

    /// <summary>
    /// Pairs each number with its follower. Equal neighbours fail, while an empty list or a single
    /// number has no pairs and passes.
    /// </summary>
    static bool Rises(IEnumerable<int> numbers) => numbers.Zip(numbers.Skip(1)).All(pair => pair.First < pair.Second);
}
