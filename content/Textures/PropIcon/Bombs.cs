/*
 * Paints the icons of four bombs, each in a method marked with its icon's number. The methods work
 * from back to front round 0, 0, and share the fuse's colour and helpers such as Glossy, Cord and
 * Spark. Small parts are drawn upright in a turned place, while the spark is placed outside it.
 */
namespace Textures.PropIcon;

/// Bombs that one throws at the opponent.
public static class Bombs
{
    const string Fuse = "#F7D9A8";

    [GearIcon(1100001)]
    public static void Baseball(Canvas canvas)
    {
        // The cap comes before the ball, which hides its lower part. The turn of 38 is clockwise
        // and points the cap away from the ball's middle.
        using (canvas.At(42, -60, turn: 38))
        {
            canvas.Cord(Curve((0, -22), (2, -44), (20, -52), (32, -40)), Fuse, 12);
            canvas.Glossy(Box(-26, -26, 26, 20).Soft(8), Tin, shadow: 8);
        }
        // The seams run past the rim: the first one starts about 105 from the ball's middle, and
        // the radius is 92. So they are passed as its inside and not drawn over it.
        canvas.Glossy(Circle(-12, 22, 92), Soft("#FFF6E4", "#F6D3B4"), shadow: 20, inside: Seams);
        canvas.Stroke(Curve((-84, 6), (-76, -20), (-60, -38)), White, 10, .95);
        // The fuse's end at 32, -40 comes to about 92, -72 once it is turned and moved. The spark
        // is set there by hand, so it has to be changed along with the fuse.
        using (canvas.At(96, -74))
            canvas.Spark(36);

        void Seams()
        {
            Seam(canvas, -120, -12, from: 46, to: 154, lean: 7);
            Seam(canvas, 94, 64, from: 226, to: 340, lean: -7);
        }
    }

    /// A seam along a part of a circle. `lean` is how far the ends of its stitches lie beside their middle.
    static void Seam(Canvas canvas, double x, double y, double from, double to, double lean)
    {
        const string Thread = "#E5483C";
        canvas.Stroke(Arc(x, y, 88, from, to), Thread, 6);
        for (var stitch = 0; stitch < 7; stitch++)
            using (canvas.At(x, y, from + 10 + (to - from - 20) * stitch / 6))
                canvas.Stroke(Line((lean, -74), (0, -88), (lean, -102)), Thread, 6);
    }

    /// A light bulb with a pin like that of a grenade.
    [GearIcon(1100003)]
    public static void FlashBulb(Canvas canvas)
    {
        // Five rays, at -94, -46, 2, 50 and 98 degrees, leave the side of the socket free.
        for (var ray = -2; ray <= 2; ray++)
            using (canvas.At(0, -10, ray * 48 + 2))
                canvas.Cord(Line((0, -93), (0, -104)), Gold, 16, bright: 0);
        // This lasts to the end of the method, so everything but the rays is tilted.
        using var tilted = canvas.At(0, -8, turn: 12);
        canvas.Cord(Circle(50, 96, 17), Silver, 7);
        canvas.Can(Box(-33, 56, 33, 118).Soft(10), Tin, shadow: 9);
        canvas.Stroke("M-31,78 L31,83 M-31,97 L31,102", Ink, 6);
        // The glass ends at 66 and the socket starts at 56, so the glass is drawn later to cover
        // its upper edge.
        canvas.Glossy(
            "M-33,66 C-33,42 -74,36 -74,-8 C-74,-48 -42,-74 0,-74 C42,-74 74,-48 74,-8 C74,36 33,42 33,66 Z",
            Soft("#FFE070", "#FFB648"),
            shadow: 15
        );
        canvas.Halo(0, -4, 60, White, 1);
        canvas.Fill(Star(0, -4, 46, 15, count: 4, start: 90).Soft(2), "#FFFDF0");
        canvas.Stroke(Curve((-54, -8), (-46, -36), (-24, -52)), White, 9, .95);
    }

    /// A bomb that bites into a broken heart.
    [GearIcon(1100041)]
    public static void Heartbreaker(Canvas canvas)
    {
        using (canvas.At(50, -74, turn: 34))
        {
            canvas.Cord(Curve((0, -10), (0, -32), (18, -42), (32, -32)), Fuse, 14);
            canvas.Glossy(Box(-27, -20, 27, 24).Soft(8), Amber, shadow: 8);
        }
        canvas.Glossy(Circle(-6, 16, 100), Soft("#8079CC", "#5A50A8"), shadow: 20);
        const string Mouth = "M-84,14 C-50,2 40,2 74,14 C72,70 36,96 -6,96 C-48,96 -82,70 -84,14 Z";
        // The bases of the teeth lie outside the mouth, the upper ones at y 2 against a lip at 5
        // or lower. Drawn as its inside, they seem to grow from its edge.
        canvas.Flat(Mouth, "#7A2450", inside: () => canvas.Fill(Teeth, Paper));
        using (canvas.At(-5, 46, turn: -8))
        {
            canvas.Glossy(Heart(0, 0, 42), "#FF6A58", shadow: 7);
            canvas.Stroke(Line((4, -26), (-6, -12), (8, 0), (-4, 14)), Ink, 6);
        }
        using (canvas.At(-6, -24))
            canvas.Eyes(32, 19, look: (2, 5), anger: .35);
        using (canvas.At(102, -86))
            canvas.Spark(36);
    }

    /// Four above, two below.
    const string Teeth =
        "M-81,2 h30 L-66,30 Z M-51,2 h30 L-36,30 Z M11,2 h30 L26,30 Z M41,2 h30 L56,30 Z M-67,92 h30 L-52,60 Z M27,92 h30 L42,60 Z";

    /// A spinning top with a fuse.
    [GearIcon(1100042)]
    public static void SpinningTop(Canvas canvas)
    {
        using (canvas.At(-2, 14, turn: 14, scale: 1.06))
            canvas.SpinningTop();
        using (canvas.At(20, -84))
            canvas.Spark(38);
    }
}
