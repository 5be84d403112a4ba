using QoCore.Dc;

/// <summary>The season's main page: the player's badge with its stars, the time that is left, and the leaderboard.</summary>
public sealed class ReputationUI : BaseUI
{
    public RankIconView m_RankIconView = null!;
    public ReputationNextStep m_Next = null!;
    public Label m_LevelName = null!, m_SeasonSurplusTimeTxt = null!;

    /// <summary>Shown instead of an empty leaderboard.</summary>
    public SceneObject m_Prepareing = null!;
    public SceneObject m_RecordBtn = null!;

    PrestigeInfo m_PrestigeInfo = null!;
    SeasonCountdown? m_Countdown;

    protected override Promise WillOpen(object?[] param)
    {
        m_PrestigeInfo = App.GameDataManager.GetInfo<PrestigeInfo>();
        this.Hear(App.GameDataManager.InfoSetted<PrestigeRankInfo>(), _ => RefreshUI());   // a new season has begun
        RefreshUI();
        return AwaitPlayAnimation("Open");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        SeasonPage.Tell(ReputationUIDCType.kReputationUI);
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    public void RefreshUI()
    {
        var ranks = App.GameDataManager.GetInfo<PrestigeRankInfo>().ServerInfo?.rankList;
        GetComponent<ReputationRankList>()!.SetData(ranks);
        m_Prepareing.SetActive(ranks is not { Count: > 0 });
        GetComponent<SelfReputationRankItem>()!.SetData(ranks);
        string level = m_PrestigeInfo.GetDanGrading();
        if (level.Length > 0)
        {
            var step = App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(level)!;
            m_RankIconView.SetData(level, m_PrestigeInfo.star);
            m_LevelName.Text = SeasonPage.NameOf(step);
            m_Next.SetData(step);
        }
        m_RecordBtn.SetActive(m_PrestigeInfo.ServerInfo.lastStars > 0);
        UpdateTime();
    }

    public void UpdateTime()
    {
        m_Countdown ??= new(m_SeasonSurplusTimeTxt, "reputation_season_resttime", () => m_PrestigeInfo.ServerInfo.seasonOverTime, withDays: true);
        m_Countdown.Show();
    }

    protected override void Update() => m_Countdown?.Tick();

    protected override void OnClick(Button button)
    {
        switch (button.Object.Name)
        {
            case "RankIconBtn": SeasonPage.Open("ReputationRankUI"); break;
            case "BtnReward": SeasonPage.Open("ReputationRewardUI"); break;
            case "BtnRecord": SeasonPage.Open("ReputationRecordUI"); break;
            case "BtnOk": SeasonPage.Close("ReputationUI"); break;
        }
    }
}
