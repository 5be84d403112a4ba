using System.Diagnostics;
using System.Reflection;
using Engine;

/// <summary>
/// For developers: shows in the running game what is saved in content/. The content tool packs it, and the game goes over to the new bundles. Does
/// nothing on machines that haven't built the game.
/// </summary>
sealed class LiveContent : IDisposable
{
    readonly FileSystemWatcher? _watcher;
    readonly string _source = Metadata("ContentSource"), _output = Metadata("ContentOutput"), _tool = Metadata("ContentTool");
    readonly Lock _turn = new();
    Process? _packer;

    public LiveContent()
    {
        if (!Directory.Exists(_source) || !File.Exists(_tool)) return;
        Bundle.Refreshed += TellGame;
        _watcher = new FileSystemWatcher(_source)
        {
            IncludeSubdirectories = true,
            NotifyFilter = NotifyFilters.LastWrite | NotifyFilters.FileName
                | NotifyFilters.DirectoryName,   // because files that come together with their folder aren't always told
        };
        _watcher.Changed += TellPacker;
        _watcher.Created += TellPacker;
        _watcher.Deleted += TellPacker;
        _watcher.Renamed += TellPacker;
        try { _watcher.EnableRaisingEvents = true; }
        catch (IOException e)   // the system limits how many folders a user can watch
        {
            Log.Warning($"what is saved in content/ doesn't show until the next start: {e.Message}");
        }
    }

    static string Metadata(string key) =>
        typeof(LiveContent).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(a => a.Key == key)?.Value ?? "";

    /// <summary>Several files can be saved at once, and each comes on a thread of its own.</summary>
    void TellPacker(object sender, FileSystemEventArgs saved)
    {
        lock (_turn)
        {
            try
            {
                if (_packer is not { HasExited: false }) _packer = StartPacker();
                _packer.StandardInput.WriteLine(saved.FullPath);
            }
            catch (Exception e) { Log.Error($"{saved.Name} doesn't show until something is saved again", e); }
        }
    }

    /// <summary>The content tool runs from the first change until its input is closed.</summary>
    Process StartPacker()
    {
        var packer = new Process
        {
            StartInfo = new("dotnet", [_tool, _source, Metadata("ContentMade"), _output, "--live", Metadata("ArtProject")])
            {
                RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            },
        };
        packer.OutputDataReceived += (_, line) => { if (line.Data != null) Host.Post(() => Take(line.Data)); };
        packer.ErrorDataReceived += (_, line) => { if (line.Data is { Length: > 0 } complaint) Log.Error(complaint); };
        packer.Start();
        packer.BeginOutputReadLine();
        packer.BeginErrorReadLine();
        return packer;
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

    public void Dispose()
    {
        Bundle.Refreshed -= TellGame;
        _watcher?.Dispose();
        lock (_turn)
        {
            if (_packer is { HasExited: false }) _packer.StandardInput.Close();
            _packer?.Dispose();
        }
    }
}
