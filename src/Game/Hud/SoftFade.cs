/// <summary>What makes way for something behind it, and comes back when that has gone.</summary>
static class SoftFade
{
    /// <summary>A little, in every frame.</summary>
    public static void FadeTowards(this CanvasGroup group, float strength)
    {
        const float quickness = 14;
        group.Alpha += (strength - group.Alpha) * (1 - MathF.Exp(-Time.Delta * quickness));
    }
}
