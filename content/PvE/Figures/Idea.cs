/*
 * Paints the wings and the two faces of the bulb for the puppet. Both faces start with Blind and
 * add their eyes afterwards, because the bulb would cover them.
 */
using Textures.PropIcon;

namespace PvE.Figures;

/// The light bulb that comes close and blinds the player.
static partial class Idea
{
    [PuppetPicture("idea/wing_l", true)]
    [PuppetPicture("idea/wing_r", false)]
    static void Wing(Canvas canvas, bool left)
    {
        // One drawing serves both wings, mirrored for the right.
        using (canvas.At(0, 0, scale: .9, mirrored: !left))
            canvas.Wing();
    }

    [PuppetPicture("idea/bulb")]
    static void Bulb(Canvas canvas)
    {
        Blind(canvas);
        using (canvas.At(0, -14))
            canvas.Eyes(26, 20, (0, 4), anger: .25);
    }

    [PuppetPicture("idea/bulb_hit")]
    static void HurtBulb(Canvas canvas)
    {
        Blind(canvas);
        using (canvas.At(0, -14))
            canvas.CrossedEyes(26, 10, line: 8);
    }

    /// The bulb without eyes.
    static void Blind(Canvas canvas)
    {
        Bombs.FlashBulb(canvas);
        canvas.Stroke(Curve((-16, 16), (0, 24), (16, 16)), Ink, 6);
    }
}
