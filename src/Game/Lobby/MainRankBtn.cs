/// <summary>The player's place in the season. Stars that were won or lost since it was last seen come and go one by one.</summary>
public sealed class MainRankBtn : Component
{
    const int Plate = 1;
    const float StarTime = 0.2f, LevelTime = 0.6f, LookTime = 1.5f, DarkTime = 1;

    /// <summary>What the button last showed, and to whom; it lives as long as the application.</summary>
    static int m_SavedStars = -1;
    static long s_savedFor;

    public RankIcon m_RankIcon = null!;
    public Label m_TxtLevel = null!, m_TxtPower = null!;

    /// <summary>Below the level's name while the season isn't open yet.</summary>
    public Label m_TxtOpens = null!;
    public RankStarProgress m_StarProgress = null!;
    public SceneObject m_ObjPower = null!;

    public MainRankLockView mainRankLockView = null!;

    public MainUIBackPopQueue m_Stage = null!;

    Sequence? m_StarBarTween;

    /// <summary>Those that he has. A new badge has a page of its own, and the button shows it only then.</summary>
    static int Current
    {
        get
        {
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
        long player = App.ModelManager.GetModel<PlatUserModel>().Uid;
        if (m_SavedStars == -1 || s_savedFor != player) (m_SavedStars, s_savedFor) = (Current, player);
        RefreshByStar(m_SavedStars);
        if (Current < m_SavedStars) Walk(1);
        mainRankLockView.Object.SetActive(false);
    }

    protected override void OnDisable() => m_StarBarTween?.Kill();

    /// <summary>When the season opens, the stars of the duels before it come all at once.</summary>
    void OnLevel(object?[] args)
    {
        RefreshByStar(m_SavedStars);
        m_Stage.Ask(LightStars);
    }

    /// <summary>Those that he has won. Nobody waits for it.</summary>
    public Promise? LightStars()
    {
        if (Current > m_SavedStars) Walk(0);
        return null;
    }

    void OnPage(object?[] args)
    {
        if (args[0] is not nameof(ReputationLvUpUI) || m_SavedStars == PrestigeInfo.OpenStars) return;
        m_StarBarTween?.Kill();
        RefreshByStar(m_SavedStars = PrestigeInfo.OpenStars);
        this.PlayState("BarOut", Plate);
    }

    void OnIconFly(object?[] args)
    {
        if (args[0] is ItemIds.STAR) m_Stage.Ask(LightStars);
    }

    /// <summary>Only a new star, or the badge that it has brought, puts the plate's light out again.</summary>
    void OnIconAppear(object?[] args)
    {
        if (args[0] is ItemIds.STAR && PrestigeInfo.OpenStars > m_SavedStars) this.PlayState("BarAppear", Plate);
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

    /// <summary>It grows with every better gun, too.</summary>
    void ShowPower() => m_TxtPower.Text = $"{App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo?.power}";

    /// <summary>From the stars last shown to those that the player has now.</summary>
    void Walk(float delay)
    {
        m_StarBarTween?.Kill();
        m_StarBarTween = new Sequence();
        // Stars that fly in have lit the plate already.
        if (delay > 0) m_StarBarTween.AppendInterval(delay).AppendCallback(() => this.PlayState("BarAppear", Plate));
        int step = Math.Sign(Current - m_SavedStars);
        for (int stars = m_SavedStars; stars != Current; )
        {
            int before = stars, next = stars += step;
            m_StarBarTween.AppendCallback(() => ShowStep(before, next)).AppendInterval(LevelAt(next) == LevelAt(before) ? StarTime : LevelTime);
        }
        m_StarBarTween.AppendInterval(LookTime).AppendCallback(() => this.PlayState("BarLightDisappear", Plate));
        m_StarBarTween.AppendInterval(DarkTime).AppendCallback(() => this.PlayState("BarOut", Plate));
        m_StarBarTween.Target = this;
        m_SavedStars = Current;
    }

    void ShowStep(int before, int stars)
    {
        RefreshByStar(stars);
        bool won = stars > before, newLevel = LevelAt(stars) != LevelAt(before);
        App.AudioPlayer.PlaySound($"game_{(newLevel ? "rank" : "star")}_{(newLevel ? won ? "up" : "down" : won ? "gain" : "lose")}.ogg");
        this.PlayState(newLevel ? won ? Reached(stars) : "ReputationIconBack" : won ? "AddBarStar" : "StarLost");
    }

    /// <summary>A level that he has been on before is no surprise.</summary>
    static string Reached(int stars) => App.GameDataManager.GetInfo<PrestigeInfo>()
        .HasLevelRewardClaimed(App.GameConfigExt.GetPrestigeLevelConfByStar(stars).serverId) ? "ReputationIconNextIcon" : "ReputationIconAddNum";

    static int LevelAt(int stars) => App.GameConfigExt.GetPrestigeLevelConfByStar(stars).level;
}
