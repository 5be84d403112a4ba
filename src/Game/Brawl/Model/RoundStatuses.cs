using QoCore;

// The statuses before, during and after the rounds of a brawl.
public sealed partial class BrawlModel
{
    sealed class StatusNone : IStatus
    {
        public override void OnEnter()
        {
            m_Model.Clear();
            m_Model.Info.roomStatus = ServerBrawlRoomStatus.None;
            m_Model.InvokeStateUpdateCallback(State.None);
        }

        public override void OnExit() { }

        public override bool HandleInput(Trigger trigger)
        {
            if (trigger != Trigger.StartJoin) return false;
            m_Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Joining);
            return true;
        }
    }

    /// <summary>
    /// After a restart the brawl goes on while the player is still in the lobby. There he can't press anything until the fight comes, because he could
    /// begin a duel meanwhile.
    /// </summary>
    static HttpPriority Priority => WorldRoot.Instance.OrNull()?.FightWorld == null ? HttpPriority.High : HttpPriority.Unmasked;

    /// <summary>Asks the server for the round's opponent until there is one.</summary>
    sealed class StatusMatch : IStatus
    {
        const float AskAgain = 2, AskAtOnce = 0.1f;

        int m_ContinueMatchTimer = -1;

        public override void OnEnter()
        {
            App.ModelManager.GetModel<FightAiModel>().ClearData();   // after a restart it may still know the opponent of an earlier fight
            m_Model.InvokeStateUpdateCallback(State.RoundStart);
            m_Model.InvokeStateUpdateCallback(State.StartMatch);
            DoMatch();
        }

        public override void OnExit() { }

        public override void OnPause() => Stop(ref m_ContinueMatchTimer);

        public override void OnResume() => DoMatchIn(AskAtOnce);

        void DoMatch() => Ask(App.GameHttpManager.BrawlDoMatch(Priority), () =>
        {
            switch (m_Model.GetFightMatchInfo.ServerInfo.matchStatus)
            {
                case ServerFightMatchInfo.Status.Success or ServerFightMatchInfo.Status.Timeout: m_Model.ForwardToNextStatus(ServerBrawlPlayerStatus.MatchSuccess); break;
                case ServerFightMatchInfo.Status.Matching: DoMatchIn(AskAgain); break;
                default: m_Model.ForwardToNextStatus(m_Model.Info.playerStatus); break;
            }
        });

        void DoMatchIn(float seconds)
        {
            Stop(ref m_ContinueMatchTimer);
            m_ContinueMatchTimer = App.TimeManager.OnceTimer(seconds, () =>
            {
                m_ContinueMatchTimer = -1;
                if (IsCurrent) DoMatch();
            });
        }
    }

    sealed class StatusMatchSuccess : IStatus
    {
        public override void OnEnter() => m_Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Fighting);

        public override void OnExit() { }
    }

    sealed class StatusFighting : IStatus
    {
        const float AskAgain = 1;

        /// <summary>
        /// The player's health and deeds at the end of a fight that ended while this status was paused. They are sent when the status resumes or
        /// ends.
        /// </summary>
        (int Hp, JsonMap Deeds)? m_EndWhilePaused;

        /// <summary>Whether the server has been told the deeds. They mustn't count twice.</summary>
        bool m_HasTold;

        public override void OnEnter()
        {
            m_IsPaused = m_HasTold = false;
            m_EndWhilePaused = null;
            Ask(App.GameHttpManager.BrawlDoMatch(Priority), Begin);
            m_Model.ScheduleForwardToNextStatus();
        }

        public override void OnExit()
        {
            m_Model.UnScheduleForwardToNextStatus();
            m_Model.UnScheduleGetBrawlInfo();
            if (m_HasTold || m_Model.Info.playerStatus == ServerBrawlPlayerStatus.Fighting) return;
            // The server has ended the round while the player was away. What he did still counts for tasks.
            var (hp, deeds) = m_EndWhilePaused ?? SumUp();
            if (deeds.Count > 0) App.GameHttpManager.BrawlGetInfo(hp, deeds);
        }

        void Begin()
        {
            if (!m_Model.IsAiFight()) ReportOpponent();
            else if (m_Model.GetFightAiInfo.ServerInfo != null) m_Model.InvokeStateUpdateCallback(State.StartFight);
            else
            {
                m_Model.InvokeStateUpdateCallback(State.GetAiInfo);
                SetOpponent("", -1, 0);
                Ask(App.GameHttpManager.BrawlStartFightWithAI(Priority), () =>
                {
                    var opponent = m_Model.GetFightAiInfo.ServerInfo!;
                    SetOpponent(opponent.nickName, opponent.avatar, opponent.prestigeStar);
                    ReportOpponent();
                });
            }
        }

        void SetOpponent(string? name, int avatar, int stars) => m_Model.GetFightMatchInfo.SetOpponent(name, avatar, stars);

        void ReportOpponent()
        {
            m_Model.InvokeStateUpdateCallback(State.MatchSuccess);
            m_Model.InvokeStateUpdateCallback(State.StartFight);
        }

        static BattleModel? Battle => WorldRoot.Instance.OrNull()?.FightWorld?.BattleModel;

        /// <summary>The player's health and deeds in the current fight. There are no deeds before the fight has players.</summary>
        static (int Hp, JsonMap Deeds) SumUp() =>
            Battle is { } battle ? (battle.GetPlayer(battle.SelfUserId)?.elem.health.cur ?? 0, BattleStateSystemResult.SumUp(battle)) : (0, []);

        public override bool HandleInput(Trigger trigger)
        {
            if (trigger != Trigger.FightEnd) return false;
            if (Battle is { } battle && m_Model.IsAiFight()) m_Model.RememberGun(battle);
            var (hp, deeds) = SumUp();
            if (m_IsPaused) m_EndWhilePaused = (hp, deeds);
            else EndRound(hp, deeds);
            return true;
        }

        public override void OnResume()
        {
            base.OnResume();
            if (IsCurrent && m_EndWhilePaused is var (hp, deeds)) EndRound(hp, deeds);
            m_EndWhilePaused = null;
        }

        void EndRound(int hp, JsonMap deeds)
        {
            if (m_Model.IsAiFight()) EndAiRound(hp, deeds);
            else AskPvpResult(hp, deeds);
        }

        void EndAiRound(int hp, JsonMap deeds)
        {
            m_HasTold = true;
            Tell(() => App.GameHttpManager.BrawlEndFightWithAI(m_Model.CurrentBattleResult, hp, [], deeds), () =>
            {
                var next = m_Model.Info.playerStatus;
                if (next == ServerBrawlPlayerStatus.FightResult) CountVictory();
                if (next is ServerBrawlPlayerStatus.FightResult or ServerBrawlPlayerStatus.Ended) Settle(next);
            });
        }

        /// <summary>
        /// Asks the game server for the round's result until it has one. The fight server tells it who has won, and this request how much health the
        /// player has left.
        /// </summary>
        void AskPvpResult(int hp, JsonMap deeds)
        {
            m_HasTold = true;
            Ask(App.GameHttpManager.BrawlGetInfo(hp, deeds), () => TakePvpResult(hp));
        }

        void TakePvpResult(int hp)
        {
            if (m_Model.Info.playerStatus == ServerBrawlPlayerStatus.Fighting)
            {
                App.TimeManager.OnceTimer(AskAgain, () =>
                {
                    if (IsCurrent) AskPvpResult(hp, []);
                });
                return;
            }
            CountVictory();
            Settle(m_Model.Info.playerStatus);
        }

        void CountVictory()
        {
            if (m_Model.CurrentBattleResult == BattleResultType.Win)
                m_Model.AddKillOne(m_Model.GetFightMatchInfo.ServerInfo.targetUid, m_Model.IsAiFight());
        }

        void Settle(ServerBrawlPlayerStatus next)
        {
            m_Model.InvokeStateUpdateCallback(State.FightSettleSuccess);
            m_Model.ForwardToNextStatus(next);
        }
    }

    /// <summary>The brawl is over for the player. Fetches the rewards and the ranking.</summary>
    sealed class StatusEnded : IStatus
    {
        int m_ToGetInfoCount;

        public override void OnEnter()
        {
            m_Model.UnScheduleForwardToNextStatus();
            m_Model.UnScheduleGetBrawlInfo();
            m_Model.InvokeStateUpdateCallback(State.GetEndResult);
            m_Model.DropBroadcast();
            m_ToGetInfoCount = 2;
            string brawlId = m_Model.Info.brawlId;
            App.GameHttpManager.BrawlAfterFight().Then(_ =>
            {
                App.EventManager.Fire("Brawl:BrawlRewardGain", brawlId);
                CheckComplete();
            }, m_Model.HandleHttpReject);
            App.GameHttpManager.BrawlPvpRank().Then(_ => CheckComplete(), m_Model.HandleHttpReject);
        }

        void CheckComplete()
        {
            if (--m_ToGetInfoCount < 1 && m_Model.m_CurrentStatusHandler == this) m_Model.InvokeStateUpdateCallback(State.GetEndResultSuccess);
        }

        public override void OnExit() { }

        public override bool HandleInput(Trigger trigger)
        {
            if (trigger != Trigger.StartJoin) return false;
            m_Model.ForwardToNextStatus(ServerBrawlPlayerStatus.Joining);
            return true;
        }
    }
}
