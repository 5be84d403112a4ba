namespace FX.Strength;

/// Fire and strong arms for somebody whose shots hurt more.
static class Power
{
    [Thing("arm", 108, 108)]
    static void Arm(Canvas canvas)
    {
        using var larger = canvas.At(0, 0, -6, 1.3);
        canvas.StrongArm(Soft(Lemon, Amber));
    }

    /// The player sees his own glove from behind.
    [Thing("glove", 90, 130)]
    static void Glove(Canvas canvas)
    {
        canvas.Glossy(Box(-40, -6, 40, 42).Soft(12), Amber, shadow: 8);
        canvas.BoxingGlove();
    }

    [Sprite("ring", 290, 290)]
    static void Ring(Canvas canvas) => Aura.Ring(canvas, Red, "#FFD08A", dashes: 9);

    /// A flame that stands on 0, 0. It's 156 high.
    static readonly Shape s_flame =
        "M-46,0 C-60,-50 -20,-76 2,-156 C10,-112 12,-96 26,-78 C52,-50 54,-30 46,0 C30,20 -30,20 -46,0 Z";

    /// The flame's tip moves from side to side.
    [Thing("flame", 66, 130, Frames = 3)]
    static void Flame(Canvas canvas, int frame)
    {
        using var leaning = canvas.Plane((0, 0), (1, 0), (.08 - frame * .08, 1));
        canvas.Flames(s_flame, s_flame.Scaled(.68), s_flame.Scaled(.38), 9);
    }

    /// Fire climbs up both sides of the screen.
    [Screen("screen")]
    static void Frame(Canvas canvas)
    {
        canvas.Mist(Red, .7, .6, "#C9304A");
        var fall = new Chance(8);
        var flames = new List<(Shape Outline, double X, double Y)>();
        foreach (var side in (int[])[-1, 1])
        {
            var x = side * (Screens.Width + 4);
            for (double y = Screens.Height + 20; y > -400; y -= fall.Between(40, 60) + y * .04)
            {
                var size = fall.Between(.9, 1.2) + y * .0006;
                flames.Add((s_flame.Scaled(size).Turned(-side * fall.Between(14, 34)).At(x, y), x, y));
            }
        }
        canvas.Flames(All(1), All(.64), All(.34), 9);

        // Each flame becomes smaller around its foot
        Shape All(double size) => Together(flames.Select(flame => flame.Outline.Scaled(size, flame.X, flame.Y)));
    }
}
