using System.Diagnostics;
using System.Reflection;
using Engine;

/// <summary>
/// For developers: shows in the running game what is saved in content/. The content tool packs it, and the game goes over to the new bundles. Does
/// nothing on machines that haven't built the game.
/// </summary>
sealed class LiveContent : IDisposable
{
    /// <summary>Packing waits until no file has changed for this time, because editors write a file in several steps.</summary>
    const int QuietMilliseconds = 60;

    readonly FileSystemWatcher? _watcher;
    readonly Timer? _timer;
    readonly string _source = Metadata("ContentSource"), _made = Metadata("ContentMade"), _output = Metadata("ContentOutput"), _tool = Metadata("ContentTool");
    Process? _packer;

    public LiveContent()
    {
        if (!Directory.Exists(_source) || !File.Exists(_tool)) return;
        Bundle.Refreshed += TellGame;
        _timer = new Timer(_ => Pack());
        _watcher = new FileSystemWatcher(_source) { IncludeSubdirectories = true, NotifyFilter = NotifyFilters.LastWrite | NotifyFilters.FileName };
        _watcher.Changed += Wait;
        _watcher.Created += Wait;
        _watcher.Renamed += Wait;
        try { _watcher.EnableRaisingEvents = true; }
        catch (IOException e)   // the system limits how many folders a user can watch
        {
            Log.Warning($"what is saved in content/ doesn't show until the next start: {e.Message}");
        }
    }

    static string Metadata(string key) =>
        typeof(LiveContent).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(a => a.Key == key)?.Value ?? "";

    void Wait(object sender, FileSystemEventArgs e) => _timer!.Change(QuietMilliseconds, Timeout.Infinite);

    /// <summary>Starts the content tool with the first change. It then packs again for each line that it gets, until the game ends.</summary>
    void Pack()
    {
        if (_packer is { HasExited: false })
        {
            _packer.StandardInput.WriteLine();
            return;
        }
        _packer = new Process
        {
            StartInfo = new("dotnet", [_tool, _source, _made, _output, "--watch"])
            {
                RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            },
        };
        _packer.OutputDataReceived += (_, line) => { if (line.Data != null) Host.Post(() => Take(line.Data)); };
        _packer.ErrorDataReceived += (_, line) => { if (line.Data is { Length: > 0 } complaint) Log.Error(complaint); };
        _packer.Start();
        _packer.BeginOutputReadLine();
        _packer.BeginErrorReadLine();
    }

    void Take(string report)
    {
        Log.Info(report);
        Bundle.Refresh(Path.Combine(_output, "Android"));
    }

    /// <summary>
    /// Loads changed tables and texts. Loading the tables loads the texts, too. Does nothing before the launcher has loaded them for the first time.
    /// </summary>
    static void TellGame(IReadOnlySet<string> changed)
    {
        bool Any(string folder) => changed.Any(path => path.StartsWith(Assets.Root + folder, StringComparison.Ordinal));
        if (Scenes.ActiveName.Length == 0 || App.LocalizeManager.Locate.Length == 0) return;
        if (Any("Config/")) App.Instance.StartRoutine(App.GameConfigManager.LoadConfigs(null, null));
        else if (Any("Language/")) App.LocalizeManager.LoadLangConfig(App.Locate);
    }

    /// <summary>The content tool ends when its input is closed.</summary>
    public void Dispose()
    {
        Bundle.Refreshed -= TellGame;
        _watcher?.Dispose();
        _timer?.Dispose();
        if (_packer is { HasExited: false }) _packer.StandardInput.Close();
        _packer?.Dispose();
    }
}
