/// <summary>Fits the root canvas to the shape of the screen: wider screens than the layout's own show more at the sides.</summary>
public sealed class MainCanvas : Component
{
    const float ADAPT_TOLERANCE = 0.1f;

    public Camera m_UICamera = null!;

    public Camera UICamera => m_UICamera;

    /// <summary>In canvas units.</summary>
    public Vector2 CanvasSize { get; private set; }

    protected override void Awake() => RefreshScreenAdpt();

    void RefreshScreenAdpt()
    {
        var canvas = GetComponent<Canvas>()!;
        float w = m_UICamera.PixelWidth, h = m_UICamera.PixelHeight;
        var reference = canvas.ReferenceSize;
        if (h / w < reference.Y / reference.X - ADAPT_TOLERANCE)
        {
            canvas.MatchHeight = 1;
            CanvasSize = new(reference.Y / h * w, reference.Y);
        }
        else CanvasSize = new(reference.X, reference.X * h / w);
    }
}
