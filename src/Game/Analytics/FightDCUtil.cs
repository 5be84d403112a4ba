/*
 * Turns a fight into the texts that events send, and sends the events that need one. Report
 * creates an event and gives it the fight; the event's Fill then calls back here for Equipment,
 * Settlement or AddPropUse. Settlement gathers the results of most other methods in one
 * dictionary. The class holds no state: it reads the fight, the server infos and the clock at each
 * call, so they must still belong to the reported fight. Except in AddPropUse, both players and
 * their weapons have to exist.
 */
using System.Globalization;
using QoCore.Dc;

/// <summary>An event that reads its values from a fight.</summary>
public interface IFightReport
{
    /// <summary>
    /// With just a setter, Report can hand the fight to events of duels and brawls alike.
    /// </summary>
    FightWorld? Fight { set; }
}

/// <summary>
/// Collects what events report about a fight, in duels and brawls: what both players brought, how the fight went, and how fast the fight server
/// answered.
/// </summary>
public static class FightDCUtil
{
    /// <summary>
    /// The numbers of these three enums are sent as they are, so they must not change.
    /// </summary>
    public enum EnemyRoleType { kRealMan = 1, kAi = 2 }

    public enum FightResult { kWin = 1, kLose = 2, kDraw = 3 }

    public enum SettleType { kNormal = 1, kSelfEscape = 2, kEnemyEscape = 3, kOverTime = 4 }

    /// <summary>
    /// The fight is set before `fill` runs, so the action can already use it. Send gets only the
    /// type, not the object, so everything has to be set on the report before that call.
    /// </summary>
    public static void Report<T>(FightWorld fight, Action<T>? fill = null) where T : IDCData, IFightReport, new()
    {
        var report = App.DCModel.CreateDcData<T>();
        report.Fight = fight;
        fill?.Invoke(report);
        App.DCModel.Send<T>();
    }

    /// <summary>
    /// The invariant culture keeps the texts the same whatever the language of the device, for
    /// example the minus sign.
    /// </summary>
    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The count is stored as text, so 3 is encoded as "3" in quotes.
    /// </summary>
    static JsonMap Item(string id, int count) => new() { ["id"] = id, ["num"] = Text(count) };

    /// <summary>
    /// Lists the weapon first, then props, equipment and drones, and at last five entries that each
    /// hold one attribute and no id. The weapon must exist, while missing lists add nothing. OfType
    /// skips entries of other types, and each drone counts as 1.
    /// </summary>
    public static List<JsonMap> DcEquipInfoFrom_BattleStageConfig_Player(BattleStageConfig_Player player) =>
    [
        Item(player.weapon!.serverId, player.weapon.count),
        .. (player.carryProps ?? []).OfType<TblPropertyLevel>().Select(p => Item(p.serverId, p.count)),
        .. (player.equips ?? []).Select(e => Item(e.serverId, e.count)),
        .. (player.carryDrones ?? []).OfType<TblDroneProp>().Select(d => Item(d.serverId, 1)),
        new() { ["prop_hp"] = Text(player.maxHealth) },
        new() { ["prop_head"] = Text(player.headDefense) },
        new() { ["prop_body"] = Text(player.bodyDefense) },
        new() { ["prop_speed"] = Text(player.moveSpeed) },
        new() { ["prop_distance"] = Text(player.dodgeDistance) },
    ];

    public static JsonMap DcSettleInfoFrom_FightWorld(FightWorld fight)
    {
        var (world, info) = (fight.BattleModel, new JsonMap());
        var (own, enemy) = (world.GetPlayer(world.SelfUserId)!.elem, world.GetPlayer(world.EnemyUserId)!.elem);
        // At least 1, because gun_dps divides by it and a fight in its first second would give 0.
        // Otherwise whole seconds: 45,900 ms gives 45.
        long seconds = Math.Max(1, (App.TimeManager.HttpLocalMilliTimeStamp - fight.FightStartTime) / 1000);
        // Either can be null, and the figures taken from it are 0 then.
        var (history, match) = (App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo, App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo);
        AddFighter("", own, enemy);
        AddHealth("", own);
        info["play_times"] = Text(history?.pvpCnt ?? 0);
        info["strength_score"] = Text(history?.power ?? 0);
        AddFighter("enemy_", enemy, own);
        info["enemy_play_times"] = Text(match?.enemyPlayTimes ?? 0);
        info["enemy_strength_score"] = Text(match?.enemyStrengthScore ?? 0);
        AddHealth("enemy_", enemy);
        return info;

        // The prefix keeps both players' values apart in one map: "" for the player, "enemy_" for
        // the opponent.
        void AddFighter(string who, BattleElement elem, BattleElement other)
        {
            var shot = elem.weapon!.shot;
            info[who + "use_gun_id"] = elem.weapon.config.serverId;
            info[who + "fire_times"] = Text(shot.shotTimesTotal);
            info[who + "fire_head_times"] = Text(shot.GetHitPartBullets(BattlePlayerHitPart.Head));
            info[who + "fire_body_times"] = Text(shot.GetHitPartBullets(BattlePlayerHitPart.Body));
            info[who + "fire_limb_times"] = Text(shot.GetHitPartBullets(BattlePlayerHitPart.Limbs));
            // Damage is measured by the health that the other player lacks at the end, so health
            // regained in between lowers it. It's divided by the seconds and rounded up to two
            // decimals: 250 lost in 45 seconds is 5.5556 and gives 5.56.
            float lost = other.health.max - other.health.cur;
            info[who + "gun_dps"] = (MathF.Ceiling(lost / seconds * 100) / 100).ToString(CultureInfo.InvariantCulture);
        }

        void AddHealth(string who, BattleElement elem)
        {
            info[who + "curr_blood"] = Text(elem.health.cur);
            info[who + "max_blood"] = Text(elem.health.max);
        }
    }

    /// <summary>Returns null for a fight without a fight server.</summary>
    public static JsonMap? DcNetInfoFrom_FightWorld(FightWorld fight) => fight.NetSystem?.NetDelayManage is not { } delays ? null : new()
    {
        ["max_delay"] = Text(delays.maxDelay), ["min_delay"] = Text(delays.minDelay), ["avg_delay"] = Text(delays.avgDelay),
    };

    /// <summary>
    /// Returns what both players carry. The opponent's key is "ai_equip_info" for a machine player and "enemy_equip_info" for a person.
    /// </summary>
    public static Dictionary<string, string> Equipment(BattleStageConfig_Player self, BattleStageConfig_Player enemy, bool isAi, bool compact) => new()
    {
        ["equip_info"] = QOJson.Encode(DcEquipInfoFrom_BattleStageConfig_Player(self), compact),
        [isAi ? "ai_equip_info" : "enemy_equip_info"] = QOJson.Encode(DcEquipInfoFrom_BattleStageConfig_Player(enemy), compact),
    };

    /// <summary>Returns for how many seconds the fight has lasted, and how many are left of its time limit.</summary>
    public static (int Duration, int Left) Seconds(BattleModel world)
    {
        // Rounds up, so 61,200 ms count as 62 seconds; with a limit of 180 that leaves 118. The
        // time left falls below 0 once the limit has passed: Settlement raises it to 0, AddPropUse
        // sends it as it is.
        int duration = (int)MathF.Ceiling(world.ElapsedMilli / 1000f);
        return (duration, ConfigConst.GetCommonConfig().pvpTime - duration);
    }

    /// <summary>Returns the values that tell how a fight went, by key, because duels and brawls report them in different orders.</summary>
    public static Dictionary<string, string> Settlement(FightWorld fight, bool isAi)
    {
        var world = fight.BattleModel;
        var self = world.GetPlayer(world.SelfUserId)!;
        var (duration, left) = Seconds(world);
        var (how, result) = Outcome(world.Result);
        // The dictionary starts with the gear of both players, and the other figures are added to
        // it.
        var figures = Equipment(self.stagePlayerConfig, world.GetPlayer(world.EnemyUserId)!.stagePlayerConfig, isAi, compact: true);
        figures["game_frame"] = Text(App.DeltaTimeUtil.FrameRate);
        figures["enemy_role"] = Text((int)(isAi ? EnemyRoleType.kAi : EnemyRoleType.kRealMan));
        figures["fight_result"] = Text(result);
        figures["duration"] = Text(duration);
        figures["leave_duration"] = Text(Math.Max(0, left));
        figures["settle_type"] = Text(how);
        figures["settle_info"] = QOJson.Encode(DcSettleInfoFrom_FightWorld(fight), compact: true);
        figures["injured_num"] = QOJson.Encode(self.injuredSum.RawMap, compact: true);
        figures["out_num"] = QOJson.Encode(self.dealDamageSum.RawMap, compact: true);
        figures["dodge_num"] = QOJson.Encode(self.dodgeDamageSum.RawMap, compact: true);
        // Counts dodged bombs. The name of the enum member is the key, so it has to match the text
        // under which dodges are counted.
        figures["bomb_cnt"] = Text(self.dodgeTypeSum.Count(nameof(BattlePropSubType.BombProp)));
        // Bullets that hit no part of the body are counted under None, which makes them the
        // misses.
        figures["miss_cnt"] = Text(self.elem.weapon!.shot.GetHitPartBullets(BattlePlayerHitPart.None));
        figures["continued_time"] = Text(self.debuffLastMis);
        figures["event_frames"] = fight.BattleView.ViewActionLogger?.DcEventFrames() ?? "";
        // Without a fight server the key is missing from the result, not empty.
        if (DcNetInfoFrom_FightWorld(fight) is { } net) figures["net_info"] = QOJson.Encode(net, compact: true);
        return figures;
    }

    /// <summary>Returns a <see cref="SettleType"/> and a <see cref="FightResult"/>. The result is -1 while the fight isn't decided.</summary>
    static (int How, int Result) Outcome(BattleResult result)
    {
        // An opponent's escape is looked at just for a win; a draw or loss counts as kNormal.
        var (how, outcome) = result.resultType switch
        {
            BattleResultType.Draw => ((int)SettleType.kNormal, (int)FightResult.kDraw),
            BattleResultType.Lose => ((int)SettleType.kNormal, (int)FightResult.kLose),
            BattleResultType.Win => ((int)(result.enemyEscape ? SettleType.kEnemyEscape : SettleType.kNormal), (int)FightResult.kWin),
            _ => (-1, -1),
        };
        // Running out of time replaces the way the fight ended but not its result: a win on time
        // gives 4 and 1, an undecided fight 4 and -1.
        return (result.isOverTime ? (int)SettleType.kOverTime : how, outcome);
    }

    /// <summary>
    /// Takes the event's own Add as a delegate, so the values land in that event at the place of
    /// the call.
    /// </summary>
    public static void AddPropUse(Action<string, string?> add, FightWorld fight, int propId)
    {
        var world = fight.BattleModel;
        var (duration, left) = Seconds(world);
        add("duration", Text(duration));
        add("leave_duration", Text(left));
        add("prop_id", Text(propId));
        AddHealth("", world.GetPlayer(world.SelfUserId));
        AddHealth("enemy_", world.GetPlayer(world.EnemyUserId));

        // A player who isn't found gets -1 for both values, which can't be mistaken for a health
        // of 0.
        void AddHealth(string who, BattlePlayer? player)
        {
            add(who + "curr_blood", Text(player?.elem.health.cur ?? -1));
            add(who + "max_blood", Text(player?.elem.health.max ?? -1));
        }
    }
}
