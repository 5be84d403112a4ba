namespace Drawing.Scenes;

/// A house at a street that runs away from the camera. X is the place of its front: negative at the left side of the street.
/// It reaches from the distance `Near` to `Far`.
public sealed partial record House(double X, double Near, double Far, double Height, int Floors, string Color)
{
    /// The height at which the floors above the shop begin.
    const double FirstFloor = 3.7;

    /// So many of the windows have light: 0 is none, 1 all.
    public double Lit { get; init; } = .4;

    /// The colour of the shop's awning, if there is a shop.
    public string? Shop { get; init; }

    /// The skin of somebody who looks out of the first window with light.
    public string? Neighbour { get; init; }

    /// The colour of the flowers in front of the windows behind that one, and the count of these windows.
    public (string Color, int Count) Flowers { get; init; }

    public bool HasArches { get; init; }

    /// The height of the chimneys. 0 is a house without any.
    public double Chimneys { get; init; }

    /// 1 points away from the street at the right side, and -1 at the left one.
    int Side => Math.Sign(X);

    public void Draw(Canvas canvas, Camera camera, Chance chance)
    {
        if (Chimneys > 0)
            foreach (var place in new[] { .22, .66 })
                DrawChimney(canvas, camera, double.Lerp(Near, Far, place));
        var wall = camera.Wall(X);
        canvas.Fill(camera.Front(Near).Box(X, -.4, X + Side * 9, Height), camera.Front(Near).Hazy(Dim(Color, .5)));
        canvas.Fill(wall.Box(Near, -.4, Far, Height), wall.Hazy(Color));
        DrawEveningLight(canvas, wall);
        var windows = Windows().ToLookup(_ => chance.Says(Lit));
        DrawWindows(canvas, wall, [.. windows[true]], [.. windows[false]]);
        DrawLedges(canvas, camera, wall);
        if (Neighbour != null)
            windows[true].First().Peek(canvas, wall, Neighbour);
        foreach (var window in windows[true].Skip(1).Take(Flowers.Count))
            window.Flowers(canvas, wall, chance, Flowers.Color);
        if (Shop != null)
            new Shop(X, Near + .45, Far - .45, Shop).Draw(canvas, camera, chance);
    }

    /// The light that falls through the shop window.
    public void LightPavement(Canvas canvas, Camera camera)
    {
        if (Shop == null)
            return;
        var middle = (Near + Far) / 2;
        var light = Fade(camera.At(X, 0, middle).X, 0, camera.At(X * .66, 0, middle).X, 0, (0, "#FFCF7A", .5), (1, "#FFB27A", 0));
        canvas.Fill(camera.Ground().Box(X, Near + .5, X * .66, Far - .5), light);
    }

    /// The houses at the left lie in the shadow, but for a last patch of light. On those at the right, which are in the sun, the
    /// neighbour's shadow begins to rise.
    void DrawEveningLight(Canvas canvas, Surface wall)
    {
        if (Side < 0)
        {
            var sun = Corners((double.Lerp(Near, Far, .3), Height), (Far, Height), (Far, Height * .55));
            canvas.Fill(wall.On(sun), "#FF9D86", .2);
        }
        else
        {
            var middle = double.Lerp(Near, Far, .45);
            var shadow = Corners((Near, 0), (Near, Height * .52), (middle, Height * .3), (Far, Height * .16), (Far, 0));
            canvas.Fill(wall.On(shadow), Shade, .2);
        }
    }

    IEnumerable<Window> Windows()
    {
        var inRow = Math.Max(2, (int)((Far - Near) / 2.2));
        double width = (Far - Near) / inRow,
            height = (Height - FirstFloor - .5) / Floors;
        return from floor in Enumerable.Range(0, Floors)
            from i in Enumerable.Range(0, inRow)
            let near = Near + i * width
            let bottom = FirstFloor + floor * height
            select new Window(near + width * .24, near + width * .76, bottom + height * .2, bottom + height * .84, HasArches);
    }

    void DrawWindows(Canvas canvas, Surface wall, Window[] lit, Window[] dark)
    {
        Window[] all = [.. lit, .. dark];
        var frames = wall.Hazy(Dim(Color, .5));
        canvas.Fill(wall.On(all.Select(window => window.Larger(.1).Outline)), frames);
        canvas.Fill(wall.On(dark.Select(window => window.Outline)), wall.Hazy(Side < 0 ? "#5A5AA6" : "#8B5F93"));
        canvas.Fill(wall.On(dark.Select(window => window.Reflection)), "#FFD9C0", .22);
        canvas.Fill(wall.On(lit.Select(window => window.Outline)), wall.Hazy("#FFD877", .8));
        canvas.Fill(wall.On(lit.Select(window => window.LowerHalf)), "#F08A4A", .4);
        if (Near < 30)
            canvas.Fill(wall.On(all.Select(window => window.Bars)), frames);
        canvas.Fill(wall.On(all.Select(window => window.Sill)), wall.Hazy(Mix(Color, "#FFE9C8", .38)));
    }
}
