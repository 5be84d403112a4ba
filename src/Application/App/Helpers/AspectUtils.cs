/// <summary>Chooses, by the shape of the screen, how a background keeps its aspect ratio: it always covers its parent.</summary>
public class FillAspectRatioFitterUtil : Component
{
    public AspectFitter m_AspectRatioFitter = null!;

    protected override void Awake()
    {
        Rect.AnchorMin = Vector2.Zero;
        Rect.AnchorMax = Vector2.One;
        m_AspectRatioFitter.Mode = ScreenShape.Aspect switch
        {
            <= ScreenShape.Narrow => AspectMode.HeightControlsWidth,
            < 0.7f => AspectMode.WidthControlsHeight,
            _ => AspectMode.EnvelopeParent,
        };
    }
}

/// <summary>The same for a widget that must stay inside.</summary>
public class AspectRatioFitterUtil : Component
{
    public AspectFitter m_AspectRatioFitter = null!;

    protected override void Awake() =>
        m_AspectRatioFitter.Mode = ScreenShape.Aspect <= ScreenShape.Narrow ? AspectMode.WidthControlsHeight : AspectMode.HeightControlsWidth;
}

static class ScreenShape
{
    /// <summary>9 to 16.</summary>
    public const float Narrow = 0.5625f;

    public static float Aspect => Host.Current.ScreenWidth / (float)Host.Current.ScreenHeight;
}
