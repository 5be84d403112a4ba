/// <summary>Shows the picture of an <see cref="AvatarCamera"/>, a little wider than the page. Hidden while there is no avatar.</summary>
public sealed class MainAvatarImage : Component
{
    const float Overhang = 1.1f;

    /// <summary>The size on pages that are more than twice as high as wide.</summary>
    static readonly Vector2 s_tall = new(990, 1440);

    public Camera m_Camera = null!;

    /// <summary>The parent of the avatars.</summary>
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
