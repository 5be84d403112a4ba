namespace RoRid.Api;

/// <summary>Hands every error of the engine's log to the native SDK's collector.</summary>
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

    /// <summary>Of the main thread only. An error inside the collector isn't collected.</summary>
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
