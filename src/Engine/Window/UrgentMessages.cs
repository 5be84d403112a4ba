using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Messages of Windows that can't wait until raylib's poll returns.</summary>
static partial class UrgentMessages
{
    const string Library = "user32.dll";
    const uint SessionEnds = 0x16, Tick = 0x113, MenuOpens = 0x211, MenuCloses = 0x212, MoveBegins = 0x231, MoveEnds = 0x232;
    const nint Timer = 1;
    const uint Milliseconds = 10;

    /// <summary>
    /// Called for every message of the window. As long as the player holds the title bar or a border, or has the window's menu open, the poll doesn't
    /// return. A timer then runs the frames.
    /// </summary>
    public static void See(nint window, uint message, nint first)
    {
        if (Host.Current is not WindowHost host) return;
        if (message is MoveBegins or MenuOpens) _ = SetTimer(window, Timer, Milliseconds, 0);
        else if (message is MoveEnds or MenuCloses) _ = KillTimer(window, Timer);
        else if (message == Tick && first == Timer) host.RunHeldFrame();
        else if (message == SessionEnds && first != 0) host.EndWithSession();
    }

    [LibraryImport(Library)] private static partial nint SetTimer(nint window, nint id, uint milliseconds, nint call);
    [LibraryImport(Library)] private static partial int KillTimer(nint window, nint id);
}
