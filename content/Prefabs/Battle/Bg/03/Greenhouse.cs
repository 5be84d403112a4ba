/*
 * Paints the greenhouse from the outside in: the gable, the roof and the long wall as glowing
 * areas, then the plants, and the frame over them. Gable shapes have x and height, those on the
 * wall have z and height, and the constants tie both to the same corners. The leaves come from a
 * Chance with a fixed seed.
 */
namespace Prefabs.Battle.Bg;

/// The lit greenhouse at the right.
static class Greenhouse
{
    const double X = Street.Wall;
    const double Near = 10.4;
    const double Far = 17.6;
    const double Eaves = 2.3;
    const double Ridge = 3.7;

    /// The distance from the wall to the ridge.
    const double Half = 2.3;

    const string Frame = "#E8DFF8";

    public static void Draw(Canvas canvas, Camera camera)
    {
        var front = camera.Front(Near);
        var gable = Corners((X, 0), (X, Eaves), (X + Half, Ridge), (X + 2 * Half, Eaves), (X + 2 * Half, 0));
        canvas.Fill(front.On(gable), Down(600, 960, "#A8D08A", "#F2C46A"));
        // The roof leans, so it lies on neither surface. Pane turns its four corners into picture
        // points itself, and the result is filled without On.
        canvas.Fill(Pane(camera, Near, Far), Across(1, 0, "#6F9AB0", "#8FC09A"));
        var wall = camera.Wall(X);
        canvas.Fill(wall.Box(Near, -.3, Far, Eaves), Across(1, 0, "#8FB8A0", "#B9D98A", "#F7E08A"));
        Plants(canvas, wall);
        Bars(canvas, camera, wall);
        canvas.Fill(wall.Box(Near, -.3, Far, .36), wall.Hazy("#7A5A9A"));
        canvas.Stroke(front.On(Line((X, Eaves), (X + Half, Ridge), (X + 2 * Half, Eaves))), Frame, 6);
        // These bars are written as plain numbers and don't follow X, Eaves or Half. Adjust them
        // by hand when the constants change.
        canvas.Stroke(front.On("M5.02,0 V2.3 M6.2,0 V2.9 M5,1.2 H9"), Frame, 5);
    }

    /// A part of the roof.
    static Shape Pane(Camera camera, double near, double far) =>
        Corners(
            camera.At(X, Eaves, near),
            camera.At(X, Eaves, far),
            camera.At(X + Half, Ridge, far),
            camera.At(X + Half, Ridge, near)
        );

    static void Plants(Canvas canvas, Surface wall)
    {
        var chance = new Chance(21);
        // A leaf is a slim diamond: with y 1 and size .4 it's widest at 1.4 and ends at 1.76. The
        // margin of .2 is more than its half width of .14, so it stays between Near and Far.
        var leaves =
            from _ in Enumerable.Range(0, 26)
            let z = chance.Between(Near + .2, Far - .2)
            let y = chance.Between(.5, 1.9)
            let size = chance.Between(.25, .5)
            select Corners((z, y), (z + .14, y + size), (z + .1, y + size * 1.9), (z - .14, y + size));
        canvas.Fill(wall.On(leaves), "#3F8A6A", .75);
        canvas.Fill(wall.On(Corners((Near, .4), (Near, .62), (12.6, .95), (14.7, 1), (Far, .7), (Far, .4))), "#2F6A62", .9);
        Shape[] tomatoes = [Circle(11.2, 1.3, .1), Circle(12.2, 1.6, .1), Circle(13.6, 1.1, .1), Circle(14.8, 1.5, .1)];
        canvas.Fill(wall.On(tomatoes), Red);
    }

    static void Bars(Canvas canvas, Camera camera, Surface wall)
    {
        var paint = wall.Hazy(Frame);
        // Six steps of 1.2 make 7.2, which is Far - Near, so the first and the last bar stand on
        // the ends. A new length needs a new count or step.
        foreach (var z in Enumerable.Range(0, 7).Select(i => Near + i * 1.2))
        {
            canvas.Fill(wall.Box(z - .05, 0, z + .05, Eaves), paint);
            // The same z as the bar on the wall, so that the two meet at the eaves.
            canvas.Fill(Pane(camera, z - .05, z + .05), paint);
        }
        Shape[] rails = [Box(Near, Eaves - .12, Far, Eaves + .06), Box(Near, .35, Far, .45), Box(Near, 1.4, Far, 1.47)];
        canvas.Fill(wall.On(rails), paint);
    }
}
