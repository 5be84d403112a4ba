/*
 * Reports the steps of a brawl around its fights: the start, the page before it, the search for a
 * room, each match and the final result. Each event gives its scene, sub-scene and action to the
 * base constructor and adds its values in Fill. Most figures are read from the brawl's model when
 * Fill runs, so an event has to go out before the model moves on to another round. What the model
 * doesn't hold, such as a start time, the caller sets in a public field first.
 */
using System.Globalization;

namespace QoCore.Dc;

/// <summary>Base of events about a brawl. `AddIds` adds the ids of the player's visit to the brawl, of the room of eight, and of the fight.</summary>
public abstract class BrawlDCData(string scene, string subScene, string action) : EventDCData(UserEventAcType, scene, subScene, action)
{
    protected static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();
    protected static ServerBrawlInfo Room => Brawl.GetBrawlInfo.ServerInfo;
    /// <summary>
    /// Match and Own can be null, so their readers fall back to 0 or pass null on, while Room is
    /// read without a check.
    /// </summary>
    protected static ServerFightMatchInfo? Match => Brawl.GetFightMatchInfo.ServerInfo;
    protected static ServerFightOverInfo? Own => Brawl.GetFightOverInfo.ServerInfo;

    /// <summary>
    /// Expects a start in milliseconds on the clock of HttpLocalMilliTimeStamp. The integer
    /// division drops the rest, so 12,999 ms gives "12".
    /// </summary>
    protected static string SecondsSince(long time) =>
        ((App.TimeManager.HttpLocalMilliTimeStamp - time) / 1000).ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// With `withPlay` false the key of the fight's id is left out; with true and no match info
    /// it's added with null.
    /// </summary>
    protected void AddIds(bool withPlay = true)
    {
        Add("brawl_id", Brawl.GetBrawlInfo.GetBrawlId());
        Add("brawl_match_id", Brawl.GetBrawlInfo.GetBrawlMatchId());
        if (withPlay) Add("brawl_match_playid", Match?.playId);
    }

    /// <summary>
    /// A round of 2 gives fight 3 and 2 kills, or 3 kills if `won` counts the current fight too.
    /// Without match info the enemy gets fight 1 and 0 kills.
    /// </summary>
    protected void AddRounds(bool won = false)
    {
        Add("fight_num", Room.round + 1);
        Add("kill_num", won ? Room.round + 1 : Room.round);
        Add("enemy_fight_num", (Match?.targetBrawlRound ?? 0) + 1);
        Add("enemy_kill_num", Match?.targetBrawlRound ?? 0);
    }
}

public class BrawlStartDCData() : BrawlDCData("main_main", "prepare_main", "brawl_start")
{
    protected override void Fill() => Add("brawl_id", Brawl.GetBrawlInfo.GetBrawlId());
}

/// <summary>Sent when the player opens the page from which a brawl is joined.</summary>
public class BrawlPrepareMainDCData() : BrawlDCData("brawl", "brawl_prepare_main", "brawl_prepare_main")
{
    public string equip_info = "";

    protected override void Fill()
    {
        // Taken from GameDataManager, not from the brawl's model as Own is; without server info
        // both scores are 0.
        var own = App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo;
        Add("brawl_id", Brawl.GetBrawlInfo.GetBrawlId());
        Add("equip_info", equip_info);
        Add("strength_score", own?.power ?? 0);
        Add("attribute_score", own?.score ?? 0);
    }
}

public class BrawlPrepareClickInfoDCData() : BrawlDCData("brawl", "brawl_prepare_main", "click_info")
{
    protected override void Fill() => Add("brawl_id", Brawl.GetBrawlInfo.GetBrawlId());
}

public class BrawlMatchStartDCData() : BrawlDCData("brawl", "brawl_match", "brawl_match_start")
{
    public string estimated_time = "";

    protected override void Fill()
    {
        AddIds(withPlay: false);
        Add("estimated_time", estimated_time);
        Add("source_type", 1);
    }
}

public class BrawlMatchEndDCData() : BrawlDCData("brawl", "brawl_match", "brawl_match_end")
{
    public long matchStartTime;

    /// <summary>Whether the room was already full when the brawl began.</summary>
    public bool fillPeople = true;

    /// <summary>
    /// Joins the first two values and ignores further ones: 1200 and 1500 give "1200_1500". Null or
    /// fewer than two values give an empty text.
    /// </summary>
    static string Section(List<int>? values) => values is [var low, var high, ..] ? string.Create(CultureInfo.InvariantCulture, $"{low}_{high}") : "";

    protected override void Fill()
    {
        // This is the info of BrawlDcInfo, not the base's Room. If it's null, the sections are
        // empty and both counts 0.
        var room = App.GameDataManager.GetInfo<BrawlDcInfo>().ServerInfo;
        AddIds(withPlay: false);
        // Stays in milliseconds, unlike the values made by SecondsSince: a wait of 8.5 seconds is
        // sent as "8500".
        Add("match_wait_time", (App.TimeManager.HttpLocalMilliTimeStamp - matchStartTime).ToString(CultureInfo.InvariantCulture));
        Add("start_type", fillPeople ? 1 : 2);
        Add("strength_score_section", Section(room?.roomPower));
        Add("attribute_score_section", Section(room?.roomScore));
        Add("ai_num", room?.aiCnt ?? 0);
        Add("true_user_num", room?.playerCnt ?? 0);
    }
}

public class BrawlMatchStageStartDCData() : BrawlDCData("brawl_round", "match_main", "match_start")
{
    protected override void Fill()
    {
        AddIds();
        Add("strength_score", Own?.power ?? 0);
    }
}

public class BrawlMatchStageEndDCData() : BrawlDCData("brawl_round", "match_result", "match_end")
{
    /// <summary>
    /// In milliseconds; the caller sets it when the match starts, and Fill turns it into whole
    /// seconds.
    /// </summary>
    public long startMatchTime;

    public override void Clear() => startMatchTime = 0;

    protected override void Fill()
    {
        AddIds();
        AddRounds();
        Add("strength_score", Own?.power ?? 0);
        Add("enemy_uid", Match?.targetUid);
        // 2 stands for a machine player as opponent, 1 for a person.
        Add("match_result", Brawl.IsAiFight() ? 2 : 1);
        Add("duration", SecondsSince(startMatchTime));
    }
}

/// <summary>Base of events that report how a brawl ended for the player.</summary>
public abstract class BrawlResultDCData(string page) : BrawlDCData("brawl", page, page)
{
    /// <summary>
    /// `more` is the number of fights beyond those won: 0 for the champion, 1 for a loser, whose
    /// last fight was lost. With 3 machine players and 2 persons beaten, kill_num is 5 and
    /// fight_num 5 or 6.
    /// </summary>
    protected void AddResult(int more, int rank, bool machineWon)
    {
        int beaten = Brawl.KillAiList.Count + Brawl.KillRoleList.Count;
        AddIds(withPlay: false);
        Add("fight_num", beaten + more);
        Add("kill_num", beaten);
        Add("final_rank", rank);
        Add("win_true_list", string.Join('_', Brawl.KillRoleList));
        Add("win_ai_list", string.Join('_', Brawl.KillAiList));
        Add("brawl_time", SecondsSince(Brawl.JionSuccessTime));
        Add("ai_win", machineWon);
    }
}

public class BrawlResultChampionDCData() : BrawlResultDCData("brawl_win_settle")
{
    protected override void Fill() => AddResult(0, 1, false);
}

public class BrawlResultLoseDCData() : BrawlResultDCData("brawl_lose_settle")
{
    /// <summary>
    /// A champion uid from 0 to memberMax, both included, is reported as a machine player's win.
    /// With a memberMax of 8, uid 8 counts and 9 doesn't. The pattern keeps the uid in a variable,
    /// so it's fetched just once.
    /// </summary>
    protected override void Fill() =>
        AddResult(1, Brawl.GetSelfRank(), Brawl.GetChampionUid() is var champion && champion >= 0 && champion <= Room.memberMax);
}
