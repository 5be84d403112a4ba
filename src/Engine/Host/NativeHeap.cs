using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// On Linux the C library keeps what was freed for the next time, in a heap for nearly each thread. Pictures come and go with the game's places and are
/// unpacked on any thread, so after some fights most of those heaps would be free memory. So all threads share what there is, and pieces as large as
/// pictures go back to the system. Drawing asks for none of that size once a place has come up.
/// </summary>
public static unsafe class NativeHeap
{
    const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3, Heaps = -8, MB = 1 << 20;

    /// <summary>The first thing in the process: the number of heaps is settled when the eighth is made.</summary>
    public static void Start()
    {
        if (Find("mallopt") is not (not 0 and var found)) return;
        var set = (delegate* unmanaged<int, int, int>)found;
        _ = set(Heaps, 1);
        _ = set(MapThreshold, MB / 4);
        _ = set(TrimThreshold, 64 * MB);
        _ = set(TopPad, MB);
    }

    /// <summary>Everything that is free, for moments in which much was freed.</summary>
    internal static void GiveBack()
    {
        if (Find("malloc_trim") is not 0 and var found) _ = ((delegate* unmanaged<nuint, int>)found)(0);
    }

    /// <summary>0 where there is no such call.</summary>
    static nint Find(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out nint found) ? found : 0;
}
