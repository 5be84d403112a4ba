namespace Engine;

public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>A Hermite curve through keys; outside them the first and last value hold.</summary>
public sealed partial class Curve(params CurveKey[] keys)
{
    public CurveKey[] Keys { get; } = keys;

    public float Length => Keys.Length == 0 ? 0 : Keys[^1].Time;

    public float Evaluate(float time) => throw new NotImplementedException();

    /// <summary>Straight lines between the points.</summary>
    public static Curve Lines(params (float Time, float Value)[] points) => throw new NotImplementedException();
}
