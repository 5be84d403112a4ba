namespace Textures.Avatar;

/// What several heads have.
static class Parts
{
    // Skin
    public const string Peach = "#FFCF9A";
    public const string Honey = "#DE9A5F";
    public const string Chestnut = "#9A5F4A";
    public const string Pale = "#FFE0CC";

    /// The shoulders. They end in the lower half of the hexagon on which the head lies. `inside` draws on the clothes.
    public static void Shoulders(this Canvas canvas, Paint clothes, Action? inside = null)
    {
        Shape shoulders =
            "M-92,54 C-84,34 -56,28 -34,26 H34 C56,28 84,34 92,54 Q94,58 88,62 L8,106 Q0,110 -8,106 L-88,62 Q-94,58 -92,54 Z";
        canvas.Body(shoulders, clothes, 8, shadow: 5, light: 4, inside: inside);
    }

    /// The head of a person, without a face.
    public static void Head(this Canvas canvas, string skin, bool hasEars = true, Action? inside = null)
    {
        if (hasEars)
        {
            foreach (var ear in Both(Oval(76, -6, 17, 20)))
                canvas.Part(ear, Mix(skin, "#D9785C", .18), 7, shadow: .5, light: 0);
            canvas.Stroke(Together(Both("M72,-10 C80,-14 84,-4 78,2")), Mix(skin, "#8A2F4A", .45), 4.5);
        }
        var head = Symmetric("M0,-86 C50,-86 76,-56 74,-12 C72,36 42,68 0,68");
        canvas.Body(head, Across(Mix(skin, "#FFF0D8", .35), skin, Mix(skin, "#D9604A", .3)), 8, shadow: 10, light: 0, inside: inside);
    }

    /// An eye that is only a dark dot.
    public static void DotEye(this Canvas canvas, double x, double y, double radius = 10)
    {
        canvas.Fill(Oval(x, y, radius, radius * 1.15), Ink);
        canvas.Fill(Circle(x - radius * .35, y - radius * .4, radius * .36), White);
    }

    /// A round eye. `look` is how far its pupil has moved to the right and down.
    public static void RoundEye(
        this Canvas canvas,
        double x,
        double y,
        double radius,
        (double X, double Y) look,
        string white = "#FFFAF0",
        double line = 6
    )
    {
        canvas.Flat(Circle(x, y, radius), white, line);
        (x, y) = (x + look.X, y + look.Y);
        canvas.Fill(Circle(x, y, radius * .55), Ink);
        canvas.Fill(Circle(x - radius * .22, y - radius * .24, radius * .2), White);
    }

    public static void RedCheeks(this Canvas canvas, double x, double y, string color = "#FF8A7C") =>
        canvas.Fill(Together(Both(Oval(x, y, 14, 9))), color, .5);
}
