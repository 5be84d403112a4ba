/// <summary>
/// The home page's stage: whoever has something to tell the player has him to itself, one after the other in the order of <see cref="News"/>.
/// For one more piece of news, write a method that begins to tell it and returns a promise for its end (<see cref="HomeNews"/> has some), or null
/// when there is nothing to tell, and put it into that order. All are called once whenever the player comes home, so it has to know by itself what
/// was told before. If he mustn't leave for the next duel without it, <see cref="BTItemHarvest"/> has to know that it's due. For what comes up while
/// he is there, call <see cref="Ask"/> with the method: it gets its turn when he looks at home and nothing flies.
/// </summary>
public sealed partial class MainUIBackPopQueue : Component
{
    /// <summary>Rewards of fights, and boxes, come out of these.</summary>
    public UiRect m_DropTransform = null!, m_MainTransform = null!;
    public UiRect m_FightBtn = null!;
    public MainExpBar m_ExpBar = null!;
    public MainRankBtn m_RankBtn = null!;
    public EquipExpGotListener m_Guns = null!;

    readonly HashSet<Func<Promise?>> m_Waiting = [];
    Promise m_Told = PromiseUtil.Resolved();

    /// <summary>A box that a duel has brought comes with its rewards; the boxes further down are those that he was given.</summary>
    Func<Promise?>[] News =>
    [
        GoOnWithBrawl, Forget, BTMissedDuel.Tell, BTReputationSettlement.Tell, Rewards, m_ExpBar.NextLevel, m_RankBtn.LightStars,
        BTReputationLevelReward.Tell, BTUntakenBox.Tell, Boxes, m_Guns.Tell, BTTaskCheck.Tell, BTEnterMainHomePage.Tell,
        GetComponent<TaskTipPlayer>()!.ShowTip,
    ];

    /// <summary>The player looks at home, and nothing flies there.</summary>
    public bool IsHomeStill => App.GameUIManager is { IsRootInFront: true, HasGainsToShow: false } && GetComponent<MainUI>() is { ShowsHome: true }
        && WorldRoot.Instance.FightWorld == null && !Brawl.IsInBrawlStatus();

    /// <summary>Whoever presses something comes first: what opened now would cover it, and nothing would have been pressed.</summary>
    public bool IsFree => IsHomeStill && Input.Touches.Count == 0;

    /// <summary>Something is told, or flies to its place: hints and news from town wait.</summary>
    public bool IsBusy => m_Told.State == PromiseState.Pending || App.GameUIManager.HasGainsToShow;

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    public void DealPop()
    {
        TouchLock.TakeFor(1);
        m_Waiting.UnionWith(News);
    }

    public void Ask(Func<Promise?> news)
    {
        if (!News.Contains(news)) throw new ArgumentException($"{news.Method.Name} has no place among the news");
        m_Waiting.Add(news);
    }

    protected override void LateUpdate()
    {
        while (m_Waiting.Count > 0 && !IsBusy && IsFree && Array.Find(News, m_Waiting.Remove) is { } tell)
            m_Told = tell() ?? PromiseUtil.Resolved();
    }

    /// <summary>Called near the end of the "LevelUp" animation: a new badge follows at once, so that the lobby doesn't flash up between the two.</summary>
    public void OnLevelRead()
    {
        if (!BTReputationLevelReward.IsDue || App.ModelManager.GetModel<UserModel>().IsExpEnough()) return;
        m_Waiting.UnionWith([BTReputationLevelReward.Tell, BTEnterMainHomePage.Tell]);   // a task's reward may have brought the level
        m_Told.Resolve();
    }

    Promise? Rewards() => BTItemHarvest.Tell(m_DropTransform, m_FightBtn);

    Promise? Boxes() => BTEnterBoxHarvest.Tell(m_MainTransform);
}
