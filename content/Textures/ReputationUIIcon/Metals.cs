/*
 * Draws seven badges around 0, 0, the middle of the picture, each by a method with a `Badge`
 * attribute. Apart from the first, they follow one order: what sticks out behind, such as leaves,
 * hammers or wings, then `Plate` with its slanted rim, then `RaisedStar` on its face. What is
 * passed as `inside` is drawn with the face, so it lies under the star. `Hammer` and `Crown` draw
 * around the place that their caller has set.
 */
namespace Textures.ReputationUIIcon;

/// The badges of the first seven levels.
static class Metals
{
    /// The lid of a can, with its pull tab.
    [Badge("1")]
    static void Tin(Canvas canvas)
    {
        const string Dark = "#716F9A",
            Bright = "#F2F0FF";
        canvas.Body(Star(0, 0, 98, 92, count: 20), Across("#D9D7EE", "#A9A7C8", Dark), shadow: 6.5);
        canvas.Stroke(Circle(0, 0, 76), Dark, 5);
        // The same circle, moved by 2 to the lower right. As the light comes from the upper left,
        // the bright line beside the dark one makes it look like a groove.
        canvas.Stroke(Circle(2, 2, 76), "#EEECFF", 2.5);
        canvas.Stroke(Circle(0, 0, 64), Dark, 3.5, .7);
        var star = Star(0, 4, 54, 26).Soft(5);
        // The moved bright line comes before the star's own filling, so only the part at its lower
        // right stays visible.
        canvas.Stroke(star.At(2.5, 3), Bright, 4, .9);
        canvas.Fill(star, Soft("#8A88AE"));
        canvas.Edge(star, 7, 7, "#55537E");
        // A dent
        canvas.Fill("M-70,34 C-56,22 -40,34 -46,48 C-52,58 -66,54 -70,34 Z", Shade, .3);
        canvas.Stroke("M-68,46 C-62,58 -50,58 -44,48", Bright, 4, .9);

        // Holds until the end, so the coordinates below belong to the tab. Its rivet comes last
        // and covers the end of the stem.
        using var tab = canvas.At(50, -64, turn: 32);
        canvas.Outlined("M0,28 V6", "#C9C7E4", 7, 5);
        canvas.Outlined(Oval(0, -16, 19, 24), "#D9D7EE", 9, 6);
        canvas.Flat(Circle(0, 30, 8), "#C9C7E4");
    }

    /// Copper that has become green in some places.
    [Badge("2")]
    static void Copper(Canvas canvas)
    {
        const string Metal = "#E08A55",
            Verdigris = "#74CBB0";
        canvas.Plate(Ring(0, 0, 108, 6), 16, Metal, Across("#F7B07A", Metal, "#B45F3C"), inside: Hammered);
        canvas.RaisedStar(2, 56, "#F09A60");
        // The rim is 16 wide, which puts the face's corners about 89.5 from the middle. So with a
        // radius of 88 the rivets sit in these corners.
        foreach (var (x, y) in Ring(0, 0, 88, 6).All)
            canvas.Part(Circle(x, y, 8), "#FFC99A", 5, shadow: .5, light: 0);

        void Hammered()
        {
            Corner[] dents =
            [
                (-50, -46), (-24, -66), (12, -62), (46, -44), (62, -10), (-66, -8), (-58, 30), (-30, 60), (6, 70), (40, 54), (62, 26),
            ];
            // Each dent is a short arc around its lower left. The one at -50, -46 goes from -58,
            // -48 to -43, -40.
            foreach (var (x, y) in dents)
                canvas.Stroke($"M{x - 8},{y - 2} a11,11 0 0 0 15,8", "#A8522F", 4, .55);
            canvas.Fill("M-100,100 V14 C-78,8 -72,24 -60,24 C-48,26 -56,44 -42,46 C-28,46 -34,62 -20,66 C-8,68 -8,80 4,100 Z", Verdigris);
            canvas.Fill("M100,-90 V-6 C86,-4 84,-18 76,-22 C64,-26 70,-42 58,-48 C46,-50 48,-64 36,-80 Z", Verdigris);
            canvas.Fill(Circle(-34, 30, 5) + Circle(-12, 52, 4) + Circle(46, -26, 5), Verdigris);
        }
    }

    /// <summary>
    /// The wreath comes first, so the plate covers its inner side. The angles are 122, 98, 74 and
    /// 50, so there are four leaves, and `Both` adds the other side.
    /// </summary>
    [Badge("3")]
    static void Bronze(Canvas canvas)
    {
        const string Leaves = "#E0B060";
        for (var angle = 122; angle >= 50; angle -= 24)
        {
            var (x, y) = Corner.Around(0, -4, 116, angle);
            foreach (var leaf in Both(Placed("M0,23 C-21,10 -19,-17 0,-32 C19,-17 21,10 0,23 Z")))
                canvas.Part(leaf, Leaves, 7);
            canvas.Stroke(Together(Both(Placed("M0,15 V-13"))), Ink, 3.5, .5);

            // Turns the leaf around its own middle before moving it to its place. The turns are
            // 10, -14, -38 and -62, so the leaves follow the circle. It uses the `angle`, `x` and
            // `y` of the current round of the loop.
            Shape Placed(Shape shape) => shape.Turned(angle - 112).At(x, y);
        }
        canvas.Outlined(Circle(0, 0, 87), "#8A5A3A", 7, 7);
        canvas.Plate(Ring(0, 0, 104, 6), 18, Leather, Across("#9A6A4A", "#7A4A3F"));
        canvas.Stroke(Ring(0, 0, 70, 6), Leaves, 4);
        canvas.RaisedStar(2, 58, "#F0BE68");
    }

    /// Glowing iron, in front of crossed hammers.
    [Badge("4")]
    static void Iron(Canvas canvas)
    {
        // The head of a hammer isn't symmetrical, so the left one is mirrored as well as turned
        // the other way.
        foreach (var side in new[] { -1, 1 })
            using (canvas.At(0, 16, turn: side * 43, mirrored: side < 0))
                Hammer(canvas);
        // The corners go clockwise, as `Plate` needs: it works out from their order which way a
        // side of the rim faces. For the top side, from -40 to 40, that's upwards, so it's bright.
        // The other way round, light and dark would be swapped.
        var shield = Corners((-84, -78), (-40, -90), (40, -90), (84, -78), (88, 24), (58, 82), (0, 114), (-58, 82), (-88, 24));
        canvas.Plate(shield, 14, "#77749E", Across("#63608C", "#45426C", "#302D55"), line: 10, inside: () =>
            canvas.Stroke("M-80,-30 H80 M-80,34 H80", Ink, 5, .45)
        );
        foreach (var (x, y) in new[] { (-74, -69), (74, -69), (-77, 18), (77, 18), (0, 100) })
            canvas.Part(Circle(x, y, 9), "#B5B2DC", shadow: 1);

        // Lies between the plate and the star, so that the star seems to glow.
        canvas.Halo(0, 0, 92, "#FF8A3D", .85);
        canvas.RaisedStar(0, 62, "#FF9A3D", contrast: .7);
        canvas.Fill(Star(0, 0, 26, 12), "#FFF3B0", .9);
        canvas.Fill(Sparkle(-62, -52, 9) + Sparkle(58, -44, 7) + Sparkle(50, 56, 9), "#FFD98A");
    }

    /// <summary>
    /// The handle goes from y 134 to -120 and ends inside the head, which is drawn last and covers
    /// its end.
    /// </summary>
    static void Hammer(Canvas canvas)
    {
        canvas.Outlined("M0,134 V-120", Wood, 17, 7.5);
        canvas.Stroke("M-4,130 V-110", Light, 4, .5);
        var head = Corners((-46, -156), (36, -156), (50, -142), (50, -126), (36, -112), (-46, -112)).Soft(6);
        canvas.Body(head, "#A9A6D4", shadow: 4.5, light: 3.5);
    }

    /// A cogwheel with wings.
    [Badge("5")]
    static void Steel(Canvas canvas)
    {
        // Without a rib colour, `null`, the feathers get no line along their middle. The single
        // paint is used for all three.
        canvas.Wings(42, 16, [Across("#E8F0FF", "#A9BDF0", "#5A6FC0")], null, (-8, 104, 34), (20, 112, 36), (48, 118, 36));
        var wheel = Cogwheel(0, 0, teeth: 12, foot: (98, 9), tip: (114, 6));
        canvas.Body(wheel.Soft(4), Across("#C4D4FF", "#7F95D8", "#47559C"), shadow: 5.5);
        // One dot for each of the 12 teeth, at 104, between their foot at 98 and their tip at 114.
        // The two counts have to stay the same.
        canvas.Fill(Together(Ring(0, 0, 104, 12).All.Select(tooth => Circle(tooth.X, tooth.Y, 3.6))), Ink, .7);
        canvas.Stroke(Circle(0, 0, 84), Ink, 5);
        canvas.Plate(Ring(0, 0, 90, 6), 14, "#8FA6E0", Across("#4F66B8", "#34458C", "#27306A"), line: 8);
        canvas.Stroke(Ring(0, 0, 64, 6), "#8FD3FF", 3.5, .8);
        canvas.RaisedStar(2, 54, "#CFDCFF");
    }

    /// Silver, with wings, the moon and stars.
    [Badge("6")]
    static void Silver(Canvas canvas)
    {
        Paint[] feathers = [Across(White, "#DCDAF8", "#8F8BC8")];
        // The feathers go from back to front, each as its turn, length and width. The later ones
        // point up more and overlap those before.
        canvas.Wings(40, 22, feathers, "#A9A5E0", (-26, 94, 32), (-6, 108, 36), (16, 116, 38), (38, 122, 38));
        Shape moon = "M-31,-14 A34,34 0 1 0 31,-14 A31.5,31.5 0 0 1 -31,-14 Z";
        canvas.Part(moon.Turned(-18).At(0, -115), Across("#FFFBE6", "#FFE9A8", Brass), 8, shadow: 1, light: 0);
        canvas.Plate(Ring(0, 4, 94, 6), 15, "#CFCDF2", Across("#5D5AB0", "#3F3C86", "#2B2860"), inside: Stars);
        canvas.RaisedStar(6, 58, "#F2F0FF");
        canvas.Fill(Sparkle(-48, -60, 15), White);

        void Stars()
        {
            foreach (var (x, y) in new[] { (-44, -30), (40, -38), (50, 20), (-50, 28), (-20, 54), (28, 50), (4, -62) })
                canvas.Fill(Circle(x, y, 2.4), White, .8);
        }
    }

    /// Gold, with wings and a crown.
    [Badge("7")]
    static void Gold(Canvas canvas)
    {
        const string Copper = "#D9702E";
        Paint[] feathers = [Across("#FFF3B0", Brass, Copper)];
        canvas.Wings(36, 26, feathers, "#C9622C", (-34, 92, 32), (-15, 108, 36), (4, 116, 38), (23, 122, 40), (43, 130, 40));
        canvas.Flat(Ring(0, 4, 112, 6), Copper, 9);
        // There are 12 rays, from -7.5 to 322.5. The next would be at 352.5, the same place as the
        // first, so `to` ends at 350.
        canvas.Plate(Ring(0, 4, 102, 6), 18, Brass, Across(Red, "#B8304A", "#7A2450"), line: 5, inside: () =>
            canvas.Fill(Rays(0, 4, 140, width: 15, apart: 30, from: -7.5, to: 350), "#FF9A6B", .4)
        );
        // `Colors.` is needed, because in this class `Gold` alone means the method.
        canvas.RaisedStar(8, 62, Colors.Gold, contrast: .62);
        using (canvas.At(0, -98))
            Crown(canvas);
        canvas.Fill(Sparkle(-56, -40, 15) + Sparkle(94, -56, 13), Spark);
    }

    /// <summary>
    /// The balls are 3 or 4 above the three tips, so they have to move along if the outline
    /// changes.
    /// </summary>
    static void Crown(Canvas canvas)
    {
        canvas.Part("M-44,17 L-55,-25 L-27,-8 L0,-40 L27,-8 L55,-25 L44,17 Q0,28 -44,17 Z", Golden, 8, shadow: 3.5, light: 3.5);
        foreach (var (x, y) in new[] { (-55, -28), (0, -44), (55, -28) })
            canvas.Part(Circle(x, y, 7.5), "#FFF0A8", 5, shadow: .5, light: 0);
        canvas.Flat(Corners((0, -11), (9, 0), (0, 12), (-9, 0)).Soft(1), "#5FB4F5", 5);
    }
}
