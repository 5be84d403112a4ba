/*
 * Draws the badges for silver and gold around 0, 0, the middle of the picture. Both go from back
 * to front: wings, then a plate that covers where they begin, then the raised star and the
 * sparkles. `Gold` also calls `Crown`, which draws around the place that its caller has set.
 */
using Drawing;
using static Drawing.Colors;
using static Drawing.Materials;
using static Drawing.Paint;
using static Drawing.Shape;

namespace Textures.ReputationUIIcon;

static partial class Metals
{
    /// Silver, with wings, the moon and stars.
    [Badge("6")]
    static void Silver(Canvas canvas)
    {
        Paint[] feathers = [Across(White, "#DCDAF8", "#8F8BC8")];
        canvas.Wings(40, 22, feathers, "#A9A5E0", (-26, 94, 32), (-6, 108, 36), (16, 116, 38), (38, 122, 38));
        // Two arcs between the same ends make the crescent, with its horns up. It's turned before
        // it's moved, so it turns around its own middle.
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
        // The copper hexagon behind is larger by 10 at its corners but only by about 8.7 along its
        // sides. So the line is 5 here, as the usual 9 would hide the copper there.
        canvas.Plate(Ring(0, 4, 102, 6), 18, Brass, Across(Red, "#B8304A", "#7A2450"), line: 5, inside: () =>
            canvas.Fill(Rays(0, 4, 140, width: 15, apart: 30, from: -7.5, to: 350), "#FF9A6B", .4)
        );
        canvas.RaisedStar(8, 62, Colors.Gold, contrast: .62);
        using (canvas.At(0, -98))
            Crown(canvas);
        canvas.Fill(Sparkle(-56, -40, 15) + Sparkle(94, -56, 13), Spark);
    }

    /// <summary>
    /// Its lower edge overlaps the top of the plate, so it has to be called after it.
    /// </summary>
    static void Crown(Canvas canvas)
    {
        canvas.Part("M-44,17 L-55,-25 L-27,-8 L0,-40 L27,-8 L55,-25 L44,17 Q0,28 -44,17 Z", Golden, 8, shadow: 3.5, light: 3.5);
        foreach (var (x, y) in new[] { (-55, -28), (0, -44), (55, -28) })
            canvas.Part(Circle(x, y, 7.5), "#FFF0A8", 5, shadow: .5, light: 0);
        canvas.Flat(Corners((0, -11), (9, 0), (0, 12), (-9, 0)).Soft(1), "#5FB4F5", 5);
    }
}
