using SkiaSharp;

namespace Character;

/// A picture that hangs on a bone of the figure. It's drawn around the bone's joint, with x to the right and y down, and
/// becomes as large as what is drawn, if `box` doesn't say another size. Each piece of clothing, face and body has a skin,
/// which is the list of its pictures, and a folder in which they are stored.
sealed class FigurePicture(string skin, string folder, string name, Action<Canvas> draw, SKRect? box = null)
{
    const int Margin = 2;

    readonly SKRectI _box = SKRectI.Inflate(
        SKRectI.Ceiling(box ?? Canvas.Around(canvas => canvas.Steady(draw)), outwards: true),
        Margin,
        Margin
    );

    public string Skin => skin;
    public string Folder => folder;
    public string Name => name;
    public Skeleton.Slot Slot => Skeleton.SlotOf(name)!;

    /// The slots that show nothing while this picture is worn. Skeleton.cs says what every picture in a slot covers.
    public string[] Covers { get; init; } = [];

    /// The place of the picture's middle on the bone, with y up.
    public double[] Middle => [(_box.Left + _box.Right) / 2.0, -(_box.Top + _box.Bottom) / 2.0];

    public Recipe Recipe =>
        new(
            $"{folder}/{name}",
            _box.Width,
            _box.Height,
            canvas =>
            {
                using (canvas.At(-_box.Left, -_box.Top))
                    Draw(canvas);
            }
        );

    /// Draws the picture with the bone's joint at 0, 0.
    public void Draw(Canvas canvas) => canvas.Steady(draw);
}

/// Marks a method that draws pictures of the figure. `name` is the slot in which the picture shows (Skeleton.cs), or begins
/// with its name: `hand_l_open` is another picture for the slot `hand_l`.
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
abstract class FigurePictureAttribute(string name) : PictureAttribute(name, 0, 0)
{
    /// Whether the picture is a mirror image of what the method draws. The light still comes from the upper left.
    public bool Mirrored { get; init; }

    public IEnumerable<FigurePicture> Pictures(Draw draw)
    {
        if (Skeleton.SlotOf(Name) == null)
            throw new ArgumentException($"{Name} doesn't begin with the name of a slot");
        return PicturesBy(Mirrored ? DrawMirrored : draw);

        void DrawMirrored(Canvas canvas, object[] values)
        {
            using (canvas.At(0, 0, mirrored: true))
                draw(canvas, values);
        }
    }

    protected abstract IEnumerable<FigurePicture> PicturesBy(Draw draw);

    public sealed override IEnumerable<Recipe> Recipes(Draw draw) => Pictures(draw).Select(picture => picture.Recipe);
}
