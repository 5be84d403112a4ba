using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Keeps native memory small on Linux. There the C library has a heap for nearly each thread, and keeps freed memory for later. Pictures are unpacked
/// on any thread, so after some fights most of those heaps would be unused memory. Therefore all threads share one heap, and blocks as large as
/// pictures go back to the system. This doesn't slow down drawing, which needs no such blocks once everything is loaded.
/// </summary>
public static unsafe class NativeHeap
{
    const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3, Heaps = -8, MB = 1 << 20;

    /// <summary>Must be the first call in the process, because the C library accepts no limit any more once it has made several heaps.</summary>
    public static void Start()
    {
        if (Find("mallopt") is not (not 0 and var found)) return;
        var set = (delegate* unmanaged<int, int, int>)found;
        _ = set(Heaps, 1);
        _ = set(MapThreshold, MB / 4);
        _ = set(TrimThreshold, 64 * MB);
        _ = set(TopPad, MB);
    }

    /// <summary>Gives all free memory back to the system. Called after the game has freed many pictures.</summary>
    internal static void GiveBack()
    {
        if (Find("malloc_trim") is not 0 and var found) _ = ((delegate* unmanaged<nuint, int>)found)(0);
    }

    /// <summary>Returns 0 on other systems than Linux, or if the C library has no such function.</summary>
    static nint Find(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out nint found) ? found : 0;
}
