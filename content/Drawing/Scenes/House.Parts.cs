namespace Drawing.Scenes;

public sealed partial record House
{
    /// The ledges above the shops and under the roof.
    void DrawLedges(Canvas canvas, Camera camera, Surface wall)
    {
        var ledge = Mix(Color, Side > 0 ? "#FFE2B0" : "#A59BE6", .45);
        canvas.Fill(wall.Box(Near, FirstFloor - .34, Far, FirstFloor - .2), Shade, .32);
        canvas.Fill(wall.Box(Near, FirstFloor - .2, Far, FirstFloor - .02), wall.Hazy(ledge));
        canvas.Fill(wall.Box(Near, Height - .95, Far, Height - .4), Shade, .32);
        if (Near < 30)
            canvas.Fill(wall.On(Brackets()), wall.Hazy(ledge), .8);
        var edge = X - Side * .4;
        var below = Corners(
            camera.At(X, Height - .4, Near),
            camera.At(X, Height - .4, Far),
            camera.At(edge, Height - .1, Far),
            camera.At(edge, Height - .1, Near)
        );
        canvas.Fill(below, wall.Hazy(Dim(Color, .45)));
        canvas.Fill(camera.Wall(edge).Box(Near, Height - .1, Far, Height + .16), wall.Hazy(ledge));
        canvas.Fill(camera.Front(Near).Box(X, Height - .1, edge, Height + .16), wall.Hazy(ledge));
    }

    /// The brackets that carry the ledge under the roof.
    IEnumerable<Shape> Brackets()
    {
        var count = (int)((Far - Near) * 1.6);
        var width = (Far - Near) / count;
        return from i in Enumerable.Range(0, count)
            let near = Near + i * width
            select Box(near + width * .25, Height - .8, near + width * .7, Height - .4);
    }

    /// A chimney with two pots at this distance.
    void DrawChimney(Canvas canvas, Camera camera, double z)
    {
        var bricks = Dim(Color, .25);
        double near = X + Side * .1,
            far = X + Side,
            top = Height + Chimneys;
        var front = camera.Front(z);
        canvas.Fill(front.Box(near, Height - 2, far, top), front.Hazy(Dim(bricks)));
        canvas.Fill(camera.Wall(near).Box(z, Height - 2, z + .9, top), front.Hazy(Side < 0 ? bricks : Lit(bricks, .15)));
        canvas.Fill(camera.Front(z - .1).Box(X, top, far, top + .2), front.Hazy(Lit(bricks, .3)));
        canvas.Fill(camera.Wall(X).Box(z - .1, top, z + 1, top + .2), front.Hazy(Lit(bricks, .3)));
        foreach (var pot in new[] { .235, .64 })
            canvas.Fill(front.Box(X + Side * pot, top + .2, X + Side * (pot + .2), top + .6), front.Hazy("#8A4F6E"));
    }
}
