namespace Drawing.Motifs;

public static class Town
{
    /// The street at dusk, for stars, badges and screens. It's a square, of which `inside` is visible.
    public static void Evening(this Canvas canvas, Shape inside, double x, double y, double radius)
    {
        using var clip = canvas.Inside(inside);
        using var place = canvas.At(x, y, scale: radius / 100);
        canvas.Fill(Box(-100, -100, 100, 100), Down(-100, 72, "#3B4494", "#6B5BB0", "#E5798A", "#FFB072", "#FFDF9E"));
        canvas.Fill(Circle(4, 34, 25), Spark);
        canvas.Fill("M-100,100 V50 H-80 V34 H-60 V50 H-40 V42 H-20 V56 H20 V30 H40 V44 H60 V36 H80 V50 H100 V100 Z", "#5A3A86");
        const string Windows =
            "M-74,46 v4.5 M-66,60 v4.5 M-50,60 v4.5 M-34,52 v4.5 M-26,66 v4.5 M26,42 v4.5 M34,42 v4.5 M26,58 v4.5 M50,56 v4.5 "
            + "M66,48 v4.5 M74,62 v4.5";
        canvas.Stroke(Windows, "#FFD98A", 4.5);
    }
}
