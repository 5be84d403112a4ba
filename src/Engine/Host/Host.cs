namespace Engine;

public sealed class HostOptions
{
    public string Title { get; init; } = "";

    /// <summary>Read-only files that came with the game: "Android/" and "Global/" below it.</summary>
    public string PackageFolder { get; init; } = "";

    /// <summary>
    /// Preferences, logs, device id: never wiped by the game. The downloaded resources have a folder of their own below it. Empty keeps
    /// nothing.
    /// </summary>
    public string DataFolder { get; init; } = "";

    /// <summary>The window's frame length when a run must be repeatable; 0 is real time.</summary>
    public float Step { get; init; }
    public int Width { get; init; }
    public int Height { get; init; }
    public bool Silent { get; init; }
}

/// <summary>
/// The world outside: window or none, clocks, input, files. One at a time runs in a process; a new one starts with an empty scene.
/// <see cref="RunFrame"/> is the frame.
/// </summary>
public abstract partial class Host : IDisposable
{
    protected Host(HostOptions options)
    {
        Current?.Dispose();
        Options = options;
        Current = this;
        Time.Reset();
        if (options.DataFolder.Length > 0) Directory.CreateDirectory(options.DataFolder);
        Log.Open(options.DataFolder);
        Preferences.Open(options.DataFolder);
    }

    public static Host Current { get; private set; } = null!;

    public HostOptions Options { get; }

    public abstract bool HasWindow { get; }

    /// <summary>Pixels.</summary>
    public abstract int ScreenWidth { get; }
    public abstract int ScreenHeight { get; }
    public abstract long UtcMilliseconds { get; }

    /// <summary>For devices that a hand holds. A desktop's window has nothing that shakes.</summary>
    /// <param name="kind">The device's own number for the pattern.</param>
    public virtual void Vibrate(int kind) { }

    /// <summary>Kept in the data folder from the first start on.</summary>
    public string DeviceId => field ??= LoadDeviceId();

    public string PackageFolder => Options.PackageFolder;

    /// <summary>Downloaded resources; the game wipes it when a new version is installed.</summary>
    public string WritableFolder => Path.Combine(Options.DataFolder, "resources");

    /// <summary>Set by <see cref="Quit"/>; whoever runs the frames stops then.</summary>
    public int? ExitCode { get; private set; }

    public void Quit(int exitCode = 0) => ExitCode ??= exitCode;

    string LoadDeviceId()
    {
        string file = Path.Combine(Options.DataFolder, "device.id"), id = Guid.NewGuid().ToString("N");
        if (Options.DataFolder.Length == 0) return id;
        try
        {
            if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } stored) return stored;
            AtomicFile.Write(file, id);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"{file} can't be used; this run has an id of its own", e); }
        return id;
    }

    /// <summary>
    /// Ends the game: it goes to the background, where it saves what is to go on; then come every object's last hooks.
    /// </summary>
    public virtual void Dispose()
    {
        if (Current != this) return;
        SetPaused(true);
        Routines.Clear();
        Tweens.Clear();
        Scenes.Clear();
        Tweens.Clear();   // those that last hooks have begun
        Lifecycle.Clear();
        Input.Clear();
        DelayedCalls.Clear();
        SceneObject.ForgetDoomed();
        ClearListeners();
        Preferences.Save();
        Log.Close();
        Current = null!;
        GC.SuppressFinalize(this);
    }
}
