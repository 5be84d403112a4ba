/*
 * Draws the light cone, the pool on the ground, the hanging lamp and a moth as separate sprites,
 * each painted from back to front.
 */
namespace FX.SpawnLight;

/// The street lamp under which the opponent appears.
static class Lamp
{
    [Sprite("cone", 430, 860, X = 215, Y = 800)]
    static void Cone(Canvas canvas)
    {
        var warm = Down(-790, 0, (0, "#FFF3C4", .85), (.5, "#FFE09A", .42), (1, "#FFD08A", .2));
        // The warm cone is wider than the white one that follows, so the light is strongest along
        // the middle.
        canvas.Fill("M-26,-790 L-206,-4 H206 L26,-790 Z", warm);
        var white = Down(-790, 0, (0, White, .8), (.6, "#FFF3C4", .3), (1, "#FFF3C4", .12));
        canvas.Fill("M-12,-790 L-96,10 H96 L12,-790 Z", white);
    }

    /// The light on the ground, with a star in it.
    [Sprite("pool", 440, 130)]
    static void Pool(Canvas canvas)
    {
        // Halo and star are both flattened by this: the halo's radius of 212 becomes 59 in height,
        // which fits into the picture's 130.
        using var ground = canvas.Stretched(1, .28);
        canvas.Halo(0, 0, 212, "#FFE9B4", .95);
        canvas.Fill(Star(0, 0, 176, 92).Soft(8), Spark, .75);
    }

    /// The lamp on its cable, which continues beyond the picture.
    [Sprite("lamp", 130, 500, X = 65, Y = 400, Scale = .6)]
    static void Hanging(Canvas canvas)
    {
        canvas.Shine(0, 40, 96, "#FFE7A8", .9);
        // At scale .6 the cord begins 420 above 0, which is 20 beyond the picture. The shade
        // covers its lower end.
        canvas.Cord("M0,-700 V-30", Steel, 6);
        canvas.Glossy("M-66,32 C-62,-20 -30,-36 0,-36 C30,-36 62,-20 66,32 Z", "#4FAE9F", 8);
        canvas.Flat(Oval(0, 32, 66, 13), "#FFF6CF", 7);
    }

    [Sprite("moth", 40, 38, Scale = .235, Frames = 2)]
    static void Moth(Canvas canvas, int frame)
    {
        // The frame picks the wing, so more frames need more shapes here.
        string[] wing = ["M0,-8 C6,-70 30,-80 34,-44 C34,-14 14,0 0,6 Z", "M0,-6 C20,-62 66,-56 58,-14 C54,18 18,14 0,10 Z"];
        foreach (var side in Both(wing[frame]))
            canvas.Glossy(side, "#E0C9EE", shadow: 5);
        canvas.Glossy(Oval(0, 4, 10, 26), "#8D6FA8", 6, shadow: 4);
    }
}
