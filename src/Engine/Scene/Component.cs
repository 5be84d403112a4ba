using System.Collections;

namespace Engine;

/// <summary>Behaviour on a scene object. All hooks are optional; an exception in one is logged and stops only that one.</summary>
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

    /// <summary>How far the component has come in its life; the hooks' order hangs on it.</summary>
    internal LifeState Life;

    /// <summary>Once, when the object is first active in the hierarchy.</summary>
    protected internal virtual void Awake() { }

    /// <summary>Each time the component becomes active, right after Awake the first time.</summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Once, before the first frame's work.</summary>
    protected internal virtual void Start() { }

    /// <summary>Every 0.05 s of game time, the length of a logic frame.</summary>
    protected internal virtual void FixedUpdate() { }

    protected internal virtual void Update() { }

    /// <summary>After an animator has written this component's fields.</summary>
    protected internal virtual void OnAnimated() { }

    /// <summary>After all per-frame work, before drawing.</summary>
    protected internal virtual void LateUpdate() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    protected internal virtual void OnApplicationFocus(bool focus) { }

    protected internal virtual void OnApplicationPause(bool paused) { }

    /// <summary>Once, right before the next <see cref="OnDisable"/>; or before <see cref="OnDestroy"/>, if the component was never enabled.</summary>
    public void WhenDisabled(Action end) => _whenDisabled += end;

    /// <summary>Right before <see cref="OnDestroy"/>.</summary>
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

    /// <summary>Runs up to its first wait at once. Ends with this component or when its object is deactivated.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(steps, this);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>A routine that stops all still finishes its own running step.</summary>
    public void StopAllRoutines() => Routines.StopOf(this);

    /// <summary>
    /// Calls a parameterless method of this component by name after some game seconds. Only its destruction or <see cref="CancelInvoke"/>
    /// prevents it.
    /// </summary>
    public void Invoke(string method, float seconds) => DelayedCalls.Add(this, method, seconds);

    public void CancelInvoke(string? method = null) => DelayedCalls.Cancel(this, method);
}
