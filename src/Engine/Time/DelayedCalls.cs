/*
 * Keeps the pending calls in one list, which Run goes through to make those that are due.
 * Cancelled and finished entries are only blanked, so indices stay valid when a called method adds
 * or cancels calls, and Run removes the blanks at its end.
 */
namespace Engine;

/// <summary>Calls methods of components by name after some game seconds.</summary>
static class DelayedCalls
{
    static readonly List<(Component Owner, string Method, float Due)> s_calls = [];

    public static void Add(Component owner, string method, float seconds)
    {
        if (Methods.Find(owner.GetType(), method) == null) Log.Error($"{owner.GetType().Name} has no method {method}");
        else s_calls.Add((owner, method, Time.Now + seconds));
    }

    /// <summary>
    /// Without a method name, all pending calls of the owner are dropped.
    /// </summary>
    public static void Cancel(Component owner, string? method)
    {
        for (int i = 0; i < s_calls.Count; i++)
            if (s_calls[i].Owner == owner && (method == null || s_calls[i].Method == method)) s_calls[i] = default;
    }

    /// <summary>Calls that are added while this runs wait for the next frame.</summary>
    public static void Run()
    {
        int count = s_calls.Count;
        for (int i = 0; i < count; i++)
        {
            var (owner, method, due) = s_calls[i];
            if (owner == null || due > Time.Now) continue;
            // Blanked before the call, so the entry can't run twice.
            s_calls[i] = default;
            if (owner.Alive()) Methods.Call(owner, method);
        }
        s_calls.RemoveAll(static c => c.Owner == null);
    }

    public static void Clear() => s_calls.Clear();
}
