/// <summary>Shows between the rounds of a brawl who has knocked out whom, one line after another, and how many players are left.</summary>
public sealed class BrawlBroadcastBar : BaseUI
{
    const int POOL_SIZE = 7, FirstGap = 1000, OwnGap = 5000;
    const float START_OFFSET_Y = -147, LineSpacing = 3, FadeTime = 0.3f;

    public UiRect m_BroadBar = null!, m_Content = null!;

    /// <summary>The first line; the others are its copies.</summary>
    public SceneObject m_ItemClass = null!;
    public BrawlAliveBar m_AliveBar = null!;

    readonly List<SceneObject> m_ItemPool = [];
    List<ServerBrawlReport>? m_DataList;
    int m_DataIndex, m_TotalMember, m_RandomGapTime = FirstGap;

    /// <summary>
    /// How many players began the last finished round. After a restart the reports of earlier rounds are shown all at once, because they are no news.
    /// </summary>
    int m_KnownMember;
    long m_Timer;
    bool m_Showing;
    Tween? m_Step;

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    CanvasGroup Bar => m_BroadBar.Object.GetOrAddComponent<CanvasGroup>();

    protected override void BeforeActive(object?[] param)
    {
        Bar.Alpha = 0;
        (m_DataIndex, m_Timer, m_DataList) = (0, 0, null);
        m_TotalMember = Brawl.GetBrawlInfo.ServerInfo.memberMax;
        m_KnownMember = Brawl.LeftBeforeLastRound;
        if (m_ItemPool.Count == 0) m_ItemPool.Add(m_ItemClass);
        while (m_ItemPool.Count < POOL_SIZE) m_ItemPool.Add(SceneObject.Instantiate(m_ItemClass, m_Content));
        foreach (var line in m_ItemPool) line.SetActive(false);
        m_Step?.Kill();
        m_Content.AnchoredPosition = default;
    }

    protected override void OnEnable()
    {
        Fade(true);
        this.Hear("Brawl:ShowBroadcast", _ => Fade(true));
        this.Hear("Brawl:HideBroadcast", _ => Fade(false));
    }

    void Fade(bool show)
    {
        m_Showing = show;
        Bar.FadeTo(show ? 1 : 0, FadeTime).SetEase(Ease.InQuad);
    }

    protected override void LateUpdate()
    {
        if (m_Showing && Brawl.GetBrawlInfo.ServerInfo.playerStatus is ServerBrawlPlayerStatus.Fighting or ServerBrawlPlayerStatus.Ended) Fade(false);
        m_DataList = Brawl.GetBroadcastInfo.ServerInfo?.fightReportList;
        if (m_DataList == null) return;
        while (m_TotalMember > m_KnownMember && m_DataIndex < m_DataList.Count) ShowNext(m_DataList);
        long now = App.TimeManager.HttpSerMilliTimeStamp;
        if (now - m_RandomGapTime <= m_Timer) return;
        m_RandomGapTime = Chance.Range(300, 2000);
        m_Timer = now;
        if (m_DataIndex < m_DataList.Count) ShowNext(m_DataList);
    }

    void ShowNext(List<ServerBrawlReport> reports)
    {
        ShowAItem(reports[m_DataIndex]);
        m_DataIndex++;
    }

    void ShowAItem(ServerBrawlReport report)
    {
        var line = TakeAFreeItem();
        var rect = (UiRect)line.Transform;
        line.SetActive(true);
        rect.AnchoredPosition = new(0, START_OFFSET_Y - (rect.Height + LineSpacing) * m_DataIndex);
        line.GetComponent<BrawlBroadcastItem>()!.SetData(report);
        if (report.uids.Contains(App.ModelManager.GetModel<PlatUserModel>().Uid)) m_RandomGapTime = OwnGap;
        m_TotalMember -= report.contentName == BrawlBroadcastItem.BothOut ? 2 : 1;
        m_AliveBar.CountDown(m_TotalMember);
        FadeInItem(line);
        MoveUpStep();
    }

    static void FadeInItem(SceneObject line)
    {
        var group = line.GetOrAddComponent<CanvasGroup>();
        group.Alpha = 0;
        group.FadeTo(1, 0.4f).SetEase(Ease.OutSine);
    }

    /// <summary>
    /// Scrolls to the newest line's own place instead of by the height of one line, because at a low frame rate the last scrolling may not have
    /// ended.
    /// </summary>
    void MoveUpStep()
    {
        m_Step?.Kill();
        float step = ((UiRect)m_ItemClass.Transform).Height + LineSpacing;
        m_Step = m_Content.AnchorTo(new(0, step * (m_DataIndex + 1)), 0.28f).SetEase(Ease.OutSine);
    }

    /// <summary>Returns an unused line, or the one that has scrolled up furthest when all are in use.</summary>
    SceneObject TakeAFreeItem() =>
        m_ItemPool.Find(line => !line.ActiveSelf) ?? m_ItemPool.MaxBy(line => ((UiRect)line.Transform).AnchoredPosition.Y)!;
}

/// <summary>One line of the bar that reports who has knocked out whom: the winner, his gun, the loser.</summary>
public sealed class BrawlBroadcastItem : Component
{
    /// <summary>The kind of report for a round in which time ran out and both players are out.</summary>
    public const string BothOut = "fight_Broadcast2";

    const float Spacing = 30;

    public Label m_Killer = null!, m_Suffer = null!;
    public Image m_Weapon = null!;
    public Sprite? m_TimeOutSprite;
    public Color m_SelfColor, m_OtherColor;

    public void SetData(ServerBrawlReport report)
    {
        long self = App.ModelManager.GetModel<PlatUserModel>().Uid;
        (m_Killer.Text, m_Suffer.Text) = (report.paramList[0], report.paramList[1]);
        m_Killer.Color = report.uids[0] == self ? m_SelfColor : m_OtherColor;
        m_Suffer.Color = report.uids[1] == self ? m_SelfColor : m_OtherColor;
        if (report.contentName == BothOut)
        {
            m_Weapon.Sprite = m_TimeOutSprite;
            m_Weapon.SetNativeSize();
        }
        else m_Weapon.SetPicture(BrawlRankItem.GunPicture(Number(report, 2), Number(report, 3)), nativeSize: true);
        App.TimeManager.OnceFrame(2, LayOut);   // the labels have their new widths only then
    }

    static int Number(ServerBrawlReport report, int at) =>
        int.Parse(report.paramList.ElementAtOrDefault(at) ?? "0", System.Globalization.CultureInfo.InvariantCulture);

    void LayOut()
    {
        if (!this.Alive()) return;
        Place(m_Weapon.Rect, m_Killer.Rect.AnchoredPosition.X + m_Killer.Rect.Width + Spacing);
        Place(m_Suffer.Rect, m_Weapon.Rect.AnchoredPosition.X + m_Weapon.Rect.Width * m_Weapon.Rect.LocalScale.X + Spacing);
    }

    static void Place(UiRect rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
}

public sealed class BrawlAliveBar : BaseUI
{
    public NumberTextRoll m_AliveLabel = null!;

    protected override void OnEnable()
    {
        int count = App.ModelManager.GetModel<BrawlModel>().LeftBeforeLastRound;
        m_AliveLabel.GetComponent<Label>()!.Text = count.ToString(System.Globalization.CultureInfo.InvariantCulture);
        CountDown(count);
    }

    public void CountDown(int rest) => m_AliveLabel.RollTo(rest, "{0}");
}
