namespace Kx.Battle;

/// <summary>
/// A number that is changed in three steps: something is added to its base, the sum is multiplied, and something is added to the result.
/// </summary>
public class AttrWrap(float baseVal, float baseDelta, float baseFactor, float absDelta)
{
    float _value;

    /// <summary>The result of the last <see cref="Refresh"/>.</summary>
    public float Value => _value;

    public float Refresh() => _value = (float)(absDelta + (float)((float)(baseVal + baseDelta) * baseFactor));
}
