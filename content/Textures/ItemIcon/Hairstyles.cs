/*
 * Draws six hairstyles, with `Mannequin` supplying the same neutral head for each. Where a style
 * calls it decides what lies behind the head: the bob's back hair and the paintbrush are painted
 * before it, and front hair, braids and curls after it. Hair shapes are fitted to `s_skull`, so
 * changing that outline affects the styles together. `Curls` is a public extension of the canvas,
 * usable for beards as well as for `Cloud`.
 */
namespace Textures.ItemIcon;

/// Hair, on the head of a mannequin.
static class Hairstyles
{
    /// <summary>
    /// Half an outline from the crown to the chin, which `Symmetric` completes. `MintComb` also
    /// uses it to trim the stubble, so the stubble follows the head's shape.
    /// </summary>
    static readonly Shape s_skull = Symmetric("M0,-66 C50,-66 70,-34 68,8 C66,50 36,84 0,84");
    /// <summary>
    /// Shared by the knot and the hair below it in `SilverKnot`, so that the two look like one head
    /// of hair.
    /// </summary>
    static readonly Paint s_silver = Across(White, "#D6D1FA", "#9D92D2");

    /// <summary>
    /// The neck comes first, since the head overlaps it from y 66 to the chin at 84.
    /// </summary>
    static void Mannequin(Canvas canvas)
    {
        canvas.Flat("M-28,66 H28 V92 C44,96 58,104 60,118 H-60 C-58,104 -44,96 -28,92 Z", "#A99DD6", 8);
        canvas.Body(s_skull, Across("#ECE6FF", "#CFC6EC", "#A99DD6"), 8, light: 0);
        canvas.Stroke("M0,-20 V84 M-60,22 C-30,34 30,34 60,22", "#8F82C4", 3, .6);
    }

    [Item(2821001)]
    static void MorningMop(Canvas canvas)
    {
        const string Blond = "#FFB63D";
        Mannequin(canvas);
        // The tuft's open base is covered by the hair that is painted next.
        canvas.Flat("M-14,-98 C-30,-120 -12,-128 -2,-110 C2,-124 20,-122 14,-100 Z", Blond, 8);
        canvas.Body(
            "M-84,6 C-112,-80 -52,-134 -8,-108 C28,-134 118,-104 86,8 C80,-10 70,-28 56,-38 C40,-34 22,-44 8,-58 "
                + "C-8,-34 -44,-20 -62,-24 C-74,-18 -82,-8 -84,6 Z",
            Across("#FFD98A", Blond, "#D9702E"),
            shadow: 8.5
        );
        canvas.Stroke("M8,-58 C0,-72 -2,-86 2,-98 M-40,-40 C-54,-46 -62,-58 -64,-70 M40,-54 C54,-62 62,-72 66,-84", Rust, 6);
    }

    [Item(2821002)]
    static void InkBob(Canvas canvas)
    {
        const string Black = "#5A4F86";
        // The hair at the back, in a darker shade. It has to precede the mannequin, so that it
        // shows beside the neck but not across the face.
        canvas.Flat(
            "M-92,70 C-112,-40 -80,-112 0,-112 C80,-112 112,-40 92,70 Q88,82 76,80 H-76 Q-88,82 -92,70 Z",
            Dim(Black, .5),
            9
        );
        Mannequin(canvas);
        canvas.Body(
            "M-92,74 C-112,-40 -80,-112 0,-112 C80,-112 112,-40 92,74 Q90,84 80,84 Q62,84 60,72 C58,40 62,10 62,-12 "
                + "C30,-4 -30,-4 -62,-12 C-62,10 -58,40 -60,72 Q-62,84 -80,84 Q-90,84 -92,74 Z",
            Across("#8377B8", Black, "#332A5C"),
            shadow: 8.5
        );
        canvas.Stroke("M-30,-8 L-26,-40 M0,-6 V-44 M30,-8 L26,-40 M-74,40 C-74,20 -74,10 -76,-4 M76,40 V4", Ink, 5, .7);
        canvas.Stroke("M-54,-70 C-30,-86 20,-88 48,-74", "#C9BFF2", 9, .75);
        using var clip = canvas.At(70, -26, turn: 70);
        canvas.Part(Box(-24, -8, 24, 8).Soft(7), Red);
    }

    [Item(2821003)]
    static void RopeBraid(Canvas canvas)
    {
        const string Ginger = "#E8703E",
            Dark = "#A83A30";
        Mannequin(canvas);
        canvas.Body(
            "M-80,10 C-106,-70 -60,-118 0,-118 C62,-118 106,-70 80,14 C78,-14 64,-40 44,-54 C14,-66 -20,-62 -44,-50 C-64,-38 -76,-14 -80,10 Z",
            Across("#FFA56A", Ginger, "#B03E34"),
            shadow: 8.5
        );
        canvas.Stroke("M-54,-52 C-46,-78 -20,-98 10,-102 M-18,-62 C-8,-80 12,-94 36,-96 M24,-60 C36,-72 48,-80 64,-80", Dark, 5);

        // The braid is painted from its lower end upwards, and each link overlaps the one below.
        // The top link reaches y -8 + 26 = 18, while the next one starts at about 24 - .94 * 26 =
        // 0. Reversing the list would turn the overlap around. The scales thin the braid towards
        // its end.
        foreach (var (x, y, turn, scale) in new[] { (82, 84, 14, .62), (82, 56, 8, .8), (80, 24, 0, .94), (76, -8, -8, 1) })
            using (canvas.At(x, y, turn, scale))
            {
                canvas.Part(
                    "M0,-26 C24,-28 32,-8 22,8 C16,18 8,22 0,26 C-8,22 -16,18 -22,8 C-32,-8 -24,-28 0,-26 Z",
                    Ginger,
                    8,
                    shadow: 3
                );
                canvas.Stroke("M0,-22 C2,-6 10,2 18,6", Dark, 5);
            }
        // The end of the braid, and its ribbon
        canvas.Part("M72,98 L92,98 L100,122 L84,116 L70,122 Z", Ginger, light: 0);
        canvas.Part(
            "M80,98 C60,80 50,92 54,102 C58,112 72,108 80,98 C92,80 112,84 110,96 C106,108 92,108 80,98 Z",
            Mint,
            light: 0
        );
    }

    /// Curly hair or a curly beard. It's the same on both sides, and the curls of the right side are given.
    public static void Curls(this Canvas canvas, string color, double light, params (double X, double Y, double Radius)[] right)
    {
        // An entry such as (80, 20, 34) gives circles at x 80 and x -80. One with x 0 lands on the
        // same spot twice, so the eight entries of `Cloud` make sixteen circles. They go to
        // `Joined` in a single call, as one mass of hair.
        var curls = right.SelectMany(curl => Both(Circle(curl.X, curl.Y, curl.Radius)));
        canvas.Joined(color, 8, shadow: 13, light, [.. curls]);
    }

    /// Very curly hair. Somebody has lost a pencil in it.
    [Item(2821004)]
    static void Cloud(Canvas canvas)
    {
        const string Dark = "#4F2C42";
        Mannequin(canvas);
        canvas.Curls(
            "#8A5560",
            light: 6,
            (80, 20, 34), (94, -20, 34), (82, -62, 36), (48, -90, 36), (52, -44, 40), (66, -10, 28), (0, -98, 34), (0, -62, 48)
        );
        canvas.Stroke(
            "M-78,-8 C-92,-20 -82,-36 -70,-32 M-60,-62 C-68,-78 -50,-90 -42,-78 M-10,-78 C-14,-94 8,-98 12,-84 M44,-64 "
                + "C44,-80 64,-82 66,-68 M70,-24 C74,-38 92,-32 88,-18 M-24,-44 C-28,-58 -8,-62 -6,-48 M18,-42 C20,-56 38,-54 36,-42",
            Dark,
            5.5
        );
        // The pencil
        using (canvas.At(60, -82, turn: 38))
        {
            canvas.Part("M-9,-44 H9 V34 H-9 Z", Brass, 7);
            canvas.Flat("M-9,-58 H9 V-44 H-9 Z", "#FF9AA8");
            canvas.Stroke("M-9,-42 H9", Tin, 5);
        }
        // A last lock of hair, painted over the lower end of the pencil near (39,-55), makes it
        // look stuck in.
        canvas.Stroke("M30,-50 C36,-40 48,-40 52,-48", Dark, 6);
    }

    [Item(2821005)]
    static void MintComb(Canvas canvas)
    {
        Mannequin(canvas);
        // While this scope lasts, painting is limited to the head. The fill runs out to x 90 on
        // purpose, well past the skull, and is trimmed at its edge.
        using (canvas.Inside(s_skull))
        {
            canvas.Fill("M-90,-90 H90 V14 C72,18 60,6 56,-16 C30,-34 -30,-34 -56,-16 C-60,6 -72,18 -90,14 Z", "#4A3F80");
            Shape stubble = "M60,4 L58,-8 M62,-16 L57,-26 M50,-26 L45,-36 M36,-34 L32,-44 M18,-38 L16,-48";
            canvas.Stroke(Together(Both(stubble)), "#8F82C4", 4);
        }
        // The fill has covered the inner half of the head's outline, so it is drawn again at the
        // same width of 8.
        canvas.Stroke(s_skull, Ink, 8);
        // Comes after the trimmed scope has ended, so the comb may rise above the skull.
        canvas.Comb(0, 4, radius: 56, tip: 114);
    }

    /// Silver hair that is held by a paintbrush.
    [Item(2821006)]
    static void SilverKnot(Canvas canvas)
    {
        const string Dark = "#8377B8";
        // The paintbrush
        using (canvas.At(0, -98, turn: 13))
        {
            canvas.Outlined("M-66,0 H47", Wood, 7, 4.5);
            canvas.Flat("M40,-10 H60 V10 H40 Z", Brass);
            canvas.Part("M60,-11 C80,-14 84,0 100,2 C86,14 74,13 60,11 Z", Red, light: 0);
        }
        Mannequin(canvas);
        canvas.Body(
            "M-32,-86 C-44,-118 -16,-126 0,-124 C16,-126 44,-118 32,-86 C20,-74 -20,-74 -32,-86 Z",
            s_silver,
            8,
            shadow: 5,
            light: 0
        );
        canvas.Stroke("M-18,-88 C-18,-104 -8,-112 6,-112 M4,-86 C6,-96 14,-100 20,-100", Dark, 5);
        // The front hair follows the knot and covers its lower edge, which would otherwise show as
        // a line across the head.
        canvas.Body(
            "M-76,14 C-100,-54 -60,-86 0,-86 C60,-86 100,-54 76,14 C74,-10 62,-34 44,-46 C16,-58 -16,-58 -44,-46 C-62,-34 -74,-10 -76,14 Z",
            s_silver,
            shadow: 7.5,
            light: 0
        );
        canvas.Stroke(Together(Both("M56,-40 C48,-58 30,-72 13,-78 M18,-54 C13,-64 8,-72 0,-78")), Dark, 5);
        // Loose strands
        canvas.Outlined("M-72,-2 C-86,24 -78,46 -70,62 M72,-2 C86,20 82,36 74,48", "#D6D1FA", 6, 5);
    }
}
