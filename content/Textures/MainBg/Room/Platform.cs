namespace Textures.MainBg;

/// The round platform on which the avatar stands.
static class Platform
{
    const double Height = .05;

    // The place of its middle, and its length for each metre that it's wide
    const double Middle = 3.05;
    const double Length = .92;

    public static void Draw(Canvas canvas)
    {
        using (canvas.At(10, 16))
            canvas.Fill(At(0, Circle(0, 0, .98)), Ink, .35);
        canvas.Inked(At(0, Circle(0, 0, .95)), "#4A4590", 6);
        canvas.Inked(Top(Circle(0, 0, .95)), Fade(320, 1250, 880, 1500, "#A29DE4", Steel, "#443E88"), 6);
        canvas.Fill(Top(Together(Enumerable.Range(0, 20).Select(i => Stripe(i * 18)))), Amber);
        canvas.Inked(Top(Circle(0, 0, .76)), Fade(360, 1260, 840, 1480, "#5D56A8", "#332D70"));
        canvas.Fill(Top(Star(0, 0, .56, .26, start: 180)), "#7A74C4");
        foreach (var lamp in Ring(0, 0, .855, 8, start: 22.5).All)
        {
            var (x, y) = Room.Camera.At(lamp.X, Height, Middle + lamp.Y * Length);
            canvas.Inked(Oval(x, y, 9, 5), "#FFF4CC", 3.5);
        }
    }

    static Shape Top(Shape shape) => At(Height, shape);

    /// How the camera sees a shape at this height that is drawn around the platform's middle.
    static Shape At(double height, Shape shape) => Room.Camera.Ground(height).On(shape.Stretched(1, Length).At(0, Middle));

    /// A piece of the striped ring.
    static Shape Stripe(double turn) =>
        Corners(
            Corner.Around(0, 0, .91, turn),
            Corner.Around(0, 0, .91, turn + 5),
            Corner.Around(0, 0, .91, turn + 10),
            Corner.Around(0, 0, .8, turn + 13.5),
            Corner.Around(0, 0, .8, turn + 3.5)
        );
}
