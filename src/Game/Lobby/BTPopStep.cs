using System.Globalization;

/// <summary>
/// Something that waits for a player who comes back. Succeeds when its promise has; without one at once, and it ends the queue when a fight
/// or a brawl has begun meanwhile, or is looked for.
/// </summary>
public class BTPopStep(MainUIBackPopQueue queue, Func<Promise?> begin) : BTActionNode
{
    NodeResultType? m_Result;

    protected static bool IsOffToFight => WorldRoot.Instance.FightWorld != null || App.GameUIManager.isUIShow(FightPages.LobbyMatch)
        || App.ModelManager.GetModel<BrawlModel>().IsInBrawlStatus();

    public override NodeResultType Execute(object?[] objects)
    {
        if (IsOffToFight) return NodeResultType.kFail;
        if (m_Result is { } result) return result;
        m_Result = NodeResultType.kRunning;
        if (begin() is { } work) work.Finally(() => m_Result = NodeResultType.kSuccess);
        else m_Result = NodeResultType.kSuccess;
        return queue.Alive() ? m_Result.Value : NodeResultType.kFail;
    }

    /// <summary>Until the page closes; a page that doesn't open holds nobody up.</summary>
    protected static Promise Page(string path, string typeName, params object?[] param)
    {
        var closed = new Promise();
        var hearing = new Hearing();
        void Done()
        {
            hearing.End();
            if (closed.State == PromiseState.Pending) closed.Resolve();
        }
        hearing.Hear("Gb:GuideBClosePage", args =>
        {
            if (args[0] is string name && name == typeName) Done();
        });
        App.GameUIManager.PushPage(path, param).Catch(_ => Done());
        return closed;
    }

    protected static Promise? Fly(List<Gain> gains, UiRect from, float wait = 0.2f)
    {
        if (gains.Count == 0) return null;
        var done = new Promise();
        App.TimeManager.OnceTimer(wait, () => App.GameUIManager.HarvestItems(gains, from, () =>
        {
            if (done.State == PromiseState.Pending) done.Resolve();
        }));
        return done;
    }
}

/// <summary>What the duel has brought whose end he has missed.</summary>
public sealed class BTMissedDuel(MainUIBackPopQueue queue) : BTPopStep(queue, Begin)
{
    static Promise? Begin()
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        return !rewards.IsPayUnseen ? null : rewards.FetchUnseenPay()
            .Then(static gains => gains.Count > 0 ? Page(BattleInterruptUI.Path, nameof(BattleInterruptUI), gains) : PromiseUtil.Resolved())
            .Catch(static e => LogUtil.Instance?.Warn("the pay is still open:", e.Message));
    }
}

/// <summary>Where he ended in the season that is over.</summary>
public sealed class BTReputationSettlement(MainUIBackPopQueue queue) : BTPopStep(queue, Begin)
{
    static Promise? Begin()
    {
        var rewards = App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo?.lastSeasonLevelReward;
        return rewards?.Count > 0 && rewards.First().Value == 0
            ? Page(Assets.Root + "Reputation/FinalRankingUI.prefab", "ReputationSeasonSettlementUI") : null;
    }
}

/// <summary>What the last fight gave. Who wants the next one at once needn't wait for it, unless something else waits for him.</summary>
public sealed class BTItemHarvest(MainUIBackPopQueue queue) : BTPopStep(queue, () => Begin(queue))
{
    /// <summary>Seconds until he who has won it stands in the light.</summary>
    const float Arrival = 0.6f;

    static Promise? Begin(MainUIBackPopQueue queue)
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        var gains = rewards.CombineRewardsList();
        bool moreFollows = queue.LooksAhead(gains);
        if (!rewards.HasBattleRewards) return null;
        if (rewards.LastGainPrestigeStar > 0 && PrestigeInfo.IsOpen) gains.Add(new Gain(ItemIds.STAR.ToString(CultureInfo.InvariantCulture), rewards.LastGainPrestigeStar));
        rewards.ClearRewardList();
        var landed = Fly(gains, queue.m_DropTransform, Arrival);
        if (landed == null || moreFollows) return landed;
        App.GameUIManager.ExceptFromTouchMask(queue.m_FightBtn);
        return landed.Finally(() => App.GameUIManager.ExceptFromTouchMask(null));
    }
}

/// <summary>Rewards of the season's levels that he has reached.</summary>
public sealed class BTReputationLevelReward(MainUIBackPopQueue queue) : BTPopStep(queue, () => Begin(queue.m_MainTransform))
{
    /// <summary>A season that isn't open yet keeps them.</summary>
    public static List<TblPrestigeLevel>? Due => PrestigeInfo.IsOpen ? App.GameDataManager.GetInfo<PrestigeInfo>().GetCanClaimLevelRewards() : null;

    public static bool IsDue => Due != null;

    static Promise? Begin(UiRect home) => IsDue
        ? Page(Assets.Root + "Reputation/FinalRankingLvUpUI.prefab", "ReputationLvUpUI").Then(() => Landed(home)) : null;

    /// <summary>They still fly when the page closes, and whatever opened now would lie below them.</summary>
    static Promise Landed(UiRect home)
    {
        var landed = new Promise();
        App.GameUIManager.HarvestItems([], home, landed.Resolve);
        return landed;
    }
}

/// <summary>A box that was open when the game was closed.</summary>
public sealed class BTUntakenBox(MainUIBackPopQueue queue) : BTPopStep(queue, Begin)
{
    static Promise? Begin() => App.ModelManager.GetModel<UserAssetModel>() is { HasUntakenBox: true } assets
        ? Page(Kx.UiNameDefine.Main.GetTreatureUI, nameof(GetTreatureUI), assets.OpenUntakenBox()) : null;
}

/// <summary>Boxes that he was given; each is shown once.</summary>
public sealed class BTEnterBoxHarvest(MainUIBackPopQueue queue) : BTPopStep(queue, () => Begin(queue.m_MainTransform))
{
    static Promise? Begin(UiRect from)
    {
        var boxes = App.GameDataManager.GetInfo<BoxListInfo>();
        if (!boxes.HasAny()) return null;
        var gains = boxes.ServerInfo.boxList!.Values.SelectMany(box =>
            Enumerable.Repeat(box.boxId.ToString(CultureInfo.InvariantCulture), box.boxCount)).Select(id => new Gain(id, 1)).ToList();
        boxes.Clear();
        return Fly(gains, from);
    }
}

public sealed class BTTaskCheck(MainUIBackPopQueue queue) : BTPopStep(queue, Begin)
{
    static Promise? Begin()
    {
        if (App.ModelManager.GetModel<TaskModel>().NeedNoticeTasks.Count > 0) App.EventManager.Fire("Task:NewCompleted");
        return null;
    }
}

/// <summary>For the tutorial, the home page opens only now, when the guns have told what they have learned. Whoever has gone on meanwhile isn't at home.</summary>
public sealed class BTEnterMainHomePage(MainUIBackPopQueue queue) : BTPopStep(queue, () => Begin(queue))
{
    readonly MainUIBackPopQueue m_Queue = queue;

    public override NodeResultType Execute(object?[] objects) =>
        !IsOffToFight && m_Queue.LetsGunsTell() ? NodeResultType.kRunning : base.Execute(objects);

    static Promise? Begin(MainUIBackPopQueue queue)
    {
        if (!App.GameUIManager.IsRootInFront || queue.GetComponent<MainUISubView>() is { ViewState: not MainUISubView.State.Normal }) return null;
        App.EventManager.Fire("Gb:GuideBOpenPage", "MainUI_Home");
        App.EventManager.Fire("Gb:GuideOpenPage", "MainUI_Home");
        return null;
    }
}
