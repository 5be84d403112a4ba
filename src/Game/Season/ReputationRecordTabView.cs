public enum ReputationSettlementType { kDanGrading = 0, kSeasonRank = 1 }

public abstract class ReputationRecordTabView : Component
{
    public virtual void OnSelect() { }

    public virtual void DisSelect() { }
}

/// <summary>The tab with the final leaderboard of the last season.</summary>
public sealed class ReputationRecordAllLastReasonTabView : ReputationRecordTabView
{
    public SceneObject m_PrepareingObj = null!;

    public override void OnSelect()
    {
        Object.SetActive(true);
        SetData();
    }

    public override void DisSelect() => Object.SetActive(false);

    public void SetData()
    {
        var ranks = App.GameDataManager.GetInfo<PrestigeRankInfo>().ServerInfo?.lastRankList;
        GetComponent<ReputationRankList>()!.SetData(ranks);
        m_PrepareingObj.SetActive(ranks is not { Count: > 0 });
        GetComponent<SelfReputationRankItem>()!.SetData(ranks);
    }
}

/// <summary>The tab with the player's own last season: his final badge, and the rewards for his level and his place.</summary>
public sealed class ReputationRecordMyLastReasonTabView : ReputationRecordTabView
{
    public ReputationSeasonRewardView m_SeasonLevelReward = null!, m_SeasonRankingReward = null!;
    public RankIconParent? m_RankIconParent;

    public override void OnSelect()
    {
        Object.SetActive(true);
        UpdateUI();
    }

    public override void DisSelect() => Object.SetActive(false);

    public void UpdateUI()
    {
        var season = App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo;
        if (season.lastSeasonLevelReward is { Count: > 0 } level)
        {
            string id = SeasonPage.Text(level.GetAt(0).Key);
            m_SeasonLevelReward.SetData(id, ReputationSettlementType.kDanGrading);
            m_RankIconParent?.SetData(id, true, true, -1);
        }
        else m_SeasonLevelReward.Hide();
        if (season.lastSeasonRankReward is { Count: > 0 } rank)
            m_SeasonRankingReward.SetData(SeasonPage.Text(rank.GetAt(0).Key
                + TblPrestigeRankReward.FirstId), ReputationSettlementType.kSeasonRank);
        else m_SeasonRankingReward.Hide();
    }
}

/// <summary>A row of rewards with its caption.</summary>
public sealed class ReputationSeasonRewardView : Component
{
    public SceneObject rankRewardTxtObj = null!;
    public List<ReputationRankRewardItem> rewardItems = [];

    public void SetData(string serverId, ReputationSettlementType type)
    {
        Show(true);
        ReputationRankRewardItem.Fill(rewardItems, type == ReputationSettlementType.kSeasonRank
            ? App.GameConfigManager.GetConfigValue<TblPrestigeRankReward>(serverId)!.rewardContent
            : App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(serverId)!.seasonReward);
    }

    public void Hide() => Show(false);

    void Show(bool show)
    {
        Object.SetActive(show);
        rankRewardTxtObj.SetActive(show);
    }
}

/// <summary>The page that tells what the last season has brought the player. A tap takes the rewards.</summary>
public sealed class ReputationSeasonSettlementUI : BaseUI
{
    public RankIconParent rankIconParent = null!;

    /// <summary>
    /// The rewards and the button that takes them, hidden once they are taken. The page itself stays open until the boxes among them have been
    /// opened.
    /// </summary>
    public List<SceneObject> m_Owed = [];

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_Owed.ForEach(part => part.SetActive(true));
        UpdateUI();
        this.Hear(App.GameDataManager.InfoSetted<PrestigeInfo>(), _ =>
        {
            if (BTReputationSettlement.IsDue) UpdateUI();   // the next season has ended, too
        });
    }

    public void UpdateUI()
    {
        GetComponent<ReputationRecordMyLastReasonTabView>()!.OnSelect();
        if (App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.lastSeasonLevelReward is { Count: > 0 } level)
            rankIconParent.SetData(SeasonPage.Text(level.GetAt(0).Key), true, true, -1);
    }

    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("FinalRankingUI_open");

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        App.DCModel.CreateDcData<QoCore.Dc.ReputationSettlementDCData>();
        App.DCModel.Send<QoCore.Dc.ReputationSettlementDCData>();
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("FinalRankingUI_close");

    protected override void OnClick(Button button)
    {
        if (button.Object.Name is not ("ScreenBtn" or "TakeBtn")) return;
        App.GameHttpManager.PrestigeGainSeasonReward().Then(_ =>
        {
            m_Owed.ForEach(part => part.SetActive(false));
            App.GameUIManager.HarvestGain(Rect, () => SeasonPage.Close("FinalRankingUI"));
        }, _ => { });
    }
}
