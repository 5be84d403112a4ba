/*
 * Paints the badges of levels 8, 9 and 10 around 0, 0. A badge method works from back to front on
 * one canvas, so a call covers what earlier calls left, and moving a call changes what is hidden.
 * The amber stone takes its wings and insect from two helpers, and the opal takes its crystals and
 * cut face from two others. Motifs with two sides are written for the right half and mirrored by
 * `Both` or `Symmetric`.
 */
namespace Textures.ReputationUIIcon;

/// The badges of the last three levels.
static class Stones
{
    /// Amber with an insect in it, and the wings of another one.
    [Badge("8", Scale = .96)]
    static void AmberStone(Canvas canvas)
    {
        // The wings come first because their roots start at x = 42, well inside the stone, which
        // has to cover them.
        InsectWings(canvas);
        // The claw points up and is turned in six steps of 60 degrees. Its root reaches in to
        // radius 84, where the facets painted later hide it.
        Shape claw = "M-17,-118 L0,-134 L17,-118 L12,-84 H-12 Z";
        for (var turn = 0; turn < 360; turn += 60)
            canvas.Part(claw.Turned(turn), Brass, 8, shadow: 1, light: 3);

        var (outer, inner) = (Ring(0, 0, 106, 6), Ring(0, 0, 66, 6));
        // The facets cover the inner half of this wide line, so about 9 of the 18 remain visible
        // around the stone.
        canvas.Stroke(outer, Ink, 18);
        for (var side = 0; side < 6; side++)
        {
            // The last side wraps round to corner 0, which closes the ring.
            var next = (side + 1) % 6;
            Corner from = outer.All[side],
                to = outer.All[next],
                middle = ((from.X + to.X) / 2, (from.Y + to.Y) / 2);
            // Three triangles fill the area between an outer and an inner side: left, right and
            // the one standing on the inner side. They share one facing point, so the falling
            // contrast (.55, .42, .3) tells them apart.
            canvas.Facet("#FF9F38", facing: middle, contrast: .55, from, middle, inner.All[side]);
            canvas.Facet("#FF9F38", facing: middle, contrast: .42, middle, to, inner.All[next]);
            canvas.Facet("#FF9F38", facing: middle, contrast: .3, inner.All[side], middle, inner.All[next]);
        }
        canvas.Fill(inner, Outwards(0, 0, 75, "#FFF6B8", "#FFC24D", "#F07A2E"));
        canvas.Stroke(inner, "#FFF3C0", 3.5, .9);
        canvas.Halo(0, 14, 52, "#FFFBE0", .95);
        // Only the insect is tilted; the wings outside the stone are already painted and stay
        // level.
        using (canvas.At(0, -2, turn: 14))
            Insect(canvas);
        canvas.Fill("M-62,-62 L-8,-92 L-14,-76 L-54,-52 Z", White, .6);
        canvas.Fill(Sparkle(64, -64, 15), White);
    }

    static void InsectWings(Canvas canvas)
    {
        const string Veins = "#C9622C";
        foreach (var wing in Both("M42,26 C72,10 138,22 150,60 C154,88 112,100 78,76 C58,62 46,42 42,26 Z"))
            canvas.Part(wing, Across("#FFF3C0", "#FFC46A", "#F0843A"), 8, shadow: 3, light: 3);
        canvas.Stroke(Together(Both("M54,36 C78,42 102,54 118,68 M52,32 C78,32 106,40 126,56")), Veins, 4);
        foreach (var wing in Both("M40,8 C50,-52 110,-116 144,-106 C168,-92 158,-22 102,18 C76,28 52,24 40,8 Z"))
            canvas.Part(wing, Across("#FFF9DC", "#FFD98A", Amber), 8, shadow: 5, light: 4);
        Shape veins =
            "M50,0 C66,-42 102,-82 134,-94 M52,4 C84,-18 124,-46 152,-66 M52,10 C80,8 108,0 132,-20 M84,-54 L112,-2 M114,-80 L144,-38";
        canvas.Stroke(Together(Both(veins)), Veins, 4);
    }

    static void Insect(Canvas canvas)
    {
        // The legs come before the body, which covers their inner ends.
        canvas.Stroke(Together(Both("M8,-26 C10,-38 18,-42 24,-40 M15,-6 L32,-12 M15,10 L34,14")), Ink, 5);
        canvas.Flat(Symmetric("M0,-2 C14,-2 17,14 14,26 C11,38 4,42 0,42"), "#F2FFB0");
        canvas.Stroke("M-12,18 H12 M-10,29 H10", Ink, 4);
        canvas.Part(Symmetric("M0,-12 C16,-14 22,4 20,18 C14,24 4,16 0,2"), "#7A3F4E", shadow: 1);
        canvas.Flat(Circle(0, -18, 13), "#5A2F4E");
        canvas.Fill(Circle(-5, -20, 3) + Circle(5, -20, 3), Spark);
    }

    /// An opal, which shines in many colours, in front of crystals.
    [Badge("9", Scale = .98)]
    static void Opal(Canvas canvas)
    {
        // The turns are 24 degrees apart, from -36 to 60, but not painted in that order: the pair
        // at 12 comes last and lies over its neighbours at -12 and 36.
        Crystal(canvas, turn: -36, length: 128, width: 24, "#FF9EC4");
        Crystal(canvas, turn: 60, length: 150, width: 27, "#D9C4FF");
        Crystal(canvas, turn: -12, length: 146, width: 27, "#A8D0FF");
        Crystal(canvas, turn: 36, length: 156, width: 30, "#FFD0E0");
        Crystal(canvas, turn: 12, length: 156, width: 30, "#B4F5E4");
        canvas.Outlined(Circle(0, 4, 92), Across(White, "#DCDAF8", "#8F8BC8"), 13, 7);
        canvas.Stroke(Circle(0, 4, 92), "#7A76B8", 3, .6);

        CutOpal(canvas);
        canvas.RaisedStar(4, 54, "#FFF2FA", contrast: .42);
        // The gems sit on the rim of the disc: its centre is at y = 4 and its radius is 92, which
        // puts the top one at -88.
        foreach (var (x, y, color) in new[] { (0, -88, "#FF9EC4"), (80, 52, "#7FE0E8"), (-80, 52, "#A99AF5") })
            canvas.Flat(Circle(x, y, 14), Outwards(x - 4, y - 5, 22, White, color, Mix(color, "#4A3F90", .3)), 7);
        canvas.Fill(Sparkle(-38, -42, 16) + Sparkle(58, -104, 14) + Sparkle(-120, 78, 12), White);
    }

    /// A pair of crystals at both sides. `turn` is how far they point up.
    static void Crystal(Canvas canvas, double turn, double length, double width, string color)
    {
        // For length 156 and width 30, the crystal is 36 high at its base, widens to 45 at x = 116
        // and ends in a point at 156.
        var (half, top, tip) = (width * .6, -width * .8, length - 40);
        foreach (var crystal in Both(Placed(Corners((30, -half), (tip, top), (length, 0), (tip, width * .7), (30, half)))))
            canvas.Flat(crystal, Across(White, color, Mix(color, "#6B5BB0", .6)), 8);
        canvas.Fill(Together(Both(Placed(Corners((30, half), (tip, width * .7), (length - 4, 0), (30, 0))))), "#4A3F90", .28);
        canvas.Stroke(Together(Both(Placed(Line((40, 0), (length - 8, 0))))), White, 3, .9);

        // The shape is turned before it is moved, so the crystals spread from 0, 6. The sign is
        // flipped because y grows downwards: a positive `turn` has to lift the tip.
        Shape Placed(Shape shape) => shape.Turned(-turn).At(0, 6);
    }

    static void CutOpal(Canvas canvas)
    {
        string[] colors = ["#FFD0E0", "#C9F7EE", "#B8D8FF", "#D9C4FF", "#FFE0C0", "#A8F0DC"];
        // Twelve corners are 30 degrees apart, so a start of 15 puts inner corner i halfway
        // between outer corners i and i + 1. The triangles below depend on that.
        var (outer, inner) = (Ring(0, 4, 80, 12), Ring(0, 4, 54, 12, start: 15));
        canvas.Stroke(outer, Ink, 12);
        for (var i = 0; i < 12; i++)
        {
            var next = (i + 1) % 12;
            Corner from = outer.All[i],
                to = outer.All[next],
                middle = inner.All[i],
                after = inner.All[next];
            // The six colours go round twice. Side 0 takes colours 1 and 3 and side 1 takes 2 and
            // 4, so touching facets differ.
            canvas.Facet(colors[(i + 1) % 6], facing: middle, contrast: .34, from, to, middle);
            canvas.Facet(colors[(i + 3) % 6], facing: to, contrast: .2, middle, to, after);
        }
        canvas.Fill(inner, Across("#FFE9F4", "#C4F5EA", "#B9CCFF", "#E6C4FF"));
    }

    /// The highest badge: a star with the evening sky in it.
    [Badge("10", Scale = .97)]
    static void DuskStar(Canvas canvas)
    {
        canvas.Halo(0, 0, 158, "#FFB072", .9);
        canvas.Fill(Star(0, 0, 156, 88, count: 18, uneven: .9), Outwards(0, 0, 156, Spark, "#FFE9A8", "#FFC46B"));
        string[] evening = ["#4F55B8", "#7A62C4", "#C468B0", "#F07A86", "#FFA070"];
        Paint[] feathers = [.. evening.Select(color => Soft(color, light: .45, dark: .25))];
        canvas.Wings(24, 30, feathers, "#FFF0C8", (-46, 104, 38), (-24, 122, 42), (-2, 130, 44), (20, 136, 46), (41, 146, 46));

        var star = Star(0, 8, 124, 68);
        // The same star is the plate's outline and the area of the sky; change it in one place.
        canvas.Plate(star, 12.4, Brass, "#6B5BB0", line: 10, contrast: .62, inside: () => canvas.Evening(star, 0, 6, 94));
        canvas.Fill(Sparkle(0, -52, 14) + Sparkle(-26, -22, 7) + Sparkle(30, -18, 9), White);
        foreach (var (x, y, size) in new[] { (-62, -116, 14), (62, -116, 14), (0, -130, 20) })
            canvas.Flat(Star(x, y, size, size / 2.0).Soft(1), Spark);
    }
}
