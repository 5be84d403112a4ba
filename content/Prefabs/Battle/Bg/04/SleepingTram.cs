/*
 * Draws the right-hand tram as an overgrown wreck by extending two steps of Tram.Draw. That method
 * first calls DrawWindows with five windows on the side wall, and later DrawFront, with the canvas
 * already set up at the near end. Both overrides let the base paint first and then add details on
 * top, so the order of the calls decides what covers what.
 */
namespace Prefabs.Battle.Bg;

/// The grey tram at the right. It's out of use, and plants grow in it.
sealed record SleepingTram() : Tram(Side: 1, Near: 13.4, Far: 25, Color: "#7A78B8", Cream: "#D9CFE0", Trim: "#B08A9A")
{
    protected override void DrawWindows(Canvas canvas, Surface wall, Window[] windows)
    {
        base.DrawWindows(canvas, wall, windows);
        canvas.Fill(wall.On(windows.Select(window => window.Outline)), wall.Hazy("#5A5AA0"));
        canvas.Fill(wall.On(windows.Select(window => window.Reflection)), "#E8DCFF", .3);
        // The indices need the five windows that Tram.Draw passes. A window here is .8 * 2.16 =
        // 1.728 long, so a plant from .2 to 1 past its near edge stays inside.
        var plants =
            from window in new[] { windows[0], windows[2], windows[4] }
            select Corners(
                (window.Near + .2, window.Bottom),
                (window.Near + .5, window.Top - .3),
                (window.Near + 1, window.Bottom)
            );
        canvas.Fill(wall.On(plants), "#3F8A7A", .9);
    }

    protected override void DrawFront(Canvas canvas)
    {
        base.DrawFront(canvas);
        Windscreen(canvas, "#9A9AD6", "#4A4590");
        NumberBoard(canvas, "#8A86C0");
        foreach (var x in new[] { -56, 56 })
            using (canvas.At(x, -112))
            {
                canvas.Inked(Circle(0, 0, 25), "#8A7AB0", 5);
                canvas.Stroke("M-22,2 Q0,20 22,2", Ink, 5);
                canvas.Stroke("M0,11 V20 M-13,8 L-18,16 M13,8 L18,16", Ink, 3.5);
            }
        canvas.Inked("M-9,-78 Q0,-86 9,-78 Q0,-68 -9,-78 Z", Ink, 5);
        Bumper(canvas, "#8A6A88");
        Ivy(canvas);
    }

    /// <summary>
    /// Drawn last, so the leaves lie over the windscreen's left edge. The first stem bends at
    /// -101,-214 and -85,-200, and the leaves sit close to these points.
    /// </summary>
    static void Ivy(Canvas canvas)
    {
        canvas.Stroke("M-115,-232 q12,4 14,18 t16,14 t8,18 M-110,-300 q16,8 24,0", "#3F8A6E", 5);
        foreach (var (x, y) in new[] { (-104, -214), (-92, -200), (-82, -184), (-96, -300) })
            canvas.Inked(Circle(x, y, 7), "#5FA07A", 2.5);
    }
}
