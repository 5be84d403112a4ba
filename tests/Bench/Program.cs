using System.Globalization;

// Prints each measured time beside its floor, the least possible time. Names choose rows: dotnet run -c Release --project tests/Bench -- draw
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["--empty-window"]) return FirstPicture.ShowEmptyWindow();

(string Name, Func<Row> Measure)[] rows =
[
    ("fight", FightFrames.MeasurePlain),
    ("fight", FightFrames.MeasureFull),
    ("draw", HudFrame.Measure),
    ("start", FirstPicture.Measure),
    ("tables", TableLoading.Measure),
    ("server", ServerAnswer.MeasureReading),
    ("server", ServerAnswer.MeasureSaving),
];
Console.WriteLine($"{"cost",-34} {"takes",12}   {"floor",-34} {"takes",12} {"ratio",7} {"aim",6}");
foreach (var (name, measure) in rows)
{
    if (args.Length > 0 && !args.Contains(name)) continue;
    try
    {
        var r = measure();
        Console.WriteLine($"{r.Cost,-34} {r.Milliseconds,9:F4} ms   {r.Floor,-34} {r.FloorMilliseconds,9:F3} ms {r.Ratio,6:0.####}x {r.Aim,5:0.###}x{(r.Ratio > r.Aim ? "  too slow" : "")}");
    }
    catch (Exception e)
    {
        Console.WriteLine($"{name,-34} {e.Message}");
    }
}
return 0;

/// <summary>A measured time, the least possible one, and the largest ratio of both that is all right.</summary>
sealed record Row(string Cost, double Milliseconds, string Floor, double FloorMilliseconds, double Aim)
{
    public double Ratio => Milliseconds / FloorMilliseconds;
}
