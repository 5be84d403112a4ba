namespace Engine;

/// <summary>
/// A key of a curve. Its weights tell how far its tangents reach into the pieces before and after it, as a part of the piece's length.
/// </summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0, float InWeight = CurveKey.Even,
    float OutWeight = CurveKey.Even)
{
    /// <summary>The normal weight. With it at both ends, a piece is a plain Hermite curve.</summary>
    public const float Even = 1 / 3f;
}

/// <summary>
/// A smooth curve through keys. Before the first and after the last key it stays at their values. An infinite tangent makes it jump at the next key.
/// </summary>
public sealed partial class Curve(params CurveKey[] keys)
{
    public CurveKey[] Keys { get; } = keys;

    public float Length => Keys.Length == 0 ? 0 : Keys[^1].Time;

    public float Evaluate(float time)
    {
        if (Keys.Length == 0) return 0;
        if (time <= Keys[0].Time) return Keys[0].Value;
        if (time >= Keys[^1].Time) return Keys[^1].Value;
        int next = 1;
        while (Keys[next].Time <= time) next++;
        ref readonly CurveKey a = ref Keys[next - 1], b = ref Keys[next];
        if (float.IsInfinity(a.OutTangent) || float.IsInfinity(b.InTangent)) return a.Value;
        float length = b.Time - a.Time, part = (time - a.Time) / length;
        if (a.OutWeight != CurveKey.Even || b.InWeight != CurveKey.Even) part = Solve(part, a.OutWeight, 1 - b.InWeight);
        return Bezier(part, a.Value, a.Value + a.OutTangent * a.OutWeight * length, b.Value - b.InTangent * b.InWeight * length, b.Value);
    }

    /// <summary>
    /// Returns the parameter of the Bézier curve (0 to 1) at this part of the piece's time. After some twenty halvings the result is as exact as a
    /// float.
    /// </summary>
    static float Solve(float part, float out1, float in2)
    {
        float low = 0, high = 1;
        for (int i = 0; i < 24; i++)
        {
            float middle = (low + high) / 2;
            if (Bezier(middle, 0, out1, in2, 1) < part) low = middle;
            else high = middle;
        }
        return (low + high) / 2;
    }

    static float Bezier(float t, float a, float b, float c, float d)
    {
        float s = 1 - t;
        return s * s * s * a + 3 * s * s * t * b + 3 * s * t * t * c + t * t * t * d;
    }

    /// <summary>Makes a curve of straight lines between the points.</summary>
    public static Curve Lines(params (float Time, float Value)[] points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < points.Length; i++)
            keys[i] = new(points[i].Time, points[i].Value, i == 0 ? 0 : Slope(points[i - 1], points[i]),
                i == points.Length - 1 ? 0 : Slope(points[i], points[i + 1]));
        return new Curve(keys);
    }

    static float Slope((float Time, float Value) a, (float Time, float Value) b) =>
        b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : float.PositiveInfinity;
}
