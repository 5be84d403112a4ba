using System.Collections.Concurrent;

namespace Engine;

public abstract partial class Host
{
    static readonly Signal s_afterUpdate = new();
    static readonly ConcurrentQueue<Action> s_posted = new();
    bool _paused;

    /// <summary>Runs after LateUpdate and before late tweens: the game's update list.</summary>
    public static event Action? AfterUpdate { add => s_afterUpdate.Add(value!); remove => s_afterUpdate.Remove(value!); }

    /// <summary>For whatever comes back from another thread: runs at the start of the next frame.</summary>
    public static void Post(Action action) => s_posted.Enqueue(action);

    /// <summary>Runs it; an exception is logged and goes no further.</summary>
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

    /// <summary>Minimised and restored. Game time stands still meanwhile.</summary>
    public void SetPaused(bool paused)
    {
        if (_paused == paused) return;
        _paused = paused;
        AudioDevice.Mute(paused);
        foreach (var c in SceneObject.FindComponents<Component>())
            if (Lifecycle.Has(c, Hooks.Pause)) Guard(() => c.OnApplicationPause(paused));
    }

    /// <summary>What is posted meanwhile waits for the next frame.</summary>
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
