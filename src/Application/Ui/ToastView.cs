using Stateless;

/// <summary>A short text inside a page. It hides when its animation ends, after some time, or when <see cref="Hide"/> is called.</summary>
public sealed class ToastView : Component
{
    public enum State { Invisible, StartShow, Idle, StartHide }

    public enum Trigger { None, StartShow, Showed, StartHide, Hided }

    public List<Label> m_TxtContent = null!;
    QOAnimator m_QoAnimator = null!;
    State m_State = State.Invisible;
    StateMachine<State, Trigger>? m_Fsm;
    long m_NextStateTime = -1;
    bool m_AutoHide = true;

    /// <summary>Made on first use, because a toast that starts inactive is told to show before its Awake has run.</summary>
    StateMachine<State, Trigger> Fsm => m_Fsm ??= CreateMachine();

    public void Show(string content)
    {
        RefreshContent(content);
        m_NextStateTime = -1;
        m_AutoHide = true;
        SafeFire(Trigger.StartShow);
    }

    public void ShowAndIdle(string content) => ShowWithDuration(content, -1);

    /// <summary>Shows the text for some seconds of real time. With a negative duration it stays until <see cref="Hide"/>.</summary>
    public void ShowWithDuration(string content, float duration)
    {
        RefreshContent(content);
        m_AutoHide = false;
        m_NextStateTime = duration >= 0 ? DateUtil.MilliTimeStamp + (long)(duration * 1000) : -1;
        SafeFire(Trigger.StartShow);
    }

    public void Hide() => SafeFire(Trigger.StartHide);

    public void RefreshContent(string content)
    {
        foreach (var label in m_TxtContent) label.Text = content;
    }

    public void SafeFire(Trigger trigger)
    {
        if (Fsm.CanFire(trigger)) Fsm.Fire(trigger);
    }

    public void GuideActive() => SetAlpha(1);

    public void GuideDeactive() => SetAlpha(0);

    void SetAlpha(float alpha) => Object.GetOrAddComponent<CanvasGroup>().Alpha = alpha;

    protected override void Update()
    {
        if (m_NextStateTime <= 0 || m_NextStateTime >= DateUtil.MilliTimeStamp) return;
        m_NextStateTime = -1;
        if (m_State is State.StartShow or State.Idle) SafeFire(Trigger.StartHide);
    }

    StateMachine<State, Trigger> CreateMachine()
    {
        m_QoAnimator = Object.GetOrAddComponent<QOAnimator>();
        m_QoAnimator.OnComplete += OnAnimatorComplete;
        var fsm = new StateMachine<State, Trigger>(() => m_State, s => m_State = s);
        fsm.Configure(State.Invisible).OnEntry(OnEntry_Invisible).Permit(Trigger.StartShow, State.StartShow);
        fsm.Configure(State.StartShow).OnEntry(OnEntry_StartShow).Permit(Trigger.Showed, State.Idle).Permit(Trigger.StartHide, State.StartHide);
        fsm.Configure(State.Idle).OnEntry(OnEntry_Idle).Permit(Trigger.StartShow, State.StartShow)
            .Permit(Trigger.StartHide, State.StartHide);
        fsm.Configure(State.StartHide).OnEntry(OnEntry_StartHide).Permit(Trigger.StartShow, State.StartShow)
            .Permit(Trigger.Hided, State.Invisible);
        return fsm;
    }

    void OnEntry_Invisible() => Object.SetActive(false);

    void OnEntry_StartShow()
    {
        Object.SetActive(true);
        m_QoAnimator.Play("Show");
    }

    void OnEntry_Idle() => m_QoAnimator.Play("Idle");

    void OnEntry_StartHide() => m_QoAnimator.Play("Hide");

    void OnAnimatorComplete(StateInfo state)
    {
        if (state.IsName("Show")) SafeFire(m_AutoHide ? Trigger.StartHide : Trigger.Showed);
        else if (state.IsName("Hide")) SafeFire(Trigger.Hided);
    }
}
