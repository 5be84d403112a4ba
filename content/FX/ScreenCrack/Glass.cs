/*
 * Draws broken glass: three cracked patterns with a hole in the middle, and two loose shards.
 * Cracked collects its lines in one list, lays reflecting pieces on the canvas, and only then lets
 * Broken paint the merged lines and the hole over them. Its chance comes from one seeded source,
 * so the order of the draws decides the picture.
 */
namespace FX.ScreenCrack;

/// The player's own glasses break.
static class Glass
{
    const string Edge = "#F4FDFF";

    [Sprite("crack1", 480, 480, 8, 5)]
    [Sprite("crack2", 480, 480, 7, 12)]
    [Sprite("crack3", 480, 480, 9, 21)]
    static void Cracked(Canvas canvas, int count, int chance)
    {
        var fall = new Chance(chance);
        var cracks = new Corner[count][];
        var lines = new List<Shape>();
        for (var i = 0; i < count; i++)
        {
            // With nine cracks the step is 40 degrees, so 13 either way still leaves neighbours 14
            // apart and in order.
            var turn = i * 360.0 / count + fall.Between(-13, 13);
            cracks[i] = Cracks.Crack(fall, Corner.Around(0, 0, 10, turn), turn, fall.Between(140, 210));
            lines.Add(Tapering(fall.Between(6, 10), cracks[i]));
            foreach (var from in cracks[i][1..^1])
                if (fall.Says(.5))
                    lines.Add(Tapering(3.6, Cracks.Crack(fall, from, turn + fall.Of(-42, 42), fall.Between(40, 84))));
        }
        // This needs all cracks, as the last is paired with the first, and must precede the
        // merging because Splinters adds lines. It reads left[2], so a crack needs at least three
        // corners.
        for (var i = 0; i < count; i++)
            Splinters(cracks[i], cracks[(i + 1) % count]);
        Broken(canvas, Merged([.. lines]), Cracks.Chipped(fall, 28, 9));

        // Some pieces of glass between two cracks reflect the sky
        void Splinters(Corner[] left, Corner[] right)
        {
            if (fall.Says(.7))
                canvas.Fill(Corners(left[0], left[1], right[1], right[0]), White, .34);
            if (fall.Says(.7))
                canvas.Fill(Corners(left[1], left[2], right[2], right[1]), "#BFF6FF", .24);
            if (fall.Says(.4))
                lines.Add(Tapering(4, left[2], right[2]));
        }
    }

    static void Broken(Canvas canvas, Shape cracks, Shape hole)
    {
        canvas.Fill(cracks.At(4, 5), Ink, .6);
        canvas.Fill(cracks, Edge);
        canvas.Stroke(cracks, Edge, 1.4);
        canvas.Fill(hole, Ink);
        canvas.Stroke(hole, Edge, 5);
        canvas.Fill(hole.Scaled(.5).At(-3, -3), "#4B3A78");
    }

    [Thing("shard1", 60, 60)]
    static void SmallShard(Canvas canvas) => Shard(canvas, Corners((-34, -40), (40, -16), (-6, 46)));

    [Thing("shard2", 60, 60)]
    static void LargeShard(Canvas canvas) => Shard(canvas, Corners((-44, 10), (6, -44), (40, 24), (-10, 36)));

    /// <summary>
    /// The streak's lower end at 10, 40 lies beyond the small shard, so it's given as `inside` to
    /// end at the edge.
    /// </summary>
    static void Shard(Canvas canvas, Polygon shard) =>
        canvas.Glossy(shard.Soft(2), "#DFF6FF", 6, shadow: 8, light: .6, inside: () => canvas.Stroke("M-30,-40 L10,40", White, 12, .9));
}
