/*
 * Paints the flat ground of the street, from the large surfaces to the marks on them. Shapes are
 * given as x and distance, and Ground puts them into perspective, while the colours of Down run
 * along the height of the picture in pixels. Road fills the whole width first and then covers its
 * middle, so that the pavement remains at both sides; the details have to follow.
 */
namespace Prefabs.Battle.Bg;

static partial class ShopStreet
{
    const double Far = 160;

    /// <summary>
    /// Worked out at each use, when s_camera is set. A static field couldn't count on that, because
    /// the order of initialisers across the files of a partial class isn't defined.
    /// </summary>
    static Surface Ground => s_camera.Ground();

    static void Road(Canvas canvas)
    {
        canvas.Fill(
            Ground.Box(Left, Street.Near, Right, Far),
            Down(800, 1920, (0, "#FFCF95"), (.05, "#E79A86"), (.16, "#A06A93"), (.45, "#5D4D86"), (1, "#3A3168"))
        );
        canvas.Fill(
            Ground.Box(-Street.Kerb, Street.Near, Street.Kerb, Far),
            Down(800, 1920, (0, "#FFD9A0"), (.05, "#D98A83"), (.16, "#7F5A8C"), (.45, "#463C74"), (1, "#2B2555"))
        );
        Pavement(canvas);
        Repairs(canvas);
        Markings(canvas);
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Fill(
                Ground.Box(side * Street.Kerb, Street.Near, side * (Street.Kerb + .18), Far),
                Down(800, 1920, (0, "#FFE6B8"), (.2, "#D79AA0"), (1, "#7D6CAB"))
            );
            canvas.Fill(Ground.Box(side * Street.Kerb, Street.Near, side * (Street.Kerb - .06), Far), Shade, .4);
        }
        Hopscotch(canvas);
        Manhole(canvas);
    }

    /// The gaps between the stones of the pavement.
    static void Pavement(Canvas canvas)
    {
        List<Shape> gaps = [Box(-4.05, 5, -4.02, 50), Box(4.02, 5, 4.05, 50)];
        // Each row is 13% farther away than the last (4.4, 4.97, 5.62 and so on), and its gap is
        // 1.2% of the distance, so the rows don't crowd together far away.
        for (var z = 4.4; z < 36; z *= 1.13)
            gaps.AddRange(Box(Left, z, -3.08, z * 1.012), Box(3.08, z, Right, z * 1.012));
        canvas.Fill(Ground.On(gaps), "#2B2555", .26);
    }

    /// Patches where the road was opened, tyre marks and a drain.
    static void Repairs(Canvas canvas)
    {
        canvas.Fill(Ground.Box(-2.3, 5.2, -.9, 7.2) + Ground.Box(.4, 2.6, 1.9, 3.5), "#5B4A8A", .16);
        foreach (var x in new[] { -1.75, 1.05 })
            canvas.Fill(Ground.On(Corners((x, 2), (x + .16, 2), (x + .5, 12), (x + .4, 12))), Shade, .14);
        foreach (var z in new[] { 6.2, 6.38, 6.56, 6.74 })
            canvas.Fill(Ground.Box(-2.75, z, -2.35, z + .09), Ink, .55);
    }

    /// The dashes in the middle, and the crossing.
    static void Markings(Canvas canvas)
    {
        // The near dashes end at 8.3 and the far ones begin at 12.8, which leaves room for the
        // crossing from 9.3 to 11.5.
        var near = new[] { 1.55, 4.2, 7 }.Select(z => Box(-.05, z, .05, z + 1.3));
        var far = Enumerable.Range(0, 17).Select(i => 12.8 + i * 3.4).Select(z => Box(-.07, z, .07, z + 1.5));
        canvas.Fill(Ground.On([.. near, .. far]), Down(1000, 1500, "#F2C98A", "#8A74A8"), .5);
        var crossing = Enumerable.Range(-4, 9).Select(i => i * .62).Select(x => Box(x - .19, 9.3, x + .19, 11.5));
        canvas.Fill(Ground.On(crossing), "#FFE4C4", .78);
    }

    /// Children have drawn this with chalk.
    static void Hopscotch(Canvas canvas)
    {
        const double Size = .42;
        var single = new[] { 0, 1, 3 }.Select(row => Box(1.42, 4.2 + row * .5, 1.42 + Size, 4.7 + row * .5));
        // These are the left squares, from 1.21 to 1.63. Shifted by Size they also give the right
        // ones, so the list is read twice.
        var twins = new[] { 2, 4 }.Select(row => Box(1.63 - Size, 4.2 + row * .5, 1.63, 4.7 + row * .5)).ToList();
        var heaven = Oval(1.63, 6.95, .2, .22);
        canvas.Stroke(Ground.On([.. single, .. twins, .. twins.Select(box => box.At(Size, 0)), heaven]), "#FFD8D0", 3, .5);
    }

    static void Manhole(Canvas canvas)
    {
        canvas.Fill(Ground.On(Circle(-.62, 3.1, .34)), "#4A4080");
        canvas.Stroke(Ground.On(Circle(-.62, 3.1, .34)), "#231C4A", 4);
        canvas.Fill(Ground.On(Star(-.62, 3.1, .25, .11)), "#6A5DA4");
    }
}
