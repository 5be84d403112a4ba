namespace QoCore;

/// <summary>A number that is rounded down to thousandths, for computing damage.</summary>
public readonly struct FixedNumber
{
    readonly float m_Value;

    FixedNumber(float value) => m_Value = value;

    public float Value => m_Value;

    /// <summary>Ignores the given precision. It is always 1000.</summary>
    public static FixedNumber Create(float value, int precision = 1000)
    {
        float thousandths = MathF.Floor((float)(value * 1000f));
        return new((float)(thousandths / 1000f));
    }

    public int Ceil() => (int)MathF.Ceiling(m_Value);

    public int Floor() => (int)MathF.Floor(m_Value);
}
