namespace Weapons.Base.Aim;

/// The fire at the muzzles. All flashes have their middle at 0, 0.
static class Flashes
{
    // Single flames, from their foot upwards. The foot is 2 wide, and the flame 1 long.
    static readonly Shape s_spike = "M-1,0 Q-.55,-.34 0,-1 Q.55,-.34 1,0 Z";
    static readonly Shape s_leaf = "M-1,0 Q-2.76,-.53 0,-1 Q2.76,-.53 1,0 Z";
    static readonly Shape s_petal = "M-1,0 C-1.73,-.83 -.7,-1.23 0,-1 C.7,-1.23 1.73,-.83 1,0 Z";

    static readonly Heat s_own = new("#FF8A2B", Ember, "#FFD54A");
    static readonly Heat s_opponent = new(Red, "#A82A4E", "#FFB072");

    /// A full, round star with sparks.
    [Flash("flash_Revolver", 260)]
    static void Revolver(Canvas canvas, double turn, Chance chance)
    {
        var flames = Flames(s_spike, radius: 44, width: 34, Even(8, 118, less: .66, turn, chance));
        Burn(canvas, flames, s_own, glow: 128, rim: 7);
        for (var at = turn - 8; at < turn + 350; at += 120)
        {
            var spark = Corners((0, -117), (6.5, -104), (0, -91), (-6.5, -104)).Turned(at);
            canvas.Fill(spark, Gold);
            canvas.Stroke(spark, Ember, 4);
        }
    }

    /// Small and quick, with the form of leaves.
    [Flash("flash_Pistol", 210)]
    static void Pistol(Canvas canvas, double turn, Chance chance)
    {
        turn = turn * 1.5 + 56;
        var flames = Flames(s_leaf, radius: 25, width: 19, Even(6, 95, less: .7, turn, chance));
        Burn(canvas, flames, s_own, glow: 103, rim: 6, core: .4);
        for (var at = turn + 60; at < turn + 360; at += 120)
            Hot(canvas, Arc(0, 0, 88, at - 7.5, at + 7.5), 4.5, 2.8);
    }

    /// The largest flash. Burning splinters fly out of it.
    [Flash("flash_Shotgun", 380)]
    static void Shotgun(Canvas canvas, double turn, Chance chance)
    {
        for (var at = turn + 100; at < turn + 460; at += 72)
            using (canvas.At(0, 0, at + chance.Between(-9, 9)))
            {
                Shape splinter = "M-13,-90 L-15,-146 L-2,-139 L5,-180 L17,-132 L4,-140 L13,-90 Z";
                canvas.Fill(splinter, Spark);
                canvas.Stroke(splinter, Ember, 8);
            }
        var flames = Flames(s_petal, radius: 78, width: 44, Even(9, 126, less: .84, turn + 90, chance));
        Burn(canvas, flames, s_own, glow: 188, rim: 9, core: .5);
    }

    /// A long thin ray through a ring.
    [Flash("flash_Rifle", 320)]
    static void Rifle(Canvas canvas, double turn, Chance chance)
    {
        using var turned = canvas.At(0, 0, turn * .6 - 36, scale: chance.Between(.94, 1));
        double[] lengths = [152, 74, 116, 68, 130, 68, 116, 74];
        var flames = Flames(s_spike, radius: 36, width: 25, lengths.Select((length, i) => (i * 45.0, length)));
        Burn(canvas, flames, s_own, glow: 158, rim: 6, core: .48);
        for (var quarter = 0; quarter < 360; quarter += 90)
            Hot(canvas, Arc(0, 0, 92, quarter + 14, quarter + 76), 4, 2);
    }

    /// A small round light with short lines around it.
    [Flash("flash_Submachine", 190)]
    static void Submachine(Canvas canvas, double turn, Chance chance)
    {
        var flames = Flames(s_spike, radius: 24, width: 24, Even(6, 62, less: .8, turn + 101, chance));
        Burn(canvas, flames, s_own, glow: 93, rim: 5);
        for (var at = turn + 116; at < turn + 476; at += 60)
            using (canvas.At(0, 0, at))
                Hot(canvas, "M0,-68 V-84", 5, 3);
    }

    /// The opponent's flash, seen from the front with the muzzle in its middle.
    [Flash("flash_enemy", 300)]
    static void Opponent(Canvas canvas, double turn, Chance chance)
    {
        var flames = Flames(s_spike, radius: 50, width: 31, Even(10, 132, less: .6, turn + 99, chance));
        Burn(canvas, flames, s_opponent, glow: 148, rim: 8);
        canvas.Fill(Circle(0, 0, 15), Ink);
        canvas.Fill(Circle(0, 0, 9), "#A82A4E");
    }

    /// Flames in all directions. Every second one is shorter by the factor `less`.
    static IEnumerable<(double Turn, double Length)> Even(int count, double length, double less, double turn, Chance chance) =>
        Enumerable
            .Range(0, count)
            .Select(i => (turn + i * 360.0 / count, length * (i % 2 == 0 ? 1 : less) * chance.Between(.86, 1)));

    /// Flames around a ball of this radius. `width` is that of a flame's foot.
    static Shape Flames(Shape form, double radius, double width, IEnumerable<(double Turn, double Length)> flames)
    {
        var foot = radius * .95;
        return Merged([
            Circle(0, 0, radius),
            .. flames.Select(flame => form.Stretched(width / 2, flame.Length - foot).At(0, -foot).Turned(flame.Turn)),
        ]);
    }

    /// Flames that are hotter towards the middle, and the light around them. `core` is the size of the white part.
    static void Burn(Canvas canvas, Shape flames, Heat heat, double glow, double rim, double core = .44)
    {
        canvas.Fill(
            Circle(0, 0, glow),
            Outwards(0, 0, glow, (0, "#FFF7C9", .85), (.3, "#FFD268", .42), (.65, heat.Edge, .14), (1, heat.Edge, 0))
        );
        canvas.Fill(flames, heat.Edge);
        canvas.Stroke(flames, heat.Rim, rim);
        canvas.Fill(flames.Scaled((1 + core) / 2), heat.Middle);
        canvas.Fill(flames.Scaled(core), Spark);
    }

    /// A glowing line.
    static void Hot(Canvas canvas, Shape line, double width, double edge)
    {
        canvas.Stroke(line, Ember, width + 2 * edge);
        canvas.Stroke(line, Gold, width);
    }

    /// The colours of flames: at their edge, of the line around them, and further inside.
    sealed record Heat(string Edge, string Rim, string Middle);
}

/// Marks a method that draws a flash. Each shot shows another one of its three pictures, NAME_1 to NAME_3. The method gets the
/// angle by which the flash is turned, and the chance.
sealed class FlashAttribute(string name, int size) : PictureAttribute(name, size, size)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        new[] { 0.0, 24, 12.5 }.Select((turn, i) => Recipe($"{Name}_{i + 1}", canvas => DrawFlash(canvas, draw, turn, new(i))));

    void DrawFlash(Canvas canvas, Draw draw, double turn, Chance chance)
    {
        using var middle = canvas.At(Width / 2.0, Height / 2.0);
        draw(canvas, turn, chance);
    }
}
