// How the model follows the server from status to status.
public sealed partial class BrawlModel
{
    public const int ERROR_NOT_IN_BRAWL_ROOM = Codes.NotInRoom, ERROR_BRAWL_OPEN_LEVEL = Codes.LevelTooLow;
    public const int ERROR_BRAWL_NOT_IN_MATCHING = Codes.WrongStatus, ERROR_BRAWL_PLAYER_NOT_IN_MATCHING = Codes.PlayerNotMatching,
        ERROR_BRAWL_TARGET_NOT_AI = Codes.TargetNotMachine;
    public const int ERROR_BRAWL_PLAYER_NOT_IN_SELECT_PROPS = Codes.NotChoosingProps, ERROR_BRAWL_PLAYER_NOT_IN_SELECT_GUN = Codes.NotChoosingGun,
        ERROR_BRAWL_PLAYER_NOT_IN_SELECT_BUFF = Codes.NotChoosingBuff;

    const float PollSeconds = 5, RetrySeconds = 1;

    /// <summary>So much longer than the status lasts is waited before the server is asked for the next one.</summary>
    const float WindowGrace = 0.5f;

    /// <summary>Which window of the current status the model is in: any answer may have brought the next one already.</summary>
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
        // Entering may have led further on already: what counts is where that ended.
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
        // The first of the regular requests leaves only in five seconds, and until then the player would read that everybody is still in.
        if (m_CurrentStatusHandler.HasFlag(StatusFlags.GetBroadcast)) App.GameHttpManager.BrawlBroadcast();
    }

    /// <summary>Once after login: a brawl that is still on goes on. Never rejects.</summary>
    public Promise CheckInBrawl()
    {
        if (m_InitChecked) return PromiseUtil.Resolved();
        m_InitChecked = true;
        return new((resolve, _) => SendGetBrawlInfo().Then(_ =>
        {
            if (IsInBrawlOnServer) RecoverToStatus(Info.playerStatus);
            resolve();
        }, _ => resolve()));
    }

    public Promise<JsonMap> SendGetBrawlInfo() => App.GameHttpManager.BrawlGetInfo();

    /// <summary>Follows the server's view of the player, if he is still where he was when it was asked for.</summary>
    void FollowServer()
    {
        var asking = m_CurrentStatusHandler;
        SendGetBrawlInfo().Then(_ =>
        {
            if (asking == m_CurrentStatusHandler) ForwardToNextStatus(Info.playerStatus);
        }, _ =>
        {
            if (asking == m_CurrentStatusHandler) AskAgain();
        });
    }

    public void ScheduleForwardToNextStatus()
    {
        UnScheduleForwardToNextStatus();
        LogUtil.Instance?.Log("ScheduleForwardToNextStatus");
        long left = Info.statusEnd - App.TimeManager.HttpSerMilliTimeStamp;
        if (left <= 0) FetchNextStatus();
        else FetchNextStatusIn(left / 1000f + WindowGrace);
    }

    public void UnScheduleForwardToNextStatus()
    {
        LogUtil.Instance?.Log("UnScheduleForwardToNextStatus");
        Stop(ref m_ForwardNextStatusTimer);
    }

    void FetchNextStatusIn(float seconds) => m_ForwardNextStatusTimer = App.TimeManager.OnceRealTimer(seconds, () =>
    {
        m_ForwardNextStatusTimer = -1;
        FetchNextStatus();
    });

    /// <summary>Asks once a second until the server has moved on; a new window of the same status counts too.</summary>
    void FetchNextStatus()
    {
        var room = Info.roomStatus;
        var asking = m_CurrentStatusHandler;
        SendGetBrawlInfo().Then(_ =>
        {
            if (asking != m_CurrentStatusHandler) return;
            if (Info.roomStatus != room || m_StatusHandlerDict[Info.playerStatus] != asking || Info.statusStart != m_EnteredWindow)
                ForwardToNextStatus(Info.playerStatus);
            else AskAgain();
        }, _ =>
        {
            // A lost answer must not leave the player in a status that the server has long ended.
            if (asking == m_CurrentStatusHandler) AskAgain();
        });
    }

    void AskAgain()
    {
        UnScheduleForwardToNextStatus();
        LogUtil.Instance?.Log("Schedule FetchNextStatus");
        FetchNextStatusIn(RetrySeconds);
    }

    public void ScheduleGetBrawlInfo(float delay)
    {
        UnScheduleGetBrawlInfo();
        m_GetBrawlInfoTimer = App.TimeManager.OnceRealTimer(delay, () => SendGetBrawlInfo().Finally(() =>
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
            if (paused != m_CurrentStatusHandler) return;   // left, or led on by another answer
            paused.OnResume();
            InvokeStateUpdateCallback(State.ResumeCurrent);
        }
        SendGetBrawlInfo().Then(_ =>
        {
            if (paused == m_CurrentStatusHandler && Info.playerStatus != before) RecoverToStatus(Info.playerStatus);
            else Resume();
        }, _ => Resume());
    }

    /// <summary>The server refused a request of the current status: its own view of the player decides.</summary>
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
