/// <summary>Gives one picture of a page a glow of its own. The glow is made anew all the time, because the picture may change.</summary>
public abstract class GlowingPicture : Component
{
    public Color BloomColor = Color.Clear;
    public float BloomScale;
    public int downSample = 2;
    public float blurRadius = 1;
    public int iteration = 2;

    Material? m_Passes;
    RenderTexture? m_Glow;

    protected abstract Texture? Source { get; }

    protected virtual Color? Threshold => null;

    protected void Render()
    {
        if (Source is not { } source) return;
        m_Passes ??= Glow.Shader is { } shader ? new(shader) : null;
        if (m_Passes == null) return;
        var before = m_Glow;
        m_Glow = Glow.Of(source, m_Passes, Threshold, downSample, blurRadius, iteration);
        Glow.Show(GetComponent<Graphic>()!.OwnMaterial, m_Glow, BloomColor, BloomScale);
        before?.Release();   // only now, because the material has used the old glow until the line above
    }

    protected override void OnDestroy() => m_Glow?.Release();
}

public sealed class BloomImage : GlowingPicture
{
    public Color ThresholdColor = Color.Clear;

    protected override Texture? Source => GetComponent<Image>()?.Sprite?.Texture;
    protected override Color? Threshold => ThresholdColor;

    protected override void Update() => Render();
}

/// <summary>Gives a glow to a picture that a camera draws into a texture.</summary>
public sealed class BloomSprite : GlowingPicture
{
    public Color ThresholdColor = Color.Clear;

    protected override Texture? Source => GetComponent<RawImage>()?.Texture as RenderTexture;
    protected override Color? Threshold => ThresholdColor;

    protected override void Update() => Render();
}

/// <summary>Makes an animated figure glow, by the texture of its skin.</summary>
public sealed class BloomSpine : GlowingPicture
{
    protected override Texture? Source => GetComponent<SkeletonGraphic>()?.Player.Skin?.Entries.FirstOrDefault().Attachment?.Sprite?.Texture;

    protected override void FixedUpdate() => Render();
}
