/// <summary>
/// What waits for the player when he comes back to the lobby, one after the other: a fight that was cut off, the season's end, rewards,
/// boxes, finished tasks.
/// </summary>
public sealed class MainUIBackPopQueue : Component
{
    /// <summary>Share of a duel's time after which it isn't taken up again.</summary>
    const float StillWorthIt = 0.8f;

    /// <summary>Rewards of fights, and boxes, come out of these.</summary>
    public UiRect m_DropTransform = null!, m_MainTransform = null!;
    public UiRect m_FightBtn = null!;
    public MainExpBar m_ExpBar = null!;

    BTSequence? m_PopSequence;
    Promise? m_LevelSeen;
    bool m_IsLevelsTurn, m_MoreFollows;

    /// <summary>A new level comes between the rewards and all else; one that is due at another time has the lobby when this is over.</summary>
    public bool HoldsLevel => m_PopSequence != null && !m_IsLevelsTurn;

    /// <summary>A new level, a badge or a box comes first; what needs no answer of the player's is told afterwards.</summary>
    public bool HasGreatNews => m_ExpBar.Celebrates || m_PopSequence != null && m_MoreFollows;

    /// <summary>Something is told, or flies to its place: hints wait.</summary>
    public bool IsBusy => m_PopSequence != null || m_ExpBar.Celebrates || App.GameUIManager.HasGainsToShow
        || TellsOfGuns || GetComponent<TaskTipPlayer>() is { Playing: true };

    bool TellsOfGuns => GetComponentInChildren<EquipExpGotListener>() is { IsTelling: true };

    /// <summary>Nothing great is left to come, so they may: what a duel has taught them. False when they have nothing more to say.</summary>
    public bool LetsGunsTell()
    {
        m_MoreFollows = false;
        return TellsOfGuns;
    }

    static BrawlModel Brawl => App.ModelManager.GetModel<BrawlModel>();

    /// <summary>Whoever presses something comes first: what opened now would cover it, and nothing would have been pressed.</summary>
    protected override void LateUpdate()
    {
        if (m_PopSequence == null || Input.Touches.Count > 0 || m_PopSequence.Execute([]) == NodeResultType.kRunning) return;
        m_PopSequence = null;
    }

    public void DealPop()
    {
        TouchLock.TakeFor(1);
        if (m_PopSequence != null) return;   // what it has begun comes to its end first
        Begin(
        [
            new BTPopStep(this, static () => Brawl.CheckInBrawl()), new BTPopStep(this, Forget), new BTMissedDuel(this),
            new BTReputationSettlement(this), new BTItemHarvest(this), new BTPopStep(this, NewLevel), new BTReputationLevelReward(this),
            new BTUntakenBox(this), new BTEnterBoxHarvest(this), new BTTaskCheck(this), new BTEnterMainHomePage(this),
        ]);
    }

    void Begin(BTNode[] steps)
    {
        m_PopSequence = new BTSequence();
        m_PopSequence.AddNodes(steps);
    }

    /// <summary>Beside the gains themselves.</summary>
    public bool LooksAhead(List<Gain> gains) => m_MoreFollows = m_ExpBar.Celebrates || gains.Exists(GameUIHarvest.IsBox)
        || App.GameDataManager.GetInfo<BoxListInfo>().HasAny() || App.ModelManager.GetModel<UserAssetModel>().HasUntakenBox
        || BTReputationLevelReward.IsDue;

    Promise NewLevel()
    {
        var seen = m_LevelSeen = new Promise();
        m_IsLevelsTurn = true;
        m_ExpBar.AfterLevel(() => End(seen));
        return seen.Finally(() => m_IsLevelsTurn = false);
    }

    /// <summary>Called near the end of the "LevelUp" animation: a new badge follows at once, so that the lobby doesn't flash up between the two.</summary>
    public void OnLevelRead()
    {
        if (!BTReputationLevelReward.IsDue || App.ModelManager.GetModel<UserModel>().IsExpEnough()) return;
        if (m_IsLevelsTurn) End(m_LevelSeen!);
        else if (m_PopSequence == null) Begin([new BTReputationLevelReward(this), new BTEnterMainHomePage(this)]);   // a task's reward has brought the level
    }

    static void End(Promise promise)
    {
        if (promise.State == PromiseState.Pending) promise.Resolve();
    }

    /// <summary>Goes on with a duel that was cut off, or ends it.</summary>
    static Promise? Forget()
    {
        if (CheckHasNetBattle()) return null;
        var model = App.ModelManager.GetModel<FightModel>();
        var missed = model.MissedResult;
        App.ModelManager.GetModel<FightAiModel>().ClearData();
        model.ClearData();
        return missed == BattleResultType.None ? null : App.ModelManager.GetModel<BattleRewardModel>().EndUnseen(missed);
    }

    /// <summary>Goes on with a fight that was cut off.</summary>
    public static bool CheckHasNetBattle()
    {
        var model = App.ModelManager.GetModel<FightModel>();
        if (App.GameDataManager.GetInfo<FightOverInfo>().IsInGuide() || model.FightStatus == 0) return false;
        if (model.EnemyType == 0) return model.FightStatus is 1 or 2 && Recover(BattleType.kNet);
        if (model.EnemyType != 1) return false;
        long elapsed = App.TimeManager.HttpSerMilliTimeStamp / 1000 - model.FightStartTime;
        if (!model.LoadFromLocal(App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.playId)) return TooLate("CheckHasNetBattle can not load fight save");
        bool isLate = !model.FightSave!.IsHeld && elapsed > StillWorthIt * ConfigConst.GetCommonConfig().pvpTime;
        if (FightWorld.ResultNow(model.FightSave, toItsEnd: isLate) is not { } result) return TooLate("CheckHasNetBattle can not go on with fight save");
        model.MissedResult = result;
        if (isLate || model.MissedResult != BattleResultType.None) return TooLate("CheckHasNetBattle Ai fight already over");
        App.ModelManager.GetModel<FightAiModel>().LoadAiInfoData();
        return Recover(BattleType.kFake);

        static bool TooLate(string why)
        {
            LogUtil.Instance?.Warn(why);
            return false;
        }

        bool Recover(BattleType type)
        {
            model.FightStatus = 0;
            WorldRoot.Instance.FightWorld = new FightWorld(type, BattleEnteranceType.Recover);
            WorldRoot.Instance.FightWorld.Begin();
            return true;
        }
    }
}
