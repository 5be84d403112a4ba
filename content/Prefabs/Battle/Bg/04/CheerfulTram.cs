/*
 * Gives the shared tram its colours, its place and a friendly face. Both overrides call the base
 * method first and paint over its result, so the light, curtains and lamps lie on top of the
 * common tram.
 */
namespace Prefabs.Battle.Bg;

/// The red tram at the left. Its lights are on, and passengers wait in it.
sealed record CheerfulTram() : Tram(Side: -1, Near: 10.6, Far: 21.6, Color: "#E4574F", Cream: "#FFF0D8", Trim: "#F2C46A")
{
    protected override void DrawWindows(Canvas canvas, Surface wall, Window[] windows)
    {
        base.DrawWindows(canvas, wall, windows);
        canvas.Fill(wall.On(windows.Select(window => window.Outline)), Across(1, 0, "#FFC98A", "#FFE08A"));
        canvas.Fill(wall.On(windows.SelectMany(Curtains)), "#F0786A", .9);
        // The passengers come after the light and the curtains so that neither hides them. The
        // indexes need at least four windows.
        windows[1].Peek(canvas, wall, "#7A3F66");
        windows[3].Peek(canvas, wall, "#7A3F66");
    }

    static Shape[] Curtains(Window window)
    {
        var (near, far, bottom, top, _) = window;
        // Each curtain takes 34% of the width at the top, which leaves 32% open between them. Both
        // narrow to a point .3 above the window's lower edge.
        var width = window.Width * .34;
        return
        [
            Corners((near, top), (near + width, top), (near, bottom + .3)),
            Corners((far, top), (far, bottom + .3), (far - width, top)),
        ];
    }

    protected override void DrawFront(Canvas canvas)
    {
        base.DrawFront(canvas);
        Windscreen(canvas, "#FFE6B0", "#F2A86A");
        NumberBoard(canvas, "#FFD36B");
        // The lamps are 112 above the ground. Lights in Depot uses the same height, as 1.12, for
        // their shine.
        foreach (var x in new[] { -56, 56 })
        {
            canvas.Inked(Circle(x, -112, 25), "#FFF6CF", 5);
            canvas.Fill(Circle(x, -112, 15), "#FFE08A");
        }
        foreach (var brow in Both("M34,-140 Q52,-150 80,-146"))
            canvas.Stroke(brow, Ink, 5);
        canvas.Stroke("M-26,-82 Q0,-66 26,-82", Ink, 5);
        Bumper(canvas, Steel);
    }
}
