/// <summary>
/// The player's way through a brawl. The server leads: it gives each player a status with a time window. The model has a handler for each status. The
/// handler asks the server for the data that the status needs, and reports every step to the view.
/// </summary>
public sealed partial class BrawlModel : BaseModel
{
    int m_SelectBuffIndex = -1, m_SelectGunIndex = -1, m_SelectPropIndex = -1;
    BrawlView m_BrawlView = null!;
    Dictionary<ServerBrawlPlayerStatus, IStatus> m_StatusHandlerDict = null!;
    IStatus m_CurrentStatusHandler = null!;
    bool m_InitChecked;
    List<string>? m_KillAiList, m_KillRoleList;

    public BrawlInfo GetBrawlInfo { get; private set; } = null!;
    public FightMatchInfo GetFightMatchInfo { get; private set; } = null!;
    public FightAIInfo GetFightAiInfo { get; private set; } = null!;
    public FightOverInfo GetFightOverInfo { get; private set; } = null!;
    public BrawlRankInfo GetRankInfo { get; private set; } = null!;
    public BrawlBroadcastInfo GetBroadcastInfo { get; private set; } = null!;

    /// <summary>When the brawl began, in milliseconds of the server's clock. After a restart this is the start time that the server names.</summary>
    public long JionSuccessTime { get => Math.Max(field, Info.startTime); private set; }
    public BattleResultType CurrentBattleResult { get; private set; } = BattleResultType.None;
    public int CurrentErrorCode { get; private set; } = Codes.Success;

    /// <summary>True while the view catches up with a status that it hasn't seen begin, after a restart or a pause of the game.</summary>
    public bool IsRecoveringStatus { get; private set; }
    public List<string> KillAiList => m_KillAiList!;
    public List<string> KillRoleList => m_KillRoleList!;

    public Action<State, BrawlModel>? StateUpdateCallback { get; set; }

    ServerBrawlInfo Info => GetBrawlInfo.ServerInfo;

    public override void InitData()
    {
        var data = App.GameDataManager;
        GetBrawlInfo = data.GetInfo<BrawlInfo>();
        GetFightMatchInfo = data.GetInfo<FightMatchInfo>();
        GetFightAiInfo = data.GetInfo<FightAIInfo>();
        GetFightOverInfo = data.GetInfo<FightOverInfo>();
        GetRankInfo = data.GetInfo<BrawlRankInfo>();
        GetBroadcastInfo = data.GetInfo<BrawlBroadcastInfo>();

        const StatusFlags broadcast = StatusFlags.GetBroadcast;
        m_StatusHandlerDict = new()
        {
            [ServerBrawlPlayerStatus.None] = new StatusNone().Of(this, StatusFlags.None),
            [ServerBrawlPlayerStatus.Joining] = new StatusJoin().Of(this, StatusFlags.None),
            [ServerBrawlPlayerStatus.Matching] = new StatusMatch().Of(this, broadcast),
            [ServerBrawlPlayerStatus.Fighting] = new StatusFighting().Of(this, StatusFlags.GetBrawlInfo | broadcast),
            [ServerBrawlPlayerStatus.FightResult] = new StatusFightResult().Of(this, broadcast),
            [ServerBrawlPlayerStatus.SelectGun] = new StatusSelectGun().Of(this, broadcast),
            [ServerBrawlPlayerStatus.SelectBuff] = new StatusSelectBuff().Of(this, broadcast),
            [ServerBrawlPlayerStatus.SelectProp] = new StatusSelectProp().Of(this, broadcast),
            [ServerBrawlPlayerStatus.Ended] = new StatusEnded().Of(this, StatusFlags.None),
            [ServerBrawlPlayerStatus.MatchSuccess] = new StatusMatchSuccess().Of(this, broadcast),
            [ServerBrawlPlayerStatus.JoinSuccess] = new StatusJoinSuccess().Of(this, StatusFlags.None),
            [ServerBrawlPlayerStatus.MatchPvpSuccess] = new StatusMatch().Of(this, broadcast),
            [ServerBrawlPlayerStatus.AddWinHp] = new StatusAddWinHp().Of(this, broadcast),
        };
        m_CurrentStatusHandler = m_StatusHandlerDict[ServerBrawlPlayerStatus.None];
        m_BrawlView = new();
        StateUpdateCallback = m_BrawlView.OnBrawlStatusUpdate;
        App.EventManager.Add("Gb:ApplicationRunningAfterSync", OnApplicationRunningAfterSync);
        ResetKillsList();
    }

    /// <summary>Does nothing, because this model reads the holders when it needs them.</summary>
    public override void InfoChange(object?[] obj) { }

    public bool StartJoin() => m_CurrentStatusHandler.HandleInput(Trigger.StartJoin);

    public bool CancelJoin() => m_CurrentStatusHandler.HandleInput(Trigger.StartCancelJoin);

    /// <param name="index">The gun's place in the server's offer. With -1 the server takes its default.</param>
    public void SelectGun(int index)
    {
        m_SelectGunIndex = index;
        m_CurrentStatusHandler.HandleInput(Trigger.SelectGun);
    }

    public void SelectProp(int index)
    {
        m_SelectPropIndex = index;
        m_CurrentStatusHandler.HandleInput(Trigger.SelectProp);
    }

    public void SelectBuff(int index)
    {
        m_SelectBuffIndex = index;
        m_CurrentStatusHandler.HandleInput(Trigger.SelectBuff);
    }

    /// <summary>Ends the current round with this result, whether the opponent was a machine player or a person.</summary>
    public void EndFightWithAI(BattleResultType result)
    {
        CurrentBattleResult = result;
        m_CurrentStatusHandler.HandleInput(Trigger.FightEnd);
    }

    public void EndPvpFight(BattleResultType result) => EndFightWithAI(result);

    public void OthersFightPrepared() => InvokeStateUpdateCallback(State.OthersFightPrepared);

    public void JoinSuccessLoadingDone() => InvokeStateUpdateCallback(State.JoinSuccessLoading);

    /// <summary>Whether the player is in a brawl. False after he has left, even if a late answer of the server still counts him in.</summary>
    public bool IsInBrawlStatus() => m_CurrentStatusHandler is not StatusNone && IsInBrawlOnServer;

    public bool IsInBrawlOnServer => Info.playerStatus is not (ServerBrawlPlayerStatus.None or ServerBrawlPlayerStatus.Ended);

    /// <summary>Whether the winner of the current round wins the brawl.</summary>
    public bool IsFinal => Info.memberMax >> Info.round <= 2;

    /// <summary>How many players began the last finished round. Before the first round has ended, this is everybody.</summary>
    public int LeftBeforeLastRound => Info.memberMax >> Math.Max(0, Info.round - 1);

    public bool IsAiFight() => Info.targetUid == -1;

    public void EndRecoverStatus()
    {
        LogUtil.Instance?.Log("EndRecoverStatus");
        IsRecoveringStatus = false;
    }

    /// <summary>Leaves the brawl on this machine only. On the server it goes on, and the next join leads back into it.</summary>
    public void Quit()
    {
        Clear();
        Info.playerStatus = ServerBrawlPlayerStatus.None;
        m_CurrentStatusHandler = m_StatusHandlerDict[ServerBrawlPlayerStatus.None];
        m_BrawlView.Forget();
    }

    public void Clear()
    {
        UnScheduleForwardToNextStatus();
        UnScheduleGetBrawlInfo();
        UnScheduleGetBroadcast();
    }

    /// <summary>
    /// Always returns null. Only makes sure that the <see cref="BattleRewardModel"/> exists, which listens for the rewards and keeps them.
    /// </summary>
    public List<Gain>? GetRewards()
    {
        App.ModelManager.GetModel<BattleRewardModel>();
        return null;
    }

    public void ResetKillsList()
    {
        (m_KillAiList ??= []).Clear();
        (m_KillRoleList ??= []).Clear();
        m_RivalGuns.Clear();
    }

    public void AddKillOne(string uid, bool isAi) => (isAi ? KillAiList : KillRoleList).Add(uid);

    void InvokeStateUpdateCallback(State state)
    {
        LogUtil.Instance?.Log("InvokeStateUpdateCallback " + state);
        StateUpdateCallback?.Invoke(state, this);
    }
}
