/*
 * Draws the pictures from which the moth's puppet is put together: wings, body, bomb and blast.
 * Each method draws around 0, 0, the point by which the puppet places the part, and y grows
 * downwards here. One method can serve several pictures through the arguments in its attributes.
 */
namespace PvE.Figures;

/// The moth that comes close with a bomb.
static partial class Moth
{
    const string Fur = "#8F6FB0",
        Eye = "#FFF6C8";

    [PuppetPicture("moth/wing_l", true)]
    [PuppetPicture("moth/wing_r", false)]
    static void Wing(Canvas canvas, bool left)
    {
        // Only the left wing is drawn. The right one is its mirror image, and the mirroring lasts
        // until the method ends, so the spots follow it.
        using var side = canvas.At(0, 0, mirrored: !left);
        canvas.Glossy(
            "M10,10 C-20,-70 -90,-110 -128,-84 C-140,-40 -110,-6 -70,4 C-100,20 -96,60 -66,70 C-36,74 0,40 10,10 Z",
            "#B99AD8",
            shadow: 12,
            inside: Spots
        );

        void Spots()
        {
            canvas.Fill(Oval(-86, -50, 24, 26), Cream);
            canvas.Fill(Oval(-86, -50, 14, 15), Red);
            canvas.Fill(Oval(-58, 40, 15, 14), Gold);
        }
    }

    [PuppetPicture("moth/body")]
    static void Body(Canvas canvas)
    {
        Blind(canvas);
        using (canvas.At(0, -34))
            canvas.Eyes(21, 17, (0, 4), Eye, anger: .3);
    }

    [PuppetPicture("moth/body_hit")]
    static void HurtBody(Canvas canvas)
    {
        // Both bodies start from Blind, so the outline stays in place when a hit swaps one picture
        // for the other.
        Blind(canvas);
        using (canvas.At(0, -33))
            canvas.CrossedEyes(20, 9, Eye);
    }

    /// The body without eyes.
    static void Blind(Canvas canvas)
    {
        // The feelers come first because the head, whose top is at -72, has to cover their roots
        // at -62.
        foreach (var feeler in Both(Curve((14, -62), (30, -96), (56, -104))))
            canvas.Stroke(feeler, Ink, 9);
        foreach (var tip in Both(Circle(56, -104, 9)))
            canvas.Inked(tip, Gold, 5);
        canvas.Glossy(
            Corners((-30, -10, 20), (30, -10, 20), (18, 72, 16), (0, 88, 8), (-18, 72, 16)),
            Fur,
            shadow: 8,
            inside: () => canvas.Stroke("M-40,26 H40 M-40,46 H40 M-40,66 H40", "#5A4684", 9, .8)
        );
        canvas.Glossy(Oval(0, -30, 48, 42), Fur, shadow: 10);
        canvas.Stroke(Curve((-12, -8), (0, -4), (12, -8)), Ink, 5);
    }

    /// The bomb hangs below the body, and its fuse burns.
    [PuppetPicture("moth/bomb", Frames = 2)]
    static void Bomb(Canvas canvas, int frame)
    {
        canvas.Cord(Curve((0, -26), (10, -44), (26, -46)), "#F7D9A8", 4);
        // Each step of the frame adds 6 and 24 to the spark's measures, so the fuse flickers as
        // the pictures alternate.
        using (canvas.At(30, -50))
            canvas.Spark(18 + 6 * frame, 10 + 24 * frame);
        canvas.Glossy(Circle(0, 0, 34), "#3A3474", shadow: 9);
    }

    [PuppetPicture("moth/blast1", 9, 70)]
    [PuppetPicture("moth/blast2", 11, 118)]
    static void Blast(Canvas canvas, int spikes, int length)
    {
        // The spike count is also passed as the chance, so changing 9 or 11 changes both.
        var flames = Burst(length * .55, Spikes(spikes, length, less: .62, start: 0, chance: spikes));
        canvas.Flames(flames, flames.Scaled(.78), flames.Scaled(.5));
    }
}
