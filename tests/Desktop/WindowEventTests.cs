using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using Xunit;

namespace DesktopTests;

public sealed class WindowEventTests
{
    const string X11 = "libX11.so.6", Title = "The window of WindowEventTests";
    const int ButtonPress = 4, ButtonRelease = 5, MotionNotify = 6, ClientMessage = 33, HangUp = 1;
    const uint WindowsMove = 0x200, WindowsPress = 0x201, WindowsRelease = 0x202, WindowsSessionEnds = 0x16, WindowsTick = 0x113;

    [DllImport(X11)] static extern nint XOpenDisplay(nint name);
    [DllImport(X11)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X11)] static extern nint XInternAtom(nint display, string name, int onlyIfExists);
    [DllImport(X11)] static extern int XFetchName(nint display, nint window, out nint name);
    [DllImport(X11)] static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out uint count);
    [DllImport(X11)] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, nint[] message);
    [DllImport(X11)] static extern int XDestroyWindow(nint display, nint window);
    [DllImport(X11)] static extern int XCloseDisplay(nint display);
    [DllImport(X11)] static extern nint XSetIOErrorHandler(nint handler);
    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern nint FindWindowW(string? kind, string title);
    [DllImport("user32.dll")] static extern int PostMessageW(nint window, uint message, nint first, nint second);
    [DllImport("user32.dll")] static extern nint SendMessageW(nint window, uint message, nint first, nint second);
    [DllImport("user32.dll")] static extern int ClientToScreen(nint window, int[] point);

    /// <summary>What the library of X11 calls when the server has ended.</summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)] delegate int LostDisplayHandler(nint display);

    static nint Find(nint display, nint window)
    {
        if (XFetchName(display, window, out nint name) != 0 && Marshal.PtrToStringUTF8(name) == Title) return window;
        _ = XQueryTree(display, window, out _, out _, out nint children, out uint count);
        return Enumerable.Range(0, (int)count).Select(i => Find(display, Marshal.ReadIntPtr(children, i * nint.Size))).FirstOrDefault(found => found != 0);
    }

    /// <summary>Sends what a desktop sends when the user closes the window.</summary>
    static void CloseWindow()
    {
        nint display = XOpenDisplay(0), window = Find(display, XDefaultRootWindow(display));
        var message = new nint[24];
        (message[0], message[4], message[5], message[6]) = (ClientMessage, window, XInternAtom(display, "WM_PROTOCOLS", 0), 32);
        message[7] = XInternAtom(display, "WM_DELETE_WINDOW", 0);
        _ = XSendEvent(display, window, 0, 0, message);
        _ = XCloseDisplay(display);
    }

    /// <summary>
    /// Sends what a desktop sends when the user moves the mouse with a touchpad and then taps that: a press and its release at once.
    /// </summary>
    static void Tap(int x, int y)
    {
        if (OperatingSystem.IsWindows())
        {
            nint place = y << 16 | x;
            foreach (uint message in new[] { WindowsMove, WindowsPress, WindowsRelease }) _ = PostMessageW(FindWindowW(null, Title), message, 0, place);
            return;
        }
        nint display = XOpenDisplay(0), window = Find(display, XDefaultRootWindow(display));
        foreach (int type in new[] { MotionNotify, ButtonPress, ButtonRelease })
        {
            var message = new nint[24];
            (message[0], message[4], message[8]) = (type, window, (nint)y << 32 | (nint)x);
            if (type != MotionNotify) message[10] = (nint)1 << 32;   // the left button
            _ = XSendEvent(display, window, 0, 0, message);
        }
        _ = XCloseDisplay(display);
    }

    /// <summary>Reports what a finger on a touch screen does, on Windows with the system's messages.</summary>
    static void Touch(uint finger, RawKind kind, int x, int y)
    {
        if (!OperatingSystem.IsWindows())
        {
            TouchScreen.News.Enqueue(new(finger, kind, x, y));   // no program can send touches to another one
            return;
        }
        const uint PointerUpdate = 0x245, PointerDown = 0x246, PointerUp = 0x247, Cancelled = 0x8000;
        nint window = FindWindowW(null, Title);
        int[] corner = [0, 0];
        _ = ClientToScreen(window, corner);
        uint flags = kind == RawKind.LetGo ? Cancelled : 0;
        _ = PostMessageW(window, kind switch { RawKind.Down => PointerDown, RawKind.Move => PointerUpdate, _ => PointerUp },
            (nint)(flags << 16 | finger), (corner[1] + y) << 16 | (ushort)(corner[0] + x));
    }

    /// <summary>Writes down what pointers do, and where.</summary>
    sealed class Pad : Component, IPointerDown, IDrag, IPointerUp, IPointerClick
    {
        public readonly List<string> Seen = [];
        void Note(string what, PointerEvent e) => Seen.Add(FormattableString.Invariant($"{e.PointerId} {what} {e.Position.X} {e.Position.Y}"));
        public void OnPointerDown(PointerEvent e) => Note("down", e);
        public void OnDrag(PointerEvent e) => Note("drag", e);
        public void OnPointerUp(PointerEvent e) => Note("up", e);
        public void OnPointerClick(PointerEvent e) => Note("click", e);
    }

    /// <summary>Opens a window that is filled with a pad, and returns what the pad has seen after this input.</summary>
    static List<string> See(int width, Action input)
    {
        using var host = new WindowHost(new HostOptions { Width = width, Height = 480, Silent = true, Title = Title });
        var pad = new SceneObject("Pad", new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>().Transform, ui: true);
        pad.Rect.SizeDelta = new Vector2(4000, 4000);
        pad.AddComponent<Image>();
        var seen = pad.AddComponent<Pad>().Seen;
        int frame = 0;
        Host.AfterUpdate += () =>
        {
            if (++frame == 10) input();
            else if (frame == 30) host.Quit();
        };
        host.Run();
        return seen;
    }

    /// <summary>The host reads the window's events many times for each picture, and is told only once that the window was closed.</summary>
    [Fact]
    public void AClosedWindowEndsTheGame()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var host = new WindowHost(new HostOptions { Width = 270, Height = 480, Silent = true, Title = Title });
        int frame = 0;
        Host.AfterUpdate += () =>
        {
            if (++frame == 10) CloseWindow();
            else if (frame == 60) host.Quit(1);
        };
        Assert.Equal(0, host.Run());
    }

    /// <summary>What a Wayland desktop does at a logout, a moment before its X server ends. Whatever is drawn from then on fails.</summary>
    [Fact]
    public void AWindowThatTheDesktopTakesAwayEndsTheGame()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var host = new WindowHost(new HostOptions { Width = 270, Height = 480, Silent = true, Title = Title });
        int frame = 0;
        Host.AfterUpdate += () =>
        {
            if (++frame == 60) host.Quit(1);
            if (frame != 10) return;
            nint display = XOpenDisplay(0);
            _ = XDestroyWindow(display, Find(display, XDefaultRootWindow(display)));
            _ = XCloseDisplay(display);
        };
        Assert.Equal(0, host.Run());
    }

    [DllImport("libc")] static extern int kill(int process, int signal);

    /// <summary>A terminal that is closed sends SIGHUP twice. The second one may come while the game is saving.</summary>
    [Fact]
    public void AClosedTerminalEndsTheGame()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var host = new WindowHost(new HostOptions { Width = 270, Height = 480, Silent = true });
        int frame = 0;
        Host.AfterUpdate += () =>
        {
            if (++frame == 10) _ = kill(Environment.ProcessId, HangUp);
            else if (frame == 60) host.Quit(1);
        };
        Assert.Equal(0, host.Run());
        _ = kill(Environment.ProcessId, HangUp);
        Thread.Sleep(100);   // until it has arrived
    }

    sealed class Saver : Component
    {
        public bool HasSaved { get; private set; }

        protected internal override void OnApplicationPause(bool paused) => HasSaved = paused;
    }

    /// <summary>As soon as the game has heard of the logout, Windows may end the process. The library of X11 always does.</summary>
    [Fact]
    public void ALogoutSavesAtOnce()
    {
        if (OperatingSystem.IsMacOS()) return;
        using var host = new WindowHost(new HostOptions { Width = 270, Height = 480, Silent = true, Title = Title });
        var saver = new SceneObject("Saver").AddComponent<Saver>();
        bool inTime = false;
        int frame = 0;
        Host.AfterUpdate += () =>
        {
            if (++frame == 60) host.Quit(1);
            if (frame != 10) return;
            if (OperatingSystem.IsWindows()) _ = SendMessageW(FindWindowW(null, Title), WindowsSessionEnds, 1, 0);
            else Marshal.GetDelegateForFunctionPointer<LostDisplayHandler>(XSetIOErrorHandler(0))(0);
            inTime = saver.HasSaved;
        };
        Assert.Equal(0, host.Run());
        Assert.True(inTime);
    }

    sealed class Torn : Graphic
    {
        bool _drawn;

        internal override void Draw(Painter painter)
        {
            if (_drawn) return;
            _drawn = true;
            throw new InvalidDataException();
        }
    }

    /// <summary>Windows asks for frames while the player moves the window. An exception must not reach its code, but end the game afterwards.</summary>
    [Fact]
    public void AnErrorWhileTheWindowIsMovedIsThrownWhenThePlayerLetsItGo()
    {
        using var host = new WindowHost(new HostOptions { Width = 270, Height = 480, Silent = true, Title = Title });
        new SceneObject("Torn", new SceneObject("Canvas", null, ui: true).AddComponent<Canvas>().Transform, ui: true).AddComponent<Torn>();
        if (OperatingSystem.IsWindows()) _ = SendMessageW(FindWindowW(null, Title), WindowsTick, 1, 0);
        else host.RunHeldFrame();
        Host.AfterUpdate += () => host.Quit();
        Assert.Throws<InvalidDataException>(() => host.Run());
    }

    [Fact]
    public void TapsArriveOneByOneAtTheirPlacesThoughTheyHaveNoLength()
    {
        if (OperatingSystem.IsMacOS()) return;
        var seen = See(270, () =>
        {
            Tap(20, 79);
            Tap(120, 179);
        });
        Assert.Equal(["-1 down 20 400", "-1 up 20 400", "-1 click 20 400", "-1 down 120 300", "-1 up 120 300", "-1 click 120 300"], seen);
    }

    /// <summary>The window is so wide that there are bars of 60 pixels beside the game's picture.</summary>
    [Fact]
    public void EachFingerOnATouchScreenCountsByItself()
    {
        if (OperatingSystem.IsMacOS()) return;
        var seen = See(480, () =>
        {
            Touch(7, RawKind.Down, 80, 79);
            Touch(8, RawKind.Down, 160, 79);
            Touch(8, RawKind.Move, 160, 179);
            Touch(7, RawKind.Up, 80, 79);
            Touch(9, RawKind.Down, 80, 79);
            Touch(8, RawKind.Up, 160, 179);
            Touch(9, RawKind.LetGo, 80, 79);
            Touch(9, RawKind.Move, 80, 379);
        });
        Assert.Equal(["-1 down 20 400", "1 down 100 400", "1 drag 100 300", "-1 up 20 400", "-1 click 20 400", "-1 down 20 400", "1 up 100 300",
            "1 click 100 300", "-1 up 20 400"], seen);
    }
}
