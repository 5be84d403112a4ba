/*
 * Paints currencies and parts for improving guns around 0, 0, from back to front. Simple pictures
 * call the canvas directly, while Screw and Chip are extension methods that take a place, a scale
 * and an outline width, so that a picture can use them in several sizes. Both divide the outline
 * by the scale before they draw, which keeps it equally strong at any size. Spring builds its wire
 * from pieces of Coil, and the order of those pieces makes the front pass before the back.
 */
namespace Textures.ItemIcon;

/// What players collect.
static class Resources
{
    [Item(2001001)]
    static void Coins(Canvas canvas)
    {
        // The smaller coin is drawn first and so lies behind the larger.
        canvas.Coin(34, 28, 75, turn: 8);
        canvas.Coin(-28, -18, 82, turn: -8);
        canvas.Fill(Sparkle(-76, -78, 20), Spark);
    }

    [Item(2001002)]
    static void Diamond(Canvas canvas)
    {
        canvas.Gem(0, 0, scale: 1.12, turn: -7);
        canvas.Fill(Sparkle(74, -82, 24), Spark);
    }

    /// Experience: a light bulb with a star in it, on a cable.
    [Item(2001003)]
    static void Experience(Canvas canvas)
    {
        canvas.Halo(0, 18, 122, "#BFFFE6", .55);
        canvas.Stroke("M-118,-98 C-70,-80 -40,-78 0,-80 C46,-82 84,-92 118,-112", Ink, 11);
        var glass = Symmetric("M0,-50 C22,-50 30,-42 34,-28 C42,-4 78,14 78,54 C78,92 44,118 0,118");
        canvas.Body(glass, Across("#E6FFF4", Mint, "#249A8C"), shadow: 7.5, light: 0);
        // Two stars share a centre, and the smaller, darker one leaves a pale rim. In both, the
        // second radius is half of the first.
        canvas.Fill(Star(0, 48, 50, 25).Soft(6), "#FFF6C8");
        canvas.Fill(Star(0, 48, 34, 17).Soft(4), Brass);
        canvas.Stroke("M-14,-44 L-10,0 M14,-44 L10,0", "#1F7F7A", 5);
        canvas.Stroke("M-56,42 C-54,22 -40,8 -28,-4", White, 9, .85);
        var socket = Box(-30, -94, 30, -48).Soft(9);
        // The socket is painted late to cover the cable at y -80 and the top of the glass at y
        // -50.
        canvas.Body(socket, Across(1, .2, "#B9B4F2", Tin, "#4A4590"), shadow: 4.5, light: 0);
        canvas.Stroke("M-28,-78 H28 M-28,-64 H28", Ink, 5);
    }

    /// Energy: a cup of coffee that is struck by lightning.
    [Item(2001004)]
    static void Energy(Canvas canvas)
    {
        canvas.Outlined("M62,44 C112,26 116,92 58,86", "#3B66B8", 14, 8.5);
        Shape cup = "M-80,12 H66 C66,60 62,92 48,110 Q44,118 32,118 H-46 Q-58,118 -62,110 C-76,92 -80,60 -80,12 Z";
        canvas.Body(cup, Across(1, .4, "#86C4F2", Blue, "#2F4FA0"));
        canvas.Fill(Star(-10, 66, 26, 13).Soft(4), Cream);
        // The opening fits the cup's top edge, which runs from x -80 to 66: its middle is -7 and
        // half its width is 73. If the cup changes, these must follow.
        canvas.Flat(Oval(-7, 12, 73, 19), "#D8E8FF", 8);
        canvas.Fill(Oval(-7, 15, 60, 12), "#6A3A4A");
        canvas.Fill(Oval(-12, 18, 42, 6), "#A8643F");
        canvas.Halo(0, -50, 78, "#FFD98A", .6);
        // The lowest corner, -28, 18, lies in the coffee. The bolt comes after the cup and the
        // glow, so it stays in front of both.
        var lightning = Corners((8, -122), (-48, -44), (-10, -42), (-28, 18), (44, -62), (6, -64), (46, -122)).Soft(5);
        canvas.Body(lightning, Across("#FFF3A0", Gold, Amber), shadow: (2.5, .5), bright: .7);
    }

    /// A season's star, with the street at dusk in it.
    [Item(2001005)]
    static void SeasonStar(Canvas canvas)
    {
        canvas.Body(Star(0, 8, 120, 68).Soft(20), Across("#FFF0A8", Brass, "#E07A2E"), shadow: 4.5, bright: .7);
        // The sky has the outer star's centre and about .7 of its radii, which leaves a frame
        // around it.
        var sky = Star(0, 8, 84, 48).Soft(14);
        canvas.Evening(sky, 0, 8, 82);
        // The outline follows the evening scene, which would otherwise paint over its inner half.
        canvas.Stroke(sky, Ink, 6);
        canvas.Fill(Sparkle(-18, -28, 13) + Sparkle(24, -14, 8), Spark);
    }

    // The next three improve guns.

    [Item(2012001)]
    static void Screws(Canvas canvas)
    {
        canvas.Screw(54, 30, .78, turn: 28, line: 7);
        canvas.Screw(-26, -2, 1.08, turn: -24);
    }

    /// <summary>
    /// `line` is the outline's width after scaling. `scale` must not be 0, because the width is
    /// divided by it.
    /// </summary>
    public static void Screw(this Canvas canvas, double x, double y, double scale, double turn, double line = 9)
    {
        using var place = canvas.At(x, y, turn, scale);
        line /= scale;
        canvas.Flat("M-17,-40 H17 V64 L0,112 L-17,64 Z", Across(1, 0, "#FFFDF6", "#D8D4F6", "#8D86CC"), line);
        // The threads slant upwards to the right, 20 apart: the first goes from y -12 to -24, the
        // last from 68 to 56, so the tip stays bare. Their widths aren't divided by the scale and
        // shrink with the screw.
        for (var thread = 0; thread < 5; thread++)
            canvas.Outlined(Line((-22, thread * 20 - 12), (22, thread * 20 - 24)), thread % 2 == 0 ? "#FFFDF6" : "#E4E0FB", 8, 5.5);
        Shape head = "M-62,-50 C-62,-96 62,-96 62,-50 Q62,-38 50,-38 H-50 Q-62,-38 -62,-50 Z";
        canvas.Body(head, Across("#FFFDF6", "#D8D4F6", "#9D96D8"), line, shadow: 5.5);
        canvas.Stroke("M-22,-74 L20,-54 M18,-76 L-18,-54", "#35306E", line);
    }

    /// A spring that jumps.
    [Item(2012002)]
    static void Spring(Canvas canvas)
    {
        canvas.Stroke("M-92,110 C-60,124 -20,124 14,112 M-112,86 L-104,98 M40,96 L50,86", Gold, 8);
        // The back halves come first, .5 to 1 up to 3.5 to 4, so that the front halves can cross
        // over them.
        for (var turn = 0; turn < 4; turn++)
            canvas.Outlined(Coil(turn + .5, turn + 1), "#8D86CC", 15, 6);
        // Each front half is .05 of a turn longer at both ends, which covers the joints with the
        // back. The loop includes 4, so the top ends with a fifth front half.
        for (var turn = 0; turn <= 4; turn++)
            canvas.Cord(Coil(turn - .05, turn + .55), "#EFECFF", 16, 5.5, bright: .9);
    }

    /// The wire of a spring of four turns, which leans to the right and rises more and more slowly. Each turn begins at the
    /// right, and its first half is the front.
    static Shape Coil(double from, double to)
    {
        // Seven points include both ends: `i` from 0 to 6 gives steps of a sixth. The division is
        // done in doubles, so nothing is rounded away.
        return Curve([.. Enumerable.Range(0, 7).Select(i => At(from + (to - from) * i / 6))]);

        static Corner At(double turn)
        {
            // `up` is 0 at the bottom and 1 after four turns. The last front piece goes a little
            // beyond 1.
            var up = turn / 4;
            var (sin, cos) = Math.SinCos(turn * 2 * Math.PI);
            var (leanSin, leanCos) = Math.SinCos(.75 * up - .2);
            double x = 52 * cos,
                y = 14 * sin;
            // The middle moves from -38, 84 to 54, -56. It climbs 35 a turn, while its way to the
            // right grows with the square of `up`. Around it lies a flat ellipse that tilts from
            // -.2 to .55 radians. At turn 0 the ellipse gives 52, 0, and the result is about 13,
            // 75.7.
            return (92 * up * up - 38 + x * leanCos - y * leanSin, 84 - 140 * up + x * leanSin * .8 + y * leanCos);
        }
    }

    [Item(2012003)]
    static void Chips(Canvas canvas)
    {
        canvas.Chip(-4, 4, scale: 1, turn: -8);
        // The crumbs take the first colour of the chip's board, so they look broken off it.
        var board = "#4FC0A8";
        canvas.Part(Corners((58, -92), (80, -100), (88, -78), (68, -70)).Soft(3), board, light: 0);
        canvas.Flat(Corners((92, -56), (106, -60), (110, -46), (98, -40)).Soft(3), board, 5);
        canvas.Outlined("M102,-92 L110,-100", Brass, 4, 4);
    }

    /// A smiling computer chip from which somebody has bitten off a corner.
    public static void Chip(this Canvas canvas, double x, double y, double scale, double turn, double line = 9)
    {
        using var place = canvas.At(x, y, turn, scale);
        line /= scale;
        // The pins are long lines under the board, which ends at 84, so only the last 20 show.
        // Those at the upper right stop at 0, because the bitten corner would reveal them.
        canvas.Outlined(
            "M-54,-104 V104 M-18,-104 V104 M18,0 V104 M54,0 V104 M-104,-54 H0 M-104,-18 H0 M-104,18 H104 M-104,54 H104",
            Brass,
            11,
            line - 2
        );
        // The bite is three curves from 8, -84 to 84, -6. Changing it may uncover the pins
        // beneath.
        Shape board =
            "M-84,-70 Q-84,-84 -70,-84 H8 C2,-66 14,-50 30,-52 C24,-34 38,-18 56,-24 C54,-8 68,0 84,-6 V70 Q84,84 70,84 H-70 Q-84,84 -84,70 Z";
        canvas.Body(board, Across("#4FC0A8", "#2C8F8A", "#27527F"), line, shadow: 6.5);
        canvas.Stroke("M-62,-18 H-42 M-62,18 H-42 M-18,62 V44 M18,62 V44 M62,26 H42 M-18,-62 V-34", "#A8F5D8", 5, .8);
        canvas.Part(Box(-36, -30, 34, 40).Soft(9), Across(Plum, "#2F2A63"), shadow: 3);
        canvas.Stroke("M-17,-4 V4 M13,-4 V4", "#A8F5D8", 9);
        canvas.Stroke("M-16,20 Q-2,30 12,20", "#A8F5D8", 6);
    }
}
