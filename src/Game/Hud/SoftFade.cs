/// <summary>Fades out what covers something behind it, and fades it in again later.</summary>
static class SoftFade
{
    /// <summary>Called in each frame. Brings the opacity a little closer to this value.</summary>
    public static void FadeTowards(this CanvasGroup group, float strength)
    {
        const float quickness = 14;
        group.Alpha += (strength - group.Alpha) * (1 - MathF.Exp(-Time.Delta * quickness));
    }
}
