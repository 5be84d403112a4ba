/*
 * Builds the revolver from layers over an ink silhouette, so that whatever the later shapes leave
 * free looks like an outline. Steel, grip and drum follow in this order, and all line widths are
 * multiples of `line`.
 */
namespace Drawing.Motifs;

/// The town's sign: a revolver that points to the left. It's 225 wide, and 0, 0 is in the middle of its drum.
public static class Revolvers
{
    /// The whole revolver, without holes.
    public static readonly Shape Outline =
        "M-124,-24 H-30 L-24,-32 H34 L44,-28 L50,-46 L64,-42 L57,-20 C66,-8 70,4 74,16 L98,76 Q101,88 88,90 H64 Q55,90 52,81 "
        + "L36,30 H32 Q30,52 12,52 T-8,30 L-10,20 H-28 L-30,12 H-96 V1 H-124 Z";

    /// <summary>
    /// Follows Outline up to the hammer, then closes along the seam from 71,10 to 38,26, where the
    /// grip begins. Shared points have to change in both.
    /// </summary>
    static readonly Shape s_barrelAndHammer =
        "M-124,-24 H-30 L-24,-32 H34 L44,-28 L50,-46 L64,-42 L57,-20 C64,-10 68,0 71,10 L38,26 H36 Q34,52 12,52 T-8,30 L-10,20 "
        + "H-28 L-30,12 H-96 V1 H-124 Z";

    static readonly Shape s_insideOfTriggerGuard = "M-1,26 Q-1,44 12,44 T27,26 Z";

    public static void Revolver(this Canvas canvas, Color steel, Color wood, double line = 4.5)
    {
        canvas.Stroke(Outline, Ink, line * 2);
        canvas.Fill(Outline, Ink);
        // Stays visible through the hole that Except cuts into the steel, so it has to be painted
        // before it.
        canvas.Fill("M14,24 Q26,26 26,34 Q24,46 12,46 T-2,32 V24 Z", Night);
        canvas.Fill(s_barrelAndHammer.Except(s_insideOfTriggerGuard), Fade(-60, -32, 0, 40, Lit(steel, .4), Dim(steel)));
        Shape grip = "M71,10 L98,76 Q101,88 88,90 H64 Q55,90 52,81 L38,26 Z";
        canvas.Inked(grip, Fade(40, 20, 96, 90, Lit(wood, .25), Dim(wood, .45)), line * .7);
        canvas.Stroke("M-118,-19 H-34", Light, line, .7);
        var drum = Box(-28, -27, 32, 15).Soft(7);
        canvas.Inked(drum, Down(-27, 15, Lit(steel, .55), Dim(steel, .3)), line * .8);
        canvas.Stroke("M-20,-14 H20 M-20,0 H20", Ink, line * 1.2, .65);
        canvas.Stroke("M-30,-13 H-94", Ink, line * .5, .5);
        canvas.Stroke("M12,26 Q16,34 12,42", Ink, line);
        canvas.Inked(Circle(70, 50, 5), "#FFD36B", line * .5);
    }
}
