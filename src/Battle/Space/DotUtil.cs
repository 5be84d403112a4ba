using System.Numerics;

/// <summary>
/// Geometry of points and boxes. Fights use it to test whether a point lies in a box, so each step is rounded by itself to give the same result
/// everywhere.
/// </summary>
public static partial class DotUtil
{
    public static bool IsDotInRectangle(BattleRect rect, Vector2 p)
    {
        Vector2 a = new(rect.X, Top(rect)), b = new(rect.X, rect.Y), c = new(Right(rect), rect.Y), d = new(Right(rect), Top(rect));
        return (float)(GetCross(a, b, p) * GetCross(c, d, p)) >= 0 && (float)(GetCross(b, c, p) * GetCross(d, a, p)) >= 0;
    }

    public static float DotToRectangle(BattleRect rect, Vector2 p)
    {
        float dx = Outside(p.X, rect.X, Right(rect)), dy = Outside(p.Y, rect.Y, Top(rect));
        return MathF.Sqrt((float)((float)(dx * dx) + (float)(dy * dy)));
    }

    public static float DotDistanceToRectangle(BattleRect rect, Vector2 point) => IsDotInRectangle(rect, point) ? 0 : DotToRectangle(rect, point);

    /// <summary>Positive when the point lies to the left of the way from p1 to p2.</summary>
    public static float GetCross(Vector2 p1, Vector2 p2, Vector2 p) =>
        (float)((float)((float)(p2.X - p1.X) * (float)(p.Y - p1.Y)) - (float)((float)(p2.Y - p1.Y) * (float)(p.X - p1.X)));

    /// <summary>Returns the direction from p to p1 in degrees: 0 is below, 90 to the right, 180 above, 270 to the left.</summary>
    public static float GetStartDeAngle(Vector2 p, Vector2 p1)
    {
        float dx = (float)(p1.X - p.X), dy = (float)(p1.Y - p.Y);
        if (dx == 0) return dy > 0 ? 180 : 0;
        float start = dx > 0 ? 90 : 270;
        return dy == 0 ? start : (float)(start + RadToDeg(Math.Atan((float)(dy / dx))));
    }

    /// <summary>Returns the angle at p between the directions to p1 and p2, from 0 to 180 degrees.</summary>
    public static float GetDegAngle(Vector2 p, Vector2 p1, Vector2 p2)
    {
        float ax = (float)(p1.X - p.X), ay = (float)(p1.Y - p.Y), bx = (float)(p2.X - p.X), by = (float)(p2.Y - p.Y);
        float dot = (float)((float)(ax * bx) + (float)(ay * by));
        float lengths = (float)(Length(ax, ay) * Length(bx, by));
        return RadToDeg((float)Math.Acos((float)(dot / lengths)));
    }

    public static float RadToDeg(double rad) => (float)(rad * 180 / Math.PI);

    public static float DegToRad(double deg) => (float)(deg * Math.PI / 180);

    static float Length(float x, float y) => MathF.Sqrt((float)((float)(x * x) + (float)(y * y)));

    static float Outside(float p, float min, float max) => p < min ? (float)(min - p) : p > max ? (float)(max - p) : 0;

    static float Right(BattleRect rect) => (float)(rect.X + rect.Width);

    static float Top(BattleRect rect) => (float)(rect.Y + rect.Height);
}
