using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What each finger on a touch screen does. raylib sees only the first finger, as a mouse. On Windows <see cref="WindowsMouse"/> fills the queue.
/// This class does it for X11, where the first finger is no longer a mouse as soon as a program has asked for touches.
/// </summary>
static unsafe partial class TouchScreen
{
    const string Library = "libX11.so.6", Extension = "libXi.so.6";
    const int Begin = 18, Update = 19, End = 20, AllPointers = 1, ActsAsMouse = 1 << 17;

    /// <summary>One thing that a finger has done.</summary>
    /// <param name="Finger">The system's number for the finger, from its press to its release.</param>
    /// <param name="X">The distance from the left edge of the window, in pixels.</param>
    /// <param name="Y">The distance from the top of the window.</param>
    public readonly record struct Touched(uint Finger, RawKind Kind, int X, int Y);

    struct EventMask
    {
        public int Device, Length;
        public int* Events;
    }

    struct TouchEvent
    {
        public int Type;
        public nint Serial;
        public int Sent;
        public nint Display;
        public int Extension, Kind;
        public nint Time;
        public int Device, Source, Finger;
        public nint Root, Window, Child;
        public double RootX, RootY, X, Y;
        public int Flags;
    }

    static nint s_display;
    static int s_screen;

    public static Queue<Touched> News { get; } = new();

    /// <summary>Asks for the touches of a window of X11. If the X server or its library is too old for them, the first finger stays a mouse.</summary>
    public static void Open(nint window)
    {
        if (s_display == 0) s_display = XOpenDisplay(0);   // because raylib's connection has agreed on a version without touches
        int major = 2, minor = 2, events = 1 << Begin | 1 << Update | 1 << End;
        var mask = new EventMask { Device = AllPointers, Length = sizeof(int), Events = &events };
        try
        {
            if (s_display == 0 || XIQueryVersion(s_display, &major, &minor) != 0 || (major, minor).CompareTo((2, 2)) < 0) return;
            _ = XISelectEvents(s_display, window, &mask, 1);
        }
        catch (DllNotFoundException) { }
    }

    /// <summary>Reads what has happened under X11 since the last call.</summary>
    public static void Advance()
    {
        if (s_display == 0) return;
        MouseQueue.XEvent e;
        while (XPending(s_display) > 0)
        {
            _ = XNextEvent(s_display, &e);
            if (XGetEventData(s_display, &e) == 0) continue;
            Read(*(TouchEvent*)e[6]);
            XFreeEventData(s_display, &e);
        }
    }

    static void Read(in TouchEvent e)
    {
        // Old drivers also report fingers on a touchpad. Those never act as a mouse, because the touchpad itself does.
        if ((e.Flags & ActsAsMouse) != 0) s_screen = e.Source;
        if (e.Source != s_screen) return;
        News.Enqueue(new((uint)e.Finger, e.Kind == Begin ? RawKind.Down : e.Kind == End ? RawKind.Up : RawKind.Move, (int)e.X, (int)e.Y));
    }

    [LibraryImport(Library)] private static partial nint XOpenDisplay(nint name);
    [LibraryImport(Library)] private static partial int XPending(nint display);
    [LibraryImport(Library)] private static partial int XNextEvent(nint display, MouseQueue.XEvent* next);
    [LibraryImport(Library)] private static partial int XGetEventData(nint display, MouseQueue.XEvent* cookie);
    [LibraryImport(Library)] private static partial void XFreeEventData(nint display, MouseQueue.XEvent* cookie);
    [LibraryImport(Extension)] private static partial int XIQueryVersion(nint display, int* major, int* minor);
    [LibraryImport(Extension)] private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
