// The light around gun and hands while a buff makes them stronger. It needs their common outline: that of a single layer would lie on those below it.
public sealed partial class GunPicture
{
    /// <summary>The light is soft, so few pixels do for it, and as many in every window look the same.</summary>
    const int LightWidth = 188;

    /// <summary>Animators set it; alpha 0 is no glow.</summary>
    public Color Glow;

    Material? m_GlowMaterial;
    RenderTexture? m_Light;

    /// <summary>Only while it shows is the gun drawn apart.</summary>
    void ShowGlow() => Group.Finish = Glow.A > 0 ? Light : null;

    Material Light(RenderTexture gun)
    {
        m_GlowMaterial ??= new(Shader.Find("Shaders/GunGlow.shader") ?? Shader.Plain);
        var once = Spread(gun, m_GlowMaterial);
        m_Light?.Release();
        m_Light = Spread(once, m_GlowMaterial);   // twice, or the samples would show
        once.Release();
        m_GlowMaterial.Set("_LightTex", m_Light);
        m_GlowMaterial.Set("_GlowColor", Glow);
        return m_GlowMaterial;
    }

    static RenderTexture Spread(Texture light, Material material)
    {
        const int SpreadPass = 1;
        var wider = RenderTexture.Get(LightWidth, LightWidth * light.Height / light.Width);
        wider.Clear();
        RenderTexture.Blit(light, wider, material, SpreadPass);
        return wider;
    }

    protected override void OnDestroy() => m_Light?.Release();
}
