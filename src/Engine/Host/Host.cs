namespace Engine;

public sealed class HostOptions
{
    public string Title { get; init; } = "";

    /// <summary>Read-only files that came with the game, in folders such as "Android" and "Global".</summary>
    public string PackageFolder { get; init; } = "";

    /// <summary>
    /// For preferences, logs and the device id. Downloaded resources have a folder of their own in it, so that they can be deleted alone. If the path
    /// is empty, nothing is kept.
    /// </summary>
    public string DataFolder { get; init; } = "";

    /// <summary>A fixed length for all frames in seconds, so that a run can be repeated exactly. 0 means real time.</summary>
    public float Step { get; init; }
    public int Width { get; init; }
    public int Height { get; init; }
    public bool Silent { get; init; }
}

/// <summary>
/// What the engine runs in: a window or none, with clocks, input and files. A process has one host at a time, and a new one starts with an empty
/// scene. <see cref="RunFrame"/> runs a frame.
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

    /// <summary>The size of the game's picture in pixels, without the bars beside it.</summary>
    public abstract int ScreenWidth { get; }
    public abstract int ScreenHeight { get; }
    public abstract long UtcMilliseconds { get; }

    /// <summary>Does nothing on a desktop, because nothing can vibrate there. A host for hand-held devices overrides it.</summary>
    /// <param name="kind">The device's own number for the pattern.</param>
    public virtual void Vibrate(int kind) { }

    /// <summary>Made at the first start and kept in the data folder.</summary>
    public string DeviceId => field ??= LoadDeviceId();

    public string PackageFolder => Options.PackageFolder;

    /// <summary>The folder of downloaded resources. The game deletes them when a new version is installed.</summary>
    public string WritableFolder => Path.Combine(Options.DataFolder, "resources");

    /// <summary>Set by <see cref="Quit"/>. The loop that runs the frames then stops.</summary>
    public int? ExitCode { get; private set; }

    public void Quit(int exitCode = 0) => ExitCode = Math.Max(ExitCode ?? 0, exitCode);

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

    /// <summary>Ends the game. First it is paused, so that it saves what must go on at the next start. Then every object's last hooks run.</summary>
    public virtual void Dispose()
    {
        if (Current != this) return;
        SetPaused(true);
        Routines.Clear();
        Tweens.Clear();
        Scenes.Clear();
        Tweens.Clear();   // OnDisable and OnDestroy may have made new tweens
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
