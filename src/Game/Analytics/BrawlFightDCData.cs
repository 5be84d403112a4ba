/*
 * Reports single fights of a brawl and the choices made before them. Events about a fight carry
 * its FightWorld, which FightDCUtil.Report sets before sending, and read both players from it in
 * Fill. Events about a choice carry texts, a start time and flags that the caller sets. Ids and
 * round numbers come from the brawl's model through BrawlDCData, so the model must still be at the
 * reported round when Fill runs.
 */
namespace QoCore.Dc;

/// <summary>Base of events about one fight of a brawl. They read their values from the fight when they're sent.</summary>
public abstract class BrawlRoundDCData(string subScene, string action) : BrawlDCData("brawl", subScene, action), IFightReport
{
    /// <summary>
    /// Has to be set before Fill, which uses it without a null check.
    /// </summary>
    public FightWorld? Fight { get; set; }

    /// <summary>
    /// Drops the reference, so that the event object doesn't keep a finished fight in memory.
    /// </summary>
    public override void Clear() => Fight = null;

    protected void AddStrength()
    {
        Add("strength_score", Own?.power ?? 0);
        Add("enemy_uid", Match?.targetUid);
        Add("enemy_strength_score", Match?.enemyStrengthScore ?? 0);
    }

    protected void AddScores()
    {
        Add("equip_score", Own?.score ?? 0);
        Add("enemy_equip_score", Match?.enemyScore ?? 0);
    }
}

public class BrawlFightStartDCData() : BrawlRoundDCData("brawl_fight", "brawl_fight_start")
{
    /// <summary>
    /// Items are joined by "_" in list order; a missing list gives an empty text.
    /// </summary>
    static string Buffs(BattleStageConfig_Player player) => string.Join('_', (player.brawlChooseItems ?? []).Select(item => item.serverId));

    protected override void Fill()
    {
        var world = Fight!.BattleModel;
        var (self, enemy) = (world.GetPlayer(world.SelfUserId)!.stagePlayerConfig, world.GetPlayer(world.EnemyUserId)!.stagePlayerConfig);
        bool isAi = Brawl.IsAiFight();
        // Holds the player's gear and just one of the two keys for the opponent, depending on
        // `isAi`. That's why the last line of this method names both.
        var gear = FightDCUtil.Equipment(self, enemy, isAi, compact: false);
        AddIds();
        Add(gear, "equip_info");
        AddScores();
        // Counted from the creation of the room, whereas the result events count from
        // JionSuccessTime.
        Add("brawl_time", SecondsSince(Room.createTime));
        AddRounds();
        Add("user_buff", Buffs(self));
        // The opponent's buffs go under one of these two keys, and the other gets an empty text.
        Add("enemy_buff", isAi ? "" : Buffs(enemy));
        Add("ai_buff", isAi ? Buffs(enemy) : "");
        Add("user_blood_now", self.curHealth);
        Add("enemy_blood_now", enemy.curHealth);
        Add("user_blood_max", self.maxHealth);
        Add("enemy_blood_max", enemy.maxHealth);
        Add(gear, "enemy_equip_info", "ai_equip_info");
    }
}

public class BrawlUsePropDCData() : BrawlRoundDCData("brawl_use_prop", "brawl_click_prop")
{
    /// <summary>
    /// The caller sets it, for instance in the `fill` action of FightDCUtil.Report.
    /// </summary>
    public int prop_id = -1;

    protected override void Fill()
    {
        AddIds();
        AddStrength();
        FightDCUtil.AddPropUse(Add, Fight!, prop_id);
        AddRounds();
    }
}

public class BrawlSettlePageDCData() : BrawlRoundDCData("brawl_fight_settle", "brawl_settle_page")
{
    protected override void Fill()
    {
        // Works out the figures once; the calls below pick them by key, so the compiler can't
        // catch a misspelt key.
        var figures = FightDCUtil.Settlement(Fight!, Brawl.IsAiFight());
        AddIds();
        // A win counts this fight as a kill as well: in round 2 a win gives 3 kills, a loss or
        // draw 2.
        AddRounds(won: Fight!.BattleModel.Result.resultType == BattleResultType.Win);
        Add(figures, "enemy_role", "fight_result", "duration", "leave_duration");
        // One less than the room's count: a memberCnt of 5 is sent as 4.
        Add("alive_users", Room.memberCnt - 1);
        AddStrength();
        Add(figures, "settle_type", "equip_info");
        AddScores();
        Add(figures, "settle_info", "game_frame", "injured_num", "out_num", "dodge_num", "bomb_cnt", "miss_cnt", "continued_time", "event_frames",
            "net_info", "enemy_equip_info", "ai_equip_info");
    }
}

/// <summary>Base of events about a choice before a fight of a brawl: what was offered and chosen, and whether the time ran out.</summary>
public abstract class BrawlSelectDCData(string subScene, string action) : BrawlDCData("brawl", subScene, action)
{
    public string show = "", select = "";
    /// <summary>
    /// In milliseconds, as SecondsSince expects. Clear leaves it alone, so it has to be set for
    /// each choice.
    /// </summary>
    public long startTime;
    public bool auto;

    public override void Clear() => (show, select, auto) = ("", "", false);

    protected void AddTime() => Add("choose_time", SecondsSince(startTime));

    protected void AddTimeout() => Add("select_timeout", auto);
}

public class BrawlSelectGunDCData() : BrawlSelectDCData("brawl_select", "brawl_select_gun")
{
    protected override void Fill()
    {
        AddIds(withPlay: false);
        Add("show_gun", show);
        Add("select_gun", select);
        AddTimeout();
        AddTime();
    }
}

public class BrawlSelectBuffDCData() : BrawlSelectDCData("brawl_buff", "brawl_buff_select")
{
    public string before_weapon = "", after_weapon = "";

    protected override void Fill()
    {
        AddIds();
        // Added one by one instead of through AddRounds, which would add the enemy's numbers too.
        Add("fight_num", Room.round + 1);
        Add("kill_num", Room.round);
        AddTime();
        Add("show_buff", show);
        Add("select_buff", select);
        Add("before_weapon", before_weapon);
        AddTimeout();
        Add("after_weapon", after_weapon);
    }
}

public class BrawlSelectPropDCData() : BrawlSelectDCData("brawl_select", "brawl_select_prop")
{
    public string before_prop = "";
    public bool isSkip;

    public override void Clear()
    {
        // Resets the fields shared by the choices; without this call the last offer, choice and
        // timeout flag would stay.
        base.Clear();
        (before_prop, isSkip) = ("", false);
    }

    protected override void Fill()
    {
        AddIds(withPlay: false);
        Add("show_prop", show);
        AddTime();
        Add("select_prop", select);
        Add("fight_num", Room.round + 1);
        Add("kill_num", Room.round);
        Add("before_prop", before_prop);
        Add("skip", isSkip);
        AddTimeout();
    }
}
