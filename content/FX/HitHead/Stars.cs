namespace FX.HitHead;

/// The stars that somebody sees who is hit on the head.
static class Stars
{
    [Sprite("pop", 240, 240, Frames = 4)]
    static void Pop(Canvas canvas, int frame) => new Bang(111, 11, Red, Gold, Spark).Draw(canvas, frame);

    /// A star with crossed eyes.
    [Thing("star", 64, 64, Line = 11)]
    static void Dazed(Canvas canvas)
    {
        canvas.Glossy(Star(0, 4, 60, 33).Soft(9), Soft(Gold, Amber), shadow: 9);
        canvas.Stroke("M-21,-7 L-9,5 M-21,5 L-9,-7 M9,-7 L21,5 M9,5 L21,-7", Ink, 6.5);
        canvas.Fill(Oval(0, 20, 7, 6), Ink);
    }

    /// The star behind a buff's icon that has just landed on the fight page. It's much larger than the others, so its lines are
    /// finer.
    [Thing("landing", 280, 280, Line = 8)]
    static void Landing(Canvas canvas) => canvas.Glossy(Star(0, 0, 132, 74).Soft(16), Soft(Gold, Amber), 8, shadow: 14);

    [Thing("planet", 70, 70, Line = 11)]
    static void Planet(Canvas canvas)
    {
        canvas.Outlined("M-58,0 A58,17 0 0 1 58,0", RingColor, 11, 7);
        canvas.Glossy(Circle(0, 0, 37), Pink, shadow: 10, inside: Clouds);
        canvas.Outlined("M58,0 A58,17 0 0 1 -58,0", RingColor, 11, 7);

        void Clouds()
        {
            canvas.Stroke("M-50,-16 C-20,-6 20,-6 50,-16", "#FFC2B0", 9, .8);
            canvas.Stroke("M-50,10 C-20,20 20,20 50,10", "#B94A78", 8, .7);
        }
    }

    const string Pink = "#E5798A";
    const string RingColor = "#FFE0A0";

    [Thing("bolt", 50, 50, Line = 11)]
    static void Bolt(Canvas canvas)
    {
        var bolt = Corners((-6, -58), (30, -58), (12, -14), (36, -14), (-16, 58), (-4, 8), (-30, 8)).Soft(3);
        canvas.Glossy(bolt, "#BFF6FF", shadow: 6);
    }
}
