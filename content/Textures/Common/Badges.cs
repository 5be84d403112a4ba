namespace Textures.Common;

/// Marks that lie on other things: level, points, lock, check, stars, ribbons. And the background of an amount of money.
static class Badges
{
    /// The middle has room for a number.
    [Picture("badge_level", 72, 80)]
    static void Level(Canvas canvas)
    {
        var badge = Ring(36, 37, 32, 6).Soft(5);
        canvas.Shadow(badge, 5, 4);
        canvas.Fill(badge, Fade(12, 8, 60, 70, Lemon, "#E8752E"));
        canvas.Edge(badge, -6, -6, Wine, .6);
        canvas.Edge(badge, 4.5, 4.5, Spark, .9);
        canvas.Stroke(badge, Ink, 5);
        var middle = Ring(36, 37, 22, 6).Soft(4);
        canvas.Fill(middle, Down(16, 58, "#5A8EEA", "#2C3C88"));
        canvas.Fill("M0,0 H44 L18,80 H0 Z", White, .14, inside: middle);
        canvas.Stroke(middle, Ink, 4);
    }

    [Picture("red_point", 32, 32)]
    static void Point(Canvas canvas)
    {
        canvas.Fill(Circle(16, 17, 12.5), Ink, .35);
        canvas.Inked(Circle(16, 15.5, 10.5), Fade(8, 6, 24, 26, "#FF8A5C", "#D92F47"));
        canvas.Stroke(Arc(16, 15.5, 6, -80, 10), "#FFE9DC", 3, .95);
    }

    /// Like the red point, with room for a number.
    [Picture("red_count", 48, 44)]
    [Stretch(left: 22, right: 22)]
    static void Count(Canvas canvas)
    {
        var badge = Box(5, 5, 43, 36).Soft(14);
        canvas.Shadow(badge, 4.5, 3);
        canvas.Fill(badge, Down(4, 36, "#FF8A5C", "#D92F47"));
        canvas.Edge(badge, 4, 4, "#FFE9DC", .7);
        canvas.Stroke(badge, Ink, 4.5);
    }

    /// The background for a word on the lower edge of a button.
    [Picture("hold_word", 56, 34)]
    [Stretch(left: 20, right: 20)]
    static void Word(Canvas canvas)
    {
        var plate = Box(4, 4, 52, 27).Soft(11);
        canvas.Shadow(plate, 4, 3);
        canvas.Inked(plate, Down(4, 27, Paper, "#FFE9C9"));
    }

    /// A padlock. Its keyhole looks like an open mouth.
    [Picture("lock", 72, 80)]
    static void Lock(Canvas canvas)
    {
        canvas.Outlined("M22,38 V25 C22,7 50,7 50,25 V38", "#B9B4EC", 8, 4.5);
        canvas.Stroke("M20.5,36 V25 C20.5,14 28,10.5 33,10.5", White, 2.5, .8);
        var body = Corners((9, 33, 8), (63, 33, 8), (61, 74, 11), (11, 74, 11));
        canvas.Fill(body, Fade(10, 32, 60, 76, "#FFD766", "#F0932E"));
        canvas.Edge(body, -8, -8, Wine, .5);
        canvas.Edge(body, 4.5, 4.5, Spark, .8);
        canvas.Stroke(body, Ink, 5);
        canvas.Fill(Circle(24, 49, 3.4) + Circle(48, 49, 3.4), Ink);
        canvas.Stroke("M18,40.5 L29,44.5 M54,40.5 L43,44.5", Ink, 3.6);
        canvas.Fill("M36,53 A6,6 0 0 1 39.6,63.8 L42,70 H30 L32.4,63.8 A6,6 0 0 1 36,53 Z", Ink);
    }

    [Picture("check", 60, 60)]
    static void Check(Canvas canvas) => canvas.Check(29, 30, size: 1.05);

    // Stars

    static readonly Polygon s_star = Star(36, 38, 32, 15.5).Soft(3.5);

    [Picture("star_empty", 72, 72)]
    static void EmptyStar(Canvas canvas)
    {
        canvas.Shadow(s_star, 5, 2.5);
        canvas.Fill(s_star, Dusk);
        canvas.Edge(s_star, 0, 7, Ink, .55);
        canvas.Fill(Star(36, 38, 20, 9.7).Soft(2), "#3E3679");
        canvas.Stroke(s_star, Ink, 5);
    }

    [Picture("star_full", 72, 72)]
    static void FullStar(Canvas canvas)
    {
        canvas.Shadow(s_star, 5, 2.5);
        canvas.Fill(s_star, Fade(20, 10, 52, 66, "#FFE88A", "#F7A531"));
        var points = s_star.All;
        for (var i = 0; i < points.Count; i += 2)
            canvas.Fill(Corners((36, 38), points[i], points[i + 1]), "#D9662C", .42, inside: s_star);
        canvas.Edge(s_star, 4, 4.5, Spark, .75);
        canvas.Stroke(s_star, Ink, 5);
    }

    // Ribbons

    /// A ribbon with a spark at its left end.
    [Picture("ribbon_new", 128, 60)]
    [Stretch(left: 52, right: 44)]
    static void New(Canvas canvas)
    {
        canvas.Inked(Corners((92, 16), (124, 16), (115, 32), (121, 50), (92, 50)).Soft(3), "#28327F", 5);
        var ribbon = Corners((8, 7), (112, 7), (103, 42), (8, 42)).Soft(5);
        canvas.Shadow(ribbon, 5, 4);
        canvas.Fill(ribbon, Down(7, 42, "#7DF0C8", "#1C9F88"));
        canvas.Fill(Box(0, 7, 128, 18), White, .3, inside: ribbon);
        canvas.Fill(Box(0, 36, 128, 42), "#17596A", .55, inside: ribbon);
        canvas.Stroke(ribbon, Ink, 5);
        canvas.Inked(Star(27, 27, 21, 8, count: 8).Soft(2), Ink, 7);
        canvas.Fill(Star(27, 27, 21, 8, count: 8).Soft(2), "#FF8A2B");
        canvas.Fill(Star(27, 27, 15, 6.5, count: 8).Soft(1), "#FFD54A");
        canvas.Fill(Star(27, 27, 8.5, 4, count: 8).Soft(1), Spark);
    }

    /// A price tag with a string.
    [Picture("ribbon_sale", 144, 68)]
    [Stretch(left: 60, right: 32)]
    static void Sale(Canvas canvas)
    {
        canvas.Outlined("M23,33 C8,30 5,18 13,9", "#FFF0D8", 2.5, 1.75);
        var tag = Corners((30, 7), (137, 7), (129, 56), (26, 56), (11, 35)).Soft(5);
        canvas.Shadow(tag, 5, 4);
        canvas.Fill(tag, Down(7, 56, "#FF9A6B", "#DD3548"));
        canvas.Fill(Box(0, 7, 144, 20), White, .24, inside: tag);
        canvas.Fill(Box(0, 49, 144, 56), "#84205A", .6, inside: tag);
        canvas.Stroke(Corners((34, 13), (130, 13), (124, 50), (30, 50), (19, 35)).Soft(3), "#FFE3C0", 2, .8);
        canvas.Stroke(tag, Ink, 5);
        // The hole, through which the string goes
        canvas.Inked(Circle(30, 33, 6), "#FFF0D8");
        canvas.Stroke("M30,33 C27,34 25,34 23,33", Ink, 6);
        canvas.Stroke("M31,33 C27,34 25,34 23,33", "#FFF0D8", 2.5);
    }

    /// A short ribbon for corners with little room.
    [Picture("ribbon_small", 72, 38, "#3CCBA6", "#177A72")]
    [Picture("ribbon_small_red", 72, 38, "#FF8A5C", "#D92F47")]
    [Stretch(left: 24, right: 24)]
    static void Ribbon(Canvas canvas, string light, string deep)
    {
        var ribbon = Corners((14, 5), (67, 5), (58, 31), (5, 31)).Soft(4);
        canvas.Shadow(ribbon, 4, 3);
        canvas.Fill(ribbon, Down(5, 31, light, deep));
        canvas.Fill(Box(0, 5, 72, 13), White, .26, inside: ribbon);
        canvas.Stroke(ribbon, Ink, 4);
    }

    /// The background of an amount of money. The coin lies on its round end.
    [Picture("pill_currency", 144, 60)]
    [Stretch(left: 60, right: 48)]
    static void Currency(Canvas canvas)
    {
        var pill = Corners((28, 9), (139, 9), (128, 49), (28, 49)).Soft(6);
        canvas.Shadow(pill, 5, 4);
        canvas.Fill(pill, Down(9, 49, Plum, Night));
        canvas.Fill("M0,9 H112 L110,17 H0 Z", White, .16, inside: pill);
        canvas.Fill(Box(0, 43, 144, 49), Ink, .45, inside: pill);
        canvas.Stroke(pill, Ink, 5);
        canvas.Fill(Circle(29, 32, 25.5), Ink, .38);
        canvas.Inked(Circle(29, 29, 23.5), Fade(12, 8, 46, 50, "#8F89D8", "#453D85"), 5);
        canvas.Fill(Circle(29, 29, 16.5), Night);
        canvas.Stroke(Arc(29, 29, 19, -80, 20), Light, 2.5, .6);
    }
}
