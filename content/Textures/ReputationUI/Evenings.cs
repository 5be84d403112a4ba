/*
 * Paints four backgrounds of a town in the evening. `Framed` clips to a frame and calls the
 * picture's lambda, which paints from far to near: sky, clouds and then `Town` with its two rows
 * of houses and its cables of bulbs. The height is written in the attribute and again in the
 * calls, and these have to agree. One `Chance` goes through `Town` into `Row`, so the order and
 * number of its draws shape everything that follows.
 */
using static Textures.Common.Parts;

namespace Textures.ReputationUI;

/// The town at dusk, in a frame. The season's pages have it as their background.
static class Evenings
{
    /// <summary>
    /// Shared by the attributes, the frame, the sky and the rows of houses, so that they keep the
    /// same width.
    /// </summary>
    const int Width = 674;

    /// Behind the player's badge, from which light shines.
    [Picture("dusk", Width, 344)]
    static void BehindBadge(Canvas canvas) => Framed(canvas, 344, () =>
        {
            Sunset(canvas, 344, sun: 160);
            Clouds(canvas, 344);
            // The light has faded to nothing at 290, while the rays are 330 long, so their ends
            // can't be seen. The town comes later and stands in front of them.
            var light = Outwards(148, 134, 290, (0, "#FFE9A8", .85), (.5, "#FFC861", .32), (1, "#FFC861", 0));
            canvas.Fill(Signs.LightRays(148, 134, 330), light);
            Town(canvas, 344, new Chance(4));
        });

    /// <summary>
    /// Uses the same steps as the picture behind the badge, without the rays. The clouds' heights
    /// are fractions of the picture's height, so they spread out over the 1040.
    /// </summary>
    [Picture("dusk_high", Width, 1040)]
    static void BehindLadder(Canvas canvas) => Framed(canvas, 1040, () =>
        {
            Sunset(canvas, 1040, sun: 480);
            Clouds(canvas, 1040);
            Town(canvas, 1040, new Chance(9));
        });

    // Behind the tasks. The upper part is empty, because a text lies there.

    [Picture("today", Width, 460)]
    static void Today(Canvas canvas) => Framed(canvas, 460, () =>
        {
            Sunset(canvas, 460, sun: 520);
            LowClouds(canvas, 460);
            Town(canvas, 460, new Chance(6), sag: 10);
        });

    /// <summary>
    /// The stars lie between y 34 and 306, above the roofs: the ground is at 451, and the highest
    /// gable reaches 451 - 92 - 33.6, about 325. They draw from the same `chance` as the town, so
    /// another number of stars also gives other houses.
    /// </summary>
    [Picture("late", Width, 460)]
    static void Late(Canvas canvas) => Framed(canvas, 460, () =>
        {
            var chance = new Chance(11);
            canvas.Fill(Box(0, 0, Width, 460), Down(0, 460, (0, "#232C6C"), (.4, "#3F3C8C"), (.75, "#7A58A8"), (1, "#C9729A")));
            for (var star = 0; star < 26; star++)
                canvas.Fill(Circle(chance.Whole(14, Width - 14), chance.Whole(34, 306), chance.Of(1.6, 2.2, 3)), "#FFF3D6", .7);
            LowClouds(canvas, 460);
            Town(canvas, 460, chance, sag: 10);
        });

    /// <summary>
    /// The clip ends before the lines are drawn, so the ink keeps its full width and covers the
    /// clipped edge. The ink reaches 3.5 inwards, and the light line, 2 wide and 5 inside, starts
    /// just beyond it. The 9 left free below make room for the shadow, which is 4 lower.
    /// </summary>
    static void Framed(Canvas canvas, double height, Action draw)
    {
        var frame = CutBox(5, 5, Width - 5, height - 9).Soft(12);
        canvas.Fill(frame.At(0, 4), Ink, .4);
        using (canvas.Inside(frame))
            draw();
        canvas.Stroke(frame, Ink, 7);
        canvas.Stroke(frame.Inset(5).Soft(8), Light, 2, .35);
    }

    /// `sun` is the place behind the roofs where the sun has set.
    static void Sunset(Canvas canvas, double height, double sun)
    {
        var sky = Box(0, 0, Width, height);
        canvas.Fill(sky, Down(0, height, (0, "#2B3A80"), (.34, "#6B5BB0"), (.64, "#C96C9C"), (.82, "#F09382"), (1, "#FFC98E")));
        canvas.Fill(sky, Outwards(sun, height - 49, 300, (0, "#FFF3C4", .95), (.3, "#FFD08A", .55), (1, "#FF9A7A", 0)));
    }

    /// <summary>
    /// Adds two high clouds to the low ones. Pictures with text in their upper part call
    /// `LowClouds` alone.
    /// </summary>
    static void Clouds(Canvas canvas, double height)
    {
        Cloud(canvas, 580, height * .2, size: 1.5, opacity: .55);
        Cloud(canvas, 67, height * .34, size: 1.3, opacity: .6);
        LowClouds(canvas, height);
    }

    /// <summary>
    /// In a picture of 460 the clouds' lower edges are at about 212 and 285.
    /// </summary>
    static void LowClouds(Canvas canvas, double height)
    {
        Cloud(canvas, 418, height * .46, size: 1.1, opacity: .7);
        Cloud(canvas, 202, height * .62, size: .9, opacity: .75);
    }

    /// x, y is the middle of the cloud's flat lower edge.
    static void Cloud(Canvas canvas, double x, double y, double size, double opacity)
    {
        using var place = canvas.At(x, y, scale: size);
        Shape cloud =
            "M-36,0 q-14,0 -14,-12 q0,-12 14,-12 q4,-20 24,-20 q16,0 22,13 q6,-5 14,-5 q14,0 16,15 q16,0 16,11 q0,10 -14,10 Z";
        // The gradient goes from -46 to 0 in the cloud's own coordinates, so it's scaled along
        // with it.
        canvas.Fill(cloud, Down(-46, 0, "#FFC2B4", "#A777BC"), opacity);
    }

    /// Two rows of houses, and light bulbs above them. `sag` is how far their cables hang down.
    static void Town(Canvas canvas, double height, Chance chance, double sag = 30)
    {
        var ground = height - 9;
        // The windows of the back row aren't used, but they still draw from `chance`, so leaving
        // them out would change the front row.
        var (houses, _) = Row(chance, ground, widths: (46, 84), heights: (40, 92));
        canvas.Fill(houses, Down(ground - 110, ground, "#B9608C", "#EE9A84"));
        (houses, var windows) = Row(chance, ground, widths: (54, 96), heights: (16, 52));
        canvas.Fill(houses, Down(ground - 70, ground, "#5B3C80", "#7A4A86"));
        canvas.Fill(windows, "#FFDC82");

        // The cables start and end outside the picture, at -24 and 694, and meet at 364, so they
        // seem to go on beyond the frame.
        Bulbs(canvas, Hanging((-24, 24), (364, 12), sag, parts: 10));
        Bulbs(canvas, Hanging((364, 12), (694, 26), sag, parts: 10));
    }

    /// <summary>
    /// The bulbs hang at the odd corners, 7 below the cable. Corner 0 gets none, so there's no bulb
    /// where the second cable begins.
    /// </summary>
    static void Bulbs(Canvas canvas, Corner[] cable)
    {
        canvas.Stroke(Line(cable), Ink, 3);
        foreach (var (x, y) in cable.Where((_, i) => i % 2 == 1))
        {
            canvas.Halo(x, y + 7, 17, "#FFE9A8");
            canvas.Fill(Circle(x, y + 7, 5), "#FFF3D6");
        }
    }

    /// Houses across the picture, and those of their windows that have light. Some houses have a gable, the others a chimney.
    static (Shape Houses, Shape Windows) Row(Chance chance, double ground, (int, int) widths, (int, int) heights)
    {
        List<Shape> houses = [],
            windows = [];
        // The houses stand side by side: each starts where the one before ended. The row starts at
        // -10 and goes on until a house ends at least 10 past the right edge, so there's no gap at
        // the sides.
        for (double left = -10, right; left < Width + 10; left = right)
        {
            var width = chance.Whole(widths.Item1, widths.Item2);
            var top = ground - chance.Whole(heights.Item1, heights.Item2);
            right = left + width;
            houses.Add(Box(left, top, right, ground));
            if (chance.Says(.3))
                houses.Add(Corners((left, top), (left + width / 2.0, top - width * .4), (right, top)));
            else
                houses.Add(Box(right - width * .4, top - 12, right - width * .4 + 9, top));

            // A window is 8 by 11, and the limits keep it off the walls and the ground. A house 52
            // high has two rows, at 14 and 36 below its top. One of 28 or less has none.
            for (var x = left + 10; x < right - 14; x += 17)
            for (var y = top + 14; y < ground - 14; y += 22)
                if (chance.Says(.4))
                    windows.Add(Box(x, y, x + 8, y + 11));
        }
        return (Together(houses), Together(windows));
    }
}
