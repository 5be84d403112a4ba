using QoCore.Dc;

// The statuses that show the way into a brawl, through its rounds and out.
public sealed partial class BrawlView
{
    const float PageTime = 2;

    /// <summary>There is no brawl. The view never enters this status: reporting it only ends the current one.</summary>
    sealed class StatusNone : IStatus
    {
        public override void OnEnter(BrawlModel model) { }
    }

    sealed class StatusJoinSuccess : IStatus
    {
        const float LobbyPageTime = 1;

        public override void OnEnter(BrawlModel model)
        {
            m_BrawlView.m_IsBroadcastAdded = false;
            // After a restart the lobby isn't covered, and the player could begin a duel. On the title page no timer would free the lock.
            if (WorldRoot.Instance.Alive()) TouchLock.TakeFor(LobbyPageTime);
            After(LobbyPageTime, () =>
            {
                // After a restart the brawl may be reported late, when the player is already in another fight. Or the computer has slept until it was
                // over, and the lobby tells how it ended.
                if (WorldRoot.Instance.FightWorld is { BattleType: not BattleType.kBrawl } || model is { IsRecoveringStatus: true, IsInBrawlOnServer: false })
                {
                    model.Quit();
                    return;
                }
                FightWorld fight = new(BattleType.kBrawl, BattleEnteranceType.MainUI);
                WorldRoot.Instance.FightWorld = fight;
                fight.Begin();
            });
        }

        public override void OnModelStateUpdate(BrawlModel.State state, BrawlModel model)
        {
            if (state != BrawlModel.State.JoinSuccessLoading) return;
            if (model.GetBrawlInfo.ServerInfo.playerStatus == ServerBrawlPlayerStatus.JoinSuccess) ShowThenEnd(BrawlPages.Start, PageTime);
            else End();
        }
    }

    sealed class StatusCancelJoinSuccess : IStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            App.EventManager.Fire("Main:CancelMatch");
            End();
        }
    }

    sealed class StatusRoundStart : IStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            ShowThenEnd(BrawlPages.RoundStart, PageTime);
            if (App.GameUIManager.isUIShow(BrawlPages.Matching)) PopCovered(BrawlPages.Matching);   // there was no opponent in the last round
            BattleView?.HandleViewAction(new BattleViewActionBrawlSubTransparentWP());
            m_BrawlView.ShowBroadcast();
        }

        public override void OnRecoverTo(BrawlModel model) => End();
    }

    sealed class StatusStartMatch : IStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            App.DCModel.CreateAndSend<BrawlMatchStageStartDCData>();
            App.DCModel.CreateDcData<BrawlMatchStageEndDCData>().startMatchTime = App.TimeManager.HttpLocalMilliTimeStamp;
            App.BattleTipsHelper.EnterMatching(BattleType.kBrawl);
            Push(BrawlPages.Matching);
            m_BrawlView.ShowBroadcast();   // after a restart no other page has shown it
        }

        public override void OnModelStateUpdate(BrawlModel.State state, BrawlModel model)
        {
            if (state != BrawlModel.State.MatchSuccess) return;
            BattleView?.HandleViewAction(new BattleViewActionBrawlHideWP());
            App.DCModel.Send<BrawlMatchStageEndDCData>();
        }

        public override void WillExit(BrawlModel model) => End();
    }

    sealed class StatusStartFight : IStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            Begin(new BattleStateSystemBrawlMatching());
            App.EventManager.Fire("Brawl:HideBroadcast");
        }

        public override void OnRecoverTo(BrawlModel model) =>
            Begin(App.ModelManager.GetModel<FightModel>().LoadFromLocal(model.GetFightMatchInfo.ServerInfo.playId) ? new BattleStateSystemBrawlMatchingRecover()
                : new BattleStateSystemBrawlMatching());

        static void Begin(IMiddleSystem matching)
        {
            if (WorldRoot.Instance.FightWorld is not { } fight) return;
            fight.ReplaceStateSystem(FightStatus.kMatching, matching);
            fight.FightStatus = FightStatus.kMatching;
        }

        public override void OnModelStateUpdate(BrawlModel.State state, BrawlModel model)
        {
            if (state == BrawlModel.State.ResumeCurrent) App.EventManager.Fire("Brawl:ModelStateUpdate", BrawlModel.State.ResumeFight);
            else if (state == BrawlModel.State.OthersFightPrepared) PopCovered(SearchPage);
        }

        public override void WillExit(BrawlModel model) => End();
    }

    sealed class StatusFightSettle : IStatus
    {
        /// <summary>Seconds from the player's death until the page says that he has lost. By then the winner has begun to dance.</summary>
        const float UntilLost = 3.2f;

        /// <summary>Closes the page. Null until the page has been open for long enough.</summary>
        Action? m_Close;

        public override void OnEnter(BrawlModel model)
        {
            var result = model.CurrentBattleResult;
            float before = result switch
            {
                _ when BattleView is { HasMissedEnd: true } => 0,
                _ when BattleView is { IsRoundOverTime: true } => BattleWorldView.TimeUpPageDelay,
                BattleResultType.Win => BattleWorldView.WinPageDelay,
                BattleResultType.Lose when BattleView is { } view => MathF.Max(0, UntilLost - view.SinceRoundEnd),
                _ => 0,
            };
            After(before, () => Tell(result, model));
        }

        void Tell(BattleResultType result, BrawlModel model)
        {
            var (page, sound) = result switch
            {
                BattleResultType.Draw => (BrawlPages.Draw, "duel_timeout.ogg"),
                BattleResultType.Win => (BrawlPages.Win, "duel_win.ogg"),
                BattleResultType.Lose => (BrawlPages.Lose, "duel_lose.ogg"),
                _ => (BrawlPages.Win, null),
            };
            BattleView?.ClearDrone();
            WantHeads(model);
            App.AudioPlayer.PauseMusic();
            if (sound != null) App.AudioPlayer.PlaySound(sound, "");
            var opened = App.GameUIManager.PushPage(page);
            if (BattleView is { HasMissedEnd: true } missed) opened.Finally(() =>
            {
                missed.Brighten();
                App.GameUIManager.ShowToast(App.LocalizeManager.GetText("brawl_round_missed"));
            });
            opened.Finally(() => After(PageTime, () =>
            {
                m_Close = () =>
                {
                    if (result == BattleResultType.Win) BattleView?.EnableBlur(true);
                    if (model.IsInBrawlStatus()) App.AudioPlayer.ResumeMusic();
                    End();
                    PopCovered(page);
                };
                if (m_BrawlView.m_IsNextStateDirty) WillExit(model);
            }));
        }

        /// <summary>Closes the page only when the next state is reported, because the server decides how long a result lasts.</summary>
        public override void WillExit(BrawlModel model)
        {
            var close = m_Close;
            m_Close = null;
            close?.Invoke();
        }

        public override void OnExit(BrawlModel model)
        {
            base.OnExit(model);
            m_Close = null;
        }
    }

    sealed class StatusResult : IStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            StopRound();
            m_BrawlView.HideBroadcast();
            if (model.GetSelfRank() <= 1)
            {
                Push(BrawlPages.Champion);
                App.DCModel.CreateAndSend<BrawlResultChampionDCData>();
                return;
            }
            BattleView?.GameOverClear();
            App.GameUIManager.PushPage(BrawlPages.Result).Finally(LeaveStreet);
            App.DCModel.CreateAndSend<BrawlResultLoseDCData>();
        }

        /// <summary>Stops a fight that still runs. This happens when the player was away and the server has ended the round.</summary>
        static void StopRound()
        {
            if (WorldRoot.Instance.FightWorld is not { FightStatus: not FightStatus.kFightDeath } fight) return;
            fight.Stop();
            fight.BattleView.LayDown();
            if (App.GameUIManager.isUIShow(SearchPage)) PopCovered(SearchPage);
        }

        /// <summary>
        /// Removes the opponent and blurs the street. Called only when the ranking covers the street, because the opponent cheers until then. The screen
        /// may still be dark if the player has missed the end.
        /// </summary>
        static void LeaveStreet()
        {
            if (BattleView is not { } view || !view.TargetLayer.Alive()) return;   // the street has gone: the game relaunches or closes
            view.TargetLayer.ForeachTargetView(view.RemoveElementView);
            view.EnableBlur(true);
            view.Brighten();
        }

        public override void WillExit(BrawlModel model) => End();
    }
}
