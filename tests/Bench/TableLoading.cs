using System.Diagnostics;
using System.Text.Json;

/// <summary>Compares loading all configuration tables with only parsing the same text.</summary>
static class TableLoading
{
    public static Row Measure()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "ServerTables");
        var files = ConfigTables.Types.Select(t => Path.Combine(folder, t.Name + ".json")).Where(File.Exists)
            .ToDictionary(f => Path.GetFileNameWithoutExtension(f), File.ReadAllBytes);
        if (files.Count == 0) throw new DirectoryNotFoundException(folder);
        return new("loading all tables", Best(() => ConfigTables.Load(files.GetValueOrDefault)), "parsing the same text", Best(() =>
        {
            foreach (var text in files.Values) JsonDocument.Parse(text).Dispose();
        }), 2);
    }

    static double Best(Action work) => Enumerable.Range(0, 30).Min(_ =>
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    });
}
