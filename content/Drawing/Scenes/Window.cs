namespace Drawing.Scenes;

/// A window in a wall that runs away from the camera, in the wall's metres. Some have an arch at the top.
public sealed record Window(double Near, double Far, double Bottom, double Top, bool IsArched = false)
{
    public double Width => Far - Near;
    public double Height => Top - Bottom;

    public Shape Outline
    {
        get
        {
            if (!IsArched)
                return Box(Near, Top, Far, Bottom);
            var arch =
                from i in Enumerable.Range(0, 7)
                let angle = Math.PI * i / 6
                select new Corner(Near + Width / 2 * (1 - Math.Cos(angle)), Top - .4 * Width * (1 - Math.Sin(angle)));
            return Corners([(Near, Bottom), .. arch, (Far, Bottom)]);
        }
    }

    /// What is seen of the room below the lamp's light.
    public Shape LowerHalf => Box(Near, Bottom, Far, Bottom + Height * .42);

    public Shape Reflection =>
        Corners((Near, Bottom + Height * .35), (Near, Bottom + Height * .9), (Near + Width * .6, Bottom + Height * .9));

    public Shape Bars =>
        Box(Near + Width / 2 - .035, Bottom, Near + Width / 2 + .035, Top)
        + Box(Near, Bottom + Height * .6, Far, Bottom + Height * .6 + .07);

    public Shape Sill => Box(Near - .18, Bottom - .26, Far + .18, Bottom - .1);

    public Window Larger(double by) => this with { Near = Near - by, Far = Far + by, Bottom = Bottom - by, Top = Top + by };

    /// Somebody looks out of the window. Only the eyes and the hands are above the sill.
    public void Peek(Canvas canvas, Surface wall, Color skin)
    {
        double middle = (Near + Far) / 2,
            size = Width * .3;
        Shape[] hands =
        [
            Oval(middle - size * 1.45, Bottom, size * .27, .13),
            Oval(middle + size * 1.45, Bottom, size * .27, .13),
        ];
        Shape[] eyes =
        [
            Oval(middle - size * .4, Bottom + .24, size * .2, .06),
            Oval(middle + size * .4, Bottom + .24, size * .2, .06),
        ];
        canvas.Fill(wall.On([Oval(middle, Bottom + .06, size, .42), .. hands]), skin, inside: wall.On(Outline));
        canvas.Fill(wall.On(eyes), "#FFF1DD");
    }

    /// A box with flowers in front of the window.
    public void Flowers(Canvas canvas, Surface wall, Chance chance, Color color)
    {
        var plants = Enumerable
            .Range(0, 7)
            .Select(i => (Z: double.Lerp(Near, Far, i / 6.0), Height: Bottom + chance.Between(0, .16)))
            .ToList();
        canvas.Fill(wall.On(plants.Select(plant => Ring(plant.Z, plant.Height, .2, 6, 90))), "#4F8067");
        canvas.Fill(wall.On(plants.Select(plant => Ring(plant.Z, plant.Height + .1, .08, 4, 30))), color);
        canvas.Fill(wall.Box(Near - .15, Bottom - .3, Far + .15, Bottom - .02), "#6F4A78");
    }
}
