using System.Globalization;

/// <summary>Shows what a duel gave: experience, season stars and items. Waits for the server's answer if it isn't there yet.</summary>
public class BattleResultRewardBar : ResultRewardBar
{
    public Label? m_Title, m_Tips;
    public SceneObject? m_ObjRewardStar, m_ObjRewardExp;
    public Label? m_TxtRewardStar, m_TxtRewardExp;

    /// <summary>The player's level, in front of the bar that leads to the next one.</summary>
    public Label? m_Level;

    /// <summary>
    /// Two bars with their filled parts: experience on the way to the player's next level, and stars on the way to the season's next level.
    /// </summary>
    public UiRect? m_ExpWay, m_ExpFill, m_StarWay, m_StarFill;

    /// <summary>
    /// The objects of the bars for experience and season stars. When nothing can be gained, a bar is hidden and makes room for a text.
    /// </summary>
    public SceneObject? m_ExpBar, m_StarBar;

    const float FillAfter = 0.3f, FillTime = 0.9f;

    BattleRewardModel m_Model = null!;
    int m_RewardExpCount, m_RewardStarCount;

    protected override void OnEnable()
    {
        m_Model = App.ModelManager.GetModel<BattleRewardModel>();
        this.Hear("Battle:GotRewardInfo", OnGotRewardInfo);
    }

    public void PlayeOpen()
    {
        if (m_Model.WaitingForResult) PlayWait();
        else PlayShowRewards();
    }

    public void PlayWait() => m_QoAnimator?.Play("Wait");

    void OnGotRewardInfo(object?[] args) => PlayShowRewards();

    public void PlayShowRewards()
    {
        m_QoAnimator?.Play("Show");
        UpdateUI();
    }

    public void UpdateUI()
    {
        var rewards = m_Model.LastRewards;
        m_Model.ClearLastRewards();
        UpdateData(rewards ?? new());
        m_ObjRewardExp?.SetActive(m_RewardExpCount >= 1);
        if (m_TxtRewardExp != null) m_TxtRewardExp.Text = "+" + m_RewardExpCount.ToString(CultureInfo.InvariantCulture);
        FillExperience();
        FillStars();
        m_ObjRewardStar?.SetActive(PrestigeInfo.IsOpen);
        m_StarBar?.SetActive(m_RewardStarCount != 0 || StarsCount);
        if (PrestigeInfo.IsOpen && m_TxtRewardStar != null) m_TxtRewardStar.Text = StarText();
        if (m_gainList.Count == 0 || m_Model.LastResult != BattleResultType.Win) ShowFailTips();
    }

    /// <summary>Fills the bar from where it was before the fight. Stops at the full bar, because a new level is celebrated in the lobby.</summary>
    void FillExperience()
    {
        int own = App.ModelManager.GetModel<UserAssetModel>().OwnUserExp;
        int? next = App.ModelManager.GetModel<UserModel>().RequiredExp;
        if (m_Level != null) m_Level.Text = App.GameDataManager.GetInfo<UserInfo>().ServerInfo.userLevel.ToString(CultureInfo.InvariantCulture);
        m_ExpBar?.SetActive(next != null);
        if (next == null && m_TxtRewardExp is { } words)
        {
            words.SetKey("lvup_expmax");
            // The text has to stand close beside its sign, so the object that holds both becomes as wide as they need.
            if (m_ObjRewardExp?.Rect is { } place) place.SetWidth(place.Width - words.Rect.Width + MathF.Ceiling(words.PreferredWidth) + 2 * words.OutlineWidth);
        }
        Fill(m_ExpWay, m_ExpFill, own - m_RewardExpCount, own, next ?? 0);
    }

    /// <summary>
    /// Moves the bar by the stars that the duel gave or took. If the season level has changed, the bar shows the lower one.
    /// </summary>
    void FillStars()
    {
        int now = App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo?.stars ?? 0, before = now - m_RewardStarCount;
        var level = App.GameConfigExt.GetPrestigeLevelConfByStar(Math.Min(before, now));
        Fill(m_StarWay, m_StarFill, before - level.starsMin, now - level.starsMin, App.GameConfigExt.IsMaxPrestigeLevel(level) ? 0 : level.starsMax + 1 - level.starsMin);
    }

    /// <param name="all">The number that a full bar stands for. 0 when nothing is left to reach.</param>
    void Fill(UiRect? way, UiRect? fill, int before, int now, int all)
    {
        if (way == null || fill == null) return;
        float Width(int gone) => all > 0 ? Math.Clamp((float)gone / all, 0, 1) * way.Width : way.Width;
        fill.SetWidth(Width(before));
        var filling = new Sequence().AppendInterval(FillAfter).Append(Tween.Value(() => fill.Width, fill.SetWidth, Width(now), FillTime).SetEase(Ease.OutSine));
        filling.Target = this;
    }

    static bool StarsCount => App.GameDataManager.GetInfo<PrestigeInfo>() is var prestige
        && !prestige.IsInSeaonSleeping() && !App.GameConfigExt.IsMaxPrestigeLevelByStar(prestige.ServerInfo?.stars ?? 0);

    string StarText()
    {
        if (m_RewardStarCount != 0) return m_RewardStarCount.ToString("+#;-#", CultureInfo.InvariantCulture);
        var prestige = App.GameDataManager.GetInfo<PrestigeInfo>();
        return App.LocalizeManager.GetText(
            prestige.IsInSeaonSleeping() ? "reputation_season_sleep_hit"
            : App.GameConfigExt.IsMaxPrestigeLevelByStar(prestige.ServerInfo.stars) ? "reputation_season_max_star_hit"
            : App.GameConfigExt.GetPrestigeLevelConfByStar(prestige.ServerInfo.stars).lostStar != 0 ? "reputation_season_zero_star_hit"
            : "reputation_season_rookie_hit");
    }

    /// <summary>
    /// Lists what the duel gave, with one cell for each piece of clothing. Coins that were paid for clothes which the player had already are shown
    /// with the clothes.
    /// </summary>
    void UpdateData(BattleRewardInfo rewards)
    {
        m_gainList = [];
        m_RewardExpCount = 0;
        int clothCoins = 0;
        Gain? coins = null;
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        foreach (var (id, count) in rewards.Gains)
        {
            int item = int.Parse(id, CultureInfo.InvariantCulture);
            if (item == ItemIds.USEREXP) m_RewardExpCount = count;
            else if (GameEnum.GetItemType(item) is ItemClass.CLOTHPART or ItemClass.CLOTHSET)
            {
                for (int i = 0; i < count; i++) m_gainList.Add(new(id, 1));
                clothCoins += assets.CoinsInsteadOf(item, count);
            }
            else
            {
                m_gainList.Add(new(id, count));
                if (item == ItemIds.COIN) coins = m_gainList[^1];
            }
        }
        if (coins != null) coins.count -= clothCoins;
        m_RewardStarCount = m_Model.LastGainPrestigeStar;
        m_gainList = m_gainList.OrderBy(gain => GameEnum.GetItemTypeOrder(int.Parse(gain.id, CultureInfo.InvariantCulture))).ToList();
    }

    public void ShowFailTips()
    {
        m_Tips?.Object.SetActive(false);
        m_Container.Object.SetActive(false);
        m_Title?.Object.SetActive(false);
    }

    /// <summary>Called by the bar's animation, also after a lost duel, because that gives something too.</summary>
    public void ShowRewards()
    {
        if (m_gainList.Count == 0) return;
        if (m_Title != null)
        {
            m_Title.Object.SetActive(true);
            m_Title.SetKey("battle_reward_txt");
        }
        m_Tips?.Object.SetActive(false);
        InitItems();
        PlayShow();
    }
}
