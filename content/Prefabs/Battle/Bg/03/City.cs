/*
 * Paints the view in layers from far to near: two rows of towers, the big wheel with its glow, two
 * houses and a water tower. The towers and the wheel are in picture coordinates, and the rest goes
 * through the camera in metres. One Chance with a fixed seed passes through Towers and Neighbour.
 * Any number drawn more or less, or a changed order of these calls, therefore alters what is
 * painted after it.
 */
namespace Prefabs.Battle.Bg;

/// What is seen from the roof: towers with lit windows, the fair across the river, and the neighbours.
static class City
{
    const string Lamp = "#FFD98A";

    public static void Draw(Canvas canvas, Camera camera)
    {
        var chance = new Chance(31);
        Towers(canvas, chance, 120, 1080, ground: 860, height: (130, 330), "#7A4A9C");
        Towers(canvas, chance, 60, 1140, ground: 870, height: (60, 210), "#553C8E");
        using (canvas.At(452, 676))
            BigWheel(canvas);
        canvas.Glow(610, 830, 420, 120, (0, "#FFB0A0", .7), (1, "#E0689C", 0));
        Neighbour(canvas, camera, chance, -17, -9.6, z: 44, height: 15, "#5A4698");
        Neighbour(canvas, camera, chance, 11.5, 19, z: 40, height: 11, "#6F4A98");
        using (camera.Stand(canvas, 9.8, 25))
            WaterTower(canvas);
    }

    /// A row of towers on the height `ground` of the picture. They are lower in the middle, where the opponent stands.
    static void Towers(
        Canvas canvas,
        Chance chance,
        double left,
        double right,
        double ground,
        (int Least, int Most) height,
        string color
    )
    {
        List<Shape> towers = [],
            windows = [];
        // The step between towers can be -6, which makes them overlap, but with a width of at
        // least 40 x still grows. Only the left edge is checked against `right`, so the last tower
        // may reach past it.
        for (var x = left; x < right; x += chance.Of(-6, 0, 10))
        {
            var width = chance.Whole(40, 84);
            // The factor is .6 in the middle of the picture, at 600, and 1.2 at 540 units from it.
            // A height of 200 becomes 120 there and 240 at the side.
            var top = ground - chance.Whole(height.Least, height.Most) * (.6 + .6 * Math.Abs(x + width / 2 - 600) / 540);
            var tip = chance.Says(.3) ? 16 : 0;
            towers.Add(Corners((x, ground), (x, top), (x + width / 2, top - tip), (x + width, top), (x + width, ground)));
            // Windows are 6 by 7 in a grid of 13 by 15. The limit of 9 before the right edge
            // leaves at least 3 units of wall: a tower 40 wide gets two columns, at 7 and 20.
            for (var y = top + 12; y < 800; y += 15)
            for (var window = x + 7; window < x + width - 9; window += 13)
                if (chance.Says(.3))
                    windows.Add(Box(window, y, window + 6, y + 7));
            x += width;
        }
        canvas.Fill(Together(towers), Down(ground - 320, ground, color, Mix(color, "#FF9A9A", .6)));
        canvas.Fill(Together(windows), Lamp, .75);
    }

    static void BigWheel(Canvas canvas)
    {
        canvas.Fill("M0,0 L-46,150 H-34 L0,30 L34,150 H46 Z", "#6A4596");
        canvas.Stroke(Circle(0, 0, 88), "#D98AC8", 3.5);
        canvas.Stroke(Circle(0, 0, 76), "#A866B4", 2);
        // The 16 places lie on the outer circle, radius 88, and i % 4 runs through the colours
        // four times.
        foreach (var (i, (x, y)) in Ring(0, 0, 88, 16).All.Index())
        {
            canvas.Stroke(Line((0, 0), (x, y)), "#A866B4", 1.6);
            string[] colors = ["#FFD36B", "#FF7A9A", "#6FF0E0", "#FFB06A"];
            canvas.Fill(Circle(x, y, 8), colors[i % 4], .3);
            // Only moved to its place and not turned, so each cabin hangs upright wherever it is
            // on the wheel.
            canvas.Fill(((Shape)"M-5,0 h10 v5 q-5,5 -10,0 z").At(x, y), colors[i % 4]);
        }
        canvas.Fill(Circle(0, 0, 7), "#FFE9B0");
    }

    /// A house beside this one, seen over the edge of the roof.
    static void Neighbour(
        Canvas canvas,
        Camera camera,
        Chance chance,
        double left,
        double right,
        double z,
        double height,
        string color
    )
    {
        // The side that can be seen faces the middle: the right wall of a house at the left (-9.6)
        // and the left wall of one at the right (11.5). A house has to lie wholly on one side of x
        // 0.
        var side = camera.Wall(right < 0 ? right : left);
        canvas.Fill(side.Box(z, -9, z + 10, height), side.Hazy(right < 0 ? Dim(color, .2) : Lit(color, .14)));
        var front = camera.Front(z);
        canvas.Fill(front.Box(left, -9, right, height), Across(0, 1, Mix(color, "#8A4FA0", .38), Mix(color, "#A857A0", .7)));
        Windows(canvas, front, chance, left, right, height);
        canvas.Fill(front.Box(left - .2, height, right + .2, height + .4), front.Hazy(Lit(color, .25)));
        var width = right - left;
        // The block on the roof starts at height + .3, inside the ledge that ends at + .4, so no
        // gap is left between them.
        canvas.Fill(front.Box(left + width * .2, height + .3, left + width * .42, height + 1.8), front.Hazy(Dim(color, .2)));
    }

    static void Windows(Canvas canvas, Surface front, Chance chance, double left, double right, double height)
    {
        // Rounds down and then spreads the columns over the full width: 7.4 metres give 4 columns
        // of 1.85, and 7.5 give 5 of 1.5. A house narrower than 1.5 would get a count of 0 and no
        // windows.
        var count = (int)((right - left) / 1.5);
        var width = (right - left) / count;
        // ToLookup runs the query at once and asks chance once for each window, so the dark and
        // the lit ones are two parts of one choice. A key that never came up gives an empty group
        // and no error.
        var windows = (
            from i in Enumerable.Range(0, count)
            from floor in Enumerable.Range(0, (int)((height + 4) / 2.2))
            let x = left + (i + .28) * width
            let y = height - 2.1 - floor * 2.2
            select Box(x, y, x + width * .5, y + 1.2)
        ).ToLookup(_ => chance.Says(.38));
        canvas.Fill(front.On(windows[false]), Shade, .3);
        canvas.Fill(front.On(windows[true]), Lamp, .9);
    }

    static void WaterTower(Canvas canvas)
    {
        const string Wood = "#6A4A92",
            Iron = "#3A2C70";
        canvas.Stroke("M-130,0 L-100,-500 M130,0 L100,-500 M0,0 V-500 M-120,-160 L110,-330 M120,-160 L-110,-330", Iron, 6);
        // The tank sits on the legs, which end at -500, and the roof on the tank at -800. In the
        // centimetres of Stand that makes 9 metres up to the tip.
        canvas.Fill(Box(-150, -800, 150, -500), Across(1, 0, (0, Lit(Wood, .25)), (.45, Wood), (1, Dim(Wood, .5))));
        canvas.Stroke("M-100,-500 V-800 M-50,-500 V-800 M0,-500 V-800 M50,-500 V-800 M100,-500 V-800", Iron, 2, .5);
        canvas.Stroke("M-150,-560 H150 M-150,-660 H150 M-150,-760 H150", "#2A2258", 3, .7);
        canvas.Fill("M-170,-800 L0,-900 L170,-800 Z", Across(1, 0, Lit(Wood, .1), Dim(Wood, .6)));
    }
}
