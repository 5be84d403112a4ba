public enum PromiseState { Pending, Resolved, Rejected }

static class PromiseFault
{
    /// <summary>
    /// Runs the handler and returns the exception that it threw, or null. The exception is logged here, because often nobody handles the promise that
    /// is rejected with it.
    /// </summary>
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
