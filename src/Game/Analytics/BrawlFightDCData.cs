using System.Globalization;

namespace QoCore.Dc;

public class BrawlFightStartDCData() : BrawlDCData("brawl", "brawl_fight", "brawl_fight_start")
{
    BattleStageConfig_Player? m_Self, m_Enemy;
    bool m_IsAi;

    public void SetDcData(BattleStageConfig_Player self, BattleStageConfig_Player enemy, bool isAi) => (m_Self, m_Enemy, m_IsAi) = (self, enemy, isAi);

    public override void Clear() => m_Self = m_Enemy = null;

    static string Buffs(BattleStageConfig_Player? player) => string.Join('_', (player?.brawlChooseItems ?? []).Select(item => item.serverId));

    protected override void Fill()
    {
        AddIds();
        Add("equip_score", Own?.score ?? 0);
        Add("enemy_equip_score", Match?.enemyScore ?? 0);
        Add("brawl_time", SecondsSince(Room.createTime));
        AddRounds();
        Add("user_buff", Buffs(m_Self));
        Add("enemy_buff", m_IsAi ? "" : Buffs(m_Enemy));
        Add("ai_buff", m_IsAi ? Buffs(m_Enemy) : "");
        Add("user_blood_now", m_Self?.curHealth ?? 0);
        Add("enemy_blood_now", m_Enemy?.curHealth ?? 0);
        Add("user_blood_max", m_Self?.maxHealth ?? 0);
        Add("enemy_blood_max", m_Enemy?.maxHealth ?? 0);
    }
}

/// <summary>A choice between two rounds: what was offered and taken, and whether the time ran out.</summary>
public abstract class BrawlSelectDCData(string subScene, string action) : BrawlDCData("brawl", subScene, action)
{
    public string show = "", select = "";
    public long startTime;
    public bool auto;

    public override void Clear() => (show, select, auto) = ("", "", false);

    protected void AddTime()
    {
        Add("select_timeout", auto);
        Add("choose_time", SecondsSince(startTime));
    }
}

public class BrawlSelectGunDCData() : BrawlSelectDCData("brawl_select", "brawl_select_gun")
{
    protected override void Fill()
    {
        AddIds(withPlay: false);
        Add("show_gun", show);
        Add("select_gun", select);
        AddTime();
    }
}

public class BrawlSelectBuffDCData() : BrawlSelectDCData("brawl_buff", "brawl_buff_select")
{
    public string before_weapon = "", after_weapon = "";

    protected override void Fill()
    {
        AddIds();
        Add("fight_num", Room.round + 1);
        Add("kill_num", Room.round);
        Add("show_buff", show);
        Add("select_buff", select);
        Add("before_weapon", before_weapon);
        Add("after_weapon", after_weapon);
        AddTime();
    }
}

public class BrawlSelectPropDCData() : BrawlSelectDCData("brawl_select", "brawl_select_prop")
{
    public string before_prop = "";
    public bool isSkip;

    public override void Clear()
    {
        base.Clear();
        (before_prop, isSkip) = ("", false);
    }

    protected override void Fill()
    {
        AddIds(withPlay: false);
        Add("show_prop", show);
        Add("select_prop", select);
        Add("fight_num", Room.round + 1);
        Add("kill_num", Room.round);
        Add("before_prop", before_prop);
        Add("skip", isSkip);
        AddTime();
    }
}
