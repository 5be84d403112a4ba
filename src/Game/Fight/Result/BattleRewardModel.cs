using System.Globalization;

/// <summary>What one fight or one brawl gave.</summary>
public class BattleRewardInfo
{
    /// <summary>The count of each item, by its id.</summary>
    public Dictionary<string, int> Gains = [];

    public BattleRewardInfo Clone() => new() { Gains = new(Gains) };
}

/// <summary>Keeps what fights gave until the lobby has shown it, and chooses a kind word after a loss.</summary>
public partial class BattleRewardModel : BaseModel
{
    readonly List<BattleRewardInfo> m_RewardsList = [];
    readonly List<BattleResultType> m_Results = [];
    readonly HashSet<string> gainsBrawlIds = [];
    FightOverInfo m_FightOverInfo = null!;

    /// <summary>The rewards of the last fight. Null until the server has sent them, and after a page has taken them.</summary>
    public BattleRewardInfo? LastRewards { get; private set; }

    public BattleResultType LastResult { get; private set; }

    bool m_LossIsNew;

    /// <summary>Whether the page with the last duel's result has opened. After a lost duel this takes some seconds, and the pay comes before it.</summary>
    bool m_EndIsSeen;

    /// <summary>Whether a fight is over, but the server hasn't sent its rewards yet.</summary>
    public bool WaitingForResult { get; private set; }

    /// <summary>Negative when stars were lost.</summary>
    public int LastGainPrestigeStar { get; private set; }

    public bool HasBattleRewards => m_RewardsList.Count > 0;

    public override void InitData()
    {
        m_FightOverInfo = App.GameDataManager.GetInfo<FightOverInfo>();
        App.EventManager.Add("Mainui:TreasrueDropped", OnTreasureDropped);
        App.EventManager.Add("Brawl:BrawlRewardGain", OnBrawlReward);
    }

    public override void InfoChange(object?[] args) { }

    public void AfterFight0(FightWorld fightWorld)
    {
        LastResult = fightWorld.BattleModel.Result.resultType;
        m_LossIsNew = LastResult == BattleResultType.Lose;
        m_Results.Add(LastResult);
        if (m_Results.Count > ConfigConst.GetCommonConfig().pvpTipsRecentFight) m_Results.RemoveAt(0);
        LastRewards = null;
        m_EndIsSeen = false;
        WaitingForResult = true;
    }

    /// <summary>
    /// Returns true only once after a lost duel, because the next time the player may come home from the shooting range or a brawl.
    /// </summary>
    public bool TakeLoss()
    {
        bool isNew = m_LossIsNew;
        m_LossIsNew = false;
        return isNew;
    }

    public void AfterFight1()
    {
        WaitingForResult = false;
        if (m_EndIsSeen) IsPayUnseen = false;
        UpdateRewardWithGainInfo();
        App.EventManager.Fire("Battle:GotRewardInfo");
    }

    /// <summary>Called when the page with a duel's result opens. If the game is closed earlier, the next start tells how the duel has ended.</summary>
    public void SeeEnd()
    {
        m_EndIsSeen = true;
        if (!WaitingForResult) IsPayUnseen = false;
    }

    public void UpdateRewardWithGainInfo()
    {
        LastRewards = new();
        foreach (var (id, count) in App.ModelManager.GetModel<UserAssetModel>().CurrentGainInfo.ServerInfo?.resourceList ?? [])
            LastRewards.Gains[id.ToString(CultureInfo.InvariantCulture)] = count;
        LastGainPrestigeStar = m_FightOverInfo.ServerInfo?.lastChangeStars ?? 0;
        m_RewardsList.Add(LastRewards.Clone());
    }

    /// <summary>
    /// Adds the rewards of a brawl. A brawl changes no stars, so the ones in the server's answer are those of the last duel and don't count again.
    /// </summary>
    void OnBrawlReward(object?[] args)
    {
        if (!gainsBrawlIds.Add(args is [string id, ..] ? id : "")) return;
        int untold = LastGainPrestigeStar;
        UpdateRewardWithGainInfo();
        LastGainPrestigeStar = untold;
    }

    void OnTreasureDropped(object?[] args)
    {
        if (args is not [{ } box, ..] || !int.TryParse(box.ToString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out int id)) return;
        var assets = App.ModelManager.GetModel<UserAssetModel>();
        if (WorldRoot.Instance?.FightWorld != null)
        {
            ShowLater([new(id.ToString(CultureInfo.InvariantCulture), 1)]);
            GameUIHarvest.OpenNext();
        }
        else if (assets.HasUntakenBox)   // the lobby first shows what is in that one
        {
            assets.BringAgain(id);
            GameUIHarvest.OpenNext();
        }
        else assets.SendOpenBox(id, "pvp", "fight_settle").Catch(_ => GameUIHarvest.OpenNext());
    }

    /// <summary>Keeps gains for the next return to the lobby, because a fight has begun before it could show them.</summary>
    public void ShowLater(IEnumerable<Gain> gains) => m_RewardsList.Add(new() { Gains = gains.GroupBy(gain => gain.id).ToDictionary(same => same.Key, same => same.Sum(gain => gain.count)) });

    /// <summary>The gains that the lobby still has to show. The same guns, props or resources are added up, everything else stays apart.</summary>
    public List<Gain> CombineRewardsList()
    {
        List<Gain> total = [];
        bool showingLevelUp = App.ModelManager.GetModel<UserModel>().ShowingLevelUp;
        foreach (var (id, count) in m_RewardsList.SelectMany(reward => reward.Gains))
        {
            int item = int.Parse(id, CultureInfo.InvariantCulture);
            bool merges = GameEnum.GetItemType(item) is ItemClass.WEAPON or ItemClass.FIGHTPROP or ItemClass.RES;
            if (merges && total.Find(gain => gain.id == id) is { } same) same.count += count;
            else if (!showingLevelUp || item != ItemIds.USEREXP) total.Add(new(id, count));
        }
        return total;
    }

    public int GetLastRewardExp() =>
        m_RewardsList.Sum(reward => reward.Gains.GetValueOrDefault(ItemIds.USEREXP.ToString(CultureInfo.InvariantCulture)));

    /// <summary>
    /// A kind word after a loss or a draw. It's gentler if the player has lost more duels lately. No text comes again before the others for the same
    /// case have been shown.
    /// </summary>
    public string GetNoRewardTip()
    {
        if (LastResult == BattleResultType.Draw) return OneOf("pvp_tips_timeout_", 2);
        if (LastResult != BattleResultType.Lose) return "";
        int lost = m_Results.Count(result => result == BattleResultType.Lose);
        var grades = ConfigConst.GetCommonConfig().pvpTipsRecentLose;
        return OneOf($"pvp_tips_lose_{(lost < grades[0] ? "A" : lost > grades[1] ? "C" : "B")}_", 3);
    }

    static string OneOf(string keys, int count)
    {
        const string saidTips = "SaidFightTips";   // stored, so that a restart repeats no text
        string[] all = [.. Enumerable.Range(1, count).Select(k => keys + k.ToString(CultureInfo.InvariantCulture))];
        List<string> said = [.. (UserStorage.GetString(saidTips) ?? "").Split(' ')];
        if (all.All(said.Contains)) said.RemoveAll(key => key != said[^1] && all.Contains(key));
        string[] left = [.. all.Except(said)];
        said.Add(left[Chance.Range(0, left.Length)]);
        UserStorage.SetString(saidTips, string.Join(' ', said));
        return App.LocalizeManager.GetText(said[^1]);
    }

    public void ClearRewardList()
    {
        m_RewardsList.Clear();
        LastGainPrestigeStar = 0;
    }

    public void ClearLastRewards() => LastRewards = null;
}
