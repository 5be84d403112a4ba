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
    const int Press = 4, Release = 5;
    const nint PressesAndReleases = 1 << 2 | 1 << 3, Moves = 1 << 4 | 1 << 5 | 1 << 6, Exposure = 1 << 15;

    [InlineArray(24)]
    internal struct XEvent { nint _part; }

    static readonly List<XEvent> s_waiting = [];
    static nint s_display;
    static bool s_isShown;

    /// <summary>Must be called on the window's thread, after the window has opened.</summary>
    public static void Open()
    {
        s_waiting.Clear();
        TouchScreen.News.Clear();
        s_isShown = false;
        s_display = OperatingSystem.IsLinux() ? glXGetCurrentDisplay() : 0;   // 0 if the window isn't one of X11
        if (s_display != 0) LostDisplay.Watch();
        if (OperatingSystem.IsWindows()) WindowsMouse.Open((nint)Raylib.GetWindowHandle());
    }

    /// <summary>Whether events wait for another poll.</summary>
    public static bool GoesOn => s_waiting.Count > 0 || WindowsMouse.GoesOn;

    /// <summary>
    /// Lets raylib's next poll see only the next event of the buttons and the wheel, with the mouse's way to its place.
    /// </summary>
    public static void Advance()
    {
        WindowsMouse.Advance();
        if (s_display == 0) return;
        XEvent e;
        if (!s_isShown && XCheckMaskEvent(s_display, Exposure, &e) != 0)
        {
            s_isShown = true;
            _ = XPutBackEvent(s_display, &e);
            TouchScreen.Open(LostDisplay.Window = e[4]);   // nothing else tells which window is raylib's
        }
        TouchScreen.Advance();
        while (XCheckMaskEvent(s_display, PressesAndReleases | Moves, &e) != 0) s_waiting.Add(e);
        int count = s_waiting.FindIndex(w => (int)w[0] is Press or Release) + 1;
        if (count == 0) count = s_waiting.Count;
        for (int i = count - 1; i >= 0; i--)
        {
            e = s_waiting[i];
            _ = XPutBackEvent(s_display, &e);
        }
        s_waiting.RemoveRange(0, count);
    }

    [LibraryImport("libGL.so.1")] private static partial nint glXGetCurrentDisplay();
    [LibraryImport(Library)] private static partial int XCheckMaskEvent(nint display, nint mask, XEvent* found);
    [LibraryImport(Library)] private static partial int XPutBackEvent(nint display, XEvent* found);
}
