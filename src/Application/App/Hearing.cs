/// <summary>The event handlers of an object that isn't a component. <see cref="End"/> removes all of them at once.</summary>
public sealed class Hearing
{
    readonly List<(EventNotice Bus, string Event, NoticeHandler Handler)> m_Heard = [];

    public bool IsOn => m_Heard.Count > 0;

    public void Hear(string name, NoticeHandler handler)
    {
        var bus = App.EventManager; // the handler must be removed from the same bus, but a relaunch makes a new one
        bus.Add(name, handler);
        m_Heard.Add((bus, name, handler));
    }

    public void End()
    {
        foreach (var (bus, name, handler) in m_Heard) bus.Remove(name, handler);
        m_Heard.Clear();
    }
}
