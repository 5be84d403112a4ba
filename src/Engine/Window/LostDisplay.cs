using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Notices that the X server has ended, as when the user logs out. Its library then ends the process, and nothing can keep it from that. On Wayland the
/// desktop may destroy the window a moment earlier. Then drawing fails, and without a handler for errors the library would end the process at once.
/// </summary>
static unsafe partial class LostDisplay
{
    const string Library = "libX11.so.6";

    /// <summary>The game's window, or 0 until it is shown.</summary>
    public static nint Window { private get; set; }

    /// <summary>Whether the X server has refused something because the window is gone.</summary>
    public static bool HasTakenWindow { get; private set; }

    static bool s_isLost;

    public static void Watch()
    {
        (Window, HasTakenWindow) = (0, false);
        XSetErrorHandler(&Note);
        XSetIOErrorHandler(&Save);
    }

    /// <summary>Other errors are harmless, for example if another program's window is gone that has asked for copied text.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Note(nint display, Refusal* error)
    {
        if (error->Resource == Window) HasTakenWindow = true;
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Save(nint display)
    {
        if (s_isLost) return 0;   // what is done below may use the lost window
        s_isLost = true;
        Host.Guard(static () => (Host.Current as WindowHost)?.EndWithSession());
        return 0;
    }

    /// <summary>The beginning of an error as the library reports it.</summary>
    struct Refusal
    {
        public nint Type, Display, Resource;
    }

    [LibraryImport(Library)] private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, Refusal*, int> handler);
    [LibraryImport(Library)] private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
