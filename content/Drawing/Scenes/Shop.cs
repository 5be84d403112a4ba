namespace Drawing.Scenes;

/// A lit shop window below a striped awning, in a house with the same X.
public sealed record Shop(double X, double Near, double Far, string Color)
{
    const double Sill = .3;

    int Side => Math.Sign(X);

    public void Draw(Canvas canvas, Camera camera, Chance chance)
    {
        var wall = camera.Wall(X);
        double left = camera.At(X, 0, Near).X,
            right = camera.At(X, 0, Far).X;
        var light = Fade(left, 0, right, 0, camera.Haze.Over("#FFD27A", Near, .6), camera.Haze.Over("#FFB27A", Far));
        canvas.Fill(wall.Box(Near, Sill, Far, 2.6), light);
        canvas.Fill(wall.On(Goods(chance)), wall.Hazy("#A24A5E"), .6);
        DrawFrame(canvas, wall);
        DrawAwning(canvas, camera);
    }

    /// Vases, boxes, hats on stands, and parcels, in a row.
    IEnumerable<Shape> Goods(Chance chance)
    {
        double width;
        for (var z = Near + .2; z < Far - .7; z += width + chance.Between(.12, .4))
        {
            var kind = chance.Whole(0, 3);
            var height = chance.Between(.5, 1.1);
            width = chance.Between(.3, .5);
            yield return kind switch
            {
                0 => Vase(z, width, height),
                1 => Box(z, Sill, z + width, Sill + height * .5)
                    + Box(z + .06, Sill + height * .55, z + width - .06, Sill + height),
                2 => Oval(z + width / 2, .95, width / 2, .34) + Box(z + width * .42, Sill, z + width * .58, .8),
                _ => Box(z, Sill, z + width, Sill + height * 1.3),
            };
        }
    }

    static Shape Vase(double z, double width, double height) =>
        Corners(
            (z, Sill),
            (z + width * .3, Sill + height),
            (z + width * .5, Sill + height * 1.4),
            (z + width * .7, Sill + height),
            (z + width, Sill)
        );

    void DrawFrame(Canvas canvas, Surface wall)
    {
        var posts = new[] { 0, .3, .62, 1 }
            .Select(part => double.Lerp(Near, Far, part))
            .Select(z => Box(z - .06, .2, z + .06, 2.7));
        canvas.Fill(wall.On([Box(Near - .1, 0, Far + .1, .34), .. posts]), wall.Hazy(Dim(Color, .55)));
        var width = Far - Near;
        var reflections =
            from part in new[] { .05, .36, .7 }
            let z = Near + part * width
            select Corners((z, .5), (z + .1 * width, 2.2), (z + .17 * width, 2.2), (z + .07 * width, .5));
        canvas.Fill(wall.On(reflections), Spark, .3);
        canvas.Fill(wall.Box(Near, 1.95, Far, 2.7), "#7A3A5E", .35);
    }

    /// The awning reaches over the pavement, and a fringe hangs from its edge.
    void DrawAwning(Canvas canvas, Camera camera)
    {
        var edge = X - Side * 1.15;
        var fringe = camera.Wall(edge);
        var count = (int)((Far - Near) / .5);
        for (var i = 0; i < count; i++)
        {
            double near = double.Lerp(Near, Far, (double)i / count),
                far = double.Lerp(Near, Far, (i + 1.0) / count);
            Color color = i % 2 == 0 ? Color : "#FFF1DD";
            canvas.Fill(Cloth(near, far), fringe.Hazy(color, .8));
            var rag = Corners((near, 2.75), (far, 2.75), (far, 2.5), ((near + far) / 2, 2.41), (near, 2.5));
            canvas.Fill(fringe.On(rag), fringe.Hazy(Dim(color, .22), .8));
        }
        if (Side < 0)
            canvas.Fill(Cloth(Near, Far), Shade, .16);

        Shape Cloth(double near, double far) =>
            Corners(camera.At(X, 3.45, near), camera.At(X, 3.45, far), camera.At(edge, 2.75, far), camera.At(edge, 2.75, near));
    }
}
