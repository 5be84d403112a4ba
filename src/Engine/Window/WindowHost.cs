using System.Diagnostics;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Runs the game in a window of the desktop.</summary>
public sealed partial class WindowHost : Host
{
    /// <summary>Limits of the width divided by the height. Windows beyond them show bars.</summary>
    const float Narrowest = 9f / 21, Widest = 3f / 4;

    readonly WindowInput _input = new();
    readonly Stopwatch _clock = Stopwatch.StartNew();
    readonly List<string> _pictures = [];
    readonly float[] _work = new float[8];
    /// <summary>Set while a script plays, because the real mouse and keys would disturb it.</summary>
    public bool IgnoresHands { get; set; }

    /// <summary>If more milliseconds than this lie between two frames, the computer has slept.</summary>
    const long LongestPicture = 10_000;

    Beat _beat;
    bool _focused = true, _minimised, _isClosed;
    long _seenAt;
    ExceptionDispatchInfo? _heldError;

    /// <summary>The time when the last frame began.</summary>
    double _frameAt;

    /// <summary>Kept until everything is saved, because a closed terminal and a logout send SIGHUP more than once, or together with SIGTERM.</summary>
    PosixSignalRegistration? _hungUp;

    /// <summary>Throws <see cref="NoWindowException"/>, whose text is for the player, when there is no display.</summary>
    public WindowHost(HostOptions options) : base(options)
    {
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow);
        Display.OpenWindow(options.Width > 0 ? options.Width : 540, options.Height > 0 ? options.Height : 960, options.Title);
        WindowIcon.Set(Path.Combine(options.PackageFolder, "icon.ico"));
        if (options.Height <= 0) FitMonitor();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!options.Silent) AudioDevice.Open();
        if (options.Step > 0) Chance.Seed(1);   // a fixed seed, so that the run can be repeated exactly
        Drawing.Start();
        SideContext.Open();
        MouseQueue.Open();
        if (!Gl.DrawsInSoftware) Raylib.SetWindowState(ConfigFlags.VSyncHint);
        _beat = FindBeat();
        FitPicture();
    }

    static Beat FindBeat() => new(Gl.DrawsInSoftware ? 0 : Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()));

    public override bool HasWindow => true;
    public override int ScreenWidth => _width;
    public override int ScreenHeight => _height;
    public override long UtcMilliseconds => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    int _width, _height;

    /// <summary>Puts the window on the main monitor. Called after it is opened, because the monitors aren't known before.</summary>
    static void FitMonitor()
    {
        const int Main = 0;
        int high = Raylib.GetMonitorHeight(Main), wide = Raylib.GetMonitorWidth(Main);
        if (high <= 0) return;
        var corner = Raylib.GetMonitorPosition(Main);
        var (left, top, right, bottom) = ((int)corner.X, (int)corner.Y, (int)corner.X + wide, (int)corner.Y + high);
        if (OperatingSystem.IsWindows()) (left, top, right, bottom) = Display.FreeArea();
        int height = Math.Min((int)(high * 0.88f), bottom - top), width = Math.Min(right - left, height * 9 / 16);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((left + right - width) / 2, (top + bottom - height) / 2);
    }

    void FitPicture()
    {
        int wide = Math.Max(1, Raylib.GetRenderWidth()), high = Math.Max(1, Raylib.GetRenderHeight());
        _width = Math.Min(wide, (int)MathF.Round(high * Widest));
        _height = Math.Min(high, (int)MathF.Round(wide / Narrowest));
        Drawing.Corner = ((wide - _width) / 2, (high - _height) / 2);
    }

    /// <summary>Runs frames until the game quits or the window is closed. Returns the exit code.</summary>
    public int Run()
    {
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitOnSignal);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitOnSignal);
        _hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, signal =>
        {
            signal.Cancel = true;
            _isClosed = true;   // not Quit, after which a SIGTERM would end the process at once
        });
        double begun = _frameAt = Now;
        _seenAt = UtcMilliseconds;
        while (ExitCode == null && !_isClosed)
        {
            double now = Now;
            DrawFrame(now);
            ReadHands();   // also here, because on a slow machine drawing and showing a frame both take long
            double held = Hold();
            Raylib.SwapScreenBuffer();
            NoteWork(Now - now - held);
            if (Time.Frame == 1)
            {
                Log.Info(FormattableString.Invariant($"first picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:F0} ms"));
                HeadStart.Begin();
            }
            WaitUntil(_beat.Next(Now, Math.Clamp(Time.TargetFrameRate, 10, 1000)));
        }
        Log.Info(FormattableString.Invariant($"{Time.Frame} pictures in {Now - begun:F1} s"));
        return ExitCode ?? 0;
    }

    void DrawFrame(double now)
    {
        double length = Options.Step > 0 ? Options.Step : now - _frameAt;
        _frameAt = now;
        WatchWindow();
        RunFrame(Math.Min(length, 0.25));
        SavePictures();
    }

    /// <summary>
    /// Runs a frame inside raylib's poll, and so must not poll itself. An error in it is thrown when the poll returns, because it can't pass through
    /// raylib's native code.
    /// </summary>
    public void RunHeldFrame()
    {
        if (ExitCode != null || _isClosed || _heldError != null) return;
        try
        {
            FitPicture();
            DrawFrame(Now);
            Raylib.SwapScreenBuffer();
        }
        catch (Exception e) { _heldError = ExceptionDispatchInfo.Capture(e); }
    }

    /// <summary>Saves at once what must go on at the next start, because the process may end as soon as this returns.</summary>
    public void EndWithSession()
    {
        SetPaused(true);
        Preferences.Save();
        _isClosed = true;
    }

    /// <summary>Waits until it is time to show the frame. Returns the seconds that it waited.</summary>
    unsafe double Hold()
    {
        double drawn = Now, held = Math.Max(0, _beat.SwapAt - drawn);
        if (held == 0) return 0;
        Gl.Flush();
        WaitUntil(drawn + held);
        return held;
    }

    /// <summary>The first signal ends the game as if its window had been closed, a second one ends the process at once.</summary>
    void QuitOnSignal(PosixSignalContext signal)
    {
        if (ExitCode != null) Environment.Exit(1);
        signal.Cancel = true;
        Quit();
    }

    void NoteWork(double seconds)
    {
        _work[Time.Frame % _work.Length] = (float)seconds;
        if (Time.Frame >= _work.Length) Time.Work = _work.Min();
    }

    double Now => _clock.Elapsed.TotalSeconds;

    /// <summary>Must be called often, because on macOS raylib forgets a click that begins and ends between two calls.</summary>
    void ReadHands()
    {
        do
        {
            MouseQueue.Advance();
            Raylib.PollInputEvents();
            _heldError?.Throw();
            _isClosed |= Raylib.WindowShouldClose() || LostDisplay.HasTakenWindow;   // the next call of raylib forgets it
            FitPicture();
            if (IgnoresHands) TouchScreen.News.Clear();
            else _input.Harvest(_height + Drawing.Corner.Y);
        }
        while (MouseQueue.GoesOn);
    }

    /// <summary>Reads the input every millisecond or two while it waits.</summary>
    void WaitUntil(double due)
    {
        do
        {
            ReadHands();
            double left = due - Now;
            if (left > 0.0022) Thread.Sleep(1);
            else while (Now < due) Thread.SpinWait(60);
        }
        while (Now < due);
    }

    void WatchWindow()
    {
        if (Raylib.IsWindowFocused() != _focused)
        {
            SetFocus(_focused = !_focused);
            if (!_focused && !IgnoresHands) _input.LetGo();
            _beat = FindBeat();   // the window may be on another monitor now, and Waits may have become false while it was hidden
        }
        if (Raylib.IsWindowMinimized() != _minimised) SetPaused(_minimised = !_minimised);
        WatchSleep();
    }

    /// <summary>
    /// Notices a jump of the clock, because nothing else announces that the computer has slept. The game is then told that it was paused.
    /// </summary>
    void WatchSleep()
    {
        long before = _seenAt;
        _seenAt = UtcMilliseconds;
        if (_seenAt - before < LongestPicture || _minimised) return;
        SetPaused(true);
        SetPaused(false);
    }

    /// <summary>Saves the next frame that is drawn.</summary>
    public void SavePicture(string file) => _pictures.Add(file);

    unsafe void SavePictures()
    {
        foreach (var file in _pictures)
        {
            var image = new Raylib_cs.Image
            {
                Data = Rlgl.ReadScreenPixels(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()),
                Width = Raylib.GetRenderWidth(), Height = Raylib.GetRenderHeight(), Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            };
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            if (!Raylib.ExportImage(image, file)) Fail($"no picture saved as {file}");
            Raylib.UnloadImage(image);
        }
        _pictures.Clear();
    }

    /// <summary>Says why the program can't do what its arguments ask for, and ends it with exit code 1.</summary>
    public void Fail(string why)
    {
        Log.Error(why);
        Console.Error.WriteLine(why);
        Quit(1);
    }

    public override void Dispose()
    {
        base.Dispose();
        AudioDevice.Close();
        Drawing.Stop();
        SideContext.Close();
        if (Raylib.IsWindowReady()) Raylib.CloseWindow();
        _hungUp?.Dispose();
    }
}

/// <summary>Its message is one sentence for the player.</summary>
public sealed class NoWindowException(string message) : Exception(message);
