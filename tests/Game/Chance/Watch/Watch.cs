using Engine;

/// <summary>
/// Notes what <see cref="ChancePlayer"/>s meet of the content. The variable WATCH names the folder for the notes. Several runs can share it, also at
/// the same time. Without it nothing is noted.
/// </summary>
static class Watch
{
    /// <summary>Frames from one look to the next. Hardly anything that players should see is shorter.</summary>
    const int Pace = 4;

    /// <summary>
    /// Stands before the name of an object or field that exists, whether or not a player has met it. All other things are listed from the content.
    /// </summary>
    public const string Made = "made ";

    static readonly string? s_folder = Environment.GetEnvironmentVariable("WATCH");
    static readonly HashSet<string> s_met = [];

    static readonly Lazy<StreamWriter> s_notes =
        new(() => new(Path.Combine(Directory.CreateDirectory(s_folder!).FullName, $"{Guid.NewGuid():N}.txt")) { AutoFlush = true });

    /// <param name="now">True for a short moment that must not be missed, such as a press. Otherwise only some frames are looked at.</param>
    public static void Look(bool now = false)
    {
        if (s_folder == null || !now && Time.Frame % Pace != 0) return;
        var components = SceneObject.FindComponents<Component>();
        var seen = Sight.Seen(components);
        foreach (string locked in Locked.Ended(components, seen)) s_notes.Value.WriteLine(locked);
        foreach (string thing in (IEnumerable<string>)[
            .. Loaded.Met(components), .. Reach.Met(components), .. Played.Met(components), .. Sight.Met(components, seen), .. Fields.Met(components)])
            if (s_met.Add(thing)) s_notes.Value.WriteLine(thing);
    }

    /// <summary>Lists the content that no player has met in any of the runs, and the buttons that were locked.</summary>
    public static string Summary()
    {
        if (s_folder == null) return "";
        var notes = Directory.EnumerateFiles(s_folder).SelectMany(File.ReadLines).ToList();
        s_met.UnionWith(notes);
        using var run = new GameRun(PlayedGame.Package);
        Assets.OpenFolder(Path.Combine(PlayedGame.Package, "Android"));
        var made = Content.Things().Concat(s_met.Where(thing => thing.StartsWith(Made, StringComparison.Ordinal)).Select(thing => thing[Made.Length..]));
        var unmet = made.Distinct().GroupBy(thing => thing.Split(' ')[0]).Select(kind =>
        {
            var missing = kind.Where(thing => !s_met.Contains(thing) && !Unmet.IsKnown(thing)).Order(StringComparer.Ordinal).ToList();
            return $"{missing.Count} of {kind.Count()} never met:\n{string.Join('\n', missing)}";
        });
        return string.Join('\n', [.. unmet, "locked buttons:", .. Locked.Summary(notes)]);
    }
}
