namespace Character;

/// What many pieces of clothing are made of.
static class Tailor
{
    /// A large part, like a head or a hat. Small ones are drawn with Canvas.Part and Canvas.Flat.
    public static void Large(
        this Canvas canvas,
        Shape shape,
        Paint paint,
        Width? shadow = null,
        Width? light = null,
        Action? inside = null
    ) => canvas.Body(shape, paint, 7, shadow ?? (4.5, 3.5), light ?? 3, inside: inside);

    /// The front of a shirt or a jacket, from the neck down to its hem at `end`. Its round shoulders continue in sleeves of
    /// the width `sleeve`. `waist` and `hem` are half of its width there.
    public static void Front(
        this Canvas canvas,
        Paint paint,
        double sleeve = 58,
        double waist = 82,
        double hem = 84,
        double end = 34,
        Action? inside = null
    )
    {
        // The right half. The arm's joint is at 90, -132, and the shoulder is a part of a circle around it
        var r = sleeve / 2;
        var shoulder = $"C54,-168 {90 - r},{-132 - r} 90,{-132 - r} A{r},{r} 0 0 1 {90 + r},-132";
        var armpit = $"C{90 + r},{-132 + r * .55} {90 + r * .6},{-132 + r * .9} 94,{-126 + r}";
        var side = $"C{waist + 8},-60 {waist},-20 {hem},{end}";
        var right = $"M0,-176 H36 {shoulder} {armpit} {side} L0,{end + 8}";
        canvas.Large(Symmetric(right), paint, shadow: (14, 0), light: 4, inside: inside);
    }

    /// The opening of a collar, in front of which is the chin. `color` is that of the band around it.
    public static void Collar(this Canvas canvas, Color color)
    {
        canvas.Fill("M-34,-184 H34 V-168 C20,-150 -20,-150 -34,-168 Z", "#3A2C66");
        canvas.Outlined("M-38,-174 C-24,-143 24,-143 38,-174", color, 7, 3.5);
    }

    /// The front of trousers. It lies over their legs, which are `leg` wide at the hip.
    public static void Seat(this Canvas canvas, Color color, double leg)
    {
        var hip = leg / 2 + 46;
        var sides = $"M77,-34 C{hip - 5},-20 {hip - 2},-6 {hip},4";
        Shape seat = Symmetric($"{sides} C{hip - 6},26 60,16 40,16 C26,16 18,30 0,30");
        canvas.Fill(seat, color);
        canvas.Fill("M-90,-40 H90 V-14 C30,-8 -30,-8 -90,-16 Z", Shade, .3, inside: seat);
        foreach (var side in Both(sides))
            canvas.Stroke(side, Ink, 7);
        canvas.Stroke("M-13,27 Q0,32 13,27", Ink, 7);
        canvas.Stroke("M0,-16 V12 Q0,20 -8,24", Dim(color, .5), 4);
    }

    /// A band around a sleeve or a trouser leg that is `width` wide.
    public static Shape Band(double y, double width, double height = 13)
    {
        var half = width / 2 + 3;
        var (top, end) = (y - height / 2, y + height / 2);
        return $"M{-half},{top} Q0,{top + 7} {half},{top} L{half - 1},{end} Q0,{end + 8} {1 - half},{end} Z";
    }

    public static void Button(this Canvas canvas, double x, double y, double radius = 6)
    {
        canvas.Flat(Circle(x, y, radius), Brass, 3.5);
        canvas.Fill(Circle(x - radius * .3, y - radius * .3, radius * .28), Spark, .9);
    }

    public static void Buckle(this Canvas canvas, double x, double y, double width, double height)
    {
        canvas.Part(Box(x - width / 2, y - height / 2, x + width / 2, y + height / 2).Soft(3), Amber, 4);
        canvas.Fill(Box(x - width / 4, y - height / 6, x + width / 4, y + height / 6).Soft(1), Ink);
    }
}
