using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// On Linux the C library keeps what was freed for the next time. Textures come and go with the game's places, so pieces as large as they go
/// back to the system; smaller ones stay, since the driver wants them again in every frame.
/// </summary>
static unsafe class NativeHeap
{
    const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3, MB = 1 << 20;

    /// <summary>Before the first texture.</summary>
    public static void Start()
    {
        if (Find("mallopt") is not (not 0 and var found)) return;
        var set = (delegate* unmanaged<int, int, int>)found;
        _ = set(MapThreshold, 2 * MB);
        _ = set(TrimThreshold, 64 * MB);
        _ = set(TopPad, MB);
    }

    /// <summary>Everything that is free, for moments in which much was freed.</summary>
    public static void GiveBack()
    {
        if (Find("malloc_trim") is not 0 and var found) _ = ((delegate* unmanaged<nuint, int>)found)(0);
    }

    /// <summary>0 where there is no such call.</summary>
    static nint Find(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out nint found) ? found : 0;
}
