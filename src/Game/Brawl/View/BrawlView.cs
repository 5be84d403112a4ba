/// <summary>
/// Turns what the brawl model reports into pages and fights. Showing a state may take some time: reports that come meanwhile wait, and only the last
/// one counts. Some states need others that are shown before them. After a restart the view therefore loads the fight first, and then shows the
/// current state.
/// </summary>
public sealed partial class BrawlView : HashObject
{
    /// <summary>Shows one of the states that the model reports.</summary>
    public abstract class IStatus
    {
        /// <summary>
        /// Frames until a covered page is closed. By then the next page has been requested, so the closing waits until that page is open.
        /// </summary>
        const int FramesToNextPage = 3;

        protected bool m_IsExiting;
        protected BrawlView m_BrawlView = null!;
        BrawlModel.State[] m_PreStateList = [];

        public bool IsStateExecuted { get; set; }

        internal IStatus Of(BrawlView view, params BrawlModel.State[] before)
        {
            (m_BrawlView, m_PreStateList) = (view, before);
            return this;
        }

        public virtual void OnModelStateUpdate(BrawlModel.State state, BrawlModel model) { }

        public abstract void OnEnter(BrawlModel model);

        /// <summary>Called when the next state waits to be shown. A status that doesn't override this ends by itself.</summary>
        public virtual void WillExit(BrawlModel model) { }

        public virtual void OnExit(BrawlModel model) => m_IsExiting = false;

        public virtual void OnRecoverTo(BrawlModel model) => OnEnter(model);

        public BrawlModel.State[] GetPreStateList() => m_PreStateList;

        /// <summary>False once the player has left the brawl or another status has begun. Pages of this status may still be closing then.</summary>
        protected bool IsCurrent => m_BrawlView.m_CurrentStatusHandler == this;

        protected void End()
        {
            if (IsCurrent) m_BrawlView.ExitState(this);
        }

        protected void After(float seconds, Action action) => App.TimeManager.OnceTimer(seconds, () =>
        {
            if (IsCurrent) action();
        });

        /// <summary>Closes the page, then calls <paramref name="then"/>, even if the page couldn't be closed.</summary>
        protected void PopThen(string page, Action then) => App.GameUIManager.PopPage(page).Finally(then);

        /// <summary>Closes the page after the next one has opened over it, so that the bare background isn't seen between them.</summary>
        protected static void PopCovered(string page) => App.TimeManager.OnceFrame(FramesToNextPage, () => App.GameUIManager.PopPage(page));

        /// <summary>
        /// Shows the page, and ends the status some seconds after it has opened. Before a fight the page stays open, because the fight loads behind
        /// it.
        /// </summary>
        protected void ShowThenEnd(string page, float seconds) =>
            App.GameUIManager.PushPage(page).Finally(() => After(seconds, () =>
            {
                bool isCoveredLater = m_BrawlView is { m_IsNextStateDirty: true, m_NextState: BrawlModel.State.StartFight };
                End();
                if (!isCoveredLater) PopCovered(page);
            }));

        protected static void Push(string page, params object?[] param) => App.GameUIManager.PushPage(page, param);

        /// <summary>Loads the portraits of all players early, because the next pages show them.</summary>
        protected static void WantHeads(BrawlModel model)
        {
            var info = model.GetBrawlInfo.ServerInfo;
            ImageExtensions.WantHeads([App.GameDataManager.GetInfo<UserInfo>().ServerInfo.avatar, .. info.memberAvatars ?? [], .. info.outAvatars ?? []]);
        }

        /// <summary>The page that covers the street while the next fight is prepared.</summary>
        protected static string SearchPage => App.GameUIManager.isUIShow(BrawlPages.Matching) ? BrawlPages.Matching : BrawlPages.RoundStart;

        protected static BattleWorldView? BattleView => WorldRoot.Instance.FightWorld?.BattleView;
    }

    readonly Dictionary<BrawlModel.State, IStatus> m_StatusHandlerDict;
    IStatus? m_CurrentStatusHandler;
    BrawlModel.State m_CurrentState, m_NextState;
    bool m_IsNextStateDirty, m_IsBroadcastAdded;

    public BrawlView()
    {
        const BrawlModel.State joined = BrawlModel.State.JoinSuccess, round = BrawlModel.State.RoundStart;
        m_StatusHandlerDict = new()
        {
            [BrawlModel.State.None] = new StatusNone().Of(this),
            [joined] = new StatusJoinSuccess().Of(this),
            [BrawlModel.State.CancelJoinSuccess] = new StatusCancelJoinSuccess().Of(this),
            [round] = new StatusRoundStart().Of(this, joined),
            [BrawlModel.State.SelectGun] = new StatusSelectGun().Of(this, joined),
            [BrawlModel.State.SelectProp] = new StatusSelectProp().Of(this, joined),
            [BrawlModel.State.SelectBuff] = new StatusSelectBuff().Of(this, joined),
            [BrawlModel.State.StartMatch] = new StatusStartMatch().Of(this, joined, round),
            [BrawlModel.State.StartFight] = new StatusStartFight().Of(this, joined, round),
            [BrawlModel.State.AddWinHp] = new StatusAddWinHp().Of(this, joined),
            [BrawlModel.State.FightSettleSuccess] = new StatusFightSettle().Of(this, joined),
            [BrawlModel.State.GetEndResultSuccess] = new StatusResult().Of(this, joined),
        };
    }

    /// <summary>Called by the model at each of its steps, while the model's own data is still changing.</summary>
    public void OnBrawlStatusUpdate(BrawlModel.State state, BrawlModel brawlModel)
    {
        if (state == BrawlModel.State.StartJoin)
            foreach (var status in m_StatusHandlerDict.Values) status.IsStateExecuted = false;
        m_CurrentStatusHandler?.OnModelStateUpdate(state, brawlModel);
        App.EventManager.Fire("Brawl:ModelStateUpdate", state);
        if (!m_StatusHandlerDict.TryGetValue(state, out var next)) return;
        if (state == BrawlModel.State.None && WorldRoot.Instance.FightWorld is { BattleType: BattleType.kBrawl } lost)
        {
            lost.QuitFight();
            FightPages.ShowLost(lost);
            return;
        }
        (m_NextState, m_IsNextStateDirty, next.IsStateExecuted) = (state, true, false);
        if (m_CurrentStatusHandler != null) m_CurrentStatusHandler.WillExit(brawlModel);
        else ForwardToNextState(brawlModel);
    }

    public void ForwardToNextState(BrawlModel brawlModel)
    {
        if (!m_IsNextStateDirty || m_NextState == BrawlModel.State.None) return;
        (m_CurrentState, m_IsNextStateDirty) = (m_NextState, false);
        var status = m_StatusHandlerDict[m_NextState];
        foreach (var before in status.GetPreStateList())
        {
            if (m_StatusHandlerDict[before].IsStateExecuted) continue;
            LogUtil.Instance?.Log("Has PreState " + before);
            (m_CurrentState, m_IsNextStateDirty, status) = (before, true, m_StatusHandlerDict[before]);
            break;
        }
        m_CurrentStatusHandler?.OnExit(brawlModel);
        m_CurrentStatusHandler = status;
        status.IsStateExecuted = true;
        if (!brawlModel.IsRecoveringStatus)
        {
            LogUtil.Instance?.Log("OnEnter " + m_CurrentState);
            status.OnEnter(brawlModel);
            return;
        }
        LogUtil.Instance?.Log("OnRecoverTo " + m_CurrentState);
        status.OnRecoverTo(brawlModel);
        if (!m_IsNextStateDirty) brawlModel.EndRecoverStatus();
    }

    public void ExitState(IStatus status)
    {
        LogUtil.Instance?.Log("ExitState " + m_CurrentState);
        if (status != m_CurrentStatusHandler)
        {
            LogUtil.Error("m_CurrentStatusHandler should be equal to status");
            return;
        }
        var model = App.ModelManager.GetModel<BrawlModel>();
        status.OnExit(model);
        m_CurrentStatusHandler = null;
        if (!m_IsNextStateDirty) return;
        App.TimeManager.OnceFrame(1, () =>
        {
            if (m_CurrentStatusHandler != null) return;
            App.EventManager.Fire("Brawl:ModelStateUpdate", m_CurrentState);
            ForwardToNextState(model);
        });
    }

    /// <summary>Ends the current status and drops the next one. Called each time the player leaves a brawl, even after its end.</summary>
    public void Forget()
    {
        m_CurrentStatusHandler?.OnExit(App.ModelManager.GetModel<BrawlModel>());
        m_CurrentStatusHandler = null;
        m_IsNextStateDirty = m_IsBroadcastAdded = false;
    }

    /// <summary>Shows the bar that reports who has knocked out whom. It's made once for each brawl, and later only faded in again.</summary>
    void ShowBroadcast()
    {
        if (App.GameDataManager.GetInfo<BrawlInfo>().ServerInfo.round == 0) return;   // nobody is out before the first round
        if (m_IsBroadcastAdded) App.EventManager.Fire("Brawl:ShowBroadcast");
        else
        {
            m_IsBroadcastAdded = true;
            App.GameUIManager.ShowWidget(BrawlPages.Broadcast, exclusive: true);
        }
    }

    void HideBroadcast()
    {
        m_IsBroadcastAdded = false;
        App.GameUIManager.HideWidget(BrawlPages.Broadcast);
    }
}

static class BrawlPages
{
    const string Folder = Assets.Root + "Prefabs/Battle/UI/Brawl/";

    public const string Choice = Folder + "BrawlChooseWP.prefab", Broadcast = Folder + "BrawlBroadcastBar.prefab",
        Start = Folder + "BrawlStartUI.prefab";
    public const string RoundStart = Folder + "BrawlRoundStartUI.prefab", Matching = Folder + "BrawlMatchingUI.prefab";
    public const string Win = Folder + "WinUIBrawl.prefab", Lose = Folder + "LoseUIBrawl.prefab", Draw = Folder + "DrawUIBrawl.prefab";
    public const string Champion = Folder + "BrawlChampionUI.prefab", Result = Folder + "BrawlResultUI.prefab";
}
