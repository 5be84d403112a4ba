using System.Runtime.CompilerServices;
using Engine;
using Server;

/// <summary>
/// Says in plain words why the game can't go on: on the console, and in a window, because a game that was started by a double click has no console.
/// </summary>
static class Problem
{
    /// <summary>How long the main thread may take to end the game after another thread has crashed. After that the whole process crashes.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    static readonly ManualResetEventSlim s_isTold = new();
    static volatile Exception? s_crash;

    /// <summary>
    /// If another thread crashes, the main thread ends the game. Then it must call <see cref="ThrowCrash"/>. Must be called on the main thread.
    /// </summary>
    public static void WatchThreads()
    {
        RuntimeHelpers.RunClassConstructor(typeof(Log).TypeHandle);   // the log must hear of a crash first, because the handler below may never return
        int main = Environment.CurrentManagedThreadId;
        AppDomain.CurrentDomain.UnhandledException += (_, e) =>
        {
            if (Environment.CurrentManagedThreadId != main) LeaveToMainThread(e);   // the main thread would wait for itself
        };
    }

    static void LeaveToMainThread(UnhandledExceptionEventArgs e)
    {
        s_crash = e.ExceptionObject as Exception;
        Thread.CurrentThread.IsBackground = true;   // or the process would wait for this thread when it ends
        Host.Post(() => Host.Current.Quit(1));
        if (s_isTold.Wait(s_patience)) Thread.Sleep(Timeout.Infinite);   // the process ends when the player has read the message
    }

    public static void ThrowCrash()
    {
        if (s_crash is { } crash) throw new AggregateException(crash);
    }

    /// <summary>Writes the details of an error that nobody foresaw into the log, unless the log has them from a crashed thread. Always returns true.</summary>
    public static bool Note(Exception e)
    {
        if (!IsForeseen(e) && s_crash == null) Log.Error("the game ends because of an error", e);
        return true;
    }

    /// <summary>Returns when the player has closed the message. There is only a console message if a script plays or another program reads it.</summary>
    /// <param name="options">The options of the game's window.</param>
    public static void Tell(Exception e, CommandLine wishes, HostOptions options)
    {
        s_isTold.Set();
        string text = IsForeseen(e) || Log.Place.Length == 0 ? Explain(e) : $"{Explain(e)}\nMore about it is in {Log.Place}";
        try { Console.Error.WriteLine(text); }
        catch (IOException) { }   // desktops write it into a file, and the disk may be full
        if (wishes.Script.Length > 0 || wishes.Shot.Length > 0 || Notice.IsHeard) return;
        try
        {
            ProblemWindow.Show(text, isPlain: e is not FolderInUseException, new()
            {
                Title = options.Title, PackageFolder = options.PackageFolder, Width = options.Width, Height = options.Height, Silent = true,
            });
        }
        catch (Exception obstacle)
        {
            if (obstacle is not NoWindowException) Log.Error("there is no window for this message", obstacle);
            Notice.ShowBox(text);
        }
    }

    /// <summary>Returns one or two sentences for the player.</summary>
    public static string Explain(Exception e) => e.GetBaseException() switch
    {
        _ when LacksFiles(e) => "Parts of this game are missing or damaged. Please install it again. If it came as a zip file, unpack all of it first.",
        var known when IsForeseen(known) => known.Message,
        var disk and (IOException or UnauthorizedAccessException) => $"The game can't use its files: {disk.Message}",
        _ => "The game had to stop because of an error.",
    };

    static bool IsForeseen(Exception e) => e is NoWindowException or FolderInUseException or ProblemException;

    /// <summary>Whether a file of the installed game is missing or damaged.</summary>
    public static bool LacksFiles(Exception e) => e.GetBaseException()
        is FileNotFoundException or DirectoryNotFoundException or DllNotFoundException or BadImageFormatException or InvalidDataException;
}

/// <summary>Its message is written for the player.</summary>
sealed class ProblemException(string message) : Exception(message);
