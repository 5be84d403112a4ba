using SkiaSharp;

namespace Drawing;

/// An outline. Each method returns a new shape and doesn't change the old one. Text with the commands of SVG paths is a
/// shape, too: "M8,7 L15,14 L22,7". Shape.Forms.cs and Shape.Curves.cs make shapes, Shape.Changes.cs moves and changes them.
public partial class Shape(SKPath path)
{
    internal SKPath Path => path;

    /// The box around the shape, as if its corners weren't rounded.
    public SKRect Bounds => path.Bounds;

    public static implicit operator Shape(string commands) =>
        new(SKPath.ParseSvgPathData(commands) ?? throw new FormatException($"{commands} isn't a path"));

    /// Both shapes as one.
    public static Shape operator +(Shape a, Shape b) => Together(a, b);

    /// Several shapes as one. Where they overlap, each keeps its outline.
    public static Shape Together(params IEnumerable<Shape> shapes)
    {
        using var all = new SKPathBuilder();
        foreach (var shape in shapes)
            all.AddPath(shape.Path, SKPathAddMode.Append);
        return new(all.Detach());
    }

    /// The shape without a part of it, like a hole. If the other shape sticks out, that part of it is there, too.
    public Shape Except(Shape other)
    {
        var both = this + other;
        both.Path.FillType = SKPathFillType.EvenOdd;
        return both;
    }

    /// What lies in both shapes.
    public Shape Common(Shape other)
    {
        var common = new SKPath();
        Path.Op(other.Path, SKPathOp.Intersect, common);
        return new(common);
    }

    /// Several shapes as one body, with a single outline around them.
    public static Shape Merged(params Shape[] shapes)
    {
        var whole = new SKPath();
        using var all = new SKPath.OpBuilder();
        foreach (var shape in shapes)
            all.Add(shape.Path, SKPathOp.Union);
        all.Resolve(whole);
        return new(whole);
    }
}
