public sealed partial class BrawlModel
{
    /// <summary>The steps that the model reports to its view. The view has a page or a fight for some of them.</summary>
    public enum State
    {
        None, StartJoin, ContinueJoin, JoinSuccess, JoinSuccessLoading, StartCancelJoin, CancelJoinSuccess, CancelJoinFailed, SelectGun, SelectGunDone,
        SelectProp, SelectPropDone, SelectBuff, SelectBuffDone, AddWinHp, AddWinHpDone, RoundStart, StartMatch, ContinueMatch, MatchSuccess, GetAiInfo,
        GetAiInfoSuccess, OthersFightPrepared, StartFight, StartFightFrom0, RecoverFightFrom0, ResumeFight, FightSettle, FightSettleSuccess, GetEndResult,
        GetEndResultSuccess, ForwardNext, ResumeCurrent, Error,
    }

    public enum Trigger
    {
        None, StartJoin, RetryJoin, ContinueJoin, JoinSuccess, StartCancelJoin, ContinueCancelJoin, CancelJoinSuccess, StartMatch, ContinueMatch,
        MatchSuccess, MatchTimeout, GetAiInfo, GetAiInfoSuccess, SelectGun, SelectGunDone, SelectProp, SelectPropDone, SelectBuff, SelectBuffDone,
        FightEnd, Error,
    }

    /// <summary>What the client asks the server for repeatedly during a status.</summary>
    [Flags]
    public enum StatusFlags { None, GetBrawlInfo, GetBroadcast }

    /// <summary>Handles one of the statuses that the server gives the player.</summary>
    public abstract class IStatus
    {
        const float TellAgain = 2;

        protected bool m_IsPaused;
        protected BrawlModel m_Model = null!;
        StatusFlags m_Flags;

        internal IStatus Of(BrawlModel model, StatusFlags flags)
        {
            (m_Model, m_Flags) = (model, flags);
            return this;
        }

        /// <summary>
        /// Calls <paramref name="then"/> when the request succeeds. The answer is ignored if the brawl was left or has another status by then.
        /// </summary>
        protected void Ask(Promise<JsonMap> request, Action then) => request.Then(_ =>
        {
            if (IsCurrent) then();
        }, e =>
        {
            if (IsCurrent) m_Model.OnRefused(e);
        });

        /// <summary>
        /// Does the same as <see cref="Ask"/> with something that the player has done or chosen. If the server can't take it now, for example because
        /// its disk is full, it's told again. Otherwise the player would have to fight the same round once more, or get a gun that he hasn't chosen.
        /// </summary>
        protected void Tell(Func<Promise<JsonMap>> request, Action then) => request().Then(_ =>
        {
            if (IsCurrent) then();
        }, e =>
        {
            if (!IsCurrent) return;
            if (ServerError.Code(e) is >= Codes.NotInRoom and <= Codes.NotChoosingBuff) m_Model.OnRefused(e);   // the status is over on the server
            else App.TimeManager.OnceTimer(TellAgain, () =>
            {
                if (IsCurrent) Tell(request, then);
            });
        });

        protected bool IsCurrent => m_Model.m_CurrentStatusHandler == this;

        public bool HasFlag(StatusFlags flag) => (m_Flags & flag) != 0;

        public abstract void OnEnter();
        public abstract void OnExit();

        /// <summary>Returns false when the status has no use for the trigger.</summary>
        public virtual bool HandleInput(Trigger trigger) => false;

        public virtual void OnPause() => m_IsPaused = true;
        public virtual void OnResume() => m_IsPaused = false;
    }
}
