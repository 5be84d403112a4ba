using System.Globalization;

namespace Engine;

public enum LogLevel { Info, Warning, Error, Exception }

/// <summary>
/// Writes lines to game.log in the data folder. Any thread may do so. Lines of errors begin with ERROR. The previous run is in game.previous.log, or
/// the older lines of this run if the file was full.
/// </summary>
public static partial class Log
{
    /// <summary>
    /// The largest size of the log file in bytes. Without a limit, an error that comes back in every frame would fill the disk within an evening.
    /// </summary>
    const int Limit = 16 << 20;

    static readonly Lock s_lock = new();
    static StreamWriter? s_file;

    /// <summary>The path of the log file, so that players can send it with a report. Empty if there is no file.</summary>
    public static string Place { get; private set; } = "";

    /// <summary>Raised on the thread that wrote the line.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Error(string text, Exception exception) => Write(LogLevel.Exception, $"{text}: {exception}");

    static void Write(LogLevel level, string text)
    {
        string word = level switch { LogLevel.Error or LogLevel.Exception => "ERROR", LogLevel.Warning => "WARN ", _ => "info " };
        string line = $"{word} {DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)} {text}";
        lock (s_lock)
        {
            try
            {
                if (s_file?.BaseStream.Position > Limit) Open(Path.GetDirectoryName(Place)!);
                if (s_file != null) s_file.WriteLine(line);
                else if (level >= LogLevel.Error) Console.Error.WriteLine(line);
            }
            catch (IOException) { }   // the disk is full: the game goes on, the line is lost
        }
        Written?.Invoke(level, text);
    }

    /// <summary>Writes the reason of a crash into the log file.</summary>
    static Log() => AppDomain.CurrentDomain.UnhandledException += (_, e) => Write(LogLevel.Exception, $"the game has crashed: {e.ExceptionObject}");

    internal static void Open(string folder)
    {
        if (folder.Length == 0) return;
        string file = Path.Combine(folder, "game.log");
        lock (s_lock)
        {
            s_file?.Dispose();
            try
            {
                if (File.Exists(file)) AtomicFile.Replace(Path.Combine(folder, "game.previous.log"), file);
                s_file = new StreamWriter(new FileStream(file, FileMode.Create, FileAccess.Write,
                    FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
                Place = Path.GetFullPath(file);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                s_file = null;
                Place = "";
                Console.Error.WriteLine($"no log file: {e.Message}");
            }
        }
    }

    internal static void Close()
    {
        lock (s_lock)
        {
            try { s_file?.Dispose(); }
            catch (IOException) { }   // the disk is full: the last lines are lost
            s_file = null;
        }
    }
}
