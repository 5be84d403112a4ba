namespace Prefabs.Battle.Bg;

/// The large neon signs on the neighbours' roofs, in centimetres. The steam over the noodles and the fish over the waves move, so
/// they aren't drawn here.
static class RoofSigns
{
    public static void Noodles(Canvas canvas)
    {
        Board(canvas, -152, -346, 184, -26);
        canvas.Neon("M-130,-170 H130 Q122,-60 50,-44 H-50 Q-122,-60 -130,-170 Z", "#A98AFF", 9);
        canvas.Neon("M-104,-130 H104", "#A98AFF", 6);
        canvas.Neon("M-96,-182 q16,-26 32,0 t32,0 t32,0 t32,0 t32,0 t32,0", "#FFD36B", 8);
        canvas.Neon("M30,-200 L150,-330 M66,-200 L176,-310", "#FF9AD0", 7);
    }

    public static void Waves(Canvas canvas)
    {
        Board(canvas, -112, -320, 112, -60);
        canvas.Neon(
            "M-96,-130 q16,-22 32,0 t32,0 t32,0 t32,0 t32,0 t32,0 M-80,-92 q16,-22 32,0 t32,0 t32,0 t32,0 t32,0",
            "#8A9AFF",
            7
        );
    }

    static void Board(Canvas canvas, double left, double top, double right, double bottom) =>
        canvas.Inked(Box(left, top, right, bottom).Soft(12), Fade(left, top, right, bottom, "#3A2F78", "#1F1A4A"), 4.5);
}
