namespace Engine;

public enum Ease
{
    OutQuad, Linear, InSine, OutSine, InOutSine, InQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InExpo, OutExpo, InBack, OutBack, OutElastic, OutBounce,
}

public static class Easing
{
    const float Back = 1.70158f;

    /// <summary>Returns how far the value has come (0 to 1) at this part of its time. Back and elastic leave that range on their way.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InQuad => t * t,
        Ease.OutQuad => 1 - (1 - t) * (1 - t),
        Ease.InOutQuad => Both(Ease.InQuad, t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - Ease.InCubic.At(1 - t),
        Ease.InOutCubic => Both(Ease.InCubic, t),
        Ease.InQuart => t * t * t * t,
        Ease.OutQuart => 1 - Ease.InQuart.At(1 - t),
        Ease.InExpo => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, 10 * (t - 1)),
        Ease.OutExpo => 1 - Ease.InExpo.At(1 - t),
        Ease.InBack => t * t * ((Back + 1) * t - Back),
        Ease.OutBack => 1 - Ease.InBack.At(1 - t),
        Ease.OutElastic => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f) + 1,
        Ease.OutBounce => Bounce(t),
        _ => t,
    };

    /// <summary>
    /// The part of the remaining way that a gliding object covers in a frame of this length. <paramref name="share"/> is the part that it covers in a
    /// sixtieth of a second. So it is as fast when fewer frames are drawn.
    /// </summary>
    public static float Approach(float share, float seconds) => 1 - MathF.Pow(1 - share, 60 * seconds);

    static float Both(Ease half, float t) => t < 0.5f ? half.At(2 * t) / 2 : 1 - half.At(2 - 2 * t) / 2;

    static float Bounce(float t)
    {
        const float height = 7.5625f, part = 2.75f;
        return t switch
        {
            < 1 / part => height * t * t,
            < 2 / part => height * (t -= 1.5f / part) * t + 0.75f,
            < 2.5f / part => height * (t -= 2.25f / part) * t + 0.9375f,
            _ => height * (t -= 2.625f / part) * t + 0.984375f,
        };
    }
}
