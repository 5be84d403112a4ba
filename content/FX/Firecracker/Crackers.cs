namespace FX.Firecracker;

/// The swarm of firecrackers. They hang upright, and their fuses burn at the bottom.
static class Crackers
{
    const double Size = .463;

    [Sprite("foe1", 88, 112, Scale = Size)]
    static void Smirking(Canvas canvas)
    {
        Angry(canvas);
        canvas.Stroke("M-18,18 C-6,28 8,28 20,14", Ink, 7);
    }

    [Sprite("foe2", 88, 112, Scale = Size)]
    static void Grinning(Canvas canvas)
    {
        Angry(canvas);
        canvas.Inked("M-24,10 C-8,18 8,18 24,10 C24,46 -24,46 -24,10 Z", Paper, 5);
        canvas.Stroke("M-12,16 V34 M0,16 V34 M12,16 V34 M-21,24 H21", Ink, 4);
    }

    static void Angry(Canvas canvas)
    {
        using (canvas.At(0, 6))
            canvas.Firecracker();
        using (canvas.At(0, -12))
            canvas.Eyes(17, 14, (1, 1), anger: .4);
    }

    /// The firecracker has turned its nose to the player, and flies at him.
    [Sprite("strike", 104, 104, Scale = Size)]
    static void Striking(Canvas canvas)
    {
        foreach (var fin in (int[])[0, 120, 240])
            canvas.Glossy(Corners((-11, -38, 4), (-14, -91, 8), (14, -91, 8), (11, -38, 4)).Turned(fin), Gold, shadow: 6);
        canvas.Glossy(Circle(0, 0, 66), "#F04A3C", shadow: 13);
        canvas.Glossy(Circle(0, 0, 49), Paint.Soft(Gold, Amber), shadow: 10);
        canvas.Fill(Circle(-6, -7, 15), "#FFF3C0", .85);
        foreach (var side in (int[])[-1, 1])
            using (canvas.At(side * 36, -36))
            {
                canvas.Inked(Oval(0, 0, 16, 17), Paper, 6);
                canvas.Fill(Oval(side * -4, 5, 7, 8), Ink);
                canvas.Stroke(Line((side * -18, -6), (side * 17, -18)), Ink, 9);
            }
    }

    /// The player's firecracker, seen from behind.
    [Sprite("own", 88, 112, Scale = Size)]
    static void Own(Canvas canvas)
    {
        using var moved = canvas.At(0, 6);
        canvas.Firecracker();
        canvas.Inked(Box(-38, -26, 38, 20), Blue, 5);
        canvas.Inked(Star(0, -3, 19, 9), Gold);
    }

    /// The sparks of the fuse. The long ones point down, and are longer or shorter in each picture.
    [Sprite("tail", 60, 80, X = 30, Y = 28, Scale = .545, Frames = 3)]
    static void Tail(Canvas canvas, int frame)
    {
        canvas.Shine(0, 0, 50, Flame, .8, Gold);
        double longest = new[] { 74, 62, 80 }[frame];
        canvas.Flames(Sparks(1), Sparks(.68), Sparks(.38), 5);

        Shape Sparks(double size) =>
            Burst(
                    15,
                    (36, 26),
                    (72, 26),
                    (118, 34),
                    (156, longest * .7),
                    (176 + 4 * frame, longest),
                    (210, longest * .62),
                    (250, 34),
                    (298, 28)
                )
                .Scaled(size);
    }
}
