using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The part of <see cref="MouseQueue"/> for Windows. It stands before raylib's window procedure, and keeps back whatever the mouse does after the
/// first press, release or notch of a poll.
/// </summary>
static unsafe partial class WindowsMouse
{
    const string Library = "user32.dll";
    const int Procedure = -4;
    const uint Move = 0x200, Last = 0x20E, AskForGestures = 0x2CC;
    const nint NoLongPress = 1;

    static readonly List<(uint Message, nint First, nint Second)> s_waiting = [];
    static nint s_window, s_raylib;
    static bool s_full;

    public static void Open(nint window)
    {
        s_window = window;
        s_raylib = SetWindowLongPtrW(window, Procedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Receive);
    }

    public static bool GoesOn => s_waiting.Count > 0;

    /// <summary>Sends again what was kept back. Windows delivers it before anything newer from the mouse.</summary>
    public static void Advance()
    {
        s_full = false;
        foreach (var (message, first, second) in s_waiting) _ = PostMessageW(s_window, message, first, second);
        s_waiting.Clear();
    }

    [UnmanagedCallersOnly]
    static nint Receive(nint window, uint message, nint first, nint second)
    {
        UrgentMessages.See(window, message, first);
        // Otherwise a finger that rests on a touch screen is a click of the right button, and counts only when it is lifted.
        if (message == AskForGestures) return NoLongPress;
        if (message is >= Move and <= Last)
        {
            if (s_full)
            {
                s_waiting.Add((message, first, second));
                return 0;
            }
            s_full = message != Move;
        }
        return CallWindowProcW(s_raylib, window, message, first, second);
    }

    [LibraryImport(Library)] private static partial nint SetWindowLongPtrW(nint window, int index, nint value);
    [LibraryImport(Library)] private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
    [LibraryImport(Library)] private static partial int PostMessageW(nint window, uint message, nint first, nint second);
}
