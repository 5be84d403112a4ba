using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Opens the window. After a failure raylib would go on and crash a moment later, so everything that can fail is caught here.</summary>
static unsafe partial class Display
{
    const string Advice = "start it on a desktop, or put xvfb-run -a before the command (apt-get install xvfb xauth)";
    const string NoBridge = "The game needs XWayland, and this desktop has none: install it (apt-get install xwayland), then log out and in again.";
    const string NoDriver = "The game can't open a window: a graphics driver with OpenGL 3.3 is needed",
        LinuxDriver = " (apt-get install libgl1 libgl1-mesa-dri).", OtherDriver = ". The maker of the graphics card offers one. A remote desktop may have none.";

    /// <summary>
    /// Throws <see cref="NoWindowException"/> without a display. Without OpenGL the process ends here, with a message for the player.
    /// </summary>
    public static void OpenWindow(int width, int height, string title)
    {
        nint display = OperatingSystem.IsLinux() ? Connect() : 0;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Watch);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Closed only now, because an X server restarts when its last client leaves, and would refuse the window's own connection.
        if (display != 0) _ = XCloseDisplay(display);
    }

    /// <summary>
    /// The beginnings of raylib's messages about a missing OpenGL, a missing version or pixel format, or a driver that fails. Of the errors with number
    /// 65544 only these two kinds come from the driver. Others may be harmless.
    /// </summary>
    static readonly string[] s_fatal =
    [
        "GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545", "GLFW: Failed to initialize",
        "GLFW: Error: 65544 Description: WGL", "GLFW: Error: 65544 Description: GLX",
    ];

    static nint Connect()
    {
        string name = Environment.GetEnvironmentVariable("DISPLAY") ?? "";
        bool isWayland = Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 };   // raylib's window is one of X11, also there
        if (name.Length == 0) throw new NoWindowException(isWayland ? NoBridge : $"The game needs a display, and there is none: {Advice}");
        nint display;
        try { display = XOpenDisplay(0); }
        catch (DllNotFoundException)
        {
            throw new NoWindowException("The game needs X11: apt-get install libx11-6 libxcursor1 libxrandr2 libxi6 libxinerama1");
        }
        return display != 0 ? display : throw new NoWindowException($"The game needs a display, and {name} doesn't answer: {Advice}");
    }

    /// <summary>
    /// Reads raylib's messages while the window opens. If OpenGL is missing it ends the process, because an exception can't pass through raylib's
    /// native code.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Watch(int level, sbyte* text, sbyte* values)
    {
        string line = Logging.GetLogMessage((nint)text, (nint)values);
        if (!s_fatal.Any(line.StartsWith)) return;
        Notice.Show(NoDriver + (OperatingSystem.IsLinux() ? LinuxDriver : OtherDriver));
        Environment.Exit(1);
    }

    /// <summary>
    /// Returns the part of the main monitor that Windows' task bar leaves free, less a title bar's height. Where everything is shown larger, the task
    /// bar would otherwise cover the window's lower edge.
    /// </summary>
    public static (int Left, int Top, int Right, int Bottom) FreeArea()
    {
        const uint WorkArea = 0x30;
        const int Title = 4, Frame = 33, Padding = 92;
        int* area = stackalloc int[4];
        _ = SystemParametersInfoW(WorkArea, 0, area, 0);
        return (area[0], area[1] + GetSystemMetrics(Title) + GetSystemMetrics(Frame) + GetSystemMetrics(Padding), area[2], area[3]);
    }

    [LibraryImport("user32.dll")] private static partial int SystemParametersInfoW(uint what, uint size, int* area, uint changes);
    [LibraryImport("user32.dll")] private static partial int GetSystemMetrics(int what);
    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);
}
