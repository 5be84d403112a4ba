namespace Textures.ItemIcon;

/// The four slots for equipment, each shown by what belongs into it.
static class Armour
{
    [Item(2100001)]
    static void Helmet(Canvas canvas)
    {
        canvas.Outlined("M-74,36 C-60,84 -30,110 6,110 C36,108 62,84 72,36", Amber, 8, 5.5);
        canvas.Part("M-14,98 H30 V118 H-14 Z", Tin, light: 0);
        canvas.Body("M-104,32 C-116,-134 116,-134 104,32 C60,4 -60,4 -104,32 Z", Across(Lavender, "#6058B0", "#3E3784"), shadow: 13.5);
        canvas.Stroke("M0,-92 V-60", Ink, 7, .5);
        canvas.Part("M-116,14 C-64,-26 64,-26 116,14 L112,48 C64,12 -64,12 -112,48 Z", "#4A4292", 9);

        Shape goggles = "M-80,-46 C-40,-66 40,-66 80,-46 C92,-8 54,0 16,-16 H-16 C-54,0 -92,-8 -80,-46 Z";
        canvas.Flat(goggles, Across("#BFF6FF", "#3FC6D8", "#1F6FA8"), 8);
        canvas.Fill("M-62,-40 L-32,-50 L-52,-18 L-70,-20 Z M24,-50 L42,-49 L24,-20 L10,-24 Z", White, .75);
        foreach (var rivet in Both(Circle(92, 22, 11)))
            canvas.Flat(rivet, Brass, 5);
    }

    /// A padded vest that has stopped a bullet.
    [Item(2100002)]
    static void Vest(Canvas canvas)
    {
        var body = Symmetric("M0,-58 C22,-58 34,-74 38,-104 L76,-96 C72,-56 86,-36 100,-22 C104,20 102,70 94,108 C64,120 30,120 0,120");
        canvas.Body(body, Across("#A8B4FF", "#7682E0", "#4A50A4"), shadow: 11.5);
        canvas.Outlined("M0,-53 V17", Tin, 2.5, 2.5);
        foreach (var strap in Both("M30,-92 L52,-88 L46,-30 L24,-34 Z"))
            canvas.Part(strap, Amber);
        foreach (var buckle in Both(Box(26, -56, 50, -38).Soft(3)))
            canvas.Flat(buckle, "#FFE0A0", 5);

        canvas.Part("M-98,26 C-50,40 50,40 98,26 V52 C50,66 -50,66 -98,52 Z", Leather);
        foreach (var x in new[] { -54, -2, 50 })
        {
            canvas.Part(Box(x - 28, 44, x + 28, 104).Soft(9), Lavender, 7, shadow: 5.5, light: 0);
            canvas.Part(Box(x - 30, 40, x + 30, 64).Soft(6), "#BDB6F7");
            canvas.Fill(Circle(x, 56, 5), Ink);
        }

        // A badge, and the bullet between cracks
        canvas.Flat(Star(-58, -14, 20, 10).Soft(2), Red, 5);
        canvas.Stroke("M44,-26 L36,-42 M60,-28 L66,-42 M38,-10 L24,-8 M46,2 L40,14 M66,-4 L78,2", Ink, 4, .7);
        canvas.Part(Circle(53, -13, 13), Across("#FFF0A8", Brass, "#C9622C"));
        canvas.Fill(Circle(51, -15, 5), Rust);
    }

    [Item(2100003)]
    static void Gloves(Canvas canvas)
    {
        using (canvas.At(48, -18, turn: 20, scale: .82, mirrored: true))
            Glove(canvas);
        using (canvas.At(-34, 14, turn: -12))
            Glove(canvas);
    }

    static void Glove(Canvas canvas)
    {
        const string Cloth = "#A79BE0";
        foreach (var (x, top, length) in new[] { (-36, -72, 80), (-10, -92, 98), (16, -88, 94), (42, -68, 74) })
            canvas.Part(Box(x - 14, top, x + 15, top + length).Soft(14), Cloth, 7);
        Shape hand = "M-52,-14 C-52,-30 56,-30 56,-14 V26 C56,50 44,60 40,70 H-36 C-40,56 -52,40 -52,20 Z";
        canvas.Body(hand, Across("#B8ACF0", "#8D80CC", "#5D5098"), 8, shadow: 8);
        canvas.Part("M-46,36 C-66,28 -92,0 -88,-16 C-82,-34 -62,-24 -56,-10 C-50,4 -34,10 -28,16 Z", Cloth, 7);
        foreach (var x in new[] { -34, -9, 16, 41 })
            canvas.Part(Circle(x, -16, 11), Tin, 5);
        canvas.Part(Corners((-46, 62), (48, 62), (54, 96), (-52, 96)).Soft(8), Amber, 8, shadow: 4);
        canvas.Stroke("M-8,78 H20", Ink, 8);
    }

    [Item(2100004)]
    static void Boots(Canvas canvas)
    {
        using (canvas.At(34, -10, turn: 8, scale: .84))
            Boot(canvas, "#A8685C");
        using (canvas.At(-22, 10, turn: -3, scale: .92))
            Boot(canvas, "#C07A62");
    }

    static void Boot(Canvas canvas, string leather)
    {
        canvas.Body("M-54,-104 H30 Q36,-104 36,-96 L40,8 C74,14 104,34 104,70 V96 H-62 Q-68,96 -66,84 Z", leather);
        Shape sole = "M-66,78 H106 Q112,78 112,88 V100 Q112,112 100,112 H-60 Q-72,112 -72,100 V88 Q-72,78 -66,78 Z";
        canvas.Body(sole, "#4A3A70", 8, shadow: 0);
        canvas.Part("M58,78 C56,44 76,34 88,42 C100,50 104,62 104,78 Z", Tin, 7, shadow: 2.5, light: 4);
        canvas.Part(Box(-66, -112, 42, -78).Soft(6), Amber, 8);
        foreach (var y in new[] { -52, -26, 0 })
            canvas.Outlined(Line((3, y), (37, y + 4)), "#FFE0A0", 7, 5);
    }
}
