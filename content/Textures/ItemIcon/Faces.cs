namespace Textures.ItemIcon;

/// The colours of a face. `Id` is the item of this skin.
record Skin(int Id, string Light, string Middle, string Dark, string Ear, string Fold)
{
    public static readonly Skin Peach = new(2801001, "#FFE0B8", "#FFCF9A", "#EDA07A", "#F0B083", "#C9705A");

    public static readonly Skin[] Others =
    [
        new(2801002, "#F4BD84", "#DE9A5F", "#B97250", "#C9855A", "#8F4A3F"),
        new(2801003, "#BD7F62", "#965A45", "#74434A", "#84503F", "#4F2838"),
        new(2801004, "#D9D0FF", "#B3A6F2", "#8577CF", "#9A8CE0", "#6A5CB4"),
    ];
}

/// Marks a method that draws a face. Lists show it in the skin that the player has.
sealed class FaceAttribute(int id) : PictureAttribute($"icon_{id}", 256, 256)
{
    public override IEnumerable<Recipe> Recipes(Draw draw) =>
        [
            .. ItemAttribute.InBothSizes(Name, canvas => draw(canvas, Skin.Peach)),
            .. Skin.Others.Select(skin => ItemAttribute.InLists($"{Name}_{skin.Id}", canvas => draw(canvas, skin))),
        ];
}

static class Faces
{
    static void Head(Canvas canvas, Skin skin)
    {
        foreach (var ear in Both(Oval(90, 4, 21, 25)))
            canvas.Part(ear, skin.Ear, 8, light: 0);
        canvas.Stroke(Together(Both("M84,-2 C94,-8 98,4 92,12")), skin.Fold, 5);
        var skull = Symmetric("M0,-104 C62,-104 92,-62 90,-4 C88,58 48,106 0,106");
        canvas.Body(skull, Across(skin.Light, skin.Middle, skin.Dark), shadow: 12.5, light: 0);
    }

    /// A face that takes it easy.
    [Face(2804001)]
    static void Easy(Canvas canvas, Skin skin)
    {
        Head(canvas, skin);
        // Brows
        canvas.Stroke("M-62,-40 C-50,-50 -34,-50 -22,-42 M62,-44 C50,-56 34,-54 24,-46", Ink, 13);
        foreach (var x in new[] { -40, 40 })
        {
            canvas.Fill(Oval(x, -8, 13, 16), Ink);
            canvas.Fill(Circle(x - 5, -14, 4.6), White);
        }
        // Nose and mouth
        canvas.Stroke("M-6,14 C-12,26 2,30 8,24", skin.Fold, 6);
        canvas.Flat("M-38,44 C-10,54 30,50 52,32 C52,66 28,82 4,82 C-20,80 -36,64 -38,44 Z", Throat, 7, Teeth);

        void Teeth()
        {
            canvas.Fill("M-44,38 C-10,52 30,48 60,26 L56,46 C30,62 -10,66 -40,58 Z", "#FFFAF0");
            canvas.Stroke("M10,44 V64", Throat, 7);
            canvas.Fill(Oval(8, 86, 24, 14), Red);
        }
    }

    const string Throat = "#7A2440";

    /// An unimpressed face with a scar.
    [Face(2804002)]
    static void Cold(Canvas canvas, Skin skin)
    {
        Head(canvas, skin);
        foreach (var eye in Both("M14,-8 C28,-24 60,-24 72,-10 C64,10 30,12 14,-8 Z"))
            canvas.Flat(eye, "#FFFAF0", inside: PupilsAndLids);
        // The edges of the lids, and brows
        canvas.Stroke(Together(Both("M12,-13 H73")), Ink, 7);
        canvas.Stroke(Together(Both("M10,-26 L70,-46")), Ink, 15);
        // The scar
        canvas.Stroke("M-52,-62 L-42,-22", skin.Light, 8);
        canvas.Stroke("M-50,-60 L-43,-26", skin.Fold, 4);
        // Nose, mouth and chin
        canvas.Stroke("M-4,8 C-12,24 -2,30 8,26", skin.Fold, 6);
        canvas.Stroke("M-30,62 C-8,58 14,58 34,60 M-8,78 H10", Ink, 8);

        void PupilsAndLids()
        {
            canvas.Fill(Circle(-42, -8, 10.5) + Circle(38, -8, 10.5), Ink);
            canvas.Fill(Box(-90, -40, 90, -13), skin.Dark);
        }
    }

    /// A face with a plaster on its nose and its tongue out.
    [Face(2804003)]
    static void Wink(Canvas canvas, Skin skin)
    {
        Head(canvas, skin);
        // Cheeks
        canvas.Fill(Together(Both(Oval(58, 32, 20, 14))), "#FF8A7C", .6);
        // The open eye
        canvas.Flat(Oval(-40, -12, 21, 25), "#FFFAF0", 7);
        canvas.Fill(Oval(-36, -10, 12, 15), Ink);
        canvas.Fill(Circle(-41, -17, 5), White);
        // Brows, and the closed eye
        canvas.Stroke("M-64,-54 C-52,-68 -32,-68 -20,-58 M24,-40 C36,-48 54,-48 64,-38", Ink, 12);
        canvas.Stroke("M22,-4 C34,-20 54,-20 66,-6 M66,-6 L76,-12", Ink, 9);
        // The plaster
        using (canvas.At(2, 20, turn: -8))
        {
            canvas.Part(Box(-31, -11, 31, 11).Soft(10), Cream, light: 0);
            canvas.Fill(Box(-10, -8, 10, 8).Soft(2), "#E8B89A");
        }
        // Tongue and mouth
        canvas.Part("M10,60 C12,84 24,96 36,92 C50,88 48,68 44,54 Z", "#FF6A6A", light: 0);
        canvas.Stroke("M28,66 L31,80", "#B8304A", 4);
        canvas.Stroke("M-40,50 C-20,68 30,66 56,44", Ink, 8);
    }
}
