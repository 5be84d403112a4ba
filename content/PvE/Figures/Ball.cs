using Textures.PropIcon;

namespace PvE.Figures;

/// The ball of light. Something is in it that helps or harms the player.
static partial class Ball
{
    /// The ball itself. Its edge is jagged if it harms the player.
    [PuppetPicture("ball/orb", false)]
    [PuppetPicture("ball/orb_bad", true)]
    static void Orb(Canvas canvas, bool harms)
    {
        var color = Halos.Color(harms);
        Shape edge = harms ? Star(0, 0, 89, 73, 15) : Circle(0, 0, 74);
        canvas.Shine(0, 0, 128, color, .85);
        canvas.Fill(edge, harms ? "#FF9A86" : "#C4F7E2", .9);
        canvas.Outlined(edge, color, 8, 3.5);
        canvas.Fill(Circle(6, 8, 52), White, .6);
    }

    [PuppetPicture("ball/aid")]
    static void FirstAid(Canvas canvas) => BehindGlass(canvas, Medicine.FirstAid);

    [PuppetPicture("ball/pepper")]
    static void Pepper(Canvas canvas) => BehindGlass(canvas, Tricks.PepperPot);

    [PuppetPicture("ball/bomb")]
    static void Bomb(Canvas canvas) => BehindGlass(canvas, Bombs.Heartbreaker);

    static void BehindGlass(Canvas canvas, Action<Canvas> thing)
    {
        using (canvas.At(0, 2, scale: .48))
            thing(canvas);
        canvas.Stroke(Arc(0, 0, 60, 280, 352), White, 9, .9);
    }

    /// A spark that flies around the ball.
    [PuppetPicture("ball/mote")]
    static void Mote(Canvas canvas)
    {
        canvas.Shine(0, 0, 30, Gold);
        canvas.Fill(Circle(0, 0, 9), Spark);
    }

    /// A ring that spreads when the ball bursts.
    [PuppetPicture("ball/ring")]
    static void Ring(Canvas canvas)
    {
        canvas.Stroke(Circle(0, 0, 84), "#FFD98A", 12, .9);
        canvas.Stroke(Circle(0, 0, 84), Spark, 4);
    }
}
