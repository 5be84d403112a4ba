/*
 * Composes the emblem of the launcher round a middle at 210, 196. Draw calls Medal.Draw, which
 * paints the ring and the sky and runs Town within it; then Rods puts the vane over the ring, and
 * the revolver comes last, on top of it all.
 */
namespace Textures.Launcher;

/// The weather vane of the town: a revolver, above cartridges that point in the four directions.
static class Emblem
{
    [Scene("emblem", 420, 400)]
    static void Draw(Canvas canvas)
    {
        using var middle = canvas.At(210, 196);
        Medal.Draw(canvas, () => Town(canvas));
        Rods(canvas);
        using (canvas.At(-6, -44, turn: -7, scale: 1.5))
            canvas.Revolver("#A9A4EC", "#E0955A", line: 6);
    }

    /// The sun sets behind the roofs.
    static void Town(Canvas canvas)
    {
        canvas.Fill(Circle(0, 66, 92), "#FFF3C4");
        // Four bands of haze that grow thicker downwards: y 26 to 29, 45 to 50, 64 to 71 and 83 to
        // 92.
        var haze = Enumerable.Range(0, 4).Select(i => Box(-150, 26 + 19 * i, 150, 29 + 21 * i));
        canvas.Fill(Together(haze), "#FFA878");
        const string Roofs =
            "M-160,154 V90 H-126 V66 L-106,48 L-86,66 V84 H-64 V60 H-40 V96 H42 V54 L60,38 L78,54 V80 H106 V66 H130 "
            + "V94 H160 V154 Z";
        canvas.Fill(Roofs, "#5A3480");
        Corner[] windows = [(-114, 74), (-100, 74), (-58, 72), (52, 62), (62, 78), (112, 80)];
        canvas.Fill(Skyline.Windows(8, 10, windows), "#FFDC82");
        var stars = Star(-82, -104, 8, 2.8, count: 4) + Star(76, -112, 6, 2, count: 4) + Star(106, -64, 8, 2.8, count: 4);
        canvas.Fill(stars, "#FFF3DC");
    }

    static void Rods(Canvas canvas)
    {
        const string Copper = "#C98B5A";
        canvas.Outlined("M0,-112 V190", Copper, 9, 6);
        canvas.Stroke("M-2,-112 V190", "#FFE0B0", 2.5, .8);
        canvas.Outlined("M-124,108 H124 M-44,130 L44,86", Copper, 7, 5);
        // The sloping rod rises by 1 for every 2 to the right, about 63 degrees from upright, and
        // -117 is the opposite direction. Sizes .7 and 1.15 make one end look far and the other
        // near. The far cartridge is drawn first.
        Direction(canvas, 58, 79, turn: 63, size: .7);
        Direction(canvas, -143, 108, turn: -90, size: 1);
        Direction(canvas, 143, 108, turn: 90, size: 1);
        Direction(canvas, -61, 138, turn: -117, size: 1.15);
        canvas.Inked(Circle(0, 108, 17), "#FFD36B", 6);
        canvas.Fill(Circle(-5, 103, 4), Spark);
    }

    static void Direction(Canvas canvas, double x, double y, double turn, double size)
    {
        using var place = canvas.At(x, y, turn, size);
        canvas.SmallCartridge(66, 26, line: 6);
    }
}
