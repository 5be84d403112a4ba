public class RankStar : Component
{
    public Image m_StarImage = null!;

    public void Show() => SetAlpha(1);

    public void Hide() => SetAlpha(0);

    void SetAlpha(float alpha) => m_StarImage.Color = m_StarImage.Color with { A = alpha };
}

/// <summary>The stars of one level in a row, as the lobby's rank button shows them: ten at most.</summary>
public class RankStarProgress : Component
{
    const int Most = 10;

    public UiRect m_StarParent = null!;
    public RankStar m_StarL = null!, m_StarM = null!, m_StarR = null!;

    readonly Queue<RankStar> m_UnusedStars = [];

    public void SetData(TblPrestigeLevel levelConf, int curStar)
    {
        int places = Math.Min(Most, levelConf.starsMax - levelConf.starsMin);
        m_StarL.Object.SetActive(true);
        for (int i = m_StarParent.ChildCount - 2; i >= 1; i--) UnuseStarM(m_StarParent.GetChild(i).Object.GetComponent<RankStar>()!);
        for (int i = 1; i < places - 1; i++)
        {
            var star = UseStarM();
            star.Transform.SetParent(m_StarParent, keepWorld: false);
            star.Object.SetActive(true);
        }
        m_StarR.Object.SetActive(true);
        m_StarR.Transform.SiblingIndex = m_StarParent.ChildCount - 1;
        Light(Math.Min(Math.Max(0, curStar - levelConf.starsMin), places));
    }

    /// <summary>Lights as many stars as the player has at this level. The number of places stays.</summary>
    public void ShowStar(TblPrestigeLevel levelConf, int curStar) =>
        Light(Math.Min(Math.Max(0, curStar - levelConf.starsMin), levelConf.starsMax - levelConf.starsMin));

    void Light(int count)
    {
        for (int i = 0; i < m_StarParent.ChildCount; i++)
        {
            var star = m_StarParent.GetChild(i).Object.GetComponent<RankStar>()!;
            if (i < count) star.Show();
            else star.Hide();
        }
    }

    RankStar UseStarM() => m_UnusedStars.TryDequeue(out var star) ? star : SceneObject.Instantiate(m_StarM.Object).GetComponent<RankStar>()!;

    void UnuseStarM(RankStar star)
    {
        star.Transform.SetParent(null, keepWorld: false);
        star.Object.SetActive(false);
        m_UnusedStars.Enqueue(star);
    }
}

/// <summary>The badge with its stars, as the season's page shows it.</summary>
public class RankIconView : Component
{
    public SceneObject rankIconParentObj = null!, leftStar = null!, middleStar = null!, rightStar = null!, rankStarParent = null!;

    /// <summary>Says how many stars the next step still takes: those that are missing in the row, and one more.</summary>
    public Label m_Missing = null!;

    readonly List<SceneObject> m_UsedStars = [], m_UnUsedStars = [];

    /// <param name="cur">How many stars of this level the player has. Not used at the highest level, which shows his strength instead.</param>
    public void SetData(string serverId, int cur)
    {
        var level = App.GameConfigManager.GetConfigValue<TblPrestigeLevel>(serverId)!;
        var badge = rankIconParentObj.GetComponent<RankIconParent>()!;
        bool isTop = App.GameConfigExt.IsMaxPrestigeLevel(level);
        rankStarParent.SetActive(!isTop);
        if (isTop) badge.SetData(serverId, true, false, App.GameDataManager.GetInfo<FightOverInfo>().ServerInfo.power);
        else
        {
            badge.SetData(serverId, true, true, -1);
            SetStars(level.starsMax - level.starsMin, cur);
            int missing = level.starsMax + 1 - level.starsMin - cur;
            m_Missing.SetKey(missing == 1 ? "ui_season_last_star" : "ui_season_to_step", missing,
                SeasonPage.NameOf(App.GameConfigExt.GetPrestigeLevelConfByStar(level.starsMax + 1)));
        }
    }

    public void SetStars(int count, int cur)
    {
        PutAway();   // a new season may begin while the page is open
        m_UsedStars.AddRange([leftStar, middleStar]);
        for (int i = 3; i < count; i++) m_UsedStars.Add(UseMiddleStar());
        m_UsedStars.Add(rightStar);
        foreach (var (index, star) in m_UsedStars.Index())
        {
            star.Transform.SiblingIndex = index;
            if (index < cur) star.GetComponent<RankStar>()!.Show();
            else star.GetComponent<RankStar>()!.Hide();
        }
    }

    SceneObject UseMiddleStar()
    {
        SceneObject star;
        if (m_UnUsedStars.Count > 0)
        {
            star = m_UnUsedStars[^1];
            m_UnUsedStars.RemoveAt(m_UnUsedStars.Count - 1);
        }
        else
        {
            star = SceneObject.Instantiate(middleStar);
            star.Transform.SetParent(rankStarParent.Transform, keepWorld: false);
        }
        star.SetActive(true);
        return star;
    }

    void UnUseMiddleStar(SceneObject star)
    {
        m_UnUsedStars.Add(star);
        star.SetActive(false);
    }

    void PutAway()
    {
        for (int i = 2; i < m_UsedStars.Count - 1; i++) UnUseMiddleStar(m_UsedStars[i]);
        m_UsedStars.Clear();
    }

    protected override void OnDisable() => PutAway();
}

/// <summary>A list that fills itself with five rank items.</summary>
public class Rank : Component
{
    const int Items = 5;

    public SceneObject m_List = null!;

    protected override void Start()
    {
        for (int i = m_List.Transform.ChildCount - 1; i >= 0; i--) SceneObject.Destroy(m_List.Transform.GetChild(i).Object);
        for (int i = 0; i < Items; i++)
            App.GameResManager.GetInstGameObject(Assets.Root + "Prefabs/Main/UI/RankItem.prefab")?.Transform.SetParent(m_List.Transform,
                keepWorld: false);
    }
}
