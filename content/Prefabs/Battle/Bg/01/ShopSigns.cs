namespace Prefabs.Battle.Bg;

/// The signs of the shops in this street. They are measured in centimetres, with 0, 0 in their middle. Others that are also seen
/// elsewhere are in Drawing/Motifs/Signs.cs.
static class ShopSigns
{
    /// A board with rounded corners, which is fixed at its right or left side. -1 is left.
    public static void SignBoard(this Canvas canvas, double width, double height, int fixedAt, Color color, Color rim)
    {
        double right = width / 2,
            bottom = height / 2;
        var wall = fixedAt * (right + 26);
        canvas.Stroke(Line((0, -bottom * .7), (wall, -bottom * .7)) + Line((0, bottom * .7), (wall, bottom * .7)), Ink, 6);
        var shade = Corners((-right * .4, bottom), (right * .8, -bottom), (right, -bottom), (right, bottom));
        canvas.Inked(
            Box(-right, -bottom, right, bottom).Soft(10),
            Fade(-right, -bottom, right, bottom, Lit(color, .18), Dim(color, .2)),
            5,
            shade,
            dark: .25
        );
        canvas.Stroke(Box(10 - right, 10 - bottom, right - 10, bottom - 10), rim, 3);
    }

    /// A coffee pot above a cup.
    public static void CoffeeSign(this Canvas canvas)
    {
        Shape pot = "M-26,-132 H14 L22,-84 H-34 Z M-34,-122 Q-44,-118 -38,-96 M14,-126 L30,-134 L24,-108 M-8,-132 V-142";
        Shape cup = "M-28,32 H28 Q26,84 0,84 T-28,32 Z M28,44 Q46,48 20,68 M-34,104 H34";
        canvas.Neon(pot + cup, "#6FF0E0");
        canvas.Neon("M-10,20 Q-16,10 -10,2 M4,20 Q-2,10 4,2", "#FF9A8A");
    }

    /// The places of the light bulbs above and below the star.
    public static IEnumerable<Corner> StarBulbs =>
        from y in new[] { -76, 76 }
        from x in new[] { -40, -20, 0, 20, 40 }
        select new Corner(x, y);

    public static void StarSign(this Canvas canvas)
    {
        canvas.Inked(Star(0, 4, 46, 20.7), "#FFD36B", 3);
        canvas.Fill("M0,-42 L10,-10 L0,4 Z M44,-10 L14,-6 L0,4 Z", "#FFF3C0");
        canvas.Fill(Together(StarBulbs.Select(bulb => Circle(bulb.X, bulb.Y, 4))), "#FFF3C0");
    }
}
