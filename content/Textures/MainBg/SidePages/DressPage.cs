/*
 * Paints the side page MainBg/TY_Dress, 750 by 1334. SidePageAttribute fills the wall and lights
 * it before Draw and adds a shadow after it, so Draw adds only the cloth, the seam and the faint
 * pattern of clothes.
 */
namespace Textures.MainBg;

/// The wall behind the wardrobe: woven cloth with a seam.
static class DressPage
{
    const string Thread = "#FFF1DD";

    [SidePage("Dress", "#EE9A9C", "#7A3F86")]
    static void Draw(Canvas canvas)
    {
        // Each thread drifts 500 to the left on its way down. That is why there are 28: the last
        // one starts at 1282, far off the page, and ends at 782, just past the right edge.
        var threads = Enumerable.Range(0, 28).Select(i => Line((40 + i * 46, 0), (i * 46 - 460, 1334)));
        canvas.Stroke(Together(threads), "#FFF0E0", 9, .07);
        // Mirroring about 375, the middle of the page, gives the crossing threads.
        canvas.Stroke(Together(threads.Select(thread => thread.Mirrored(375))), Shade, 9, .07);
        const string Seam = "M44,0 V1334 M58,0 V1334";
        canvas.Stroke(Seam, Thread, 4, .34, dash: (20, 7));
        canvas.Pattern(130, (172, 150), .2, Shirt, Hanger, Button, Hat);
    }

    static void Shirt(Canvas canvas) =>
        canvas.Stroke("M-30,-34 L-10,-42 Q0,-32 10,-42 L30,-34 L48,-8 L32,2 L28,-8 V42 H-28 V-8 L-32,2 L-48,-8 Z", Thread, 6);

    static void Hanger(Canvas canvas) =>
        canvas.Stroke("M0,-12 V-22 Q12,-26 8,-36 Q0,-44 -8,-34 M0,-12 L46,18 Q50,26 40,26 H-40 Q-50,26 -46,18 Z", Thread, 6);

    static void Button(Canvas canvas)
    {
        Shape[] holes = [Circle(-7, -7, 4.4), Circle(7, -7, 4.4), Circle(-7, 7, 4.4), Circle(7, 7, 4.4)];
        // The holes are cut out of the disc, so the wall shows through them.
        canvas.Fill(Circle(0, 0, 24).Except(Together(holes)), Thread);
    }

    static void Hat(Canvas canvas) => canvas.Stroke("M-36,10 Q-34,-36 0,-36 T36,10 Z M-50,12 Q0,28 50,12", Thread, 6);
}
