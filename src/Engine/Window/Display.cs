using System.Runtime.InteropServices;

namespace Engine;

/// <summary>On Linux raylib crashes without an X server, so that is asked for first.</summary>
static partial class Display
{
    const string Advice = "start it on a desktop, or with: xvfb-run -a ./play";

    public static void Check()
    {
        if (!OperatingSystem.IsLinux()) return;
        string name = Environment.GetEnvironmentVariable("DISPLAY") ?? "";
        if (name.Length == 0) throw new NoWindowException($"The game needs a display, and there is none: {Advice}");
        nint display;
        try { display = XOpenDisplay(0); }
        catch (DllNotFoundException)
        {
            throw new NoWindowException("The game needs X11: apt-get install libx11-6 libxcursor1 libxrandr2 libxi6 libxinerama1");
        }
        if (display == 0) throw new NoWindowException($"The game needs a display, and {name} doesn't answer: {Advice}");
        _ = XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial int XCloseDisplay(nint display);
}
