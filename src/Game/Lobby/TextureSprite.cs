/// <summary>Shows a picture of its object in place of the object itself.</summary>
public sealed class TextureSprite : Component
{
    /// <summary>Extra space in the picture, for badges and other parts that stick out over the object's edge.</summary>
    const float Margin = 50;

    public const string Glitch = Assets.Root + "Shaders/BlockGlitch.shader";

    readonly List<Graphic> m_Hidden = [];
    SceneObject? _textureNode;
    RenderTexture? m_Texture;

    /// <summary>Leaves out graphics that are already hidden, so that <see cref="ShowOrigin"/> doesn't show them.</summary>
    public void HideOrigin()
    {
        foreach (var graphic in GetComponentsInChildren<Graphic>(includeInactive: true))
        {
            if (!graphic.Enabled || graphic.Object == _textureNode) continue;
            graphic.Enabled = false;
            m_Hidden.Add(graphic);
        }
    }

    public void ShowOrigin()
    {
        foreach (var graphic in m_Hidden)
            if (graphic.Alive()) graphic.Enabled = true;
        m_Hidden.Clear();
        if (_textureNode.Alive()) SceneObject.Destroy(_textureNode);
        _textureNode = null;
        Free();
    }

    /// <summary>Shows the picture and hides the object's own graphics.</summary>
    public void ShowTextureSprite()
    {
        ShowOrigin();
        m_Texture = RenderTexture.PictureOf(Rect, Margin);
        HideOrigin();
        _textureNode = new SceneObject("TextureNode", Transform, ui: true);
        _textureNode.GetOrAddComponent<LayoutElement>().Ignore = true;
        _textureNode.Rect.SizeDelta = new(Rect.Width + 2 * Margin, Rect.Height + 2 * Margin);
        _textureNode.Rect.AnchorMin = _textureNode.Rect.AnchorMax = new(0.5f, 0.5f);
        var image = _textureNode.GetOrAddComponent<Image>();
        (image.Sprite, image.PointerTarget) = (Sprite.Create(m_Texture), false);
        image.Material = App.GameResManager.GetRes<Shader>(Glitch) is { } shader ? new Material(shader) : null;
        GetComponent<MainPageUIEffect>()?.Run(_textureNode);
    }

    void Free()
    {
        m_Texture?.Release();
        m_Texture = null;
    }

    protected override void OnDestroy() => Free();
}

/// <summary>Takes the pictures of the lobby's parts one after the other, so that no frame takes long.</summary>
public sealed class TextureCatcher : Component
{
    readonly Queue<TextureSprite> _waitings = [];

    public void Add(TextureSprite element) => _waitings.Enqueue(element);

    protected override void FixedUpdate()
    {
        if (!_waitings.TryDequeue(out var element)) return;
        if (element.Alive()) element.ShowTextureSprite();
        else LogUtil.Instance?.Log("takeTexture got null:");
    }
}
