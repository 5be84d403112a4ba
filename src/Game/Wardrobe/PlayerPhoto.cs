using System.Collections;

/// <summary>Shows a still picture of the figure, taken anew each time <see cref="PhotoGrab"/> starts to draw.</summary>
public sealed class PlayerPhoto : Component
{
    const float Scale = 5.8f;

    public PhotoGrab? m_PhotoGrab;

    Texture? m_Texture2D;

    Image Picture => GetComponent<Image>()!;

    /// <summary>The height for which pages are designed, divided by the height of this screen.</summary>
    static float Fit => App.GameobjectFind.Find("Canvas")!.GetComponent<Canvas>()!.ReferenceSize.Y / App.GameUIManager.GetCanvasSize().Y;

    protected override void Awake()
    {
        if (m_PhotoGrab is not { } grab) return;
        grab.GrabDelegate += GrabDelegate;
        WhenDestroyed(() => grab.GrabDelegate -= GrabDelegate);
    }

    protected override void OnDestroy() => SceneObject.DestroyNow(m_Texture2D);

    /// <summary>Moves the figure's picture up on screens that are higher than pages are designed for.</summary>
    protected override void OnEnable()
    {
        if (Fit < 1) Transform.LocalPosition += new Vector3(0, App.GameUIManager.GetCanvasSize().Y * (1 - Fit), 0);
    }

    public void GrabDelegate(RenderTexture texture)
    {
        if (IsActiveAndEnabled) StartRoutine(Take(texture));
    }

    /// <summary>Waits for the next frame, because the figure isn't in the texture before.</summary>
    IEnumerator Take(RenderTexture texture)
    {
        yield return null;
        if (m_Texture2D == null)
            Picture.Sprite =
                Sprite.Create(m_Texture2D = Texture.FromPixels(texture.ReadPixels(), texture.Width, texture.Height), pivot: Vector2.Zero);
        else if ((m_Texture2D.Width, m_Texture2D.Height) == (texture.Width, texture.Height)) m_Texture2D.SetPixels(texture.ReadPixels());
        Picture.Enabled = true;
    }

    protected override void FixedUpdate()
    {
        if (m_Texture2D != null) Rect.SizeDelta = new Vector2(m_Texture2D.Width, m_Texture2D.Height) * Fit * Scale;
    }
}
