namespace Weapons.Base.Aim;

/// The trails of shots. They fly to the right.
static class Trails
{
    /// The game stretches the pictures along the shot.
    const int Length = 512;

    [Picture("trail_own", Length, 24)]
    static void Own(Canvas canvas)
    {
        canvas.Fill(Streak(4, 508, 12, 20), Growing("#FF8A2B", .7));
        canvas.Fill(Streak(90, 506, 12, 11), Growing(Gold, 1));
        canvas.Fill(Streak(240, 504, 12, 5.6), Spark);
    }

    [Picture("trail_enemy", Length, 28)]
    static void Enemy(Canvas canvas)
    {
        canvas.Fill(Streak(4, 508, 14, 24), Growing("#A82A4E", .8));
        canvas.Fill(Streak(80, 506, 14, 14), Growing(Crosshair.Hit, 1));
        canvas.Fill(Streak(260, 504, 14, 6.4), "#FFE0CC");
    }

    /// A thin line that gets wider, with a round head.
    static Shape Streak(double from, double to, double y, double width) =>
        Corners((from, y), (to, y - width / 2, width), (to, y + width / 2, width));

    static Paint Growing(string color, double opacity) =>
        Fade(0, 0, Length, 0, (0, color, 0), (.55, color, opacity * .6), (1, color, opacity));
}
