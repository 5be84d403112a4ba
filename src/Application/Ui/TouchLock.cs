/// <summary>
/// While one is held, nothing on the screen can be pressed. It frees only what it took: once the pages have been cleared, or the launcher has
/// started over, that is void, and others may hold the screen.
/// </summary>
public sealed class TouchLock
{
    object? m_Era;

    public bool IsHeld => m_Era != null;

    public TouchLock Take()
    {
        if (IsHeld) return this;
        m_Era = App.GameUIManager.Era;
        App.EventManager.Fire("Gb:UIClickDisable");
        return this;
    }

    public void Free()
    {
        bool counts = m_Era == App.GameUIManager.Era;
        m_Era = null;
        if (counts) App.EventManager.Fire("Gb:UIClickEnable");
    }

    /// <summary>For some game seconds.</summary>
    public static void TakeFor(float seconds) => App.TimeManager.OnceTimer(seconds, new TouchLock().Take().Free);
}
