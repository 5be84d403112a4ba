/// <summary>
/// Shows on the season's main page what the next step gives. If there is no next step, or the player has reached it before, it shows the rewards for
/// the end of the season.
/// </summary>
public sealed class ReputationNextStep : Component
{
    public Label m_Title = null!;
    public List<ReputationRankRewardItem> m_Rewards = [];
    public ReputationRankRewardIcon m_Gear = null!;

    /// <summary>Shown when the player has reached the highest step.</summary>
    public SceneObject m_Top = null!;

    RowPool<ReputationRankRewardIcon>? m_Gears;

    public void SetData(TblPrestigeLevel step)
    {
        var next = App.GameConfigManager.GetConfigObjList<TblPrestigeLevel>().FirstOrDefault(other => other.starsMin > step.starsMax);
        m_Top.SetActive(next == null);
        // A step gives its rewards only when the player reaches it for the first time in all seasons.
        bool isNew = next != null && App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.levelSet?.ContainsKey(SeasonPage.Number(next.serverId)) is not true;
        m_Title.SetKey(isNew ? "ui_season_prizes" : "ui_season_end");
        ReputationRankRewardItem.Fill(m_Rewards, !isNew ? step.seasonReward : next!.HasFirstLevelReward() ? next.firstlevelReward : []);
        (m_Gears ??= new(m_Gear)).Clear();
        if (isNew && next!.HasUnlockGears())
            foreach (int gear in next.unlocksGears) m_Gears.Next().SetData(SeasonPage.Text(gear), 1);
    }
}
