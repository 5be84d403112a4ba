namespace Textures.Common;

/// Pictures without light and shadow.
static class Plain
{
    /// An empty picture, for places that get their own one later.
    [Picture("none", 8, 8)]
    static void None(Canvas canvas) { }

    // White stripes, which the game tints

    [Picture("stripe", 32, 40)]
    [Stretch(12, 12, 12, 12)]
    static void Stripe(Canvas canvas) => canvas.Fill(Box(2, 2, 30, 38), White);

    [Picture("stripe_line", 32, 12)]
    static void Line(Canvas canvas) => canvas.Fill(Box(0, 3, 32, 9), White);

    /// The upper eyelid, which closes over the screen when the player dies. Upside down it's the lower one.
    [Picture("eyelid", 450, 380)]
    static void Eyelid(Canvas canvas)
    {
        using var smaller = canvas.At(0, 0, scale: .5);
        canvas.Fill("M0,0 H900 V700 Q450,430 0,700 Z", Ink);
        canvas.Fill("M134,626 Q153,653 152,679 Q163,647 168,612 Z M274,580 Q292,611 291,639 Q303,606 308,572 Z", Ink);
        canvas.Fill("M434,559 Q450,595 450,623 Q462,589 468,559 Z", Ink);
        canvas.Fill("M594,573 Q608,611 609,639 Q621,606 628,580 Z M734,613 Q747,653 748,679 Q761,647 768,626 Z", Ink);
    }
}
