/// <summary>
/// While a touch lock is held, nothing on the screen can be pressed. A lock from before the pages were cleared, or before the launcher started over,
/// no longer counts: freeing it does nothing, because others may hold the screen by then.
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

    /// <summary>Takes a new lock and frees it after some seconds of game time, if it's still held.</summary>
    public static TouchLock TakeFor(float seconds)
    {
        var touch = new TouchLock().Take();
        App.TimeManager.OnceTimer(seconds, touch.Free);
        return touch;
    }
}
