/*
 * Draws the bin, its lid and a banana peel as three separate pictures, so that each can be shown
 * on its own. Every method paints from back to front, and what comes later covers the ends and
 * edges of what came before.
 */
namespace FX.Hide;

/// A dustbin that is large enough for a player.
static class Dustbin
{
    /// Two eyes look out of it.
    [Thing("bin", 200, 230)]
    static void Bin(Canvas canvas)
    {
        // The grooves lean inwards like the sides of the bin, and run from -130 to 140, a little
        // further than its edges at -120 and 130.
        const string Grooves = "M-74,-130 L-62,140 M-25,-130 L-21,140 M25,-130 L21,140 M74,-130 L62,140";
        var bin = Corners((-112, -120), (112, -120), (94, 130, 20), (-94, 130, 20));
        canvas.Glossy(bin, Tin, shadow: 22, inside: () => canvas.Stroke(Grooves, Navy, 17, .4));
        canvas.Glossy(Box(-116, -136, 116, -108).Soft(12), "#ABA7E8", shadow: 7);
        canvas.Glossy(Corners((-62, -60), (62, -60), (58, -6), (-58, -6)).Soft(20), Dusk, shadow: 0, light: .2);
        using (canvas.At(0, -33))
            canvas.Eyes(27, 17, (4, 1), "#FFE88A");
    }

    [Thing("lid", 196, 72)]
    static void Lid(Canvas canvas)
    {
        // The handle comes first, because its ends at -22 lie below the top of the lid, at about
        // -28, and are covered by it.
        canvas.Cord("M-24,-22 A26,20 0 0 1 28,-22", Amber, 11);
        canvas.Glossy("M-118,12 C-112,-42 112,-42 118,12 C76,30 -76,30 -118,12 Z", "#ABA7E8", shadow: 12);
        canvas.Stroke("M-96,2 C-50,-14 50,-14 96,2", White, 6, .6);
    }

    /// A banana peel that falls off the lid.
    [Thing("peel", 60, 60)]
    static void Peel(Canvas canvas)
    {
        foreach (var side in Both("M10,-40 C44,-40 84,-10 88,42 C60,34 34,18 8,-14 Z"))
            canvas.Glossy(side, "#FFF0B0", shadow: 7);
        canvas.Glossy("M-18,-34 C-30,4 -20,44 4,70 C26,40 30,0 18,-34 Z", Gold, shadow: 9);
        var stalk = Corners((-12, -80, 5), (8, -82, 5), (18, -32, 10), (-18, -32, 10));
        canvas.Glossy(stalk, Gold, shadow: 5, inside: () => canvas.Stroke("M-20,-78 H20", "#8A5A4E", 16));
    }
}
