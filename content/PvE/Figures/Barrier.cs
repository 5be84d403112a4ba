/*
 * Paints the pictures from which the barrier puppet is put together: the board in three states,
 * the legs, and the lamp lit and dark. The three boards share Stripes, and the damaged ones share
 * Hole, so that they still look like the same board. The stripes are painted through the `inside`
 * callback of Glossy, because they reach past the board's edges.
 */
namespace PvE.Figures;

/// The roadblock that protects others.
static partial class Barrier
{
    const string Black = "#3A3474";

    [PuppetPicture("barrier/board")]
    static void Board(Canvas canvas) => canvas.Glossy(Whole, Cream, shadow: 9, inside: () => Stripes(canvas));

    [PuppetPicture("barrier/board_1")]
    static void CrackedBoard(Canvas canvas)
    {
        canvas.Glossy(Whole, Cream, shadow: 9, inside: Cracks);
        Hole(canvas, -104, -4);

        void Cracks()
        {
            Stripes(canvas);
            // The cracks come after the stripes, or these would hide them. They begin at y = -30,
            // just beyond the edge at -27, so no gap is left there.
            canvas.Stroke("M-70,-30 l14,12 l-8,10 l18,18 M66,-28 l-14,12 l8,10 l-18,18", Ink, 5);
        }
    }

    [PuppetPicture("barrier/board_2")]
    static void BrokenBoard(Canvas canvas)
    {
        var left = Corners((-150, -27, 9), (-8, -27), (-22, -8), (-2, 4), (-18, 27), (-150, 27, 9));
        canvas.Glossy(left, Cream, shadow: 9, inside: () => Stripes(canvas));
        using (canvas.At(14, 6, 7))
        {
            var right = Corners((150, -27, 9), (150, 27, 9), (6, 27), (22, 6), (2, -6), (16, -27));
            canvas.Glossy(right, Cream, shadow: 9, inside: () => Stripes(canvas));
        }
        // This hole is where CrackedBoard has it, so it doesn't jump when the damage grows. Both
        // holes are drawn after the block of the right half has ended and don't take part in its
        // shift.
        Hole(canvas, -104, -4);
        Hole(canvas, 96, 6);
    }

    static Shape Whole => Box(-150, -27, 150, 27).Soft(9);

    static void Stripes(Canvas canvas)
    {
        // A stripe is 28 wide and the next starts 56 further, so cream gaps of 28 remain. Seven
        // are drawn, from x = -190 to 146, which covers the board from -150 to 150 despite the
        // slant.
        for (var x = -190; x < 180; x += 56)
            canvas.Fill(Corners((x, 30), (x + 28, 30), (x + 56, -30), (x + 28, -30)), Red);
    }

    /// The hole of a bullet.
    static void Hole(Canvas canvas, double x, double y)
    {
        canvas.Fill(Circle(x, y, 9), Ink);
        // 420 is 60 degrees past a full turn, so the arc runs on through 0.
        canvas.Stroke(Arc(x, y, 13, 290, 420), Light, 3, .7);
    }

    [PuppetPicture("barrier/legs")]
    static void Legs(Canvas canvas)
    {
        foreach (var side in (int[])[-1, 1])
        {
            canvas.Cord(Line((side * 108, -168), (side * 124, -8)), "#D99A5E", 13);
            canvas.Glossy(Box(side * 124 - 34, -14, side * 124 + 34, 2).Soft(7), Black, shadow: 4);
        }
    }

    [PuppetPicture("barrier/lamp")]
    static void Lamp(Canvas canvas)
    {
        // The glow is painted first to lie behind the glass.
        canvas.Shine(0, -20, 70, Flame, .75);
        Lamp(canvas, "#FFB04A");
    }

    [PuppetPicture("barrier/lamp_off")]
    static void DarkLamp(Canvas canvas) => Lamp(canvas, "#9A6A4A");

    static void Lamp(Canvas canvas, string glass)
    {
        canvas.Glossy(Box(-20, -12, 20, 4).Soft(4), Black, shadow: 4);
        canvas.Glossy(Oval(0, -24, 22, 21), glass, shadow: 6);
        canvas.Stroke(Arc(0, -24, 13, 280, 360), Spark, 5, .9);
    }
}
