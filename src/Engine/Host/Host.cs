namespace Engine;

public sealed class HostOptions
{
    public string Title { get; init; } = "";

    /// <summary>Read-only files that came with the game: "Android/" and "Global/" below it.</summary>
    public string PackageFolder { get; init; } = "";

    /// <summary>Preferences, logs, device id: never wiped by the game. The downloaded resources have a folder of their own below it.</summary>
    public string DataFolder { get; init; } = "";

    /// <summary>The window's frame length when a run must be repeatable; 0 is real time.</summary>
    public float Step { get; init; }
    public int Width { get; init; }
    public int Height { get; init; }
    public bool Silent { get; init; }
}

/// <summary>
/// The world outside: window or none, clocks, input, files. One at a time runs in a process.
/// A frame: pointer and key events; fixed steps; Start of new components, then Update; due routines and tweens; animators and skeletons;
/// LateUpdate, the update list, late tweens; layout; drawing; end-of-frame routines.
/// </summary>
public abstract partial class Host
{
    public static Host Current { get; private protected set; } = null!;

    public HostOptions Options { get; protected init; } = new();

    public abstract bool HasWindow { get; }

    /// <summary>Pixels.</summary>
    public abstract int ScreenWidth { get; }
    public abstract int ScreenHeight { get; }
    public abstract long UtcMilliseconds { get; }

    /// <summary>Kept in the data folder from the first start on.</summary>
    public string DeviceId => throw new NotImplementedException();

    public string PackageFolder => Options.PackageFolder;

    /// <summary>Downloaded resources; the game wipes it when a new version is installed.</summary>
    public string WritableFolder => Path.Combine(Options.DataFolder, "resources");

    /// <summary>Runs after LateUpdate and before late tweens: the game's update list.</summary>
    public static event Action? AfterUpdate;

    public static event Action<bool>? FocusChanged;

    /// <summary>Minimised and restored.</summary>
    public static event Action<bool>? PauseChanged;

    public static event Action? Quitting;

    /// <summary>For whatever comes back from another thread: runs at the start of the next frame.</summary>
    public static void Post(Action action) => throw new NotImplementedException();

    public void Quit(int exitCode = 0) => throw new NotImplementedException();

    /// <summary>Runs it; an exception is logged and goes no further.</summary>
    public static void Guard(Action action) => throw new NotImplementedException();
}

/// <summary>No window, no sound; time goes on by hand.</summary>
public sealed partial class HeadlessHost : Host
{
    public HeadlessHost(HostOptions options) { }

    public override bool HasWindow => false;
    public override int ScreenWidth => Options.Width;
    public override int ScreenHeight => Options.Height;
    public override long UtcMilliseconds => throw new NotImplementedException();

    /// <summary>One frame of this length, with the fixed steps that fall into it.</summary>
    public void Step(float seconds = 1 / 60f) => throw new NotImplementedException();

    /// <summary>Steps frames until it is true; false after that many game seconds.</summary>
    public bool StepUntil(Func<bool> condition, float maxSeconds = 10) => throw new NotImplementedException();

    /// <summary>The same path as a real pointer.</summary>
    public void PointerDown(string objectName, int pointerId = -1) => throw new NotImplementedException();
    public void PointerUp(int pointerId = -1) => throw new NotImplementedException();
    public void Click(string objectName) => throw new NotImplementedException();
}
