/*
 * Paints four offers of coins, from a small pile to a full bathtub, around 0, 0. They are built
 * from lying coins, which `Stack` piles up, and coins that face the viewer, which `Heap` spreads
 * out. Where coins fill a container, its back or the heap is painted first and its front last, so
 * the front hides the lower parts of the coins. Each helper paints at once on the canvas it gets
 * and keeps nothing.
 */
namespace Textures.Shop;

/// Growing amounts of coins.
static class Coins
{
    [Goods("coins1")]
    static void Few(Canvas canvas)
    {
        Stack(canvas, -38, 78, radius: 56, count: 3);
        canvas.Coin(34, 20, 72, turn: 10);
        canvas.LyingCoin(70, 96, 40);
        canvas.Fill(Sparkle(-4, -32, 18), Spark);
    }

    [Goods("coins2")]
    static void Stacks(Canvas canvas)
    {
        // The stacks go from the highest base to the lowest (y 50, 62, 84), so nearer ones cover
        // those behind.
        Stack(canvas, 36, 50, radius: 44, count: 8);
        Stack(canvas, -56, 62, radius: 44, count: 5);
        Stack(canvas, 72, 84, radius: 44, count: 3);
        canvas.Coin(-8, 72, 43, turn: -12, line: 7);
        canvas.Fill(Sparkle(62, -74, 17) + Sparkle(-84, -22, 12), Spark);
    }

    /// Coins that somebody has put on each other without much care. The lowest one is at x, y.
    static void Stack(Canvas canvas, double x, double y, double radius, int count)
    {
        // Sideways shifts that repeat after four coins: the fifth is again exactly above the
        // first.
        double[] aside = [0, 4, -2, 2];
        // Built from the bottom up, so a coin covers the face of the one below. The step of .34
        // radius is a little more than the coin's edge, which is 24 / 80 = .3 radius high. Eight
        // coins of radius 44 rise by 7 * 14.96, about 105.
        for (var i = 0; i < count; i++)
            canvas.LyingCoin(x + aside[i % aside.Length], y - i * radius * .34, radius, line: 7);
    }

    /// A sack with more coins than it can hold.
    [Goods("coins3")]
    static void Sack(Canvas canvas)
    {
        const string Linen = "#C98B5A",
            Seam = "#8F5840";
        // The back of the opening, darker than the front. The coins go between it and the sack.
        canvas.Flat("M-62,-40 C-92,-64 -90,-84 -70,-82 C-40,-94 40,-94 70,-82 C90,-84 92,-64 62,-40 Z", Dim(Linen), 8);
        Heap(canvas, 36, (-34, -66, -20), (32, -68, 14), (0, -82, 4), (-10, -52, -8), (46, -46, 30), (-52, -44, -34));
        Shape sack =
            "M-66,-42 C-40,-26 40,-26 66,-42 C104,0 116,48 104,90 Q98,108 78,108 H-78 Q-98,108 -104,90 C-116,48 -104,0 -66,-42 Z";
        canvas.Body(sack, Across("#EAB988", Linen, Seam), shadow: 12.5);
        // The string that closes it
        canvas.Outlined("M-72,-36 C-40,-18 40,-18 72,-36", Red, 9, 6);
        canvas.Outlined("M40,-24 C60,-4 56,14 66,24 M40,-24 C76,-14 84,4 96,6", Red, 6, 4);

        // A patch with a sunrise
        canvas.Part(Box(-48, 4, 36, 78).Soft(8), Cream, 7, light: 0);
        // The stitches cross the edges of the patch: those at the top run from -4 to 10 over the
        // edge at y = 4. Moving the patch means moving them too.
        canvas.Stroke("M-42,-4 V10 M-18,-4 V10 M8,-4 V10 M32,-4 V10 M-30,84 V72 M-6,84 V72 M20,84 V72", Seam, 4);
        canvas.Stroke("M-54,20 H-40 M-54,46 H-40 M42,50 H28 M42,64 H28", Seam, 4);
        canvas.Fill("M-28,52 A22,22 0 0 1 16,52 Z", Amber);
        canvas.Stroke("M-34,60 H22 M-6,16 V22 M-30,24 L-26,30 M18,24 L14,30", Amber, 6);

        canvas.LyingCoin(-78, 98, 36);
        // This coin and the next make a stack of two, 12 apart, close to the 36 * .34 that `Stack`
        // would use.
        canvas.LyingCoin(86, 92, 36);
        canvas.LyingCoin(84, 80, 36);
        canvas.Coin(52, 96, 29, turn: -16, line: 5);
        canvas.Fill(Sparkle(-2, -104, 15), Spark);
    }

    /// Coins that stick out of something, from back to front.
    static void Heap(Canvas canvas, double radius, params (double X, double Y, double Turn)[] coins)
    {
        // The order of the arguments decides which coin covers which; nothing is sorted here.
        foreach (var (x, y, turn) in coins)
            canvas.Coin(x, y, radius, turn, line: 6);
    }

    /// A bathtub full of coins, with a rubber duck.
    [Goods("coins4")]
    static void Bathtub(Canvas canvas)
    {
        // Tap
        canvas.Outlined("M104,-6 V-62 C104,-84 72,-84 72,-64", Silver, 11, 6.5);
        canvas.Flat(Box(92, -44, 116, -32).Soft(4), Brass, 5);
        // The farther row of coins; the next call puts the nearer ones over it, and the tub then
        // hides whatever reaches below its edge.
        Heap(canvas, 30, (-62, -28, -20), (62, -28, 20), (-30, -48, 10), (30, -50, -12), (0, -62, 4), (-80, -10, 14));
        Heap(canvas, 30, (80, -10, -10), (-46, -20, 30), (46, -18, -24), (0, -30, -6), (-20, -8, 12), (24, -6, 0));
        using (canvas.At(-34, -70, turn: -8))
            Duck(canvas);

        // The tub
        foreach (var foot in Both("M54,82 C48,100 50,112 66,112 C82,112 86,100 74,92 L76,74 Z"))
            canvas.Part(foot, Golden, 7);
        canvas.Body(
            "M-108,6 H108 C110,54 78,92 40,92 H-40 C-78,92 -110,54 -108,6 Z",
            Across(White, "#E6E3FF", "#A09AD8"),
            shadow: 11.5,
            light: 0
        );
        // The rim spans y from -6 to 16 and hides the upper edge of the tub at 6, so it has to
        // follow the body.
        canvas.Flat(Box(-122, -6, 122, 16).Soft(11), Down(-6, 16, White, "#DCD9FF", Tin), 8);
        // A reflection, and a seal with a sunrise
        canvas.Stroke("M-84,34 C-80,54 -64,68 -48,72", White, 9, .9);
        canvas.Fill(Circle(0, 52, 20), Amber);
        canvas.Stroke(Circle(0, 52, 20), Ink, 5);
        canvas.Fill("M-10,56 A10,10 0 0 1 10,56 Z", Rust);
        canvas.Stroke("M-12,60 H12", Rust, 4);

        canvas.Coin(98, 94, 26, turn: 12, line: 5);
        canvas.LyingCoin(-100, 104, 27);
        canvas.Fill(Sparkle(34, -90, 17) + Sparkle(-92, -52, 13), Spark);
    }

    /// A gold coin that lies on something, seen from a little above.
    static void LyingCoin(this Canvas canvas, double x, double y, double radius, double line = 6)
    {
        // The coin below is drawn with a radius of 80 and scaled to the wanted one, which must be
        // above 0.
        using var place = canvas.At(x, y, scale: radius / 80);
        // Undoes the scaling for the lines. With radius 40 the scale is .5, so a line of 6 becomes
        // 12 here and ends up 6 wide again.
        line *= 80 / radius;
        // The edge of the coin first; the oval face then covers its upper part.
        canvas.Flat("M-80,0 A80,29 0 0 1 80,0 V24 A80,29 0 0 1 -80,24 Z", Across(1, .2, "#FFD35A", Brass, "#C9622C"), line);
        canvas.Stroke("M-40,27 V48 M0,30 V51 M40,27 V48", Rust, line / 2, .8);
        canvas.Flat(Oval(0, 0, 80, 29), Across("#FFF0A8", "#FFD35A", Amber), line);
        canvas.Stroke("M-50,0 A50,16 0 0 1 50,0", "#D9792C", line / 2);
    }

    /// <summary>
    /// The duck looks to the right and is drawn around its own 0, 0; the caller places and tilts
    /// it.
    /// </summary>
    static void Duck(Canvas canvas)
    {
        Shape duck =
            "M-28,18 C-44,6 -40,-8 -30,-6 C-20,0 -10,-2 -4,-10 C-14,-24 -8,-44 12,-44 C32,-44 38,-24 26,-10 C40,0 40,22 22,28 "
            + "H-12 C-20,28 -26,24 -28,18 Z";
        canvas.Part(duck, Across("#B8FFE4", Mint, "#249A8C"), 8, shadow: 3, light: 3);
        canvas.Part("M28,-36 C42,-38 52,-32 54,-26 C46,-18 34,-16 28,-18 Z", Red, light: 0);
        canvas.Fill(Circle(18, -30, 4.5), Ink);
        canvas.Stroke("M-10,10 C-4,18 8,18 14,8", Ink, 5);
    }
}
