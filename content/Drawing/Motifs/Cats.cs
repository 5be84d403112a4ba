/*
 * Draws a cat in three poses from fixed outlines, in which negative y is up. Each pose is layered
 * from back to front, so that later pieces cover the joints of earlier ones. SittingCat only calls
 * the public methods for tail, body and head, and a scene that moves one of them has to keep this
 * order. Belly and stripes are mixed from the fur, so one colour changes the whole coat.
 */
namespace Drawing.Motifs;

/// The cat, which is somewhere in every scene. It's measured in centimetres, with 0, 0 below its middle. Its head and its tail
/// can be drawn alone, for scenes in which they move.
public static class Cats
{
    const string Ginger = Amber;
    const double Line = 3.5;

    public static void SittingCat(this Canvas canvas, string fur = Ginger)
    {
        // The tail begins at 14,-4, inside the body, which therefore has to be drawn after it. The
        // head comes last because its chin reaches down to about -28, over the body's top at -32.
        canvas.CatTail(fur);
        canvas.CatBody(fur);
        canvas.CatHead(fur);
    }

    public static void CatBody(this Canvas canvas, string fur = Ginger)
    {
        canvas.Inked(
            "M-14,0 C-22,-4 -17,-24 -9,-32 H9 C17,-24 22,-4 14,0 Z",
            fur,
            Line,
            shade: "M4,-34 H24 V2 H0 Z",
            light: "M-18,-6 C-18,-18 -12,-28 -8,-30 L-12,-4 Z"
        );
        canvas.Fill("M-5,-1 C-9,-12 -4,-22 0,-22 S9,-12 5,-1 Z", Mix(fur, "#FFF1DD", .7));
    }

    public static void CatHead(this Canvas canvas, string fur = Ginger)
    {
        canvas.Inked(
            "M-16,-38 L-15,-58 L-7,-52 Q0,-54 7,-52 L15,-58 L16,-38 C15,-25 -15,-25 -16,-38 Z",
            fur,
            Line,
            shade: "M3,-60 H20 V-22 H2 Q9,-34 3,-60 Z",
            light: "M-13,-54 L-8,-50 L-13,-40 Z"
        );
        // Lower-case commands count from the current point, so both eyes use the same arc and can
        // be moved by their M alone.
        canvas.Stroke("M-9,-41 q3,-4 6,0 M3,-41 q3,-4 6,0 M-2,-35 h4 l-2,2 z", Ink, 2.6);
        canvas.Stroke("M-3,-52 V-47 M0,-53 V-46 M3,-52 V-47", Stripes(fur), 2.2);
    }

    public static void CatTail(this Canvas canvas, string fur = Ginger) =>
        canvas.Outlined("M14,-4 C34,2 34,-22 24,-28", fur, 6, 3.5);

    /// The cat sits and looks away.
    public static void CatFromBehind(this Canvas canvas, string fur = Ginger)
    {
        // The tail isn't part of this pose. CatTailFromBehind begins at 12,-2, within this
        // outline, so the body hides that end only if the tail is drawn first.
        canvas.Inked("M-15,0 C-23,-4 -17,-26 -9,-34 H9 C17,-26 23,-4 15,0 Z", fur, Line, shade: "M4,-36 H24 V2 H0 Z");
        canvas.Inked(
            "M-15,-40 L-14,-58 L-6,-53 H6 L14,-58 L15,-40 C14,-28 -14,-28 -15,-40 Z",
            fur,
            Line,
            shade: "M3,-60 H20 V-22 H2 Q9,-34 3,-60 Z",
            light: "M-12,-54 L-8,-50 L-12,-42 Z"
        );
        // One stroke marks both the back and the head, so it has to follow both shapes.
        canvas.Stroke("M-5,-18 H5 M-6,-12 H6 M-4,-48 V-42 M0,-49 V-41 M4,-48 V-42", Stripes(fur), 2.6);
    }

    public static void CatTailFromBehind(this Canvas canvas, string fur = Ginger) =>
        canvas.Outlined("M12,-2 C30,4 40,-8 32,-18", fur, 6, 3.5);

    public static void SleepingCat(this Canvas canvas, string fur = Ginger)
    {
        canvas.Inked(
            "M-32,0 C-42,-22 -14,-34 8,-30 C34,-28 40,-10 32,0 Z",
            fur,
            Line,
            shade: "M-34,0 H40 V-12 C20,-4 -10,-4 -34,-10 Z",
            light: "M-26,-18 C-18,-28 0,-28 8,-26 C-4,-24 -16,-20 -22,-14 Z"
        );
        canvas.Stroke("M4,-28 L2,-20 M12,-27 L10,-18 M20,-25 L17,-17", Stripes(fur), 2.6);
        canvas.Inked(
            "M-38,-8 L-40,-26 L-32,-21 H-24 L-16,-26 L-16,-8 C-18,2 -36,2 -38,-8 Z",
            fur,
            Line,
            shade: "M-24,-22 H-12 V4 H-28 Q-20,-8 -24,-22 Z"
        );
        canvas.Stroke("M-34,-11 q3,3 5,0 M-25,-11 q3,3 5,0 M-28,-7 h2", Ink, 2.6);
        // Drawn last, unlike the sitting cat's tail, because it curls round in front of the body.
        canvas.Outlined("M30,-4 C22,4 0,2 -8,-1", fur, 5.5, 3.25);
    }

    static Color Stripes(string fur) => Mix(fur, "#8A3A3E", .6);
}
