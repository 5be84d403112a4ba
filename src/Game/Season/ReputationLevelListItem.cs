/// <summary>
/// A row in the list of the season's levels: the level's badge, the reward for ending a season there, and the gear that it unlocks. Levels above the
/// player's are dark.
/// </summary>
public sealed class ReputationLevelListItem : Component
{
    /// <summary>
    /// Vertical positions of the rewards' title and icons, when they are alone in the row and when unlocked gear stands below them.
    /// </summary>
    const float TitleAlone = 45, IconsAlone = -15, TitleAbove = 98, IconsAbove = 38;

    static readonly Color s_beyond = new(0.48f, 0.45f, 0.6f);

    public ReputationRankRewardIcon m_RewardItemClass = null!, m_UnlockItemClass = null!;
    public SceneObject m_UnlockTitle = null!;

    /// <summary>Shown only in the row of the player's own level.</summary>
    public List<SceneObject> m_Own = [];

    /// <summary>
    /// The rails of the ladder, seen in the gaps between the rows. Hidden in the player's own row, which is larger and leaves no gap.
    /// </summary>
    public SceneObject m_Rails = null!;

    public Label m_Name = null!;

    /// <summary>Tells how many stars a player needs for this level.</summary>
    public Label m_Stars = null!;

    public UiRect m_RewardTitleTrans = null!, m_RewardListTrans = null!;
    public RankIconParent m_IconParent = null!;
    public Transform m_Frame = null!;

    RowPool<ReputationRankRewardIcon>? m_Items, m_SlotItems;

    protected override void OnDisable() => m_Items?.Clear();

    public void SetData(TblPrestigeLevel data, int index, int currentLevel, int historyBest)
    {
        if (!Object.ActiveInHierarchy) return;
        m_IconParent.SetData(data.serverId, false, false, -1);
        m_Name.Text = SeasonPage.NameOf(data.level);
        m_Stars.SetKey("ui_season_from", data.starsMin);
        m_Own.ForEach(part => part.SetActive(data.level == currentLevel));
        m_Rails.SetActive(data.level != currentLevel);
        SetRewards(data, index, currentLevel, historyBest);
        SetUnlocks(data);
        var tint = data.level > currentLevel ? s_beyond : Color.White;
        foreach (var graphic in GetComponentsInChildren<Graphic>()) graphic.Color = tint;
        m_Frame.LocalScale = data.level == currentLevel ? Vector3.One : new(0.9f, 0.9f, 1);
    }

    public void SetRewards(TblPrestigeLevel data, int index, int currentLevel, int historyBest) => UpdateReward(data.seasonReward);

    public void UpdateReward(OrderedDictionary<string, int> rwds)
    {
        (m_Items ??= new(m_RewardItemClass)).Clear();
        foreach (var (id, count) in rwds) m_Items.Next().SetData(id, count);
    }

    public void SetUnlocks(TblPrestigeLevel data)
    {
        (m_SlotItems ??= new(m_UnlockItemClass)).Clear();
        var gears = data.unlocksGears;
        bool hasGears = gears is { Count: > 0 } && gears[0] != 0;
        m_RewardTitleTrans.AnchoredPosition = m_RewardTitleTrans.AnchoredPosition with { Y = hasGears ? TitleAbove : TitleAlone };
        m_RewardListTrans.AnchoredPosition = m_RewardListTrans.AnchoredPosition with { Y = hasGears ? IconsAbove : IconsAlone };
        m_UnlockTitle.SetActive(hasGears);
        if (hasGears)
            foreach (int gear in gears) m_SlotItems.Next().SetData(SeasonPage.Text(gear), 1);
    }
}
