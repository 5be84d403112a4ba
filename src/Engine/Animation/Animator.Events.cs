namespace Engine;

public sealed partial class Animator
{
    /// <summary>Fires when a state is left: at its end, by a transition, or because another state is played.</summary>
    public event Action<StateInfo>? StateExited;

    public event Action<StateInfo>? StateEntered;

    /// <summary>Fires when a layer has nothing more to play and has come to its state "empty".</summary>
    public event Action? MachineExited;

    /// <summary>Fires for each event of a state that names no method to call. The argument is the event's text.</summary>
    public event Action<string>? EventRaised;

    /// <summary>
    /// Raises the events of the states first, then reports which states were left and entered. A handler may play, hide or destroy anything, even
    /// this object.
    /// </summary>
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

/// <summary>
/// Spare lists for what happens while an animator advances. Several can be in use at once, because a handler may advance an animator again.
/// </summary>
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
