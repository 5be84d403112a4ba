using Textures.PropIcon;

namespace PvE.Figures;

/// The snail with a clock on its back gives the player more time.
static partial class Snail
{
    [PuppetPicture("snail/snail")]
    static void Whole(Canvas canvas) => Tricks.Snail(canvas);
}
