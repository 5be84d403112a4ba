using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the sound libraries of Linux need besides raylib.</summary>
static unsafe partial class LinuxSound
{
    /// <summary>The name of the thread that opens the device. The thread that plays inherits it.</summary>
    const string ThreadName = "sound";

    /// <summary>The numbers of the system call tgkill and of the signal SIGWINCH, on the processors for which raylib has a library.</summary>
    const nint SignalThread = 234, WindowChanged = 28;

    /// <summary>Called on the thread that then opens the device.</summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux()) return;
        Thread.CurrentThread.Name = ThreadName;
        QuietAlsa();
    }

    /// <summary>Turns off the messages of the sound library. On machines without a sound card it would fill the console with them.</summary>
    static void QuietAlsa()
    {
        if (!NativeLibrary.TryLoad("libasound.so.2", out nint library)) return;
        if (NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    /// <summary>
    /// While the device closes, raylib waits until the thread that plays has ended. If the sound server is gone, that thread waits for it for ever.
    /// A signal ends this wait, if the signal has a handler.
    /// </summary>
    public static IDisposable? KeepAwake()
    {
        if (!OperatingSystem.IsLinux()) return null;
        s_handler ??= PosixSignalRegistration.Create(PosixSignal.SIGWINCH, static _ => { });
        return new Timer(static _ => Wake(), null, 100, 100);
    }

    static PosixSignalRegistration? s_handler;

    static void Wake()
    {
        foreach (string thread in Directory.GetDirectories("/proc/self/task"))
        {
            try
            {
                if (File.ReadAllText(thread + "/comm") != ThreadName + "\n") continue;
                _ = syscall(SignalThread, Environment.ProcessId, int.Parse(Path.GetFileName(thread), CultureInfo.InvariantCulture), WindowChanged);
            }
            catch (IOException) { }   // the thread has just ended
        }
    }

    [LibraryImport("libc")] private static partial nint syscall(nint number, nint process, nint thread, nint signal);
}
