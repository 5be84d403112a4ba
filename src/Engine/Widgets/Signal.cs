namespace Engine;

/// <summary>
/// Calls its listeners in the order in which they were added. Adding or removing one while the signal is raised has no effect until the next time.
/// </summary>
public sealed class Signal
{
    Action[] _listeners = [];

    public void Add(Action listener) => _listeners = [.. _listeners, listener];
    public void Remove(Action listener) => _listeners = SignalList.Without(_listeners, listener);
    public void Clear() => _listeners = [];

    public void Raise()
    {
        foreach (var l in _listeners) Host.Guard(l);
    }
}

public sealed class Signal<T>
{
    Action<T>[] _listeners = [];

    public void Add(Action<T> listener) => _listeners = [.. _listeners, listener];
    public void Remove(Action<T> listener) => _listeners = SignalList.Without(_listeners, listener);
    public void Clear() => _listeners = [];

    public void Raise(T value)
    {
        foreach (var l in _listeners) Host.Guard(() => l(value));
    }
}

static class SignalList
{
    public static T[] Without<T>(T[] list, T item) where T : Delegate
    {
        int i = Array.IndexOf(list, item);
        return i < 0 ? list : [.. list[..i], .. list[(i + 1)..]];
    }
}
