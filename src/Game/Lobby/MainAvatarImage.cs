/// <summary>Shows what an <see cref="AvatarCamera"/> sees, as wide as the page and a little more, while there is somebody to be seen.</summary>
public sealed class MainAvatarImage : Component
{
    const float Overhang = 1.1f;

    /// <summary>On pages more than twice as high as wide.</summary>
    static readonly Vector2 s_tall = new(990, 1440);

    public Camera m_Camera = null!;

    /// <summary>Avatars stand below it.</summary>
    public Transform drawingLayer = null!;
    public UiRect parentCanvas = null!;

    protected override void Update()
    {
        var picture = GetComponent<RawImage>()!;
        picture.Enabled = drawingLayer.Children.Any();
        picture.Texture = m_Camera.Target;
        Rect.SizeDelta = parentCanvas.Height > 2 * parentCanvas.Width ? s_tall : new(Overhang * parentCanvas.Width, Rect.Height);
    }
}
