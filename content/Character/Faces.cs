using static Character.Expressions;

namespace Character;

/// Marks a method that draws a part of the faces with these numbers. Eyes are drawn around the point between them, the mouth
/// and each brow around their own middles.
sealed class FaceAttribute(string name, params int[] faces) : FigurePictureAttribute(name)
{
    protected override IEnumerable<FigurePicture> PicturesBy(Draw draw) =>
        from face in faces
        select new FigurePicture($"default/face_{face}", $"body/face_{face}", Name, canvas => draw(canvas));
}

/// A face whose grin shows a gap between the teeth.
static class EasyGrin
{
    [Face("eyes", 1)]
    static void Eyes(Canvas canvas)
    {
        canvas.Pupil(-34, 12, 16);
        canvas.Pupil(34, 12, 16);
    }

    [Face("mouth", 1)]
    static void Mouth(Canvas canvas)
    {
        canvas.Flat(
            "M-27,-2 C-8,5 14,2 33,-12 C35,12 18,24 2,23 C-14,22 -25,12 -27,-2 Z",
            Gums,
            5.5,
            inside: () =>
            {
                canvas.Fill(Oval(4, 25, 16, 9), Tongue);
                canvas.Fill("M-30,-12 L40,-20 L34,0 C14,11 -8,12 -28,6 Z", Teeth);
                canvas.Fill("M6,-4 L15,-6 L16,9 L7,10 Z", Gums);
            }
        );
        canvas.Stroke("M30,-16 Q36,-15 38,-8", Ink, 5);
    }

    [Face("brow_l", 1, Mirrored = true), Face("brow_r", 1)]
    static void Brow(Canvas canvas) =>
        canvas.Fill("M-21,4 C-14,-7 8,-10 22,-3 C24,3 22,6 18,5 C6,1 -8,3 -16,9 C-20,10 -23,8 -21,4 Z", Ink);
}

/// A face with half closed eyes, a straight mouth, and a scar through a brow.
static class ColdStare
{
    [Face("eyes", 2)]
    static void Eyes(Canvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            using var eye = canvas.At(side * 34, 0);
            var white = Oval(0, 0, 21, 17);
            canvas.Fill(white, EyeWhite);
            canvas.Fill(Circle(side * -3, 2, 6), Ink);
            canvas.Fill(Circle(side * -3 - 2, 0, 2), White);
            // The lids hang down towards the nose.
            Corner nose = (side * -21, 1.5),
                temple = (side * 21, -8.5);
            canvas.Fill(Corners((nose.X, -20), nose, temple, (temple.X, -20)), Shade, .45, inside: white);
            canvas.Stroke(white, Ink, 5);
            canvas.Stroke(Line(nose, temple), Ink, 7);
        }
    }

    [Face("mouth", 2)]
    static void Mouth(Canvas canvas)
    {
        canvas.Stroke("M-22,4 L20,2", Ink, 6.5);
        canvas.Stroke("M-6,14 L7,13.5", Ink, 4, .5);
    }

    static readonly Shape s_brow = "M-24,12 L-22,3 C-8,0 8,-6 22,-13 C26,-9 26,-4 23,-1 C10,6 -8,12 -24,12 Z";

    [Face("brow_r", 2)]
    static void RightBrow(Canvas canvas) => canvas.Fill(s_brow, Ink);

    [Face("brow_l", 2)]
    static void LeftBrow(Canvas canvas)
    {
        canvas.Fill(s_brow.Mirrored(), Ink);
        canvas.Stroke("M4,-13 L-3,7", "#F0A08C", 5);
    }
}

/// A face that winks and shows its tongue. It has a plaster on the nose.
static class CheekyWink
{
    [Face("eyes", 3)]
    static void Eyes(Canvas canvas)
    {
        canvas.Stroke("M51,4 Q34,-12 18,4", Ink, 7);
        canvas.Stroke("M52,6 L58,2 M50,10 L56,11", Ink, 4);
        canvas.Flat(Oval(-35, -1, 21, 23), EyeWhite, 5);
        canvas.Pupil(-33, 10, 12);
    }

    [Face("mouth", 3)]
    static void Mouth(Canvas canvas)
    {
        canvas.Part("M6,6 C8,26 14,32 22,30 C31,28 32,16 28,4 Z", Tongue, 5, light: 0);
        canvas.Stroke("M18,9 L20,20", "#A83A56", 3);
        canvas.Stroke("M-30,-2 C-16,14 14,14 34,-4", Ink, 6.5);
        canvas.Stroke("M-34,-6 Q-31,0 -26,1", Ink, 5);
    }

    /// Red cheeks and the plaster.
    [Face("marks", 3)]
    static void Marks(Canvas canvas)
    {
        canvas.Fill(Oval(-58, 26, 15, 9) + Oval(58, 26, 15, 9), Red, .38);
        using var plaster = canvas.At(1, 16, turn: -8);
        canvas.Part("M-20,-8 H20 C24,-8 24,8 20,8 H-20 C-24,8 -24,-8 -20,-8 Z", Cream, 4.5, light: 0);
        canvas.Fill(Box(-8, -5, 8, 5).Soft(2), "#E8B98C");
    }

    [Face("brow_l", 3, Mirrored = true), Face("brow_r", 3)]
    static void Brow(Canvas canvas) =>
        canvas.Fill("M-19,3 C-12,-9 6,-13 20,-7 C23,-3 21,2 17,1 C6,-2 -6,1 -14,7 C-18,8 -21,6 -19,3 Z", Ink);
}
