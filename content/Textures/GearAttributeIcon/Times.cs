namespace Textures.GearAttributeIcon;

/// The times of skills and drones. Rows show these icons small, so each is one large thing with few details.
static class Times
{
    /// A stopwatch with icicles.
    [Icon("icon_count_down")]
    static void Cooldown(Canvas canvas)
    {
        canvas.Glossy(Box(-15, -112, 15, -78).Soft(8), Amber, shadow: 5);
        using (canvas.At(0, 0, turn: 42))
            canvas.Glossy(Box(-12, -106, 12, -80).Soft(7), Amber, shadow: 5);
        canvas.Glossy(Circle(0, 2, 86), Soft("#7FC8F0", Blue), shadow: 12);
        Icicle(canvas, -58, 58, half: 15, length: 44);
        Icicle(canvas, -20, 76, half: 17, length: 46);
        Icicle(canvas, 24, 76, half: 15, length: 34);
        Icicle(canvas, 58, 56, half: 13, length: 30);
        using (canvas.At(0, 2))
            canvas.ClockFace(61, hour: 70);
    }

    static void Icicle(Canvas canvas, double x, double y, double half, double length) =>
        canvas.Glossy(Corners((x - half, y, 5), (x + half, y, 5), (x, y + length, 2)), "#DFF6FF", shadow: 5);

    [Icon("icon_duration")]
    static void Hourglass(Canvas canvas)
    {
        const string Glass =
            "M-54,-76 H54 C56,-30 12,-22 12,0 C12,22 56,30 54,76 H-54 C-56,30 -12,22 -12,0 C-12,-22 -56,-30 -54,-76 Z";
        canvas.Glossy(Glass, Bottles.Glass, shadow: 9, inside: Sand);
        canvas.Glossy(Box(-72, -94, 72, -69).Soft(10), Lavender, shadow: 6);
        canvas.Glossy(Box(-72, 70, 72, 95).Soft(10), Lavender, shadow: 6);

        void Sand()
        {
            canvas.Fill("M-60,-44 L60,-50 L12,-4 H-12 Z M-70,80 C-50,30 -12,26 0,26 C12,26 50,30 70,80 Z", Gold);
            canvas.Stroke(Line((0, -10), (0, 40)), Gold, 7);
        }
    }

    /// An hourglass with wings.
    [Icon("icon_fly_duration")]
    static void FlightTime(Canvas canvas)
    {
        using (canvas.At(-22, 26))
            canvas.Wing();
        using (canvas.At(22, 26, mirrored: true))
            canvas.Wing();
        using (canvas.At(0, 4, scale: .92))
            Hourglass(canvas);
    }

    /// A bottle with a clock in it.
    [Icon("icon_buff_duration")]
    static void BuffTime(Canvas canvas)
    {
        using (canvas.At(0, -78))
            canvas.Cork(46, 32);
        const string Bottle =
            "M-26,-66 V-38 C-74,-20 -88,14 -84,44 C-76,88 -40,108 0,108 C40,108 76,88 84,44 C88,14 74,-20 26,-38 V-66 Z";
        canvas.Bottle(Bottle, "#FF8A3A", -4);
        canvas.Glossy(Box(-36, -82, 36, -58).Soft(9), Bottles.Glass, shadow: 4);
        using (canvas.At(0, 36))
            canvas.ClockFace(50, hour: 90);
    }

    /// An alarm clock.
    [Icon("icon_active_delay")]
    static void Delay(Canvas canvas)
    {
        foreach (var foot in Both(Line((44, 72), (62, 104))))
            canvas.Cord(foot, Lavender, 18);
        foreach (var side in (int[])[-1, 1])
            using (canvas.At(side * 54, -74, side * 38))
                canvas.Glossy("M-42,14 C-42,-36 42,-36 42,14 Z", Gold, shadow: 7);
        canvas.Cord(Line((0, -80), (0, -104)), Lavender, 12);
        canvas.Glossy(Circle(0, 8, 88), Red, shadow: 13);
        using (canvas.At(0, 8))
            canvas.ClockFace(62, hour: 240, Blue);
    }

    /// A metronome with a bullet.
    [Icon("icon_attack_frequency")]
    static void ShotFrequency(Canvas canvas)
    {
        canvas.Glossy(Corners((-42, -104), (42, -104), (82, 104), (-82, 104)).Soft(14), Soft(Wood, "#B9623F"), shadow: 12);
        canvas.Hollow(Corners((-28, -78), (28, -78), (46, 40), (-46, 40)).Soft(8), Cream);
        canvas.Cord(Line((0, 62), (52, -92)), Lavender, 9, bright: 0);
        using (canvas.At(28, -20, turn: 18))
            canvas.Bullet(70, 46);
        canvas.Glossy(Box(-70, 46, 70, 70).Soft(6), Amber, shadow: 5);
    }
}
