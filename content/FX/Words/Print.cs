namespace FX.Words;

/// Makes plates look like those in old comics.
static class Print
{
    /// Layers of colour, from back to front. The first one has an outline, and a shadow that is printed beside it.
    public static void Plate(this Canvas canvas, double line, params (Shape Shape, string Color)[] layers)
    {
        var (outer, color) = layers[0];
        using (canvas.Faded(.5))
            canvas.Inked(outer.At(6, 8), Ink, line);
        canvas.Inked(outer, color, line);
        foreach (var layer in layers[1..])
            canvas.Fill(layer.Shape, layer.Color);
    }

    /// Printed dots that become larger towards the upper right. `apart` is their distance, and `largest` the radius of the last ones.
    public static void Dots(this Canvas canvas, Shape area, Color color, double apart, double largest)
    {
        using var inside = canvas.Inside(area);
        using var faded = canvas.Faded(.9);
        var box = area.Bounds;
        var row = 0;
        for (double y = box.Top; y < box.Bottom; y += apart * .87, row++)
        for (var x = box.Left + row % 2 * apart / 2; x < box.Right; x += apart)
        {
            // From 0 in the middle to 1 at the upper right
            var way = ((x - box.MidX) * .82 - (y - box.MidY) * .57) / (box.Width * .41 + box.Height * .1);
            if (way > 0)
                canvas.Fill(Circle(x, y, largest * (way * 1.25 + .1)), color);
        }
    }
}
