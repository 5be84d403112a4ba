namespace Kx.Battle;

/// <summary>A number with changes in layers: to its base, by a factor, and on top of both.</summary>
public class AttrWrap(float baseVal, float baseDelta, float baseFactor, float absDelta)
{
    float _value;

    /// <summary>As of the last <see cref="Refresh"/>.</summary>
    public float Value => _value;

    public float Refresh() => _value = (float)(absDelta + (float)((float)(baseVal + baseDelta) * baseFactor));
}
