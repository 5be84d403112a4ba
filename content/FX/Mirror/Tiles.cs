/*
 * Draws one mirror tile in three colours, which the attributes pass in, and a beam that fades out
 * at both ends.
 */
namespace FX.Mirror;

/// A wall of mirrors that throws bullets back.
static class Tiles
{
    [Thing("tile1", 54, 54, "#B5E6FF")]
    [Thing("tile2", 54, 54, "#FFD0EA")]
    [Thing("tile3", 54, 54, "#C9C5FF")]
    static void Tile(Canvas canvas, string color)
    {
        var tile = Corners((-58, -62), (62, -54), (56, 60), (-62, 54)).Soft(6);
        canvas.Glossy(tile, color, shadow: 0, light: .7, inside: Reflections);

        void Reflections()
        {
            canvas.Fill("M-20,-70 H24 L-30,70 H-74 Z", White, .7);
            canvas.Fill("M44,-70 H58 L4,70 H-10 Z", White, .5);
        }
    }

    /// A line across the street.
    [Sprite("line", 512, 12)]
    static void Beam(Canvas canvas)
    {
        const string Violet = "#C9B8FF";
        // The stops count from -256 to 256, so the violet is full at about -195 and 195, and the
        // outer 61 on each side fade to nothing.
        var light = Fade(-256, 0, 256, 0, (0, Violet, 0), (.12, Violet), (.5, White), (.88, Violet), (1, Violet, 0));
        canvas.Fill(Box(-256, -6, 256, 6), light, .3);
        // A thin, bright core over the wide, faint band.
        canvas.Fill(Box(-256, -2, 256, 2), light);
    }
}
