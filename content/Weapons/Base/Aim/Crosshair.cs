namespace Weapons.Base.Aim;

/// The parts of the crosshairs. They are white lines with a dark edge, so that they are seen everywhere.
static class Crosshair
{
    public const string Hit = "#FF5B4A";

    /// The size of the shotgun's ring: `shotgunDistributionRadius` in Config/weaponlevel.json.
    const double Cloud = 162;

    /// Strokes above and below the middle, and beside it.
    [Picture("tick0", 24, 52)]
    [Picture("tick2", 24, 52)]
    static void Upright(Canvas canvas) => canvas.Outlined("M12,12 V40", White, 7, 4);

    [Picture("tick1", 52, 24)]
    [Picture("tick3", 52, 24)]
    static void Flat(Canvas canvas) => canvas.Outlined("M12,12 H40", White, 7, 4);

    [Picture("dot", 24, 24)]
    static void Dot(Canvas canvas)
    {
        canvas.Fill(Circle(12, 12, 9.5), Ink);
        canvas.Fill(Circle(12, 12, 5), White);
    }

    [Crosshair("corner0", 48, 0)]
    [Crosshair("corner1", 48, 90)]
    [Crosshair("corner2", 48, 180)]
    [Crosshair("corner3", 48, 270)]
    static void Corner(Canvas canvas, string color, int turn)
    {
        using var turned = canvas.Turned(turn, 24, 24);
        canvas.Outlined("M11,37 C11,20 20,11 37,11", color, 7, 4);
    }

    /// The shotgun's crosshair: a ring with four gaps, and a short stroke in each gap.
    [Crosshair("ring", 240)]
    static void WholeRing(Canvas canvas, string color)
    {
        var quarters = new[] { 0, 90, 180, 270 };
        canvas.Outlined(Together(quarters.Select(quarter => Arc(120, 120, 108, quarter + 14, quarter + 76))), color, 7, 4);
        canvas.Outlined("M120,9 V21 M231,120 H219 M120,231 V219 M9,120 H21", color, 4.5, 3.25);
    }

    /// A quarter of the same ring, as large as the cloud of pellets.
    [Crosshair("ring0", 180, 0)]
    [Crosshair("ring1", 180, 90)]
    [Crosshair("ring2", 180, 180)]
    [Crosshair("ring3", 180, 270)]
    static void QuarterRing(Canvas canvas, string color, int turn)
    {
        using var turned = canvas.Turned(turn, 90, 90);
        canvas.Outlined(Arc(166, 166, Cloud - 4, 284, 346), color, 7, 4);
    }

    /// The ring that closes around the rifle's crosshair until the rifle can fire.
    [Picture("loaded", 260, 260)]
    static void Loaded(Canvas canvas) => canvas.Outlined(Circle(130, 130, 118), Gold, 6, 3.5);

    /// The marks that flash over the crosshair after a shot.
    [Picture("mark_hit", 160, 160, Hit, 26, 58)]
    [Picture("mark_miss", 160, 160, "#C9C5FF", 34, 52)]
    static void Mark(Canvas canvas, string color, int from, int to)
    {
        for (var turn = 45; turn < 360; turn += 90)
            using (canvas.At(80, 80, turn))
                canvas.Outlined(Line((0, from), (0, to)), color, 7.5, 3.75);
    }

    /// A pellet that has hit.
    [Picture("center1", 44, 44)]
    static void PelletHit(Canvas canvas)
    {
        canvas.Fill(Circle(22, 22, 16.5), Ink);
        canvas.Fill(Circle(22, 22, 12), Hit);
        canvas.Fill(Circle(19, 19, 5), "#FFE0CC");
    }

    /// A pellet that has missed.
    [Picture("center2", 44, 44)]
    static void PelletMiss(Canvas canvas)
    {
        var hole = Circle(22, 22, 9);
        canvas.Fill(hole, Shade, .35);
        canvas.Outlined(hole, "#FFF1DD", 4.5, 3.25);
        canvas.Stroke("M18,18 L26,26 M26,18 L18,26", "#FFF1DD", 3);
    }
}

/// Marks a method that draws a part of a crosshair in a colour. It makes two pictures: NAME, and the red NAME_hit for when an
/// opponent is at the aim point.
sealed class CrosshairAttribute(string name, int size, params object[] values) : PictureAttribute(name, size, size, values)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        [
            Recipe(Name, canvas => draw(canvas, [White, .. Values])),
            Recipe($"{Name}_hit", canvas => draw(canvas, [Crosshair.Hit, .. Values])),
        ];
}
