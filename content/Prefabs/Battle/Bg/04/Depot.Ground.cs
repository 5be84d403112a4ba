/*
 * Paints the ground of the depot from the widest layer to the smallest: the floor, the paved
 * middle, its stones and edges, the rails and last the puddles. Shapes are given by sideways place
 * and distance on Floor, which puts them in perspective. The gradients run over heights of the
 * picture, so layers that cover the same stretch grow darker together towards the viewer.
 */
namespace Prefabs.Battle.Bg;

static partial class Depot
{
    static Surface Floor => s_camera.Ground();

    static void Ground(Canvas canvas)
    {
        canvas.Fill(
            Floor.Box(-Half, Street.Near, Half, Far),
            Down(830, 1920, (0, "#F2CFC0"), (.08, "#B89ABC"), (.3, "#7A6CAE"), (1, "#3A3270"))
        );
        canvas.Fill(
            Floor.Box(-Street.Kerb, Street.Near, Street.Kerb, Far),
            Down(830, 1920, (0, "#FFE0C8"), (.08, "#C9A8C0"), (.3, "#8474B2"), (1, "#433A7C"))
        );
        Stones(canvas);
        foreach (var side in new[] { -1, 1 })
            canvas.Fill(
                Floor.Box(side * Street.Kerb, Street.Near, side * (Street.Kerb + .18), Far),
                Down(830, 1920, (0, "#FFF0DC"), (.2, "#D9BCD0"), (1, "#8A7AB8"))
            );
        // The three tracks have their middles at 0, -4.45 and 4.45, with the rails .72 to each
        // side. Wires and Lights repeat these middles, so a track can't be moved here alone.
        foreach (var track in new[] { 0, -4.45, 4.45 })
        {
            Rail(canvas, track - .72);
            Rail(canvas, track + .72);
        }
        // The puddles come after the rails, so that they can lie over them.
        Puddles(canvas);
        canvas.Glow(120, 1010, 190, 46, (0, "#FFE39A", .5), (1, "#FFD98A", 0));
    }

    /// Large paving stones. Some are a little paler.
    static void Stones(Canvas canvas)
    {
        const double Width = 2 * Street.Kerb / 9;
        var chance = new Chance(4);
        List<Shape> gaps = [],
            paler = [];
        // Every second row starts half a stone further right, as in a wall of bricks.
        var isShifted = false;
        for (double z = 1.6, end; z < 30; z = end, isShifted = !isShifted)
        {
            // Rows are .34 deep up to a distance of about 6.2 and then 5.5% of their distance, so
            // .55 at 10. This keeps far rows from becoming too thin in the picture.
            end = z + Math.Max(.34, z * .055);
            gaps.Add(Box(-Street.Kerb, z, Street.Kerb, z * 1.006));
            // Beyond 15 only the joints across the street are drawn, which saves many tiny shapes.
            // The value of end is already set, so the loop still moves on.
            if (z > 15)
                continue;
            for (var x = -Street.Kerb + (isShifted ? Width / 2 : 0); x < Street.Kerb; x += Width)
            {
                gaps.Add(Box(x - .008, z, x + .008, end));
                // Chance is asked before x is tested, so the limit of 2.2 doesn't change how often
                // it's asked. The limit keeps paler stones away from the right edge, where a
                // shifted row's last stone would stick out.
                if (chance.Says(.16) && x < 2.2)
                    paler.Add(Box(x + .02, z + .02, x + Width - .02, end - .01));
            }
        }
        canvas.Fill(Floor.On(paler), "#CDBCE6", .13);
        canvas.Fill(Floor.On(gaps), "#2A2258", .3);
    }

    static void Rail(Canvas canvas, double x)
    {
        canvas.Fill(
            Floor.Box(x - .075, Street.Near, x + .075, Far),
            Down(830, 1920, (0, "#B58AA8"), (.2, "#453A80"), (1, "#221C4C"))
        );
        // The bright strip is .05 wide on a rail of .15, so the dark rail shows on both sides of
        // it.
        canvas.Fill(
            Floor.Box(x - .03, Street.Near, x + .02, Far),
            Down(830, 1920, (0, "#FFF6E6"), (.2, "#CFC6F2"), (1, "#9A93D6"))
        );
    }

    /// Drops make rings on the puddles.
    static void Puddles(Canvas canvas)
    {
        Puddle.Draw(canvas, s_camera, -1.7, 6.1, width: .75, length: .62, near: "#7A86CC", far: "#FFE6CC");
        Puddle.Draw(canvas, s_camera, 1.85, 4.3, width: .62, length: .42, near: "#7A86CC", far: "#FFE6CC");
        Puddle.Draw(canvas, s_camera, .15, 9.4, width: .5, length: .9, near: "#7A86CC", far: "#FFE6CC");
        Puddle.Draw(canvas, s_camera, -1.15, 2.5, width: .42, length: .24, near: "#7A86CC", far: "#FFE6CC");
        // The rings repeat places near the puddles: two at the first, two at the second and one at
        // the nearest. The far puddle at 9.4 has none. If a puddle moves, its rings must move too.
        Shape[] rings =
        [
            Circle(-1.8, 6, .26),
            Circle(1.8, 4.35, .2),
            Circle(-1.4, 6.3, .14),
            Circle(2.1, 4.2, .1),
            Circle(-1.1, 2.52, .1),
        ];
        canvas.Stroke(Floor.On(rings), White, 2, .6);
    }
}
