// The statuses that show the choices before and between the rounds.
public sealed partial class BrawlView
{
    /// <summary>Shows a choice. Ends when its page has closed and the next state waits to be shown.</summary>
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

        /// <summary>
        /// Ends at once but closes the page later, so that the chosen gun is seen until the page that announces the round covers it.
        /// </summary>
        public override void WillExit(BrawlModel model)
        {
            End();
            PopCovered(BrawlPages.Choice);
        }
    }

    sealed class StatusSelectBuff : ChoiceStatus
    {
        /// <summary>Seconds in which the chosen buff flies into its list after the page has closed.</summary>
        const float FlyTime = 1.5f;

        public override void OnEnter(BrawlModel model)
        {
            Open(ChooseWPUIType.kChooseBuffer);
            m_BrawlView.ShowBroadcast();   // the reports are still hidden if the player had nothing to heal and no new skill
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

    /// <summary>Opens no page and ends at once, because in a brawl the player uses the props of his own set.</summary>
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

/// <summary>
/// What <see cref="BrawlChooseWPUI"/> shows. Each text is the end of a name by which guides can wait for the page, for example
/// "BrawlChooseWPUI_ChooseGun".
/// </summary>
public enum ChooseWPUIType
{
    [EnumStringValue("None")] kNone,
    [EnumStringValue("ChooseGun")] kChooseGun,
    [EnumStringValue("ChooseProp")] kChooseProp,
    [EnumStringValue("ChooseBuff")] kChooseBuffer,
    [EnumStringValue("AddWinHp")] kAddWinHp,
}
