/*
 * Paints the opponent's head, which the icon of the window uses too. Head works from back to
 * front: collar, face, bandana, eyes and brows, and the helmet at the end. Bandana and Helmet draw
 * in the same coordinates as Head and rely on being called at their place in this order.
 */
namespace Textures.Launcher;

static partial class Opponent
{
    /// The head in bandana and helmet, 200 wide. 0, 0 is between the eyes.
    public static void Head(Canvas canvas)
    {
        const string Collar = "M-60,86 C-30,64 30,64 60,86 C66,106 40,122 0,122 C-40,122 -66,106 -60,86 Z";
        canvas.Inked(Collar, Brass, 5, shade: Box(0, 66, 80, 136));
        canvas.Inked(
            "M-80,-2 C-82,-64 82,-64 80,-2 C82,56 48,102 0,102 C-48,102 -82,56 -80,-2 Z",
            Across(1, 1, "#FFCF9A", "#E58E6C"),
            6,
            shade: "M30,-74 H110 V116 H0 C40,76 50,-4 30,-74 Z"
        );
        Bandana(canvas);
        // The steps after the small q are relative: 44,-6 leads to 58,-4, and -44,6 leads back to
        // 14,2, so the eye is closed.
        foreach (var eye in Both("M14,2 q20,-22 44,-6 q-16,20 -44,6 Z"))
            canvas.Inked(eye, "#FFFAF0");
        canvas.Fill(Together(Both(Circle(33, 0, 8))), Ink);
        // The outer ends, at 62,-30, disappear under the brim of the helmet, so the brows have to
        // come before it.
        canvas.Stroke(Together(Both("M8,-8 L62,-30")), Ink, 8);
        Helmet(canvas);
    }

    /// The bandana has a painted grin.
    static void Bandana(Canvas canvas)
    {
        canvas.Inked(
            "M-80,20 C-40,40 40,40 80,20 C80,64 46,108 0,108 C-46,108 -80,64 -80,20 Z",
            "#3B3474",
            5,
            shade: "M24,6 H94 V126 H4 C30,86 36,46 24,6 Z"
        );
        canvas.Inked("M-50,52 C-22,74 26,74 52,50 C44,86 -40,90 -50,52 Z", "#FFF6E2", 3.5);
        canvas.Stroke("M-34,62 l8,14 M-14,68 l6,17 M8,69 l-2,18 M28,64 l-6,16", Ink, 3);
    }

    static void Helmet(Canvas canvas)
    {
        canvas.Inked(
            "M-92,-26 C-98,-134 98,-134 92,-26 C60,-48 -60,-48 -92,-26 Z",
            Across(1, 1, Lavender, "#6058B0", "#3E3784"),
            6,
            shade: "M20,-134 H110 V-14 H40 C50,-54 50,-104 20,-134 Z",
            light: "M-80,-54 C-74,-96 -40,-110 -10,-110 C-40,-96 -58,-78 -62,-50 Z"
        );
        // The brim covers the lower edge of the helmet: in the middle it spans about y -60 to -34,
        // and that edge is at -42.5.
        canvas.Inked("M-100,-40 C-60,-66 60,-66 100,-40 L98,-14 C60,-40 -60,-40 -98,-14 Z", "#4A4292", 5);
        canvas.Inked(
            "M-70,-80 C-40,-94 40,-94 70,-80 C76,-58 40,-52 12,-64 H-12 C-40,-52 -76,-58 -70,-80 Z",
            Fade(-60, -89, 40, -54, "#BFF6FF", "#3FC6D8", "#1F6FA8"),
            5,
            light: "M-56,-76 l20,-8 l-14,20 l-14,-2 Z",
            bright: .8
        );
    }
}
