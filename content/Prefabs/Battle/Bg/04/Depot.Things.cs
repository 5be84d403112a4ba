/*
 * Adds the small things on the depot's ground: weeds, a chess game and a bucket. Things runs after
 * the trams, so all of these are painted over them.
 */
namespace Prefabs.Battle.Bg;

static partial class Depot
{
    static void Things(Canvas canvas)
    {
        // Some weeds grow along rails: -.72 is a rail of the middle track, and -3.73 is -4.45 +
        // .72, a rail of the left one.
        foreach (var (x, z) in new[] { (3.75, 12.9), (4.6, 13), (5.2, 12.7), (3.5, 11.4), (-3.73, 8.6), (-.72, 12) })
            using (s_camera.Stand(canvas, x, z))
                canvas.Inked("M-16,0 L-22,-22 L-10,-10 L-8,-34 L0,-12 L8,-38 L10,-10 L22,-26 L16,0 Z", "#5FA07A", 3.2);
        Chess(canvas);
        using (s_camera.Stand(canvas, -1.75, 8.4))
            Bucket(canvas);
    }

    /// A game of chess with cartridges, on a crate between two stools.
    static void Chess(Canvas canvas)
    {
        Street.FootShadow(canvas, 2.38, 8.28, .78);
        Crate.Draw(canvas, s_camera, 2.35, 8.1, .62);
        // The board is at .625, just over the .62 given to the crate, and the pieces stand at .63.
        // The three numbers must be changed together.
        var board = s_camera.Ground(.625);
        canvas.Inked(board.Box(2.1, 8.2, 2.6, 8.62), "#FFF1DD", 3);
        // i / 4 is the row and i % 4 the column, and a square is dark if their sum is odd. So 1
        // and 4 are dark, and 0 and 5 stay pale. The 4 by 4 squares of .125 by .105 fill the board
        // exactly.
        var squares =
            from i in Enumerable.Range(0, 16)
            where (i / 4 + i) % 2 == 1
            select Box(2.1 + i % 4 * .125, 8.2 + i / 4 * .105, 2.225 + i % 4 * .125, 8.305 + i / 4 * .105);
        canvas.Fill(board.On(squares), "#8A4A6E");
        // Pieces beyond 8.4 are on the far half and get the pale colour, the other two are amber.
        foreach (var (x, z) in new[] { (2.15, 8.5), (2.36, 8.56), (2.54, 8.48), (2.2, 8.26), (2.42, 8.3) })
            using (s_camera.Stand(canvas, x, z, .63))
                canvas.Inked("M-4,0 V-11 Q-4,-19 0,-20 T4,-11 V0 Z", z > 8.4 ? "#C9C5FF" : Amber, 2.6);
        foreach (var x in new[] { 1.62, 3.12 })
            using (s_camera.Stand(canvas, x, 8.3))
            {
                canvas.Outlined("M-14,0 L-11,-36 M14,0 L11,-36", "#C98B5A", 3.5, 2.75);
                canvas.Inked(Box(-21, -44, 21, -35), "#E0A06A");
            }
    }

    /// A bucket under a hole in the roof.
    static void Bucket(Canvas canvas)
    {
        canvas.Fill(Oval(4, 0, 24, 5), Ink, .35);
        canvas.Inked("M-20,-32 H20 L15,0 H-15 Z", "#5FB0B8", shade: "M4,-36 H26 V4 H-6 Z", light: "M-16,-29 H-11 L-9,-3 H-13 Z");
        canvas.Inked(Oval(0, -32, 20, 5), "#3F4A9A");
    }
}
