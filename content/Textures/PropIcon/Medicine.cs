/*
 * Draws four icons, one method for each, that share no state. A picture is built from back to
 * front around 0, 0, with y growing downwards, so the order of the calls decides what covers what.
 * `canvas.At` moves, turns or mirrors what is drawn until its `using` ends, and such places can
 * lie within each other.
 */
namespace Textures.PropIcon;

/// What makes the player healthy or strong again.
public static class Medicine
{
    /// A first-aid box with a cross of two plasters.
    [GearIcon(1100002)]
    public static void FirstAid(Canvas canvas)
    {
        // This `using` has no block, so the tilt holds until the method ends, for the plasters
        // too.
        using var tilted = canvas.At(0, 4, turn: -7);
        canvas.Cord("M-34,-62 C-38,-86 -34,-98 -20,-98 H32 C46,-98 50,-86 46,-62", Amber, 12);
        var front = Box(-104, -52, 82, 96).Soft(24);
        canvas.Glossy(front.Deep(22, -18), "#2F9F8E", shadow: 0);
        canvas.Glossy(front, "#56CFAE", shadow: 13);
        canvas.Stroke(Line((-98, -18), (76, -18)), "#1C6D70", 6, .55);
        using var middle = canvas.At(-11, 26);
        // The quarter turn ends before the second plaster is drawn, so the two cross. The pad
        // comes last and hides the crossing.
        using (canvas.At(0, 0, turn: 90))
            canvas.Plaster(126, 44);
        canvas.Plaster(126, 44);
        canvas.Fill(Box(-17, -17, 17, 17).Soft(6), "#F2A98C");
    }

    /// A pot from which hearts rise.
    [GearIcon(1100005)]
    static void HeartSoup(Canvas canvas)
    {
        // The handles end at x 78 and 76, inside the pot, so the pot has to come after them to
        // cover the ends.
        foreach (var handle in Both(Curve((78, 28), (112, 22), (108, 56), (76, 58))))
            canvas.Cord(handle, Amber, 10);
        canvas.Glossy("M-88,14 H88 C90,84 62,114 0,114 C-62,114 -90,84 -88,14 Z", Blue, shadow: 18, inside: Dots);
        // The pot's path has a straight upper edge at y 14. This oval around the same height
        // covers it and makes the opening round.
        canvas.Flat(Oval(0, 14, 92, 25), Cream);
        canvas.Flat(Oval(0, 16, 76, 16), "#58CFA8", 5);
        using (canvas.At(-58, -38, turn: -14))
            canvas.RedHeart(27);
        using (canvas.At(56, -44, turn: 12))
            canvas.RedHeart(30);
        using (canvas.At(0, -62))
            canvas.RedHeart(46);

        void Dots()
        {
            foreach (var (x, y) in new[] { (-56, 62), (-22, 84), (20, 62), (52, 86), (-14, 46), (58, 44) })
                canvas.Fill(Circle(x, y, 9), Cream, .9);
        }
    }

    /// A bottle with two strong arms.
    [GearIcon(1100043)]
    static void StrengthPotion(Canvas canvas)
    {
        using (canvas.At(44, 34))
            canvas.StrongArm();
        using (canvas.At(-44, 34, mirrored: true))
            canvas.StrongArm();
        using (canvas.At(0, -74))
            canvas.Cork(38, 28);
        const string Bottle =
            "M-20,-62 V-30 C-58,-14 -72,20 -68,54 C-62,96 -30,114 0,114 C30,114 62,96 68,54 C72,20 58,-14 20,-30 V-62 Z";
        canvas.Bottle(Bottle, "#FF7A2B", 12);
        // Covers the place where the cork meets the neck, whose edge is at y -62, so it has to
        // follow both.
        canvas.Glossy(Box(-28, -74, 28, -54).Soft(8), Bottles.Glass, shadow: 4);
        canvas.Glossy(Star(0, 58, 34, 15).Soft(3), Gold, shadow: 5);
    }

    /// A bottle in the shape of a heart.
    [GearIcon(1100044)]
    static void HealthPotion(Canvas canvas)
    {
        using (canvas.At(0, -88))
            canvas.Cork(42, 28);
        // The neck goes down to y -14, so that the heart, drawn next, covers its lower end.
        canvas.Glossy(Box(-22, -84, 22, -14).Soft(4), Bottles.Glass, shadow: 8);
        canvas.Bottle(Heart(0, 26, 94), "#FF5548", -4);
        canvas.Glossy(Box(-30, -92, 30, -70).Soft(8), Bottles.Glass, shadow: 4);
        canvas.Stroke(Curve((-72, 12), (-70, -20), (-48, -40)), White, 11, .95);
        canvas.Fill(Circle(-20, 46, 10) + Circle(14, 66, 7) + Circle(22, 28, 12), "#FFD0BD", .8);
    }
}
