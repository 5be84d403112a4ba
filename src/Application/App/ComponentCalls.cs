/// <summary>Timers and event handlers that end by themselves when their component is hidden or destroyed.</summary>
public static class ComponentCalls
{
    /// <summary>Calls the action after some game seconds, unless the component has been destroyed by then.</summary>
    public static void After(this Component owner, float seconds, Action action) => App.TimeManager.OnceTimer(seconds, () =>
    {
        if (owner.Alive()) action();
    });

    /// <summary>
    /// Listens to an event until the component is hidden. So call this each time it is shown: in OnEnable, or in a page's BeforeActive.
    /// </summary>
    public static void Hear(this Component owner, string name, NoticeHandler handler)
    {
        var bus = App.EventManager; // the handler must be removed from the same bus, but a relaunch makes a new one
        bus.Add(name, handler);
        owner.WhenDisabled(() => bus.Remove(name, handler));
    }

    /// <summary>Listens to a signal, for example a button's click, until the component is hidden.</summary>
    public static void Hear(this Component owner, Signal signal, Action listener)
    {
        signal.Add(listener);
        owner.WhenDisabled(() => signal.Remove(listener));
    }

    public static void Hear(this Component owner, QOButton button, QOButtonDelegate handler)
    {
        button.StateCallback += handler;
        owner.WhenDisabled(() => button.StateCallback -= handler);
    }

    public static void Hear(this Component owner, QOAnimator animator, AnimatorEvent handler)
    {
        animator.OnEvent += handler;
        owner.WhenDisabled(() => animator.OnEvent -= handler);
    }

    /// <summary>Listens to an event until the component is destroyed, also while it is hidden.</summary>
    public static void HearAlsoHidden(this Component owner, string name, NoticeHandler handler)
    {
        var bus = App.EventManager;
        bus.Add(name, handler);
        owner.WhenDestroyed(() => bus.Remove(name, handler));
    }
}
