using System.Runtime.InteropServices;
using Engine;
using Xunit;

namespace DesktopTests;

public sealed class WindowEventTests
{
    const string X11 = "libX11.so.6", Title = "The window of WindowEventTests";
    const int ButtonPress = 4, ButtonRelease = 5, ClientMessage = 33, HangUp = 1;
    const uint WindowsPress = 0x201, WindowsRelease = 0x202, WindowsSessionEnds = 0x16;

    [DllImport(X11)] static extern nint XOpenDisplay(nint name);
    [DllImport(X11)] static extern nint XDefaultRootWindow(nint display);
    [DllImport(X11)] static extern nint XInternAtom(nint display, string name, int onlyIfExists);
    [DllImport(X11)] static extern int XFetchName(nint display, nint window, out nint name);
    [DllImport(X11)] static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out uint count);
    [DllImport(X11)] static extern int XSendEvent(nint display, nint window, int propagate, nint mask, nint[] message);
    [DllImport(X11)] static extern int XCloseDisplay(nint display);
    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern nint FindWindowW(string? kind, string title);
    [DllImport("user32.dll")] static extern int PostMessageW(nint window, uint message, nint first, nint second);
    [DllImport("user32.dll")] static extern nint SendMessageW(nint window, uint message, nint first, nint second);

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

    /// <summary>Sends what a desktop sends when the user taps a touchpad: a press and its release at once.</summary>
    static void Tap()
    {
        if (OperatingSystem.IsWindows())
        {
            foreach (uint message in new[] { WindowsPress, WindowsRelease }) _ = PostMessageW(FindWindowW(null, Title), message, 0, 0);
            return;
        }
        nint display = XOpenDisplay(0), window = Find(display, XDefaultRootWindow(display));
        foreach (int type in new[] { ButtonPress, ButtonRelease })
        {
            var message = new nint[24];
            (message[0], message[4], message[10]) = (type, window, (nint)1 << 32);   // the left button
            _ = XSendEvent(display, window, 0, 0, message);
        }
        _ = XCloseDisplay(display);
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

    /// <summary>As soon as the window has taken this message, Windows may end the process.</summary>
    [Fact]
    public void ALogoutOfWindowsSavesAtOnce()
    {
        if (!OperatingSystem.IsWindows()) return;
        using var host = new WindowHost(new HostOptions { Width = 270, Height = 480, Silent = true, Title = Title });
        var saver = new SceneObject("Saver").AddComponent<Saver>();
        bool inTime = false;
        int frame = 0;
        Host.AfterUpdate += () =>
        {
            if (++frame == 60) host.Quit(1);
            if (frame != 10) return;
            _ = SendMessageW(FindWindowW(null, Title), WindowsSessionEnds, 1, 0);
            inTime = saver.HasSaved;
        };
        Assert.Equal(0, host.Run());
        Assert.True(inTime);
    }

    [Fact]
    public void ATapArrivesThoughItHasNoLength()
    {
        if (OperatingSystem.IsMacOS()) return;
        using var host = new WindowHost(new HostOptions { Width = 270, Height = 480, Silent = true, Title = Title });
        int frame = 0;
        Host.AfterUpdate += () =>
        {
            if (++frame == 10) Tap();
            else if (Input.WentDown() && Input.WentUp()) host.Quit();
            else if (frame == 60) host.Quit(1);
        };
        Assert.Equal(0, host.Run());
    }
}
