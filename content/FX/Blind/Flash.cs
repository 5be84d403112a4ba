namespace FX.Blind;

/// A light bulb has exploded before the player's eyes.
static class Flash
{
    /// A glint on each of the opponent's eyes.
    [Sprite("glints", 200, 130, Scale = .65)]
    static void Glints(Canvas canvas)
    {
        foreach (var x in (int[])[-62, 62])
        {
            canvas.Shine(x, 0, 92, "#FFF3A0", 1, White);
            var glint = Star(x, 0, 74, 15, 4).Soft(2);
            canvas.Fill(glint, White);
            canvas.Stroke(glint, Gold, 6);
            canvas.Fill(Star(x, 0, 40, 12, 4, start: 45).Soft(2), Spark);
        }
    }

    [Thing("tear", 18, 22)]
    static void Tear(Canvas canvas)
    {
        const string Drop = "M0,-70 C10,-34 46,-10 46,24 C46,52 24,70 0,70 C-24,70 -46,52 -46,24 C-46,-10 -10,-34 0,-70 Z";
        canvas.Glossy(Drop, "#8FD3FF", shadow: 10);
        canvas.Stroke(Arc(0, 24, 28, 200, 270), White, 9, .9);
    }

    [Screen("glare")]
    static void Glare(Canvas canvas)
    {
        canvas.Fill(Box(-Screens.Width, -Screens.Height, Screens.Width, Screens.Height), "#FFD98A");
        canvas.Shine(0, -60, 620, Gold, .5, "#FFF3C4");
    }

    // The bulb stays in the eyes for a while, in three sizes and colours

    [Screen("after1")]
    static void Remains1(Canvas canvas) => Remains(canvas, (-40, -130, 8, 2.7), (190, 190, -30, 1.5), (-230, 290, 24, 1.1));

    [Screen("after2")]
    static void Remains2(Canvas canvas) => Remains(canvas, (70, 60, -14, 2.5), (-210, -260, 20, 1.6), (230, -330, 40, 1));

    [Screen("after3")]
    static void Remains3(Canvas canvas) => Remains(canvas, (-90, 120, 30, 2.3), (150, -200, -24, 1.9), (-240, -400, -10, .9));

    static void Remains(Canvas canvas, params (double X, double Y, double Turn, double Size)[] places)
    {
        canvas.Mist("#FFE3A0", .45, .3, "#FFD98A");
        (string Color, string Edge)[] colors = [("#2E8F86", "#7DF0C8"), ("#8A3F9E", "#FFA0E0"), ("#3A55C4", "#8FD3FF")];
        foreach (var ((x, y, turn, size), (color, edge)) in places.Zip(colors))
            using (canvas.At(x, y, turn, size))
                Bulb(canvas, color, edge);
    }

    /// A bulb without sharp edges, because the eyes see it only from memory.
    static void Bulb(Canvas canvas, string color, string edge)
    {
        Shape bulb = "M-33,66 C-33,42 -74,36 -74,-8 C-74,-48 -42,-74 0,-74 C42,-74 74,-48 74,-8 C74,36 33,42 33,66 L28,112 H-28 Z";
        for (var layer = 0; layer < 12; layer++)
            canvas.Fill(bulb.Scaled(1.3 - .055 * layer), Mix(edge, color, Math.Min(1, layer / 7.0)), .05 + .012 * layer);
        for (var layer = 0; layer < 8; layer++)
            canvas.Fill(Star(0, -4, 60 - 5 * layer, 24 - 2.4 * layer, 4).Soft(3), edge, .16);
    }
}
