/*
 * Draws a wing, two paper planes and a firecracker from fixed outlines. Both planes come from
 * Plane, which paints the underside first and then the two wings over it. A caller gives it the
 * line, the colour of the underside and an action that paints on the underside; SharkPlane uses
 * this for teeth and adds the eye afterwards, on top of the left wing.
 */
namespace Drawing.Motifs;

/// Things that fly.
public static class Flying
{
    /// <summary>
    /// The underside and both wings start here, so they meet in one tip. The teeth and the eye have
    /// their own coordinates and don't follow if it moves.
    /// </summary>
    static readonly Corner s_nose = (108, -84);

    /// A wing of three feathers that point to the upper left. Its joint is at 0, 0.
    public static void Wing(this Canvas canvas)
    {
        canvas.Glossy(
            "M6,8 C-30,12 -60,4 -74,-14 C-66,-16 -60,-18 -54,-22 C-76,-26 -92,-40 -98,-58 C-86,-56 -78,-56 -68,-58 "
                + "C-84,-68 -94,-82 -96,-98 C-50,-92 2,-70 16,-22 Z",
            "#FFF6E4",
            shadow: 8
        );
        // Both lines begin at the notches of the outline, -54,-22 and -68,-58, and carry the gaps
        // between the feathers inwards.
        canvas.Stroke("M-54,-22 C-40,-22 -28,-24 -18,-30 M-68,-58 C-52,-56 -38,-56 -28,-60", Ink, 6);
    }

    /// A paper plane with its nose at the upper right, 220 wide.
    public static void PaperPlane(this Canvas canvas) => Plane(canvas, 9, "#8B7CC4", () => { });

    /// A paper plane that looks like a shark.
    public static void SharkPlane(this Canvas canvas)
    {
        Plane(canvas, 7, "#9C2F58", () => canvas.Fill(Teeth, White));
        var eye = Oval(12, -32, 14, 10).Turned(-28, 12, -32);
        canvas.Inked(eye, White, 5);
        canvas.Fill(Circle(17, -34, 5), Ink);
        canvas.Stroke(Line((-6, -42), (30, -46)), Ink, 8);
    }

    /// <summary>
    /// One row follows the lower edge of each wing. The bases lie slightly beyond that edge, where
    /// the wings cover them, so only the points show.
    /// </summary>
    const string Teeth =
        "M64,-49 L47,-36 L62,-34 Z M44,-34 L27,-20 L46,-14 Z M24,-18 L7,-4 L29,6 Z M4,-2 L-13,11 L13,26 Z "
        + "M79,-42 L67,-26 L65,-40 Z M65,-24 L54,-8 L47,-25 Z M52,-5 L41,11 L30,-9 Z M39,13 L27,29 L13,7 Z";

    static void Plane(Canvas canvas, double line, string underside, Action mouth)
    {
        canvas.Glossy(Corners(s_nose, (-24, 20), (-34, 94), (20, 40)).Soft(3), underside, line, 0, 0, mouth);
        // The red band repeats the wing's two rear corners, so these have to change in both
        // places.
        canvas.Glossy(
            Corners(s_nose, (-112, -22), (-22, 24)).Soft(5),
            "#FFF3E0",
            line,
            shadow: 0,
            inside: () => canvas.Fill(Corners((-112, -22), (-62, -36), (4, 6), (-22, 24)), Red)
        );
        canvas.Glossy(
            Corners(s_nose, (12, 40), (62, 90)).Soft(5),
            "#DFCEDC",
            line,
            shadow: 0,
            light: .3,
            inside: () => canvas.Fill(Corners((12, 40), (62, 90), (72, 54), (34, 20)), "#C23C58")
        );
    }

    /// A firecracker that stands upright, 170 high, with paper fins.
    public static void Firecracker(this Canvas canvas, double line = 7)
    {
        // The fins begin at 30 from the middle and the body reaches 37, so it hides their inner
        // ends and has to come later.
        foreach (var fin in Both(Corners((30, 2), (78, 46), (70, 66), (30, 56)).Soft(5)))
            canvas.Glossy(fin, Gold, line, 5);
        canvas.Can(Box(-37, -66, 37, 68).Soft(12), "#F04A3C", line);
        canvas.Can(Box(-41, 46, 41, 70).Soft(8), Gold, line);
        canvas.Can("M-41,-52 C-34,-84 -14,-100 0,-108 C14,-100 34,-84 41,-52 Z", Gold, line);
    }
}
