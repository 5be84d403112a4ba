using System.Collections.Concurrent;

namespace Engine;

public abstract partial class Host
{
    static readonly Signal s_afterUpdate = new();
    static readonly ConcurrentQueue<Action> s_posted = new();
    bool _paused;

    /// <summary>Raised after LateUpdate and before the late tweens. The game runs its update list here.</summary>
    public static event Action? AfterUpdate { add => s_afterUpdate.Add(value!); remove => s_afterUpdate.Remove(value!); }

    /// <summary>Runs the action on the main thread at the start of the next frame. Any thread may call this.</summary>
    public static void Post(Action action) => s_posted.Enqueue(action);

    /// <summary>Runs the action. An exception in it is logged and doesn't reach the caller.</summary>
    public static void Guard(Action action)
    {
        try { action(); }
        catch (Exception e) { Log.Error($"{action.Method.DeclaringType?.Name}.{action.Method.Name}", e); }
    }

    public void SetFocus(bool focus)
    {
        foreach (var c in SceneObject.FindComponents<Component>())
            if (Lifecycle.Has(c, Hooks.Focus)) Guard(() => c.OnApplicationFocus(focus));
    }

    /// <summary>Game time stands still during a pause, for example while the window is minimised.</summary>
    public void SetPaused(bool paused)
    {
        if (_paused == paused) return;
        _paused = paused;
        AudioDevice.Mute(paused);
        foreach (var c in SceneObject.FindComponents<Component>())
            if (Lifecycle.Has(c, Hooks.Pause)) Guard(() => c.OnApplicationPause(paused));
    }

    /// <summary>Actions that are posted while this runs wait for the next frame.</summary>
    static void RunPosted()
    {
        for (int count = s_posted.Count; count > 0 && s_posted.TryDequeue(out var action); count--) Guard(action);
    }

    static void ClearListeners()
    {
        s_afterUpdate.Clear();
        s_posted.Clear();
    }
}
