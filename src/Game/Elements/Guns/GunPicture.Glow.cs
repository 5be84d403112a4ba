// The light around gun and hands while a buff makes the gun stronger. It is made from the outline of all layers together, because the light of a
// single layer would lie on the layers below it.
public sealed partial class GunPicture
{
    /// <summary>
    /// The width of the light's texture in pixels. A few are enough for a soft light, and a fixed number looks the same in every window.
    /// </summary>
    const int LightWidth = 188;

    /// <summary>Set by animators. Alpha 0 means no glow.</summary>
    public Color Glow;

    Material? m_GlowMaterial;
    RenderTexture? m_Light;

    /// <summary>Draws the gun into a texture of its own only while there is a glow.</summary>
    void ShowGlow() => Group.Finish = Glow.A > 0 ? Light : null;

    Material Light(RenderTexture gun)
    {
        m_GlowMaterial ??= new(Shader.Find("Shaders/GunGlow.shader") ?? Shader.Plain);
        var once = Spread(gun, m_GlowMaterial);
        m_Light?.Release();
        m_Light = Spread(once, m_GlowMaterial);   // spread twice, because single samples could be seen after one pass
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
