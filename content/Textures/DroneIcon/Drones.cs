using static Textures.DroneIcon.Space;

namespace Textures.DroneIcon;

static class Drones
{
    const string FanRing = "#B3AFF0",
        Gun = "#A5A1E2";

    /// A drone with two barrels and a face like a bulldog.
    [GearIcon(1100045)]
    static void Gunner(Canvas canvas)
    {
        canvas.Arm(Seen(-40, 30, -20), Seen(-88, 62, -20));
        canvas.Fan(-92, 78, -20, radius: 44, FanRing);
        using (canvas.Front(0, 0, 44))
        {
            canvas.Block(Box(-70, -56, 70, 62).Soft(36), 92, "#FF6A4A", "#D9443F");
            canvas.Flat(Box(-58, -42, 58, 20).Soft(24), Glass);
            using (canvas.At(0, -8))
                canvas.Eyes(25, 17, look: (-4, 3), "#FFE88A", anger: .45);
        }
        using (canvas.Side(70, -6, 0))
        {
            canvas.Glossy(Circle(0, 4, 26), Brass, shadow: 5);
            canvas.Inked(Circle(0, 4, 10), "#B9622F", 5);
        }
        canvas.Barrel(-34, -38, 40, radius: 21, length: 42, Gun);
        canvas.Barrel(34, -38, 40, radius: 21, length: 42, Gun);
        canvas.Arm(Seen(60, 34, -20), Seen(88, 62, -20));
        canvas.Fan(92, 78, -20, radius: 46, FanRing);
    }

    /// A drone with one eye and one long barrel.
    [GearIcon(1100046)]
    static void Sniper(Canvas canvas)
    {
        using (canvas.Front(0, 0, 34))
        {
            canvas.Block(Box(-56, -58, 56, 54).Soft(42), 88, "#AAA2F4", "#7A70D0");
            canvas.Glossy(Circle(0, -4, 44), Amber, shadow: 6);
            canvas.Flat(Circle(0, -4, 32), "#59D6E0", inside: Lid);
            canvas.Fill(Circle(-3, 5, 10), Ink);
            canvas.Fill(Circle(-8, 0, 4), White);
        }
        canvas.Barrel(0, -44, 34, radius: 14, length: 92, Gun);
        canvas.Barrel(0, -44, 112, radius: 20, length: 24, Amber);
        canvas.Fan(0, 84, -4, radius: 72, "#4FAE9F", height: 16);

        void Lid() => canvas.Inked(Box(-60, -60, 60, -14), "#6A62BD", 7);
    }

    /// A drone behind a shield.
    [GearIcon(1100047)]
    static void Guard(Canvas canvas)
    {
        canvas.Arm(Seen(-40, 30, -20), Seen(-88, 40, -30));
        canvas.Fan(-92, 54, -30, radius: 42, FanRing);
        using (canvas.Front(0, 34, 10))
        {
            canvas.Block(Box(-56, -50, 56, 46).Soft(42), 70, "#BCD6F8", "#6F9FE0");
            canvas.Flat(Box(-46, -38, 46, 18).Soft(24), Glass);
            using (canvas.At(0, -11))
                canvas.Eyes(21, 15, look: (-4, 2), "#BFF6FF");
        }
        canvas.Arm(Seen(46, 30, -20), Seen(88, 40, -30));
        canvas.Fan(92, 54, -30, radius: 44, FanRing);
        using var shield = canvas.Front(0, -36, 56);
        canvas.Block(
            Corners((-76, -42, 16), (0, -52, 40), (76, -42, 16), (70, 26, 50), (0, 84, 12), (-70, 26, 50)),
            18,
            Blue,
            "#2F5596"
        );
        canvas.Glossy(Corners((-44, -14), (0, 12), (44, -14), (44, 8), (0, 36), (-44, 8)).Soft(4), Gold, shadow: 4);
    }

    /// A drone that carries lightning in its arms.
    [GearIcon(1100048)]
    static void Quickener(Canvas canvas)
    {
        canvas.Glossy(Circle(0, 6, 82), Soft("#7BE6C4", "#46B79F"), shadow: 20);
        using (canvas.Front(2, 26, 62))
        {
            canvas.Flat(Box(-50, -34, 50, 32).Soft(31), Glass);
            var happy = Arc(-22, 2, 13, -75, 75) + Arc(22, 2, 13, -75, 75);
            canvas.Stroke(happy, "#C9FFE9", 9);
            canvas.Stroke(Arc(0, 7, 9, 110, 250), "#C9FFE9", 7);
        }
        canvas.Fan(0, 92, 0, radius: 62, Gold);
        using (canvas.At(-30, 76, turn: 6))
            Lightning(canvas);
        canvas.Cord(Curve((-82, 44), (-96, 70), (-74, 92)), "#A5F2D8", 21);
        canvas.Cord(Curve((64, 52), (56, 92), (16, 98)), "#A5F2D8", 21);
    }

    public static void Lightning(Canvas canvas)
    {
        var bolt = Corners((14, -56, 5), (-36, 10, 5), (-6, 10, 2), (-16, 56, 5), (36, -14, 5), (6, -14, 2));
        canvas.Glossy(bolt, Soft(Amber, Gold), shadow: 8);
    }

    /// A mirror ball with a face.
    [GearIcon(1100049)]
    static void Avenger(Canvas canvas)
    {
        canvas.Fan(-100, 52, -30, radius: 36, Gold);
        canvas.MirrorBall();
        canvas.Fill(Star(-26, -62, 24, 5, count: 4) + Star(58, 52, 16, 3, count: 4), White);
        using (canvas.Around(0, 88, 0))
            canvas.Glossy(Oval(0, -12, 24, 10).Deep(0, 18), Gold, shadow: 5);
        canvas.Fan(102, 44, -20, radius: 38, Gold);
    }

    /// A bumblebee whose sting is a burning fuse.
    [GearIcon(1100050)]
    static void Kamikaze(Canvas canvas)
    {
        Wing(canvas, -6, -46, turn: -34, size: .95);
        Wing(canvas, 42, -44, turn: 12, size: 1.05);
        using (canvas.At(20, 4))
        {
            canvas.Cord("M56,-28 C84,-40 92,-14 108,-26", "#F7D9A8", 13);
            canvas.Glossy(Circle(0, 0, 70), Soft(Gold, Amber), shadow: 16, inside: Stripes);
            const string Scarf = "M-20,40 Q-30,52 -30,64 L30,84 L88,90 L74,72 L92,58 L40,60 Z";
            canvas.Glossy(Scarf, Red, shadow: 7);
        }
        using (canvas.At(134, -30))
            canvas.Spark(32);
        using (canvas.Around(0, 6, 70))
            canvas.Flat(Circle(0, 0, 54), Red);
        using (canvas.Around(0, 6, 90))
            canvas.Glossy(Circle(0, 0, 53), Soft(Gold, Amber), shadow: 10, inside: Cap);
        using (canvas.Front(0, 6, 132))
            Face(canvas);

        void Stripes()
        {
            using (canvas.Front(0, 0, 46))
                canvas.Stroke(Circle(0, 0, 53), Navy, 17);
            using (canvas.Front(0, 0, 9))
                canvas.Stroke(Arc(0, 0, 69, -55, 160), Navy, 17);
        }

        void Cap() => canvas.Inked("M-70,-4 C-40,-22 30,-6 60,22 V-70 H-70 Z", "#8A5A86", 6);
    }

    public static void Wing(Canvas canvas, double x, double y, double turn, double size)
    {
        using var moved = canvas.At(x, y, turn, size);
        canvas.Glossy("M-6,10 C-46,-20 -50,-78 -8,-88 C34,-92 40,-30 8,10 Z", "#D6E9FF", shadow: 8);
        canvas.Stroke(Curve((-2, -10), (-10, -36), (-6, -60)), "#8B9FE0", 6, .8);
    }

    /// Large goggles above a grin.
    static void Face(Canvas canvas)
    {
        canvas.Inked("M-30,12 C-10,22 10,22 30,12 C28,44 -26,44 -30,12 Z", Paper, 5);
        foreach (var x in (double[])[-21, 21])
        {
            canvas.Glossy(Circle(x, -13, 21), Amber, 6, 4);
            canvas.Inked(Circle(x, -13, 13), "#BFF6FF");
            canvas.Fill(Oval(x - 3, -10, 6, 7), Ink);
        }
    }
}
