/*
 * Draws the offers that aren't coins or diamonds: boxes, alone or piled up, and a television. The
 * boxes come from `Boxes` and draw themselves; `Put` only moves, turns and scales them. Groups are
 * painted from back to front, so the order of the `Put` calls decides which box covers another.
 */
using Textures.ItemIcon;

namespace Textures.Shop;

/// Boxes, the bag for beginners, and what players get for watching a film.
static class Offers
{
    [Goods("starter")]
    static void StarterBag(Canvas canvas) => Boxes.Backpack.Draw(canvas);

    [Goods("box1")]
    static void Crate(Canvas canvas) => Boxes.Crate.Draw(canvas);

    [Goods("box2")]
    static void Luggage(Canvas canvas)
    {
        // The crate is behind, higher and to the right; the suitcase then overlaps it.
        Put(canvas, Boxes.Crate, 36, -36, turn: 3, size: .74);
        Put(canvas, Boxes.Suitcase, -32, 46, turn: -3, size: .7);
    }

    /// Many boxes on a barrow.
    [Goods("box3")]
    internal static void Barrow(Canvas canvas)
    {
        // The upper two boxes come first, then the lower two, and finally the barrow in front of
        // their bottoms.
        Put(canvas, Boxes.Lantern, 48, -54, turn: 6, size: .42);
        Put(canvas, Boxes.Crate, -44, -50, turn: -5, size: .46);
        Put(canvas, Boxes.Suitcase, -38, 32, turn: 0, size: .5);
        Put(canvas, Boxes.Chest, 48, 24, turn: 0, size: .56);
        Shape barrow = "M-112,82 H96 L122,58 L128,68 L104,98 H-112 Q-118,98 -118,90 Q-118,82 -112,82 Z";
        canvas.Body(barrow, Across("#F2B878", Wood, "#A8603F"), 7, shadow: (0, 1.5), light: 0);
        foreach (var x in new[] { -66, 58 })
        {
            canvas.Flat(Circle(x, 102, 18), "#4A4590", 7);
            canvas.Flat(Circle(x, 102, 7), Brass, 5);
        }
    }

    static void Put(Canvas canvas, SurpriseBox box, double x, double y, double turn, double size)
    {
        // The placement lasts until the method returns, so it applies to this box and not to the
        // next one.
        using var place = canvas.At(x, y, turn, size);
        box.Draw(canvas);
    }

    /// A television with an aerial.
    [Goods("video")]
    static void Television(Canvas canvas)
    {
        canvas.Outlined("M-10,-62 L-52,-114 M10,-62 L56,-118", Silver, 5, 4.5);
        foreach (var (x, y) in new[] { (-54, -114), (57, -116) })
            canvas.Flat(Circle(x, y, 8), Red, 5);
        foreach (var leg in Both("M62,90 L76,114"))
            canvas.Outlined(leg, Wood, 7, 6.5);
        canvas.Body(Box(-116, -70, 116, 96).Soft(31), Across("#FFB37A", "#F0704E", "#B8384E"));

        Shape screen =
            "M-82,-50 C-40,-56 20,-56 52,-50 Q64,-48 66,-36 C70,0 70,30 66,62 Q64,74 52,76 C20,82 -40,82 -82,76 Q-94,74 -96,62 "
            + "C-100,30 -100,0 -96,-36 Q-94,-48 -82,-50 Z";
        // The sky, the reflection and the outline use the same `screen`. The outline is last, to
        // cover the edges of the other two.
        canvas.Evening(screen, -15, 14, 84);
        canvas.Fill("M-100,-60 H-30 L-84,90 H-100 Z", White, .14, inside: screen);
        canvas.Stroke(screen, Ink, 8);
        // The sign for "play"
        canvas.Body(Corners((-42, -28), (28, 13), (-42, 54)).Soft(12), "#FFFAF0", shadow: 2.5, light: 0, dark: .25);

        // Knobs and loudspeaker
        foreach (var (y, color) in new[] { (-32, Amber), (0, Mint) })
        {
            canvas.Part(Circle(90, y, 11), color, shadow: 0, light: 0);
            // The mark runs from the centre of the knob upwards, 6 of its radius of 11.
            canvas.Stroke(Line((90, y - 6), (90, y)), Ink, 3.5);
        }
        canvas.Stroke("M82,30 H98 M82,44 H98 M82,58 H98", Ink, 5);
    }
}
