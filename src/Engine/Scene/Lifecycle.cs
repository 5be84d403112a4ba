namespace Engine;

[Flags]
enum Hooks { None = 0, Start = 1, FixedUpdate = 2, Update = 4, LateUpdate = 8, Animated = 16, Focus = 32, Pause = 64 }

/// <summary>A component that animates itself in each frame, after routines and tweens, even if its Start hasn't run yet.</summary>
interface IAnimated
{
    void Animate(float seconds);
}

/// <summary>Which hooks of a component have run, and the component's positions in the lists of per-frame hooks.</summary>
struct LifeState
{
    public bool Awoken, Live, Started, Waiting, Ending;
    public int FixedSlot, UpdateSlot, LateSlot, AnimatedSlot;
}

/// <summary>
/// Runs the hooks. Objects that become active together are woken together: first every Awake in the order of the hierarchy, then every OnEnable.
/// Start and the per-frame hooks follow in the order of activation.
/// </summary>
static class Lifecycle
{
    static readonly Dictionary<Type, Hooks> s_overridden = [];
    static readonly Stack<List<Component>> s_spareLists = [];
    static readonly HookList s_fixed = new(c => ref c.Life.FixedSlot), s_update = new(c => ref c.Life.UpdateSlot),
        s_late = new(c => ref c.Life.LateSlot);
    static readonly HookList s_animated = new(c => ref c.Life.AnimatedSlot);
    static readonly List<Component> s_waiting = [];

    public static void Activate(SceneObject obj) => Activate([obj]);

    public static void Activate(ReadOnlySpan<SceneObject> objects)
    {
        var components = Rent();
        foreach (var obj in objects) SetActive(obj, true, components);
        foreach (var c in components) Wake(c);
        foreach (var c in components) Enable(c);
        Return(components);
    }

    public static void Deactivate(SceneObject obj)
    {
        var components = Rent();
        SetActive(obj, false, components);
        foreach (var c in components)
        {
            Routines.StopOf(c);
            if (!c.IsActiveAndEnabled) Disable(c);
        }
        Return(components);
    }

    public static void Wake(Component c)
    {
        if (c.Life.Awoken || c.Life.Ending || !c.Object.ActiveInHierarchy) return;
        c.Life.Awoken = true;
        try { c.Awake(); }
        catch (Exception e) { Report(c, nameof(Component.Awake), e); }
    }

    public static void Enable(Component c)
    {
        if (c.Life.Live || c.Life.Ending || !c.Life.Awoken || !c.IsActiveAndEnabled) return;
        c.Life.Live = true;
        if (c is IAnimated) s_animated.Add(c);
        if (c.Life.Started) Register(c);
        else if (!c.Life.Waiting)
        {
            c.Life.Waiting = true;
            s_waiting.Add(c);
        }
        try { c.OnEnable(); }
        catch (Exception e) { Report(c, nameof(Component.OnEnable), e); }
    }

    public static void Disable(Component c)
    {
        if (!c.Life.Live) return;
        c.Life.Live = false;
        s_fixed.Remove(c);
        s_update.Remove(c);
        s_late.Remove(c);
        s_animated.Remove(c);
        c.EndWhatNeedsEnabled();
        try { c.OnDisable(); }
        catch (Exception e) { Report(c, nameof(Component.OnDisable), e); }
    }

    /// <summary>Runs Start of all new components, also of those that become active during this call.</summary>
    public static void StartNew()
    {
        for (int i = 0; i < s_waiting.Count; i++)
        {
            var c = s_waiting[i];
            c.Life.Waiting = false;
            if (!c.Life.Live || c.IsDestroyed) continue;
            c.Life.Started = true;
            Register(c);
            if (!Has(c, Hooks.Start)) continue;
            try { c.Start(); }
            catch (Exception e) { Report(c, nameof(Component.Start), e); }
        }
        s_waiting.Clear();
    }

    public static void FixedUpdate() => s_fixed.RunAll(nameof(Component.FixedUpdate), static c => c.FixedUpdate());

    public static void Update() => s_update.RunAll(nameof(Component.Update), static c => c.Update());

    public static void LateUpdate() => s_late.RunAll(nameof(Component.LateUpdate), static c => c.LateUpdate());

    /// <summary>Advances all animated components, including those that become active during this call.</summary>
    public static void Animate()
    {
        int done = s_animated.Run(nameof(IAnimated.Animate), static c => ((IAnimated)c).Animate(Time.Delta));
        while (done < s_animated.Count) done = s_animated.Run(nameof(IAnimated.Animate), static c => ((IAnimated)c).Animate(0), done);
        s_animated.CloseGaps();
    }

    public static bool Has(Component c, Hooks hook)
    {
        if (!s_overridden.TryGetValue(c.GetType(), out var hooks)) s_overridden[c.GetType()] = hooks = Overridden(c.GetType());
        return (hooks & hook) != 0;
    }

    public static void Report(Component c, string hook, Exception e) => Log.Error($"{c.GetType().Name}.{hook} on {c.Object.Path}", e);

    public static void Clear()
    {
        s_waiting.Clear();
        s_fixed.Clear();
        s_update.Clear();
        s_late.Clear();
        s_animated.Clear();
    }

    static void Register(Component c)
    {
        if (Has(c, Hooks.FixedUpdate)) s_fixed.Add(c);
        if (Has(c, Hooks.Update)) s_update.Add(c);
        if (Has(c, Hooks.LateUpdate)) s_late.Add(c);
    }

    static void SetActive(SceneObject obj, bool active, List<Component> components)
    {
        if (obj.ActiveInHierarchy == active || active && !obj.ActiveSelf) return;
        obj.ActiveInHierarchy = active;
        components.AddRange(obj.OwnComponents);
        foreach (var child in obj.Transform.ChildList) SetActive(child.Object, active, components);
    }

    static Hooks Overridden(Type type)
    {
        var hooks = Hooks.None;
        foreach (var (name, hook) in new[] { ("Start", Hooks.Start), ("FixedUpdate", Hooks.FixedUpdate), ("Update", Hooks.Update),
            ("LateUpdate", Hooks.LateUpdate),
            ("OnAnimated", Hooks.Animated), ("OnApplicationFocus", Hooks.Focus), ("OnApplicationPause", Hooks.Pause) })
        {
            var arguments = hook is Hooks.Focus or Hooks.Pause ? new[] { typeof(bool) } : Type.EmptyTypes;
            var method = type.GetMethod(name, Methods.Instance, arguments);
            if (method != null && method.DeclaringType != typeof(Component)
                && method.GetBaseDefinition().DeclaringType == typeof(Component))
                hooks |= hook;
        }
        return hooks;
    }

    static List<Component> Rent() => s_spareLists.Count > 0 ? s_spareLists.Pop() : [];

    static void Return(List<Component> list)
    {
        list.Clear();
        s_spareLists.Push(list);
    }
}
