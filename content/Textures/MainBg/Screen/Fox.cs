/*
 * Paints a poster from back to front: sky, rays and fireworks in the sheet's coordinates, then the
 * figure in a smaller frame of its own. Inside that frame x = 0 is the middle, so `Both` and
 * `Symmetric` can build both halves from one. The cape and the ears come before the mask, which
 * covers their inner edges, and the markings and bells lie over the mask.
 */
namespace Textures.MainBg;

/// Somebody in a fox mask, between fireworks.
static class Fox
{
    [Poster(2)]
    static void Draw(Canvas canvas)
    {
        canvas.Fill(Poster.Sheet, Down(0, 455, "#2B2A6E", "#7A3A86", "#E4574F"));
        // Fourteen rays go round once: 14 * 25.7 = 359.8. The width is about half of the distance,
        // so rays and gaps look equal.
        canvas.Fill(Rays(165, 210, 640, width: 12.9, apart: 25.7, from: 19), "#FFB06A", .13);
        Firework(canvas, 62, 74, 40, "#FFD36B");
        Firework(canvas, 274, 60, 34, "#6FF0E0");
        Firework(canvas, 286, 168, 22, "#FF9AB0");
        // The whole mask is in the upper part, because the avatar's head covers the lower one.
        using var place = canvas.At(165, 6, scale: .78);
        Cape(canvas);
        Ears(canvas);
        Mask(canvas);
        Markings(canvas);
        foreach (var side in new[] { -113, 113 })
            using (canvas.At(side, 214))
                Bell(canvas);
    }

    static void Firework(Canvas canvas, double x, double y, double radius, string color)
    {
        // Both rings have the same count and start, so `Zip` joins corners that lie in the same
        // direction. With a radius of 40, each ray runs from 14 to 40.
        Polygon outer = Ring(x, y, radius, 10, start: 18),
            inner = Ring(x, y, radius * .35, 10, start: 18);
        var rays = outer.All.Zip(inner.All, (from, to) => Line(from, to));
        canvas.Stroke(Together(rays), color, 4);
        canvas.Fill(Circle(x, y, 4), "#FFF3C8");
    }

    static void Cape(Canvas canvas)
    {
        // The cape has to reach below the sheet. Its end at 600 becomes 6 + 600 * .78 = 474, and
        // the sheet ends at 455.
        canvas.Inked(
            "M-165,600 Q-149,342 -61,330 L0,350 L61,330 Q149,342 165,600 Z",
            Fade(-105, 330, 105, 455, "#FFA04A", "#C8503A"),
            6,
            shade: "M25,330 H165 V600 H-15 Q35,420 25,330 Z"
        );
        canvas.Inked("M-69,330 L0,436 L69,330 L41,324 L0,384 L-41,324 Z", "#5A2F7E", 5);
        canvas.Inked("M-37,330 L0,384 L37,330 L0,346 Z", "#FFF1DD", 4);
        Corner[] waves = [(-117, 410), (-89, 440), (-133, 448), (81, 408), (57, 440), (105, 446)];
        // The cast is needed, because `At` belongs to the shape and not to the string.
        foreach (var (x, y) in waves)
            canvas.Stroke(((Shape)"M0,0 q8,-10 16,0 t16,0").At(x, y), "#FFE3C0", 3.5, .7);
    }

    static void Ears(Canvas canvas)
    {
        // The shade is not mirrored with the ear. It lies at x = 96 to 112 and so falls only on
        // the right one.
        foreach (var ear in Both("M100,166 L112,66 Q104,62 96,74 L30,150 Z"))
            canvas.Inked(ear, "#F28A3A", 6, shade: "M112,60 H96 V170 H104 Z");
        foreach (var inside in Both("M90,152 L98,92 L54,146 Z"))
            canvas.Inked(inside, "#7A2F5E", 3.5);
    }

    static void Mask(Canvas canvas)
    {
        // `Symmetric` takes the right half, which starts and ends on the middle line, x = 0. The
        // chin at 340 lands at 6 + 340 * .78, about 271, on the sheet.
        canvas.Inked(
            Symmetric("M0,132 C55,120 99,146 109,176 C111,232 73,268 45,294 C25,316 13,338 0,340"),
            Fade(-85, 130, 85, 330, "#FFB25C", "#E0603A"),
            6.5,
            shade: "M31,120 H125 V345 H-15 Q61,250 31,120 Z",
            light: "M-93,172 Q-73,142 -35,140 Q-65,156 -81,196 Z"
        );
        // The last two curves repeat the mask's own edge from (109, 184) down to the chin, so a
        // new outline for the mask needs a new one here.
        var muzzle = Symmetric("M0,300 C13,300 17,262 31,240 C53,228 95,214 109,184 C113,236 73,268 45,294 C25,316 13,338 0,340");
        canvas.Inked(muzzle, "#FFF6E2", 4, shade: "M31,240 L109,184 H125 V345 H0 Q25,290 31,240 Z", dark: .22);
        canvas.Fill("M-15,306 Q0,296 15,306 Q11,324 0,326 Q-11,324 -15,306 Z", Ink);
    }

    /// The laughing eyes, and what is painted on the mask.
    static void Markings(Canvas canvas)
    {
        foreach (var eye in Both("M30,210 Q58,178 88,196"))
            canvas.Stroke(eye, Ink, 9);
        foreach (var stripes in Both("M46,254 Q72,250 90,234 M40,268 Q64,266 80,252"))
            canvas.Stroke(stripes, Red, 5.5);
        canvas.Inked("M0,146 L11,168 L0,190 L-11,168 Z", Red, 3.5);
    }

    static void Bell(Canvas canvas)
    {
        // The cord ends at 18, inside the bell, whose top is at 15, and the bell covers that end.
        canvas.Stroke("M0,-24 V18", Red, 5);
        canvas.Inked(Circle(0, 26, 11), "#FFD36B", 4.5);
        canvas.Stroke("M-7,28 H7 M0,29 v5", Ink, 3);
    }
}
