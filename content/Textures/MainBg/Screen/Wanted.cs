/*
 * Paints the poster bg_07, a police notice about a cat. Draw puts down the paper and its torn
 * edges, then the wall, the cat, the plate and the row of coins, and at last the pins. The cat is
 * clipped to the inside of the wall's frame, while the plate is drawn after that clip has ended
 * and may cross the frame. The paws belong to Plate and not to Cat, because they have to lie on
 * top of the plate.
 */
namespace Textures.MainBg;

/// The cat has stolen a fish, and the police have taken its picture. There is a reward of five coins.
static class Wanted
{
    const string Paper = "#FFE6C0";

    [Poster(7)]
    static void Draw(Canvas canvas)
    {
        canvas.Fill(Poster.Sheet, Across(1, 1, Paper, "#DBA07E"));
        // Both strips are in one path, the upper one hanging from y 0 and the lower one standing
        // on 455.
        const string TornEdges =
            "M0,0 H330 V30 L300,14 L260,26 L200,12 L140,24 L80,10 L30,26 L0,14 Z "
            + "M0,455 V430 L40,444 L96,430 L150,446 L210,432 L262,446 L330,428 V455 Z";
        canvas.Fill(TornEdges, "#C98A76", .55);
        Wall(canvas);
        // The wall's box is 30, 46 to 300, 300 and its outline is 6 wide, so half of that, 3, lies
        // inside. The clip starts there. It cuts the cat's body, which reaches 292 + 20 = 312, and
        // its shadow, which reaches x 302.
        using (canvas.Inside(Box(33, 49, 297, 297)))
        using (canvas.At(172, 292))
            Cat(canvas);
        Plate(canvas);
        // The coins are 46 apart, and the third is at 165, the middle of the sheet.
        foreach (var x in new[] { 73, 119, 165, 211, 257 })
            using (canvas.At(x, 384))
                Coin(canvas);
        canvas.Stroke("M60,418 H270", "#8A4A5E", 6, .6);
        Corner[] pins = [(20, 34), (310, 34), (20, 422), (310, 420)];
        foreach (var (x, y) in pins)
        {
            canvas.Inked(Circle(x, y, 7), Red);
            canvas.Fill(Circle(x - 2, y - 2, 2), "#FFF1DD");
        }
    }

    /// The wall behind the cat. Its lines show how tall somebody is.
    static void Wall(Canvas canvas)
    {
        canvas.Inked(Box(30, 46, 300, 300), Across(1, 1, "#8A7FD0", "#4A4292"), 6);
        // The long lines are at 76, 110 and so on to 280. The short marks start 17 higher, at 59,
        // so each long line lies halfway between two marks.
        var lines = Enumerable.Range(0, 7).Select(i => Line((33, 76 + i * 34), (297, 76 + i * 34)));
        var marks = Enumerable.Range(0, 8).Select(i => Line((33, 59 + i * 34), (52, 59 + i * 34)));
        canvas.Stroke(Together([.. lines, .. marks]), "#C9C0F6", 4, .5);
    }

    static void Cat(Canvas canvas)
    {
        canvas.Fill("M30,10 H130 V-250 Q60,-120 30,10 Z", Shade, .3);
        canvas.Inked("M-74,20 Q-86,-30 -40,-54 H40 Q86,-30 74,20 Z", Amber, 7, shade: "M20,-60 H90 V24 H-6 Q36,-20 20,-60 Z");
        // The head follows the body because it has to cover the shoulders: its chin is at about
        // -45, and they begin at -54. The two strings need no space between them, as the second
        // starts with a command letter.
        canvas.Inked(
            "M-96,-96 L-92,-206 Q-88,-214 -80,-208 L-42,-176 Q0,-188 42,-176"
                + "L80,-208 Q88,-214 92,-206 L96,-96 C90,-28 -90,-28 -96,-96 Z",
            Across(1, 1, "#FFC06A", "#E07F36"),
            7,
            shade: "M30,-214 H104 V-30 H-4 Q60,-100 30,-214 Z",
            light: "M-84,-190 L-56,-168 L-82,-128 Z"
        );
        foreach (var ear in Both("M80,-186 L82,-158 L56,-158 Z"))
            canvas.Inked(ear, "#C9506A", 3.5);
        foreach (var whiskers in Both("M58,-82 L112,-90 M58,-72 H112"))
            canvas.Stroke(whiskers, Ink, 4);
        canvas.Stroke("M-18,-176 V-150 M0,-180 V-146 M18,-176 V-150", "#B0483E", 8);
        canvas.Inked("M-12,-88 H12 L0,-76 Z", "#C9506A");
        canvas.Stroke("M0,-74 V-66 Q-12,-54 -24,-62 M0,-66 Q12,-54 24,-62", Ink, 5);
        BoredEyes(canvas);
        const string Drool = "M50,-58 Q66,-44 62,-26 L54,-34 L46,-24 Q50,-40 42,-52 Z";
        canvas.Inked(Drool, "#9FD0EE");
    }

    static void BoredEyes(Canvas canvas)
    {
        foreach (var eye in Both("M18,-122 q22,-20 50,0 q-24,18 -50,0 Z"))
            canvas.Inked(eye, "#FFFAF0", 5);
        // The lid is 9 wide and covers -130.5 to -121.5, which cuts off the upper curve of the eye
        // and makes it look half shut. The pupil's top, at -124.5, merges with it since both are
        // Ink.
        foreach (var lid in Both("M16,-126 H72"))
            canvas.Stroke(lid, Ink, 9);
        foreach (var pupil in Both(Circle(42, -117, 7.5)))
            canvas.Fill(pupil, Ink);
    }

    /// The plate that the cat holds. Instead of a number, it shows the fish.
    static void Plate(Canvas canvas)
    {
        canvas.Inked(
            Box(70, 262, 262, 334),
            "#2B2658",
            6.5,
            shade: "M180,258 H270 V340 H140 Z",
            light: Box(76, 268, 256, 273),
            bright: .3
        );
        canvas.Inked("M106,300 C128,272 176,272 196,294 L226,276 V322 L196,304 C176,326 128,326 106,300 Z", Paper, 3);
        canvas.Stroke("M128,292 l10,10 m0,-10 l-10,10 M156,284 Q164,298 156,314", Ink, 4.5);
        // The plate spans 70 to 262, so 166 is its middle and the paws are mirrored about it. They
        // begin above its upper edge and end on it, as if they gripped it.
        using var middle = canvas.At(166, 0);
        foreach (var paw in Both("M108,276 Q108,256 92,262 T76,288 Q90,298 108,292 Z"))
            canvas.Inked(paw, Amber, 5.5);
    }

    /// A coin with a sunrise.
    static void Coin(Canvas canvas)
    {
        canvas.Inked(Circle(0, 0, 19), Across(1, 1, "#FFF0A0", "#F09A3A"), 5);
        // The sweep flag 1 bends the arc upwards, so the half disc stands on its flat side.
        canvas.Fill("M-9,6 a9,9 0 0 1 18,0 Z", "#B0583A");
        canvas.Stroke("M-11,10 H11 M0,-7 V-10 M-9,-4 l-3,-3 M9,-4 l3,-3", "#B0583A", 2.6);
    }
}
