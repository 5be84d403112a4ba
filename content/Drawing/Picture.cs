namespace Drawing;

/// Marks a method that draws the picture of this name. The namespace of its class is the picture's folder, unless the name is
/// a whole path that begins with "/". If a method draws several pictures that are alike, it has one such line for each, and
/// gets the `values` that are written there.
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class PictureAttribute(string name, int width, int height, params object[] values) : Attribute
{
    protected string Name => name;
    protected int Width => width;
    protected int Height => height;
    protected object[] Values => values;

    /// The size of everything that is drawn. If it's below 1, the picture gets a margin.
    public double Scale { get; init; } = 1;

    /// The pictures that `draw` makes. Families of pictures that share more than a size override this: their attributes
    /// draw several pictures, or prepare the canvas.
    public virtual IEnumerable<Recipe> Recipes(Draw draw) => [Recipe(name, canvas => draw(canvas, values))];

    protected Recipe Recipe(string name, Action<Canvas> draw)
    {
        return new(name, width, height, Scaled);

        void Scaled(Canvas canvas)
        {
            using (canvas.At((1 - Scale) / 2 * width, (1 - Scale) / 2 * height, scale: Scale))
                draw(canvas);
        }
    }
}

/// Calls the marked method with the values that are written in its attribute.
public delegate void Draw(Canvas canvas, params object[] values);

/// Marks a method that returns a list of pictures. That's for families with so many members that nobody wants to write a
/// line for each.
[AttributeUsage(AttributeTargets.Method)]
public sealed class PicturesAttribute : Attribute;

/// One picture of such a list, and how it's drawn.
public sealed record Recipe(string Name, int Width, int Height, Action<Canvas> Draw)
{
    public Borders Borders { get; init; }
}

/// The borders of a picture that can be stretched: these parts keep their size. If top and bottom are 0, the picture can
/// only become wider.
[AttributeUsage(AttributeTargets.Method)]
public sealed class StretchAttribute(int left = 0, int top = 0, int right = 0, int bottom = 0) : Attribute
{
    public Borders Borders => new(left, top, right, bottom);
}

public readonly record struct Borders(int Left, int Top, int Right, int Bottom);
