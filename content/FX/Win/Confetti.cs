/*
 * Draws paper scraps, a star, a ring, a ticket, streamers and a popper, each as a picture of its
 * own. A method with several Thing attributes makes one picture for each, and the values after the
 * size arrive as its parameters in that order.
 */
namespace FX.Win;

/// Confetti and party poppers for the winner.
static class Confetti
{
    const string Pink = "#E5798A";

    [Thing("paper1", 32, 24, Red, "#FFB072", Line = 9)]
    [Thing("paper2", 32, 24, Gold, "#FFF0B0", Line = 9)]
    [Thing("paper3", 32, 24, Mint, "#C9FFE9", Line = 9)]
    [Thing("paper4", 32, 24, Blue, "#8FD3FF", Line = 9)]
    static void Paper(Canvas canvas, string color, string stripe)
    {
        var paper = Corners((-44, -26), (44, -30), (46, 26), (-42, 30)).Soft(4);
        // The stripe runs from -60 to 60, beyond the paper's 46, so that as `inside` it reaches
        // both edges.
        canvas.Glossy(paper, color, 5, shadow: 9, inside: () => canvas.Stroke("M-60,0 H60", stripe, 15, .8));
    }

    [Thing("star", 36, 36, Line = 9)]
    static void LittleStar(Canvas canvas) => canvas.Glossy(Star(0, 3, 58, 28).Soft(6), Soft(Gold, Amber), 6, shadow: 9);

    [Thing("ring", 30, 30, Line = 9)]
    static void LittleRing(Canvas canvas) => canvas.Cord(Circle(0, 0, 36), Pink, 13);

    [Thing("ticket", 42, 24, Line = 9)]
    static void Ticket(Canvas canvas)
    {
        // The curves at x = 56 and -56 bite a notch into both short sides.
        canvas.Glossy("M-56,-28 H56 V-9 C42,-9 42,9 56,9 V28 H-56 V9 C-42,9 -42,-9 -56,-9 Z", Cream, 6, shadow: 7, light: .4);
        canvas.Fill(Star(0, 0, 18, 8), Red);
        canvas.Stroke("M-32,-16 V16", "#B9A2D8", 5);
    }

    [Thing("streamer1", 64, 32, Pink, Line = 9)]
    [Thing("streamer2", 64, 32, "#6FD0E0", Line = 9)]
    static void Streamer(Canvas canvas, string color) =>
        canvas.Cord("M-50,0 C-40,24 -36,24 -25,0 C-14,-24 -10,-24 0,0 C10,24 14,24 25,0 C36,-24 40,-24 50,0", color, 11);

    [Thing("popper", 120, 120)]
    static void Popper(Canvas canvas)
    {
        // The cone is drawn upright, with its opening at the top, and this leans it 38 degrees to
        // the right.
        using var turned = canvas.At(0, 0, 38);
        var cone = Corners((-16, 92, 10), (16, 92, 10), (52, -40, 6), (-52, -40, 6));
        const string Stripes = "M-70,0 L70,-40 M-70,46 L70,6 M-70,92 L70,52";
        canvas.Glossy(cone, Blue, 8, shadow: 12, inside: () => canvas.Stroke(Stripes, Gold, 14, .9));
        // The opening comes last because it covers the cone's upper edge at -40.
        canvas.Flat(Oval(0, -42, 54, 18), Dusk, 8);
    }
}
