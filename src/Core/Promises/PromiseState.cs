public enum PromiseState { Pending, Resolved, Rejected }

static class PromiseFault
{
    /// <summary>The exception that a handler ended with. It is logged here, since often nobody listens to the promise that it rejects.</summary>
    public static Exception? Caught(Action handler)
    {
        try
        {
            handler();
            return null;
        }
        catch (Exception e)
        {
            LogUtil.Error("promise handler failed:", e.ToString());
            return e;
        }
    }
}
