/*
 * Draws what a dizzy player sees: a bird in three wing poses, a two-tone spiral and a wavy screen
 * frame. The three drawings share no state. For the frame, `Waves` collects points from
 * `Screens.Edge`, smooths them into one line and hands that to `Screens.Around`.
 */
namespace FX.Dizzy;

/// The birds and spirals that a dizzy player sees.
static class Birds
{
    [Thing("bird", 72, 64, Frames = 3)]
    static void Bird(Canvas canvas, int frame)
    {
        const string Feathers = "#3F8FB8";
        canvas.Glossy(Corners((-58, 6, 3), (-92, -12, 6), (-88, 16, 6)), Feathers, shadow: 5);
        canvas.Glossy(Oval(0, 0, 60, 52), "#6FD0E0", shadow: 12, inside: () => canvas.Fill(Oval(14, 40, 44, 34), "#E6FBFF"));
        canvas.Glossy(Corners((50, -12, 4), (88, 2, 5), (50, 16, 4)), Amber, shadow: 5);
        canvas.Stroke("M17,-25 L35,-7 M17,-7 L35,-25", Ink, 7);
        string[] wing =
        [
            "M-34,2 C-64,-34 -60,-78 -44,-92 C-14,-78 8,-40 8,-2 Z",
            "M6,-14 C-20,-34 -66,-34 -92,-18 C-78,10 -30,26 4,12 Z",
            "M-34,-6 C-58,26 -52,66 -34,82 C-8,66 10,34 8,2 Z",
        ];
        // `wing` needs one path per picture: raising `Frames` above 3 without adding a path makes
        // this index throw.
        canvas.Glossy(wing[frame], Feathers, shadow: 7);
        canvas.Stroke("M-16,-48 L-22,-62 M-4,-48 L-10,-68 M6,-48 L0,-62", Ink, 7);
    }

    [Thing("swirl", 74, 74)]
    static void Swirl(Canvas canvas)
    {
        var line = Spiral(0, 0, 8, 82, 2.5, start: 90);
        canvas.Outlined(line, "#8A3F9E", 20, 8);
        canvas.Stroke(line.At(-3, -3), "#D9A8F0", 6, .8);
    }

    /// The edges of the screen are wavy.
    [Screen("screen")]
    static void Frame(Canvas canvas)
    {
        canvas.Mist("#8A3F9E", .85, .52, "#5A2F86");
        canvas.Fill(Waves(76, 0), "#8A3F9E", .38);
        canvas.Fill(Waves(46, 36), "#C77FD6", .5);
        canvas.Fill(Waves(14, 70), "#FFC2E4", .7);

        static Shape Waves(double inside, double shift)
        {
            return Screens.Around(Smooth([.. Enumerable.Range(0, 60).Select(i => Point(i * 6))]));

            // Nine whole waves fit into 360 degrees, so the line meets itself without a jump. With
            // `inside` 76 and `shift` 0, turn 30 gives sin 270° = -1 and thus 52.
            Corner Point(int turn) => Screens.Edge(turn, inside + 24 * Math.Sin((turn * 9 + shift) * Math.PI / 180));
        }
    }
}
