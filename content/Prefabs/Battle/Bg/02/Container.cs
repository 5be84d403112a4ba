namespace Prefabs.Battle.Bg;

/// A container at the left side of the quay, from the distance `Near` to `Far`. `Bottom` is the height on which it stands, and
/// `Mark` the sign of a shipping company.
sealed record Container(double Near, double Far, double Bottom, string Color, Shape? Mark = null)
{
    public const double Height = 2.6;

    // The signs of the companies, drawn from -1 to 1

    public static readonly Shape Wave =
        "M-1,.1 L-.6,-.25 L-.2,.05 L.2,-.3 L.6,.05 L1,-.25 V.15 L.6,.4 L.2,.1 L-.2,.4 L-.6,.15 L-1,.45 Z";

    public static readonly Shape Fish = "M-1,0 L-.6,-.35 L0,-.45 L.5,-.15 L1,-.45 L.85,0 L1,.45 L.5,.15 L0,.45 L-.6,.35 Z";

    public static readonly Shape Lightning = "M.1,-.8 L-.5,.15 H-.05 L-.2,.8 L.5,-.2 H.05 L.3,-.8 Z";

    public static readonly Shape Leaf = "M-.8,.5 L-.7,-.2 L-.1,-.6 H.8 L.7,.1 L.2,.5 H-.4 L-.9,.8 Z";

    public double Top => Bottom + Height - .05;

    public void Draw(Canvas canvas, Camera camera)
    {
        // The lowest one reaches below the quay, so that no gap is visible.
        var foot = Bottom == 0 ? -.35 : Bottom;
        var color = Dim(Color, .3);
        Door(canvas, camera.Front(Near), foot);
        var wall = camera.Wall(-Street.Wall);
        canvas.Fill(wall.Box(Near, foot, Far, Top), wall.Hazy(color));
        Ribs(canvas, wall);
        if (Mark != null)
            canvas.Fill(wall.Painted(Mark, (Near + Far) / 2, Bottom + 1.3), wall.Hazy(Mix(color, "#FFF1DD", .62)));
        Shape[] frame = [Box(Near, Top - .16, Far, Top), Box(Near, Bottom, Near + .16, Top), Box(Far - .16, Bottom, Far, Top)];
        canvas.Fill(wall.On(frame), wall.Hazy(Mix(color, "#B9B0F2", .3)));
        canvas.Fill(wall.Box(Near, Bottom, Far, Bottom + .18), Shade, .45);
    }

    void Door(Canvas canvas, Surface front, double foot)
    {
        const double Left = -Street.Wall - 2.4;
        canvas.Fill(front.Box(Left, foot, -Street.Wall, Top), front.Hazy(Dim(Color, .42)));
        var bars = new[] { .48, .91, 1.2, 1.49, 1.92 }.Select(x => Box(Left + x, Bottom + .1, Left + x + .05, Top - .1));
        canvas.Fill(front.On(bars), front.Hazy(Dim(Color, .62)));
    }

    void Ribs(Canvas canvas, Surface wall)
    {
        var count = (int)((Far - Near) / .42);
        var width = (Far - Near) / count;
        var ribs = Enumerable.Range(0, count).Select(i => Near + i * width).ToList();
        canvas.Fill(wall.On(ribs.Select(z => Box(z + .3 * width, Bottom + .2, z + .75 * width, Top - .2))), Shade, .2);
        if (Near < 30)
            canvas.Fill(wall.On(ribs.Select(z => Box(z + .75 * width, Bottom + .2, z + .84 * width, Top - .2))), "#FFD9C0", .16);
    }
}
