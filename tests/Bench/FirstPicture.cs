using System.Diagnostics;
using System.Globalization;
using Raylib_cs;

/// <summary>Compares the time from the program's start to the game's first picture with that of a program that only shows an empty window.</summary>
static class FirstPicture
{
    /// <summary>
    /// The game may take this many times as long as the empty window, because it unpacks a title picture that fills the window and draws it without a
    /// graphics card.
    /// </summary>
    const double Aim = 2.5;

    public static Row Measure() => new("start to first picture", Best(Game), "an empty window", Best(Empty), Aim);

    static double Best(Func<double> run) => Enumerable.Range(0, 5).Min(_ => run());

    static double Empty() => double.Parse(Run([typeof(FirstPicture).Assembly.Location, "--empty-window"], "dotnet"), CultureInfo.InvariantCulture);

    static double Game()
    {
        string data = Directory.CreateTempSubdirectory("bench").FullName,
            folder = AppContext.BaseDirectory.Replace($"tests{Path.DirectorySeparatorChar}Bench",
            $"src{Path.DirectorySeparatorChar}Desktop");
        Run([Path.Combine(folder, "Desktop.dll"), "--data", data, "--size", "540x960", "--shot", Path.Combine(data, "a.png"), "--at", "0"], "dotnet");
        string line = File.ReadLines(Path.Combine(data, "game.log")).First(l => l.Contains("first picture after"));
        Directory.Delete(data, recursive: true);
        return double.Parse(line.Split(' ')[^2], CultureInfo.InvariantCulture);
    }

    static string Run(string[] arguments, string program)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output;
    }

    public static int ShowEmptyWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitWindow(540, 960, "empty");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.EndDrawing();
        Console.WriteLine((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
        Raylib.CloseWindow();
        return 0;
    }
}
