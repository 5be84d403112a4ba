using System.Globalization;

namespace QoCore.Dc;

public enum ReputationUIDCType { kReputationUI, kRewardUI, kRecordRankUI, kRecordSelfUI, kRankUI, kSettlementUI, kRankTips }

/// <summary>Sent when a page of the reputation season opens.</summary>
public class ReputationUIDCData() : EventDCData(UserEventAcType, "fame")
{
    static readonly Dictionary<ReputationUIDCType, string> s_places = new()
    {
        [ReputationUIDCType.kReputationUI] = "fame_main", [ReputationUIDCType.kRewardUI] = "fame_reward",
        [ReputationUIDCType.kRecordRankUI] = "fame_record",
        [ReputationUIDCType.kRecordSelfUI] = "fame_record_last", [ReputationUIDCType.kRankUI] = "fame_ranklist",
        [ReputationUIDCType.kRankTips] = "fame_info",
    };

    public ReputationUIDCType m_DcType;

    public override string SubScene => s_places[m_DcType];
    public override string Action => SubScene;

    public void SetData(ReputationUIDCType type) => m_DcType = type;

    protected override void Fill() { }
}

public abstract class ReputationTaskDCData(string action) : EventDCData(UserEventAcType, "fame", action, action)
{
    public int keyword_type;
    public string id = "";

    protected override void Fill()
    {
        Add("keyword_type", keyword_type);
        Add("id", id);
    }
}

public class ReputationAcceptTaskDCData() : ReputationTaskDCData("fame_activity_click");

public class ReputationFinishTaskDCData() : ReputationTaskDCData("fame_activity");

/// <summary>Sent when the page about a new level of the season has opened.</summary>
public class ReputationFameLvUpDCData() : EventDCData(UserEventAcType, "fame", "fame_famelvlup", "fame_famelvlup")
{
    protected override void Fill() =>
        AddStep("after", App.GameDataManager.GetInfo<PrestigeInfo>().GetDanGrading(),
            App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.stars, 0);

    protected void AddStep(string when, string levelId, int stars, int none)
    {
        var level = App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(levelId);
        Add(when + "_settle_large", level?.level.ToString(CultureInfo.InvariantCulture) ?? "");
        Add(when + "_settle_middle", level?.medal.ToString(CultureInfo.InvariantCulture) ?? "");
        Add(when + "_settle_star", level == null ? none : stars);
    }
}

public class ReputationSettlementDCData : ReputationFameLvUpDCData
{
    public override string SubScene => "fame_settle";
    public override string Action => "fame_settle";

    protected override void Fill()
    {
        Add("strength_score", App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.power);
        var season = App.GameDataManager.GetInfo<PrestigeInfo>();
        var last = season.ServerInfo.lastSeasonLevelReward;
        AddStep("before", last is { Count: > 0 } ? last.GetAt(0).Key.ToString(CultureInfo.InvariantCulture) : "", season.ServerInfo.lastStars, -1);
        AddStep("after", season.GetDanGrading(), season.ServerInfo.stars, -1);
    }
}
