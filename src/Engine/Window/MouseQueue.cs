using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Hands on what mouse buttons and wheel do one by one. Of several such events, raylib notices only the last, and a press with its release counts as
/// nothing. But touchpads and touch screens send both at once when they are tapped, and many notches when two fingers scroll. For X11 and Windows.
/// </summary>
static unsafe partial class MouseQueue
{
    const string Library = "libX11.so.6";
    const nint PressesAndReleases = 4 | 8;

    [InlineArray(24)]
    struct XEvent { nint _part; }

    static readonly Queue<XEvent> s_waiting = new();
    static nint s_display;

    /// <summary>Must be called on the window's thread, after the window has opened.</summary>
    public static void Open()
    {
        s_waiting.Clear();
        s_display = OperatingSystem.IsLinux() ? glXGetCurrentDisplay() : 0;   // 0 if the window isn't one of X11
        if (OperatingSystem.IsWindows()) WindowsMouse.Open((nint)Raylib.GetWindowHandle());
    }

    /// <summary>Whether events wait for another poll.</summary>
    public static bool GoesOn => s_waiting.Count > 0 || WindowsMouse.GoesOn;

    /// <summary>Lets raylib's next poll see only the next event of the buttons and the wheel.</summary>
    public static void Advance()
    {
        WindowsMouse.Advance();
        if (s_display == 0) return;
        XEvent e;
        while (XCheckMaskEvent(s_display, PressesAndReleases, &e) != 0) s_waiting.Enqueue(e);
        if (s_waiting.TryDequeue(out e)) _ = XPutBackEvent(s_display, &e);
    }

    [LibraryImport("libGL.so.1")] private static partial nint glXGetCurrentDisplay();
    [LibraryImport(Library)] private static partial int XCheckMaskEvent(nint display, nint mask, XEvent* found);
    [LibraryImport(Library)] private static partial int XPutBackEvent(nint display, XEvent* found);
}
