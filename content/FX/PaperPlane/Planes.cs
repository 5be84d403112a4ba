namespace FX.PaperPlane;

/// The swarm of paper planes.
static class Planes
{
    const string Sheet = "#FFF3E0",
        ShadedSheet = "#E3D3DD",
        DarkRed = "#C9405A";

    /// The opponent's planes look like sharks. They come at the player, so their noses are at the front. `open` is how far the
    /// mouth is open.
    [Sprite("foe1", 136, 80, .2, Scale = .47)]
    [Sprite("foe2", 136, 80, 1.0, Scale = .47)]
    static void Shark(Canvas canvas, double open)
    {
        Wing(canvas, -1, Sheet, Red, shadow: 8);
        Wing(canvas, 1, ShadedSheet, DarkRed, shadow: 0);
        Mouth(canvas, 26 + 22 * open);
        foreach (var side in (int[])[-1, 1])
            using (canvas.At(side * (50 + 14 * open), -20))
            {
                canvas.Inked(Oval(0, 0, 15, 11).Turned(side * -24), White, 5);
                canvas.Fill(Circle(side * -4, 2, 5.5), Ink);
                canvas.Stroke(Line((side * -20, -3), (side * 20, -24)), Ink, 9);
            }
    }

    static void Wing(Canvas canvas, int side, string paper, string tip, double shadow)
    {
        var wing = Corners((0, 62, 2), (side * 134, -66, 5), (side * 20, -44, 5));
        canvas.Glossy(wing, paper, shadow: shadow, light: .4, inside: Tip);

        void Tip() => canvas.Fill(Corners((side * 134, -66), (side * 96, -58), (side * 68, -2), (side * 80, 4)), tip);
    }

    /// The fold of the paper is a mouth, with teeth on both edges.
    static void Mouth(Canvas canvas, double width)
    {
        const int Front = 62,
            Length = 120;
        canvas.Flat(Corners((0, Front), (width, -58, 8), (0, -46, 6), (-width, -58, 8)), "#7A2450", 7, Teeth);

        void Teeth()
        {
            foreach (var side in (int[])[-1, 1])
                for (var tooth = .3; tooth < .9; tooth += .17)
                    canvas.Fill(
                        Corners(Inside(side * 1.1, tooth), Inside(side * 1.1, tooth + .17), Inside(side * .32, tooth + .085)),
                        White
                    );
        }

        // A point after this part of the way to the back. `side` is 1 at the right edge and -1 at the left one
        Corner Inside(double side, double way) => (side * width * way, Front - Length * way);
    }

    /// The player's plane, seen from behind.
    [Sprite("own", 108, 100, Scale = .48)]
    static void Own(Canvas canvas)
    {
        Corner nose = (0, -84, 3);
        canvas.Flat(Corners(nose, (-12, 24, 3), (0, 70, 4), (12, 24, 3)), "#8B7CC4", 7);
        canvas.Glossy(Corners(nose, (-92, 52, 6), (-14, 30, 3)), Sheet, shadow: 8, inside: () => Tip(-1, Blue));
        canvas.Glossy(Corners(nose, (92, 52, 6), (14, 30, 3)), ShadedSheet, shadow: 0, light: .3, inside: () =>
            Tip(1, "#35609F")
        );
        canvas.Inked(Star(-34, 8, 13, 6, 5, 20), Gold);

        void Tip(int side, string color) =>
            canvas.Fill(Corners((side * 92, 52), (side * 62, 6), (side * 30, 34), (side * 40, 60)), color);
    }

    /// One dash of the dotted line behind a plane.
    [Sprite("dash", 58, 16)]
    static void Dash(Canvas canvas) => canvas.Outlined(Line((-20, 0), (20, 0)), Cream, 5.5);

    /// The loop that the plane sometimes flies.
    [Sprite("loop", 92, 92, Scale = .613)]
    static void Loop(Canvas canvas) =>
        canvas.Outlined(Arc(0, 0, 54, 210, 290) + Arc(0, 0, 54, 318, 390) + Arc(0, 0, 54, 58, 125), Cream, 9, 5);
}
