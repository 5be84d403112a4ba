/*
 * Draws a coin and a gem at a fixed size and lets the canvas move, turn and scale them. Scaling
 * would change the outline too, so both methods divide its width by their scale beforehand.
 * Details are layered over the base colours, and their order decides what stays visible.
 */
namespace Drawing.Motifs;

/// Coins and diamonds. `line` is the width of the outline, whatever their size.
public static class Money
{
    /// A gold coin with a sunrise.
    public static void Coin(this Canvas canvas, double x, double y, double radius, double turn = 0, double line = 9)
    {
        using var place = canvas.At(x, y, turn, radius / 80);
        // With a radius of 40 the scale is .5, so a line of 9 is drawn as 18 and ends up as 9
        // again. The radius has to be above 0.
        canvas.Body(Circle(0, 0, 80), Across("#FFE07A", Brass, "#E58A2E"), line * 80 / radius, shadow: 3.5, light: 0);
        canvas.Fill(Circle(0, 0, 61), "#D9792C");
        // Smaller than the circle below and moved to the lower right, so a dark crescent stays
        // visible at the upper left.
        canvas.Fill(Circle(2.5, 3, 58.5), Across(Brass, "#FFD86A"));
        canvas.Fill("M-24,13 A24,24 0 0 1 24,13 Z", Rust);
        canvas.Stroke("M-42,24 H42", Rust, 8);
        // The rays share the sun's centre at 0,13 and begin 10 outside its radius of 24.
        foreach (var ray in new[] { -60, -30, 0, 30, 60 })
            canvas.Stroke(Line(Corner.Around(0, 13, 34, ray), Corner.Around(0, 13, 48, ray)), Rust, 8);
        canvas.Stroke(Arc(0, 0, 70, -66, -7), "#FFF6D0", 7, .9);
    }

    /// A cut diamond. One of its facets reflects the evening sky.
    public static void Gem(this Canvas canvas, double x, double y, double scale, double turn = 0, double line = 9)
    {
        using var place = canvas.At(x, y, turn, scale);
        foreach (
            var (facet, color) in new (Shape, string)[]
            {
                ("M-52,-74 L-102,-20 H-42 Z", "#A5F2FF"),
                ("M-52,-74 L-42,-20 L0,-74 Z", "#E6FFFF"),
                ("M0,-74 L-42,-20 H42 Z", "#8FE3FF"),
                ("M0,-74 L42,-20 L52,-74 Z", "#5FB4F5"),
                ("M52,-74 L42,-20 H102 Z", "#FFB08A"),
                ("M-102,-20 H-42 L0,98 Z", "#6FD0FF"),
                ("M-42,-20 H42 L0,98 Z", "#4A8EE6"),
                ("M42,-20 H102 L0,98 Z", "#5A50C4"),
            }
        )
            canvas.Fill(facet, color);
        canvas.Stroke("M-102,-20 H102 M-52,-74 L-42,-20 L0,98 L42,-20 L52,-74 M-42,-20 L0,-74 L42,-20", "#F2FFFF", 3, .75);
        canvas.Fill("M-40,-66 H-14 L-40,-32 Z", White, .85);
        // Comes last, to cover the outer edges of the facets.
        canvas.Stroke("M-52,-74 H52 L102,-20 L0,98 L-102,-20 Z", Ink, line / scale);
    }
}
