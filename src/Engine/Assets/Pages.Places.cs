namespace Engine;

/// <summary>The game's places (the lobby, a fight) show different pages, and only those of one are kept.</summary>
static partial class Pages
{
    /// <summary>Frames after which whatever a place shows at once has been wanted there.</summary>
    const int Settled = 90;

    /// <summary>Frames after which a page that isn't seen any more may make room.</summary>
    const int Unseen = 300;

    /// <summary>Pixels for which there is room whether they are seen or not. Pages that show every pixel have four times as many.</summary>
    static int Room => (Host.Current.ScreenWidth < FullFrom ? 14 : 56) << 20;

    /// <summary>What was seen in each place when the player was last there.</summary>
    static readonly Dictionary<string, HashSet<LateTexture>> s_seen = [];

    static string s_place = "";
    static int s_arrived, s_arrivedBefore;

    /// <summary>The player will soon go there: what he saw there last time is made ready.</summary>
    public static void Expect(string place)
    {
        foreach (var page in s_seen.GetValueOrDefault(place, []))
            if (page.Alive()) page.Want();
    }

    public static void GoTo(string place)
    {
        s_seen[s_place] = [.. s_pages.Values.Where(page => page.IsLoaded && page.Drawn >= s_arrived)];
        // What he leaves is still drawn in this frame.
        (s_place, s_arrived, s_arrivedBefore) = (place, Time.Frame + 1, s_arrived);
        Expect(place);
    }

    /// <summary>Once a frame.</summary>
    public static void LetGoOfOld()
    {
        if (s_place.Length > 0 && Time.Frame == s_arrived + Settled) LetGoOfPlaceBefore();
        else if (Time.Frame % Settled == 0) MakeRoom();
    }

    /// <summary>
    /// What nobody has wanted since the player came makes room. What was made ready and isn't seen yet waits one place longer.
    /// </summary>
    static void LetGoOfPlaceBefore()
    {
        var expected = s_seen.GetValueOrDefault(s_place, []);
        foreach (var page in s_pages.Values)
            if (page.Wanted < (page.Drawn > 0 ? s_arrived : s_arrivedBefore) && !expected.Contains(page)) page.LetGo();
        // The textures themselves are freed at the start of the next frame.
        Host.Post(static () => Host.Post(static () => Task.Run(NativeHeap.GiveBack)));
    }

    /// <summary>Those that were seen longest ago go first: a side page's pictures come again when it does.</summary>
    static void MakeRoom()
    {
        int loaded = s_pages.Values.Where(page => page.IsLoaded).Sum(page => page.Width * page.Height);
        foreach (var page in s_pages.Values.Where(p => p.IsLoaded && p.Drawn > 0 && p.Wanted < Time.Frame - Unseen).OrderBy(p => p.Wanted))
        {
            if (loaded <= Room) break;
            loaded -= page.Width * page.Height;
            page.LetGo();
        }
    }
}
