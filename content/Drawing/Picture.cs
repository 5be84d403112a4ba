namespace Drawing;

/// Marks a method that draws the picture of this name. The namespace of its class is the picture's folder. If a method
/// draws several pictures that are alike, it has one such line for each, and gets the `values` that are written there.
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class PictureAttribute(string name, int width, int height, params object[] values) : Attribute
{
    public int Width => width;
    public int Height => height;

    /// The size of everything that is drawn. If it's below 1, the picture gets a margin.
    public double Scale { get; init; } = 1;

    /// The names of the pictures, and the values that the method gets for each.
    public virtual IEnumerable<(string Name, object[] Values)> All => [(name, values)];
}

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
