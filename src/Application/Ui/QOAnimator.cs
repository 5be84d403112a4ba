namespace QoCore;

public delegate void AnimatorCompletor(StateInfo state);

public delegate void AnimatorEvent(string eventName);

/// <summary>A state that is to be played after the running one.</summary>
public readonly record struct AniInfo(string stateName, int layer, float normalizedTime);

/// <summary>
/// Plays animators as pages need it: a new state shows in the same frame, queued states follow one by one, and <see cref="OnComplete"/> tells of
/// every state that was left.
/// </summary>
public sealed class QOAnimator : Component, IWithAnimator
{
    /// <summary>Asset path of the animator controller. Empty keeps the one that the object's animator has.</summary>
    public string Controller = "";

    /// <summary>Whether the animator is switched off when it has nothing more to play.</summary>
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

    /// <summary>Returns false when there is nothing to play. Then no end will be reported later.</summary>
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

    /// <summary>Plays a state and calls back once when it is left, or at once when it can't be played.</summary>
    public void PlayAndOnComplete(string stateName, int layer, float normalizedTime, Action? cbComplete)
    {
        if (!Play(stateName, layer, normalizedTime))
        {
            cbComplete?.Invoke();
            return;
        }
        // The handler is added only after <c>Play</c>, because <c>Play</c> also reports the end of the state that it replaces.
        void Completed(StateInfo state)
        {
            if (!state.IsName(stateName)) return;
            OnComplete -= Completed;
            cbComplete?.Invoke();
        }
        OnComplete += Completed;
    }

    /// <summary>Plays a state and then hides the object. If another state was played meanwhile, the object stays visible.</summary>
    public void PlayAndHide(string stateName, Action? hidden = null) => PlayAndOnComplete(stateName, () =>
    {
        if (StateName != stateName) return;
        Object.SetActive(false);
        hidden?.Invoke();
    });

    /// <summary>Plays a state of an effect from the pool, and returns the effect to the pool when the state is left.</summary>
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

    /// <summary>Called by events in animator files: <c>call="PlaySound" text="game_page_open.ogg"</c>.</summary>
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
