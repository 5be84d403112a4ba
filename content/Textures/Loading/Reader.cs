/*
 * Draws a passenger asleep behind a newspaper, as a set of pictures that are laid over one
 * another. The lap, the body, the two pages and the fingers share one size and one origin, the
 * middle of the lap, so they only fit while both stay the same. The body's picture already holds
 * both pages, because it calls the methods that also make the pages' own pictures; a change to a
 * page therefore shows in both places. The snore is placed in the whole picture instead.
 */
namespace Textures.Loading;

/// A passenger who sleeps behind his newspaper.
static class Reader
{
    /// <summary>
    /// The scale works around the lap at 375, 922. A point at 100, -200 lands at 375 + 86 = 461 and
    /// 922 - 172 = 750.
    /// </summary>
    const double Size = .86;
    const string Skin = "#B9775A";
    const string Hair = "#E6E2FF";

    [Passenger("loading_01_reader_lap", Size)]
    static void Lap(Canvas canvas)
    {
        Passengers.Shadow(canvas);
        Passengers.ShadowOfFeet(canvas);
        Passengers.Trousers(canvas, "#5A6A9A");
    }

    [Passenger("loading_01_reader", Size)]
    static void Body(Canvas canvas)
    {
        canvas.Inked(
            "M-98,-186 C-70,-212 70,-212 98,-186 C112,-130 104,-80 102,-36 C50,-12 -50,-12 -102,-36 C-104,-80 "
                + "-112,-130 -98,-186 Z",
            Leather,
            6,
            shade: "M36,-210 H130 V50 H-10 Q60,-80 36,-210 Z"
        );
        // The turn is around the neck, not the middle of the head. The pages come later and reach
        // up to about -204 at the fold, so they hide the chin, while the closed eyes, near -278,
        // stay visible.
        using (canvas.At(0, -190, turn: -7))
            Head(canvas);
        // The arms end at x = 114, behind the outer edges of the pages, so they must come before
        // them.
        foreach (var arm in Both(Bent((92, -150), (142, -50), (114, -112))))
            canvas.Limb(arm, Leather, 46);
        Advertisements(canvas);
        CatPage(canvas);
    }

    /// The neck is at 0, 0.
    static void Head(Canvas canvas)
    {
        // The ears come before the face, which covers their inner halves.
        foreach (var ear in Both(Oval(84, -84, 17, 22)))
            canvas.Inked(ear, Skin, 5);
        canvas.Inked(
            "M-82,-110 C-86,-254 86,-254 82,-110 C80,-30 50,10 0,10 C-50,10 -80,-30 -82,-110 Z",
            Across(1, 1, "#DC9A70", "#9A5A58"),
            6,
            shade: "M36,-250 H100 V20 H-10 Q60,-90 36,-250 Z",
            light: "M-64,-140 Q-60,-190 -22,-206 L-16,-198 Q-46,-180 -52,-140 Z"
        );
        Shape curls =
            "M78,-62 Q62,-72 70,-92 Q62,-108 74,-124 Q84,-146 98,-134 Q114,-126 106,-108 Q118,-92 106,-82 Q100,-62 78,-62 Z";
        foreach (var side in Both(curls))
            canvas.Inked(side, Hair, 5, shade: Box(-120, -96, 120, -50), dark: .25);
        canvas.Stroke("M4,-216 Q-4,-244 14,-240 Q26,-234 16,-224", Ink, 5);
        canvas.Stroke(Together(Both("M16,-88 Q34,-70 54,-88")), Ink, 6);
        foreach (var brow in Both("M16,-116 Q38,-128 58,-112"))
            canvas.Outlined(brow, Hair, 7, 4);
        canvas.Inked(Oval(0, -62, 22, 24), "#D08A6A", 5, shade: "M6,-90 H30 V-30 H-10 Q14,-50 6,-90 Z");
    }

    /// The left page of the newspaper.
    [Passenger("loading_01_page_back", Size)]
    static void Advertisements(Canvas canvas)
    {
        canvas.Inked("M-126,-224 L0,-204 V-36 L-118,-56 Z", Across(1, 1, "#FFFAF0", "#F0D8C8"), 6);
        // The paper's upper edge falls by 20 over 126, about .16 for each unit. With this plane
        // the contents can be drawn level and still slant with the paper: -88, -190 lands at -88,
        // -204.
        using var page = canvas.Plane((0, 0), (1, .16), (0, 1));
        canvas.Inked(Box(-88, -190, -16, -136), Amber);
        using (canvas.At(-52, -163, scale: .5))
            canvas.UmbrellaSign();
        const string Lines =
            "M-86,-118 H-58 M-86,-102 H-58 M-86,-86 H-58 M-44,-118 H-16 M-44,-102 H-16 M-44,-86 H-16 M-92,-64 H-16";
        canvas.Stroke(Lines, "#8A6A8E", 5);
    }

    /// The right page of the newspaper.
    [Passenger("loading_01_page", Size)]
    static void CatPage(Canvas canvas)
    {
        canvas.Inked("M126,-224 L0,-204 V-36 L118,-56 Z", Across(1, 1, "#FFF1DD", "#D8B4B8"), 6);
        // The slope is that of the left page with the other sign, so the two pages meet at the
        // fold, x = 0.
        using var page = canvas.Plane((0, 0), (1, -.16), (0, 1));
        const string Headline = "M16,-184 H100";
        canvas.Stroke(Headline, "#5A3A78", 13);
        var photo = Box(16, -164, 78, -94);
        canvas.Fill(photo, "#6D9BE0");
        // The cat's origin is 42 below the photo's lower edge, so the clip cuts off its lower
        // part. The outline comes after the clip has ended and covers the cut.
        using (canvas.Inside(photo))
        using (canvas.At(47, -52, scale: 1.55))
            canvas.SittingCat();
        canvas.Stroke(photo, Ink, 4);
        canvas.Stroke("M16,-76 H94 M16,-60 H70", "#8A6A8E", 5);
    }

    /// <summary>
    /// The uppermost finger starts at 122, where the page's edge is at that height. If the page's
    /// outline moves, these must move too.
    /// </summary>
    [Passenger("loading_01_fingers", Size)]
    static void Fingers(Canvas canvas) => Passengers.Fingers(canvas, 122, -140, Skin);

    [Part("loading_01_snore")]
    static void Snore(Canvas canvas)
    {
        // The upper letter is the larger one, so the snore seems to grow as it rises.
        foreach (var (x, y, size) in new[] { (266, 636, .8), (250, 598, 1.15) })
            using (canvas.At(x, y, turn: -8, size))
                canvas.Outlined("M-11,-12 H11 L-11,12 H11", "#FFF1DD", 6, 5);
    }
}
