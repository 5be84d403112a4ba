/*
 * Paints the ground of the harbour and what lies flat on it. Quay lays down the wide floor and the
 * lane between the kerbs, then the slabs, crane rails, marks, raised edge and puddles, and the
 * reflected light last, so that it falls on what is already there. Shapes on Ground have x and z
 * in metres, and those on the wall of the edge have z and height. The long gradients use the
 * height in the picture instead, from 800 to 1920, and so don't move with the camera.
 */
namespace Prefabs.Battle.Bg;

static partial class Harbour
{
    const double Far = 110;

    static Surface Ground => s_camera.Ground();

    static void Quay(Canvas canvas)
    {
        canvas.Fill(
            Ground.Box(-Street.Wall, Street.Near, Street.Wall, Far),
            Down(800, 1920, (0, "#F0A890"), (.05, "#B57FA6"), (.16, "#7468AE"), (.45, "#4A4A92"), (1, "#2C2C66"))
        );
        canvas.Fill(
            Ground.Box(-Street.Kerb, Street.Near, Street.Kerb, Far),
            Down(800, 1920, (0, "#F8B894"), (.05, "#A8749F"), (.16, "#625AA2"), (.45, "#3D3D82"), (1, "#242459"))
        );
        Slabs(canvas);
        foreach (var side in new[] { -1, 1 })
            CraneRail(canvas, side);
        ContainerPlace(canvas);
        Edge(canvas);
        Puddle.Draw(canvas, s_camera, -1.75, 8.6, width: 1, length: 1.1, near: "#34479C", far: "#F2A68F");
        Puddle.Draw(canvas, s_camera, 1.9, 5.1, width: .62, length: .5, near: "#34479C", far: "#F2A68F");
        Puddle.Draw(canvas, s_camera, -1.1, 2.35, width: .4, length: .22, near: "#34479C", far: "#7F74C4");
        Reflections(canvas);
    }

    /// The gaps between the concrete slabs, and two that were replaced.
    static void Slabs(Canvas canvas)
    {
        List<Shape> gaps = [Box(-4, Street.Near, -3.97, 60), Box(4, Street.Near, 4.03, 60)];
        // The step is 2.4 up to z 15 and 16 percent of z beyond it: 1.9, 4.3, 6.7 and so on to
        // 16.3, then 18.9. A gap is .8 percent of its z wide, so that far gaps don't vanish in the
        // perspective.
        for (var z = 1.9; z < 45; z += Math.Max(2.4, z * .16))
            gaps.Add(Box(-Street.Wall, z, Street.Wall, z * 1.008));
        canvas.Fill(Ground.On(gaps), "#1F1F4E", .3);
        canvas.Fill(Ground.Box(-2.5, 3.1, -1.2, 4.6) + Ground.Box(.5, 5.2, 2.2, 7), "#5A5AA8", .2);
    }

    /// A rail of the crane, with warning stripes beside it.
    static void CraneRail(Canvas canvas, int side)
    {
        // With side -1 the first x is the greater one, -2.86 before -3.14. The bright strip below
        // lies in the middle of this dark one, so it has to come second.
        canvas.Fill(
            Ground.Box(side * 2.86, Street.Near, side * 3.14, Far),
            Down(800, 1920, (0, "#C98A9A"), (.2, "#3C3A78"), (1, "#1D1D4C"))
        );
        canvas.Fill(
            Ground.Box(side * 2.95, Street.Near, side * 3.05, Far),
            Down(800, 1920, (0, "#FFE6C8"), (.2, "#C9B8EC"), (1, "#8F8BD6"))
        );
        // Both the distance and the length grow by 12 percent a step, from z 4.2 to about 36. A
        // stripe slants from z at the inner side to z * 1.12 at the outer one, which is just where
        // the next begins.
        var stripes =
            from i in Enumerable.Range(0, 20)
            let z = 4.2 * Math.Pow(1.12, i)
            select Corners((side * 3.3, z), (side * 3.3, z * 1.06), (side * 3.62, z * 1.12), (side * 3.62, z * 1.06));
        canvas.Fill(Ground.On(stripes), Down(850, 1250, "#F8C07A", "#C98A5A"), .75);
    }

    /// The corners of a place for a container.
    static void ContainerPlace(Canvas canvas)
    {
        // Only the left corners are written out; Mirrored gives the right ones. The far corners
        // have a thicker bar, .12 against .07, to stay visible.
        var left = Corners((-1.5, 2.3), (-1, 2.3), (-1, 2.37), (-1.46, 2.37), (-1.46, 2.9), (-1.5, 2.9));
        var farLeft = Corners((-1.5, 5.4), (-1, 5.4), (-1, 5.28), (-1.46, 5.28), (-1.46, 4.8), (-1.5, 4.8));
        canvas.Fill(Ground.On([left, left.Mirrored(), farLeft, farLeft.Mirrored()]), "#D9C8F0", .4);
    }

    /// The raised edge of the quay, in black and yellow.
    static void Edge(Canvas canvas)
    {
        var wall = s_camera.Wall(Street.Wall);
        canvas.Fill(wall.Box(8.8, -.35, Far, .32), wall.Hazy("#E0A04A"));
        // The stripes lean by .5 and stand further apart with the distance, from 1.6 to 5 metres.
        var stripes = new[] { 9.2, 10.8, 12.4, 14, 15.6, 17.6, 20, 23, 27, 32 }.Select(z =>
            Corners((z, -.3), (z + .5, .32), (z + 1.1, .32), (z + .6, -.3))
        );
        canvas.Fill(wall.On(stripes), "#3A3270", .8);
        // A ground at the height of .32 meets the upper edge of the wall above, so both numbers
        // belong together.
        var top = s_camera.Ground(.32);
        canvas.Fill(top.Box(Street.Wall - .28, 8.8, Street.Wall, Far), top.Hazy("#FFD9A8"));
    }

    /// The light of the lamp, of the home in the container, and of the sky.
    static void Reflections(Canvas canvas)
    {
        var (x, y) = s_camera.At(3.1, 0, 15.5);
        canvas.Glow(x, y, 170, 34, (0, "#FFD98A", .42), (1, "#FFB27A", 0));
        // The gradient needs picture coordinates, so the two sides of the box below, x -5 and
        // -2.6, go through the camera first. The light is strongest at the container and gone at
        // -2.6.
        var fromHome = Fade(s_camera.At(-5, 0, 12).X, 0, s_camera.At(-2.6, 0, 12).X, 0, (0, "#FFCF7A", .55), (1, "#FFB27A", 0));
        canvas.Fill(Ground.Box(-5, 11.6, -2.6, 17.4), fromHome);
        canvas.Glow(560, 806, 420, 170, (0, "#FFC08A", .25), (1, "#FF9A8A", 0));
    }
}
