/*
 * Draws a table with a cup and a newspaper box as a layer of their own, apart from the street
 * behind them. Nearest stands each thing on the ground with s_camera, and the helpers draw in
 * centimetres around that point, with negative heights above it. Each helper paints from back to
 * front, so the order of its calls matters.
 */
namespace Prefabs.Battle.Bg;

static partial class ShopStreet
{
    /// The things between the player and his opponent.
    [Layer("01/near")]
    static void Nearest(Canvas canvas)
    {
        using (s_camera.Stand(canvas, 1.27, 2.6))
        {
            CafeTable(canvas);
            // Coffee is drawn around x = 23, so this puts the cup at -23, on the left half of the
            // table. Its heights already fit the table top at -73.
            using (canvas.At(-46, 0))
                Coffee(canvas);
        }
        using (s_camera.Stand(canvas, -1.4, 2.75))
            NewspaperBox(canvas);
    }

    static void CafeTable(Canvas canvas)
    {
        canvas.Fill(Oval(10, 4, 60, 14), Ink, .35);
        canvas.Outlined("M0,0 V-66 M-26,4 L0,-10 L28,4", "#5D55A6", 12, 7);
        canvas.Inked(
            "M-46,-72 C-46,-84 46,-84 46,-72 V-66 C46,-56 -46,-56 -46,-66 Z",
            Red,
            7,
            shade: "M-46,-66 C-20,-58 20,-58 46,-72 V-50 H-46 Z"
        );
        canvas.Fill(Oval(0, -73, 44, 7), "#FF9A78");
        canvas.Stroke("M-34,-74 C-20,-79 0,-80 12,-79", Light, 5, .7);
    }

    /// A steaming cup on its saucer.
    static void Coffee(Canvas canvas)
    {
        canvas.Inked("M12,-78 C12,-72 34,-72 34,-78 Z", "#FFF1DD", 5);
        canvas.Inked(
            "M14,-92 H32 C32,-82 29,-77 23,-77 S14,-82 14,-92 Z",
            "#FFF6E8",
            5.5,
            shade: "M24,-94 H36 V-74 H20 Q26,-82 24,-94 Z"
        );
        canvas.Stroke("M32,-89 q7,1 -1,8", Ink, 5);
        canvas.Inked(Oval(23, -92, 8.4, 1.9), "#8A4A3E", 3.5);
        canvas.Stroke("M20,-98 q-5,-7 0,-13 t0,-13 M27,-98 q-4,-6 0,-11 t0,-11", "#FFF6E8", 5, .5);
    }

    /// The last copy is still in the box.
    static void NewspaperBox(Canvas canvas)
    {
        canvas.Fill(Oval(0, 3, 44, 10), Ink, .35);
        canvas.Inked(
            Corners((-30, 0), (-30, -100, 8), (34, -100, 8), (34, 0)),
            Fade(-30, -100, 34, 0, "#5A7FD0", "#2C3C88"),
            8,
            shade: "M6,-104 H40 V4 H-10 C14,-30 16,-70 6,-104 Z",
            light: Box(-25, -94, -20, -8),
            bright: .35
        );
        canvas.Inked(Box(-21, -84, 25, -44), "#2B2658", 5.5);
        canvas.Fill(Box(-14, -78, 18, -50), "#F7EAD0");
        canvas.Stroke("M-10,-73 H14 M-10,-59 H0 M-10,-54 H0", "#8A6A8E", 4);
        // The two short lines of print end at x = 0, because the star reaches from 1 to 15.
        canvas.Fill(Star(8, -58, 7, 3), Red);
        canvas.Inked(Box(-12, -34, 16, -22), Amber, 5);
    }
}
