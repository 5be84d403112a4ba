// How the model follows the server from status to status.
public sealed partial class BrawlModel
{
    public const int ERROR_NOT_IN_BRAWL_ROOM = Codes.NotInRoom, ERROR_BRAWL_OPEN_LEVEL = Codes.LevelTooLow;
    public const int ERROR_BRAWL_NOT_IN_MATCHING = Codes.WrongStatus, ERROR_BRAWL_PLAYER_NOT_IN_MATCHING = Codes.PlayerNotMatching,
        ERROR_BRAWL_TARGET_NOT_AI = Codes.TargetNotMachine;
    public const int ERROR_BRAWL_PLAYER_NOT_IN_SELECT_PROPS = Codes.NotChoosingProps, ERROR_BRAWL_PLAYER_NOT_IN_SELECT_GUN = Codes.NotChoosingGun,
        ERROR_BRAWL_PLAYER_NOT_IN_SELECT_BUFF = Codes.NotChoosingBuff;

    const float PollSeconds = 5, RetrySeconds = 1;

    /// <summary>Seconds between the end of a status and the request for the next one.</summary>
    const float WindowGrace = 0.5f;

    /// <summary>
    /// The start time of the current status when it was entered. <c>Info</c> may already hold a later one, because any answer can bring it.
    /// </summary>
    long m_EnteredWindow;

    int m_ForwardNextStatusTimer = -1, m_GetBrawlInfoTimer = -1, m_GetBroadcastTimer = -1;

    public void ForwardToNextStatus(ServerBrawlPlayerStatus next)
    {
        LogUtil.Instance?.Log("ForwardToNextStatus " + next);
        m_CurrentStatusHandler.OnExit();
        Info.playerStatus = next;
        m_EnteredWindow = Info.statusStart;
        m_CurrentStatusHandler = m_StatusHandlerDict[next];
        m_CurrentStatusHandler.OnEnter();
        // OnEnter may have led on to yet another status: what counts is the current one.
        if (m_CurrentStatusHandler.HasFlag(StatusFlags.GetBroadcast)) ScheduleGetBroadcast(PollSeconds);
        else UnScheduleGetBroadcast();
        if (m_CurrentStatusHandler.HasFlag(StatusFlags.GetBrawlInfo)) ScheduleGetBrawlInfo(PollSeconds);
        else UnScheduleGetBrawlInfo();
    }

    public void RecoverToStatus(ServerBrawlPlayerStatus status)
    {
        LogUtil.Instance?.Log("RecoverToStatus " + status);
        IsRecoveringStatus = true;
        ForwardToNextStatus(status);
        // The first regular request is sent only after five seconds. Until then the player would read that nobody is out yet.
        if (m_CurrentStatusHandler.HasFlag(StatusFlags.GetBroadcast)) App.GameHttpManager.BrawlBroadcast();
    }

    /// <summary>Called after login. Continues a brawl that is still running. Later calls do nothing. The promise never rejects.</summary>
    public Promise CheckInBrawl()
    {
        if (m_InitChecked) return PromiseUtil.Resolved();
        m_InitChecked = true;
        return new((resolve, _) => GameHttpManager.Insist(SendGetBrawlInfo).Then(_ =>
        {
            if (IsInBrawlOnServer) RecoverToStatus(Info.playerStatus);
            resolve();
        }, _ => resolve()));
    }

    public Promise<JsonMap> SendGetBrawlInfo() => App.GameHttpManager.BrawlGetInfo();

    /// <summary>
    /// Asks the server for the player's status and goes to it, unless the status has changed here meanwhile. Goes to it even if it's the current one,
    /// because what this status asked for has failed.
    /// </summary>
    void FollowServer()
    {
        var asking = m_CurrentStatusHandler;
        SendGetBrawlInfo().Then(_ =>
        {
            if (asking == m_CurrentStatusHandler) ForwardToNextStatus(Info.playerStatus);
        }, _ =>
        {
            if (asking == m_CurrentStatusHandler) AskIn(RetrySeconds, FollowServer);
        });
    }

    public void ScheduleForwardToNextStatus()
    {
        UnScheduleForwardToNextStatus();
        LogUtil.Instance?.Log("ScheduleForwardToNextStatus");
        long left = Info.statusEnd - App.TimeManager.HttpSerMilliTimeStamp;
        if (left <= 0) FetchNextStatus();
        else AskIn(left / 1000f + WindowGrace, FetchNextStatus);
    }

    public void UnScheduleForwardToNextStatus()
    {
        LogUtil.Instance?.Log("UnScheduleForwardToNextStatus");
        Stop(ref m_ForwardNextStatusTimer);
    }

    void AskIn(float seconds, Action ask)
    {
        UnScheduleForwardToNextStatus();
        m_ForwardNextStatusTimer = App.TimeManager.OnceRealTimer(seconds, () =>
        {
            m_ForwardNextStatusTimer = -1;
            ask();
        });
    }

    /// <summary>Asks the server once a second until the player's status, its time window or the room's status has changed.</summary>
    void FetchNextStatus()
    {
        var room = Info.roomStatus;
        var asking = m_CurrentStatusHandler;
        SendGetBrawlInfo().Then(_ =>
        {
            if (asking != m_CurrentStatusHandler) return;
            if (Info.roomStatus != room || m_StatusHandlerDict[Info.playerStatus] != asking || Info.statusStart != m_EnteredWindow)
                ForwardToNextStatus(Info.playerStatus);
            else AskIn(RetrySeconds, FetchNextStatus);
        }, _ =>
        {
            // A lost answer must not leave the player in a status that the server has long ended.
            if (asking == m_CurrentStatusHandler) AskIn(RetrySeconds, FetchNextStatus);
        });
    }

    public void ScheduleGetBrawlInfo(float delay)
    {
        UnScheduleGetBrawlInfo();
        m_GetBrawlInfoTimer = App.TimeManager.OnceRealTimer(delay, () => App.GameHttpManager.BrawlPollInfo().Finally(() =>
        {
            if (m_GetBrawlInfoTimer != -1) ScheduleGetBrawlInfo(delay);
        }));
    }

    public void UnScheduleGetBrawlInfo() => Stop(ref m_GetBrawlInfoTimer);

    public void ScheduleGetBroadcast(float delay)
    {
        if (m_GetBroadcastTimer != -1) return;
        m_GetBroadcastTimer = App.TimeManager.OnceRealTimer(delay, () => App.GameHttpManager.BrawlBroadcast().Finally(() =>
        {
            if (m_GetBroadcastTimer == -1) return;
            m_GetBroadcastTimer = -1;
            ScheduleGetBroadcast(delay);
        }));
    }

    public void UnScheduleGetBroadcast() => Stop(ref m_GetBroadcastTimer);

    static void Stop(ref int timer)
    {
        if (timer != -1) App.TimeManager.Remove(timer);
        timer = -1;
    }

    void OnApplicationRunningAfterSync(object?[] args)
    {
        var before = Info.playerStatus;
        if (!IsInBrawlStatus()) return;
        var paused = m_CurrentStatusHandler;
        paused.OnPause();
        void Resume()
        {
            if (paused != m_CurrentStatusHandler) return;   // the player has left, or another answer has brought a new status
            paused.OnResume();
            InvokeStateUpdateCallback(State.ResumeCurrent);
        }
        SendGetBrawlInfo().Then(_ =>
        {
            if (paused == m_CurrentStatusHandler && Info.playerStatus != before) RecoverToStatus(Info.playerStatus);
            else Resume();
        }, _ => Resume());
    }

    /// <summary>Called when a request of the current status has failed. Goes to the status in which the server sees the player.</summary>
    public void HandleHttpReject(Exception exception)
    {
        CurrentErrorCode = ServerError.Code(exception);
        if (CurrentErrorCode == ERROR_BRAWL_OPEN_LEVEL) return;
        if (CurrentErrorCode == ERROR_NOT_IN_BRAWL_ROOM)
        {
            ForwardToNextStatus(ServerBrawlPlayerStatus.None);
            return;
        }
        if (CurrentErrorCode is < ERROR_BRAWL_NOT_IN_MATCHING or > ERROR_BRAWL_PLAYER_NOT_IN_SELECT_BUFF)
            LogUtil.Instance?.Warn("unhandle error " + CurrentErrorCode);
        FollowServer();
    }
}
