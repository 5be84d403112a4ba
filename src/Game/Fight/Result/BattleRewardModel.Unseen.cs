/// <summary>
/// This part fetches the rewards of a duel or brawl whose end the player hasn't seen, because the game was closed or the connection was lost.
/// </summary>
public partial class BattleRewardModel
{
    const string UnseenKey = "UnseenPay", DeedsKey = "UnseenDeeds", UnseenBrawlKey = "UnseenBrawl", SeenBrawlKey = "SeenBrawl";

    /// <summary>The result of the last duel that ended while the player was away.</summary>
    public BattleResultType InterruptResult { get; private set; }

    /// <summary>Whether the rewards of a duel are still to be shown. Set as soon as the server can decide the duel without the player.</summary>
    public bool IsPayUnseen
    {
        get => UserStorage.GetBool(UnseenKey);
        set
        {
            if (value != IsPayUnseen) UserStorage.SetBool(UnseenKey, value);
            if (Deeds.Length > 0) UserStorage.DeleteKey(DeedsKey);   // they belong to the duel before
        }
    }

    static string Deeds => UserStorage.GetString(DeedsKey) ?? "";

    /// <summary>
    /// Keeps what the player did in the duel that has just ended. If the game is closed before the server knows it, the next start tells it.
    /// Otherwise it wouldn't count for tasks.
    /// </summary>
    public static void KeepDeeds(JsonMap deeds) => UserStorage.SetString(DeedsKey, QOJson.Encode(deeds));

    /// <summary>Whether a brawl's rewards may still have to be shown. Set as soon as the player tries to join a brawl.</summary>
    public bool IsBrawlUnseen
    {
        get => UserStorage.GetBool(UnseenBrawlKey);
        set
        {
            if (value != IsBrawlUnseen) UserStorage.SetBool(UnseenBrawlKey, value);
        }
    }

    /// <summary>
    /// The id of the last brawl whose rewards the player has seen. If joining another one has failed since, the server still reports this brawl, and
    /// its rewards aren't shown again.
    /// </summary>
    static string? SeenBrawl
    {
        get => UserStorage.GetString(SeenBrawlKey);
        set => UserStorage.SetString(SeenBrawlKey, value);
    }

    /// <summary>
    /// Tells the server how a duel against a machine player has ended. The rewards count as unseen at once, because the game may be closed before the
    /// server's answer comes.
    /// </summary>
    /// <param name="deeds">What the player did in the duel.</param>
    public Promise EndUnseen(BattleResultType result, JsonMap deeds)
    {
        IsPayUnseen = true;
        KeepDeeds(deeds);
        return GameHttpManager.Insist(() => App.GameHttpManager.EndFightWithAI(result, "")).Failed(_ => IsPayUnseen = false).Then(_ => { });
    }

    /// <summary>
    /// Returns an empty list while the server still waits for the opponent's report. The lobby then asks again at the player's next return.
    /// </summary>
    public Promise<List<Gain>> FetchUnseenPay() => App.GameHttpManager.AfterFight(Deeds.Length > 0 ? QOJson.Decode(Deeds) as JsonMap : null).Then(_ =>
    {
        var fights = m_FightOverInfo.ServerInfo;
        if (fights.fightOverStatus != 1) return PromiseUtil.Resolved(new List<Gain>());
        IsPayUnseen = false;
        InterruptResult = fights.lastResult;
        UpdateRewardWithGainInfo();
        return PromiseUtil.Resolved(TakeLastRewards());
    });

    /// <summary>Called when the page with a brawl's result opens. If the game is closed earlier, the next start tells what the brawl gave.</summary>
    public void SeeBrawlEnd(string brawl) => (IsBrawlUnseen, SeenBrawl) = (false, brawl);

    /// <summary>
    /// Returns an empty list as long as the brawl goes on without the player. The lobby then asks again at the player's next return.
    /// </summary>
    public Promise<List<Gain>> FetchUnseenBrawl() => App.GameHttpManager.BrawlGetInfo().Then(_ =>
    {
        var brawl = App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo;
        if (brawl.playerStatus == ServerBrawlPlayerStatus.None || brawl.brawlId == SeenBrawl) IsBrawlUnseen = false;   // no new brawl was joined
        if (!IsBrawlUnseen || brawl.playerStatus != ServerBrawlPlayerStatus.Ended) return PromiseUtil.Resolved(new List<Gain>());
        return App.GameHttpManager.BrawlAfterFight().Then(_ =>
        {
            SeeBrawlEnd(brawl.brawlId);
            OnBrawlReward([brawl.brawlId]);
            return PromiseUtil.Resolved(TakeLastRewards());
        });
    });

    List<Gain> TakeLastRewards()
    {
        var gains = (LastRewards?.Gains ?? []).Select(gain => new Gain(gain.Key, gain.Value)).ToList();
        ClearLastRewards();
        App.ModelManager.GetModel<UserAssetModel>().SendCurrentResourceChangeDc(null);
        return gains;
    }
}
