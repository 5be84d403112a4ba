using static Textures.Common.Parts;

namespace Textures.Common;

/// The surfaces on which pages are built: panels, rows, fields, scroll bars, and notes above a page.
static class Panels
{
    [Picture("panel_dark", 128, 128, "#4F4894", "#262050")]
    [Picture("panel_light", 128, 128, "#8F89D8", "#5E58A8")]
    [Stretch(48, 48, 48, 54)]
    static void Panel(Canvas canvas, string light, string deep) =>
        canvas.Plate(CutBox(5, 5, 123, 118).Soft(9), light, deep, stretched: (48, 80));

    /// A sunken area inside a panel.
    [Picture("panel_well", 64, 64)]
    [Stretch(24, 29, 24, 30)]
    static void Well(Canvas canvas)
    {
        var well = CutBox(4, 4, 60, 60, cut: (6, 19)).Soft(6);
        canvas.Fill(well, "#1F1945");
        canvas.Edge(well, 0, 8, Ink, .6);
        canvas.Stroke(well, Ink, 4);
        canvas.Stroke(Line((16, 57), (52, 57)), Steel, 1.5, .6);
    }

    /// Lies on the upper edge of a panel.
    [Picture("title_strip", 160, 76)]
    [Stretch(left: 56, right: 56)]
    static void Title(Canvas canvas)
    {
        var strip = Corners((5, 5), (155, 5), (141, 66), (19, 66)).Soft(8);
        canvas.Plate(strip, "#8B85D6", "#544D9E", shine: 11);
        canvas.Fill(Box(0, 56, 160, 60), Amber, inside: strip);
        canvas.Fill(Box(0, 60, 160, 66), Wine, inside: strip);
        canvas.Stroke(strip, Ink, 6);
        canvas.Screw(28, 32, 5.5);
        canvas.Screw(132, 32, 5.5);
    }

    [Picture("message_box", 200, 220)]
    [Stretch(72, 104, 72, 62)]
    static void Message(Canvas canvas)
    {
        canvas.Plate(CutBox(5, 5, 195, 210, cut: (13, 40)).Soft(10), "#7670C0", "#4A4390", stretched: (104, 164), shine: 14);
        var well = Corners((17, 86), (183, 86), (183, 198), (26, 198), (17, 171)).Soft(7);
        canvas.Fill(well, Face(well, "#3A3275", Night, (104, 164)));
        canvas.Edge(well, 0, 8, Ink, .5);
        canvas.Stroke(well, Ink, 4.5);
        canvas.Stroke(Line((20, 79), (180, 79)), Amber, 4);
        canvas.Screw(28, 50, 6);
        canvas.Screw(170, 50, 6);
    }

    [Picture("row", 112, 88, "#5F58A8", "#463E86", false)]
    [Picture("row_selected", 112, 88, "#8A72C8", "#5B4AA0", true)]
    [Picture("row_first", 112, 88, "#F6B04C", "#B9553C", true)]
    [Picture("row_own", 112, 88, Blue, "#2F4590", false)]
    [Picture("row_rival", 112, 88, "#C4505C", "#742A56", false)]
    [Stretch(40, 34, 40, 38)]
    static void Row(Canvas canvas, string light, string deep, bool lit)
    {
        var row = CutBox(4.5, 4.5, 107.5, 80.5, cut: (7, 22)).Soft(7);
        canvas.Plate(row, light, deep, stretched: (34, 50), line: 5, shadow: 3, shine: 0, bright: .35);
        if (lit)
            canvas.Tube(row.Inset(7).Soft(4));
    }

    /// A field to write in. The neon tube shows that the keyboard writes there.
    [Picture("field", 96, 72, false)]
    [Picture("field_focus", 96, 72, true)]
    [Stretch(32, 29, 32, 31)]
    static void Field(Canvas canvas, bool focus)
    {
        var field = CutBox(4.5, 4.5, 91.5, 66.5, cut: (6, 18)).Soft(7);
        canvas.Fill(field, Dusk);
        canvas.Edge(field, 0, 9, Ink, .55);
        canvas.Stroke(field, Ink, 5);
        if (focus)
            canvas.Tube(field.Inset(5.5).Soft(4));
        else
            canvas.Stroke(field.Inset(4.5).Soft(4), Lilac, 2, .55);
    }

    // Notes above a page

    [Picture("tooltip", 72, 72)]
    [Stretch(28, 29, 28, 32)]
    static void Tooltip(Canvas canvas) =>
        canvas.Plate(
            CutBox(4.5, 4.5, 67.5, 64.5, cut: (5, 16)).Soft(7),
            "#6F68B8",
            "#4A4290",
            stretched: (28, 40),
            shadow: 4,
            shine: 0
        );

    /// The tail's open side covers the tooltip's edge.
    [Picture("tooltip_tail", 30, 48)]
    static void TooltipTail(Canvas canvas)
    {
        canvas.Fill("M30,4 L19,4 L4,24 L19,44 L30,44 Z", "#5C55A4");
        canvas.Stroke("M19,4 L4,24 L19,44", Ink, 6);
    }

    /// A short message. The lines at both ends are like the trails of bullets.
    [Picture("toast", 200, 84)]
    [Stretch(left: 84, right: 84)]
    static void Toast(Canvas canvas)
    {
        var note = Slanted(5, 5, 195, 74).Soft(8);
        canvas.Plate(note, Plum, "#262050", shine: 0);
        foreach (var (x, color) in new[] { (31, Amber), (44, Red), (57, Steel) })
        {
            canvas.Fill(Slanted(x - 12, 22, x + 7, 57).Soft(2), color, inside: note);
            canvas.Fill(Slanted(193 - x, 22, 212 - x, 57).Soft(2), color, inside: note);
        }
    }

    // Scroll bars

    [Picture("scroll_track", 24, 64)]
    [Stretch(top: 24, bottom: 24)]
    static void ScrollTrack(Canvas canvas)
    {
        canvas.Inked(Box(6, 4, 18, 60).Soft(6), "#1F1945");
        canvas.Stroke(Line((14.5, 12), (14.5, 52)), Steel, 1.5, .5);
    }

    /// A cartridge, whose case is stretched.
    [Picture("scroll_thumb", 24, 88)]
    [Stretch(top: 42, bottom: 26)]
    static void ScrollThumb(Canvas canvas)
    {
        Round("M5,36 C5,14 9,5 12,5 C15,5 19,14 19,36 Z", "#F0805A", .38, .5);
        Round(Box(5, 34, 19, 78).Soft(2), "#FFC24D", .3, .7);
        canvas.Inked(Box(4, 77, 20, 84).Soft(2), "#D8863A");

        void Round(Shape shape, string color, double dark, double bright)
        {
            canvas.Fill(shape, color);
            canvas.Fill(Box(13.5, 0, 24, 88), Shade, dark, inside: shape);
            canvas.Fill(Box(7, 0, 9.5, 88), Light, bright, inside: shape);
            canvas.Stroke(shape, Ink, 4);
        }
    }
}
