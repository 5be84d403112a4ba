namespace Drawing.Motifs;

/// What gives a face to things.
public static class Faces
{
    public static readonly Paint Skin = Soft("#FFCF9A", "#F0A878");

    /// Two eyes, with the point between them at 0, 0. `apart` is the distance of their middles from it, and `look` moves the
    /// pupils. With `anger` above 0, slanted brows lie over the eyes.
    public static void Eyes(
        this Canvas canvas,
        double apart,
        double size,
        (double X, double Y) look,
        string white = "#FFFAF0",
        double anger = 0
    )
    {
        foreach (var side in (int[])[-1, 1])
        {
            var x = side * apart;
            canvas.Fill(Oval(x, 0, size * .92, size), white);
            canvas.Fill(Oval(x + look.X, look.Y, size * .46, size * .55), Ink);
            canvas.Fill(Circle(x + look.X - size * .16, look.Y - size * .22, size * .17), White);
            if (anger > 0)
                canvas.Stroke(Brow(x, side * size), Ink, size * .5);
        }

        Shape Brow(double x, double width) =>
            Line((x - width * 1.05, size * (anger - .98)), (x + width * 1.15, -size * (anger * .3 + .98)));
    }

    /// Two crosses in place of eyes, for somebody who was hit.
    public static void CrossedEyes(this Canvas canvas, double apart, double size, string color = Ink, double line = 7) =>
        canvas.Stroke(Shape.Together(Both(Cross(apart, 0, size))), color, line);
}
