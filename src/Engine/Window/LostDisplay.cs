using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Notices that the X server has ended, as when the user logs out. Its library then ends the process, and nothing can keep it from that.
/// </summary>
static unsafe partial class LostDisplay
{
    static bool s_isLost;

    public static void Watch() => XSetIOErrorHandler(&Save);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Save(nint display)
    {
        if (s_isLost) return 0;   // what is done below may use the lost window
        s_isLost = true;
        Host.Guard(static () => (Host.Current as WindowHost)?.EndWithSession());
        return 0;
    }

    [LibraryImport("libX11.so.6")] private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
