namespace RoRid.Api;

/// <summary>Reports errors in the game's log to the native SDK.</summary>
public static class LogService
{
    static SdkClient? sdkClient;
    static int s_mainThread;
    static bool s_collecting;

    public static void CrashReport(SdkClient client)
    {
        if (sdkClient == null) Log.Written += HandleLog;
        sdkClient = client;
        s_mainThread = Environment.CurrentManagedThreadId;
    }

    /// <summary>Reports only errors of the main thread, and none that occur during a report.</summary>
    static void HandleLog(LogLevel level, string text)
    {
        if (level < LogLevel.Error || s_collecting || Environment.CurrentManagedThreadId != s_mainThread) return;
        s_collecting = true;
        try
        {
            if (level == LogLevel.Exception) sdkClient!.SaveCrashInfo(text, Environment.StackTrace, "LUA");
            else sdkClient!.SaveLogInfo(text, Environment.StackTrace, "LUA");
        }
        finally { s_collecting = false; }
    }
}
