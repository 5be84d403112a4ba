/// <summary>What the player climbs for: what the next step brings. Where that is no news, what the season's end will pay him.</summary>
public sealed class ReputationNextStep : Component
{
    public Label m_Title = null!;
    public List<ReputationRankRewardItem> m_Rewards = [];
    public ReputationRankRewardIcon m_Gear = null!;

    /// <summary>Nothing is above him.</summary>
    public SceneObject m_Top = null!;

    RowPool<ReputationRankRewardIcon>? m_Gears;

    public void SetData(TblPrestigeLevel step)
    {
        var next = App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>().FirstOrDefault(other => other.starsMin > step.starsMax);
        m_Top.SetActive(next == null);
        // Each step pays once in a player's life.
        bool isNew = next != null && App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.levelSet?.ContainsKey(SeasonPage.Number(next.serverId)) is not true;
        m_Title.SetKey(isNew ? "ui_season_prizes" : "ui_season_end");
        ReputationRankRewardItem.Fill(m_Rewards, !isNew ? step.seasonReward : next!.HasFirstLevelReward() ? next.firstlevelReward : []);
        (m_Gears ??= new(m_Gear)).Clear();
        if (isNew && next!.HasUnlockGears())
            foreach (int gear in next.unlocksGears) m_Gears.Next().SetData(SeasonPage.Text(gear), 1);
    }
}
