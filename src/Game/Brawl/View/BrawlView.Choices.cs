// What the player picks between two rounds.
public sealed partial class BrawlView
{
    /// <summary>Over when the next state waits and the page has closed.</summary>
    abstract class ChoiceStatus : IStatus
    {
        readonly Hearing m_Hearing = new();
        protected bool m_ForwardNext, m_HideWPUIDone;

        public override void OnEnter(BrawlModel model)
        {
            m_Hearing.Hear("Brawl:HideChooseWpUIDone", HideWPUIDone);
            WantHeads(model);
            Check();
        }

        public override void WillExit(BrawlModel model)
        {
            if (m_IsExiting) return;
            m_IsExiting = m_ForwardNext = true;
            Check();
        }

        protected virtual void HideWPUIDone(object?[] args)
        {
            m_HideWPUIDone = true;
            Check();
        }

        protected void Check()
        {
            if (m_ForwardNext && m_HideWPUIDone) End();
        }

        public override void OnExit(BrawlModel model)
        {
            base.OnExit(model);
            m_Hearing.End();
        }

        protected void Open(ChooseWPUIType type)
        {
            m_ForwardNext = m_HideWPUIDone = false;
            Push(BrawlPages.Choice, (int)type);
        }
    }

    sealed class StatusSelectGun : ChoiceStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            Open(ChooseWPUIType.kChooseGun);
            base.OnEnter(model);
        }

        /// <summary>The chosen one is seen until the round's page has come in over it.</summary>
        public override void WillExit(BrawlModel model)
        {
            End();
            PopCovered(BrawlPages.Choice);
        }
    }

    sealed class StatusSelectBuff : ChoiceStatus
    {
        /// <summary>The chosen buff flies into the list meanwhile.</summary>
        const float FlyTime = 1.5f;

        public override void OnEnter(BrawlModel model)
        {
            Open(ChooseWPUIType.kChooseBuffer);
            m_BrawlView.ShowBroadcast();   // after a round without a scratch or a new skill nothing else has shown it
            base.OnEnter(model);
        }

        protected override void HideWPUIDone(object?[] args)
        {
            App.TimeManager.OnceTimer(FlyTime, () =>
            {
                m_HideWPUIDone = true;
                if (m_BrawlView.m_CurrentStatusHandler == this) Check();
            });
        }
    }

    /// <summary>Props have no page of their own here: the server's pick counts.</summary>
    sealed class StatusSelectProp : ChoiceStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            m_ForwardNext = m_HideWPUIDone = true;
            base.OnEnter(model);
        }
    }

    sealed class StatusAddWinHp : IStatus
    {
        public override void OnEnter(BrawlModel model)
        {
            Push(BrawlPages.Choice, (int)ChooseWPUIType.kAddWinHp);
            m_BrawlView.ShowBroadcast();
        }

        public override void OnModelStateUpdate(BrawlModel.State state, BrawlModel model)
        {
            if (state != BrawlModel.State.AddWinHpDone || m_IsExiting) return;
            m_IsExiting = true;
            PopThen(BrawlPages.Choice, End);
        }
    }
}

/// <summary>What the page between two rounds is for. Guides know it by the text.</summary>
public enum ChooseWPUIType
{
    [EnumStringValue("None")] kNone,
    [EnumStringValue("ChooseGun")] kChooseGun,
    [EnumStringValue("ChooseProp")] kChooseProp,
    [EnumStringValue("ChooseBuff")] kChooseBuffer,
    [EnumStringValue("AddWinHp")] kAddWinHp,
}
