/// <summary>
/// Tells the player the lobby's news, one after the other in the order of <see cref="News"/>. To add news, write a method that starts to tell it and
/// returns a promise for its end (see <see cref="HomeNews"/>), or null when there is nothing to tell, and put the method into that order. All these
/// methods are called whenever the player comes home, so each has to know what was told before. If the player must see the news before the next duel,
/// <see cref="BTItemHarvest"/> has to know that it is due. For news that comes up while the player is at home, call <see cref="Ask"/> with the
/// method: its turn comes when the home page is in front and nothing flies.
/// </summary>
public sealed partial class MainUIBackPopQueue : Component
{
    /// <summary>The place from which the rewards of fights fly, and the one from which boxes fly that the player was given.</summary>
    public UiRect m_DropTransform = null!, m_MainTransform = null!;
    public UiRect m_FightBtn = null!;
    public MainExpBar m_ExpBar = null!;
    public MainRankBtn m_RankBtn = null!;
    public EquipExpGotListener m_Guns = null!;

    /// <summary>
    /// Locks the screen when the player comes home, because he could open a page that the news would cover. Freed when there is nothing to tell
    /// now, when gains fly, which lock the screen themselves, or when its time is over.
    /// </summary>
    TouchLock? m_Touch;

    readonly HashSet<Func<Promise?>> m_Waiting = [];
    Promise m_Told = PromiseUtil.Resolved();

    /// <summary>
    /// Fights that were cut off go on at once. After a start, all other news waits until the avatar has appeared, because a page would hide this
    /// moment and leave only its sound.
    /// </summary>
    Func<Promise?>[] Fights => [GoOnWithBrawl, ResumeOrEndDuel];

    /// <summary><see cref="Rewards"/> includes boxes that were won in a duel, <see cref="Boxes"/> those that the player was given.</summary>
    Func<Promise?>[] News =>
    [
        .. Fights, BTMissedDuel.Tell, BTMissedBrawl.Tell, BTReputationSettlement.Tell, Rewards, m_ExpBar.NextLevel,
        m_RankBtn.LightStars, BTReputationLevelReward.Tell, BTUntakenBox.Tell, Boxes, BTTaskCheck.Tell, BTEnterMainHomePage.Tell, m_Guns.Tell,
        GetComponent<TaskTipPlayer>()!.ShowTip,
    ];

    Func<Promise?>[] Due => App.MainUIBreakdown ? Fights : News;

    /// <summary>Whether the player mustn't press anything, because there is news now, or as soon as the avatar has appeared.</summary>
    bool IsNewsNear => IsBusy || Due.Any(m_Waiting.Contains) || App.MainUIBreakdown && HomeNews.MustBeSeen;

    /// <summary>Whether the player sees the home page and no gains are flying.</summary>
    public bool IsHomeStill => App.GameUIManager is { IsRootInFront: true, HasGainsToShow: false } && GetComponent<MainUI>() is { ShowsHome: true }
        && WorldRoot.Instance?.FightWorld == null && !Brawl.IsInBrawlStatus();

    /// <summary>
    /// Whether news can be told now. It waits while the player touches the screen, because it would cover the button that is being pressed. If the
    /// screen is still locked, no button is pressed.
    /// </summary>
    public bool IsFree => IsHomeStill && (Input.Touches.Count == 0 || m_Touch is { IsHeld: true });

    /// <summary>Whether news is being told or gains are flying. Hints and the reports of other players' duels wait meanwhile.</summary>
    public bool IsBusy => m_Told.State == PromiseState.Pending || App.GameUIManager.HasGainsToShow;

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    public void DealPop()
    {
        LogUtil.Instance?.Log("DealPop:");
        Lock(App.MainUIBreakdown ? 2 : 1);
        m_Waiting.UnionWith(News);
    }

    /// <summary>
    /// Locks the screen for some seconds, or until there is nothing to tell. News that begins with a pause calls it, because a player in a hurry would
    /// start the next fight in that pause.
    /// </summary>
    public void Lock(float seconds) => m_Touch = TouchLock.TakeFor(seconds);

    public void Ask(Func<Promise?> news)
    {
        if (!News.Contains(news)) throw new ArgumentException($"{news.Method.Name} has no place among the news");
        m_Waiting.Add(news);
    }

    /// <summary>For news that has to wait until a guide is over. Returns null, as if there was nothing to tell now.</summary>
    public Promise? AskLater(Func<Promise?> news)
    {
        this.After(0.3f, () => Ask(news));
        return null;
    }

    protected override void LateUpdate()
    {
        while (m_Waiting.Count > 0 && !IsBusy && IsFree && Array.Find(Due, m_Waiting.Remove) is { } tell) m_Told = tell() ?? PromiseUtil.Resolved();
        if (m_Touch is { IsHeld: true } && (App.GameUIManager.HasGainsToShow || !IsNewsNear)) m_Touch.Free();
    }

    /// <summary>
    /// Called near the end of the "LevelUp" animation. A new badge follows at once, so that the lobby doesn't appear for a moment between the two.
    /// </summary>
    public void OnLevelRead()
    {
        if (!BTReputationLevelReward.IsDue || App.ModelManager.GetModel<UserModel>().IsExpEnough()) return;
        // Puts both methods into the queue, because they have already left it if the level comes from a task's reward.
        m_Waiting.UnionWith([BTReputationLevelReward.Tell, BTEnterMainHomePage.Tell]);
        m_Told.Resolve();
    }

    Promise? Rewards()
    {
        var told = BTItemHarvest.Tell(m_DropTransform, m_FightBtn);
        if (told != null) m_Touch?.Free();   // rewards lock the screen themselves
        return told;
    }

    Promise? Boxes() => BTEnterBoxHarvest.Tell(m_MainTransform);
}
