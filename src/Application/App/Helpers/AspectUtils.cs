/// <summary>Keeps a background's aspect ratio and lets it cover its whole parent, whatever the shape of the screen.</summary>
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

/// <summary>Keeps a widget's aspect ratio and fits it into its parent, whatever the shape of the screen.</summary>
public class AspectRatioFitterUtil : Component
{
    public AspectFitter m_AspectRatioFitter = null!;

    protected override void Awake() =>
        m_AspectRatioFitter.Mode = ScreenShape.Aspect <= ScreenShape.Narrow ? AspectMode.WidthControlsHeight : AspectMode.HeightControlsWidth;
}

static class ScreenShape
{
    /// <summary>The aspect ratio 9:16.</summary>
    public const float Narrow = 0.5625f;

    public static float Aspect => Host.Current.ScreenWidth / (float)Host.Current.ScreenHeight;
}
