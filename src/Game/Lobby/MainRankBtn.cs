/// <summary>The player's rank in the season. Stars that were won or lost since the button was last seen appear or disappear one by one.</summary>
public sealed class MainRankBtn : Component
{
    const int Plate = 1;
    const float StarTime = 0.2f, LevelTime = 0.6f, LookTime = 1.5f, DarkTime = 1;

    /// <summary>The stars that the button showed last, and the uid of the player who saw them. Static, so that they outlive the page.</summary>
    static int m_SavedStars = -1;
    static long s_savedFor;

    public RankIcon m_RankIcon = null!;
    public Label m_TxtLevel = null!, m_TxtPower = null!;

    /// <summary>Tells at which level the season opens. Shown below the rank's name until then.</summary>
    public Label m_TxtOpens = null!;
    public RankStarProgress m_StarProgress = null!;
    public SceneObject m_ObjPower = null!;

    public MainRankLockView mainRankLockView = null!;

    public MainUIBackPopQueue m_Stage = null!;

    Sequence? m_StarBarTween;

    /// <summary>
    /// Whether the plate below the stars is lit. It's lit as soon as new stars begin to fly here or to appear, until the player has seen them.
    /// </summary>
    bool m_IsLit;

    /// <summary>
    /// The stars that the button may show. Those that bring a new badge are left out until the badge's own page has opened. After a season's end the
    /// button keeps the old stars until the page with the season's result has opened.
    /// </summary>
    static int Current
    {
        get
        {
            if (PrestigeInfo.IsOpen && BTReputationSettlement.IsDue) return App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo.lastStars;
            int stars = PrestigeInfo.OpenStars;
            return stars > m_SavedStars && BTReputationLevelReward.Due is { } due ? Math.Max(m_SavedStars, Math.Min(stars, due.Min(static level => level.starsMin) - 1)) : stars;
        }
    }

    protected override void OnEnable()
    {
        this.Hear("Mainui:IconFlyed", OnIconFly);
        this.Hear("Mainui:IconAppearStart", OnIconAppear);
        this.Hear("Main:LevelUpdate", OnLevel);
        this.Hear("Gb:GuideOpenPage", OnPage);
        this.Hear(App.GameDataManager.InfoSetted<FightOverInfo>(), _ => ShowPower());
        this.Hear(App.GameDataManager.InfoSetted<PrestigeInfo>(), OnSeason);
        long player = App.ModelManager.GetModel<PlatUserModel>().Uid;
        if (m_SavedStars == -1 || s_savedFor != player) (m_SavedStars, s_savedFor) = (Current, player);
        RefreshByStar(m_SavedStars);
        if (Current < m_SavedStars) Walk(1);
        mainRankLockView.Object.SetActive(false);
    }

    protected override void OnDisable()
    {
        m_StarBarTween?.Kill();
        m_IsLit = false;
    }

    /// <summary>A new level may open the season. Then the stars of all earlier duels are shown together.</summary>
    void OnLevel(object?[] args)
    {
        RefreshByStar(m_SavedStars);
        m_Stage.Ask(LightStars);
    }

    /// <summary>
    /// Shows the stars that were won or lost. Other news doesn't wait for it. If a badge is due, its page opens now, and the stars come with it.
    /// </summary>
    public Promise? LightStars()
    {
        if (Current != m_SavedStars && !BTReputationLevelReward.IsDue) Walk(0);
        return null;
    }

    /// <summary>
    /// A season may have ended while the player was at home or on the season's page. Stars that were won are shown only when they have flown here.
    /// </summary>
    void OnSeason(object?[] args)
    {
        if (BTReputationSettlement.IsDue) m_Stage.Ask(BTReputationSettlement.Tell);
        else if (Current < m_SavedStars) m_Stage.Ask(LightStars);
    }

    void OnPage(object?[] args)
    {
        if (args[0] is not (nameof(ReputationLvUpUI) or nameof(ReputationSeasonSettlementUI)) || m_SavedStars == PrestigeInfo.OpenStars) return;
        m_StarBarTween?.Kill();
        RefreshByStar(m_SavedStars = PrestigeInfo.OpenStars);
        DarkenPlate("BarOut");
    }

    void OnIconFly(object?[] args)
    {
        if (args[0] is ItemIds.STAR) m_Stage.Ask(LightStars);
    }

    /// <summary>Lights the plate below the stars only if new stars will be shown, because without them nothing would darken it again.</summary>
    void OnIconAppear(object?[] args)
    {
        if (args[0] is ItemIds.STAR && PrestigeInfo.OpenStars > m_SavedStars) LightPlate();
    }

    void LightPlate()
    {
        if (!m_IsLit) this.PlayState("BarAppear", Plate);
        m_IsLit = true;
    }

    void DarkenPlate(string state)
    {
        this.PlayState(state, Plate);
        m_IsLit = false;
    }

    void RefreshByStar(int stars)
    {
        var level = App.GameConfigExt.GetPrestigeLevelConfByStar(stars);
        m_RankIcon.SetData(level.serverId, false, true, -1);
        m_TxtLevel.Text = SeasonPage.NameOf(level);
        bool isTop = App.GameConfigExt.IsMaxPrestigeLevel(level);
        m_TxtOpens.Object.SetActive(!PrestigeInfo.IsOpen);
        m_TxtOpens.SetKey("ui_lobby_season_opens", ConfigConst.GetCommonConfig().prestigeUnlockLevel);
        m_ObjPower.SetActive(isTop);
        m_StarProgress.Object.SetActive(!isTop && PrestigeInfo.IsOpen);
        if (isTop) ShowPower();
        else m_StarProgress.SetData(level, stars);
    }

    /// <summary>Also called when a better gun has made the player stronger.</summary>
    void ShowPower() => m_TxtPower.Text = $"{App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.power}";

    /// <summary>Goes step by step from the stars that were shown last to the current ones.</summary>
    void Walk(float delay)
    {
        m_StarBarTween?.Kill();
        m_StarBarTween = new Sequence();
        m_StarBarTween.AppendInterval(delay).AppendCallback(LightPlate);
        int step = Math.Sign(Current - m_SavedStars);
        for (int stars = m_SavedStars; stars != Current; )
        {
            int before = stars, next = stars += step;
            m_StarBarTween.AppendCallback(() => ShowStep(before, next)).AppendInterval(LevelAt(next) == LevelAt(before) ? StarTime : LevelTime);
        }
        m_StarBarTween.AppendInterval(LookTime).AppendCallback(() => DarkenPlate("BarLightDisappear"));
        m_StarBarTween.AppendInterval(DarkTime).AppendCallback(() => this.PlayState("BarOut", Plate));
        m_StarBarTween.Target = this;
        m_SavedStars = Current;
    }

    void ShowStep(int before, int stars)
    {
        RefreshByStar(stars);
        bool won = stars > before, newLevel = LevelAt(stars) != LevelAt(before);
        App.AudioPlayer.PlaySound(newLevel ? won ? "game_rank_up.ogg" : "game_rank_down.ogg" : won ? "game_star_gain.ogg" : "game_star_lose.ogg");
        this.PlayState(newLevel ? won ? Reached(stars) : "ReputationIconBack" : won ? "AddBarStar" : "StarLost");
    }

    /// <summary>Returns the animation for a new level. It's smaller if the player had reached the level before.</summary>
    static string Reached(int stars) => App.GameDataManager.GetInfo<PrestigeInfo>()
        .HasLevelRewardClaimed(App.GameConfigExt.GetPrestigeLevelConfByStar(stars).serverId) ? "ReputationIconNextIcon" : "ReputationIconAddNum";

    static int LevelAt(int stars) => App.GameConfigExt.GetPrestigeLevelConfByStar(stars).level;
}
