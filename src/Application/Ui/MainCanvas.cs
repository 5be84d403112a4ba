/// <summary>
/// The root canvas of a scene. Windows that are wider than the layout show more at the sides, narrower ones more above and below, also while the
/// window is resized.
/// </summary>
public sealed class MainCanvas : Component
{
    public Camera m_UICamera = null!;

    public Camera UICamera => m_UICamera;

    /// <summary>In canvas units.</summary>
    public Vector2 CanvasSize
    {
        get
        {
            var canvas = GetComponent<Canvas>()!;
            return new Vector2(canvas.PixelWidth, canvas.PixelHeight) / canvas.ScaleFactor;
        }
    }
}
