namespace Weapons.Base.Aim;

/// The last shot of a fight, as the slow-motion camera shows it from close by. The pictures are upside down, because the gun
/// fires to the left.
static class LastShot
{
    const string Copper = "#BF8045";

    [Picture("bullet_last", 132, 60)]
    static void Bullet(Canvas canvas)
    {
        Shape bullet = "M10,9 H56 Q100,11 124,30 Q100,49 56,51 H10 Q4,30 10,9 Z";
        canvas.Stroke(bullet, Ink, 10);
        canvas.Fill(bullet, Brass);
        using var inside = canvas.Inside(bullet);
        canvas.Fill("M0,22 Q80,16 132,32 V0 H0 Z", Copper);
        canvas.Fill("M0,45 H56 Q84,43 104,34 Q80,38 56,38 H0 Z", Light);
        canvas.Fill("M22,0 H29 V60 H22 Z M36,0 H40 V60 H36 Z", Ink);
        canvas.Fill("M92,0 H132 V60 H92 Q84,30 92,0 Z", Red, .85);
    }

    /// One of the shotgun's pellets.
    [Picture("pellet_last", 60, 60)]
    static void Pellet(Canvas canvas)
    {
        canvas.Fill(Circle(30, 30, 26), Ink);
        canvas.Fill(Circle(30, 30, 21), Copper);
        canvas.Fill(Circle(32, 33, 17), Brass);
        canvas.Fill(Circle(38, 39, 6), Spark);
    }

    [Picture("trail_last", 512, 76)]
    static void Trail(Canvas canvas) => Fire(canvas, 512);

    /// The fire behind each pellet of the shotgun.
    [Picture("wake_last", 260, 76)]
    static void Wake(Canvas canvas) => Fire(canvas, 260);

    static void Fire(Canvas canvas, double length)
    {
        // Three flames that begin at 0, 0. They are 1 long and, together, about 2 high.
        Shape flames =
            "M0,-.4 C-.08,-1.2 -.4,-1.05 -.7,-.7 Q-.55,-.6 -.5,-.3 Q-.75,-.2 -1,0 "
            + "Q-.75,.2 -.46,.36 Q-.6,.6 -.82,.8 C-.5,1.05 -.08,1.2 0,.4 Z";
        using var head = canvas.At(length - 8, 38);
        canvas.Inked(flames.Stretched(length - 16, 32), "#FF8A2B", 7);
        canvas.Fill(flames.Stretched(.8 * (length - 16), 20), Gold);
        canvas.Fill(flames.Stretched(.62 * (length - 16), 9.6), Spark);
    }
}
