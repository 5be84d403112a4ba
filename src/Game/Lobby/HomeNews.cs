using System.Globalization;

/// <summary>Ways to show the lobby's news: a page, or gains that fly.</summary>
static class HomeNews
{
    /// <summary>Whether there is news that the player must see before the next fight: a reward, a new level, a badge, a box or a guide.</summary>
    public static bool MustBeSeen => App.ModelManager.GetModel<BattleRewardModel>() is { IsPayUnseen: true } or { IsBrawlUnseen: true }
        || BTReputationSettlement.IsDue || App.ModelManager.GetModel<UserModel>().IsExpEnough() || BTReputationLevelReward.IsDue
        || App.GameDataManager.GetInfo<BoxListInfo>().HasAny() || App.ModelManager.GetModel<UserAssetModel>().HasUntakenBox || BTEnterMainHomePage.HasGuide;

    /// <summary>Opens a page. The promise ends when the page closes, or at once when it can't open.</summary>
    public static Promise Page(string path, string typeName, params object?[] param)
    {
        var closed = new Promise();
        var hearing = new Hearing();
        void Done()
        {
            hearing.End();
            closed.Resolve();
        }
        hearing.Hear("Gb:GuideBClosePage", args =>
        {
            if (args[0] is string name && name == typeName) Done();
        });
        App.GameUIManager.PushPage(path, param).Catch(_ => Done());
        return closed;
    }

    public static Promise? Fly(List<Gain> gains, UiRect from, float wait = 0.2f)
    {
        if (gains.Count == 0) return null;
        var landed = new Promise();
        App.TimeManager.OnceTimer(wait, () => App.GameUIManager.HarvestItems(gains, from, landed.Resolve));
        return landed;
    }
}

/// <summary>Shows the rewards of a duel whose end the player has missed.</summary>
public static class BTMissedDuel
{
    public static Promise? Tell()
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        return !rewards.IsPayUnseen ? null : rewards.FetchUnseenPay()
            .Then(static gains => gains.Count > 0 ? HomeNews.Page(BattleInterruptUI.Path, nameof(BattleInterruptUI), gains) : PromiseUtil.Resolved())
            .Catch(static e => LogUtil.Instance?.Warn("the pay is still open:", e.Message));
    }
}

/// <summary>Shows the rewards of a brawl that has ended without the player.</summary>
public static class BTMissedBrawl
{
    public static Promise? Tell()
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        return !rewards.IsBrawlUnseen ? null : rewards.FetchUnseenBrawl()
            .Then(static gains => gains.Count > 0
                ? HomeNews.Page(BattleInterruptUI.Path, nameof(BattleInterruptUI), gains, "ui_interrupt_brawl") : PromiseUtil.Resolved())
            .Catch(static e => LogUtil.Instance?.Warn("the brawl's rewards are still open:", e.Message));
    }
}

/// <summary>Shows the player's result in the season that is over.</summary>
public static class BTReputationSettlement
{
    public static bool IsDue => App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo?.lastSeasonLevelReward is { Count: > 0 } rewards && rewards.First().Value == 0;

    public static Promise? Tell() =>
        IsDue ? HomeNews.Page(Assets.Root + "Reputation/FinalRankingUI.prefab", nameof(ReputationSeasonSettlementUI)) : null;
}

/// <summary>Lets the rewards of the last fight fly in. The player can start the next fight meanwhile, unless other news must be seen first.</summary>
public static class BTItemHarvest
{
    /// <summary>Seconds until the light shines on the avatar; the rewards fly after that.</summary>
    const float Arrival = 0.6f;

    public static Promise? Tell(UiRect from, UiRect fightButton)
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        if (!rewards.HasBattleRewards) return null;
        var gains = rewards.CombineRewardsList();
        bool waits = HomeNews.MustBeSeen || gains.Exists(GameUIHarvest.IsBox);
        if (rewards.LastGainPrestigeStar > 0 && PrestigeInfo.IsOpen) gains.Add(new Gain(ItemIds.STAR.ToString(CultureInfo.InvariantCulture), rewards.LastGainPrestigeStar));
        rewards.ClearRewardList();
        var landed = HomeNews.Fly(gains, from, Arrival);
        if (landed == null) return null;
        App.GameUIManager.EnableLayerTouchMask();   // already now, because a page that is opened before the rewards set off would cover them
        if (waits) return landed;
        App.GameUIManager.ExceptFromTouchMask(fightButton);
        return landed.Finally(() => App.GameUIManager.ExceptFromTouchMask(null));
    }
}

/// <summary>Shows the rewards of the season's levels that the player has reached.</summary>
public static class BTReputationLevelReward
{
    /// <summary>
    /// The season's levels whose rewards the player hasn't got yet, or null if there are none. Always null before the season opens.
    /// </summary>
    public static List<TblPrestigeLevel>? Due => PrestigeInfo.IsOpen ? App.GameDataManager.GetInfo<PrestigeInfo>().GetCanClaimLevelRewards() : null;

    public static bool IsDue => Due != null;

    /// <summary>The promise ends when the page closes, while the rewards are still flying.</summary>
    public static Promise? Tell() => IsDue ? HomeNews.Page(Assets.Root + "Reputation/FinalRankingLvUpUI.prefab", "ReputationLvUpUI") : null;
}

/// <summary>Shows a box that was open when the game was closed.</summary>
public static class BTUntakenBox
{
    public static Promise? Tell() => App.ModelManager.GetModel<UserAssetModel>() is { HasUntakenBox: true } assets
        ? HomeNews.Page(Kx.UiNameDefine.Main.GetTreatureUI, nameof(GetTreatureUI), assets.OpenUntakenBox()) : null;
}

/// <summary>Shows the boxes that the player was given, each of them once.</summary>
public static class BTEnterBoxHarvest
{
    public static Promise? Tell(UiRect from)
    {
        var boxes = App.GameDataManager.GetInfo<BoxListInfo>();
        if (!boxes.HasAny()) return null;
        var gains = boxes.ServerInfo.boxList!.Values.SelectMany(box =>
            Enumerable.Repeat(box.boxId.ToString(CultureInfo.InvariantCulture), box.boxCount)).Select(id => new Gain(id, 1)).ToList();
        boxes.Clear();
        return HomeNews.Fly(gains, from);
    }
}

public static class BTTaskCheck
{
    public static Promise? Tell()
    {
        if (App.ModelManager.GetModel<TaskModel>().NeedNoticeTasks.Count > 0) App.EventManager.Fire("Task:NewCompleted");
        return null;
    }
}

/// <summary>Tells the tutorial that the home page has opened.</summary>
public static class BTEnterMainHomePage
{
    const string Page = "MainUI_Home";

    public static bool HasGuide => App.GuideManager.Due(Page) != null;

    public static Promise? Tell()
    {
        App.EventManager.Fire("Gb:GuideBOpenPage", Page);
        App.EventManager.Fire("Gb:GuideOpenPage", Page);
        return null;
    }
}
