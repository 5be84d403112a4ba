using System.Buffers.Binary;
using System.Diagnostics;
using System.Text.RegularExpressions;
using Xunit;

namespace DesktopTests;

/// <summary>Starts the game as a player does, in a process of its own.</summary>
public sealed class GameProcessTests : IDisposable
{
    /// <summary>Longer than a script waits for an object, because then the game ends by itself and names that object.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromMinutes(5);

    readonly string _data = Directory.CreateTempSubdirectory("game").FullName;

    public void Dispose() => Directory.Delete(_data, recursive: true);

    static readonly string s_installed =
        AppContext.BaseDirectory.Replace(Path.Combine("tests", "Desktop"), Path.Combine("src", "Desktop")).TrimEnd(Path.DirectorySeparatorChar);

    (int ExitCode, string Error) Play(string arguments, string what = "--sample", string surroundings = "") =>
        Run(s_installed, $"{what} --data \"{_data}\" {arguments}", surroundings);

    /// <param name="surroundings">Environment variables as "NAME=value", with spaces between them.</param>
    static (int ExitCode, string Error) Run(string folder, string arguments, string surroundings, string from = "")
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(folder, "Desktop.dll")}\" --size 270x480 {arguments}")
        {
            RedirectStandardError = true, WorkingDirectory = from,
        };
        foreach (string setting in Regex.Split(surroundings, @" (?=\w+=)"))   // values can have spaces in them, too
            if (setting.Split('=') is [var name, var value]) start.Environment[name] = value;
        using var game = Process.Start(start)!;
        var error = game.StandardError.ReadToEndAsync();   // not awaited here, because it ends only with the game
        bool ends = game.WaitForExit(s_patience);
        if (!ends) game.Kill(entireProcessTree: true);
        string told = error.GetAwaiter().GetResult();
        Assert.True(ends, $"the game doesn't end: {told}");
        return (game.ExitCode, told);
    }

    string Script(params string[] lines)
    {
        string file = Path.Combine(_data, "script.txt");
        File.WriteAllLines(file, lines);
        return $"--script \"{file}\"";
    }

    string Picture(string name) => Path.Combine(_data, name);

    [Fact]
    public void AScriptPressesButtonsAndTakesPictures()
    {
        var (code, error) = Play(Script("click BtnTexts", "wait TextsPage/Window/BtnClose", $"shot {Picture("page.png")}",
            "click TextsPage/Window/BtnClose", "wait BtnTexts", $"shot {Picture("street.png")}", "quit"));
        Assert.True(code == 0, error);
        Assert.Equal("", error);
        byte[] page = File.ReadAllBytes(Picture("page.png")), street = File.ReadAllBytes(Picture("street.png"));
        Assert.Equal((270, 480), (BinaryPrimitives.ReadInt32BigEndian(page.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(page.AsSpan(20))));
        Assert.NotEqual(page, street);
        Assert.DoesNotContain("ERROR", File.ReadAllText(Path.Combine(_data, "game.log")));
    }

    [Fact]
    public void WhatCantBeDoneEndsTheRunAndIsNamed()
    {
        var (code, error) = Play("--step 0.25 " + Script("wait BtnNowhere"));
        Assert.Equal(1, code);
        Assert.Contains("BtnNowhere", error);
        (code, error) = Play(Script("sleep 0.1", "dance BtnTexts"));
        Assert.Equal(1, code);
        Assert.Contains("script.txt(2)", error);
        Directory.CreateDirectory(Picture("taken.png"));
        (code, error) = Play(Script($"shot {Picture("taken.png")}", "quit"));
        Assert.Equal(1, code);
        Assert.Contains("taken.png", error);
    }

    /// <summary>Goes from the first start through the lobby's small pages, with the game's own servers.</summary>
    [Fact]
    public void ANewPlayerLooksAround()
    {
        int port = Random.Shared.Next(30_000, 32_000);   // below the ports that the system gives to outgoing connections
        var (code, error) = Play(what: $"--port {port}", arguments: Script(
            "click BtnVisitor", "click BtnAgree",
            "click SettingBtn", "click Readout", "click BtnPrivacy", "click BtnOk", "click BtnAccount", "click BtnNo",
            "click SettingUI/Window/Frame/BtnQuit",
            "click TaskBtn", "click TabNormal", "click TabDaily", "click TaskUI/Window/BtnQuit",
            "wait FightBtn", "drag 62 1270 62 1270", "click BtnHead", "click BtnHeadSave", "click BtnName", "click NewName",
            "type Nobody Else", "click BtnNameSave", "click InfosUI/Window/Main/BtnQuit",
            "wait FightBtn", "quit"));
        string log = File.ReadAllText(Path.Combine(_data, "game.log"));
        Assert.True(code == 0, error + log[^Math.Min(log.Length, 2000)..]);
        Assert.DoesNotContain(log.Split('\n'), line => line.StartsWith("ERROR", StringComparison.Ordinal));
        Assert.Contains("Nobody Else", log);
    }

    [Theory]
    [InlineData("DISPLAY= WAYLAND_DISPLAY=", "xvfb-run"), InlineData("DISPLAY=:4711", "xvfb-run")]
    [InlineData("DISPLAY= WAYLAND_DISPLAY=wayland-0", "apt-get install xwayland"), InlineData("MESA_GL_VERSION_OVERRIDE=2.1", "graphics driver")]
    public void WithoutADisplayOrADriverOneSentenceSaysWhatToDo(string surroundings, string advice)
    {
        if (!OperatingSystem.IsLinux()) return;
        var (code, error) = Play("", surroundings: surroundings);
        Assert.Equal(1, code);
        Assert.Single(error.TrimEnd().Split('\n'));
        Assert.Contains(advice, error);
    }

    /// <summary>
    /// The game must start although the user has no folders yet, Turkish upper-case rules, a proxy for every connection, no temporary folder, and
    /// settings for somebody else's web server.
    /// </summary>
    [Fact]
    public void TheGameStartsOnAnybodysDesktop()
    {
        if (!OperatingSystem.IsLinux()) return;
        string home = Path.Combine(_data, "home"), game = Path.Combine(_data, "Spiele für Jürgen");
        Directory.CreateSymbolicLink(game, s_installed);
        var (code, error) = Run(game, Script("click BtnVisitor", "click BtnAgree", "wait FightBtn", "quit"), from: "/", surroundings:
            $"HOME={home} XDG_DATA_HOME= TMPDIR=/nowhere LC_ALL=tr_TR.UTF-8 TZ=Nowhere http_proxy=http://127.0.0.1:9 all_proxy=nonsense "
            + "ASPNETCORE_URLS=http://+:80 ASPNETCORE_CONTENTROOT=/nowhere ASPNETCORE_ENVIRONMENT=Development");
        Assert.True(code == 0, error);
        Assert.DoesNotContain("ERROR", File.ReadAllText(Path.Combine(home, ".local", "share", "duel", "game.log")));
    }

    /// <summary>Starts the game like a desktop, which writes the game's errors into a file. Returns the exit code.</summary>
    int PlayUnheard(string errors, string arguments, string display = "")
    {
        var start = new ProcessStartInfo("sh", ["-c", $"exec dotnet \"$0\" --data \"$1\" {arguments} 2>\"$2\"",
            Path.Combine(s_installed, "Desktop.dll"), _data, errors]);
        if (display.Length > 0) start.Environment["DISPLAY"] = display;
        start.Environment.Remove("XDG_RUNTIME_DIR");   // otherwise a message could appear on the developer's Wayland desktop, and wait there
        using var game = Process.Start(start)!;
        bool ends = game.WaitForExit(TimeSpan.FromMinutes(1));
        if (!ends) game.Kill();
        Assert.True(ends);
        return game.ExitCode;
    }

    [Fact]
    public void WithoutADisplayADesktopIsToldOnlyThat()
    {
        if (!OperatingSystem.IsLinux()) return;
        string errors = Path.Combine(_data, "errors");
        Assert.Equal(1, PlayUnheard(errors, "--sample", display: ":4711"));
        Assert.Single(File.ReadAllLines(errors));
    }

    [Fact]
    public void ASecondGameInTheSameFolderSaysSo()
    {
        using var first = new FileStream(Path.Combine(_data, "lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        var (code, error) = Play("", what: "");
        Assert.Equal(1, code);
        Assert.Contains("--data", error);
        if (OperatingSystem.IsLinux()) Assert.Equal(1, PlayUnheard("/dev/full", "--shot none.png"));   // the disk may be full
    }

    /// <summary>Several files of content/ can be saved at once, an editor may still write one of them, and a program may have a mistake.</summary>
    [Fact]
    public async Task WhatIsSavedInContentNeverEndsTheGame()
    {
        var stop = TestContext.Current.CancellationToken;
        string log = Path.Combine(_data, "game.log"), folder = Path.Combine(s_installed, "../../../../../content/obj");
        using var game = Process.Start("dotnet",
            [Path.Combine(s_installed, "Desktop.dll"), "--data", _data, "--size", "270x480", "--preview", "Textures/Common/check.png"]);
        async Task Await(string line)
        {
            var since = Stopwatch.StartNew();
            while (!(File.Exists(log) && File.ReadAllText(log).Contains(line)))
            {
                Assert.False(game.HasExited);
                Assert.True(since.Elapsed < s_patience, line);
                await Task.Delay(50, stop);
            }
        }
        try
        {
            await Await("first picture");
            Directory.CreateDirectory(folder);
            using (new FileStream(Path.Combine(folder, "busy.json"), FileMode.Create, FileAccess.Write, FileShare.None))
            {
                for (int i = 0; i < 20; i++) File.WriteAllText(Path.Combine(folder, $"{i}.json"), "{}");
                await Await("busy.json");
            }
            File.WriteAllText(Path.Combine(folder, "Mistake.cs"), "mistake");
            await Await("Mistake.cs(1,");
            Directory.Delete(folder, recursive: true);
            await Await("content: ");
        }
        finally
        {
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void ACrashOfAnyThreadIsInTheLog()
    {
        // The thread crashes when the game has drawn something. Until then a slow machine can be busy for longer than a crash waits.
        string log = Path.Combine(_data, "game.log"), runs = Picture("runs.png");
        var (code, error) = Play(Script($"shot {runs}", "sleep 60", "quit"),
            surroundings: $"DOTNET_STARTUP_HOOKS={typeof(StartupHook).Assembly.Location} CRASH={runs}");
        Assert.Equal(1, code);
        Assert.Contains(log, error);
        Assert.Contains(StartupHook.Reason, File.ReadAllText(log));
    }

    [Fact]
    public void ARunOfFixedStepsCanBeRepeated()
    {
        Play($"--step 0.0166 --shot \"{Picture("a.png")}\" --at 0.5");
        Play($"--step 0.0166 --shot \"{Picture("b.png")}\" --at 0.5");
        Assert.Equal(File.ReadAllBytes(Picture("a.png")), File.ReadAllBytes(Picture("b.png")));
    }
}
