namespace Prefabs.Battle.Bg;

/// A tram that has a face. `Side` is -1 at the left of the hall, and 1 at the right. The tram reaches from the distance `Near` to
/// `Far`. `Color` is below its windows, `Cream` around them, and `Trim` is that of the stripes.
abstract record Tram(int Side, double Near, double Far, string Color, string Cream, string Trim)
{
    const double Bottom = .38;
    const double Belt = 1.55;
    const double Top = 3.15;

    public void Draw(Canvas canvas, Camera camera)
    {
        var x = Side * 3.3;
        canvas.Fill(camera.Ground().Box(x - Side * .1, Near - .2, x + Side * 2.4, Far), Ink, .45);
        var wall = camera.Wall(x);
        canvas.Inked(wall.Box(Near, Bottom, Far, Top), Ink, 7);
        canvas.Fill(wall.Box(Near, Bottom, Far, Belt), wall.Hazy(Side > 0 ? Color : Dim(Color, .25)));
        canvas.Fill(wall.Box(Near, Belt, Far, Top), wall.Hazy(Side > 0 ? Cream : Dim(Cream, .3)));
        var width = (Far - Near - .8) / 5;
        var windows = Enumerable.Range(0, 5).Select(i => Near + .5 + i * width).ToArray();
        DrawWindows(canvas, wall, [.. windows.Select(z => new Window(z + .1 * width, z + .9 * width, 1.7, 2.65))]);
        canvas.Fill(wall.Box(Near, Belt - .07, Far, Belt + .05) + wall.Box(Near, Bottom, Far, Bottom + .12), wall.Hazy(Trim));
        var wheels = new[] { Near + 2, Near + 3.4, Far - 3.2, Far - 1.8 }.Select(z => Circle(z, .4, .42));
        canvas.Fill(wall.On(wheels), "#2B2350");
        using (camera.Stand(canvas, Side * 4.45, Near))
            DrawFront(canvas);
    }

    protected virtual void DrawWindows(Canvas canvas, Surface wall, Window[] windows) =>
        canvas.Fill(wall.On(windows.Select(window => window.Larger(.08).Outline)), "#3A2F6E");

    /// The front in centimetres, with 0, 0 on the rails.
    protected virtual void DrawFront(Canvas canvas)
    {
        var body = Corners((-115, -38), (-115, -330, 36), (115, -330, 36), (115, -38));
        canvas.Inked(body, Cream, 9);
        using (canvas.Inside(body))
        {
            canvas.Fill("M-120,-168 Q0,-140 120,-168 V0 H-120 Z", Fade(-100, -160, 100, -30, Lit(Color), Dim(Color, .22)));
            canvas.Fill("M-120,-168 Q0,-140 120,-168 V-156 Q0,-128 -120,-156 Z", Trim);
            canvas.Fill("M34,-340 H130 V0 H0 Q60,-120 34,-340 Z", Shade, .3);
            canvas.Fill(Box(-108, -300, -98, -60), Light, .5);
        }
    }

    protected static void Windscreen(Canvas canvas, Color light, Color deep)
    {
        canvas.Inked(
            "M-94,-186 V-264 Q-94,-276 -82,-276 H82 Q94,-276 94,-264 V-186 Q0,-168 -94,-186 Z",
            Fade(-90, -270, 90, -180, light, deep),
            4.5,
            light: "M-80,-280 H-50 L-84,-170 H-100 V-230 Z M-34,-280 H-20 L-56,-170 H-70 Z",
            bright: .45
        );
        canvas.Stroke("M-32,-276 V-178 M32,-276 V-178", Ink, 4);
    }

    /// The board with the number of the line, which is a star.
    protected static void NumberBoard(Canvas canvas, string star)
    {
        canvas.Inked(Box(-46, -318, 46, -290), "#2B2658");
        canvas.Fill(Star(0, -303, 11, 4.6), star);
    }

    protected static void Bumper(Canvas canvas, string color) =>
        canvas.Inked("M-122,-52 H122 V-30 Q0,-20 -122,-30 Z", color, 4.5, light: Box(-118, -49, 118, -44));
}
