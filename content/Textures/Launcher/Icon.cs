namespace Textures.Launcher;

/// The opponent, for the game's window. His grin is large enough to be visible at 16 pixels.
static class Icon
{
    [Scene("icon", 256, 256)]
    static void Draw(Canvas canvas)
    {
        canvas.Inked("M128,8 L236,66 V190 L128,248 L20,190 V66 Z", Across("#FF8A70", "#B8304A"), 14);
        const string Rim = "M128,22 L224,73 V183 L128,234 L32,183 V73 Z";
        canvas.Stroke(Rim, "#FFF6E2", 7);
        // The helmet may reach beyond the rim.
        using (canvas.Inside(Merged(Rim, Box(0, 0, 256, 100))))
        using (canvas.At(128, 134, scale: .94))
            Opponent.Head(canvas);
    }
}
