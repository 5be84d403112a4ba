namespace Textures.ReputationUIIcon;

/// What several badges are made of.
static class Parts
{
    /// A plane surface of metal or stone. It's brighter if it faces the upper left, where the light comes from. `contrast` is
    /// how much brighter.
    public static void Facet(this Canvas canvas, Color color, Corner facing, double contrast, params Corner[] corners)
    {
        var (x, y) = facing;
        var light = -(.62 * x + .78 * y) / Math.Sqrt(x * x + y * y);
        color = light > 0 ? Lit(color, 1.2 * contrast * light) : Dim(color, -contrast * light);
        var surface = Corners(corners);
        canvas.Fill(surface, color);
        canvas.Stroke(surface, color, 1); // so that there's no gap beside the next one
    }

    /// A plate of metal with a slanted rim. `inside` draws on its face.
    public static void Plate(
        this Canvas canvas,
        Polygon outline,
        double rim,
        string metal,
        Paint face,
        double line = 9,
        double contrast = .5,
        Action? inside = null
    )
    {
        canvas.Stroke(outline, Ink, 2 * line);
        var inner = outline.Inset(rim);
        for (var i = 0; i < outline.All.Count; i++)
        {
            var next = (i + 1) % outline.All.Count;
            Corner from = outline.All[i],
                to = outline.All[next];
            canvas.Facet(metal, facing: (to.Y - from.Y, from.X - to.X), contrast, from, to, inner.All[next], inner.All[i]);
        }
        canvas.Body(inner, face, 4, shadow: 7, light: 3.5, inside: inside);
    }

    /// A star that rises towards its middle.
    public static void RaisedStar(this Canvas canvas, double y, double radius, string metal, double contrast = .55)
    {
        var dents = radius * .47;
        canvas.Stroke(Star(0, y, radius, dents), Ink, 16);
        for (var ray = 0; ray < 360; ray += 72)
            foreach (var side in new[] { -1, 1 })
                canvas.Facet(
                    metal,
                    facing: Corner.Around(0, 0, 1, ray + side * 90),
                    contrast,
                    (0, y),
                    Corner.Around(0, y, radius, ray),
                    Corner.Around(0, y, dents, ray + side * 36)
                );
    }

    /// Wings at both sides. `x` and `y` are where the right one begins. Its feathers are given from back to front: `Turn` is how
    /// far they point up.
    public static void Wings(
        this Canvas canvas,
        double x,
        double y,
        IReadOnlyList<Paint> colors,
        string? rib,
        params (double Turn, double Length, double Width)[] feathers
    )
    {
        foreach (var (i, (turn, length, width)) in feathers.Index())
        {
            Shape feather = "M0,-30 C40,-55 75,-60 100,-72 C98,20 60,62 0,50 Z";
            foreach (var side in Both(Placed(feather)))
                canvas.Part(side, colors[i % colors.Count], 8, shadow: 3, light: 3);
            if (rib != null)
                canvas.Stroke(Together(Both(Placed("M45,0 L82,-26"))), rib, 4, .8);

            Shape Placed(Shape shape) => shape.Stretched(length / 100, width / 100).Turned(-turn).At(x, y);
        }
    }
}
