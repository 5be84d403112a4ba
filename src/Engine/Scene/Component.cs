using System.Collections;

namespace Engine;

/// <summary>Behaviour on a scene object. All hooks are optional; an exception in one is logged and stops only that one.</summary>
public abstract partial class Component : EngineObject
{
    public SceneObject Object { get; internal set; } = null!;

    public Transform Transform => Object.Transform;

    public UiRect Rect => Object.Rect;

    public bool Enabled { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public bool IsActiveAndEnabled => !IsDestroyed && Enabled && Object.ActiveInHierarchy;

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

    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class => Object.GetComponentInChildren<T>(includeInactive);

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class => Object.GetComponentsInChildren<T>(includeInactive);

    /// <summary>Runs up to its first wait at once. Ends with this component or when its object is deactivated.</summary>
    public Routine StartRoutine(IEnumerator steps) => throw new NotImplementedException();

    public void StopRoutine(Routine? routine) => throw new NotImplementedException();

    /// <summary>A routine that stops all still finishes its own running step.</summary>
    public void StopAllRoutines() => throw new NotImplementedException();

    /// <summary>Calls a parameterless method of this component by name after some game seconds.</summary>
    public void Invoke(string method, float seconds) => throw new NotImplementedException();

    public void CancelInvoke(string? method = null) => throw new NotImplementedException();
}
