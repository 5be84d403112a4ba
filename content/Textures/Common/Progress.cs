namespace Textures.Common;

/// Everything that shows an amount: progress bars, rings, and the columns of health and rounds in a fight.
static class Progress
{
    [Picture("progress_frame", 96, 44)]
    [Stretch(left: 36, right: 36)]
    static void Frame(Canvas canvas)
    {
        var frame = Slanted(5, 5, 91, 35).Soft(4);
        canvas.Shadow(frame, 6, 4);
        canvas.Fill(frame, Dusk);
        canvas.Fill(Box(0, 5, 96, 16), Ink, .45, inside: frame);
        canvas.Fill(Box(0, 28, 96, 35), Plum, .7, inside: frame);
        canvas.Stroke(frame, Ink, 6);
    }

    static readonly Polygon s_fill = Slanted(2, 2, 54, 26).Soft(1.5);

    /// Lies inside the frame, 6 from its left, top and right edge.
    [Picture("progress_fill", 56, 28, Lemon, "#F5A033", "#D9662C")]
    [Picture("progress_fill_good", 56, 28, "#9FF7D3", "#45CDA6", "#1C9F88")]
    [Picture("progress_fill_danger", 56, 28, "#FFB088", Red, "#C92B48")]
    [Picture("progress_fill_blue", 56, 28, "#A5D6FF", "#5A8EEA", "#3C5BC8")]
    [Stretch(left: 20, right: 20)]
    static void Fill(Canvas canvas, string light, string middle, string deep)
    {
        canvas.Fill(s_fill, middle);
        canvas.Fill(Box(0, 2, 56, 13), light, .75, inside: s_fill);
        canvas.Fill(Box(0, 20, 56, 26), deep, inside: s_fill);
        canvas.Fill(Box(0, 5, 56, 8), White, .75, inside: s_fill);
    }

    /// The part of a bar that was just lost.
    [Picture("progress_fill_light", 56, 28)]
    [Stretch(left: 20, right: 20)]
    static void Lost(Canvas canvas)
    {
        canvas.Fill(s_fill, "#FFF3D6");
        canvas.Fill(Box(0, 20, 56, 26), "#E2C6A4", inside: s_fill);
    }

    /// The slanted end of a bar's fill.
    [Picture("progress_head", 18, 28)]
    static void Head(Canvas canvas)
    {
        var head = Corners((9.8, 2), (16, 2), (9.2, 26), (3, 26)).Soft(1);
        canvas.Fill(head, Paper);
        canvas.Fill(Box(0, 20, 18, 26), "#F3C9A0", inside: head);
    }

    /// The light at the end of a progress bar.
    [Picture("progress_glow", 56, 56)]
    static void Shine(Canvas canvas)
    {
        canvas.Glow(28, 28, 26, 26, (0, Spark, .95), (.35, "#FFE08A", .6), (1, "#FFB04A", 0));
        canvas.Fill(Slanted(22, 14, 36, 42).Soft(3), White, .95);
        canvas.Fill(Star(28, 28, 24, 4, count: 4).Soft(1), Spark, .9);
    }

    // The parts of a bar that shows a small number

    [Picture("segment_on", 48, 44)]
    static void SegmentOn(Canvas canvas) => Segment(canvas, Down(5, 35, Lemon, "#EC7A2C"), top: (13, Spark, .5), bottom: (Wine, .6));

    [Picture("segment_off", 48, 44)]
    static void SegmentOff(Canvas canvas) => Segment(canvas, Dusk, top: (15, Ink, .45), bottom: (Steel, .7));

    static void Segment(
        Canvas canvas,
        Paint paint,
        (double Height, string Color, double Opacity) top,
        (string Color, double Opacity) bottom
    )
    {
        var segment = Slanted(5, 5, 43, 35).Soft(4);
        canvas.Shadow(segment, 5, 4);
        canvas.Fill(segment, paint);
        canvas.Fill(Box(0, 5, 48, top.Height), top.Color, top.Opacity, inside: segment);
        canvas.Fill(Box(0, 28, 48, 36), bottom.Color, bottom.Opacity, inside: segment);
        canvas.Stroke(segment, Ink, 5);
    }

    // The countdown ring. Of its fill only an angle is shown, clockwise from the top.

    [Picture("ring_track", 128, 128)]
    static void RingTrack(Canvas canvas)
    {
        canvas.Fill(Circle(64, 64, 61), Ink, .9);
        canvas.Fill(Circle(64, 64, 55), "#3A3275");
        canvas.Fill(Circle(64, 64, 42), Ink);
        canvas.Fill(Circle(64, 64, 37.5), Down(26, 102, Plum, Night));
        // Marks like on a clock
        foreach (var (x, y) in Ring(64, 64, 31.5, 12).All)
            canvas.Fill(Circle(x, y, 1.6), Lilac);
        foreach (var (x, y) in Ring(64, 64, 31.5, 4).All)
            canvas.Fill(Circle(x, y, 2.6), Amber);
        canvas.Stroke(Circle(64, 64, 48.5), Dusk, 5);
    }

    [Picture("ring_fill", 128, 128, Lemon, "#F08A2E")]
    [Picture("ring_fill_low", 128, 128, "#FFA276", "#D22F4A")]
    static void RingFill(Canvas canvas, string light, string deep)
    {
        canvas.Fill(Circle(64, 64, 55).Except(Circle(64, 64, 42)), Fade(20, 10, 108, 118, light, deep));
        canvas.Stroke(Circle(64, 64, 51.6), Spark, 2.5, .7);
    }

    // The columns of health and rounds

    /// The fill is 13 from its left and right edge, and 14 from top and bottom.
    [Picture("column_frame", 64, 96)]
    [Stretch(top: 30, bottom: 30)]
    static void ColumnFrame(Canvas canvas)
    {
        var frame = Box(5, 5, 59, 91).Soft(12);
        canvas.Shadow(frame, 6, 4);
        canvas.Fill(frame, Fade(5, 0, 59, 0, Steel, "#3E3679"));
        var inner = Box(12, 13, 52, 83).Soft(6);
        canvas.Fill(inner, Night);
        canvas.Fill(Box(12, 13, 20, 83), Ink, .5, inside: inner);
        canvas.Stroke(Line((9, 18), (9, 74)), "#C9C2F5", 2, .8);
        canvas.Stroke(frame, Ink, 6);
    }

    /// White, because the game tints it. It's stretched upwards.
    [Picture("column_fill", 36, 16)]
    static void ColumnFill(Canvas canvas)
    {
        canvas.Fill(Box(0, 0, 36, 16), White);
        canvas.Fill(Box(26, 0, 36, 16), "#B9B0DC");
        canvas.Fill(Box(0, 0, 3, 16), "#DED8F4");
    }
}
