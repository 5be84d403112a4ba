/*
 * Paints the trousers, one method for each pair, all on the same scale with the belt at the top
 * and x 0 between the legs. A method starts with the legs and their pattern, adds seams, hems and
 * pads, and puts on the belt and what hangs from it. The order matters, since later pieces cover
 * the raw edges of earlier ones. Legs, Seams and Belt hold what several pairs have in common;
 * pairs with an unusual cut write their own outline and keep the waist at y -104, so that Belt
 * still fits.
 */
namespace Textures.ItemIcon;

static class Trousers
{
    /// Straight legs. `end` is the distance of their outer ends from the middle.
    static Shape Legs(int end = 64) => Symmetric($"M0,-104H50C58,-50 {end - 2},30 {end},106Q{end / 2 + 6},114 12,108L2,-20H0");

    /// The seams of the pockets and of the slit in front.
    static void Seams(Canvas canvas)
    {
        // The seams begin at about y -84, the lower edge of the belt. Whoever changes the height
        // of the belt has to move them too.
        canvas.Stroke("M0,-84 V-44 M0,-44 C14,-46 20,-60 20,-82", Ink, 4.5, .7);
        canvas.Stroke(Together(Both("M30,-84 C30,-66 40,-58 54,-56")), Ink, 5);
    }

    /// <summary>
    /// Reaches from y -112 to -84 and so hides the upper edge of the legs at -104. Call it after
    /// the legs and before anything that is fastened to the belt.
    /// </summary>
    static void Belt(Canvas canvas, string color, bool buckle = false)
    {
        canvas.Body("M-54,-112 H54 L57,-84 H-57 Z", color, 8, shadow: (0, 1), light: (0, 1));
        if (!buckle)
            return;
        // The buckle stands out 4 above the belt and 2 below it.
        canvas.Part(Box(-15, -116, 15, -82).Soft(5), Brass);
        canvas.Fill(Box(-6, -107, 6, -91).Soft(2), Ink);
    }

    /// Tight trousers with one leg rolled up, and a band round it, so that it doesn't get into the bicycle's chain.
    [Item(2812001)]
    public static void Rider(Canvas canvas)
    {
        const string Cloth = "#5B66C4",
            Dark = "#3B4494";
        // The left leg ends at y 58 and the right one at 112, so the outline can't come from Legs,
        // which gives two equal legs.
        Shape legs = "M-50,-104 H50 C58,-50 58,30 56,112 H18 L4,-20 H0 L-12,58 H-62 C-62,10 -58,-50 -50,-104 Z";
        canvas.Body(legs, Cloth, shadow: 7.5, inside: Stripes);
        Seams(canvas);
        Belt(canvas, Dark);
        // Covers the cut end of the left leg, which lies between x -62 and -12 at y 58. It has to
        // be drawn after the legs.
        canvas.Part(Box(-70, 50, -6, 80).Soft(11), Lit(Cloth), 8, shadow: 4);
        canvas.Stroke("M-60,66 H-18", Ink, 4.5, .5);
        canvas.Flat(Box(12, 100, 62, 118).Soft(6), Dark, 7);

        void Stripes()
        {
            canvas.Stroke(Together(Both("M54,-104 C60,-40 62,40 62,130")), Cream, 13);
            // Crosses the left leg only: it stops at x 0, in the gap between the legs.
            canvas.Outlined("M-80,26 H0", Amber, 18, 5.5);
            canvas.Stroke("M-80,22 H0", "#FFE9B0", 4);
        }
    }

    /// <summary>
    /// The cloth of both Workshop and PlainWorkshop. The cuts differ: Workshop asks Legs for 70,
    /// PlainWorkshop takes the default of 64.
    /// </summary>
    const string Work = "#8A6A92";

    /// Wide trousers with knee pads, and a hammer at the hip.
    [Item(2812002)]
    static void Workshop(Canvas canvas)
    {
        // With 70, the leg ends between x 70 and 12, and the control point of its lower edge is at
        // 70 / 2 + 6 = 41, halfway between them. With the default of 64 it is at 38. The division
        // is one of integers, so an odd number is rounded down.
        canvas.Body(Legs(70), Work, shadow: 7.5);
        Seams(canvas);
        foreach (var pad in Both(Corners((18, 8), (62, 4), (66, 44), (42, 56), (19, 46)).Soft(8)))
            canvas.Part(pad, Amber, 7);
        canvas.Stroke(Together(Both("M28,20 L56,18 M30,34 L57,32")), Ink, 4.5);
        // The lower edge of the leg is at (106 + 2 * 114 + 108) / 4 = 110.5 in its middle, so a
        // hem down to 112 just covers it.
        foreach (var hem in Both(Box(8, 86, 74, 112).Soft(6)))
            canvas.Part(hem, Dim(Work, .25), 7);
        Belt(canvas, Leather, buckle: true);

        // From here on, 0, 0 is a point on the handle, at the right hip. The handle comes first,
        // then the head and finally the leather loop, which has to lie across the handle.
        using var hammer = canvas.At(62, -40, turn: 8);
        canvas.Outlined("M0,-30 V55", Wood, 9, 6);
        canvas.Part("M-24,-46 H14 L26,-36 V-26 H-24 Z", Silver, 7);
        canvas.Outlined("M-14,-6 H14", Leather, 6, 4.5);
    }

    /// The same trousers without anything on them, because dungarees are worn over them.
    public static void PlainWorkshop(Canvas canvas) => canvas.Body(Legs(), Work, shadow: 7.5);

    /// <summary>
    /// The stripes belong to the legs and are drawn with them, so creases, seams and belt lie on
    /// top.
    /// </summary>
    [Item(2812003)]
    public static void Deck(Canvas canvas)
    {
        canvas.Body(Legs(), Cream, shadow: 7.5, inside: Stripes);
        canvas.Stroke(Together(Both("M24,0 L26,96")), Crease, 4);
        Seams(canvas);
        Belt(canvas, "#37408C", buckle: true);

        void Stripes()
        {
            // Kept in a variable because it is stroked twice: 19 wide in Brass, then 10 wide in
            // blue, which leaves a Brass edge of 4.5 on either side. The other way round, the blue
            // would vanish.
            var sides = Together(Both("M46,-84 C52,-30 52,40 54,130"));
            canvas.Stroke(sides, Brass, 19);
            canvas.Stroke(sides, "#37408C", 10);
        }
    }

    /// Very wide trousers, gathered below the knee and printed with lanterns.
    [Item(2812004)]
    public static void Festival(Canvas canvas)
    {
        const string Cloth = "#8F4692";
        // Both halves are written out here, and the left one repeats the right one with the sign
        // of x reversed. A change to one side has to be made on the other.
        Shape legs = "M-44,-104 H44 C66,-70 92,20 88,74 Q50,94 10,78 L3,-6 H-3 L-10,78 Q-50,94 -88,74 C-92,20 -66,-70 -44,-104 Z";
        canvas.Body(legs, Across(Lit(Cloth, .25), Cloth, Grape), shadow: 8.5, inside: Lanterns);
        canvas.Stroke(Together(Both("M30,-84 C38,-50 44,-20 48,0")), Ink, 4.5, .6);
        foreach (var end in Both(Box(22, 90, 70, 118).Soft(7)))
            canvas.Part(end, Grape, 7, light: 0);
        // Covers two edges at once: the lower end of the wide part, at about y 85, and the top of
        // the narrow end, which starts at 90.
        foreach (var band in Both(Box(14, 72, 82, 94).Soft(9)))
            canvas.Part(band, Fox, 7);
        Belt(canvas, Fox);
        // The cords start behind the knot, so the circle of radius 12 has to come after them.
        canvas.Outlined("M-2,-98 L-20,-66 M-2,-98 L18,-64", Fox, 7, 5);
        canvas.Part(Circle(0, -98, 12), Fox);

        void Lanterns()
        {
            // Each lantern is drawn round 0, 0, and the using block takes the shift back before
            // the next one. Otherwise the shifts would add up, and the second lantern would be at
            // -4,-74 instead of 40,-44.
            foreach (var (x, y) in new[] { (-44, -30), (40, -44), (-26, 20), (52, 14), (-64, 52), (26, 58), (0, -64) })
                using (canvas.At(x, y))
                {
                    canvas.Fill(Oval(0, 0, 9, 10), Cream);
                    canvas.Stroke("M-4,-11 H4 M-4,11 H4 M0,14 V19", Amber, 4);
                }
        }
    }

    /// The first trousers of every player.
    [Item(2812005)]
    static void PatchedJeans(Canvas canvas)
    {
        const string Denim = "#6C74D0",
            Dark = "#474E9E",
            Worn = "#C9D0FF";
        canvas.Body(Legs(), Across("#9AA2EE", Denim, Dark), shadow: 7.5);
        Seams(canvas);
        canvas.Stroke(Together(Both("M52,-40 C56,10 56,50 56,80 M26,-80 V-70")), Amber, 3.5);
        canvas.Stroke("M-46,12 H-28 M-44,20 H-30", Worn, 4);
        foreach (var hem in Both(Box(7, 84, 72, 112).Soft(7)))
            canvas.Part(hem, Worn, 8, shadow: 3, light: 0);
        Belt(canvas, Dark);
        canvas.Flat(Circle(0, -98, 8), Brass, 5);
        // The loops go over the belt, so they have to follow it.
        foreach (var loop in Both(Box(31, -116, 41, -82).Soft(3)))
            canvas.Flat(loop, Denim, 5);

        using var patch = canvas.At(36, 22, turn: 7);
        canvas.Part(Box(-17, -17, 17, 17).Soft(3), Red, 5, light: 0);
        // Each stitch crosses the edge of the patch at 17: it runs from 23 outside to 12 inside.
        canvas.Stroke("M-10,-23 V-12 M4,-23 V-12 M-10,23 V12 M4,23 V12 M-23,-6 H-12 M-23,7 H-12 M23,-6 H12 M23,7 H12", "#FFE0A0", 3.5);
    }

    [Item(2812006)]
    static void MoonPyjamas(Canvas canvas)
    {
        Shape legs = "M-48,-104 H48 C64,-50 76,30 78,104 Q44,116 8,104 L2,-10 H-2 L-8,104 Q-44,116 -78,104 C-76,30 -64,-50 -48,-104 Z";
        canvas.Body(legs, Lavender, shadow: 8.5, inside: Night);
        canvas.Stroke(Together(Both("M70,92 Q42,102 12,92")), Ink, 5, .5);
        Belt(canvas, "#B9B2F2");
        canvas.Stroke("M-34,-104 V-92 M-18,-104 V-92 M34,-104 V-92 M18,-104 V-92", Ink, 4, .5);
        // One path for the whole bow. Both loops and both cords pass through 0,-96, so they meet
        // in the knot.
        canvas.Outlined(
            "M0,-96 C-14,-114 -34,-106 -28,-94 C-24,-84 -8,-90 0,-96 C14,-114 34,-106 28,-94 C24,-84 8,-90 0,-96 L-12,-58 M0,-96 L14,-62",
            Cream,
            6,
            4
        );

        void Night()
        {
            // Two arcs between the same two points, bulging to the same side, leave a crescent.
            // The points are 22.8 apart, so neither radius may fall below 11.4; 15 and 12 are both
            // above that.
            Shape moon = "M0,-14 A15,15 0 1 0 14,4 A12,12 0 1 1 0,-14 Z";
            foreach (var (x, y) in new[] { (-38, -34), (44, 0), (-50, 60), (38, 74) })
                canvas.Fill(moon.At(x, y), "#FFE07A");
            foreach (var (x, y) in new[] { (30, -44), (-30, 14), (-16, 88), (56, 40), (-4, -56) })
                canvas.Fill(Star(x, y, 8, 4), "#FFF6C8");
        }
    }
}
