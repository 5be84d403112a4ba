namespace Engine;

public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>A Hermite curve through keys; outside them the first and last value hold. An infinite tangent jumps.</summary>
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
        float length = b.Time - a.Time, t = (time - a.Time) / length, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.OutTangent + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.InTangent;
    }

    /// <summary>Straight lines between the points.</summary>
    public static Curve Lines(params (float Time, float Value)[] points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < points.Length; i++)
            keys[i] = new(points[i].Time, points[i].Value, i == 0 ? 0 : Slope(points[i - 1], points[i]), i == points.Length - 1 ? 0 : Slope(points[i], points[i + 1]));
        return new Curve(keys);
    }

    static float Slope((float Time, float Value) a, (float Time, float Value) b) => b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : float.PositiveInfinity;
}
