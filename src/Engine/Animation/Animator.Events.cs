namespace Engine;

public sealed partial class Animator
{
    /// <summary>Any state was left: by its end, a transition or another play.</summary>
    public event Action<StateInfo>? StateExited;

    public event Action<StateInfo>? StateEntered;

    /// <summary>A layer has nothing more to play ("empty" reached).</summary>
    public event Action? MachineExited;

    /// <summary>An event of a clip that names no method: its text.</summary>
    public event Action<string>? EventRaised;

    /// <summary>First what the clips call, then the exits. A handler may play, hide or destroy whatever it likes, this object too.</summary>
    void Report(List<Happening> happened)
    {
        foreach (var h in happened)
            if (h.Kind == HappeningKind.Event) Raise(h.Event);
        foreach (var h in happened)
        {
            if (h.Kind == HappeningKind.Exit) Tell(StateExited, h.State);
            else if (h.Kind == HappeningKind.Entry) Tell(StateEntered, h.State);
            else if (h.Kind == HappeningKind.Rest && MachineExited != null && _layers[h.State.Layer].IsResting) Host.Guard(MachineExited);
        }
    }

    static void Tell(Action<StateInfo>? handlers, in StateInfo state)
    {
        if (handlers == null) return;
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try { handler(state); }
            catch (Exception e) { Log.Error($"after state {state.Name}", e); }
        }
    }

    void Raise(in AnimationEvent e)
    {
        if (Object.IsDestroyed) return;
        if (e.Call.Length > 0)
        {
            if (!Object.SendMessage(e.Call, e.Text.Length > 0 ? e.Text : null))
                Log.Error($"animator of {Object.Path}: no component has a method {e.Call}");
        }
        else if (EventRaised != null)
        {
            try { EventRaised(e.Text); }
            catch (Exception x) { Log.Error($"animation event {e.Text}", x); }
        }
    }
}

enum HappeningKind { Event, Exit, Entry, Rest }

readonly record struct Happening(HappeningKind Kind, StateInfo State, AnimationEvent Event = default);

/// <summary>Lists for what happens while an animator moves on. Handlers may make it move on again, so there can be several at once.</summary>
static class Happenings
{
    static readonly Stack<List<Happening>> s_spare = [];

    public static List<Happening> Rent() => s_spare.Count > 0 ? s_spare.Pop() : [];

    public static void Return(List<Happening> list)
    {
        list.Clear();
        s_spare.Push(list);
    }
}
