/// <summary>Fades objects out while they cover something behind them.</summary>
static class SoftFade
{
    /// <summary>Called in each frame. Brings the opacity a little closer to this value.</summary>
    public static void FadeTowards(this CanvasGroup group, float strength)
    {
        const float quickness = 14;
        group.Alpha += (strength - group.Alpha) * (1 - MathF.Exp(-Time.Delta * quickness));
    }
}
