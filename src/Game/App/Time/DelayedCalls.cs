public static class DelayedCalls
{
    /// <summary>Later, unless the component has gone by then.</summary>
    public static void After(this Component owner, float seconds, Action action) => App.TimeManager.OnceTimer(seconds, () =>
    {
        if (owner.Alive()) action();
    });
}
