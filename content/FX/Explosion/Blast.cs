namespace FX.Explosion;

/// A bomb explodes in eight pictures: a bang, a ball of fire, and smoke that spreads and tears.
static class Blast
{
    [Sprite("frame1", 480, 480)]
    static void Ignition(Canvas canvas)
    {
        canvas.Shine(0, 0, 150, Flame, .9, Spark);
        var flames = Burst(26, Spikes(8, 118, less: .5, start: 20, chance: 3));
        canvas.Flames(flames, flames.Scaled(.7), flames.Scaled(.42));
    }

    [Sprite("frame2", 480, 480)]
    static void Bang(Canvas canvas)
    {
        canvas.Shine(0, 0, 208, Flame, .8, Spark);
        var flames = Burst(96, Spikes(14, 204, less: .66, start: 6, chance: 5));
        canvas.Flames(flames, flames.Scaled(.78), flames.Scaled(.56), 9);
    }

    /// Fire comes out of the bang.
    [Sprite("frame3", 480, 480)]
    static void Fireball(Canvas canvas)
    {
        canvas.Shine(0, 0, 208, Flame, .6, Spark);
        var flames = Burst(150, Spikes(14, 206, less: .8, start: 6, chance: 5));
        canvas.Fill(flames, Flame);
        canvas.Stroke(flames, Ember, 8);
        canvas.Puffs(Ball(118, 150), Ember, edge: 6);
        canvas.Puffs(Ball(118, 150), Flame);
        canvas.Puffs(Ball(98, 132), Gold);
        canvas.Puffs(Ball(66, 112), Spark);
    }

    /// The edge of the fire cools to smoke.
    [Sprite("frame4", 480, 480)]
    static void Cooling(Canvas canvas)
    {
        canvas.Shine(0, 0, 208, Flame, .45, Gold);
        using var rising = canvas.At(0, -4);
        canvas.Cloud(Ring(138, 148), 7, "#6A4A86", "#9A6C98", "#C98AA0");
        canvas.Puffs(Ball(104, 132), Ember);
        canvas.Puffs(Ball(96, 126), Flame);
        canvas.Puffs(Ball(74, 112), Gold);
        canvas.Puffs(Ball(40, 92), Spark);
    }

    /// Smoke covers the fire.
    [Sprite("frame5", 480, 480)]
    static void Smoking(Canvas canvas)
    {
        using var rising = canvas.At(0, -8);
        canvas.Puffs(Ball(84, 60), Ember);
        canvas.Puffs(Ball(70, 56), Flame);
        canvas.Puffs(Ball(48, 46), Gold);
        canvas.Cloud([.. Ring(142, 152, turn: 3), .. EverySecond(Ring(110, 120, turn: 22))], 7, "#75598F", "#A583AE", "#CFA9BD");
    }

    /// A ring of smoke that spreads. The last sparks fly through its middle.
    [Sprite("frame6", 480, 480)]
    static void Spreading(Canvas canvas)
    {
        using (canvas.At(0, -18))
            canvas.Cloud([.. Ring(150, 142, turn: 7), .. Ring(142, 114, turn: 24)]);
        canvas.Curl(-78, -108, 25);
        canvas.Curl(96, 58, 22);
        foreach (var (turn, distance) in new[] { (60, 40), (170, 30), (280, 46) })
        {
            var (x, y) = Corner.Around(0, -10, distance, turn);
            var spark = Star(x, y, 14, 5, 4, turn);
            canvas.Fill(spark, Gold);
            canvas.Stroke(spark, Ember, 4);
        }
    }

    [Sprite("frame7", 480, 480)]
    static void Torn(Canvas canvas)
    {
        using (canvas.At(0, -28))
            Rags(canvas, Ring(150, 92, turn: 12));
        canvas.Curl(12, -160, 16);
    }

    [Sprite("frame8", 480, 480)]
    static void Vanishing(Canvas canvas)
    {
        using var faded = canvas.Faded(.75);
        using var risen = canvas.At(0, -38);
        Rags(canvas, Ring(160, 48, turn: 16));
    }

    /// The single clouds into which the ring has torn. Each is made of a large puff and two small ones.
    static void Rags(Canvas canvas, Puff[] ring)
    {
        var side = 1;
        foreach (var (x, y, radius) in EverySecond(ring))
        {
            side = -side;
            canvas.Cloud([
                (x, y, radius),
                (x + side * radius, y + radius * .34, radius * .7),
                (x - side * radius * .86, y + radius * .3, radius * .54),
            ]);
        }
    }

    /// The ring of smoke is the same in all pictures: ten puffs, each a little nearer or farther, and smaller or larger.
    static Puff[] Ring(double distance, double size, double turn = 0)
    {
        return
        [
            At(0, .98, .40),
            At(38, .9, .34),
            At(76, 1, .38),
            At(114, .86, .33),
            At(152, .92, .36),
            At(188, .8, .33),
            At(226, .9, .37),
            At(262, .98, .35),
            At(298, .88, .36),
            At(328, .96, .3),
        ];

        Puff At(double way, double far, double large)
        {
            var (x, y) = Corner.Around(0, 0, distance * far, turn + way);
            return (x, y, size * large);
        }
    }

    /// The same ring, filled.
    static Puff[] Ball(double distance, double size) => [.. Ring(distance, size), (0, 0, distance)];

    static IEnumerable<Puff> EverySecond(Puff[] ring) => ring.Where((_, i) => i % 2 == 0);
}
