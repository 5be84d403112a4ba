namespace QoCore;

public delegate void AnimatorCompletor(StateInfo state);

public delegate void AnimatorEvent(string eventName);

/// <summary>A follow-up state.</summary>
public readonly record struct AniInfo(string stateName, int layer, float normalizedTime);

/// <summary>
/// How the game plays animators: a play shows in the same frame, follow-ups start one by one as states are left, and every state that is
/// left is reported.
/// </summary>
public sealed class QOAnimator : Component, IWithAnimator
{
    /// <summary>Asset path of the controller; empty keeps the one that the object has.</summary>
    public string Controller = "";

    /// <summary>Switches the animator off when its last state has been left.</summary>
    public bool destroyAfterPlay;
    bool controllerLoad;
    Animator? m_Animator;
    Queue<AniInfo>? m_AniQueue;

    public event AnimatorCompletor? OnComplete;
    public event AnimatorEvent? OnEvent;

    public Animator Animator => m_Animator ??= Object.GetOrAddComponent<Animator>();

    public string StateName { get; set; } = "";

    protected override void Awake()
    {
        if (Controller != "" && App.GameResManager.GetRes<AnimatorController>(Controller) is { } controller) Animator.Controller = controller;
        Animator.StateExited += OnStateExit;
        Animator.MachineExited += OnStateMachineExit;
        Animator.EventRaised += FireEvent;
        controllerLoad = true;
    }

    protected override void OnDisable() => m_AniQueue?.Clear();

    /// <summary>False when there is nothing to play: nobody will report its end.</summary>
    public bool Play(string stateName, int layer = 0, float normalizedTime = 0)
    {
        if (!controllerLoad)
        {
            LogUtil.Error(this, "runtime animator controller is null");
            return false;
        }
        Animator.Enabled = true;
        StateName = stateName;
        bool plays = Animator.Play(stateName, layer, normalizedTime);
        Animator.Advance(0);
        return plays;
    }

    public void PlayAndOnComplete(string stateName, Action? cbComplete) => PlayAndOnComplete(stateName, 0, 0, cbComplete);

    /// <summary>Calls back once, when the state is left, or now when there is no such state.</summary>
    public void PlayAndOnComplete(string stateName, int layer, float normalizedTime, Action? cbComplete)
    {
        if (!Play(stateName, layer, normalizedTime))
        {
            cbComplete?.Invoke();
            return;
        }
        // Listening starts only now: what this play has replaced must not end it.
        void Completed(StateInfo state)
        {
            if (!state.IsName(stateName)) return;
            OnComplete -= Completed;
            cbComplete?.Invoke();
        }
        OnComplete += Completed;
    }

    /// <summary>Hides the object when the state has come to its end, but not when another has taken its place: then it is shown again.</summary>
    public void PlayAndHide(string stateName, Action? hidden = null) => PlayAndOnComplete(stateName, () =>
    {
        if (StateName != stateName) return;
        Object.SetActive(false);
        hidden?.Invoke();
    });

    /// <summary>For effects from the pool: back into it when the state is left.</summary>
    public void PlayAndRecycle(string stateName, Action? cbComplete = null) => PlayAndOnComplete(stateName, () =>
    {
        App.NodePool.Destroy(Object);
        cbComplete?.Invoke();
    });

    /// <summary>Queues a state that starts when the running one is left.</summary>
    public void GoonPlay(string stateName, int layer = 0, float normalizedTime = 0) =>
        (m_AniQueue ??= new()).Enqueue(new(stateName, layer, normalizedTime));

    public void ResetToDefault()
    {
        Animator.Play("empty");
        Animator.Advance(0);
    }

    public void UpdateFrame(float deltaTime) => Animator.Advance(deltaTime);

    public void FireEvent(string eventName) => OnEvent?.Invoke(eventName);

    /// <summary>For events of animators: <c>call="PlaySound" text="game_page_open.ogg"</c>.</summary>
    public void PlaySound(string clipName) => App.AudioPlayer.PlaySound(clipName);

    public void OnStateExit(StateInfo stateInfo)
    {
        OnComplete?.Invoke(stateInfo);
        if (m_AniQueue != null && m_AniQueue.TryDequeue(out var next)) Play(next.stateName, next.layer, next.normalizedTime);
    }

    public void OnStateMachineExit()
    {
        if (destroyAfterPlay) Animator.Enabled = false;
    }
}
