namespace Engine;

delegate ref int SlotOf(Component component);

/// <summary>
/// The components that have a certain per-frame hook, such as Update. Components can be added or removed while the hooks run: new ones wait for the
/// next run, removed ones are skipped.
/// </summary>
sealed class HookList(SlotOf slotOf)
{
    readonly List<Component?> _components = [];
    int _gaps;

    public void Add(Component c)
    {
        ref int slot = ref slotOf(c);
        if (slot > 0) return;
        _components.Add(c);
        slot = _components.Count;
    }

    public void Remove(Component c)
    {
        ref int slot = ref slotOf(c);
        if (slot == 0) return;
        _components[slot - 1] = null;
        slot = 0;
        _gaps++;
    }

    public int Count => _components.Count;

    public void RunAll(string name, Action<Component> hook)
    {
        Run(name, hook);
        CloseGaps();
    }

    /// <summary>Returns the index of the first component that was added meanwhile. The next run can begin there.</summary>
    public int Run(string name, Action<Component> hook, int from = 0)
    {
        int count = _components.Count;
        for (int i = from; i < count; i++)
        {
            var c = _components[i];
            if (c == null) continue;
            try { hook(c); }
            catch (Exception e) { Lifecycle.Report(c, name, e); }
        }
        return count;
    }

    public void Clear()
    {
        _components.Clear();
        _gaps = 0;
    }

    public void CloseGaps()
    {
        if (_gaps == 0) return;
        int to = 0;
        for (int i = 0; i < _components.Count; i++)
        {
            if (_components[i] is not { } c) continue;
            _components[to++] = c;
            slotOf(c) = to;
        }
        _components.RemoveRange(to, _components.Count - to);
        _gaps = 0;
    }
}
