namespace Engine;

/// <summary>This part frees texture pages that aren't needed at the player's place, such as the lobby or a fight.</summary>
static partial class Pages
{
    /// <summary>How many frames after the player's arrival a place has surely drawn its whole first view.</summary>
    const int Settled = 90;

    /// <summary>To make room, a texture page may be freed this many frames after it was last drawn or requested.</summary>
    const int Unseen = 180;

    /// <summary>The texture pages that each place showed first when the player last came there. They stay loaded as long as he is there.</summary>
    static readonly Dictionary<string, HashSet<LateTexture>> s_firstView = [];

    static HashSet<LateTexture> s_expected = [];
    static string s_place = "";
    static int s_arrived, s_arrivedBefore;

    /// <summary>
    /// How many pixels of texture pages may stay loaded, even if they aren't seen. Pages of full size have four times as many pixels, so they get
    /// more room.
    /// </summary>
    static int Room => (Host.Current.ScreenWidth < FullFrom ? 15 : 60) << 20;

    /// <summary>Loads the texture pages that the player saw first when he was last at this place.</summary>
    public static void Expect(string place)
    {
        s_expected = s_firstView.GetValueOrDefault(place, []);
        foreach (var page in s_expected)
            if (page.Alive()) page.Want();
    }

    public static void GoTo(string place)
    {
        // The old place is still drawn in this frame, so the new one begins with the next frame.
        (s_place, s_arrived, s_arrivedBefore) = (place, Time.Frame + 1, s_arrived);
        Expect(place);
    }

    /// <summary>Frees texture pages that aren't needed any more. Called once a frame.</summary>
    public static void LetGoOfOld()
    {
        if (s_place.Length > 0 && Time.Frame == s_arrived + Settled) Settle();
        // The graphics driver frees textures some frames late. Only then can their memory go back to the system.
        else if (s_place.Length > 0 && Time.Frame == s_arrived + 2 * Settled) Task.Run(NativeHeap.GiveBack);
        else if (Time.Frame % Settled == 0) MakeRoom();
    }

    /// <summary>
    /// Remembers which texture pages this place has drawn, and frees all that weren't needed since the player came here. A page that was loaded but
    /// never drawn stays until he has gone to one more place.
    /// </summary>
    static void Settle()
    {
        s_expected = s_firstView[s_place] = [.. s_pages.Values.Where(page => page.Drawn >= s_arrived)];
        foreach (var page in s_pages.Values)
            if (page.Wanted < (page.Drawn > 0 ? s_arrived : s_arrivedBefore)) page.LetGo();
    }

    /// <summary>
    /// If too many pixels are loaded, frees the texture pages that weren't needed for the longest time. They are loaded again when they are wanted.
    /// </summary>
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
