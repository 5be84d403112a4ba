using System.Collections;

namespace Engine;

/// <summary>Behaviour of a scene object. All hooks are optional. An exception in a hook is logged and ends only that call.</summary>
public abstract partial class Component : EngineObject
{
    bool _enabled = true;
    Action? _whenDisabled, _whenDestroyed;

    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    public UiRect Rect => Object.Rect;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (Object == null || !Object.ActiveInHierarchy) return;
            if (value) Lifecycle.Enable(this);
            else Lifecycle.Disable(this);
        }
    }

    public bool IsActiveAndEnabled => !IsDestroyed && _enabled && Object.ActiveInHierarchy;

    internal LifeState Life;

    /// <summary>Called once, as soon as the object is active in the hierarchy.</summary>
    protected internal virtual void Awake() { }

    /// <summary>Called each time the component becomes active; the first time after <see cref="Awake"/>.</summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Called once, before the component's first per-frame hook.</summary>
    protected internal virtual void Start() { }

    /// <summary>Called every 0.05 s of game time, the length of a logic frame.</summary>
    protected internal virtual void FixedUpdate() { }

    protected internal virtual void Update() { }

    /// <summary>Called after an animator has written fields of this component.</summary>
    protected internal virtual void OnAnimated() { }

    /// <summary>Called after updates, routines and animations, before layouts and drawing.</summary>
    protected internal virtual void LateUpdate() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    protected internal virtual void OnApplicationFocus(bool focus) { }

    protected internal virtual void OnApplicationPause(bool paused) { }

    /// <summary>
    /// Runs <paramref name="end"/> once: right before the next <see cref="OnDisable"/>, or before <see cref="OnDestroy"/> if that comes first.
    /// </summary>
    public void WhenDisabled(Action end) => _whenDisabled += end;

    /// <summary>Runs <paramref name="end"/> once, right before <see cref="OnDestroy"/>.</summary>
    public void WhenDestroyed(Action end) => _whenDestroyed += end;

    internal void EndWhatNeedsEnabled() => Run(ref _whenDisabled);

    internal void EndWhatNeedsLife()
    {
        Run(ref _whenDisabled);
        Run(ref _whenDestroyed);
    }

    void Run(ref Action? ends)
    {
        var now = ends;
        ends = null;
        try { now?.Invoke(); }
        catch (Exception e) { Lifecycle.Report(this, "what ends with it", e); }
    }

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class => Object.GetComponentInChildren<T>(includeInactive);

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class => Object.GetComponentsInChildren<T>(includeInactive);

    /// <summary>
    /// Starts a routine, which runs up to its first wait at once. It is stopped when this component is destroyed or its object deactivated.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(steps, this);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>A routine that calls this method still finishes its current step.</summary>
    public void StopAllRoutines() => Routines.StopOf(this);

    /// <summary>
    /// Calls a parameterless method of this component by name after some game seconds. Only <see cref="CancelInvoke"/> or the component's destruction
    /// prevents the call.
    /// </summary>
    public void Invoke(string method, float seconds) => DelayedCalls.Add(this, method, seconds);

    public void CancelInvoke(string? method = null) => DelayedCalls.Cancel(this, method);
}
