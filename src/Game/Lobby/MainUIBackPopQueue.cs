using System.Globalization;

/// <summary>
/// What waits for the player when he comes back to the lobby, one after the other: a fight that was cut off, the season's end, rewards,
/// boxes, finished tasks.
/// </summary>
public sealed partial class MainUIBackPopQueue : Component
{
    /// <summary>Share of a duel's time after which it isn't taken up again.</summary>
    const float StillWorthIt = 0.8f;

    const string SeasonEndPage = "Assets/Resources/SeparateAssetBundle/Reputation/FinalRankingUI.prefab",
        LevelRewardPage = "Assets/Resources/SeparateAssetBundle/Reputation/FinalRankingLvUpUI.prefab";

    /// <summary>Rewards of fights, and boxes, come out of these.</summary>
    public UiRect m_DropTransform = null!, m_MainTransform = null!;

    BTSequence? m_PopSequence;

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    protected override void LateUpdate()
    {
        if (m_PopSequence == null || m_PopSequence.Execute([]) == NodeResultType.kRunning) return;
        m_PopSequence = null;
    }

    public void DealPop()
    {
        App.EventManager.Fire("Gb:UIClickDisable");
        App.TimeManager.OnceTimer(1, () => App.EventManager.Fire("Gb:UIClickEnable"));
        if (m_PopSequence != null) return;   // what it has begun comes to its end first
        m_PopSequence = new BTSequence();
        Func<Promise?>[] steps = [static () => Brawl.CheckInBrawl(), Forget, Interrupted, SeasonEnd, Harvest, LevelRewards, Boxes, Tasks, Home];
        foreach (var step in steps) m_PopSequence.AddNode(new PopStep(this, step));
    }

    /// <summary>Succeeds when its promise has; without one at once, and it ends the queue when a fight or a brawl has begun meanwhile.</summary>
    sealed class PopStep(MainUIBackPopQueue queue, Func<Promise?> begin) : BTActionNode
    {
        NodeResultType? m_Result;

        public override NodeResultType Execute(object?[] objects)
        {
            if (WorldRoot.Instance.FightWorld != null || Brawl.IsInBrawlStatus()) return NodeResultType.kFail;
            if (m_Result is { } result) return result;
            m_Result = NodeResultType.kRunning;
            if (begin() is { } work) work.Finally(() => m_Result = NodeResultType.kSuccess);
            else m_Result = NodeResultType.kSuccess;
            return queue.Alive() ? m_Result.Value : NodeResultType.kFail;
        }
    }

    Promise? Forget()
    {
        if (CheckHasNetBattle()) return null;
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        App.ModelManager.GetModel<FightModel>().ClearData();
        return null;
    }

    /// <summary>Goes on with a fight that was cut off.</summary>
    public static bool CheckHasNetBattle()
    {
        var model = App.ModelManager.GetModel<FightModel>();
        if (App.GameDataManager.GetInfo<FightOverInfo>().IsInGuide() || model.FightStatus == 0) return false;
        if (model.EnemyType == 0) return model.FightStatus is 1 or 2 && Recover(BattleType.kNet);
        if (model.EnemyType != 1) return false;
        long elapsed = App.TimeManager.HttpSerMilliTimeStamp / 1000 - model.FightStartTime;
        if (elapsed > StillWorthIt * ConfigConst.GetCommonConfig().pvpTime) return false;
        model.LoadFromLocal();
        if (model.FightSave == null) return false;
        App.ModelManager.GetModel<FightAiModel>().LoadAiInfoData();
        return Recover(BattleType.kFake);

        bool Recover(BattleType type)
        {
            model.FightStatus = 0;
            WorldRoot.Instance.FightWorld = new FightWorld(type, BattleEnteranceType.Recover);
            WorldRoot.Instance.FightWorld.Begin();
            return true;
        }
    }

    /// <summary>What the duel has brought whose end the player has missed.</summary>
    static Promise? Interrupted()
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        return !rewards.IsPayUnseen ? null : rewards.FetchUnseenPay()
            .Then(static gains => gains.Count > 0 ? Page(BattleInterruptUI.Path, nameof(BattleInterruptUI), gains) : PromiseUtil.Resolved())
            .Catch(static e => LogUtil.Instance?.Warn("the pay is still open:", e.Message));
    }

    static Promise? SeasonEnd()
    {
        var rewards = App.GameDataManager.GetInfo<PrestigeInfo>().ServerInfo?.lastSeasonLevelReward;
        return rewards?.Count > 0 && rewards.First().Value == 0 ? Page(SeasonEndPage, "ReputationSeasonSettlementUI") : null;
    }

    static Promise? LevelRewards() => App.GameDataManager.GetInfo<PrestigeInfo>().GetCanClaimLevelRewards() is { Count: > 0 }
        ? Page(LevelRewardPage, "ReputationLvUpUI") : null;

    /// <summary>Until the page closes; a page that doesn't open holds nobody up.</summary>
    static Promise Page(string path, string typeName, params object?[] param)
    {
        var closed = new Promise();
        void Hear(object?[] args)
        {
            if (args[0] is string name && name == typeName) Done();
        }
        void Done()
        {
            App.EventManager.Remove("Gb:GuideBClosePage", Hear);
            if (closed.State == PromiseState.Pending) closed.Resolve();
        }
        App.EventManager.Add("Gb:GuideBClosePage", Hear);
        App.GameUIManager.PushPage(path, param).Catch(_ => Done());
        return closed;
    }

    Promise? Harvest()
    {
        var rewards = App.ModelManager.GetModel<BattleRewardModel>();
        if (!rewards.HasBattleRewards) return null;
        var gains = rewards.CombineRewardsList();
        if (rewards.LastGainPrestigeStar > 0) gains.Add(new Gain("2001005", rewards.LastGainPrestigeStar));
        rewards.ClearRewardList();
        return Fly(gains, m_DropTransform);
    }

    Promise? Boxes()
    {
        var boxes = App.GameDataManager.GetInfo<BoxListInfo>();
        if (!boxes.HasAny()) return null;
        var gains = boxes.ServerInfo.boxList!.Values.SelectMany(box =>
            Enumerable.Repeat(box.boxId.ToString(CultureInfo.InvariantCulture), box.boxCount)).Select(id => new Gain(id, 1)).ToList();
        boxes.Clear();
        return Fly(gains, m_MainTransform);
    }

    static Promise? Fly(List<Gain> gains, UiRect from)
    {
        if (gains.Count == 0) return null;
        var done = new Promise();
        App.TimeManager.OnceTimer(0.2f, () => App.GameUIManager.HarvestItems(gains, from, () =>
        {
            if (done.State == PromiseState.Pending) done.Resolve();
        }));
        return done;
    }

    static Promise? Tasks()
    {
        if (App.ModelManager.GetModel<TaskModel>().NeedNoticeTasks.Count > 0) App.EventManager.Fire("Task:NewCompleted");
        return null;
    }

    /// <summary>For the tutorial, the home page opens only now.</summary>
    static Promise? Home()
    {
        App.EventManager.Fire("Gb:GuideBOpenPage", "MainUI_Home");
        App.EventManager.Fire("Gb:GuideOpenPage", "MainUI_Home");
        return null;
    }
}
