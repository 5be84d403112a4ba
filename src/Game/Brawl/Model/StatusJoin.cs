using Stateless;

public sealed partial class BrawlModel
{
    /// <summary>
    /// Asks for a place in a room until the brawl begins, more often when the start is near. Leaves the room when the player cancels.
    /// </summary>
    sealed class StatusJoin : IStatus
    {
        const int CancelTries = 2;
        const float AskSoon = 1, AskLater = 3, AskAtOnce = 0.1f, CancelAgain = 2;

        readonly Hearing m_Hearing = new();
        State m_JoinState = State.None;
        StateMachine<State, Trigger> m_JoinMachine = null!;
        int m_JoinTimer = -1, m_CancelJoinCount = CancelTries;

        /// <summary>Whether the server has given the player a place in a room.</summary>
        bool m_HasPlace;

        public override void OnEnter()
        {
            m_JoinState = State.None;
            m_HasPlace = m_Model.Info.roomStatus == ServerBrawlRoomStatus.Creating;   // from before a restart or a refused request
            m_JoinMachine = CreateMachine();
            SafeFireJoinTrigger(Trigger.StartJoin);
            m_Model.ResetKillsList();
            App.ModelManager.GetModel<BattleRewardModel>().IsBrawlUnseen = true;
            m_Hearing.Hear("Battle:CancelMatch", OnClickCancelMatch);
        }

        public override void OnExit()
        {
            StopTimer();
            m_Hearing.End();
        }

        public override bool HandleInput(Trigger trigger)
        {
            if (trigger is not (Trigger.StartJoin or Trigger.StartCancelJoin)) return false;
            SafeFireJoinTrigger(trigger);
            return true;
        }

        public override void OnPause() => StopTimer();

        public override void OnResume() =>
            After(AskAtOnce, m_JoinState == State.StartCancelJoin ? Trigger.ContinueCancelJoin : Trigger.ContinueJoin);

        StateMachine<State, Trigger> CreateMachine()
        {
            var fsm = new StateMachine<State, Trigger>(() => m_JoinState, state => m_JoinState = state);
            fsm.Configure(State.None).Permit(Trigger.StartJoin, State.StartJoin);
            fsm.Configure(State.StartJoin).OnEntry(OnEntry_StartJoin)
                .Permit(Trigger.ContinueJoin, State.ContinueJoin).Permit(Trigger.StartCancelJoin, State.StartCancelJoin);
            fsm.Configure(State.ContinueJoin).OnEntry(() => App.GameHttpManager.BrawlDoJoin().Then(_ => OnJoinAnswer(), OnJoinRefused))
                .PermitReentry(Trigger.ContinueJoin).Permit(Trigger.JoinSuccess, State.JoinSuccess)
                .Permit(Trigger.StartCancelJoin, State.StartCancelJoin).Permit(Trigger.Error, State.Error);
            fsm.Configure(State.JoinSuccess).OnEntry(OnEntry_JoinSuccess).Permit(Trigger.StartJoin, State.StartJoin);
            fsm.Configure(State.StartCancelJoin).OnEntry(OnEntry_StartCancelJoin)
                .PermitReentry(Trigger.ContinueCancelJoin).Permit(Trigger.JoinSuccess, State.JoinSuccess)
                .Permit(Trigger.ContinueJoin, State.ContinueJoin).Permit(Trigger.Error, State.Error);
            fsm.Configure(State.Error).OnEntry(Report)
                .Permit(Trigger.StartJoin, State.StartJoin).Permit(Trigger.StartCancelJoin, State.StartCancelJoin);
            return fsm;
        }

        void Report() => m_Model.InvokeStateUpdateCallback(m_JoinState);

        void SafeFireJoinTrigger(Trigger trigger)
        {
            if (m_JoinMachine.CanFire(trigger)) m_JoinMachine.Fire(trigger);
            else LogUtil.Instance?.Warn($"can not fire {trigger} when state is {m_JoinState}");
        }

        void OnEntry_StartJoin()
        {
            m_CancelJoinCount = CancelTries;
            Report();
            SafeFireJoinTrigger(Trigger.ContinueJoin);
        }

        void OnEntry_JoinSuccess()
        {
            Report();
            m_Model.ForwardToNextStatus(m_Model.Info.playerStatus);
        }

        void OnEntry_StartCancelJoin()
        {
            Report();
            StopTimer();
            App.GameHttpManager.BrawlDoJoinCancel().Then(_ => OnStillInRoom(), OnCancelRefused);
        }

        void OnJoinAnswer()
        {
            if (!IsCurrent) return;
            var info = m_Model.Info;
            if (!m_Model.IsInBrawlStatus())
            {
                ScheduleContinueJoinTimer(AskAtOnce);
                return;
            }
            m_HasPlace = true;
            Report();
            if (info.playerStatus != ServerBrawlPlayerStatus.Joining)
            {
                SafeFireJoinTrigger(Trigger.JoinSuccess);
                return;
            }
            if (m_JoinState == State.StartCancelJoin) return;   // another request to join would undo the cancelling
            bool isNear = (float)info.memberCnt / info.memberMax >= 0.8f || info.startTime - App.TimeManager.HttpSerMilliTimeStamp <= 2999;
            ScheduleContinueJoinTimer(isNear ? AskSoon : AskLater);
        }

        void OnJoinRefused(Exception exception)
        {
            if (!IsCurrent) return;
            if (!m_HasPlace)
            {
                OnCancelRefused(exception);   // there is nothing to wait for
                return;
            }
            m_Model.HandleHttpReject(exception);
            SafeFireJoinTrigger(Trigger.Error);
        }

        /// <summary>
        /// Called for a normal answer to the request to leave the room. It means that it's too late to leave. If the player has left, the server
        /// answers with an error instead.
        /// </summary>
        void OnStillInRoom()
        {
            if (!IsCurrent) return;
            StopTimer();
            if (--m_CancelJoinCount > 0) ScheduleCancelJoinTimer(CancelAgain);
            else SafeFireJoinTrigger(Trigger.ContinueJoin);
        }

        /// <summary>
        /// Called when the request to leave the room gets an error, which means that the player is out of the room, or no answer. He leaves in both
        /// cases; the next join may lead back to his place.
        /// </summary>
        void OnCancelRefused(Exception exception)
        {
            if (!IsCurrent) return;
            m_Model.HandleHttpReject(exception);
            if (IsCurrent) m_Model.ForwardToNextStatus(ServerBrawlPlayerStatus.None);
            SafeFireJoinTrigger(Trigger.Error);
            m_Model.InvokeStateUpdateCallback(State.CancelJoinSuccess);
        }

        void OnClickCancelMatch(object?[] args) => m_Model.m_CurrentStatusHandler.HandleInput(Trigger.StartCancelJoin);

        void ScheduleContinueJoinTimer(float delay) => After(delay, Trigger.ContinueJoin);

        void ScheduleCancelJoinTimer(float delay) => After(delay, Trigger.ContinueCancelJoin);

        void After(float seconds, Trigger trigger)
        {
            StopTimer();
            m_JoinTimer = App.TimeManager.OnceTimer(seconds, () =>
            {
                m_JoinTimer = -1;
                SafeFireJoinTrigger(trigger);
            });
        }

        void StopTimer() => Stop(ref m_JoinTimer);
    }
}
