using System.Text;

/// <summary>
/// Writes log lines. By convention the first argument is the calling object. Errors are logged for everybody. Information and warnings are logged
/// only for white users (developers), because <see cref="Instance"/> is null for all others.
/// </summary>
public class LogUtil
{
    static string lastErrorLog = "";

    public static ILogSink Sink { get; set; } = new ConsoleLog();

    public static LogUtil? Instance { get; set; }

    public static bool EnableLog => Sink.EnableLog;

    public void Log(params object?[] obj) => Sink.Info(ParamsFormat(obj));

    public void Warn(params object?[] obj) => Sink.Warning(ParamsFormat(obj));

    /// <summary>Drops an error that repeats the previous one exactly, including the stack.</summary>
    public static void Error(params object?[] obj)
    {
        string message = ParamsFormat(obj), stack = Environment.StackTrace;
        if (message + stack == lastErrorLog) return;
        lastErrorLog = message + stack;
        Sink.Collect(message, stack, "LUA");
        if (EnableLog) Sink.Error(message);
    }

    public static string ParamsFormat(params object?[] obj)
    {
        var line = new StringBuilder();
        for (int i = 0; i < obj.Length; i++)
        {
            if (i == 0 && obj[0] is not (null or string)) line.Append('[').Append(obj[0]!.GetType().FullName).Append("]-->  ");
            else line.Append(obj[i] is Enum name ? name.ToString() : obj[i] as string ?? QOJson.TryEncode(obj[i])).Append(' ');
        }
        return line.ToString();
    }
}
