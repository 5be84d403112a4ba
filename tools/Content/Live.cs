using System.Collections.Concurrent;
using System.Diagnostics;

/// <summary>Follows a running game, which sends the path of each file that was saved in content/ or deleted there.</summary>
static class Live
{
    /// <summary>Nothing happens until no file has changed for this time, because editors write a file in several steps.</summary>
    const int QuietMilliseconds = 60;

    /// <summary>Calls <paramref name="pack"/> after each change, until the game has ended. It's told whether programs may have to run first.</summary>
    public static void Follow(Action<bool> pack)
    {
        var saved = new BlockingCollection<string>();
        Task.Run(() =>
        {
            while (Console.ReadLine() is { } file) saved.Add(file);
            saved.CompleteAdding();
        });
        while (saved.TryTake(out var file, Timeout.Infinite))
        {
            bool withPrograms = false;
            do withPrograms |= ConcernsPrograms(file);
            while (saved.TryTake(out file, QuietMilliseconds));
            try { pack(withPrograms); }
            catch (Exception e)   // perhaps an editor still has a file open; it will be saved once more
            {
                Console.Error.WriteLine(e.GetBaseException().Message);
            }
        }
    }

    /// <summary>Programs can read tables, and a new folder may have programs in it.</summary>
    static bool ConcernsPrograms(string path) =>
        Path.GetExtension(path) is ".cs" or "" || Path.GetFileName(Path.GetDirectoryName(path)) == "Config";

    /// <summary>
    /// Compiles the programs in content/ and runs those that have changed. They are compiled into a folder of their own, so that other builds aren't
    /// disturbed.
    /// </summary>
    public static void RunPrograms(string project)
    {
        using var build = Process.Start(new ProcessStartInfo("dotnet",
            ["build", project, "-c", "Release", "--no-restore", "-p:IntermediateOutputPath=obj/live/", "-p:OutDir=obj/live/bin/", "-v:q", "-tl:off", "-nodeReuse:false"])
        {
            RedirectStandardOutput = true,
        })!;
        var lines = build.StandardOutput.ReadToEnd().Split('\n');
        foreach (string mistake in lines.Where(line => line.Contains(": error ")).Select(line => line.Split(" [")[0]).Distinct())   // without the project
            Console.Error.WriteLine(mistake);
    }
}
