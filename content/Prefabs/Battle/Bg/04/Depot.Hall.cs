/*
 * Builds the shell of the hall from a few shared measures: Half, Far, Eaves, Ridge and Glass.
 * Walls paints the end wall and both sides, and Roof paints the closed slopes, the panes, the
 * trusses and the wires. They are separate because Back needs both and Solid only the walls.
 * OnRoof turns a sideways place and a distance into a point of the picture on the slanted roof,
 * and the slopes and panes are built from it.
 */
namespace Prefabs.Battle.Bg;

static partial class Depot
{
    // The hall, from its middle to a wall, its length, and the heights of the roof

    const double Half = 8.4;
    const double Far = 42;
    const double Eaves = 7.2;
    const double Ridge = 10.6;

    /// The roof is made of glass so far from its ridge.
    const double Glass = 3.4;

    static void Walls(Canvas canvas)
    {
        Gable(canvas);
        SideWall(canvas, s_camera.Wall(-Half), "#7A68AE", "#E6DCF6");
        SideWall(canvas, s_camera.Wall(Half), "#B98AA8", "#CFC6EE");
    }

    static void Roof(Canvas canvas)
    {
        Slope(canvas, -1);
        Slope(canvas, 1);
        GlassRoof(canvas);
        // The trusses go from far to near so that nearer steel covers farther steel.
        foreach (var z in new[] { 36, 30, 24.5, 19.5, 15, 11 })
            Truss(canvas, z);
        Wires(canvas);
    }

    /// The wall at the end, with the open gate and a window above it.
    static void Gable(Canvas canvas)
    {
        var wall = s_camera.Front(Far);
        var gable = Corners((-Half, -.3), (-Half, Eaves), (0, Ridge), (Half, Eaves), (Half, -.3));
        // Heights on a wall grow upwards, unlike on a stand. The gate is 7.2 wide and its arch
        // tops out at 4.4 + 2 = 6.4, below the window, which reaches from 7 to 9.
        Shape gate = "M3.6,-.3 V4.4 A3.6,2 0 0 1 -3.6,4.4 V-.3 Z";
        Shape window = "M2.6,7 A2.6,2 0 0 1 -2.6,7 Z";
        // Gate and window are cut out of the wall, so what was painted earlier, such as the sky
        // and the street, stays visible through them.
        canvas.Fill(wall.On(gable.Except(gate + window)), Across(0, 1, "#B394C0", "#D9B0BC"));
        canvas.Stroke(wall.On([gate, window, "M0,7 V9 M0,7 L1.3,8.73 M0,7 L2.25,8 M0,7 L-1.3,8.73 M0,7 L-2.25,8"]), "#8F70A8", 3);
    }

    static void SideWall(Canvas canvas, Surface wall, string color, string light)
    {
        canvas.Fill(wall.Box(9, -.3, Far, Eaves), wall.Hazy(color));
        // Six windows, each 3 long, start at 14.6, 19.2 and so on up to 37.6. The last ends at
        // 40.6, just before the end wall at 42.
        var windows = Enumerable.Range(0, 6).Select(i => 14.6 + i * 4.6).Select(z => new Window(z, z + 3, 3, 6.4, true)).ToList();
        // The larger shapes come first and remain visible as frames around the panes.
        canvas.Fill(wall.On(windows.Select(window => window.Larger(.2).Outline)), wall.Hazy(Lit(color)));
        canvas.Fill(wall.On(windows.Select(window => window.Outline)), wall.Hazy(light));
        var bars =
            from window in windows
            from bar in (Shape[])
                [
                    Box(window.Near + .95, 3, window.Near + 1.05, 6.2),
                    Box(window.Near + 1.95, 3, window.Near + 2.05, 6.2),
                    Box(window.Near, 4, window.Far, 4.09),
                    Box(window.Near, 5, window.Far, 5.09),
                ]
            select bar;
        canvas.Fill(wall.On(bars), wall.Hazy(Dim(color)));
    }

    /// The place in the picture of a point of the roof.
    static Corner OnRoof(double x, double z) => s_camera.At(x, double.Lerp(Ridge, Eaves, Math.Abs(x) / Half), z);

    static Shape AlongRoof(double x) => Line(OnRoof(x, 6), OnRoof(x, Far));

    /// The closed part of the roof on one side.
    static void Slope(Canvas canvas, int side)
    {
        double wall = side * Half,
            glass = side * Glass;
        // The gradient needs two points of the picture, so it runs from the near eaves to a point
        // at the far end and turns paler with distance.
        var (x, y) = s_camera.At(wall, Eaves, 10);
        var (toX, toY) = s_camera.At(wall * .6, Eaves, Far);
        canvas.Fill(
            Corners(OnRoof(wall, 6), OnRoof(wall, Far), OnRoof(glass, Far), OnRoof(glass, 6)),
            Fade(x, y, toX, toY, side < 0 ? "#4A3F86" : "#5F4A8A", "#B596BC")
        );
        // The lambda's x is a place across the roof and hides the x of the picture above.
        // Multiplying by side mirrors the beams.
        var beams = new[] { 8.3, 6.65, 5, Glass }.Select(x => AlongRoof(side * x));
        canvas.Stroke(Together(beams), "#352C70", 5, .55);
    }

    /// A few panes are missing.
    static void GlassRoof(Canvas canvas)
    {
        var chance = new Chance(14);
        // Range(-2, 4) gives the columns -2 to 1, each 1.7 wide, so they fill the glass from -3.4
        // to 3.4. One edge is at 0, so no pane crosses the ridge and cuts its corner off. Each
        // pane has a chance of .8 to be there.
        var panes =
            from row in Enumerable.Range(0, 20)
            from column in Enumerable.Range(-2, 4)
            where chance.Says(.8)
            let z = 7.2 + row * 1.75
            let x = column * Glass / 2
            let right = x + Glass / 2
            select Corners(OnRoof(x, z), OnRoof(x, z + 1.7), OnRoof(right, z + 1.7), OnRoof(right, z));
        canvas.Fill(Together(panes), "#F3ECFF", .42);
        canvas.Stroke(Together(AlongRoof(-Glass / 2), AlongRoof(0), AlongRoof(Glass / 2)), "#5F4F96", 4, .8);
    }

    /// Steel that carries the roof at this distance.
    static void Truss(Canvas canvas, double z)
    {
        var front = s_camera.Front(z);
        var steel = front.Hazy("#3A3074", .9);
        // The line is drawn in the picture, so its width must shrink with distance by itself:
        // about 4 at 36 and 14 at 11.
        var width = 150 / z;
        canvas.Stroke(front.On(Corners((-Half, Eaves), (0, Ridge), (Half, Eaves))), steel, width);
        var struts = Line((-5.54, Eaves), (-3.7, 8.8), (-1.85, Eaves), (0, Ridge), (1.85, Eaves), (3.7, 8.8), (5.54, Eaves));
        canvas.Stroke(front.On(struts), steel, width * .55);
        foreach (var x in new[] { .2 - Half, Half - .2 })
            canvas.Fill(front.Box(x - .14, 0, x + .14, Eaves), steel);
    }

    /// The wires for the trams, and the rods that hold them.
    static void Wires(Canvas canvas)
    {
        foreach (var x in new[] { -4.45, 0, 4.45 })
            canvas.Stroke(Line(s_camera.At(x, 5.6, 8), s_camera.At(x, 5.6, Far)), "#2A2258", 2, .8);
        // The rods hang at 24.5 and 15, where Roof also puts trusses, so these distances belong
        // together.
        foreach (var z in new[] { 24.5, 15 })
            canvas.Stroke(Line(s_camera.At(0, Eaves, z), s_camera.At(0, 5.9, z)), "#2A2258", 3);
    }
}
