/// <summary>What a component asks for and what then ends with it: nobody takes it back.</summary>
public static class ComponentCalls
{
    /// <summary>Later, unless the component has gone by then.</summary>
    public static void After(this Component owner, float seconds, Action action) => App.TimeManager.OnceTimer(seconds, () =>
    {
        if (owner.Alive()) action();
    });

    /// <summary>Until the component is hidden. So this belongs where it comes up: in OnEnable, or a page's BeforeActive.</summary>
    public static void Hear(this Component owner, string name, NoticeHandler handler)
    {
        var bus = App.EventManager; // a relaunch replaces it
        bus.Add(name, handler);
        owner.WhenDisabled(() => bus.Remove(name, handler));
    }

    /// <summary>A button's click, for example, with the same end.</summary>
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

    /// <summary>Also while the component is hidden, until it's destroyed.</summary>
    public static void HearAlsoHidden(this Component owner, string name, NoticeHandler handler)
    {
        var bus = App.EventManager;
        bus.Add(name, handler);
        owner.WhenDestroyed(() => bus.Remove(name, handler));
    }
}
