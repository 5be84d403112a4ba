namespace Engine;

/// <summary>The game's places (the lobby, a fight) show different pages, and only those of one are kept.</summary>
static partial class Pages
{
    /// <summary>Frames after which whatever a place shows at once has been wanted there.</summary>
    const int Settled = 90;

    /// <summary>Frames after which a page that isn't seen any more may make room.</summary>
    const int Unseen = 180;

    /// <summary>What each place showed at once when the player last came there: it stays as long as he does.</summary>
    static readonly Dictionary<string, HashSet<LateTexture>> s_firstView = [];

    static HashSet<LateTexture> s_expected = [];
    static string s_place = "";
    static int s_arrived, s_arrivedBefore;

    /// <summary>Pixels for which there is room whether they are seen or not. Pages that show every pixel have four times as many.</summary>
    static int Room => (Host.Current.ScreenWidth < FullFrom ? 15 : 60) << 20;

    /// <summary>The player will soon go there: what he saw there first last time is made ready.</summary>
    public static void Expect(string place)
    {
        s_expected = s_firstView.GetValueOrDefault(place, []);
        foreach (var page in s_expected)
            if (page.Alive()) page.Want();
    }

    public static void GoTo(string place)
    {
        // What he leaves is still drawn in this frame.
        (s_place, s_arrived, s_arrivedBefore) = (place, Time.Frame + 1, s_arrived);
        Expect(place);
    }

    /// <summary>Once a frame.</summary>
    public static void LetGoOfOld()
    {
        if (s_place.Length > 0 && Time.Frame == s_arrived + Settled) Settle();
        // The driver frees textures some frames after they were let go.
        else if (s_place.Length > 0 && Time.Frame == s_arrived + 2 * Settled) Task.Run(NativeHeap.GiveBack);
        else if (Time.Frame % Settled == 0) MakeRoom();
    }

    /// <summary>
    /// What nobody has wanted since the player came makes room. What was made ready and isn't seen yet waits one place longer.
    /// </summary>
    static void Settle()
    {
        s_expected = s_firstView[s_place] = [.. s_pages.Values.Where(page => page.Drawn >= s_arrived)];
        foreach (var page in s_pages.Values)
            if (page.Wanted < (page.Drawn > 0 ? s_arrived : s_arrivedBefore)) page.LetGo();
    }

    /// <summary>Those that were seen longest ago go first: a side page's pictures come again when it does.</summary>
    static void MakeRoom()
    {
        int loaded = 0;
        foreach (var page in s_pages.Values)
            if (page.IsLoaded) loaded += page.Width * page.Height;
        while (loaded > Room && Forgotten() is { } page)
        {
            loaded -= page.Width * page.Height;
            page.LetGo();
        }
    }

    static LateTexture? Forgotten()
    {
        LateTexture? oldest = null;
        foreach (var page in s_pages.Values)
            if (page.IsLoaded && page.Drawn > 0 && page.Wanted < Time.Frame - Unseen && !s_expected.Contains(page)
                && (oldest == null || page.Wanted < oldest.Wanted)) oldest = page;
        return oldest;
    }
}
