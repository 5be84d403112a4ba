namespace Textures.Common;

/// Tabs, switches and sliders.
static class Controls
{
    [Picture("tab_on", 144, 76)]
    [Stretch(left: 52, right: 52)]
    static void LitTab(Canvas canvas)
    {
        var tab = Slanted(5, 5, 139, 67, lean: .25).Soft(8);
        canvas.Plate(tab, "#9A8FE0", "#5F58A8", shadow: 3, shine: 10, bright: .5);
        // the lit edge continues into the panel below
        canvas.Fill(Box(0, 48, 144, 67), Flame, .3, inside: tab);
        canvas.Fill(Box(0, 55, 144, 67), Gold, inside: tab);
        canvas.Fill(Box(0, 55, 144, 57.5), Spark, .9, inside: tab);
        canvas.Stroke(tab, Ink, 6);
    }

    [Picture("tab_off", 144, 76)]
    [Stretch(left: 52, right: 52)]
    static void Tab(Canvas canvas) =>
        canvas.Plate(Slanted(5, 11, 139, 67, lean: .25).Soft(8), "#433C82", "#2E2860", shadow: 3, shine: 0, bright: .25);

    // A switch. Its knob is a lamp that shines when the switch is on.

    [Picture("toggle_on", 116, 64)]
    static void SwitchedOn(Canvas canvas)
    {
        Slot(canvas, "#17816F", "#45CDA6");
        canvas.Outlined(Line((28.5, 31), (34.6, 37.1), (46.5, 23.4)), "#EFFFE9", 5.5, 2.5);
        canvas.Glow(82, 29, 27, 27, (.55, "#FFE08A", .75), (1, "#FFC46B", 0));
        Knob(canvas, 82, "#FFFDEB", "#FFD35E", "#E0793C", .95);
    }

    [Picture("toggle_off", 116, 64)]
    static void SwitchedOff(Canvas canvas)
    {
        Slot(canvas, "#1F1945", "#443C84");
        canvas.Outlined(Line((73, 30), (87, 30)), Lilac, 5.5, 2.5);
        Knob(canvas, 34, "#A7A1DE", "#6D66B0", Shade, .5);
    }

    static void Slot(Canvas canvas, string top, string bottom)
    {
        var slot = Slanted(5, 8, 111, 52, lean: .28).Soft(9);
        canvas.Shadow(slot, 5, 4);
        canvas.Fill(slot, Down(8, 52, top, bottom));
        canvas.Fill(Box(0, 8, 116, 18), Ink, .35, inside: slot);
        canvas.Stroke(slot, Ink, 5);
    }

    static void Knob(Canvas canvas, double x, string light, string deep, string shade, double bright)
    {
        canvas.Fill(Circle(x, 33, 24), Ink, .35);
        canvas.Inked(Circle(x, 29, 21), Fade(x - 14, 10, x + 14, 50, light, deep), 5);
        canvas.Fill(Circle(x, 29, 21).Except(Circle(x - 4, 24, 20)), shade, .55, inside: Circle(x, 29, 18.5));
        canvas.Stroke(Arc(x, 29, 12.5, -75, 10), White, 4, bright);
    }

    // One of several choices, like the chamber of a revolver: loaded or empty.

    [Picture("radio_on", 56, 60)]
    static void Chosen(Canvas canvas)
    {
        Chamber(canvas);
        canvas.Inked(Circle(28, 28, 12.5), Fade(18, 18, 38, 40, Lemon, "#F0932E"), 3);
        canvas.Stroke(Arc(28, 28, 9, -80, 10), Spark, 2.5, .9);
        canvas.Inked(Circle(28, 28, 4.5), Red, 2.5);
    }

    [Picture("radio_off", 56, 60)]
    static void NotChosen(Canvas canvas)
    {
        Chamber(canvas);
        canvas.Stroke(Arc(28, 28, 10, 100, 200), Steel, 2.5, .7);
    }

    static void Chamber(Canvas canvas)
    {
        var chamber = Circle(28, 28, 23);
        canvas.Shadow(chamber, 5, 4);
        canvas.Inked(chamber, Fade(12, 8, 44, 50, "#B4AEEC", "#5F58A8"), 5);
        canvas.Stroke(Arc(28, 28, 18.6, -80, 20), Light, 2.5, .7);
        canvas.Inked(Circle(28, 28, 14.5), "#1F1945", 3.5);
    }

    [Picture("checkbox_on", 60, 60)]
    static void Checked(Canvas canvas)
    {
        Unchecked(canvas);
        canvas.Check(29, 28, size: .95);
    }

    [Picture("checkbox_off", 60, 60)]
    static void Unchecked(Canvas canvas)
    {
        var box = Corners((7, 9), (45, 9), (51, 26), (51, 53), (13, 53), (7, 36)).Soft(5);
        canvas.Fill(box, "#3E3680");
        canvas.Edge(box, 0, 8, Ink, .6);
        canvas.Stroke(box, Ink, 5);
        canvas.Stroke(box.Inset(4).Soft(3), "#FFF6E2", 3.5);
    }

    [Picture("slider_track", 64, 32)]
    [Stretch(left: 24, right: 24)]
    static void SliderTrack(Canvas canvas)
    {
        canvas.Inked(Slanted(5, 6, 59, 26).Soft(5), "#1F1945", 5);
        canvas.Stroke(Line((14, 28.6), (50, 28.6)), Lilac, 1.5, .5);
    }

    [Picture("slider_fill", 64, 32)]
    [Stretch(left: 24, right: 24)]
    static void SliderFill(Canvas canvas)
    {
        var fill = Slanted(5, 6, 59, 26).Soft(5);
        canvas.Fill(fill, Down(6, 26, Gold, "#EC7A2C"));
        canvas.Fill(Box(0, 6, 64, 13.5), Spark, .5, inside: fill);
        canvas.Stroke(fill, Ink, 5);
    }

    /// A knob with three grooves.
    [Picture("slider_thumb", 56, 64)]
    static void SliderThumb(Canvas canvas)
    {
        var thumb = Slanted(6, 5, 50, 55, lean: .2).Soft(7);
        canvas.Plate(thumb, Paper, "#C9BFEA", line: 5, shadow: 4, shine: 0, bright: 0);
        canvas.Fill(Box(0, 46, 56, 56), "#8C7FC8", .8, inside: thumb);
        canvas.Stroke(thumb, Ink, 5);
        canvas.Stroke(Line((22, 19), (17.6, 39)), Ink, 4);
        canvas.Stroke(Line((30, 19), (25.6, 39)), Amber, 4);
        canvas.Stroke(Line((38, 19), (33.6, 39)), Ink, 4);
    }

    /// The arrow beside a list that unfolds.
    [Picture("fold", 30, 22)]
    static void Fold(Canvas canvas) => canvas.Outlined(Line((8, 7), (15, 14), (22, 7)), Paper, 5);
}
