using EngineLog = Engine.Log;

namespace RoRid.Api;

public enum LogColor { red, blue, green, yellow }

/// <summary>The log of the native SDK's classes. It's only written for developers.</summary>
public static class Debuger
{
    public static bool Enable { get; set; }

    public static void Log(string message) => Write(EngineLog.Info, message);
    public static void Log(string message, LogColor color) => Write(EngineLog.Info, $"<color={color}>{message}</color>");
    public static void LogWarning(string message) => Write(EngineLog.Warning, message);
    public static void LogError(string message) => Write(EngineLog.Error, message);
    public static void LogException(Exception exption) => Write(EngineLog.Error, exption.ToString());

    /// <summary>Stops the program here if a debugger is attached.</summary>
    public static void Break()
    {
        if (System.Diagnostics.Debugger.IsAttached) System.Diagnostics.Debugger.Break();
    }

    static void Write(Action<string> log, string message)
    {
        if (Enable) log(message);
    }
}
