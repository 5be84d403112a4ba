/*
 * Draws eyes and mouths that movements can show in place of a face's own. FaceAttribute makes a
 * picture for each number in the mark, so one drawing serves several faces. Faces.cs takes the
 * colours and Pupil from here, so a change to them also alters the faces at rest.
 */
namespace Character;

/// The pictures by which all faces show feelings. Movements choose them by their names.
static class Expressions
{
    public const string Gums = "#6B2340";
    public const string Tongue = "#F0706A";
    public const string Teeth = "#FFF6E2";
    public const string EyeWhite = "#FFFAF0";

    [Face("eyes_shut", 1, 2, 3)]
    static void EyesShut(Canvas canvas) => canvas.Stroke("M-49,2 Q-34,13 -19,2 M19,2 Q34,13 49,2", Ink, 6);

    [Face("eyes_hurt", 1, 2, 3)]
    static void EyesHurt(Canvas canvas) => canvas.Stroke("M-48,-11 L-24,1 L-47,12 M48,-11 L24,1 L47,12", Ink, 7);

    [Face("eyes_happy", 1, 2, 3)]
    static void EyesHappy(Canvas canvas) => canvas.Stroke("M-50,8 Q-34,-16 -18,8 M18,8 Q34,-16 50,8", Ink, 7);

    [Face("eyes_wide", 1, 2, 3)]
    static void EyesWide(Canvas canvas)
    {
        foreach (var x in new[] { -35, 35 })
        {
            canvas.Flat(Oval(x, 0, 21, 23), EyeWhite, 5);
            canvas.Pupil(x, 7, 8);
        }
    }

    /// A pupil that reflects the light. `x` is the place of its middle.
    public static void Pupil(this Canvas canvas, double x, double width, double height)
    {
        // The lights scale with the pupil and sit at the upper left and lower right in both eyes,
        // so a pupil isn't mirrored. For x = -35, width 7 and height 8, the large one is at
        // (-37.24, -3.04) and the small one at (-32.62, 3.2).
        canvas.Fill(Oval(x, 0, width, height), Ink);
        canvas.Fill(Oval(x - width * .32, -height * .38, width * .36, height * .3), White);
        canvas.Fill(Circle(x + width * .34, height * .4, width * .17), White, .8);
    }

    [Face("mouth_grit", 1, 2, 3)]
    static void MouthGrit(Canvas canvas)
    {
        Shape teeth = "M-27,-9 C-10,-14 12,-14 27,-9 C31,2 27,12 20,13 C6,16 -8,16 -20,13 C-28,11 -31,0 -27,-9 Z";
        canvas.Part(teeth, Teeth, 5, light: 0);
        canvas.Stroke("M-27,1 Q0,5 28,1 M-13,-11 L-12,13 M0,-12 V14 M13,-11 L12,13", Ink, 3.5);
    }

    [Face("mouth_open", 1, 2, 3)]
    static void MouthOpen(Canvas canvas) =>
        canvas.Flat(
            "M-24,-10 C-8,-16 10,-16 24,-10 C30,10 18,28 0,28 C-18,28 -30,10 -24,-10 Z",
            Gums,
            5.5,
            inside: () =>
            {
                // The tongue's middle lies below the mouth's lower edge at 28, so only its upper
                // part shows.
                canvas.Fill(Oval(0, 30, 18, 12), Tongue);
                canvas.Fill("M-22,-20 H22 L18,-5 Q0,0 -18,-5 Z", Teeth);
            }
        );

    [Face("mouth_happy", 2, 3)]
    static void MouthHappy(Canvas canvas) => Laugh(canvas, gap: false);

    /// <summary>
    /// Has the same name as the picture before it, so the two marks must not share a number, or
    /// that face would get two pictures of one name.
    /// </summary>
    [Face("mouth_happy", 1)]
    static void MouthHappyWithGap(Canvas canvas) => Laugh(canvas, gap: true);

    /// A laughing mouth, with or without a gap between two teeth.
    static void Laugh(Canvas canvas, bool gap) =>
        canvas.Flat(
            "M-36,-10 C-16,-3 16,-3 36,-10 C34,16 18,28 0,28 C-18,28 -34,16 -36,-10 Z",
            Gums,
            5.5,
            inside: () =>
            {
                canvas.Fill(Oval(2, 30, 20, 13), Tongue);
                canvas.Fill("M-40,-14 H40 L30,4 Q0,9 -30,4 Z", Teeth);
                // Painted over the teeth in the colour of the gums, so it has to come after them.
                if (gap)
                    canvas.Fill("M5,-6 H14 L13,8 H6 Z", Gums);
            }
        );

    [Face("mouth_o", 1, 2, 3)]
    static void MouthO(Canvas canvas)
    {
        canvas.Flat(Oval(0, 6, 11, 13), Gums, 5.5);
        canvas.Fill(Oval(1, 13, 6, 4), Tongue);
    }
}
