/*
 * Paints four hand signs around 0, 0, each ending in a coloured sleeve. ItemAttribute turns a
 * method into an L and an XL recipe, so a method must draw the same on repeated calls and keeps
 * nothing between them. Later calls cover earlier ones: Hand lays down the skin, strokes add the
 * creases, and Cuff then goes over the wrist. A tilted hand sits in a using block that closes
 * before Cuff, because Cuff opens a place of its own.
 */
namespace Textures.ItemIcon;

/// The colours of skin. Each one is shown by a hand.
static class Hands
{
    /// The parts are wrist and palm, then the fingers, then the thumb.
    static void Hand(Canvas canvas, string skin, params Shape[] parts) => canvas.Joined(skin, 8, shadow: 10, light: 5, parts);

    /// The end of a sleeve.
    static void Cuff(Canvas canvas, double x, double y, double turn, string color)
    {
        // The place lasts until the method returns, so the box and its folds turn together around
        // the cuff's centre.
        using var place = canvas.At(x, y, turn);
        // Both outer shades are derived from the one colour, so a caller picks just that.
        canvas.Part(Box(-42, -15, 42, 13).Soft(8), Across(Lit(color, .3), color, Dim(color, .3)), 8);
        canvas.Stroke("M-22,-4 V6 M0,-4 V6 M22,-4 V6", Ink, 4, .5);
    }

    [Item(2801001)]
    static void Wave(Canvas canvas)
    {
        // These lines stay outside the turned block, so the hand's tilt doesn't move them.
        canvas.Stroke("M-92,-58 C-104,-40 -106,-22 -102,-6 M98,-70 C110,-52 112,-36 110,-20", Cream, 8);
        // The block must close before Cuff. Inside it, the cuff's own 8 would be added to this 8
        // and make 16.
        using (canvas.At(0, 0, turn: 8))
        {
            Hand(
                canvas,
                "#FFCF9A",
                Rod(0, 40, 0, 82, 44, 33),
                Circle(0, 24, 52),
                Rod(-30, 10, -56, -64, 20, 18.5),
                Rod(-12, -6, -18, -94, 21, 19),
                Rod(14, -6, 22, -92, 21, 19),
                Rod(34, 10, 58, -56, 20, 18),
                Rod(26, 44, 86, 10, 23, 19)
            );
            // The creases use the hand's coordinates, so they belong in the same block, after the
            // skin that would hide them.
            canvas.Stroke(
                "M-31,-18 L-28,-8 M-2,-26 V-10 M28,-20 L24,-8 M34,16 C18,26 10,44 12,62 M-34,32 C-18,26 4,24 18,30",
                "#D9785C",
                5
            );
        }
        // Turning by 8 moves the wrist's end from 0, 82 to about -11, 81. The cuff is centred just
        // below that, at x -10.
        Cuff(canvas, -10, 106, turn: 8, Violet);
    }

    [Item(2801002)]
    static void ThumbUp(Canvas canvas)
    {
        using (canvas.At(4, 0, turn: -6))
        {
            Hand(
                canvas,
                "#DE9A5F",
                Rod(-70, 46, -20, 40, 38, 50),
                Circle(-8, 50, 54),
                Rod(0, 4, 50, 4, 23),
                Rod(0, 36, 58, 36, 23),
                Rod(0, 66, 50, 66, 22),
                Rod(0, 90, 38, 90, 19),
                Rod(-24, 20, -8, -84, 29, 23)
            );
            // The first three lines part the four fingers: fingers at y 4, 36, 66 and 90 have
            // their middles at 20, 51 and 78.
            canvas.Stroke("M8,20 H60 M8,51 H64 M8,79 H54 M20,-14 C8,-8 2,2 0,14", "#8F4A3F", 5);
            canvas.Stroke("M-16,-84 C-14,-94 0,-96 4,-86", "#FFE0B8", 5, .9);
        }
        // The wrist comes from the left here, so the sleeve is turned a quarter, less the hand's
        // tilt: 90 - 6 = 84.
        Cuff(canvas, -92, 50, turn: 84, Red);
        canvas.Fill(Sparkle(66, -72, 22), "#FFF6C8");
    }

    [Item(2801003)]
    static void Fist(Canvas canvas)
    {
        canvas.Stroke("M-106,-56 L-90,-46 M-84,-92 L-72,-78 M106,-56 L90,-46 M84,-92 L72,-78 M0,-116 V-98", Brass, 9);
        Hand(
            canvas,
            "#A8664E",
            Rod(0, 50, 0, 80, 48, 36),
            Box(-80, -40, 80, 64).Soft(38),
            Rod(-56, -36, -56, 20, 26),
            Rod(-19, -44, -19, 20, 26),
            Rod(19, -44, 19, 20, 26),
            Rod(56, -34, 56, 16, 25),
            Rod(-60, 44, 24, 40, 25, 23)
        );
        // The upright lines stand midway between fingers at x -56, -19, 19 and 56, so moving a
        // finger means moving its line and its highlight below.
        canvas.Stroke(
            "M-37,-44 V14 M0,-50 V14 M38,-44 V14 M-76,20 C-40,26 -10,18 24,18 C46,20 48,56 26,60 C0,62 -20,64 -44,66",
            "#4F2838",
            6
        );
        canvas.Stroke(
            "M-66,-44 Q-56,-52 -46,-46 M-29,-54 Q-19,-60 -9,-54 M9,-54 Q19,-60 29,-54 M47,-44 Q56,-50 65,-44",
            "#E0A080",
            5,
            .9
        );
        Cuff(canvas, 0, 106, turn: 0, Amber);
    }

    [Item(2801004)]
    static void Peace(Canvas canvas)
    {
        // The skin is needed by three separate calls, which must match.
        const string Skin = "#B3A6F2",
            Fold = "#6A5CB4";
        using (canvas.At(0, 0, turn: -4))
        {
            Hand(
                canvas,
                Skin,
                Rod(0, 40, 0, 82, 46, 33),
                Circle(0, 34, 56),
                Rod(-20, 4, -46, -92, 23, 20),
                Rod(12, 4, 34, -98, 23, 20),
                Rod(46, 8, 44, 34, 21, 20)
            );
            canvas.Stroke("M-26,-4 C-18,6 -6,6 0,-2 M-46,-62 L-36,-65 M24,-68 L35,-66 M-38,-36 L-28,-39 M17,-40 L28,-38", Fold, 5);
            // The folded finger tips and the thumb are separate calls after the palm, so they get
            // their own edges and lie in front of it.
            canvas.Joined(Skin, 6, shadow: 7, light: 4, Rod(24, 10, 20, 34, 19, 18), Rod(48, 14, 42, 36, 17, 16));
            canvas.Joined(Skin, 6, shadow: 7, light: 4, Rod(-42, 38, 14, 44, 22, 19));
            canvas.Stroke("M2,38 C10,36 18,38 20,42", Fold, 4);
            canvas.Fill(Star(-12, 76, 15, 7.5).Soft(2), Cream);
        }
        Cuff(canvas, 4, 108, turn: -4, Mint);
    }
}
