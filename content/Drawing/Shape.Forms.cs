using SkiaSharp;

namespace Drawing;

/// Simple shapes. Angles are in degrees, clockwise from the top.
public partial class Shape
{
    /// How far the slanted edges of the interface lean to the right: this much for each unit of height.
    public const double Lean = .3;

    public static Shape Line(params Corner[] points)
    {
        using var line = new SKPathBuilder();
        line.AddPoly([.. points.Select(point => point.Place)], false);
        return new(line.Detach());
    }

    /// Two lines that cross each other, like in an X.
    public static Shape Cross(double x, double y, double size) =>
        Line((x - size, y - size), (x + size, y + size)) + Line((x - size, y + size), (x + size, y - size));

    public static Shape Circle(double x, double y, double radius) => Oval(x, y, radius, radius);

    public static Shape Oval(double x, double y, double width, double height)
    {
        using var oval = new SKPathBuilder();
        oval.AddOval(Around(x, y, width, height), SKPathDirection.Clockwise);
        return new(oval.Detach());
    }

    /// An open part of a circle.
    public static Shape Arc(double x, double y, double radius, double from, double to)
    {
        using var arc = new SKPathBuilder();
        arc.AddArc(Around(x, y, radius, radius), (float)(from - 90), (float)(to - from));
        return new(arc.Detach());
    }

    /// A line through these points that becomes thinner towards its end. `width` is half of its width at the start.
    public static Polygon Tapering(double width, params Corner[] points)
    {
        var last = points.Length - 1;
        Corner[] left = [.. points.Select((_, i) => Side(i, -1))],
            right = [.. points.Select((_, i) => Side(i, 1))];
        return new([.. left, .. right.Reverse()]);

        Corner Side(int i, int side)
        {
            var (x, y) = points[Math.Max(0, i - 1)].Direction(points[Math.Min(last, i + 1)]);
            var half = side * width * Math.Pow(1 - (double)i / last, .8);
            return (points[i].X + y * half, points[i].Y - x * half);
        }
    }

    /// The polygon with these corners. Each is (x, y), or (x, y, radius) if it's rounded.
    public static Polygon Corners(params Corner[] corners) => new(corners);

    public static Polygon Box(double left, double top, double right, double bottom) =>
        Corners((left, top), (right, top), (right, bottom), (left, bottom));

    /// A box whose sides lean to the right.
    public static Polygon Slanted(double left, double top, double right, double bottom, double lean = Lean)
    {
        var shift = (bottom - top) * lean;
        return Corners((left + shift, top), (right, top), (right - shift, bottom), (left, bottom));
    }

    /// A polygon whose corners lie evenly on a circle.
    public static Polygon Ring(double x, double y, double radius, int count, double start = 0) =>
        new([.. Enumerable.Range(0, count).Select(i => Corner.Around(x, y, radius, start + i * 360.0 / count))]);

    /// A star. `outer` and `inner` are the distances of its tips and of the corners between them. Every second tip is `uneven`
    /// times as far away as the others.
    public static Polygon Star(double x, double y, double outer, double inner, int count = 5, double start = 0, double uneven = 1)
    {
        return new([.. Enumerable.Range(0, 2 * count).Select(i => Corner.Around(x, y, Distance(i), start + i * 180.0 / count))]);

        double Distance(int i) =>
            i % 2 == 1 ? inner
            : i % 4 == 0 ? outer
            : outer * uneven;
    }

    /// A cogwheel. Its teeth become narrower from `foot` to `tip`. Both say how far they are from the wheel's middle, and at which
    /// angles beside the middle of the tooth its edges are there.
    public static Polygon Cogwheel(
        double x,
        double y,
        int teeth,
        (double Distance, double Aside) foot,
        (double Distance, double Aside) tip,
        double start = 0
    )
    {
        return new([.. Enumerable.Range(0, teeth).SelectMany(i => Tooth(start + i * 360.0 / teeth))]);

        Corner[] Tooth(double turn) =>
            [
                Corner.Around(x, y, foot.Distance, turn - foot.Aside),
                Corner.Around(x, y, tip.Distance, turn - tip.Aside),
                Corner.Around(x, y, tip.Distance, turn + tip.Aside),
                Corner.Around(x, y, foot.Distance, turn + foot.Aside),
            ];
    }

    /// Rays of light from one point. `width` is the angle of one ray, and each begins `apart` degrees after the last one.
    public static Shape Rays(double x, double y, double length, double width, double apart, double from = 0, double to = 360) =>
        Together(
            Enumerable
                .Range(0, (int)Math.Ceiling((to - from) / apart))
                .Select(i => from + i * apart)
                .Select(start => Corners((x, y), Corner.Around(x, y, length, start), Corner.Around(x, y, length, start + width)))
        );

    /// A small star with four thin points, for something that shines.
    public static Shape Sparkle(double x, double y, double radius)
    {
        using var star = new SKPathBuilder();
        star.MoveTo((float)x, (float)(y - radius));
        foreach (var (right, down) in new[] { (1, 0), (0, 1), (-1, 0), (0, -1) })
            star.QuadTo((float)x, (float)y, (float)(x + right * radius), (float)(y + down * radius));
        star.Close();
        return new(star.Detach());
    }

    /// A heart. `size` is half of its width.
    public static Shape Heart(double x, double y, double size)
    {
        Shape heart =
            "M0,92 C-20,74 -100,20 -100,-34 C-100,-72 -74,-95 -46,-95 C-24,-95 -8,-80 0,-58 "
            + "C8,-80 24,-95 46,-95 C74,-95 100,-72 100,-34 C100,20 20,74 0,92 Z";
        return heart.Scaled(size / 100).At(x, y);
    }

    /// A rod with round ends, whose radius changes from one end to the other.
    public static Shape Rod(double x, double y, double toX, double toY, double radius, double? toRadius = null)
    {
        var end = toRadius ?? radius;
        var way = Math.Atan2(toY - y, toX - x);
        var length = Math.Max(1e-9, new Corner(x, y).Distance((toX, toY)));
        var side = Math.Acos(Math.Clamp((radius - end) / length, -1, 1));
        using var rod = new SKPathBuilder();
        Round(x, y, radius, way + side, 2 * Math.PI - 2 * side);
        Round(toX, toY, end, way - side, 2 * side);
        rod.Close();
        return new(rod.Detach());

        void Round(double x, double y, double radius, double from, double by) =>
            rod.ArcTo(Around(x, y, radius, radius), Degrees(from), Degrees(by), forceMoveTo: false);

        static float Degrees(double angle) => (float)(angle * 180 / Math.PI);
    }

    static SKRect Around(double x, double y, double width, double height) =>
        new((float)(x - width), (float)(y - height), (float)(x + width), (float)(y + height));
}
