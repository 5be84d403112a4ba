using QoCore.Dc;

/// <summary>
/// The page that lists the season's levels, the highest first, and what each gives and unlocks. Above the best level that the player has ever
/// reached, it shows only the next one.
/// </summary>
public sealed class ReputationRankUI : BaseUI
{
    const float RowHeight = 350;

    public RecyclingScrollView m_ListView = null!;
    public Label m_RestTimeLabel = null!;

    readonly List<TblPrestigeLevel> m_ListData = [];
    PrestigeInfo m_PrestigeInfo = null!;
    int m_LevelId, m_HistoryLevelId;
    SeasonCountdown? m_Countdown;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        m_PrestigeInfo = App.GameDataManager.GetInfo<PrestigeInfo>();
        this.Hear(App.GameDataManager.InfoSetted<PrestigeRankInfo>(), _ => InitListView());   // a new season has begun
        UpdateTime();
    }

    protected override Promise WillOpen(object?[] param)
    {
        InitListView();
        return AwaitPlayAnimation("Open");
    }

    protected override void DidOpen(object?[] param)
    {
        base.DidOpen(param);
        SeasonPage.Tell(ReputationUIDCType.kRankUI);
    }

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    public void InitListView()
    {
        m_LevelId = m_PrestigeInfo.ServerInfo is { } season ? App.GameConfigExt.GetPrestigeLevelByStar(season.stars) : 0;
        m_HistoryLevelId = App.ModelManager.GetModel<ReputationModel>().HistoryLevelId;
        int highest = Math.Max(m_HistoryLevelId, m_LevelId) + 1;
        m_ListData.Clear();
        m_ListData.AddRange(App.GameConfigExt.GetPrestigeRankConfigs().Where(level => level.level <= highest)
            .OrderByDescending(level => level.level));
        m_ListView.SizeOf = index => InitItemSize(index).Y;
        m_ListView.Count = itemCountFunc;
        m_ListView.Fill = updateFunc;
        m_ListView.Reload(toStart: true);
        m_ListView.ScrollTo(m_ListData.FindIndex(level => level.level == m_LevelId), toMiddle: true);   // so that the next level is visible, too
    }

    public Vector2 InitItemSize(int index) => new(m_ListView.Rect.Width, RowHeight);

    public int itemCountFunc() => m_ListData.Count;

    /// <summary>Fills the row at once: a frame later the player would already have seen it empty or with another level.</summary>
    public void updateFunc(int index, SceneObject item)
    {
        item.SetActive(true);
        if (index < m_ListData.Count) item.GetComponent<ReputationLevelListItem>()!.SetData(m_ListData[index], index, m_LevelId, m_HistoryLevelId);
    }

    public void UpdateTime()
    {
        m_Countdown ??= new(m_RestTimeLabel, "reputation_season_resttime", () => m_PrestigeInfo.ServerInfo?.seasonOverTime ?? 0, withDays: true);
        m_Countdown.Show();
    }

    protected override void Update() => m_Countdown?.Tick();

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnOk") SeasonPage.Close("ReputationRankUI");
        else if (button.Object.Name == "HelpBtn") SeasonPage.Open("ReputationHelpUI");
    }
}

/// <summary>The page that explains the season in a few words.</summary>
public sealed class ReputationHelpUI : BaseUI
{
    protected override Promise WillOpen(object?[] param) => AwaitPlayAnimation("Open");

    protected override Promise WillClose(object?[] param) => AwaitPlayAnimation("Close");

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "Mask") SeasonPage.Close("ReputationHelpUI");
    }
}
