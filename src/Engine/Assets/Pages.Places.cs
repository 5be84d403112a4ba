namespace Engine;

/// <summary>The game's places (the lobby, a fight) show different pages, and only those of one are kept.</summary>
static partial class Pages
{
    /// <summary>Frames after which whatever a place shows at once has been wanted there.</summary>
    const int Settled = 90;

    /// <summary>What was seen in each place when the player was last there.</summary>
    static readonly Dictionary<string, HashSet<LateTexture>> s_seen = [];

    static string s_place = "";
    static int s_arrived;

    /// <summary>The player will soon go there: what he saw there last time is made ready.</summary>
    public static void Expect(string place)
    {
        foreach (var page in s_seen.GetValueOrDefault(place, []))
            if (page.Alive()) page.Want();
    }

    public static void GoTo(string place)
    {
        s_seen[s_place] = [.. s_pages.Values.Where(page => page.Drawn >= s_arrived)];
        // What he leaves is still drawn in this frame.
        (s_place, s_arrived) = (place, Time.Frame + 1);
        Expect(place);
    }

    /// <summary>Once a frame: what nobody has wanted since the player came makes room.</summary>
    public static void LetGoOfOld()
    {
        if (s_place.Length == 0 || Time.Frame != s_arrived + Settled) return;
        var expected = s_seen.GetValueOrDefault(s_place, []);
        foreach (var page in s_pages.Values)
            if (page.Wanted < s_arrived && !expected.Contains(page)) page.LetGo();
        // The textures themselves are freed at the start of the next frame.
        Host.Post(static () => Host.Post(NativeHeap.GiveBack));
    }
}
