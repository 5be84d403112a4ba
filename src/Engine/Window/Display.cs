using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Opens the window. raylib goes on after a failure and crashes a moment later, so all that can fail is caught before.</summary>
static unsafe partial class Display
{
    const string Advice = "start it on a desktop, or with: xvfb-run -a ./play (apt-get install xvfb xauth)";
    const string NoDriver = "The game can't open a window: a graphics driver with OpenGL 3.3 is needed (on Linux: apt-get install libgl1 libgl1-mesa-dri).";

    /// <summary>Throws <see cref="NoWindowException"/> without a display. Without OpenGL the process ends here with a sentence for the player.</summary>
    public static void OpenWindow(int width, int height, string title)
    {
        nint display = OperatingSystem.IsLinux() ? Connect() : 0;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Watch);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Not before: an X server starts anew when its last client leaves, and would refuse the window's own connection.
        if (display != 0) _ = XCloseDisplay(display);
    }

    /// <summary>No such API, version or picture format.</summary>
    static readonly string[] s_fatal = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545", "GLFW: Failed to initialize"];

    static nint Connect()
    {
        string name = Environment.GetEnvironmentVariable("DISPLAY") ?? "";
        if (name.Length == 0) throw new NoWindowException($"The game needs a display, and there is none: {Advice}");
        nint display;
        try { display = XOpenDisplay(0); }
        catch (DllNotFoundException)
        {
            throw new NoWindowException("The game needs X11: apt-get install libx11-6 libxcursor1 libxrandr2 libxi6 libxinerama1");
        }
        return display != 0 ? display : throw new NoWindowException($"The game needs a display, and {name} doesn't answer: {Advice}");
    }

    /// <summary>No exception can leave through raylib's own code.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Watch(int level, sbyte* text, sbyte* values)
    {
        string line = Logging.GetLogMessage((nint)text, (nint)values);
        if (!s_fatal.Any(line.StartsWith)) return;
        Console.Error.WriteLine(NoDriver);
        Environment.Exit(1);
    }

    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);
}
