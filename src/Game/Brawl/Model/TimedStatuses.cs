// Statuses that end after a time set by the server.
public sealed partial class BrawlModel
{
    abstract class TimedStatus : IStatus
    {
        public override void OnEnter() => m_Model.ScheduleForwardToNextStatus();

        public override void OnExit() { }

        public override void OnPause() => m_Model.UnScheduleForwardToNextStatus();

        public override void OnResume() => m_Model.ScheduleForwardToNextStatus();
    }

    /// <summary>The room is full, and the fight is being loaded.</summary>
    sealed class StatusJoinSuccess : TimedStatus
    {
        public override void OnEnter()
        {
            m_Model.DropBroadcast();
            m_Model.JionSuccessTime = App.TimeManager.HttpLocalMilliTimeStamp;
            base.OnEnter();
        }
    }

    sealed class StatusFightResult : TimedStatus
    {
        public override void OnExit()
        {
            m_Model.CurrentBattleResult = BattleResultType.None;
            App.GameHttpManager.BrawlBroadcast();
        }
    }

    /// <summary>A status with a page of its own, which closes when the status ends.</summary>
    abstract class PageStatus(State begin, State end) : TimedStatus
    {
        public override void OnEnter()
        {
            m_Model.InvokeStateUpdateCallback(begin);
            base.OnEnter();
        }

        public override void OnExit()
        {
            m_Model.InvokeStateUpdateCallback(end);
            m_Model.UnScheduleForwardToNextStatus();
        }
    }

    sealed class StatusAddWinHp() : PageStatus(State.AddWinHp, State.AddWinHpDone);

    /// <summary>The player picks one of the server's offers. If he doesn't pick in time, the server does.</summary>
    abstract class ChoiceStatus(State begin, State end, Trigger input) : PageStatus(begin, end)
    {
        protected abstract Promise<JsonMap> Send();

        public override bool HandleInput(Trigger trigger)
        {
            if (trigger != input) return false;
            m_Model.UnScheduleForwardToNextStatus();
            Tell(Send, () => m_Model.ForwardToNextStatus(m_Model.Info.playerStatus));
            return true;
        }
    }

    sealed class StatusSelectGun() : ChoiceStatus(State.SelectGun, State.SelectGunDone, Trigger.SelectGun)
    {
        protected override Promise<JsonMap> Send() => App.GameHttpManager.BrawlSelectGun(m_Model.m_SelectGunIndex);
    }

    sealed class StatusSelectProp() : ChoiceStatus(State.SelectProp, State.SelectPropDone, Trigger.SelectProp)
    {
        protected override Promise<JsonMap> Send() => App.GameHttpManager.BrawlSelectProp(m_Model.m_SelectPropIndex);
    }

    sealed class StatusSelectBuff() : ChoiceStatus(State.SelectBuff, State.SelectBuffDone, Trigger.SelectBuff)
    {
        protected override Promise<JsonMap> Send() => App.GameHttpManager.BrawlSelectBuff(m_Model.m_SelectBuffIndex);
    }

    void OnRefused(Exception exception)
    {
        HandleHttpReject(exception);
        InvokeStateUpdateCallback(State.Error);
    }

    void DropBroadcast()
    {
        if (GetBroadcastInfo.ServerInfo is { } broadcast) broadcast.fightReportList = null!;
    }
}
