using Stateless;

/// <summary>Asks the game server once a second for a person to fight, until there is one, the time is up or the player cancels the search.</summary>
public sealed class BTActNetMatch : HashObject
{
    public enum State { None, StartMatch, Matching, Success, Timeout, StartCancel, Canceled, NetError }

    public enum Trigger { StartMatch, MatchResp, ContinueMatch, MatchSuccess, MatchTimeout, CancelMatch, CancelMatchConfirmed, NetError }

    const int PollEvery = 1000;

    readonly Hearing m_Hearing = new();
    StateMachine<State, Trigger> m_Machine = null!;
    int m_TimerId = -1;
    long m_NextStateTime;
    BattleEnteranceType m_EnteranceType;
    bool m_FirstStartMatchResponse;

    /// <summary>Called with each new state of the search.</summary>
    public event Action<State>? OnStateUpdate;

    static long Now => App.TimeManager.HttpLocalMilliTimeStamp;

    public void Init(BattleEnteranceType enteranceType)
    {
        OnStateUpdate = null;
        (m_EnteranceType, m_FirstStartMatchResponse) = (enteranceType, true);
        m_Machine = CreateMachine();
        m_Hearing.Hear("Battle:CancelMatch", OnClickCancelMatch);
        m_TimerId = App.TimeManager.AddTimer(0, Update, 0, 0.1f);
        // Not at once, because the caller adds its listener only after this method.
        App.TimeManager.OnceFrame(1, () => SafeFire(Trigger.StartMatch));
    }

    StateMachine<State, Trigger> CreateMachine()
    {
        var fsm = new StateMachine<State, Trigger>(State.None);
        fsm.OnTransitionCompleted(t => OnStateUpdate?.Invoke(t.Destination));
        fsm.Configure(State.None).Permit(Trigger.StartMatch, State.StartMatch);
        fsm.Configure(State.StartMatch).OnEntry(() => App.GameHttpManager.FightDoMatch().Then(_ => OnFightDoMatchRespResolve(), _ => SafeFire(Trigger.NetError)))
            .Permit(Trigger.MatchResp, State.Matching).Permit(Trigger.MatchSuccess, State.Success).Permit(Trigger.MatchTimeout, State.Timeout)
            .Permit(Trigger.CancelMatch, State.StartCancel).Permit(Trigger.CancelMatchConfirmed, State.Canceled)
                .Permit(Trigger.NetError, State.NetError);
        fsm.Configure(State.Matching).OnEntry(() => m_NextStateTime = Now + PollEvery)
            .Permit(Trigger.ContinueMatch, State.StartMatch).Permit(Trigger.CancelMatch, State.StartCancel);
        fsm.Configure(State.StartCancel).OnEntry(() => App.GameHttpManager.FightDoMatchCancel().Then(_ => Answer(), _ => SafeFire(Trigger.NetError)))
            // Not MatchTimeout: this answer may still be on its way, and would bring a machine opponent to a player who has called off the search.
            .Permit(Trigger.CancelMatchConfirmed, State.Canceled).Permit(Trigger.MatchSuccess, State.Success)
            .Permit(Trigger.NetError, State.NetError);
        foreach (var end in (State[])[State.Success, State.Timeout, State.Canceled, State.NetError]) fsm.Configure(end).OnEntry(RemoveTimer);
        return fsm;
    }

    void OnFightDoMatchRespResolve()
    {
        if (m_FirstStartMatchResponse) BattleStateSystemMatching.ReportStart(m_EnteranceType);
        m_FirstStartMatchResponse = false;
        Answer();
    }

    void Answer()
    {
        switch (App.GameDataManager.GetInfo<FightMatchInfo>().ServerInfo?.matchStatus)
        {
            case ServerFightMatchInfo.Status.Success: SafeFire(Trigger.MatchSuccess); break;
            case ServerFightMatchInfo.Status.Cancel: SafeFire(Trigger.CancelMatchConfirmed); break;
            case ServerFightMatchInfo.Status.Timeout: SafeFire(Trigger.MatchTimeout); break;
            default: SafeFire(Trigger.MatchResp); break;
        }
    }

    void SafeFire(Trigger t)
    {
        if (m_Machine.CanFire(t)) m_Machine.Fire(t);
    }

    void Update()
    {
        if (m_Machine.State == State.Matching && m_NextStateTime < Now) SafeFire(Trigger.ContinueMatch);
    }

    void OnClickCancelMatch(object?[] obj)
    {
        LogUtil.Instance?.Log("OnMatchCancel 4...");
        SafeFire(Trigger.CancelMatch);
    }

    void RemoveTimer()
    {
        if (m_TimerId > 0) App.TimeManager.Remove(m_TimerId);
        m_TimerId = -1;
    }

    public override void Recycle()
    {
        OnStateUpdate = null;
        m_Hearing.End();
        RemoveTimer();
    }
}
