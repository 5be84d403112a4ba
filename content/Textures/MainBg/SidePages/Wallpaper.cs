namespace Textures.MainBg;

static class Wallpaper
{
    /// Repeats small drawings in rows, below the height `top`. Each is turned a little. `apart` is the distance of their
    /// middles.
    public static void Pattern(
        this Canvas canvas,
        double top,
        (double Across, double Down) apart,
        double opacity,
        params Action<Canvas>[] drawings
    )
    {
        var chance = new Chance(1);
        using var faded = canvas.Faded(opacity);
        var row = 0;
        for (var y = top; y < 1400; y += apart.Down, row++)
        {
            var next = row;
            for (var x = 40 + row % 2 * apart.Across / 2; x < 800; x += apart.Across)
                using (canvas.At(x, y, chance.Of(-16, -8, 8, 14)))
                    drawings[next++ % drawings.Length](canvas);
        }
    }
}
