/*
 * Paints a round drum seen from slightly above: the side, then a band along its foot, and the oval
 * top last, so that it covers the side's upper end.
 */
namespace Textures.BattleResultUI;

static class Stage
{
    /// The drum on which winners stand.
    [Picture("champion_stage", 620, 200)]
    static void Drum(Canvas canvas)
    {
        // Left open, so that the stroke draws no line across the top. The oval, 310 minus and plus
        // 284, meets it at 26 and 594.
        Shape side = "M26,52 V140 C26,168 153,190 310,190 C467,190 594,168 594,140 V52";
        canvas.Fill(side, Across(1, 0, "#5A50A8", (.3, "#7670C0"), (.62, "#4B4193"), "#2F2768"));
        Shape band =
            "M26,122 V140 C26,168 153,190 310,190 C467,190 594,168 594,140 V122 C594,150 467,172 310,172 C153,172 26,150 26,122 Z";
        canvas.Fill(band, Across(1, 0, Amber, (.3, "#FFE88A"), (.62, Amber), "#C96A28"));
        canvas.Stroke("M26,122 C26,150 153,172 310,172 C467,172 594,150 594,122", Ink, 5);
        canvas.Stroke(side, Ink, 9);
        var top = Oval(310, 50, 284, 40);
        canvas.Fill(Oval(265, 42, 369, 52), Outwards("#FFF3C4", (.55, "#FFD25A"), "#F0932E"), inside: top); // lit from the upper left
        canvas.Stroke(top, Ink, 9);
        canvas.Stroke(Oval(310, 48, 236, 28), Paper, 5, .7);
    }
}
