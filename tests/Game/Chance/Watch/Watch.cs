using Engine;

/// <summary>
/// Notes what players by chance meet of all that is made for them. WATCH names the folder in which several runs, also those side by side, add up
/// their notes; without it nothing is noted.
/// </summary>
static class Watch
{
    /// <summary>Frames between two looks. Hardly anything that is meant to be seen is shorter.</summary>
    const int Pace = 4;

    /// <summary>Before the name of a thing that is known to exist only because it was there. All others are found in the content.</summary>
    public const string Made = "made ";

    static readonly string? s_folder = Environment.GetEnvironmentVariable("WATCH");
    static readonly HashSet<string> s_met = [];

    static readonly Lazy<StreamWriter> s_notes =
        new(() => new(Path.Combine(Directory.CreateDirectory(s_folder!).FullName, $"{Guid.NewGuid():N}.txt")) { AutoFlush = true });

    /// <param name="now">For a moment that counts, such as a finger that is down. Otherwise only some frames are looked at.</param>
    public static void Look(bool now = false)
    {
        if (s_folder == null || !now && Time.Frame % Pace != 0) return;
        var components = SceneObject.FindComponents<Component>();
        foreach (string thing in (IEnumerable<string>)[
            .. Loaded.Met(components), .. Reach.Met(components), .. Played.Met(components), .. Sight.Met(components), .. Fields.Met(components)])
            if (s_met.Add(thing)) s_notes.Value.WriteLine(thing);
    }

    /// <summary>What nobody has met in any of the runs.</summary>
    public static string Summary()
    {
        if (s_folder == null) return "";
        foreach (string file in Directory.EnumerateFiles(s_folder)) s_met.UnionWith(File.ReadLines(file));
        using var run = new GameRun(PlayedGame.Package);
        Assets.OpenFolder(Path.Combine(PlayedGame.Package, "Android"));
        var made = Content.Things().Concat(s_met.Where(thing => thing.StartsWith(Made, StringComparison.Ordinal)).Select(thing => thing[Made.Length..]));
        return string.Join('\n', made.Distinct().GroupBy(thing => thing.Split(' ')[0]).Select(kind =>
        {
            var missing = kind.Where(thing => !s_met.Contains(thing) && !Unmet.IsKnown(thing)).Order(StringComparer.Ordinal).ToList();
            return $"{missing.Count} of {kind.Count()} never met:\n{string.Join('\n', missing)}";
        }));
    }
}
