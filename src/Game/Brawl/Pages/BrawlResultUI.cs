using System.Globalization;

/// <summary>
/// The page at the end of a brawl: the player's place, his rewards, and the ranking. The places above his own are revealed one after another.
/// </summary>
public sealed class BrawlResultUI : BaseUI
{
    enum RefreshType { Server, Cache, Stop }

    const float ButtonsTop = 140, ButtonsAfter = 1, RowsInset = 40, HintHeight = 150, HeadingMoves = 0.3f;

    /// <summary>The heading, which only the champion sees, and the board with the ranking.</summary>
    public UiRect m_Heading = null!, m_Board = null!;
    public BrawlRankListUI m_RankList = null!;
    public Image m_ImgAvatar = null!, m_SelfWeapon = null!, m_SelfBg = null!;
    public Label m_NameLabel = null!, m_RankNo = null!, m_SelfKill = null!;
    public CanvasGroup m_TapTips = null!;

    /// <summary>Covers the whole page until the player taps it.</summary>
    public SceneObject m_TapArea = null!;

    /// <summary>
    /// Shown from the third place down: a crack over the portrait, and the round in which the player was out. The second place has <see
    /// cref="m_SecondInfo"/> instead.
    /// </summary>
    public SceneObject m_LoserInfo = null!, m_SecondInfo = null!;
    public MultipleTextLabel m_OutInRound = null!;
    public SceneObject m_RewardBarNode = null!, m_Bottom = null!, m_WinnerInfo = null!, m_Crown = null!;
    public BrawlResultRewardBar m_RewardBar = null!;
    public Animator m_BackBtn = null!;
    public Sprite? m_LoseBg, m_WinBg;

    readonly BrawlRankReveal m_Reveal = new();
    RefreshType m_RefreshType = RefreshType.Server;
    List<BrawlRank> m_RankInfos = [], m_ShowRankInfos = [];
    BrawlRank? m_SelfWeaponAndKill;
    int m_SelfRank;
    bool m_Contract;
    long m_Timer;

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();
    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;
    static int RoomSize => Brawl.GetBrawlInfo.ServerInfo.memberMax;

    protected override void BeforeActive(object?[] param)
    {
        base.BeforeActive(param);
        App.ModelManager.GetModel<BattleRewardModel>().SeeBrawlEnd(App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.brawlId);
        m_Contract = false;
        m_Timer = Now + 2 * ConfigConst.GetBrawlConfig().brawlRankRefresh;
        m_Reveal.Begin(m_Timer);
        m_TapTips.Alpha = 1;
        m_TapArea.SetActive(true);
        InitData();
        UpdateSelfInfo();
        m_Bottom.SetActive(false);
        m_RewardBarNode.SetActive(false);
    }

    protected override Promise WillOpen(object?[] param)
    {
        SizeBoard();
        m_Heading.Object.SetActive(true);
        if (param.FirstOrDefault() is UiRect words) TakeHeading(words);
        this.Hear(m_QoAnimator!, FireEvent);
        if (m_SelfRank != 1) App.AudioPlayer.PlayMusic("brawl_ranks.mp3");
        return AwaitPlayAnimation(m_SelfRank == 1 ? "OpenNo1" : "Open");
    }

    /// <summary>Moves the heading that the champion's page has left on the screen to its place on this page.</summary>
    void TakeHeading(UiRect words)
    {
        m_Heading.Object.SetActive(false);
        words.ScaleTo(m_Heading.WorldScale / words.Parent!.WorldScale, HeadingMoves).SetEase(Ease.OutCubic);
        words.MoveTo(m_Heading.Position, HeadingMoves).SetEase(Ease.OutCubic).OnComplete(() =>
        {
            SceneObject.Destroy(words.Object);
            m_Heading.Object.SetActive(true);
        });
    }

    static void FireEvent(string name)
    {
        string? sound = name switch
        {
            "ShowCrown" => "brawl_rank_crown.ogg",
            "RankLight" => "brawl_rank_light.ogg",
            "ShowRank" => "brawl_rank_num.ogg",
            _ => null,
        };
        if (sound != null) App.AudioPlayer.PlaySound(sound);
    }

    void InitData()
    {
        m_RefreshType = RefreshType.Server;
        m_SelfRank = Brawl.GetSelfRank();
        TakeRanks();
        Show(Brawl.GetSelfRankIndex());
    }

    /// <summary>
    /// How many rows the ranking has in the end. If the player is the champion, he has no row, because his result stands above the list.
    /// </summary>
    int Rows => m_SelfRank == 1 ? RoomSize - 1 : RoomSize;

    void TakeRanks()
    {
        m_RankInfos = Brawl.GetRanks();
        m_SelfWeaponAndKill = m_RankInfos.Find(BrawlRankItem.IsSelf);
        if (m_SelfRank == 1 && m_RankInfos.Count > 0) m_RankInfos = m_RankInfos[1..];
    }

    void Show(int first) => m_ShowRankInfos = m_RankInfos[Math.Clamp(first, 0, m_RankInfos.Count)..];

    /// <summary>The players whose places aren't shown yet. They are sorted by id, so that their order doesn't tell how the brawl ends.</summary>
    List<BrawlRank> StillFighting() =>
        [.. m_RankInfos.SkipLast(m_ShowRankInfos.Count).Select(one => one with { rank = 0 }).Concat(Brawl.GetFighting()).OrderBy(one => one.uid)];

    float PageHeight => ((UiRect)Transform).Height;

    /// <summary>The parent of the panel with the player's own result and of the board with the ranking.</summary>
    UiRect Sheet => (UiRect)m_Board.Parent!;

    /// <summary>
    /// Returns the position of the sheet, the height of the board, and what is left below it. The board is as high as its rows, or lower to keep
    /// <paramref name="below"/> free.
    /// </summary>
    (Vector2 Sheet, float Board, float Below) Arrange(float below)
    {
        float heading = m_SelfRank <= 2 ? 40 : 0;   // the champion's heading is larger, the second's has another line below it
        float rows = m_RankList.HeightOf(Rows) + RowsInset, top = heading - m_Board.AnchoredPosition.Y, spare = PageHeight - top - rows - below;
        float down = MathF.Max(0, spare) * 0.4f, height = rows + MathF.Min(0, spare);
        return (new(0, -heading - down), height, PageHeight - top - down - height);
    }

    /// <summary>Sizes and places the board, and puts the hint to tap in the middle of the space below it.</summary>
    void SizeBoard()
    {
        var (sheet, height, rest) = Arrange(HintHeight);
        m_Board.SizeDelta = m_Board.SizeDelta with { Y = height - PageHeight };
        Sheet.AnchoredPosition = sheet;
        var hint = (UiRect)m_TapTips.Transform;
        hint.AnchoredPosition = hint.AnchoredPosition with { Y = rest / 2 };
    }

    void UpdateSelfInfo()
    {
        var user = App.GameDataManager.GetInfo<UserInfo>().ServerInfo;
        m_ImgAvatar.SetHead(user.avatar);
        m_NameLabel.Text = user.nickname ?? "";
        m_RankNo.Text = m_SelfRank.ToString(CultureInfo.InvariantCulture);
        bool isChampion = m_SelfRank == 1;
        m_WinnerInfo.SetActive(isChampion);
        m_Crown.SetActive(isChampion);
        m_LoserInfo.SetActive(m_SelfRank > 2);
        m_SecondInfo.SetActive(m_SelfRank == 2);
        m_OutInRound.SetText(App.LocalizeManager.GetText("brawl_result_out", Math.Max(1, Brawl.GetBrawlInfo.ServerInfo.round)));
        m_SelfBg.Sprite = isChampion ? m_WinBg : m_LoseBg;
        if (m_SelfWeaponAndKill is not { } own) return;
        m_SelfWeapon.SetPicture(BrawlRankItem.GunPicture(own.weaponId, own.skin), nativeSize: true);
        m_SelfKill.Text = own.winCnt.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Shows the ranking. Called by the opening animation.</summary>
    public void OnBoardExpand()
    {
        App.AudioPlayer.PlaySound("brawl_rank_list.ogg");
        m_RankList.Expand(m_ShowRankInfos, StillFighting());
    }

    protected override void LateUpdate()
    {
        if (!IsShow) return;
        if (m_ShowRankInfos.Count < Rows) RefreshListAgain();
        if (Now - m_Timer < ConfigConst.GetBrawlConfig().brawlRankRefresh) return;
        m_Timer = Now;
        if (m_RefreshType == RefreshType.Server && m_RankInfos.Count < Rows) RequestRankInfo();
    }

    void RequestRankInfo()
    {
        m_RefreshType = RefreshType.Stop;
        Brawl.GetRankInfoAgain()
            .Then(() => m_RefreshType = Brawl.GetRanks().Count >= RoomSize ? RefreshType.Cache : RefreshType.Server, static _ => { });
    }

    void RefreshListAgain()
    {
        TakeRanks();
        if (m_ShowRankInfos.Count >= m_RankInfos.Count) return;
        int self = m_SelfRank == 1 ? 0 : Brawl.GetSelfRankIndex();
        int first = m_Reveal.Top(self, Now);
        if (first < 0) return;
        Show(first);
        m_RankList.RefreshListAgain(m_ShowRankInfos, StillFighting());
    }

    /// <summary>Makes room for the rewards and shows them. Called when the player taps the page.</summary>
    public void Contract()
    {
        if (m_Contract) return;
        m_Contract = true;
        m_TapArea.SetActive(false);
        ContractBoard();
        m_TapTips.FadeTo(0, 0.2f);
        ShowRewards();
        this.After(ButtonsAfter, ShowButtons);
    }

    /// <summary>Reduces the board's height and places the rewards in the middle between the board and the buttons.</summary>
    void ContractBoard()
    {
        const float under = 0.25f, back = 0.2f, apart = 12;
        var rewards = (UiRect)m_RewardBarNode.Transform;
        var (sheet, height, rest) = Arrange(rewards.Height + ButtonsTop + 2 * apart);
        var size = m_Board.SizeDelta with { Y = height - PageHeight };
        new Sequence().Append(m_Board.SizeTo(size with { Y = size.Y - 50 }, under)).Append(m_Board.SizeTo(size, back)).SetEase(Ease.OutSine);
        Sheet.AnchorTo(sheet, under + back).SetEase(Ease.OutSine);
        rewards.AnchoredPosition = rewards.AnchoredPosition with { Y = (rest + ButtonsTop) / 2 };
    }

    void ShowRewards()
    {
        m_RewardBarNode.SetActive(true);
        var group = m_RewardBarNode.GetOrAddComponent<CanvasGroup>();
        group.Alpha = 0;
        group.FadeTo(1, 0.2f);
        m_RewardBar.Show();
    }

    void ShowButtons()
    {
        m_Bottom.SetActive(true);
        m_BackBtn.SetTrigger("OnOpen");
        m_BackBtn.Advance(0);
    }

    protected override void OnClick(Button button)
    {
        if (button.Object.Name == "BtnTap") Contract();
        if (button.Object.Name is not ("BtnConfirm" or "BtnQuit")) return;
        if (WorldRoot.Instance.FightWorld is { BattleType: BattleType.kBrawl } fight) fight.FightBackToMainScene();
        else App.GameUIManager.PopPage(BrawlPages.Result);
    }
}

/// <summary>
/// Decides when the next row above the player's own is shown. The rows are spread over time as if the rounds were being fought now.
/// </summary>
sealed class BrawlRankReveal
{
    readonly Queue<int> m_Steps = new();
    int m_RankShowStep, m_GapTime;
    long m_WaitTimer;

    public void Begin(long now)
    {
        m_Steps.Clear();
        (m_RankShowStep, m_GapTime, m_WaitTimer) = (0, 0, now);
    }

    /// <summary>Returns the index of the highest row that may be shown now; 0 is the best place.</summary>
    public int Top(int self, long now)
    {
        CalculateShowStep(self - m_RankShowStep, now);
        return self - m_RankShowStep;
    }

    void CalculateShowStep(int current, long now)
    {
        if (m_GapTime == 0 && current >= 2)
        {
            if (m_Steps.Count == 0) DrawRound(current);
            m_GapTime = m_Steps.Dequeue();
        }
        if (now - m_WaitTimer > m_GapTime)
        {
            (m_WaitTimer, m_GapTime) = (now, 0);
            m_RankShowStep++;
        }
    }

    /// <summary>Chooses random moments at which the players who were out in the same round are shown, all within one span of time.</summary>
    void DrawRound(int current)
    {
        int blockHead = 1;
        while (blockHead * 2 <= current - 1) blockHead *= 2;
        var span = ConfigConst.GetBrawlConfig().brawlRankWaveT;
        int last = 0;
        foreach (int moment in Enumerable.Range(0, current - blockHead).Select(_ => (int)(Chance.Range(span[0], span[1]) * 1000)).Order())
        {
            m_Steps.Enqueue(moment - last);
            last = moment;
        }
    }
}
