namespace Drawing.Motifs;

public static class Runners
{
    const string Trousers = "#5B62B8";

    /// A cartridge that runs to the right in sneakers. Its left foot or its right one is in front. The colours are those of the
    /// leg behind the cartridge.
    public static void Runner(this Canvas canvas, bool left = false, string trousers = Trousers, string shoe = Red)
    {
        Action<Canvas, string, string> behind = left ? Forward : Back,
            inFront = left ? Back : Forward;
        behind(canvas, trousers, shoe);
        using (canvas.At(12, -32, 16))
        {
            canvas.Cartridge(168, 92);
            using (canvas.At(10, 18))
                canvas.Eyes(19, 16, (5, 1), anger: .35);
        }
        inFront(canvas, Trousers, Red);
    }

    /// The leg that steps forward.
    static void Forward(Canvas canvas, string trousers, string shoe)
    {
        canvas.Cord(Curve((8, 46), (44, 54), (48, 82)), trousers, 20);
        using (canvas.At(48, 82, -8))
            canvas.Sneaker(shoe);
    }

    /// The leg that pushes off.
    static void Back(Canvas canvas, string trousers, string shoe)
    {
        canvas.Cord(Curve((-10, 40), (-40, 62), (-72, 52)), trousers, 20);
        using (canvas.At(-82, 46, 62))
            canvas.Sneaker(shoe);
    }
}
