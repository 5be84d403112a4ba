/*
 * Paints three heads, each in a static method that lays shapes on the Canvas it is given: clothes
 * first, skin over them and details on top. Later shapes cover earlier ones, so the order of calls
 * decides what is seen. The methods keep no state and don't call one another. They share the
 * shoulders, skin and eyes in Parts and are fitted to its coordinates: x is 0 on the middle line
 * of the face, y grows downwards, and the bare head reaches from -86 to 68.
 */
using Drawing;
using Drawing.Motifs;
using static Drawing.Colors;
using static Drawing.Materials;
using static Drawing.Paint;
using static Drawing.Shape;
using static Textures.Avatar.Parts;

namespace Textures.Avatar;

static partial class People
{
    /// A man with goggles, and a bandana with a printed grin.
    [Head(3800002)]
    static void Viper(Canvas canvas)
    {
        canvas.Shoulders(Red, () => canvas.Fill(Box(-50, 20, 50, 120), "#37306E"));
        canvas.Head("#F4B083");
        // Reaches down to y 78, past the chin at 68, so the lower face is hidden and the grin that
        // follows lies on cloth.
        var bandana = Symmetric("M0,24 C26,24 50,20 75,10 C76,48 44,78 0,78");
        canvas.Body(bandana, Across("#5A50A8", "#3B3474"), 8, shadow: 6, light: 0);
        canvas.Flat("M-48,36 C-20,54 22,54 50,34 C46,70 -38,72 -48,36 Z", "#FFF6E2", 5);
        canvas.Stroke("M-30,47 L-24,60 M-10,51 L-7,64 M12,51 L10,64 M32,46 L27,58", Ink, 4.5);
        foreach (var eye in Both("M10,-6 C24,-18 50,-18 62,-8 C54,10 24,12 10,-6 Z"))
            canvas.Flat(eye, "#FFFAF0", 5.5);
        // Two calls instead of a mirrored pair, because DotEye puts the gleam at the upper left of
        // both eyes: here at (-34.8, -6.2) and (29.2, -6.2).
        canvas.DotEye(-32, -3, radius: 8);
        canvas.DotEye(32, -3, radius: 8);
        canvas.Stroke(Together(Both("M6,-12 L62,-32")), Ink, 12);

        var cap = Symmetric("M0,-102 C48,-102 93,-77 88,-26 C58,-42 29,-42 0,-42");
        canvas.Body(cap, Across(Lavender, "#6058B0", "#3E3784"));
        canvas.Flat("M-98,-34 C-56,-64 56,-64 98,-34 L96,-14 C56,-42 -56,-42 -96,-14 Z", "#4A4292", 8);
        var goggles = Symmetric("M0,-92 C24,-92 44,-90 64,-82 C72,-54 38,-50 12,-62 H0");
        canvas.Flat(goggles, Across("#BFF6FF", "#3FC6D8", "#1F6FA8"), 7);
        canvas.Fill("M-52,-78 L-30,-84 L-44,-62 L-58,-64 Z M20,-84 L34,-83 L22,-64 L10,-68 Z", White, .75);
    }

    /// A mechanic with a cap and bubble gum.
    [Head(3800006)]
    static void Nina(Canvas canvas)
    {
        const string DeepTeal = "#23707C";
        canvas.Shoulders(Teal, () => canvas.Stroke("M-46,20 L-40,110 M46,20 L40,110", DeepTeal, 18));
        // Painted before the head, which then covers the inner ends, so the locks seem to come
        // from behind it.
        foreach (var hair in Both("M62,10 C80,40 70,60 52,62 L40,30 Z"))
            canvas.Flat(hair, "#4A2F52", 7);
        canvas.Head(Honey);
        canvas.RedCheeks(50, 16, "#E8604A");
        canvas.DotEye(-31, -6, radius: 11);
        canvas.DotEye(31, -6, radius: 11);
        canvas.Stroke(Together(Both("M44,-15 L52,-22")), Ink, 5);
        canvas.Stroke(Together(Both("M18,-30 C28,-36 40,-36 48,-30")), Ink, 9);
        canvas.Fill("M34,14 C46,8 62,14 64,24 C58,30 50,24 44,30 C36,30 30,20 34,14 Z", Ink, .55);
        // Covers y 15 to 69, where a mouth would be, so none is drawn.
        canvas.Body(Circle(-2, 42, 27), Across("#FFC0D0", "#FF86A8", "#D94A80"), 8, shadow: 3, light: 0);
        canvas.Stroke("M-18,38 C-18,28 -12,24 -6,24", White, 6, .9);

        canvas.Body("M-82,-42 C-92,-96 -46,-118 0,-118 C46,-118 92,-96 82,-42 Z", Lagoon, shadow: 7.5, inside: () =>
            canvas.Stroke("M0,-120 V-50 M-30,-116 C-42,-90 -44,-70 -44,-50 M30,-116 C42,-90 44,-70 44,-50", Ink, 5, .45)
        );
        var brim = Symmetric("M0,-64 C30,-64 60,-63 88,-54 Q94,-40 86,-20 C56,-32 28,-32 0,-32");
        canvas.Part(brim, "#2A8A86", 8, shadow: 2, light: 3);
        canvas.Halo(0, -64, 50, "#FFF0A8");
        canvas.Flat(Circle(0, -64, 26), Across("#FFE58A", Brass, "#C9622C"), 8);
        canvas.Flat(Circle(0, -64, 14), Spark, 5);
    }

    /// A singer with spiky hair who winks and sticks out the tongue.
    [Head(3800010)]
    static void Spike(Canvas canvas)
    {
        canvas.Shoulders("#37306E", () => canvas.Stroke("M-60,20 L-10,100 M60,20 L10,100", "#5A50A8", 14));
        // Each stud is 14 wide and 18 tall around its point: (-66, 52) gives (-73, 57), (-66, 39)
        // and (-59, 57).
        foreach (var (x, y) in new[] { (-66, 52), (-46, 66), (66, 52), (46, 66) })
            canvas.Flat(Corners((x - 7, y + 5), (x, y - 13), (x + 7, y + 5)).Soft(1), "#DCD9FF", 4);
        canvas.Head(Pale, inside: () =>
            canvas.Fill("M-90,-90 H90 V-14 C70,-14 62,-30 56,-46 C20,-60 -20,-60 -56,-46 C-62,-30 -70,-14 -90,-14 Z", "#5A4C88")
        );
        canvas.Comb(0, -14, 56, 98);
        canvas.Fill(Together(Both(Oval(32, -8, 24, 19))), "#6B5BB0", .75);
        canvas.RoundEye(-32, -8, 15, look: (3, 2));
        canvas.Stroke("M16,-10 C26,-20 42,-18 50,-8", Ink, 8);
        canvas.Stroke("M-50,-38 L-16,-30 M18,-36 C28,-42 42,-40 50,-34", Ink, 9);

        canvas.Outlined("M6,12 C12,12 14,22 6,24 C2,24 0,20 2,16", Brass, 3, 2);
        canvas.Flat(Circle(-82, 12, 6), Brass, 4);
        canvas.Flat(Circle(84, 12, 6), Brass, 4);
        canvas.Flat("M-34,30 C-10,40 18,40 40,26 C38,52 20,62 2,62 C-20,62 -32,48 -34,30 Z", "#7A2440", 7, inside: () =>
            canvas.Fill("M-40,24 C-10,38 20,38 46,20 L44,32 C16,46 -14,46 -38,38 Z", "#FFFAF0")
        );
        // Not drawn inside the mouth, so that it can hang over the lower lip, which ends at 62.
        canvas.Part("M-8,46 C-2,42 14,42 20,46 V70 C20,84 -6,84 -8,70 Z", "#FF6A7C", light: 0);
        canvas.Stroke("M6,50 V64", "#B8304A", 4);
    }
}
