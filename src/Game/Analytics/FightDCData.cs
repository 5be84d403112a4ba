/*
 * Reports a duel from the search for an opponent to the choice after the fight. Events around the
 * fight get their outcome from public fields that the caller sets. Those derived from
 * RunningFightDCData read a FightWorld instead, which FightDCUtil.Report hands over before
 * sending. Ids and scores come from the server's match and player info, looked up when Fill runs.
 * The base offers them in small groups, so that each event can add its keys in its own order.
 */
using System.Globalization;

namespace QoCore.Dc;

/// <summary>
/// The numbers of these enums are what gets sent, so members can be renamed, but a changed number
/// alters the meaning of the data.
/// </summary>
public enum MatchStartType { kMain = 1, kFighAgain = 2 }

/// <summary>
/// No member is 0, which is what MatchEndDCData.Clear sets, so a result that was never set is sent
/// as 0 and can be told apart.
/// </summary>
public enum MatchResult { kRealPeople = 1, kNewComer = 2, kAiOutTime = 3, kCancel = 4 }

public enum PrepareResult { kFinish = 1, kEscape = 2 }

public enum SettleChooseType { kMoreMatch = 1, kMainScene = 2 }

/// <summary>Base of events about a duel against a person or a machine player.</summary>
public abstract class FightDCData(string scene, string subScene, string action) : EventDCData(UserEventAcType, scene, subScene, action)
{
    /// <summary>
    /// Match and Own fall back to a new, empty object when there is no server info, so events need
    /// no null checks and send default values then.
    /// </summary>
    protected static ServerFightMatchInfo Match => App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo ?? new();
    protected static ServerFightOverInfo Own => App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo ?? new();

    protected void AddPlay()
    {
        Add("playid", Match.playId);
        Add("play_times", Own.pvpCnt);
    }

    /// <summary>
    /// Kept apart from AddStrength because MatchEndDCData adds the opponent's figures but chooses
    /// its own values for the player's.
    /// </summary>
    protected void AddOpponent()
    {
        Add("enemy_play_times", Match.enemyPlayTimes.ToString(CultureInfo.InvariantCulture));
        Add("enemy_strength_score", Match.enemyStrengthScore);
    }

    /// <summary>Adds the id of the fight and values about both players.</summary>
    protected void AddFight()
    {
        AddPlay();
        AddStrength();
    }

    /// <summary>
    /// Kept apart from AddFight because FightSettleDCData adds the fight's id and the play count at
    /// other places.
    /// </summary>
    protected void AddStrength()
    {
        Add("strength_score", Own.power);
        Add("enemy_uid", Match.targetUid);
        AddOpponent();
    }

    protected void AddScores()
    {
        Add("equip_score", Own.score);
        Add("enemy_equip_score", Match.enemyScore);
    }
}

public class PrepareStartDCData() : FightDCData("main_main", "prepare_main", "prepare_start")
{
    /// <summary>
    /// Adds no values: the scene, sub-scene and action given to the base say it all.
    /// </summary>
    protected override void Fill() { }
}

public class PrepareCancelDCData() : FightDCData("main_main", "prepare_main", "prepare_cancel")
{
    protected override void Fill() { }
}

/// <summary>Sent when the search for a duel is over, because an opponent was found or the player gave up.</summary>
public class PrepareReadyDCData() : FightDCData("pvp", "prepare_ready", "prepare_end")
{
    /// <summary>
    /// Has to be set by the caller; otherwise 0 is sent, which no member has.
    /// </summary>
    public PrepareResult prepare_result;

    /// <summary>How long the search took, in seconds.</summary>
    public int duration = -1;

    protected override void Fill()
    {
        AddPlay();
        Add("prepare_result", (int)prepare_result);
        Add("duration", duration);
    }
}

public class MatchStartDCData() : FightDCData("pvp", "match_main", "match_start")
{
    public MatchStartType source_type = MatchStartType.kMain;

    /// <summary>
    /// Goes back to kMain, so that a later start that sets nothing isn't reported as kFighAgain.
    /// </summary>
    public override void Clear() => source_type = MatchStartType.kMain;

    protected override void Fill()
    {
        Add("matchid", Match.matchId);
        Add("play_times", Own.pvpCnt);
        Add("strength_score", Own.power);
        Add("source_type", (int)source_type);
    }
}

public class MatchEndDCData() : FightDCData("pvp", "match_result", "match_end")
{
    public MatchResult match_result;

    /// <summary>How long the search for an opponent took, in seconds.</summary>
    public int duration = -1;

    /// <summary>
    /// Sets the result to 0, which is no member, and the duration to -1, which no real search can
    /// have.
    /// </summary>
    public override void Clear() => (match_result, duration) = (0, -1);

    protected override void Fill()
    {
        // After a cancelled search playid and enemy_uid are empty, and play_times and
        // strength_score are -1, so they can't be taken for real values. The other keys are added
        // in both cases.
        bool met = match_result != MatchResult.kCancel;
        Add("matchid", Match.matchId);
        Add("playid", met ? Match.playId : "");
        Add("play_times", met ? Own.pvpCnt : -1);
        Add("strength_score", met ? Own.power : -1);
        Add("enemy_uid", met ? Match.targetUid : "");
        AddOpponent();
        Add("match_result", (int)match_result);
        Add("duration", duration);
    }
}

/// <summary>Base of events about a duel that read their values from the fight when they're sent.</summary>
public abstract class RunningFightDCData(string subScene, string action) : FightDCData("pvp", subScene, action), IFightReport
{
    /// <summary>
    /// Must be set before Fill runs, since the events use it without a null check.
    /// </summary>
    public FightWorld? Fight { get; set; }

    /// <summary>
    /// Lets go of the fight, so that its world can be freed after the event.
    /// </summary>
    public override void Clear() => Fight = null;
}

public class FightStartDCData() : RunningFightDCData("fight_main", "fight_start")
{
    protected override void Fill()
    {
        var world = Fight!.BattleModel;
        var (self, enemy) = (world.GetPlayer(world.SelfUserId)!.stagePlayerConfig, world.GetPlayer(world.EnemyUserId)!.stagePlayerConfig);
        Add("game_frame", App.DeltaTimeUtil.FrameRate);
        AddFight();
        // A machine player is recognised by its user id here, and that decides under which key its
        // gear is stored.
        var gear = FightDCUtil.Equipment(self, enemy, enemy.userId == BattleStageConfig_Player.MachineUserId, compact: false);
        Add(gear, "equip_info");
        AddScores();
        // Multiplies the span by 1000 and rounds up: 0.5 gives 500, and a remaining fraction
        // counts as one more.
        Add("loading_time", (int)MathF.Ceiling((Fight.LoadingEnd - Fight.LoadingStart) * 1000));
        Add(gear, "enemy_equip_info", "ai_equip_info");
    }
}

public class UsePropDCData() : RunningFightDCData("use_prop", "click_use_prop")
{
    public int prop_id = -1;

    protected override void Fill()
    {
        AddFight();
        FightDCUtil.AddPropUse(Add, Fight!, prop_id);
    }
}

/// <summary>Sent when the player leaves a duel before it's over.</summary>
public class FightEscapeDCData() : RunningFightDCData("fight_escape", "click_escape")
{
    protected override void Fill()
    {
        AddFight();
        // Takes just the time that has passed; the time left isn't part of this event.
        Add("duration", FightDCUtil.Seconds(Fight!.BattleModel).Duration);
    }
}

public class FightSettleDCData() : RunningFightDCData("fight_settle", "settle_page")
{
    protected override void Fill()
    {
        // A battle of type kFake counts as one against a machine player, which sets enemy_role and
        // the key of the opponent's gear.
        var figures = FightDCUtil.Settlement(Fight!, Fight!.BattleType == BattleType.kFake);
        Add(figures, "game_frame");
        Add("playid", Match.playId);
        Add(figures, "enemy_role", "fight_result", "duration", "leave_duration");
        Add("play_times", Own.pvpCnt);
        AddStrength();
        Add(figures, "settle_type", "settle_info");
        AddScores();
        Add(figures, "equip_info", "injured_num", "out_num", "dodge_num", "bomb_cnt", "miss_cnt", "continued_time", "event_frames");
        // Reads the grade the player has at this moment, so PrestigeInfo must be updated before
        // the event is sent if the values are to include this duel. Without a matching config both
        // are empty.
        var rank = App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(App.GameDataManager.GetInfo<PrestigeInfo>().GetDanGrading());
        Add("after_settle_large", rank?.level.ToString(CultureInfo.InvariantCulture) ?? "");
        Add("after_settle_middle", rank?.medal.ToString(CultureInfo.InvariantCulture) ?? "");
        Add(figures, "net_info", "enemy_equip_info", "ai_equip_info");
    }
}

public class SettleChooseDCData() : FightDCData("pvp", "settle_choose", "click_choose")
{
    /// <summary>
    /// The caller must set it, since there is no member for the default 0.
    /// </summary>
    public SettleChooseType next_choose;

    protected override void Fill()
    {
        AddPlay();
        Add("next_choose", (int)next_choose);
    }
}
