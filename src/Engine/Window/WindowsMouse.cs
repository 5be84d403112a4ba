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
    const uint PointerUpdate = 0x245, PointerDown = 0x246, PointerUp = 0x247, PointerTaken = 0x24C;
    const nint NoLongPress = 1, Cancelled = 0x8000;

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
        if (message is PointerUpdate or PointerDown or PointerUp or PointerTaken)
        {
            ReadTouch(window, message, first, second);
            if (message != PointerTaken) return 0;   // otherwise Windows would make a mouse of the first finger
        }
        return CallWindowProcW(s_raylib, window, message, first, second);
    }

    /// <summary>Reads a message about a finger on a touch screen, or about a pen.</summary>
    static void ReadTouch(nint window, uint message, nint first, nint second)
    {
        var kind = message switch
        {
            _ when message == PointerTaken || (first >> 16 & Cancelled) != 0 => RawKind.LetGo,
            PointerDown => RawKind.Down,
            PointerUp => RawKind.Up,
            _ => RawKind.Move,
        };
        int* corner = stackalloc int[2];
        _ = ClientToScreen(window, corner);
        TouchScreen.News.Enqueue(new((ushort)first, kind, (short)second - corner[0], (short)(second >> 16) - corner[1]));
    }

    [LibraryImport(Library)] private static partial int ClientToScreen(nint window, int* point);
    [LibraryImport(Library)] private static partial nint SetWindowLongPtrW(nint window, int index, nint value);
    [LibraryImport(Library)] private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
    [LibraryImport(Library)] private static partial int PostMessageW(nint window, uint message, nint first, nint second);
}
