namespace Kx.Battle;

/// <summary>A number that bonuses change: one is added to its base, one multiplies the sum, and one is added to the result.</summary>
public class AttrWrap(float baseVal, float baseDelta, float baseFactor, float absDelta)
{
    float _value;

    /// <summary>The result of the last <see cref="Refresh"/>.</summary>
    public float Value => _value;

    public float Refresh() => _value = (float)(absDelta + (float)((float)(baseVal + baseDelta) * baseFactor));
}
